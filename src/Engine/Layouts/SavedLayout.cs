namespace Vantor.Engine;

/// <summary>Shows a layout anew whenever its author saves it or a template.</summary>
sealed class SavedLayout : Component
{
    const float SecondsBetweenLooks = 0.3f;

    [Saved] internal string Layout = "", Sources = "";

    DateTime seen;

    DateTime LastSaved => new LayoutSources(Sources).LastSaved(Layout);

    protected override void Created()
    {
        seen = LastSaved;
        CallAfter(SecondsBetweenLooks, Look, every: SecondsBetweenLooks);
    }

    void Look()
    {
        if (LastSaved == seen) return;
        seen = LastSaved;                                          // what cannot be read is not tried again
        LayoutPreview.Open(Layout, Sources);
    }
}
