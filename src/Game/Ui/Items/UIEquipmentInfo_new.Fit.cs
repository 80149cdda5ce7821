namespace Vantor.Game;

/// <summary>How the sections and the buttons share the room below the head, and how high the card is for them.</summary>
public sealed partial class UIEquipmentInfo_new
{
    const int Head = 150, Foot = 18, Gap = 6, MoreHeight = 40;

    public Sprite? Card;
    public Sprite? ButtonPlate;                  // behind several buttons

    int highest;                                 // what the layout gave the card

    /// <summary>A single button stands below the sections if there is room, others have a column beside them.</summary>
    void Fit()
    {
        if (activeAbilities is null || !Card.Exists() || ItemDataListRoot?.Parent?.Get<Panel>() is not { } view) return;
        if (highest == 0) highest = Card.Height;
        var buttons = CountButtonPlaces();
        var (width, more) = (Card.Width - 32, ItemDescMoreInfoLabel is { Object.IsActive: true } ? MoreHeight : 0);
        var (sections, room) = (Stack(width), highest - Head - Foot - more);
        var isBelow = buttons == 1 && sections <= room - ButtonStep;
        var hasColumn = buttons > 0 && !isBelow && ButtonPlate.Exists();
        if (hasColumn) sections = Stack(width -= ButtonPlate!.Width + Gap);

        var below = more + (isBelow ? ButtonStep : 0);
        var height = Math.Min(Math.Max(sections, hasColumn ? buttons * ButtonStep + 2 * Gap : 0), room);
        view.ClipRegion = new(width / 2f, -height / 2f, width, height);
        view.ClipSoftness = new(0, sections > height ? 2 * Gap : 0);
        foreach (var row in activeAbilities) UtilitySetting.SET_ENABLE_BOXCOLLIDER(sections > height, row.Get<BoxCollider>());         // it drags the list
        refresh_AbilityScrollView();

        var isFilled = BtnRoot is null || UI4SinItem is { IsActive: true };
        Card.Height = isFilled ? highest : (int)height + Head + Foot + below;
        var (top, bottom) = (highest / 2f, highest / 2f - Card.Height);
        if (Object.Get<BoxCollider>() is { } touched)
        {
            touched.Center = touched.Center with { Y = (top + bottom) / 2 };
            touched.Size = touched.Size with { Y = Card.Height };
        }
        if (ItemDescMoreInfoLabel.Exists()) ItemDescMoreInfoLabel.Object.LocalPosition = new(0, bottom + 28 + (isBelow ? ButtonStep : 0), 0);
        UtilitySetting.SET_ACTIVE_GAMEOBJECT(hasColumn, ButtonPlate);
        if (hasColumn) PlaceColumn(top - Head, height, buttons);
        else if (isBelow) BtnRoot!.LocalPosition = new(0, bottom + Foot + (ButtonStep - Gap) / 2f, 0);
    }

    /// <returns>How high they are together.</returns>
    float Stack(int width)
    {
        var height = 0f;
        foreach (var row in activeAbilities!)
        {
            if (!row.IsActive || row.Get<ItemInfoSlot>() is not { } section) continue;
            section.Fit(width);
            row.LocalPosition = new(0, -height, 0);
            height += section.DeltaOffset + Gap;
        }
        return Math.Max(height - Gap, 0);
    }

    /// <summary>Places that stay free count too.</summary>
    int CountButtonPlaces()
    {
        var places = 0;
        if (BtnRoot is { IsActive: true })
            for (var i = 0; i < BtnsLabel.Length; i++)
                if (ButtonOf(i) is { IsActive: true } button) places = Math.Max(places, (int)MathF.Round(-button.LocalPosition.Y / ButtonStep) + 1);
        return places;
    }

    /// <summary>The buttons stand in the middle of their plate, which is as high as the sections beside it.</summary>
    void PlaceColumn(float top, float height, int count)
    {
        var above = (height - (count - 1) * ButtonStep) / 2;
        BtnRoot!.LocalPosition = new((Card!.Width - ButtonPlate!.Width) / 2f - 16, top - above, 0);
        ButtonPlate.Object.LocalPosition = new(0, above, 0);
        ButtonPlate.Height = (int)height;
    }
}
