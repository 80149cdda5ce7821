/*
 * Gathers the settings of one installation: the locate server, the content addresses, the web
 * pages and the password for the game server. Each property has a default, so an instance made
 * without any values is complete, and a value given at creation replaces only its own default. The
 * properties are init-only, so a later change means making a copy using a with expression. Nothing
 * is checked here.
 */
using System.ComponentModel;

namespace Vantor.Game;

/// <summary>What differs from one installation to the next. The program fills it in before the first scene.</summary>
public record GameSettings
{
    /// <summary>
    /// The default is an empty string and not null, and empty is the value that stands for having
    /// no locate server.
    /// </summary>
    [Description("address of the locate server, which knows the game servers; without one the game plays against its own practice server")]
    public string Locate { get; init; } = "";

    /// <summary>
    /// Follows the constant or field in S00_APP_DEF unless the installation names a port, so the
    /// default is changed there.
    /// </summary>
    [Description("port of the locate server")]
    public int LocatePort { get; init; } = S00_APP_DEF.mLOCATE_PORT;

    /// <summary>Whether the server obeys lines of the chat that begin with two slashes. Only the program's own does.</summary>
    public bool TakesCommands { get; init; }

    [Description("the game's page in the store, where a newer version is to be had")]
    public string StorePage { get; init; } = "https://vantor.example/download";

    /// <summary>
    /// Assigning a new BundleAddresses replaces the whole set, and addresses left out of it go back
    /// to their own defaults.
    /// </summary>
    public BundleAddresses Bundles { get; init; } = new();

    [Description("page with the terms of service")]
    public string TermsPage { get; init; } = "https://vantor.example/vantor/235";

    [Description("page that tells what happens with the player's data")]
    public string PrivacyPage { get; init; } = "https://vantor.example/privacy";

    [Description("page that tells what there is to know before playing")]
    public string PlayPage { get; init; } = "https://vantor.example/play";

    [Description("page of the help desk")]
    public string HelpPage { get; init; } = "https://vantor.example/help";

    [Description("page where the game's players meet")]
    public string CommunityPage { get; init; } = "https://vantor.example/vantor";

    [Description("page that tells how likely everything is that is won by chance")]
    public string ChancesPage { get; init; } = "https://vantor.example/vantor/5633";

    [Description("page with the rules of conduct")]
    public string ConductPage { get; init; } = "https://vantor.example/vantor/38";

    [Description("page with the rules of events")]
    public string EventsPage { get; init; } = "https://vantor.example/vantor/195";

    [Description("page that tells how to have personal data corrected or deleted")]
    public string RemedyPage { get; init; } = "https://vantor.example/vantor/40";

    [Description("page on which players sign up before a server opens")]
    public string RegistrationPage { get; init; } = "https://vantor.example/registration";

    [Description("what the game server expects as the password of guests and of accounts from other services")]
    public string ServicePassword { get; init; } = "7350";
}
