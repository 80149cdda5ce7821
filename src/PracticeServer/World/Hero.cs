/*
 * Lets a player's character take part in the zone as a Person. It hands nearly everything on to
 * the Player, who keeps the state.
 */
namespace Vantor.PracticeServer;

/// <summary>The character that a client plays.</summary>
sealed class Hero(Player player) : Person
{
    public override ref G_AVATAR_INFO Info => ref player.Info;

    public override bool IsTrading { get => player.IsTrading; set => player.IsTrading = value; }

    public override Party? Party { get => player.Party; set => player.Party = value; }

    public override void Tell<T>(in T news) => player.Tell(news);

    /// <summary>
    /// Worked out anew at each reading, so changed gear or levels count at once.
    /// </summary>
    public override Might Might => Might.Of(ref player.Info, ref Look);

    public override void Step(float seconds) => PassHeld(seconds);

    public bool OverlooksBlow() => player.OverlooksBlow();

    protected override int WearShield(int damage) => player.WearShield(damage);

    protected override void Fall(WorldObject by) => player.Fall(by);
}
