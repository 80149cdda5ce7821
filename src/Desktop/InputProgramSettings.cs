using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Vantor.Desktop.InputProgramCalls;

namespace Vantor.Desktop;

/// <summary>Prepares the system's libraries for a talk with the player's input program.</summary>
static unsafe class InputProgramSettings
{
    static delegate* unmanaged[Cdecl]<nint, void*, int> handleError;
    static delegate* unmanaged[Cdecl]<nint, int> handleLoss;

    const string Choice = "XMODIFIERS";

    /// <summary>The program that the player has chosen, such as "@im=ibus"; nothing if he needs none.</summary>
    public static string Chosen => Environment.GetEnvironmentVariable(Choice) is { } own and not ("@im=none" or "@im=local") ? own : "";

    /// <summary>
    /// Has the window not ask the program by itself, for every key. To be called before there are other threads: the C library does not expect them
    /// to read what is set here.
    /// </summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux()) return;
        AllowAllLetters();
        AllowThreads();
        _ = Environment.GetEnvironmentVariables();             // from now on .NET keeps its own, which browsers get that the game opens
        _ = SetVariable(Choice, "@im=none");
    }

    /// <summary>Lets a talk have a thread of its own, and a program end in the midst of it: by itself, Xlib would end the game then.</summary>
    static void AllowThreads()
    {
        try
        {
            _ = InputProgramCalls.AllowThreads();
            if (handleError != null) return;
            handleError = SetErrorHandler(&HandleError);
            handleLoss = SetLossHandler(&HandleLoss);
        }
        catch (DllNotFoundException) { }                       // the window says what is missing
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int HandleError(nint connection, void* error) => InputProgramTalk.IsHere ? 0 : handleError(connection, error);

    /// <summary>The screen has gone. Xlib ends the game, which must not happen in two threads at once: it is left to the window's.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int HandleLoss(nint connection)
    {
        if (InputProgramTalk.IsHere) Thread.Sleep(Timeout.Infinite);
        return handleLoss(connection);
    }

    /// <summary>The C library only knows English letters where the player's language is not installed.</summary>
    static void AllowAllLetters()
    {
        const int letters = 0, code = 14;
        if (SetLanguage(letters, "") == 0 || Marshal.PtrToStringUTF8(LanguageValue(code)) != "UTF-8") _ = SetLanguage(letters, "C.UTF-8");
    }
}
