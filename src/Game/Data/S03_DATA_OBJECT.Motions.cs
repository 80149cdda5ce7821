namespace Vantor.Game;

/// <summary>The motions of players' characters, each loaded once in a run.</summary>
public sealed partial class S03_DATA_OBJECT
{
    /// <summary>The clips by <see cref="GET_CHARACTER_ANIM_KEY"/>. The loading scene fills the list, so that nobody waits in the world.</summary>
    public static readonly Dictionary<int, MotionClip> Dic_ActorAni = [];

    /// <param name="data">The motion's number.</param>
    public static int GET_CHARACTER_ANIM_KEY(int tribe, int gender, int data, int weaponIndex, int vehicleType) =>
        tribe * 1000000 + gender * 100000 + data * 100 + weaponIndex * 10 + vehicleType;

    /// <summary>The clip that everyone shares; null while the bundles have none.</summary>
    public static MotionClip? GET_CHARACTER_ANIM_CLIP(int tTribe, int tGender, int tMotionIndex, int weaponIndex, int tVehicleType)
    {
        var key = GET_CHARACTER_ANIM_KEY(tTribe, tGender, tMotionIndex, weaponIndex, tVehicleType);
        if (Dic_ActorAni.TryGetValue(key, out var known)) return known;
        var clip = AssetLoad.CharacterAnimationLoad(tTribe, tGender, tMotionIndex, weaponIndex, tVehicleType);
        if (clip is not null) Dic_ActorAni.Add(key, clip);
        return clip;
    }
}
