namespace Vantor.Game.Tests;

/// <summary>The shortest way over way points.</summary>
public sealed class WaySearchTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Points lie on a line and are named by their numbers; no ground lies below them, so nobody leaves their legs.</summary>
    [Theory]
    [InlineData("0-1 5, 1-2 5, 0-2 11", 0, 2, "1 2")]
    [InlineData("0-1 5, 1-2 5, 0-2 9", 0, 2, "2")]
    [InlineData("0-1 5.9, 1-2 5.9, 0-2 10", 0, 2, "2")]                      // in whole metres both are as long
    [InlineData("0-1 5, 1-3 5, 0-2 5, 2-3 5", 0, 3, "1 3")]                  // of equal ways that over the lower number
    [InlineData("0-1 5, 2-3 5", 0, 3, null)]
    [InlineData("0-1 5, 1-2 -9, 2-3 5", 0, 3, "1 2 3")]                      // damaged costs lead nobody round in circles
    [InlineData("0-1 5", 1, 1, "")]
    [InlineData("0-1 5", 0, 7, null)]                                        // 7 is no way point
    public void It_is_found(string legs, int start, int goal, string? way)
    {
        const int count = 4;
        var global = S01_GLOBAL_OBJECT.Instance;
        global.mWAY_POINT_INFO_NUM = count;
        for (var i = 0; i < count; i++)
        {
            global.mWAY_POINT_INFO[i, 0] = i;
            for (var j = 0; j < count; j++) global.mWAY_WEIGHT_INFO[i, j] = i == j ? 0 : 1_000_000;
        }
        foreach (var leg in legs.Split(", "))
        {
            var (from, to) = (leg[0] - '0', leg[2] - '0');
            global.mWAY_WEIGHT_INFO[from, to] = global.mWAY_WEIGHT_INFO[to, from] = float.Parse(leg[4..]);
        }
        var found = WaySearch.Find(new(start, 0, 0), new(goal, 0, 0));
        Assert.Equal(way, found is null ? null : string.Join(' ', found.Select(static point => point.X)));
        Assert.Equal(count, global.mWAY_POINT_INFO_NUM);                      // what was added for the search is gone
    }
}
