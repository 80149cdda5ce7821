namespace Vantor.Game;

/// <summary>What <see cref="QuestMessage"/> tells of the story. A refusal leaves everything as it was.</summary>
public static class QuestNews
{
    public const int NotAccepted = 1, Accepted = 2, NotHandedOver = 3, HandedOver = 4, NotCompleted = 5, Completed = 6, Fulfilled = 7, Counted = 9;
}

/// <summary>What <see cref="DayQuestMessage"/> tells: first of the mission of the day, then of the way of the vagabonds.</summary>
public static class MissionNews
{
    public const int Started = 1, Counted = 3, Completed = 4, IsNew = 5;

    public const int WayBegun = 11, WayCounted = 12, NextOnWay = 13, WayEnded = 14;
}
