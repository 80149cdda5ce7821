/*
 * Presses the party skills in the HUD as the leader and reads from the server's persons who was
 * strengthened. Invite fills the party with townspeople, who take their marks by themselves, while
 * the second test adds another client that has to send its own stance. Both rely on the leader
 * being in PartyStance first, since the marks belong to that action.
 */
using static Vantor.Game.ActionKind;
using Vantor.Game.Tests.Server;
using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>Baram leads a party of townspeople and knows all its skills.</summary>
public sealed class PartySkillHudTests : IDisposable
{
    const int Invites = 15, FirstSkill = 79;

    readonly TestGame game = TestGame.InTown(says: "//level 30; //skills; //party; //answers yes");
    readonly Person own;

    public PartySkillHudTests() => own = game.Server.Player.Self;

    public void Dispose() => game.Dispose();

    void Invite(int people)
    {
        // The nearest come first, so the invited ones have a short way to their marks.
        foreach (var bot in own.Zone!.Objects.OfType<Stroller>().Where(static one => one.IsPresent)
            .OrderBy(one => Vector3.Distance(one.Place, own.Place)).Take(people))
        {
            // Counted before asking, so the wait ends when this one has joined and the next is not
            // asked too early.
            var members = own.Party!.Members.Count;
            game.StepUntil(() => S02_NETWORK_OBJECT.Instance.T_COMMUNITY(Invites, bot.Index, bot.Unique));
            game.StepUntil(() => own.Party.Members.Count > members);
        }
    }

    /// <summary>
    /// Gives the numbers of the rows, 0 to 10, whose first column is set: [1, 2] means that rows 1
    /// and 2 are running.
    /// </summary>
    int[] Buffs(Person one) => [.. Enumerable.Range(0, 11).Where(row => one.Look.mSkillBuffInfo[row, 0] != 0)];

    [Fact]
    public void Four_friends_take_their_marks_join_in_and_go_on_with_their_lives()
    {
        Invite(4);
        Assert.Empty(Buffs(own));
        int[][] strengthened = [[1], [1, 2], [1, 2, 8]];                     // attack, defence, speed: each lasts a minute at least
        for (var i = 0; i < strengthened.Length; i++)
        {
            game.PressHud($"partySkills{i}");
            // The three buttons lead to the skills 79, 80 and 81.
            game.StepUntil(() => own.Action is { mIndex: ActionKind.PartyStance } action && action.mSkillIndex == FirstSkill + i);
            game.StepUntil(() => Buffs(own).SequenceEqual(strengthened[i]));
            // The next button is pressed when neither the leader nor a member is still busy with
            // the last skill.
            game.StepUntil(() => own.Action.mIndex != ActionKind.PartySkill
                && !own.Party!.Members.Any(static one => one.Action.mIndex is ActionKind.PartyStance or ActionKind.PartySkill));
        }
    }

    [Fact]
    public void Another_player_on_a_mark_is_strengthened_too()
    {
        var dalnim = new OtherClient(game);
        var entry = dalnim.Play("Dalnim");
        game.StepUntil(() => S02_NETWORK_OBJECT.Instance.T_COMMUNITY(Invites, entry.ObjectIndex, entry.UniqueNumber));
        game.Step(2);
        // Sort 17 is Dalnim's consent, after which the party counts two.
        dalnim.Send(new CommunityRequest { Sort = Invites + 2, ObjectIndex = own.Index });
        game.StepUntil(() => own.Party!.Members.Count == 2);
        Invite(3);

        game.PressHud("partySkills0");
        game.StepUntil(() => own.Action.mIndex == ActionKind.PartyStance);
        // Dalnim joined first after the leader and so stands at index 1. The mark is worked out
        // from the leader's current action, which is why the stance is awaited before.
        var (friend, action) = (own.Party!.Members[1],
            TestGame.Action(ActionKind.PartyStance, S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(3, ref own.Action)));
        dalnim.Send(new ActionRequest { Action = action });
        game.StepUntil(() => Buffs(friend) is [1]);
        Assert.Equal([1], Buffs(own));
    }
}
