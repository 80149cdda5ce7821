namespace Vantor.Game;

/// <summary>Shows one of the account's characters before its land. It lives as long as the scene.</summary>
public sealed class CHARMODELManager : Component
{
    static CHARMODELManager? instance;

    PortraitModel? model;

    public static CHARMODELManager Instance => instance.OrNull() ?? (instance = new SceneObject("CHARMODELManager").Add<CHARMODELManager>());

    /// <summary>Where the next one stands.</summary>
    public Vector3 modelPos;

    /// <summary>What a camera can look at; null while nobody is shown.</summary>
    public PlayerCharSkeleton? mCharSkeleton => model?.Skeleton;

    public void LoadCharModel(int charAvatarSlotIndex)
    {
        var avatars = S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO;
        if ((uint)charAvatarSlotIndex < avatars.Length) LoadCharModelInner(ref avatars[charAvatarSlotIndex]);
    }

    public void LoadCharModelInner(ref G_AVATAR_INFO avatarInfo)
    {
        model ??= new(new SceneObject("CharModel"));
        model.Place = modelPos;
        model.Build(ref avatarInfo);
    }

    public void ClearCharModel() => model?.Clear();

    public void PlayCharAnim(int animIndex) => model?.Play(animIndex);
}
