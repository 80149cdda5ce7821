/*
 * Checks the helpers that read meaning out of avatar, item and event records. Tests set up rows in
 * the static Data tables or fields of UtilitySetting.CurrentAvatar and then ask the helper. The
 * avatar is taken by reference, so that assignments reach the shared record which the helpers
 * consult.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class ExtensionTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(2, 0, 2, "6500FF", 55)]
    [InlineData(2, 1, 4, "00C800", 4028)]
    [InlineData(0, 0, 0, "006BFF", 55)]
    public void Vagabonds_look_like_a_tribe_of_their_own(int tribe, int vagabond, int look, string color, int hat)
    {
        // Item 7 and the hat 55 are worn in every case. The first two cases differ in the second
        // number of mTribe alone, so that number turns look 2 into 4 and the hat into 4028.
        Data.mITEM_INFO.Add(7, (ref row) => (row.mTypeInfo, row.mStep) = ([4, 9], 4));
        ref var hero = ref UtilitySetting.CurrentAvatar;
        (hero.mTribe, hero.mEquipInfo[2].mIndex, hero.mEquipInfo[10].mIndex) = ([tribe, vagabond], 7, 55);
        Assert.Equal((look, color, hat),
            (hero.GetTribe_Look(), AVATAR_EXTENSIONS.GetTribeHexColorCode(tribe, vagabond), AVATAR_EXTENSIONS.GetDeco1HatModel(ref hero)));
    }

    [Theory]
    [InlineData(0, 0, "Dal", true)]
    [InlineData(0, 1, "Dal", false)]
    [InlineData(0, 1, "Baram", true)]                          // oneself
    [InlineData(1, 1, "Dal", true)]
    [InlineData(2, 0, "Dal", false)]
    public void Vagabonds_are_known_only_to_their_like(int viewer, int target, string name, bool canView)
    {
        ref var hero = ref UtilitySetting.CurrentAvatar;
        (hero.mAvatarName, hero.mTribe) = ("Baram", [1, viewer]);
        var actor = new SceneObject("actor").Add<PlayerActor>();
        (actor.AvatarInfo.mAvatarName, actor.AvatarInfo.mTribe) = (name, [1, target]);
        // The viewer is the current avatar, and the second numbers of mTribe are compared: 0 may
        // not see 1, nor 2 see 0. An equal name overrides this.
        Assert.Equal(canView, AVATAR_EXTENSIONS.CanViewVagabondUserInfo(actor));
    }

    [Fact]
    public void Nests_that_do_not_exist_are_empty()
    {
        ref var hero = ref UtilitySetting.CurrentAvatar;
        (hero.mEggInfoSize, hero.mEggInfo[9, 0], hero.mEggInfo[9, 1]) = (12, 2611, 60);
        // The stated size of 12 is cut to 10 slots, so 9 is the last valid index.
        Assert.Equal((10, 2611, 60),
            (hero.Get_SoulAnimalHatchingSlotLength(), hero.Get_SoulAnimalHatchingEggIndex(9), hero.Get_SoulAnimalHatchingTime(9)));
        // Indices on either side of the range give 0 instead of an exception.
        Assert.Equal((0, 0), (hero.Get_SoulAnimalHatchingEggIndex(10), hero.Get_SoulAnimalHatchingEggIndex(-1)));
    }

    [Fact]
    public void Items_tell_their_improvement_hunger_and_special_jewels()
    {
        Data.mITEM_INFO.Add(2601, (ref row) => row.mTypeInfo = [1, 27]);
        var item = new ITEM_FACTOR { mIndex = 2601, mImprove = 5, mImproveSafeNum = 11, mImproveSafeDate = 50_000,
            mSocketInfo = [-7, 0, 40806, 0, 0] };
        // Hunger is mImproveSafeDate as a part of 100,000, so 50,000 gives 0.5. The count of safe
        // improvements left may fall below zero.
        Assert.Equal(("+15", -2, 0.5f, false),
            (item.Get_ImproveString(), item.Get_LeftSafeImproveCount(), item.Get_AnimalHungerPercent(), item.Check_JewelActiveSpecialOption()));
        // The row has to be made before the item changes. Writing to mSocketInfo[2] alters the
        // array itself, which a plain copy of the struct would share, so the row needs an array of
        // its own.
        var row = new ConsumeItemInfo(2601, 3, item);
        (item.mIndex, item.mImprove, item.mSocketInfo[2]) = (7, 0, 40807);
        // Without the type of item 2601 hunger is 0, although mImproveSafeDate still holds 50,000.
        // Jewel 40807 switches the special option on where 40806 did not.
        Assert.Equal(("", 0, true), (item.Get_ImproveString(), item.Get_AnimalHungerPercent(), item.Check_JewelActiveSpecialOption()));
        Assert.Equal(40806, row.Item.mSocketInfo[2]);          // it keeps what it was made of
    }

    [Theory]
    [InlineData("level", "200 | 150 | 120", 70, 9, 150)]
    [InlineData("level", "200 | 150 | 120", 150, 9, 0)]       // no limit is that high
    [InlineData("zone", "200", 1, 100, 200)]
    [InlineData("zone", "200", 70, 7, 0)]
    public void An_event_counts_up_to_a_level_or_in_a_zone(string kind, string rates, int level, int zone, int rate)
    {
        // For level, the first limit above the level picks the rate at the same place: 70 is below
        // 100, so the second rate, 150, applies. For zone, the level is ignored and a listed zone
        // gets the first rate, even zone 100, which stands second.
        var contents = new CONTENTS_DATA { mActive = true, mDetailType = kind, mOptions = [50, 100, 150],
            mScales = [.. rates.Split(" | ").Select(int.Parse)] };
        Assert.Equal(rate, contents.GetEventRate(level, zone));
    }
}
