/*
 * Each pose moves the puppet before the wind swings the drapery, which was built on that same
 * puppet, and Begin resets the drapery.
 */
using Vantor.ContentBuilder.Modelling;

namespace Vantor.ContentBuilder.People;

/// <summary>Draws motions for one figure and what it wears.</summary>
sealed class MotionDrawer : MotionDrawer<Pose>
{
    readonly Puppet puppet;
    readonly Drapery drapery;

    public MotionDrawer(Figure figure) : this(figure, new Puppet(figure)) { }

    /// <summary>
    /// Takes the puppet as a parameter so that the base, this class and the drapery share one.
    /// </summary>
    MotionDrawer(Figure figure, Puppet puppet) : base(puppet) => (this.puppet, drapery) = (puppet, new(figure, puppet));

    protected override void Take(in Pose pose, Vector3 wind)
    {
        puppet.Take(pose);
        drapery.Swing(wind);
    }

    protected override void Begin() => drapery.Reset();

    protected override bool Wanders(string bone) => bone.EndsWith(" Weapon", StringComparison.Ordinal);
}
