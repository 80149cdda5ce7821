namespace Vantor.ContentArt.Places;

/// <summary>People on the road, whom other recipes make. They walk one behind the other, out on one side and back on the other.</summary>
abstract partial class Outland
{
    int travellers;

    /// <param name="track">The spots of their way, in metres ahead of the western portal and to the left.</param>
    /// <param name="begun">The share of the way that lies behind the first one in the beginning.</param>
    /// <param name="apart">Metres from each to the next.</param>
    /// <param name="playing">The layout of one of them, by his name and his place in the row.</param>
    /// <param name="height">Metres of the way above the ground, where it leads over a bridge.</param>
    protected void Lead(Vector2[] track, float begun, float apart, string[] train, Func<string, int, string> playing,
        Func<Vector2, float>? height = null)
    {
        const float Speed = 1.4f;                                                // metres per second
        var way = track.Select(spot => Spot(roads[0], spot.X, spot.Y).At).ToArray();
        var length = Folk.Round.Length(way, isClosed: true);
        foreach (var (i, who) in train.Index())
        {
            var name = $"Traveller {++travellers}";
            var (places, turns) = Folk.Round.Walk(way, isClosed: true, Speed, (1 + begun - i * apart / length) % 1, height ?? land.At);
            place.Clip(name, Folk.Round.Clip((who, "At", places), (who, "Turn", turns)));
            place.Layout(name, $"""
                <Object With="ClipPlayer" ClipPlayer.Clips="{name}.anim" ClipPlayer.PlaysWhenShown="True">{playing(who, i)}</Object>
                """);
            place.Put(name);
        }
    }

    /// <summary>Adds people who stand or sit together, with the things that they need for it.</summary>
    /// <param name="at">The middle of the group, which faces the direction <paramref name="yaw"/> unless somebody is turned.</param>
    protected void Gather(Vector2 at, float yaw, params ReadOnlySpan<(string Who, float Ahead, float Aside, float Turn)> company)
    {
        const float child = 0.66f;                                               // of a grown person's height
        foreach (var (who, ahead, aside, turn) in company)
        {
            if (!place.Models.ContainsKey(who) && !place.Layouts.Contains(who)) place.Layout(who, $"<Object>{Model(who, who, 0)}</Object>");
            Stand(who, Before(at, yaw, ahead, aside), yaw + turn, who is "Listener" or "Small listener" ? child : 1);
        }
    }

    /// <summary>A model that plays a clip, some seconds ahead of the others.</summary>
    protected static string Model(string model, string clip, float lead) => FormattableString.Invariant($"""
        <Object Copy="{model}" Name="{model}" ClipPlayer.Clips="{clip}.anim" ClipPlayer.PlaysWhenShown="True" ClipPlayer.Lead="{lead}" ClipPlayer.PosesOnlyWhenSeen="True"/>
        """);
}
