namespace Vantor.Game;

/// <summary>
/// A monster comes so near that its blow meets who steps back. It is seen standing a little farther off, so that one can tell the two
/// who fight from each other.
/// </summary>
public sealed partial class EnemyActor
{
    const float ArmsLength = 1.9f, FarthestAside = 0.7f, Ogre = 2.6f;      // metres
    const float StepsAside = 4;                                          // how much of the way it goes in a second

    Vector3 aside;

    protected override Vector3 Aside => aside;

    /// <summary>To be called in each frame.</summary>
    public void KeepDistance(PlayerActor player)
    {
        if (ActionInfo.mIndex == Dying) return;
        var way = (GetCoord1() - player.GetCoord1()) with { Y = 0 };
        var size = Math.Max(1, ObjectHeight / Ogre);
        var missing = player.IsRiding ? 0 : Math.Clamp(size * ArmsLength + ObjectRadius - way.Length(), 0, size * FarthestAside);
        if (missing == 0 && aside == default) return;
        aside = Vector3.Lerp(aside, way.Normalized() * missing, Math.Min(1, StepsAside * Clock.FrameTime));
        if (missing == 0 && aside.Length() < 0.01f) aside = default;
    }
}
