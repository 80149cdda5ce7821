namespace Vantor.PracticeServer;

/// <summary>Whatever goes on in the world ends by itself, and everybody sees how long it still takes.</summary>
public sealed partial class GameServer
{
    const int Over = 0, Announced = 1, Begun = 2;        // states of battles and wars; the monster stone is fought for at once
    const int Minute = 60;

    float sinceSecond;
    int second;

    void StepWorld(float seconds)
    {
        if ((sinceSecond += seconds) < 1) return;
        sinceSecond -= 1;
        StepMonsterStone();
        StepTribeStones();
        StepHunts();
        StepCastles();
        if (++second % Minute != 0) return;
        StepLevelBattles();
        if (ImproveEventTime > 0) TellAll(new ImproveEventNews { Sort = 48, State = 1, Time = --ImproveEventTime });
    }

    /// <summary>Whoever holds the stone in the end, or holds it long enough before, has it.</summary>
    void StepMonsterStone()
    {
        const int timeGoesOn = 31, endsWithoutHolder = 34, endsWithHolder = 35;
        if (world.mMonsterStoneWarState != Announced) return;
        world.mMonsterStoneWarTime_1--;
        if (world.mMonsterStone != 0) world.mMonsterStoneWarTime_2--;
        if (world.mMonsterStoneWarTime_1 > 0 && world.mMonsterStoneWarTime_2 > 0) TellWorld(timeGoesOn);
        else
        {
            (world.mMonsterStoneWarState, world.mMonsterStoneWarRewardTime) = (Over, Now + RewardTime);
            TellWorld(world.mMonsterStone == 0 ? endsWithoutHolder : endsWithHolder);
        }
    }

    void StepTribeStones()
    {
        const int timeGoesOn = 39, ends = 41;
        if (world.mTribeStoneWarState != Begun) return;
        if (--world.mTribeStoneWarTime_2 > 0) TellWorld(timeGoesOn);
        else
        {
            (world.mTribeStoneWarState, world.mTribeStoneWarRewardTime) = (Over, Now + RewardTime);
            TellWorld(ends);
        }
    }

    /// <summary>Their gates stand open for some minutes; then the battle begins.</summary>
    void StepLevelBattles()
    {
        const int timeGoesOn = 2, begins = 3;
        for (var battle = 0; battle < world.mTribeLevelBattleTime.Length; battle++)
        {
            if (world.mTribeLevelBattleState[battle] != Announced) continue;
            if (--world.mTribeLevelBattleTime[battle] <= 0) world.mTribeLevelBattleState[battle] = Begun;
            foreach (var player in Players.ToList()) player.TellBattle(world.mTribeLevelBattleTime[battle] > 0 ? timeGoesOn : begins, battle);
        }
    }

    /// <summary>How long the winners enjoy it, in seconds.</summary>
    internal const int RewardTime = 2 * 60 * Minute;

    void TellWorld(int sort)
    {
        foreach (var player in Players.ToList()) player.TellWorld(sort);
    }
}
