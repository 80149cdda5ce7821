namespace Vantor.Desktop;

/// <summary>What a mesh is drawn for.</summary>
enum ShaderUse
{
    Near,
    /// <summary>A mesh on which no shadow is thrown, so that there is none to look for.</summary>
    Unshadowed,
    /// <summary>A mesh of somebody who is in the way, and is seen through.</summary>
    Fading,
    /// <summary>A mesh that is so small on the screen that a simpler shader will do.</summary>
    Far,
    /// <summary>The sun's view, where only the depth counts.</summary>
    Depth,
    /// <summary>The camera's own view, but only how far away things are.</summary>
    Distance,
    /// <summary>The view from above, which tells where things meet the land.</summary>
    Plan,
}

/// <summary>A material with the shaders that paint it, ready for drawing.</summary>
sealed class WorldMaterial(Material material, WorldShaders shaders)
{
    const int QueueWithHoles = 2450, QueueSeeThrough = 2500, UsualSeeThrough = 3000;

    /// <summary>The material with the picture that houses are built of.</summary>
    const string BuildingStuff = "Town";

    /// <summary>Materials of cliffs and boulders, of white stone which rain has worn round, and of old dunes which lie in fine lines.</summary>
    const string Rock = "Rock", Limestone = "Limestone", Sandstone = "Sandstone";

    static int count;

    readonly WorldShader?[,,] chosen = new WorldShader[Enum.GetValues<ShaderUse>().Length, MeshCorner.MostBones + 1, 2];
    string? shaderName;

    /// <summary>Tells materials apart when they are sorted.</summary>
    public int Number { get; } = ++count;

    public Material Source => material;

    public WorldLook Look { get; private set; } = null!;

    public int Queue => Look.IsSeeThrough ? Math.Max(material.RenderQueue, UsualSeeThrough) : material.RenderQueue;

    /// <summary>Whether the material's picture says where there is nothing, as with leaves.</summary>
    public bool HasHoles { get; private set; }

    public bool IsRock => material.Name is Rock or Limestone or Sandstone;

    public bool IsSeeThrough => Look.IsSeeThrough || material.RenderQueue >= QueueSeeThrough;

    /// <summary>Follows what the program changed.</summary>
    public WorldMaterial Refresh()
    {
        var needsHoles = material.RenderQueue is >= QueueWithHoles and < QueueSeeThrough;
        if (ReferenceEquals(shaderName, material.Shader) && HasHoles == needsHoles) return this;
        (shaderName, HasHoles) = (material.Shader, needsHoles);
        Look = WorldLook.Of(shaderName);
        Array.Clear(chosen);
        return this;
    }

    /// <summary>The shader for a mesh; corners that follow several bones need another one.</summary>
    public WorldShader ShaderFor(WorldMesh mesh, ShaderUse use)
    {
        // From far away nobody sees how joints bend, and in shadows no third bone, which only the finest folds have.
        var influences = Math.Min(mesh.Influences, use switch { ShaderUse.Far => 1, ShaderUse.Depth => 2, _ => MeshCorner.MostBones });
        return chosen[(int)use, influences, mesh.IsSteep ? 1 : 0] ??= Choose(influences, mesh.IsSteep, use);
    }

    WorldShader Choose(int influences, bool isSteep, ShaderUse use)
    {
        var stuff = material.Name switch
        {
            BuildingStuff => " BUILT", Rock => " ROCK", Limestone => " ROCK WASHED", Sandstone => " ROCK DUNES", _ => "",
        };
        var options = Look.Option + stuff + (HasHoles ? " HOLES" : "") + (influences > 0 ? " PEOPLE" : "")
            + (influences > 1 ? $" BLENDED={influences}" : "");
        return use switch
        {
            ShaderUse.Depth => shaders.Get("surface.vert", "shadow.frag", options + " DEPTH"),
            ShaderUse.Distance => shaders.Get("surface.vert", "shadow.frag", options + (Look.Fragments == "elemental.frag" ? " CALLED" : "")),
            ShaderUse.Plan => shaders.Get("surface.vert", "plan.frag", Look.Fragments == "ground.frag" ? "LAND" : Look.Option),
            ShaderUse.Far when Look.Fragments == "lit.frag" => shaders.Get("surface.vert", "far.frag", options + " FAR"),
            ShaderUse.Fading when Look.Fragments is "lit.frag" or "unlit.frag" => shaders.Get("surface.vert", Look.Fragments, options + " FADING"),
            _ => shaders.Get("surface.vert", Look.Fragments, options + (isSteep && Look.Fragments == "ground.frag" ? " STEEP" : "")
                + (use == ShaderUse.Unshadowed && Look.Fragments is "lit.frag" or "ground.frag" ? " UNSHADOWED" : "")),
        };
    }
}
