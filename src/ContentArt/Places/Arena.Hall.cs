/*
 * Fills the hall and its yards: doors, walls, vault, floor, stream, statues and fires. Most
 * methods work alike: they build a mesh, store it by name in place, then put it by that name with
 * Stand, Put, Shine or Hang, and some also add to the shared list of lamps. look supplies colours
 * and surfaces, and look.Channel decides whether AddFloor adds a lake and cave rock or glowing
 * veins and a polish. AddFires adds the brazier and fire that AddYards uses again. Random numbers
 * come from fixed seeds, so the hall comes out the same on each run.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The buildings of the hall: walls, vault, floor and what stands on it.</summary>
sealed partial class Arena
{
    /// <summary>
    /// Angle 0 points to +z and a quarter turn to +x, the way a yaw turns a model's front. The Y of
    /// the result is the map's z, and its length is 1, so callers multiply by metres.
    /// </summary>
    static Vector2 Outwards(float angle) => new(MathF.Sin(angle), MathF.Cos(angle));

    /// <summary>
    /// Multiply radians by this to get degrees, divide degrees by it to get radians.
    /// </summary>
    const float Degrees = 180 / MathF.PI;

    void AddDoors()
    {
        place.Model("Gate", Sanctum.Portal(PortalHeight).Occlude(2, 0.5f)).AsGate(isShut: false);
        AddDoorModel();
        foreach (var side in new[] { -1, 1 }) Stand("Gate", new(0, side * DoorLine), side < 0 ? North : South);
        // The two doors carry their positions in the layout itself, which is why Raid is put
        // without one. They lie on the same lines as the gates above, so a change of DoorLine
        // moves both.
        place.Layout("Raid", $"<RaidObjectManager>{Door("AnimDoor", new(0, Floor, -DoorLine))}{Door("AnimDoor_2", new(0, Floor, DoorLine))}</RaidObjectManager>");
        place.Put("Raid");
        place.Model("Far gate", Landmark.Gate(isShut: true).Occlude(2, 0.5f)).AsGate(isShut: true);
        Stand("Far gate", new(0, -YardEnd - 1), North);
    }

    /// <summary>Adds the bays of the wall, from one portal to the other on both sides.</summary>
    void AddWalls()
    {
        var (width, places) = Sanctum.Round(Court, bays: 10);
        place.Model("Bay", Sanctum.Bay(width, High, look.Flame * new Color(0.7f, 0.7f, 0.7f), look.Day).Occlude(3, 0.5f))
            .WithBox(Solid.Building, new(0, 8, -1.2f), new(width, 20, 2.4f));
        // The banner is added to the stored model before the bays are placed. Half a width aside
        // is the edge of the bay's box, so it hangs on the joint between two bays.
        place.Models["Bay"].Add([Banner(2.7f, 6.8f, new(width / 2, Sanctum.Rail, 2.85f))]);
        foreach (var (at, yaw) in places) Stand("Bay", at, yaw);
        place.Model("Window wall", Sanctum.WindowWall(Landmark.GateWidth + 2, PortalHeight, High, look.Day, Rose).Occlude(3, 0.5f));
        foreach (var side in new[] { -1, 1 }) Stand("Window wall", new(0, side * Court), side < 0 ? North : South);
        foreach (var side in new[] { -1, 1 }) lamps.Add(new(0, Floor + PortalHeight + Rose, side * (Court - 8)), look.Day, 40);
        place.Model("Moonlight", Moonlight()).WithoutShadow();
        // The same turns as for the window walls make the light's +z point into the hall.
        foreach (var side in new[] { -1, 1 }) place.Put("Moonlight", new(0, Floor, side * (Court - 1.5f)), side < 0 ? North : South);

        place.Model("Shaft", Shaft(look.Day)).WithoutShadow();
        foreach (var (at, yaw) in places) place.Put("Shaft", new(at.X, Floor + Sanctum.Sill, at.Y), yaw);
    }

    /// <summary>A banner in the colours of the hall's lord.</summary>
    ModelNode Banner(float wide, float high, Vector3 at)
    {
        var banner = Heraldry.Banner("Cloth", wide, high, look.Banner, seed: 3, emblem: look.Crest);
        banner.Position = at;
        return banner;
    }

    /// <summary>Metres of the radius of the round windows over the portals.</summary>
    const float Rose = 8.6f;

    /// <summary>
    /// Lit air before a round window, brightest at the glass, so that fighters in the middle stand dark before it. Its front is +z.
    /// </summary>
    MeshSketch Moonlight()
    {
        const int Cards = 7;
        var light = new MeshSketch();
        for (var card = 0; card < Cards; card++)
        {
            // Card 0 lies at -7.3 m, card 3 at 0 and card 6 at 7.3 m. The float in the divisor
            // prevents a whole-number division, and the factor 0.85 keeps the outer cards off the
            // rim, where their height would be zero.
            var aside = (card / (Cards - 1f) * 2 - 1) * Rose * 0.85f;
            // Half the height of a round window at that distance from its middle: 8.6 m at the
            // centre and about 4.5 m for the outer cards, so that together the cards fill a
            // circle.
            var half = MathF.Sqrt(Rose * Rose - aside * aside);
            light.Quad(Spot(-1, 0), Spot(1, 0), Spot(1, 1), Spot(-1, 1));

            // A corner of the light between the glass and the floor.
            Corner Spot(int edge, float end)
            {
                // At the glass a card spans the window's chord. At the far end, 34 m on, it runs
                // from the floor up to 1.4 times half, about 12 m for the middle card.
                var height = float.Lerp(PortalHeight + Rose + 3 + edge * half, (edge + 1) * half * 0.7f, end);
                return new(new(aside * (1 + 0.5f * end), height, 34 * end))
                {
                    // The alpha falls to 0 at the far end, so no card shows an edge in the middle
                    // of the hall.
                    TexCoord = new(0.5f + edge * 0.5f, 0.5f), Color = look.Day.WithAlpha(0.30f * (1 - end)),
                };
            }
        }

        // The glass itself is brightest.
        foreach (var (reach, strength) in new[] { (Rose * 1.3f, 0.45f), (Rose * 2.7f, 0.30f) })
        {
            light.Quad(Glare(-1, -1), Glare(1, -1), Glare(1, 1), Glare(-1, 1));

            Corner Glare(int x, int y) => new(new(x * reach, PortalHeight + Rose + 3 + y * reach, 0.6f))
            {
                TexCoord = new(0.5f + x * 0.5f, 0.5f + y * 0.5f), Color = look.Day.WithAlpha(strength),
            };
        }
        return light.Cover(beam);
    }

    /// <summary>The light that falls into the hall from the two windows of a bay. Its front is +z.</summary>
    static MeshSketch Shaft(Color light)
    {
        var shaft = new MeshSketch();
        foreach (var x in new[] { -2.7f, 2.7f }) shaft.Quad(Spot(x, -1, 1), Spot(x, 1, 1), Spot(x, 1, 0), Spot(x, -1, 0));
        return shaft.Cover(beam);

        // With top at 1 the shaft is 4 m wide, 10 m over the sill and close to the wall; with top
        // at 0 it is 8 m wide, 13 m below the sill, 17.5 m out and fully faded.
        Corner Spot(float x, int edge, float top) => new(new(x + edge * (4 - 2 * top), 10 * top - 13 * (1 - top), 0.5f + 17 * (1 - top)))
        {
            TexCoord = new(0.5f + edge * 0.5f, 0.5f), Color = Color.Lerp(light, Color.White, 0.3f).WithAlpha(0.42f * top),
        };
    }

    /// <summary>Adds a vault with ribs and a hole, through which the day falls in.</summary>
    void AddDome()
    {
        const int Around = 80, Rings = 32;
        const float Wide = Court + 3, Rise = 9, Hole = 13;
        var light = Geometry.Rotation(SunTurn).Rotate(Vector3.UnitZ);
        var height = High + Rise * 0.8f;
        // Goes back along the light from the middle of the floor up to this height, so that the
        // sunbeam through the hole lands there. A light of (0.6, -0.8, 0) and a height of 16 give
        // (-12, 0). The light has to point downwards, as its Y is the divisor.
        var middle = -new Vector2(light.X, light.Z) / -light.Y * height;
        var dome = new MeshSketch();
        // A quad is drawn when its four corners exist; one corner inside the hole drops it.
        for (var ring = 0; ring < Rings; ring++)
            for (var i = 0; i < Around; i++)
                if (Spot(ring, i) is { } a && Spot(ring, i + 1) is { } b && Spot(ring + 1, i + 1) is { } c && Spot(ring + 1, i) is { } d)
                    dome.Quad(new Corner(a), new(b), new(c), new(d));
        dome.Smooth(60).Texture(static corner => new(corner.Position.X / 12, corner.Position.Z / 12)).Paint(new Color(0.42f, 0.41f, 0.46f));
        place.Model("Dome", dome.Cover(Rock.Surface with { Name = "Dome", IsTwoSided = true }).Mirror());
        place.Put("Dome", new(0, Floor, 0));

        place.Model("Rim", Rim(middle, Hole, Vault)).WithoutShadow();
        place.Put("Rim", new(0, Floor, 0));
        AddEclipse(light, new(middle.X, height, middle.Y));

        place.Model("Rays", Rays(light, new(middle.X, height, middle.Y), Hole)).WithoutShadow();
        place.Put("Rays", new(0, Floor, 0));

        // Points near the hole move onto its rim, those in it are left out.
        Vector3? Spot(int ring, int i)
        {
            // The vector is multiplied by ring before it is divided by Rings. A plain ring / Rings
            // would be a whole-number division and give 0 up to the last ring.
            var point = Outwards(i * MathF.Tau / Around) * Wide * ring / Rings;
            var toMiddle = Vector2.Distance(point, middle);
            // The arguments go x first, then z, to match Outwards, where angle 0 is +z.
            var edge = Torn(Hole, MathF.Atan2(point.X - middle.X, point.Y - middle.Y));
            // With an edge at 13 m, a point at 11.5 m is dropped, points at 12.4 and 13.7 m move
            // to 13 m, and one at 14.5 m stays. This turns the stair-stepped grid into a clean
            // outline.
            if (toMiddle < edge - 1) return null;
            if (toMiddle < edge + 1) point = middle + (point - middle) * edge / toMiddle;
            return Vault(point);
        }

        static Vector3 Vault(Vector2 point)
        {
            // Beyond the foot of the vault the distance is held at Wide, as the root below would
            // otherwise be taken of a negative number. The height thus runs from High at the foot
            // to High + 9 in the middle.
            var away = Math.Min(point.Length(), Wide);
            return new(point.X, High + Rise * MathF.Sqrt(1 - away * away / (Wide * Wide)), point.Y);
        }
    }

    /// <summary>
    /// The second coordinate is fixed, so the radius depends on the direction alone: for a hole of
    /// 13 m a noise of 0.5 gives 13.65 m.
    /// </summary>
    float Torn(float hole, float turn) => hole * (1 + 0.10f * noise.At(turn * 2, 5));

    /// <summary>The thick edge of the hole in the vault, with light along it.</summary>
    MeshSketch Rim(Vector2 middle, float hole, Func<Vector2, Vector3> vault)
    {
        const int Stones = 96;
        var (rim, chance) = (new MeshSketch(), new Random(31));
        for (var i = 0; i < Stones; i++)
        {
            var turn = i * MathF.Tau / Stones;
            // One stone in three sits 0.8 m farther out and 1.2 m lower than its neighbours, which
            // gives the edge its thickness.
            var isLower = i % 3 == 0;
            var spot = vault(middle + Outwards(turn) * (Torn(hole, turn) + (isLower ? 0.9f : 0.1f) + 0.6f * chance.NextSingle()));
            var stone = MeshSketch.Box(1.3f + 0.6f * chance.NextSingle(), 1 + 1.2f * chance.NextSingle(), 1.3f + 1.6f * chance.NextSingle(), 0.12f)
                .Turn(Vector3.UnitX, 26 * (chance.NextSingle() - 0.5f)).Turn(Vector3.UnitZ, 30 * (chance.NextSingle() - 0.5f));
            var shade = 0.30f + 0.14f * chance.NextSingle();
            // Painting has to come before the turn around Y. Until then the stone's -z side is the
            // one that will face the hole, and it takes the flame's colour; afterwards the test
            // would pick one side of the world instead.
            stone.Paint(corner => Color.Lerp(new(shade, shade, shade * 1.1f), look.Flame, corner.Position.Z < -0.3f ? 0.55f : 0));
            rim.Add(stone.Turn(Vector3.UnitY, turn * Degrees).Move(spot - new Vector3(0, isLower ? 1.5f : 0.3f, 0)));
        }
        return rim.Texture(static corner => new(corner.Position.X / 9, corner.Position.Y / 9)).Cover(Rock.Surface
            with { Name = "Rim", IsTwoSided = true }).Mirror();
    }

    /// <summary>Adds a covered sun over the hole, whose crown has the hall's colour.</summary>
    void AddEclipse(Vector3 light, Vector3 hole)
    {
        const int Around = 96;
        const float Disc = 6.2f;
        // The two directions span the plane across the light, so the disc is seen face-on from
        // along the beam. The light must not be vertical, or the cross product has no length to
        // normalise. The centre lies 7 m up the light from the hole.
        var (aside, center) = (Vector3.Normalize(Vector3.Cross(light, Vector3.UnitY)), hole - light * 7);
        // The light and aside are at right angles and of length 1, so this needs no normalising.
        var across = Vector3.Cross(light, aside);
        (float Away, float Strength)[] crown = [(Disc * 0.97f, 1), (Disc * 1.06f, 0.95f), (Disc * 1.25f, 0.42f), (Disc * 1.8f, 0.16f),
            (Disc * 3.4f, 0)];
        var (disc, corona) = (new MeshSketch(), new MeshSketch());
        for (var i = 0; i < Around; i++)
        {
            disc.Triangle(new(center) { Color = new(0.03f, 0.02f, 0.05f) }, Dark(i), Dark(i + 1));
            // Five radii make four bands. The first begins at 0.97 of the disc's radius, under its
            // dark edge, so no gap shows between them; the last ends at strength 0 and fades out.
            for (var ring = 0; ring + 1 < crown.Length; ring++)
                corona.Quad(Bright(ring, i), Bright(ring, i + 1), Bright(ring + 1, i + 1), Bright(ring + 1, i));
        }
        place.Model("Eclipse", disc.Cover(new Surface("Eclipse") { Shader = "Unlit", IsTwoSided = true }).Mirror()).WithoutShadow();
        place.Model("Corona", corona.Cover(beam).Mirror()).WithoutShadow();
        foreach (var part in new[] { "Eclipse", "Corona" }) place.Put(part, new(0, Floor, 0));

        Vector3 At(float away, int i) => center + (aside * MathF.Sin(i * MathF.Tau / Around) + across * MathF.Cos(i * MathF.Tau / Around)) * away;

        Corner Dark(int i) => new(At(Disc, i)) { Color = new(0.05f, 0.03f, 0.07f) };

        Corner Bright(int ring, int i)
        {
            var (away, strength) = crown[ring];
            // The two inner rings stay round to fit the disc, and the outer ones flicker in
            // length. The remainder gives step 96 the noise of step 0, which closes the circle
            // without a seam.
            var flare = ring < 2 ? 1 : 1 + 0.35f * noise.At(i % Around * 0.9f, ring);
            // One fixed texture point leaves the shape of the glow to the corner alphas.
            return new(At(away * flare, i)) { TexCoord = new(0.5f, 0.5f),
                Color = Color.Lerp(look.Flame, Color.White, ring < 2 ? 0.55f : 0.1f).WithAlpha(strength) };
        }
    }

    /// <summary>The light below the hole: a wide beam, and narrow streaks in it.</summary>
    static MeshSketch Rays(Vector3 light, Vector3 top, float radius)
    {
        var (rays, chance) = (new MeshSketch(), new Random(4));
        var aside = Vector3.Normalize(Vector3.Cross(light, Vector3.UnitY));
        var across = Vector3.Cross(light, aside);
        // Stretches the light until it has come down by top.Y, to height 0. From (-12, 16, 0)
        // along (0.6, -0.8, 0) that is 20 m and ends in the middle of the floor.
        var down = light * (top.Y / -light.Y);
        // Three cards through the same axis, 60 degrees apart, so that from any side at least one
        // of them shows its breadth.
        for (var card = 0; card < 3; card++) Add(default, Turned(card * MathF.PI / 3 + 0.3f), radius * 1.1f, 0.10f);
        for (var streak = 0; streak < 9; streak++)
        {
            var (sin, cos) = MathF.SinCos(streak * 2.4f);
            // Steps of 2.4 radians, close to the golden angle, and a root of the share spread the
            // streaks evenly over the hole. With a radius of 13 m the first lies about 2.6 m from
            // the axis and the last about 10.7 m.
            Add((aside * sin + across * cos) * radius * 0.85f * MathF.Sqrt((streak + 0.5f) / 9), Turned(0.5f * (chance.NextSingle() - 0.5f)),
                0.6f + 1.4f * chance.NextSingle(), 0.16f);
        }
        return rays.Cover(beam).Mirror();

        Vector3 Turned(float angle) => aside * MathF.Cos(angle) + across * MathF.Sin(angle);

        void Add(Vector3 off, Vector3 side, float half, float strength)
        {
            rays.Quad(Spot(-1, 1), Spot(1, 1), Spot(1, 0), Spot(-1, 0));

            Corner Spot(int edge, float end) => new(top + off + down * end + side * half * edge)
            {
                TexCoord = new(0.5f + edge * 0.5f, 0.5f), Color = new(1, 0.96f, 0.86f, strength * (1 - 0.8f * end)),
            };
        }
    }

    /// <summary>Adds the floor with the sign in its middle, and the stream around the place of the fight with eight more that feed it.</summary>
    void AddFloor()
    {
        const float Wide = 1.5f, Feeder = 0.5f;
        var trodden = new Color(0.42f, 0.42f, 0.48f);                     // whoever fights on it stands out
        place.Model("Sign", look.Emblem(Sign).Paint(corner => corner.Color * trodden)).WithoutShadow();
        Stand("Sign", Vector2.Zero);
        // Four lines of brass: two petal outlines and two plain circles, one of them 1.2 m inside
        // the stream.
        place.Model("Inlay", Inlay(Petal).Add(Inlay(InnerPetal)).Add(Inlay(static _ => Sign + 1)).Add(Inlay(static _ => Stream - 1.2f))
            .Flip().Of(Stuff.Plain, look.Inlay * new Color(0.5f, 0.5f, 0.5f)).Mirror()).WithoutShadow();
        place.Put("Inlay", new(0, Floor, 0));
        if (look.Channel != waterSurface)
        {
            // A wide faint line under a narrow strong one looks like a glowing core with a halo.
            // The model is put 2 cm above the brass, so that the two don't lie in one plane.
            place.Model("Veins", Vein(1.10f, 0.34f).Add(Vein(0.17f, 1)).Cover(beam).Mirror()).WithoutShadow();
            place.Put("Veins", new(0, Floor + 0.02f, 0));
            for (var i = 0; i < 12; i++)
            {
                var spot = Outwards(i * MathF.Tau / 12) * (i % 2 == 0 ? 17 : 11);
                lamps.Add(new(spot.X, Floor + 1.4f, spot.Y), look.Flame * new Color(0.55f, 0.55f, 0.55f), 11);
            }
        }

        var stream = new MeshSketch();
        const int Around = 72;
        for (var i = 0; i < Around; i++) stream.Quad(Spot(Stream, i), Spot(Stream + Wide, i), Spot(Stream + Wide, i + 1), Spot(Stream, i + 1));
        var kerbs = Kerb(Stream - 0.35f).Add(Kerb(Stream + Wide));
        for (var feeder = 0; feeder < 8; feeder++)
        {
            // The half step sets the feeders at 22.5, 67.5 degrees and so on, which keeps them off
            // the way between the doors at 0 and 180.
            var turn = Outwards((feeder + 0.5f) * MathF.Tau / 8);
            // A quarter turn of the direction, half a metre long, taken to both sides: the feeder
            // is 1 m wide.
            var side = new Vector2(turn.Y, -turn.X) * Feeder;
            stream.Quad(Flat(turn * (Stream + Wide) - side), Flat(turn * (Court - 1) - side), Flat(turn * (Court - 1) + side),
                Flat(turn * (Stream + Wide) + side));
        }
        // Texture points come from the position on the map, so the pattern runs on without a break
        // where a feeder meets the ring. Ref is needed to write into the mesh's own corners.
        foreach (ref var corner in stream.Corners)
            (corner.Normal, corner.TexCoord) = (Vector3.UnitY, new(corner.Position.X / 7, corner.Position.Z / 7));
        stream.Paint(look.Channel == waterSurface ? new Color(0.8f, 1, 1, 0.55f) : Color.White);
        place.Model("Stream", stream.Cover(look.Channel).Mirror()).WithoutShadow();
        place.Put("Stream", new(0, Floor, 0));
        if (look.Channel == waterSurface)
        {
            Flood();
            AddCave();
        }
        else Polish();
        place.Model("Kerbs", kerbs.Of(Stuff.Plaster, new(0.72f, 0.70f, 0.68f))).WithoutShadow();
        place.Put("Kerbs", new(0, Floor, 0));
        for (var i = 0; i < 24; i++)
        {
            var spot = Outwards(i * MathF.Tau / 24) * (Stream + Wide / 2);
            lamps.Add(new(spot.X, Floor + 0.9f, spot.Y), look.Flame * new Color(0.7f, 0.7f, 0.7f), 8);
        }

        // Light in the joints between the stones, which draws the petals.
        MeshSketch Vein(float half, float strength) => Inlay(Petal, half).Add(Inlay(InnerPetal, half)).Add(Inlay(static _ => Sign + 1, half)).Flip()
            .Paint(corner =>
            {
                // The cloud noise makes the glow uneven along the lines. A noise of 0.5 gives
                // 1.07, held at 1, and one of -0.6 gives 0.08, raised to 0.12, so no stretch goes
                // dark.
                var heat = 0.62f + 0.9f * noise.Cloud(corner.Position.X / 5, corner.Position.Z / 5, 2);
                return look.Flame.WithAlpha(strength * Math.Clamp(heat, 0.12f, 1));
            });

        // A line of brass between the stones.
        static MeshSketch Inlay(Func<float, float> away, float half = 0.055f)
        {
            const int Steps = 288;
            var line = new MeshSketch();
            for (var i = 0; i < Steps; i++)
            {
                var (from, to) = (At(i), At(i + 1));
                var (start, end) = (Side(i), Side(i + 1));
                line.Quad(Edge(from - start, 0), Edge(from + start, 1), Edge(to + end, 1), Edge(to - end, 0));
            }
            foreach (ref var corner in line.Corners) corner.Normal = Vector3.UnitY;
            return line;

            // The first texture coordinate runs from 0 to 1 across the line, which lets the veins
            // fade towards both sides when covered with the beam.
            static Corner Edge(Vector2 point, float side) => Flat(point) with { TexCoord = new(side, 0.5f) };

            Vector2 At(int step) => Outwards(step * MathF.Tau / Steps) * away(step * MathF.Tau / Steps);

            Vector2 Side(int step)
            {
                // The direction of the line is taken from the points before and after.
                // Neighbouring pieces thus share the same side at their joint, and a bend leaves
                // no gap. The function for the distance has to give the same value again after a
                // full turn, as steps -1 and 289 are asked for too.
                var way = Vector2.Normalize(At(step + 1) - At(step - 1));
                return new Vector2(way.Y, -way.X) * half;
            }
        }

        static Corner Flat(Vector2 point) => new(new(point.X, 0.035f, point.Y));

        static Corner Spot(float away, int i) => Flat(Outwards(i * MathF.Tau / Around) * away);

        // The profile covers the 0.35 m outwards from the given radius, 7 cm high, with its feet
        // sunk 5 cm. That is why the inner kerb starts at Stream - 0.35 and the outer one at
        // Stream + Wide: both end exactly at the channel.
        static MeshSketch Kerb(float away) => MeshSketch.Loft([.. new[] { (0f, -0.05f), (0.04f, 0.07f), (0.31f, 0.07f), (0.35f, -0.05f) }
            .Select(point => MeshSketch.Ring(new(0, point.Item2, 0), away + 0.35f - point.Item1, away + 0.35f - point.Item1, Around))],
                startCap: false, endCap: false);
    }

    /// <summary>Adds the fire over the stream, before which fighters are seen as before a wall of light.</summary>
    void AddBlaze()
    {
        const int Around = 72;
        // The middle of the stream, which AddFloor makes 1.5 m wide; a new width there has to be
        // halved here.
        const float Middle = Stream + 0.75f;
        var glow = new MeshSketch();
        // Two rings of light share the same circle, a high faint one and a low strong one, so the
        // glow is densest near the ground.
        foreach (var (high, strength, light) in new[] { (9f, 0.16f, look.Flame), (3.2f, 0.34f, look.Flame) })
            for (var i = 0; i < Around; i++)
            {
                var (from, to) = (Outwards(i * MathF.Tau / Around) * Middle, Outwards((i + 1) * MathF.Tau / Around) * Middle);
                glow.Quad(Spot(from, 0, 0.5f), Spot(to, 0, 0.5f), Spot(to, high, 1), Spot(from, high, 1));

                Corner Spot(Vector2 point, float height, float v) =>
                    new(new(point.X, height, point.Y)) { TexCoord = new(0.5f, v), Color = light.WithAlpha(strength) };
            }
        place.Model("Blaze", glow.Cover(beam)).WithoutShadow();
        place.Put("Blaze", new(0, Floor, 0));
        place.Layout("Flames", $"""
            <Object>
              {Burning("Flame", 150, "1.1 2.8", look.Flame)}
              {Burning("FlameGlow", 110, "0.7 1.8", look.Flame)}
              <ParticleSystem Material="Effects/SparkGlow.mat" Rate="30" StartsFull="True" Shape="Ring" Radius="{Middle}" Speed="0 0.4" Gravity="-0.12" Unrest="1.2" Life="2 4" Size="0.08 0.2" StartColor="{look.Air.Specks}FF"/>
            </Object>
            """);
        place.Put("Flames", new(0, Floor + 0.2f, 0));

        static string Burning(string picture, int rate, string size, Color color) => $"""
            <ParticleSystem Material="Effects/{picture}.mat" Pictures="4" Rate="{rate}" StartsFull="True" Facing="Flight" Stretch="0.5"
                Shape="Ring" Radius="{Middle}" Speed="0 0" Gravity="-0.25" Life="0.6 1.3" Size="{size}" StartColor="{Hex(color)}FF">
              {ComesAndGoes(0.3f, "FF")}
            </ParticleSystem>
            """;
    }

    /// <summary>Metres from the middle to the water around the island in the floor, by the direction.</summary>
    float Shore(float turn) => 8.6f + 3.4f * noise.Cloud(MathF.Sin(turn) * 1.3f + 4, MathF.Cos(turn) * 1.3f, 3);

    /// <summary>Adds a lake from the walls to the middle, in which people wade.</summary>
    void Flood()
    {
        const int Around = 144;
        const float Level = 0.13f;
        // Metres beyond the shore. The steps are small at first, where the depth changes fastest,
        // and grow towards the wall.
        float[] beyond = [0, 0.35f, 0.8f, 1.5f, 2.6f, 4.5f, 7, 10, 14, 19, 25, 32];
        var water = new MeshSketch();
        for (var ring = 0; ring + 1 < beyond.Length; ring++)
            for (var i = 0; i < Around; i++) water.Quad(Spot(ring, i), Spot(ring + 1, i), Spot(ring + 1, i + 1), Spot(ring, i + 1));
        place.Model("Flood", water.Cover(waterSurface).Mirror()).WithoutShadow();
        place.Put("Flood", new(0, Floor, 0));
        // The smallest ring of ripples, at 14 m, lies outside the shore's usual reach. The rate
        // grows with the radius, from 4 to 10, so that longer rings are not thinner.
        place.Layout("Drips", $"""
            <Object>
              {string.Concat(new[] { 14, 17, 21, 26, 32 }.Select(Rings))}
              <ParticleSystem Name="Drops" SortingOrder="1" Turn="90 0 0" At="0 16 0" Rate="34" StartsFull="True" Facing="Flight" Stretch="0.06" Shape="Box" BoxSize="60 60 0.1" Speed="9 11" Life="1.4 1.5" Size="0.05 0.08" StartColor="DFF8FFB0"/>
            </Object>
            """);
        place.Put("Drips", new(0, Floor + Level + 0.03f, 0));

        // Rings of drops that fall into the water; none on the island.
        static string Rings(int away) => $"""
            <ParticleSystem SortingOrder="1" Material="Effects/Ripple.mat" Rate="{away / 3}" StartsFull="True" Facing="Ground" Shape="Ring" Radius="{away}" Speed="0 0" Life="1.8 2.8" Size="1.4 3.4" StartColor="E8FFFFA8">
              <ParticleSystem.SizeOverLife><SizeKey Size="0.1"/><SizeKey At="1"/></ParticleSystem.SizeOverLife>
              <ParticleSystem.ColorOverLife><ColorKey/><ColorKey At="0.3"/><ColorKey At="1" Color="FFFFFF00"/></ParticleSystem.ColorOverLife>
            </ParticleSystem>
            """;

        Corner Spot(int ring, int i)
        {
            var turn = i % Around * MathF.Tau / Around;
            // Points that would lie behind the wall are held 0.4 m before it. Where the shore is
            // far out, the last rings fall together there and their quads have no area.
            var point = Outwards(turn) * Math.Min(Shore(turn) + beyond[ring], Court - 0.4f);
            // Used as the alpha: 0 at the shore, so the water has no hard edge, and the first part
            // reaches its limit of 0.34 at 4 m. The second part darkens the lake farther out.
            var depth = Math.Min(0.085f * beyond[ring], 0.34f) + 0.42f * Ease.Step(3, 17, beyond[ring]);
            return new(new(point.X, Level, point.Y)) { Normal = Vector3.UnitY, TexCoord = point / 7, Color = new(0.62f, 1.02f, 1.08f, depth) };
        }
    }

    /// <summary>Adds rock over the walls and the vault, as in a cave.</summary>
    void AddCave()
    {
        var chance = new Random(12);
        for (var kind = 1; kind <= 3; kind++)
        {
            var crag = Rock.Crag(kind * 4, 24, 3.2f).Paint(static corner => Color.Lerp(new(0.16f, 0.24f, 0.27f), new(0.30f, 0.38f, 0.42f),
                Ease.Step(0, 12, corner.Position.Y)));
            // The copy is needed because the crag itself is stored upright on the next line. The
            // negative height turns the stone upside down to hang from the vault.
            place.Model($"Dripstone {kind}", crag.Copy().Scale(0.75f, -0.85f, 0.75f)).WithoutShadow();
            place.Model($"Crag {kind}", crag).WithBox(Solid.Obstacle, new(0, 3, 0), new(4.6f, 8, 4.6f));
        }
        for (var i = 0; i < 40; i++)
        {
            // The directions are 9 degrees apart and shifted by less than 5.4, so they keep their
            // order and leave no large gap.
            var angle = (i + 0.6f * chance.NextSingle()) * MathF.Tau / 40;
            // A cosine above 0.93 means within about 21.6 degrees of a door. There no crag is set
            // on the floor, and the dripstones hang 3 m higher.
            var (isDoor, size) = (MathF.Abs(MathF.Cos(angle)) > 0.93f, 0.5f + 0.5f * chance.NextSingle());
            // The model's number and the turn are drawn when the test passes, so a change to the
            // condition shifts the random numbers for the stones after it.
            if (!isDoor && i % 2 == 0) Stand($"Crag {chance.Next(3) + 1}", Outwards(angle) * (Court - 0.5f), chance.Next(360), size);
            var spot = Outwards(angle) * (Court - 2 - 12 * chance.NextSingle());
            place.Put($"Dripstone {chance.Next(3) + 1}", new(spot.X, Floor + High + (isDoor ? 3 : 0), spot.Y), chance.Next(360), size * 1.1f);
        }
    }

    /// <summary>Adds two giants of stone beside each door, and pillars with dragons around the court.</summary>
    void AddGuards()
    {
        const float Size = 7.2f, Base = 2.6f;
        var guard = look.Guard.Carve().Scale(Size).Move(0, Base, 0)
            .Add(MeshSketch.Lathe([new(4.4f, -0.5f), new(4.4f, 0.7f), new(3.7f, 1), new(3.6f, Base - 0.4f), new(4, Base - 0.2f), new(4, Base)],
                8).Flat().Of(Stuff.Masonry));
        place.Model("Colossus", guard.Occlude(2.5f, 0.6f)).WithBox(Solid.Building, new(0, 6, 0), new(7, 14, 7));
        // The eyes go through the same scale and lift as the carved figure above; if one changes,
        // the lights leave the face.
        Light("Colossus", new(look.Flame, 0.6f, 4, 1.3f), [.. look.Guard.Eyes.Select(static eye => eye * Size + new Vector3(0, Base, 0))]);
        foreach (var side in new[] { -1, 1 })
        {
            Shine("Colossus", new(side * 14.5f, 33), South + side * 12);
            Shine("Colossus", new(side * 14.5f, -33), North - side * 12);
        }

        place.Model("Pillar", Ruin.Pillar(20).Paint(corner => corner.Color * Uplight(corner.Position.Y)))
            .WithBox(Solid.Building, new(0, 5, 0), new(3.2f, 12, 3.2f));
        place.Model("Dragon", Ruin.Dragon().Paint(corner => corner.Color * Uplight(corner.Position.Y)));
        for (var i = 0; i < Pillars; i++)
        {
            // Skipping keeps the numbering, so the dragons stay on the even pillars whatever is
            // left out beside the doors.
            if (IsBesideDoor(PillarAt(i))) continue;
            Stand("Pillar", Outwards(PillarAt(i)) * Ring, scale: 1.75f);
            if (i % 2 == 0) Stand("Dragon", Outwards(PillarAt(i)) * Ring, PillarAt(i) * Degrees + 180, 1.75f);
        }
    }

    void AddFires()
    {
        place.Model("Brazier", Camp.Brazier().Scale(2)).WithBox(Solid.Obstacle, new(0, 1, 0), new(1.8f, 3, 1.8f));
        Light("Brazier", new(look.Flame, 1.6f, 19, 2.6f), new Vector3(0, 3.2f, 0));
        place.Model("Hanging fire", Sanctum.HangingFire(26)).WithoutShadow();
        Light("Hanging fire", new(look.Flame, 1.2f, 20, 3.4f), new Vector3(0, 0.9f, 0));
        place.Layout("Fire", $"""
            <Object>
              <ParticleSystem Name="Flames" Turn="-90 0 0" Rate="16" StartsFull="True" Radius="0.6" Angle="4" Life="0.6 1.1" Speed="1.2 2.4" Size="0.7 1.3" Unrest="0.3" StartColor="{Hex(look.Flame)}90"/>
              <ParticleSystem Name="Sparks" Turn="-90 0 0" Rate="4" StartsFull="True" Radius="0.5" Angle="16" Life="1.4 2.8" Speed="1.2 2.6" Size="0.05 0.09" Unrest="0.9" StartColor="{look.Air.Specks}FF"/>
            </Object>
            """);
        // Braziers stand at 22.5 degrees and every 45 after that. The odd rounds go on to hang a
        // fire at 45, 135, 225 and 315 degrees, 21 m from the middle.
        for (var i = 0; i < 8; i++)
        {
            var spot = Outwards((i + 0.5f) * MathF.Tau / 8) * (Court - 5);
            Shine("Brazier", spot);
            place.Put("Fire", land.On(spot) + new Vector3(0, 2.8f, 0));
            if (i % 2 == 0) continue;
            spot = Outwards(i * MathF.Tau / 8) * 21;
            Hang("Hanging fire", land.On(spot) + new Vector3(0, 9.5f, 0));
            place.Put("Fire", land.On(spot) + new Vector3(0, 9.9f, 0));
        }
        AddGlimmer("Specks", "Firefly", look.Air.Specks, life: "4 8", speed: "0.2 0.8", size: "0.05 0.14");
        place.Put("Specks", new(0, Floor + 2, 0));
        place.Put("Specks", new(0, Floor + 6, 14));
        place.Layout("Haze", $"""
            <ParticleSystem Turn="-90 0 0" Rate="3" StartsFull="True" Shape="Box" BoxSize="64 64 0.4" Life="8 12" Speed="0.05 0.2" Size="6 12" ParticleSystem.Turn="0 360" Spin="-5 5" StartColor="{look.Air.Mist}FF">
              {ComesAndGoes(0.4f, "20")}
            </ParticleSystem>
            """);
        place.Put("Haze", new(0, Floor + 0.8f, 0));
    }

    /// <summary>
    /// Gives six digits without alpha, so callers append two more. Parts are cut, not rounded: 0.5
    /// becomes 7F. They must lie between 0 and 1, as 1.5 would give three digits and shift the
    /// rest.
    /// </summary>
    static string Hex(Color color) => $"{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}";

    /// <summary>Adds the yard where the fighters wait, and the one where a wise man of stone guards what they came for.</summary>
    void AddYards()
    {
        AddBanner("Banner", look.Banner);
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var z in new[] { -82, -68, -54, 56, 70 })
            {
                Shine("Brazier", new(side * (Yard - 2.5f), z));
                place.Put("Fire", land.On(new(side * (Yard - 2.5f), z)) + new Vector3(0, 2.8f, 0));
            }
            // The banners hang halfway between the braziers of the yard at negative z. On the +x
            // side the turn is 270 degrees, which faces -x, towards the middle.
            foreach (var z in new[] { -75, -61 }) Stand("Banner", new(side * (Yard - 2), z), side * 90 + 180);
        }
        var (body, head) = (Ruin.SageBody(), Ruin.SageHead());
        // The figure is scaled and lifted before the lotus joins it, so the lotus keeps its own
        // size and stays on the ground.
        place.Model("Sage", body.Add(head).Scale(8).Move(0, 1.9f, 0).Add(Ruin.Lotus(4.4f)).Occlude(2, 0.7f)).WithBox(Solid.Building, new(0, 4, 0),
            new(9, 10, 9));
        Stand("Sage", new(0, 80), South);
    }
}
