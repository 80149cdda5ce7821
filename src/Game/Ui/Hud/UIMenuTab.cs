/*
 * Draws a tab lit or dim according to isDefaultActive, and hands a click with the tab's index to
 * the left top menu. The click changes nothing here: the look follows the flag only when reset
 * runs, so whoever sets the flag directly must call it afterwards.
 */
namespace Vantor.Game;

/// <summary>A tab over the notes at the left edge.</summary>
public sealed class UIMenuTab : Component
{
    static readonly Color dark = new(0.5f, 0.5f, 0.5f, 1);

    public Sprite? tabBGSpr, selectBgSpr, tabIconSpr;
    public Label? tabLabel;
    public bool isDefaultActive;
    public int currTabMenuIndex;

    public void Initialze(bool isDefaultActiveTabMeu, int index)
    {
        (isDefaultActive, currTabMenuIndex) = (isDefaultActiveTabMeu, index);
        reset();
    }

    public void initialize() => reset();

    public void Reset() => reset();

    void reset()
    {
        // One flag drives all four parts, so a dim tab has a half-grey label and icon and neither
        // background sprite.
        var color = isDefaultActive ? Color.White : dark;
        tabLabel?.Color = color;
        tabIconSpr?.Color = color;
        selectBgSpr?.Object.IsActive = isDefaultActive;
        tabBGSpr?.Object.IsActive = isDefaultActive;
    }

    /// <summary>Makes room for a third tab, or takes it.</summary>
    public void Resize(float x, Vector3 touch, int highlight, int background)
    {
        Object.LocalPosition = new(x, 0, 0);
        Object.Get<BoxCollider>()?.Size = touch;
        selectBgSpr?.Height = highlight;
        tabBGSpr?.Width = background;
    }

    public void OnClickMenuTab() => UIInGame.Instance?.LeftTopMenu?.SetActiveTab(currTabMenuIndex);
}
