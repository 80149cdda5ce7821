namespace Vantor.Game.Tests;

/// <summary>What the server hears while a skill is seen. On foot every motion lasts one second, which is 30 frames.</summary>
public sealed class SkillStateTests : IDisposable
{
    readonly TestPlayers game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(16, 0, "10 8:3", 3)]                                         // a plain blow asks before it ends
    [InlineData(105, 0, "10 8:103", 103)]
    [InlineData(61, 6, "8:61 8:3", 3)]                                       // works when half of it is over
    [InlineData(118, 82, "8:118 8:103", 103)]
    [InlineData(66, 8, "10", 3)]                                             // ends without a word
    [InlineData(67, 9, "10 10", 3)]                                          // the third blow would land in frame 31
    [InlineData(79, 69, "10 10 10", 3)]
    [InlineData(70, 11, "", 3)]                                              // hits nobody
    [InlineData(106, 9, "10 10 10", 103)]
    [InlineData(86, 16, "8:3", 3)]                                           // its bolt tells whom it hits
    [InlineData(112, 0, "8:2", 2)]
    [InlineData(113, 0, "", 114)]
    [InlineData(116, 0, "8:103", 103)]
    [InlineData(122, 0, "8:103", 103)]
    public void A_skill_hits_in_its_frames_and_ends(int action, int skill, string told, int next)
    {
        var (own, other) = (game.Enter(0, action), game.Enter(1, action));
        own.ActionInfo.mSkillIndex = other.ActionInfo.mSkillIndex = skill;
        game.Sent();
        for (var frame = 0; frame < 90 && own.ActionInfo.mIndex != next; frame++)
        {
            own.Logic(1 / 30f);
            other.Logic(1 / 30f);
        }
        Assert.Equal(told, string.Join(' ', game.Sent()));
        Assert.Equal((next, next), (own.ActionInfo.mIndex, other.ActionInfo.mIndex));
    }
}
