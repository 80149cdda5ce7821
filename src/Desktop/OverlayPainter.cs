/*
 * Paints the boxes and texts in Overlay.Items in list order, so later ones cover earlier ones. The
 * public Draw sets scale and clipping for the whole list and hands each item to the private Draw,
 * which fills its box and, where there is text, adds outline and letters through one shared
 * buffer.
 */
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Draws the boxes and buttons of developer scenes over everything else.</summary>
sealed class OverlayPainter(TextureStore textures)
{
    static readonly Raylib_cs.Color ground = new(30, 21, 17, 200), button = new(74, 54, 42, 230), pressed = new(200, 80, 42, 240),
        line = new(176, 141, 76, 255), bar = new(226, 200, 134, 160);

    readonly WidgetGeometry letters = new();

    public void Draw()
    {
        if (Overlay.Items.Count == 0) return;
        var scale = Raylib.GetRenderHeight() / DebugOverlay.Height;
        Rlgl.PushMatrix();
        Rlgl.Scalef(scale, scale, 1);
        var clip = default(OverlayArea);
        for (var i = 0; i < Overlay.Items.Count; i++)
        {
            var item = Overlay.Items[i];
            if (clip != item.Clip)
            {
                clip = item.Clip;
                // The scissor counts in pixels and ignores the matrix set above, so the scale is
                // applied by hand.
                Raylib.BeginScissorMode((int)(clip.X * scale), (int)(clip.Y * scale), (int)(clip.Width * scale), (int)(clip.Height * scale));
            }
            Draw(item);
        }
        Raylib.EndScissorMode();
        Rlgl.PopMatrix();
    }

    void Draw(in OverlayItem item)
    {
        var area = new Rectangle(item.Area.X, item.Area.Y, item.Area.Width, item.Area.Height);
        Raylib.DrawRectangleRec(area, item.Kind switch
        {
            OverlayKind.Button => button,
            OverlayKind.PressedButton => pressed,
            OverlayKind.ScrollBar => bar,
            _ => ground,
        });
        if (item.Text?.Texture is not { } texture) return;
        Raylib.DrawRectangleLinesEx(area, 1, line);

        item.FillText(letters);
        var middle = area.Position + area.Size / 2;
        Rlgl.SetTexture(textures.Get(texture));
        Rlgl.Begin(DrawMode.Quads);
        // Turning y over also turns each quad's winding; taking its corners as 3, 2, 1, 0 turns it
        // back, so the quads keep facing the viewer.
        for (var i = letters.Vertices.Count - 1; i >= 0; i--)           // the other way round: here y runs down
        {
            var vertex = letters.Vertices[i];
            // The vertex gives only its opacity, from the top byte.
            Rlgl.Color4ub(234, 219, 184, (byte)(vertex.Color >> 24));
            Rlgl.TexCoord2f(vertex.TexCoord.X, vertex.TexCoord.Y);
            Rlgl.Vertex2f(middle.X + vertex.Position.X, middle.Y - vertex.Position.Y);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }
}
