/*
 * Turns each hairdo, face, garment, hat and weapon of the peoples into a glTF file of its own, and
 * adds the files to bundles by numbers in their names. Make first queues one job for almost every
 * model or picture and then runs the queue in parallel, so bundles fill in no fixed order. A job
 * has its MeshSketch shaped by helpers such as Tailor, Head, Hat or Weapon; File then covers it
 * with the shared surface, coarsens it, gives it bones and writes it. The helpers are created once
 * per people and gender, and the jobs running at the same time share them.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>
/// The three peoples, each as skeleton, hair, faces, clothes and weapons that the game puts together. All parts of a
/// bundle are painted with one picture, so that a crowd needs few materials.
/// </summary>
public sealed class PeopleModels : Recipe
{
    /// <summary>
    /// The shared surface refers to the picture by this name alone, so each bundle filled here gets
    /// a picture of its own under it.
    /// </summary>
    internal const string Picture = "People.png";

    /// <summary>The part numbers in the names of models.</summary>
    const int Skeleton = 0, HairPart = 1, FacePart = 2, BodyPart = 3, LegsPart = 4, WeaponPart = 5, CapePart = 10,
        HatPart = 15, CostumePart = 16;

    /// <summary>The size of a hero's head with all he wears on it, against nature's, so that his face is read from afar.</summary>
    const float HeadSize = 1.1f;

    /// <summary>
    /// The bundle of the harvest moons. It holds one moon for each people and gender, but only one
    /// picture, which Make paints once for all of them.
    /// </summary>
    const string Festival = "2019_09_chuseok";

    internal static readonly Surface surface = new("People") { Texture = Picture };

    /// <summary>The numbers of the clothes and hats that outcasts wear in colours of their own.</summary>
    static readonly int[] outcastClothes = [0, 1, 5, 14], outcastHats = [1, 4];

    public override IEnumerable<string> Sources => ["src/ContentArt/Modelling", $"src/ContentArt/People/{Alone}", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        // The list is filled on one thread before any job starts; a job must not add to it, as
        // that would break the enumeration below.
        var work = new List<Action>();
        // Gender 1 is the man and 2 the woman, in bundle and model names too.
        for (var gender = 1; gender <= 2; gender++)
        {
            for (var tribe = 1; tribe <= 3; tribe++) AddPeople(work, output, tribe, gender);
            AddOutcasts(work, output, gender);
        }
        work.Add(() => AddGameMaster(output));
        work.Add(() => output.Add(Festival, Picture, Paint(Figure.Man)));
        // A few at once, or hundreds of half made models would fill the memory.
        Parallel.ForEach(work, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, make => make());
    }

    /// <summary>
    /// The alpha is no coverage of the whole skin but the value of SkinLight.Opacity, and it goes
    /// with the colour into the painted faces and the meshes.
    /// </summary>
    internal static Color Skin(Figure figure) => Dyes.Hex(figure.IsWoman ? "F8DED2" : "F0D0BF").WithAlpha(SkinLight.Opacity);

    /// <summary>
    /// The people decides the looks of the three faces and the embroidery. Outcasts, the festival
    /// and the game master take the picture of people 1.
    /// </summary>
    internal static byte[] Paint(Figure figure, int tribe = 1) => PatternPainter.Paint(tribe, figure.IsWoman, Skin(figure));

    internal static void AddPeople(List<Action> work, ContentOutput output, int tribe, int gender)
    {
        var figure = gender == 2 ? Figure.Woman : Figure.Man;
        var (tailor, head, skin, dyes) = (new Tailor(figure), new Head(figure, tribe) { Tolerance = 0 }, Skin(figure), Dyes.Of(tribe));
        var (hat, body) = (new Hat(figure, head), FaceLook.Body(tribe, figure.IsWoman).Tanned(skin));
        var bundle = $"c_{tribe:D3}_{gender:D3}_skin";

        work.Add(() => output.Add(bundle, Picture, Paint(figure, tribe)));
        work.Add(() => Write(Skeleton, 0, SkeletonOf(figure, tribe)));
        for (var style = 1; style <= 7; style++)
        {
            // A for loop has one variable for all its rounds, and the jobs run after it has ended.
            // Without this copy each job would see style 8.
            var number = style;
            work.Add(() => Write(HairPart, number,
                File(figure, new ModelNode("Part"), 0.0009f, ("Mesh", new Hair(figure, head).Make(number, dyes)))));
        }
        for (var face = 1; face <= 3; face++)
        {
            // Copied for the same reason as the style above: the jobs would otherwise all ask for
            // face 4.
            var number = face;
            work.Add(() => Write(FacePart, number, FaceOf(figure, head, number, skin)));
        }
        foreach (var robe in Robe.All)                                       // flat cloth becomes round over a lifted shoulder
            work.Add(() => Write(BodyPart, robe.Number, File(figure, new("Part"), 0.0010f, ("Mesh", robe.Of(tribe).Make(tailor, dyes, body)))));
        foreach (var legwear in Legwear.All) Add(LegsPart, legwear.Number, _ => legwear.Of(tribe).Make(tailor, dyes, body));
        foreach (var cape in Cape.All) Add(CapePart, cape.Number, _ => cape.Make(tailor, dyes, tribe));
        foreach (var costume in Costume.All)
            Add(CostumePart, costume.Number, _ => costume.Make(tailor, dyes, body, hat, tribe));
        foreach (var number in Hat.Numbers) work.Add(() => Write(HatPart, number, HatOf(figure, hat, number, dyes)));
        for (var kind = 1; kind <= 3; kind++)
        {
            // Made at once, while kind still has this round's value; the jobs capture the weapon
            // and not the loop variable.
            var weapon = new Weapon(figure, tribe, kind);
            // The grade is the position in the list, from 0, and shapes the weapon; the number
            // only names the file. Place 1 gives part 5 and place 2 part 6, so places above 5
            // would run into the capes at part 10.
            foreach (var (grade, number) in Weapon.Numbers(tribe, kind).Index())
                work.Add(() => Write(WeaponPart + weapon.Place - 1, number, WeaponOf(figure, weapon, grade, dyes)));
        }
        work.Add(() => output.Add(Festival, $"C{tribe:D3}_{gender:D3}_017_004_deungjangsig_04.prefab.glb",
            File(figure, new ModelNode("Moon"), ("Moon", HarvestMoon(figure, dyes)))));

        // Queues a part that consists of a single mesh and is content with the usual tolerance.
        // The mesh is made within the job, not while queueing.
        void Add(int part, int number, Func<int, MeshSketch> make) =>
            work.Add(() => Write(part, number, File(figure, new ModelNode("Part"), ("Mesh", make(number)))));

        // People 2, man, body part, number 14 becomes C_002_001_003_014.prefab.glb.
        void Write(int part, int number, byte[] file) =>
            output.Add(bundle, $"C_{tribe:D3}_{gender:D3}_{part:D3}_{number:D3}.prefab.glb", file);
    }

    /// <summary>Adds the outcasts, who look the same whichever people they left.</summary>
    static void AddOutcasts(List<Action> work, ContentOutput output, int gender)
    {
        var figure = gender == 2 ? Figure.Woman : Figure.Man;
        var (tailor, skin, dyes) = (new Tailor(figure), Skin(figure), Dyes.Of(Dyes.Outcasts));
        var hat = new Hat(figure, new Head(figure));
        // Painted once, then added under the same name to the outcast bundle of each people.
        work.Add(() => Add(static _ => Picture, Paint(figure)));
        foreach (var number in outcastClothes)
        {
            // Looked up while queueing, so a number that is missing from the list throws before
            // any job runs.
            var robe = Robe.All.First(robe => robe.Number == number).Plain;
            var legwear = Legwear.All.First(legwear => legwear.Number == number);
            work.Add(() => Write(BodyPart, number, File(figure, new("Part"), ("Mesh", robe.Make(tailor, dyes, skin)))));
            work.Add(() => Write(LegsPart, number, File(figure, new("Part"), ("Mesh", legwear.Make(tailor, dyes, skin)))));
        }
        foreach (var number in outcastHats) work.Add(() => Write(HatPart, number, HatOf(figure, hat, number, dyes)));

        // The outcasts' names have an extra 001 after the gender: people 1, man, legs, number 5
        // becomes C_001_001_001_004_005.prefab.glb.
        void Write(int part, int number, byte[] file) =>
            Add(tribe => $"C_{tribe:D3}_{gender:D3}_001_{part:D3}_{number:D3}.prefab.glb", file);

        // Adds one finished file to three bundles, so that the work of making it is done once per
        // gender.
        void Add(Func<int, string> nameIn, byte[] file)
        {
            for (var tribe = 1; tribe <= 3; tribe++) output.Add($"c_{tribe:D3}_{gender:D3}_001_skin", nameIn(tribe), file);
        }
    }

    /// <summary>The bones with the points where weapons glow. The game takes those that fit a weapon.</summary>
    static byte[] SkeletonOf(Figure figure, int tribe)
    {
        var bones = figure.Rig.Build();
        ModelNode Bone(string name) => bones[figure.Rig[name]];
        // People 2 has four glow points, the others two.
        ModelNode[] glows = [.. Enumerable.Range(1, tribe == 2 ? 4 : 2).Select(number => new ModelNode($"Glow {number}"))];
        Bone("R Weapon").Add([glows[0]]);
        // The second glow differs by people: the right hand for 1, the left weapon for 2, and the
        // right weapon, beside the first glow, for 3.
        Bone(tribe switch { 1 => "R Hand", 2 => "L Weapon", _ => "R Weapon" }).Add([glows[1]]);
        // Glows 3 and 4 of people 2; for the others this range is empty and adds nothing.
        Bone("R Weapon").Add(glows[2..]);

        // Whatever hangs on the head bone grows with it. File sets no such scale on the bones of
        // single parts, so the meshes themselves keep nature's size.
        Bone("Head").Scale = new(HeadSize);
        var skeleton = new ModelNode("Skeleton").Add([bones[0]]);
        skeleton.Attributes["With"] = "ClipPlayer PlayerCharSkeleton WeaponEnhanceEffectPosition";
        return GltfFile.Write(Glowing(skeleton, glows));
    }

    static byte[] WeaponOf(Figure figure, Weapon weapon, int grade, Dyes dyes)
    {
        ModelNode[] glows = [.. weapon.Glows()];
        var (root, blade, scabbard) = (Glowing(new ModelNode("Weapon").Add(glows), glows), weapon.Make(grade, dyes), weapon.Scabbard(grade, dyes));
        // A weapon without a scabbard yields a sketch without corners, for which no node is
        // written.
        return scabbard.Corners.Length == 0 ? File(figure, root, ("Mesh", blade)) : File(figure, root, ("Mesh", blade), ("Scabbard", scabbard));
    }

    static ModelNode Glowing(ModelNode model, ModelNode[] points)
    {
        // The points are listed by name, as in "Glow 1, Glow 2", so these names must stay equal to
        // those of the nodes.
        model.Attributes["WeaponEnhanceEffectPosition.AttachTrans"] = string.Join(", ", points.Select(static point => point.Name));
        return model;
    }

    static byte[] HatOf(Figure figure, Hat hat, int number, Dyes dyes)
    {
        var root = new ModelNode("Hat");
        if (number == Hat.Lantern)
        {
            // The light hangs on the head bone by the attribute below, so its place is measured
            // from the head joint and not from the ground. It bypasses the meshes given to File
            // and therefore needs its cover here.
            var light = Hat.LanternLight(dyes).Move(hat.LanternPlace - figure.Rig.Joint("Head"));
            root.Add("Lantern", light.Cover(surface)).Children[^1].Attributes["PCPartsFx.ParentBone"] = "Head";
        }
        return File(figure, root, ("Hat", hat.Make(number, dyes)), ("Hair", hat.Hair(number, dyes)));
    }

    /// <summary>A face with its beard in the colour of each hairdo; the game shows the one that fits.</summary>
    static byte[] FaceOf(Figure figure, Head head, int number, Color skin)
    {
        // Beards come back in the order of the hair colours given here, one sketch for each.
        var face = head.Build(number, skin, Hair.Colors(head.Tribe).Select(static color => (Color?)color), out var beards);
        var parts = new List<(string, MeshSketch)> { ("Mesh", face) };
        // An empty beard is left out without renumbering the rest, so a beard's number still tells
        // its hair colour: if the first is empty, the list starts with Beard 2.
        foreach (var (i, beard) in beards.Index())
            if (beard.Corners.Length > 0) parts.Add(($"Beard {i + 1}", beard));
        var root = new ModelNode("Part");
        // A tenth of a millimetre, a twelfth of what clothes may stray.
        return File(figure, root, 0.0001f, Coarsening.Face, [.. parts]);
    }

    /// <summary>The full moon that people carry on their backs at harvest time.</summary>
    static MeshSketch HarvestMoon(Figure figure, Dyes dyes)
    {
        var middle = figure.Front(0, 1.42f, 0.10f, isBack: true);
        // A flat disc 60 cm wide with a raised rim, lathed lying down and then turned upright.
        var moon = MeshSketch.Lathe([new(0.30f, 0), new(0.30f, 0.014f), new(0.26f, 0.022f), new(0.25f, 0.016f),
            new(0, 0.020f)], 20).Turn(Vector3.UnitX, 90).Wear(Pattern.Metal, dyes[Dye.Gold]);
        // Three flattened blotches, each set on both faces of the disc, at 0.019 and at -0.002.
        foreach (var (x, y, size) in new[] { (0.07f, 0.06f, 0.07f), (-0.09f, -0.02f, 0.055f), (0.03f, -0.11f, 0.045f) })
            foreach (var z in new[] { 0.019f, -0.002f })
                moon.Add(MeshSketch.Sphere(1, 8, 4).Scale(size, size * 0.55f, 0.004f).Move(x, y, z)
                    .Wear(Pattern.Fur, dyes[Dye.White]));
        // Bound to the chest alone, so the disc stays rigid when the back bends.
        return moon.Move(middle).Bind(figure.Rig["Chest"]);
    }

    static void AddGameMaster(ContentOutput output)
    {
        const string Bundle = "c_rovudaraz";
        var figure = Figure.Man;
        var (tailor, head, skin, dyes) = (new Tailor(figure), new Head(figure), Skin(figure), Dyes.Of(1));
        // Chosen by its number, while the cape below is chosen by its position in the list;
        // reordering the capes would change this figure.
        var dress = Costume.All.First(costume => costume.Number == 6);
        var hat = new Hat(figure, head);
        output.Add(Bundle, Picture, Paint(figure));
        output.Add(Bundle, "C_rovudaraz_000.glb", SkeletonOf(figure, tribe: 1));
        output.Add(Bundle, "C_rovudaraz_001.glb",
            File(figure, new ModelNode("GameMaster"), ("Mesh", head.Build(3, skin).Add(hat.Hair(3, dyes))
            .Add(dress.Robe.Make(tailor, dyes, skin)).Add(dress.Legwear.Make(tailor, dyes, skin))
            .Add(Cape.All[11].Make(tailor, dyes, tribe: 1)))));
    }

    static byte[] File(Figure figure, ModelNode root, params ReadOnlySpan<(string Name, MeshSketch Mesh)> meshes) =>
        File(figure, root, 0.0012f, meshes);                                 // metres, as nobody sees a millimetre

    static byte[] File(Figure figure, ModelNode root, float tolerance, params ReadOnlySpan<(string Name, MeshSketch Mesh)> meshes) =>
        File(figure, root, tolerance, Coarsening.Cloth, meshes);

    /// <summary>A part of the body with its own copy of the bones that it needs, so that it can also be shown alone.</summary>
    /// <param name="tolerance">Metres by which the part may stray from the modelled one.</param>
    /// <param name="give">How far its simpler looks stray where bones part.</param>
    static byte[] File(Figure figure, ModelNode root, float tolerance, float give, params ReadOnlySpan<(string Name, MeshSketch Mesh)> meshes)
    {
        var sketches = new MeshSketch[meshes.Length];
        // Coarsened before the bones are chosen, so that BuildFor sees the corners that remain.
        for (var i = 0; i < meshes.Length; i++) sketches[i] = meshes[i].Mesh.Cover(surface).Shade().Coarse(tolerance);
        var bones = figure.Rig.BuildFor(sketches);
        // The meshes of a part share one set of bones, which is hung under the root only once, at
        // the end.
        for (var i = 0; i < meshes.Length; i++) root.Add([new(meshes[i].Name) { Mesh = sketches[i].SimplifyPerson(give), Bones = bones }]);
        // The first beard stays active and the others start hidden. The prefix must match the
        // names that FaceOf gives.
        foreach (var other in root.Children.Where(static part => part.Name.StartsWith("Beard ", StringComparison.Ordinal)).Skip(1))
            other.Attributes["Active"] = "False";
        root.Attributes["With"] = "ClipPlayer";
        return GltfFile.Write(root.Add([bones[0]]));
    }
}
