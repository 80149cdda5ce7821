namespace Vantor.Game;

/// <summary>Texts from servers, labels and layers.</summary>
public sealed partial class S04_UTILITY_OBJECT
{
    /// <summary>A server's text up to its first zero; what follows is left from an older one.</summary>
    public string GET_VALID_STRING(string tString) => tString.IndexOf('\0') is >= 0 and var end ? tString[..end] : tString;

    /// <summary>Writes into an object's label. One without a label is left alone.</summary>
    public void SET_LABEL(SceneObject? tObject, string tText, Color tColor) =>
        UtilitySetting.SET_LABEL(tObject?.Get<Label>(), tText, tColor);

    public void SET_LABEL(SceneObject? tObject, string tText, bool tHasGradient, Color tTopColor, Color tBottomColor, TextEffect tEffect,
        Color tColor)
    {
        if (tObject?.Get<Label>() is not { } label) return;
        label.Text = tText;
        (label.TopColor, label.BottomColor) = tHasGradient ? (tTopColor, tBottomColor) : (Color.White, Color.White);
        label.Effect = tEffect;
        label.LetterSpacing = 3;
        label.Color = tColor;
    }

    /// <summary>Sets the layer of the object and of everything below it.</summary>
    public void SetChildrenLayer(SceneObject? tr, int layer) => tr?.SetLayer(layer);
}
