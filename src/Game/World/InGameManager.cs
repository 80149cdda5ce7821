namespace Vantor.Game;

/// <summary>
/// The world around the character, while the play scene runs: everybody and everything that the server has put there, each
/// in a place of its pool, and the frame that moves them all.
/// </summary>
public sealed partial class InGameManager : Component
{
    static InGameManager? mInstance;

    public static InGameManager? Instance => mInstance.OrNull();

    // Cameras: the one that follows the player, what it sees with, and the one of everything flat.
    public S12_CAMERA_OBJECT? MainCamObj;
    public Camera? WorldCam, UICam;

    /// <summary>The picture that hides the world until the character stands in it.</summary>
    public Picture? DelayForTexture;

    public S13_MAP_OBJECT? MapObject { get; private set; }

    /// <summary>The characters of the zone; the first is the player's own.</summary>
    public PlayerActor?[] Players = new PlayerActor?[S01_GLOBAL_OBJECT.MAX_AVATAR_OBJECT_NUM];

    public NPCActor?[] Npcs = new NPCActor?[S01_GLOBAL_OBJECT.MAX_NPC_OBJECT_NUM];
    public EnemyActor?[] Enemys = new EnemyActor?[S01_GLOBAL_OBJECT.MAX_MONSTER_OBJECT_NUM];
    public ItemActor?[] Items = new ItemActor?[S01_GLOBAL_OBJECT.MAX_ITEM_OBJECT_NUM];
    public BulletObject?[] Bullets = new BulletObject?[S01_GLOBAL_OBJECT.MAX_BULLET_OBJECT_NUM];
    public EffectObject?[] Effects = new EffectObject?[S01_GLOBAL_OBJECT.MAX_EFFECT_OBJECT_NUM];

    // The numbers and pictures that leap off the struck. One that could not be loaded is missing.
    public HudObject?[] BattleEffectHuds = new HudObject?[UtilitySetting.MAX_BATTLE_HUD_CNT];
    public HudObject?[] BattleDmgHuds = new HudObject?[UtilitySetting.MAX_BATTLE_HUD_CNT * 2];
    public HudObject?[] BattleHitHuds = new HudObject?[UtilitySetting.MAX_BATTLE_HUD_CNT * 2];
    public HudObject?[] BattleExpHuds = new HudObject?[UtilitySetting.MAX_BATTLE_HUD_CNT];

    /// <summary>Width, height and depth of the zone in metres.</summary>
    public Vector3 CurrZoneTerrainSize;

    /// <summary>The portals of the zone. Rows with no number are empty.</summary>
    public PORTAL_DATA[]? PORTAL;

    /// <summary>The mails that came last.</summary>
    public MAILBOX_FACTOR[]? MailBox;

    public enum PVPMODE { PEACE = 0, CAO = 4 }

    /// <summary>The kind of fights between players: outlaws may attack their own people.</summary>
    public PVPMODE pvpMode;

    protected override void Created() => mInstance = this;
}
