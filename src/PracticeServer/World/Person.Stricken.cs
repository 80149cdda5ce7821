using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>What a boss can do to a character beside hurting it.</summary>
partial class Person
{
    float held;

    /// <summary>Whether the character can do nothing, until the time is up or a comrade loosens it.</summary>
    public bool IsHeld => held > 0;

    /// <summary>Throws the character down, but nobody out of the saddle.</summary>
    public void BeThrown(WorldObject by)
    {
        const float speed = 11;
        if (Life > 0 && !IsRiding && !IsHeld) Slide(Thrown, away: by, speed);
    }

    public void BeHeld(float seconds)
    {
        if (Life <= 0 || IsHeld) return;
        held = seconds;
        Act(IsRiding ? HeldMounted : Held);
    }

    public void BeFreed()
    {
        if (!IsHeld) return;
        held = 0;
        if (Life > 0) Rest();
    }

    /// <summary>Stands about again.</summary>
    public void Rest() => Act(IsRiding ? SitsMounted : Stands);

    protected void PassHeld(float seconds)
    {
        if (Life <= 0) held = 0;
        else if (held <= seconds) BeFreed();
        else held -= seconds;
    }
}
