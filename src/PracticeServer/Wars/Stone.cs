namespace Vantor.PracticeServer;

/// <summary>What the peoples fight for. Each blow against it counts for whoever struck.</summary>
sealed class Stone(int kind, Vector3 place, ZoneGround ground, int seed) : Monster(kind, place, ground, seed)
{
    public const int OfMonsters = 803, OfAzure = 804, OfDusk = 805, OfEmber = 806, OfVagabonds = 807;

    /// <summary>How many blows each one counts for. Stones are made for whole peoples; here each does the work of many.</summary>
    const int Work = 20;

    /// <summary>The people that holds the stone. Nobody fells that of his own.</summary>
    public int Holder { get; set; }

    protected override bool CanBeStruckBy(Person other) => other.Look.mTribe[0] != Holder;

    protected override void Lose(WorldObject by, int action, HitResult result, int damage)
    {
        base.Lose(by, action, result, Math.Min(damage * Work, Life));
        if (by is Hero hero) hero.Tell(new WarDamagePointMessage { Points = DamageBy(hero) });
    }
}
