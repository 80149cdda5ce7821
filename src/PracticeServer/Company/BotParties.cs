namespace Vantor.PracticeServer;

/// <summary>
/// Those who live by themselves travel together, too: whoever looks for a party finds one with a single place left and one with three.
/// </summary>
static class BotParties
{
    static readonly int[] sizes = [Party.MostMembers - 1, Party.MostMembers - 3];

    public static IEnumerable<Party> In(ZoneWorld zone) =>
        zone.Objects.OfType<Bot>().Select(static bot => bot.Party).OfType<Party>().Where(static party => party.Members[0] is Bot).Distinct();

    /// <summary>Founds the parties that are missing, each of people who are near to each other.</summary>
    public static void Gather(ZoneWorld zone)
    {
        foreach (var (number, size) in sizes.Index())
        {
            if (In(zone).Any(party => party.IsOpen && party.Members.Count == size)) continue;
            var free = zone.Objects.OfType<Bot>().Where(static bot => bot is { IsPresent: true, Life: > 0, Party: null, Meeting: null }).ToList();
            if (free.Count < size) return;
            var leader = free[0];
            var party = Party.Create(leader, itemRule: number + 1, searchRule: Party.OpenToAll);
            foreach (var friend in free.Skip(1).OrderBy(one => Vector3.DistanceSquared(one.Place, leader.Place)).Take(size - 1).ToList())
                party.Join(friend);
        }
    }
}
