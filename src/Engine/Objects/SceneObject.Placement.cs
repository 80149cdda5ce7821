using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>Where the object stands, by its own values and in the world. Setting an equal value costs nothing.</summary>
public sealed partial class SceneObject
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;

    Placement world;
    bool isMoved = true;                 // "world" is out of date, here and in everything below

    /// <summary>The panel that draws what is here and below. It is told of each move within it.</summary>
    internal Panel? Panel { get; set; }

    /// <summary>The latest of the colliders on the object, which are told of each move.</summary>
    internal Collider? Collider { get; set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value || IsDestroyed) return;
            localPosition = value;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value || IsDestroyed) return;
            localRotation = value;
            Moved();
        }
    }

    /// <summary>The object's own scale. It may differ by axis and be negative: a mirrored widget.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value || IsDestroyed) return;
            localScale = value;
            Moved();
        }
    }

    /// <summary>Pitch, yaw and roll of the object in degrees; they read back from 0 up to 360.</summary>
    public Vector3 LocalAngles
    {
        get => localRotation.Angles();
        set => LocalRotation = Geometry.Rotation(value);
    }

    public Vector3 Position
    {
        get => World.Position;
        set => LocalPosition = Parent is null ? value : Parent.World.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Angles
    {
        get => Rotation.Angles();
        set => Rotation = Geometry.Rotation(value);
    }

    /// <summary>The scale of the object and of all above it, exact while none of them is turned against another.</summary>
    public Vector3 Scale
    {
        get => Parent is null ? localScale : Parent.Scale * localScale;
        set
        {
            var above = Parent?.Scale ?? Vector3.One;
            LocalScale = new(Share(value.X, above.X), Share(value.Y, above.Y), Share(value.Z, above.Z));

            static float Share(float wanted, float given) => given == 0 ? 0 : wanted / given;
        }
    }

    public Vector3 Forward => Rotation.Rotate(Vector3.UnitZ);
    public Vector3 Right => Rotation.Rotate(Vector3.UnitX);
    public Vector3 Up => Rotation.Rotate(Vector3.UnitY);

    /// <summary>Turns a point of the object's own space into one of the world.</summary>
    public Vector3 ToWorld(Vector3 local) => World.Point(local);

    public Vector3 ToLocal(Vector3 point) => World.ToLocal(point);

    /// <summary>The object's own space seen from the world.</summary>
    public Matrix4x4 WorldMatrix => World.Matrix;

    /// <summary>The object's own space seen from another object's position: exact even where the world's numbers are large.</summary>
    public Matrix4x4 MatrixAround(SceneObject origin) => World.MatrixAround(origin.World);

    public void LookAt(Vector3 point) => Rotation = Geometry.Look(point - Position);

    /// <summary>Sets all three local values at once, as a clip does for each bone.</summary>
    public void SetLocal(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        if (localPosition == position && localRotation == rotation && localScale == scale) return;
        if (IsDestroyed) return;
        (localPosition, localRotation, localScale) = (position, rotation, scale);
        Moved();
    }

    internal ref readonly Placement World
    {
        get
        {
            if (isMoved) Settle();
            return ref world;
        }
    }

    void Settle()
    {
        ref readonly var above = ref Placement.Origin;
        if (Parent is not null) above = ref Parent.World;
        world = above.Child(localPosition, localRotation, localScale);
        isMoved = false;
    }

    void Moved()
    {
        Panel?.Take(this);
        MarkMoved();
    }

    void MarkMoved()
    {
        if (isMoved) return;                 // then everything below is marked already
        isMoved = true;
        Collider?.Moved();
        foreach (var child in CollectionsMarshal.AsSpan(children)) child.MarkMoved();
    }
}
