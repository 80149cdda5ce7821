/*
 * Measures two interfaces in two runtimes, one after the other. The first is the game's own screen
 * over the world, whose cost is the difference to frames measured before it was loaded. The second
 * is built here from bare panels, sprites and labels, and is measured at rest, with equal texts
 * written again, and with moving name plates. Build fills the two label lists that the measured
 * actions then change, so it must run first. In the second part each frame also walks the batches
 * as a window would, without drawing them.
 */
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>
/// What the screen over the world costs each frame, at rest and in a fight; and what a full screen costs: 3,000 widgets in 40
/// panels, 300 of them labels whose text the game writes each frame and 300 name plates.
/// </summary>
public sealed class HudBenchmark : Benchmark
{
    const int PanelCount = 40, WidgetCount = 3000, PlateCount = 300;

    readonly List<Label> labels = [], names = [];
    Atlas atlas = null!;

    public override void Run()
    {
        // The fight has a runtime of its own, which is disposed before the next one starts.
        MeasureFight();
        using var runtime = StartRuntime();
        Build();
        runtime.Frame(draw: Draw);
        // Copies, so that the texts are equal but not the same objects; setting them has to
        // compare characters and cannot stop at the reference.
        var texts = labels.Select(label => new string(label.Text)).ToList();
        var turn = 0;

        Action still = () => runtime.Frame(draw: Draw);
        Action equal = () =>
        {
            for (var i = 0; i < labels.Count; i++) labels[i].Text = texts[i];
            runtime.Frame(draw: Draw);
        };
        // The label's parent is its plate, so the sprite moves along. For plate 25 in turn 1 the
        // place is (-299, -260, 26). The colour flips with each turn, because the sum of turn and
        // number changes between even and odd.
        Action moving = () =>
        {
            turn++;
            for (var i = 0; i < names.Count; i++)
            {
                names[i].Object.Parent!.LocalPosition = new(i % 20 * 60 - 600 + turn % 50, i / 20 * 40 - 300, i + turn % 7);
                names[i].Color = (turn + i) % 2 == 0 ? Color.White : new(1, 0.8f, 0.2f);
            }
            runtime.Frame(draw: Draw);
        };
        // These two take turns because their ratio is printed, and noise would spoil it if they
        // ran one after the other.
        var calm = MeasureInTurns(1000, still, equal);
        var busy = Measure(moving);

        Print("frame without a change", calm[0].Microseconds, "µs");
        Print("frame with 300 equal texts", calm[1].Microseconds, "µs");
        Print("frame with 300 moving name plates", busy.Microseconds, "µs");
        Print("equal texts to no change", calm[1].Microseconds / calm[0].Microseconds, "times");
        Print("bytes without a change", calm[0].Bytes, "B");
        Print("bytes with equal texts", calm[1].Bytes, "B");
        Print("bytes with moving name plates", busy.Bytes, "B");
    }

    static void MeasureFight()
    {
        using var runtime = StartRuntime();
        S05_PATCH_LOGIC.LoadData();
        new SceneObject("screens").Add<UIController>();
        var own = new SceneObject("player").Add<PlayerActor>();
        ref var avatar = ref own.AvatarInfo;
        avatar.Initialize();
        (avatar.mTribe[0], avatar.mWeapon, avatar.mGender, avatar.mLevel, avatar.mLifeInfo[0], avatar.mManaInfo[0]) = (1, 1, 1, 30, 1000, 1000);
        new SceneObject("World").Add<InGameManager>().Players[0] = own;
        // Must be measured before the screen is loaded: it is the baseline that the figures below
        // are reduced by.
        var without = Measure(() => runtime.Frame(draw: static () => { }));
        var hud = AssetLoad.CreateUIPrefabLoad("InGameMainUIFourth")?.Get<UIInGame>() ?? throw new FileNotFoundException("Build the content first");
        VynGlue.AttachChild(hud.Object, UIController.Instance!.Object);
        hud.Initialize();
        runtime.Frame(draw: static () => { });
        var turn = 0;
        // Both runs use the same screen, so the one at rest follows a frame in which the fight has
        // changed something.
        var costs = MeasureInTurns(300, () => runtime.Frame(draw: static () => { }), () =>
        {
            turn++;
            // The values differ in each turn, so the bars never get the same number twice running:
            // life goes from 999 back to 0, mana from 899.
            hud.UICharacterInfo!.SetHP(turn % 1000, 1000, turn % 1000);
            hud.UICharacterInfo.SetMP(turn % 900, 1000, turn % 900);
            // A skill is used only in every tenth turn, so the median tells mostly of turns
            // without one.
            if (turn % 10 == 0) hud.UISkillBtns!.ACT_SKILL_UI(UtilitySetting.CurrentAvatar.mSkillHotkeyInfo[0]);
            runtime.Frame(draw: static () => { });
        });
        Print("screen over the world at rest", costs[0].Microseconds - without.Microseconds, "µs");
        Print("screen over the world in a fight", costs[1].Microseconds - without.Microseconds, "µs");
        Print("bytes at rest", costs[0].Bytes - without.Bytes, "B");
    }

    void Build()
    {
        atlas = SceneObject.NewTemplate("Atlas").Add<Atlas>();
        atlas.Texture = new(64, 64);
        // The plate has borders of 8 in a square of 64, which the sprites need for their bordered
        // form.
        atlas.Sprites.Add(new() { Name = "Plate", Width = 64, Height = 64, Left = 8, Right = 8, Top = 8, Bottom = 8 });

        // The scale makes the screen's logical height two units of the world, so places below the
        // root can be given in logical pixels.
        var root = new SceneObject("Interface") { Position = new(0, 10_000, 0), LocalScale = new(2f / Application.LogicalHeight) };
        var camera = Child(root, "CAMERA").Add<Camera>();
        (camera.IsOrthographic, camera.Near, camera.Far, camera.Layers) = (true, -10, 100, 1 << SceneLayer.Interface);

        var plates = Panel(root, 0);
        for (var i = 0; i < PlateCount; i++)
        {
            var plate = Child(plates, "Plate");
            AddSprite(plate, 0);
            names.Add(AddLabel(plate, $"Hero {i}"));
        }
        // Each plate counts as two widgets, a sprite and a label, and panel 0 holds them all. The
        // other 39 share the remaining 2,400, rounded down to 61 each.
        var inPanel = (WidgetCount - 2 * PlateCount) / (PanelCount - 1);
        for (var i = 1; i < PanelCount; i++)
        {
            var panel = Panel(root, i);
            for (var j = 0; j < inPanel; j++)
            {
                // Every sixth widget is a label until there are 300. A panel of 61 gets 11, so the
                // 28th adds the last three, and later panels hold sprites only.
                if (j % 6 == 0 && labels.Count < 300) labels.Add(AddLabel(panel, $"{i * j:n0}"));
                else AddSprite(panel, j % 3);
            }
        }
    }

    static SceneObject Panel(SceneObject root, int depth)
    {
        var panel = Child(root, "Panel").Add<Panel>();
        panel.Depth = depth;
        return panel.Object;
    }

    static SceneObject Child(SceneObject parent, string name)
    {
        var child = new SceneObject(name) { Layer = SceneLayer.Interface };
        // Keeping the local placement lets the child take on the root's small scale; otherwise it
        // would keep its size in the world.
        child.SetParent(parent, keepWorldPlacement: false);
        return child;
    }

    void AddSprite(SceneObject parent, int depth)
    {
        var sprite = Child(parent, "Sprite").Add<Sprite>();
        (sprite.Atlas, sprite.SpriteName, sprite.Form, sprite.Depth) = (atlas, "Plate", SpriteForm.Bordered, depth);
    }

    static Label AddLabel(SceneObject parent, string text)
    {
        var label = Child(parent, "Label").Add<Label>();
        (label.Text, label.Depth) = (text, 3);
        return label;
    }

    /// <summary>What the window asks of the interface each frame.</summary>
    static void Draw()
    {
        var camera = Camera.Of(SceneLayer.Interface)!;
        Panel? current = null;
        foreach (var batch in Panels.Batches)
        {
            // The view is set only when the panel differs from the previous batch's, so
            // neighbouring batches of one panel share it.
            if (batch.Panel != current) (current = batch.Panel).ViewFrom(camera);
        }
    }
}
