using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>A character in the world, a player's or one that lives by itself.</summary>
abstract partial class Person : WorldObject
{
    public G_OBJECT_FOR_AVATAR Look;

    protected Person() => Look.Initialize();

    /// <summary>The whole record of the character.</summary>
    public abstract ref G_AVATAR_INFO Info { get; }

    /// <summary>Whether the character trades. Kept with a player's: a trade that a killed server broke off is ended when he returns.</summary>
    public virtual bool IsTrading { get; set; }

    public override int Sort => ObjectSort.Player;

    public override ref G_ACTION_INFO Action => ref Look.mG_ACTION_INFO;

    public string Name => Look.mAvatarName;

    public int Life { get => Look.mLifeInfo[1]; set => Look.mLifeInfo[1] = value; }

    public int Mana { get => Look.mManaInfo[1]; set => Look.mManaInfo[1] = value; }

    public override float Room => !IsPresent || Life <= 0 ? 0 : IsRiding ? 0.8f : 0.4f;

    /// <summary>Whether the character rides. Game masters have no animal, whatever they had before.</summary>
    public bool IsRiding => Look.mGMState == 0 && UtilitySetting.IsRidingAnimal(ref Look);

    /// <summary>The action with which the character turns up somewhere: on its own feet, or in the saddle.</summary>
    public int Appears => IsRiding ? 102 : 1;

    /// <summary>The action with which the character dies.</summary>
    public int Falls => IsRiding ? 108 : 33;

    /// <summary>What the character can do and bear in a fight.</summary>
    public virtual Might Might => default;

    /// <summary>Takes a blow.</summary>
    public void Suffer(WorldObject by, int action, HitResult result, int damage)
    {
        damage = WearShield(damage);
        var isBeaten = damage >= Life && Meeting is Duel duel && by == duel.PartnerOf(this);
        Life = Math.Max(isBeaten ? 1 : 0, Life - damage);
        TellHit(by, action, result, damage);
        TellLife();
        if (Life == 0)
        {
            Fall(by);
            Zone?.Count(this, by);
        }
        if (Life == 0 || isBeaten) Meeting?.Leave(this);
    }

    /// <returns>What gets through.</returns>
    protected virtual int WearShield(int damage) => damage;

    protected virtual void Fall(WorldObject by) { }

    /// <summary>
    /// Calls the soul animal, or sends it away. A grown one is ridden. Those who see that know how the character sits or stands then, those who come
    /// later do not.
    /// </summary>
    public void CallAnimal(int state)
    {
        var wasRiding = IsRiding;
        Look.mAnimalSummonState = state;
        if (Life > 0 && IsRiding != wasRiding) (Action.mIndex, Action.mSpeed) = (IsRiding ? SitsMounted : Stands, 0);
        Zone?.Tell(this, new ObjectAnimalSummonStateMessage { ObjectSort = Sort, ObjectIndex = Index, UniqueNumber = Unique, State = state });
    }

    public void ShowCostume(int state)
    {
        Look.mCostumeViewState = state;
        Zone?.Tell(this, new ObjectCostumeViewStateMessage { ObjectSort = Sort, ObjectIndex = Index, UniqueNumber = Unique, State = state });
    }

    /// <summary>Shows everybody what the character wears now.</summary>
    public void TellWorn(int slot, in ITEM_FACTOR item)
    {
        const int acted = 1;                         // the only kind of change that the client does not pass over
        Zone?.Tell(this, new ObjectEquipMessage { Change = acted, ObjectIndex = Index, UniqueNumber = Unique, EquipSlot = slot, Item = item });
    }

    /// <summary>The news of what has happened between the character and a guild.</summary>
    /// <param name="isForMember">Whether a member hears it, and with it all that the guild has and knows.</param>
    public ObjectGuildMessage GuildNews(int change, Guild? guild, bool isForMember = false) => new()
    {
        ObjectIndex = Index, UniqueNumber = Unique, Change = change, MemberSlot = Math.Max(0, guild?.SlotOf(Name) ?? 0),
        Guild = (isForMember ? guild?.Info : guild?.Face) ?? default,
        CreateTime = Info.mGuildCreateTime, PermitTime = Info.mGuildPermitTime, PermitGuild = Info.mGuildNameForPermit,
        EnterTime = Info.mGuildEnterTime, LeaveTime = Info.mGuildLeaveTime,
    };

    /// <summary>Shows all who see the character what has changed for it within its guild.</summary>
    public void ShowGuild(int change, Guild? guild)
    {
        Guild.Mark(this, guild);
        Zone?.Tell(this, GuildNews(change, guild), except: Zone.PlayerOf(this));
        Tell(GuildNews(change, guild, isForMember: true));
    }

    public void TellLife() => TellLife(Look.mLifeInfo[0], Life);

    public override void ShowTo(Player player) =>
        player.Tell(new InsertAvatarObjectMessage { ObjectIndex = Index, UniqueNumber = Unique, Object = Look });

    public override void HideFrom(Player player) => player.Tell(new DeleteAvatarObjectMessage { ObjectIndex = Index, UniqueNumber = Unique });

    /// <summary>Takes over everything that others see of a character, and what it can bear at most.</summary>
    public void Resemble(ref G_AVATAR_INFO info)
    {
        Look.mAvatarName = info.mAvatarName;
        info.mKillPlayerPoint.CopyTo(Look.mKillPlayerPoint, 0);
        (Look.mCostumeViewState, Look.mCapeViewState, Look.mAnimalSummonState) =
            (info.mCostumeViewState, info.mCapeViewState, info.mAnimalSummonState);
        (Look.mCastleCostumeState, Look.mCastleCostumeViewState) = (info.mCastleCostumeState, info.mCastleCostumeViewState);
        (Look.mMaskDecoState, Look.mOtherDecoState) = (info.mMaskDecoState, info.mOtherDecoState);
        (Look.mGMState, Look.mHideState) = (info.mGMState, info.mHideState);
        (Look.mOutlawState, Look.mOutlawPoint, Look.mOutlawReadyState, Look.mOutlawReadyTime) =
            (info.mOutlawState, info.mOutlawPoint, info.mOutlawReadyState, info.mOutlawReadyTime);
        info.mTribe.CopyTo(Look.mTribe, 0);
        (Look.mGender, Look.mHead, Look.mFace, Look.mWeapon, Look.mLevel) = (info.mGender, info.mHead, info.mFace, info.mWeapon, info.mLevel);
        for (var i = 0; i < Look.mEquipInfo.Length; i++) Look.mEquipInfo[i].Assign(info.mEquipInfo[i]);
        (Look.mPartyName, Look.mUniteName, Look.mGuildName) = (info.mPartyName, info.mUniteName, info.mGuildName);
        (Look.mGuildMarkSort, Look.mGuildMarkColor, Look.mGuildMemberRole) = (info.mGuildMarkSort, info.mGuildMarkColor, info.mGuildMemberRole);
        (Look.mGuildMemberCallName, Look.mGuildFlagState) = (info.mGuildMemberCallName, info.mGuildFlagState);
        Look.mLifeInfo[0] = S03_DATA_OBJECT.Instance.GET_LIFE_WITH_MY_CHARACTER(ref info, ref Look);
        Look.mManaInfo[0] = S03_DATA_OBJECT.Instance.GET_MANA_WITH_MY_CHARACTER(ref info, ref Look);
        Life = Math.Min(Life, Look.mLifeInfo[0]);
        Mana = Math.Min(Mana, Look.mManaInfo[0]);
    }
}
