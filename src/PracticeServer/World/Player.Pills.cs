namespace Vantor.PracticeServer;

/// <summary>Pills and talismans: they strengthen for a while, make one learn faster, lead home, or let one choose anew.</summary>
sealed partial class Player
{
    const int HalfAnHour = 30 * Minute, Hour = 60 * Minute, NewLearning = 1104;

    /// <summary>Pills by what they make stronger, as rows of buffs, and by how many per cent.</summary>
    static readonly Dictionary<int, (int Buff, int Worth)> tonics = new()
    {
        [1046] = (1, 10), [1130] = (1, 20),          // the attack
        [1047] = (2, 10), [1131] = (2, 20),          // the defence
        [1038] = (3, 10), [1039] = (3, 20),          // how surely one hits
        [1121] = (5, 20), [1126] = (6, 20),          // the elements
        [101] = (7, 30), [1028] = (8, 20),           // luck, and speed
    };

    /// <summary>
    /// Things that let somebody learn twice as fast: who does, as bonuses are numbered, and for how many hours: pets, students, masters, soul
    /// animals.
    /// </summary>
    static readonly Dictionary<int, (int Bonus, int Hours)> lessons = new()
    {
        [1118] = (0, 1), [1120] = (1, 3),
        [1119] = (2, 1), [1148] = (2, 3), [1149] = (2, 8),
        [1150] = (4, 1), [1151] = (4, 3), [1152] = (4, 6), [1153] = (4, 12),
        [1123] = (6, 1), [1124] = (7, 1), [1125] = (8, 1),
    };

    /// <inheritdoc cref="WorkOf"/>
    Action? WorkOfPill(int item)
    {
        const int lastOfStudents = 145;
        if (tonics.TryGetValue(item, out var tonic)) return () => avatar!.Tonics[tonic.Buff] = new(tonic.Worth, HalfAnHour);
        if (lessons.TryGetValue(item, out var lesson))
        {
            var isHelpful = lesson.Bonus switch { 2 => Info.mLevel <= lastOfStudents, 4 => Info.mLevel > lastOfStudents, _ => true };
            return isHelpful ? () => Prolong(lesson.Bonus, lesson.Hours * Hour) : null;
        }
        if (item == NewLearning) return HasPointsInSkills ? TakePointsOutOfSkills : null;
        if (UtilitySetting.Is_SiegeCostumeItemIndex(item))
            return IsOfCastle && Info.mCastleCostumeState == 0 && item == 1543 + Info.mTribe[0] ? () => WearCastleCostume(1) : null;
        return null;
    }

    void Prolong(int bonus, int seconds)
    {
        SecondsOf(bonus) += seconds;
        TellBonus(bonus);
    }

    /// <summary>Strengthens by pills, which last, whatever skills do to the same row for a moment.</summary>
    void StrengthenByPills()
    {
        foreach (var (buff, tonic) in avatar!.Tonics.ToList())
        {
            if (tonic.Seconds < 1) avatar.Tonics.Remove(buff);
            else avatar.Tonics[buff] = tonic with { Seconds = tonic.Seconds - 1 };
            if (tonic.Seconds > 0 && Self.Look.mSkillBuffInfo[buff, 0] < tonic.Worth) SetBuff(buff, tonic.Worth, tonic.Seconds);
        }
    }

    // ---- skills ----

    /// <summary>Points that were put into a skill since it was learned.</summary>
    int PointsIn(int row) =>
        Info.mSkillInfo[row, 0] is not 0 and var skill ? Math.Max(0, Info.mSkillInfo[row, 1] - Tables.GetNeedLearnPoint(skill)) : 0;

    bool HasPointsInSkills => Enumerable.Range(0, Info.mSkillInfo.GetLength(0)).Any(row => PointsIn(row) > 0);

    /// <summary>Takes the points out of all skills. What was learned stays known.</summary>
    void TakePointsOutOfSkills()
    {
        for (var row = 0; row < Info.mSkillInfo.GetLength(0); row++)
        {
            if (PointsIn(row) is not (> 0 and var points)) continue;
            Info.mSkillPoint += points;
            Info.mSkillInfo[row, 1] -= points;
            TellSkill(row);
        }
    }
}
