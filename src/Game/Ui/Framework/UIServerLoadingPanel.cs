namespace Vantor.Game;

/// <summary>Covers everything while the server is asked, with an arrow that goes round.</summary>
public sealed class UIServerLoadingPanel : Component
{
    const float DegreesInFrame = 50;

    public Sprite? ArrowSpr;

    /// <summary>The text under the arrow.</summary>
    public Label? LoadingLabel;

    public void Initialize() => reset();

    public void reset()
    {
        resetArrowRot();
        setLoadingLabel("");
    }

    public void resetArrowRot() => ArrowSpr?.Object.LocalRotation = Quaternion.Identity;

    public void setLoadingLabel(string message) => UtilitySetting.SET_LABEL(LoadingLabel, message, Color.White);

    public void ActiveInitiateLoading(bool isActive) => Object.IsActive = isActive;

    public bool GetActiveLoading() => Object.IsActive;

    /// <summary>Turns the arrow in steps: one that turns smoothly and slows down shows a player that his machine does.</summary>
    protected override void Step()
    {
        if (ArrowSpr is { } arrow) arrow.Object.LocalRotation *= Geometry.Rotation(new(0, 0, DegreesInFrame));
    }
}
