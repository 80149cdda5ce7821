namespace Vantor.Desktop;

/// <summary>A material with the shaders that paint it, ready for drawing.</summary>
sealed class WorldMaterial(Material material, WorldShaders shaders)
{
    const int QueueWithHoles = 2450, QueueSeeThrough = 2500, UsualSeeThrough = 3000;

    static int count;

    string? shaderName;
    bool hasHoles;

    /// <summary>Tells materials apart when they are sorted.</summary>
    public int Number { get; } = ++count;

    public Material Source => material;

    public WorldLook Look { get; private set; } = null!;

    /// <summary>Paints meshes.</summary>
    public WorldShader Shader { get; private set; } = null!;

    /// <summary>Paints meshes as the sun sees them.</summary>
    public WorldShader DepthShader { get; private set; } = null!;

    public int Queue => Look.IsSeeThrough ? Math.Max(material.RenderQueue, UsualSeeThrough) : material.RenderQueue;

    public bool IsSeeThrough => Look.IsSeeThrough || material.RenderQueue >= QueueSeeThrough;

    /// <summary>Follows what the program changed.</summary>
    public WorldMaterial Refresh()
    {
        var needsHoles = material.RenderQueue is >= QueueWithHoles and < QueueSeeThrough;
        if (ReferenceEquals(shaderName, material.Shader) && hasHoles == needsHoles) return this;
        (shaderName, hasHoles) = (material.Shader, needsHoles);
        Look = WorldLook.Of(shaderName);
        Shader = shaders.Get("surface.vert", Look.Fragments, Look.Option, hasHoles);
        DepthShader = shaders.Get("surface.vert", "shadow.frag", Look.Option, hasHoles);
        return this;
    }
}
