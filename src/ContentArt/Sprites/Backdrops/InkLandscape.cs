/*
 * Paints a View into PNG bytes by laying washes and brush drawings over each other on one shared
 * InkPainting, from the sky to the nearest bank. Each layer covers what lies beneath it, so the
 * order of calls is the order of depth. Positions in the View are shares of the picture's width
 * and height, with y growing downwards, and become pixels here. Both public methods begin with
 * Sky, which covers every pixel completely, and so start afresh on the same painting.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Mountains in the mist, seen over a lake.</summary>
sealed class InkLandscape(int width, int height, View view)
{
    readonly Hour hour = view.Hour;
    readonly InkPainting painting = new(width, height);
    readonly Noise noise = new(3);
    readonly Vector2 sun = new(width * view.Disc.X, height * view.Disc.Y);

    /// <summary>Only the far mountains, so that widgets and texts stand out before them.</summary>
    public byte[] PaintCalm()
    {
        Sky(hasDisc: false);
        // The filter keeps the order of the places, which has to run from far to near. In
        // View.Falls it keeps those from 1 down to 0.74 and drops 0.52 and nearer.
        foreach (var place in view.Places.Where(place => place.Distance > 0.7f)) Paint(place);
        Mist(0.52f, 0.8f, 5);
        Water();
        return painting.Png(grain: 0.02f);
    }

    public byte[] Paint()
    {
        Sky(hasDisc: true);
        var distance = 1f;
        foreach (var place in view.Places)
        {
            // A bank of mist separates two depths, but not neighbours of one group. In View.Falls
            // the step from 1 to 0.78 is 0.22 and gets mist with opacity 0.438 and seed 100; the
            // step from 0.78 to 0.8 gets none.
            if (distance - place.Distance > 0.15f)
                Mist(place.Foot - 0.12f, 0.35f + 0.4f * (1 - place.Distance), (int)(distance * 100));
            distance = place.Distance;
            Paint(place);
        }
        Mist(0.93f, 0.6f, 4);
        Water();
        var banks = Array.ConvertAll(view.Banks, Mountain);
        // The details come after the water, so that no ripple crosses a boat, and before the
        // banks, which hide whatever reaches below the ground. The ground is the smallest y of the
        // banks in a column, that is the highest ridge; with no banks, asking for it throws.
        painting.Draw(sketch => view.Details(sketch, Haze(0), x => banks.Min(bank => bank.Ridge(x))));
        foreach (var bank in view.Banks) Paint(bank);
        if (hour.Snow > 0) painting.Draw(sketch => Scenery.Snowfall(sketch, 1400, 5));
        return painting.Png(grain: 0.02f);
    }

    void Paint(Place place)
    {
        var mountain = Mountain(place);
        // The power lets ink pale early: a distance of 0.5 is already 0.59 of the way to FarInk.
        var ink = Vector3.Lerp(hour.NearInk, hour.FarInk, MathF.Pow(place.Distance, 0.75f));
        var mist = Vector3.Lerp(hour.Low, hour.High, 0.15f + 0.3f * place.Distance);
        mountain.Paint(painting, ink, mist, 1.05f - 0.35f * place.Distance, hour.Snow);
        if (place.Waterfall > 0) Waterfall(mountain, place.Waterfall * width);
        // This return skips the pavilion too, so a place needs at least one tree to show it.
        if (place.Trees == 0) return;

        var haze = Haze(place.Distance);
        // Seeded by the number of trees, so the picture is the same on each run, but one more tree
        // moves all of them.
        var chance = new Random(place.Trees);
        painting.Draw(sketch =>
        {
            if (place.Pavilion > 0) Pavilion(sketch, mountain, place.Pavilion * width);
            for (var i = 0; i < place.Trees; i++)
            {
                var x = mountain.X + (chance.NextSingle() * 1.3f - 0.65f) * mountain.Reach;
                if (Math.Abs(x - place.Pavilion * width) < height * 0.05f) continue;
                var size = height * (0.045f + 0.035f * chance.NextSingle()) * (chance.Next(2) * 2 - 1);
                // Six pixels below the ridge, so that no trunk hangs in the air where the ground
                // is uneven.
                Scenery.Pine(sketch, x, mountain.Ridge(x) + 6, size, i, haze);
            }
        });
    }

    /// <summary>White threads that part on their way down into the mist.</summary>
    void Waterfall(Mountain mountain, float x)
    {
        var spray = new Noise((int)x);
        var top = mountain.Ridge(x) + height * 0.02f;
        painting.Wash((int)(x - width * 0.03f), (int)top, (int)(x + width * 0.03f), (int)mountain.Foot, (px, py) =>
        {
            var down = (py - top) / (mountain.Foot - top);
            var middle = x + spray.Cloud(3, down * 4, 2) * width * 0.008f;
            // Half the width of the fall in units of its spread, which grows from 0.22% of the
            // picture's width at the top to 1.22% at the foot.
            var off = (px - middle) / (width * (0.0022f + 0.010f * down));
            var thread = 0.75f + spray.Cloud((px - middle) / (3 + 9 * down), py / 230f, 3) * 1.5f;
            // Fades in over the first 4% of the fall and out over the last third, so neither end
            // shows an edge.
            var clear = Math.Clamp(down * 25, 0, 1) * Math.Clamp((1 - down) * 3, 0, 1);
            return (Vector3.Lerp(hour.Low, Vector3.One, 0.6f), Math.Clamp(Math.Max(0, 1.1f - off * off) * thread, 0, 0.92f) * clear);
        });
    }

    /// <summary>The colour of the air before something that is so far away.</summary>
    SKColor Haze(float distance)
    {
        // Made for near places: at 0.24 the mix is 0.486 and the alpha 132. The mix reaches Low at
        // about 0.61, and the alpha leaves the range of a byte above 0.71.
        var air = Vector3.Lerp(hour.NearInk, hour.Low, 0.15f + 1.4f * distance) * 255;
        return new((byte)air.X, (byte)air.Y, (byte)air.Z, (byte)(70 + 260 * distance));
    }

    void Pavilion(Sketch sketch, Mountain mountain, float x)
    {
        var size = height * 0.1f;
        // The larger y is the lower side of the slope, so the downhill end does not float.
        var ground = Math.Max(mountain.Ridge(x - size * 0.4f), mountain.Ridge(x + size * 0.4f));
        Scenery.Pavilion(sketch, x, ground - size * 0.04f, size);
    }

    /// <summary>Ripples, and the sun's light between them, which lies on no rock.</summary>
    void Water()
    {
        var ripples = new Noise(9);
        var shore = (int)(height * 0.66f);
        var rocks = Array.ConvertAll(view.Places, Mountain);
        // Worked out once per column, as a ridge is too costly to compute for each pixel. It holds
        // the lowest foot of the rocks that rise in that column, or 0 where none does; Max needs
        // at least one place.
        var feet = Enumerable.Range(0, width).Select(x => rocks.Max(rock => rock.Ridge(x) < rock.Foot ? rock.Foot : 0)).ToArray();
        painting.Wash(0, shore, width, height, (x, y) =>
        {
            var near = (y - shore) / (float)(height - shore);
            var wave = ripples.Cloud(x / (60 + 260 * near), y / (2.5f + 9 * near), 3);
            // The last factor is 0 until 5% of the height above the rock's foot and 1 from the
            // foot down.
            var path = MathF.Exp(-MathF.Pow((x - sun.X) / (width * (0.03f + 0.05f * near)), 2))
                * Math.Clamp(wave * 2, 0, 1) * Math.Clamp((y - feet[x]) / height * 20 + 1, 0, 1);
            return wave < 0.12f
                ? (hour.High, Math.Clamp((0.12f - wave) * 0.5f, 0, 0.3f) * near)
                : (Vector3.Lerp(hour.Glow, hour.Disc, 0.35f), path * 0.5f * (1 - near * 0.6f));
        });
    }

    /// <summary>
    /// The seed comes from X alone, 0.25 giving 250, so Paint and Water build the same ridge for
    /// the same place.
    /// </summary>
    Mountain Mountain(Place place) => new(
        place.X * width, place.Foot * height, place.Height * height, place.Reach * width, place.Steepness,
            (int)(place.X * 1000));

    /// <summary>
    /// Disc holds the centre as shares of width and height, and in Z the radius as a share of the
    /// height.
    /// </summary>
    void Sky(bool hasDisc) => painting.Wash(0, 0, width, height, (x, y) =>
    {
        var color = Vector3.Lerp(hour.High, hour.Low, Math.Clamp(y * 2f / height, 0, 1));
        var away = Vector2.Distance(new(x, y), sun) / height;
        color = Vector3.Lerp(color, hour.Glow, MathF.Exp(-away * 3) * 0.8f);

        var veil = noise.Cloud(x / 700f, y / 80f, 5);
        color = Vector3.Lerp(color, hour.Low, Math.Clamp(veil * 0.55f, 0, 0.5f));
        if (!hasDisc) return (color, 1);

        // The edge softens over three pixels; veils thin the disc, and its lower half sinks into
        // haze by up to 0.5.
        var disc = Math.Clamp((view.Disc.Z - away) * height / 3, 0, 1)
            * (0.95f - Math.Clamp(veil, 0, 0.5f) - Math.Clamp((y - sun.Y) / height * 7, 0, 0.5f));
        return (Vector3.Lerp(color, hour.Disc, disc), 1);
    });

    /// <summary>A bank of mist that hangs around a height.</summary>
    void Mist(float at, float opacity, int seed)
    {
        var drift = new Noise(seed);
        // The wash may end here unseen: 0.25 above the middle the density has fallen to about
        // 0.025 of its peak.
        painting.Wash(0, (int)((at - 0.25f) * height), width, (int)((at + 0.3f) * height), (x, y) =>
        {
            var off = (y / (float)height - at) / 0.13f;
            var density = MathF.Exp(-off * off) * (0.8f + drift.Cloud(x / 500f, y / 90f, 4) * 1.4f);
            return (hour.Low, Math.Clamp(density * opacity, 0, 1));
        });
    }
}
