namespace Vantor.Game;

/// <summary>Tells that there is more experience, or that there are more things to find, for this character or in this zone.</summary>
public sealed class UIItemExpEvent : Component
{
    const int Experience = 100, Finds = 101, Silent = 106;           // switches of the game's contents

    public UIEventSlot? expSlot, itemSlot;
    public Grid? grid;
    public SceneObject? background;
    public Sprite? bg, frameTop, frameBot;

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    public void SetEvent()
    {
        var count = (Show(Experience, expSlot, 10723) ? 1 : 0) + (Show(Finds, itemSlot, 12112) ? 1 : 0);
        background?.IsActive = count > 0;
        bg?.Width = count == 1 ? 200 : 400;
        frameTop?.Width = count == 1 ? 250 : 420;
        frameBot?.Width = count == 1 ? 250 : 420;
        grid?.ArrangeSoon();
    }

    static bool Show(int key, UIEventSlot? slot, [TextId] int text)
    {
        var rate = Tables.GET_CONTENTS_DATA(Silent).CheckPreventExtraOptainUI() ? 0 : RateOf(Tables.GET_CONTENTS_DATA(key));
        UtilitySetting.SET_ACTIVE_GAMEOBJECT(rate > 0, slot);
        slot?.SetLabel(VynStringTable.Get(text, rate));
        return rate > 0;
    }

    static int RateOf(CONTENTS_DATA row)
    {
        if (!row.mActive) return 0;
        var met = row.mDetailType == "level"
            ? row.mOptions.FindIndex(static level => UtilitySetting.CurrentAvatar.mLevel < level)
            : row.mOptions.IndexOf(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        return met < 0 ? 0 : row.mScales is [var only] ? only : row.mScales.ElementAtOrDefault(met);
    }
}
