using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Vantor.Desktop.InputProgramCalls;

namespace Vantor.Desktop;

/// <summary>Prepares the system's libraries for a talk with the player's input program.</summary>
static unsafe class InputProgramSettings
{
    static delegate* unmanaged[Cdecl]<nint, void*, int> handleError;

    /// <summary>Opens the window so that it does not ask the program by itself, for every key.</summary>
    public static void OpenWithout(Action openWindow)
    {
        if (!OperatingSystem.IsLinux())
        {
            openWindow();
            return;
        }
        const string choice = "XMODIFIERS";
        var own = Environment.GetEnvironmentVariable(choice);
        AllowAllLetters();
        AllowThreads();
        _ = SetVariable(choice, "@im=none");
        openWindow();
        _ = own is null ? RemoveVariable(choice) : SetVariable(choice, own);
    }

    /// <summary>Lets a talk have a thread of its own, and a program end in the midst of it: by itself, Xlib would end the game then.</summary>
    static void AllowThreads()
    {
        try
        {
            _ = InputProgramCalls.AllowThreads();
            handleError = SetErrorHandler(&HandleError);
        }
        catch (DllNotFoundException) { }                       // the window says what is missing
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int HandleError(nint connection, void* error) => InputProgramTalk.IsHere ? 0 : handleError(connection, error);

    /// <summary>The C library only knows English letters where the player's language is not installed.</summary>
    static void AllowAllLetters()
    {
        const int letters = 0, code = 14;
        if (SetLanguage(letters, "") == 0 || Marshal.PtrToStringUTF8(LanguageValue(code)) != "UTF-8") _ = SetLanguage(letters, "C.UTF-8");
    }
}
