namespace Vantor.Game;

/// <summary>One bundle that the content server offers.</summary>
public sealed class VynBundleInfo
{
    public string BundleName = "";
    public UInt128 BundleHash;
    public long BundleSize;                          // bytes; 0 when the server does not tell
    public bool Cached;                              // this version was downloaded before
}
