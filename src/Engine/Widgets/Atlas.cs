namespace Vantor.Engine;

/// <summary>One picture on an atlas, in pixels from the top left; the borders keep their size when it is stretched.</summary>
[LayoutData]
public sealed class AtlasSprite
{
    public string Name = "";
    public int X, Y, Width, Height;
    public int Left, Right, Top, Bottom;
}

/// <summary>Many small pictures on one texture, each found by its exact name.</summary>
public sealed class Atlas : Component
{
    [field: Saved]
    public Texture? Texture
    {
        get;
        set
        {
            field = value;
            value?.Fineness = PixelScale;
        }
    }

    /// <summary>Pixels of the texture for one unit of a widget: 2 keeps pictures sharp on large screens.</summary>
    [field: Saved]
    public float PixelScale
    {
        get;
        set
        {
            field = value;
            Texture?.Fineness = value;
        }
    } = 1;

    public List<AtlasSprite> Sprites = [];

    Dictionary<string, AtlasSprite>? byName;

    public AtlasSprite? Find(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (byName is null)
        {
            byName = [];
            foreach (var sprite in Sprites) byName.TryAdd(sprite.Name, sprite);
        }
        return byName.GetValueOrDefault(name);
    }

    public bool Has(string? name) => Find(name) is not null;
}
