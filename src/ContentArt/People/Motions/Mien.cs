using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>A face's expression at one moment, in shares of the most that it can; all 0 is the face as it was painted.</summary>
record struct Mien
{
    /// <summary>Degrees by which the bones turn at 1: the jaw in a cry, the lips up over the teeth, and the brows down.</summary>
    const float Drop = 17, Lift = 15, Sink = 7;

    /// <summary>How far the jaw is down.</summary>
    public float Open;

    /// <summary>How far the upper lip and the corners of the mouth are drawn up: teeth show. Below 0 the corners hang.</summary>
    public float Grin;

    /// <summary>How wide the mouth is: 1 is drawn wide, -1 round.</summary>
    public float Wide;

    /// <summary>How far the brows are lowered and drawn together; below 0 they are raised.</summary>
    public float Frown;

    /// <summary>How far the upper lids are down.</summary>
    public float Lids;

    public static Mien Blend(in Mien from, in Mien to, float share) => new()
    {
        Open = Ease.Mix(from.Open, to.Open, share), Grin = Ease.Mix(from.Grin, to.Grin, share), Wide = Ease.Mix(from.Wide, to.Wide, share),
        Frown = Ease.Mix(from.Frown, to.Frown, share), Lids = Ease.Mix(from.Lids, to.Lids, share),
    };

    public readonly void Show(BonePoses pose, Rig rig)
    {
        Turn("Lids", Lids * Head.Blink);
        Turn("Jaw", Open * Drop * Marionette.Degrees);
        Turn("Lips", -Grin * Lift * Marionette.Degrees);
        Turn("Brows", Frown * Sink * Marionette.Degrees);
        pose.Sizes[rig["Lips"]] = new(1 + 0.8f * Wide, 1, 1);
        pose.Sizes[rig["Brows"]] = new(1 - 0.40f * Math.Max(Frown, 0), 1, 1);

        void Turn(string bone, float angle) => pose.Turns[rig[bone]] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, angle);
    }
}
