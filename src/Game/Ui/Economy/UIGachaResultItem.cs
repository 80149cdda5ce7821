/*
 * Takes one card from its fall to its turning. SetIcon fills the face and forgets the last turn,
 * DirectionAppear drops the card and then lets its back be touched, and ClickOpenCover turns it
 * once the owner's finishAnim is set. When the opening clip ends, a broadcast lets UIGacha count
 * the card.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A card with a find on its face. Its back already tells a great one by another glow.</summary>
public sealed class UIGachaResultItem : Component
{
    const int Turned = 411, GreatGrade = 4, FromBox = 2;

    public Sprite? ItemIcon, ItemBg;
    public Label? itemAmount, itemName;
    public ClipPlayer? ItemAnim;

    /// <summary>The effects that the clips show for a while.</summary>
    public SceneObject?[] Effects = [];

    /// <summary>The areas where the back can be touched.</summary>
    public BoxCollider?[] Covers = [];

    UIGachaResult? onwerObj;
    int ItemIndex, itemGrade = GreatGrade;
    bool isOpen;

    bool IsGreat => itemGrade == GreatGrade;

    public void Init(UIGachaResult owner) => onwerObj = owner;

    public void ResetEffect()
    {
        foreach (var effect in Effects) effect?.Hide();
    }

    public void ActiveCoverCol(bool isEnabled)
    {
        foreach (var cover in Covers) SET_ENABLE_BOXCOLLIDER(isEnabled, cover);
    }

    public void SetIcon(UIGacha.ItemInfo find)
    {
        ResetEffect();
        // Cards are used again for the next box; without this reset, a card turned once could not
        // be turned again.
        isOpen = false;
        if (find.ItemIndex < 1) return;
        var tables = S03_DATA_OBJECT.Instance;
        (ItemIndex, itemGrade) = (find.ItemIndex, GetItemGrade(find.ItemIndex));
        ItemLook.ShowIcon(ItemIcon, find.Atlas, tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(ItemIndex));
        // A costume gets the background of a great find whatever its own grade, while the clips
        // still follow itemGrade.
        if (ItemLook.KindOf(ItemIndex) == GlobalEnumList.E_ITEM_TYPE.E_COSTUME) SetCostumeGradeBgSpr(ItemBg, GreatGrade);
        else ItemBg?.SpriteName = GET_ITEM_GRADE_BG(ItemIndex);
        SET_LABEL_FIXCOLOR(itemAmount, $"{find.itemAmount}");
        SET_ACTIVE_GAMEOBJECT(!CHECK_IS_EQUIP_ITEM(ItemIndex), itemAmount);
        SET_LABEL_FIXCOLOR(itemName, tables.GET_NAME_WITH_ITEM_DATA(ItemIndex));
        ActiveCoverCol(false);
    }

    public void DirectionAppear()
    {
        ActiveCoverCol(false);
        StartRoutine(C_Appear());
    }

    /// <summary>Lets the card fall on the table, where it waits face down.</summary>
    IEnumerator<Wait> C_Appear()
    {
        yield return Wait.Seconds(Play(IsGreat ? "temp_gacha_carddown_2" : "temp_gacha_carddown_1"));
        Play(IsGreat ? "temp_gacha_card_closeidle_2" : "temp_gacha_card_closeidle_1");
        ActiveCoverCol(true);
        // The owner's AllItemOpen does nothing while this count is below 1, so a card must have
        // landed first.
        if (onwerObj is { } owner) owner.AppearItemCount++;
    }

    /// <returns>How many seconds the clip takes.</returns>
    float Play(string clip)
    {
        ItemAnim?.Stop();
        ItemAnim?.Play(clip);
        ItemAnim?.Sample();
        return ItemAnim?.LengthOf(clip) ?? 0;
    }

    public void ClickOpenCover()
    {
        // A touch before the owner is ready leaves isOpen false, so a later one still works.
        // Setting isOpen before the clip starts keeps a second touch from running C_Open again,
        // which would count the card twice in UIGacha.
        if (isOpen || onwerObj is not { finishAnim: true }) return;
        isOpen = true;
        if (Object.IsActiveInTree) StartRoutine(C_Open());
    }

    IEnumerator<Wait> C_Open()
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Turned);
        yield return Wait.Seconds(Play(IsGreat ? "temp_gacha_card_open_2" : "temp_gacha_card_open_1"));
        if (IsGreat)
        {
            Play("temp_gacha_card_openidle");
            S02_NETWORK_OBJECT.Instance.T_NEWS(FromBox, ItemIndex, 0, 0, 0);
        }
        ActiveCoverCol(false);
        BroadCastMessenger.Broadcast(BCMsgID.UI_GACHA_ITEM_OPEN);
    }
}
