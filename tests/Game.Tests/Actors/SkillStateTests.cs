using static Vantor.Game.ActionKind;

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

    /// <summary>The master asks for the skill of a party when a friend stands in each of the four places; they follow him.</summary>
    [Fact]
    public void A_party_takes_its_places_before_the_skill_begins()
    {
        const int skill = 79;
        S05_PATCH_LOGIC.LoadData();
        var master = game.Enter(0, ActionKind.PartyStance);
        (master.ActionInfo.mSkillIndex, master.AvatarInfo.mPartyName) = (skill, "Cranes");
        for (var place = 1; place <= 4; place++)
        {
            master.Logic(1 / 30f);
            Assert.Empty(game.Sent());
            game.Enter(place, ActionKind.PartyStance,
                at: S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(place, ref master.ActionInfo)).AvatarInfo.mPartyName = "Cranes";
        }
        master.Logic(1 / 30f);
        Assert.Equal([$"7:{ActionKind.PartySkill}"], game.Sent());
    }

    [Theory]
    [InlineData(0.9f, "7:59")]
    [InlineData(1.1f, "")]
    public void Who_stands_in_an_open_place_of_a_friend_takes_it(float away, string asked)
    {
        S05_PATCH_LOGIC.LoadData();
        var (own, master) = (game.Enter(0), game.Enter(1, action: 59));
        (own.AvatarInfo.mPartyName, master.AvatarInfo.mPartyName, master.ActionInfo.mSkillIndex) = ("Cranes", "Cranes", 79);
        (S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(2, ref master.ActionInfo) + new Vector3(0, 0, away))
            .CopyTo(own.ActionInfo.mCoord_1);
        own.Logic(1 / 30f);
        Assert.Equal(asked, string.Join(' ', game.Sent()));
    }
}
