namespace Vantor.Game;

/// <summary>A label that says something for some seconds.</summary>
public sealed class MessageClear : Component
{
    public Label? lb;

    public void SetLabel(string text)
    {
        if (!lb.Exists()) return;
        lb.Object.Show();
        lb.Text = text;
        CancelCalls(Hide);
        CallAfter(3, Hide);
    }

    void Hide() => lb.OrNull()?.Object.Hide();
}
