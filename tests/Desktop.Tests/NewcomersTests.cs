/*
 * Checks which parts Newcomers holds back while one of them is not ready yet. The helpers hang
 * bodies below one object with a PlayerActor and collect each renderer in a list; SeenWithout runs
 * a frame, refreshes Newcomers with that list and returns what is not held back. Newcomers lives
 * as long as the test, so each call builds on what the earlier ones have shown.
 */
using Vantor.Game;

namespace Vantor.Desktop.Tests;

[Collection(ShaderTests.OwnWindow)]
public sealed class NewcomersTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantor-newcomers-").FullName;
    readonly Runtime runtime;
    readonly Newcomers newcomers = new();
    readonly SceneObject person;
    readonly List<Renderer> seen = [];

    public NewcomersTests()
    {
        runtime = new(new() { DataFolder = folder });
        person = new("person");
        person.Add<PlayerActor>();
    }

    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whoever_rides_into_view_is_seen_when_he_and_his_horse_are_whole()
    {
        var (rider, horse) = (AddBody(), AddBody());
        var (head, saddle, coat, sword) = (AddPart(rider), AddPart(horse), AddPart(horse), AddThingInHand(rider));

        // Rider and horse hang below the same person, so the horse's missing coat keeps back the
        // rider's head and sword as well.
        Assert.Empty(SeenWithout(coat));
        Assert.Equal([head, saddle, coat, sword], SeenWithout());

        var hat = AddPart(rider);
        Assert.Equal([head, saddle, coat, sword, hat], SeenWithout(hat));                  // he stays while it is being read
    }

    [Fact]
    public void Nobody_waits_for_somebody_else()
    {
        // These two bodies have no parent in common, so the one that is not ready holds back only
        // itself.
        var (here, awaited) = (AddPart(new("animal")), AddPart(new("animal")));
        Assert.Equal([here], SeenWithout(awaited));
    }

    SceneObject AddBody()
    {
        var body = new SceneObject("body");
        body.SetParent(person, keepWorldPlacement: false);
        return body;
    }

    SkinnedRenderer AddPart(SceneObject body)
    {
        var part = new SceneObject("part").Add<SkinnedRenderer>();
        part.RootBone = body;
        seen.Add(part);
        return part;
    }

    MeshRenderer AddThingInHand(SceneObject body)
    {
        var (hand, thing) = (new SceneObject("hand"), new SceneObject("thing"));
        hand.SetParent(body, keepWorldPlacement: false);
        thing.SetParent(hand, keepWorldPlacement: false);
        var renderer = thing.Add<MeshRenderer>();
        seen.Add(renderer);
        return renderer;
    }

    /// <summary>What is seen in the next frame while something is being read.</summary>
    List<Renderer> SeenWithout(Renderer? missing = null)
    {
        runtime.Frame();
        newcomers.Refresh(seen, part => part != missing);
        // Include answers true for a part that is held back, hence the negation.
        return seen.FindAll(part => !newcomers.Include(part));
    }
}
