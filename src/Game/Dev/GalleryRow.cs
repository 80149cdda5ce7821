/*
 * Shows one article of the shop, and can be filled again for another. GalleryGoods calls Show and
 * then Mark, and reads Article back when the row is selected or the marks are renewed.
 */
namespace Vantor.Game;

/// <summary>A row of the gallery's shop.</summary>
public sealed class GalleryRow : Component
{
    public Sprite? Picture;
    public Label? Number, Title, Price;

    public int Article { get; private set; }

    public void Show(Atlas? pictures, int article, string picture, string title, int price)
    {
        Article = article;
        if (Picture is not null) (Picture.Atlas, Picture.SpriteName) = (pictures, picture);
        // Articles count from 0, the shown numbers from 1.
        if (Number is not null) Number.Text = Format.Text("{0}", article + 1);
        if (Title is not null) Title.Text = title;
        if (Price is not null) Price.Text = Format.Text("{0:n0}", price);
    }

    public void Mark(bool isChosen)
    {
        if (Object.Get<Button>() is { } button) button.NormalSprite = isChosen ? "RowSelected" : "Row";
    }
}
