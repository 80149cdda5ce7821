using System.Diagnostics;

namespace Vantor.Desktop;

/// <summary>
/// The player's input program, which makes letters of several keys, as Korean and Chinese need it. It hears of keys only while a text is selected:
/// else it would gather those by which he runs. It is told one thing after the other, so that each letter stands where it was typed.
/// </summary>
sealed class InputProgram
{
    /// <summary>Milliseconds for which a frame waits for an answer, and after which the program counts as hung.</summary>
    const int Glance = 50, Patience = 2000;

    readonly Stopwatch thinking = new();
    InputProgramTalk? talk;
    TextInput? text;                                             // into which the player types
    string gathered = "";
    bool mayHoldLetters;                                         // some programs show them in a window of their own
    int questions;                                               // that it has not answered yet
    bool isForgetting;
    bool isHung;                                                 // until it answers, it is told nothing more

    /// <summary>Whether the window may have what the program was told last.</summary>
    public bool LeavesMessage { get; private set; }

    /// <summary>Keys that it has given back after it seemed to take them.</summary>
    public Queue<WindowMessage> LateKeys { get; } = [];

    /// <summary>Goes with the player from text to text. Passwords are typed as the keys say.</summary>
    public void Follow(TextInput? selected)
    {
        var next = selected is { IsMasked: false } ? selected : null;
        if (next != text && mayHoldLetters && !isHung) Forget();
        text = next;
        if (text is not null && !isHung) talk?.ShowAt(WindowInput.ToWindow(text.CaretPoint));
    }

    /// <summary>Drops what the program holds of a text that is no longer selected.</summary>
    void Forget()
    {
        (isForgetting, mayHoldLetters) = (true, false);
        ExpectAnswer();
        talk!.Forget();
    }

    /// <summary>Tells it what the player does. That may go on when it has answered, with what it leaves to the window.</summary>
    public void Tell(WindowMessage message)
    {
        LeavesMessage = true;
        if (InputProgramSettings.Chosen == "") return;           // the window joins accents by itself
        if (message.Kind is WindowMessage.FocusIn or WindowMessage.KeyPress) talk ??= new(message.Window);
        if (isHung && message.Kind == WindowMessage.FocusIn) talk = talk!.BeginAnew();         // he may have started the program anew elsewhere
        if (talk is null || isHung) return;
        switch (message.Kind)
        {
            case WindowMessage.KeyPress when text is not null:
                ExpectAnswer();
                talk.Press(message);
                break;
            case WindowMessage.KeyRelease when text is not null:
                talk.Release(message);
                break;
            case WindowMessage.ButtonPress when mayHoldLetters:
                Finish();
                break;
            case WindowMessage.FocusIn:
                talk.Focus();
                break;
            case WindowMessage.FocusOut:
                if (mayHoldLetters) Finish();
                talk.Unfocus();
                break;
        }
    }

    /// <summary>Has it write what it holds, as the player is about to go elsewhere.</summary>
    void Finish()
    {
        mayHoldLetters = false;
        ExpectAnswer();
        talk!.Finish();
    }

    void ExpectAnswer()
    {
        questions++;
        thinking.Restart();
    }

    /// <summary>Whether the player has to wait for an answer.</summary>
    public bool IsThinking => questions > 0 && !isHung;

    /// <summary>Passes on what the program has written, and gives it a moment if it still thinks.</summary>
    public void Listen()
    {
        while (talk?.TryHear(out var answer, IsThinking ? Math.Max(Glance - (int)thinking.ElapsedMilliseconds, 0) : 0) == true) Take(answer);
        if (IsThinking && thinking.ElapsedMilliseconds > Patience) GiveUp();
    }

    void Take(InputAnswer answer)
    {
        switch (answer.Kind)
        {
            case InputAnswerKind.Letters when !isForgetting:
                Input.Type(answer.Text);
                break;
            case InputAnswerKind.Gathered:
                Gather(answer.Text);
                break;
            case InputAnswerKind.TakesKey:
                (LeavesMessage, mayHoldLetters) = (false, true);
                break;
            case InputAnswerKind.LateKey when !isForgetting:
                LateKeys.Enqueue(answer.Key);
                break;
            case InputAnswerKind.Done:
                if (--questions == 0) isForgetting = isHung = false;
                break;
        }
    }

    void Gather(string letters)
    {
        if (letters != gathered) Input.Compose(gathered = letters);
    }

    /// <summary>Goes on without the program: the keys write until a new talk with it begins.</summary>
    void GiveUp()
    {
        if (!isForgetting) Input.Type(gathered);
        Gather("");
        talk = talk!.BeginAnew();
        (isForgetting, mayHoldLetters, isHung, questions) = (false, false, true, 1);
    }
}
