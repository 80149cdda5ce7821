using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// Between two blows nobody stands at ease. Whoever is in a fight is seen in the guard of his weapon, turned to his foe, whatever he waits
/// with by the rules; so is the player's own character as soon as somebody comes at him.
/// </summary>
public sealed partial class PlayerActor
{
    const int Guards = 135;                                              // the motions of the three weapons follow

    /// <summary>Metres from which on the character awaits who comes at him.</summary>
    const float Wary = 9;

    /// <summary>
    /// The moment when the character last struck or was struck, as others see it. Of his own fights the player's client knows from the server.
    /// </summary>
    double lastBlow = double.NegativeInfinity;

    /// <summary>Somebody who fights the player's own character, on whom he keeps an eye while he has chosen nobody.</summary>
    EnemyActor? assailant;

    /// <summary>The degrees from the character's front to his foe. He stays turned there after the fight, until he does something else.</summary>
    float towardsFoe;

    bool isGuardUp;

    bool IsInFight => IsLocal ? UtilitySetting.AVATAR_IS_BATTLE_STATE || assailant is not null
        : Clock.Time - lastBlow < UtilitySetting.BATTLE_STATE_CHANNEL_MOVE_DELAY_T;

    /// <summary>Whether the character stands, or passes from one way of standing to another.</summary>
    bool IsWaiting => IsStanding(ActionInfo.mIndex) || ActionInfo.mIndex is >= Draws and < FirstBlow;

    bool IsOnGuard => IsWaiting && IsInFight && IsAlive && AvatarInfo.mWeapon != 0;

    public void RememberBlow() => lastBlow = Clock.Time;

    /// <summary>To be called in each frame, before the character is placed.</summary>
    public void KeepGuard()
    {
        const float raised = 0.2f, lowered = 0.4f;                       // seconds
        if (IsLocal) FindAssailant();
        if (isGuardUp != IsOnGuard && mModelAnim.Exists())
        {
            isGuardUp = !isGuardUp;
            if (LearnMotion(mModelAnim, MotionToSee) is { } motion) Show(motion, isGuardUp ? raised : lowered);
        }
        if (!IsWaiting) towardsFoe = 0;
        else if (isGuardUp && Foe is { } foe) towardsFoe = Geometry.Aside(SideOn(foe.Object.Position - Object.Position) - ActionInfo.mFront);
    }

    /// <summary>
    /// Finds how a fighter stands side-on and looks over the shoulder: the open side is to the eye, or one would see a cloak that waits.
    /// </summary>
    /// <returns>The degrees to which the body faces.</returns>
    float SideOn(Vector3 wayToFoe)
    {
        const float most = 50;
        var front = Geometry.Yaw(wayToFoe);
        if (InGameManager.Instance?.WorldCam is not { IsDestroyed: false } eye) return front;
        var turn = Geometry.Aside(Geometry.Yaw(eye.Object.Position - Object.Position) - front);
        return front + MathF.CopySign(MathF.Min(most, MathF.Min(MathF.Abs(turn), 180 - MathF.Abs(turn))), turn);
    }

    int MotionToSee => isGuardUp ? AvatarInfo.mWeapon + Guards : ActionOfBody;

    /// <summary>Finds the nearest monster that comes at the character, who does not look from one to the other in the thick of a fight.</summary>
    void FindAssailant()
    {
        if (UtilitySetting.AVATAR_IS_BATTLE_STATE && assailant is { mValidState: true, IsAlive: true } && Away(assailant) < Wary) return;
        (assailant, var least) = (null, Wary);
        foreach (var monster in InGameManager.Instance?.Enemys ?? [])
            if (monster is { mValidState: true, IsAlive: true } && monster.IsMeant(this) && Away(monster) is var away && away < least)
                (assailant, least) = (monster, away);

        float Away(EnemyActor monster) => Vector3.Distance(GetCoord1(), monster.GetCoord1());
    }
}
