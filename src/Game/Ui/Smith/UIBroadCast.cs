using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Lies over the details of a box and opens it before the player's eyes, once the server has said what was in it.</summary>
public sealed class UIBroadCast : Component
{
    const int Reliquary = 2079, Opening = 434, None = -1;

    public SceneObject? rootObj;
    public ClipPlayer? playAnim;
    public SceneObject?[] initDisableObjs = [];

    /// <summary>The number of the box that this is for.</summary>
    public int itemKey;

    int optainInvenIndex = None, usedItemIndex;
    ITEM_FACTOR itemFactor;

    static UIEquiment_new? Equipment => UIController.Screen<UICharacterPanel>()?.Equipment;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_ADDED_GACHA_ITEM_NOTICE_INVEN_INFO, GetItemInfo);
        itemFactor.Initialize();
        (optainInvenIndex, usedItemIndex) = (None, 0);
        foreach (var hidden in initDisableObjs) hidden?.Hide();
        StartRoutine(WaitClosed());
    }

    protected override void Disabled() => StopRoutines();

    /// <summary>Shows the box closed, by a clip that stands still at its beginning.</summary>
    IEnumerator<Wait> WaitClosed()
    {
        yield return Wait.Frame;
        playAnim?.Play();
        if (playAnim?[playAnim.DefaultClip?.Name] is { } clip) (clip.NormalizedTime, clip.Speed) = (0.001f, 0);
    }

    public void GetItemInfo(ITEM_FACTOR itemIfno, int invenIndex, int usedItemIndex)
    {
        (itemFactor, optainInvenIndex) = (itemIfno.Kept(), invenIndex);
        AnimPlay(usedItemIndex);
    }

    public void AnimPlay(int useItemIndex)
    {
        if (useItemIndex != itemKey) return;
        usedItemIndex = useItemIndex;
        if (useItemIndex == Reliquary) S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Opening);
        StopRoutines();
        if (playAnim?[playAnim.DefaultClip?.Name] is { } clip) clip.Speed = 1;
        playAnim?.Play();
    }

    /// <summary>Called when the clip has ended: the details show what was in the box.</summary>
    public void AnimFinish()
    {
        if (usedItemIndex != itemKey || itemKey != Reliquary) return;
        usedItemIndex = 0;
        rootObj?.Hide();
        Equipment?.OnSelectInvenItem(None, None, optainInvenIndex);
        Check_T_NEWS(2, itemFactor);
    }

    public void OnClickUseSelectInvenItem() => Equipment?.equipmentItemInfo?.OnClickBtn_Use();
}
