namespace Vantor.Desktop;

/// <summary>
/// The baked light of the ground, for whoever walks on it: a zone's light map shows all of it from above. So people step
/// into the shade of a house and into the light of a lantern.
/// </summary>
sealed class GroundLight
{
    /// <summary>People are a little brighter than the ground, or nobody would find them at night.</summary>
    const float Own = 0.35f;

    Texture? map;
    Task<byte[]>? pixels;
    Vector2 scale, offset;

    /// <summary>What a place is multiplied by, and then what is added, to find it on the zone's pictures.</summary>
    public Vector4 Atlas => new(scale.X, scale.Y, offset.X, offset.Y);

    /// <summary>Follows a change of the zone. To be called once a frame.</summary>
    /// <param name="isUnhurried">Whether to wait for the light map, which else arrives some frames later.</param>
    public void Refresh(bool isUnhurried)
    {
        var current = Stage.Surroundings?.LightMaps is [{ } first, ..] ? first : null;
        if (current == map) return;
        (map, pixels) = (null, null);
        if (current is null || !FindGround()) return;
        (map, pixels) = (current, Task.Run(() => current.Pixels));
        if (isUnhurried) pixels.Wait();
    }

    /// <summary>Learns from a piece of the ground where on the map things lie.</summary>
    bool FindGround()
    {
        foreach (var renderer in Stage.Renderers)
        {
            if (renderer is not MeshRenderer { LightMap: 0, Mesh: { LightCoords.Length: > 0 } mesh }
                || renderer.LightMapPlace != new Vector4(1, 1, 0, 0)) continue;
            var corners = Enumerable.Range(0, mesh.Positions.Length).OrderBy(i => mesh.Positions[i].X + mesh.Positions[i].Z);
            var (one, other) = (corners.First(), corners.Last());
            scale = (mesh.LightCoords[other] - mesh.LightCoords[one]) / (Place(other) - Place(one));
            offset = mesh.LightCoords[one] - Place(one) * scale;
            return true;

            Vector2 Place(int corner)
            {
                var point = Vector3.Transform(mesh.Positions[corner], renderer.Object.WorldMatrix);
                return new(point.X, point.Z);
            }
        }
        return false;
    }

    /// <summary>What arrives from the sky and from lamps, and as the last number what arrives from the sun.</summary>
    public Vector4 At(Vector3 point)
    {
        if (map is null || !pixels!.IsCompletedSuccessfully) return Vector4.One;
        var (width, height) = (map.Width, map.Height);
        var place = (new Vector2(point.X, point.Z) * scale + offset) * new Vector2(width, height) - new Vector2(0.5f);
        place = Vector2.Clamp(place, Vector2.Zero, new(width - 1.01f, height - 1.01f));
        var (x, y) = ((int)place.X, (int)place.Y);
        var (right, down) = (place.X - x, place.Y - y);
        var light = Vector4.Lerp(Vector4.Lerp(Pixel(x, y), Pixel(x + 1, y), right), Vector4.Lerp(Pixel(x, y + 1), Pixel(x + 1, y + 1), right), down);
        return Vector4.Lerp(light, new(1, 1, 1, light.W), Own);

        Vector4 Pixel(int column, int row)
        {
            var four = pixels.Result.AsSpan((row * width + column) * 4, 4);
            return new Vector4(four[0], four[1], four[2], four[3]) / 255;
        }
    }
}
