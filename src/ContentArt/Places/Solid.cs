using System.Globalization;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Makes models solid, with invisible boxes that are simpler than the models.</summary>
static class Solid
{
    /// <summary>The layers of ground, of smaller obstacles on it, and of water.</summary>
    public const int Ground = 9, Obstacle = SceneLayer.Obstacle, Water = SceneLayer.Water;

    /// <summary>The layer of houses and walls.</summary>
    public const int Building = 16;

    /// <summary>The layer that stops people but no arrows: rails, and the edge of the world.</summary>
    public const int Fence = SceneLayer.Fence;

    /// <summary>Makes the shown mesh itself solid.</summary>
    public static ModelNode AsSolid(this ModelNode model, int layer)
    {
        model.Attributes["With"] = "MeshCollider";
        model.Attributes["Layer"] = Text(layer);
        return model;
    }

    /// <summary>Whether a model has invisible boxes of a layer.</summary>
    public static bool HasBoxes(this ModelNode model, int layer) => model.Children.Exists(part =>
        part.Attributes.GetValueOrDefault("With") == "BoxCollider" && part.Attributes["Layer"] == Text(layer));

    static string Text(int layer) => layer.ToString(CultureInfo.InvariantCulture);

    /// <summary>Takes the shadow from a far, tiny or flat model.</summary>
    public static ModelNode WithoutShadow(this ModelNode model)
    {
        model.Attributes["MeshRenderer.CastsShadow"] = "False";
        return model;
    }

    public static ModelNode WithBox(
        this ModelNode model, int layer, Vector3 middle, Vector3 size, Quaternion? turn = null) => model.Add(
    [
        new ModelNode("Solid")
        {
            Position = middle,
            Rotation = turn ?? Quaternion.Identity,
            Attributes =
            {
                ["With"] = "BoxCollider",
                ["Layer"] = Text(layer),
                ["BoxCollider.Size"] = FormattableString.Invariant($"{size.X:0.###} {size.Y:0.###} {size.Z:0.###}"),
            },
        },
    ]);

    /// <summary>Makes the shown mesh solid for the camera alone: it comes in under eaves and balconies, or they would hide who stands there.</summary>
    public static ModelNode BeforeCamera(this ModelNode model)
    {
        model.Attributes["With"] = "MeshCollider";
        return model;
    }

    /// <summary>Boxes around the posts that carry a roof. Only people run into them: the camera minds the house as it is seen.</summary>
    public static ModelNode WithPosts(this ModelNode model, float width, params ReadOnlySpan<Vector3> posts)
    {
        foreach (var post in posts) model.WithBox(Fence, post with { Y = 1.5f }, new(width, 4, width));
        return model;
    }

    /// <summary>
    /// A box around what is higher than people: an awning, a parasol, a crown of leaves. Only the camera minds it, and looks through what hides people.
    /// </summary>
    public static ModelNode WithCanopy(this ModelNode model)
    {
        const float low = 2.4f;
        var look = model.Mesh!.Bounds;
        var (from, to) = (look.Min with { Y = low }, look.Max);
        return to.Y > low ? model.WithBox(SceneLayer.Canopy, (from + to) / 2, to - from) : model;
    }

    /// <summary>A slope whose surface runs from one point to another, both with the same x.</summary>
    public static ModelNode WithRamp(this ModelNode model, int layer, Vector3 from, Vector3 to, float width)
    {
        const float Thickness = 0.6f;
        var way = to - from;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.Atan2(-way.Y, way.Z));
        var middle = (from + to) / 2 - Vector3.Transform(Vector3.UnitY, turn) * (Thickness / 2) * MathF.Sign(way.Z);
        return model.WithBox(layer, middle, new(width, Thickness, way.Length()), turn);
    }

    /// <summary>Boxes for the two piers of a gate and the lintel on them; the way between them is free unless the gate is shut.</summary>
    public static ModelNode AsGate(this ModelNode model, bool isShut)
    {
        const float Pier = (Landmark.GateWidth - Landmark.GateOpening) / 2;
        foreach (var side in new[] { -1, 1 })
            model.WithBox(Building, new(side * (Landmark.GateOpening + Pier) / 2, 3, 0), new(Pier, 16, 7.4f));
        model.WithBox(Building, new(0, 8, 0), new(Landmark.GateOpening + 1, 5.5f, 7));
        return isShut ? model.WithBox(Building, new(0, 3, 0), new(Landmark.GateOpening + 1, 8, 0.6f)) : model;
    }

    /// <summary>Boxes for a castle's gatehouse: its piers, and the hall above the way between them.</summary>
    public static ModelNode WithGatehouse(this ModelNode model)
    {
        const float Opening = Fortress.GateOpening, Pier = (Fortress.GateWidth - Opening) / 2, Walk = Fortress.Walk,
            Depth = Fortress.GateDepth - 0.9f, Vault = Walk - Fortress.GateHeight;
        foreach (var side in new[] { -1, 1 })
            model.WithBox(Building, new(side * (Opening + Pier) / 2, Walk / 2 - 4, 0), new(Pier, Walk + 8, Depth));
        return model.WithBox(Building, new(0, Walk - Vault / 2, 0), new(Opening + 0.2f, Vault, Depth))
            .WithBox(Building, new(0, Walk + 4, 0), new(Fortress.GateWidth - 7, 8, Fortress.GateDepth - 6.4f))
            .WithBox(Fence, new(0, Walk + 0.9f, 0.9f - Fortress.GateDepth / 2), new(Fortress.GateWidth, 2, 0.6f));
    }

    /// <summary>An arched bridge along z, with rails on both sides.</summary>
    public static ModelNode WithArch(this ModelNode model, float length, float width, float rise)
    {
        const int Pieces = 8;
        for (var i = 0; i < Pieces; i++)
        {
            var (from, to) = (At(i), At(i + 1));
            model.WithRamp(Ground, from, to, width);
            foreach (var x in new[] { -width / 2 - 0.15f, width / 2 + 0.15f })
                model.WithBox(Fence, (from + to) / 2 + new Vector3(x, 0.5f, 0), new(0.3f, 1.6f, length / Pieces));
        }
        return model;

        Vector3 At(int piece)
        {
            var share = (float)piece / Pieces * 2 - 1;
            return new(0, rise * (1 - share * share), share * length / 2);
        }
    }

    /// <summary>A floor with six sides, as three boxes across each other.</summary>
    public static ModelNode WithHexagon(this ModelNode model, int layer, float radius, float top, float depth)
    {
        for (var i = 0; i < 3; i++)
            model.WithBox(layer, new(0, top - depth / 2, 0), new(radius * 1.732f, depth, radius),
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * MathF.PI / 3));
        return model;
    }
}
