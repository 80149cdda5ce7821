using Vantor.Game;

namespace Vantor.Desktop;

/// <summary>What shaders must know of a camera and the light around it.</summary>
sealed class WorldView
{
    /// <summary>Colours that make the sun's light warm and strong, and all other light deep and cool: so forms stand out.</summary>
    static readonly Color shine = new(1.47f, 1.36f, 1.16f), shade = new(0.79f, 0.85f, 0.97f);

    static int count;

    int number;
    Matrix4x4 view;
    Vector3 eye, standoff;
    Color sun, sky, ground, back;
    Vector4 mistRange, shadowRange;
    Matrix4x4 shadow;

    /// <summary>Half the width and height of what is seen a metre away, and where the view begins and ends.</summary>
    Vector4 optics;

    /// <summary>Where the one stands whom the camera looks at, seen from its place, and whether there is somebody.</summary>
    Vector4 focus;

    /// <summary>The breast of whom the camera follows, seen from its place, wherever his motion has led it.</summary>
    Vector4 hero;

    /// <summary>The colour of the player's people, and from 0 to 1 how much he stands out from those he fights.</summary>
    Vector4 spotlight;

    static readonly Vector3[] peoples = [new(0.34f, 0.70f, 1), new(0.74f, 0.46f, 1), new(1, 0.56f, 0.22f)];

    /// <summary>The brightest light of an effect nearby, seen from the camera's place, and how far it reaches.</summary>
    Vector4 flash;

    Color flashColor;

    Vector4 planned;

    /// <summary>What a great art leaves of the light of day: all is cool and dim beside it.</summary>
    static readonly Color outshone = new(0.31f, 0.36f, 0.46f);

    /// <summary>What a great art nearby leaves of the light of day: white for all of it.</summary>
    Color daylight = Color.White;

    public Vector3 TowardsSun { get; private set; }

    public Color Mist { get; private set; }

    /// <summary>
    /// Where in the picture the sun stands, from its lower left, and as the last number how near the middle of the view: 0 when it is
    /// behind.
    /// </summary>
    public Vector3 SunPlace
    {
        get
        {
            var (spot, seen) = (Vector4.Transform(new Vector4(TowardsSun, 0), view), 0f);
            if (spot.W <= 0) return default;
            var place = new Vector2(spot.X, spot.Y) / spot.W;
            seen = Math.Clamp(2 - Math.Max(MathF.Abs(place.X), MathF.Abs(place.Y)), 0, 1);
            return new(place / 2 + new Vector2(0.5f), seen);
        }
    }

    /// <summary>The colour of the painted mountains. Rocks before them fade into it, or the nearer ones would be the paler ones.</summary>
    Color peaks;

    /// <summary>Turns the camera's depth, from 0 to 1, into that of the graphics library, from -1 to 1.</summary>
    static readonly Matrix4x4 graphicsDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>Takes the scene's own light.</summary>
    /// <param name="plan">Where the plan of what lies on the land has its place, if there is one.</param>
    public void SetWorld(Camera camera, WorldShadow? shadows, Vector4 plan = default)
    {
        SetCamera(camera);
        planned = plan;
        var light = Stage.Sun;
        TowardsSun = light is null ? Vector3.UnitY : -light.Object.Forward;
        sun = light is null ? Color.Black : Times(light.Color, light.Intensity) * shine;

        var around = Stage.Surroundings;
        (sky, ground) = around is null ? (Color.White, Color.White) : (around.SkyLight * shade, around.GroundLight * shade);
        back = around?.BackLight ?? Color.Black;
        Mist = around?.Mist ?? Color.Clear;
        peaks = around?.Sky is { MainTexture: null } painted ? WorldSky.PeaksOf(painted) : Mist;
        mistRange = around is null ? new(1e6f, 2e6f, 0, 0) : new(around.MistStart, around.MistEnd, eye.Y, 0);

        SetFlash();
        shadowRange = shadows is null ? Vector4.Zero : shadows.Range;
        // The shadow map's picture runs from 0 to 1, in depth as well.
        if (shadows is not null) shadow = shadows.View * new Matrix4x4(0.5f, 0, 0, 0, 0, 0.5f, 0, 0, 0, 0, 0.5f, 0, 0.5f, 0.5f, 0.5f, 1);
    }

    void SetFlash()
    {
        var most = 0f;
        foreach (var light in Stage.PassingLights)
        {
            var place = light.Object.Position - eye;
            var strength = light.Strength * Math.Max(1 - place.Length() / (3 * light.Reach), 0);
            if (strength <= most) continue;
            most = strength;
            (flash, flashColor) = (new(place, light.Reach), Times(light.Color, light.Strength));
        }
    }

    /// <summary>Lets the day fade beside the greatest art near whom the camera looks at. The sky is painted before, in its own light.</summary>
    public void Outshine()
    {
        const float Near = 4, Far = 10;                                        // metres
        var most = 0f;
        foreach (var light in Stage.PassingLights)
        {
            if (light.Outshines == 0) continue;
            var distance = Vector3.Distance(light.Object.Position - eye, new(focus.X, focus.Y, focus.Z));
            most = Math.Max(most, light.Outshines * Math.Min(2 * light.Strength, 1) * Math.Clamp((Far - distance) / (Far - Near), 0, 1));
        }
        if (most == 0) return;
        number = ++count;
        daylight = Color.Lerp(Color.White, outshone, most);
        (sun, sky, ground, back, Mist, peaks) =
            (sun * daylight, sky * daylight, ground * daylight, back * daylight, Mist * daylight, peaks * daylight);
    }

    /// <summary>
    /// Takes the light in which models stand among widgets: warm from the upper left, with a cool edge on the other side, without mist or shadows.
    /// The camera sees everything straight from the front, as an eye would that is far away.
    /// </summary>
    public void SetStudio(Camera camera)
    {
        const float FarAway = 1000;
        SetCamera(camera);
        standoff = camera.Object.Forward * FarAway;
        TowardsSun = camera.Object.Rotation.Rotate(new Vector3(-0.80f, 0.50f, -0.34f));
        (sun, sky, ground, back) = (new(0.92f, 0.80f, 0.64f), new(0.30f, 0.34f, 0.46f), new(0.23f, 0.20f, 0.27f), new(1.7f, 1.15f, 0.75f));
        (mistRange, shadowRange) = (new(1e6f, 2e6f, 0, 0), Vector4.Zero);
    }

    /// <summary>Takes the view of the sun itself.</summary>
    public void SetDepth(Camera camera, WorldShadow shadows)
    {
        number = ++count;
        eye = camera.Object.Position;
        view = shadows.View;
        TowardsSun = -Stage.Sun!.Object.Forward;
    }

    /// <summary>Takes the view from above.</summary>
    public void SetPlan(Camera camera, WorldPlan plan)
    {
        number = ++count;
        eye = camera.Object.Position;
        view = plan.ViewFrom(eye);
    }

    void SetCamera(Camera camera)
    {
        number = ++count;
        planned = default;
        (eye, standoff) = (camera.Object.Position, Vector3.Zero);
        (flash, flashColor, daylight) = (new(0, 0, 0, 1), Color.Black, Color.White);
        view = camera.ViewRotation * camera.Projection * graphicsDepth;
        var projection = camera.Projection;
        optics = new(1 / projection.M11, 1 / projection.M22, camera.Near, camera.Far);
        var focal = camera.Object.Get<S12_CAMERA_OBJECT>() is { softBackground: true } orbit ? orbit.FocalPoint : null;
        focus = focal.Exists() ? new(focal.Position - eye, 1) : default;
        hero = focus.W > 0 && InGameManager.Instance?.Players[0] is { mValidState: true } own ? new(own.Breast - eye, 1) : default;
        spotlight = hero.W > 0 && InGameManager.Instance is { Players: [{ } fighter, ..] } world
            ? new(peoples[(fighter.AvatarInfo.GetTribe0() - 1) % peoples.Length], world.Spotlight) : default;
    }

    /// <summary>
    /// Seconds for what sways and flows. They begin anew each hour or so, as shaders could not tell two frames apart after days. Whatever sways at a
    /// pace of whole twentieths is then where it began.
    /// </summary>
    static float Moment => (float)(Clock.Time % (28 * 40 * Math.PI));

    /// <summary>Puts a shader into use, with all of this set.</summary>
    public void Use(WorldShader shader)
    {
        shader.Use();
        if (shader.View == number) return;
        shader.View = number;
        shader.Set(ShaderValue.View, view);
        shader.Set(ShaderValue.Eye, eye);
        shader.Set(ShaderValue.Standoff, standoff);
        shader.Set(ShaderValue.Samples, Canvas.Samples);
        shader.Set(ShaderValue.Time, Moment);
        shader.Set(ShaderValue.SunDirection, TowardsSun);
        shader.Set(ShaderValue.SunColor, Channels(sun));
        shader.Set(ShaderValue.SkyLight, Channels(sky));
        shader.Set(ShaderValue.GroundLight, Channels(ground));
        shader.Set(ShaderValue.BackLight, Channels(back));
        shader.Set(ShaderValue.MistColor, Channels(Mist));
        shader.Set(ShaderValue.PeakColor, Channels(peaks));
        shader.Set(ShaderValue.MistRange, mistRange);
        shader.Set(ShaderValue.Shadow, shadow);
        shader.Set(ShaderValue.ShadowReach, shadowRange);
        shader.Set(ShaderValue.Optics, optics);
        shader.Set(ShaderValue.Focus, focus);
        shader.Set(ShaderValue.Hero, hero);
        shader.Set(ShaderValue.Spotlight, spotlight);
        shader.Set(ShaderValue.Flash, flash);
        shader.Set(ShaderValue.FlashColor, Channels(flashColor));
        shader.Set(ShaderValue.Planned, planned);
        shader.Set(ShaderValue.Daylight, Channels(daylight));
        shader.Set(ShaderValue.Drift, new Vector4(eye, Moment));
    }

    static Vector3 Channels(Color color) => new(color.R, color.G, color.B);

    static Color Times(Color color, float factor) => new(color.R * factor, color.G * factor, color.B * factor);
}
