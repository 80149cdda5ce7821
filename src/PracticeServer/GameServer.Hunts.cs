namespace Vantor.PracticeServer;

/// <summary>The hunts of guilds, and what their members get for them.</summary>
public sealed partial class GameServer
{
    readonly List<Hunt> hunts = [];

    internal bool IsHunting(Guild guild) => hunts.Exists(hunt => hunt.Guild == guild);

    internal void Begin(Hunt hunt)
    {
        hunts.Add(hunt);
        hunt.Begin();
    }

    void StepHunts()
    {
        foreach (var hunt in hunts) hunt.Step();
        hunts.RemoveAll(static hunt => hunt.IsOver);
    }

    /// <summary>Gives back what hunts cost that the server ended before them. They are over.</summary>
    void ReturnPrices()
    {
        foreach (var guild in Guilds.All.Values) (guild.Info.mMoneySafe[1], guild.HuntPrice) = (guild.Info.mMoneySafe[1] + guild.HuntPrice, 0);
    }

    /// <summary>Sends each member a box by mail. Whoever has no room there gets it later.</summary>
    void RewardHunters(Guild guild) =>
        guild.Hunters.RemoveAll(hunter =>
            FindOwner(hunter) is not { } owner || owner.Post(hunter, "[GUILD_RAID]", Items.New(BoxNumber.GuildRaid), Now));
}
