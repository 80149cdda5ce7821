namespace Vantor.Game;

/// <summary>How tribes are called and what marks they carry. The fourth are the vagabonds.</summary>
public static partial class UtilitySetting
{
    /// <summary>Whether the player sees somebody of this tribe only as a vagabond, without a name: vagabonds know each other.</summary>
    public static bool CanViewVegabond(int tribe) => tribe == S15_GAME_DEF.Vagabond && CurrentAvatar.GetTribe1() != 1;

    public static string Get_TribeSpriteName(int tribe) => tribe switch
    {
        1 => "UI_MARK_JUNGPA_W108X108",
        2 => "UI_MARK_SAPA_W108X108",
        3 => "UI_MARK_MAGYO_W108X108",
        4 => "UI_MARK_NANGIN_W128X128",
        _ => "SIMBOL_32_W100X100",
    };

    public static string Get_TribeAmblemSpriteName(int tribe) => tribe switch
    {
        2 => "UI_ICON_AMBLEM_PURPLE",
        3 => "UI_ICON_AMBLEM_RED",
        4 => "UI_ICON_AMBLEM_GREEN",
        _ => "UI_ICON_AMBLEM_BLUE",
    };

    public static string Get_TribeFlagSpriteName(int tribe) => tribe switch
    {
        2 => "UI_IMG_FLAG_PURPLE",
        3 => "UI_IMG_FLAG_RED",
        4 => "UI_IMG_FLAG_GREEN",
        _ => "UI_IMG_FLAG_BLUE",
    };

    public static string GetTribeName(int tribeNum) => VynStringTable.Get(tribeNum switch
    {
        1 => 10149,
        2 => 10150,
        3 => 10151,
        4 => 12224,
        _ => 10152,
    });

    /// <summary>The name of the zone where the tribe's monster stone stands.</summary>
    public static string GetTransferMonsterStoneZoneName(int tribeNum) => VynStringTable.Get(tribeNum switch
    {
        1 => 10153,
        2 => 10154,
        3 => 10155,
        _ => 10156,
    });

    /// <summary>The name of the zone where the tribe's war stone stands.</summary>
    public static string GetTransferWarStoneZoneName(int tribeNum) => VynStringTable.Get(tribeNum switch
    {
        1 => 10157,
        2 => 10158,
        3 => 10159,
        _ => 10156,
    });
}
