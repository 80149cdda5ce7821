/*
 * Fills a name label and a row of description labels with the texts and colours of one of three
 * tribes. Initialize shows tribe 0, and each later call of SetSelectTribeInfo, such as the one
 * from TribeSelect.Choose, replaces it.
 */
namespace Vantor.Game;

/// <summary>Tells a tribe's story.</summary>
public sealed class TribeInfo : Component
{
    const int LastLine = 4;

    static readonly (int Name, Color Gradient, int FirstLine, Color Own)[] tribes =
    [
        (100061, Color.FromBytes(194, 236, 255), 100062, Color.FromBytes(154, 237, 255)),
        (100067, Color.FromBytes(231, 202, 255), 100068, Color.FromBytes(211, 148, 255)),
        (100073, Color.FromBytes(255, 172, 172), 100074, Color.FromBytes(239, 0, 0)),
    ];

    public Label? TribeNameLabel;
    public Label?[] TribeDescLabel = [];

    /// <summary>The lower colour of letters that name the tribe.</summary>
    public static Color GradientOf(int tribe) => tribes[tribe is >= 0 and < 3 ? tribe : 0].Gradient;

    public void Initialize() => SetSelectTribeInfo(0);

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    /// <param name="currSelectTribeIndex">From 0.</param>
    public void SetSelectTribeInfo(int currSelectTribeIndex)
    {
        // An index out of range leaves the labels as they were, whereas GradientOf falls back to
        // the first row.
        if (currSelectTribeIndex < 0 || currSelectTribeIndex >= tribes.Length) return;
        var (name, gradient, first, own) = tribes[currSelectTribeIndex];
        TribeNameLabel?.TopColor = Color.White;
        TribeNameLabel?.BottomColor = gradient;
        UtilitySetting.SET_LABEL_FIXCOLOR(TribeNameLabel, VynStringTable.Get(name));
        // Labels 0 to 3 take numbers that follow on from the row's first; label 4 has a number
        // outside that run. Tribe 1 gives 100068 to 100071, then 100515.
        for (var i = 0; i < TribeDescLabel.Length; i++)
            UtilitySetting.SET_LABEL_FIXCOLOR(TribeDescLabel[i], VynStringTable.Get(i == LastLine ? 100514 + currSelectTribeIndex : first + i));
        TribeDescLabel.FirstOrDefault()?.Color = own;
        TribeDescLabel.ElementAtOrDefault(LastLine)?.Color = Color.White;
    }
}
