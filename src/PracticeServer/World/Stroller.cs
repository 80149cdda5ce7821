namespace Vantor.PracticeServer;

/// <summary>
/// Somebody who lives in a town by himself: strolls about, stops, greets, sits down for a while, goes away and comes back.
/// </summary>
sealed class Stroller : Person
{
    // What the actions of characters are called in messages.
    const int Appears = 1, Stands = 2, Runs = 6, SitsDown = 42, Sits = 43, Rises = 44, Greets = 45, Cheers = 47;

    const float Speed = S01_GLOBAL_OBJECT.DEFAULT_CHARACTER_RUN_SPEED;
    const float LongestWay = 22, ShortestWay = 4;

    static readonly string[] names =
    [
        "Sonnet", "Gureum", "Haneulbit", "Borame", "Sandol", "Maruchi", "Garam", "Iseul", "Narae", "Byeori", "Taeyang", "Sora",
        "Miru", "Jindallae", "Onnuri", "Chorong", "Hyesung", "Duri", "Namu", "Areum", "Badoo", "Seulgi", "Raon", "Yeoul",
    ];

    readonly Vector3 home;
    readonly float radius;
    readonly ZoneGround ground;
    readonly Random chance;
    Vector3 goal;
    float pause;
    bool isAway;

    public Stroller(Vector3 home, float radius, ZoneGround ground, int number)
    {
        (this.home, this.radius, this.ground) = (home, radius, ground);
        chance = new(number);
        Dress(number);
        Place = Anywhere();
        Action.mIndex = Stands;
        Action.mFront = chance.Next(360);
        pause = Seconds(0, 8);
    }

    public override bool IsPresent => !isAway;

    void Dress(int number)
    {
        ref var info = ref new Avatar().Info;
        info.mAvatarName = names[number % names.Length];
        var (tribe, weapon) = (number % 3 + 1, number / 3 % 3 + 1);
        info.mTribe[0] = tribe;
        (info.mGender, info.mHead, info.mFace, info.mWeapon) = (number / 2 % 2 + 1, chance.Next(1, 8), chance.Next(1, 4), weapon);
        var rank = chance.Next(1, 10);
        info.mLevel = new[] { 1, 9, 18, 30, 42, 54, 68, 82, 98 }[rank - 1] + chance.Next(0, 8);
        info.mEquipInfo[2] = Items.New(NewCharacter.Clothes(tribe, rank));
        info.mEquipInfo[5] = Items.New(NewCharacter.WeaponOf(tribe, weapon, rank));
        info.mEquipInfo[6] = Items.New(NewCharacter.Shoes(tribe, rank));
        Resemble(ref info);
        (Life, Mana) = (Look.mLifeInfo[0], Look.mManaInfo[0]);
    }

    public override void Step(float seconds)
    {
        if (Action.mIndex == Runs) Run(seconds);
        else if ((pause -= seconds) <= 0) DecideAnew();
    }

    void Run(float seconds)
    {
        var way = (goal - Place) with { Y = 0 };
        var step = Speed * seconds;
        if (way.Length() > step && ground.Step(Place, Place + way.Normalized() * step) is { } next)
        {
            Place = next;
            return;
        }
        Rest(Stands, 1, 9);
    }

    void DecideAnew()
    {
        if (isAway) ComeBack();
        else if (Action.mIndex == SitsDown) KeepSitting();
        else if (Action.mIndex == Sits) Rest(Rises, 2, 3);
        else
            switch (chance.Next(20))
            {
                case 0: Rest(SitsDown, 2, 2); break;
                case 1 or 2: Rest(Greets, 3, 5); break;
                case 3: Rest(Cheers, 3, 5); break;
                case 4: GoAway(); break;
                default: SetOut(); break;
            }
    }

    void Rest(int action, float least, float most)
    {
        pause = Seconds(least, most);
        Act(action);
    }

    /// <summary>Everybody knows that who has sat down sits.</summary>
    void KeepSitting() => (Action.mIndex, pause) = (Sits, Seconds(10, 40));

    void GoAway() => (isAway, pause) = (true, Seconds(20, 60));

    void ComeBack()
    {
        isAway = false;
        Zone?.Renew(this);
        Place = Anywhere();
        (Action.mIndex, Action.mSpeed, pause) = (Appears, 0, 3);
    }

    void SetOut()
    {
        var target = Place + Bearing.Any(chance) * (ShortestWay + chance.NextSingle() * (LongestWay - ShortestWay));
        goal = Vector3.Distance(target, home) > radius ? Place : ground.Walk(Place, target);
        var way = (goal - Place) with { Y = 0 };
        if (way.Length() < ShortestWay)
        {
            pause = Seconds(0.5f, 2);
            return;
        }
        Action.mFront = Bearing.Of(way);
        goal.CopyTo(Action.mCoord_2);
        Act(Runs, Speed);
    }

    float Seconds(float least, float most) => least + chance.NextSingle() * (most - least);

    Vector3 Anywhere()
    {
        for (var tries = 0; tries < 20; tries++)
        {
            var there = ground.Walk(home, home + Bearing.Any(chance) * (radius * chance.NextSingle()));
            if (Vector3.Distance(there, home) > 3) return there;
        }
        return home;
    }
}
