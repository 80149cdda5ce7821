namespace Vantor.Game;

/// <summary>The three objects that everything asks. Projects know them by these names, without a using in each file.</summary>
public static class Services
{
    public static S01_GLOBAL_OBJECT Global => S01_GLOBAL_OBJECT.Instance;

    public static S02_NETWORK_OBJECT Network => S02_NETWORK_OBJECT.Instance;

    public static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;
}
