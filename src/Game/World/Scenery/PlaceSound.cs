namespace Vantor.Game;

/// <summary>
/// What a place sounds like for as long as somebody is there: a river, a market, crickets. It lies along the line through the
/// objects below it and fades with the way from there to the player's character.
/// </summary>
public sealed class PlaceSound : Component
{
    /// <summary>The clip, by its name among those of places.</summary>
    [Required] public string Sound = "";

    /// <summary>Metres within which the place is heard.</summary>
    public float Reach = 30;

    /// <summary>Seconds between two looks at where the player is: he hardly gets farther than a metre.</summary>
    const float Pause = 0.2f;

    Vector2[] line = [];
    SoundSource source = null!;

    protected override void Created()
    {
        line = [.. Object.Children.Select(static spot => Flat(spot.Position))];
        source = Object.Add<SoundSource>();
        source.Loops = true;
        CallAfter(0, Listen, every: Pause);
    }

    void Listen()
    {
        var nearness = OptionData.Instance.OptionSetting.GetEnableEffectSound() && InGameManager.Instance?.Players[0] is { } listener
            ? 1 - Distance(Flat(listener.GetCoord1())) / Reach : 0;
        if (nearness > 0)
        {
            source.Volume = nearness * nearness;
            if (source.IsPlaying) return;
            source.Clip ??= AssetLoad.PlaceSoundLoad(Sound);
            source.Play();
        }
        else if (source.IsPlaying) source.Stop();
    }

    float Distance(Vector2 point)
    {
        var nearest = line.Length == 1 ? Vector2.Distance(point, line[0]) : float.PositiveInfinity;
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var way = line[i + 1] - line[i];
            var share = Math.Clamp(Vector2.Dot(point - line[i], way) / way.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Vector2.Distance(point, line[i] + share * way));
        }
        return nearest;
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
