namespace Vantor.PracticeServer;

/// <summary>
/// What happens in the court of a raid: the fighters gather in its yard, the door opens, and its bosses come one after the other. When
/// the last has fallen there is time to gather what he had; then it begins anew.
/// </summary>
sealed class Raid(ZoneGround ground) : WorldObject
{
    const float Gathering = 20, Respite = 60, BetweenNews = 5;
    const int HighRaid = 76;

    // Events of the world, as its news number them.
    const int Starts = 22, GoesOn = 23, IsWon = 26;
    static readonly (int Starts, int IsWon, int Ends)[] high = [(47, 50, 52), (53, 54, 56), (57, 58, 60)];

    G_ACTION_INFO action;
    Boss? boss;
    int next;
    float left = Gathering, sinceNews;

    public static int[] BossesOf(int zone) => zone switch
    {
        >= 70 and <= 72 => [zone + 531],             // 601 to 603
        >= 73 and <= 75 => [zone + 534],             // 607 to 609
        HighRaid => [610, 611, 612],
        181 => [612],
        _ => [],
    };

    public override int Sort => 0;

    public override bool IsPresent => false;

    public override ref G_ACTION_INFO Action => ref action;

    public override void ShowTo(Player player) { }

    public override void HideFrom(Player player) { }

    public override void Step(float seconds)
    {
        if (boss is null) Wait(seconds);
        else if (boss.Life <= 0 || boss.Zone is null) Win();
        else if ((sinceNews += seconds) > BetweenNews)
        {
            sinceNews = 0;
            Tell(GoesOn);
        }
    }

    void Wait(float seconds)
    {
        if ((left -= seconds) > 0) return;
        boss = new(BossesOf(Zone!.Number)[next], new(0, 3.2f, 12), ground, next) { IsSummoned = true };
        Zone.Add(boss);
        Tell(IsHigh ? high[next].Starts : Starts);
    }

    void Win()
    {
        var isLast = next + 1 == BossesOf(Zone!.Number).Length;
        Tell(IsHigh ? high[next].IsWon : IsWon);
        if (IsHigh) Tell(high[next].Ends);
        (boss, next, left) = (null, isLast ? 0 : next + 1, isLast ? Respite : Gathering);
    }

    bool IsHigh => Zone!.Number == HighRaid;

    /// <summary>Those who are in it hear of it; others have raids of their own.</summary>
    void Tell(int sort)
    {
        foreach (var player in Zone!.Players.ToList()) player.TellWorld(sort);
    }
}
