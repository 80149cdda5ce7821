/*
 * Uses things through the details window, with a test wire in place of a server, and checks which
 * message is told and whether a request goes out. Each round has the same order: Begin builds a
 * fresh avatar with the thing in its bag, Bring adds reasons against using it, SetActivate shows
 * the thing, and possibleToUseItemAction tries it. Avatar, world and guild are static state shared
 * by all rounds, which is why each round begins with Begin.
 */
namespace Vantor.Game.Tests;

/// <summary>
/// What the player hears when a thing cannot be used. Reasons have an order: whoever has several hears the first. So each thing is used
/// with all its reasons, then without the first, and so on until the server is asked.
/// </summary>
public sealed class UseRefusalTests : IDisposable
{
    const int Slot = 3;

    readonly TestWire wire = new();
    readonly TestToast toast;
    readonly UIEquipmentInfo_new details;

    public UseRefusalTests()
    {
        S05_PATCH_LOGIC.LoadData();
        toast = new();
        details = new SceneObject("Details").Add<UIEquipmentInfo_new>();
        wire.Step();
    }

    public void Dispose() => wire.Dispose();

    /// <summary>
    /// By reference, so Begin can replace the whole avatar and Bring can change single values in
    /// it.
    /// </summary>
    static ref G_AVATAR_INFO Own => ref UtilitySetting.CurrentAvatar;

    /// <summary>Somebody who can use nearly everything, and the thing in his bag.</summary>
    void Begin(int item)
    {
        // A new avatar wipes out whatever the last round brought; the world and guild values below
        // are not part of it and are put back one by one.
        Own = TestGame.New<G_AVATAR_INFO>();
        (Own.mLevel, Own.mInventoryInfoSize, Own.mAvatarName, Own.mSkillPoint) = (150, 300, "Baram", 50);
        (Own.mTribe[0], Own.mTribe[1]) = (1, 1);
        (Global.mZONE_NUMBER, Global.mG_WORLD_INFO.mTribeStoneWarState) = (65, 0);
        (Global.mG_GUILD_INFO.mGuildName, Global.mG_GUILD_INFO.mMaster) = ("", "");
        Put(Slot, item);
        Put(Slot + 1, 1052);                                                 // a hammer for jewels
    }

    static void Put(int slot, int item) => (Own.mInventoryInfo[slot].mIndex, Own.mInventoryInfo[slot].mDuplication) = (item, 1);

    /// <summary>
    /// Spoils one thing that Begin had set right. A text without a case, such as "", changes
    /// nothing; the theory uses that for a refusal which remains when no reason is left.
    /// </summary>
    static void Bring(string reason)
    {
        switch (reason)
        {
            case "a low level": Own.mLevel = 1; break;
            case "another tribe": (Own.mTribe[0], Own.mTribe[1]) = (2, 0); break;
            case "no skill points": Own.mSkillPoint = 0; break;
            // Looks up the skill of the thing in Slot, so it works only after Begin has put it
            // there.
            case "the skill": Own.mSkillInfo[7, 0] = S03_DATA_OBJECT.Instance.GET_SKILLNUMBER_WITH_ITEM_DATA(Own.mInventoryInfo[Slot].mIndex); break;
            case "a hundred drunk": Own.mLifePotion = 100; break;
            case "two hundred drunk": Own.mLifePotion = 200; break;
            case "outlawry": Own.mOutlawReadyState = 1; break;
            case "no hammer": Put(Slot + 1, 2); break;
            case "three slots free" or "six slots free":
                // Fills the empty slots below 297 or 294 and leaves the last three or six of the
                // 300 free. Occupied slots are skipped, so the thing itself stays.
                for (var i = 0; i < (reason == "three slots free" ? 297 : 294); i++) if (Own.mInventoryInfo[i].mIndex == 0) Put(i, 2);
                break;
            case "a full bag":
                for (var i = 0; i < 300; i++) if (Own.mInventoryInfo[i].mIndex == 0) Put(i, 2);
                Own.mInventoryInfo[Slot].mDuplication = 2;                   // the last of a stack would leave its place free
                break;
            case "a small bag, full":
                // Slot + 2 makes a bag of five: slots 0 to 2 are filled here, 3 holds the thing
                // and 4 the hammer.
                Own.mInventoryInfoSize = Slot + 2;
                for (var i = 0; i < Slot; i++) Put(i, 2);
                break;
            case "a master above him": (Global.mG_GUILD_INFO.mGuildName, Global.mG_GUILD_INFO.mMaster) = ("Crane", "Hyang"); break;
            case "a war": Global.mG_WORLD_INFO.mTribeStoneWarState = 1; break;
            case "a place without castle": Global.mZONE_NUMBER = 1; break;
            case "a fresh oath": Own.mDeclareQuestInfo[3] = int.MaxValue; break;
            case "friends": Own.mFriendInfo[4] = "Hyang"; break;
        }
    }

    /// <summary>
    /// Each row names an item, whether it is used once no reason is left, and then pairs of a
    /// reason and the number of its message, in the order they must be heard.
    /// </summary>
    [Theory]
    [InlineData(5004, true, "a low level", 100389, "another tribe", 100418, "no skill points", 100335, "the skill", 10469)]
    [InlineData(506, true, "a hundred drunk", 100417)]
    [InlineData(514, false, "two hundred drunk", 100417, "", 10470)]         // the weaker ones come first
    [InlineData(1029, true, "outlawry", 100420)]
    [InlineData(1528, false, "outlawry", 100420, "", 10471)]                 // the castle is not his
    [InlineData(40104, false, "no hammer", 10473, "a full bag", 10301)]
    [InlineData(40108, false, "no hammer", 10473, "", 10474)]
    [InlineData(1524, false, "a master above him", 10486, "a war", 10476, "", 10476)]      // nobody is called to a castle
    [InlineData(2045, false, "a full bag", 10477, "", 10478)]
    [InlineData(1526, false, "a place without castle", 10479, "", 10488)]
    [InlineData(2049, false, "", 12001)]
    [InlineData(2003, true, "three slots free", 10477)]                      // boxes with several finds
    [InlineData(2042, true, "six slots free", 10477)]
    [InlineData(2001, true, "a small bag, full", 10301)]                     // a package with four things
    [InlineData(1054, true, "a low level", 12183, "another tribe", 10472, "a fresh oath", 12198, "friends", 12199)]
    [InlineData(1801, false, "", 12238)]                                     // he is nowhere
    public void The_first_reason_is_told(int item, bool isUsedAtLast, params object[] reasons)
    {
        // Each round drops the first pair of the last one. Item 5004 has four pairs, so first runs
        // 0, 2, 4, 6, 8: the player hears 100389, 100418, 100335, 10469, and at 8 the thing is
        // used.
        for (var first = 0; first <= reasons.Length; first += 2)
        {
            Begin(item);
            for (var i = first; i < reasons.Length; i += 2) Bring((string)reasons[i]);
            // Comes after Bring, so that the window opens on the state to be tested. The locks are
            // then released, lest a held one be the cause of a refusal.
            details.SetActivate(true, 1, -1, Slot, null, false);
            wire.Held = Locks.None;
            toast.Said(0);
            // The result is dropped: the call takes away what was sent so far, so that the count
            // below belongs to this use.
            wire.Sent();

            details.possibleToUseItemAction();
            var isLast = first == reasons.Length;
            // Things refused to the end have no round without a reason. Item 514 stops at first =
            // 4, after 100417 and 10470.
            if (isLast && !isUsedAtLast) break;
            toast.Said(isLast ? 0 : (int)reasons[first + 1]);
            // A use sends 16 bytes and remembers the item; a refusal sends nothing and leaves -1.
            Assert.Equal((isLast ? 16 : 0, isLast ? item : -1), (wire.Sent().Length, UtilitySetting.PREV_USE_ITEM_INDEX));
        }
    }

    [Theory]
    [InlineData(2003)]                                                       // a box
    [InlineData(1117)]                                                       // another name, after a look at the market
    [InlineData(2601)]                                                       // a soul animal, which eats hay
    public void What_was_used_last_stays_so_while_nothing_can_be_sent(int item)
    {
        const int last = 2004;
        Begin(item);
        Put(Slot + 2, 1145);
        details.SetActivate(true, 1, -1, Slot, null, false);
        // The complement of None holds all the locks at once, so no request can leave.
        wire.Held = ~Locks.None;
        wire.Sent();
        // Set after the window is open and just before the use. 2004 is none of the items tried,
        // so a change would be noticed.
        UtilitySetting.PREV_USE_ITEM_INDEX = last;

        details.possibleToUseItemAction();
        Assert.Equal((0, last), (wire.Sent().Length, UtilitySetting.PREV_USE_ITEM_INDEX));
    }
}
