namespace Vantor.Desktop;

/// <summary>Pictures for what brings none of its own.</summary>
static class PlainTextures
{
    public static Texture White { get; } = NewWhite();

    /// <summary>A round spot with a soft edge: the picture of particles.</summary>
    public static Texture Spot { get; } = NewSoft(64, 64);

    /// <summary>A band with soft edges: the picture of trails.</summary>
    public static Texture Band { get; } = NewSoft(1, 64);

    static Texture NewWhite()
    {
        var texture = new Texture(1, 1);
        texture.Pixels.AsSpan().Fill(255);
        return texture;
    }

    static Texture NewSoft(int width, int height)
    {
        var texture = new Texture(width, height);
        var pixels = texture.Pixels.AsSpan();
        pixels.Fill(255);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var offset = new Vector2((x + 0.5f) / width, (y + 0.5f) / height) * 2 - Vector2.One;
                var strength = Math.Clamp(1 - offset.Length(), 0, 1);
                pixels[(y * width + x) * 4 + 3] = (byte)(255 * strength * strength * (3 - 2 * strength));
            }
        return texture;
    }
}
