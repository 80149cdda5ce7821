namespace Vantor.Engine;

/// <summary>How a surface is painted. Materials are shared; a renderer makes its own copy when it changes one.</summary>
public sealed class Material : Asset
{
    /// <summary>One of the window's shaders by name: "Lit", "Unlit", "Additive", "Water", "Sky" and so on.</summary>
    public string Shader { get; set; } = "Lit";

    public Texture? MainTexture { get; set; }

    /// <summary>The grain that ground shows from near, over its main texture.</summary>
    public Texture? Grain { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>The colour "_TintColor" that effects are tinted with.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Lower ones are drawn first: 2000 solid, 2450 with holes, 3000 see-through.</summary>
    public int RenderQueue { get; set; } = 2000;

    public bool IsTwoSided { get; set; }

    public Material Copy() => (Material)MemberwiseClone();
}
