/*
 * Feeds each stance of a motion to one BeastPuppet, and clears what the puppet remembers when the
 * drawer begins.
 */
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

/// <summary>Turns the motions of one four-legged animal into clips.</summary>
sealed class BeastDrawer : MotionDrawer<Stance>
{
    readonly BeastPuppet puppet;

    public BeastDrawer(Beast beast) : this(new BeastPuppet(beast)) { }

    /// <summary>
    /// Hands the same puppet to the base class and the field, so both work on one skeleton.
    /// </summary>
    BeastDrawer(BeastPuppet puppet) : base(puppet) => this.puppet = puppet;

    protected override void Take(in Stance pose, Vector3 wind) => puppet.Take(pose);

    protected override ModelNode Under(ModelNode bones) => puppet.Beast.Stand("Motion", bones);

    protected override void Begin() => puppet.Forget();
}
