namespace Vantor.Game;

/// <summary>
/// The marks of bosses' heavy blows, seen on the ground before they land, exactly as wide as they reach. Then the ground breaks there.
/// </summary>
public sealed partial class EnemyActor
{
    const float WidestMark = 30;                                         // metres; what reaches farther is everywhere

    /// <summary>Metres by which marks lie over the ground, which is not quite even.</summary>
    static readonly Vector3 overGround = new(0, 0.09f, 0);

    /// <summary>Marks where a blow will land. To be called when an action begins.</summary>
    void ForetellBlow()
    {
        var isJump = ActionInfo.mIndex == JumpStarts;
        if (!Blow.OfActions.TryGetValue(isJump ? JumpLands : ActionInfo.mIndex, out var blow) || !IsMarked(blow)
            || ActionInfo.mIndex == StrikesPlaces) return;
        var seconds = blow.Frames[0] / FramesPerSecond;
        if (isJump) seconds += mTotalMotionTimeLength + WayToGoal.Length() / Math.Max(ActionInfo.mSpeed, 1);
        if (ShowOnGround("BlowComes", isJump ? new(ActionInfo.mCoord_2) : GetCoord1(), blow.ReachOf(Grade), seconds) is not { } mark) return;
        foreach (var particles in mark.GetAllBelow<ParticleSystem>()) particles.Life = new(seconds);
    }

    /// <summary>Shows the wave of fire with which the lords of raids come.</summary>
    void Awake()
    {
        const float secondsSeen = 5;
        InOwnFire(ShowOnGround("KingAwakes", GetCoord1(), 1, secondsSeen));
    }

    const int StrikesPlaces = 552;                                       // action with marks of its own

    bool IsMarked(in Blow blow) => !blow.IsAimed && blow.ReachOf(Grade) <= WidestMark;

    void BreakGround(in Blow blow)
    {
        const float secondsSeen = 3, widest = 7;
        if (!IsMarked(blow)) return;
        InOwnFire(ShowOnGround("BlowLands", GetCoord1(), Math.Min(blow.ReachOf(Grade), widest), secondsSeen));
    }

    static SceneObject? ShowOnGround(string name, Vector3 place, float reach, float seconds)
    {
        if (AssetLoad.CreateOwnEffect(name) is not { } effect) return null;
        effect.SetLocal(place + overGround, Quaternion.Identity, new(reach));
        effect.Destroy(seconds);
        return effect;
    }
}
