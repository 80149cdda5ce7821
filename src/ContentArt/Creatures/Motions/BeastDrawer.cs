using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Creatures;

/// <summary>Draws motions for one four-legged animal.</summary>
sealed class BeastDrawer : MotionDrawer<Stance>
{
    readonly BeastPuppet puppet;

    public BeastDrawer(Beast beast) : this(new BeastPuppet(beast)) { }

    BeastDrawer(BeastPuppet puppet) : base(puppet) => this.puppet = puppet;

    protected override void Take(in Stance pose, Vector3 wind) => puppet.Take(pose);

    protected override ModelNode Under(ModelNode bones) => puppet.Beast.Stand("Motion", bones);

    protected override void Begin() => puppet.Forget();
}
