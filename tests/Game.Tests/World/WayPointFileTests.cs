/*
 * Offers made-up point and cost tables for zone 997 to the loaders of InGameManager and checks
 * what they leave in the shared Global arrays. Read sets up the tables and the zone number before
 * it loads the points and then the costs. The tests cover damaged lines, a list that is too long
 * and costs of the wrong number.
 */
namespace Vantor.Game.Tests;

/// <summary>The lists that a zone's way points come from.</summary>
public sealed class WayPointFileTests : IDisposable
{
    const string Titles = "X,Y,Z,Number\r\n", TwoPoints = Titles + "1.5,2,3,9\r\n4,5,6,9\r\n";

    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <returns>Whether the list of points could be read.</returns>
    static bool Read(string? points, string? costs)
    {
        // Null is passed on as null and not as empty text, since the cases expect a null list to
        // load with no points but an empty one to fail.
        TestTables.Offer(("Z997_GUIDE", points is null ? null : "!" + points), ("waypointData_997", costs is null ? null : "!" + costs));
        Global.mZONE_NUMBER = 997;
        var world = new SceneObject("World").Add<InGameManager>();
        // Costs are loaded only if the points were, so false does not tell which list failed.
        return world.LOAD_WAY_POINT_INFO_FROM_CSV() && world.LOAD_WAY_POINT_DATA_FROM_CSV();
    }

    [Theory]
    [InlineData(TwoPoints, 2)]
    [InlineData(Titles, 0)]
    [InlineData(null, 0)]
    [InlineData(Titles + "1,2,3,4", -1)]                                     // the last line has no end
    [InlineData(Titles + "1,2,3\r4,5,6,7\r\n", -1)]
    [InlineData("X,Y,Z", -1)]
    [InlineData("", -1)]
    public void Every_line_of_the_points_must_be_whole(string? points, int count)
    {
        Assert.Equal(count >= 0, Read(points, null));
        // A count of -1 marks text that must be refused; the number of points is then left
        // unchecked.
        if (count >= 0) Assert.Equal(count, Global.mWAY_POINT_INFO_NUM);
    }

    [Fact]
    public void A_start_and_an_end_have_room_beside_the_longest_list()
    {
        Assert.True(Read(Titles + string.Concat(Enumerable.Repeat("1,2,3,4\r\n", 600)), null));
        // Lines beyond the limit are dropped without failing the load: of 600 only 498 stay.
        Assert.Equal(498, Global.mWAY_POINT_INFO_NUM);
    }

    [Theory]
    [InlineData("0,,5\r\n5,0\r\n", new float[] { 0, 5, 5, 0 })]              // what is empty takes no place
    [InlineData("1,2,3\r\n", new float[] { 1, 2, 3, 7 })]                    // what is missing stays
    [InlineData("1,2,3,4,5\r\n", new float[] { 1, 2, 3, 4 })]
    [InlineData(null, new float[] { 7, 7, 7, 7 })]
    public void Costs_come_in_the_order_of_the_points(string? costs, float[] expected)
    {
        // The 7 shows which places the loader left alone. Index i runs row by row over two points,
        // so 2 is [1, 0].
        for (var i = 0; i < 4; i++) Global.mWAY_WEIGHT_INFO[i / 2, i % 2] = 7;
        Assert.True(Read(TwoPoints, costs));
        Assert.Equal(expected, Enumerable.Range(0, 4).Select(static i => Global.mWAY_WEIGHT_INFO[i / 2, i % 2]));
        Assert.Equal((1.5f, 2, 3), (Global.mWAY_POINT_INFO[0, 0], Global.mWAY_POINT_INFO[0, 1], Global.mWAY_POINT_INFO[0, 2]));
    }
}
