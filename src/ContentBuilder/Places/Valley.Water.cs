using Vantor.ContentBuilder.Modelling;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Places;

/// <summary>The surface of river and lake, and the fall that feeds them.</summary>
sealed partial class Valley
{
    static readonly Surface waterSurface = new("Water") { Shader = "Water", IsSeeThrough = true };

    internal void AddWater()
    {
        place.Model("Water", Surface()).AsSolid(Solid.Water).WithoutShadow();
        place.Put("Water");
    }

    /// <summary>Squares wherever the ground lies below the water. Their opacity tells the depth, 1 at two metres.</summary>
    MeshSketch Surface()
    {
        const int Step = 2;
        var sketch = new MeshSketch();
        for (var row = 0; row < Field.Size; row += Step)
            for (var column = 0; column < Field.Size; column += Step)
            {
                var (a, b, c, d) = (Spot(column, row), Spot(column, row + Step), Spot(column + Step, row + Step), Spot(column + Step, row));
                if (a.Color.A + b.Color.A + c.Color.A + d.Color.A > 0) sketch.Quad(a, b, c, d);
            }
        return sketch.Cover(waterSurface).Mirror();

        Corner Spot(int column, int row)
        {
            var point = land.Knot(column, row);
            var surface = Water(point).Surface;
            return new(new(point.X, surface, point.Y)) { Normal = Vector3.UnitY, Color = Color.White.WithAlpha(Math.Clamp((surface - land[column, row]) / 2, 0, 1)) };
        }
    }
}
