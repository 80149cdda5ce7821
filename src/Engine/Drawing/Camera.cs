namespace Vantor.Engine;

/// <summary>
/// A view of the scene. Viewport points run from (0, 0) at the lower left to (1, 1) at the upper right, with the
/// distance in front of the camera as z; screen points are logical pixels from the lower left.
/// </summary>
public sealed class Camera : Component
{
    public bool IsOrthographic;

    /// <summary>Half the height of an orthographic view, in metres. On a screen that is higher than usual it shows more.</summary>
    public float Size = 1;

    /// <summary>Height of a perspective view in degrees.</summary>
    public float FieldOfView = 60;

    /// <summary>
    /// How many degrees a perspective view looks above its object's direction. From behind and above somebody it shows the land before
    /// him and the sky; and the flatter it looks down, the less do people at its edges lean.
    /// </summary>
    public float Rise;

    /// <summary>Metres before the camera within which people and animals are seen through: they stand between it and whom it follows.</summary>
    public float Clearance;

    /// <summary>
    /// The one whom the camera follows: he is seen through only where he fills the picture, however far a blow leads him towards it.
    /// </summary>
    public SceneObject? Subject;

    /// <summary>Somebody who is never seen through: the picture is of him, too.</summary>
    public SceneObject? Company;

    /// <summary>The giant whom the camera takes in with the one it follows. He is seen half through while he hides him, and never less.</summary>
    public SceneObject? Foe;

    public float Near = 0.3f;
    public float Far = 1000;

    [Saved] float depth;

    /// <summary>One bit for each layer that the camera draws.</summary>
    public int Layers = -1;

    /// <summary>Left, bottom, width and height of its picture as shares of the screen.</summary>
    public Vector4 Viewport = new(0, 0, 1, 1);

    /// <summary>The main camera is the first running one that is marked so.</summary>
    public bool IsMain;

    readonly List<Renderer> seen = [];
    ViewVolume volume;

    public static Camera? Main => Find(static (camera, _) => camera.IsMain, 0);

    /// <summary>The camera that draws a layer.</summary>
    public static Camera? Of(int layer) => Find(static (camera, layer) => SceneLayer.IsIn(camera.Layers, layer), layer);

    /// <summary>A camera with a greater depth draws over those with a smaller one.</summary>
    public float Depth
    {
        get => depth;
        set
        {
            if (depth == value) return;
            depth = value;
            if (!IsRunning) return;
            Stage.Remove(this);
            Stage.Add(this);
        }
    }

    /// <summary>What the camera saw when the frame was about to be drawn, in no order.</summary>
    public IReadOnlyList<Renderer> Seen => seen;

    static Camera? Find(Func<Camera, int, bool> isRight, int layer)
    {
        foreach (var camera in Stage.Cameras)
            if (isRight(camera, layer)) return camera;
        return null;
    }

    protected override void Enabled() => Stage.Add(this);

    protected override void Disabled() => Stage.Remove(this);

    float Aspect => App.ScreenSize.X * Viewport.Z / (App.ScreenSize.Y * Viewport.W);

    /// <summary>
    /// Half the height of an orthographic view, in metres: on a screen that is higher than usual it shows more, so that a unit of the interface stays
    /// a logical pixel.
    /// </summary>
    float FlatHeight => Size * App.ScreenSize.Y / Application.LogicalHeight;

    /// <summary>Turns points relative to the camera's position into its own space: x right, y up, z ahead.</summary>
    public Matrix4x4 ViewRotation => Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Direction));

    /// <summary>The rotation of the camera's picture.</summary>
    public Quaternion Direction => IsOrthographic || Rise == 0 ? Object.Rotation : Object.Rotation * Geometry.Rotation(-Rise, 0, 0);

    public Matrix4x4 View => Matrix4x4.CreateTranslation(-Object.Position) * ViewRotation;

    /// <summary>The matrix of the view: left-handed, with depth from 0 at the near plane to 1 at the far one.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            if (IsOrthographic) return Matrix4x4.CreateOrthographicLeftHanded(FlatHeight * 2 * Aspect, FlatHeight * 2, Near, Far);
            var half = HalfView(Near);
            return Matrix4x4.CreatePerspectiveLeftHanded(half.X * 2, half.Y * 2, Near, Far);
        }
    }

    public Vector3 ToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point - Object.Position, ViewRotation);
        var half = HalfView(seen.Z);
        return new(0.5f + seen.X / (2 * half.X), 0.5f + seen.Y / (2 * half.Y), seen.Z);
    }

    public Vector3 FromViewport(Vector3 viewport)
    {
        var half = HalfView(viewport.Z);
        var seen = new Vector3((viewport.X - 0.5f) * 2 * half.X, (viewport.Y - 0.5f) * 2 * half.Y, viewport.Z);
        return Object.Position + Direction.Rotate(seen);
    }

    public Vector3 FromScreen(Vector2 point, float distance = 0)
    {
        var share = point / App.ScreenSize;
        return FromViewport(new((share.X - Viewport.X) / Viewport.Z, (share.Y - Viewport.Y) / Viewport.W, distance));
    }

    /// <summary>The ray that leaves the near plane at a point of the screen.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var start = FromScreen(point, Near);
        return new(start, IsOrthographic ? Object.Forward : (start - Object.Position).Normalized());
    }

    /// <summary>The direction in which a point is seen that is given relative to the camera's place.</summary>
    internal Vector3 DirectionTo(Vector3 point) => IsOrthographic ? Object.Forward : point;

    /// <summary>The height of what is seen at a distance, in metres.</summary>
    public float HeightAt(float distance) => HalfView(distance).Y * 2;

    /// <summary>Half the width and height of what is seen at a distance.</summary>
    Vector2 HalfView(float distance)
    {
        var height = IsOrthographic ? FlatHeight : MathF.Tan(FieldOfView * MathF.PI / 360) * distance;
        if (height == 0) height = float.Epsilon;
        return new(height * Aspect, height);
    }

    internal void BeginLook()
    {
        seen.Clear();
        volume = new(Object.Position, Direction, HalfView(1), IsOrthographic, Near, Far);
    }

    /// <summary>Whether the shadow of a box may be seen that is thrown as far as a way leads.</summary>
    public bool SeesShadow(in Bounds bounds, Vector3 way) => volume.Meets(bounds, way);

    internal void Look(Renderer renderer, in Bounds bounds)
    {
        if (renderer.IsLeftOut || !volume.Meets(bounds)) return;
        var share = ShareOf(bounds);
        if (share < Tiny) return;
        seen.Add(renderer);
        renderer.See(share < Small);
    }

    /// <summary>Shares of the picture's height: about a pixel, and a size that nobody looks at closely.</summary>
    const float Tiny = 1.5f / Application.LogicalHeight, Small = 0.08f;

    float ShareOf(in Bounds bounds) => IsOrthographic ? 1 : bounds.Size.Length() / HeightAt(Vector3.Distance(bounds.Center, Object.Position));
}
