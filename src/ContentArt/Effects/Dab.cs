namespace Vantor.ContentArt.Effects;

/// <summary>The mark of a brush at one place, each value from 0 to 1.</summary>
/// <param name="Cover">How much of the ground it covers.</param>
/// <param name="Light">How light its colour is.</param>
/// <param name="Heat">How far the colour has gone over into white; what is hot shines instead of covering.</param>
readonly record struct Dab(float Cover, float Light = 1, float Heat = 0)
{
    /// <summary>The colour that is seen when another dab lies over this one.</summary>
    public Dab Under(in Dab other) => Cover == 0 ? other
        : new(Cover + (1 - Cover) * other.Cover, Ease.Mix(Light, other.Light, other.Cover), Ease.Mix(Heat, other.Heat, other.Cover));
}
