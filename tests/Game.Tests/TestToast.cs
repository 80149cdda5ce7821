namespace Vantor.Game.Tests;

/// <summary>Catches the short messages that the player is shown, for tests without a scene.</summary>
sealed class TestToast
{
    readonly Label label = new SceneObject("Text").Add<Label>();

    public TestToast()
    {
        var toast = new SceneObject("Toast").Add<UIPopUpCommonMsg>();
        toast.LBMsg = label;
        new SceneObject("Interface").Add<UIController>().PopUpCommonMsg = toast;
    }

    /// <summary>Proves what the player was told since the last question: a text by its number, 0 for nothing.</summary>
    public void Said(int text, params object?[] data)
    {
        Assert.Equal(text == 0 ? "" : VynStringTable.Get(text, data), label.Text);
        label.Text = "";
    }
}
