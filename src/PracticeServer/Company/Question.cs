namespace Vantor.PracticeServer;

/// <summary>One has asked the other for something. Whoever keeps silent, falls or vanishes has declined.</summary>
sealed class Question : Meeting
{
    const float SecondsToAnswer = 10;

    float waited;

    public Question(Wish wish, Person asker, Person other) : base(asker, other)
    {
        Wish = wish;
        if (wish == Wish.Duel)                       // the client takes it back when the asker walks away
        {
            asker.ShowWith(other, CommunityState.AsksForDuel);
            other.ShowWith(asker, CommunityState.IsAskedForDuel);
        }
        wish.TellAsked(asker, other);
    }

    public Wish Wish { get; }

    protected override void Go(float seconds)
    {
        waited += seconds;
        if (waited >= SecondsToAnswer) Answer(isYes: false);
    }

    public void Answer(bool isYes)
    {
        End();
        if (isYes && Wish.Obstacle(One, Other) == Wish.Possible) Wish.Agree(Wish, One, Other);       // much can have changed meanwhile
        else Wish.TellDeclined(One, Other);
    }

    public void Withdraw()
    {
        End();
        Wish.TellWithdrawn(One, Other);
    }

    public override void Leave(Person who) => Answer(isYes: false);
}
