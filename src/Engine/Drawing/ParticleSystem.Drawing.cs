/*
 * Turns the living particles into textured rectangles as one camera sees them. Fill walks the
 * particle list, places each particle relative to the camera, gets the directions of its sides
 * from Axes, shifts it as its facing demands and adds one rectangle. SizeAt and ColorAt blend the
 * keys around the particle's age, taken as a share of its life. The particles themselves stay
 * unchanged.
 */
using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>From particles to rectangles.</summary>
public sealed partial class ParticleSystem
{
    /// <summary>
    /// Metres by which a picture on the ground is drawn nearer to the camera without looking different: humps would
    /// swallow parts of it.
    /// </summary>
    const float GroundClearance = 0.3f;

    public override void Fill(QuadGeometry geometry, Camera camera)
    {
        // Centres are measured from the camera, so their length is the distance to it. Particles
        // that stay behind took on the object's turn and scale at birth and need only a shift.
        var place = StaysBehind
            ? Matrix4x4.CreateTranslation(origin - camera.Object.Position)
            : Object.MatrixAround(camera.Object);
        var scale = EffectScale;
        var color = startColor.WithAlpha(startColor.A * Presence);
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
        {
            var life = particle.Age / particle.Life;
            var half = particle.Size * SizeAt(life) * scale / 2;
            if (half <= 0) continue;
            var center = Vector3.Transform(particle.Position, place);
            var (right, up) = Axes(particle, center, camera, place);
            if (Facing == ParticleFacing.Ground)
            {
                // Centre and size shrink by one factor, so the picture looks the same: at 3 m the
                // factor is 0.9. The cap of 0.5 keeps very near pictures from reaching or passing
                // the camera.
                var nearer = 1 - Math.Min(GroundClearance / Math.Max(center.Length(), 1e-3f), 0.5f);
                (center, half) = (center * nearer, half * nearer);
            }
            else if (Facing == ParticleFacing.Standing)
            {
                center += up * half;
            }
            else if (Setback != 0)
            {
                var farther = 1 + Math.Max(Setback / Math.Max(center.Length(), 1e-3f), -0.5f);
                (center, half) = (center * farther, half * farther);
            }
            // With 4 pictures, a Character of 0.6 gives picture 2, which spans 0.5 to 0.75 of the
            // texture.
            var picture = MathF.Floor(particle.Character * Pictures);
            geometry.Add(center, right * half, up * half, (color * ColorAt(life)).Packed, picture / Pictures, (picture + 1) / Pictures);
        }
    }

    (Vector3 Right, Vector3 Up) Axes(in Particle particle, Vector3 center, Camera camera, in Matrix4x4 place)
    {
        var (sin, cos) = MathF.SinCos(particle.Turn * MathF.PI / 180);
        switch (Facing)
        {
            case ParticleFacing.Flight:
                var flight = Vector3.TransformNormal(particle.Velocity, place);
                var direction = flight.Normalized();
                var size = Math.Max(particle.Size * EffectScale, 1e-6f);
                // At 10 m/s a Stretch of 0.05 makes 0.5 m, so a particle of 0.2 m becomes 2.5
                // times as long as wide.
                return (Vector3.Cross(direction, camera.DirectionTo(center)).Normalized(), direction * Math.Max(1, flight.Length() * Stretch / size));
            case ParticleFacing.Ground:
                var (x, z) = (Object.Right, Object.Forward);
                return (x * cos + z * sin, z * cos - x * sin);
            case ParticleFacing.Tumbling:
                var tumble = Quaternion.CreateFromYawPitchRoll(particle.Character * MathF.Tau,
                    particle.Turn * MathF.PI / 180, particle.Character * 9);
                return (tumble.Rotate(Vector3.UnitX), tumble.Rotate(Vector3.UnitY));
            default:
                var (right, up) = (camera.Object.Right, camera.Object.Up);
                return (right * cos + up * sin, up * cos - right * sin);
        }
    }

    /// <summary>
    /// Keys must stand in ascending order of At. Before the first key and after the last, that
    /// key's colour holds unblended.
    /// </summary>
    Color ColorAt(float life)
    {
        if (ColorOverLife.Count == 0) return Color.White;
        var before = ColorOverLife[0];
        foreach (var key in ColorOverLife)
        {
            if (key.At >= life) return Color.Lerp(before.Color, key.Color, Share(before.At, key.At, life));
            before = key;
        }
        return before.Color;
    }

    float SizeAt(float life)
    {
        if (SizeOverLife.Count == 0) return 1;
        var before = SizeOverLife[0];
        foreach (var key in SizeOverLife)
        {
            if (key.At >= life) return Geometry.Lerp(before.Size, key.Size, Share(before.At, key.At, life));
            before = key;
        }
        return before.Size;
    }

    /// <summary>
    /// The first key is paired with itself; returning 1 then avoids a division by zero and yields
    /// that key's own value.
    /// </summary>
    static float Share(float from, float to, float life) => to <= from ? 1 : (life - from) / (to - from);
}
