/*
 * Shows one thing on the ground at a time, from the server's record of it. Set binds the actor,
 * copies the record and builds the model, with a sound and perhaps a glow; Renew and
 * R_G_ACTION_INFO_OK then change only the data, and Off takes the model away. They share ItemInfo,
 * from which the look, the present action and the right to pick the thing up are read. Off must
 * come before the next Set, which puts a new model into mObject without destroying the last.
 */
using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>A thing that lies on the ground. The better it is, the more it glows.</summary>
public sealed class ItemActor : WorldActor, IShows<G_OBJECT_FOR_ITEM>
{
    /// <summary>
    /// The first bars picking up whoever the owner is; the second makes the thing anybody's.
    /// </summary>
    const int Untouchable = 1, Released = 3;                     // actions

    public G_OBJECT_FOR_ITEM ItemInfo;

    SceneObject? mObject;

    public override int Sort => ObjectSort.Item;

    /// <summary>
    /// A reference into ItemInfo, so assigning through it changes the record itself; that needs a
    /// field there, not a property.
    /// </summary>
    public override ref G_ACTION_INFO ActionInfo => ref ItemInfo.mG_ACTION_INFO;

    protected override float HeightAboveGround => 0.1f;

    protected override void Created() => ItemInfo.Initialize();

    /// <summary>Makes the actor ready for its first thing.</summary>
    public bool Initialize()
    {
        ItemInfo = default;
        // Must follow the reset, which leaves every reference in the struct null.
        ItemInfo.Initialize();
        Release();
        return true;
    }

    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_ITEM tG_OBJECT_FOR_ITEM)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        ItemInfo.Assign(tG_OBJECT_FOR_ITEM);
        // A failure to show is only logged: the actor stays bound and keeps its record.
        try { Show(); }
        catch (Exception e) { Log.Failure(e, $"Showing item {ItemInfo.mITEM_FACTOR.mIndex}"); }
    }

    void Show()
    {
        var item = ItemInfo.mITEM_FACTOR.mIndex;
        // The count matters only for money: 499 gives "500-Coin", 500 gives "2500-Coin", and 2500
        // gives "2600-Coin".
        var (model, sound) = LookOf((E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(item), item, ItemInfo.mITEM_FACTOR.mDuplication);
        mObject = AssetLoad.CreateDropItem(model);
        // Comes before the check for a model, so a thing without one is still heard.
        if (sound != 0) S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(sound);
        if (mObject is null) return;
        mObject.Name = "OBJECT";
        VynGlue.AttachChild(mObject, Object);
        var grade = Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item);
        // Grade 2 loads "DropItem_fx_2"; grade 1 and below have no glow.
        if (grade > 1 && AssetLoad.CreateCommonNameEffect($"DropItem_fx_{grade}") is { } glow) VynGlue.AttachChild(glow, mObject);
    }

    /// <summary>What a thing looks like on the ground, and the sound with which it falls; 0 for none.</summary>
    public static (string Model, int Sound) LookOf(E_ITEM_TYPE type, int item, int count) => type switch
    {
        E_ITEM_TYPE.E_GAME_MONEY => (count switch { < 500 => "500-Coin", < 2500 => "2500-Coin", _ => "2600-Coin" }, 4),
        E_ITEM_TYPE.E_POTION => ("D-potion", 6),
        E_ITEM_TYPE.E_SUB_ITEM => item switch
        {
            1017 or 1092 => ("D-potion", 96),
            1018 or 1093 => ("D-potion", 97),
            1019 => ("D-Jusek", 92),
            1021 => ("D-MukMok", 93),
            _ => ("D-Box", 214),
        },
        E_ITEM_TYPE.E_QUEST => ("D-Box2", 14),
        E_ITEM_TYPE.E_SKILL_BOOK => ("D-Book", 14),
        E_ITEM_TYPE.E_NECKLACE => ("D-Neck", 0),
        E_ITEM_TYPE.E_CLOAK => ("D-Mang", 14),
        E_ITEM_TYPE.E_CLOTH => ("D-top", 11),
        E_ITEM_TYPE.E_GLOVES => ("D-Hand", 15),
        E_ITEM_TYPE.E_RING => ("D-Ring", 214),
        E_ITEM_TYPE.E_BOOTS => ("D-Sho", 214),
        E_ITEM_TYPE.E_JUNG_SWORD => ("D-Gum", 16),
        E_ITEM_TYPE.E_JUNG_KNIFE => ("D-Do", 17),
        E_ITEM_TYPE.E_JUNG_MANDOLIN => ("D-Tuok", 18),
        E_ITEM_TYPE.E_SAPA_SABER => ("D-Teado", 19),
        E_ITEM_TYPE.E_SAPA_KNIFE => ("D-Twin", 20),
        E_ITEM_TYPE.E_SAPA_MANDOLIN => ("D-Bifa", 21),
        E_ITEM_TYPE.E_MAKYO_SABER => ("D-Backdo", 22),
        E_ITEM_TYPE.E_MAKYO_KNIFE => ("D-Jangchang", 23),
        E_ITEM_TYPE.E_MAKYO_MANDOLIN => ("D-Kum", 24),
        _ => (item switch { ItemNumber.BrownEgg => "D-Egg", ItemNumber.GoldenEgg => "D-Egg02", ItemNumber.WhiteEgg => "D-Egg03", _ => "D-Box" }, 214),
    };

    /// <summary>
    /// The model stays as Set built it, even if the item or its count differs.
    /// </summary>
    public void Renew(in G_OBJECT_FOR_ITEM record)
    {
        ItemInfo.Assign(record);
        // Comes after the whole record is copied, so that a release has the last word on the
        // owner.
        R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);
    }

    /// <summary>Tells to whom the thing belongs now: after a while, to whoever finds it.</summary>
    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO)
    {
        ActionInfo.Assign(tG_ACTION_INFO);
        // The message carries an action but no owner, so the owner is cleared here.
        if (ActionInfo.mIndex == Released) (ItemInfo.mOwnerType, ItemInfo.mOwnerName) = (ItemOwner.Anybody, "");
    }

    /// <summary>
    /// ItemInfo keeps the last record until Set or Initialize replaces it.
    /// </summary>
    public override void Off()
    {
        mObject.SafeDestroy();
        mObject = null;
        Release();
    }

    /// <summary>Whether the player may take the thing: it is nobody's, his, or his party's.</summary>
    public bool CHECK_PICK_POSSIBLE() => ActionInfo.mIndex != Untouchable && InGameManager.Instance?.Players[0] is { } player
        && ItemInfo.IsFor(player.AvatarInfo.mAvatarName, player.AvatarInfo.mPartyName);
}
