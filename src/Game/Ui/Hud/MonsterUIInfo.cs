namespace Vantor.Game;

/// <summary>The plate over the head of a player, a monster or somebody of the town.</summary>
public sealed class MonsterUIInfo : Component
{
    public Panel? Panel => field ??= Object.Get<Panel>();

    /// <summary>Whether the plate is needed. The dead keep theirs, and so do the many that are not meant in a fight, but it fades.</summary>
    public bool IsNeeded = true;

    /// <summary>Whether the plate has its name. Without it, there are only the signs that tell friend from enemy, side by side.</summary>
    public bool IsNamed
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            PlaceSigns();
        }
    } = true;

    /// <summary>How much the name matters, up to 1. While a castle is stormed there are many, and they must not hide who fights.</summary>
    public float Weight = 1;

    public Label? NameLabel;

    /// <summary>A soft shade behind the name, so that it can be read before blossoms and bright walls.</summary>
    public Widget? Ground;

    public SceneObject? Obj_GuildIcon;
    public Sprite? Sp_TribeBG, Sp_GuildIcon;
    public SceneObject? LockOnIcon, LockOnIcon2;

    /// <summary>The anchor that holds the signs of war at the end of the name.</summary>
    public Anchor? Badge;

    public SceneObject? GuildWarIcon, GuildDeclareIcon;
    public Sprite? siegeBgIcon, siegeRelatedIcon;

    public bool HasBadge => siegeBgIcon is { Object.IsActive: true } || GuildWarIcon is { IsActive: true } || GuildDeclareIcon is { IsActive: true };

    /// <summary>The life bar.</summary>
    public Slider? HpRoot;

    /// <summary>Places the signs. To be called when the name has another width.</summary>
    public void PlaceSigns()
    {
        const float apart = 14, height = 11;
        var guild = Obj_GuildIcon?.Get<Anchor>();
        guild?.Renew();
        Badge?.Renew();
        if (IsNamed) return;
        guild?.Object.LocalPosition = new(-apart, height, 0);
        Badge?.Object.LocalPosition = new(guild is { Object.IsActive: true } ? apart : 0, height, 0);
    }
}
