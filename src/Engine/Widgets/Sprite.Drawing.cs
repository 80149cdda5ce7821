/*
 * Turns a sprite's atlas entry into corners with texture coordinates, laid over the widget's area.
 * Fill looks the entry up, converts its pixel rectangle to shares of the texture, and hands this
 * cut to one path by form and filling: nine patches, a plain rectangle, a cropped rectangle or a
 * fan of triangles. Area and cut both run left, bottom, right, top, so one share from 0 to 1
 * addresses the same point in each.
 */
namespace Vantor.Engine;

/// <summary>From the picture on the atlas to corners.</summary>
public sealed partial class Sprite
{
    protected internal override void Fill(WidgetGeometry geometry, Color color)
    {
        if (atlas.OrNull() is not { Texture: { } texture } source || source.Find(spriteName) is not { } picture) return;
        // Picture rows count downwards, so the bottom edge is Y + Height and cut.Y is greater than
        // cut.W.
        var cut = new Vector4(picture.X, picture.Y + picture.Height, picture.X + picture.Width, picture.Y)
            / new Vector4(texture.Width, texture.Height, texture.Width, texture.Height);
        if (form == SpriteForm.Bordered) AddBordered(geometry, color, picture, cut, source.PixelScale, texture);
        else if (form == SpriteForm.Plain) geometry.AddRectangle(Area, cut, color);
        else if (filling is SpriteFilling.Clockwise or SpriteFilling.CounterClockwise) AddRound(geometry, color, cut);
        else AddStraight(geometry, color, cut);
    }

    void AddBordered(WidgetGeometry geometry, Color color, AtlasSprite picture, Vector4 cut, float scale, Texture texture)
    {
        // Borders that do not fit into a small widget shrink together.
        var (across, upright) = (Math.Max(picture.Left + picture.Right, 1), Math.Max(picture.Top + picture.Bottom, 1));
        // Two borders of 20 in a widget 30 wide, at scale 1, give min(1, 0.75): each becomes 15
        // and the middle vanishes. The minimum of 1 above prevents division by zero.
        var (shrink, area) = (MathF.Min(1 / scale, MathF.Min((float)Width / across, (float)Height / upright)), Area);
        ReadOnlySpan<float> x = [area.X, area.X + picture.Left * shrink, area.Z - picture.Right * shrink, area.Z];
        ReadOnlySpan<float> y = [area.Y, area.Y + picture.Bottom * shrink, area.W - picture.Top * shrink, area.W];
        var pixel = new Vector2(1f / texture.Width, 1f / texture.Height);
        ReadOnlySpan<float> u = [cut.X, cut.X + picture.Left * pixel.X, cut.Z - picture.Right * pixel.X, cut.Z];
        // Subtracts for the bottom and adds for the top, since v falls towards the picture's top.
        ReadOnlySpan<float> v = [cut.Y, cut.Y - picture.Bottom * pixel.Y, cut.W + picture.Top * pixel.Y, cut.W];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var place = new Vector4(x[column], y[row], x[column + 1], y[row + 1]);
                // Skips patches without extent, such as those of a missing border.
                if (place.Z > place.X && place.W > place.Y)
                    geometry.AddRectangle(place, new(u[column], v[row], u[column + 1], v[row + 1]), color);
            }
    }

    void AddStraight(WidgetGeometry geometry, Color color, Vector4 cut)
    {
        var (from, to) = (Vector2.Zero, Vector2.One);
        if (filling == SpriteFilling.Right) to.X = fillAmount;
        if (filling == SpriteFilling.Left) from.X = 1 - fillAmount;
        if (filling == SpriteFilling.Up) to.Y = fillAmount;
        if (filling == SpriteFilling.Down) from.Y = 1 - fillAmount;
        // Cutting area and picture by the same shares crops the picture instead of squeezing it.
        geometry.AddRectangle(Part(Area, from, to), Part(cut, from, to), color);

        static Vector4 Part(Vector4 whole, Vector2 from, Vector2 to)
        {
            var (start, size) = (new Vector2(whole.X, whole.Y), new Vector2(whole.Z - whole.X, whole.W - whole.Y));
            return new(start + size * from, start.X + size.X * to.X, start.Y + size.Y * to.Y);
        }
    }

    /// <summary>Adds eighths of a turn, each a triangle from the middle to the edge; the last ends at the fill amount.</summary>
    void AddRound(WidgetGeometry geometry, Color color, Vector4 cut)
    {
        // At 0.3 the limit is 2.4, so three eighths run and the last spans 0.25 to 0.3. Corners of
        // the picture lie on odd eighths, so no triangle cuts across one.
        for (var eighth = 0; eighth < 8 && eighth < fillAmount * 8; eighth++)
        {
            AddCorner(geometry, color, cut, new(0.5f));
            AddCorner(geometry, color, cut, EdgeAt(eighth / 8f));
            AddCorner(geometry, color, cut, EdgeAt(Math.Min((eighth + 1) / 8f, fillAmount)));
            // Repeats the middle, so that four corners form one triangle.
            AddCorner(geometry, color, cut, new(0.5f));
        }
    }

    /// <summary>Where the hand of a clock meets the picture's edge, as shares of its width and height.</summary>
    Vector2 EdgeAt(float turn)
    {
        var (sine, cosine) = MathF.SinCos(turn * MathF.Tau);
        if (filling == SpriteFilling.CounterClockwise) sine = -sine;
        // Dividing by the larger part stretches the hand to the edge: an eighth clockwise gives
        // (1, 1), the upper right corner.
        return new Vector2(0.5f) + new Vector2(sine, cosine) / (2 * MathF.Max(MathF.Abs(sine), MathF.Abs(cosine)));
    }

    void AddCorner(WidgetGeometry geometry, Color color, Vector4 cut, Vector2 share) => geometry.Add(
        new(Area.X + Width * share.X, Area.Y + Height * share.Y),
        new(cut.X + (cut.Z - cut.X) * share.X, cut.Y + (cut.W - cut.Y) * share.Y), color);
}
