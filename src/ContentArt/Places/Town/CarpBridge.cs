/*
 * Builds the bridge around a curve of 13 points, its back, which the deck, the rails and the posts
 * all follow. Its ends lie at height 0 and z of half the length to both sides, and the middle is
 * rise above them. Wood, lacquer and gold are gathered in three meshes and joined at the end, each
 * with its own material.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A bridge of red lacquered wood along z, bent like the back of a carp.</summary>
static class CarpBridge
{
    static readonly Color gold = new(1, 0.74f, 0.26f), red = new(1.7f, 1.15f, 1), planks = new(1.2f, 1.02f, 0.88f);

    public static MeshSketch Make(float length, float width, float rise)
    {
        const int Pieces = 12;
        const float Deep = 3.2f;                                                 // metres from the ends down to where the piles stand
        // A parabola over share from -1 to 1. With length 12 and rise 2, point 3 has share -0.5,
        // so it lies at z -3 and height 1.5.
        var back = Enumerable.Range(0, Pieces + 1).Select(i => i * 2f / Pieces - 1)
            .Select(share => new Vector3(0, rise * (1 - share * share), share * length / 2)).ToArray();
        var (deck, frame, caps) = (new MeshSketch(), new MeshSketch(), new MeshSketch());
        foreach (var (a, b) in back.Zip(back.Skip(1)))
        {
            var (edge, below) = (new Vector3(width / 2 + 0.1f, 0, 0), new Vector3(0, 0.12f, 0));
            // A quad for the upper side and one for the underside. The open sides between them are
            // covered by the lowest beam of the frame.
            deck.Quad(a + edge, a - edge, b - edge, b + edge).Quad(a - edge - below, a + edge - below, b + edge - below, b - edge - below);
        }
        foreach (var side in new[] { -1, 1 })
        {
            var edge = new Vector3(side * (width / 2 + 0.12f), 0, 0);
            foreach (var (above, wide, high) in new[] { (-0.12f, 0.09f, 0.20f), (0.55f, 0.05f, 0.05f), (1.02f, 0.09f, 0.07f) })
                frame.Add(MeshSketch.Tube([.. back.Select(spot => spot + edge + new Vector3(0, above, 0))], _ => new(wide, high), 4));
            // Only each second point gets a post, so Pieces must be even for the far end to have
            // one.
            for (var i = 0; i <= Pieces; i += 2)
            {
                var isEnd = i is 0 or Pieces;
                var (foot, tall) = (back[i] + edge, isEnd ? 1.5f : 1.2f);
                frame.Add(MeshSketch.Box(0.17f, tall, 0.17f).Move(foot + new Vector3(0, tall / 2, 0)));
                caps.Add(MeshSketch.Lathe([new(0.13f, 0), new(0.15f, 0.09f), new(0.09f, 0.20f), new(0, 0.34f)], 6).Scale(isEnd ? 1.3f : 1)
                    .Move(foot + new Vector3(0, tall, 0)));
                // Piles stand a third of the way out from the middle and reach from -Deep up to
                // the post's foot: for a foot at 1.78 the box is 4.98 tall with its middle at
                // -0.71.
                if (i is 4 or Pieces - 4) frame.Add(MeshSketch.Box(0.28f, foot.Y + Deep, 0.28f).Move(foot with { Y = (foot.Y - Deep) / 2 }));
            }
        }
        return deck.Flat().Of(Stuff.Wood, planks).Add(frame.Of(Stuff.Lacquer, red)).Add(caps.Smooth(60).Of(Stuff.Plain, gold));
    }
}
