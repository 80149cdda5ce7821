namespace Vantor.PracticeServer;

/// <summary>The character that a client plays.</summary>
sealed class Hero(Player player) : Person
{
    public override Might Might => Might.Of(ref player.Info, ref Look);

    protected override int WearShield(int damage) => player.WearShield(damage);

    protected override void Fall(WorldObject by) => player.Fall(by);
}
