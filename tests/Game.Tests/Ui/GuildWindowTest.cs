using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>The player has his guild's window open, and touches what is in it.</summary>
public abstract class GuildWindowTest : IDisposable
{
    TestGame? game;

    public void Dispose()
    {
        game?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected TestGame Game => game!;

    /// <summary>The character stands in town with the guild's window open.</summary>
    protected void Open(string says)
    {
        Begin(says);
        OpenWindow();
    }

    /// <summary>The program is killed, and somebody enters the world that it has left on the disk.</summary>
    protected void Return(string name = "Baram", string says = "") => game = TestGame.InTown(name, says, after: game, isKilled: true);

    protected void OpenWindow()
    {
        Game.PressHud("MainMenu");
        OpenGuild();
    }

    /// <summary>Opens the guild's window from the menu.</summary>
    protected void OpenGuild()
    {
        Game.Press(UIInGame.Instance!.Mainmenu!.Object.Find("Guild"));
        Answered();
    }

    /// <summary>The character stands in town.</summary>
    protected void Begin(string says) => game = TestGame.InTown(says: says);

    protected static UIGuild_New Window => UIController.Screen<UIGuild_New>()!;

    private protected GuildList Guilds => Game.Server.Game.Guilds;

    private protected Guild Own => Game.Server.Player.Guild!;

    protected static ref G_AVATAR_INFO Character => ref UtilitySetting.CurrentAvatar;

    /// <summary>Touches the button of that name; in a list, that of the row in which something stands.</summary>
    protected void Press(string button, string row = "")
    {
        Game.Step();
        var places = row == "" ? [Scenes.Find<UIController>()!.Object]
            : Sight.Labels().Where(label => Sight.PlainOf(label).StartsWith(row, StringComparison.Ordinal))
            .SelectMany(static label => Above(label.Object).Take(4));
        Game.Press(Shown(places.First(place => Shown(place, button) is not null), button));
    }

    protected static bool IsInWindow(string text) =>
        Sight.Labels().Any(label => Sight.PlainOf(label).Contains(text, StringComparison.Ordinal) && Above(label.Object).Contains(Window.Object));

    static IEnumerable<SceneObject> Above(SceneObject one)
    {
        for (var next = one; next is not null; next = next.Parent) yield return next;
    }

    /// <summary>The object of that name which is shown; of several, the one that lies over the others.</summary>
    static SceneObject? Shown(SceneObject place, string name)
    {
        foreach (var child in place.Children.Reverse())
            if (child.IsActive && Shown(child, name) is { } found) return found;
        return place.Name == name ? place : null;
    }

    protected void Say(string line)
    {
        S02_NETWORK_OBJECT.Instance.T_CHAT(2, line, "");
        Game.Step(3);
    }

    /// <summary>All that was asked has its answer, and what the window then shows is there.</summary>
    protected void Answered()
    {
        Game.Step(3);
        Game.StepUntil(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult && Window.Obj_Block is not { IsActive: true });
        Game.Step(3);
    }

    protected void Reads(int text, params object[] values) => Game.Reads(VynStringTable.Get(text, values));

    protected void Confirm()
    {
        Game.Press("OK");
        Answered();
    }

    protected void Enter(string amount, string field)
    {
        Press(field);
        var keys = Game.Screen<UICalculator>();
        Game.Step();                                                     // they find their places
        foreach (var digit in amount) Game.Press(keys.Object.Find($"{digit}"));
        Game.Press("OK");
        Game.Step();
    }
}
