/*
 * Builds the hard parts that grow out of a beast as meshes of their own: antlers, horns, tusks and
 * whiskers on the head, claws or hooves at the toes. Horns picks a shape by the breed's Growth and
 * lays it out in lengths of the head; OnHead then colours it, brings it into HeadFrame and binds
 * it to the head's bone. Claws starts from the toe joints, which are shares of H, and so scales by
 * H before it binds. Both shape the left side and let Double add the other, save for the single
 * horn, which stands on the middle line.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

sealed partial class Beast
{
    static readonly Color horn = Dyes.Hex("C9B68C"), oldHorn = Dyes.Hex("5B4733"), gold = Dyes.Hex("D3A548"), oldTooth = Dyes.Hex("A8834E");

    /// <summary>Antlers, horns and ears, measured in lengths of the head.</summary>
    MeshSketch Horns()
    {
        switch (breed.Growth)
        {
            case Growth.Antlers:
                var beam = Prong(0.050f, new(0.07f, 0.16f, 0.20f), new(0.17f, 0.36f, 0.12f), new(0.36f, 0.62f, 0.02f),
                    new(0.40f, 0.92f, 0.06f), new(0.30f, 1.18f, 0.20f));
                // Each tine's middle point lies 55% of the way along and 0.03 lower, so that the
                // tine sags a little before it rises.
                foreach (var (from, to) in new[] { (new Vector3(0.12f, 0.26f, 0.15f),
                    new Vector3(0.15f, 0.44f, 0.44f)), (new(0.27f, 0.48f, 0.06f), new(0.30f, 0.66f, 0.34f)),
                    (new(0.39f, 0.74f, 0.03f), new(0.55f, 0.94f, 0.16f)),
                    (new(0.38f, 1.00f, 0.10f), new(0.48f, 1.16f, 0.32f)) })
                    beam.Add(Prong(0.032f, from, Vector3.Lerp(from, to, 0.55f) - new Vector3(0, 0.03f, 0), to));
                if (breed.Crown > 1)
                    foreach (var to in new[] { new Vector3(0.46f, 1.20f, -0.10f), new(0.58f, 1.12f, 0.02f), new(0.30f, 1.30f, 0.02f) })
                    {
                        // All three extra points start here, close to the beam's fourth point, so
                        // that their roots are hidden inside it.
                        var fork = new Vector3(0.40f, 0.90f, 0.05f);
                        beam.Add(Prong(0.030f, fork, (fork + to) / 2 + new Vector3(0.03f, 0, 0), to));
                    }
                // The same point as the beam's first: scaling about it lets the antlers grow with
                // Crown while their foot stays on the skull.
                var root = new Vector3(0.07f, 0.16f, 0.20f);
                return OnHead(beam.Move(-root).Scale(breed.Crown).Move(root).Double(), breed.Coat.Horn, breed.Coat.HornTip);
            case Growth.Horn:
                return OnHead(Prong(0.036f, new(0, 0.13f, 0.34f), new(0, 0.34f, 0.50f), new(0, 0.58f, 0.62f),
                    new(0, 0.84f, 0.70f)), gold, Dyes.Hex("FFF3CC"));
            case Growth.DragonHorns:
                var main = Prong(0.048f, new(0.09f, 0.13f, 0.20f), new(0.15f, 0.34f, 0.02f), new(0.22f, 0.50f, -0.22f),
                    new(0.20f, 0.72f, -0.36f));
                main.Add(Prong(0.030f, new(0.16f, 0.38f, -0.03f), new(0.22f, 0.52f, 0.04f), new(0.24f, 0.64f, 0.06f)));
                var whiskers = Prong(0.013f, [.. Tailor.Curve([new(0.09f, -0.04f, MuzzleTip + 0.03f), new(0.24f, 0.02f, MuzzleTip + 0.05f),
                    new(0.36f, -0.02f, 0.76f), new(0.42f, -0.14f, 0.56f), new(0.50f, -0.18f, 0.32f),
                    new(0.60f, -0.06f, 0.10f)], 3)]);
                // Horns and whiskers go through OnHead apart, since each call spreads its two
                // colours over the height of its own sketch.
                return OnHead(main.Double(), oldHorn, horn)
                    .Add(OnHead(whiskers.Double(), breed.Coat.Hair, breed.Coat.Hair).Fine());
            case Growth.Curved:
                return OnHead(Prong(0.062f, [.. Tailor.Curve([new(0.10f, 0.13f, 0.22f), new(0.20f, 0.32f, 0.12f), new(0.34f, 0.46f, -0.06f),
                    new(0.42f, 0.68f, -0.14f), new(0.36f, 0.92f, -0.02f)], 3)]).Double(), oldHorn, tooth);
            case Growth.Tusks:
                var (size, gum) = (breed.Tusk, new Vector3(0.080f, -0.15f, 0.72f));
                // Length grows with size but thickness only with its root: a size of 4 gives a
                // tusk four times as long and twice as thick. The gum stays where it is.
                var tusk = Prong(0.050f * MathF.Sqrt(size), [.. Tailor.Curve([gum, gum + new Vector3(0.085f, 0.00f, 0.06f) * size,
                    gum + new Vector3(0.140f, 0.12f, 0.12f) * size, gum + new Vector3(0.120f, 0.30f, 0.05f) * size], 4)]);
                // The copy is shrunk about the gum and then set 0.13 further back, so that it
                // keeps its own root in the jaw.
                if (breed.IsWild)                                                      // behind the large ones there are smaller ones
                    tusk.Add(tusk.Copy().Move(-gum).Scale(0.62f).Move(gum + new Vector3(0.020f, 0.010f, -0.13f)));
                return OnHead(tusk.Double(), oldTooth, tooth);
            default:
                return new();
        }

        // Thins evenly from the full thickness at the root to 8% of it at the tip, so 0.050 ends
        // at 0.004.
        static MeshSketch Prong(float thick, params Vector3[] way) =>
            MeshSketch.Tube(way, share => new(thick * (1 - share * 0.92f)), 5);

        MeshSketch OnHead(MeshSketch sketch, Color root, Color tip)
        {
            // Measured before the move into HeadFrame, so that root and tip are told apart by
            // height in the head's own directions, however the head is held. The sketch needs some
            // height, as it is divided by.
            var bounds = sketch.Bounds;
            return sketch.Paint(corner => Color.Lerp(root, tip, (corner.Position.Y - bounds.Min.Y) / bounds.Size.Y))
                .Transform(HeadFrame).Bind(Rig["Head"]);
        }
    }

    /// <summary>Claws, or the horn of hooves.</summary>
    MeshSketch Claws()
    {
        var (feet, claw) = (new MeshSketch(), breed.Coat.Claw);
        var size = breed.Limb * breed.Foot;
        foreach (var bone in new[] { "L Fore Toes", "L Hind Toes" })
        {
            var toes = Joint(bone);
            var foot = new MeshSketch();
            // The outer claws sit further back than the inner ones: 0.061 against 0.067 ahead of
            // the joint, times size.
            if (breed.Feet == Feet.Paws)
                foreach (var side in new[] { -0.9f, -0.3f, 0.3f, 0.9f })
                    foot.Add(MeshSketch.Cone(0.0085f * size, 0.034f * size, 4).Turn(Vector3.UnitX, 112)
                        .Move(toes.X + side * 0.030f * size, 0.024f * size,
                            toes.Z + (0.070f - MathF.Abs(side) * 0.010f) * size));
            else if (breed.Feet == Feet.Pads)
                foreach (var side in new[] { -1f, 1f })
                    foot.Add(MeshSketch.Sphere(0.017f, 6, 4).Scale(1, 0.8f, 1.3f).Move(toes.X + side * 0.036f, 0.024f, toes.Z + 0.090f));
            else if (breed.Feet == Feet.Hooves) foot.Add(Hoof().Move(toes with { Y = 0 }));
            else
                foreach (var side in new[] { -1f, 1f })
                    foot.Add(MeshSketch.Loft([MeshSketch.Ring(new(0, 0, 0.012f), 0.025f, 0.050f, 8),
                        MeshSketch.Ring(new(0, 0.056f, 0), 0.019f, 0.034f, 8)]).Scale(size)
                        .Move(toes.X + side * 0.023f * size, 0, toes.Z + (IsRunner ? 0.026f : 0.012f * size)));
            // Each foot is bound to its own bone before the feet are joined; Double needs the Rig
            // to find the bones of the other side.
            feet.Add(foot.Scale(H).Bind(Rig[bone]));
        }
        return feet.Paint(claw).Double(Rig);
    }
}
