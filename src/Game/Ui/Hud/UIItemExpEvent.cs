/*
 * Shows a slot for extra experience and one for extra items while their rates are above zero, and
 * fits the background and frames to the number shown. Show looks up each rate by the character's
 * level and zone and reports whether its slot is visible.
 */
using static Vantor.Game.S14_CONTENTS_KEY;

namespace Vantor.Game;

/// <summary>Tells that there is more experience, or that there are more things to find, for this character or in this zone.</summary>
public sealed class UIItemExpEvent : Component
{
    public UIEventSlot? expSlot, itemSlot;
    public Grid? grid;
    public SceneObject? background;
    public Sprite? bg, frameTop, frameBot;

    public void SetEvent()
    {
        var count = (Show(CONTENTS_KEY_100, expSlot, 10723) ? 1 : 0) + (Show(CONTENTS_KEY_101, itemSlot, 12112) ? 1 : 0);
        background?.IsActive = count > 0;
        // A count of 0 takes the wide sizes as well, with background inactive.
        bg?.Width = count == 1 ? 200 : 400;
        frameTop?.Width = count == 1 ? 250 : 420;
        frameBot?.Width = count == 1 ? 250 : 420;
        grid?.ArrangeSoon();
    }

    static bool Show(int key, UIEventSlot? slot, [TextId] int text)
    {
        // The check on CONTENTS_KEY_106 comes first: if it holds, the rate is 0 and the slot
        // hides, whatever its own key says.
        var rate = Tables.GET_CONTENTS_DATA(CONTENTS_KEY_106).CheckPreventExtraOptainUI() ? 0
            : Tables.GET_CONTENTS_DATA(key).GetEventRate(UtilitySetting.CurrentAvatar.mLevel, S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        UtilitySetting.SET_ACTIVE_GAMEOBJECT(rate > 0, slot);
        slot?.SetLabel(VynStringTable.Get(text, rate));
        return rate > 0;
    }
}
