namespace Vantor.Game;

/// <summary>What one kind of question says, by the numbers of its texts, and which buttons it has.</summary>
sealed record PopupKind
{
    public static readonly Color Yellow = Color.FromBytes(255, 235, 4), Red = Color.FromBytes(255, 0, 0);

    public int Title { get; init; }

    /// <summary>The pattern of the question: whom it is about takes the place of "{0}".</summary>
    public int Text { get; init; }

    /// <summary>What stands before the text, where the name begins the sentence.</summary>
    public string Lead { get; init; } = "";

    /// <summary>A smaller text below; 0 for none.</summary>
    public int Bottom { get; init; }

    public Color Color { get; init; } = Color.White;

    public int Buttons { get; init; } = UIPopUpCommon.BTN_TYPE_TWO_BTN;

    /// <summary>A question with two buttons.</summary>
    public static PopupKind Ask([TextId] int title, [TextId] int text) => new() { Title = title, Text = text };

    public static PopupKind Ask([TextId] int title, [TextId] int text, [TextId] int bottom) =>
        new() { Title = title, Text = text, Bottom = bottom };

    /// <summary>A question about something that cannot be taken back, or that ends what the player does.</summary>
    public static PopupKind Warn([TextId] int title, [TextId] int text) => new() { Title = title, Text = text, Color = Yellow };
}
