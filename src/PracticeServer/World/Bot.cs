/*
 * Builds a character that lives by itself out of a single number, and gives its subclasses the
 * means to move it. The constructor seeds the random source with that number, dresses the record
 * in the avatar, and from the record works out look, might and life. Afterwards movement runs
 * through the current action: one call picks a goal and starts the run, then a call at each step
 * brings the place nearer until it reports that the way has ended. The pause is shared with the
 * fighting half of the class, which starts a blow or a new approach only once it has run out.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>A character that lives by itself.</summary>
abstract partial class Bot : Person
{
    // Numbers of the actions of characters in messages.

    const float RidingSpeed = 13;

    /// <summary>
    /// The count, 36, must stay a multiple of three, or a name's position and the bot's number
    /// would give different peoples. Number 40 takes position 4, "Sandol", and both 40 % 3 + 1 and
    /// 4 % 3 + 1 give people 2.
    /// </summary>
    static readonly string[] names =
    [
        "Solbi", "Gureum", "Haneulbit", "Borame", "Sandol", "Maruchi", "Garam", "Iseul", "Narae", "Byeori", "Taeyang", "Sora",
        "Miru", "Jindallae", "Onnuri", "Chorong", "Hyesung", "Duri", "Namu", "Areum", "Badoo", "Seulgi", "Raon", "Yeoul",
        "Haram", "Dodam", "Byeolha", "Kkotnim", "Mirinae", "Noeul", "Pureum", "Saebom", "Yunseul", "Charan", "Gaon", "Ara",
    ];

    public static IEnumerable<string> Names => names;

    /// <summary>The names of a people's bots. A bot's number gives it both a name and a people.</summary>
    public static IEnumerable<string> NamesOf(int tribe) => names.Where((_, number) => number % 3 + 1 == tribe);

    /// <summary>
    /// Must ascend, as the search takes the last entry not above the level: level 20 finds 18 at
    /// index 2, so rank 3. Below level 1 nothing is found, and rank 1 is used.
    /// </summary>
    static readonly int[] levelsOfRanks = [1, 9, 18, 30, 42, 54, 68, 82, 98];

    /// <summary>The rank of things that somebody of a level usually wears.</summary>
    protected static int RankOf(int level) => Math.Max(1, Array.FindLastIndex(levelsOfRanks, least => least <= level) + 1);

    protected readonly ZoneGround ground;
    protected readonly Random chance;
    protected float pause;                           // seconds until it does something else
    readonly Avatar avatar = new();
    /// <summary>
    /// Counts only while the action is a run or a ride; afterwards the old value stays.
    /// </summary>
    Vector3 goal;

    protected Bot(ZoneGround ground, int number, int highestRank = 9, int lowestRank = 1)
    {
        (this.ground, chance) = (ground, new(number));
        Dress(number, lowestRank, highestRank);
        (Action.mIndex, Action.mFront) = (Stands, chance.Next(360));
    }

    /// <summary>
    /// Worked out in Grow alone, so a change to the record has no effect on it until Grow runs
    /// again.
    /// </summary>
    Might might;

    public override Might Might => might;

    public override ref G_AVATAR_INFO Info => ref avatar.Info;

    /// <summary>
    /// The draws come from the seeded source in a fixed order; one put in between changes all that
    /// follow for the same number.
    /// </summary>
    void Dress(int number, int lowestRank, int highestRank)
    {
        ref var info = ref Info;
        info.mAvatarName = names[number % names.Length];
        // Dividing by three first lets nine successive numbers go through all pairs of people and
        // weapon.
        var (tribe, weapon) = (number % 3 + 1, number / 3 % 3 + 1);
        info.mTribe[0] = tribe;
        (info.mGender, info.mHead, info.mFace, info.mWeapon) = (number / 2 % 2 + 1, chance.Next(1, 8), chance.Next(1, 4), weapon);
        var rank = chance.Next(lowestRank, highestRank + 1);
        // Adds 0 to 7, which stays below the next rank's first level: rank 2 gives 9 to 16.
        info.mLevel = levelsOfRanks[rank - 1] + chance.Next(0, 8);
        info.mVitality = info.mKi = info.mStrength = info.mWisdom = 10;
        info.mEquipInfo[EquipSlot.Clothes] = Items.New(NewCharacter.Clothes(tribe, rank));
        info.mEquipInfo[EquipSlot.Weapon] = Items.New(NewCharacter.WeaponOf(tribe, weapon, rank));
        info.mEquipInfo[EquipSlot.Boots] = Items.New(NewCharacter.Shoes(tribe, rank));
        Adorn(ref info, rank);
        FillBag(ref info);
        // Comes last, since it reads the finished record.
        Grow();
    }

    /// <summary>Makes the bot as strong as its record says, and unhurt.</summary>
    protected void Grow()
    {
        Resemble(ref Info);
        might = Might.Of(ref Info, ref Look);
        (Life, Mana) = (Look.mLifeInfo[0], Look.mManaInfo[0]);
    }

    /// <summary>Puts on what one needs not, but likes to show.</summary>
    void Adorn(ref G_AVATAR_INFO info, int rank)
    {
        const int firstPet = 1002, pets = 16, firstCloak = 8001, firstAnimal = 2601, animals = 20, firstCap = 4017, caps = 12;
        info.mCostumeViewState = 1;
        info.mEquipInfo[EquipSlot.Weapon].mImprove = chance.Next(6 * rank);
        // The pattern matches whatever is drawn; it only names the number, so that the experience
        // can be limited by that same pet.
        if (chance.Next(3) == 0 && firstPet + chance.Next(pets) is var pet)
            info.mEquipInfo[EquipSlot.Pet] =
                Items.New(pet) with { mExperience = chance.Next(S03_DATA_OBJECT.Instance.GetMaxPetExperience(pet) + 1) };
        if (chance.Next(3) == 0) info.mEquipInfo[EquipSlot.Cloak] = Items.New(firstCloak + rank - 1);
        if (chance.Next(4) == 0) info.mEquipInfo[EquipSlot.Hat] = Items.New(firstCap + chance.Next(caps));
        if (chance.Next(3) == 0) info.mEquipInfo[EquipSlot.Costume] = AnyCostume(info.mTribe[0]);
        if (chance.Next(2) == 0) info.mEquipInfo[EquipSlot.Animal] = Items.New(firstAnimal + chance.Next(animals));
    }

    /// <summary>Puts something into the bag to trade with.</summary>
    void FillBag(ref G_AVATAR_INFO info)
    {
        const int firstPotion = 22, potions = 8;
        (info.mInventoryInfoSize, info.mInventorySilverMoney) = (60, 1000 * chance.Next(1, 20));
        for (var i = 0; i < 6; i++) Items.Put(ref info, Items.New(firstPotion + chance.Next(potions), chance.Next(1, 30)));
    }

    ITEM_FACTOR AnyCostume(int tribe)
    {
        const int first = 6181, ofTribe = 8;
        // Eight successive numbers for each people: the second has 6189 to 6196.
        return Items.New(first + ofTribe * (tribe - 1) + chance.Next(ofTribe));
    }

    protected void ChangeClothes()
    {
        // Changes only the look, not the record.
        Look.mEquipInfo[EquipSlot.Costume] = Look.mEquipInfo[EquipSlot.Costume].mIndex == 0 ? AnyCostume(Look.mTribe[0]) : Items.None();
        TellWorn(EquipSlot.Costume, Look.mEquipInfo[EquipSlot.Costume]);
    }

    protected bool HasAnimal => Look.mEquipInfo[EquipSlot.Animal].mIndex != 0;

    public override Vector3 Destination => IsGoing ? goal : Place;

    protected int Idle => IsRiding ? SitsMounted : Stands;

    protected bool IsGoing => Action.mIndex is Runs or Rides;

    /// <returns>Whether there is a way worth going.</returns>
    protected bool SetOut(Vector3 target, float shortest)
    {
        // The goal is replaced even when the way then proves too short; action and facing stay as
        // they were.
        goal = ground.Walk(Place, target);
        var way = (goal - Place) with { Y = 0 };
        if (way.Length() < shortest) return false;
        Action.mFront = Bearing.Of(way);
        goal.CopyTo(Action.mCoord_2);
        Act(IsRiding ? Rides : Runs, IsRiding ? RidingSpeed : S01_GLOBAL_OBJECT.DEFAULT_CHARACTER_RUN_SPEED);
        return true;
    }

    /// <returns>Whether it goes on.</returns>
    protected bool Run(float seconds)
    {
        var way = (goal - Place) with { Y = 0 };
        var step = Action.mSpeed * seconds;
        // Ends within one step of the goal, 1.3 metres at speed 13 and a tenth of a second, or
        // where the ground gives no next place. The bot is not moved then, and its action goes on
        // until the caller sets another.
        if (way.Length() <= step || ground.Step(Place, Place + way.Normalized() * step) is not { } next) return false;
        Place = next;
        return true;
    }

    /// <summary>Brings the bot near somebody at once.</summary>
    public void Come(Person other, float distance)
    {
        // Walks from the other's place, not the bot's, towards the side he faces; the bot then
        // turns to him.
        Place = ground.Walk(other.Place, other.Place + Bearing.Way(other.Action.mFront) * distance);
        Action.mFront = Bearing.Of(other.Place - Place);
        Act(Stands);
    }

    /// <summary>Wakes the bot in a place, unhurt.</summary>
    protected void Rise(Vector3 place, float rest)
    {
        (Life, Place, pause) = (Look.mLifeInfo[0], place, rest);
        TellLife();
        Act(Appears);
    }

    protected float Seconds(float least, float most) => least + chance.NextSingle() * (most - least);

    protected override void Fall(WorldObject by) => Slide(Falls, away: by, speed: 5);
}
