namespace Vantor.Engine;

/// <summary>What keys and fingers do with the selected input.</summary>
public sealed partial class TextInput : ITouchable
{
    const float BlinkSeconds = 0.5f;

    static TextInput? selected;

    int caret, anchor;                                         // the letters between them are marked
    double litSince;
    long selectedIn;                                           // frame

    /// <summary>The input that the player types into, or none.</summary>
    public static TextInput? Selected => selected.OrNull();

    public bool IsSelected => selected == this;

    /// <summary>Where the next letter will stand on the screen, if that is seen.</summary>
    public Vector2 CaretPoint =>
        Shown is { } label && Sight.IsSeen(label.Object) ? Sight.PointOf(label.Object, label.FootOf(caret)) : Vector2.Zero;

    /// <summary>What the player's input program gathers here, as far as it has room.</summary>
    string Gathered => IsSelected ? Cut(Input.Composition, Room) : "";

    bool IsEditable => Object.Get<BoxCollider>() is not { IsEnabled: false };

    /// <summary>Lets the player type here, and nowhere else.</summary>
    public void Select()
    {
        if (IsSelected || !IsEditable) return;
        Selected?.Deselect();
        selected = this;
        selectedIn = Clock.Frame;
        MoveCaret(value.Length);
    }

    /// <summary>Lets the player type at once. On a phone the keyboard would cover what he came to read, so there he touches the input first.</summary>
    public void Invite()
    {
        if (!Input.IsPhone) Select();
    }

    float ITouchable.DragThreshold => 0;

    void ITouchable.Pressed()
    {
        Select();
        GoTo(TouchedGap);
    }

    void ITouchable.Dragged(Vector2 movement)
    {
        var kept = anchor;
        MoveCaret(TouchedGap);
        anchor = kept;
    }

    int TouchedGap => value == "" || Shown is not { } label ? 0 : GapAt(label.GapAt(label.ToLocal(Pointer.Position)));

    /// <summary>Ends typing. What the player has seen here stays, also letters that his input program still gathers.</summary>
    public void Deselect()
    {
        if (!IsSelected) return;
        Type(Input.TakeComposition());
        selected = null;
        if (Shown is { } label) label.Marks = null;
        Show();
    }

    protected override void Disabled() => Deselect();

    protected override void Step()
    {
        if (!IsSelected) return;
        if (!IsEditable || IsTouchedElsewhere)
        {
            Deselect();
            return;
        }
        if (selectedIn < Clock.Frame)                          // else this frame's keys were for whoever led here
        {
            if (Input.TypedText != "") Type(Input.TypedText);
            if (Input.Composition != "" && caret != anchor) ReplaceMarked("");
            TakeKeys();
        }
        if (!IsSelected) return;
        Show();
        ShowMarks();
    }

    bool IsTouchedElsewhere => Pointer.Pressed != Object && Input.Touches.Any(static touch => touch.Phase == TouchPhase.Began);

    void Type(string text)
    {
        text = Clean(text);
        if (text != "") ReplaceMarked(Cut(text, Room));
    }

    /// <summary>How many letters can take the place of the marked ones.</summary>
    int Room => Limit > 0 ? Math.Max(Limit - value.Length, 0) + Math.Abs(caret - anchor) : int.MaxValue;

    void ReplaceMarked(string text)
    {
        var (from, to) = (Math.Min(caret, anchor), Math.Max(caret, anchor));
        var wanted = value[..from] + text + value[to..];
        MoveCaret(from + text.Length);
        Take(wanted);
    }

    void TakeKeys()
    {
        if (IsPressed(Key.Backspace)) Erase(back: true);
        if (IsPressed(Key.Delete)) Erase(back: false);
        if (IsPressed(Key.Left)) GoTo(GapBeside(caret, back: true));
        if (IsPressed(Key.Right)) GoTo(GapBeside(caret, back: false));
        if (IsPressed(Key.Home)) GoTo(0);
        if (IsPressed(Key.End)) GoTo(value.Length);
        if (IsPressed(Key.Escape)) Deselect();
        if (IsPressed(Key.Tab)) Next.OrNull()?.Select();
        if (IsPressed(Key.Enter)) Submitted.Run(Object);
    }

    static bool IsPressed(Key key) => Input.WasTypingKeyPressed(key);

    void Erase(bool back)
    {
        if (caret == anchor) anchor = GapBeside(caret, back);
        ReplaceMarked("");
    }

    void GoTo(int gap)
    {
        var kept = anchor;
        MoveCaret(gap);
        if (Input.IsTypingKeyDown(Key.Shift)) anchor = kept;
    }

    /// <summary>The next gap between letters.</summary>
    int GapBeside(int gap, bool back)
    {
        var next = Math.Clamp(back ? gap - 1 : gap + 1, 0, value.Length);
        var isInside = GapAt(next) < next;
        return isInside ? back ? next - 1 : next + 1 : next;
    }

    /// <summary>The gap between letters at a place in the text, or before it: some letters are two characters long.</summary>
    int GapAt(int place)
    {
        place = Math.Min(place, value.Length);
        return place > 0 && place < value.Length && char.IsSurrogatePair(value[place - 1], value[place]) ? place - 1 : place;
    }

    void MoveCaret(int gap)
    {
        caret = anchor = gap;
        litSince = Clock.Time;
    }

    void ShowMarks()
    {
        if (Shown is not { } label) return;
        var isLit = (Clock.Time - litSince) % (2 * BlinkSeconds) < BlinkSeconds;
        var composed = Gathered.Length;
        label.Marks = composed > 0
            ? new(caret + composed, isLit, default, (caret, caret + composed))
            : new(caret, isLit, (Math.Min(caret, anchor), Math.Max(caret, anchor)), default);
    }
}
