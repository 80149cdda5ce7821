using System.Collections.Concurrent;
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>Takes pictures of people as they will stand in the game, for the screens on which players choose a face or hair.</summary>
sealed class Portrait
{
    static readonly ConcurrentDictionary<(int Tribe, bool IsWoman), Lazy<Portrait>> all = [];

    /// <summary>Metres below the chin to the lowest cloth that is seen or throws shade into the picture.</summary>
    const float Bust = 0.6f;

    readonly Figure figure;
    readonly Head head;
    readonly Dyes dyes;
    readonly Color skin;
    readonly ModelTexture picture;
    readonly MeshSketch robe;

    Portrait(int tribe, bool isWoman)
    {
        figure = isWoman ? Figure.Woman : Figure.Man;
        (head, dyes, skin) = (new(figure, tribe) { Tolerance = 0 }, Dyes.Of(tribe), PeopleModels.Skin(figure));
        picture = ModelTexture.Of(PeopleModels.Paint(figure, tribe));
        robe = Above(head.Chin.Y - Bust, Robe.All.First(static robe => robe.Number == 1).Make(new(figure), dyes, skin));
    }

    /// <summary>The part of a mesh that reaches above a height.</summary>
    static MeshSketch Above(float height, MeshSketch whole)
    {
        var part = new MeshSketch();
        var corners = whole.Corners;
        for (var i = 0; i < corners.Length; i += 3)
            if (Math.Max(corners[i].Position.Y, Math.Max(corners[i + 1].Position.Y, corners[i + 2].Position.Y)) > height)
                part.Triangle(corners[i], corners[i + 1], corners[i + 2], whole.Surfaces[i / 3]);
        return part;
    }

    public static Portrait Of(int tribe, bool isWoman) =>
        all.GetOrAdd((tribe, isWoman), static people => new(() => new(people.Tribe, people.IsWoman))).Value;

    /// <param name="turn">Degrees by which the head is turned aside.</param>
    /// <param name="low">Metres above the chin at which the picture begins, and <paramref name="high"/> at which it ends.</param>
    public SKBitmap Take(int face, int hair, float turn, float low, float high, int size)
    {
        var bust = head.Build(face, skin, Hair.Colors(head.Tribe)[hair - 1]).Add(new Hair(figure, head).Make(hair, dyes)).Add(robe);
        var middle = head.Chin + new Vector3(0, (low + high) / 2, 0) * head.Scale;
        var canvas = new ModelCanvas(size,
            Matrix4x4.CreateTranslation(-middle) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180), (high - low) * head.Scale)
        {
            Light = StudioLight.On,
        };
        canvas.Fill(canvas.Seen(bust).Shade(whole: new(bust)), picture);
        return canvas.ToBitmap();
    }
}
