namespace Vantor.Engine;

/// <summary>A component that the window draws: what all kinds of them have in common.</summary>
public abstract class Renderer : Component
{
    /// <summary>Shared materials, one for each part of the mesh. Entries may be missing.</summary>
    public List<Material?> Materials = [];

    public bool CastsShadow = true;
    public bool ReceivesShadow = true;

    /// <summary>Among renderers without depth between them, a greater order is drawn later.</summary>
    public int SortingOrder;

    public string SortingLayer = "";

    /// <summary>Which of the scene's light maps lies on it; -1 for none.</summary>
    public int LightMap = -1;

    /// <summary>Scale x and y, then offset x and y, of its place on the light map.</summary>
    public Vector4 LightMapPlace = new(1, 1, 0, 0);

    /// <summary>Whether a camera drew it in the last frame.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>The first material, as a copy that belongs to this renderer alone from now on.</summary>
    public Material? OwnMaterial
    {
        get
        {
            if (!hasOwnMaterial && Materials.Count > 0 && Materials[0] is { } shared)
            {
                Materials[0] = shared.Copy();
                hasOwnMaterial = true;
            }
            return Materials.Count > 0 ? Materials[0] : null;
        }
    }

    bool hasOwnMaterial;

    /// <summary>The box around it in the world.</summary>
    public abstract Bounds WorldBounds { get; }
}
