/*
 * Builds eight falls of water or molten rock along the walls, four on either side of the line
 * between the doors. AddFalls first stores the parts by name in place, then has AddFall put them
 * at each angle under the same names. The parts are drawn in one shared frame, with the wall near
 * z = 0, +z towards the middle of the hall and y = 0 on the floor, so a single spot and turn fits
 * them together. look.Channel decides whether Strands or Curtain shapes the fall, while look.Flame
 * colours the light around either.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The falls that feed the stream, as high as a house. They light walls and floor, so that fighters stand out before them.</summary>
sealed partial class Arena
{
    /// <summary>Degrees from the way between the doors to each fall, on each side of it.</summary>
    static readonly float[] falls = [41, 73.5f, 106.5f, 139];

    /// <summary>Metres of the falls: the height of a trough's lip over the floor, its distance from the wall, and the width there.</summary>
    const float Lip = 17, Out = 4.2f, FallWidth = 4.2f;

    static readonly Surface molten = new("Molten fall") { Shader = "Lavafall", IsTwoSided = true };

    void AddFalls()
    {
        place.Model("Trough", Trough().Occlude(2, 0.5f));
        place.Model("Basin", Basin().Of(Stuff.Masonry)).WithBox(Solid.Obstacle, new(0, 0.5f, Out), new(9, 2, 7));
        place.Model("Pool", Pool().Cover(look.Channel)).WithoutShadow();
        // Shape and surface are picked together, since Strands writes grey corners with soft edges
        // for water, while Curtain writes flame-coloured ones for the molten surface.
        place.Model("Fall", look.Channel == waterSurface ? Strands().Cover(fallSurface with { IsTwoSided = true })
            : Curtain().Cover(molten)).WithoutShadow();
        place.Model("Fall's light", Gleam()).WithoutShadow();
        place.Layout("Spray", $"""
            <Object>
              <ParticleSystem Turn="-90 0 0" Rate="14" StartsFull="True" Radius="2.6" Angle="20" Life="1 2" Speed="0.8 2.4"
                  Size="1.6 3.6" Unrest="0.4" StartColor="{Hex(look.Flame)}30"/>
              <ParticleSystem Turn="-90 0 0" Rate="26" StartsFull="True" Radius="2.4" Angle="34" Life="0.9 1.9" Speed="3 7"
                  Gravity="0.5" Size="0.06 0.15" StartColor="{look.Air.Specks}FF"/>
            </Object>
            """);
        // The sign mirrors an angle across the way between the doors: 41 becomes -41. Because the
        // angles lie evenly about 90, the falls keep 41 degrees away from both doors.
        foreach (var degrees in falls)
            foreach (var side in new[] { -1, 1 }) AddFall(side * degrees);
    }

    void AddFall(float degrees)
    {
        const float Behind = 0.6f;                                         // where the trough is let into the wall
        var way = Outwards(degrees / Degrees);
        // At 0 degrees the spot lies at the +z wall, and the turn of 180 points the model's +z
        // back to the middle. Without it the falls would pour into the wall.
        foreach (var part in new[] { "Trough", "Basin", "Pool", "Fall", "Fall's light" }) place.Put(part, Inside(Behind), degrees + 180);
        place.Put("Spray", Inside(Behind + Out + 1.4f) + new Vector3(0, 0.6f, 0));
        // The lamps hang 3.4 m farther into the hall than the trough's lip, at three heights, so
        // that the light runs up the whole fall instead of gathering at its foot.
        foreach (var height in new[] { 2.2f, 8, 14 })
            lamps.Add(Inside(Behind + Out + 3.4f) + new Vector3(0, height, 0), look.Flame * new Color(1.15f, 1.15f, 1.15f), 21);

        Vector3 Inside(float fromWall) => new(way.X * (Court - fromWall), Floor, way.Y * (Court - fromWall));
    }

    static MeshSketch Trough()
    {
        // Three blocks step back below the lip like a bracket, 5.4, 3.6 and 2.4 m wide, and
        // shallower the lower they sit.
        var trough = MeshSketch.Box(FallWidth + 1.2f, 0.7f, Out).Move(0, Lip - 0.55f, Out / 2 - 0.2f)
            .Add(MeshSketch.Box(FallWidth - 0.6f, 0.9f, Out * 0.75f).Move(0, Lip - 1.3f, Out * 0.32f))
            .Add(MeshSketch.Box(FallWidth - 1.8f, 1.1f, Out * 0.5f).Move(0, Lip - 2.2f, Out * 0.2f));
        foreach (var side in new[] { -1, 1 })
        {
            // Multiplying x by the side makes the two horns mirror images. The tube's radius goes
            // from about 0.44 at share 0 to 0.017 at share 1, so the tip stays just above zero.
            Vector3[] horn = [new(0, 0.4f, 0), new(side * 0.7f, 1.2f, 0.6f), new(side * 0.9f, 2.4f, 0.9f), new(side * 0.4f, 3.5f, 0.8f)];
            trough.Add(MeshSketch.Box(0.7f, 1.5f, Out + 0.5f).Move(0, 0, Out / 2 - 0.2f)
                .Add(MeshSketch.Tube(horn, static share => new(0.42f * (1.04f - share)), 6).Move(0, 0, Out - 0.5f))
                .Move(side * (FallWidth / 2 + 0.35f), Lip, 0));
        }
        return trough.Flat().Of(Stuff.Masonry, new(0.80f, 0.78f, 0.76f));
    }

    /// <summary>The kerb around a fall's foot.</summary>
    static MeshSketch Basin() => MeshSketch.Loft([.. new[] { (4.9f, -0.4f), (4.8f, 0.55f), (4.2f, 0.55f), (4.1f, -0.2f) }
        .Select(static cut => MeshSketch.Ring(new(0, cut.Item2, Out), cut.Item1, cut.Item1 * 0.74f, 28))], startCap: false, endCap: false);

    /// <summary>
    /// Radii of 4.3 and 3.2 reach a little past the basin's inner edge, about 4.2 and 3.1, so the
    /// pool's rim is hidden in the stone. Its height of 0.30 is where the falls end, below the
    /// kerb's top at 0.55.
    /// </summary>
    static MeshSketch Pool() => MeshSketch.Cap([.. MeshSketch.Ring(new(0, 0.30f, Out), 4.3f, 3.2f, 28)])
        .Texture(static corner => new(corner.Position.X / 7, corner.Position.Z / 7)).Paint(Color.White);

    /// <summary>A fall of molten rock, which is thick and so comes down in one piece.</summary>
    MeshSketch Curtain()
    {
        const int Rows = 16, Columns = 12;
        var curtain = new MeshSketch();
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
                curtain.Quad(Spot(column, row + 1), Spot(column + 1, row + 1), Spot(column + 1, row), Spot(column, row));
        return curtain;

        Corner Spot(int column, int row)
        {
            var (side, down) = (column * 2f / Columns - 1, (float)row / Rows);
            // The sheet is drawn in by 16% at half height. The noise is multiplied by down, so the
            // top edge stays straight at the lip and wavers more the farther it falls.
            var aside = side * FallWidth / 2 * (1 - 0.16f * MathF.Sin(down * MathF.PI)) + 0.2f * down * noise.At(down * 2.5f, 7);
            // The square root gives the curve of something thrown forwards: a quarter of the way
            // down it has already covered half of the 1.7 m.
            var bow = 1.7f * MathF.Sqrt(down) + 0.5f * (1 - side * side) + 0.45f * down * noise.At(side * 3, down * 1.5f);
            return new(new(aside, Lip + 0.1f - down * (Lip - 0.2f), Out + bow))
            {
                Normal = Vector3.UnitZ, TexCoord = new(aside, down * Lip), Color = look.Flame.WithAlpha(1 - MathF.Abs(side)),
            };
        }
    }

    /// <summary>A fall of water, whose strands part on their way down.</summary>
    MeshSketch Strands()
    {
        const int Rows = 14, Count = 13;
        var sheet = new MeshSketch();
        for (var strand = 0; strand < Count; strand++)
            for (var row = 0; row < Rows; row++)
                foreach (var edge in new[] { -1, 0 })
                    sheet.Quad(Spot(strand, row + 1, edge), Spot(strand, row + 1, edge + 1),
                        Spot(strand, row, edge + 1), Spot(strand, row, edge));
        return sheet;

        Corner Spot(int strand, int row, int edge)
        {
            // Strand 0 gets a middle of about -0.92, strand 6 gets 0 and strand 12 about 0.92.
            // They start some 0.29 m apart but about 0.6 m wide, so they overlap at the lip.
            var (down, middle) = ((float)row / Rows, (strand + 0.5f) * 2 / Count - 1);
            var half = (0.30f + 0.14f * noise.At(strand * 1.7f, down * 3)) * (1 - 0.25f * down);
            var aside = middle * (FallWidth / 2 - 0.2f) * (1 - 0.10f * MathF.Sin(down * MathF.PI))
                + 0.22f * down * noise.At(down * 2.5f, strand * 2.3f);
            var bow = (1.5f + 0.4f * noise.At(strand * 3.1f, 4)) * MathF.Sqrt(down);
            var round = 0.3f * (1 - middle * middle) + 0.12f * (1 - Math.Abs(edge));
            return new(new(aside + edge * half, Lip + 0.1f - down * (Lip - 0.2f), Out + bow + round))
            {
                // The centre line is denser than the edges, which makes a flat strip look round.
                // Even the outermost edge keeps an alpha of about 0.07.
                Normal = Vector3.UnitZ, Color = new(0.5f, 0.5f, 0.5f, (edge == 0 ? 0.85f : 0.3f) - 0.25f * MathF.Abs(middle)),
                TexCoord = new(middle + 0.14f * edge, (down - 1) * Lip / 9),
            };
        }
    }

    /// <summary>The light of a fall in the air behind it, and on the mist over its basin.</summary>
    MeshSketch Gleam()
    {
        var light = new MeshSketch();
        // The widths are half widths, as side runs from -1 to 1. Two cards stand behind the lip
        // and one before it, low over the basin; their lower edges lie under the floor, out of
        // sight.
        foreach (var (wide, low, high, at, strength) in new[]
        {
            (7f, -3f, Lip + 4, Out - 0.4f, 0.55f), (15f, -7f, Lip + 7, Out - 0.5f, 0.34f), (12f, -6f, 7f, Out + 2.4f, 0.38f),
        })
        {
            light.Quad(Spot(-1, 0), Spot(1, 0), Spot(1, 1), Spot(-1, 1));

            Corner Spot(int side, int up) => new(new(side * wide, up == 0 ? low : high, at))
            {
                TexCoord = new(0.5f + side * 0.5f, up), Color = look.Flame.WithAlpha(strength),
            };
        }
        return light.Cover(beam);
    }
}
