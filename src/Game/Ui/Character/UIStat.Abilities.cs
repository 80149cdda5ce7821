/*
 * Writes the character's abilities, name, tribe and guild into the labels of the page. Abilities,
 * Captions, Values and Previews run in parallel: one index means the same ability in all four, so
 * an entry added or moved in one must be added or moved in the others. updateAvatarAbilibyInfo
 * runs each formula on the stored character and again on tempInfo, which carries the points not
 * saved yet, and shows the difference as a preview. A second formula that leaves out skills gives
 * the share of a running buff.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Who the character is and what it can do, with what points that are not saved yet would add, and what skills add for a while.</summary>
public sealed partial class UIStat
{
    /// <summary>
    /// The methods of Tables are put into the list directly, so their parameters must match this
    /// signature, ref included.
    /// </summary>
    delegate int Formula(ref G_AVATAR_INFO avatar, ref G_OBJECT_FOR_AVATAR seen);

    /// <param name="Unaided">The same without the help of skills; null where skills don't help.</param>
    readonly record struct Ability([TextId] int Text, Formula Worth, Formula? Unaided = null, bool IsPercentage = false);

    /// <summary>
    /// The abilities in the order of the page: life and mana, then the seven that skills strengthen, in the order of the buffs from 1 on.
    /// They are made when the page shows them: where layouts are only read, there are no tables.
    /// </summary>
    Ability[] Abilities => field ??=
    [
        new(100102, Tables.GET_LIFE_WITH_MY_CHARACTER),
        new(100103, Tables.GET_MANA_WITH_MY_CHARACTER),
        new(100150, Tables.GET_ATTACK_POWER_WITH_MY_CHARACTER, Tables.GET_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf),
        new(100151, Tables.GET_DEFENSE_POWER_WITH_MY_CHARACTER, Tables.GET_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf),
        new(100124, Tables.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER, Tables.GET_ATTACK_SUCCESS_WITH_MY_CHARACTER_NoneBuf),
        new(100152, Tables.GET_ATTACK_BLOCK_WITH_MY_CHARACTER, Tables.GET_ATTACK_BLOCK_WITH_MY_CHARACTER_NoneBuf),
        new(100153, Tables.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER, Tables.GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf),
        new(100154, Tables.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER, Tables.GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf),
        new(100155, Tables.GET_CRITICAL_WITH_MY_CHARACTER, Tables.GET_CRITICAL_WITH_MY_CHARACTER_NoneBuf, IsPercentage: true),
    ];

    /// <summary>
    /// These tie the two orders together: the ability at index 2 belongs to buff 1, and each later
    /// one to the next buff. Another ability put before the attack power moves AbilityOfFirstBuff
    /// too.
    /// </summary>
    const int FirstBuff = 1, AbilityOfFirstBuff = 2;

    static readonly Color previewColor = Color.FromBytes(86, 255, 126);

    public Label? LBTribeText, LBGuildText, LBTitleText;
    public Sprite? TribeBG, Symbol;
    public Label? LBLevel, LBCharNickName, LBTribeName, LBGuildName, LBTitle;

    public Label? LBStaminaText, LBEffortText, LBAttackText, LBDefenceText, LBAttackSuccessText, LBAttackDodgeText, LBElementAtkPowerText,
        LBElementDefenceText, LBCriticalText, LBCowText;

    public Label? LBStaminaValue, LBEffortValue, LBAttackValue, LBDefenceValue, LBAttackSuccessValue, LBAttackDodgeValue, LBElementAtkPowerValue,
        LBElementDefenceValue, LBCriticalValue, LBCowValue, LBGuildPoint;

    public Label? PreviewNext_VITALITY_Value, PreviewNext_MANA_Value, PreviewNext_ATTACK_Value, PreviewNext_DEFENCE_Value,
        PreviewNext_ATTACKSUCCESS_Value, PreviewNext_ATTACKBLOCK_Value, PreviewNext_ELEMENTATTACK_Value, PreviewNext_ELEMENTDEFFENCE_Value,
        PreviewNext_CRITICAL_Value;

    public Label? PvPValue;

    /// <summary>Texts that say how many elixirs the character has drunk for good.</summary>
    public Label? Vitality_Drug, Mana_Drug, Strengh_Drug, Dex_Drug;

    /// <summary>
    /// This and the two lists below are built at each read from the fields as they are then, in the
    /// order of Abilities.
    /// </summary>
    Label?[] Captions => [LBStaminaText, LBEffortText, LBAttackText, LBDefenceText, LBAttackSuccessText, LBAttackDodgeText, LBElementAtkPowerText,
        LBElementDefenceText, LBCriticalText];

    Label?[] Values =>
        [LBStaminaValue, LBEffortValue, LBAttackValue, LBDefenceValue, LBAttackSuccessValue, LBAttackDodgeValue, LBElementAtkPowerValue,
        LBElementDefenceValue, LBCriticalValue];

    Label?[] Previews => [PreviewNext_VITALITY_Value, PreviewNext_MANA_Value, PreviewNext_ATTACK_Value, PreviewNext_DEFENCE_Value,
        PreviewNext_ATTACKSUCCESS_Value, PreviewNext_ATTACKBLOCK_Value, PreviewNext_ELEMENTATTACK_Value, PreviewNext_ELEMENTDEFFENCE_Value,
        PreviewNext_CRITICAL_Value];

    /// <summary>The character as the zone shows it, with its buffs.</summary>
    static ref G_OBJECT_FOR_AVATAR Seen
    {
        // The first player in the zone is taken as the own character. Without a manager, or with
        // an empty list or an empty first place, the global record stands in. It returns a
        // reference, because the formulas take their argument by ref.
        get
        {
            if (InGameManager.Instance?.Players is [{ } own, ..]) return ref own.AvatarInfo;
            return ref Global.mG_OBJECT_FOR_AVATAR;
        }
    }

    void WriteCaptions()
    {
        Write(LBStatDivisionText, 100141);
        Write(LBVitalityText, 100142);
        Write(LBManaText, 100143);
        Write(LBStreghText, 100144);
        Write(LBDexText, 100145);
        Write(LBStatPointText, 100146);
        setSaveStatPointLabel();
        Write(LBTribeText, 100148);
        Write(LBGuildText, 100104);
        Write(LBTitleText, 100149);
        Write(LBCowText, 10504);
        for (var i = 0; i < Abilities.Length; i++) Write(Captions[i], Abilities[i].Text);
    }

    static void Write(Label? label, [TextId] int text) => SET_LABEL(label, VynStringTable.Get(text), Color.White);

    public void setSaveStatPointLabel() => Write(LBStatSaveText, 100147);

    void ShowAbilities()
    {
        ref var stored = ref CurrentAvatar;
        SET_LABEL(LBCowValue, $"{stored.mOutlawPoint:n0}", Color.White);
        SET_LABEL(LBGuildPoint, $"{stored.mContributionPoint:n0}", Color.White);
        SET_LABEL(PvPValue, $"{stored.mKillPlayerPoint[0]}/{stored.mKillPlayerPoint[1]}", Color.White);
        updateAvatarAbilibyInfo();
        ShowElixirs(Vitality_Drug, stored.mLifePotion);
        ShowElixirs(Mana_Drug, stored.mManaPotion);
        ShowElixirs(Strengh_Drug, stored.mStrengthPotion);
        ShowElixirs(Dex_Drug, stored.mWisdomPotion);
    }

    /// <summary>
    /// A count of 0 hides the text.
    /// </summary>
    static void ShowElixirs(Label? label, int count) => SetSkillOptionData_FixColor(label, VynStringTable.Get(12114, count), isActive: count > 0);

    /// <summary>Shows the abilities as they are, and what points that are not saved yet would add.</summary>
    void updateAvatarAbilibyInfo()
    {
        ref var stored = ref CurrentAvatar;
        ref var seen = ref Seen;
        for (var i = 0; i < Abilities.Length; i++)
        {
            // Both calls get the same seen character, so the gain comes only from the difference
            // between tempInfo and the stored one. If the formula gives 1,200 and 1,250, the
            // preview reads (+50); with no difference it is hidden.
            var (ability, worth) = (Abilities[i], Abilities[i].Worth(ref stored, ref seen));
            var gain = ability.Worth(ref tempInfo, ref seen) - worth;
            SetSkillOptionData(Previews[i], $"(+{Written(ability, gain)})", isActive: gain != 0, previewColor);

            // Index 2 gives buff 1 and index 8 gives buff 7. Life and mana give -1 and 0, which
            // are no buffs of this list.
            var buff = i - AbilityOfFirstBuff + FirstBuff;
            // The order of the tests matters: life and mana have no Unaided, so the test ends
            // before their buff number is used as an index, where -1 would throw. The "is var"
            // part is true for whatever it gets and only names the array. A buff counts when its
            // first value is not 0 and its second is at least 1.
            var isHelped = UIInGame.Instance is not null && ability.Unaided is not null && seen.mSkillBuffInfo is var buffs
                && buffs[buff, 0] != 0 && buffs[buff, 1] >= 1;
            // A helped value is yellow and names the share of skills: 500 with them and 420
            // without gives 500 (+80). The total already contains that share.
            if (isHelped)
                SET_LABEL(Values[i], $"{Written(ability, worth)} (+{Written(ability, worth - ability.Unaided!(ref stored, ref seen))})",
                    PopupKind.Yellow);
            else SET_LABEL(Values[i], Written(ability, worth), Color.White);
        }
    }

    /// <summary>
    /// Worths, gains and the shares of skills all go through here, so a percentage is written the
    /// same way in each.
    /// </summary>
    static string Written(in Ability ability, int worth) => ability.IsPercentage ? GetPercentStat(worth) : $"{worth:n0}";

    void ShowCharacter()
    {
        ref var stored = ref CurrentAvatar;
        SET_LABEL(LBLevel, $"{GetCharLv(CURR_AVATAR_INDEX)}{GetAvatarLevelDesc(stored.mLevel)}", PopupKind.Yellow);
        // Names are escaped because labels read marks in square brackets, such as colours, as
        // formatting.
        SET_LABEL(LBCharNickName, Label.Escape(stored.mAvatarName), Color.White);
        setCharGuildData();
        SetSkillOptionData(LBTitle, Label.Escape(stored.mGuildMemberCallName), isActive: stored.mGuildMemberCallName != "", Color.White);
    }

    /// <summary>
    /// Sets the flag by tribe and the symbol by guild. Without a guild the symbol is the tribe's,
    /// and its colour goes back to white, since a guild shown before may have tinted it.
    /// </summary>
    public void setCharGuildData()
    {
        ref var stored = ref CurrentAvatar;
        // A missing guild name becomes an empty one here, so the tests below need to ask only for
        // that.
        var (tribe, guild) = (stored.GetTribe_Look(), stored.mGuildName ?? "");
        // Tribes other than 2, 3 and 4 share the last case, here and for the flag; a new tribe
        // needs an entry in both.
        SET_LABEL(LBTribeName, VynStringTable.Get(tribe switch { 2 => 100055, 3 => 100057, 4 => 12192, _ => 100053 }), Color.White);
        TribeBG?.SpriteName = tribe switch { 2 => "UI_IMG_FLAG_PURPLE", 3 => "UI_IMG_FLAG_RED", 4 => "UI_IMG_FLAG_GREEN", _ => "UI_IMG_FLAG_BLUE" };
        Symbol?.SpriteName = guild == "" ? Get_TribeSpriteName(tribe) : Get_GuildIconSpriteName(stored.mGuildMarkSort);
        Symbol?.Color = guild == "" ? Color.White : Get_GuildColor(stored.mGuildMarkColor);
        SetSkillOptionData(LBGuildName, Label.Escape(guild), isActive: guild != "", Color.White);
    }

    public void setCharGuildRole() { }
}
