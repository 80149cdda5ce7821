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
                if (bone == 0 || figure.Rig.Name(bone).EndsWith(" Weapon", StringComparison.Ordinal)) track.Positions[time] = turns[frame].Places[bone];
            }
        }
        return GltfFile.Write(new ModelNode("Motion").Add([nodes[0]]), clip);
    }

    /// <summary>For each frame how every bone is turned and placed within its parent.</summary>
    (Quaternion[] Turns, Vector3[] Places)[] Frames(Motion motion, int frames)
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

        var drawn = new (Quaternion[] Turns, Vector3[] Places)[frames + 1];
        for (var frame = 0; frame <= frames; frame++)
        {
            puppet.Take(motion.At(isLoop ? frame % frames / (float)Motion.FramesPerSecond : frame / (float)Motion.FramesPerSecond));
            drapery.Swing(wind);
            drawn[frame] = Local();
            if (frame > 0)
                for (var bone = 0; bone < figure.Rig.Count; bone++)
                    if (Quaternion.Dot(drawn[frame].Turns[bone], drawn[frame - 1].Turns[bone]) < 0) drawn[frame].Turns[bone] = -drawn[frame].Turns[bone];
        }
        if (isLoop) Close(drawn);
        return drawn;
    }

    (Quaternion[], Vector3[]) Local()
    {
        var rig = figure.Rig;
        var (turns, places) = (new Quaternion[rig.Count], new Vector3[rig.Count]);
        for (var bone = 0; bone < rig.Count; bone++)
        {
            var parent = rig.Parent(bone);
            var toParent = parent < 0 ? Quaternion.Identity : Quaternion.Inverse(puppet.Turns[parent]);
            turns[bone] = Quaternion.Normalize(toParent * puppet.Turns[bone]);
            places[bone] = parent < 0 ? puppet.Joints[bone] : toParent.Rotate(puppet.Joints[bone] - puppet.Joints[parent]);
        }
        return (turns, places);
    }

    /// <summary>Shares out what little the cloth misses its beginning by, so that a loop has no seam.</summary>
    static void Close((Quaternion[] Turns, Vector3[] Places)[] drawn)
    {
        var last = drawn.Length - 1;
        for (var bone = 0; bone < drawn[0].Turns.Length; bone++)
        {
            var gap = drawn[0].Turns[bone] * Quaternion.Inverse(drawn[last].Turns[bone]);
            if (gap.W < 0) gap = -gap;
            for (var frame = 1; frame <= last; frame++)
                drawn[frame].Turns[bone] = Quaternion.Normalize(Quaternion.Slerp(Quaternion.Identity, gap, (float)frame / last) * drawn[frame].Turns[bone]);
        }
    }
}
