namespace Vantor.Game;

/// <summary>Content that was loaded once and is used by every scene after it.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    public Dictionary<string, Bundle> New_AssetBundles = [];
    public SceneObject?[] mUI_ATLAS = new SceneObject?[UI_ATLAS_LEGNTH];
    public Dictionary<int, Texture> mMap_Textures = [];          // by zone
    public Texture? loadingTexture;                              // backdrop of the loading scene, and of the first moments after it
}
