namespace Vantor.Engine;

/// <summary>What lies around everything in a scene: the sky, the light that comes from all sides, the mist.</summary>
public sealed class Surroundings : Component
{
    /// <summary>The material of the sky; without one, nothing is drawn behind everything else.</summary>
    public Material? Sky;

    /// <summary>The baked light that renderers refer to by index. Entries may be missing.</summary>
    public List<Texture?> LightMaps = [];

    /// <summary>Light from above, where the sun does not reach.</summary>
    public Color SkyLight = Color.FromBytes(133, 143, 158);

    /// <summary>Light that the ground throws back from below.</summary>
    public Color GroundLight = Color.FromBytes(106, 97, 88);

    /// <summary>Light from behind people, across from the sun, which draws their dark side's edge. Portraits have it.</summary>
    public Color BackLight = Color.Black;

    public Color Mist = Color.FromBytes(240, 229, 207);

    /// <summary>Distances in metres between which the mist thickens until it hides everything.</summary>
    public float MistStart = 40, MistEnd = 260;

    protected override void Enabled() => Stage.Add(this);

    protected override void Disabled() => Stage.Remove(this);
}
