/*
 * Runs a shop whose articles are not stored: sprite, grade, maker, name and price are all computed
 * from the article's number. The list calls Fill for a row, and a click on a row comes back
 * through Select to Choose, which renews the marks and the detail view. The fields chosen, amount
 * and silver are the whole state; ShowAmount writes the last two and the total, so it follows each
 * change of them. Ask opens the question, and Buy takes the silver and closes it.
 */
namespace Vantor.Game;

/// <summary>The gallery's shop: a long list, the chosen article on paper, and a question before it is bought.</summary>
public sealed class GalleryGoods : Component
{
    const int Count = 10_000;

    static readonly (string Kind, string Name)[] kinds =
    [
        ("Sword130", "sword"), ("Robe091", "robe"), ("Potion000", "elixir"), ("Ring110", "ring"),
        ("Spear200", "spear"), ("Boots121", "boots"), ("GreatBlade170", "great blade"), ("Scroll000", "scroll"),
    ];

    /// <summary>The numbers of weapons' and clothes' models, and so of all pictures here.</summary>
    static readonly int[] variants = [1, 5, 14, 16, 17, 21, 22, 23, 24, 25, 26, 27];

    static readonly string[] makers = ["Bamboo", "River", "Crane", "Jade", "Thunder", "Moonlit", "Vermilion", "Dragon"];

    /// <summary>As the slots of the grades from 1 on are coloured.</summary>
    static readonly string[] gradeColors = ["B8A582", "7FB069", "D8A050", "B07CD8", "5A9BD8"];

    public WrapList? Rows;
    public Atlas? Pictures;
    public Sprite? Picture;
    public Button? PictureSlot;
    public Label? Title, Text, Amount, Price, Silver, Question;
    public SceneObject? BuyPopup;

    int chosen, amount = 1, silver = 250_000;

    protected override void FirstRun()
    {
        if (Rows is not null)
        {
            Rows.FillRow = Fill;
            // Indices run from 0 down to -9999, so an article is its index with the sign turned,
            // as Fill does it.
            Rows.LowestIndex = 1 - Count;
            Rows.SortByNameAndWrap();
        }
        // Until here chosen is 0, so this also corrects the mark on rows that were filled before.
        Choose(3);
    }

    void Fill(SceneObject row, int place, int index)
    {
        if (row.Get<GalleryRow>() is not { } filled) return;
        filled.Show(Pictures, -index, SpriteOf(-index), ColoredNameOf(-index), PriceOf(-index));
        filled.Mark(-index == chosen);
    }

    /// <summary>
    /// The kind changes with each article and the variant after every 8, so the pictures repeat
    /// after 8 × 12 = 96 articles. Article 10 has kind 2 and variant index 1, which gives
    /// "Potion00005".
    /// </summary>
    static string SpriteOf(int article) => $"{kinds[article % kinds.Length].Kind}{variants[article / kinds.Length % variants.Length]:D2}";

    /// <summary>
    /// The factor 7 mixes the grades: articles 0 to 4 get 0, 2, 4, 1 and 3.
    /// </summary>
    static int GradeOf(int article) => article * 7 % gradeColors.Length;

    static string MakerOf(int article) => makers[article / 3 % makers.Length];

    static string NameOf(int article) => $"{MakerOf(article)} {kinds[article % kinds.Length].Name}";

    static string ColoredNameOf(int article) => $"[{gradeColors[GradeOf(article)]}]{NameOf(article)}[-]";

    /// <summary>
    /// Article 3 has grade 1 and costs 2 × 120 + 3 × 35 = 345.
    /// </summary>
    static int PriceOf(int article) => (GradeOf(article) + 1) * 120 + article * 35;

    public void Select(GalleryRow row) => Choose(row.Article);

    void Choose(int article)
    {
        (chosen, amount) = (article, 1);
        // Reaches just the rows that exist now; a row filled later gets its mark in Fill, which
        // compares with chosen.
        foreach (var row in Rows?.Object.GetAllBelow<GalleryRow>() ?? []) row.Mark(row.Article == article);
        if (Picture is not null) (Picture.Atlas, Picture.SpriteName) = (Pictures, SpriteOf(article));
        // Grades count from 0, the slot sprites from 1.
        if (PictureSlot is not null) PictureSlot.NormalSprite = PictureSlot.HoverSprite = $"Slot{GradeOf(article) + 1}";
        if (Title is not null) Title.Text = NameOf(article);
        if (Text is not null) Text.Text = $"Comes from the {MakerOf(article).ToLowerInvariant()} house. " +
            $"Whoever owns it fights [F0C860]{12 + article % 40} %[-] better, they say, and sleeps well.";
        ShowAmount();
    }

    public void Less() => Change(-1);

    public void More() => Change(1);

    void Change(int by)
    {
        amount = Math.Clamp(amount + by, 1, 99);
        ShowAmount();
    }

    void ShowAmount()
    {
        if (Amount is not null) Amount.Text = Format.Text("{0}", amount);
        // Stays well within an int: the dearest article, 9997, costs 350,495, and 99 of it about
        // 34.7 million.
        if (Price is not null) Price.Text = Format.Text("{0:n0}", amount * PriceOf(chosen));
        if (Silver is not null) Silver.Text = Format.Text("{0:n0}", silver);
    }

    public void Ask()
    {
        var price = Format.Text("{0:n0}", amount * PriceOf(chosen));
        if (Question is not null) Question.Text = $"Buy [E2C886]{amount}[-] × {NameOf(chosen)} for {price} silver?";
        BuyPopup?.Show();
    }

    public void Buy()
    {
        silver = Math.Max(silver - amount * PriceOf(chosen), 0);
        ShowAmount();
        ClosePopup();
    }

    public void ClosePopup() => BuyPopup?.Hide();
}
