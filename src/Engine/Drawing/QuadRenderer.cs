namespace Vantor.Engine;

/// <summary>Draws flat rectangles that are made anew for each view: particles, trails, pictures in the world.</summary>
public abstract class QuadRenderer : Renderer
{
    protected QuadRenderer() => CastsShadow = ReceivesShadow = false;

    /// <summary>The picture on the rectangles; without one they are plain, with soft edges.</summary>
    public virtual Texture? Texture => Material?.MainTexture;

    /// <summary>Adds the rectangles, with positions as seen from the camera's place but not turned with it.</summary>
    public abstract void Fill(QuadGeometry geometry, Camera camera);
}
