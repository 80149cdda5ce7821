namespace Vantor.Game.Tests;

public sealed class SoundTests : IDisposable
{
    const int Bow = 3;

    readonly TestSound output = new();
    readonly TestHost host;

    public SoundTests()
    {
        host = new(sound: output);
        // Making it also sets the Instance that Options reads, so it must come before a test plays
        // or switches anything.
        _ = new OptionData();                                        // everything is on
    }

    public void Dispose() => host.Dispose();

    static Options Options => OptionData.Instance.OptionSetting;

    /// <summary>Bundles with sounds of a second.</summary>
    static void Offer(params string[] assets)
    {
        // What was offered before is removed, so a case can only find the clip it names, and a
        // wrong name stays silent.
        Global.New_AssetBundles.Clear();
        // Sounds are grouped by the part before the slash, because a bundle is opened once with
        // its whole content: "bgm/Z_001" becomes Z_001.ogg in bgm.
        foreach (var bundle in assets.Select(static path => path.Split('/')).GroupBy(static path => path[0]))
            Global.New_AssetBundles[bundle.Key] =
                Bundle.Open(bundle.Key, TestBundle.Pack([.. bundle.Select(static path => (path[1] + ".ogg", TestSound.File(1)))]));
    }

    /// <summary>The player's character stands there and hears.</summary>
    static void ListenAt(float x, float y, float z)
    {
        var listener = new SceneObject("listener").Add<PlayerActor>();
        // The place that counts for hearing is the one in the action info, not the position of the
        // scene object.
        listener.AvatarInfo.mG_ACTION_INFO.mCoord_1 = [x, y, z];
        new SceneObject("world").Add<InGameManager>().Players[0] = listener;
    }

    [Fact]
    public void Every_sound_has_its_clip()
    {
        ListenAt(0, 0, 0);
        var rider = new G_OBJECT_FOR_AVATAR { mTribe = [2, 0], mWeapon = Bow };
        // Differs from the rider only in the skill in progress, which is enough to turn motion 124
        // into clip 128.
        var striker = rider with { mG_ACTION_INFO = new() { mSkillIndex = S03_DATA_OBJECT.Instance.GetAttack09SkillIndex(2, Bow) } };
        (string Asset, Action Play)[] cases =
        [
            ("bgm/TITLE", () => Global.PLAY_BGM_SOUND(-1, false)),
            ("bgm/Z_001", () => Global.PLAY_BGM_SOUND(1, false)),
            ("extrasound/E_089", () => Global.PLAY_UI_EFFECT_SOUND(89)),
            ("c_002_001_sound/C_002_001_070", () => Global.PLAY_UI_CHARACTER_MOTION_SOUND(2, 1, 70)),
            ("c_002_001_sound/C_002_001_096", () => Global.PLAY_3D_CHARACTER_MOTION_SOUND(default, 2, 1, 96, striker)),
            ("c_002_001_sound/C_002_001_124", () => Global.PLAY_3D_CHARACTER_MOTION_SOUND(default, 2, 1, 124, rider)),
            ("c_002_001_sound/C_002_001_128", () => Global.PLAY_3D_CHARACTER_MOTION_SOUND(default, 2, 1, 124, striker)),
            ("n007/N_007_002", () => Global.PLAY_3D_NPC_MOTION_SOUND(default, 7, 9)),
            ("m012/M_012_743", () => Global.PLAY_3D_MONSTER_MOTION_SOUND(default, 12, 743)),
            ("m012/M_012_745_01", () => Global.PLAY_3D_MONSTER_MOTION_SOUND(default, 12, 745)),
            ("hitsound/H_001_002_003_004", () => Global.PLAY_3D_CHARACTER_HIT_SOUND(default, 1, 2, 3, 4)),
        ];
        foreach (var (asset, play) in cases)
        {
            Offer(asset);
            play();
            Assert.Equal($"play {asset.Split('/')[1]} at 1", output.Read());
            // Lets the sound of one second end, so that it does not run into the next case.
            host.Step(31);
        }
    }

    [Fact]
    public void Blows_and_events_sound_now_one_way_now_another()
    {
        ListenAt(0, 0, 0);
        Offer("c_001_000_sound/C_001_000_095_1", "c_001_000_sound/C_001_000_095_2", "bgm/EVENT_001", "bgm/EVENT_002",
            "bgm/EVENT_003", "bgm/EVENT_004");
        var heard = new HashSet<string>();
        // Six different texts are wanted, two blows and four pieces of music. If the choice is
        // even, fifty rounds miss one about twice in a million runs.
        for (var i = 0; i < 50; i++)
        {
            Global.PLAY_3D_CHARACTER_MOTION_SOUND(default, 1, 0, 95, default);
            heard.Add(output.Read());
            Global.PLAY_EVENT_BGM_SOUND();
            // The music repeats for ever, so from the second round on a stop comes before the new
            // start.
            heard.Add(output.Read().Replace("stop, ", ""));
            host.Step(31);
        }
        Assert.Equal(6, heard.Count);
        Assert.Contains("play EVENT_004 at 1 for ever", heard);
    }

    [Fact]
    public void A_sound_without_a_free_source_is_left_out()
    {
        Offer("extrasound/E_003");
        // There are five sources, numbered 0 to 4, and the sixth request gets -1.
        Assert.Equal([0, 1, 2, 3, 4, -1], Enumerable.Range(0, 6).Select(static _ => Global.PLAY_UI_EFFECT_SOUND2(3)));
        // Numbers outside the range are ignored, so a caller may hand back the -1 of a refused
        // sound.
        Global.STOP_UI_EFFECT_SOUND2(-1);
        Global.STOP_UI_EFFECT_SOUND2(5);
        Global.STOP_UI_EFFECT_SOUND2(2);
        Assert.Equal(2, Global.PLAY_UI_EFFECT_SOUND2(999));          // no such clip: the source stays free
        Assert.Equal(2, Global.PLAY_UI_EFFECT_SOUND2(3));

        host.Step(31);
        output.Read();
        Options.SetEnableEffectSound(false);
        Assert.Equal(-1, Global.PLAY_UI_EFFECT_SOUND2(3));
        Assert.Equal("", output.Read());
    }

    [Theory]
    [InlineData(0, "play M_001_002 at 1")]
    [InlineData(15, "play M_001_002 at 0.5")]
    [InlineData(30, "play M_001_002 at 0")]
    [InlineData(30.01f, "")]
    [InlineData(float.NaN, "")]
    public void Sounds_fade_with_the_way_to_the_character(float distance, string heard)
    {
        // Away from the origin, so that the distance is tested and not the bare position. Loudness
        // falls evenly over 30: at 15 it is 0.5, at 30 it still plays, at 0. NaN fails every
        // comparison, so the test for range must ask for "within", not "beyond".
        ListenAt(100, 7, -50);
        Offer("m001/M_001_002");
        Global.PLAY_3D_MONSTER_MOTION_SOUND(new(100, 7, -50 + distance), 1, 2);
        Assert.Equal(heard, output.Read());
    }

    [Fact]
    public void A_river_is_heard_along_its_course_while_sounds_are_on()
    {
        // The nearest spot is over 42 away, but the line between the first two only 15, so the
        // course counts and not its corners. Half the reach gives 0.25, less than the 0.5 of a
        // monster at that distance, and the height of 5 is left out.
        ListenAt(40, 5, 15);
        Offer("extrasound/Place River");
        var river = new SceneObject("river");
        foreach (var spot in new Vector3[] { new(0, 0, 0), new(100, 0, 0), new(100, 0, 900) })
            new SceneObject("spot") { Position = spot }.SetParent(river);
        (river.Add<PlaceSound>().Sound, river.Get<PlaceSound>()!.Reach) = ("River", 30);
        host.Step(60);
        Assert.Equal("play Place River at 0.25 for ever", output.Read());

        // Now 31 from the course and out of reach, so it stops. The next place lies on the second
        // stretch and gives full loudness.
        InGameManager.Instance!.Players[0]!.AvatarInfo.mG_ACTION_INFO.mCoord_1 = [40, 5, 31];
        host.Step(10);
        InGameManager.Instance.Players[0]!.AvatarInfo.mG_ACTION_INFO.mCoord_1 = [100, 5, 450];
        host.Step(10);
        Options.SetEnableEffectSound(false);
        host.Step(10);
        Assert.Equal("stop, play Place River at 1 for ever, stop", output.Read());
    }

    [Fact]
    public void A_zone_without_music_of_its_own_has_the_common_one()
    {
        Offer("bgm/Z_007", "bgm/Z_050");
        Global.mZONE_DATA.mBGMIndex = 7;
        UtilitySetting.SetBGM(true);
        UtilitySetting.SetBGM(false);
        // Index 0 means no music of its own, and Z_050 takes its place.
        Global.mZONE_DATA.mBGMIndex = 0;
        UtilitySetting.SetBGM(true);
        Assert.Equal("play Z_007 at 1 for ever, stop, play Z_050 at 1 for ever", output.Read());
    }

    [Fact]
    public void Music_that_is_switched_off_still_ends_what_played()
    {
        Offer("bgm/Z_001", "bgm/Z_002");
        Global.PLAY_BGM_SOUND(1, true);
        Options.SetEnableBgmSound(false);
        // Switched off, the call still stops Z_001 and puts the new clip into the source, but does
        // not start it.
        Global.PLAY_BGM_SOUND(2, true);
        Assert.Equal("play Z_001 at 1 for ever, stop", output.Read());
        Assert.Equal("Z_002", Global.mBGM_SOUND.Get<SoundSource>()!.Clip!.Name);
    }
}
