namespace Vantor.Game;

/// <summary>A switch for a part of the game, with the numbers that go with it.</summary>
[Table("CONTENTS_ACTIVE_INFO", 9, FirstKey = 0)]
public partial struct CONTENTS_DATA
{
    public const int DefaultCharacterSlots = 6;

    public int mIndex;
    public bool mActive;
    public string mDetailType;
    [Column(5)] public List<int> mScales;
    [Column(7)] public List<int> mOptions;

    /// <summary>Whether the level event runs on the chosen server.</summary>
    public readonly bool CheckIsLevelAchieve() =>
        mIndex == S14_CONTENTS_KEY.CONTENTS_KEY_10 && mActive && !mScales.Contains(S01_GLOBAL_OBJECT.Instance.SelectRealServerNumber);

    /// <summary>Whether the chosen server does not tell about extra finds.</summary>
    public readonly bool CheckPreventExtraOptainUI() =>
        mIndex == S14_CONTENTS_KEY.CONTENTS_KEY_106 && mScales.Contains(S01_GLOBAL_OBJECT.Instance.SelectRealServerNumber);

    /// <summary>What the event brings somebody there, in percent of what there is without it; 0 when it brings him nothing.</summary>
    public readonly int GetEventRate(int level, int zone)
    {
        if (!mActive) return 0;
        var met = mDetailType == "level" ? mOptions.FindIndex(limit => level < limit) : mOptions.IndexOf(zone);
        return met < 0 ? 0 : mScales is [var only] ? only : mScales.ElementAtOrDefault(met);
    }

    /// <summary>How many characters an account can have.</summary>
    public readonly int GetMaxCharacter() => Slots(mScales);

    /// <summary>How many characters the character screen shows.</summary>
    public readonly int GetMaxShowCharacter() => Slots(mOptions);

    readonly int Slots(List<int> numbers) =>
        mIndex == S14_CONTENTS_KEY.CONTENTS_KEY_24 && numbers is [var slots, ..] ? slots : DefaultCharacterSlots;
}
