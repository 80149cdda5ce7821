namespace Vantor.Game;

/// <summary>Whoever walks into water swims, and gets down from his animal first.</summary>
public sealed partial class PlayerActor
{
    const int SwimmingAhead = 110;

    /// <returns>Whether the character has begun to swim.</returns>
    public bool ChangeSwimIDLEState() => BeginToSwim(Swimming, ActionInfo.mCoord_1, speed: 0);

    /// <summary>The same for somebody who runs.</summary>
    public bool ChangeSwimMOVEState() => BeginToSwim(SwimmingAhead, ActionInfo.mCoord_2, speed: 3.5f);

    bool BeginToSwim(int index, float[] destination, float speed)
    {
        if (!IsLocal || IsRidazEvButIsInvisible() || !IsOnWater) return false;
        if (IsRiding && !Network.T_ANIMAL_SUMMON_STATE(0)) return false;
        return Begin(Wish(index, speed) with { mCoord_2 = destination }, isLoud: false);
    }

    void SwimAhead(float tTime)
    {
        if (!IsRidazEvButIsInvisible())
        {
            RunAhead(tTime);
            if (!IsOnWater)
            {
                if (IsLocal) Begin(Wish(6, (AvatarInfo.mSkillBuffInfo[SpeedRow, 0] * 0.01f + 1) * 5), isLoud: false);
                return;                                              // others swim on over land until the server knows
            }
        }
        INPUT_FOR_MOVE();
    }
}
