using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>Finds the language that the player's system speaks. The program itself has no culture, so the framework does not know it.</summary>
static partial class SystemLanguage
{
    const int LongestName = 85;

    /// <summary>The number by which options and servers know the system's language; 0 stands for every other one.</summary>
    public static int Number => NumberOf(Name());

    /// <param name="name">Such as "ko_KR.UTF-8" or "zh-Hant-TW".</param>
    internal static int NumberOf(string name) => name.Split('_', '-', '.') switch
    {
        ["ko", ..] => 23,
        ["en" or "C" or "POSIX" or "", ..] => 10,                // a system without a language speaks English
        ["zh", "TW" or "HK" or "MO" or "Hant", ..] => 41,
        ["ru", ..] => 30,
        ["tr", ..] => 37,
        _ => 0,
    };

    static string Name()
    {
        if (!OperatingSystem.IsWindows())
            return Setting("LC_ALL") ?? Setting("LC_MESSAGES") ?? Setting("LANG") ?? "";
        var name = new char[LongestName];
        return new(name, 0, Math.Max(GetUserDefaultLocaleName(name, LongestName) - 1, 0));
    }

    static string? Setting(string name) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;

    [LibraryImport("kernel32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName([Out] char[] name, int length);
}
