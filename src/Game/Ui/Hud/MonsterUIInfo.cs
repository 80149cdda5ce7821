namespace Vantor.Game;

/// <summary>The plate over the head of a player, a monster or somebody of the town.</summary>
public sealed class MonsterUIInfo : Component
{
    public Panel? Panel => field ??= Object.Get<Panel>();

    /// <summary>The dead keep their plate, but it fades.</summary>
    public bool IsNeeded = true;

    public Label? NameLabel;
    public SceneObject? Obj_GuildIcon;
    public Sprite? Sp_TribeBG, Sp_GuildIcon;
    public SceneObject? LockOnIcon, LockOnIcon2;
    public SceneObject? GuildWarIcon, GuildDeclareIcon;
    public Sprite? siegeBgIcon, siegeRelatedIcon;

    /// <summary>The life bar.</summary>
    public Slider? HpRoot;
}
