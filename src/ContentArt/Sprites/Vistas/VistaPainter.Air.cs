/*
 * Works out what fills the space between the eye and the things it sees. Sky colours a direction
 * as if nothing stood in it, for the view as well as for reflections in the lake. Air walks from
 * the eye to a thing, gathers mist from Fog and haze on the way, and lets what is left of the
 * colour behind shine through. They read fields that the constructor has set and change none, so
 * rows can be painted at the same time.
 */
namespace Vantor.ContentArt;

/// <summary>Sky, haze and mist.</summary>
sealed partial class VistaPainter
{
    Vector3 Sky(Vector3 way)
    {
        var up = Math.Max(way.Y, 0);
        // Turns the direction back into a pixel, for which way.Z must be above 0. Directions below
        // the horizon count as level.
        var at = new Vector2(width / 2f + way.X / way.Z * focus, horizon - up / way.Z * focus);
        var color = Vector3.Lerp(hour.Low, hour.High, Math.Clamp((horizon - at.Y) / horizon * 1.05f, 0, 1));
        var away = Vector2.Distance(at, new(width * vista.Disc.X, height * vista.Disc.Y)) / height;
        color = Vector3.Lerp(color, hour.Glow, MathF.Exp(-away * 3.2f) * 0.85f);
        // The rim is soft: full colour is reached 3 pixels inside it.
        color = Vector3.Lerp(color, hour.Disc, Math.Clamp((vista.Disc.Z - away) * height / 3, 0, 1) * 0.95f);

        // Long clouds, lit from below.
        var cloud = drift.Cloud(at.X / height * 1.5f, at.Y / height * 6.5f, 5);
        var under = drift.Cloud(at.X / height * 1.5f, (at.Y / height + 0.02f) * 6.5f, 4);
        var dense = Math.Clamp(cloud * 1.7f - 0.12f, 0, 0.75f);
        var lit = Vector3.Lerp(hour.Mist, hour.Glow, MathF.Exp(-away * 2));
        return Vector3.Lerp(color, Vector3.Lerp(hour.MistShade, lit, Math.Clamp(0.55f + (cloud - under) * 3, 0, 1)), dense);
    }

    /// <summary>What lies behind the air and the mist on the way to it.</summary>
    Vector3 Air(Vector3 way, float until, Vector3 behind, int x, int y, bool isSky = false)
    {
        const int Steps = 20;
        until = Math.Min(until, vista.Sight * 1.2f);
        var jitter = 0.3f + 0.4f * (52.9829189f * ((0.06711056f * x + 0.00583715f * y) % 1) % 1);       // else the steps would show
        var (clear, color, last) = (1f, Vector3.Zero, 0f);
        for (var step = 0; step < Steps && clear > 0.01f; step++)
        {
            // Steps grow with distance: over 6000 m the first is 15 m long and the last 585 m.
            var next = until * MathF.Pow((step + 1f) / Steps, 2);
            var point = eye + way * (last + (next - last) * jitter);
            var (density, lit) = Fog(point);
            if (density > 0) Add(density * vista.Fog.Y, Vector3.Lerp(hour.MistShade, hour.Mist, lit));
            // Haze alone leaves exp(-1.6), about 20 % of a colour, at the distance Sight.
            if (!isSky) Add(1.6f / vista.Sight, hour.Low);
            last = next;

            // Measures the step from last to next, so it has to run before last moves on.
            void Add(float thick, Vector3 tint)
            {
                var passed = MathF.Exp(-thick * (next - last));
                color += clear * (1 - passed) * tint;
                clear *= passed;
            }
        }
        return color + clear * behind;
    }

    /// <summary>How thick the mist is at a point, and how much light is in it there: both up to 1.</summary>
    (float Density, float Lit) Fog(Vector3 point)
    {
        var up = point.Y / vista.Fog.X;
        if (up > 1.7f) return default;
        var billow = noise.At(point / 420);
        var detail = 0.5f * noise.At(point * new Vector3(1, 1.6f, 1) / 170 + new Vector3(8));
        // Without the noise this falls from 1 at the water to 0 at about 0.91 of the mist's
        // height; the noise moves that edge up and down.
        var density = Math.Clamp((1 - up) * 1.1f + (billow + detail) * 1.15f - 0.1f, 0, 1);
        if (density == 0) return default;
        var thinner = billow - noise.At((point + sun * 90) / 420);          // towards the sun
        return (density, Math.Clamp(0.35f + 0.45f * up + 0.9f * thinner + 0.5f * detail, 0, 1));
    }
}
