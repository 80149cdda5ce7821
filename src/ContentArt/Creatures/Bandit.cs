using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>A robber from the hills: patched clothes, a scarf before the face and a notched sabre.</summary>
sealed class Bandit(ContentOutput output, string bundle)
{
    static readonly Dyes dyes = new(Dyes.Hex("8E3B2C"), Dyes.Hex("3A322C"), Dyes.Hex("9A8C76"), Dyes.Hex("6B5B3E"));

    readonly Character character = new(output, bundle, Figure.Man);

    public void Make()
    {
        var (tailor, head, figure) = (character.Tailor, character.Head, character.Figure);
        var robe = new Robe(0, Deep, Light, Accent, Leather, Accent, Sleeve.Wrapped, 0.68f,
            Shoulder: Shoulder.FurCollar, Chest: Chest.Vest);
        var mesh = head.Build(3, character.Skin).Add(robe.Make(tailor, dyes, character.Skin))
            .Add(new Legwear(0, Black, 1.3f, Footwear.Wraps, Leather, Light).Make(tailor, dyes, character.Skin))
            .Add(new Hair(figure, head).Make(6, dyes)).Add(Scarf()).Add(new Weapon(figure, tribe: 1, kind: 2)
                .Make(0, dyes));
        character.Model(Monsters.ModelFile(bundle), ("Mesh", mesh, PeopleModels.surface));
        Monsters.MoveFighter(character, Style.Of(WeaponKind.Sabre), walk: 1.5f, run: 4.5f);
    }

    /// <summary>Cloth over mouth and nose, knotted behind.</summary>
    MeshSketch Scarf()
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
