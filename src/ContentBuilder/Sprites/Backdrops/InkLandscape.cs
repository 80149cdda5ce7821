/*
 * Paints a lake between misty mountains in layers, from the sky at the back to the banks in front.
 * Paint and PaintCalm put their layers on the one painting that the instance holds, so the order
 * of calls is the order of depth, and each instance is meant for one picture. Positions are shares
 * of width and height, with y growing downwards, while the grain of clouds and mist is given in
 * pixels and does not grow with the picture.
 */
using SkiaSharp;

namespace Vantor.ContentBuilder;

/// <summary>Mountains in the mist, seen over a lake.</summary>
sealed class InkLandscape(int width, int height, Hour hour)
{
    /// <summary>One mountain as shares of the painting's width and height; distance 1 is the horizon.</summary>
    readonly record struct Place(
        float X, float Foot, float Height, float Reach, float Steepness, float Distance, int Trees = 0,
        float Pavilion = 0);

    /// <summary>
    /// The order matters: from far to near in four groups, at distances of 1, about 0.78, about 0.5
    /// and about 0.2. Paint lays mist wherever the distance drops by more than 0.15 from one place
    /// to the next, so steps within a group must stay smaller than that.
    /// </summary>
    static readonly Place[] Places =
    [
        new(0.10f, 0.60f, 0.22f, 0.16f, 0, 1), new(0.33f, 0.60f, 0.16f, 0.15f, 0, 1),
        new(0.52f, 0.60f, 0.09f, 0.13f, 0, 1), new(0.70f, 0.60f, 0.13f, 0.14f, 0, 1),
        new(0.93f, 0.60f, 0.24f, 0.17f, 0, 1),

        new(0.385f, 0.66f, 0.20f, 0.050f, 0.7f, 0.78f), new(0.30f, 0.66f, 0.36f, 0.062f, 0.9f, 0.78f),
        new(0.245f, 0.66f, 0.28f, 0.058f, 0.8f, 0.74f), new(0.755f, 0.66f, 0.24f, 0.050f, 0.9f, 0.78f),
        new(0.815f, 0.66f, 0.38f, 0.060f, 1, 0.76f), new(0.665f, 0.66f, 0.13f, 0.052f, 0.5f, 0.8f),

        new(0.165f, 0.76f, 0.50f, 0.085f, 0.9f, 0.5f), new(0.07f, 0.78f, 0.66f, 0.105f, 1, 0.46f),
        new(0.885f, 0.76f, 0.46f, 0.070f, 0.9f, 0.52f), new(0.965f, 0.78f, 0.68f, 0.095f, 1, 0.46f),
        new(0.265f, 0.76f, 0.20f, 0.080f, 0.3f, 0.5f),

        new(0.175f, 0.90f, 0.30f, 0.130f, 0.2f, 0.22f, 5), new(0.02f, 0.94f, 0.46f, 0.130f, 0.5f, 0.2f),
        new(0.80f, 0.90f, 0.27f, 0.110f, 0.9f, 0.24f, 6, 0.80f), new(0.95f, 0.95f, 0.44f, 0.120f, 0.7f, 0.18f, 7),
    ];

    /// <summary>What the painter stands on: their feet lie below the picture.</summary>
    static readonly Place[] Banks = [new(0.97f, 1.30f, 0.36f, 0.22f, 0, 0.05f), new(0.05f, 1.40f, 0.50f, 0.30f, 0, 0)];

    readonly InkPainting painting = new(width, height);
    readonly Noise noise = new(3);
    readonly Vector2 sun = new(width * 0.585f, height * 0.25f);

    /// <summary>Only the far mountains, so that widgets and texts stand out before them.</summary>
    public byte[] PaintCalm()
    {
        Sky(hasDisc: false);
        // Takes the first two groups, whose distances are 0.74 and more.
        foreach (var place in Places.Where(place => place.Distance > 0.7f)) Paint(place);
        Mist(0.52f, 0.8f, 5);
        Water();
        return painting.Png(grain: 0.02f);
    }

    public byte[] Paint()
    {
        Sky(hasDisc: true);
        var distance = 1f;
        foreach (var place in Places)
        {
            // From 1 to 0.78 the drop is 0.22, so mist comes at 0.66 - 0.12 = 0.54 of the height
            // with an opacity of 0.35 + 0.4 * 0.22 = 0.438. It must be laid before the nearer
            // group, which stands out against it.
            if (distance - place.Distance > 0.15f)
                Mist(place.Foot - 0.12f, 0.35f + 0.4f * (1 - place.Distance), (int)(distance * 100));
            distance = place.Distance;
            Paint(place);
        }
        Mist(0.93f, 0.6f, 4);
        // Comes after the mountains, since their feet reach below the shore at 0.66 and the
        // ripples have to run over them.
        Water();
        painting.Draw(sketch => Scenery.Boat(sketch, width * 0.53f, height * 0.79f, height * 0.055f));
        painting.Draw(Foreground);
        foreach (var bank in Banks) Paint(bank);
        return painting.Png(grain: 0.02f);
    }

    void Paint(Place place)
    {
        var mountain = Mountain(place);
        // Distance 1 gives the pure far ink and 0 the pure near ink.
        var ink = Vector3.Lerp(hour.NearInk, hour.FarInk, MathF.Pow(place.Distance, 0.75f));
        var mist = Vector3.Lerp(hour.Low, hour.High, 0.15f + 0.3f * place.Distance);
        mountain.Paint(painting, ink, mist, 1.05f - 0.35f * place.Distance);
        if (place.Trees == 0) return;

        var haze = Haze(place.Distance);
        // The number of trees is also the seed, so a place looks the same in every build, but one
        // tree more moves all the others.
        var chance = new Random(place.Trees);
        painting.Draw(sketch =>
        {
            if (place.Pavilion > 0) Pavilion(sketch, mountain, place.Pavilion * width);
            for (var i = 0; i < place.Trees; i++)
            {
                var x = mountain.X + (chance.NextSingle() * 1.3f - 0.65f) * mountain.Reach;
                // Keeps trees off the pavilion. A skipped tree draws no size, which shifts the
                // chances of those after it.
                if (Math.Abs(x - place.Pavilion * width) < height * 0.05f) continue;
                // Between 0.045 and 0.08 of the height, with either sign at even chance.
                var size = height * (0.045f + 0.035f * chance.NextSingle()) * (chance.Next(2) * 2 - 1);
                Scenery.Pine(sketch, x, mountain.Ridge(x) + 6, size, i, haze);
            }
        });
    }

    /// <summary>The colour of the air before something that is so far away.</summary>
    SKColor Haze(float distance)
    {
        // Meant for near things: the opacity 70 + 260 * distance passes 255, the most a byte
        // holds, from about 0.71 on. Places with trees lie at 0.24 or nearer.
        var air = Vector3.Lerp(hour.NearInk, hour.Low, 0.15f + 1.4f * distance) * 255;
        return new((byte)air.X, (byte)air.Y, (byte)air.Z, (byte)(70 + 260 * distance));
    }

    void Pavilion(Sketch sketch, Mountain mountain, float x)
    {
        var size = height * 0.1f;
        // The larger y is the lower side of the slope, so neither end of the floor hangs in the
        // air.
        var ground = Math.Max(mountain.Ridge(x - size * 0.4f), mountain.Ridge(x + size * 0.4f));
        Scenery.Pavilion(sketch, x, ground - size * 0.04f, size);
    }

    /// <summary>Ripples, and the sun's light between them.</summary>
    void Water()
    {
        var ripples = new Noise(9);
        var shore = (int)(height * 0.66f);
        painting.Wash(0, shore, width, height, (x, y) =>
        {
            // Runs from 0 at the shore to 1 at the lower edge. Ripples grow with it, from 60 by
            // 2.5 pixels to 320 by 11.5, which makes the water lie flat.
            var near = (y - shore) / (float)(height - shore);
            var wave = ripples.Cloud(x / (60 + 260 * near), y / (2.5f + 9 * near), 3);
            var path = MathF.Exp(-MathF.Pow((x - sun.X) / (width * (0.03f + 0.05f * near)), 2))
                * Math.Clamp(wave * 2, 0, 1);
            // Troughs take the shade of the sky, not at all at the shore and stronger towards the
            // viewer. Elsewhere the light shows, in a path below the sun that widens and fades as
            // it comes nearer.
            return wave < 0.12f
                ? (hour.High, Math.Clamp((0.12f - wave) * 0.5f, 0, 0.3f) * near)
                : (Vector3.Lerp(hour.Glow, hour.Disc, 0.35f), path * 0.5f * (1 - near * 0.6f));
        });
    }

    void Foreground(Sketch sketch)
    {
        Scenery.Cranes(sketch, width * 0.40f, height * 0.30f, height * 0.016f, 7, 5);
        Scenery.Pine(sketch, width * 0.085f, height * 0.93f, height * 0.48f, 3, Haze(0));
    }

    Mountain Mountain(Place place) => new(
        place.X * width, place.Foot * height, place.Height * height, place.Reach * width, place.Steepness,
            (int)(place.X * 1000));

    /// <summary>
    /// Covers the whole picture at full opacity, so it has to be the first layer.
    /// </summary>
    void Sky(bool hasDisc) => painting.Wash(0, 0, width, height, (x, y) =>
    {
        var color = Vector3.Lerp(hour.High, hour.Low, Math.Clamp(y * 2f / height, 0, 1));
        var away = Vector2.Distance(new(x, y), sun) / height;
        color = Vector3.Lerp(color, hour.Glow, MathF.Exp(-away * 3) * 0.8f);

        var veil = noise.Cloud(x / 700f, y / 80f, 5);
        color = Vector3.Lerp(color, hour.Low, Math.Clamp(veil * 0.55f, 0, 0.5f));
        if (!hasDisc) return (color, 1);

        // The disc's radius is 0.066 of the height, 95 pixels of 1440, with an edge that softens
        // over 3 pixels. Veils thin it, and so does the haze below its centre, which takes up to
        // 0.46 at the lowest rim.
        var disc = Math.Clamp((0.066f - away) * height / 3, 0, 1)
            * (0.95f - Math.Clamp(veil, 0, 0.5f) - Math.Clamp((y - sun.Y) / height * 7, 0, 0.5f));
        return (Vector3.Lerp(color, hour.Disc, disc), 1);
    });

    /// <summary>A bank of mist that hangs around a height.</summary>
    void Mist(float at, float opacity, int seed)
    {
        var drift = new Noise(seed);
        // The band ends where little is left to cut off: 0.25 above the middle the bell curve is
        // down to about 0.025, and 0.3 below it to about 0.005.
        painting.Wash(0, (int)((at - 0.25f) * height), width, (int)((at + 0.3f) * height), (x, y) =>
        {
            var off = (y / (float)height - at) / 0.13f;
            var density = MathF.Exp(-off * off) * (0.8f + drift.Cloud(x / 500f, y / 90f, 4) * 1.4f);
            return (hour.Low, Math.Clamp(density * opacity, 0, 1));
        });
    }
}
