using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The chains and lights between the pillars.</summary>
sealed partial class Arena
{
    const int Pillars = 10;

    /// <summary>The colour of the light from the floor at a height in metres, weaker towards the vault.</summary>
    Color Uplight(float height) =>
        Color.Lerp(Color.Lerp(Color.White, look.Flame, 0.75f), new(0.40f, 0.40f, 0.48f), Ease.Step(0, 15, height));

    static float PillarAt(int pillar) => (pillar + 0.5f) * MathF.Tau / Pillars;

    /// <summary>Whether a pillar's place is beside a door, where giants stand instead.</summary>
    static bool IsBesideDoor(float angle) => MathF.Abs(MathF.Cos(angle)) > 0.9f;

    /// <summary>Adds chains from pillar to pillar, with the colours of the hall's lord on them.</summary>
    void AddChains()
    {
        const float High = 21, Sag = 5.5f, Size = 0.34f;
        const int Parts = 6;
        var span = 2 * (Ring - 1.4f) * MathF.Sin(MathF.PI / Pillars);
        var chain = new MeshSketch();
        for (var part = 0; part < Parts; part++) chain.Add(Sanctum.Chain(At(part), At(part + 1), Size));
        place.Model("Great chain", chain.Paint(corner => corner.Color * new Color(1.5f, 1.5f, 1.6f))).WithoutShadow();
        place.Models["Great chain"].Add([Banner(4, 9.4f, new(0, High - Sag - 0.2f, 0))]);
        for (var pillar = 0; pillar < Pillars; pillar++)
        {
            if (IsBesideDoor(PillarAt(pillar)) || IsBesideDoor(PillarAt(pillar + 1))) continue;
            var middle = PillarAt(pillar) + MathF.PI / Pillars;
            place.Put("Great chain", land.On(Outwards(middle) * ((Ring - 1.4f) * MathF.Cos(MathF.PI / Pillars))), middle * Degrees + 180);
        }

        Vector3 At(int part)
        {
            var share = 2f * part / Parts - 1;
            return new(share * span / 2, High - Sag * (1 - share * share), 0);
        }
    }

    /// <summary>Lets the worn slabs in the middle mirror the light.</summary>
    void Polish() => AddPuddles(new(-Stream, Stream, -Stream, Stream), Floor + 0.045f, point =>
        Ease.Step(Stream - 0.6f, Stream - 2, point.Length()) * Math.Clamp(0.80f + 0.7f * noise.Cloud(point.X / 6, point.Y / 6, 3), 0.25f, 1));
}
