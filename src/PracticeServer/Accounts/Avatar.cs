namespace Vantor.PracticeServer;

/// <summary>A character as it is kept.</summary>
sealed class Avatar : Kept
{
    public G_AVATAR_INFO Info;

    /// <summary>Whether what lies in the character's trade bag is on offer, and comes back when the trade is broken off.</summary>
    public bool IsTrading;

    /// <summary>Pills that still work, by the rows of buffs.</summary>
    public SortedDictionary<int, Tonic> Tonics = [];

    /// <summary>Seconds of a minute in the hidden valleys that is not paid yet.</summary>
    public float SecondsInValley;

    /// <summary>The last week for whose ranking the character had a gift; 0 when it has not been in the world yet.</summary>
    public int RankedWeek;

    /// <summary>Whether the character was given the hat that everybody gets once.</summary>
    public bool HadHat;

    public Avatar() => Info.Initialize();

    public string Name => Info.mAvatarName;

    // Where the character left the world, in the record's own list of numbers.
    public int Zone { get => (int)Info.mLogoutInfo[0]; set => Info.mLogoutInfo[0] = value; }

    public Vector3 Place { get => new(Info.mLogoutInfo.AsSpan(1, 3)); set => value.CopyTo(Info.mLogoutInfo, 1); }

    public float Front { get => Info.mLogoutInfo[4]; set => Info.mLogoutInfo[4] = value; }

    public int Life { get => (int)Info.mLogoutInfo[5]; set => Info.mLogoutInfo[5] = value; }

    public int Mana { get => (int)Info.mLogoutInfo[6]; set => Info.mLogoutInfo[6] = value; }
}
