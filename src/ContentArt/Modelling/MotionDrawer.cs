namespace Vantor.ContentArt.Modelling;

/// <summary>
/// Draws motions for one body: every frame a pose, then what swings, then the bones' own turns as keys.
/// </summary>
abstract class MotionDrawer<TPose>(Marionette body) where TPose : unmanaged, IPose<TPose>
{
    /// <summary>Takes the next frame's pose, in a wind that hair and cloth feel.</summary>
    protected abstract void Take(in TPose pose, Vector3 wind);

    /// <summary>Forgets how hair and cloth swung, because another motion begins.</summary>
    protected abstract void Begin();

    /// <summary>Whether a bone leaves its place on the bone above.</summary>
    protected virtual bool Wanders(string bone) => false;

    /// <summary>Adds what a body does by itself, whatever the motion is.</summary>
    protected virtual void Enliven(BonePoses pose, float time) { }

    /// <summary>The root of the motion's file, with the nodes between it and the bones as they are in the model.</summary>
    protected virtual ModelNode Under(ModelNode bones) => new ModelNode("Motion").Add([bones]);

    /// <summary>A file that holds one motion.</summary>
    /// <param name="rests">Parts of the names of bones that the motion leaves alone: fewer moved bones cost less.</param>
    public byte[] Draw(string name, Motion<TPose> motion, params string[] rests)
    {
        var bones = body.Rig.Build();
        var clip = Clip(name, motion, bones);
        foreach (var bone in bones)
            if (rests.Any(bone.Name.Contains)) clip.Tracks.Remove(bone);
        return GltfFile.Write(Under(bones[0]), clip);
    }

    /// <summary>A motion for the bones of a certain model, which must be all that the rig has.</summary>
    public Clip Clip(string name, Motion<TPose> motion, ModelNode[] bones)
    {
        var clip = new Clip(name) { Wrap = motion.Wrap };
        var frames = Frames(motion, Math.Max((int)MathF.Round(motion.Length * Motion<TPose>.FramesPerSecond), 1));
        for (var bone = 0; bone < bones.Length; bone++)
        {
            var track = clip[bones[bone]];
            var wanders = bone == 0 || Wanders(bones[bone].Name);
            for (var frame = 0; frame < frames.Length; frame++)
            {
                var time = (float)frame / Motion<TPose>.FramesPerSecond;
                track.Rotations[time] = frames[frame].Turns[bone];
                if (wanders) track.Positions[time] = frames[frame].Places[bone];
                if (frames[frame].Sizes.TryGetValue(bone, out var size)) track.Scales[time] = size;
            }
        }
        return clip;
    }

    BonePoses[] Frames(Motion<TPose> motion, int frames)
    {
        // Cloth needs a while to find its way into a motion, so a loop is drawn once it has settled.
        var isLoop = motion.Wrap == "loop";
        Begin();
        for (var frame = 0; frame < (isLoop ? frames * Math.Max(3, 90 / frames) : 45); frame++)
            Take(At(isLoop ? frame % frames : 0), Wind(frame));

        var drawn = new BonePoses[frames + 1];
        for (var frame = 0; frame <= frames; frame++)
        {
            Take(At(isLoop ? frame % frames : frame), Wind(frame));
            drawn[frame] = body.Pose();
            Enliven(drawn[frame], (float)frame / Motion<TPose>.FramesPerSecond);
        }
        BonePoses.Join(drawn, isLoop);
        return drawn;

        TPose At(int frame) => motion.At((float)frame / Motion<TPose>.FramesPerSecond);

        // The breeze in metres per second. It comes and goes in a whole number of waves, so that a loop can begin again where it ended.
        Vector3 Wind(int frame)
        {
            const int FramesPerGust = 100;
            var gust = isLoop ? MathF.Sin(frame * MathF.Tau * Math.Max(frames / FramesPerGust, 1) / frames) : 0;
            return motion.Wind * (1 + 0.8f * gust) - Vector3.UnitZ * motion.Speed;
        }
    }
}
