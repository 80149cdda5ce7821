using System.Globalization;

namespace Vantor.Game;

/// <summary>Presses buttons one after the other, as soon as each is there, so that a picture can show what lies behind them.</summary>
public sealed class Presses : Component
{
    const int Finger = 90;

    /// <summary>Name of a picture that the window shall take next; the window then forgets it.</summary>
    public static string? Picture;

    /// <summary>Seconds for which a button is looked for, and which whatever lies behind it takes to open.</summary>
    const float Patience = 10, Pause = 0.4f;

    /// <param name="words">
    /// What stands on the buttons, separated by commas; a button with a picture alone is called by its name, as are people of the town and
    /// skills. "Wait 3" and "Hold S 0.4" let so many seconds pass, the latter with a key held down, and "Wheel 2" turns the mouse's wheel
    /// by so many steps. "Type Baram" writes into the field that was touched last, "Say //heal" into the chat. "Picture bag" takes one on the
    /// way, which lies beside the last one.
    /// </param>
    public static void Begin(string words)
    {
        var hand = new SceneObject("Presses");
        hand.KeepAcrossScenes();
        var presses = hand.Add<Presses>();
        presses.StartRoutine(presses.Press(words.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)));
    }

    static NPCActor? Find(string name) =>
        Array.Find(InGameManager.Instance?.Npcs ?? [],
            one => one is { mValidState: true } && S03_DATA_OBJECT.Instance.GET_NAME_WITH_NPC_DATA(one.NpcInfo.mIndex) == name);

    /// <summary>Touches somebody of the town, near whom the character has to stand: "//go 37 13".</summary>
    static bool Meet(string name)
    {
        const float reach = 5;
        if (Find(name) is not { } person || InGameManager.Instance!.Players[0] is not { mValidState: true } own) return false;
        if (Vector3.Distance(person.GetCoord1(), own.GetCoord1()) > reach) return false;
        InGameManager.Instance.SetPickingTarget(ObjectSort.Npc, person.Object);
        return true;
    }

    /// <summary>Performs a skill of the character, as its button would.</summary>
    /// <returns>Whether it has begun: the character may have to end something else first, or to run to its target.</returns>
    static bool Perform(string name)
    {
        if (InGameManager.Instance is not { } world || world.Players[0] is not { mValidState: true } own) return false;
        for (var row = 0; row < UtilitySetting.CurrentAvatar.mSkillInfo.GetLength(0); row++)
        {
            var skill = UtilitySetting.CurrentAvatar.mSkillInfo[row, 0];
            if (skill == 0 || S03_DATA_OBJECT.Instance.GET_NAME_WITH_SKILL_DATA(skill).Replace('’', '\'') != name) continue;
            if (own.ActionInfo.mIndex == own.GetSkillMotionIndex(skill)) return true;
            world.On_ACTIVE_SKILL(skill);
        }
        return false;
    }

    /// <summary>
    /// Looks from elsewhere, as a player does who turns the view and draws near: "Look 150 5 3" from so many degrees aside and above, and
    /// metres away. A fourth number is the degrees that the lens of a portrait sees.
    /// </summary>
    static bool Look(string word)
    {
        if (word.Split(' ') is not ["Look", var aside, var above, var away, .. var lens]
            || InGameManager.Instance?.MainCamObj is not { } view) return false;
        if (Number(aside) is not { } turn || Number(above) is not { } height || Number(away) is not { } metres) return false;
        view._angle = new(view._angle.X + turn, height);
        view.distance = Math.Clamp(metres, view.minDistance, view.maxDistance);
        if (lens is [var degrees] && Number(degrees) is > 1 and < 90 and var seen) view.Portray(seen);
        return true;
    }

    /// <summary>Lets the character run by itself from place to place, as to a quest, while whatever comes next goes on: "Run 5 86 0 45".</summary>
    bool Run(string word)
    {
        if (word.Split(' ') is not ["Run", .. var numbers] || InGameManager.Instance?.Players[0] is not { mValidState: true } own) return false;
        var way = numbers.Chunk(2).Select(pair => new Vector3(Number(pair[0]) ?? 0, own.GetCoord1().Y, Number(pair[^1]) ?? 0)).ToList();
        if (way.Count == 0) return false;
        StartRoutine(Run(way));
        return true;
    }

    static IEnumerator<Wait> Run(List<Vector3> way)
    {
        const int toPlace = 2;
        const float planning = 0.2f;
        var global = S01_GLOBAL_OBJECT.Instance;
        global.SET_AUTO_MOVE_INFO(true, toPlace, global.mZONE_NUMBER, 0, way[0].X, way[0].Y, way[0].Z);
        yield return Wait.Seconds(planning);
        global.mAUTO_MOVE_POINTS = way[1..];
        way[^1].CopyTo(global.mAUTO_MOVE_DEST_COORD_INFO);
    }

    /// <summary>
    /// Turns the view as a finger does, while whatever comes next goes on: "Turn 30 -5 4 2" by so many degrees aside and up, to so many
    /// metres, in so many seconds. The next turn waits for its end.
    /// </summary>
    bool Turn(string word)
    {
        if (word.Split(' ') is not ["Turn", var aside, var above, var away, var time]
            || InGameManager.Instance?.MainCamObj is not { } view) return false;
        if (Number(aside) is not { } turn || Number(above) is not { } rise || Number(away) is not { } metres
            || Number(time) is not { } seconds) return false;
        turns.Enqueue((new(turn, rise), metres, seconds));
        if (turns.Count == 1) StartRoutine(Turn(view));
        return true;
    }

    readonly Queue<(Vector2 Way, float Distance, float Seconds)> turns = [];

    IEnumerator<Wait> Turn(S12_CAMERA_OBJECT view)
    {
        while (turns.TryPeek(out var turn))
        {
            var (from, away, begin, done) = (view._angle, view.distance, Clock.Time, 0f);
            while (done < 1)
            {
                yield return Wait.Frame;
                done = Math.Min((float)(Clock.Time - begin) / Math.Max(turn.Seconds, 0.01f), 1);
                var soft = done * done * (3 - 2 * done);
                view._angle = from + turn.Way * soft;
                view.distance = Math.Clamp(Geometry.Lerp(away, turn.Distance, soft), view.minDistance, view.maxDistance);
            }
            turns.Dequeue();
        }
    }

    static float? Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;

    IEnumerator<Wait> Press(string[] words)
    {
        yield return Wait.Until(static () => Scenes.Find<QuickStart>() is null);         // first the character says what it has to say
        foreach (var word in words)
        {
            if (Turn(word) || Run(word)) continue;
            yield return Wait.Seconds(Pause);
            // it would take the touch
            yield return Wait.Until(static () => UIController.Instance?.IsActiveSetActiveServerLoadingSequence() != true);
            if (word.Split(' ') is ["Wait", var pause] && Number(pause) is { } rest)
            {
                yield return Wait.Seconds(rest);
                continue;
            }
            if (word.Split(' ') is ["Hold", var name, var time] && Enum.TryParse<Key>(name, out var key) && Number(time) is { } held)
            {
                Input.SetKey(key, true);
                yield return Wait.Seconds(held);
                Input.SetKey(key, false);
                continue;
            }
            if (word.StartsWith("Say ", StringComparison.Ordinal))
            {
                yield return Wait.Until(() => S02_NETWORK_OBJECT.Instance.T_CHAT(ChatType.Nearby, word["Say ".Length..], ""));
                continue;
            }
            if (word.StartsWith("Picture ", StringComparison.Ordinal))
            {
                Picture = word["Picture ".Length..];
                yield return Wait.Frame;
                continue;
            }
            if (word.StartsWith("Type ", StringComparison.Ordinal))
            {
                Input.Type(word["Type ".Length..]);
                continue;
            }
            if (word.Split(' ') is ["Wheel", var steps] && Number(steps) is { } turned)
            {
                for (var step = 0; step < MathF.Abs(turned); step++)
                {
                    Input.TurnWheel(MathF.Sign(turned));
                    yield return Wait.Frame;
                }
                continue;
            }
            SceneObject? button = null;
            var end = Clock.Time + Patience;
            var isMet = false;
            yield return Wait.Until(() => (isMet = Look(word) || Meet(word) || Perform(word)) || Find(word) is null
                && (button = Sight.FindButton(word)) is not null && !Pointer.IsSlip(Sight.PointOf(button)) || Clock.Time > end);
            if (isMet) continue;
            if (button is null)
            {
                Log.Warning($"Nobody can press \"{word}\". The player reads: {string.Join(" | ", Sight.Labels().Select(Sight.PlainOf))}");
                continue;
            }
            Input.BeginTouch(Finger, Sight.PointOf(button));
            yield return Wait.Frame;
            yield return Wait.Frame;
            Input.EndTouch(Finger);
        }
        Object.Destroy();
    }
}
