using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>A beast, a tower, or whatever else has a model.</summary>
/// <param name="Motion">What it does; it is painted when a share of it has passed.</param>
sealed record InkBeast(string Model, string? Motion, float Moment, float Turn, Vector2 At, float Size) : InkModel(Turn, At, Size)
{
    static readonly Lazy<ModelTexture> scales = new(Scales);

    /// <summary>Whether scales are drawn onto it, one by one: along it in metres, and around it.</summary>
    public bool HasScales { get; init; }

    protected override IEnumerable<ModelFace> Own(ModelStore store)
    {
        var scene = new ModelScene(store.Textures, [store.File(Model)], Motion is null ? null : store.File(Motion));
        var faces = scene.Faces(scene.Duration * Moment);
        return HasScales ? faces.Select(static face => face with { Texture = scales.Value }) : faces;
    }

    /// <summary>Each is dark where it comes out under the one before, and ends in a line of ink.</summary>
    static ModelTexture Scales()
    {
        const int Size = 1024, Along = 8, Around = 16;
        var pixels = new SKColor[Size * Size];
        for (var i = Along; i < pixels.Length; i++)                   // the first ones are for what has none
        {
            var (row, place) = ((float)(i / Size) * Around / Size, (float)(i % Size) * Along / Size);
            var across = row - MathF.Floor(row) - 0.5f;
            var ahead = place + ((int)row & 1) * 0.5f + 1.6f * across * across;
            ahead -= MathF.Floor(ahead);
            var tone = ahead is < 0.07f or > 0.96f ? 0.22f : 0.66f + 0.34f * MathF.Sqrt(ahead);
            pixels[i] = new((byte)(tone * 255), (byte)(tone * 255), (byte)(tone * 255));
        }
        pixels.AsSpan(0, Along).Fill(SKColors.White);
        return new(Size, Size, pixels);
    }
}
