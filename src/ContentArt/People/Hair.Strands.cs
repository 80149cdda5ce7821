using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Single strands over combed hair, which catch the light and break up outline and hairline.</summary>
partial class Hair
{
    /// <summary>The share of the way around the head at which the forehead begins, in hair that is combed back all around.</summary>
    const float Temple = 0.325f;

    /// <param name="at">The place of the hair at so many tresses aside, and at a share of its way.</param>
    /// <param name="count">The number of tresses.</param>
    MeshSketch Strands(Func<float, float, Vector3> at, int count, Comb comb, Random chance)
    {
        var (strands, isTied) = (new MeshSketch(), comb.Parting >= 1);
        for (var i = 0; i < (isTied ? comb.Strands / 2 : comb.Strands); i++)         // fewer over combed hair, which lies smooth
        {
            // Beside a face some strands slip over the hair's edge.
            var aside = comb.IsGrowing || i % 4 > 0 ? Some(0, 1) : i % 8 == 0 ? -0.2f / count : 1 + 0.2f / count;
            var begin = aside is < 0 or > 1 ? 0.45f : Some(0, isTied ? 0.6f : 0.75f);
            strands.Add(Strand(aside, begin, begin + Some(0.30f, 0.65f), wide: Some(0.0012f, 0.0022f), high: Some(0.0008f, 0.0026f)));
        }
        // The finest strands grow before the hairline, where skin shows between them.
        for (var i = 0; comb.IsGrowing && isTied && i < comb.Strands; i++)
            strands.Add(Strand(Some(Temple, 1 - Temple), Some(-0.06f, 0.05f), Some(0.16f, 0.30f), wide: Some(0.0010f, 0.0022f), high: 0.0022f));
        return strands.Fine();

        float Some(float least, float most) => least + (most - least) * chance.NextSingle();

        MeshSketch Strand(float aside, float from, float to, float wide, float high)
        {
            const int Steps = 5;
            to = Math.Min(to, isTied ? 1 : 0.88f);                                    // tips part by themselves
            var (drift, first, bright) = (Some(-0.40f, 0.40f), Some(0, 0.68f), Some(0, 1));
            var light = 0.80f + 0.55f * bright * bright;
            Vector3[][] rings = [.. Enumerable.Range(0, Steps + 1).Select(step =>
            {
                var own = (float)step / Steps;
                var (place, share) = (aside * count + drift * own, from + (to - from) * own);
                var (inside, grown) = (Math.Clamp(place, 0.3f, count - 0.3f), Math.Max(share, 0));
                var across = (at(inside + 0.3f, share) - at(inside - 0.3f, share)) / 0.6f;
                var above = Vector3.Cross(across, at(inside, grown + 0.04f) - at(inside, grown - 0.04f)).Normalized();
                var lift = comb.Lift + 0.6f * comb.Thick * Math.Min(8 * grown, 1) + high * MathF.Sin(MathF.PI * (0.06f + 0.9f * own));
                var middle = Root(inside, share) + across * (place - inside) + above * lift;
                var side = across.Normalized() * (wide * MathF.Min(MathF.Min(0.12f + 3 * own, 0.05f + 2.2f * (1 - own)), 1));
                return new[] { middle - side, middle + side };
            })];
            return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(100).Paint(_ => new(light, light, light))
                .Texture(corner => new(HairPicture.Loose + first + 0.32f * corner.TexCoord.X, corner.TexCoord.Y));
        }

        // Before the hairline the strand's way goes on over the skin.
        Vector3 Root(float place, float share) => share >= 0 ? at(place, share)
            : head.Dome(Direction(at(place, 0) + (at(place, 0) - at(place, 0.06f)) * (-share / 0.06f)), 0.0015f);
    }
}
