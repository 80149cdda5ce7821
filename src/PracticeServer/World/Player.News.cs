namespace Vantor.PracticeServer;

/// <summary>What everybody hears of.</summary>
sealed partial class Player
{
    /// <summary>Tells the player when his game is no longer kept, when it is again, and that something of the world was lost.</summary>
    public void HearOf(WorldStore store)
    {
        if (store.IsKept != session!.IsKept) HearNotice(VynStringTable.Get((session.IsKept = store.IsKept) ? 699801 : 699800));
        if (!store.WasDamaged || session.KnowsOfDamage) return;
        HearNotice(VynStringTable.Get(699802));
        session.KnowsOfDamage = true;
    }

    /// <summary>Tells of a guard or a stone that has fallen. Clients show it to those whose it was.</summary>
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

    /// <summary>Tells everybody of something rare that the character has come by: it improved it, or it was just given it.</summary>
    public void Handle(in NewsRequest request)
    {
        const int improved = 1, isFound = 2, isGained = 3;
        if (IsOutOfBreath()) return;
        var (item, improve, melt) = (request.Item, request.Improve, request.Melt);
        var subject = Items.New(item) with { mImprove = improve, mMelt = melt, mExperience = request.Experience };
        var isTrue = request.Sort switch
        {
            improved => item != 0 && Info.mInventoryInfo.Concat(Info.mEquipInfo).Append(Info.mWeaponInfo)
                .Any(one => one.mIndex == item && one.mImprove >= improve && one.mMelt >= melt),
            isFound or isGained => WasFound(item, ref subject),
            _ => false,
        };
        if (isTrue) Server.TellAll(new PersonItemNews
        {
            Sort = request.Sort, Tribe = Info.mTribe[0], IsVagabond = Info.mTribe[1], Guild = Info.mGuildName, Name = Self.Name, Item = subject,
        });
    }
}
