/*
 * Loads the built zones into a running engine and tries them with the game's own movement check.
 * Enter puts a zone into the scene and must come first, as rays and steps need its colliders.
 * GroundAt asks for heights, Walk follows one way until something stops it, and Reach spreads from
 * a place over a net of knots, using Walk for each link. The tests then compare stops, heights and
 * reached knots with the plans of the zones or with plain numbers in metres.
 */
using Vantor.ContentArt.Places;
using Vantor.Game;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]      // the engine runs once in a process

namespace Vantor.ContentBuilder.Tests.Places;

/// <summary>Walks through the built zones as the game does.</summary>
public sealed class ZoneTests : IDisposable
{
    /// <summary>The layers of ground, obstacles and water.</summary>
    const int Solid = 200192;

    /// <summary>
    /// A folder for this one test; it is made before the constructor runs, which hands it to the
    /// runtime.
    /// </summary>
    readonly string data = Directory.CreateTempSubdirectory("vantor-zones-").FullName;
    readonly Runtime runtime;

    public ZoneTests() => runtime = new(new()
    {
        DataFolder = data, ResourceFile = Repository.BuiltResources, LayoutAssemblies = [typeof(CastlePlan).Assembly],
    });

    /// <summary>
    /// The runtime must be gone before its data folder is deleted.
    /// </summary>
    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// A zone's scene bears the name of its bundle, as in z001/z001. What is loaded is a pattern;
    /// the copy is what stands in the scene and is hit by rays.
    /// </summary>
    static SceneObject Enter(string zone) => Resources.Load<SceneObject>($"{zone}/{zone}")!.Copy();

    /// <summary>
    /// The height of the first thing that a ray straight down meets, or null if there is none. From
    /// 100 it finds the topmost surface, roofs included; a lower start looks beneath them.
    /// </summary>
    static float? GroundAt(float x, float height, float z, int layers = Solid) =>
        Physics.CastRay(new(new(x, height, z), -Vector3.UnitY), out var hit, layers: layers) ? hit.Point.Y : null;

    /// <summary>Goes a way to its end.</summary>
    /// <param name="tribe">Whose barriers let the walker pass; 0 for a place without any.</param>
    /// <returns>Where something is in the way, or null.</returns>
    static Vector3? Walk(Way way, int tribe = 0)
    {
        var start = way.At(0);
        // The walker starts on the topmost thing at the start of the way. A way that begins over
        // nothing throws here.
        var here = new Vector3(start.X, GroundAt(start.X, 100, start.Y)!.Value, start.Y);
        // Goes in steps of a third of a metre, without the first point, where the walker already
        // stands. When Walk fails, "here" is the last place that it reached.
        return Walk(ref here, way.Every(1 / 3f).Skip(1), tribe) ? null : here;
    }

    /// <returns>Whether nothing was in the way.</returns>
    static bool Walk(ref Vector3 here, IEnumerable<Vector2> steps, int tribe = 0)
    {
        var utility = S04_UTILITY_OBJECT.Instance;
        foreach (var point in steps)
        {
            var next = new Vector3(point.X, 0, point.Y);
            // The step's height is left at 0, as the utility finds it: if the step is possible,
            // mY_COORD holds the height at its end.
            utility.SET_MOVEMENT_VARIABLES(here, next, tribe);
            // Leaves "here" at the last good place, which the callers report as the point of the
            // stop.
            if (!utility.mIS_MOVABLE) return false;
            // The new height is where the next step starts, so slopes are climbed bit by bit.
            here = next with { Y = utility.mY_COORD };
        }
        return true;
    }

    [Fact]
    public void All_ways_of_the_valley_can_be_walked_to_their_end()
    {
        Enter("z001");
        // A road may be free to its end, or be stopped within the last 10 metres of it.
        foreach (var road in Valley.Roads)
            if (Walk(road) is { } gate)                                      // a pass is shut at its far end
                Assert.InRange(Vector2.Distance(new(gate.X, gate.Z), road.At(road.Length)), 0, 10);

        var toTheHall = new Way(1, new(0, 40), new(8, 8), new(30, 0), new(150, 0), new(168, 3), new(190, 3));
        var toThePavilion = new Way(1, new(34, -156), new(24, -154), new(14, -152), new(8, -163), new(-8, -164));
        // Aims at z = 160 on purpose; the walker must be held at 147 to 149, in front of the wall.
        var intoAWall = new Way(1, new(6, 140), new(6, 160));
        Assert.Null(Walk(toTheHall));
        Assert.Null(Walk(toThePavilion));
        Assert.InRange(Walk(intoAWall)!.Value.Z, 147, 149);
    }

    [Theory]
    [InlineData(20, 0, 145, 0, true)]                                        // up the road to the hall
    [InlineData(20, -130, -60, -170, true)]                                  // into the lake
    [InlineData(38, -30, 38, -50, false)]                                    // through an inn
    [InlineData(60, -255, 60, -288, false)]                                  // up a cliff
    public void Paths_through_the_valley_end_at_houses_and_cliffs(float x, float z, float toX, float toZ, bool isFree)
    {
        Enter("z001");
        var (utility, from) = (S04_UTILITY_OBJECT.Instance, new Vector3(x, GroundAt(x, 100, z)!.Value, z));
        // The height of the goal is not known and is given as 0. The call also sets mY_COORD,
        // which the next check reads, so the two must stay in this order.
        Assert.Equal(isFree, utility.CHECK_PATH_TEST(from, new(toX, 0, toZ), radius: 0));
        // Only the two free paths are looked at: the one from z = 0 must end on land, the one from
        // z = -130 on water.
        if (isFree) Assert.Equal(z < 0, utility.IsCurrCheckOnWater(new(toX, utility.mY_COORD, toZ), 2));
    }

    [Fact]
    public void Nobody_stands_among_the_goods_on_a_counter()
    {
        Enter("z007");
        // The walker sets out from x = 0 towards -9 and must be stopped about 6 metres on.
        Assert.InRange(Walk(new Way(1, new(0, 98), new(-9, 98)))!.Value.X, -6.2f, -5.7f);
    }

    [Theory]
    [InlineData(-12, 122, -24, 122, 7.7f)]                                   // to a counter
    [InlineData(0, 130, 0, 149, 12.2f)]                                      // to a sill of the great forge
    [InlineData(30, 123.5f, 40, 123.5f, 5)]                                  // to a post below a gallery
    [InlineData(60, 151.6f, 66, 151.6f, 1.4f)]                               // to a post of the smith's roof
    public void In_Cinderhold_people_run_up_to_things_and_not_into_them(float x, float z, float toX, float toZ, float metres)
    {
        Enter("z006");
        var end = Walk(new Way(1, new(x, z), new(toX, toZ)))!.Value;
        // Compares how far the walker came. The 0.4 m below the given length leaves room for one
        // step of a third of a metre, as the last good place can lie that much before the thing.
        Assert.InRange(Vector2.Distance(new(x, z), new(end.X, end.Z)), metres - 0.4f, metres + 0.05f);
    }

    /// <summary>Whoever gets onto the cliffs sees the world from behind.</summary>
    [Fact]
    public void Nobody_leaves_the_valley()
    {
        Enter("z001");
        var reached = Reach(new(0, 40));
        // A knot stands for 3 by 3 metres, so 25,000 of them are 225,000 square metres. Too few
        // mean that a part of the valley is cut off, too many that there is a leak.
        Assert.InRange(reached.Count, 25_000, 33_000);
        // Knots are counted in units of the net; times Net they are metres.
        Assert.DoesNotContain(reached, static knot => knot.X * Net is < -268 or > 256 || knot.Z * Net is < -283 or > 256);
    }

    [Theory]
    [InlineData(19, 34)]                                                     // under a parasol
    [InlineData(15, 32.4f)]                                                  // under a cherry tree
    public void What_hangs_over_the_way_is_there_for_the_camera_alone(float x, float z)
    {
        Enter("z001");
        // Two rays go down the same line, one for the canopy alone and one for what carries or
        // stops a walker. If the second also met the canopy, the difference would be 0.
        Assert.InRange(GroundAt(x, 100, z, 1 << SceneLayer.Canopy)!.Value - GroundAt(x, 100, z)!.Value, 2.4f, 8);
    }

    [Fact]
    public void Ground_lies_under_the_whole_valley_and_ends_with_it()
    {
        var zone = Enter("z001");
        // Starts from empty bounds and widens them by each piece of the ground.
        var bounds = zone.Find("Ground")!.GetAllBelow<MeshCollider>()
            .Aggregate(Bounds.Empty, (all, piece) => all.With(piece.WorldBounds));
        // The cast cuts towards zero, so -275 stands for anything above -276 and up to -275.
        Assert.Equal((-275, 262, -290, 262),
            ((int)bounds.Min.X, (int)bounds.Max.X, (int)bounds.Min.Z, (int)bounds.Max.Z));

        // Tries the peaceful areas every 2.5 metres. Where there is no ground, -1000 takes the
        // place of null and fails the range.
        foreach (var area in Valley.Peaceful)
            for (var x = area.West; x <= area.East; x += 2.5f)
                for (var z = area.South; z <= area.North; z += 2.5f)
                    Assert.InRange(GroundAt(x, 100, z, 1 << 9) ?? -1000, -2, 40);
    }

    /// <summary>Whoever comes out of a portal that floats or is buried never touches the ground.</summary>
    [Theory]
    [InlineData("z001", "Z001")]
    [InlineData("z004", "Z026")]
    [InlineData("z006", "Z003")]
    [InlineData("z007", "Z002")]
    [InlineData("z008", "Z004")]
    [InlineData("z009", "Z007")]
    [InlineData("z010", "Z010")]
    [InlineData("z011", "Z022")]
    [InlineData("z012", "Z100")]
    [InlineData("z013", "Z070")]
    [InlineData("z014", "Z045")]
    [InlineData("z015", "Z115")]
    [InlineData("z016", "Z076")]
    [InlineData("z017", "Z023")]
    [InlineData("z018", "Z029")]
    [InlineData("z019", "Z035")]
    [InlineData("z020", "Z006")]
    [InlineData("z021", "Z009")]
    [InlineData("z022", "Z012")]
    [InlineData("z025", "Z005")]
    [InlineData("z026", "Z008")]
    [InlineData("z027", "Z011")]
    [InlineData("z034", "Z117")]
    public void Portals_stand_on_the_ground(string bundle, string zone)
    {
        Enter(bundle);
        // The ray starts 2 metres above the portal and not at 100, so that a roof or a rock higher
        // up is not taken for the ground. Half a metre of difference is allowed either way.
        Assert.All(Portals(zone), static portal =>
            Assert.InRange(GroundAt(portal.X, portal.Y + 2, portal.Z) ?? -1000, portal.Y - 0.5f, portal.Y + 0.5f));
    }

    /// <summary>
    /// Reads places from the zone's table: skips the heading and empty lines and takes the second
    /// to fourth column as x, y and z. A row "7,10,2,-30" gives (10, 2, -30).
    /// </summary>
    static IEnumerable<Vector3> Portals(string zone) =>
        from row in Resources.Load<TextFile>($"data_csv/{zone}_PORTAL.CSV")!.Text.Split('\n').Skip(1)
        where row.Trim() != ""
        let place = row.Split(',')[1..4].Select(float.Parse).ToArray()
        select new Vector3(place[0], place[1], place[2]);

    [Theory]
    [InlineData("z006", "Z003", 20)]
    [InlineData("z007", "Z002", 48)]                                         // people walk up to the woods
    [InlineData("z008", "Z004", 48)]
    [InlineData("z009", "Z007", 48)]
    [InlineData("z010", "Z010", 48)]
    [InlineData("z011", "Z022", 48)]
    [InlineData("z014", "Z045", 48)]
    [InlineData("z015", "Z115", 48)]
    [InlineData("z017", "Z023", 48)]
    [InlineData("z018", "Z029", 48)]
    [InlineData("z019", "Z035", 48)]
    [InlineData("z020", "Z006", 48)]
    [InlineData("z021", "Z009", 48)]
    [InlineData("z022", "Z012", 48)]
    [InlineData("z025", "Z005", 48)]
    [InlineData("z026", "Z008", 48)]
    [InlineData("z027", "Z011", 48)]
    [InlineData("z034", "Z117", 48)]
    public void From_the_middle_one_comes_to_every_portal_and_field_but_not_onto_the_rocks(
        string bundle, string zone, float highest)
    {
        Enter(bundle);
        // The canyon and the moor have plans with a square and fields. The other zones start from
        // one fixed place and have one round field of 200 metres around the middle.
        var (square, fields) = bundle switch
        {
            "z006" => (Canyon.Square, Canyon.Fields),
            "z007" => (Moor.Square, Moor.Fields),
            _ => (new(-234, 0), [new Oval(Vector2.Zero, new(200))]),
        };
        var reached = Reach(square);
        // A portal is rounded to its nearest knot, and that very knot must have been reached.
        Assert.All(Portals(zone), portal => Assert.Contains(Knot(new(portal.X, portal.Z)), reached));
        // The share is the number of reached knots inside the oval, at 9 square metres each,
        // divided by its area.
        Assert.All(fields, field => Assert.InRange(Share(field, reached), 0.8f, 1));
        // Looks at the ground of every reached knot: if one lies above the highest allowed, a
        // slope that should hold people back can be climbed.
        Assert.All(reached, knot => Assert.InRange(GroundAt(knot.X * Net, 100, knot.Z * Net, 1 << 9)!.Value, -1, highest));
        Assert.DoesNotContain(reached, static knot => Math.Max(Math.Abs(knot.X), Math.Abs(knot.Z)) * Net > 262);
    }

    /// <summary>How much of a place belongs to what was reached.</summary>
    static float Share(Oval place, HashSet<(int X, int Z)> reached) =>
        reached.Count(knot => place.Distance(new Vector2(knot.X, knot.Z) * Net) < 0)
        / (MathF.PI * place.Radius.X * place.Radius.Y / (Net * Net));

    [Fact]
    public void Each_gate_of_the_court_lets_only_its_own_people_pass()
    {
        Enter("z002");
        // Directions from the middle of the court. The gates are crossed from 22 to 40 metres out,
        // and the order counts: tribe 1 belongs to the first.
        Vector2[] gates = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];
        // Before the battle even the tribe's own gate is shut.
        Assert.NotNull(Walk(new(1, gates[0] * 22, gates[0] * 40), 1));
        Scenes.Find<CombatObjectManager>()!.AnimsParent!.Hide();             // the battle has begun
        // Tries every tribe at every gate, 16 walks in all: tribe 2 must pass at index 1 and be
        // stopped at 0, 2 and 3.
        for (var tribe = 1; tribe <= gates.Length; tribe++)
            for (var gate = 0; gate < gates.Length; gate++)
                Assert.Equal(tribe == gate + 1, Walk(new(1, gates[gate] * 22, gates[gate] * 40), tribe) is null);
    }

    [Fact]
    public void The_doors_of_the_high_raid_shut_off_its_halls_and_let_through_once_they_sink()
    {
        Enter("z016");
        Way toTheLastHall = new(1, new(0, -130), new(0, 106));
        // The way is 236 metres long, but the first door must stop the walker some 20 metres after
        // the start.
        Assert.InRange(Walk(toTheLastHall)!.Value.Z, -110, -104);
        // Hides the doors at once instead of playing their motion, all of them, since one that is
        // left would still stop the walk.
        foreach (var door in Scenes.Find<HighLevelRaidObjectManager>()!.HLRaidDoorAnims) door!.Object.Hide();
        Assert.Null(Walk(toTheLastHall));
    }

    [Fact]
    public void A_castle_is_shut_while_it_stands_and_open_once_its_gates_and_walls_have_fallen()
    {
        Enter("z005");
        // The list is needed: it raises each structure once and keeps the players, which are told
        // to fall later on. The last entry is the prison's gate.
        var structures = CastlePlan.Structures(65).Select(static part => Raise(part.Monster, part.Place)).ToList();
        Pass(seconds: 4);                                                    // the fence of the camp opens

        // By x from, z from, x to, z to: camp and field outside; the wards, the prison and the hall's court inside.
        float[][] outside = [[-79, -417, -16, -322], UtilitySetting.siegeCatapultPos, UtilitySetting.siegeRamPos0],
            inside =
            [
                UtilitySetting.siegeRamPos1, UtilitySetting.siegeRamPos2, [-110, -80, 110, 40], [-110, 58, 110, 90],
                [-48, 132, 16, 190],
            ];
        float[] prison = [17, 129, 43, 156];
        Vector2 camp = new(-60, -370);

        // Share below reads this variable, so it must be filled anew after each change to the
        // castle and before the next checks.
        var reached = Reach(camp);
        Assert.All(outside, area => Assert.InRange(Share(area), 0.85f, 1));
        // Not one knot inside may be reached: a single gap in the walls would make the share
        // greater than 0.
        Assert.All([.. inside, prison], area => Assert.Equal(0, Share(area)));

        var ontoTheRampart = new Way(1, new(72, -82.6f), new(84, -82.6f), new(95.4f, -82.6f), new(95.4f, -86),
            new(92, -88), new(56, -88), new(15, -88));
        Assert.Null(Walk(ontoTheRampart));

        // All fall but the last, the prison's gate. Time must pass before the next search, since
        // the motion has to run to open the way.
        foreach (var structure in structures[..^1]) structure.Play("A_007");
        Pass(seconds: 4);
        reached = Reach(camp);
        Assert.All(inside, area => Assert.InRange(Share(area), 0.8f, 1));
        // The prison stays shut although everything around it is open now.
        Assert.Equal(0, Share(prison));

        structures[^1].Play("A_007");                                        // the prison's own gate
        Pass(seconds: 4);
        reached = Reach(camp);
        Assert.InRange(Share(prison), 0.8f, 1);

        float Share(float[] area)
        {
            // Takes the middles of cells of 3 metres and rounds them to knots. The prison, 26 by
            // 27 metres, gives 8 by 9 and so 72 places; what is left over at the far edges is not
            // counted.
            var knots = from x in Enumerable.Range(0, (int)(area[2] - area[0]) / Net)
                        from z in Enumerable.Range(0, (int)(area[3] - area[1]) / Net)
                        select Knot(new(area[0] + (x + 0.5f) * Net, area[1] + (z + 0.5f) * Net));
            // Reached places count 1 and others 0, so the average is the share of the area that
            // was reached.
            return (float)knots.Average(knot => reached.Contains(knot) ? 1 : 0);
        }
    }

    [Fact]
    public void Who_enters_the_cavern_comes_into_each_of_its_halls_and_nowhere_else()
    {
        Enter("z004");
        var reached = Reach(Cavern.Entrance);
        Assert.Contains(Knot(Cavern.Exit), reached);
        // The share compares a count of knots with an exact area, so for a hall that is filled to
        // its edge it can come out a little above 1.
        Assert.All(Cavern.Halls, hall => Assert.InRange(Share(new(hall.Middle, hall.Radius), reached), 0.6f, 1.1f));

        // The walls of halls are some metres out of line.
        Assert.All(reached, knot => Assert.InRange(ToFloor(new Vector2(knot.X, knot.Z) * Net), -100, 6));

        // Metres from a place to the nearest hall, way or ground of the pillars, below 0 inside of
        // it. For a way half the width is taken off, which leaves the distance from its edge.
        static float ToFloor(Vector2 place) => Math.Min(Cavern.Pillars.Distance(place), Math.Min(
            Cavern.Halls.Min(hall => hall.Distance(place)),
            Cavern.Ways.Min(way => way.Nearest(place, 100).Distance - way.Width / 2)));
    }

    /// <summary>
    /// Runs the engine for as many frames as the seconds hold. Motions begun with Play need this
    /// before their effect can be tested.
    /// </summary>
    void Pass(int seconds)
    {
        for (var frame = 0; frame < seconds * FrameClock.FramesPerSecond; frame++) runtime.Frame();
    }

    /// <summary>Metres between the places that are tried.</summary>
    const int Net = 3;

    /// <summary>
    /// Steps of a sixth of a metre, so 18 from one knot to the next and half as long as those of a
    /// walk along a way.
    /// </summary>
    const int StepsOfMetre = 6;

    /// <summary>
    /// The knot nearest to a place: (7, -4.4) gives (2, -1), which lies at 6 and -3 metres.
    /// </summary>
    static (int, int) Knot(Vector2 place) => ((int)MathF.Round(place.X / Net), (int)MathF.Round(place.Y / Net));

    /// <summary>Puts up a monster that is a building, with the motion in which it falls.</summary>
    static ClipPlayer Raise(int monster, Vector3 place)
    {
        // The arms are tried in order, so 18 is left for 382 to 396 without 386.
        var model = monster switch { < 382 => 7, >= 397 => 9, 386 => 10, _ => 18 };
        var structure = Resources.Load<SceneObject>($"m{model:D3}/M_{model:D3}_000_OBJECT.prefab")!.Copy();
        structure.LocalPosition = place;
        var player = structure.Get<ClipPlayer>()!;
        // The clip is added under the name that the castle's test plays to make the structure
        // fall.
        player.Add(Resources.Load<MotionClip>($"m{model:D3}/A_007.anim")!, "A_007");
        return player;
    }

    /// <summary>Everywhere that somebody comes to from a place, in the short steps of a runner: they lead up steep slopes.</summary>
    static HashSet<(int X, int Z)> Reach(Vector2 origin)
    {
        var start = Knot(origin);
        // "reached" also keeps a knot from being queued twice. The queue carries the height at
        // which somebody arrived, as the next steps must start from there and not from the topmost
        // surface.
        var (reached, heights) = (new HashSet<(int, int)> { start }, new Queue<(int X, int Z, float Height)>());
        heights.Enqueue((start.Item1, start.Item2, GroundAt(start.Item1 * Net, 100, start.Item2 * Net)!.Value));
        while (heights.TryDequeue(out var here))
            foreach (var (x, z) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
            {
                var next = (here.X + x, here.Z + z);
                // A knot that was refused from one side is not marked, so it can still be reached
                // from another.
                if (reached.Contains(next)) continue;
                var (place, way) = (new Vector3(here.X * Net, here.Height, here.Z * Net), new Vector2(x, z) / StepsOfMetre);
                // Kept apart from "place", which Walk moves along while the steps are still being
                // worked out from this point.
                var from = new Vector2(place.X, place.Z);
                // Walk leaves the height of arrival in "place"; if it fails, the copy is dropped
                // and the knot stays open.
                if (!Walk(ref place, Enumerable.Range(1, Net * StepsOfMetre).Select(step => from + way * step))) continue;
                reached.Add(next);
                heights.Enqueue((next.Item1, next.Item2, place.Y));
            }
        return reached;
    }

    [Theory]
    [InlineData("z001", "Z001", 300_000)]
    [InlineData("z002", "Z002", 80_000)]
    [InlineData("z004", "Z004", 300_000)]
    [InlineData("z005", "Z005", 300_000)]
    [InlineData("z006", "Z006", 300_000)]
    [InlineData("z007", "Z007", 300_000)]
    [InlineData("z010", "Z010", 300_000)]
    [InlineData("z014", "Z014", 300_000)]
    [InlineData("z021", "Z021", 300_000)]
    public void A_zone_has_all_that_the_game_asks_for_and_few_triangles(string bundle, string name, int mostTriangles)
    {
        var zone = Enter(bundle);
        Assert.NotNull(Resources.Load<Engine.Material>($"{bundle}/{name}-Sky.mat"));
        Assert.NotNull(Resources.Load<Texture>($"{bundle}/Lightmap-0_comp_light"));
        Assert.NotNull(Resources.Load<Texture>($"uiprefab/{name}.png"));

        var renderers = zone.GetAllBelow<MeshRenderer>().ToList();
        // Three indexes make a triangle. A mesh that several renderers show counts once for each
        // of them, as it is drawn each time.
        Assert.InRange(renderers.Sum(renderer => renderer.Mesh!.Shape.Triangles.Length / 3), 1, mostTriangles);
        // A material without a picture is allowed for the three water shaders alone. A missing
        // material fails too, having neither picture nor shader.
        Assert.DoesNotContain(renderers, renderer =>
            renderer.Materials.Exists(static material => material?.MainTexture is null && material?.Shader is not ("Water" or "Puddle" or "Pond")));

        // The game takes everything with "tree" in its name for one, a street's lantern as well.
        var trees = renderers.Where(renderer =>
            renderer.Object.Name.Contains("tree", StringComparison.OrdinalIgnoreCase)).ToList();
        // Needed since the next check would pass on an empty list.
        Assert.NotEmpty(trees);
        Assert.All(trees, tree => Assert.Equal("Foliage", tree.Material!.Shader));
    }
}
