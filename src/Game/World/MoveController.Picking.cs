namespace Vantor.Game;

/// <summary>What the player taps in the world.</summary>
public sealed partial class MoveController
{
    /// <summary>In place of a finger among the touches.</summary>
    const int MouseTouch = -1;

    /// <summary>Seconds for which the view was held since the last tap.</summary>
    float _deltaPikingTime;

    void pickingControll() { }

    void Picking(int newTouchIndex) { }
}
