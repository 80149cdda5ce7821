using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Puddles on the floors of towns, which mirror roofs, lights and the sky.</summary>
abstract partial class Zone
{
    static readonly Surface puddleSurface = new("Puddle") { Shader = "Puddle", IsSeeThrough = true };

    /// <summary>Adds puddles to a level floor.</summary>
    /// <param name="height">Metres of the water's surface.</param>
    /// <param name="wetness">How wet the floor is at a point, from 0 to 1.</param>
    /// <param name="isFilled">Whether water stands up to the rim at a point. Elsewhere it lies only in the floor's hollows.</param>
    protected void AddPuddles(Area area, float height, Func<Vector2, float> wetness, Func<Vector2, bool>? isFilled = null)
    {
        const float Step = 0.6f;
        var water = new MeshSketch();
        for (var x = area.West; x < area.East; x += Step)
            for (var z = area.South; z < area.North; z += Step)
            {
                var (a, b, c, d) = (Spot(x, z), Spot(x, z + Step), Spot(x + Step, z + Step), Spot(x + Step, z));
                if (a.Color.A + b.Color.A + c.Color.A + d.Color.A > 0) water.Quad(a, b, c, d);
            }
        var puddles = place.Model("Puddles", water.Cover(puddleSurface).Mirror()).WithoutShadow();
        puddles.Attributes["MeshRenderer.SortingOrder"] = "-1";
        place.Put("Puddles");

        Corner Spot(float x, float z) => new(new(x, height, z))
        {
            Normal = Vector3.UnitY, Color = (isFilled?.Invoke(new(x, z)) == true ? Color.Black : Color.White).WithAlpha(wetness(new(x, z))),
        };
    }
}
