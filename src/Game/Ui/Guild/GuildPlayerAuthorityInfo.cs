namespace Vantor.Game;

/// <summary>A member with what he may do.</summary>
public sealed class GuildPlayerAuthorityInfo : GuildMemberData
{
    /// <summary>What the member may do, by <see cref="GuildPower"/>: 1 for what he may.</summary>
    public List<int> Powers { get; private set; } = [];

    /// <summary>How many deputies the whole guild has.</summary>
    public int SubMasterCount { get; private set; }

    protected override void Read(in G_GUILD_INFO guild, int slot)
    {
        base.Read(guild, slot);
        var powers = guild.mMemberPower;
        Powers = [.. Enumerable.Range(0, GuildPower.Count).Select(power => powers[slot, power])];
        SubMasterCount = guild.mMemberRole.Count(static role => role == GuildRole.Deputy);
    }
}
