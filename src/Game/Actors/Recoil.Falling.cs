namespace Vantor.Game;

/// <summary>Whoever is killed by a blow goes with it: he is thrown, whirls round or only staggers, whatever his motion of dying is.</summary>
public sealed partial class Recoil
{
    /// <param name="Far">Metres that the body flies.</param>
    /// <param name="High">Metres that it is lifted on its way.</param>
    /// <param name="Turn">Degrees by which it is turned about.</param>
    readonly record struct Fall(float Far, float High, float Turn);

    /// <summary>The first belongs to heavy blows.</summary>
    static readonly Fall[] falls = [new(1.5f, 0.6f, 50), new(0.7f, 0.12f, -165), new(0.55f, 0, 30), new(0.9f, 0.3f, -55)];

    const float SecondsInTheAir = 0.5f, Heavy = 1.4f, SecondsWithoutWord = 0.3f;

    Fall fall;
    Vector3 lastWay;
    float lastForce, falling, sinceWord;

    /// <summary>To be called in each frame of a dying body, or it stands where it was.</summary>
    /// <param name="seconds">Since it began to die.</param>
    public void Fell(float seconds)
    {
        if (lastWay == default || motions is null) return;
        if (fall == default) fall = falls[lastForce > Heavy ? 0 : Chance.Whole(1, falls.Length)];
        (falling, sinceWord, IsEnabled) = (Math.Clamp(seconds / SecondsInTheAir, 0, 1), 0, true);
    }

    bool Falls(float seconds)
    {
        if (fall != default && (sinceWord += seconds) > SecondsWithoutWord) fall = default;
        return fall != default;
    }

    Vector3 FallenWay => lastWay * (fall.Far * falling * (2 - falling)) + Vector3.UnitY * (4 * fall.High * falling * (1 - falling));

    Quaternion FallenTurn => Quaternion.CreateFromAxisAngle(Vector3.UnitY, fall.Turn * falling * (2 - falling) * MathF.PI / 180);
}
