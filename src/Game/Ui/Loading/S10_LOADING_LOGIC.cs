namespace Vantor.Game;

/// <summary>
/// Lies between the title and the world, and between two zones: a picture and a tip, while motions, icons and the play
/// scene are loaded.
/// </summary>
public sealed class S10_LOADING_LOGIC : Component
{
    const int Tribes = 3, Genders = 2, FirstTip = 10326, Tips = 12;
    const float SecondsOfFading = 1 / 3f;
    const float ShareOfMotions = 0.8f, ShareOfWorld = 0.15f;     // of the bar; the rest is the play scene's

    /// <summary>The numbers of people's motions on foot.</summary>
    internal static readonly int[] prevLoadAnimIndex = [.. Enumerable.Range(1, 101), .. Enumerable.Range(109, 4)];

    /// <summary>The scene that opens when everything is loaded.</summary>
    public string NextScene = "M07_GAME_PLAY";

    /// <summary>The pictures for the background, of which one is shown.</summary>
    public Texture[] BgTextures = [];

    public Picture? Bg;
    public Label? LoadingLabel;

    /// <summary>The black over everything, which fades.</summary>
    [Required] public Widget mBG_T_000 = null!;

    /// <summary>The object below which the bar stands.</summary>
    [Required] public SceneObject mUI_LOAD_INFO_ROOT = null!;

    /// <summary>The message that there is no way into the world.</summary>
    [Required] public SceneObject Failure = null!;

    ProgressBar? bar;

    protected override void Created()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        global.STOP_BGM_SOUND();
        global.mAUTO_MOVE_DEST_ZONE_NUMBER -= 100;               // who left for another zone added them
    }

    protected override void FirstRun()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        global.mPRESENT_SCENE_NUMBER = 6;
        global.mMY_OBJECT_INDEX = global.mMY_UNIQUE_NUMEBR = 0;
        global.mG_OBJECT_FOR_AVATAR.mAvatarName = "";
        bar = mUI_LOAD_INFO_ROOT.GetBelow<ProgressBar>();
        setBG();
        setDesc();
        StartRoutine(AsyncLoadScene(NextScene));
    }

    void setBG()
    {
        if (BgTextures.Length == 0) return;
        var picture = BgTextures[Chance.Whole(0, BgTextures.Length)];
        S01_GLOBAL_OBJECT.Instance.loadingTexture = picture;
        Bg?.Image = picture;
    }

    void setDesc() => LoadingLabel?.Text = VynStringTable.Get(FirstTip + Chance.Whole(0, Tips));

    IEnumerator<Wait> AsyncLoadScene(string tSceneName)
    {
        yield return Wait.Frame;                                 // the first time that the picture is drawn takes long
        yield return Wait.For(PROCESS_FOR_FADE_IN());
        yield return Wait.Frame;

        var world = AssetLoad.PrepareWorld(S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER);
        yield return Wait.For(LoadMotions(share => ShowProgress(ShareOfMotions * share)));
        setItemAtlas();
        while (world.Any(static part => !part.IsDone))           // nobody waits before a black screen
        {
            ShowProgress(ShareOfMotions + ShareOfWorld * world.Min(static part => part.Progress));
            yield return Wait.Frame;
        }

        var load = Scenes.LoadInBackground(tSceneName);
        yield return Wait.Frame;
        yield return Wait.For(PROCESS_FOR_FADE_OUT(load));
        if (load.HasFailed)
        {
            mBG_T_000.Object.Hide();
            Failure.Show();
            yield break;
        }
        mBG_T_000.Alpha = 1;
        load.IsActivationAllowed = true;
    }

    IEnumerator<Wait> PROCESS_FOR_FADE_IN()
    {
        for (var time = 0f; time < SecondsOfFading; time += Clock.FrameTime)
        {
            mBG_T_000.Alpha = 1 - time / SecondsOfFading;
            yield return Wait.Frame;
        }
        mBG_T_000.Object.Hide();
    }

    /// <summary>Ends when the screen is black and the next scene is there, or has failed.</summary>
    IEnumerator<Wait> PROCESS_FOR_FADE_OUT(SceneLoad load)
    {
        mBG_T_000.Object.Show();
        for (var time = 0f; time < SecondsOfFading || load.Progress < SceneLoad.Ready; time += Clock.FrameTime)
        {
            mBG_T_000.Alpha = MathF.Min(time / SecondsOfFading, 1);
            ShowProgress(1 - (1 - ShareOfMotions - ShareOfWorld) * (1 - load.Progress / SceneLoad.Ready));
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Loads the motions of all tribes and genders; on later visits they are there. Other threads read them, so that the bar keeps
    /// moving.
    /// </summary>
    /// <param name="advance">Gets the share that is done.</param>
    internal static IEnumerator<Wait> LoadMotions(Action<float> advance)
    {
        const int together = 35;                                 // take about 0.03 seconds, a frame
        var (done, all) = (0, Tribes * Genders * prevLoadAnimIndex.Length);
        for (var tribe = 1; tribe <= Tribes; tribe++)
            for (var gender = 1; gender <= Genders; gender++)
                foreach (var motions in prevLoadAnimIndex.Chunk(together))
                {
                    var missing = Array.FindAll(motions, motion => !IsLoaded(tribe, gender, motion));
                    if (missing.Length > 0 && AssetLoad.PrepareCharacterAnimations(tribe, gender, missing) is { } reading)
                        yield return Wait.For(reading);
                    foreach (var motion in missing) S03_DATA_OBJECT.GET_CHARACTER_ANIM_CLIP(tribe, gender, motion, 0, 0);
                    done += motions.Length;
                    advance((float)done / all);
                }
    }

    static bool IsLoaded(int tribe, int gender, int motion) =>
        S03_DATA_OBJECT.Dic_ActorAni.ContainsKey(S03_DATA_OBJECT.GET_CHARACTER_ANIM_KEY(tribe, gender, motion, 0, 0));

    public static void setItemAtlas() =>
        S03_DATA_OBJECT.Instance.ArrItemAtlas = Array.ConvertAll(S03_DATA_OBJECT.ItemAtlasNames, AssetLoad.LoadUIAtlas);

    void ShowProgress(float share) => bar?.Value = share;

    public void ReturnToTitle() => Scenes.Load("M02_LOGIN");
}
