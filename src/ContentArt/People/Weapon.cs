using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

enum WeaponKind { Sword, Sabre, Gauntlets, TwinBlades, GreatSabre, Lute, Glaive, Spear, Zither }

/// <summary>
/// The nine kinds of weapons, three for each people, in thirteen grades from plain iron to gold and jade. They are built
/// upright around the fist, their edge towards +z, and then laid into it.
/// </summary>
sealed class Weapon(Figure figure, int tribe, int kind)
{
    /// <summary>The dyes of each grade: blade, fittings and grip.</summary>
    static readonly (Dye Blade, Dye Fitting, Dye Grip)[] grades =
    [
        (Iron, Iron, Leather), (Iron, Wood, Hemp), (Steel, Iron, Leather), (Steel, Iron, Black),
        (Steel, Gold, Leather), (Steel, Gold, Tribe), (Iron, Gold, Red), (Steel, Jade, White),
        (White, Gold, Tribe), (Jade, Gold, Black), (White, Jade, Deep), (Gold, Jade, Tribe),
        (White, Gold, Deep),
    ];

    /// <summary>The model numbers of the grades. Only those of the first people's gauntlets differ.</summary>
    public static int[] Numbers(int tribe, int kind) =>
        tribe == 1 && kind == 3 ? [14, 15, 16, 17, 18, 21, 22, 23, 24, 25, 26, 27, 44]
            : [1, 5, 14, 16, 17, 21, 22, 23, 24, 25, 26, 27, 44];

    /// <summary>The number of this kind among its people's three weapons, from 1.</summary>
    public int Place => kind;

    public WeaponKind Kind { get; } = (WeaponKind)((tribe - 1) * 3 + kind - 1);

    /// <summary>Metres above the fist to the middle of an improved weapon's glow.</summary>
    public float GlowHeight => Kind switch
    {
        WeaponKind.Sword or WeaponKind.Sabre => 0.42f,
        WeaponKind.TwinBlades => 0.32f,
        WeaponKind.GreatSabre => 0.60f,
        WeaponKind.Glaive => 0.85f,
        WeaponKind.Spear => 1.10f,
        WeaponKind.Lute => 0.45f,
        WeaponKind.Zither => 0.22f,
        _ => 0,
    };

    public static Forge ForgeOf(int grade, Dyes dyes)
    {
        var (blade, fitting, grip) = grades[grade];
        return new(dyes[blade], dyes[fitting], dyes[grip], dyes, grade);
    }

    /// <summary>
    /// The sheath of a weapon that is not in hand: in the sash, or on the back, where a single one hangs by a strap across the chest.
    /// </summary>
    public MeshSketch Scabbard(int grade, Dyes dyes)
    {
        var (worn, tailor, scabbards) = (Worn.Of(tribe), new Tailor(figure), new MeshSketch());
        var from = worn.IsOnHips ? figure.Rig.Joint(0) : figure.Rig.Joint("Chest") with { Y = figure.Rig.Joint("L UpperArm").Y };
        var one = ForgeOf(grade, dyes).Scabbard(Kind);
        if (one.Corners.Length == 0) return scabbards;
        foreach (var side in Kind == WeaponKind.TwinBlades ? [1f, -1] : new[] { 1f })
        {
            var mirrored = new Vector3(side, 1, 1);
            scabbards.Add(one.Copy().Transform(Upright(worn.Tip * mirrored, worn.Edge * mirrored, from + worn.At * mirrored))
                .Bind(figure.Rig[worn.IsOnHips ? "Pelvis" : "Chest"]));
            if (worn.IsOnHips) scabbards.Add(Cords(from, worn).Wear(Pattern.Weave, dyes[Gold]));
            else if (Kind != WeaponKind.TwinBlades)
                scabbards.Add(tailor.Band(0.011f, 0.010f, isBack: false, new Vector3(-0.098f, 1.492f, 0.010f) * mirrored,
                    new Vector3(-0.100f, 1.450f, 0.029f) * mirrored,
                    new Vector3(-0.064f, 1.380f, 0.040f) * mirrored, new Vector3(0.022f, 1.260f, 0.043f) * mirrored,
                    new Vector3(0.092f, 1.165f, 0.034f) * mirrored, new Vector3(0.112f, 1.120f, 0.006f) * mirrored)
                    .Wear(Pattern.Leather, dyes[Deep]));
        }
        return scabbards;
    }

    /// <summary>The two cords by which a sheath hangs from the belt.</summary>
    MeshSketch Cords(Vector3 hips, Worn worn)
    {
        var cords = new MeshSketch();
        foreach (var (ahead, down) in new[] { (0.07f, 0.10f), (-0.05f, 0.32f) })
        {
            var (belt, end) = (hips + new Vector3(0.150f, 0.105f, ahead), hips + worn.At + Vector3.Normalize(worn.Tip) * down);
            cords.Add(MeshSketch.Tube(Tailor.Curve([belt, Vector3.Lerp(belt, end, 0.5f) + new Vector3(0.022f, 0.012f, 0), end], 3),
                _ => new(0.0065f), 5));
        }
        return cords.Smooth(70).Bind(figure.Rig["Pelvis"]);
    }

    public MeshSketch Make(int grade, Dyes dyes)
    {
        var forge = ForgeOf(grade, dyes);
        return Kind switch
        {
            WeaponKind.Sword => Hold("R", forge.Sword()),
            WeaponKind.Sabre => Hold("R", forge.Sabre()),
            WeaponKind.TwinBlades => Hold("R", forge.ShortBlade()).Add(Hold("L", forge.ShortBlade())),
            WeaponKind.GreatSabre => Hold("R", forge.GreatSabre()),
            WeaponKind.Glaive => Hold("R", forge.Glaive()),
            WeaponKind.Spear => Hold("R", forge.Spear()),
            WeaponKind.Lute => Hold("R", forge.Lute()),
            WeaponKind.Zither => Hold("R", forge.Zither()),
            _ => Gauntlets(forge),
        };
    }

    /// <summary>The frame from the upright weapon to the resting fist: the edge lies ahead of the knuckles.</summary>
    public Matrix4x4 InHand(string side)
    {
        var left = Upright(Figure.GripDirection, Figure.ArmDirection, figure.Rig.Joint("L Weapon"));
        return side == "L" ? left : Matrix4x4.CreateScale(-1, 1, 1) * left * Matrix4x4.CreateScale(-1, 1, 1);
    }

    /// <summary>The frame from the upright weapon to one whose tip and edge point in given directions.</summary>
    static Matrix4x4 Upright(Vector3 tip, Vector3 ahead, Vector3 place)
    {
        var up = Vector3.Normalize(tip);
        var edge = Vector3.Normalize(ahead - up * Vector3.Dot(up, ahead));
        var across = Vector3.Cross(up, edge);
        return new(across.X, across.Y, across.Z, 0, up.X, up.Y, up.Z, 0, edge.X, edge.Y, edge.Z, 0, place.X, place.Y, place.Z, 1);
    }

    /// <summary>The points where the glow of an improved weapon hangs, in the space of the bones that hold it.</summary>
    public IEnumerable<ModelNode> Glows()
    {
        var sides = Kind switch { WeaponKind.TwinBlades => ["R", "L"], WeaponKind.Lute => ["R", "R"], _ => new[] { "R" } };
        for (var i = 0; i < sides.Length; i++)
        {
            var height = GlowHeight - i * (Kind == WeaponKind.Lute ? 0.4f : 0);
            Matrix4x4.Decompose(Matrix4x4.CreateTranslation(0, height, 0) * InHand(sides[i]), out _, out var turn, out var place);
            var bone = sides[i] + (Kind == WeaponKind.Gauntlets ? " Hand" : " Weapon");
            yield return new($"Glow {i + 1}") { Position = place - figure.Rig.Joint(bone), Rotation = turn };
        }
    }

    MeshSketch Hold(string side, MeshSketch weapon) => weapon.Transform(InHand(side)).Bind(figure.Rig[side + " Weapon"]);

    /// <summary>Bronze sleeves whose knuckles carry the jade that their wearer throws.</summary>
    MeshSketch Gauntlets(Forge forge)
    {
        var tailor = new Tailor(figure);
        var (elbow, wrist) = (figure.UpperArm, figure.UpperArm + figure.Forearm);
        var guard = tailor.Sleeves((elbow + 0.075f, 0.056f, 0), (elbow + 0.09f, 0.050f, 0),
            (wrist - 0.03f, 0.038f, 0), (wrist, 0.041f, 0)).Line().Wear(Pattern.Metal, forge.Fitting);
        var back = figure.Rig.Joint("L Hand") - Figure.PalmDirection * 0.026f;
        var hand = figure.Rig["L Hand"];
        var plate = MeshSketch.Sphere(1, 8, 4).Scale(0.040f, 0.012f, 0.046f).Wear(Pattern.Metal, forge.Fitting)
            .Add(MeshSketch.Sphere(0.021f, 8, 5).Move(0, 0.012f, 0).Wear(Pattern.Jade, forge.Jade))
            .Transform(Lying(back + Figure.ArmDirection * 0.055f));
        var right = figure.Rig["R Hand"];
        return guard.Add(plate.Copy().Bind(hand)).Add(plate.Mirror().Bind(right));
    }

    static Matrix4x4 Lying(Vector3 place)
    {
        var (up, along) = (-Figure.PalmDirection, Figure.ArmDirection);
        var across = Vector3.Cross(up, along);
        return new(across.X, across.Y, across.Z, 0, up.X, up.Y, up.Z, 0, along.X, along.Y, along.Z, 0, place.X,
            place.Y, place.Z, 1);
    }
}
