namespace Vantor.Game;

/// <summary>Lies over all panels of the title scene and says what went wrong on them.</summary>
public sealed class COMMONPanelUI : UIObj
{
    const float MessageSeconds = 1;

    public Label? ExceptionLabel;

    public override void Initialize(int depth)
    {
        setData(UtilitySetting.E_SCENE_TYPE.TITLE, Object);
        base.Initialize(depth);
    }

    /// <summary>A text that takes the place of another one also vanishes when that one would have.</summary>
    public void SetLabelText(string text, Color color)
    {
        UtilitySetting.SET_LABEL(ExceptionLabel, text, color);
        if (!HasCall(Clear)) CallAfter(MessageSeconds, Clear);
    }

    void Clear() => UtilitySetting.SET_LABEL(ExceptionLabel, "", Color.White);
}
