using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The small lights of a place: lanterns, fires and whatever else glows in the dark.</summary>
sealed class Lamps
{
    /// <summary>Metres around a light in which the lamp's own body lies, which must not darken it.</summary>
    const float Body = 1.8f;

    readonly record struct Lamp(Vector3 At, Vector3 Color, float Reach);

    readonly List<Lamp> all = [];

    /// <param name="reach">Metres from which on the lamp gives no light.</param>
    public void Add(Vector3 at, Color color, float reach) => all.Add(new(at, new(color.R, color.G, color.B), reach));

    /// <summary>The light of all lamps at a surface.</summary>
    public Vector3 At(Vector3 point, Vector3 normal, RayTree obstacles)
    {
        var light = Vector3.Zero;
        foreach (var lamp in all)
        {
            var way = lamp.At - point;
            var distance = way.Length();
            if (distance >= lamp.Reach) continue;

            way /= distance;
            var left = 1 - distance / lamp.Reach;
            var strength = left * left * Math.Clamp(0.4f + 0.6f * Vector3.Dot(way, normal), 0, 1);
            if (strength > 0.01f && !obstacles.IsBlocked(point, way, distance - Body)) light += lamp.Color * strength;
        }
        return light;
    }
}
