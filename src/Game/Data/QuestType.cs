namespace Vantor.Game;

/// <summary>What a step of the story asks for. The table of quests says of what and how many.</summary>
public static class QuestType
{
    public const int Hunt = 1;                   // so many monsters of a kind
    public const int Loot = 2;                   // a thing that such a monster carries
    public const int Carry = 3;                  // a thing to somebody
    public const int Fetch = 4;                  // a thing from somebody
    public const int Slay = 5;                   // one monster
    public const int Exchange = 6;               // a thing for another one
    public const int Talk = 7;

    public static bool IsHunt(int type) => type is Hunt or Loot or Slay;
}
