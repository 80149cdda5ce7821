/*
 * Checks the rules of height, steps, paths, shots and jumps against a landscape of plain boxes.
 * The constructor lays out the rows, each far enough from the next to be tested alone, and At
 * turns a place in a row into coordinates. Most tests ask the shared utility object one question
 * and compare the answer; a step leaves its answer in that object's fields, which must be read
 * before the next step. The last tests try its helpers for texts and labels.
 */
namespace Vantor.Game.Tests;

/// <summary>
/// Ground at a height of 10.3 m, from x = -20 to 20. What stands on it lies in rows, each at x = 2 and 10 m farther along z.
/// </summary>
public sealed class MovementTests : IDisposable
{
    const float Ground = 10.3f;
    /// <summary>
    /// Each number is the z of its row and also serves as the name of the obstacle in the test
    /// data. The barriers of the four tribes take 60, 70, 80 and 90.
    /// </summary>
    const int Step = 10, HighStep = 20, Wall = 30, Water = 40, Fence = 50, FirstBarrier = 60, Stairs = 100, Beam = 110, Roof = 120;

    readonly TestHost host = new();

    public MovementTests()
    {
        Block(0, -20, 20, Ground, layer: 9, depth: 400);
        // This block and the next differ by one centimetre, 0.5 against 0.51 m, to pin down the
        // highest step that can be taken.
        Block(Step, 2, 6, Ground + 0.5f, layer: 9);
        Block(HighStep, 2, 6, Ground + 0.51f, layer: 9);
        Block(Wall, 2, 3, Ground + 3, layer: 10);
        Block(Water, 2, 6, Ground + 0.2f, layer: 11);
        Block(Fence, 2, 2.2f, Ground + 1.5f, layer: 17);
        for (var tribe = 0; tribe < 4; tribe++) Block(FirstBarrier + tribe * 10, 2, 2.2f, Ground + 4, layer: 18 + tribe);
        // Six boxes lie inside one another, each beginning 1 m later and rising 0.4 m higher, up
        // to 2.4 m. No single stair is above the limit of half a metre.
        for (var step = 1; step <= 6; step++) Block(Stairs, 1 + step, 12, Ground + step * 0.4f, layer: 16);
        // The beam is 0.4 m thick, so its underside hangs 1.7 m above the ground and a walker fits
        // below.
        Block(Beam, 2, 2.2f, Ground + 2.1f, layer: 10, height: 0.4f);
        Block(Roof, 2, 6, Ground + 4, layer: 16, height: 0.2f);
    }

    public void Dispose() => host.Dispose();

    static S04_UTILITY_OBJECT Utility => S04_UTILITY_OBJECT.Instance;

    /// <summary>
    /// A block is given by its top, from which its centre is reckoned; the height only tells how
    /// far it reaches down. Those of the usual 20 m go deep into the ground and leave no gap below.
    /// </summary>
    static void Block(float row, float from, float to, float top, int layer, float height = 20, float depth = 4)
    {
        var block = new SceneObject("block") { Position = new((from + to) / 2, top - height / 2, row), Layer = layer };
        block.Add<BoxCollider>().Size = new(to - from, height, depth);
    }

    static Vector3 At(float x, float row, float above = 0) => new(x, Ground + above, row);

    [Theory]
    [InlineData(0, 30f, 0f)]
    [InlineData(0, -2f, 0f)]
    [InlineData(0, -2.01f, -2.01f, 0f)]                               // too deep below it, but for an animal
    [InlineData(Step, 0f, 0.5f)]
    [InlineData(Water, 0f, 0.2f, -0.15f)]                             // an animal swims
    [InlineData(Water, -2.5f, -2.5f, -0.15f)]
    [InlineData(Roof, 0f, 0f, 4f)]
    [InlineData(Roof, 2f, 4f)]                                        // exactly 2 m above
    [InlineData(Roof, 1.99f, 0f, 4f)]
    public void Ground_has_a_height(int row, float above, float height, float? ofAnimal = null)
    {
        // At x = 3 one stands well on the blocks that begin at 2, so the row alone decides what
        // lies below. A surface counts up to 2 m above the feet; where none is found, the height
        // that was passed in comes back, as with -2.01.
        var (x, y, z) = (3f, Ground + above, (float)row);
        Assert.Equal(Ground + height, Utility.GET_Y_COORD(x, y, z), 0.001f);
        Assert.Equal(Ground + (ofAnimal ?? height), Utility.GET_Y_COORD_FOR_ANIMAL(x, y, z), 0.001f);
    }

    [Fact]
    public void Who_fell_through_the_ground_finds_back_and_beyond_its_edge_there_is_none()
    {
        // This search also starts from far below, yet under the roof it gives the ground and not
        // the roof.
        Assert.Equal(Ground + 0.5f, Utility.GET_Y_COORD_FOR_YJ(3, -80, Step), 0.001f);
        Assert.Equal(Ground, Utility.GET_Y_COORD_FOR_YJ(3, Ground + 1, Roof), 0.001f);
        // The ground ends at x = 20, so at 30 each search hands back the 7 it was given.
        Assert.Equal((7, 7, 7), (Utility.GET_Y_COORD(30, 7, 0), Utility.GET_Y_COORD_FOR_ANIMAL(30, 7, 0), Utility.GET_Y_COORD_FOR_YJ(30, 7, 0)));
    }

    /// <summary>A step of a third of a metre onto or against what stands at x = 2.</summary>
    [Theory]
    [InlineData(0, 1.8f, 0f)]
    [InlineData(Step, 1.8f, 0.5f)]
    [InlineData(HighStep, 1.8f, null)]
    [InlineData(Wall, 1, 0f)]
    [InlineData(Wall, 1.3f, null)]                                    // a body is half a metre wide
    [InlineData(Wall, 1.5f, null)]                                    // nor does it get into a wall that it touches
    [InlineData(Water, 1.8f, 0.2f)]
    [InlineData(Fence, 1.3f, null)]
    [InlineData(Beam, 1.8f, 0f)]
    [InlineData(0, 19.8f, null)]                                      // over the edge
    public void A_step_follows_the_ground_and_stops_at_walls(int row, float x, float? height)
    {
        // The goal is set 500 m too high on purpose: its height must not count, only its x and z.
        // From x = 1 the step ends 0.67 m before the wall and is allowed; from 1.3 it ends 0.37 m
        // before it and is refused.
        Utility.SET_MOVEMENT_VARIABLES(At(x, row), At(x + 1 / 3f, row, above: 500));

        Assert.Equal(height is not null, Utility.mIS_MOVABLE);
        // A refused step leaves the invalid height behind, so callers have to look at mIS_MOVABLE
        // before they use the height.
        Assert.Equal(height is null ? S04_UTILITY_OBJECT.INVALID_Y_COORD : Ground + height.Value, Utility.mY_COORD, 0.001f);
    }

    [Fact]
    public void Barriers_let_only_their_own_tribe_pass()
    {
        int[] tribes = [0, 1, 2, 3, 4, 5];
        for (var tribe = 1; tribe <= 4; tribe++)
        {
            var row = FirstBarrier + (tribe - 1) * 10;
            // Besides the barrier's own tribe, numbers 0 and 5 get through each of the four.
            Assert.Equal([0, tribe, 5], tribes.Where(other => CanStep(row, other)));
            // The path test is given no tribe and passes all barriers.
            Assert.True(Utility.CHECK_PATH_TEST(At(0, row), At(5, row), 0));
        }

        static bool CanStep(int row, int tribe)
        {
            // The step goes from 1.8 to 2.1, into the barrier itself, which begins at 2.
            Utility.SET_MOVEMENT_VARIABLES(At(1.8f, row), At(2.1f, row), tribe);
            return Utility.mIS_MOVABLE;
        }
    }

    [Theory]
    [InlineData(0, -15, 15, 0, true)]
    [InlineData(0, 3, 3, 2, true)]
    [InlineData(Stairs, 0, 11, 0, true)]
    [InlineData(Stairs, 11, 0, 0, true)]
    [InlineData(Step, 0, 5, 0, true)]
    [InlineData(HighStep, 0, 5, 0, false)]
    [InlineData(HighStep, 5, 0, 0, false)]
    [InlineData(Wall, 0, 5, 0, false)]
    [InlineData(Wall, 0, 2.5f, 1.2f, true)]                           // it ends before the wall
    [InlineData(Wall, 1, -0.5f, 2, true)]
    [InlineData(Wall, 1, -0.5f, 2.4f, false)]                         // nearer than the radius, it leads away
    [InlineData(0, 0, float.NaN, 0, false)]
    [InlineData(0, float.NegativeInfinity, 0, 0, false)]
    [InlineData(0, 0, 5, float.PositiveInfinity, false)]
    [InlineData(0, 0, 1e30f, 0, false)]
    [InlineData(0, 1e7f, 1e7f + 40, 0, false)]                        // there, a step is less than the next number
    public void A_path_is_free_or_not(int row, float from, float to, float radius, bool isFree)
    {
        // The common ground ends at x = 20, so a start far out needs ground of its own. Without it
        // the path would fail for lack of ground and not for the coarse numbers: near 1e7,
        // neighbouring floats are 1 apart.
        if (from > 100) Block(row, from - 100, from + 100, Ground, layer: 9);
        // The start is set onto the surface, which at x = 11 on the stairs is 2.4 m up, while the
        // goal keeps a senseless height that must not matter.
        var start = At(from, row) with { Y = Utility.GET_Y_COORD_FOR_YJ(from, -90, row) };
        Assert.Equal(isFree, Utility.CHECK_PATH_TEST(start, At(to, row, above: -90), radius));
    }

    [Theory]
    [InlineData(Fence, 0, true, false)]
    [InlineData(Wall, 0, false, false)]
    [InlineData(Wall, 2.9f, false, false)]
    [InlineData(Wall, 3.02f, true, true)]
    [InlineData(Beam, 0, true, false)]
    [InlineData(Water, 0, false, false)]
    [InlineData(FirstBarrier, 0, true, true)]
    public void Shots_and_jumps_need_room(int row, float above, bool isFreeForShot, bool isFreeForJump)
    {
        var (from, to) = (At(0, row, above), At(5, row, above));
        // Shots fly 0.25 m above the given height with a radius of 0.2, so their lower edge clears
        // flat ground by 0.05 m. Water at 0.2 m stops them, and over the wall 2.9 m is too low:
        // 2.95 against 3.
        Assert.Equal(isFreeForShot, Utility.CHECK_MOVE_POSSIBLE_FOR_BULLET(from + Vector3.UnitY * 0.25f, to + Vector3.UnitY * 0.25f, 0.2f));
        Assert.Equal(isFreeForJump, Utility.CHECK_MOVE_POSSIBLE_FOR_JUMP(from, to));
    }

    [Fact]
    public void Who_touches_a_wall_jumps_up_along_it_but_not_into_it()
    {
        // At x = 1.5 the body, half a metre to each side, just touches the wall at 2. Straight up
        // is free; 0.1 m towards it is not.
        Assert.True(Utility.CHECK_MOVE_POSSIBLE_FOR_JUMP(At(1.5f, Wall), At(1.5f, Wall, above: 1)));
        Assert.False(Utility.CHECK_MOVE_POSSIBLE_FOR_JUMP(At(1.5f, Wall), At(1.6f, Wall, above: 1)));
    }

    /// <summary>
    /// The surface is 0.2 m above the ground. Feet up to 0.1 m over it still count as wet, and so
    /// does any depth below that is tried here.
    /// </summary>
    [Theory]
    [InlineData(Water, 0.3f, true)]
    [InlineData(Water, 0.31f, false)]
    [InlineData(Water, -1f, true)]
    [InlineData(0, 0f, false)]
    public void Water_wets_who_stands_in_it(int row, float above, bool isWet) =>
        Assert.Equal(isWet, Utility.IsCurrCheckOnWater(At(3, row, above), 5));

    [Fact]
    public void Texts_of_servers_end_at_a_zero()
    {
        // The text is cut at the first zero, so one that begins with a zero becomes empty.
        Assert.Equal(["AB", "", "AB", ""], new[] { "AB\0CD", "\0AB", "AB", "" }.Select(Utility.GET_VALID_STRING));
    }

    [Fact]
    public void Labels_lose_the_gradient_that_nobody_wants()
    {
        var sign = new SceneObject("sign");
        // There is no label on the sign yet; the call has to get by without one.
        Utility.SET_LABEL(sign, "nobody reads this", Color.White);
        var label = sign.Add<Label>();
        // The gradient comes first, so that the second pass has to clear away the black which the
        // first one left on the same label.
        foreach (var hasGradient in new[] { true, false })
        {
            Utility.SET_LABEL(sign, "Inn", hasGradient, Color.Black, Color.Black, TextEffect.Outline, Color.White);
            Assert.Equal(("Inn", 3, TextEffect.Outline), (label.Text, label.LetterSpacing, label.Effect));
            Assert.Equal(hasGradient ? Color.Black : Color.White, label.TopColor);
        }
    }
}
