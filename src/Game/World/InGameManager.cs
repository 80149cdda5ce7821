namespace Vantor.Game;

/// <summary>The world around the character, while the play scene runs.</summary>
public sealed partial class InGameManager : Component
{
    public static InGameManager? Instance { get; private set; }

    /// <summary>The camera that follows the player.</summary>
    public S12_CAMERA_OBJECT? MainCamObj;

    /// <summary>The characters of the zone; the first is the player's own.</summary>
    public PlayerActor?[] Players = new PlayerActor?[S01_GLOBAL_OBJECT.MAX_AVATAR_OBJECT_NUM];

    /// <summary>The monsters of the zone.</summary>
    public EnemyActor?[] Enemys = new EnemyActor?[S01_GLOBAL_OBJECT.MAX_MONSTER_OBJECT_NUM];

    /// <summary>The portals of the zone. Rows with no number are empty.</summary>
    public PORTAL_DATA[]? PORTAL;

    /// <summary>The mails that came last.</summary>
    public MAILBOX_FACTOR[]? MailBox;

    protected override void Created() => Instance = this;

    protected override void Destroyed() => Instance = null;
}
