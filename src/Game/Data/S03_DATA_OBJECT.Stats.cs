/*
 * Works out a character's stats on request from its two records and the game tables. Each stat
 * method builds a new CharacterStats over this object and both records, then asks it for one
 * value; the arithmetic lives there. No result is kept in this class, so a later call works from
 * the records as they are by then. The rest turns plain numbers into others: a sin set state into
 * 0 to 4, where 5 becomes 0, and a level into a weight or a bounded level. Level 120, for
 * instance, weighs 143 + 6 * 7 = 185.
 */
namespace Vantor.Game;

/// <summary>What a character has of each stat: with its buffs, without them, and all in one number.</summary>
public sealed partial class S03_DATA_OBJECT
{
    // Of each pair of records, the first is the character as its owner knows it, the second as the zone shows it.

    public int GET_LIFE_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).Life();

    /// <summary>
    /// Life and mana come in this one form only; there is no NoneBuf method for either.
    /// </summary>
    public int GET_MANA_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).Mana();

    /// <summary>
    /// Both records must belong to the same character, because nothing here compares them. They are
    /// passed on by ref, so CharacterStats works on the caller's own records.
    /// </summary>
    public int GET_ATTACK_POWER_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).AttackPower();

    public int GET_DEFENSE_POWER_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).Defense();

    public int GET_ATTACK_SUCCESS_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).AttackSuccess();

    /// <summary>
    /// Attack block has its own calculation, apart from defense; the item tables call the matching
    /// stat evasion.
    /// </summary>
    public int GET_ATTACK_BLOCK_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).AttackBlock();

    public int GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).ElementAttack();

    public int GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).ElementDefense();

    /// <summary>Critical hits in tenths of a percent.</summary>
    public int GET_CRITICAL_WITH_MY_CHARACTER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).Critical();

    /// <summary>
    /// The NoneBuf methods take the same records but call the Plain members of CharacterStats. They
    /// cover seven stats: attack power, defense, attack success, attack block, both element stats
    /// and critical. A stat added with buffs needs its Plain partner added here too if callers are
    /// to compare the two.
    /// </summary>
    public int GET_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).PlainAttackPower();

    public int GET_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).PlainDefense();

    public int GET_ATTACK_SUCCESS_WITH_MY_CHARACTER_NoneBuf(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).PlainAttackSuccess();

    public int GET_ATTACK_BLOCK_WITH_MY_CHARACTER_NoneBuf(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).PlainAttackBlock();

    public int GET_ELEMENT_ATTACK_POWER_WITH_MY_CHARACTER_NoneBuf(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).PlainElementAttack();

    public int GET_ELEMENT_DEFENSE_POWER_WITH_MY_CHARACTER_NoneBuf(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).PlainElementDefense();

    /// <summary>Critical hits in tenths of a percent, without buffs.</summary>
    public int GET_CRITICAL_WITH_MY_CHARACTER_NoneBuf(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).PlainCritical();

    /// <summary>
    /// Gives one number for the whole character. It is built from the same two records as the
    /// single stats, so it can be asked for alone, without calling the others first.
    /// </summary>
    public int GET_CHARACTER_FIGHTING_POWER(ref G_AVATAR_INFO tG_AVATAR_INFO, ref G_OBJECT_FOR_AVATAR tG_OBJECT_FOR_AVATAR) =>
        new CharacterStats(this, ref tG_AVATAR_INFO, ref tG_OBJECT_FOR_AVATAR).FightingPower();

    /// <summary>The set of sin items that counts for the stats, from 0 to 4: states 6 to 9 are as good as 1 to 4.</summary>
    public int GetSinItemSetState(ref G_AVATAR_INFO tG_AVATAR_INFO) => UtilitySetting.Get_SinSetState(ref tG_AVATAR_INFO) % 5;

    /// <summary>A number for the character's level. Later levels weigh more. The table ends at 169: above it everybody begins anew.</summary>
    public int GET_CHARACTER_FIGHT_LEVEL(int tCharacterLevel) => tCharacterLevel switch
    {
        < 1 or >= 170 => 1,
        < 100 => tCharacterLevel,
        < 113 => 102 + 3 * (tCharacterLevel - 100),
        < 146 => 143 + 6 * (tCharacterLevel - 113),
        < 150 => 355 + 20 * (tCharacterLevel - 146),
        < 154 => 455 + 40 * (tCharacterLevel - 150),
        < 157 => 635 + 60 * (tCharacterLevel - 154),
        _ => 815,
    };

    /// <summary>
    /// Holds the level between 1 and MAX_KYUNG_LV, so 0 or a negative level counts as 1 and a level
    /// above the maximum counts as the maximum. This differs from GET_CHARACTER_FIGHT_LEVEL, which
    /// drops back to 1 from level 170 on, so the two cannot stand in for each other at high levels.
    /// </summary>
    public int GET_CHARACTER_ITEM_LEVEL(int tCharacterLevel) => Math.Clamp(tCharacterLevel, 1, S15_GAME_DEF.MAX_KYUNG_LV);
}
