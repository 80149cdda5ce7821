namespace Vantor.Game;

/// <summary>How far the character is on the way to its next level.</summary>
public partial class UIInGameExp : Component
{
    public ProgressBar? UPExp;
    public Label? ExpLabel;

    public void InitialzeSetData() => UpdateExpData();

    public void UpdateExpData()
    {
        var share = UtilitySetting.GetCurrLevelUpExperiencePercent();
        setExpData(float.IsFinite(share) ? share : 0);
    }

    void setExpData(float share)
    {
        UPExp?.Value = share;
        UtilitySetting.SET_LABEL(ExpLabel, $"{share * 100:F2}%", Color.White);
    }
}
