/*
 * Puts a dressed person on a horse and keeps both galloping from corner to corner of the crowd's
 * way. Begin has to run before the first Step, as it sets the crowd and the walker that Step uses.
 * The walker moves the one object that carries horse, saddle and person.
 */
namespace Vantor.Game;

/// <summary>Gallops round the meadow.</summary>
public sealed class MeadowRider : Component
{
    const float Speed = 13, Pace = 0.75f;

    MeadowCrowd crowd = null!;
    MeadowWalker walker = null!;
    int corner;

    internal void Begin(MeadowCrowd crowd, MeadowWardrobe wardrobe, int number, int corner)
    {
        (this.crowd, this.corner) = (crowd, corner);
        // Six numbers in a row cover each pairing once: 0 gives tribe 1 and gender 1, 4 gives
        // tribe 2 and gender 2.
        var (tribe, gender) = (number % 3 + 1, number / 3 % 2 + 1);
        var horse = wardrobe.Saddle(Object, tribe);
        var saddle = SaddleOn(Object);
        var person = wardrobe.Dress(saddle, number, tribe, gender, weapon: 1);
        Gallop(horse, wardrobe.MotionOfHorse("A_002"));
        Gallop(person, wardrobe.MotionOf(tribe, gender, $"A_{tribe:D2}_{gender:D2}_002_004"));

        walker = Object.Add<MeadowWalker>();
        (walker.Radius, walker.Agility) = (1.3f, 110);
        walker.Stand(crowd.CornerOfWay(corner), 0);

        static void Gallop(ClipPlayer player, MotionClip? gallop)
        {
            if (gallop is null) return;
            player.PosesOnlyWhenSeen = true;
            player.Add(gallop, "Gallop");
            player.Play("Gallop");
            player["Gallop"]!.Speed = Pace;
        }
    }

    /// <summary>Where people sit on a horse.</summary>
    internal static SceneObject SaddleOn(SceneObject horse)
    {
        var saddle = new SceneObject("Saddle");
        saddle.SetParent(horse, keepWorldPlacement: false);
        saddle.LocalPosition = new(0, 1.7f, -0.09f);
        return saddle;
    }

    protected override void Step()
    {
        // The walker also stops after being blocked too long, so an unreachable corner is skipped
        // for the next.
        if (!walker.IsGoing) walker.Go(crowd.CornerOfWay(++corner), Speed * Pace);
    }
}
