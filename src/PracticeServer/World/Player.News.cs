namespace Vantor.PracticeServer;

/// <summary>What everybody hears of.</summary>
sealed partial class Player
{
    /// <summary>The player learns when his game is no longer kept, when it is again, and that something of the world was lost.</summary>
    public void HearOf(WorldStore store)
    {
        if (store.IsKept != session!.IsKept) HearNotice(VynStringTable.Get((session.IsKept = store.IsKept) ? 699801 : 699800));
        if (!store.WasDamaged || session.KnowsOfDamage) return;
        HearNotice(VynStringTable.Get(699802));
        session.KnowsOfDamage = true;
    }

    /// <summary>A guard or a stone has fallen. Whose it was hears of it.</summary>
    public void TellOfGuard(Monster guard, Person by)
    {
        const int hasFallen = 14;
        ref readonly var who = ref by.Look;
        Server.TellAll(new KillNews
        {
            Sort = hasFallen, Tribe = who.mTribe[0], IsVagabond = who.mTribe[1], Guild = who.mGuildName, Name = by.Name,
            Place = 1000 * Zone.Channel + Zone.Number, Monster = guard.Kind,
        });
    }

    /// <summary>The character has come by something rare. That it has it, as good as that, is checked here.</summary>
    public void Handle(in NewsRequest request)
    {
        var (item, improve, melt) = (request.Item, request.Improve, request.Melt);
        if (request.Sort is < 1 or > 3 || item == 0) return;
        if (!Info.mInventoryInfo.Concat(Info.mEquipInfo).Append(Info.mWeaponInfo).Any(one => one.mIndex == item && one.mImprove >= improve && one.mMelt >= melt)) return;
        var news = new PersonItemNews
        {
            Sort = request.Sort, Tribe = Info.mTribe[0], IsVagabond = Info.mTribe[1], Guild = Info.mGuildName, Name = Self.Name,
            Item = Items.New(item) with { mImprove = request.Improve, mMelt = request.Melt, mExperience = request.Experience },
        };
        Server.TellAll(news);
    }
}
