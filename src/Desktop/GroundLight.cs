namespace Vantor.Desktop;

/// <summary>
/// The baked light of the ground, for whoever walks on it: a zone's light map shows all of it from above. So people step
/// into the shade of a house and into the light of a lantern.
/// </summary>
sealed class GroundLight
{
    /// <summary>The share of white in the light on people: they are a little brighter than the ground, or nobody would find them at night.</summary>
    const float Own = 0.35f;

    /// <param name="Atlas">What a place is multiplied by, and then what is added, to find it on the zone's pictures.</param>
    sealed record Land(byte[] Pixels, Vector4 Atlas);

    Texture? map;
    Task<Land?>? reading;
    Land? land;

    /// <inheritdoc cref="Land"/>
    public Vector4? Atlas => land?.Atlas;

    /// <summary>Follows a change of the zone. To be called once a frame.</summary>
    /// <param name="isUnhurried">Whether to wait for the light map, which else arrives some frames later.</param>
    public void Refresh(bool isUnhurried)
    {
        var current = Stage.Surroundings?.LightMaps is [{ } first, ..] ? first : null;
        if (current != map)
        {
            (map, land, reading) = (null, null, null);
            if (current is null || GroundPieces() is not { Count: > 0 } pieces) return;
            (map, reading) = (current, Task.Run(() => Read(current, pieces)));
        }
        if (reading is null || !isUnhurried && !reading.IsCompleted) return;
        (land, reading) = (reading.Result, null);
    }

    /// <summary>The pieces of ground that take their light from the map as it is.</summary>
    static List<(Mesh Mesh, Matrix4x4 Place)> GroundPieces()
    {
        var pieces = new List<(Mesh, Matrix4x4)>();
        foreach (var renderer in Stage.Renderers)
            if (renderer is MeshRenderer { LightMap: 0, Mesh: { } mesh } && renderer.LightMapPlace == new Vector4(1, 1, 0, 0))
                pieces.Add((mesh, renderer.Object.WorldMatrix));
        return pieces;
    }

    /// <summary>Learns from a piece of the ground where on the map things lie.</summary>
    static Land? Read(Texture map, List<(Mesh Mesh, Matrix4x4 Place)> pieces)
    {
        foreach (var (mesh, place) in pieces)
        {
            var corners = mesh.Shape.Corners;
            if (!Array.Exists(corners, static corner => corner.LightCoord != 0)) continue;
            var (one, other) = (corners.MinBy(Along), corners.MaxBy(Along));
            var (from, to) = (MeshCorner.UnpackShares(one.LightCoord), MeshCorner.UnpackShares(other.LightCoord));
            var scale = (to - from) / (Level(other) - Level(one));
            var offset = from - Level(one) * scale;
            return new(map.Pixels, new(scale.X, scale.Y, offset.X, offset.Y));

            Vector2 Level(MeshCorner corner)
            {
                var point = Vector3.Transform(corner.Position, place);
                return new(point.X, point.Z);
            }
        }
        return null;

        static float Along(MeshCorner corner) => corner.Position.X + corner.Position.Z;
    }

    /// <summary>What arrives from the sky and from lamps, and as the last number what arrives from the sun.</summary>
    public Vector4 At(Vector3 point)
    {
        if (land is not var (pixels, atlas)) return Vector4.One;
        var (width, height) = (map!.Width, map.Height);
        var place = new Vector2(point.X * atlas.X + atlas.Z, point.Z * atlas.Y + atlas.W) * new Vector2(width, height) - new Vector2(0.5f);
        place = Vector2.Clamp(place, Vector2.Zero, new(width - 1.01f, height - 1.01f));
        var (x, y) = ((int)place.X, (int)place.Y);
        var (right, down) = (place.X - x, place.Y - y);
        var light = Vector4.Lerp(Vector4.Lerp(Pixel(x, y), Pixel(x + 1, y), right), Vector4.Lerp(Pixel(x, y + 1), Pixel(x + 1, y + 1), right), down);
        return Vector4.Lerp(light, new(1, 1, 1, light.W), Own);

        Vector4 Pixel(int column, int row)
        {
            var four = pixels.AsSpan((row * width + column) * 4, 4);
            return new Vector4(four[0], four[1], four[2], four[3]) / 255;
        }
    }
}
