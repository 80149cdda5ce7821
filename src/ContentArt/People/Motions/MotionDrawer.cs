using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>Turns the motions of one figure and its clothes into clips.</summary>
sealed class MotionDrawer : MotionDrawer<Pose>
{
    readonly Puppet puppet;
    readonly Drapery drapery;
    readonly Rig rig;

    /// <summary>The figure's size in the world against its measures.</summary>
    readonly float size;

    Mien face;
    float squint;

    public MotionDrawer(Figure figure, float size = 1, Worn? worn = null) : this(figure, new Puppet(figure, worn), size) { }

    MotionDrawer(Figure figure, Puppet puppet, float size) : base(puppet) =>
        (this.puppet, drapery, rig, this.size) = (puppet, new(figure, puppet, size), figure.Rig, size);

    /// <summary>The root of a model with the bones below it. Figures of another size have a node between them that scales them.</summary>
    public static ModelNode Stand(string name, ModelNode bones, float size) => size == 1
        ? new ModelNode(name).Add([bones])
        : new ModelNode(name).Add([new ModelNode("Size") { Scale = new(size) }.Add([bones])]);

    protected override ModelNode Under(ModelNode bones) => Stand("Motion", bones, size);

    protected override void Take(in Pose pose, Vector3 wind)
    {
        puppet.Take(pose);
        (face, squint) = (pose.Face, pose.Squint);
        drapery.Swing(wind);
    }

    protected override void Begin() => drapery.Reset();

    /// <summary>Lets people blink every four seconds; short motions are too busy for that.</summary>
    protected override void Enliven(BonePoses pose, float time)
    {
        ReadOnlySpan<float> lids = [0, 0.55f, 1, 1, 0.7f, 0.3f, 0];
        var frame = (int)MathF.Round((time % 4 - 2.1f) * Motion.FramesPerSecond);
        var blink = frame >= 0 && frame < lids.Length ? lids[frame] : 0;
        (face with { Lids = Math.Max(Math.Max(face.Lids, squint), blink) }).Show(pose, rig);
    }

    protected override bool Wanders(string bone) =>
        bone.EndsWith(" Weapon", StringComparison.Ordinal) || bone.EndsWith(" Sleeve End", StringComparison.Ordinal);
}
