using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>One corner of one triangle. Corners that turn out equal become one vertex when the model is written.</summary>
public record struct Corner(Vector3 Position)
{
    public Vector3 Normal;
    public Vector2 TexCoord;

    /// <summary>Place on the light map, for meshes that have one. Leaves have none: there it tells how far they spread towards whoever looks.</summary>
    public Vector2 LightCoord;

    public Color Color = Color.White;

    /// <summary>Which corner of a <see cref="Form"/> it was.</summary>
    public int Origin;

    /// <summary>Belongs to a detail that nobody sees from afar.</summary>
    public bool IsFine;

    /// <summary>The bones that move it; a sketch without a rig leaves this alone.</summary>
    public BoneShares Bones;
}
