/*
 * Runs the loading scene from its opening to the world or to the failure message, and looks at the
 * bar and the black cover in every frame. Open brings the scene up and returns its logic, and
 * Watch then steps the game until the current scene is the world. What was loaded is kept in
 * static data, so one test opens the scene twice to compare a full load with one that finds
 * everything there.
 */
namespace Vantor.Game.Tests;

/// <summary>Plays the way from the title into the world, of which there is only a stand-in.</summary>
public sealed class LoadingTests : IDisposable
{
    const string World = "M07_GAME_PLAY";

    readonly TestGame game = new();

    public LoadingTests() => S05_PATCH_LOGIC.LoadData();

    public void Dispose() => game.Dispose();

    S10_LOADING_LOGIC Open()
    {
        Scenes.Load("M06_LOADING");
        game.Step();
        return Scenes.Find<S10_LOADING_LOGIC>()!;
    }

    /// <summary>How full the bar was and how black the screen, frame by frame until the world opened.</summary>
    List<(float Bar, float Black)> Watch()
    {
        var bar = Scenes.Find("UI_LOAD_INFO_ROOT")!.GetBelow<ProgressBar>()!;
        var cover = Scenes.Find("BG_T_000")!.Get<Widget>()!;
        var way = new List<(float, float)>();
        // The condition is called while the game steps, so it doubles as the recorder. It adds
        // nothing once the world is current, and the last entry is thus the frame before. A hidden
        // cover counts as 0, whatever alpha it still has.
        game.StepUntil(() =>
        {
            if (Scenes.Current.Name == World) return true;
            way.Add((bar.Value, cover.Object.IsActive ? cover.Alpha : 0));
            return false;
        });
        return way;
    }

    [Fact]
    public void The_world_opens_behind_a_black_screen_when_everything_is_loaded()
    {
        Scenes.Define(SceneObject.NewTemplate(World));
        // The dictionary is static and may hold entries of an earlier test, which would spoil the
        // count below.
        S03_DATA_OBJECT.Dic_ActorAni.Clear();
        Global.mAUTO_MOVE_DEST_ZONE_NUMBER = 103;
        Global.mMY_OBJECT_INDEX = Global.mMY_UNIQUE_NUMEBR = 7;
        Global.PLAY_BGM_SOUND(-1, true);
        var loading = Open();
        game.Step();
        Assert.Equal((3, 6, 0, 0),
            (Global.mAUTO_MOVE_DEST_ZONE_NUMBER, Global.mPRESENT_SCENE_NUMBER, Global.mMY_OBJECT_INDEX, Global.mMY_UNIQUE_NUMEBR));
        Assert.False(Global.mBGM_SOUND.Get<SoundSource>()!.IsPlaying);
        Assert.Contains(Global.loadingTexture, loading.BgTextures);
        Assert.Same(Global.loadingTexture, loading.Bg!.Image);
        Assert.Contains(loading.LoadingLabel!.Text, Enumerable.Range(10326, 12).Select(VynStringTable.Get));

        var way = Watch();
        Assert.Equal((0, 1), way[0]);
        Assert.InRange(way.FindIndex(static frame => frame.Black == 0), 10, 12);      // a third of a second
        // Sorting changes nothing only if the bar never went back.
        Assert.Equal(way.Select(static frame => frame.Bar).Order(), way.Select(static frame => frame.Bar));
        Assert.Contains((0.8f, 0), way);
        Assert.Equal(1, way[^1].Bar);
        Assert.InRange(way[^1].Black, 0.85f, 1);                     // one frame before the world opens
        Assert.Equal(630, S03_DATA_OBJECT.Dic_ActorAni.Count);
        Assert.Equal(S03_DATA_OBJECT.ItemAtlasNames.Length, S03_DATA_OBJECT.Instance.ArrItemAtlas.Count(static atlas => atlas is not null));

        Open();
        Assert.InRange(Watch().Count, 20, 30);                       // both fades, and nothing to load between them
        // Each opening takes 100 off this number: 103 became 3, and the second one makes -97 of
        // it.
        Assert.Equal(-97, Global.mAUTO_MOVE_DEST_ZONE_NUMBER);
        Assert.Empty(game.Complaints);
    }

    [Fact]
    public void Without_a_world_a_message_leads_back_to_the_title()
    {
        var loading = Open();
        (loading.NextScene, loading.BgTextures) = ("M08_NOWHERE", []);           // no picture either
        game.StepUntil(static () => Scenes.Find("Failure")!.IsActive);
        Assert.Null(Global.loadingTexture);
        // The message has to wait for its button; without these frames a scene that left by itself
        // would pass unnoticed.
        game.Step(30);
        Assert.Equal("M06_LOADING", Scenes.Current.Name);
        game.Press(600003);                                          // "OK"
        Assert.Equal("M02_LOGIN", Scenes.Current.Name);
        Assert.Empty(game.Complaints);
    }
}
