using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

static partial class Bandit
{
    static readonly Figure man = Figure.Man;
    static readonly Tailor tailor = new(man);
    static readonly Head head = new(man, Home);
    static readonly Color skin = PeopleModels.Skin(man), lacquer = Dyes.Hex("9A2A1E");

    /// <summary>A wolf's head over his own, and the lacquer of an officer on one shoulder.</summary>
    static MeshSketch Chief(Dyes dyes)
    {
        var plunder = new Plunder(dyes);
        var robe = new Robe(0, Deep, Light, Leather, Leather, Gold, Sleeve.Wrapped, 0.90f, Shoulder: Shoulder.FurCollar,
            Chest: Chest.Plates);
        return head.Build(1, skin).Add(new Hair(man, head).Covered(isLong: true)).Add(WolfHood.Worn)
            .Add(robe.Make(tailor, dyes, skin)).Add(new Legwear(0, Black, 1.25f, Footwear.Greaves, Leather, Iron).Make(tailor, dyes, skin))
            .Add(plunder.ShoulderShield(lacquer)).Add(plunder.Rags(-0.40f, 0.40f, 0.42f, 0.030f, dyes.Tribe))
            .Add(plunder.Rags(0.36f, 0.64f, 0.56f, 0.020f, dyes.Deep))
            .Add(new Weapon(man, tribe: 1, kind: 2).Make(4, dyes));
    }

    /// <summary>Straw hides his eyes, a scarf the rest; his cloak has seen better days.</summary>
    static MeshSketch Masked(Dyes dyes)
    {
        var (plunder, hat) = (new Plunder(dyes), new Hat(man, head));
        var robe = new Robe(0, Deep, Light, Tribe, Hemp, Deep, Sleeve.Wrapped, 0.90f);
        return head.Build(2, skin).Add(hat.Hair(1, dyes)).Add(Weathered(hat.Make(1, dyes))).Add(Scarf(dyes.Tribe))
            .Add(robe.Make(tailor, dyes, skin)).Add(new Legwear(0, Black, 1.4f, Footwear.Wraps, Black, Light).Make(tailor, dyes, skin))
            .Add(plunder.Cloak(dyes.Tribe)).Add(plunder.Bandages(dyes.Light)).Add(plunder.Rags(-0.42f, 0.42f, 0.50f, 0.026f, dyes.Deep))
            .Add(plunder.Rags(0.38f, 0.62f, 0.60f, 0.018f, dyes.Light))
            .Add(new Weapon(man, tribe: 1, kind: 2).Make(2, dyes));
    }

    /// <summary>Rain and sun have greyed it.</summary>
    static MeshSketch Weathered(MeshSketch straw) => straw.Paint(static corner => corner.Color * new Color(0.80f, 0.74f, 0.68f));

    /// <summary>Cloth over mouth and nose, knotted behind.</summary>
    static MeshSketch Scarf(Color dye)
    {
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
        return scarf.Bind(man.Rig["Head"]).Wear(Pattern.Weave, dye);

        // Below the chin it narrows towards the neck.
        Vector3[] Lower() =>
            [.. Ring(0.02f, 0.02f, 0.010f)
            .Select(point => Vector3.Lerp(point, head.Chin, 0.25f) - new Vector3(0, 0.035f, 0))];
    }
}
