using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>One corner of one triangle. Corners that turn out equal become one vertex when the model is written.</summary>
public record struct Corner(Vector3 Position)
{
    public Vector3 Normal;
    public Vector2 TexCoord;

    /// <summary>
    /// The place on the light map, for meshes that have one. Leaves have none: on them it tells how far they spread towards the viewer.
    /// </summary>
    public Vector2 LightCoord;

    public Color Color = Color.White;

    /// <summary>The number of this corner in a <see cref="Form"/>.</summary>
    public int Origin;

    /// <summary>Whether the corner belongs to a detail that nobody sees from afar.</summary>
    public bool IsFine;

    /// <summary>The bones that move the corner; a sketch without a rig leaves this alone.</summary>
    public BoneShares Bones;
}
