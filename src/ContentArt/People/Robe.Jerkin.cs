using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    /// <summary>Metres from the shoulder to the end of the jerkin's short sleeves, and from the robe to the jerkin.</summary>
    const float JerkinSleeve = 0.150f, JerkinThick = 0.005f;

    /// <summary>
    /// The jerkin: a second garment over the robe, open at the front. It is the robe's own cloth, dyed anew and lifted, so that it never slips into
    /// what is below it.
    /// </summary>
    MeshSketch Jerkin(Tailor tailor, Dyes dyes, MeshSketch shirt)
    {
        var (figure, below) = (tailor.Figure, dyes[Main]);
        var (cloth, yoke) = (Instead(dyes[Second]), Instead(dyes.Deep));
        var corners = shirt.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var middle = (corners[i].Position + corners[i + 1].Position + corners[i + 2].Position) / 3;
            var isOpen = middle.Z > 0 && MathF.Abs(middle.X) < Edge(figure.IsWoman) && middle.Y < figure.Height(1.49f);
            if (isOpen || figure.AlongArm(middle) > JerkinSleeve && figure.BelowArm(middle) < 0.12f) continue;
            var isYoke = middle.Y > figure.Height(1.386f) || PatternExtensions.At(corners[i].TexCoord) is Pattern.Sleeve or Pattern.RichSleeve;
            foreach (ref var corner in corners.Slice(i, 3))
            {
                corner.Color *= isYoke ? yoke : cloth;
                var inside = Math.Min(corner.Position.Y - figure.Height(1.15f), figure.Height(1.49f) - corner.Position.Y);
                // neither through the sash nor out of the collar
                corner.Position += corner.Normal * (JerkinThick * Math.Clamp(inside * 20, 0, 1));
            }
        }

        var x = Edge(figure.IsWoman);
        foreach (var side in new[] { -1f, 1f })
        {
            var edge = tailor.Band(0.030f, 0.012f, isBack: false, new(side * (x + 0.004f), 1.484f, 0.016f),
                new(side * (x + 0.004f), 1.440f, 0.019f), new(side * x, 1.350f, 0.021f),
                new(side * x, 1.240f, 0.023f), new(side * x, 1.185f, 0.033f), new(side * x, 1.150f, 0.020f), new(side * x, 1.120f, 0.010f));
            shirt.Add(edge.Texture(static corner => new(corner.TexCoord.Y * 0.45f, corner.TexCoord.X)).Wear(Pattern.Hem, dyes[Trim]));
        }
        return shirt.Add(tailor.Sleeves((JerkinSleeve - 0.024f, 0.0590f, 0), (JerkinSleeve + 0.018f, 0.0615f, 0.004f),
            (JerkinSleeve + 0.019f, 0.0490f, 0)).Wear(Pattern.Hem, dyes[Trim]));

        Engine.Color Instead(Engine.Color dye) => new(dye.R / below.R, dye.G / below.G, dye.B / below.B);
    }

    /// <summary>Metres from the middle line to the jerkin's edges.</summary>
    static float Edge(bool ofWoman) => ofWoman ? 0.070f : 0.086f;
}
