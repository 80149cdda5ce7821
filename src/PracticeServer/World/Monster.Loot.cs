namespace Vantor.PracticeServer;

/// <summary>What a monster is worth to those who fell it.</summary>
partial class Monster
{
    const int Sure = 1_000_000;

    /// <summary>Things that any monster may leave besides its own, and one in how many does: boxes, and seals of the festival.</summary>
    static readonly (int[] Items, int OneInHowMany)[] surprises =
    [
        ([2003, 2004], 50),
        ([2042, 2051, 2401], 250),
        ([2065, 2071, 2072, 2081], 250),
        ([.. Enumerable.Range(3001, 8)], 25),
        ([2501], 200),
        ([1532, 1702, 1703], 600),                   // a ram's recipe, a letter mix and what it begins with
    ];

    /// <summary>Things that monsters guard besides in the forest of the soul animals: eggs, plain gear, and awls to make it better.</summary>
    static readonly (int[] Items, int OneInHowMany)[] soulThings = [([2501, 2502, 2503], 12), ([3501, 3601, 3701], 20), ([2060, 2066, 2075], 25)];

    /// <summary>The recipes, from stones to the finest weapons.</summary>
    const int FirstRecipe = 1601, Recipes = 40;

    /// <summary>Rewards those who felled the monster. Everybody learns as much as he did; what it carried belongs to who did most.</summary>
    void Reward()
    {
        var all = wounds.Values.Sum(static wound => wound.Damage);
        var winners = Zone!.Players.Where(player => wounds.TryGetValue(player.Self.Name, out var wound) && wound.Damage > 0)
            .OrderByDescending(player => wounds[player.Self.Name].Damage).ToList();
        foreach (var player in winners)
        {
            player.Learn(Data, (float)wounds[player.Self.Name].Damage / all);
            player.CountKill(Kind);
        }
        if (winners.Count > 0) Drop(winners[0]);
    }

    /// <summary>Sets of things, of each of which the monster leaves one for sure.</summary>
    protected virtual int[][] Treasures => [];

    /// <summary>
    /// Drops what the monster carried. Now and then there is a manual among it that the owner lacks, or a recipe: strong monsters guard the great
    /// ones.
    /// </summary>
    void Drop(Player owner)
    {
        const int oneInHowMany = 60, lead = 10;      // levels
        const int oneRecipeIn = 80, basics = 4, levelsForEach = 3;
        var (silver, extras) = (Data.mDropMoneyItemInfo, Data.mDropExtraItemInfo);
        if (chance.Next(Sure) < silver[2]) Leave(Items.New(Items.Silver, chance.Next(silver[0], silver[1] + 1)));
        var finds = owner.EventShare(S14_CONTENTS_KEY.CONTENTS_KEY_101);
        for (var i = 0; i + 1 < extras.Length; i += 2)
            if (extras[i] != 0 && chance.Next(Sure) < extras[i + 1] * finds) Leave(Items.New(extras[i]));
        if (chance.Next(oneInHowMany) == 0 && owner.MissingManual(Data.mItemLevel + lead) is not 0 and var manual) Leave(Items.New(manual));
        if (chance.Next(oneRecipeIn) == 0) Leave(Items.New(FirstRecipe + chance.Next(Math.Min(Recipes, basics + Data.mItemLevel / levelsForEach))));
        foreach (var kinds in Treasures) Leave(Items.New(chance.GetItems(kinds, 1)[0]));
        foreach (var (kinds, rarity) in Zone!.Number is ZoneNumber.ForestOfAnimals or ZoneNumber.ForestBosses
            ? [.. surprises, .. soulThings] : surprises)
            if (chance.Next(rarity) == 0) Leave(Items.New(chance.GetItems(kinds, 1)[0]));

        void Leave(in ITEM_FACTOR item)
        {
            var (type, name) = owner.Party?.OwnerOfFind(owner) ?? (ItemOwner.Character, owner.Self.Name);
            Zone!.Add(new DroppedItem(item, name, BesideBody(), type));
        }
    }

    /// <summary>
    /// A place beside the body. Bodies fall ahead, on their backs or on their sides: only beyond a flank does nothing lie under them, the one with
    /// more room.
    /// </summary>
    Vector3 BesideBody()
    {
        var (flank, away) = (chance.Next(2) == 0 ? 90 : -90, Data.mSizeInfo[0] * 0.05f + Seconds(0.5f, 1.1f));
        return new[] { flank, -flank, 180 }
            .Select(turn => ground.Walk(Place, Place + Bearing.Way(Action.mFront + turn + chance.Next(-35, 36)) * away))
            .MaxBy(place => MathF.Round(Vector3.Distance(place, Place), 1));
    }
}
