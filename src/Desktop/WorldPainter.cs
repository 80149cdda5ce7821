using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Draws the world: what the cameras see, in the scene's light. The game's space is left-handed with clockwise
/// triangles, the graphics library's the other way round; the two meet here and nowhere else.
/// </summary>
public sealed class WorldPainter : IDisposable
{
    const int CullFront = 0, CullBack = 1;

    readonly record struct Run(int Item, int First, int Count);

    readonly TextureStore textures;
    readonly WorldShaders shaders = new();
    readonly WorldMeshes meshes = new();
    readonly ConditionalWeakTable<Material, WorldMaterial> materials = [];
    readonly Material plain = new(), plainEffect = new() { Shader = "Alpha" };
    readonly Texture white = NewWhite(), spot = NewSpot();
    readonly WorldRecords records = new();
    readonly WorldQuads quads = new();
    readonly WorldShadow shadows = new();
    readonly WorldSky skyPicture;
    readonly WorldView view = new();
    readonly WorldItems items = new(), casters = new();
    readonly List<Run> runs = [], casterRuns = [];

    public WorldPainter(TextureStore textures)
    {
        this.textures = textures;
        skyPicture = new(shaders);
    }

    /// <summary>Draws what all cameras see but the interface's.</summary>
    public void Draw()
    {
        meshes.Tidy();
        foreach (var camera in Stage.Cameras)
            if (!SceneLayer.IsIn(camera.Layers, SceneLayer.Interface)) Draw(camera);
    }

    /// <summary>Draws some renderers at once, as a camera sees them: models and effects among widgets.</summary>
    public void Draw(IReadOnlyList<Renderer> renderers, Camera camera)
    {
        Begin();
        items.Clear();
        var eye = camera.Object.Position;
        for (var i = 0; i < renderers.Count; i++) Add(items, renderers[i], Vector3.Distance(renderers[i].WorldBounds.Center, eye));
        Prepare(items, runs, camera);
        Upload();
        view.SetStudio(camera);
        Paint(0, items.All.Length);
        End();
    }

    void Draw(Camera camera)
    {
        Begin();
        items.Clear();
        var eye = camera.Object.Position;
        foreach (var renderer in camera.Seen) Add(items, renderer, Vector3.Distance(renderer.WorldBounds.Center, eye));
        Prepare(items, runs, camera);

        var sun = Stage.Sun is { CastsShadows: true } light && !camera.IsOrthographic ? light : null;
        if (sun is not null) FindCasters(sun, camera);
        Upload();
        if (sun is not null) PaintShadows(camera);

        view.SetWorld(camera, sun is null ? null : shadows);
        var sky = Stage.Surroundings?.Sky;
        if (sky is { MainTexture: null }) skyPicture.Prepare(sky, view);
        Bind(ShaderValue.SkyPicture, sky is { MainTexture: { } painted } ? textures.Get(painted) : skyPicture.Texture);
        SetViewport(camera);
        Paint(0, items.FirstSeeThrough);
        if (sky is not null) PaintSky();
        Paint(items.FirstSeeThrough, items.All.Length);
        End();
    }

    void FindCasters(DirectionalLight sun, Camera camera)
    {
        shadows.Aim(sun, camera);
        casters.Clear();
        foreach (var renderer in Stage.Renderers)
        {
            if (!renderer.CastsShadow || !SceneLayer.IsIn(camera.Layers, renderer.Object.Layer)) continue;
            if (shadows.Volume.Meets(renderer.WorldBounds)) Add(casters, renderer, 0);
        }
        Prepare(casters, casterRuns, camera);
    }

    void Add(WorldItems list, Renderer renderer, float distance)
    {
        var mesh = renderer switch
        {
            MeshRenderer stiff => stiff.Mesh,
            SkinnedRenderer skinned => skinned.Mesh,
            _ => null,
        };
        if (mesh is null)
        {
            if (renderer is QuadRenderer) list.Add(new(renderer, Ready(renderer.Material ?? plainEffect), null), distance);
            return;
        }
        foreach (var piece in meshes.Get(mesh))
        {
            var material = piece.Part < renderer.Materials.Count ? renderer.Materials[piece.Part] : null;
            list.Add(new(renderer, Ready(material ?? plain), piece), distance);
        }
    }

    WorldMaterial Ready(Material material)
    {
        if (!materials.TryGetValue(material, out var ready)) materials.Add(material, ready = new(material, shaders));
        return ready.Refresh();
    }

    /// <summary>Sorts what was found and writes down where everything stands.</summary>
    void Prepare(WorldItems list, List<Run> found, Camera camera)
    {
        list.Sort();
        found.Clear();
        var all = list.All;
        for (var i = 0; i < all.Length;)
        {
            var count = list.RunFrom(i);
            var mesh = all[i].Mesh;
            var first = mesh is null ? quads.Geometry.Count : records.Count;
            for (var end = i + count; i < end; i++)
            {
                if (mesh is null) ((QuadRenderer)all[i].Renderer).Fill(quads.Geometry, camera);
                else records.Add(mesh, all[i].Renderer, camera.Object);
            }
            found.Add(new(i - count, first, mesh is null ? quads.Geometry.Count - first : count));
        }
    }

    void Upload()
    {
        records.Upload();
        quads.Upload();
        Bind(ShaderValue.Records, records.Texture);
    }

    void PaintShadows(Camera camera)
    {
        shadows.Begin();
        view.SetDepth(camera, shadows);
        foreach (var run in casterRuns)
        {
            var item = casters.All[run.Item];
            if (item.Mesh is null || item.Material.IsSeeThrough) continue;
            DrawMesh(item.Material.DepthShader, item, run);
        }
        WorldShadow.End();
    }

    /// <summary>Draws the items of a range.</summary>
    void Paint(int from, int to)
    {
        Bind(ShaderValue.ShadowMap, shadows.Texture);
        foreach (var run in runs)
        {
            if (run.Item < from || run.Item >= to) continue;
            var item = items.All[run.Item];
            if (item.Material.IsSeeThrough) Rlgl.DisableDepthMask();
            Rlgl.SetBlendMode(item.Material.Look.Blend);
            if (item.Mesh is null) DrawQuads(item, run);
            else DrawMesh(item.Material.Shader, item, run);
        }
    }

    /// <summary>After all solid things, so that only what they leave free is filled.</summary>
    void PaintSky()
    {
        view.Use(shaders.Get("sky.vert", "sky.frag"));
        Rlgl.DisableBackfaceCulling();
        foreach (var piece in meshes.Get(skyPicture.Dome)) piece.Draw(1);
    }

    void DrawMesh(WorldShader shader, in WorldItem item, in Run run)
    {
        var (mesh, material) = (item.Mesh!, item.Material.Source);
        view.Use(shader);
        Bind(ShaderValue.MainTexture, textures.Get(material.MainTexture ?? white));
        Bind(ShaderValue.LightMap, textures.Get(LightMapOf(item.Renderer) ?? white));
        if (material.Grain is not null) Bind(ShaderValue.Grain, textures.Get(material.Grain));
        shader.Set(ShaderValue.Color, material.Color * material.Tint);
        shader.Set(ShaderValue.Feature, item.Renderer is SkinnedRenderer ? item.Material.Look.Rim : 0);
        shader.Set(ShaderValue.FirstRecord, run.First);
        shader.Set(ShaderValue.RecordLength, WorldRecords.LengthFor(mesh));
        shader.Set(ShaderValue.Influences, mesh.Influences);
        if (material.IsTwoSided) Rlgl.DisableBackfaceCulling();
        else Rlgl.EnableBackfaceCulling();
        mesh.Draw(run.Count);
    }

    void DrawQuads(in WorldItem item, in Run run)
    {
        if (run.Count == 0) return;
        var shader = shaders.Get("quad.vert", item.Material.Look.IsSeeThrough ? item.Material.Look.Fragments : "glow.frag");
        view.Use(shader);
        Bind(ShaderValue.MainTexture, textures.Get(((QuadRenderer)item.Renderer).Texture ?? spot));
        shader.Set(ShaderValue.Color, item.Material.Source.Color * item.Material.Source.Tint);
        Rlgl.DisableBackfaceCulling();
        quads.Draw(run.First, run.Count);
    }

    static Texture? LightMapOf(Renderer renderer) =>
        Stage.Surroundings?.LightMaps is { } maps && renderer.LightMap >= 0 && renderer.LightMap < maps.Count ? maps[renderer.LightMap] : null;

    static void Bind(ShaderValue place, uint texture)
    {
        Rlgl.ActiveTextureSlot(WorldShader.SlotOf(place));
        Rlgl.EnableTexture(texture);
    }

    void Begin()
    {
        Rlgl.DrawRenderBatchActive();
        records.Clear();
        quads.Geometry.Clear();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.SetCullFace(CullFront);
    }

    /// <summary>Leaves everything as the library's own drawing expects it.</summary>
    static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.SetCullFace(CullBack);
        Rlgl.EnableBackfaceCulling();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    static void SetViewport(Camera camera)
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var place = camera.Viewport * new Vector4(width, height, width, height);
        Rlgl.Viewport((int)place.X, (int)place.Y, (int)place.Z, (int)place.W);
    }

    static Texture NewWhite()
    {
        var texture = new Texture(1, 1);
        texture.Pixels.AsSpan().Fill(255);
        return texture;
    }

    /// <summary>A round spot with a soft edge: the picture of particles that bring none.</summary>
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

    public void Dispose()
    {
        shaders.Dispose();
        meshes.Dispose();
        records.Dispose();
        quads.Dispose();
        shadows.Dispose();
        skyPicture.Dispose();
    }
}
