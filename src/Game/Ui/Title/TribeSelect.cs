/*
 * Lets the player pick one of three tribes and shows the pick in the buttons, the texts, the
 * preset character and the story. Each click, like the enabling of the component, goes through
 * Choose, which reads the limits afresh and either refuses a closed tribe or updates everything.
 * Initialize sets CurrSelectTribeIndex back to -1 but keeps tempTribeIndex, from which Enabled can
 * start again.
 */
namespace Vantor.Game;

/// <summary>The choice between the three tribes. A tribe may take nobody at the moment.</summary>
public sealed class TribeSelect : Component
{
    const int Closed = 1;

    public Label? MiddleDescLabel, TribeDescLabel;
    public TribeUI?[] TribeBtnUI = [];
    public TribeInfo? TribeInfoUI;
    public CharPreset? CharPreset;

    int tempTribeIndex;                                          // the one that stands out

    /// <summary>The tribe that is chosen, from 0; -1 for none.</summary>
    public int CurrSelectTribeIndex { get; set; } = -1;

    static int[] LimitList
    {
        get
        {
            var global = S01_GLOBAL_OBJECT.Instance;
            return [global.LimiTribe1_CreateState, global.LimiTribe2_CreateState, global.LimiTribe3_CreateState];
        }
    }

    public void Initialize()
    {
        CurrSelectTribeIndex = -1;
        foreach (var button in TribeBtnUI) button?.Reset();
        MiddleDescLabel?.FontSize = 30;
        UtilitySetting.SET_LABEL(MiddleDescLabel, VynStringTable.Get(100052), Color.White);            // "choose a tribe"
        UtilitySetting.SET_LABEL(TribeDescLabel, "", Color.Black);
    }

    public void Reset()
    {
        Initialize();
        CharPreset?.ClearChar3DModel();
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    /// <summary>Begins with the first tribe that takes new people.</summary>
    protected override void Enabled()
    {
        // Limits of 1, 0, 0 give tribe 1. With no 0 among them the earlier index stays, and Choose
        // may then refuse it.
        if (Array.IndexOf(LimitList, 0) is >= 0 and var open) tempTribeIndex = open;
        Choose(tempTribeIndex);
    }

    public void OnClickJUNGPABtn() => Choose(0);

    public void OnclickSAPABtn() => Choose(1);

    public void OnClickMAGYOBtn() => Choose(2);

    void Choose(int tribe)
    {
        var limits = LimitList;
        if (limits[tribe] == Closed)
        {
            // Marks the earlier choice again, so the refused tribe does not stand out; at -1 no
            // button does.
            Mark(limits, CurrSelectTribeIndex);
            S01_GLOBAL_OBJECT.Instance.Refuse(10355);           // "takes nobody at the moment"
            return;
        }
        // Must come before CurrSelectTribeIndex is set below, or the animation would never play.
        // Its numbers start at 1.
        if (tribe != CurrSelectTribeIndex) CHARCREATEPanelUI.CharacterCam?.PlayTribeBGAnimation(tribe + 1);
        Mark(limits, tribe);
        CurrSelectTribeIndex = tempTribeIndex = tribe;

        MiddleDescLabel?.FontSize = 50;
        // Headings and descriptions alternate in the string table: tribe 2 takes 100057 and
        // 100058.
        UtilitySetting.SET_LABEL(MiddleDescLabel, VynStringTable.Get(100053 + 2 * tribe), Color.White);
        UtilitySetting.SET_LABEL(TribeDescLabel, VynStringTable.Get(100054 + 2 * tribe), Color.Black);
        CharPreset?.SetPreset_TribeSelect(tribe, 0);
        TribeInfoUI?.SetSelectTribeInfo(tribe);
    }

    void Mark(int[] limits, int chosen)
    {
        for (var i = 0; i < Math.Min(TribeBtnUI.Length, limits.Length); i++) TribeBtnUI[i]?.OnTribeSelect(i == chosen, limits[i] == Closed);
    }
}
