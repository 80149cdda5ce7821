namespace Vantor.PracticeServer;

/// <summary>What the character can do and has: levels, points, skills, money and things.</summary>
sealed partial class Player
{
    const int StatPointsOfLevel = 3;

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    /// <summary>Others see it too. Whoever rises is whole again.</summary>
    public void SetLevel(int level)
    {
        for (var gained = Info.mLevel + 1; gained <= level; gained++)
        {
            Info.mStatPoint += StatPointsOfLevel;
            Info.mSkillPoint += Tables.mLEVEL_INFO[gained].mLevelUpSkillPoint;
        }
        (Info.mLevel, Info.mExperience) = (level, 0);
        Self.Resemble(ref Info);
        Zone.Tell(Self, new ObjectLevelMessage { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Level = level });
        TellPoints();
        Heal();
    }

    void TellPoints()
    {
        Tell(new StatPointMessage
        {
            FreePoints = Info.mStatPoint, Vitality = Info.mVitality, Ki = Info.mKi, Strength = Info.mStrength, Wisdom = Info.mWisdom,
        });
        Tell(new SkillPointMessage { FreePoints = Info.mSkillPoint });
    }

    public void Heal()
    {
        (Self.Life, Self.Mana) = (Self.Look.mLifeInfo[0], Self.Look.mManaInfo[0]);
        TellHealth();
    }

    /// <summary>Everybody who sees the character learns how it is.</summary>
    public void TellHealth()
    {
        var (sort, index, unique) = (Self.Sort, Self.Index, Self.Unique);
        Zone.Tell(Self, new ObjectLifeMessage { ObjectSort = sort, ObjectIndex = index, UniqueNumber = unique, MostLife = Self.Look.mLifeInfo[0], Life = Self.Life });
        Zone.Tell(Self, new ObjectManaMessage { ObjectSort = sort, ObjectIndex = index, UniqueNumber = unique, MostMana = Self.Look.mManaInfo[0], Mana = Self.Mana });
    }

    public void GoTo(Vector3 place)
    {
        const float highest = 60;
        Self.Place = Zone.Ground?.Below(place, highest) ?? place;
        Self.Act(Appears);
    }

    // Why an amount of money or a slot changed, as the client knows it.
    const int SilverGained = 1, ItemGained = 3, GoldGained = 67, NoSlot = -1;

    public void AddSilver(int amount)
    {
        Info.mInventorySilverMoney = Sum(Info.mInventorySilverMoney, amount);
        Tell(new InventoryMessage { Change = SilverGained, InventorySlot = NoSlot, Item = Items.New(0, Info.mInventorySilverMoney) });
    }

    /// <summary>Gold belongs to the account: all its characters have the same.</summary>
    public void AddGold(int amount)
    {
        Account!.Info.mGoldMoney = Sum(Account.Info.mGoldMoney, amount);
        foreach (var one in Account.Avatars) one.Info.mGoldMoney = Account.Info.mGoldMoney;
        Tell(new InventoryMessage { Change = GoldGained, InventorySlot = NoSlot, Item = Items.New(0, Info.mGoldMoney) });
    }

    static int Sum(int money, int more) => (int)Math.Clamp((long)money + more, 0, S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER);

    /// <returns>Whether there was room for it.</returns>
    public bool Give(in ITEM_FACTOR item)
    {
        var slot = Items.Put(ref Info, item);
        if (slot < 0) return false;
        TellSlot(ItemGained, slot);
        return true;
    }

    /// <param name="change">Why it is another one, as the client knows it.</param>
    public void TellSlot(int change, int slot) =>
        Tell(new InventoryMessage { Change = change, InventorySlot = slot, Item = Info.mInventoryInfo[slot] });

    /// <summary>Every skill that fits the character, at its highest grade.</summary>
    public void LearnAll()
    {
        var (tribe, weapon) = (Info.mTribe[0], Info.mWeapon);
        var row = 0;
        foreach (ref readonly var skill in Tables.mSKILL_INFO.Rows)
        {
            var fits = skill.mTribeInfo[0] is var ofTribe && (ofTribe <= 1 || ofTribe == tribe + 1)
                && (skill.mTribeInfo[1] <= 1 || skill.mTribeInfo[1] == WeaponCode(tribe, weapon));
            if (!fits || row == Info.mSkillInfo.GetLength(0)) continue;
            (Info.mSkillInfo[row, 0], Info.mSkillInfo[row, 1]) = (skill.mIndex, skill.mMaxUpgradePoint);
            Tell(new SkillMessage { FreePoints = Info.mSkillPoint, Row = row++, Skill = skill.mIndex, Grade = skill.mMaxUpgradePoint });
        }
    }

    /// <summary>How the table of skills names a weapon: the first two of the second tribe have changed places.</summary>
    static int WeaponCode(int tribe, int weapon) => (tribe, weapon) switch
    {
        (2, 1) => 6,
        (2, 2) => 5,
        _ => 3 * (tribe - 1) + weapon + 1,
    };
}
