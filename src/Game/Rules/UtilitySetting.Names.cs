using System.Buffers;
using System.Globalization;

namespace Vantor.Game;

/// <summary>What a character may be called, and whether it may take another name.</summary>
public static partial class UtilitySetting
{
    static readonly SearchValues<char> neverInNames = SearchValues.Create("~!@#$%^&*()=+|\\/:;?\"<>' ");

    /// <summary>Whether a character may have the name. If not, the title scene says why.</summary>
    public static bool CheckNickName(string name) => GetNameLength(name) switch
    {
        0 => RefuseName(100109),                                              // too short
        1 => RefuseName(100110),                                              // too long
        _ when CheckSpecialText(name) => RefuseName(100108),                  // forbidden characters
        _ when Tables.CheckBadLANGUAGE(name) => RefuseName(100091),           // a bad word
        _ => true,
    };

    /// <summary>0 too short, 1 too long, 2 just right. Hangul counts double, so that a name can be one syllable.</summary>
    public static int GetNameLength(string name)
    {
        var length = Encodings.EucKr.GetByteCount(name);
        if (length < (CheckContainHangul(name) ? 2 : 3)) return 0;
        return length > 12 ? 1 : 2;
    }

    /// <summary>Whether the text holds a character that no name may have.</summary>
    public static bool CheckSpecialText(string text) => text.AsSpan().ContainsAny(neverInNames);

    /// <summary>Whether the text holds a letter of a script without capitals, such as Hangul.</summary>
    public static bool CheckContainHangul(string text) => text.Any(static letter => char.GetUnicodeCategory(letter) == UnicodeCategory.OtherLetter);

    /// <summary>Despite its name: whether the text holds any ASCII letter or digit, among whatever else.</summary>
    public static bool CheckOnlyEngNum(ref string text) => text.Any(char.IsAsciiLetterOrDigit);

    /// <summary>Whether nobody knows the character by its old name. If not, the player is told who does.</summary>
    public static bool CheckCanRename()
    {
        ref readonly var avatar = ref CurrentAvatar;
        if (avatar.mFriendInfo.AsSpan().ContainsAnyExcept("")) return RefuseInRed(100591);
        if (avatar.mPartyName != "") return RefuseInRed(100592);
        if (avatar.mGuildName != "") return RefuseInRed(100593);
        return avatar.mGuildNameForPermit == "" || RefuseInRed(100594);       // a guild that it asked to join
    }

    static bool RefuseName([TextId] int reason)
    {
        UIController.Screen<COMMONPanelUI>()?.SetLabelText(VynStringTable.Get(reason), Color.Red);
        return false;
    }

    static bool RefuseInRed([TextId] int reason)
    {
        S01_GLOBAL_OBJECT.Instance.Refuse(reason);
        return false;
    }
}
