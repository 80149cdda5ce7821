namespace Vantor.PracticeServer;

/// <summary>
/// What a character enjoys for a while: he, his pet and his soul animal learn faster, and the hidden valleys and the peaceful channel are
/// open to him.
/// </summary>
sealed partial class Player
{
    const int Bonuses = 9, Minute = 60;

    float sinceBonuses;

    [Command("starts all bonuses that there are, for so many minutes")]
    public static void Bonus(Player player, int minutes = 90)
    {
        minutes = Math.Clamp(minutes, 0, 100_000);
        for (var bonus = 0; bonus < Bonuses; bonus++)
        {
            player.SecondsOf(bonus) = minutes * Minute;
            player.TellBonus(bonus);
        }
        player.Info.mPremiumDungeonTime = minutes;
        player.Tell(new PremiumDungeonTimeMessage { Time = minutes });
        player.Tell(new PeaceChannelTimeMessage { Time = player.Info.mPeaceChannelTime = minutes * Minute });
    }

    /// <summary>Counts the bonuses down. The client shows minutes, so it hears of them alone.</summary>
    void RunDown(float seconds)
    {
        if ((sinceBonuses += seconds) < 1) return;
        sinceBonuses -= 1;
        if (Info.mCastleCostumeState != 0 && !IsOfCastle) WearCastleCostume(0);      // he has left his guild, or it its castle
        for (var bonus = 0; bonus < Bonuses; bonus++)
            if (SecondsOf(bonus) > 0 && --SecondsOf(bonus) % Minute == 0) TellBonus(bonus);
    }

    ref int SecondsOf(int bonus)
    {
        switch (bonus)
        {
            case 0: return ref Info.mPetDoubleTime;
            case 1: return ref Info.mPetDoubleTime_2;
            case 2: return ref Info.mLowLevelDoubleTime;
            case 3: return ref Info.mLowLevelDoubleTime_2;
            case 4: return ref Info.mLowLevelDoubleTime_3;
            case 5: return ref Info.mLowLevelDoubleTime_4;
            case 6: return ref Info.mAnimalDoubleTime_1;
            case 7: return ref Info.mAnimalDoubleTime_2;
            default: return ref Info.mAnimalDoubleTime_3;
        }
    }

    void TellBonus(int bonus)
    {
        var time = SecondsOf(bonus);
        if (bonus < 2) Tell(new PetDoubleTimeMessage { Sort = bonus + 1, Time = time });
        else if (bonus < 6) Tell(new LowLevelDoubleTimeMessage { Sort = bonus - 1, Time = time });
        else Tell(new AnimalDoubleTimeMessage { Sort = bonus - 5, Time = time });
    }

    /// <summary>How much there is to learn or to find in an event, as the banner over the world says; 1 without it.</summary>
    public float EventShare(int contents) =>
        Tables.GET_CONTENTS_DATA(contents).GetEventRate(Info.mLevel, Zone.Number) is > 0 and var percent ? percent / 100f : 1;

    int PetLearnsTimes => 1 + (Info.mPetDoubleTime > 0 ? 1 : 0) + (Info.mPetDoubleTime_2 > 0 ? 1 : 0);

    /// <summary>How much more a fight teaches the character. The first two are for learners, the others for masters.</summary>
    int LearnsTimes
    {
        get
        {
            const int lastLearner = 145;
            var first = Info.mLevel <= lastLearner ? 2 : 4;
            return 1 + (SecondsOf(first) > 0 ? 1 : 0) + (SecondsOf(first + 1) > 0 ? 2 : 0);
        }
    }
}
