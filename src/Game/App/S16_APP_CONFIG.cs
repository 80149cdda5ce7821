namespace Vantor.Game;

/// <summary>What the content server says about this version of the client.</summary>
public static class S16_APP_CONFIG
{
    /// <summary>Number of the configuration; 0 until it was read.</summary>
    public static int APP_VER;

    /// <summary>Whether a store reviews the client just now, so that everything that costs money stays closed.</summary>
    public static bool Check_APP_INSPECTION() => false;
}
