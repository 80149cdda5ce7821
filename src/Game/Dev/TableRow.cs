namespace Vantor.Game;

/// <summary>An entry in the list of a table.</summary>
public sealed class TableRow : Component
{
    public Sprite? Picture;
    public Label? Number, Title;

    /// <summary>The place of the entry in its table.</summary>
    public int Place { get; private set; }

    public void Show(int place, int number, string title, (Atlas? Atlas, string Name) picture, bool isChosen)
    {
        Place = place;
        Number?.Text = Format.Text("{0}", number);
        Title?.Text = Label.Escape(title);
        if (Picture is not null) (Picture.Atlas, Picture.SpriteName) = picture;
        if (Object.Get<Button>() is { } button) button.NormalSprite = isChosen ? "RowSelected" : "Row";
    }
}
