using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>Draws motions for one figure and what it wears.</summary>
sealed class MotionDrawer : MotionDrawer<Pose>
{
    readonly Puppet puppet;
    readonly Drapery drapery;

    /// <summary>How much larger than its measures the figure stands in the world.</summary>
    readonly float size;

    public MotionDrawer(Figure figure, float size = 1) : this(figure, new Puppet(figure), size) { }

    MotionDrawer(Figure figure, Puppet puppet, float size) : base(puppet) =>
        (this.puppet, drapery, this.size) = (puppet, new(figure, puppet), size);

    /// <summary>A model's top with the bones below it. What makes giants of people stands between them.</summary>
    public static ModelNode Stand(string name, ModelNode bones, float size) => size == 1
        ? new ModelNode(name).Add([bones])
        : new ModelNode(name).Add([new ModelNode("Size") { Scale = new(size) }.Add([bones])]);

    protected override ModelNode Under(ModelNode bones) => Stand("Motion", bones, size);

    protected override void Take(in Pose pose, Vector3 wind)
    {
        puppet.Take(pose);
        drapery.Swing(wind);
    }

    protected override void Begin() => drapery.Reset();

    protected override bool Wanders(string bone) => bone.EndsWith(" Weapon", StringComparison.Ordinal);
}
