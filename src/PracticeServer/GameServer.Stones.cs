namespace Vantor.PracticeServer;

/// <summary>The wars for the stones: whose they are, and how long they can still change hands.</summary>
public sealed partial class GameServer
{
    const int StoneWarLasts = 30 * Minute, HoldingLasts = 10 * Minute;

    /// <summary>Begins the war for the monster stone, in the land of one people, each time in that of another.</summary>
    void CallToMonsterStone()
    {
        const int appears = 30;
        if (world.mMonsterStoneWarState != Over) return;
        (world.mMonsterStoneWarState, world.mMonsterStoneWarTime_1) = (Announced, StoneWarLasts);
        TellWorld(appears);
        MoveMonsterStone(world.mMonsterStone % 3 + 1);
    }

    void MoveMonsterStone(int people)
    {
        const int moves = 32;
        (world.mMonsterStone, world.mMonsterStoneWarTime_2) = (people, HoldingLasts);
        TellWorld(moves);
    }

    void CallToTribeStones()
    {
        const int isNear = 37;
        if (world.mTribeStoneWarState != Over) return;
        (world.mTribeStoneWarState, world.mTribeStoneWarTime_1) = (Announced, MinutesOfCall);
        TellWorld(isNear, MinutesOfCall);
    }

    /// <summary>Announces the war for the peoples' stones each minute, until it begins. Then all stones are with their own peoples.</summary>
    void AnnounceTribeStones()
    {
        const int isNear = 37, begins = 38;
        if (world.mTribeStoneWarState != Announced) return;
        if (--world.mTribeStoneWarTime_1 > 0)
        {
            TellWorld(isNear, world.mTribeStoneWarTime_1);
            return;
        }
        (world.mTribeStoneWarState, world.mTribeStoneWarTime_2) = (Begun, StoneWarLasts);
        (world.mTribeStone_1, world.mTribeStone_2, world.mTribeStone_3) = (1, 2, 3);
        TellWorld(begins);
    }

    internal void WinStone(Stone stone, int people)
    {
        const int isWon = 40;
        if (stone.Kind == Stone.OfMonsters)
        {
            MoveMonsterStone(people);
            return;
        }
        if (stone.Kind is < Stone.OfAzure or > Stone.OfEmber) return;
        if (stone.Kind == Stone.OfAzure) world.mTribeStone_1 = people;
        else if (stone.Kind == Stone.OfEmber) world.mTribeStone_3 = people;
        else world.mTribeStone_2 = people;
        TellWorld(isWon);
    }
}
