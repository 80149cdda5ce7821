/*
 * Draws the controls of the interface: buttons, the dial behind them, text fields, switches, knobs
 * and the joystick. Button and RoundButton send their colours through Pressable, so that a row's
 * state changes fill, edge and symbol together, while EmptyPlace weighs the state itself. Knob
 * serves Toggle and SliderKnob, and Sheen serves RoundButton and JoystickKnob. Round controls such
 * as RoundButton, Medallion and JoystickBase use half the width for both x and y of their middle
 * and never read the height, so their sprites have to be square.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Buttons, switches and other things that one presses or drags.</summary>
static partial class Drawings
{
    /// <summary>
    /// Builds the plate from the outside in: glow or shadow, fill, hollow, gloss, then a dark line
    /// under a thinner bright one, so that the edge stands out from any ground. The inset of 2.5
    /// leaves room for the glow and the shadow.
    /// </summary>
    public static void Button(Sketch sketch, SpriteRow row)
    {
        // The cut corners grow with the height up to a limit: a height of 30 gives 4.8, and from
        // 37.5 on it stays at 6.
        var notch = Math.Min(6, sketch.Height * 0.16f);
        var plate = Plaque(sketch.Area.Inset(2.5f), notch);
        var color = Pressable(row.Color ?? Night.Raised, row.State);
        var edge = Pressable(Palette.LightBrass, row.State);

        // Hover swaps the shadow for a glow. A pressed button keeps its shadow and gains an inner
        // one further down, which makes it look pushed in.
        if (row.State == ButtonState.Hover) sketch.Glow(plate, 1.5f, Palette.LightBrass.Faded(0.6f));
        else sketch.Shadow(plate, 1.2f, 0, 1, SKColors.Black.Faded(0.7f));
        sketch.FillDown(plate, color.Lighter(0.16f), color.Lighter(0.04f), color, color.Mixed(Night.Deep, 0.45f));
        if (row.State == ButtonState.Pressed) sketch.Hollow(plate, 3, 0, 2.5f, SKColors.Black.Faded(0.7f));
        sketch.FillDown(
            Shapes.Box(new(8, 4.2f, sketch.Width - 8, sketch.Height * 0.42f), 2), SKColors.White.Faded(0.13f), SKColors.White.Faded(0.01f));
        sketch.Line(plate, 2.2f, SKColors.Black.Faded(0.4f));
        sketch.Line(plate, 1.1f, edge);
    }

    /// <summary>A round button of dark glass with a symbol, or bare for the HUD to lay its own on it.</summary>
    public static void RoundButton(Sketch sketch, SpriteRow row)
    {
        var (x, radius) = (sketch.Width / 2, sketch.Width / 2 - 2.5f);
        var color = Pressable(row.Color ?? Night.Raised, row.State);
        var face = Shapes.Circle(x, x, radius);
        var ring = Pressable(Palette.LightBrass, row.State);

        if (row.State == ButtonState.Hover) sketch.Glow(face, 1.5f, Palette.LightBrass.Faded(0.6f));
        else sketch.Shadow(face, 1.4f, 0, 0.8f, SKColors.Black.Faded(0.6f));
        // The gradient starts below the middle, so that the glass is lightest near its lower edge:
        // for a width of 100 the middle lies at y 50 and the light at y 85.
        sketch.FillAround(
            face, new(x, x * 1.7f), radius * 1.9f, color.Lighter(0.14f).Faded(0.84f), color.Mixed(Night.Deep, 0.45f)
                .Faded(0.84f), Night.Deep.Faded(0.88f));
        if (row.State == ButtonState.Pressed) sketch.Hollow(face, 3.5f, 0, 3, SKColors.Black.Faded(0.8f));
        // Sheen cuts a lower, larger circle out of this one, which leaves a crescent from the top
        // down to 0.44 of its radius above the middle. At 0.86 of the face it stays clear of the
        // rim.
        Sheen(sketch, x, radius * 0.86f, 0.2f);
        sketch.Line(face, radius * 0.09f, SKColors.Black.Faded(0.5f));
        // Only the normal state has the brass line; the others need a plain one, since their ring
        // colour comes from Pressable.
        if (row.State is ButtonState.Normal) sketch.BrassLine(face, radius * 0.045f);
        else sketch.Line(face, radius * 0.05f, ring);
        if (row.Detail == "") return;

        // Half the diagonal of this square is about 0.81 of the radius, so even the corners of a
        // symbol stay inside the ring.
        var size = radius * 1.15f;
        Symbol(sketch, row, new(x - size / 2, x - size / 2, x + size / 2, x + size / 2),
            Pressable(Palette.Paper, row.State));
    }

    /// <summary>Light of the sky on the upper half of round glass.</summary>
    static void Sheen(Sketch sketch, float x, float radius, float strength) => sketch.FillDown(
        Shapes.Circle(x, x, radius).Without(Shapes.Circle(x, x + radius * 0.72f, radius * 1.16f)), SKColors.White.Faded(strength),
        SKColors.White.Faded(strength * 0.1f));

    /// <summary>An empty place for a button: a fine ring with just enough shade for a light symbol on bright land. A "bare" one recedes.</summary>
    public static void EmptyPlace(Sketch sketch, SpriteRow row)
    {
        var (x, radius) = (sketch.Width / 2, sketch.Width / 2 - 3);
        var place = Shapes.Circle(x, x, radius);
        var isTouched = row.State is ButtonState.Hover or ButtonState.Pressed;
        // Only an untouched "bare" place is faint: its line drops from 0.7 to 0.28. Hover or a
        // press brings it back to full presence, and a disabled place counts as untouched.
        var presence = row.Detail == "bare" && !isTouched ? 0.4f : 1;
        sketch.FillAround(place, new(x, x), radius, Night.Deep.Faded(0.5f * presence), Night.Deep.Faded(0.46f * presence),
            Night.Deep.Faded(0.5f * presence), Night.Deep.Faded(0.66f * presence));
        sketch.Line(place, 1, Palette.LightBrass.Faded(isTouched ? 1 : 0.7f * presence));
    }

    /// <summary>The ring of the two most important buttons.</summary>
    public static void Medallion(Sketch sketch, SpriteRow row)
    {
        // The leaves reach about 1.1 times the radius from the middle, so 0.44 of the width, not
        // half, is what keeps their tips inside the sprite.
        var (x, radius) = (sketch.Width / 2, sketch.Width * 0.44f);
        var (rim, face) = (Shapes.Circle(x, x, radius), Shapes.Circle(x, x, radius * 0.87f));
        sketch.Shadow(rim, radius * 0.05f, 0, radius * 0.03f, SKColors.Black.Faded(0.75f));
        sketch.FillAround(face, new(x, x * 1.5f), radius * 1.5f, Night.Raised, Night.Ground, Night.Deep);
        sketch.Body(rim.Without(face), Material.Gold with { Color = new(0xFFC99A48) }, radius * 0.07f, 1, 0.5f);
        // Lies halfway across the gold ring, between 0.87 and 1 of the radius.
        sketch.Line(Shapes.Circle(x, x, radius * 0.935f), radius * 0.022f, new SKColor(0xFF3A2712).Faded(0.8f));
        sketch.Line(face, radius * 0.03f, SKColors.Black.Faded(0.6f));
        // The leaf is drawn for a radius of 62 and scaled to the real one, then moved to the top
        // of the rim, from where the loop turns it to each quarter.
        var leaf = Shapes.Path("M0 -9Q3 -3 11 -1Q5 1.5 3 5.5L0 9L-3 5.5Q-5 1.5 -11 -1Q-3 -3 0 -9Z").Scaled(radius / 62, radius / 62)
            .Moved(x, x - radius * 0.95f);
        for (var turn = 0; turn < 360; turn += 90)
        {
            sketch.Body(leaf.Turned(turn, x, x), Material.Gold, radius * 0.04f, 1, 0.5f);
            sketch.Body(Shapes.Circle(x, x - radius * 0.93f, radius * 0.03f).Turned(turn, x, x),
                Material.Gem(Palette.LightVermilion), radius * 0.02f, 1, 0.3f);
        }
    }

    /// <summary>The ground of all buttons around the one that strikes, whose middle is 92 from the right and the lower edge.</summary>
    public static void Dial(Sketch sketch, SpriteRow row)
    {
        const float reach = 256, between = 185.5f, outermost = 251, firstSign = 98, signs = 18;       // units; degrees from one sign to the next
        var middle = new SKPoint(sketch.Width - 92, sketch.Height - 92);
        // The last colour is fully transparent at 256, just beyond the outermost arc at 251, so
        // the shade runs out without a visible border.
        sketch.FillAround(Shapes.Box(sketch.Area), middle, reach,
            Night.Deep.Faded(0.62f), Night.Deep.Faded(0.6f), Night.Deep.Faded(0.52f), Night.Deep.Faded(0.36f),
            Night.Deep.Faded(0.14f), Night.Deep.Faded(0));
        Arc(between, 1.3f, 0.95f);
        Arc(between - 3.4f, 0.6f, 0.5f);
        Arc(outermost, 0.8f, 0.6f);
        for (var i = 0; i < 6; i++)
        {
            // Each mark is placed straight above the middle and turned from there, hence the 90:
            // the turns run from -8 through -26, -44, -62 and -80 to -98 degrees, from near the
            // top round to the left side.
            var turn = 90 - firstSign - signs * i;
            sketch.Body(Shapes.Star(middle.X, middle.Y - between, 4, 5, 2).Turned(turn, middle.X, middle.Y), Material.Gold, 1.4f, 1, 0.4f);
            sketch.Fill(Shapes.Circle(middle.X, middle.Y - outermost, 1.6f).Turned(turn, middle.X, middle.Y), Palette.LightBrass);
        }

        void Arc(float radius, float thickness, float strength)
        {
            // The invisible end keeps the brass colour and loses only its opacity, so that the arc
            // fades out without changing its tint.
            var (all, none) = (Palette.LightBrass.Faded(strength), Palette.LightBrass.Faded(0));
            var pen = Sketch.Pen(thickness, all);
            // A sweep starts at the right and runs clockwise. The arc is thus full from about 176
            // to 252 degrees, on the left and upper left, and gone before 144 and after 284. Move
            // these stops whenever the marks of the loop below move.
            pen.Shader = SKShader.CreateSweepGradient(middle, [none, none, all, all, none, none], [0, 0.4f, 0.49f, 0.7f, 0.79f, 1]);
            sketch.Canvas.DrawCircle(middle, radius, pen);
        }
    }

    /// <summary>A hollow for text that one types.</summary>
    public static void Field(Sketch sketch, SpriteRow row)
    {
        // The corner radius never exceeds half the inset height: a field 9 high gets 4.5 - 1.5 = 3
        // instead of 4.
        var field = Shapes.Box(sketch.Area.Inset(1.5f), Math.Min(4, sketch.Height / 2 - 1.5f));
        sketch.FillDown(field, SKColors.Black, Night.Deep);
        sketch.Hollow(field, 2, 0.5f, 1.5f, SKColors.Black);
        // Without a colour of its own the field has a subdued brass edge; a given colour is drawn
        // at full strength so that it catches the eye.
        sketch.Line(field, 0.9f, (row.Color ?? Palette.Brass).Faded(row.Color is null ? 0.65f : 1));
    }

    /// <summary>A switch; "on" moves its knob to the right and lights its ground.</summary>
    public static void Toggle(Sketch sketch, SpriteRow row)
    {
        var on = row.Detail == "on";
        var radius = sketch.Height / 2;
        var track = Shapes.Box(sketch.Area.Inset(3), radius);
        sketch.FillDown(track, on ? [new(0xFF8A5A1E), new(0xFFD79A3C)] : [SKColors.Black, Night.Ground]);
        sketch.Hollow(track, 2, 0.5f, 1.5f, SKColors.Black.Faded(0.8f));
        sketch.Line(track, 0.9f, Palette.Brass.Faded(0.8f));
        // The knob's middle stays half a height away from either end: at 50 by 24 it sits at x 38
        // when on and at x 12 when off.
        var x = on ? sketch.Width - radius : radius;
        Knob(sketch, x, radius, radius - 1.5f);
    }

    public static void CheckBox(Sketch sketch, SpriteRow row)
    {
        var box = Shapes.Box(sketch.Area.Inset(2), 3);
        sketch.FillDown(box, SKColors.Black, Night.Ground);
        sketch.Hollow(box, 1.5f, 0.5f, 1.2f, SKColors.Black);
        sketch.BrassLine(box, 1);
    }

    /// <summary>
    /// The mark is drawn on a grid of 28 and scaled by the width alone, so a width of 56 doubles
    /// it. Shadow and relief keep their fixed sizes.
    /// </summary>
    public static void CheckMark(Sketch sketch, SpriteRow row)
    {
        var scale = sketch.Width / 28;
        var mark = Shapes.Path(
            "M5 14.5L9.5 11.5Q11.5 14 12.5 17Q17 9 25 3.5L26 5Q18 12 13.5 24.5L11.5 24.5Q9.5 18.5 5 14.5Z")
            .Scaled(scale, scale);
        sketch.Shadow(mark, 0.8f, 0.3f, 1, Palette.Ink);
        sketch.Body(mark, Material.Metal(row.Color ?? Palette.LightVermilion), 1.5f, 0.8f, 0.4f);
    }

    public static void Radio(Sketch sketch, SpriteRow row)
    {
        var (x, radius) = (sketch.Width / 2, sketch.Width / 2 - 2);
        var hole = Shapes.Circle(x, x, radius);
        sketch.FillDown(hole, SKColors.Black, Night.Ground);
        sketch.Hollow(hole, 1.5f, 0.5f, 1.2f, SKColors.Black);
        sketch.BrassLine(hole, 1);
        if (row.Detail == "on")
            sketch.Body(Shapes.Circle(x, x, radius * 0.5f), Material.Gem(Palette.LightVermilion), 3);
    }

    public static void SliderKnob(Sketch sketch, SpriteRow row) =>
        Knob(sketch, sketch.Width / 2, sketch.Height / 2, sketch.Width / 2 - 2);

    /// <summary>The part of a scroll bar that is dragged, upright.</summary>
    public static void ScrollKnob(Sketch sketch, SpriteRow row)
    {
        // The radius is half the inset width, which rounds both ends fully: a width of 12 leaves
        // 10 and a radius of 5.
        var grip = Shapes.Box(sketch.Area.Inset(1), sketch.Width / 2 - 1);
        sketch.Body(grip, Material.Brass with { Shine = 0.4f }, 3, 0.8f, 0.4f);
    }

    /// <summary>The field in which the joystick moves: only its rim, so that it does not hide the ground.</summary>
    public static void JoystickBase(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        sketch.FillAround(Shapes.Circle(x, x, x - 2), new(x, x), x, SKColors.Black.Faded(0.26f), SKColors.Black.Faded(0.1f),
            SKColors.Black.Faded(0.12f), SKColors.Black.Faded(0.34f));
        var arc = Sketch.Pen(1.5f, Palette.LightBrass);
        // Nine colours mark eight steps of 45 degrees. The ninth equals the first, so the ring
        // closes without a seam, and the even ones put the bright spots at the quarters, where the
        // arrowheads stand.
        arc.Shader = SKShader.CreateSweepGradient(new(x, x),
            [.. Enumerable.Range(0, 9).Select(eighth => Palette.LightBrass.Faded(eighth % 2 == 0 ? 0.95f : 0.22f))]);
        sketch.Canvas.DrawCircle(x, x, x - 3, arc);
        for (var turn = 0; turn < 360; turn += 90)
            sketch.Body(Shapes.Path("M0 -6L7 2.4L0 0.6L-7 2.4Z").Moved(x, 15).Turned(turn, x, x), Material.Gold, 1.4f, 1, 0.4f);
    }

    public static void JoystickKnob(Sketch sketch, SpriteRow row)
    {
        var x = sketch.Width / 2;
        var knob = Shapes.Circle(x, x, x - 4);
        sketch.Shadow(knob, 2, 0, 1.5f, SKColors.Black.Faded(0.7f));
        sketch.FillAround(knob, new(x, x * 1.6f), x * 1.7f, Night.Raised.Lighter(0.14f), Night.Raised.Mixed(Night.Deep, 0.5f), Night.Deep);
        Sheen(sketch, x, x * 0.78f, 0.2f);
        // Subtracting the inner circle leaves a gold ring 4.5 wide, which covers the edge of the
        // dark face.
        sketch.Body(knob.Without(Shapes.Circle(x, x, x - 8.5f)), Material.Gold with { Color = new(0xFFC99A48) }, 2.5f, 1, 0.5f);
        // The square runs from 0.62 to 1.38 of x, which centres the blossom; change start and size
        // together.
        sketch.Body(Symbols.Find("Blossom", SKRect.Create(x * 0.62f, x * 0.62f, x * 0.76f, x * 0.76f)), Material.Gold, 2, 0.9f, 0.4f);
    }

    static void Knob(Sketch sketch, float x, float y, float radius)
    {
        var knob = Shapes.Circle(x, y, radius);
        sketch.Shadow(knob, 1, 0, 1, Palette.Ink.Faded(0.8f));
        sketch.Body(knob, Material.Brass, radius * 0.6f, 0.8f, 0.5f);
    }

    /// <summary>A colour as a button shows it while the pointer is over it, presses it or cannot.</summary>
    static SKColor Pressable(SKColor color, ButtonState state) => state switch
    {
        ButtonState.Hover => color.Tuned(2, 1, 1.18f).Lighter(0.04f),
        ButtonState.Pressed => color.Tuned(-2, 1.05f, 0.8f),
        ButtonState.Disabled => color.Tuned(0, 0.25f, 0.62f),
        _ => color,
    };
}
