/*
 * Checks which character slot is remembered for an account and when the menu carries its mark for
 * news. Both answers come from static state in UtilitySetting together with saved preferences, so
 * TestHost surrounds each test and Dispose resets the static fields that would otherwise outlive
 * it.
 */
namespace Vantor.Game.Tests;

public sealed class AvatarTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose()
    {
        (UtilitySetting.id, UtilitySetting.CURR_AVATAR_INDEX) = ("", 0);
        host.Dispose();
    }

    [Fact]
    public void The_chosen_character_is_remembered_for_the_account_that_signed_in_last()
    {
        UtilitySetting.id = "";
        Assert.Equal(1, UtilitySetting.GetSavedAvatarSlot());
        Preferences.Set("mI_ID", "baram");
        // Slot 99 is saved as it is, while the current index is held at 5.
        UtilitySetting.SetCurrAvatarSlot(99);
        Assert.Equal((99, 5), (UtilitySetting.GetSavedAvatarSlot(), UtilitySetting.CURR_AVATAR_INDEX));

        UtilitySetting.id = "baram";                                 // signed in by name in this run
        // The 99 was saved while id was empty and is not found under the name, so the default of 1
        // comes back.
        Assert.Equal(1, UtilitySetting.GetSavedAvatarSlot());
        UtilitySetting.SetCurrAvatarSlot(0);
        // The default of -1 tells a stored 0 from a missing entry.
        Assert.Equal((0, 0), (Preferences.GetInt("mAVATAR_SLOT", -1), UtilitySetting.CURR_AVATAR_INDEX));
    }

    [Theory]
    [InlineData("Haru", "Baram", 60, true)]
    [InlineData("", "Baram", 60, false)]
    [InlineData("Haru", "Dal", 60, false)]
    [InlineData("Haru", "Baram", 0, false)]
    public void The_menu_is_marked_until_the_shop_was_seen_and_while_a_mail_waits(string sender, string receiver, int seconds, bool waits)
    {
        Assert.True(UtilitySetting.IS_ON_MENU_NEWMARK);
        Preferences.Set(UtilitySetting.UPDATE_FIRST_CONNENT_NEWMARK, S00_APP_DEF.mVERSION_VALUE);
        Assert.False(UtilitySetting.IS_ON_MENU_NEWMARK);

        UtilitySetting.CurrentAvatar.mAvatarName = "Baram";
        var now = (int)Clock.Utc.Subtract(DateTime.UnixEpoch).TotalSeconds;
        // The mail was sent 100 seconds ago and lasts 100 + seconds, so it has exactly that many
        // seconds left: 60 still waits, 0 has run out.
        new SceneObject("world").Add<InGameManager>().MailBox =
            [new() { mSender = sender, mReceiver = receiver, mSendTime = now - 100, mLimitTime = 100 + seconds }];
        Assert.Equal(waits, UtilitySetting.IS_ON_MENU_NEWMARK);
    }
}
