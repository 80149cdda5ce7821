namespace Vantor.Game;

/// <summary>A word that names and chat lines may not have.</summary>
[Table("STRING_BANWORDS_INFO", 4, CanRepeat = true)]
public partial struct BANWORDS_DATA
{
    [Column(2), Named("Language")] public string mLanguageType;
    [Named("Word")] public string mBadWords;
    [Named("Instead")] public string mChangeWords;
}
