namespace Vantor.PracticeServer;

/// <summary>Stands still to be looked at, and changes something about himself now and then.</summary>
sealed class Model : Bot
{
    const int FestivalMoon = 4112, MaskOfArts = 1553;

    Model(ZoneGround ground, int number, float front) : base(ground, number)
    {
        if (number % 10 == 3) Look.mMaskDecoState = MaskOfArts;
        if (number % 10 == 7) Look.mEquipInfo[EquipSlot.BackOrnament] = Items.New(FestivalMoon);
        Look.mAnimalSummonState = HasAnimal && number % 2 == 0 ? 1 : 0;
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
        const int inRow = 10, most = 299;
        if (player.Zone.Ground is not { } ground) return;
        var (front, here) = (player.Self.Action.mFront, player.Self.Place);
        var (ahead, aside) = (Bearing.Way(front), Bearing.Way(front + 90));
        for (var i = 0; i < Math.Min(people, most); i++)
            player.Zone.Add(new Model(ground, i, (front + 180) % 360) { Place = ground.Walk(here, here + aside * (1.8f * (i % inRow - 4.5f)) + ahead * (3 + 2.5f * (i / inRow))) });
        player.Server.MarkMembers(player.Zone);
    }
}
