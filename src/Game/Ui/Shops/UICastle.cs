namespace Vantor.Game;

/// <summary>The window of those who hold a castle. What it shows is made when it is first opened.</summary>
public sealed class UICastle : UIObj
{
    public SceneObject? m_Block;
    public UICastleInfo? mCastleInfo;

    protected override void Enabled() => Listen(BCMsgID.UI_DEAD, DeActivateUI);

    public override void ActivateUI()
    {
        setactivate(true);
        mCastleInfo ??= Load("UICastleInfo")?.Get<UICastleInfo>();
        mCastleInfo?.ActivateUI(0);
    }

    /// <summary>A new copy of a layout, within this window.</summary>
    public SceneObject? Load(string objName)
    {
        if (AssetLoad.CreateUIPrefabLoad(objName) is not { } made) return null;
        VynGlue.AttachChild(made, Object);
        return made;
    }

    public override void DeActivateUI()
    {
        setactivate(false);
        base.DeActivateUI();
    }

    public void BlockCastle(bool isActive) => m_Block?.IsActive = isActive;

    public void _Update() => mCastleInfo?._Update();
}
