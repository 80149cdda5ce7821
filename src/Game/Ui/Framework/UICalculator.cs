using System.Globalization;

namespace Vantor.Game;

/// <summary>
/// Keys to enter a number, which goes into a label of the screen that asked. That screen reads it with
/// <see cref="ValueIn"/>: the keys themselves keep no limit.
/// </summary>
public sealed class UICalculator : Component
{
    public enum CloseType { DESTROY, DEACTIVE }

    const int MostDigits = 16;

    /// <summary>The text that shows what is being entered.</summary>
    public Label? ValueLabel;

    public CloseType eCloseType;

    Label? ResultLabel;
    int MaxValue;

    public string Resultvalue { get; private set; } = "";

    /// <summary>Shows the keys over everything.</summary>
    /// <param name="maxValue">What the key for the greatest number enters.</param>
    /// <param name="result">Receives the number.</param>
    public static UICalculator? Open(int maxValue, Label result)
    {
        if (AssetLoad.CreateUIPrefabLoad("UICalculaterPopup") is not { } loaded) return null;
        UtilitySetting.AttachObj(loaded, UIController.Instance?.Object);
        var keys = loaded.Get<UICalculator>();
        keys?.Init(maxValue, result, (int)CloseType.DESTROY);
        return keys;
    }

    /// <summary>The number that a label received, from 0 to a limit. Anything else is 0, a greater one the limit.</summary>
    public static int ValueIn(Label? result, int limit)
    {
        _ = long.TryParse(result?.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var value);
        return (int)Math.Min(value, Math.Max(limit, 0));
    }

    public void Init(int maxValue, Label? resultLabel, int closeType)
    {
        ResultLabel = resultLabel;
        OnClick_Reset();
        SetMaxValue(maxValue);
        eCloseType = (CloseType)closeType;
    }

    public void SetMaxValue(int maxValue) => MaxValue = maxValue;

    protected override void Enabled() => Listen(BCMsgID.UI_DEAD, OnDeadPopup);

    /// <param name="key">Its name is the digit.</param>
    public void OnClick_KeyPad(SceneObject key)
    {
        if (Resultvalue.Length < MostDigits) Enter(Resultvalue + key.Name);
    }

    public void OnClick_BackSpace()
    {
        if (Resultvalue.Length > 1) Enter(Resultvalue[..^1]);
    }

    public void OnClick_Reset() => Enter("0");

    public void OnClick_Max() => Enter(MaxValue.ToString(CultureInfo.InvariantCulture));

    void Enter(string value)
    {
        Resultvalue = value.Length > 1 && value[0] == '0' ? value[1..] : value;
        UtilitySetting.SET_LABEL_FIXCOLOR(ValueLabel, Resultvalue);
    }

    public void OnClick_Confirm()
    {
        if (ResultLabel is null)
        {
            Log.Warning("Nobody waits for the number that was entered");
            return;
        }
        ResultLabel.Text = Resultvalue;
        Leave();
    }

    public void OnDeadPopup() => Leave();

    void Leave()
    {
        if (eCloseType == CloseType.DEACTIVE) Object.Hide();
        else Close();
    }

    public void OnClick_Close()
    {
        OnClick_Reset();
        Object.Hide();
    }

    public void OnClickCloseButton() => Close();

    public void Close() => Object.SafeDestroy();
}
