using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// A small panel of the smith's, for what takes one stone and always succeeds. It closes by itself when its light has faded.
/// From the request until then, or until a refusal, further presses do nothing.
/// </summary>
public abstract class SmallAnvilPanel : Component
{
    protected const int None = -1;

    public UIEquiment_new? itemEquipSlot;
    public UIEquipmentInfo_new? itemSelectPanel;
    public SceneObject? spImageObj, fxPrefab, Go;        // what the light takes the place of, the light, and the button

    /// <summary>Whether an answer is out, or the light shines.</summary>
    protected bool IsBusy { get; set; }

    protected override void Enabled() => Rest();

    protected override void Disabled()
    {
        StopRoutines();
        Rest();
    }

    void Rest()
    {
        IsBusy = false;
        fxPrefab?.Hide();
        spImageObj?.Show();
        Go?.Show();
    }

    protected static void Refuse([TextId] int reason) => S01_GLOBAL_OBJECT.Instance.Refuse(reason);

    /// <summary>Lights the thing up, shows it as it is now, and closes the panel.</summary>
    protected IEnumerator<Wait> Shine(bool isWorn)
    {
        IsBusy = true;
        spImageObj?.Hide();
        Go?.Hide();
        fxPrefab?.Show();
        yield return Wait.Seconds(0.5f);
        if (isWorn) itemEquipSlot?.ResetEquipSlot();
        else itemEquipSlot?.Reset(1);
        itemSelectPanel?.ReSelectItem();
        yield return Wait.Seconds(2);
        Object.Hide();
    }

    public void setActivate(bool isActive) => Object.IsActive = isActive;

    public void OnClick_Close()
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        setActivate(false);
    }

    /// <summary>Writes a text with values in it, in white.</summary>
    protected static void Write(Label? label, [TextId] int text, params object[] values) =>
        SET_LABEL(label, Format.Text(VynStringTable.Get(text), values), Color.White);
}
