namespace Vantor.PracticeServer;

/// <summary>What the character puts its points into: values and skills.</summary>
sealed partial class Player
{
    /// <summary>The number in place of a slot of the bag that asks for all points back.</summary>
    const int NewBeginning = -2;

    public void Handle(in UseStatPointRequest request)
    {
        if (request is not { Vitality: >= 0, Ki: >= 0, Strength: >= 0, Wisdom: >= 0 }) return;
        var points = (long)request.Vitality + request.Ki + request.Strength + request.Wisdom;
        if (points == 0 || points > Info.mStatPoint) return;
        Info.mStatPoint -= (int)points;
        Info.mVitality += request.Vitality;
        Info.mKi += request.Ki;
        Info.mStrength += request.Strength;
        Info.mWisdom += request.Wisdom;
        TellValues();
        Tell(new UseStatPointAnswer());
    }

    /// <summary>Frees all points that were ever placed, for nothing. Only the young may do so.</summary>
    bool BeginAnew()
    {
        const int beginning = NewCharacter.FirstPoints;
        var placed = Info.mVitality + Info.mKi + Info.mStrength + Info.mWisdom - 4 * beginning;
        if (placed <= 0 || !Tables.GET_CONTENTS_ACTIVE_DATA(1002) || Info.mLevel > Tables.GET_CONTENTS_DATA(1002).mScales[0]) return false;
        Info.mStatPoint += placed;
        Info.mVitality = Info.mKi = Info.mStrength = Info.mWisdom = beginning;
        TellValues();
        return true;
    }

    void TellValues()
    {
        Self.Resemble(ref Info);
        TellPoints();
        TellHealth();
    }

    public void Handle(in UseSkillPointRequest request)
    {
        if (!(RowOf(request.Skill) is >= 0 and var row ? Improve(row, request.Points)
            : IsTaughtFreely(request.Skill) && Learn(request.Skill)))
            return;
        Tell(new UseSkillPointAnswer { Skill = request.Skill });
    }

    bool Improve(int row, int points)
    {
        if (points < 1 || points > Info.mSkillPoint
            || Info.mSkillInfo[row, 1] + points > Tables.GetMaxUpgradePoint(Info.mSkillInfo[row, 0]))
            return false;
        Info.mSkillPoint -= points;
        Info.mSkillInfo[row, 1] += points;
        TellSkill(row);
        return true;
    }

    /// <summary>Gives back points of skills that have fewer grades than in an earlier version, to whoever had gone beyond.</summary>
    void ReturnPoints()
    {
        for (var row = 0; row < Info.mSkillInfo.GetLength(0); row++)
        {
            var highest = Tables.GetMaxUpgradePoint(Info.mSkillInfo[row, 0]);
            if (highest == 0 || Info.mSkillInfo[row, 1] <= highest) continue;
            Info.mSkillPoint += Info.mSkillInfo[row, 1] - highest;
            Info.mSkillInfo[row, 1] = highest;
        }
    }

    /// <summary>Whether a skill needs no manual, as the first arts of a tribe and of the weapon in hand.</summary>
    bool IsTaughtFreely(int skill)
    {
        const int master = 40;                       // level
        var (tribe, weapon) = (Info.mTribe[0], Info.mWeapon);
        return skill == Tables.GetLockSkillIndex(tribe) || skill == Tables.GetFreeSkillIndex(tribe) || skill == Tables.GetDamageSkillIndex(tribe)
            || skill == Tables.GetTribeCommonBuffSkillIndex(tribe) || skill == Tables.GetWeaponBuffSkillIndex(tribe, weapon)
            || Tables.GetSkillGradeBySkillIndex(tribe, weapon, skill) is var place and > 0 && place <= (Info.mLevel >= master ? 5 : 3);
    }

    /// <returns>Whether the character could, and has learned it.</returns>
    bool Learn(int skill)
    {
        if (!CanLearn(skill)) return false;
        var (row, grade) = (RowOf(0), Tables.GetNeedLearnPoint(skill));
        Info.mSkillPoint -= grade;
        (Info.mSkillInfo[row, 0], Info.mSkillInfo[row, 1]) = (skill, grade);
        TellSkill(row);
        LayAtHand(skill);
        return true;
    }

    bool CanLearn(int skill) => skill != 0 && RowOf(skill) < 0 && RowOf(0) >= 0 && Info.mSkillPoint >= Tables.GetNeedLearnPoint(skill);

    bool CanRead(int manual) => Fits(manual) && CanLearn(Tables.GET_SKILLNUMBER_WITH_ITEM_DATA(manual));

    bool Fits(int manual) => Info.mLevel >= Tables.GET_LEVEL_WITH_ITEM_DATA(manual)
        && (Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(manual) is var tribe && (tribe == 1 || tribe == Info.mTribe[0] + 1));

    /// <summary>A manual whose art the character lacks and could use with the weapon in hand; 0 when there is none.</summary>
    public int MissingManual(int highestLevel)
    {
        var missing = new List<int>();
        foreach (ref readonly var item in Tables.mITEM_INFO.Rows)
            if (item.mGainSkillNumber is not 0 and var skill && item.mLevel <= highestLevel && Fits(item.mIndex) && IsForWeapon(skill)
                && RowOf(skill) < 0 && !IsTaughtFreely(skill) && Items.Find(ref Info, item.mIndex) < 0) missing.Add(item.mIndex);
        return missing.Count == 0 ? 0 : missing[Chance.Next(missing.Count)];
    }

    /// <summary>The row of a skill in the list, -1 when the character never learned it. Skill 0 asks for an empty row.</summary>
    int RowOf(int skill)
    {
        for (var row = 0; row < Info.mSkillInfo.GetLength(0); row++)
            if (Info.mSkillInfo[row, 0] == skill) return row;
        return -1;
    }

    int GradeOf(int skill) => skill != 0 && RowOf(skill) is >= 0 and var row ? Info.mSkillInfo[row, 1] : 0;

    void TellSkill(int row) =>
        Tell(new SkillMessage { FreePoints = Info.mSkillPoint, Row = row, Skill = Info.mSkillInfo[row, 0], Grade = Info.mSkillInfo[row, 1] });

    /// <summary>Learns every skill that fits the character, at its highest grade.</summary>
    public void LearnAll()
    {
        var row = 0;
        foreach (ref readonly var skill in Tables.mSKILL_INFO.Rows)
        {
            var isForTribe = skill.mTribeInfo[0] is var tribe && (tribe <= 1 || tribe == Info.mTribe[0] + 1);
            if (!isForTribe || !IsForWeapon(skill.mIndex) || row == Info.mSkillInfo.GetLength(0)) continue;
            (Info.mSkillInfo[row, 0], Info.mSkillInfo[row, 1]) = (skill.mIndex, skill.mMaxUpgradePoint);
            TellSkill(row++);
            LayAtHand(skill.mIndex);
        }
        HuntWithBest();
    }

    /// <summary>
    /// Chooses the skills for automatic combat: the last of the attacks for one enemy, and for two or more the last that strikes around.
    /// </summary>
    void HuntWithBest()
    {
        const int fewest = 7;                        // the option that says how many enemies are worth a blow all around
        if (Info.mWeapon is < 1 or > 3) return;
        var (tribe, weapon) = (Info.mTribe[0], Info.mWeapon);
        Handle(new SetAutoHuntRequest { Option = 2 * (weapon - 1), Value = Tables.GetAttack10SkillIndex(tribe, weapon) });
        Handle(new SetAutoHuntRequest { Option = 2 * (weapon - 1) + 1, Value = Tables.GetAttack08SkillIndex(tribe, weapon) });
        Handle(new SetAutoHuntRequest { Option = fewest, Value = 2 });
    }

    bool IsForWeapon(int skill) => Tables.GET_TRIBE_INFO_2_WITH_SKILL_DATA(skill) is var weapon && (weapon <= 1 || weapon == WeaponCode);

    /// <summary>The number by which the table of skills names the weapon in hand: the first two of the second tribe have changed places.</summary>
    int WeaponCode => (Info.mTribe[0], Info.mWeapon) switch
    {
        (2, 1) => 6,
        (2, 2) => 5,
        var (tribe, weapon) => 3 * (tribe - 1) + weapon + 1,
    };
}
