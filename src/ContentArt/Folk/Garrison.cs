/*
 * Builds the soldiers of the castle bundle: one face picture, motion clips, and numbered models
 * for three peoples. A table of soldiers pairs clothes with a motion and a function that makes
 * what the hands hold. Make draws one clip per soldier, then dresses the soldier in each further
 * look and writes a model for each people. The dulled dyes of Dusty tie the tools to their people:
 * Shield, Pike and Standard receive them and look up emblem and fresh colours in peoples with
 * them. Tools return meshes already bound to bones of the figure's rig.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The many who fight for a castle's ramparts without being anybody in particular. Dust and soot lie on their colours, so that nobody takes them for
/// foes whom one can fight. Where they stand says the layout of the storm.
/// </summary>
public sealed class Garrison : Recipe
{
    const string Castle = "z005";

    /// <summary>The number that is added to a people's number for its soldiers' second look, and again for their third.</summary>
    const int FurtherLook = 3;

    /// <summary>
    /// Robes, legwear and soldiers are static fields, which C# sets in the order of the text. These
    /// must stay above the table of soldiers, or it would be filled with unset values. Each robe
    /// has Tribe among its dyes, so that its wearer still shows his people.
    /// </summary>
    static readonly Robe
        plates = new(0, Deep, Hemp, Tribe, Leather, Gold, Sleeve.Wrapped, 0.60f, Pattern.Brocade, Shoulder: Shoulder.Plates, Chest: Chest.Plates,
            Over: Over.Plates),
        light = new(0, Deep, Tribe, Gold, Leather, Gold, Sleeve.Wrapped, 0.66f, Pattern.Brocade, Shoulder: Shoulder.Plates, Chest: Chest.Plates,
            Over: Over.Apron | Over.Plates, Second: Tribe),
        vest = new(0, Deep, Hemp, Tribe, Leather, Tribe, Sleeve.Wrapped, 0.73f, Chest: Chest.Vest),
        coat = new(0, Black, Tribe, Tribe, Leather, Tribe, Sleeve.Wrapped, 0.42f, Shoulder: Shoulder.Plates, Chest: Chest.Mirror,
            Over: Over.Coat | Over.Plates, Second: Tribe),
        hides = new(0, Leather, Tribe, Tribe, Black, Tribe, Sleeve.Wrapped, 0.58f, Shoulder: Shoulder.FurCollar, Chest: Chest.Vest,
            Over: Over.Apron, Second: Deep),
        horned = new(0, Black, Gold, Tribe, Leather, Gold, Sleeve.Wrapped, 0.50f, Pattern.Brocade, Shoulder: Shoulder.Horns, Chest: Chest.Plates,
            Over: Over.Coat | Over.Plates, Second: Deep),
        bare = new(0, Tribe, Deep, Gold, Leather, Leather, Sleeve.None, 0.62f, Shoulder: Shoulder.Caps, Chest: Chest.Mirror,
            Over: Over.Apron, Second: Black);

    static readonly Legwear
        boots = new(0, Black, 1.35f, Footwear.Greaves, Black, Iron), wraps = new(0, Deep, 1.45f, Footwear.Wraps, Leather, Hemp),
            high = new(0, Leather, 1.4f, Footwear.Boots, Black, Leather);

    /// <summary>
    /// A name here is the key into others and the stem of the clip's and models' names, so a
    /// renaming must reach all of them. Swordsman and Spearman take mirrored arguments for
    /// Drill.Duel, and just one of them begins; change them together. Single throws if not exactly
    /// one robe has the number 23, and then the whole type fails to load.
    /// </summary>
    static readonly Villager[] soldiers =
    [
        new("Archer", Figure.Man, 2, 5, 7, plates, boots, Bow, Drill.Shoot),
        new("Caster", Figure.Man, 3, 2, 2, vest, wraps, Block, Drill.Cast),
        new("Bearer", Figure.Man, 1, 4, 7, plates, boots, Standard, Drill.Wave),
        new("Drummer", Figure.Man, 3, 7, 2, vest, wraps, Sticks, Drill.Drum),
        new("Wounded", Figure.Man, 1, 2, 0, plates, boots, null, Gestures.StayDown),
        new("Swordsman", Figure.Man, 2, 3, 7, plates, boots, Armed(WeaponKind.Sabre), Drill.Duel(WeaponKind.Sabre, WeaponKind.Spear, begins: true)),
        new("Spearman", Figure.Man, 3, 1, 7, light, wraps, Armed(WeaponKind.Spear), Drill.Duel(WeaponKind.Spear, WeaponKind.Sabre, begins: false)),
        new("Guard", Figure.Man, 3, 2, 7, plates, boots, Shield, Drill.Press),
        new("Pikeman", Figure.Man, 1, 5, 2, light, wraps, Pike, Drill.Brandish),
        new("Lancer", Figure.Man, 1, 3, 7, plates, boots, Armed(WeaponKind.Spear), Drill.Ride),
        new("Pusher", Figure.Man, 2, 1, 7, vest, boots, null, Drill.Heave),
        new("Commander", Figure.Man, 2, 3, 6, Robe.All.Single(static robe => robe.Number == 23), boots, Mantled, Drill.Command),
        new("Climber", Figure.Man, 2, 1, 2, vest, boots, Sabre, Drill.Climb),
    ];

    /// <summary>
    /// Soldiers' further looks, so that no two side by side have the same armour. Crowds have a second look; those who are seen one by one have a
    /// third, with another weapon as well.
    /// </summary>
    static readonly Dictionary<string, Func<Villager, Villager>[]> others = new()
    {
        ["Swordsman"] = [static one => one with { Face = 1, Hat = 8, Robe = coat, Legwear = high },
            static one => one with { Face = 3, Hat = 0, Hair = 5, Robe = bare, Legwear = high, Tool = Armed(WeaponKind.GreatSabre) }],
        ["Spearman"] = [static one => one with { Face = 1, Hat = 2, Robe = hides, Legwear = high },
            static one => one with { Face = 2, Hat = 8, Robe = horned, Legwear = boots, Tool = Armed(WeaponKind.Glaive) }],
        ["Guard"] = [static one => one with { Face = 1, Hat = 11, Robe = hides, Legwear = boots },
            static one => one with { Face = 2, Hat = 8, Robe = horned, Legwear = high }],
        ["Pikeman"] = [static one => one with { Face = 2, Hat = 7, Robe = plates, Legwear = wraps }],
    };

    /// <summary>Further motions of soldiers: in the crowd, as slain, and falling off the rampart.</summary>
    static readonly (string Name, Motion Act)[] acts =
    [
        ("Victor", Drill.Vanquish(WeaponKind.Sabre)), ("Slain 1", Drill.OnHisBack), ("Slain 2", Drill.OnHisFace),
        ("Plunge", Drill.Plunge),
    ];

    /// <summary>Motions at close quarters, where one sees how hands hold their weapons.</summary>
    static readonly (string Name, Motion Act)[] grapples =
    [
        ("Lock", Drill.Lock), ("Impale", Drill.Impale), ("Pierced", Drill.Pierced), ("Hew", Drill.Hew), ("Cower", Drill.Cower),
            ("Bash", Drill.Bash), ("Reel", Drill.Reel),
    ];

    /// <summary>Bones that need no motion: nobody sees them under a helmet and from a spear's throw away.</summary>
    static readonly string[] still = ["Lids", "Brows", "Lips", "Jaw", "Locks", "Hair", "Cape", "Sash", "Toe"],
        unseen = [.. still, "Thumb", "Index", "Fingers"];

    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Creatures", "src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting",
        "src/ContentArt/Places",
    ];

    public override void Make(ContentOutput output)
    {
        // One picture, painted for people 1 and without prints, goes in beside the models of all
        // three peoples.
        output.Add(Castle, PeopleModels.Picture, FolkFaces.Paint(tribe: 1));
        // Soldiers are made side by side, so output.Add is called from several threads and in no
        // fixed order. The work inside may read the static tables but must not change them.
        Parallel.ForEach(soldiers, who =>
        {
            // The clip has no number, as all looks and peoples of a soldier share it, even where a
            // look carries another weapon. The Commander's empty list leaves out no bone, so that
            // his cape and fingers move too. The comparison works because delegates made from the
            // same static method are equal; it would not for Armed, which returns a new closure at
            // each call.
            output.Add(Castle, who.Name + ".anim.glb", new MotionDrawer(who.Figure).Draw(who.Name, who.Act, who.Tool == Mantled ? [] : unseen));
            // All but the Commander are dulled. Tools that look into peoples need this: with fresh
            // dyes they would find no entry and throw.
            var worn = who.Tool == Mantled ? who : who with { Fades = Dusty };
            // The soldier's own look comes first and gets index 0, so his models are numbered 1 to
            // 3, those of the second look 4 to 6 and of the third 7 to 9. People 2 in the third
            // look is 2 + 2 * 3 = 8. Further looks are made from worn, and so keep its Fades.
            foreach (var (i, look) in others.GetValueOrDefault(who.Name, []).Select(dress => dress(worn)).Prepend(worn).Index())
                foreach (var (tribe, model) in look.Models([1, 2, 3]))
                    output.Add(Castle, $"{who.Name} {tribe + i * FurtherLook}.prefab.glb", model);
        });
        // These clips belong to no one soldier and are drawn once, on the man's figure that all
        // soldiers in the table have. Fingers keep their motion here, unlike in the acts below.
        foreach (var (name, act) in grapples) output.Add(Castle, name + ".anim.glb", new MotionDrawer(Figure.Man).Draw(name, act, still));
        foreach (var (name, act) in acts) output.Add(Castle, name + ".anim.glb", new MotionDrawer(Figure.Man).Draw(name, act, unseen));
    }

    /// <summary>
    /// Used both to dull what soldiers wear and to make the keys of peoples. It must give equal
    /// dyes for equal input, or the tools would no longer find their people.
    /// </summary>
    static Dyes Dusty(Dyes fresh)
    {
        // Each dye has a dust of its own, darkest for Deep and palest for Light, so that the
        // contrast within the clothes outlasts the blending.
        return new(Under(fresh.Tribe, "6F6558"), Under(fresh.Deep, "453D37"), Under(fresh.Light, "9A8E7C"), Under(fresh.Accent, "7C6C54"));

        // The cloth keeps 32 hundredths of its own colour, which still tells the peoples apart.
        static Engine.Color Under(Engine.Color cloth, string dust) => Engine.Color.Lerp(cloth, Dyes.Hex(dust), 0.68f);
    }

    /// <summary>
    /// Splits the kind's number into a people and a kind within it, three to each, both counted
    /// from 1: 4 becomes people 4 / 3 + 1 = 2 and kind 4 % 3 + 1 = 2. Reordering WeaponKind would
    /// therefore change the weapons.
    /// </summary>
    static Func<Villager, Dyes, MeshSketch> Armed(WeaponKind kind) =>
        (who, dyes) => new Weapon(who.Figure, (int)kind / 3 + 1, (int)kind % 3 + 1).Make(grade: 3, dyes);

    /// <summary>A sabre, and a cloak that is seen over a whole field.</summary>
    static MeshSketch Mantled(Villager who, Dyes dyes) => Armed(WeaponKind.Sabre)(who, dyes).Add(Cloak.Flying(who.Figure, dyes));

    /// <summary>A bow in the left hand, with an arrow on its string.</summary>
    static MeshSketch Bow(Villager who, Dyes dyes) =>
        MeshSketch.Tube([new(0, -0.80f, -0.26f), new(0, -0.46f, -0.03f), default, new(0, 0.46f, -0.03f), new(0, 0.80f, -0.26f)],
            static share => new(0.009f + 0.010f * MathF.Sin(share * MathF.PI)), 5).Wear(Pattern.Wood, dyes[Leather])
            .Add(MeshSketch.Tube([new(0, -0.80f, -0.26f), new(0, 0.80f, -0.26f)], 0.004f, 3).Wear(Pattern.Straw, dyes[White]))
            .Add(MeshSketch.Tube([new(0.02f, 0.02f, -0.30f), new(0.02f, 0.02f, 0.34f)], 0.006f, 3).Wear(Pattern.Wood, dyes[Straw]))
            .Transform(new Weapon(who.Figure, tribe: 1, kind: 1).InHand("L")).Bind(who.Figure.Rig["L Weapon"]);

    static MeshSketch Block(Villager who, Dyes dyes) =>
        who.InHand(MeshSketch.Sphere(0.2f, 6, 4).Smooth(20).Move(0, 0.16f, 0.04f).Wear(Pattern.Plain, dyes[Fur]));

    /// <summary>
    /// Hangs slantwise behind the chest and is bound to it, not to a hand, which leaves both hands
    /// free for climbing. The points are measured from the chest's joint, hence the move before
    /// binding.
    /// </summary>
    static MeshSketch Sabre(Villager who, Dyes dyes) => MeshSketch.Tube([new(0.16f, -0.42f, -0.16f), new(-0.16f, 0.30f, -0.17f)],
        static share => new(0.022f, 0.012f), 5).Wear(Pattern.Leather, dyes[Black])
        .Move(who.Figure.Rig.Joint("Chest")).Bind(who.Figure.Rig["Chest"]);

    /// <summary>
    /// Each stick is bound to the weapon bone of its own side, so that the two can beat apart. The
    /// Weapon made here only lends its grip, and no mesh of it is used.
    /// </summary>
    static MeshSketch Sticks(Villager who, Dyes dyes) => MeshSketch.Of(new[] { "L", "R" }.Select(side =>
        MeshSketch.Cylinder(0.014f, 0.5f, 5).Move(0, -0.06f, 0).Wear(Pattern.Wood, dyes[Straw])
            .Add(MeshSketch.Sphere(0.045f, 6, 4).Move(0, 0.45f, 0).Wear(Pattern.Leather, dyes[Leather]))
            .Transform(new Weapon(who.Figure, tribe: 1, kind: 1).InHand(side)).Bind(who.Figure.Rig[side + " Weapon"])));

    /// <summary>A round shield on the left arm with the people's emblem, and a sabre in the other hand.</summary>
    static MeshSketch Shield(Villager who, Dyes dyes)
    {
        // Round is a multiple of Fields, so that each coloured field gets three segments of the
        // disc.
        const int Round = 24, Fields = 8;
        const float Wide = 0.43f, Bulge = 0.065f, Rim = 0.045f;
        // The shield is built lying down, with its front towards +Y, and is stood up only at the
        // end. The leather stops at radius 0.10, and the boss, 0.112 wide at its foot, covers the
        // hole.
        var face = MeshSketch.Lathe([new(Wide, Face(Wide)), new(0.30f, Face(0.30f)), new(0.10f, Face(0.10f))], Round).Smooth(60)
            .Wear(Pattern.Leather, dyes.Tribe);
        // Every three corners are one triangle. Painting must follow Wear, which sets the first
        // colour, and precede the adding of other parts, which would be painted too.
        for (var i = 0; i < face.Corners.Length; i += 3)
        {
            // The middle decides for the whole triangle, as corners on a border belong to two
            // fields. This keeps the borders sharp.
            var middle = (face.Corners[i].Position + face.Corners[i + 1].Position + face.Corners[i + 2].Position) / 3;
            // The angle becomes a field number from 4 to 12, and odd fields turn dark: 60 degrees
            // gives 9.33, so 9 and dark, while 30 degrees gives 8.67, so 8, which keeps the
            // people's colour.
            if ((int)MathF.Floor((MathF.Atan2(middle.X, middle.Z) / MathF.Tau + 1) * Fields) % 2 == 0) continue;
            // The ref writes into the mesh itself. Alpha is taken over from the corner, not from
            // the dye.
            foreach (ref var corner in face.Corners.Slice(i, 3))
                corner.Color = dyes.Deep.WithAlpha(corner.Color.A) * new Engine.Color(0.8f, 0.8f, 0.8f);
        }

        var (emblem, sign) = (peoples[dyes].Emblem, new MeshSketch());
        // A fan from the emblem's middle, closed by the remainder, which leads from the last point
        // back to the first. It suits only outlines whose every edge can be seen from the middle.
        for (var i = 0; i < emblem.Outline.Length; i++)
            sign.Triangle(new(On(emblem.Middle)), new(On(emblem.Outline[i])), new(On(emblem.Outline[(i + 1) % emblem.Outline.Length])));
        for (var i = 0; i < Round; i++) sign.Quad(On(Ring(i, 1.02f)), On(Ring(i, 1.12f)), On(Ring(i + 1, 1.12f)), On(Ring(i + 1, 1.02f)));

        // Flip turns the triangles round, so that this side is seen from behind.
        var back = MeshSketch.Lathe([new(Wide, 0), new(0.24f, 0.030f), new(0.004f, 0.040f)], Round).Flip().Smooth(60).Wear(Pattern.Wood, dyes[Wood]);
        // Tints planks 1/11 m wide: x = 0 gives 20, a light one, and x = 0.1 gives 21, a dark one.
        // Adding 20 keeps the number positive across the shield. Battens and straps come later, so
        // that they stay untinted.
        foreach (ref var corner in back.Corners)
            corner.Color *= (int)MathF.Floor(corner.Position.X * 11 + 20) % 2 == 0 ? new Engine.Color(1.35f, 1.3f, 1.2f) : new(0.95f, 0.9f, 0.9f);
        // The battens run across the planks. At 0.20 from the middle the disc reaches 0.38 to each
        // side, so their half length of 0.35 stays within the rim.
        foreach (var z in new[] { -0.20f, 0.20f })
            back.Add(MeshSketch.Box(0.70f, 0.024f, 0.05f).Move(0, 0.008f, z).Wear(Pattern.Wood, dyes[Leather]));
        foreach (var x in new[] { -0.13f, 0.13f })
            back.Add(MeshSketch.Tube([new(x, 0.03f, -0.10f), new(x, -0.055f, -0.05f), new(x, -0.055f, 0.05f), new(x, 0.03f, 0.10f)],
                static _ => new(0.020f, 0.004f), 4)
                .Wear(Pattern.Leather, dyes[Black]));

        // Add changes the mesh it is called on, as the calls that drop its result show. The iron
        // hoop reaches from just below the back's edge to just above the front's, and so covers
        // the gap between the two.
        var shield = face.Add(back).Add(sign.Flat().Wear(Pattern.Plain, dyes[Gold]))
            .Add(Hoop((Wide - 0.012f, -0.008f), (Wide + 0.022f, 0.004f), (Wide + 0.022f, Rim), (Wide - 0.014f, Rim + 0.012f))
                .Smooth(50).Wear(Pattern.Metal, dyes[Iron]))
            .Add(MeshSketch.Lathe([new(0.112f, Face(0.11f)), new(0.085f, 0.150f), new(0.045f, 0.180f), new(0.002f, 0.188f)], 12).Smooth(70)
                .Wear(Pattern.Metal, dyes[Steel]));
        for (var rivet = 0; rivet < Fields; rivet++)
        {
            // One rivet every 45 degrees, which is where two fields meet.
            var (sin, cos) = MathF.SinCos(rivet * MathF.Tau / Fields);
            shield.Add(MeshSketch.Sphere(0.020f, 6, 3).Move(sin * (Wide - 0.045f), Face(Wide) + 0.008f, cos * (Wide - 0.045f))
                .Wear(Pattern.Metal, dyes[Gold]).Fine());
        }
        // The sabre joins last, because it is already in the other hand and must not be turned,
        // moved or bound with the shield.
        return shield.Turn(Vector3.UnitX, 90).Move(0, 0, 0.05f).Transform(new Weapon(who.Figure, tribe: 1, kind: 1).InHand("L"))
            .Bind(who.Figure.Rig["L Weapon"])
            .Add(Armed(WeaponKind.Sabre)(who, dyes));

        static MeshSketch Hoop(params (float Radius, float High)[] profile) =>
            MeshSketch.Loft([.. profile.Select(cut => MeshSketch.Ring(new(0, cut.High, 0), cut.Radius, cut.Radius, Round))],
                startCap: false, endCap: false);

        // The height of the leather at a distance from the middle: 0.11 at the centre, falling as
        // a parabola to Rim, 0.045, at the edge. Whatever lies on the front takes its height from
        // here, so that it follows a change of Bulge.
        static float Face(float away) => Rim + Bulge * (1 - away * away / (Wide * Wide));

        // The emblem lies between boss and rim, a little over the leather.
        static Vector3 On(Vector2 place)
        {
            // Scales the emblem's units to metres; the ring around it, at 1.02 to 1.12, thus lies
            // 0.316 to 0.347 from the middle, inside the rivets.
            var at = place * 0.31f;
            return new(at.X, Face(at.Length()) + 0.005f, -at.Y);
        }

        static Vector2 Ring(int i, float far) => new Vector2(MathF.Sin(i * MathF.Tau / Round), MathF.Cos(i * MathF.Tau / Round)) * far;
    }

    /// <summary>A pike, twice as long as a man, with a narrow flag below its point.</summary>
    static MeshSketch Pike(Villager who, Dyes dyes) =>
        who.InHand(MeshSketch.Cylinder(0.018f, 3.4f, 5).Move(0, -1.1f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Cone(0.045f, 0.34f, 4).Move(0, 2.3f, 0).Wear(Pattern.Metal, dyes[Steel]))
            .Add(new MeshSketch().Triangle(new(new(0, 2.24f, 0)), new(new(0, 1.82f, 0)), new(new(0.06f, 1.96f, -0.72f))).Flat().Line()
                .Wear(Pattern.Weave, peoples[dyes].Colors.Tribe)));

    /// <summary>The emblem and the dyes of the standards, by the dusty dyes of those who carry them.</summary>
    static readonly Dictionary<Dyes, (Heraldry.Emblem Emblem, Dyes Colors)> peoples = new()
    {
        [Dusty(Dyes.Of(1))] = (Heraldry.Lotus, Dyes.Of(1)), [Dusty(Dyes.Of(2))] = (Heraldry.Star, Dyes.Of(2)),
        [Dusty(Dyes.Of(3))] = (Heraldry.Flame, Dyes.Of(3)),
    };

    /// <summary>
    /// Cloth takes its people's fresh colour, while pole, point and emblem wear the bearer's dulled
    /// dyes. Dyes that are no key of peoples make this throw.
    /// </summary>
    static MeshSketch Standard(Villager who, Dyes dyes)
    {
        const float High = 3.3f, Wide = 1.15f, Long = 2.3f;
        var (cloth, signs) = Heraldry.Cloth(peoples[dyes].Emblem, Wide, Long, seed: 2, rows: 5);
        // The pole is 4.2 long and starts 0.8 below the hand, so it ends at 3.4, just where the
        // point begins. The cloth is moved aside by half its width and the pole's radius, to hang
        // beside the pole.
        return who.InHand(MeshSketch.Cylinder(0.02f, High + 0.9f, 5).Move(0, -0.8f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Cone(0.05f, 0.26f, 5).Move(0, High + 0.1f, 0).Wear(Pattern.Metal, dyes[Gold]))
            .Add(cloth.Line().Wear(Pattern.Weave, peoples[dyes].Colors.Deep)
                .Add(signs.Line().Wear(Pattern.Plain, dyes[Gold])).Move(Wide / 2 + 0.02f, High, 0)));
    }
}
