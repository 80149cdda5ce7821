using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>Keeps people from climbing cliffs. Small steps lead up any slope, so steepness alone stops nobody.</summary>
static class Border
{
    const float Square = 6, Height = 60;

    /// <summary>Adds invisible boxes along the foot of cliffs.</summary>
    /// <param name="cliffs">The metres of rock on a point of the land.</param>
    public static ModelNode WithBorder(this ModelNode model, Land land, Func<Vector2, float> cliffs)
    {
        const float Foot = 1;
        for (var x = land.Min.X; x < land.Max.X; x += Square)
            for (var z = land.Min.Y; z < land.Max.Y; z += Square)
            {
                Vector2[] corners = [new(x, z), new(x + Square, z), new(x + Square, z + Square), new(x, z + Square)];
                var rocks = Array.ConvertAll(corners, corner => cliffs(corner) - Foot);
                var crossings = new List<Vector2>();
                for (var i = 0; i < 4; i++)
                {
                    var (here, next) = (rocks[i], rocks[(i + 1) % 4]);
                    if (here < 0 != next < 0) crossings.Add(Vector2.Lerp(corners[i], corners[(i + 1) % 4], here / (here - next)));
                }
                for (var i = 0; i < crossings.Count; i += 2) AddPiece(crossings[i], crossings[i + 1]);
            }
        return model;

        void AddPiece(Vector2 from, Vector2 to)
        {
            const float Thickness = 0.6f;
            var (middle, way) = ((from + to) / 2, to - from);
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(-way.X, way.Y));        // models are made as seen in a mirror
            model.WithBox(Solid.Fence, new(-middle.X, land.At(middle), middle.Y), new(Thickness, Height, way.Length() + Thickness), turn);
        }
    }
}
