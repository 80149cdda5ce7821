/*
 * Paints one tribe button from two independent flags that TribeSelect.Mark passes in: being chosen
 * sets tint and marker, being closed shows the limit icon.
 */
namespace Vantor.Game;

/// <summary>A tribe's button.</summary>
public sealed class TribeUI : Component
{
    static readonly Color chosen = Color.White, other = Color.FromBytes(150, 150, 150);

    public Button? TribeIconSpr;
    public SceneObject? Obj_SelectTribe;
    public Widget? LimitCreateIcon;

    public void Reset() => OnTribeSelect(false, false);

    public void OnTribeSelect(bool isActive, bool isLimit)
    {
        LimitCreateIcon?.Object.IsActive = isLimit;
        TribeIconSpr?.NormalColor = isActive ? chosen : other;
        Obj_SelectTribe?.IsActive = isActive;
    }
}
