namespace Vantor.Game;

/// <summary>Something that flies from one who shoots to whom he means.</summary>
public sealed partial class BulletObject : Component
{
    public bool mValidState;

    public bool Initialize()
    {
        mValidState = false;
        return true;
    }

    public void Set(int tMasterClientIndex, int tMasterObjectSort, int tMasterObjectServerIndex, int tMasterObjectUniqueNumber,
        in G_ACTION_INFO tG_ACTION_INFO) { }

    public void Logic(float tTime) { }

    public void Off() => mValidState = false;
}
