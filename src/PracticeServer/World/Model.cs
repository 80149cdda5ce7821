namespace Vantor.PracticeServer;

/// <summary>Shows himself to whoever looks: greets, cheers, tries his weapon or sits in the saddle, and now and then changes his clothes.</summary>
sealed class Model : Bot
{
    const int FestivalMoon = 4112, MaskOfArts = 1553, FirstMount = 2611, Mounts = 10;
    const int Greets = 45, Cheers = 47, StandsAsMaster = 100, StandsProudly = 101;

    /// <summary>Names that nobody has who lives in the zone.</summary>
    static readonly string[] names =
    [
        .. from last in (string[])["rin", "ho", "na", "seok", "mi", "jun", "a", "hwan", "bin", "sul", "gyeong", "rok", "eun", "tae", "young", "seon", "cheol", "hui", "rang", "do"]
        from first in (string[])["Do", "Ha", "Ye", "Mu", "Chan", "So", "Gang", "Bo", "Si", "Tae", "Ju", "Nam", "Ga", "Ri", "U"] select first + last,
    ];

    readonly int number;

    Model(ZoneGround ground, int number, float front, bool rides) : base(ground, number, lowestRank: 3)
    {
        if (number % 10 == 3) Look.mMaskDecoState = MaskOfArts;
        if (number % 10 == 7) Look.mEquipInfo[EquipSlot.BackOrnament] = Items.New(FestivalMoon);
        if (rides) Look.mEquipInfo[EquipSlot.Animal] = Items.New(FirstMount + number % Mounts);
        Look.mAnimalSummonState = rides ? 1 : 0;
        this.number = number;
        Look.mAvatarName = Info.mAvatarName = names[number % names.Length];
        (Action.mIndex, Action.mFront) = (Idle, front);
        pause = Seconds(0.5f, 3);
    }

    /// <summary>What he does when he is looked at, each in his way.</summary>
    int Gesture => IsRiding ? Idle : (number % 5) switch
    {
        0 => Cheers,
        1 => Greets,
        2 => FirstBlow + chance.Next(3),
        3 => DrawnWeapon,
        _ => chance.Next(2) == 0 ? StandsAsMaster : StandsProudly,
    };

    protected override void Live(float seconds)
    {
        const int gestures = 12;                                             // between two changes of clothes
        if ((pause -= seconds) > 0) return;
        pause = Seconds(2, 4);
        if (chance.Next(gestures) == 0) ChangeClothes();
        else if (Gesture != Action.mIndex || Gesture is Greets or Cheers) Act(Gesture);
    }

    [Command("lines up so many people before you, in all that people wear")]
    public static void Parade(Player player, int people = 30)
    {
        const int most = 299, first = 4, moreInEach = 4, lastChoosy = 12;
        const float lane = 1.5f;                                             // metres that stay free on each side of the middle
        if (player.Zone.Ground is not { } ground) return;
        var (front, here) = (player.Self.Action.mFront, player.Self.Place);
        people = Math.Min(people, most);
        for (var (row, placed) = (0, 0); placed < people; row++)
        {
            // Half circles around the player, each wider than the last. The first one ends with riders; in the others those in the saddle look over who stands before them.
            var inRow = Math.Min(first + moreInEach * row, people - placed);
            var (far, wide) = (6 + 3.8f * row, 36 + 4 * Math.Min(row, 4));
            var nearest = MathF.Atan(lane / far) * 180 / MathF.PI;
            for (var i = 0; i < inRow; i++)
            {
                var (side, rank) = (2f * i + 1 - inRow, Math.Min(i, inRow - 1 - i));
                var aside = inRow < 3 ? side * nearest : MathF.CopySign(nearest + (wide - nearest) * (MathF.Abs(side) - 1) / (inRow - 2), side);
                var wish = here + Bearing.Way(front + aside) * far;
                var place = ground.Walk(here, wish);
                if (row < lastChoosy && Vector3.Distance(place, wish with { Y = place.Y }) > 0.5f) continue;           // else all would stand before what is in the way
                player.Zone.Add(new Model(ground, placed++, (front + aside + 540) % 360, rides: row == 0 ? rank == 0 && people > first : rank % 3 == 1) { Place = place });
            }
        }
        player.Server.MarkMembers(player.Zone);
    }
}
