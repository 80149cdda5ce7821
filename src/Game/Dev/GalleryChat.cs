/*
 * Plays a chat without end from a fixed table and mixes in the player's own lines. FirstRun fills
 * the list with the whole table and then sets a timer on AddLine, which goes round the table by
 * the counter next. AddLine and Send both end in Add, which puts the markup around name and text.
 * FollowLink looks up the link under the pointer and writes it as the person to whisper to.
 */
namespace Vantor.Game;

/// <summary>The gallery's chat: people talk, their names can be clicked, and what the player types joins in.</summary>
public sealed class GalleryChat : Component
{
    const float SecondsBetweenLines = 2.5f;

    static readonly (string Color, string Name, string Line)[] talk =
    [
        ("6FA8FF", "Baram", "Anyone for the gate of storms? We need two more."),
        ("B58CFF", "Yeonhwa", "오늘 밤 성문 앞에서 만나요!"),
        ("E8C36A", "Market", "Selling [E8A33C]Dragon great blade[-], 12,500 silver, whisper me."),
        ("FF8A70", "MuRong", "The heron was faster than us again."),
        ("6FA8FF", "Sora", "I am at the tea house. [09:05] is the next boat."),
        ("B58CFF", "Geom", "감사합니다 :)"),
        ("8FD08A", "Party", "Heal first, talk later!"),
        ("6FA8FF", "Baram", "Two more, then we go. Bring potions, and do not wake the old turtle before I say so."),
        ("FF8A70", "Hwa", "Who sold me a [B07CD8]Moonlit robe[-] without sleeves?"),
        ("B58CFF", "Yeonhwa", "내일은 비가 온대요."),
        ("E8C36A", "Market", "Buying jade, any amount."),
        ("6FA8FF", "Sora", "See you at the boat!"),
    ];

    public TextList? Lines;
    public TextInput? Say;
    public Label? Whisper;

    int next;

    protected override void FirstRun()
    {
        // Leaves next at 12, the length of the table; 12 % 12 = 0, so the timer begins again with
        // the first line.
        foreach (var _ in talk) AddLine();
        CallAfter(SecondsBetweenLines, AddLine, every: SecondsBetweenLines);
    }

    public void AddLine()
    {
        var (color, name, line) = talk[next++ % talk.Length];
        Add(color, name, line);
    }

    /// <summary>
    /// The line goes in as markup, which lets the table colour its goods; typed text must be
    /// escaped by the caller, as Send does.
    /// </summary>
    void Add(string color, string name, string line) => Lines?.Add($"[{color}][url={name}]{name}[/url][-]  {line}");

    public void Send()
    {
        if (Say is null || string.IsNullOrWhiteSpace(Say.Value)) return;
        Add("F3E6C8", "You", Label.Escape(Say.Value));
        Say.Value = "";
    }

    public void FollowLink()
    {
        if (Lines?.Object.Get<Label>()?.LinkAt(Pointer.Position) is { } name && Whisper is not null)
            Whisper.Text = $"Whisper to [E2C886]{name}[-]";
    }
}
