/*
 * Builds a house with galleries, a hanging bridge, a roofed wall and a sluice, each as a sketch of
 * its own. The methods don't call each other; they share the worn tint and stack parts by heights
 * worked out from a few constants, with Roof, House and Landmark for the larger pieces. Boxes lie
 * around their centre, so a part is moved to the middle between its foot and its top.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Buildings of heavy beams for towns between cliffs. Fronts face +z.</summary>
static class Timberwork
{
    static readonly Color worn = new(1.35f, 1.25f, 1.15f);

    /// <summary>Metres that galleries and their posts take before a house's front.</summary>
    public const float GalleryReach = 1.5f;

    /// <summary>Storeys above each other, the upper ones behind galleries that one post carries to the roof.</summary>
    public static MeshSketch Galleries(float width, float depth, int storeys)
    {
        // The posts' middle lies 1.4 m before the house and their half width adds 0.1 m, so they
        // end at GalleryReach exactly, as do the gallery floors.
        const float Floor = 0.4f, High = 2.9f, Deep = GalleryReach - 0.1f;
        var (front, top) = (depth / 2 + Deep, Floor + storeys * High);
        var house = House.Base(width + 0.4f, depth + 0.4f, Floor);
        for (var storey = 0; storey < storeys; storey++)
        {
            var y = Floor + storey * High;
            house.Add(House.Walls(width, depth, y, High));
            if (storey == 0) continue;

            house.Add(MeshSketch.Box(width + 0.5f, 0.22f, Deep + 0.2f).Move(0, y, depth / 2 + Deep / 2)
                .Of(Stuff.Wood, worn));
            foreach (var rail in new[] { 0.55f, 1 })
                house.Add(MeshSketch.Box(width + 0.3f, 0.09f, 0.09f).Move(0, y + rail, front).Of(Stuff.Lacquer));
        }
        for (var post = 0; post < 4; post++)
            house.Add(MeshSketch.Box(0.2f, top + 1, 0.2f).Move((post / 3f - 0.5f) * width, top / 2 - 0.5f, front)
                .Of(Stuff.Wood));
        return house.Add(new Roof(width + 2, depth + Deep + 1.9f, 2.3f, width * 0.55f, 0.55f).Make()
            .Move(0, top - 0.05f, Deep / 2));
    }

    /// <summary>A bridge that hangs between two ledges along x, with pennants below its ropes.</summary>
    public static MeshSketch RopeBridge(float length)
    {
        // Cuts off the fraction: 12 m give 10 planks, 1.2 m apart. The length must be at least 1.1
        // m, as At divides by count.
        var count = (int)(length / 1.1f);
        var (bridge, pennants) = (new MeshSketch(), new MeshSketch());
        for (var i = 0; i < count; i++)
        {
            var (here, next) = (At(i), At(i + 1));
            // Turn takes degrees, and it has to come before Move, so that the plank tilts around
            // its own middle.
            var lean = MathF.Atan2(next.Y - here.Y, next.X - here.X) * 180 / MathF.PI;
            bridge.Add(MeshSketch.Box(0.95f, 0.09f, 1.5f).Turn(Vector3.UnitZ, lean).Move((here + next) / 2)
                .Of(Stuff.Wood, worn));
            if (i % 2 == 0)
                foreach (var z in new[] { -0.78f, 0.78f })
                    pennants.Triangle(new(here + new Vector3(0.15f, 0.95f, z)), new(here + new Vector3(0.5f, 0, z)),
                        new(here + new Vector3(0.85f, 0.95f, z)));
        }
        foreach (var z in new[] { -0.78f, 0.78f })
        {
            // Thirteen points whatever the count; dividing by 12f keeps the fractions between
            // planks, and the last point is At(count), the far end.
            var rope = Enumerable.Range(0, 13).Select(i => At(i * count / 12f) + new Vector3(0, 0.95f, z)).ToArray();
            bridge.Add(MeshSketch.Tube(rope, 0.05f, 4).Of(Stuff.Wood, worn));
            foreach (var x in new[] { -length / 2, length / 2 })
                bridge.Add(MeshSketch.Box(0.24f, 3, 0.24f).Move(x, 0.2f, z).Of(Stuff.Lacquer));
        }
        return bridge.Add(pennants.Flat().Of(Stuff.Cloth, new(0.66f, 0.15f, 0.11f)).Line());

        Vector3 At(float piece)
        {
            // share runs from -1 to 1, so the height is a parabola: 0 at both ends and -0.09 of
            // the length in the middle, which is -1.08 m for 12 m.
            var share = piece / count * 2 - 1;
            return new(share * length / 2, (share * share - 1) * length * 0.09f, 0);
        }
    }

    /// <summary>A piece of the town's wall whose walk lies under a roof.</summary>
    public static MeshSketch CoveredWall()
    {
        const float Length = Landmark.WallLength + 0.1f, Top = Landmark.WallHeight, High = 2.5f;
        var wall = Landmark.Wall();
        // Posts stand at -3/8, -1/8, 1/8 and 3/8 of the length, half a gap from the ends, so the
        // rhythm goes on in a neighbouring piece.
        for (var post = 0; post < 4; post++)
            foreach (var z in new[] { -0.95f, 0.95f })
                wall.Add(MeshSketch.Box(0.2f, High, 0.2f).Move((post - 1.5f) * Length / 4, Top + High / 2, z)
                    .Of(Stuff.Wood));
        return wall.Add(MeshSketch.Box(Length, 0.3f, 2.2f).Move(0, Top + High - 0.1f, 0).Of(Stuff.Lacquer))
            .Add(new Roof(Length, 4, 1.3f, Length, 0).Make().Move(0, Top + High, 0));
    }

    /// <summary>Shut floodgates between piers, across a river that flows along z. Its surface lies at 0.</summary>
    public static MeshSketch Sluice(float width)
    {
        const float High = 6;
        const int Piers = 5;
        var sluice = new MeshSketch();
        // The outer faces of the end piers meet the width: 21.8 m give a bay of 5 m and gates of
        // 3.2 m. The width must exceed 9 m, or nothing is left for the gates.
        var bay = (width - 1.8f) / (Piers - 1);
        for (var pier = 0; pier < Piers; pier++)
        {
            var x = (pier - (Piers - 1) / 2f) * bay;
            // Piers reach from -4 to 6 m, the gates between them from -2 to 5 m.
            sluice.Add(MeshSketch.Box(1.8f, High + 4, 4).Move(x, High / 2 - 2, 0).Of(Stuff.Masonry));
            if (pier == Piers - 1) continue;
            sluice.Add(MeshSketch.Box(bay - 1.8f, High + 1, 0.4f).Move(x + bay / 2, High / 2 - 1.5f, 0)
                .Of(Stuff.Lacquer));
            foreach (var y in new[] { 0.8f, 2.6f })
                sluice.Add(MeshSketch.Box(bay - 1.8f, 0.35f, 0.8f).Move(x + bay / 2, y, 0).Of(Stuff.Wood));
        }
        return sluice.Add(MeshSketch.Box(width, 0.5f, 4.4f).Move(0, High, 0).Of(Stuff.Wood, worn))
            .Add(House.Posts(-width / 2 + 1, width / 2 - 1, 1.6f, 6, High, 2.8f, 0.14f))
            .Add(House.Posts(-width / 2 + 1, width / 2 - 1, -1.6f, 6, High, 2.8f, 0.14f))
            .Add(new Roof(width + 1, 5.6f, 2, width * 0.8f, 0.5f).Make().Move(0, High + 2.8f, 0));
    }
}
