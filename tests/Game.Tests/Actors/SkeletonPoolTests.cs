/*
 * Sets up the pools with InGameObjPool.ExplicitInit, then spawns six skeletons and checks bone,
 * clips and playback.
 */
namespace Vantor.Game.Tests;

public sealed class SkeletonPoolTests
{
    [Fact]
    public void Skeletons_of_all_peoples_wait_with_their_motions()
    {
        using var game = new TestGame();
        InGameObjPool.ExplicitInit();
        for (var people = 0; people < 6; people++)
        {
            // The numbers are 1001, 1002, 2001, 2002, 3001 and 3002; people 3 gives 2002.
            var skeleton = VynObjectPool.SpawnObject((people / 2 + 1) * 1000 + people % 2 + 1)!.Object;
            var player = skeleton.Get<ClipPlayer>()!;
            Assert.NotNull(skeleton.Find("Bip01"));
            Assert.Equal(105, player.Clips.Count);
            player.Play("A_002");
            Assert.True(player.IsPlaying("A_002"));
        }
        Assert.Empty(game.Complaints);
    }
}
