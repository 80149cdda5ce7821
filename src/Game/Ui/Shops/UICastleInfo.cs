namespace Vantor.Game;

/// <summary>The tabs of a castle's window. The first one is its shop.</summary>
public sealed class UICastleInfo : Component
{
    const int ShopTab = 0, NoTab = -1;

    public List<SceneObject?> m_Views = [];

    /// <summary>The marks of the chosen tab.</summary>
    public List<SceneObject?> m_FrontTaps = [];

    UICastleShop? mShop;
    int mTapIndex = NoTab;

    protected override void Enabled() => Listen(BCMsgID.UI_CASTLE_UPDATE, _Update);

    /// <summary>Forgets the tab, so that the next opening chooses one anew, and fills it.</summary>
    protected override void Disabled() => mTapIndex = NoTab;

    public void Initialize(UICastle castle) { }

    public void ActivateUI(int tapIndex)
    {
        Object.Show();
        SelectTab(tapIndex);
    }

    /// <param name="tab">Stands among the other tabs at its number.</param>
    public void OnClick_Tap(SceneObject tab) => SelectTab(tab.Parent!.Children.TakeWhile(other => other != tab).Count());

    public void SelectTab(int tapIndex)
    {
        if (tapIndex == mTapIndex) return;
        for (var i = 0; i < m_Views.Count; i++) m_Views[i]?.IsActive = i == tapIndex;
        for (var i = 0; i < m_FrontTaps.Count; i++) m_FrontTaps[i]?.IsActive = i == tapIndex;
        mTapIndex = tapIndex;
        _Update();
    }

    public void _Update()
    {
        if (mTapIndex != ShopTab) return;
        mShop ??= m_Views.FirstOrDefault()?.Get<UICastleShop>();
        mShop?.Initialize();
        mShop?.Open();
    }
}
