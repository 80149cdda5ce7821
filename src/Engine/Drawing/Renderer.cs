namespace Vantor.Engine;

/// <summary>A component that the window draws: what all kinds of them have in common.</summary>
public abstract class Renderer : Component
{
    /// <summary>Shared materials, one for each part of the mesh. Entries may be missing.</summary>
    public List<Material?> Materials = [];

    public bool CastsShadow = true;
    public bool ReceivesShadow = true;

    /// <summary>Whether no camera sees the renderer, though its shadow is seen.</summary>
    public bool IsLeftOut;

    /// <summary>How brightly the renderer flares up, its edges first, whatever light falls on it: from 0 to 1.</summary>
    public float Flare;

    /// <summary>Among see-through things a greater order is drawn later, whatever their distance.</summary>
    public int SortingOrder;

    /// <summary>Names the group that the order counts in. The world is one group; panels name theirs.</summary>
    public string SortingLayer = "";

    /// <summary>Which of the scene's light maps lies on it; -1 for none.</summary>
    public int LightMap = -1;

    /// <summary>Scale x and y, then offset x and y, of its place on the light map.</summary>
    public Vector4 LightMapPlace = new(1, 1, 0, 0);

    bool hasOwnMaterial;

    /// <summary>The first material. Setting it leaves those of further parts alone.</summary>
    public Material? Material
    {
        get => Materials.Count > 0 ? Materials[0] : null;
        set
        {
            hasOwnMaterial = false;
            if (Materials.Count > 0) Materials[0] = value;
            else Materials.Add(value);
        }
    }

    /// <summary>The first material, as a copy that belongs to this renderer alone from now on.</summary>
    public Material? OwnMaterial
    {
        get
        {
            if (!hasOwnMaterial && Material is { } shared)
            {
                Material = shared.Copy();
                hasOwnMaterial = true;
            }
            return Material;
        }
    }

    /// <summary>Whether a camera saw the renderer in the last frame. One that just appeared counts as seen.</summary>
    public bool IsVisible => IsRunning && LastSeen >= Clock.Frame - 1;

    /// <summary>The box around what is drawn, in the world; empty while there is nothing to draw.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>The number of the last frame in which a camera saw the renderer.</summary>
    internal long LastSeen { get; private set; }

    /// <summary>The object that the renderer moves with: clips that move it hear that it was seen.</summary>
    private protected virtual SceneObject? Anchor => Object;

    (SceneObject? Anchor, SceneObject? Parent) knownAnchor;
    ClipPlayer? mover;

    /// <summary>Called by each camera that sees it, just before drawing.</summary>
    internal void See(bool isSmall)
    {
        LastSeen = Clock.Frame;
        var anchor = Anchor;
        if (knownAnchor != (anchor, anchor?.Parent))
        {
            knownAnchor = (anchor, anchor?.Parent);
            mover = anchor?.GetAbove<ClipPlayer>();
        }
        mover?.See(isSmall);
    }

    internal int StagePlace { get; set; }

    protected override void Enabled()
    {
        LastSeen = Clock.Frame;
        Stage.Add(this);
    }

    protected override void Disabled() => Stage.Remove(this);
}
