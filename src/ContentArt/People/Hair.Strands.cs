using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Single strands over combed hair: each catches the light in a place of its own, and with them neither outline nor hairline is an edge.</summary>
partial class Hair
{
    /// <summary>The part of hair that is combed back all around which grows over the forehead, as shares of the way around the head.</summary>
    const float Brow = 0.325f;

    /// <param name="at">A place of the hair: so many tresses aside, at a share of its way.</param>
    /// <param name="count">How many tresses it has.</param>
    MeshSketch Strands(Func<float, float, Vector3> at, int count, Comb comb, Random chance)
    {
        var (strands, isTied) = (new MeshSketch(), comb.Parting >= 1);
        for (var i = 0; i < comb.Strands; i++)
        {
            // Where hair lies beside a face, some of it slips over its edge.
            var aside = comb.IsGrowing || i % 4 > 0 ? chance.NextSingle() : i % 8 == 0 ? -0.2f / count : 1 + 0.2f / count;
            var begin = aside is < 0 or > 1 ? 0.45f : (isTied ? 0.6f : 0.75f) * chance.NextSingle();
            strands.Add(Strand(aside, begin, begin + 0.30f + 0.35f * chance.NextSingle(), wide: 0.0022f + 0.0034f * chance.NextSingle(), high: 0.0008f + 0.0026f * MathF.Pow(chance.NextSingle(), 2)));
        }
        // The finest ones grow before the hairline, where skin shows between them.
        for (var i = 0; comb.IsGrowing && isTied && i < comb.Strands; i++)
            strands.Add(Strand(Brow + (1 - 2 * Brow) * chance.NextSingle(), 0.05f - 0.11f * chance.NextSingle(), 0.16f + 0.14f * chance.NextSingle(),
                wide: 0.0013f + 0.0018f * chance.NextSingle(), high: 0.0022f));
        return strands.Fine();

        MeshSketch Strand(float aside, float from, float to, float wide, float high)
        {
            const int Steps = 5;
            to = Math.Min(to, 1);
            var (drift, first, light) = (0.9f * (2 * chance.NextSingle() - 1), 0.55f * chance.NextSingle(), 0.75f + 0.9f * MathF.Pow(chance.NextSingle(), 2));
            Vector3[][] rings = [.. Enumerable.Range(0, Steps + 1).Select(step =>
            {
                var own = (float)step / Steps;
                var (place, share) = (aside * count + drift * own, from + (to - from) * own);
                var inside = Math.Clamp(place, 0.3f, count - 0.3f);
                var across = (at(inside + 0.3f, share) - at(inside - 0.3f, share)) / 0.6f;
                var above = Vector3.Cross(across, at(inside, Math.Max(share, 0) + 0.04f) - at(inside, Math.Max(share, 0) - 0.04f)).Normalized();
                var middle = Grown(inside, share) + across * (place - inside)
                    + above * (comb.Lift + 0.6f * comb.Thick * Math.Clamp(8 * share, 0, 1) + high * MathF.Sin(MathF.PI * (0.06f + 0.9f * own)));
                var side = across.Normalized() * (wide * MathF.Min(MathF.Min(0.12f + 3 * own, 0.05f + 2.2f * (1 - own)), 1));
                return new[] { middle - side, middle + side };
            })];
            return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(100).Paint(_ => new(light, light, light))
                .Texture(corner => new(HairPicture.Loose + first + 0.45f * corner.TexCoord.X, corner.TexCoord.Y));
        }

        // Before the hairline the way goes on over the skin.
        Vector3 Grown(float place, float share) => share >= 0 ? at(place, share)
            : head.Dome(Direction(at(place, 0) + (at(place, 0) - at(place, 0.06f)) * (-share / 0.06f)), 0.0015f);
    }
}
