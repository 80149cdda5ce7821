using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A socket in the details of a thing: its frame and what is in it, held by four clasps.</summary>
public sealed class UIJewelSlotItemData : Component
{
    public Sprite? jewelIconSpr, jewelSlotSpr;
    public Widget?[] jewelLocks = [];            // lower left, lower right, upper left, upper right
    public float lockValue = 14, unlockValue = 18;           // from the middle, around a jewel and around nothing

    public void Set_SlotInfo(string spriteName)
    {
        if (jewelSlotSpr.Exists()) jewelSlotSpr.SpriteName = spriteName;
    }

    public void Set_JewelInfo(int jewelIndex)
    {
        if (jewelIconSpr.Exists() && Tables.GetItemAtlas(jewelIndex) is { } atlas) jewelIconSpr.Atlas = atlas;
        Set_JewelInfo(IconOfItem(jewelIndex));
    }

    /// <param name="spriteName">Empty for an empty socket.</param>
    public void Set_JewelInfo(string spriteName) => SetItemSprite(spriteName, atlas: null, isSetLocker: true, isShowLcoker: spriteName != "");

    /// <param name="atlas">Without one the picture keeps its own.</param>
    /// <param name="isSetLocker">Whether there are clasps.</param>
    /// <param name="isShowLcoker">Despite its name: whether they are closed.</param>
    public void SetItemSprite(string sprName, Atlas? atlas, bool isSetLocker, bool isShowLcoker)
    {
        if (jewelIconSpr.Exists())
        {
            jewelIconSpr.Atlas = atlas ?? jewelIconSpr.Atlas;
            jewelIconSpr.SpriteName = sprName;
        }
        SET_ACTIVE_GAMEOBJECT(sprName != "", jewelIconSpr);
        SetActiveLocker(isSetLocker);
        SetLocker(isShowLcoker);
    }

    public void SetActiveLocker(bool isActive)
    {
        foreach (var clasp in jewelLocks) SET_ACTIVE_GAMEOBJECT(isActive, clasp);
    }

    public void SetLocker(bool isLock)
    {
        if (jewelLocks.Length < 4) return;
        var distance = isLock ? lockValue : unlockValue;
        for (var i = 0; i < 4; i++)
            jewelLocks[i]?.Object.LocalPosition = new(i % 2 == 0 ? -distance : distance, i < 2 ? -distance : distance, 0);
    }
}
