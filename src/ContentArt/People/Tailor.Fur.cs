/*
 * Builds a fur ruff in two layers along one path around the neck: a plain hide, and strips of hair
 * standing on it. The strips grow from a second, finer hide that only lends its places and normals
 * and is not itself added. Both layers follow the trunk's bones together.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial class Tailor
{
    /// <summary>A thick soft ruff around the neck and over the shoulders.</summary>
    public MeshSketch FurCollar(float above, Color dye)
    {
        Vector3 On(float round, float height) => figure.Trunk(round, height, 0.030f + above);
        Vector3[] side = [figure.Front(0.030f, 1.300f, 0.036f + above), figure.Front(0.058f, 1.355f, 0.042f + above),
            figure.Front(0.094f, 1.420f, 0.036f + above), On(0.665f, 1.474f), On(0.780f, 1.482f), On(0.890f, 1.478f)];
        // Runs from one side of the chest around the spine to the other, left open in front.
        Vector3[] way = [.. side, On(0, 1.470f), .. side.Reverse().Select(static point => point with { X = -point.X })];
        // The clamp keeps the ends from shrinking to nothing: at share 0 the root of the sine is
        // still about 0.22, so 6 by 11 mm.
        MeshSketch Hide(int steps, int segments) => MeshSketch.Tube(Curve(way, steps), share =>
            new Vector2(0.027f, 0.050f) * MathF.Pow(MathF.Sin(Math.Clamp(share, 0.015f, 0.985f) * MathF.PI), 0.5f), segments,
                up: Vector3.UnitX).Smooth(80);
        return Hide(3, 9).Texture(static corner => corner.TexCoord with { Y = 0.1f }).Paint(SkinLight.InFold(0.55f)).WearFolded(Pattern.Fur, dye)
            .Add(Tufts(Hide(5, 11)).Fine().WearFolded(Pattern.Strands, dye)).Bind(figure.TrunkShares);
    }

    /// <summary>Tufts of single hairs on a hide. They are shaded as the hide is, so that all of them are one round shape.</summary>
    static MeshSketch Tufts(MeshSketch hide)
    {
        // The fixed seed gives the same fur each time; another draw in the loop would change all
        // later tufts.
        var (fur, chance) = (new MeshSketch(), new Random(4));
        // Corners that share a place grow one tuft, along the first one's normal.
        var roots = hide.Corners.ToArray().DistinctBy(static corner => corner.Position).Select(static corner => (corner.Position, corner.Normal));
        foreach (var (place, normal) in roots)
        {
            var outwards = new Vector3(place.X, 0, place.Z + 0.02f).Normalized();
            if (Vector3.Dot(normal, 0.4f * outwards + Vector3.UnitY) < -0.35f) continue;             // nobody sees hair on the hide's underside
            var combed = outwards - 0.7f * Vector3.UnitY + 1.1f * new Vector3(chance.NextSingle() - 0.5f, 0, chance.NextSingle() - 0.5f);
            // Without its part along the normal, the combed direction lies flat on the hide;
            // rising then lifts the hair by about 19 to 45 degrees.
            combed = (combed - normal * Vector3.Dot(combed, normal)).Normalized();
            var (rising, length) = (0.35f + 0.65f * chance.NextSingle(), 0.036f + 0.020f * chance.NextSingle());
            var (side, along) = (Vector3.Cross(combed, normal).Normalized() * 0.015f, (combed + rising * normal).Normalized() * length);
            var root = place - 0.7f * chance.NextSingle() * along;                  // in no rows
            Vector3[] Cut(float share, float wide)
            {
                var middle = root + share * along - new Vector3(0, 0.22f * length * share * share, 0);           // tips are drawn down
                return [middle - wide * side, middle + wide * side];
            }
            var tuft = MeshSketch.Loft([Cut(0, 1), Cut(0.55f, 1), Cut(1.15f, 0.35f)], startCap: false, endCap: false, isClosed: false);
            if (rising > 0.7f) tuft.Add(tuft.Copy().Flip());                  // seen from below against the light
            // Set after the flipped copy is added, so that both faces are lit alike.
            foreach (ref var corner in tuft.Corners) corner.Normal = (normal + 0.5f * corner.TexCoord.Y * combed).Normalized();
            fur.Add(tuft);
        }
        // Colours need the strip's own 0 to 1 from root to tip, so they come before the texture is
        // squeezed into 0.16 to 1, above the hide's 0.1.
        return fur.Paint(static corner => Color.Lerp(new(0.82f, 0.78f, 0.76f), new(1.12f, 1.16f, 1.20f), corner.TexCoord.Y))
            .Texture(static corner => corner.TexCoord with { Y = 0.16f + 0.84f * corner.TexCoord.Y });
    }
}
