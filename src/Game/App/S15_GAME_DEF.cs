namespace Vantor.Game;

/// <summary>Constants of movement, levels and tribes.</summary>
public static class S15_GAME_DEF
{
    const int Ground = 1 << 9 | 1 << SceneLayer.Obstacle | 1 << SceneLayer.Water | 1 << 16 | 1 << SceneLayer.Fence;
    const int Barriers = 1 << 18 | 1 << 19 | 1 << 20 | 1 << 21;

    // Layers that physics queries meet. Each tribe passes the barrier of its own, on layer 17 + its number.
    public const int LM_CHECK_WATER = Ground;
    public const int LM_CHECK_Y_COORD = Ground;
    public const int LM_CHECK_MOVE = Ground;
    public const int LM_CHECK_JEONGPA_MOVE = Ground | Barriers & ~(1 << 18);
    public const int LM_CHECK_SAPA_MOVE = Ground | Barriers & ~(1 << 19);
    public const int LM_CHECK_MAGYO_MOVE = Ground | Barriers & ~(1 << 20);
    public const int LM_CHECK_VAGABOND_MOVE = Ground | Barriers & ~(1 << 21);
    public const int LM_CHECK_BULLET = Ground & ~(1 << SceneLayer.Fence);

    public const float YJ_MOVE_ACC = 10;
    public const float YJ_DEF_SPEED = 10;
    public const float YJ_MAX_SPEED = 100;
    public const float VEHICLE_SPEED = 13;

    /// <summary>The place of the main menu's top bar, before everything else.</summary>
    public static readonly Vector3 TOP_MENU_POSITION = new(0, 0, -1500);

    public const string UICharacter = "UICharacter";
    public const string UI4GodItemOpen = "UI4thItemOpen";
    public const int SlotCount = 15;

    // The last level of each rank, and the first one at which a character can become a vagabond.
    public const int MAX_SEONG_LV = 112;
    public const int MAX_GAP_LV = 145;
    public const int MAX_KYUNG_LV = 157;
    public const int MAX_TAE_KYUNG_LV = 169;
    public const int VAGABOND_LV = 146;

    public const int NPC_428 = 428;
    public const int NPC_469 = 469;
    public const int NPC_470 = 470;
    public const int NPC_471 = 471;
    public const int NPC_472 = 472;
    public const int NPC_473 = 473;

    public const int JeongPa = 1;
    public const int Sapa = 2;
    public const int MaGyo = 3;
    public const int Vagabond = 4;

    // Tribes, channels and steps of the dungeon raids.
    public const int DRaidTribe = 3;
    public const int DRaidChannel = 5;
    public const int DRaidStep = 3;

    public const int TribeLevelWarArrayLength = 14;
    public const int TribeOccupationBattleLevel = 113;
}
