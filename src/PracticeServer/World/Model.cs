using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>Shows himself to whoever looks: greets, cheers, tries his weapon or sits in the saddle, and now and then changes his clothes.</summary>
sealed class Model : Bot
{
    const int FestivalMoon = 4112, MaskOfArts = 1553, FirstMount = 2611, Mounts = 10;

    /// <summary>Names of models, which nobody has who lives in the zone.</summary>
    static readonly string[] names =
    [
        .. from last in (string[])["rin", "ho", "na", "seok", "mi", "jun", "a", "hwan", "bin", "sul", "gyeong", "rok", "eun", "tae",
            "young", "seon", "cheol", "hui", "rang", "do"]
        from first in (string[])["Do", "Ha", "Ye", "Mu", "Chan", "So", "Gang", "Bo", "Si", "Tae", "Ju", "Nam", "Ga", "Ri", "U"] select first + last,
    ];

    readonly int rank;

    /// <param name="rank">Those who stand side by side do the same at the same time.</param>
    Model(ZoneGround ground, int number, int rank, float front, bool rides) : base(ground, number, lowestRank: 3)
    {
        if (number % 10 == 3) Look.mMaskDecoState = MaskOfArts;
        if (number % 10 == 7) Look.mEquipInfo[EquipSlot.BackOrnament] = Items.New(FestivalMoon);
        if (rides) Look.mEquipInfo[EquipSlot.Animal] = Items.New(FirstMount + number % Mounts);
        Look.mAnimalSummonState = rides ? 1 : 0;
        this.rank = rank;
        Look.mAvatarName = Info.mAvatarName = names[number % names.Length];
        (Action.mIndex, Action.mFront) = (Idle, front);
        pause = 1 + 0.3f * rank;
    }

    /// <summary>The gesture that a rank shows when it is looked at.</summary>
    int Gesture => IsRiding ? Idle : (rank % 5) switch
    {
        0 => DrawnWeapon,
        1 => Greets,
        2 => FirstBlow,
        3 => Cheers,
        _ => StandsAsMaster,
    };

    protected override void Live(float seconds)
    {
        const int gestures = 12;                                             // between two changes of clothes
        if ((pause -= seconds) > 0) return;
        pause = 3.5f;
        if (chance.Next(gestures) == 0) ChangeClothes();
        else if (Gesture != Action.mIndex || Gesture is Greets or Cheers) Act(Gesture);
    }

    [Command("lines up so many people before you, in all that people wear")]
    public static void Parade(Player player, int people = 30)
    {
        const int most = 299, peoples = 3, lastChoosy = 12;
        // Metres: half the way that stays free in the middle, and how they stand.
        const float lane = 1.5f, side = 1.75f, behind = 2.6f, first = 6.5f;
        if (player.Zone.Ground is not { } ground) return;
        var (front, here) = (player.Self.Action.mFront, player.Self.Place);
        people = Math.Min(people, most);

        // Models stand in two wings of ranks along a way that leads to the player; each file is of one people. The last rank looks over the others
        // from the saddle.
        var wing = peoples * Math.Max(1, (int)MathF.Round(MathF.Sqrt(people) / 6));
        var ranks = (people + 2 * wing - 1) / (2 * wing);
        for (var (rank, placed) = (0, 0); placed < people; rank++)
            for (var file = 0; file < 2 * wing && placed < people; file++)
            {
                var aside = file % 2 == 0 ? -1 : 1;
                var wish = here + Bearing.Way(front) * (first + behind * rank) + Bearing.Way(front + 90) * (aside * (lane + side * (file / 2)));
                var place = ground.Walk(here, wish);
                if (rank < lastChoosy && Vector3.Distance(place, wish with { Y = place.Y }) > 0.5f)
                    continue;      // else all would stand before what is in the way
                player.Zone.Add(new Model(ground, placed++, rank, (front + 180) % 360,
                    rides: people > 2 * wing && rank >= ranks - 1) { Place = place });
            }
        player.Server.MarkMembers(player.Zone);
    }
}
