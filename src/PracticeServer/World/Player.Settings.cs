namespace Vantor.PracticeServer;

/// <summary>What the player lays on keys, puts his points into, and chooses among options.</summary>
sealed partial class Player
{
    const int KeysOfWeapon = 4, Attack = 2;

    public void Handle(in SetItemHotkeyRequest request)
    {
        var slot = request.Slot - 1;
        if (slot < 0 || slot >= Info.mItemHotkeyInfo.Length || request.Item != 0 && Tables.GET_POTION_TYPE_1_WITH_ITEM_DATA(request.Item) == 0) return;
        Info.mItemHotkeyInfo[slot] = request.Item;
        Tell(new ItemHotkeyMessage { Slot = slot, Item = request.Item });
        Tell(new SetItemHotkeyAnswer { Slot = request.Slot, Item = request.Item });
    }

    public void Handle(in SetSkillHotkeyRequest request)
    {
        if (request.Slot is < 1 or > KeysOfWeapon || Info.mWeapon is < 1 or > 3 || request.Skill != 0 && GradeOf(request.Skill) == 0) return;
        var slot = KeysOfWeapon * (Info.mWeapon - 1) + request.Slot - 1;
        Info.mSkillHotkeyInfo[slot] = request.Skill;
        Tell(new SkillHotkeyMessage { Slot = slot, Skill = request.Skill });
        Tell(new SetSkillHotkeyAnswer { Slot = request.Slot, Skill = request.Skill });
    }

    /// <summary>A new art of the weapon in hand lies on a key at once, while one is free: a button without a skill cannot be touched.</summary>
    void LayAtHand(int skill)
    {
        if (Info.mWeapon is < 1 or > 3 || Tables.mSKILL_INFO[skill].mTribeInfo[1] != WeaponCode(Info.mTribe[0], Info.mWeapon)) return;
        var keys = Info.mSkillHotkeyInfo.AsSpan(KeysOfWeapon * (Info.mWeapon - 1), KeysOfWeapon);
        if (Tables.GET_TYPE_INFO_1_WITH_SKILL_DATA(skill) == Attack && !keys.Contains(skill) && keys.IndexOf(0) is >= 0 and var free)
            Handle(new SetSkillHotkeyRequest { Slot = free + 1, Skill = skill });
    }

    public void Handle(in SetCommunityOptionRequest request)
    {
        if (request.Option < 0 || request.Option >= Info.mCommunityOptionInfo.Length) return;
        Info.mCommunityOptionInfo[request.Option] = request.Value;
        Tell(new SetCommunityOptionAnswer { Option = request.Option, Value = request.Value });
    }

    public void Handle(in SetAutoHuntRequest request)
    {
        if (request.Option < 0 || request.Option >= Info.mAutoHuntInfo.Length) return;
        Info.mAutoHuntInfo[request.Option] = request.Value;
        Tell(new SetAutoHuntAnswer { Option = request.Option, Value = request.Value });
    }

    public void Handle(in AutoRecoveryRatioRequest request)
    {
        if (request is not { Life: >= 0 and <= 100, Mana: >= 0 and <= 100 }) return;
        (Info.mAutoRecoveryLifeRatio, Info.mAutoRecoveryManaRatio) = (request.Life, request.Mana);
        Tell(new AutoRecoveryRatioAnswer { Life = request.Life, Mana = request.Mana });
    }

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
        Self.Resemble(ref Info);
        TellPoints();
        TellHealth();
        Tell(new UseStatPointAnswer());
    }

    /// <summary>A skill that the character has learned becomes better.</summary>
    public void Handle(in UseSkillPointRequest request)
    {
        var row = RowOf(request.Skill);
        if (row < 0 || request.Points < 1 || request.Points > Info.mSkillPoint) return;
        if (Info.mSkillInfo[row, 1] + request.Points > Tables.GetMaxUpgradePoint(request.Skill)) return;
        Info.mSkillPoint -= request.Points;
        Info.mSkillInfo[row, 1] += request.Points;
        TellSkill(row);
        Tell(new UseSkillPointAnswer { Skill = request.Skill });
    }

    /// <summary>Where a skill stands in the list; -1 when the character never learned it.</summary>
    int RowOf(int skill)
    {
        for (var row = 0; row < Info.mSkillInfo.GetLength(0); row++)
            if (skill != 0 && Info.mSkillInfo[row, 0] == skill) return row;
        return -1;
    }

    int GradeOf(int skill) => RowOf(skill) is >= 0 and var row ? Info.mSkillInfo[row, 1] : 0;

    void TellSkill(int row) =>
        Tell(new SkillMessage { FreePoints = Info.mSkillPoint, Row = row, Skill = Info.mSkillInfo[row, 0], Grade = Info.mSkillInfo[row, 1] });

    /// <summary>Outlaws can attack everybody, and everybody them.</summary>
    public void Handle(in OutlawStateRequest request)
    {
        Info.mOutlawState = Self.Look.mOutlawState = request.State == 0 ? 0 : 1;
        Zone.Tell(Self, new ObjectOutlawMessage
        {
            ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique,
            KillPoint1 = Info.mKillPlayerPoint[0], KillPoint2 = Info.mKillPlayerPoint[1], OutlawState = Info.mOutlawState,
            OutlawPoint = Info.mOutlawPoint, ReadyState = Info.mOutlawReadyState, ReadyTime = Info.mOutlawReadyTime,
        });
        Tell(new OutlawStateAnswer());
    }
}
