/*
 * Builds the game's main screen around one player and measures frames with no new chat lines, with
 * 10 and with 1,000. The calm frame is subtracted from the others, which leaves the cost of the
 * lines alone. Everything runs on one chat, so each measurement starts from the lines that the
 * earlier ones left there.
 */
using System.Globalization;
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>What a flood of lines costs the chat: 1,000 of them in one frame, and then ten in each.</summary>
public sealed class ChatBenchmark : Benchmark
{
    const int Flood = 1000, Stream = 10;

    static readonly int[] channels = [ChatType.Normal, ChatType.Whisper, ChatType.Party, ChatType.Guild, ChatType.Traders, ChatType.Tribe,
        ChatType.Alliance];

    public override void Run()
    {
        using var runtime = StartRuntime();
        S05_PATCH_LOGIC.LoadData();
        new SceneObject("screens").Add<UIController>();
        var own = new SceneObject("player").Add<PlayerActor>();
        own.AvatarInfo.Initialize();
        new SceneObject("World").Add<InGameManager>().Players[0] = own;
        var hud = AssetLoad.CreateUIPrefabLoad("InGameMainUIFourth")?.Get<UIInGame>() ?? throw new FileNotFoundException("Build the content first");
        VynGlue.AttachChild(hud.Object, UIController.Instance!.Object);
        hud.Initialize();
        var (chat, line) = (hud.UIIngameChat!, 0);
        void Hear(int lines)
        {
            for (var i = 0; i < lines; i++, line++)
                chat.ReceieveChat(channels[line % channels.Length], "Jindallae",
                    string.Create(CultureInfo.InvariantCulture, $"Does anybody have {line} scrolls of return to spare? I am far from home."));
        }
        // A flood comes before the calm measurement, so that the baseline is a chat that has
        // already received lines.
        Hear(Flood);
        runtime.Frame();

        var calm = Measure(() => runtime.Frame());
        var stream = Measure(() => { Hear(Stream); runtime.Frame(); });
        var flood = Measure(() => { Hear(Flood); runtime.Frame(); }, 100);
        Print($"{Stream} lines in each frame", stream.Microseconds - calm.Microseconds, "µs");
        Print($"{Flood} lines in one frame", flood.Microseconds - calm.Microseconds, "µs");
        // This comes after the other measurements, so that they run before the click. The calm
        // figure is from before it too, so the last result includes whatever the open window costs
        // by itself.
        chat.OnClickChatDetaile();
        runtime.Frame();
        var open = Measure(() => { Hear(Flood); runtime.Frame(); }, 100);
        Print("the same while the window is open", open.Microseconds - calm.Microseconds, "µs");
    }
}
