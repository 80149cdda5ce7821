/*
 * Checks which names a character may take and when a character may be renamed. CheckNickName
 * returns its verdict and also shows the reason on the common panel if one is registered, so that
 * test asks once without a panel and once with it. CheckCanRename reads the current avatar and
 * reports its reason through a toast. In both tests a reason of 0 means that nothing is refused.
 */
namespace Vantor.Game.Tests;

public sealed class NameTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The upper limit is twelve: six syllables make exactly twelve, and one more letter makes
    /// thirteen and is refused. Badger is refused because the bad word is found inside it.
    /// </summary>
    [Theory]
    [InlineData("Ab", 100109)]
    [InlineData("Abc", 0)]
    [InlineData("한", 0)]                                             // a syllable counts double
    [InlineData("한글한글한글", 0)]
    [InlineData("한글한글한글a", 100110)]
    [InlineData("Abcdefghijkl", 0)]
    [InlineData("Too long a name", 100110)]
    [InlineData("Ha ru", 100108)]
    [InlineData("Haru\"", 100108)]
    [InlineData("{0}[b]", 0)]
    [InlineData("Badger", 100091)]
    public void Names_are_checked_before_they_are_asked_for(string name, int reason)
    {
        TestTables.Data.mBADLANGUAGE.Add(1, (ref row) => row.mBadWords = "adge");
        Assert.Equal(reason == 0, UtilitySetting.CheckNickName(name));

        var controller = new SceneObject("Interface").Add<UIController>();
        var overlay = new SceneObject("COMMONPanel").Add<COMMONPanelUI>();
        overlay.ExceptionLabel = new SceneObject("Text").Add<Label>();
        // The panel has to be registered before the second call, or the message has nowhere to
        // appear.
        controller.Register(overlay, UtilitySetting.E_SCENE_TYPE.TITLE, depth: 6);
        UtilitySetting.CheckNickName(name);
        Assert.Equal(reason == 0 ? "" : VynStringTable.Get(reason), overlay.ExceptionLabel.Text);
        // One frame more than four seconds has to pass before the message is gone.
        host.Step(4 * FrameClock.FramesPerSecond + 1);
        Assert.Equal("", overlay.ExceptionLabel.Text);
    }

    [Theory]
    [InlineData("a한글", true)]
    [InlineData("한글", false)]
    public void One_letter_makes_a_text_English(string text, bool isEnglish) => Assert.Equal(isEnglish, UtilitySetting.CheckOnlyEngNum(ref text));

    /// <summary>
    /// The rows with two names show the order of the checks: friend, party, own guild, then the
    /// guild applied to. The friend sits in slot 29, so the search has to reach that far.
    /// </summary>
    [Theory]
    [InlineData("Dal", "", "Crane", "", 100591)]
    [InlineData("", "Wanderers", "Crane", "", 100592)]
    [InlineData("", "", "Crane", "Heron", 100593)]
    [InlineData("", "", "", "Heron", 100594)]
    [InlineData("", "", "", "", 0)]
    public void Whoever_is_known_by_name_keeps_it(string friend, string party, string guild, string wantedGuild, int reason)
    {
        var toast = new TestToast();
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mFriendInfo[29], avatar.mPartyName, avatar.mGuildName, avatar.mGuildNameForPermit) = (friend, party, guild, wantedGuild);
        Assert.Equal(reason == 0, UtilitySetting.CheckCanRename());
        toast.Said(reason);
    }
}
