using Vantor.ContentBuilder.Modelling;
using Vantor.Engine;

namespace Vantor.ContentBuilder.People;

/// <summary>Draws motions for one figure: every frame a pose, then the cloth, then the bones' own turns as keys.</summary>
sealed class MotionDrawer
{
    readonly Figure figure;
    readonly Puppet puppet;
    readonly Drapery drapery;

    public MotionDrawer(Figure figure)
    {
        this.figure = figure;
        puppet = new(figure);
        drapery = new(figure, puppet);
    }

    public byte[] Draw(string name, Motion motion)
    {
        var nodes = figure.Rig.Build();
        var clip = new Clip(name) { Wrap = motion.Wrap };
        var frames = Math.Max((int)MathF.Round(motion.Length * Motion.FramesPerSecond), 1);
        var turns = Frames(motion, frames);
        for (var frame = 0; frame <= frames; frame++)
        {
            var time = (float)frame / Motion.FramesPerSecond;
            for (var bone = 0; bone < nodes.Length; bone++)
            {
                var track = clip[nodes[bone]];
                track.Rotations[time] = turns[frame].Turns[bone];
                if (bone == 0 || figure.Rig.Name(bone)
                    .EndsWith(" Weapon", StringComparison.Ordinal)) track.Positions[time] = turns[frame].Places[bone];
            }
        }
        return GltfFile.Write(new ModelNode("Motion").Add([nodes[0]]), clip);
    }

    BonePoses[] Frames(Motion motion, int frames)
    {
        // Cloth needs a while to find its way into a motion; a loop is drawn once it has settled.
        var isLoop = motion.Wrap == "loop";
        var wind = motion.Wind - Vector3.UnitZ * motion.Speed;
        drapery.Reset();
        for (var frame = 0; frame < (isLoop ? frames * Math.Max(3, 90 / frames) : 45); frame++)
        {
            puppet.Take(motion.At(isLoop ? frame % frames / (float)Motion.FramesPerSecond : 0));
            drapery.Swing(wind);
        }

        var drawn = new BonePoses[frames + 1];
        for (var frame = 0; frame <= frames; frame++)
        {
            puppet.Take(motion.At(isLoop ? frame % frames / (float)Motion.FramesPerSecond
                : frame / (float)Motion.FramesPerSecond));
            drapery.Swing(wind);
            drawn[frame] = puppet.Pose();
        }
        BonePoses.Join(drawn, isLoop);
        return drawn;
    }
}
