namespace Vantor.Game;

/// <summary>The fall of whoever is killed by a blow: he is thrown, whirls round or only staggers, whatever his motion of dying is.</summary>
public sealed partial class Recoil
{
    /// <param name="Far">Metres that the body flies.</param>
    /// <param name="High">Metres that it is lifted on its way.</param>
    /// <param name="Turn">Degrees by which it is turned about.</param>
    readonly record struct Fall(float Far, float High, float Turn);

    /// <summary>The ways to fall. The first belongs to heavy blows.</summary>
    static readonly Fall[] falls = [new(1.1f, 0.5f, 40), new(0.6f, 0.35f, -130), new(0.4f, 0.2f, 25), new(0.6f, 0.45f, -55)];

    const float SecondsInTheAir = 0.45f, Heavy = 1.4f, SecondsWithoutWord = 0.3f;

    Fall fall;
    Vector3 lastWay;
    float lastForce, falling, sinceWord;

    /// <summary>Moves a dying body in each frame, or it stands where it was.</summary>
    public void Fell()
    {
        if (lastWay == default || motions is null) return;
        if (fall == default) (fall, falling) = (falls[lastForce > Heavy ? 0 : Chance.Whole(1, falls.Length)], 0);
        (sinceWord, IsEnabled) = (0, true);
    }

    bool Falls(float seconds)
    {
        if (fall != default && (sinceWord += seconds) > SecondsWithoutWord) fall = default;
        return fall != default;
    }

    void Fly(float seconds) => falling = Math.Min(falling + seconds / SecondsInTheAir, 1);

    Vector3 FallenWay => lastWay * (fall.Far * falling * (2 - falling)) + Vector3.UnitY * (4 * fall.High * falling * (1 - falling));

    /// <summary>The turn of a body in the air, which leans back a little; curled up as it is, its own motion lays it down.</summary>
    Quaternion FallenTurn
    {
        get
        {
            const float backwards = 12;                                  // degrees, at the height of the flight
            var (turn, lean) = (fall.Turn * falling * (2 - falling), backwards * 4 * falling * (1 - falling));
            return Geometry.About(Vector3.UnitY, turn) * Geometry.About(Vector3.Cross(Vector3.UnitY, lastWay), lean);
        }
    }
}
