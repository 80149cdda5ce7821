namespace Vantor.PracticeServer;

/// <summary>The character falls and rises again.</summary>
sealed partial class Player
{
    const int Falls = 33, FallsFromSaddle = 108;

    const float SecondsToLie = 20;

    float lying;

    void Fall()
    {
        lying = SecondsToLie;
        Self.Act(Falls);
        Tell(new ReviveTimeMessage { Time = (int)SecondsToLie });
    }

    /// <summary>Time passes for the character.</summary>
    public void Step(float seconds)
    {
        if (Self.Life > 0) return;
        lying -= seconds;
        if (lying <= 0) Rise();
    }

    void Rise()
    {
        (Self.Life, Self.Mana) = (Self.Look.mLifeInfo[0], Self.Look.mManaInfo[0]);
        (Self.Place, Self.Action.mFront) = Towns.Arrival(Zone.Number);
        TellHealth();
        Self.Act(Appears);
    }
}
