namespace Vantor.PracticeServer;

/// <summary>Commands that bring something to fight.</summary>
static class Summons
{
    const int MostAtOnce = 100;

    [Command("calls a raid boss, who is named by his number")]
    public static void Boss(Player player, int number = MonsterNumber.MasterOfArts)
    {
        const float distance = 12;
        if (!S03_DATA_OBJECT.Instance.CHECK_BOSS_MONSTER(number) || player.Zone.Ground is not { } ground) player.Hear("There is no such boss");
        else player.Zone.Add(new Boss(number, Near(player, ground, distance), ground, player.Chance.Next()) { IsSummoned = true });
    }

    [Command("calls so many monsters, which fit your level or are named by their number")]
    public static void Monsters(Player player, int count = 5, int number = 0)
    {
        var kinds = S03_DATA_OBJECT.Instance.mMONSTER_INFO;
        if (number == 0)
            number = S03_DATA_OBJECT.Instance.RoamingMonsters.MinBy(monster => Math.Abs(monster.mItemLevel - player.Info.mLevel)).mIndex;
        if (!kinds.Has(number) || player.Zone.Ground is not { } ground)
        {
            player.Hear("There is no such monster");
            return;
        }
        count = Math.Min(count, MostAtOnce);
        for (var i = 0; i < count; i++)
        {
            var place = Before(player, ground, (i + 0.5f) / count, distance: 8 + i % 3 * 3 + i / 12);
            player.Zone.Add(new Monster(number, place, ground, i) { IsSummoned = true, Place = place });
        }
    }

    /// <summary>A place in a wide arc before somebody, so that he sees who comes.</summary>
    /// <param name="share">How far along the arc, from his left to his right.</param>
    static Vector3 Before(Player player, ZoneGround ground, float share, float distance)
    {
        const float widest = 85;                                         // degrees to each side
        const float highest = 60;                                        // who has just arrived may still be in the air
        var feet = ground.Below(player.Self.Place, highest) ?? player.Self.Place;
        return ground.Walk(feet, feet + Bearing.Way(player.Self.Action.mFront + widest * (2 * share - 1)) * distance);
    }

    static Vector3 Near(Player player, ZoneGround ground, float distance) =>
        ground.Walk(player.Self.Place, player.Self.Place + Bearing.Any(player.Chance) * distance);
}
