namespace Vantor.Engine;

/// <summary>
/// A clip's curves tied to the objects and components below one player, so that posing them searches for nothing. What
/// the clip moves but the player lacks is passed over.
/// </summary>
sealed class ClipPose
{
    struct Part
    {
        public SceneObject? Target;
        public int PositionKey, RotationKey, ScaleKey, ActivityKey;
    }

    struct Value
    {
        public required ClipMember Member;
        public required ClipCurve Curve;
        public int Key;
    }

    ClipTrack[] tracks = [];
    Part[] parts = [];                       // may be longer: it served another clip before
    Value[] values = [];

    /// <summary>Whether only objects move, as in all clips of skeletons.</summary>
    public bool IsPlacingOnly => values.Length == 0;

    /// <summary>
    /// Turns to a clip, perhaps to another one than before. Motions of one skeleton move the same bones, which are then
    /// not searched for again.
    /// </summary>
    public void Take(MotionClip clip, SceneObject root)
    {
        var known = tracks;
        tracks = clip.Tracks;
        if (parts.Length < tracks.Length) Array.Resize(ref parts, tracks.Length);
        for (var i = 0; i < tracks.Length; i++)
            parts[i] = new() { Target = i < known.Length && known[i].Path == tracks[i].Path ? parts[i].Target : null };
        values = [];
        Bind(root, isNew: true);
    }

    /// <summary>Finds what is missing or was destroyed since.</summary>
    public void Bind(SceneObject root, bool isNew = false)
    {
        var isChanged = false;
        for (var i = 0; i < tracks.Length; i++)
        {
            var isKnown = parts[i].Target.Exists();
            if (!isKnown) parts[i].Target = tracks[i].Path == "" ? root : root.Child(tracks[i].Path);
            isChanged |= (isNew || !isKnown) && parts[i].Target is not null && tracks[i].Members.Length > 0;
        }
        if (!isChanged) return;

        var found = new List<Value>();
        for (var i = 0; i < tracks.Length; i++)
            foreach (var curve in tracks[i].Members)
                if (parts[i].Target is { } target && ClipMember.Find(target, curve.Value) is { } member)
                    found.Add(new() { Member = member, Curve = curve });
        values = [.. found];
    }

    /// <param name="share">How much of the new pose to take; the rest stays as it is.</param>
    public void Apply(float time, float share)
    {
        for (var i = 0; i < tracks.Length; i++)
        {
            ref var part = ref parts[i];
            if (part.Target is not { } target) continue;
            var track = tracks[i];
            if (track.IsPlacing) Place(target, track, ref part, time, share);
            if (track.Activity is not null && share > 0.5f) target.IsActive = track.Activity.At(time, ref part.ActivityKey).X > 0.5f;
        }
        for (var i = 0; i < values.Length; i++)
        {
            ref var value = ref values[i];
            var numbers = value.Curve.At(time, ref value.Key);
            value.Member.Set(share < 1 ? Vector4.Lerp(value.Member.Get(), numbers, share) : numbers);
        }
    }

    static void Place(SceneObject target, ClipTrack track, ref Part part, float time, float share)
    {
        var (position, rotation, scale) = (target.LocalPosition, target.LocalRotation, target.LocalScale);
        if (track.Position is not null) position = Mix(position, track.Position.At(time, ref part.PositionKey).AsVector3(), share);
        if (track.Scale is not null) scale = Mix(scale, track.Scale.At(time, ref part.ScaleKey).AsVector3(), share);
        if (track.Rotation is not null || track.Angles is not null)
        {
            var turned = track.Rotation?.RotationAt(time, ref part.RotationKey)
                ?? Geometry.Rotation(track.Angles!.At(time, ref part.RotationKey).AsVector3());
            rotation = share < 1 ? Quaternion.Lerp(rotation, turned, share) : turned;
        }
        target.SetLocal(position, rotation, scale);
        _ = target.World;                      // drawing will ask for it, and now everything needed is at hand

        static Vector3 Mix(Vector3 from, Vector3 to, float share) => share < 1 ? Vector3.Lerp(from, to, share) : to;
    }
}
