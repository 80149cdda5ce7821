using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Draws the world: what the cameras see, in the scene's light. The game's space is left-handed with clockwise
/// triangles, the graphics library's the other way round; the two meet here and nowhere else.
/// </summary>
public sealed partial class WorldPainter : IDisposable
{
    const int CullFront = 0, CullBack = 1;

    /// <summary>Metres from which on people and trees are small enough for simpler shaders. Trees wait until shadows end.</summary>
    const float FarPeopleBegin = 16, FarTreesBegin = 32, FineTreesEnd = 110;

    /// <summary>
    /// Metres. Somebody taller, seen through, would be an image of dots as large as the screen; he fades only before another giant, whom one fights.
    /// </summary>
    const float TallestSeenThrough = 5.2f;

    /// <summary>Metres from a man's middle to where he ends, arms and all.</summary>
    const float ReachOfMan = 1;

    /// <summary>Metres by which the arms of a giant reach farther than those of a man.</summary>
    const float ReachOfGiant = 1.6f;

    /// <summary>How many times their own size giants are away when a simpler shader will do for them.</summary>
    const float FarGiantsBegin = 4;

    /// <summary>Pixels of height at which grass looks like the ground below it.</summary>
    const float LowestGrass = 4;

    /// <summary>
    /// Pixels by which surfaces may stray where the processor draws, in the world and in the sun's view of it: triangles cost it most.
    /// </summary>
    const float CoarseGrain = 2, CoarseShadow = 4;

    /// <summary>Pixels of somebody's picture on one of the window: with fewer, its largest size is about to be seen.</summary>
    const float FewestOnPeople = 2.8f;

    readonly TextureStore textures;
    readonly bool isUnhurried;
    readonly WorldShaders shaders;
    readonly WorldMeshes meshes;
    readonly ConditionalWeakTable<Material, WorldMaterial> materials = [];
    readonly Material plain = new(), plainEffect = new() { Shader = "Alpha" };
    readonly WorldRecords records = new();
    readonly WorldQuads quads = new();
    readonly WorldShadow shadows;
    readonly WorldSky sky;

    /// <summary>Blurs what is far and lets light bleed; null where the processor draws, which has no time for it.</summary>
    readonly WorldLens? lens;

    /// <summary>Single blades of grass; null where the processor draws.</summary>
    readonly WorldGrass? grass;

    /// <summary>The plan of what grows and lies around stones; null where the processor draws.</summary>
    readonly WorldPlan? plan;

    readonly WorldView view = new();
    readonly GroundLight groundLight = new();
    readonly ContactShadows contacts;
    readonly Bystanders bystanders = new();
    readonly Newcomers newcomers = new();
    readonly WorldItems items = new(), casters = new(), lying = new();
    readonly WorldPeople farPeople, castingPeople;
    readonly Func<SkinnedRenderer, bool> isWhollyHere;

    int unfilled;                                                        // triangles that were not handed over yet

    /// <summary>What the shader in use is set to paint; none while it must be set anew.</summary>
    (WorldShader Shader, WorldItem Item)? isSet;

    /// <summary>The material that was asked for last: hundreds in a crowd share it.</summary>
    WorldMaterial? latest;

    /// <param name="isUnhurried">Whether each frame waits until all is there, as for a picture of a moment; else what takes long follows
    /// later.</param>
    /// <param name="isFine">Whether there is time for what surfaces show from near and for what a lens does; else whoever has a graphics card
    /// or takes a picture has it.</param>
    public WorldPainter(TextureStore textures, bool isUnhurried = false, bool? isFine = null)
    {
        (this.textures, this.isUnhurried) = (textures, isUnhurried);
        var hasTime = isFine ?? (isUnhurried || Display.HasGraphicsCard);
        shaders = new(hasTime);
        meshes = new(isUnhurried);
        (farPeople, castingPeople, isWhollyHere) = (new(meshes), new(meshes), IsWhollyHere);
        Stage.IsDrawn = true;
        shadows = new(isFine: hasTime);
        sky = new(shaders, isPaintedAtOnce: hasTime);
        contacts = new(isFaint: hasTime);
        if (hasTime) (lens, grass, plan) = (new(shaders), new(shaders, textures), new());
    }

    /// <summary>Draws what the cameras of the world see; the interface's camera has a painter of its own.</summary>
    public void Draw()
    {
        meshes.Tidy();
        Fetch();
        Rehearse();
        bystanders.Refresh();
        foreach (var camera in Stage.Cameras)
            if (SceneLayer.IsIn(camera.Layers, SceneLayer.World)) Draw(camera);
    }

    /// <summary>Lets go of pictures and meshes that were not wanted in the last worlds. To be called when a world is gone.</summary>
    public void LeaveWorld()
    {
        textures.LeaveWorld();
        meshes.LeaveWorld();
    }

    /// <summary>Gets ready what will be drawn, also while nothing is seen.</summary>
    public void Fetch()
    {
        textures.Fetch(Stage.Expected);
        meshes.Fetch(Stage.Expected);
    }

    /// <summary>Draws some renderers at once, as a camera sees them: models and effects among widgets.</summary>
    public void Draw(IReadOnlyList<Renderer> renderers, Camera camera)
    {
        Begin();
        AddSeen(renderers, camera);
        items.Arrange(records, quads.Geometry, camera);
        quads.Upload();

        view.SetStudio(camera);
        foreach (var run in items.Runs) Draw(run);
        End();
    }

    void Draw(Camera camera)
    {
        var sun = Stage.Sun is { CastsShadows: true } light && !camera.IsOrthographic ? light : null;
        Begin();
        groundLight.Refresh(isUnhurried);
        grass?.Refresh(groundLight.Atlas, isUnhurried);
        contacts.Clear();
        AddSeen(camera.Seen, camera);
        if (sun is not null) AddCasters(sun, camera);
        if (!camera.IsOrthographic) AddLying(camera);
        items.Arrange(records, quads.Geometry, camera, groundLight);
        casters.Arrange(records, quads.Geometry, camera);
        lying.Arrange(records, quads.Geometry, camera);
        var firstContact = quads.Geometry.Count;
        contacts.Fill(quads.Geometry, camera.Object);
        quads.Upload();

        if (sun is not null) DrawShadows(camera);
        if (lying.Runs.Length > 0) DrawPlan(camera);
        view.SetWorld(camera, sun is null ? null : shadows, plan?.Place ?? default);
        if (plan is not null) WorldShader.Bind(ShaderValue.Plan, plan.Texture);
        if (Stage.Surroundings?.Sky is { MainTexture: null } painted) sky.Prepare(painted, view);
        if (lens is not null) view.Outshine();
        if (lens is not null && !camera.IsOrthographic) DrawDistances(lens, camera);
        SetViewport(camera);
        WorldShader.Bind(ShaderValue.ShadowMap, shadows.Texture);
        WorldShader.Bind(ShaderValue.SkyPicture, Stage.Surroundings?.Sky?.MainTexture is { } given ? textures.Get(given) : sky.Texture);

        var (isSolid, mirrors) = (true, false);
        foreach (var run in items.Runs)
        {
            if (isSolid && run.Item.Material.IsSeeThrough) EndSolid();
            if (!mirrors && run.Item.Material.Look.Fragments == "water.frag")
            {
                mirrors = true;
                WorldShader.Bind(ShaderValue.Scenery, camera.IsOrthographic || lens is null ? Rlgl.GetTextureIdDefault() : lens.Look());
            }
            Draw(run);
        }
        if (isSolid) EndSolid();
        if (!camera.IsOrthographic) lens?.Develop(view);
        End();

        // The sky comes after all solid things, so that only what they leave free is filled.
        void EndSolid()
        {
            isSolid = false;
            DrawContacts(firstContact);
            if (Stage.Surroundings?.Sky is not null) DrawSky();
            if (camera.IsOrthographic) return;
            lens?.Shade(view);
            if (lens is null || grass is not { Grows: true }) return;
            isSet = null;
            grass.Look(camera);
            lens.ResumeDistances();                                              // shade knows nothing of grass, but the lens must
            grass.Draw(view);
            Canvas.Resume();
            SetViewport(camera);
            grass.Draw(view);
        }
    }

    /// <summary>
    /// The body that a renderer belongs to: whoever stands, or what is carried about. The dragon of a feast has no bones, but hides whom the camera
    /// looks at as well.
    /// </summary>
    static SceneObject? BodyOf(Renderer renderer) => renderer is SkinnedRenderer skinned ? skinned.RootBone
        : renderer.LightMap < 0 && renderer.Object.Parent is { } moved && moved.TryGet<ClipPlayer>(out _) ? renderer.Object : null;

    void AddSeen(IReadOnlyList<Renderer> renderers, Camera camera)
    {
        if (!isUnhurried) newcomers.Refresh(renderers, isWhollyHere);
        for (var i = 0; i < renderers.Count; i++)
            if (!newcomers.Include(renderers[i])) AddSeen(renderers[i], camera);
        farPeople.MoveTo(items);
    }

    bool IsWhollyHere(SkinnedRenderer part)
    {
        if (part.Mesh is { } mesh && meshes.FindOther(mesh).Length == 0 && meshes.Find(mesh.Simplest) is null) return false;
        var isHere = true;
        foreach (var material in part.Materials) isHere &= IsHere(material?.MainTexture) & IsHere(material?.Grain);
        return isHere;
    }

    void AddSeen(Renderer renderer, Camera camera)
    {
        var bounds = renderer.WorldBounds;
        var (distance, reach) = (Vector3.Distance(bounds.Center, camera.Object.Position), bounds.Size.Length() / 2);
        var pixel = PixelAt(camera, distance);
        if (renderer is QuadRenderer)
        {
            AddIfPainted(new(renderer, Ready(renderer.Material ?? plainEffect), null), distance, reach, pixel);
            return;
        }
        if (renderer is SkinnedRenderer skinned) contacts.Add(skinned, distance);
        var farBegins = renderer is SkinnedRenderer ? Math.Max(FarPeopleBegin, reach * FarGiantsBegin) : lens is null ? FarTreesBegin : FineTreesEnd;
        var isFar = !camera.IsOrthographic && renderer.LightMap < 0 && distance - reach > farBegins;
        var isGiant = bounds.Size.Y >= TallestSeenThrough;
        var canFade = !isFar && (!isGiant || renderer is SkinnedRenderer && (camera.Company ?? camera.Foe) is not null);
        var breadth = renderer is not SkinnedRenderer ? Math.Max(0, reach - ReachOfMan) : isGiant ? ReachOfGiant : 0;
        var presence = canFade && BodyOf(renderer) is { } body && body.Exists() ? bystanders.PresenceOf(body, camera, breadth) : 1;
        // A graphics card passes over the shadow map by itself; a processor would look everything up, and then throw it away.
        var isShadowed = lens is not null || renderer.ReceivesShadow && distance - reach < shadows.Farthest;
        var use = isFar ? ShaderUse.Far : presence < 1 ? ShaderUse.Fading : isShadowed ? ShaderUse.Near : ShaderUse.Unshadowed;
        foreach (var piece in PiecesOf(renderer, ToleranceOf(renderer, camera, distance, reach)))
        {
            var material = MaterialOf(renderer, piece);
            if (material.Look.Name == "Clumps" && grass is { Grows: true }) continue;
            if (isFar && material.Look.Name is "Foliage" or "Clumps" && bounds.Size.Y < LowestGrass * pixel) continue;
            var isWorn = material.IsRock && lens is not null;                // mountains show it from afar, too
            AddIfPainted(new(renderer, material, piece, isFar && isWorn ? ShaderUse.Near : use) { Presence = presence }, distance, reach, pixel);
        }
    }

    /// <summary>Metres by which a surface may stray without being seen.</summary>
    float ToleranceOf(Renderer renderer, Camera camera, float distance, float reach)
    {
        var grain = lens is null && !camera.IsOrthographic ? CoarseGrain * Math.Max((float)Raylib.GetRenderHeight() / Canvas.Height, 1) : 1;
        if (renderer is SkinnedRenderer) return grain * PixelAt(camera, distance);
        if (lens is not null) grain /= 2;                            // the canvas has twice as many pixels, which show single tiles and rails
        return grain * PixelAt(camera, Math.Max(distance - reach, 0));
    }

    /// <summary>How many metres a pixel covers at a distance.</summary>
    public static float PixelAt(Camera camera, float distance) => camera.HeightAt(distance) / (Raylib.GetRenderHeight() * camera.Viewport.W);

    /// <summary>
    /// Adds an item if its picture is there. One that nobody has read yet appears some frames later, instead of holding up this one.
    /// </summary>
    void AddIfPainted(in WorldItem item, float distance, float reach, float pixel)
    {
        if (item is { Renderer: SkinnedRenderer, Mesh: { } mesh, Picture: { } worn } && mesh.PixelsInMetre(worn) * pixel < FewestOnPeople
            && !textures.IsWhole(worn)) textures.Complete(worn, isUnhurried);
        if (!(IsHere(item.Picture) & IsHere(item.Material.Source.Grain) & IsHere(LightMapOf(item.Renderer)))) return;
        if (item is { Use: ShaderUse.Far, Material.IsSeeThrough: false, Renderer: SkinnedRenderer { RootBone: { } skeleton } })
            farPeople.Add(item, skeleton, pixel);
        else items.Add(item, distance, distance + reach);
    }

    bool IsHere(Texture? picture)
    {
        if (picture is null || isUnhurried || textures.IsHere(picture)) return true;
        Stage.Expect(picture);
        return false;
    }

    void AddCasters(DirectionalLight sun, Camera camera)
    {
        shadows.Aim(sun, camera);
        var way = sun.Object.Forward * WorldShadow.Depth;
        var tolerance = lens is null ? CoarseShadow * shadows.PixelSize : shadows.PixelSize;
        foreach (var renderer in Stage.Renderers)
        {
            if (!renderer.CastsShadow || newcomers.Include(renderer) || !SceneLayer.IsIn(camera.Layers, renderer.Object.Layer)) continue;
            var bounds = renderer.WorldBounds;
            if (!shadows.Meets(bounds, way, camera)) continue;
            foreach (var piece in PiecesOf(renderer, tolerance))
                if (MaterialOf(renderer, piece) is { IsSeeThrough: false } material && IsHere(material.Source.MainTexture))
                    AddCaster(new(renderer, material, piece, ShaderUse.Depth));
        }
        castingPeople.MoveTo(casters);

        void AddCaster(in WorldItem item)
        {
            if (item.Renderer is SkinnedRenderer { RootBone: { } skeleton }) castingPeople.Add(item, skeleton);
            else casters.Add(item, distance: 0, farthest: 0);
        }
    }

    /// <summary>Finds what lies on the land, if the plan of it must be drawn anew.</summary>
    void AddLying(Camera camera)
    {
        if (plan is null) return;
        if (grass is not { Grows: true }) plan.Forget();
        else if (plan.Follow(camera.Object.Position, Stage.Surroundings?.LightMaps[0]))
            foreach (var renderer in Stage.Renderers)
                if (renderer is MeshRenderer { Mesh: { } mesh } && SceneLayer.IsIn(camera.Layers, renderer.Object.Layer)
                    && plan.Meets(renderer.WorldBounds))
                    if (meshes.Find(mesh) is not { } pieces) plan.DrawAgain();
                    else foreach (var piece in pieces) AddPiece(new(renderer, MaterialOf(renderer, piece), piece, ShaderUse.Plan));

        void AddPiece(in WorldItem item)
        {
            if (item.Material is not { Look: { Fragments: "lit.frag" or "ground.frag", Option: not "WIND" }, IsSeeThrough: false }) return;
            if (IsHere(item.Picture)) lying.Add(item, distance: 0, farthest: 0);
            else plan.DrawAgain();
        }
    }

    /// <param name="tolerance">Metres by which its surface may stray without being seen.</param>
    WorldMesh[] PiecesOf(Renderer renderer, float tolerance)
    {
        var (whole, mesh) = renderer switch
        {
            MeshRenderer stiff => (stiff.Mesh, stiff.MeshWithin(tolerance)),
            SkinnedRenderer skinned => (skinned.Mesh, skinned.MeshWithin(tolerance)),
            _ => default,
        };
        return mesh is null ? [] : meshes.Find(mesh) ?? meshes.FindOther(whole!, mesh);
    }

    WorldMaterial MaterialOf(Renderer renderer, WorldMesh piece) =>
        Ready((piece.Part < renderer.Materials.Count ? renderer.Materials[piece.Part] : null) ?? plain);

    WorldMaterial Ready(Material material)
    {
        if (latest?.Source == material) return latest;
        if (!materials.TryGetValue(material, out latest)) materials.Add(material, latest = new(material, shaders));
        return latest.Refresh();
    }

    void DrawShadows(Camera camera)
    {
        shadows.Begin();
        view.SetDepth(camera, shadows);
        isSet = null;
        foreach (var run in casters.Runs) DrawMesh(run);
        Canvas.Resume();
    }

    void DrawPlan(Camera camera)
    {
        view.SetPlan(camera, plan!);
        plan!.Begin();
        isSet = null;
        foreach (var run in lying.Runs) DrawMesh(run);
        plan.End();
        isSet = null;
        Canvas.Resume();
    }

    void DrawDistances(WorldLens lens, Camera camera)
    {
        lens.BeginDistances();
        isSet = null;
        foreach (var run in items.Runs)
            if (run.Item is { Material.IsSeeThrough: false, Presence: > 0.5f } && !IsFarAway(run.Item.Renderer.WorldBounds))
                DrawMesh(run with { Item = run.Item with { Use = ShaderUse.Distance } });
        Canvas.Resume();

        bool IsFarAway(in Bounds bounds) => Vector3.Distance(bounds.Center, camera.Object.Position) - bounds.Size.Length() / 2 > WorldLens.Farthest;
    }

    void DrawContacts(int first)
    {
        if (quads.Geometry.Count == first) return;
        Use(shaders.Get("quad.vert", "glow.frag"));
        WorldShader.Bind(ShaderValue.MainTexture, textures.Get(PlainTextures.Spot));
        shaders.Get("quad.vert", "glow.frag").Set(ShaderValue.Color, Color.White);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        quads.Draw(first, quads.Geometry.Count - first);
        Rlgl.EnableDepthMask();
    }

    void DrawSky()
    {
        Use(shaders.Get("sky.vert", "sky.frag"));
        Rlgl.DisableBackfaceCulling();
        foreach (var piece in meshes.Get(sky.Dome)) piece.Draw(1);
    }

    void Draw(in WorldRun run)
    {
        if (run.Item.Material.IsSeeThrough) Rlgl.DisableDepthMask();
        Rlgl.SetBlendMode(run.Item.Material.Look.Blend);
        if (run.Item.Mesh is null) DrawQuads(run);
        else DrawMesh(run);
    }

    /// <summary>Takes a shader that is set for something else than meshes.</summary>
    void Use(WorldShader shader)
    {
        isSet = null;
        view.Use(shader);
    }

    void DrawMesh(in WorldRun run)
    {
        var (item, shader) = (run.Item, run.Item.Shader);
        if (isSet is not var (current, painted) || current != shader || !item.IsPaintedLike(painted)) Set(shader, item);

        var length = WorldRecords.LengthFor(item.Mesh!);
        shader.Set(ShaderValue.RecordLength, length);
        var most = WorldRecords.MostRows / length;
        for (var done = 0; done < run.Count; done += most)
        {
            var copies = Math.Min(most, run.Count - done);
            shader.Set(ShaderValue.Records, records.Rows(run.First + done * length, copies * length));
            item.Mesh!.Draw(copies);
            HandOver(item.Mesh.TriangleCount * copies);
        }
    }

    /// <summary>Has pixels filled as soon as there are enough triangles. More often would cost more than it saves: all pixels are fetched again.</summary>
    void HandOver(int triangles)
    {
        const int enough = 30_000;
        if ((unfilled += triangles) < enough) return;
        unfilled = 0;
        Display.HandOver();
    }

    void Set(WorldShader shader, in WorldItem item)
    {
        isSet = (shader, item);
        var material = item.Material.Source;
        view.Use(shader);
        WorldShader.Bind(ShaderValue.MainTexture, textures.Get(item.Picture ?? PlainTextures.White));
        WorldShader.Bind(ShaderValue.LightMap, textures.Get(LightMapOf(item.Renderer) ?? PlainTextures.White));
        if (material.Grain is not null) WorldShader.Bind(ShaderValue.Grain, textures.Get(material.Grain));
        if (item.Use == ShaderUse.Plan || item.Material.Look.Option == "LAID") grass?.Describe(shader);
        shader.Set(ShaderValue.Color, material.Color * material.Tint);
        shader.Set(ShaderValue.Rim, item.Renderer is SkinnedRenderer ? item.Material.Look.Rim : 0);
        shader.Set(ShaderValue.Flare, item.Renderer.Flare);
        shader.Set(ShaderValue.Presence, item.Presence);
        shader.Set(ShaderValue.TakesShadow, item.Renderer.ReceivesShadow ? 1f : 0);
        if (material.IsTwoSided) Rlgl.DisableBackfaceCulling();
        else Rlgl.EnableBackfaceCulling();
    }

    WorldShader QuadShaderOf(WorldMaterial material) =>
        shaders.Get("quad.vert", material.Look.IsSeeThrough ? material.Look.Fragments : "glow.frag", material.Look.SoftOption);

    void DrawQuads(in WorldRun run)
    {
        if (run.Count == 0) return;
        var material = run.Item.Material;
        var shader = QuadShaderOf(material);
        Use(shader);
        WorldShader.Bind(ShaderValue.MainTexture,
            textures.Get(run.Item.Picture ?? (run.Item.Renderer is TrailRenderer ? PlainTextures.Band : PlainTextures.Spot)));
        shader.Set(ShaderValue.Color, material.Source.Color * material.Source.Tint);
        Rlgl.DisableBackfaceCulling();
        quads.Draw(run.First, run.Count);
    }

    static Texture? LightMapOf(Renderer renderer) =>
        Stage.Surroundings?.LightMaps is { } maps && renderer.LightMap >= 0 && renderer.LightMap < maps.Count ? maps[renderer.LightMap] : null;

    void Begin()
    {
        Rlgl.DrawRenderBatchActive();
        (isSet, latest) = (null, null);
        items.Clear();
        casters.Clear();
        lying.Clear();
        records.Clear();
        quads.Geometry.Clear();
        WorldShader.Bind(ShaderValue.Depth, textures.Get(PlainTextures.White));                 // nothing solid behind, until the lens knows it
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
        Rlgl.Viewport(0, 0, Canvas.Width, Canvas.Height);
    }

    static void SetViewport(Camera camera)
    {
        var (width, height) = (Canvas.Width, Canvas.Height);
        var place = camera.Viewport * new Vector4(width, height, width, height);
        Rlgl.Viewport((int)place.X, (int)place.Y, (int)place.Z, (int)place.W);
    }

    public void Dispose()
    {
        shaders.Dispose();
        meshes.Dispose();
        quads.Dispose();
        shadows.Dispose();
        sky.Dispose();
        lens?.Dispose();
        grass?.Dispose();
        plan?.Dispose();
    }
}
