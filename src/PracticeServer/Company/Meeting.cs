namespace Vantor.PracticeServer;

/// <summary>
/// Two people who have to do with each other: one has asked the other something, they duel, or they trade. Nobody is in two
/// meetings at a time, and whatever happens to one of them, both are free afterwards.
/// </summary>
abstract class Meeting
{
    /// <param name="one">Whoever began it.</param>
    protected Meeting(Person one, Person other)
    {
        (One, Other) = (one, other);
        one.Meeting = other.Meeting = this;
        one.Zone!.Meetings.Add(this);
    }

    public Person One { get; }

    public Person Other { get; }

    public bool IsOver => One.Meeting != this;

    public Person PartnerOf(Person who) => who == One ? Other : One;

    public void Step(float seconds)
    {
        if (IsOver) return;                          // another one has ended it
        if (One.Zone == Other.Zone) Go(seconds);
        else Leave(One.Zone is null ? One : Other);
    }

    protected virtual void Go(float seconds) { }

    /// <summary>Ends the meeting when one of the two has fallen, gone to another zone or hung up.</summary>
    public abstract void Leave(Person who);

    protected void End()
    {
        One.Meeting = Other.Meeting = null;
        One.ShowAlone();
        Other.ShowAlone();
    }
}
