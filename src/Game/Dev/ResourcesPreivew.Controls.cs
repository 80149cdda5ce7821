/*
 * Each time the overlay is drawn, these buttons call the loaders for a person, weapon, motions and
 * zone, and the list starts a motion. The buttons work in order: LoadWeapon returns at once
 * without a person, and LoadMotions without a weapon. While a motion plays the list is hidden,
 * until EndMotion clears _isPlayingAni.
 */
namespace Vantor.Game;

/// <summary>The buttons, and the list of the motions.</summary>
public sealed partial class ResourcesPreivew
{
    const float ButtonSize = 50, ListWidth = 200, _aniBtnHeight = 35;

    static readonly (float X, float Y, string Text, int Tribe, int Gender)[] people =
    [
        (0, 0, " 정파남 ", 1, 1), (50, 0, " 정파여 ", 1, 2),
        (0, 50, " 사파남 ", 2, 1), (50, 50, " 사파여 ", 2, 2),
        (0, 100, " 마교남 ", 3, 1), (50, 100, " 마교여 ", 3, 2),
    ];

    static readonly (float X, string Text, int Part)[] weapons = [(0, " 검 ", 5), (50, " 도 ", 6), (100, " 투옥 ", Jade)];

    readonly FrameMeter frames = new("FPS : {0:0.0} ms ({1:0.} fps)");
    readonly List<string> captions = [];                         // of the loaded motions, in the order of their keys
    Vector2 scrollPos;

    protected override void DrawOverlay()
    {
        Overlay.Box(new(DebugOverlay.Width - ListWidth, 0, ListWidth, ButtonSize), frames.Text);
        foreach (var (x, y, text, tribe, gender) in people)
            if (Overlay.Button(new(x, y, ButtonSize, ButtonSize), text)) LoadCharacter(tribe, gender);
        foreach (var (x, text, part) in weapons)
            if (Overlay.Button(new(x, 150, ButtonSize, ButtonSize), text)) LoadWeapon(part);
        if (Overlay.Button(new(0, 200, 2 * ButtonSize, ButtonSize), " ANI ")) LoadMotions();
        if (Overlay.Button(new(0, 250, 2 * ButtonSize, ButtonSize), " ZONE ")) LoadZone();
        if (_zoneObj is not null && Overlay.Button(new(100, 250, ButtonSize, ButtonSize), " ON/OFF ")) _zoneObj.IsActive = !_zoneObj.IsActive;
        // Loading a person or weapon empties _animations but leaves the old captions, so this
        // count keeps stale rows from being drawn and used as indexes.
        if (!_isPlayingAni && _animations.Count > 0) DrawMotions();
    }

    void DrawMotions()
    {
        var (height, chosen) = (DebugOverlay.Height, -1);
        scrollPos = Overlay.BeginScroll(new(DebugOverlay.Width - ListWidth, ButtonSize, ListWidth, height), scrollPos, new(ListWidth, height * 6));
        for (var i = 0; i < captions.Count; i++)
            if (Overlay.Button(new(0, i * _aniBtnHeight, ListWidth, _aniBtnHeight), captions[i])) chosen = i;
        Overlay.EndScroll();
        // Played only after EndScroll has closed the list. Row, caption and entry share one index;
        // the key passed on is a place in prevLoadAnimIndex, which playAnimation turns into the
        // motion's number.
        if (chosen >= 0) playAnimation(_animations.Values[chosen].Name, _animations.Keys[chosen]);
    }
}
