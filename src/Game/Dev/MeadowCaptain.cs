namespace Vantor.Game;

/// <summary>Sits on his horse and watches how the others fight.</summary>
public sealed class MeadowCaptain : Component
{
    /// <summary>Who it is among the people of the meadow's wardrobe.</summary>
    public int Number = 17;

    public int Tribe = 1;

    readonly MeadowWardrobe wardrobe = new();

    protected override void FirstRun()
    {
        const int Man = 1;
        var horse = wardrobe.Saddle(Object, Tribe);
        var saddle = MeadowRider.SaddleOn(Object);
        var person = wardrobe.Dress(saddle, Number, Tribe, Man, weapon: 1);
        Rest(horse, wardrobe.MotionOfHorse("A_001"));
        Rest(person, wardrobe.MotionOf(Tribe, Man, $"A_{Tribe:D2}_{Man:D2}_001_004"));

        static void Rest(ClipPlayer player, MotionClip? rest)
        {
            if (rest is null) return;
            player.Add(rest, "Rest");
            player.Play("Rest");
        }
    }

    protected override void Destroyed() => wardrobe.Dispose();
}
