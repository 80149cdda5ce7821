/*
 * Shows the choice of tribe, gender and looks for a new character, and checks the name typed for
 * it. SetCurrTribeCharPresets is the centre: it remembers the tribe, describes it, marks the icons
 * and lets CharPreset build the model. The gender buttons go through it again with the remembered
 * tribe, while preview and name entry are steps of the creation panel.
 */
namespace Vantor.Game;

/// <summary>Looks and name of a new character.</summary>
public sealed class CharCustomizing : Component
{
    static readonly string[] colours = ["0084FFFF", "963EF8FF", "B90000FF"];

    public SceneObject?[] TribeIconSpr = [], SelectGenderIconSpr = [];
    public CharPreset? CharPreset;
    public Label? SelectedTribeDesc, CurrSelectWeaponDesc, NickNameLabel;
    public TextInput? InputUserNickName;

    /// <summary>
    /// It is -1 until a tribe is set, and again after Reset.
    /// </summary>
    int currSelectTribeIndex = -1;                               // from 0

    static CHARCREATEPanelUI? Creation => UIController.Screen<CHARCREATEPanelUI>();

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void Reset()
    {
        currSelectTribeIndex = -1;
        UtilitySetting.SET_LABEL(NickNameLabel, $"{VynStringTable.Get(100158)} : ", Color.White);
        CharPreset?.Reset();
    }

    public void SetCurrTribeCharPresets(int currTribeIndex, int currGenderIndex)
    {
        // Out-of-range values change nothing, so the gender buttons have no effect while the tribe
        // is still -1.
        if (currGenderIndex is < 0 or > 1 || currTribeIndex is < 0 or > 2) return;
        currSelectTribeIndex = currTribeIndex;
        SelectedTribeDesc?.TopColor = Color.White;
        SelectedTribeDesc?.BottomColor = TribeInfo.GradientOf(currTribeIndex);
        // The descriptions lie two apart: tribes 0, 1 and 2 take texts 100053, 100055 and 100057.
        UtilitySetting.SET_LABEL_FIXCOLOR(SelectedTribeDesc, VynStringTable.Get(100053 + 2 * currTribeIndex));
        for (var i = 0; i < SelectGenderIconSpr.Length; i++) SelectGenderIconSpr[i]?.IsActive = i == currGenderIndex;
        for (var i = 0; i < TribeIconSpr.Length; i++) TribeIconSpr[i]?.IsActive = i == currTribeIndex;
        CharPreset?.SetPresets(currTribeIndex, currGenderIndex);
    }

    public void OnClickGenderMale() => SetCurrTribeCharPresets(currSelectTribeIndex, 0);

    public void OnClickGenderFeMale() => SetCurrTribeCharPresets(currSelectTribeIndex, 1);

    public void OnClickPreview() => Creation?.ChangeStep(3);

    public void OnClickNickNameInput() => Creation?.ChangeStep(4);

    /// <param name="currSelectWeaponIndex">From 1.</param>
    public void SetCurrSelectWeaponDesc(int currSelectWeaponIndex)
    {
        // Without a tribe the first one stands in, since -1 would fall outside colours.
        var tribe = Math.Max(currSelectTribeIndex, 0);
        var weapon = currSelectWeaponIndex is 2 or 3 ? currSelectWeaponIndex : 1;
        // Three names follow one another for each tribe: tribe 1 with weapon 2 gives 100180 + 3 +
        // 2 = 100185. A weapon other than 2 or 3 is treated as 1.
        var name = VynStringTable.Get(100180 + 3 * tribe + weapon);
        var use = VynStringTable.Get(weapon switch { 2 => 100203, 3 => 100205, _ => 100204 });
        UtilitySetting.SET_LABEL(CurrSelectWeaponDesc,
            $"[{colours[tribe]}]{name}[-]{VynStringTable.Get(100202)}\n[{colours[tribe]}]{use}[-]\n{VynStringTable.Get(100206)}", Color.White);
    }

    /// <summary>The typed name, if a character may have it. The server expects a tab behind it, which counts.</summary>
    public string? TakeName()
    {
        // Trailing tabs are cut off so that exactly one is added below, and a field holding
        // nothing but tabs counts as empty.
        var typed = InputUserNickName?.Value.TrimEnd('\t') ?? "";
        if (typed == "")
        {
            TitleController.Refuse(100084);                      // "type a name"
            return null;
        }
        if (S03_DATA_OBJECT.Instance.IsBadLANGUAGE(typed))
        {
            TitleController.Refuse(100091);                      // "cannot be used"
            return null;
        }
        // The check sees the name with its tab, in the form in which it is returned; null means
        // that there is no usable name.
        return UtilitySetting.CheckNickName(typed + '\t') ? typed + '\t' : null;
    }
}
