using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>
/// A character keeps his eyes on whom he fights. While he runs, he looks where he goes, and who stands about looks at who comes near. Skills,
/// falls and jumps say themselves where he looks.
/// </summary>
public sealed partial class PlayerActor
{
    const float Portrait = 4;                                            // metres from which a camera takes a portrait
    const float PastCamera = 24;                                         // degrees by which he looks past it: a face has its form from half aside
    const float LooksBack = 1.2f, LooksAhead = 3, BetweenGreetings = 0.3f;       // seconds
    const float BesideWay = 60, Beside = 100;                            // degrees to whom he looks back while he runs, and while he stands
    const float FarthestFoe = 14, Company = 6;                           // metres

    /// <summary>The eyes of somebody who greets the character and to whom he looks back, and since when.</summary>
    (Vector3 Eyes, double Time) greeter = (default, double.NegativeInfinity);

    double greeted = double.NegativeInfinity;

    bool IsArmed => isGuardUp || ActionInfo.mIndex is >= StandsArmed and < Runs or >= Draws and < Sheathes;

    bool IsStrikingPlainly => IsBlow(ActionInfo.mIndex) || ActionInfo.mIndex == StrikesMounted;

    bool IsOnHisWay => IsRunning(ActionInfo.mIndex) || ActionInfo.mIndex == Rides;

    bool IsStanding => IsAtEase || IsArmed || ActionInfo.mIndex == SitsMounted;

    /// <summary>Called when somebody of the town wants to greet the character: people do so one after the other.</summary>
    /// <returns>Whether it is his turn.</returns>
    public bool IsGreetedFrom(Vector3 eyes)
    {
        if (Clock.Time - greeted < BetweenGreetings) return false;
        greeted = Clock.Time;
        var aside = MathF.Abs(Geometry.Aside(Geometry.Way(SeenFront), eyes - Eyes));
        if (Clock.Time - greeter.Time > LooksBack + LooksAhead && aside < (IsOnHisWay ? BesideWay : Beside)) greeter = (eyes, Clock.Time);
        return true;
    }

    protected override Vector3? LooksAt
    {
        get
        {
            if (IsArmed || IsStrikingPlainly || IsOnHisWay)
                if (Foe is { } foe) return foe.Eyes;
            if (IsOnHisWay) return Caller ?? Eyes + Geometry.Way(SeenFront) * Company;
            if (!IsStanding) return null;
            return IsLocal ? Speaker ?? LensOfPortrait ?? Caller : Newcomer;
        }
    }

    Vector3? Caller => IsLocal && Clock.Time - greeter.Time < LooksBack ? greeter.Eyes : null;

    static Vector3? Speaker => UIInGame.Instance?.LeftTopMenu?.questInfo?.Speaker?.Get<NPCActor>()?.Eyes;

    /// <summary>The one whom the character fights. Other players' tell by their blows.</summary>
    WorldActor? Foe
    {
        get
        {
            var foe = IsLocal && InGameManager.Instance is { IsFighting: true } world ? world.Target ?? Target
                : !IsLocal || IsStrikingPlainly ? Target : null;
            return foe is EnemyActor { IsAlive: true } or PlayerActor { IsAlive: true } && foe != this
                && Vector3.DistanceSquared(foe.Object.Position, Object.Position) < FarthestFoe * FarthestFoe ? foe : assailant;
        }
    }

    /// <summary>The place to which the player's own character looks when a picture is taken from near: past the camera.</summary>
    Vector3? LensOfPortrait
    {
        get
        {
            if (!IsAtEase || isGuardUp || Camera.Main is not { } camera || mSKELETON is null) return null;
            var way = camera.Object.Position - Eyes;
            if (way.Length() > Portrait) return null;
            var aside = Geometry.Aside(mSKELETON.Object.Forward, way);
            return Eyes + Geometry.Rotation(0, -Math.Clamp(aside, -PastCamera, PastCamera), 0).Rotate(way);
        }
    }

    /// <summary>
    /// Where the player's own character is when he comes near, for some seconds of each ten; nobody looks up together with his neighbour.
    /// </summary>
    Vector3? Newcomer
    {
        get
        {
            const float turn = 10, looks = 6;                            // seconds
            return DistanceToPlayerSquared < Company * Company && (Clock.Time + ObjectIndex * 2.7f) % turn < looks
                ? InGameManager.Instance!.Players[0]!.Eyes : null;
        }
    }
}
