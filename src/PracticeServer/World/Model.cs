namespace Vantor.PracticeServer;

/// <summary>Stands still to be looked at, and changes something about himself now and then.</summary>
sealed class Model : Bot
{
    const int FestivalMoon = 4112, MaskOfArts = 1553, FirstAnimal = 2601, Animals = 20;

    Model(ZoneGround ground, int number, float front, bool rides) : base(ground, number, lowestRank: 3)
    {
        if (number % 10 == 3) Look.mMaskDecoState = MaskOfArts;
        if (number % 10 == 7) Look.mEquipInfo[EquipSlot.BackOrnament] = Items.New(FestivalMoon);
        if (rides && !HasAnimal) Look.mEquipInfo[EquipSlot.Animal] = Items.New(FirstAnimal + number % Animals);
        Look.mAnimalSummonState = rides ? 1 : 0;
        (Action.mIndex, Action.mFront) = (Idle, front);
        pause = Seconds(5, 60);
    }

    protected override void Live(float seconds)
    {
        if ((pause -= seconds) > 0) return;
        pause = Seconds(5, 60);
        if (HasAnimal && chance.Next(2) == 0) CallAnimal(1 - Look.mAnimalSummonState);
        else ChangeClothes();
        Action.mIndex = Idle;                                                // everybody knows that
    }

    [Command("lines up so many people before you, in all that people wear")]
    public static void Parade(Player player, int people = 30)
    {
        const int most = 299, first = 6, moreInEach = 4, lastChoosy = 12;
        const float lane = 1.5f;                                             // metres that stay free on each side of the middle
        if (player.Zone.Ground is not { } ground) return;
        var (front, here) = (player.Self.Action.mFront, player.Self.Place);
        people = Math.Min(people, most);
        for (var (row, placed) = (0, 0); placed < people; row++)
        {
            // Half circles around the player, each wider than the last; those in the saddle look over the others.
            var inRow = Math.Min(first + moreInEach * row, people - placed);
            var (far, wide) = (5.5f + 3.8f * row, 36 + 4 * Math.Min(row, 4));
            var nearest = MathF.Atan(lane / far) * 180 / MathF.PI;
            for (var i = 0; i < inRow; i++)
            {
                var (side, rank) = (2f * i + 1 - inRow, Math.Min(i, inRow - 1 - i));
                var aside = inRow < 3 ? side * nearest : MathF.CopySign(nearest + (wide - nearest) * (MathF.Abs(side) - 1) / (inRow - 2), side);
                var wish = here + Bearing.Way(front + aside) * far;
                var place = ground.Walk(here, wish);
                if (row < lastChoosy && Vector3.Distance(place, wish with { Y = place.Y }) > 0.5f) continue;           // else all would stand before what is in the way
                player.Zone.Add(new Model(ground, placed++, (front + aside + 540) % 360, rides: row > 0 && rank % 3 == 1) { Place = place });
            }
        }
        player.Server.MarkMembers(player.Zone);
    }
}
