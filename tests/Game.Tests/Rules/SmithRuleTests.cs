/*
 * Checks the stones taken, the stones kept and the silver for an upgrade, using two linked item
 * rows.
 */
using static Vantor.Game.Tests.TestTables;

namespace Vantor.Game.Tests;

public sealed class SmithRuleTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>Other companies have pieces of these levels, which go by other counts than their neighbours.</summary>
    [Theory]
    [InlineData(119, 122, 2, 2, 300_000)]
    [InlineData(143, 144, 3, 4, 0)]
    [InlineData(143, 145, 4, 4, 1_000_000)]
    [InlineData(147, 150, 1, 4, 1_000_000)]
    [InlineData(151, 154, 4, 4, 1_000_000)]
    public void An_upgrade_takes_what_the_next_piece_is_worth(int level, int next, int stones, int kept, int silver)
    {
        // Item 10 names item 11 as its next piece, and that one's level matters too: from 143,
        // level 144 takes 3 stones and no silver, 145 takes 4 and 1,000,000.
        Data.mITEM_INFO.Add(10, (ref row) => (row.mUpgradeLevel, row.mUpgradeIndex) = (level, 11));
        Data.mITEM_INFO.Add(11, (ref row) => row.mUpgradeLevel = next);
        Assert.Equal((stones, kept, silver), (Smith.StonesForUpgrade(10), Smith.StonesKeptForUpgrade(10), Smith.PriceOfUpgrade(10)));
    }
}
