/*
 * Holds six download addresses, one in use and one for testing for each of Korea, Taiwan and
 * everywhere else. GameSettings.Bundles starts with an instance of these defaults, and the
 * init-only properties cannot be set again once an instance is built.
 */
using System.ComponentModel;

namespace Vantor.Game;

/// <summary>Where the game's content is downloaded from, by region. Each address ends in a slash.</summary>
public sealed record BundleAddresses
{
    /// <summary>
    /// A replacement takes the place of the whole string and must bring its own final slash, since
    /// nothing here adds one.
    /// </summary>
    [Description("address of the content for Korea, which is what the game uses")]
    public string Korea { get; init; } = "https://content.vantor.example/kr/AssetBundle/";

    [Description("address of the content for Taiwan")]
    public string Taiwan { get; init; } = "https://content.vantor.example/vantor/real/AssetBundles/";

    [Description("address of the content for everywhere else")]
    public string Global { get; init; } = "https://content.vantor.example/AssetBundle/";

    [Description("address of the content that is tested for Korea")]
    public string KoreaTest { get; init; } = "https://test.vantor.example/kr/AssetBundle/";

    [Description("address of the content that is tested for Taiwan")]
    public string TaiwanTest { get; init; } = "https://test.vantor.example/vantor/test/AssetBundles/";

    [Description("address of the content that is tested for everywhere else")]
    public string GlobalTest { get; init; } = "https://test.vantor.example/AssetBundle/";
}
