using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Quests;

/// <summary>A player follows the story: he touches the note, reads, answers, and hunts automatically.</summary>
public sealed class StoryTests
{
    const int Continue = 602804, Accept = 602805, Complete = 602806, NoThanks = 600004;

    static S03_DATA_OBJECT Tables => S03_DATA_OBJECT.Instance;

    static UIQuestInfo Note => UIInGame.Instance!.LeftTopMenu!.questInfo!;

    static QuestProgress Story => new(UtilitySetting.CurrentAvatar.mQuestInfo);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Six_quests_need_only_the_note_the_dialogue_and_automatic_hunting(int tribe)
    {
        using var game = TestGame.InTown(tribe: tribe);
        for (var step = 1; step <= 6; step++)
        {
            var quest = Tables.GET_INDEX_WITH_QUEST_DATA(tribe, step);
            game.Server.Player.SetLevel(Tables.GET_LEVEL_WITH_QUEST_DATA(quest) + 4);
            game.Step();
            Visit(game);
            Answer(game, Accept);
            game.StepUntil(() => Story is { IsRunning: true } && Story.Number == step);
            if (QuestType.IsHunt(Story.Type)) Hunt(game);
            else if (Story.Type is QuestType.Fetch or QuestType.Exchange)
            {
                Visit(game);
                game.Press(Continue);
                game.Reads(VynStringTable.Get(100455));
            }
            Visit(game);
            Answer(game, Complete);
            game.StepUntil(() => Story is { IsRunning: false } && Story.Number == step);
        }
        Assert.Contains(game.Server.Player.Info.mInventoryInfo, item => item.mIndex == NewCharacter.Clothes(tribe, rank: 2));
        Assert.DoesNotContain(game.Server.Player.Info.mInventoryInfo, static item => Items.IsOfQuest(item.mIndex));
    }

    /// <summary>The character walks to somebody, who begins to speak.</summary>
    static void Visit(TestGame game)
    {
        game.Press(Note.TitleLabel!.Text);
        game.StepUntil(static () => Note.SpeechInfoRoot!.IsActive);
    }

    static void Answer(TestGame game, int text)
    {
        while (Note.currDescPageIndex < 2) game.Press(Continue);
        game.Press(text);
    }

    static void Hunt(TestGame game)
    {
        game.Press(Note.TitleLabel!.Text);
        game.StepUntil(static () => !S01_GLOBAL_OBJECT.Instance.mAUTO_MOVE_STATE);
        game.PressHud("AutoHunt");
        if (Preferences.GetInt("AutoCombatTutoial") == 0) game.Press(NoThanks);
        game.StepUntil(static () => Note.currQuestInfoStep == 2);
        game.PressHud("AutoHunt");
    }
}
