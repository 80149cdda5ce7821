using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The way to the title and to its characters.</summary>
public sealed partial class TestGame
{
    const int SignInText = 600105, FirstServer = 1, Enter = 600111, Confirm = 100086;

    LocateServer? locate;

    /// <summary>The form to sign in with is open, on a device that nobody has played on. Servers wait behind it.</summary>
    public static TestGame AtTitle(PracticeSettings? settings = null, string? dataFolder = null, ResourceFolder? content = null)
    {
        var game = new TestGame(dataFolder, new(), content);
        S05_PATCH_LOGIC.LoadData();
        game.Serve(settings ?? new());
        game.locate = new(settings?.Locate ?? LocateMood.Open, static () => GameServer.LoginPort);
        S00_APP_DEF.Settings = new() { Locate = GameServer.Address, LocatePort = game.locate.Port };
        game.OpenTitle();
        return game;
    }

    /// <summary>Signed in, with one character in the choice, ready to play.</summary>
    public static TestGame WithCharacter(string name = "Baram")
    {
        var game = AtTitle();
        game.SignIn(name);
        game.EnterServer();
        game.StepUntil(IsShown<CHARCREATEPanelUI>);
        game.CreateCharacter(tribe: 0, name);
        return game;
    }

    public void OpenTitle()
    {
        Scenes.Load("M02_LOGIN");
        StepUntil(static () => TitleController.Instance is not null);
        Step(2);
    }

    /// <summary>Goes as far as the list of servers.</summary>
    public void SignIn(string account, string password = "secret")
    {
        var form = Scenes.Find<AccountLogin>()!;
        (form.IdInput!.Value, form.PwInput!.Value) = (account, password);
        Press(SignInText);
        StepUntil(() => IsShown<TITLEPanelUI>() || Message != "");
    }

    /// <summary>Chooses the first server, if none was chosen before, and asks to be let in.</summary>
    public void EnterServer()
    {
        if (Scenes.Find<TitleServerSelect>() is { } list) list.ServerInfoUI[FirstServer - 1]!.OnClickServerSelect();
        Press(Enter);
        StepUntil(static () => !UIController.Instance!.IsActiveSetActiveServerLoadingSequence());
    }

    /// <param name="tribe">From 0.</param>
    public void CreateCharacter(int tribe, string name, bool isWoman = false)
    {
        var tribes = Scenes.Find<TribeSelect>()!;
        Press(tribes.TribeBtnUI[tribe]!.TribeIconSpr!.Object);
        Press(Confirm);
        StepUntil(static () => Scenes.Find<CharCustomizing>() is not null);
        var looks = Scenes.Find<CharCustomizing>()!;
        if (isWoman) looks.OnClickGenderFeMale();
        looks.InputUserNickName!.Value = name;
        Press(Confirm);
        StepUntil(() => IsShown<CHARSELECTPanelUI>() || Message != "");
    }

    /// <summary>What the title says in red; it vanishes after four seconds.</summary>
    public static string Message => TitleController.Instance?.commonPanelUI?.ExceptionLabel?.Text ?? "";

    public static bool IsShown<T>() where T : UIObj => Scenes.Find<T>() is { Object.IsActiveInTree: true };
}
