namespace Vantor.PracticeServer;

/// <summary>The standard of a guild on the field before a castle. Its people wake beside it as long as it stands.</summary>
sealed class WarStandard : Monster
{
    const int First = 409;

    readonly Storm storm;

    /// <param name="people">Whose colours it shows; the fourth are the vagabonds'.</param>
    public WarStandard(Storm storm, string guild, int people, Vector3 place, ZoneGround ground) : base(First + people - 1, place, ground, people) =>
        (this.storm, Guild, IsSummoned) = (storm, guild, true);

    public string Guild { get; }

    protected override bool CanBeStruckBy(Person other) => storm.IsOn && storm.Defends(other);
}
