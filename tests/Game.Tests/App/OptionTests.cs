/*
 * Checks how options travel between memory and a JSON file in the host's data folder. Making an
 * OptionData reads the file, or writes the defaults if there is none. Setters change memory only,
 * until SaveOptionSettingData is called, so a further OptionData made in a test shows what is
 * really on disk.
 */
namespace Vantor.Game.Tests;

public sealed class OptionTests : IDisposable
{
    readonly TestHost host = new();

    string File => Path.Combine(host.DataFolder, "Data", "OptionSetting.json");

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_first_start_writes_the_defaults_as_one_line()
    {
        // The language may differ between machines, so it is only checked against the list and
        // then put into the expected text.
        var language = new OptionData().OptionSetting.Language;
        Assert.Contains(language, new[] { 23, 10, 41, 30, 37 });
        Assert.Equal("""
            {"EnableShadow":1,"EnableEffect":1,"EnableEnviroment":1,"BattleHudEffect":1,"BattleExpEffect":1,
            "EnableEffectSound":1,"EnableBgmSound":1,"EnablePush":0,"EnableNightPush":0,"ReceiveJoinFriendRequest":1,
            "ReceiveJoinGuildRequest":1,"VisibleGuildFlag":1,"ReceiveJoinPartyRequest":1,"ReceiveJoinRequestEnable":1,
            "ReceiveJoinWisperRequest":1,"ReceiveJoinTradeRequest":1,"ReceiveJoinPvpRequest":1,
            "OneTargetAttackSkillIndex":0,"MultiTargetAttackSkillIndex":0,"BuffSkillIndex":[0,0,0,0],
            "AttackPlaneIdx":0,"MultiTargetSkillActiveConditionIndex":0,"ItemLootingConditionIndex":[0,0,0,0],
            """.ReplaceLineEndings("") + $"\"Language\":{language}}}\n", System.IO.File.ReadAllText(File));
    }

    [Theory]
    [InlineData("""{"EnableShadow":0,"BuffSkillIndex":[1,2,3,4]}""", false, 2)]
    [InlineData("""{"EnableShadow":0,"BuffSkillIndex":[1,2],"EnableEffect":"x","Other":{}}""", false, 0)]
    [InlineData("""{"EnableShadow":0""", true, 0)]
    [InlineData("""{"EnableShadow":0,"\ud800 and a long name after half a character":1}""", true, 0)]
    [InlineData("[]", true, 0)]
    [InlineData("", true, 0)]
    public void What_a_foreign_file_lacks_keeps_its_default(string content, bool hasShadow, int secondBuff)
    {
        // A wrong value costs only itself: two buffs instead of four and "x" for a number keep
        // their defaults, while EnableShadow 0 beside them counts. Text that is broken as a whole
        // keeps the defaults throughout, even for an EnableShadow before the break.
        Files.WriteText("Data/OptionSetting.json", content);
        var options = new OptionData().OptionSetting;
        Assert.Equal((hasShadow, secondBuff, true), (options.GetEnableShadow(), options.GetBuffSkillIndexs(1), options.GetEnableEffect()));
    }

    [Fact]
    public void Options_are_saved_when_asked_and_the_old_ones_stay_when_the_disk_refuses()
    {
        var data = new OptionData();
        data.OptionSetting.SetEnableBgmSound(false);
        data.SaveOptionSettingData();

        // A folder of that name makes the write fail. The save must then complain, not throw, and
        // leave the earlier file with its false.
        Directory.CreateDirectory(File + ".new");                    // where the next version is to be written first
        data.OptionSetting.SetEnableBgmSound(true);
        data.SaveOptionSettingData();
        Assert.NotEmpty(host.Complaints);
        Assert.False(new OptionData().OptionSetting.GetEnableBgmSound());
    }

    [Fact]
    public void Options_that_cannot_be_read_for_a_while_are_not_written_over()
    {
        Files.WriteText("Data/OptionSetting.json", """{"EnableShadow":0}""");
        // The lock makes reading fail although the file exists. Taking that for a first start
        // would overwrite it with defaults.
        using (new FileStream(File, FileMode.Open, FileAccess.Read, FileShare.None)) _ = new OptionData();
        Assert.False(new OptionData().OptionSetting.GetEnableShadow());
    }

    [Fact]
    public void Impossible_choices_are_not_taken()
    {
        var options = new Options();
        // One is refused here and 0 stays, though the setter below accepts 2. Buff slots end at 3,
        // so slot 4 is not written and reads as -1.
        options.SetOneTargetSkillIndex(1);
        options.SetMultiTargetSkillIndex(2);
        options.SetBuffSkillIndexs(4, 9);
        options.SetItemLootingConditionIndex(3, 9);
        Assert.Equal((0, 2, -1, 9, -1), (options.GetOneTargetSkillIndex(), options.GetMultiTargetSkillIndex(),
            options.GetBuffSkillIndexs(4), options.GetItemLootingCondition(3), options.GetItemLootingCondition(-1)));
    }
}
