using System.Diagnostics;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Of each kind of thing that will be seen soon, one is painted beforehand, without a pixel: the graphics library translates a shader
/// when it is first used with such pictures, and would hold up the frames in which a land appears.
/// </summary>
public sealed partial class WorldPainter
{
    /// <summary>The time that rehearsing may take of a frame, unless a single shader takes longer.</summary>
    static readonly TimeSpan longestRehearsal = TimeSpan.FromMilliseconds(10);

    readonly HashSet<(WorldShader Shader, BlendMode Blend, bool IsSeeThrough, int Pictures)> rehearsed = [];
    long rehearsalBegan;

    bool HasNoTimeToRehearse => Stopwatch.GetElapsedTime(rehearsalBegan) > longestRehearsal;

    void Rehearse()
    {
        var expected = Stage.Rehearsed;
        if (isUnhurried) expected.Clear();                                       // nobody waits for these frames
        if (expected.Count == 0) return;
        rehearsalBegan = Stopwatch.GetTimestamp();
        Begin();
        quads.Geometry.Add(default, default, default, default);
        quads.Upload();
        WorldShader.Bind(ShaderValue.ShadowMap, shadows.Texture);
        WorldShader.Bind(ShaderValue.SkyPicture, sky.Texture);
        var waiting = 0;
        for (var i = 0; i < expected.Count; i++)
            if (HasNoTimeToRehearse || !Rehearse(expected[i].Thing, expected[i].LightMap))
                expected[waiting++] = expected[i];
        expected.RemoveRange(waiting, expected.Count - waiting);
        End();
    }

    /// <returns>Whether all of it was there, and time for it.</returns>
    bool Rehearse(Renderer thing, Texture? lightMap)
    {
        if (thing is QuadRenderer)
        {
            var item = new WorldItem(thing, Ready(thing.Material ?? plainEffect), null);
            if (IsAwaited(item.Picture)) return false;
            if (IsNew(item, QuadShaderOf(item.Material), null)) Draw(new WorldRun(item, 0, quads.Geometry.Count));
            return true;
        }
        var mesh = thing is SkinnedRenderer skinned ? skinned.Mesh : (thing as MeshRenderer)?.Mesh;
        if (mesh is null) return true;
        if (Stage.Expected.Contains(mesh.Simplest) || IsAwaited(lightMap)) return false;
        foreach (var piece in meshes.FindOther(mesh))
        {
            var material = MaterialOf(thing, piece);
            if (IsAwaited(material.Source.MainTexture) || IsAwaited(material.Source.Grain)) return false;
            var item = new WorldItem(thing, material, piece);
            foreach (var use in UsesOf(item))
            {
                if (HasNoTimeToRehearse) return false;
                Rehearse(item with { Use = use }, lightMap);
            }
        }
        return true;
    }

    static bool IsAwaited(Texture? picture) => picture is not null && Stage.Expected.Contains(picture);

    IEnumerable<ShaderUse> UsesOf(WorldItem item)
    {
        if (lens is not null || item.Renderer.ReceivesShadow) yield return ShaderUse.Near;
        if (lens is null) yield return ShaderUse.Unshadowed;
        if (item.Renderer.LightMap < 0) yield return ShaderUse.Far;
        if (BodyOf(item.Renderer) is not null) yield return ShaderUse.Fading;
        if (item is { Renderer.CastsShadow: true, Material.IsSeeThrough: false }) yield return ShaderUse.Depth;
    }

    void Rehearse(in WorldItem item, Texture? lightMap)
    {
        var shader = item.Shader;
        if (!IsNew(item, shader, lightMap)) return;
        if (item.Material.IsSeeThrough) Rlgl.DisableDepthMask();
        else Rlgl.EnableDepthMask();
        Rlgl.SetBlendMode(item.Material.Look.Blend);
        if (item.Use == ShaderUse.Depth) shadows.Begin();
        Set(shader, item);
        WorldShader.Bind(ShaderValue.LightMap, textures.Get(lightMap ?? PlainTextures.White));
        item.Mesh!.Touch();
        if (item.Use == ShaderUse.Depth) Canvas.Resume();
    }

    bool IsNew(in WorldItem item, WorldShader shader, Texture? lightMap) => rehearsed.Add((shader, item.Material.Look.Blend,
        item.Material.IsSeeThrough, KindOf(item.Picture) << 10 | KindOf(item.Material.Source.Grain) << 5 | KindOf(lightMap)));

    /// <summary>What a translated shader knows of a picture.</summary>
    static int KindOf(Texture? picture) => picture is null ? 0
        : 1 | (picture.Repeats ? 2 : 0) | (picture.IsFromFile ? 4 : 0)
            | (BitOperations.IsPow2(picture.Width) ? 8 : 0) | (BitOperations.IsPow2(picture.Height) ? 16 : 0);
}
