namespace Vantor.PracticeServer;

/// <summary>Dice decide who goes first, or who pays.</summary>
sealed partial class Player
{
    public void Handle(in MiniGameDiceRequest _)
    {
        if (IsOutOfBreath()) return;
        Zone.Tell(Self, new MiniGameDiceMessage
        {
            ObjectIndex = Self.Index, UniqueNumber = Self.Unique, Die1 = Chance.Next(6), Die2 = Chance.Next(6),
        });
    }
}
