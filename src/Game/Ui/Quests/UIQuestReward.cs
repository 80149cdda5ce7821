/*
 * Shows one reward in a slot that can be used again. The public calls both go through initialize,
 * which hides the three groups and then lets reset show and write those that belong to the kind.
 * The item index matters only to kinds that show the item group, where it chooses the atlas and
 * the sprite.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>One reward of a quest or a mission: experience, silver, or so many of a thing.</summary>
public sealed class UIQuestReward : Component
{
    public SceneObject? itemRoot, silverRoot, expRoot;
    public Sprite? itemIconSpr;
    public Label? silverAmountLabel, expValueLabel, itemAmountLabel;

    public void Initialize(int type, int itemIndex, int amount) => initialize(type, itemIndex, amount);

    public void Reset() => initialize(-1, -1, -1);

    void initialize(int type, int itemIndex, int amount)
    {
        // Kinds below 2, such as the -1 that Reset passes, leave the slot blank.
        const int leastKind = 2;
        // The groups are hidden first because reset only shows: without this, silver would stay in
        // sight beside a later item.
        itemRoot?.Hide();
        silverRoot?.Hide();
        expRoot?.Hide();
        if (type >= leastKind) reset(type, itemIndex, amount);
    }

    /// <summary>
    /// Differs from the public Reset only in case: that one clears the slot, this one fills it.
    /// </summary>
    void reset(int type, int itemIndex, int amount)
    {
        switch (type)
        {
            case RewardKind.Silver:
                silverRoot?.Show();
                SET_LABEL(silverAmountLabel, $"{amount}", Color.White);
                break;
            case RewardKind.Experience:
                expRoot?.Show();
                SET_LABEL(expValueLabel, $"{amount}", Color.White);
                break;
            default:
                itemRoot?.Show();
                setItemIconSpr(itemIndex);
                SET_LABEL(itemAmountLabel, $"{amount}", Color.White);
                // A kind that is neither silver, experience nor plain item shows the experience
                // group beside the item.
                if (type != RewardKind.Item) expRoot?.Show();
                break;
        }
    }

    void setItemIconSpr(int itemIndex)
    {
        if (!itemIconSpr.Exists()) return;
        // For -1 the atlas comes without a look into the item table. The sprite name is set even
        // when the atlas stays.
        if (AtlasOf(itemIndex) is { } name) itemIconSpr.Atlas = AssetLoad.GetAtlasPrefab(name);
        itemIconSpr.SpriteName = IconOfItem(itemIndex);
    }

    /// <returns>Null for kinds of things that bring no atlas: the icon keeps the one that it has.</returns>
    static string? AtlasOf(int item) => item == -1 ? "EXTRAAtlas" : (E_ITEM_TYPE)S03_DATA_OBJECT.Instance.GET_TYPE_INFO_2_WITH_ITEM_DATA(item) switch
    {
        E_ITEM_TYPE.E_POTION or E_ITEM_TYPE.E_SUB_ITEM or E_ITEM_TYPE.E_MYSTIC or E_ITEM_TYPE.E_PASSIVE_CREATE_ITEM or E_ITEM_TYPE.E_BUFF_CREATE_ITEM
            or E_ITEM_TYPE.E_UNIQUE_SKILL_ITEM => "EXTRAAtlas",
        E_ITEM_TYPE.E_SKILL_BOOK => "Norn_UI2_Atlas",
        E_ITEM_TYPE.E_NECKLACE or E_ITEM_TYPE.E_RING => "JEWELRYAtlas",
        E_ITEM_TYPE.E_CLOAK => "CLOAKAtlas",
        E_ITEM_TYPE.E_CLOTH => "CLOTHAtlas",
        E_ITEM_TYPE.E_GLOVES => "GLOVESAtlas",
        E_ITEM_TYPE.E_BOOTS => "SHOESAtlas",
        >= E_ITEM_TYPE.E_JUNG_SWORD and <= E_ITEM_TYPE.E_MAKYO_MANDOLIN => "WEAPONAtlas",
        _ => null,
    };
}
