using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>Robbers from the hills with a scarf before the face, those who once were soldiers, and the guards of gates.</summary>
static class Bandit
{
    /// <param name="Kind">The game's number of the monster; 0 is any other one.</param>
    /// <param name="Same">How many of the next numbers look the same.</param>
    /// <param name="Hair">Its style, or the number of a hat and the hair below it.</param>
    readonly record struct Look(int Kind, Dyes Dyes, Robe Robe, Legwear Legs, int Hair, bool IsHat = false, bool HasScarf = true, int Same = 0);

    static readonly Robe patched = new(0, Deep, Light, Accent, Leather, Accent, Sleeve.Wrapped, 0.68f, Shoulder: Shoulder.FurCollar, Chest: Chest.Vest),
        armoured = new(0, Tribe, Deep, Iron, Leather, Iron, Sleeve.Wrapped, 0.52f, Shoulder: Shoulder.Plates, Chest: Chest.Plates);

    static readonly Legwear wraps = new(0, Black, 1.3f, Footwear.Wraps, Leather, Light), greaves = new(0, Black, 1.2f, Footwear.Greaves, Deep, Iron);

    static readonly Look[] looks =
    [
        new(0, Of("8E3B2C", "3A322C", "9A8C76", "6B5B3E"), patched, wraps, 6),
        new(3, Of("6E7A4A", "5A4C3A", "B0A284", "7C6A48"), patched with { Shoulder = Shoulder.Plain, Chest = Chest.Plain, Hem = 0.74f }, wraps, 3),
        new(12, Of("C8762E", "7A5230", "D8BC8C", "9C6E3A"), patched with { Shoulder = Shoulder.Plain }, wraps, 1, IsHat: true),
        new(17, Of("D8D2C4", "26262E", "5E5C66", "3E3C48"), patched with { Shoulder = Shoulder.Caps }, wraps, 5, IsHat: true, HasScarf: false),
        new(22, Of("7E2A26", "3C2A26", "A8947C", "B98A3E"), armoured with { Shoulder = Shoulder.FurCollar }, greaves, 7, IsHat: true, HasScarf: false),
        new(27, Of("1E1C20", "2A282C", "6A666A", "9C2E28"), armoured, greaves, 2, IsHat: true),
        .. Enumerable.Range(0, 4).Select(static people => Guard(665 + people, Dyes.Of(people + 1))),
        Guard(376, Of("4A4E56", "2E3036", "A8A498", "C9A24E")) with { Same = 5 },
    ];

    /// <summary>Robbers wear what they have robbed, so no two of a gang are alike. Guards are.</summary>
    static Look[] Gang(in Look look) => look.Kind > 100 ? [look] :
    [
        look,
        look with { Dyes = look.Dyes with { Tribe = look.Dyes.Deep, Deep = look.Dyes.Tribe }, Robe = look.Robe with { Sleeve = Sleeve.None, Chest = Chest.Vest, Shoulder = Shoulder.Plates }, Hair = 2, IsHat = true, HasScarf = false },
        look with { Dyes = look.Dyes with { Tribe = look.Dyes.Light, Light = look.Dyes.Accent }, Robe = look.Robe with { Hem = 0.44f, Shoulder = Shoulder.FurCollar }, Hair = look.IsHat ? 4 : 1, IsHat = !look.IsHat, HasScarf = true },
    ];

    /// <summary>How tall each of a gang is against a man. None is just as tall: he would lack the node that holds the size, and with it the way to his bones in the motions that all share.</summary>
    static readonly float[] sizes = [1.02f, 1.07f, 0.96f];

    static Look Guard(int kind, Dyes dyes) => new(kind, dyes, armoured, greaves, 7, IsHat: true, HasScarf: false);

    static Dyes Of(string cloth, string deep, string light, string accent) => new(Dyes.Hex(cloth), Dyes.Hex(deep), Dyes.Hex(light), Dyes.Hex(accent));

    public static void Make(ContentOutput output, string bundle)
    {
        var character = new Character(output, bundle, Figure.Man, sizes[0]);
        character.Paint();
        Parallel.ForEach(looks.SelectMany(static look => Gang(look).Index()), one =>
        {
            var (fellow, look) = one;
            var robber = new Character(output, bundle, Figure.Man, sizes[fellow]);
            var model = robber.Model(Monsters.ModelFile(bundle, look.Kind, fellow), ("Mesh", Dress(robber, look), PeopleModels.surface.OnMonster(new(0.30f, 0.22f, 0.16f))));
            for (var next = 1; next <= look.Same; next++) output.Add(bundle, Monsters.ModelFile(bundle, look.Kind + next), model);
        });
        Move(character);
    }

    static void Move(Character character)
    {
        var first = Brigand.Gang[0];
        Monsters.MoveFighter(character, first.Style, walk: 1.5f, run: 4.5f, death: first.Fall);
        foreach (var (way, other) in Brigand.Gang.Index().Skip(1))
        {
            character.MoveOther(other.Wait(other.Guard), 2, way);
            character.MoveOther(other.Attack(Monsters.AttackHit), 5, way);
            character.MoveOther(other.Fall, 7, way);
        }
        foreach (var look in looks.Where(static look => look.Kind > 100))
            for (var kind = look.Kind; kind <= look.Kind + look.Same; kind++) character.MoveOwn(Gestures.Guard(Brigand.Sentry), 2, kind);
    }

    static MeshSketch Dress(Character character, in Look look)
    {
        var (tailor, head, figure, dyes) = (character.Tailor, character.Head, character.Figure, look.Dyes);
        var mesh = head.Build(3, character.Skin, look.IsHat ? null : Hair.Colors(head.Tribe)[look.Hair - 1]).Add(look.Robe.Make(tailor, dyes, character.Skin)).Add(look.Legs.Make(tailor, dyes, character.Skin))
            .Add(new Weapon(figure, tribe: 1, kind: 2).Make(0, dyes));
        if (look.HasScarf) mesh.Add(Scarf(character, dyes));
        if (!look.IsHat) return mesh.Add(new Hair(figure, head) { IsHumble = true }.Make(look.Hair, dyes));
        var hat = new Hat(figure, head);
        return mesh.Add(hat.Hair(look.Hair, dyes)).Add(hat.Make(look.Hair, dyes));
    }

    /// <summary>Cloth over mouth and nose, knotted behind.</summary>
    static MeshSketch Scarf(Character character, Dyes dyes)
    {
        var head = character.Head;
        float[] columns = [0, 45, 90, 120, 145, 165, 180, 195, 215, 240, 270, 315];
        Vector3[] Ring(float front, float back, float above) =>
            [.. columns.Select(degrees =>
                head.Skull(Math.Max(back + (front - back) * (0.5f - 0.5f * MathF.Cos(degrees * MathF.PI / 180)), 0),
                degrees, above + (MathF.Abs(degrees - 180) < 1 ? 0.014f : 0)))];
        var knot = head.Skull(0.16f, 0, 0.028f);
        var scarf = MeshSketch.Loft([Lower(), Ring(0.02f, 0.02f, 0.016f), Ring(0.22f, 0.14f, 0.013f),
            Ring(0.44f, 0.26f, 0.010f)], startCap: false, endCap: false).Line().Smooth(70);
        foreach (var (x, length) in new[] { (-0.03f, 0.20f), (0.035f, 0.26f) })
            scarf.Add(MeshSketch.Tube([knot, knot + new Vector3(x, -length * 0.4f, -0.05f),
                knot + new Vector3(x * 1.6f, -length, -0.06f)], _ => new(0.028f, 0.004f), 4, up: Vector3.UnitZ));
        return scarf.Bind(character.Figure.Rig["Head"]).Wear(Pattern.Weave, dyes.Tribe);

        // Below the chin it narrows towards the neck.
        Vector3[] Lower() =>
            [.. Ring(0.02f, 0.02f, 0.010f)
            .Select(point => Vector3.Lerp(point, head.Chin, 0.25f) - new Vector3(0, 0.035f, 0))];
    }
}
