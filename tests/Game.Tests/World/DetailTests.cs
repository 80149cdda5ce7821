/*
 * Models with several levels of detail are checked for which look they show, and for when the
 * distance to the camera changes it. The first test sets levels by hand on VynActorLOD. The others
 * let VynAutomaticLOD choose while the host steps, which it does only after EnterWorld has
 * provided a manager with a camera. PrevLODLevel, the level last set, is what they read back.
 */
namespace Vantor.Game.Tests;

public sealed class DetailTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A level outside the list goes to its nearest end: 5 of three replacements shows number 2,
    /// and -2 the model itself. Replacement 0 is never switched on, as the model's own renderer
    /// stands for it.
    /// </summary>
    [Theory]                                        // which of the replacements is seen; 0 is the model itself
    [InlineData(0, 1, 0)]
    [InlineData(1, 3, 0)]
    [InlineData(3, 1, 1)]
    [InlineData(3, 5, 2)]
    [InlineData(3, -2, 0)]
    public void A_level_shows_one_look_of_a_model_and_reaches_its_parts(int replacements, int level, int seen)
    {
        var whole = NewModel<VynActorLOD>(replacements);
        var part = NewModel<VynActorLOD>(replacements: 6);
        whole.ChildLODs.Add(part);
        whole.SetLOD(level);

        Assert.Equal(seen == 0, whole.ThisRenderer!.IsEnabled);
        for (var i = 0; i < replacements; i++) Assert.Equal(i == seen && i > 0, whole.LODObjs[i]!.IsActive);
        // Parts receive the level as it was asked for, not as the whole has limited it, since they
        // may have more replacements.
        Assert.Equal(level, part.PrevLODLevel);

        // Switched on by hand, so that a repeated SetLOD that did any work would switch it off
        // again in the rows with another look.
        whole.ThisRenderer.IsEnabled = true;
        whole.SetLOD(level);
        Assert.True(whole.ThisRenderer.IsEnabled);                          // the same level again changes nothing
        whole.IsEnabled = false;
        whole.IsEnabled = true;
        whole.SetLOD(level);
        Assert.Equal(seen == 0, whole.ThisRenderer.IsEnabled);              // until the component comes back
    }

    /// <summary>
    /// An edge counts only once it is passed by some margin: at 20.5 both level 0 and level 1 stay,
    /// and 41.5 is enough to go from 1 to 2. From level 0, 40.5 leads to 1, because only the first
    /// edge is clearly behind.
    /// </summary>
    [Theory]
    [InlineData(0, 19, 0)]
    [InlineData(0, 20.5f, 0)]
    [InlineData(1, 20.5f, 1)]
    [InlineData(0, 30, 1)]
    [InlineData(0, 40.5f, 1)]
    [InlineData(1, 40.5f, 1)]
    [InlineData(2, 40.5f, 2)]
    [InlineData(1, 41.5f, 2)]
    [InlineData(2, 3, 0)]
    public void Distance_decides_and_the_edge_leaves_things_as_they_are(int before, float distance, int level)
    {
        var model = NewModel<VynAutomaticLOD>(replacements: 3);
        model.LODDist = [20, 40];
        model.SetLOD(before);
        // EnterWorld leaves its camera in the origin, so z is the distance.
        model.Object.LocalPosition = new(0, 0, distance);
        host.Step(16);
        Assert.Equal(before, model.PrevLODLevel);                           // nobody looks outside of the world

        EnterWorld();
        host.Step(16);
        Assert.Equal(level, model.PrevLODLevel);
    }

    [Fact]
    public void Models_take_turns_of_four_in_a_frame()
    {
        EnterWorld();
        var models = new List<VynAutomaticLOD>();
        for (var i = 0; i < 60; i++)
        {
            models.Add(NewModel<VynAutomaticLOD>(replacements: 2));
            models[i].LODDist = [20];
            models[i].Object.LocalPosition = new(0, 0, 30);
        }
        host.Step();                                                        // components begin in the frame after their birth
        for (var frame = 1; frame <= 15; frame++)
        {
            host.Step();
            // Sixty models at four a frame need 15 frames. One turn more or less is allowed, as
            // the order within the round is not fixed here.
            Assert.InRange(models.Count(static model => model.PrevLODLevel == 1), frame * 4 - 4, frame * 4 + 4);
        }
        Assert.All(models, static model => Assert.Equal(1, model.PrevLODLevel));
    }

    static T NewModel<T>(int replacements) where T : DetailLevels<T>, new()
    {
        var model = new SceneObject("model");
        var levels = model.Add<T>();
        levels.ThisRenderer = model.Add<MeshRenderer>();
        for (var i = 0; i < replacements; i++) levels.LODObjs.Add(new SceneObject($"replacement {i}"));
        return levels;
    }

    static void EnterWorld()
    {
        var camera = new SceneObject("camera").Add<S12_CAMERA_OBJECT>();
        camera.IsEnabled = false;                                           // or it would look for a place of its own
        new SceneObject("world").Add<InGameManager>().MainCamObj = camera;
    }
}
