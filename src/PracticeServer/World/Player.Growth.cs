namespace Vantor.PracticeServer;

/// <summary>What the character can do and has: levels, points, skills, money and things.</summary>
sealed partial class Player
{
    const int StatPointsOfLevel = 3, EventPointsOfLevel = 5;

    /// <summary>
    /// Gives the character another level. Others see it too. Whoever rises is whole again, unless he fell before the monster did that taught him the
    /// rest.
    /// </summary>
    public void SetLevel(int level)
    {
        if (level == Info.mLevel)                    // news of a level means that it rose or fell
        {
            Heal();
            return;
        }
        var before = Info.mLevel;
        var rises = level > before;
        for (var gained = Info.mLevel + 1; gained <= level; gained++)
        {
            Info.mStatPoint += StatPointsOfLevel;
            Info.mSkillPoint += Tables.mLEVEL_INFO[gained].mLevelUpSkillPoint;
        }
        (Info.mLevel, Info.mExperience) = (level, 0);
        Self.Resemble(ref Info);
        if (rises && Info.mLevelEventState == 1) ChangeEventPoints(EventPointsOfLevel * (level - before));
        Zone.Tell(Self, new ObjectLevelMessage { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Level = level });
        if (!rises) TellExperience();                // the client would take all of the former level's
        TellPoints();
        if (Self.Life > 0) Heal();
        TellGuildOfPresence();
    }

    /// <summary>Learns from a monster that has fallen, partly by this character. Whoever is far above it learns little.</summary>
    public void Learn(in MONSTER_DATA monster, float share)
    {
        const int fairLead = 5;                      // levels
        const float lessForEach = 0.1f, least = 0.1f;
        share *= Math.Clamp(1 - (Info.mLevel - monster.mItemLevel - fairLead) * lessForEach, least, 1);
        TeachPet((int)(monster.mPetExperience * share) * PetLearnsTimes);
        TeachAnimal((int)(monster.mLevelExperience * share));

        share *= EventShare(S14_CONTENTS_KEY.CONTENTS_KEY_100);
        var gained = Math.Max(1, (int)(monster.mLevelExperience * share)) * LearnsTimes;
        Grow(Math.Min(gained, NeededAt(Info.mLevel) - Info.mExperience));                       // a level at most
    }

    /// <summary>Adds experience. A quest's reward may be worth several levels; what is left goes into the next one.</summary>
    void Grow(int experience)
    {
        var (level, left) = (Info.mLevel, (long)Info.mExperience + experience);
        while (level < S15_GAME_DEF.MAX_TAE_KYUNG_LV && left >= NeededAt(level)) left -= NeededAt(level++);
        if (level > Info.mLevel)
        {
            Info.mExperience = NeededAt(Info.mLevel);
            TellExperience();
            SetLevel(level);
        }
        Info.mExperience = (int)Math.Min(left, NeededAt(level));
        TellExperience();
    }

    static int NeededAt(int level) => Tables.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(level);

    void TellExperience()
    {
        ref var animal = ref Info.mEquipInfo[EquipSlot.Animal];
        Tell(new ExperienceMessage
        {
            Experience = Info.mExperience, PetExperience = Info.mEquipInfo[EquipSlot.Pet].mExperience, AnimalImprove = animal.mImprove,
            AnimalHunger = animal.mImproveSafeDate, AnimalExperience = animal.mExperience, Penalty = Info.mExperiencePenalty,
        });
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

    /// <summary>Tells everybody who sees the character how it is.</summary>
    public void TellHealth()
    {
        Self.TellLife();
        TellMana();
    }

    void TellMana() => Zone.Tell(Self, new ObjectManaMessage
    {
        ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, MostMana = Self.Look.mManaInfo[0], Mana = Self.Mana,
    });

    const int NoSlot = -1;

    public void AddSilver(int amount)
    {
        Info.mInventorySilverMoney = Sum(Info.mInventorySilverMoney, amount);
        Tell(new InventoryMessage { Change = ItemChange.SilverGained, InventorySlot = NoSlot, Item = Items.New(0, Info.mInventorySilverMoney) });
    }

    /// <summary>Adds gold, which belongs to the account: each of its characters finds the same when it comes in.</summary>
    public void AddGold(int amount) => ChangeGold(amount, ItemChange.GoldGained);

    void ChangeGold(int amount, int change)
    {
        Info.mGoldMoney = Account!.Info.mGoldMoney = Sum(Account.Info.mGoldMoney, amount);
        Tell(new InventoryMessage { Change = change, InventorySlot = NoSlot, Item = Items.New(0, Info.mGoldMoney) });
    }

    static int Sum(int money, int more) => (int)Math.Clamp((long)money + more, 0, S01_GLOBAL_OBJECT.MAX_INTEGER_NUMBER);

    /// <returns>Whether there was room for it.</returns>
    public bool Give(in ITEM_FACTOR item)
    {
        var slot = Items.Put(ref Info, item);
        if (slot < 0) return false;
        TellSlot(ItemChange.Gained, slot);
        return true;
    }

    /// <param name="change">Why it is another one, as the client knows it.</param>
    public void TellSlot(int change, int slot)
    {
        if (change is ItemChange.Gained or ItemChange.Unpacked) Remember(Info.mInventoryInfo[slot]);
        Tell(new InventoryMessage { Change = change, InventorySlot = slot, Item = Info.mInventoryInfo[slot] });
    }
}
