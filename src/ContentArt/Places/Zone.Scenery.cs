using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Scenery that most zones share: rock along their edge, a town's wall, plants on slopes.</summary>
abstract partial class Zone
{
    protected const float South = 180, North = 0, East = 90, West = 270;

    /// <summary>Metres of rock along the land's edge, which close it off, but for the ways out.</summary>
    /// <param name="height">The mean height of the rock in metres.</param>
    /// <param name="toOpen">Metres to where people live or hunt. Farther away, spurs reach into the land.</param>
    protected float Rim(
        Vector2 point, Noise noise, float height, float toOpen, params ReadOnlySpan<Way> passes)
    {
        const float Corner = 90;
        var (min, max) = (land.Min, land.Max);
        var beyond = Vector2.Abs(point - (min + max) / 2) - (max - min) / 2 + new Vector2(Corner);
        var toEdge = Corner - Vector2.Max(beyond, Vector2.Zero).Length() - Math.Min(Math.Max(beyond.X, beyond.Y), 0);
        var spurs = Math.Max(0, noise.Cloud(point.X / 60 + 3, point.Y / 60, 2)) * 50 * Ease.Step(4, 40, toOpen);
        var foot = 15 + 4 * noise.Cloud(point.X / 22, point.Y / 22, 3) + spurs;
        var rise = Math.Clamp(1 - toEdge / foot, 0, 1);
        if (rise == 0) return 0;

        // There are three walls with ledges between them, on which pines can stand.
        var rock = height * (1 + 0.8f * noise.Cloud(point.X / 46, point.Y / 46 + 7, 4));
        var up = rise + 0.14f * noise.Cloud(point.X / 11, point.Y / 11 + 3, 2) * Ease.Step(0, 0.2f, rise);
        return Ease.Step(2, 10, Way.ToEdge(point, passes)) * rock
            * (0.36f * Ease.Step(0, 0.15f, up) + 0.30f * Ease.Step(0.28f, 0.42f, up) + 0.24f * Ease.Step(0.56f, 0.72f, up) + 0.1f * rise);
    }

    /// <summary>The furniture of streets and courts, with its width and height in metres.</summary>
    static readonly Dictionary<string, (Func<MeshSketch> Make, float Width, float Height)> furniture = new()
    {
        ["Lantern"] = (Furniture.Lantern, 0.4f, 3),
        ["Stone lantern"] = (Furniture.StoneLantern, 0.7f, 2),
        ["Lion"] = (Furniture.Lion, 1.3f, 3),
        ["Censer"] = (Furniture.Censer, 1.8f, 2),
        ["Goods"] = (Furniture.Goods, 1.6f, 1.2f),
        ["Drum"] = (Furniture.Drum, 1.8f, 2.4f),
        ["Rack"] = (Furniture.WeaponRack, 1.6f, 1.6f),
        ["Dummy"] = (Furniture.Dummy, 0.8f, 1.9f),
        ["Well"] = (Household.Well, 2.3f, 2.8f),
        ["Bench"] = (Household.Bench, 0.9f, 0.5f),
        ["Cart"] = (Household.Cart, 2, 1.5f),
        ["Firewood"] = (Household.Firewood, 1.4f, 1.1f),
        ["Stores"] = (Household.Stores, 1.3f, 0.9f),
        ["Haystack"] = (Household.Haystack, 2.6f, 3),
        ["Drying fish"] = (Household.DryingFish, 1.6f, 2.1f),
        ["Fruit"] = (static () => Household.Spread(0), 1.5f, 0.3f),
        ["Roots"] = (static () => Household.Spread(2), 1.5f, 0.3f),
    };

    /// <summary>Makes models of furniture by their names.</summary>
    protected void AddFurniture(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            var (make, width, height) = furniture[name];
            AddPost(name, make(), width, height);
        }
    }

    /// <summary>Makes the layout of a fire: a glow, tongues that cover what is behind them, hotter ones within, and sparks.</summary>
    /// <param name="radius">Metres of the fire's radius at its foot; it burns five times as high.</param>
    protected void AddFlames(float radius, string name = "Flames") => place.Layout(name, FormattableString.Invariant($"""
        <Object>
          <Object Scale="{radius}">
            <ParticleSystem Name="Glow" Material="Effects/SparkGlow.mat" At="0 1.4 0" Rate="4" StartsFull="True" Radius="0.2" Speed="0 0" Life="0.5 0.9" Size="5.4 7" StartColor="FF7A2C50">
              {ComesAndGoes(0.5f, "FF")}
            </ParticleSystem>
            <ParticleSystem Name="Tongues" Material="Effects/Flame.mat" Pictures="4" Turn="-90 0 0" Rate="26" StartsFull="True" Radius="0.85" Angle="5" Life="0.6 1.15" Speed="1.7 3.4" Unrest="0.2"
                Size="1.2 2" Facing="Flight" Stretch="0.7" StartColor="FF6C1CFF">
              {ComesAndGoes(0.3f, "FF")}
            </ParticleSystem>
            <ParticleSystem Name="Heart" Material="Effects/FlameGlow.mat" Pictures="4" Turn="-90 0 0" Rate="18" StartsFull="True" Radius="0.6" Angle="4" Life="0.4 0.8" Speed="1.3 2.5"
                Size="1.2 1.9" Facing="Flight" Stretch="0.6" StartColor="FFA040FF">
              {ComesAndGoes(0.3f, "E0")}
            </ParticleSystem>
            <ParticleSystem Name="Sparks" Material="Effects/SparkGlow.mat" Turn="-90 0 0" Rate="8" StartsFull="True" Radius="0.7" Angle="16" Life="1 2.4" Speed="1.8 4.4" Unrest="1.2"
                Size="0.05 0.11" StartColor="FFB450FF">
              {ComesAndGoes(0.2f, "FF")}
            </ParticleSystem>
          </Object>
        </Object>
        """));

    /// <summary>Adds flames to all braziers that have been put up so far.</summary>
    protected void KindleBraziers()
    {
        const float Coals = 1.5f;
        AddFlames(radius: 0.4f);
        foreach (var brazier in place.Things.Where(static thing => thing.Model == "Brazier").ToList())
            place.Put("Flames", brazier.At + new Vector3(0, Coals * brazier.Scale, 0), scale: brazier.Scale);
    }

    /// <summary>Makes the layout of a small fire in a bowl as wide as two hands.</summary>
    protected void AddSmallFlames() => place.Layout("Small flames", $"""
        <Object>
          <ParticleSystem Name="Tongues" Material="Effects/Flame.mat" Pictures="4" Turn="-90 0 0" Rate="14" StartsFull="True" Radius="0.11" Angle="5"
              Life="0.45 0.85" Speed="0.6 1.3" Unrest="0.12" Size="0.46 0.70" Facing="Flight" Stretch="0.7" StartColor="FF6C1CFF">
            {ComesAndGoes(0.3f, "FF")}
          </ParticleSystem>
          <ParticleSystem Name="Heart" Material="Effects/FlameGlow.mat" Pictures="4" Turn="-90 0 0" Rate="9" StartsFull="True" Radius="0.05" Angle="4"
              Life="0.35 0.6" Speed="0.3 0.8" Size="0.40 0.58" Facing="Flight" Stretch="0.6" StartColor="FFB050FF">
            {ComesAndGoes(0.3f, "F0")}
          </ParticleSystem>
          <ParticleSystem Name="Sparks" Material="Effects/SparkGlow.mat" Turn="-90 0 0" Rate="2" StartsFull="True" Radius="0.12" Angle="18"
              Life="0.8 1.8" Speed="0.7 1.5" Unrest="0.8" Size="0.025 0.05" StartColor="FFB450FF">
            {ComesAndGoes(0.2f, "FF")}
          </ParticleSystem>
        </Object>
        """);

    /// <summary>Makes a model of the rock of cranes.</summary>
    /// <param name="triangles">The number of triangles of its stone: 9000 where people stand before it.</param>
    protected void AddCraneRock(string name, int triangles) => place.Model(name, CraneRock.Make(fallSurface, triangles))
        .WithBox(Solid.Building, new(0, 10, -4), new(100, 30, 32)).WithBox(Solid.Building, new(3, 10, 18), new(52, 30, 24));

    /// <summary>Adds a burning mountain beyond the land, with red clouds, and smoke that leans with the wind.</summary>
    protected void AddBurningMountain(Vector3 at, float height, float radius, float yaw = 0)
    {
        place.Model("Burning mountain", Volcano.Mountain(height, radius)).WithoutShadow();
        place.Put("Burning mountain", at, yaw);
        place.Layout("Plume", $"""
            <Object>
              <ParticleSystem Name="Smoke" Material="Effects/Billow.mat" Pictures="4" Turn="-62 90 0" Rate="1.9" StartsFull="True" Radius="16" Angle="5" Life="29 33" Speed="18 21" Gravity="0.05" Unrest="0.5"
                  Size="58 76" ParticleSystem.Turn="-35 35" Spin="-3 3">
                <ParticleSystem.ColorOverLife>
                  <ColorKey At="0" Color="FF8A4600"/>
                  <ColorKey At="0.05" Color="FF8446FF"/>
                  <ColorKey At="0.2" Color="A8504AFF"/>
                  <ColorKey At="0.5" Color="6A4660F0"/>
                  <ColorKey At="1" Color="5A487000"/>
                </ParticleSystem.ColorOverLife>
                {Grows(0.7f, 3.2f)}
              </ParticleSystem>
              <ParticleSystem Name="Fountain" Material="Effects/SparkGlow.mat" Turn="-90 0 0" Rate="16" StartsFull="True" Radius="9" Angle="17" Life="3 5" Speed="22 38" Gravity="1"
                  Size="3 7" StartColor="FF9A40FF"/>
            </Object>
            """);
        var (crater, outwards) = (at + new Vector3(0, height * 0.96f, 0), Vector3.Normalize(at with { Y = 0 }));
        place.Put("Plume", crater);
        AddHalo(crater + outwards * 40, 150, new(1, 0.36f, 0.10f, 0.5f));
        AddHalo(crater + outwards * 90 + new Vector3(0, 60, 0), 380, new(1, 0.26f, 0.12f, 0.2f));
    }

    /// <summary>Adds petals that people throw over a way.</summary>
    /// <param name="floor">Metres of the height on which the people stand.</param>
    /// <param name="people">The places of the people, on both sides of a way along z.</param>
    protected void ThrowPetals(float floor, params ReadOnlySpan<Vector2> people)
    {
        place.Layout("Handfuls of petals", """
            <Object>
              <ParticleSystem Material="Petal.mat" Turn="-90 0 0" Rate="8" Burst="110" MostParticles="400" Duration="2.6" Radius="0.25" Angle="19" Life="3.4 5"
                  Speed="4.6 7.4" Drag="0.9" Gravity="0.16" Unrest="0.8" Facing="Tumbling" Size="0.09 0.17" Spin="-420 420" StartColor="FFCCEAFF"/>
            </Object>
            """);
        foreach (var spot in people)
            place.Put("Handfuls of petals", new(spot.X, floor + 1.5f, spot.Y), new Vector3(0, 0, 17 * MathF.Sign(spot.X)));
    }

    /// <summary>Makes the layout "Smoke", which rises from chimneys.</summary>
    protected void AddSmokeModel(string color) =>
        place.Layout("Smoke", $"""
            <ParticleSystem Turn="-90 0 0" Rate="4" StartsFull="True" Radius="0.4" Angle="7" Life="8 11" Speed="1.1 1.7"
                Size="2.6 4" Unrest="0.25" ParticleSystem.Turn="0 360" Spin="-14 14" StartColor="{color}FF">
              {ComesAndGoes(0.12f, "44")}
              {Grows(0.35f, 1.6f)}
            </ParticleSystem>
            """);

    /// <summary>Makes the model "Cookshop".</summary>
    /// <param name="cloth">The colour of the cloth behind the cook.</param>
    protected void AddCookshop(Color cloth)
    {
        AddSteamModel();
        place.Model("Cookshop", Household.Cookshop().WithoutHidden().Occlude(1, 0.5f)).WithBox(Solid.Obstacle, new(0, 0.4f, 0.05f),
            new(2.6f, 1.2f, 0.9f))
            .Add([.. new[] { -0.96f, -0.32f, 0.32f, 0.96f }.Select(x => Household.Blown("Cloth", 0.6f, 0.62f, new(x, 2.58f, -1.15f), cloth))]);
    }

    /// <summary>Adds steam to the cookshop that was put up last.</summary>
    protected void SteamLast()
    {
        var shop = Place.PlaceOf(place.Things[^1]);
        foreach (var pot in Household.Steamers) place.Put("Steam", Vector3.Transform(pot, shop));
    }

    /// <summary>Makes the layout "Steam", which rises from pots.</summary>
    protected void AddSteamModel() => place.Layout("Steam", $"""
        <ParticleSystem Turn="-90 0 0" Rate="7" StartsFull="True" Radius="0.14" Angle="6" Life="2.2 3.4" Speed="0.5 0.9" Unrest="0.2"
            Size="0.5 0.8" ParticleSystem.Turn="0 360" Spin="-24 24" StartColor="FBF6ECFF">
          {ComesAndGoes(0.2f, "94")}
          {Grows(0.3f, 1.5f)}
        </ParticleSystem>
        """);

    /// <param name="above">Metres from the ground to the chimney's mouth.</param>
    protected void AddSmoke(Vector2 point, float above) => place.Put("Smoke", land.On(point) + new Vector3(0, above, 0));

    /// <summary>Makes the model "Smithy".</summary>
    protected void AddSmithy()
    {
        place.Model("Smithy", Household.Smithy().Occlude(1, 0.5f))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(0.7f, 1.1f, 0.7f))
            .WithBox(Solid.Obstacle, new(-1.9f, 0.4f, -0.3f), new(1.7f, 1.1f, 1.2f))
            .WithBox(Solid.Obstacle, new(1.5f, 0.2f, -0.3f), new(1.2f, 0.9f, 0.6f));
        place.Layout("Sparks", """
            <ParticleSystem Turn="-90 0 0" Rate="9" Shape="Box" BoxSize="0.3 0.1 0.05" Life="0.3 0.8" Speed="1.5 3.5" Unrest="1.5" Gravity="0.8"
                Size="0.02 0.05" Facing="Flight" Stretch="0.04" StartColor="FFC060FF"/>
            """);
    }

    /// <summary>Makes the model "Stage", a platform for fights.</summary>
    protected void AddStage(float size) => place.Model("Stage", Furniture.Stage(size).Occlude(1, 0.5f))
        .WithBox(Solid.Ground, new(0, -0.05f, 0), new(size, 1, size));

    /// <summary>Makes a model of a long banner on a pole.</summary>
    protected void AddBanner(string name, Color cloth) => AddBanner(name, Household.Blown("Cloth", 0.9f, 3.8f, new(0.5f, 5.86f, 0), cloth));

    /// <summary>Makes a model of a long banner with a flame on it.</summary>
    protected void AddFlameBanner(string name, Color cloth)
    {
        var hanging = Heraldry.Banner("Cloth", 1.05f, 4.1f, cloth, seed: 1, rows: 5);
        hanging.Position = new(0.52f, 5.86f, 0);
        AddBanner(name, hanging);
    }

    void AddBanner(string name, ModelNode hanging)
    {
        AddPost(name, Furniture.BannerPole(), 0.3f, 6);
        place.Models[name].Add([hanging]);
    }

    /// <summary>Hangs a rope with little flags over a street, between two masts.</summary>
    protected void HangFlags(Vector2 from, Vector2 to, float height, params ReadOnlySpan<Color> colors)
    {
        var (length, middle, way) = (MathF.Round(Vector2.Distance(from, to), 1), (from + to) / 2, to - from);
        var (flags, mast) = ($"Flags {length:0.#}", $"Flag mast {height:0.#}");
        if (!place.Models.ContainsKey(flags))
            place.Model(flags).Add([Household.Bunting(length, length * 0.05f, colors).WithoutShadow()]);
        if (!place.Models.ContainsKey(mast))
            AddPost(mast, MeshSketch.Box(0.14f, height + 0.6f, 0.14f).Move(0, height / 2, 0).Of(Stuff.Lacquer), 0.3f, height);
        Stand(mast, from);
        Stand(mast, to);
        place.Put(flags, land.On(middle) + new Vector3(0, height, 0), MathF.Atan2(way.X, way.Y) * 180 / MathF.PI + 90);
    }

    /// <summary>Puts many things onto the ground.</summary>
    protected void Furnish(params ReadOnlySpan<(string Model, float X, float Z, float Yaw)> things)
    {
        foreach (var (model, x, z, yaw) in things)
        {
            Stand(model, new(x, z), yaw);
            if (model == "Smithy") place.Put("Sparks", land.On(new(x, z)) + new Vector3(0, 0.86f, 0));
            if (model == "Cookshop") SteamLast();
        }
    }

    /// <summary>Makes the models "Wall", "Tower" and "Gate".</summary>
    protected void AddWallModels()
    {
        place.Model("Wall", Landmark.Wall().Occlude(2, 0.5f))
            .WithBox(Solid.Building, new(0, 0.6f, 0), new(Landmark.WallLength, 11, 2.4f));
        place.Model("Tower", Landmark.Tower().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0), new(7, 14, 7));
        place.Model("Gate", Landmark.Gate(isShut: false).Occlude(2, 0.5f)).AsGate(isShut: false);
    }

    /// <summary>Makes the model "Door", which shuts a gate until it sinks into the ground.</summary>
    protected void AddDoorModel()
    {
        place.Model("Door", Works.Wing(Landmark.GateOpening, 6, isBroken: false).Move(-Landmark.GateOpening / 2, 0, 0).Occlude(1, 0.5f))
            .WithBox(Solid.Building, new(0, 3, 0), new(Landmark.GateOpening, 7, 0.8f));
        place.Clip("Door", """
            <MotionClip Wrap="Hold">
              <MotionClip.Curves>
                <ClipCurve Path="Door" Value="At" Keys="0: 0 0 0, 0.3: 0 0.1 0, 3: 0 -7.4 0"/>
              </MotionClip.Curves>
            </MotionClip>
            """);
    }

    /// <summary>The layout of a door that sinks as soon as the game plays it.</summary>
    protected static string Door(string name, Vector3 at, float yaw = 0) => FormattableString.Invariant(
        $"""<Object Name="{name}" At="{at.X} {at.Y} {at.Z}" Turn="0 {yaw} 0" With="ClipPlayer" ClipPlayer.Clips="Door.anim"><Object Copy="Door" Name="Door"/></Object>""");

    /// <summary>Closes the far ends of the ways out, at which the game takes players to another zone.</summary>
    /// <param name="gates">The middle of each gate, and the direction that it faces.</param>
    protected void AddFarGates(params ReadOnlySpan<(float X, float Z, float Yaw)> gates)
    {
        place.Model("Far gate", Landmark.Gate(isShut: true).Occlude(2, 0.5f)).AsGate(isShut: true);
        foreach (var (x, z, yaw) in gates) Stand("Far gate", new(x, z), yaw);
    }

    /// <summary>Makes the models "Standing stone 1" and so on.</summary>
    protected void AddStandingStoneModels(int kinds = 3)
    {
        for (var kind = 1; kind <= kinds; kind++)
        {
            var name = $"Standing stone {kind}";
            place.Model(name, FarFromLamps(name, Megalith.Stone(kind * 4, 3 + kind).Occlude(2, 0.5f)))
                .WithBox(Solid.Obstacle, new(0, 2, 0), new(1.6f, 5, 1));
        }
    }

    /// <summary>Makes the model "Stone gate", in the manner of the standing stones.</summary>
    protected void AddStoneGateModel() =>
        place.Model("Stone gate", FarFromLamps("Stone gate", Megalith.Gate(9, 5).Occlude(2, 0.5f)))
            .WithBox(Solid.Obstacle, new(-1.8f, 2, 0), new(1.6f, 6, 1)).WithBox(Solid.Obstacle, new(1.8f, 2, 0), new(1.6f, 6, 1));

    /// <summary>Puts a few boulders together, some of them small.</summary>
    /// <param name="kinds">The number of models "Boulder 1" and so on.</param>
    /// <param name="isFree">Whether nothing is in the way within some metres of a point.</param>
    protected void StandBoulders(Vector2 point, int kinds, Random chance, Func<Vector2, float, bool> isFree)
    {
        for (var i = chance.Next(1, 4); i > 0; i--)
        {
            var spot = point + new Vector2(chance.NextSingle(), chance.NextSingle()) * 4;
            var scale = 0.7f + 1.1f * chance.NextSingle() * chance.NextSingle();
            if (isFree(spot, 2)) Stand($"Boulder {chance.Next(kinds) + 1}", spot, chance.Next(360), scale, sunk: 0.2f);
        }
    }

    /// <summary>Makes the model "Arch".</summary>
    protected void AddArchModel()
    {
        var arch = place.Model("Arch", Landmark.Arch().Occlude(1.5f, 0.5f));
        foreach (var x in new[] { -5.6f, -2.7f, 2.7f, 5.6f })
            arch.WithBox(Solid.Obstacle, new(x, 3, 0), new(0.6f, 7, 0.6f));
    }

    /// <summary>Puts up an arch with red lanterns between its posts.</summary>
    protected void StandLitArch(Vector2 point, float yaw)
    {
        const string Lantern = "Hanging lantern";
        if (!place.Models.ContainsKey(Lantern))
            place.Model(Lantern).Add([Household.InWind("Paper", Household.GateLantern().Scale(1.7f), 5).WithoutShadow()]);
        Stand("Arch", point, yaw);
        foreach (var (x, height) in new[] { (-4.15f, 4.05f), (-1.7f, 5.2f), (1.7f, 5.2f), (4.15f, 4.05f) })
        {
            var below = Before(point, yaw, ahead: 0, aside: x);
            place.Put(Lantern, new(below.X, land.At(point) + height, below.Y));
        }
    }

    /// <summary>Puts up the great hall of a clan, which can be walked around on its base.</summary>
    protected void StandHall(Vector2 point, float yaw)
    {
        place.Model("Hall", House.Hall(30, 14).Occlude(3, 0.55f))
            .WithBox(Solid.Building, new(0, 5, 0), new(29, 13, 13))
            .WithBox(Solid.Ground, new(0, 0.2f, 0), new(35, 2, 19))
            .WithRamp(Solid.Ground, new(0, 0, 11.2f), new(0, 1.2f, 9.5f), 12);
        Stand("Hall", point, yaw);
    }

    /// <summary>Adds broad stairs up to the edge of a terrace.</summary>
    /// <param name="yaw">The direction in which one looks on the way down.</param>
    protected void AddStairs(Vector2 edge, float yaw, float low, float high)
    {
        const float Width = 14;
        place.Model("Stairs", House.Steps(Width, high - low, 12, 0.75f).Occlude(1, 0.5f))
            .WithRamp(Solid.Ground, new(0, 0.1f, 9.4f), new(0, high - low, 0), Width);
        place.Put("Stairs", new(edge.X, low, edge.Y), yaw);
    }

    /// <summary>Puts up a wall from one place to another, along x or z. Its battlements are on the left of that way.</summary>
    /// <param name="model">The model of one piece, as long as one of the town's wall.</param>
    protected void StandWall(Vector2 from, Vector2 to, string model = "Wall")
    {
        // The first piece begins and the last one ends with the stretch; between them they overlap a little.
        var length = Vector2.Distance(from, to);
        var pieces = (int)MathF.Ceiling(length / Landmark.WallLength);
        var (start, step) = (Landmark.WallLength / 2, (length - Landmark.WallLength) / Math.Max(pieces - 1, 1));
        for (var piece = 0; piece < pieces; piece++)
            Stand(model, Vector2.Lerp(from, to, (start + piece * step) / length),
                from.Y == to.Y ? to.X > from.X ? North : South : to.Y > from.Y ? West : East);
    }

    /// <summary>The greatest scale of plants on slopes: the game lights larger ones like a crown of leaves, without shadows on them.</summary>
    const float LargestPlant = 1.38f;

    /// <summary>Lays a flat model onto the slope.</summary>
    protected void Lay(string model, Vector2 point, Random chance, float size = 1)
    {
        var normal = land.Normal(point);
        var slope = Geometry.Look(new Vector3(0, -normal.Z, normal.Y), normal);
        var turn = (slope * Geometry.Rotation(0, chance.Next(360), 0)).Angles();
        place.Put(model, land.On(point) - new Vector3(0, 0.04f, 0), turn, Math.Min(size * (0.8f + 0.5f * chance.NextSingle()), LargestPlant));
    }

    /// <summary>Makes the layout of drifting specks of light, which come up and go out. It must still be put somewhere.</summary>
    protected void AddGlimmer(string name, string material, string color, string life = "5 9", string speed = "0.1 0.4", string size = "0.10 0.2") =>
        place.Layout(name, $"""
            <ParticleSystem Material="{material}.mat" Rate="7" StartsFull="True" Shape="Box" BoxSize="44 44 3" Life="{life}"
                Speed="{speed}" Unrest="1.1" Size="{size}" StartColor="{color}FF">
              {ComesAndGoes(0.4f, "FF")}
            </ParticleSystem>
            """);

    /// <summary>The colours of a particle that appears, is clearest at a share of its life, and fades until its end.</summary>
    /// <param name="opacity">The opacity at that share, as two letters of a colour.</param>
    protected static string ComesAndGoes(float clearest, string opacity) =>
        $"""<ParticleSystem.ColorOverLife><ColorKey At="0" Color="FFFFFF00"/><ColorKey At="{clearest}" Color="FFFFFF{opacity}"/><ColorKey At="1" Color="FFFFFF00"/></ParticleSystem.ColorOverLife>""";

    /// <summary>The size of a particle, from one share of it to another.</summary>
    protected static string Grows(float from, float to) =>
        $"""<ParticleSystem.SizeOverLife><SizeKey At="0" Size="{from}"/><SizeKey At="1" Size="{to}"/></ParticleSystem.SizeOverLife>""";
}
