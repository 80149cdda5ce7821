namespace Vantor.Game;

/// <summary>What a character has at a level without any equipment.</summary>
[Table("LEVEL_INFO", 11, FirstKey = 1, LastKey = S15_GAME_DEF.MAX_TAE_KYUNG_LV)]
public partial struct LEVEL_DATA
{
    public int mIndex;
    public int mLife;
    public int mMana;
    public int mAttackPower;
    public int mDefensePower;
    public int mAttackSuccess;
    public int mAttackBlock;
    public int mElementAttackPower;
    public int mElementDefensePower;
    public int mLevelUpExperience;
    public int mLevelUpSkillPoint;
}
