namespace Vantor.Game;

/// <summary>A character screen with all of the account's characters beside the shown one, and what there is to know about it.</summary>
public abstract class CharacterListUI : CharacterScreenUI
{
    const int TwoColumns = 6;                                    // shown slots that need both

    static readonly Vector3 upper = new(-171, 188, 0), lower = new(-171, -112, 0);

    public Label? CharLvLabel, CharNameLabel, CharHpLabel, CharAtkLabel, CharGuildLabel;
    public Sprite? CharTribeSpr;
    public Sprite?[] SPTribeLight = [];
    public Grid? slot1, slot2;
    public CharacterBtnUiInfo?[] CharacterBtnUiInfo = [];

    protected static bool HasTwoColumns => Global.MAX_SHOW_CHARACTER_SLOT_SIZE == TwoColumns;

    /// <summary>The buttons of the slots that this account shows.</summary>
    protected IEnumerable<CharacterBtnUiInfo?> ShownSlots =>
        CharacterBtnUiInfo.Take(Math.Min(Global.MAX_SHOW_CHARACTER_SLOT_SIZE, Global.mG_AVATAR_INFO.Length));

    protected ref G_AVATAR_INFO Shown => ref Global.mG_AVATAR_INFO[charAvatarSlotIndex];

    protected bool HasCharacter => (uint)charAvatarSlotIndex < Global.mG_AVATAR_INFO.Length;

    /// <summary>Tells who the shown character is, in its land.</summary>
    protected void ShowCharacter()
    {
        if (!HasCharacter) return;
        ref var avatar = ref Shown;
        UtilitySetting.SET_LABEL(CharLvLabel, UtilitySetting.LevelAndRank(avatar.mLevel), Color.Yellow);
        UtilitySetting.SET_LABEL(CharNameLabel, Label.Escape(avatar.mAvatarName), Color.White);
        UtilitySetting.SET_LABEL(CharHpLabel, $"{Tables.GET_LIFE_WITH_MY_CHARACTER(ref avatar, ref Global.mG_OBJECT_FOR_AVATAR)}", Color.White);
        UtilitySetting.SET_LABEL(CharAtkLabel, $"{Tables.GET_MANA_WITH_MY_CHARACTER(ref avatar, ref Global.mG_OBJECT_FOR_AVATAR)}", Color.White);
        UtilitySetting.SET_LABEL(CharGuildLabel, avatar.mGuildName is "" ? "-" : Label.Escape(avatar.mGuildName), Color.White);
        TribePictures.Show(avatar.GetTribe_Look(), CharTribeSpr, SPTribeLight);
        ShowLand(avatar.mTribe[0]);

        var slot = 0;
        foreach (var button in ShownSlots) button?.Show(slot, isSelected: slot++ == charAvatarSlotIndex);
    }

    /// <summary>Arranges the slots: six stand in two columns, fewer in one.</summary>
    protected void ArrangeSlots()
    {
        slot1?.Object.LocalPosition = HasTwoColumns ? upper : lower;
        slot1?.CellHeight = HasTwoColumns ? 100 : 110;
        slot1?.ArrangeSoon();
        slot2?.Object.LocalPosition = lower;
        slot2?.Object.IsActive = HasTwoColumns;
        slot2?.ArrangeSoon();
    }
}
