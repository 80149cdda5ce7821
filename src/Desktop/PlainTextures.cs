namespace Vantor.Desktop;

/// <summary>Pictures for what brings none of its own.</summary>
static class PlainTextures
{
    public static Texture White { get; } = NewWhite();

    /// <summary>A round spot with a soft edge: the picture of particles.</summary>
    public static Texture Spot { get; } = NewSpot();

    static Texture NewWhite()
    {
        var texture = new Texture(1, 1);
        texture.Pixels.AsSpan().Fill(255);
        return texture;
    }

    static Texture NewSpot()
    {
        const int size = 64;
        var texture = new Texture(size, size);
        var pixels = texture.Pixels.AsSpan();
        pixels.Fill(255);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var distance = new Vector2(x + 0.5f - size / 2, y + 0.5f - size / 2).Length() / (size / 2);
                var strength = Math.Clamp(1 - distance, 0, 1);
                pixels[(y * size + x) * 4 + 3] = (byte)(255 * strength * strength * (3 - 2 * strength));
            }
        return texture;
    }
}
