namespace Vantor.Game;

/// <summary>
/// A monster comes so near that its blow meets who steps back. It is seen standing a little farther off, so that one can tell the two
/// who fight from each other. The blow of an ogre or a giant leads him many steps ahead: he is kept where he does not stand over whom he strikes.
/// </summary>
public sealed partial class EnemyActor
{
    const float ArmsLength = 2.2f, GiantsArm = 2.7f, FarthestAside = 1, Man = 2.2f, Ogre = 2.6f, Lord = 4;  // metres
    const float FarthestGiant = 8;                                       // metres aside
    const float StepsAside = 9, GiantSteps = 12;                         // how much of the way they go in a second
    const float Bodies = 1.35f;                                          // metres from the middle of one to that of the other

    Vector3 aside;

    /// <summary>Of the model that is worn, which each frame asks for.</summary>
    (ClipPlayer? Body, SceneObject? Bone) hips;

    protected override Vector3 Aside => aside;

    /// <summary>To be called in each frame.</summary>
    public void KeepDistance(PlayerActor player)
    {
        if (ActionInfo.mIndex == Dying) return;
        if (IsDown && lyingAt is { } lying)
        {
            aside = lying - GetCoord1();
            return;
        }
        var isGiant = ObjectHeight > Man;
        var (way, size) = ((GetCoord1() - player.GetCoord1()) with { Y = 0 }, Math.Max(1, ObjectHeight / Ogre));
        var ahead = isGiant ? MathF.Max(0, -Vector3.Dot(StepOfMotion, way.Normalized())) : 0;
        var missing = player.IsRiding ? 0 : Math.Clamp(size * (isGiant ? GiantsArm : ArmsLength) + ObjectRadius + ahead - way.Length(), 0, isGiant ? FarthestGiant : FarthestAside);
        var wanted = way.Normalized() * missing + (isGiant && ObjectHeight < Lord ? OutOfLine(player, way) : default);
        if (!isGiant && !player.IsRiding) wanted += OutOfBody(player, GetCoord1() + wanted);
        if (wanted == default && aside == default) return;
        aside = Vector3.Lerp(aside, wanted, Math.Min(1, (isGiant ? GiantSteps : StepsAside) * Clock.FrameTime));
        if (wanted == default && aside.Length() < 0.01f) aside = default;
    }

    /// <summary>
    /// Blows lead both of them ahead, and an art leads a player right among those who surround him. Nobody is seen standing in another one.
    /// </summary>
    Vector3 OutOfBody(PlayerActor player, Vector3 place)
    {
        if (player.Hips is not { } middle) return default;
        var way = (place + StepOfMotion - middle.Position) with { Y = 0 };
        return way.Normalized() * MathF.Max(0, Bodies - way.Length());
    }

    /// <summary>The way out of the line that leads from the eye over the player: there, both of them would be one heap.</summary>
    Vector3 OutOfLine(PlayerActor player, Vector3 way)
    {
        const float free = 1.1f;                                         // metres
        if (InGameManager.Instance?.WorldCam is not { IsDestroyed: false } eye) return default;
        var ahead = ((player.GetCoord1() - eye.Object.Position) with { Y = 0 }).Normalized();
        var right = Vector3.Cross(Vector3.UnitY, ahead);
        var across = Vector3.Dot(way, right);
        if (Vector3.Dot(way, ahead) < 0 || MathF.Abs(across) > free) return default;
        return right * (MathF.CopySign(free, Vector3.Dot(way + aside, right)) - across);
    }

    /// <summary>How far from his place the motion has led the body.</summary>
    Vector3 StepOfMotion
    {
        get
        {
            if (!mAnim.Exists()) return default;
            if (hips.Body != mAnim) hips = (mAnim, mAnim.Object.Find("Bip01"));
            return hips.Bone is { } bone ? (bone.Position - Object.Position) with { Y = 0 } : default;
        }
    }
}
