namespace Vantor.Game;

/// <summary>How the sections and the buttons share the room below the head, and how high the card is for them.</summary>
public sealed partial class UIEquipmentInfo_new
{
    const int Head = 160, Foot = 14, Gap = 6, MoreHeight = 40;

    /// <summary>The width of the bar beside the sections, and the height at which the layout drew it, in units.</summary>
    const int BarWidth = 14, BarHeight = 300;

    /// <summary>Units of a section that must be seen at least: less is only its title.</summary>
    const int LeastSeen = 64;

    public Sprite? Card;
    public Sprite? ButtonPlate;                  // behind several buttons
    public ScrollBar? DetailsBar;                // beside sections that are higher than their room

    int highest;                                 // what the layout gave the card

    /// <summary>Fits the card to its content. A single button stands below the sections, several have a column beside them.</summary>
    void Fit()
    {
        if (activeAbilities is null) return;
        if (!Card.Exists() || ItemDataListRoot?.Parent?.Get<Panel>() is not { } view)
        {
            Stack(width: null);
            refresh_AbilityScrollView();
            return;
        }
        if (highest == 0) highest = Card.Height;
        var buttons = CountButtonPlaces();
        var (width, more) = (Card.Width - 32, ItemDescMoreInfoLabel is { Object.IsActive: true } ? MoreHeight : 0);
        var isBelow = buttons == 1;
        var hasColumn = buttons > 1 && ButtonPlate.Exists();
        if (hasColumn) width -= ButtonPlate!.Width + Gap;

        var below = more + (isBelow ? ButtonStep : 0);
        var (sections, room) = (Stack(width), highest - Head - Foot - below);
        var isLonger = sections > room;
        if (isLonger) sections = Stack(width -= BarWidth);
        var height = Math.Min(Math.Max(isLonger ? WithoutLoneTitle(room) : sections, hasColumn ? buttons * ButtonStep + 2 * Gap : 0), room);
        UtilitySetting.SET_ACTIVE_GAMEOBJECT(isLonger, DetailsBar);
        DetailsBar?.Object.SetLocal(new(width + BarWidth / 2f + 2 - (Card.Width - 32) / 2f, highest / 2f - Head, 0), Quaternion.Identity,
            new(1, height / BarHeight, 1));
        view.ClipRegion = new(width / 2f, -height / 2f, width, height);
        view.ClipSoftness = new(0, sections > height ? 2 * Gap : 0);
        foreach (var row in activeAbilities)
            UtilitySetting.SET_ENABLE_BOXCOLLIDER(sections > height, row.Get<BoxCollider>());      // it drags the list
        refresh_AbilityScrollView();
        DetailsBar?.BarSize = isLonger ? height / sections : 1;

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

    /// <param name="width">Null: as wide as they are.</param>
    /// <returns>How high they are together.</returns>
    float Stack(int? width)
    {
        var height = 0f;
        foreach (var row in activeAbilities!)
        {
            if (row?.IsActive != true || row.Get<ItemInfoSlot>() is not { } section) continue;
            if (width is { } own) section.Fit(own);
            row.LocalPosition = new(0, -height, 0);
            height += section.DeltaOffset + Gap;
        }
        return Math.Max(height - Gap, 0);
    }

    /// <summary>Ends the view before a section of which nothing but the title would be seen.</summary>
    float WithoutLoneTitle(float room)
    {
        foreach (var row in activeAbilities!)
            if (row.IsActive && -row.LocalPosition.Y is > 0 and var top && top < room && room - top < LeastSeen) return top - Gap;
        return room;
    }

    /// <summary>Counts the places of buttons, also those that stay free.</summary>
    int CountButtonPlaces()
    {
        var places = 0;
        if (BtnRoot is { IsActive: true })
            for (var i = 0; i < BtnsLabel.Length; i++)
                if (ButtonOf(i) is { IsActive: true } button) places = Math.Max(places, (int)MathF.Round(-button.LocalPosition.Y / ButtonStep) + 1);
        return places;
    }

    /// <summary>Puts the buttons into the middle of their plate, which is as high as the sections beside it.</summary>
    void PlaceColumn(float top, float height, int count)
    {
        var above = (height - (count - 1) * ButtonStep) / 2;
        BtnRoot!.LocalPosition = new((Card!.Width - ButtonPlate!.Width) / 2f - 16, top - above, 0);
        ButtonPlate.Object.LocalPosition = new(0, above, 0);
        ButtonPlate.Height = (int)height;
    }
}
