/*
 * Checks what other players are seen to wear, together with their animals and auras. A test fills
 * in a person as the server would describe him, sends that with Appear, waits in StepUntilDressed
 * until no piece is left to load, and then compares the parts under mPartsBase. ShownOf turns the
 * active parts into text such as "3:1 10:3", kind and model, so that a whole outfit fits in one
 * string. Later changes come as server messages as well, or straight through the actor. Object
 * indexes start at 900.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.Game.Tests;

public sealed class ClothesTests : IDisposable
{
    /// <summary>
    /// These are places in mEquipInfo, not the kinds of parts that ShownOf prints: the cape goes
    /// into slot 1 and is shown as part 10.
    /// </summary>
    const int Cape = 1, Body = 2, Weapon = 5, Feet = 6, Animal = 7, Costume = 9, Hat = 10, BackOrnament = 11, Mask = 13;

    readonly TestGame game = TestGame.InTown();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Action&lt;T&gt; cannot pass its argument by reference, and the changes are made to the
    /// caller's own person.
    /// </summary>
    delegate void Change(ref G_OBJECT_FOR_AVATAR person);

    /// <summary>Hair 1, face 2, body 3, legs 4, sword 5, cape 10, hats and masks 15, costumes 16, each with its model.</summary>
    static readonly (string Who, Change Wears, string Shown)[] people =
    [
        ("Plain", static (ref person) => { }, "1:1 2:1 3:1 4:1 5:1"),
        ("Bare", static (ref person) => { Put(ref person, Body, 0); Put(ref person, Feet, 0); Put(ref person, Weapon, 0); }, "1:1 2:1 3:0 4:0"),
        ("Caped", static (ref person) => Put(ref person, Cape, 8003), "1:1 2:1 3:1 4:1 5:1 10:3"),
        ("Uncaped", static (ref person) => { Put(ref person, Cape, 8003); person.mCapeViewState = 1; }, "1:1 2:1 3:1 4:1 5:1"),
        ("Festive", static (ref person) => { Put(ref person, Cape, 8003); Put(ref person, BackOrnament, 4112); }, "1:1 2:1 3:1 4:1 5:1 17:4"),
        ("Scholar", static (ref person) => Put(ref person, Hat, 4018), "2:1 3:1 4:1 5:1 15:3"),
        ("Masked", static (ref person) => Put(ref person, Mask, 1553), "1:1 2:1 3:1 4:1 5:1 15:5"),
        ("Hidden", static (ref person) => { Put(ref person, Hat, 4018); Put(ref person, Mask, 1553); }, "2:1 3:1 4:1 5:1 15:3 15:5"),
        ("Dancer", static (ref person) => { Put(ref person, Costume, 6181); Put(ref person, Cape, 8003); }, "1:1 2:1 5:1 16:1"),
        ("Modest", static (ref person) => { Put(ref person, Costume, 6181); person.mCostumeViewState = 0; }, "1:1 2:1 3:1 4:1 5:1"),
        ("Hunter", static (ref person) => { Put(ref person, Costume, 6191); Put(ref person, Hat, 4018); }, "2:1 5:1 16:3"),
        ("Guard", static (ref person) => { Put(ref person, Costume, 6181); Put(ref person, Hat, 4018); person.mCastleCostumeState = 1; },
            "2:1 5:1 16:7"),
        ("Lord", static (ref person) => (person.mCastleCostumeState, person.mGuildMemberRole) = (1, 1), "2:1 5:1 16:6"),
        ("Outcast", static (ref person) => person.mTribe[1] = 1, "2:1 3:1 4:1 5:1 15:1"),
        ("Rebel", static (ref person) => (person.mTribe[1], person.mCastleCostumeState) = (1, 1), "2:1 5:1 15:1 16:7"),
        ("Master", static (ref person) => person.mGMState = 1, "0:1"),
    ];

    [Fact]
    public void What_one_wears_hides_what_lies_below()
    {
        // The whole table is sent before waiting, so person i stands at index 900 + i. An empty
        // slot does not mean the same for each part: "Bare" shows body and legs as model 0 but no
        // sword at all.
        for (var i = 0; i < people.Length; i++) Appear(900 + i, people[i].Who, people[i].Wears);
        StepUntilDressed();
        // The name is part of both texts, so a failure tells whose outfit is wrong.
        Assert.Equal(people.Select(static one => $"{one.Who} {one.Shown}"), people.Select((one, i) => $"{one.Who} {ShownOf(Find(900 + i))}"));
        // 907 is "Hidden", who wears a hat over a mask. The mask's model, part 15:5, brings hair
        // of its own, which must not show under the hat.
        Assert.DoesNotContain(Find(907).mPartsBase!.GetAllBelow<SkinnedRenderer>(),
            static part => part.Object is { IsActiveInTree: true, Name: "Hair", Parent.Name: "C_001_001_015_005 copy" });
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void A_crowd_that_comes_at_once_comes_in_and_is_dressed_over_many_frames()
    {
        // Inside this test the name hides the table of outfits above.
        const int people = 40;
        game.Time.Look = 0.002;                                              // of the 20 ms that a frame has for it
        for (var i = 0; i < people; i++)
            game.Server.Tell(new InsertAvatarObjectMessage { ObjectIndex = 900 + i, UniqueNumber = 1, Object = Dressed($"Sora{i}") });
        // Arrived and worn hold the totals of the frame before, so the differences taken below are
        // what a single frame added.
        var (arrived, worn, mostArrivals, mostPieces) = (0, 0, 0, 0);
        game.StepUntil(() =>
        {
            // Those who have not come in yet are null, and OfType leaves them out.
            var there = Enumerable.Range(900, people).Select(TryFind).OfType<PlayerActor>().ToList();
            var pieces = there.Sum(static person => person.mPartsBase!.Children.Count);
            (mostArrivals, mostPieces) = (Math.Max(mostArrivals, there.Count - arrived), Math.Max(mostPieces, pieces - worn));
            (arrived, worn) = (there.Count, pieces);
            Assert.DoesNotContain(there, static person => person.mPartsBase!.IsActive && PartOf(person, "003") is null);    // a head without a body
            return there.Count == people && PCLoadManager.Instance.Waiting == 0;
        });
        // The lower limits show that a frame does more than one thing while it has time, the upper
        // ones that it stops before the crowd holds it up.
        Assert.InRange(mostArrivals, 2, 6);
        Assert.InRange(mostPieces, 2, 12);
        Assert.All(Enumerable.Range(900, people), static index => Assert.Equal("1:1 2:1 3:1 4:1 5:1", ShownOf(Find(index))));
    }

    [Fact]
    public void Who_returns_keeps_what_did_not_change()
    {
        Appear(900, "Sora", static (ref person) => { Put(ref person, Hat, 4018); Put(ref person, Cape, 8003); });
        StepUntilDressed();
        // Both objects are kept here so that they can be compared by identity after the return.
        var (body, cape) = (PartOf(Find(900), "003"), PartOf(Find(900), "010"));
        game.Server.Tell(new DeleteAvatarObjectMessage { ObjectIndex = 900, UniqueNumber = 1 });
        game.Step();

        // He returns with the same name and hat but without the cape. The body has to be the very
        // object from before, while the cape is destroyed instead of just hidden.
        Appear(900, "Sora", static (ref person) => Put(ref person, Hat, 4018));
        StepUntilDressed();
        Assert.Equal("2:1 3:1 4:1 5:1 15:3", ShownOf(Find(900)));
        Assert.Same(body, PartOf(Find(900), "003"));
        Assert.True(cape!.IsDestroyed);
    }

    [Fact]
    public void A_soul_animal_comes_hides_while_its_owner_flies_and_goes_for_good()
    {
        Appear(900, "Sora", static (ref person) => { Put(ref person, Animal, 2603); person.mAnimalSummonState = 1; });
        StepUntilDressed();
        var owner = Find(900);
        var animal = owner.GetAnimal()!;
        float Away() => Vector3.Distance(animal.Object.Position, owner.GetCoord1());
        Assert.InRange(Away(), 1, 1.2f);
        Assert.True(owner.IsAnimalValid());                                  // and so he leaves things to it

        // He came in at 3 beside the player and is now put at -6, so the animal is 9 behind and
        // has to catch up.
        Beside(-6).CopyTo(owner.ActionInfo.mCoord_1);
        game.StepUntil(() => Away() < 2);                                    // runs after him

        owner.ActionInfo.mIndex = ActionKind.LongJumpRises;
        game.Step(2);
        // While he is in the air the animal is hidden by being put far away. It is not destroyed,
        // as it has to be back beside him when he lands.
        Assert.True(Away() > 1000);
        owner.ActionInfo.mIndex = ActionKind.LongJumpLands;
        game.Step(2);
        Assert.InRange(Away(), 1, 1.2f);

        // State 0 sends the animal home. Unlike during the jump, the object itself has to be gone.
        Call(900, 0);
        game.Step(2);
        Assert.Null(owner.GetAnimal());
        Assert.True(animal.IsDestroyed);
        Assert.False(owner.IsAnimalValid());
    }

    [Fact]
    public void A_rider_sits_up_and_stands_when_the_animal_is_gone()
    {
        Appear(900, "Sora", static (ref person) => Put(ref person, Animal, 2615));
        StepUntilDressed();
        var rider = Find(900);
        // The animal is merely worn so far; the summons is what seats him. Action 103 is riding,
        // and the parent of his parts is lifted by 1.6 to the animal's back.
        Call(900, 1);
        Assert.Equal((true, 103, 1.6f), (rider.IsRiding, rider.ActionInfo.mIndex, rider.mPartsBase!.Parent!.LocalPosition.Y));
        Call(900, 0);
        Assert.Equal((false, 2, 0f), (rider.IsRiding, rider.ActionInfo.mIndex, rider.mPartsBase.Parent.LocalPosition.Y));
    }

    /// <summary>Auras of skills rest as well. A set that is put on meanwhile shines when its wearer stands up.</summary>
    [Fact]
    public void The_aura_of_a_set_rests_while_its_wearer_sits()
    {
        Appear(900, "Sora", WearSet);
        StepUntilDressed();
        var wearer = Find(900);
        // The aura is looked up anew at each call, as changed equipment may replace it. Single
        // also demands that there is exactly one, so a resting aura is switched off and not
        // removed.
        bool Shines() => wearer.mPartsBase!.Parent!.Children.Single(static part => part.Name.Contains("PC_hi_Buff")).IsActive;
        Assert.True(Shines());
        wearer.CHANGE_ACTION(ActionKind.Sits, false, false, false, false, 0);
        Assert.False(Shines());
        // Putting the equipment on again while he sits must neither light the aura nor lose it: it
        // waits until he stands.
        wearer.ResetForceEquipment(Weapon);
        Assert.False(Shines());
        wearer.CHANGE_ACTION(ActionKind.Stands, false, false, false, false, 0);
        Assert.True(Shines());
    }

    static void WearSet(ref G_OBJECT_FOR_AVATAR person)
    {
        // Six slots get the same item with the same improvement, which is what the tests below
        // need for an aura to appear.
        foreach (var slot in (ReadOnlySpan<int>)[Body, 3, 4, Weapon, Feet, 8])
            (person.mEquipInfo[slot].mIndex, person.mEquipInfo[slot].mImprove) = (13012, 30);
    }

    /// <summary>A hungry animal leaves before the server sends it home.</summary>
    [Theory]
    [InlineData(108, false)]                                                 // dead
    [InlineData(103, true)]
    public void The_aura_of_a_set_comes_back_however_the_ride_ends(int action, bool isHungry)
    {
        Appear(900, "Sora", static (ref person) =>
        {
            WearSet(ref person);
            Put(ref person, Animal, 2615);
        });
        StepUntilDressed();
        var rider = Find(900);
        // Any is used here because a rider has no aura object at all, unlike a sitting wearer,
        // whose aura is merely switched off.
        bool HasAura() => rider.mPartsBase!.Parent!.Children.Any(static part => part.Name.Contains("PC_hi_Buff"));
        Call(900, 1);
        game.Step(2);
        Assert.False(HasAura());
        // Before the ride ends he is either put into another action, 108, or kept in the riding
        // one, 103. The aura must not depend on which it was.
        rider.CHANGE_ACTION(action, false, false, false, false, 0);
        // The animal is gone before the message of the next line arrives, so that message finds
        // nothing to send home and the aura still has to return.
        if (isHungry) rider.VanishAnimal();
        Call(900, 0);
        Assert.True(HasAura());
    }

    [Fact]
    public void Whoever_comes_unseen_has_no_aura_until_he_shows_himself()
    {
        // The buff is there from the start, so its effect exists but is switched off as long as
        // the state is 2.
        Appear(900, "Sora", static (ref person) => (person.mGMState, person.mSkillBuffInfo[0, 0]) = (2, 5));
        game.Step(2);
        bool Shines() => Find(900).Object.Children.Single(static part => part.Name == "CHARACTER_EFFECT").IsActive;
        Assert.False(Shines());
        game.Server.Tell(new ObjectGmStateMessage { ObjectIndex = 900, UniqueNumber = 1, State = 1 });
        game.Step(2);
        Assert.True(Shines());
    }

    /// <summary>
    /// The glow starts low again with each band: 255 at level 21 drops to 24 at level 24, and 133
    /// at 42 to 17 at 45.
    /// </summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(21, 255)]
    [InlineData(24, 24)]
    [InlineData(42, 133)]
    [InlineData(45, 17)]
    [InlineData(60, 255)]
    public void A_glow_grows_within_each_band_of_levels(int level, int alpha) => Assert.Equal(alpha, EnhanceMaterials.GetAlphaValue(level));

    static Vector3 Beside(float x) => TestGame.Player.GetCoord1() + new Vector3(x, 0, 0);

    static void Put(ref G_OBJECT_FOR_AVATAR person, int slot, int item)
    {
        person.mEquipInfo[slot].mIndex = item;
        if (slot == Mask) person.mMaskDecoState = item;                      // what the server sends of a mask
    }

    /// <summary>
    /// The plain outfit that the tests vary. The costume is set to be seen, so a test that puts one
    /// on need not do it; "Modest" switches it off.
    /// </summary>
    static G_OBJECT_FOR_AVATAR Dressed(string name)
    {
        var person = TestGame.Person(name, 2, Beside(3));
        Put(ref person, Body, 9001);
        Put(ref person, Feet, 12001);
        Put(ref person, Weapon, 13001);
        person.mCostumeViewState = 1;
        return person;
    }

    void Appear(int index, string name, Change wears)
    {
        var person = Dressed(name);
        wears(ref person);
        game.Server.Tell(new InsertAvatarObjectMessage { ObjectIndex = index, UniqueNumber = 1, Object = person });
        // One frame lets the person come in, but his clothes may still be loading. Tests that look
        // at them call StepUntilDressed next.
        game.Step();
    }

    void Call(int index, int state)
    {
        game.Server.Tell(new ObjectAnimalSummonStateMessage { ObjectSort = ObjectSort.Player, ObjectIndex = index, UniqueNumber = 1, State = state });
        game.Step();
    }

    /// <summary>
    /// Call this after the person has come in; before that nothing may be waiting yet, and it could
    /// end too early.
    /// </summary>
    void StepUntilDressed() => game.StepUntil(static () => PCLoadManager.Instance.Waiting == 0);

    static PlayerActor Find(int index) => TryFind(index)!;

    /// <summary>
    /// The 1 is the unique number that Appear and the other messages send. With a different one the
    /// person would not be found.
    /// </summary>
    static PlayerActor? TryFind(int index) => (PlayerActor?)InGameManager.Instance!.Find(ObjectSort.Player, index, 1);

    /// <summary>
    /// Hidden parts are found as well, and the result is null if he has no such part. The kind is
    /// the last number but one, written with three digits as in "003".
    /// </summary>
    static SceneObject? PartOf(PlayerActor player, string part) =>
        player.mPartsBase!.Children.FirstOrDefault(child => NumbersOf(child) is [.., var kind, _] && kind == part);

    /// <summary>
    /// Numbers are sorted as numbers, so 5 comes before 10. A part whose name ends in fewer than
    /// two numbers counts as 0:1, which is how "Master" appears.
    /// </summary>
    static string ShownOf(PlayerActor player) => string.Join(' ', player.mPartsBase!.Children.Where(static child => child.IsActive)
        .Select(static child => NumbersOf(child) is [.., var part, var model] ? (int.Parse(part), int.Parse(model)) : (0, 1)).Order()
        .Select(static part => $"{part.Item1}:{part.Item2}"));

    /// <summary>The names of parts end with what they are and which one.</summary>
    static string[] NumbersOf(SceneObject part) => [.. part.Name.Split('_', ' ').Where(static word => word.Length == 3 && int.TryParse(word, out _))];
}
