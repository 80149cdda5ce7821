using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Draws the interface over the world: the batches of all panels in their order.</summary>
public sealed unsafe class InterfacePainter : IDisposable
{
    const int RectanglesReached = 16384;
    const int FloatUniform = 0, FourFloats = 3;      // the graphics library's numbers for types of shader values

    readonly Dictionary<Panel, InterfaceMesh> meshes = [];
    readonly TextureStore textures;
    readonly WorldPainter world;
    readonly bool isUnhurried;
    bool mustWait;
    readonly Shader shader;
    readonly int place, window, opacity;
    readonly uint indexes;

    /// <param name="world">Draws the models that stand among the widgets.</param>
    /// <param name="isUnhurried">Whether each frame waits until all pictures are there.</param>
    public InterfacePainter(TextureStore textures, WorldPainter world, bool isUnhurried)
    {
        (this.textures, this.world, this.isUnhurried) = (textures, world, isUnhurried);
        shader = Raylib.LoadShaderFromMemory(ShaderText("widget.vert"), ShaderText("widget.frag"));
        place = Raylib.GetShaderLocation(shader, "place");
        window = Raylib.GetShaderLocation(shader, "window");
        opacity = Raylib.GetShaderLocation(shader, "opacity");
        indexes = LoadIndexes();
    }

    /// <summary>Two triangles for each rectangle.</summary>
    static uint LoadIndexes()
    {
        var numbers = new ushort[RectanglesReached * 6];
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        for (var i = 0; i < numbers.Length; i++) numbers[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        fixed (ushort* data = numbers) return Rlgl.LoadVertexBufferElement(data, numbers.Length * sizeof(ushort), false);
    }

    static string ShaderText(string name)
    {
        using var reader = new StreamReader(typeof(InterfacePainter).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }

    public void Draw()
    {
        if (Camera.Of(SceneLayer.Interface) is not { } camera) return;
        Rlgl.DrawRenderBatchActive();
        Begin();
        Panel? current = null;
        FetchPictures();
        foreach (var batch in Panels.Batches)
        {
            if (batch.Panel.FinalAlpha <= 0) continue;
            if (batch.Texture is not null && (mustWait || textures.IsHere(batch.Texture)))
            {
                if (batch.Panel != current) Begin(current = batch.Panel, camera);
                Rlgl.SetBlendMode(batch.Material?.Shader == "Additive" ? BlendMode.Additive : BlendMode.Alpha);
                Rlgl.EnableTexture(textures.Get(batch.Texture));
                meshes[current].Draw(batch.FirstVertex, batch.VertexCount);
            }
            if (batch.Renderers.Count == 0) continue;
            DrawModels(batch, camera);
            Begin();
            current = null;
        }
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        ForgetOldPanels();
    }

    /// <summary>
    /// Fetches the pictures of the interface. While the world moves, a picture appears when it has been read, which would hold up the frame. Without
    /// a world nothing moves that could stop, and the frame before may stay a moment longer.
    /// </summary>
    void FetchPictures()
    {
        mustWait = isUnhurried || Camera.Of(SceneLayer.World) is null;
        foreach (var batch in Panels.Batches)
        {
            if (batch.Texture is null) continue;
            if (textures.IsHere(batch.Texture))
            {
                if (!textures.IsWhole(batch.Texture) && IsEnlarged(batch, batch.Texture)) textures.Complete(batch.Texture, mustWait);
                continue;
            }
            if (mustWait) textures.Begin(batch.Texture);
            else Stage.Expect(batch.Texture);
        }
    }

    /// <summary>Whether some of a picture is drawn so large that its largest size is seen.</summary>
    static bool IsEnlarged(WidgetBatch batch, Texture texture)
    {
        // pixels of the picture on one of the window; what is stretched more is the plain middle of a frame
        const float fewest = 1.41f, plain = 0.8f;
        var size = new Vector2(texture.Width, texture.Height) / Glyphs.Scale;
        var corners = batch.Panel.Vertices.Slice(batch.FirstVertex, batch.VertexCount);
        for (var i = 0; i < corners.Length; i += 4)
        {
            var (across, upright) = (Pixels(corners[i], corners[i + 1]), Pixels(corners[i + 1], corners[i + 2]));
            if (MathF.Min(across, upright) > plain && MathF.Max(across, upright) < fewest) return true;
        }
        return false;

        float Pixels(in WidgetVertex from, in WidgetVertex to) =>
            ((to.TexCoord - from.TexCoord) * size).Length() / Vector2.Distance(from.Position, to.Position);
    }

    void Begin()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.EnableShader(shader.Id);
        Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>Draws the models of a batch. They are tested against each other's depth, not against what was drawn below them.</summary>
    void DrawModels(WidgetBatch batch, Camera camera)
    {
        var (edges, middle) = (batch.Panel.ViewFrom(camera).Window, App.ScreenSize / 2);
        var low = Vector2.Max(new Vector2(edges.X, edges.Y) + middle, Vector2.Zero);
        var high = Vector2.Min(new Vector2(edges.Z, edges.W) + middle, App.ScreenSize);
        if (high.X <= low.X || high.Y <= low.Y) return;

        var scale = Raylib.GetRenderHeight() / App.ScreenSize.Y;
        var (left, top) = ((int)(low.X * scale), (int)(low.Y * scale));
        var (width, height) = ((int)MathF.Ceiling(high.X * scale) - left, (int)MathF.Ceiling(high.Y * scale) - top);
        Rlgl.EnableScissorTest();
        Cut(Canvas.Height / Raylib.GetRenderHeight());
        Canvas.GoOn();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        world.Draw(batch.Renderers, camera);
        Cut(1);
        Canvas.Show();
        Rlgl.DisableScissorTest();

        void Cut(int pixels) => Rlgl.Scissor(left * pixels, top * pixels, width * pixels, height * pixels);
    }

    void Begin(Panel panel, Camera camera)
    {
        if (!meshes.TryGetValue(panel, out var mesh)) meshes.Add(panel, mesh = new());
        mesh.Update(panel, indexes);

        var (view, half) = (panel.ViewFrom(camera), App.ScreenSize / 2);
        var axes = view.Place;
        var standing = stackalloc Vector4[]
        {
            new(axes.M11, axes.M12, axes.M21, axes.M22), new(axes.M31, axes.M32, half.X, half.Y),
        };
        var edges = stackalloc Vector4[] { view.Window, view.Softness, new(view.IsRound ? 1 : 0) };
        var alpha = panel.FinalAlpha;
        Rlgl.SetUniform(place, standing, FourFloats, 2);
        Rlgl.SetUniform(window, edges, FourFloats, 3);
        Rlgl.SetUniform(opacity, &alpha, FloatUniform, 1);
    }

    void ForgetOldPanels()
    {
        foreach (var (panel, mesh) in meshes)
        {
            if (!panel.IsDestroyed) continue;
            mesh.Dispose();
            meshes.Remove(panel);
        }
    }

    public void Dispose()
    {
        foreach (var mesh in meshes.Values) mesh.Dispose();
        Rlgl.UnloadVertexBuffer(indexes);
        Raylib.UnloadShader(shader);
    }
}
