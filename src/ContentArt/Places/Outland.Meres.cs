using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Still water beside the roads, which mirrors the sky for players who arrive.</summary>
abstract partial class Outland
{
    /// <param name="Ahead">Metres from a portal along its road to the middle of the water.</param>
    /// <param name="Aside">Metres from the road's middle, to the left of a player who arrives.</param>
    /// <param name="Long">Metres of half its length, along the road.</param>
    /// <param name="Wide">Metres of half its width.</param>
    protected readonly record struct Mere(float Ahead, float Aside, float Long, float Wide);

    /// <summary>Metres around a mere in which its bank comes down to it.</summary>
    const float Bank = 12;

    /// <summary>The meres of the land, one for each road.</summary>
    protected virtual Mere[] Meres => [];

    /// <summary>Whether lotus floats on the meres.</summary>
    protected virtual bool HasLotus => true;

    /// <summary>Streams that join the meres, whose water then stands as low as theirs. Where one meets a road there is a ford.</summary>
    protected virtual Way[] Streams => [];

    readonly List<(Vector2 At, Vector2 Way, Vector2 Half, float Surface)> meres = [];

    /// <summary>Metres to the nearest stream's bank, below 0 in it.</summary>
    Field? toStream;

    /// <summary>The views from each portal to the water before it, with its size in metres.</summary>
    IEnumerable<(Vector2 From, Vector2 To, float Size)> OverWater =>
        meres.Select(mere => (portals.MinBy(portal => Vector2.Distance(portal, mere.At)), mere.At, mere.Half.Y));

    /// <summary>Metres to the nearest shore, below 0 in the water.</summary>
    float ToMere(Vector2 point, out float surface)
    {
        var nearest = float.MaxValue;
        surface = float.NegativeInfinity;
        foreach (var (at, way, half, height) in meres)
        {
            var off = point - at;
            if (off.LengthSquared() > 60 * 60) continue;
            var inside = (new Vector2(Vector2.Dot(off, way), off.X * way.Y - off.Y * way.X) / half).Length();
            var distance = (inside - 1) * Math.Min(half.X, half.Y) + 3.4f * noise.Cloud(point.X / 13, point.Y / 13 + 60, 2);
            if (distance < nearest) (nearest, surface) = (distance, height);
        }
        if (toStream?.At(point) is { } bank && bank < nearest) (nearest, surface) = (bank, meres[0].Surface);
        return nearest;
    }

    protected override Color WaterTint(Vector2 point) => new(0.48f, 0.66f, 0.80f);

    protected override float WaterHeight(Vector2 point) => ToMere(point, out var surface) < Bank ? surface : float.NegativeInfinity;

    void DigMeres()
    {
        foreach (var (road, mere) in roads.Zip(Meres))
        {
            var (at, _) = Spot(road, mere.Ahead, mere.Aside);
            var along = road.Length - ToPortal - mere.Ahead;
            var (way, half, beyond) =
                (Vector2.Normalize(road.At(along + 1) - road.At(along - 1)), new Vector2(mere.Long, mere.Wide),
                    new Vector2(mere.Long + Bank, mere.Wide + Bank));
            var lowest = Enumerable.Range(0, 24).Select(static i => MathF.SinCos(i * MathF.Tau / 24))
                .Min(turn => land.At(at + way * turn.Cos * beyond.X + new Vector2(way.Y, -way.X) * turn.Sin * beyond.Y));
            meres.Add((at, way, half, lowest - 0.4f));
        }
        if (meres.Count == 0) return;
        if (Streams is { Length: > 0 } streams)
        {
            var lowest = Math.Min(meres.Min(static mere => mere.Surface), streams.SelectMany(static stream => stream.Every(6)).Min(land.At) - 0.5f);
            for (var i = 0; i < meres.Count; i++) meres[i] = meres[i] with { Surface = lowest };
            toStream = new(land.Min, land.Max);
            toStream.Shape((point, _) => Way.ToEdge(point, streams) + 2.2f * noise.Cloud(point.X / 13, point.Y / 13 + 60, 2));
        }
        land.Shape((point, height) =>
        {
            var shore = ToMere(point, out var surface);
            if (shore > Bank) return height;
            var bank = Ease.Mix(surface + 0.3f, Math.Max(height, surface + 0.4f),
                Math.Max(Ease.Step(0, Bank, shore), Ease.Step(4, 0, toRoad.At(point))));
            return Ease.Mix(surface - 2, bank, Ease.Step(-3.5f, 1, shore));
        });
    }

    /// <summary>The colour of the ground at the water: wet earth along it, sand below it, and mud where it is deep.</summary>
    Color Shore(Color soil, Vector2 point, float small)
    {
        if (meres.Count == 0 || ToMere(point, out var surface) is var shore && shore > 6) return soil;
        var above = land.At(point) - surface;
        soil = Color.Lerp(soil, Tint(Earth, 0.86f, 0.86f, 0.80f).WithAlpha(soil.A), 0.7f * Ease.Step(0.7f, 0.3f, above + 0.5f * small));
        soil = Color.Lerp(soil, Tint(Earth, 0.46f, 0.47f, 0.46f).WithAlpha(soil.A), Ease.Step(0.34f, 0.12f, above + 0.2f * small));    // wet
        // sand that shows through
        soil = Color.Lerp(soil, Tint(Earth, 0.92f, 0.94f, 0.82f), Ease.Step(0.02f, -0.25f, above + 0.1f * small));
        return Color.Lerp(soil, Tint(Earth, 0.40f, 0.46f, 0.44f), Ease.Step(-0.5f, -1.7f, above + 0.4f * small));
    }

    void AddMeres()
    {
        if (meres.Count == 0) return;
        AddWater();
        AddReeds(1.7f, 2.3f);
        if (!HasLotus) return;
        place.Model("Lotus", Meadow.Lotus()).WithoutShadow();
        foreach (var (at, _, half, surface) in meres)
            for (var i = 0; i < 26; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var point = at + new Vector2(cos, sin) * half.X * MathF.Sqrt(0.3f + 0.8f * i / 26);
                if (land.At(point) < surface - 0.4f && noise.At(point.X / 6, point.Y / 6) > -0.05f)
                    place.Put("Lotus", new(point.X, surface + 0.03f, point.Y), chance.Next(360), 0.9f + 0.7f * chance.NextSingle());
            }
    }
}
