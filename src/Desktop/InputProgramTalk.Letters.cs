using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using static Vantor.Desktop.InputProgramCalls;

namespace Vantor.Desktop;

/// <summary>What the program writes, and what it gathers until then.</summary>
sealed unsafe partial class InputProgramTalk
{
    static readonly Listener* listeners = MakeListeners();
    [ThreadStatic] static InputProgramTalk? own;                 // the program calls in the thread that reads its messages

    readonly List<Rune> gathered = [];
    string seen = "";                                            // what was gathered last and has not been written
    bool hasGathered;                                            // since it was asked

    void Write(WindowMessage letters)
    {
        const int most = 4096;
        var text = stackalloc byte[most];
        var length = context == 0 ? 0 : LettersOf(context, &letters, text, most, out _, out _);
        if (length is > 0 and <= most) Say(Encoding.UTF8.GetString(text, length));          // no text of the game holds more
    }

    void Say(string letters)
    {
        seen = "";
        if (letters != "") answers.Add(new(InputAnswerKind.Letters, letters));
    }

    void Gather(IEnumerable<Rune> letters, int from = 0, int replaced = int.MaxValue)
    {
        from = Math.Clamp(from, 0, gathered.Count);
        gathered.RemoveRange(from, Math.Clamp(replaced, 0, gathered.Count - from));
        gathered.InsertRange(from, letters);
        var text = string.Concat(gathered);
        if (text != "") (hasGathered, seen) = (true, text);
        answers.Add(new(InputAnswerKind.Gathered, text));
    }

    static Listener* MakeListeners()
    {
        var made = (Listener*)NativeMemory.AllocZeroed(5, (nuint)sizeof(Listener));
        made[0] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, int>)&BeginGathering);
        made[1] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, int>)&EndGathering);
        made[2] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, Change*, int>)&Redraw);
        made[3] = made[0];                                       // of the caret, which stays at the end
        made[4] = new(0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, int>)&Lose);
        return made;
    }

    /// <summary>Where a text of the program itself lies: a list keeps only that.</summary>
    static byte* Lasting(ReadOnlySpan<byte> text) => (byte*)Unsafe.AsPointer(ref MemoryMarshal.GetReference(text));

    /// <returns>-1: it may gather as many letters as it likes.</returns>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int BeginGathering(nint context, nint data, nint nothing) => -1;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int EndGathering(nint context, nint data, nint nothing)
    {
        own!.Gather([]);
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Redraw(nint context, nint data, Change* change)
    {
        if (change->New == 0) own!.Gather([], change->From, change->Length);
        else if (TextOf(*(Letters*)change->New) is { } text) own!.Gather(text.EnumerateRunes(), change->From, change->Length);
        return 0;
    }

    /// <returns>Null if only the look of the letters changes.</returns>
    static string? TextOf(in Letters letters) => letters.AreWide != 0 && letters.Text != 0
        ? Encoding.UTF32.GetString((byte*)letters.Text, letters.Count * 4)
        : Marshal.PtrToStringUTF8(letters.Text);

    /// <summary>The program has ended. What the player saw of its letters is written; all else that belongs to it is freed by now.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Lose(nint program, nint data, nint nothing)
    {
        own!.context = 0;
        own.Gather([]);
        own.Say(own.seen);
        return 0;
    }
}
