namespace Vantor.Game;

/// <summary>What others build. Each member moves to the file of its subject then.</summary>
public sealed partial class PlayerActor
{
    // what a character does by itself
    void MoveAutomatically(float tTime) { }                              // along way points

}
