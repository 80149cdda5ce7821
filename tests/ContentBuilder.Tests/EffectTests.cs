/*
 * Plays effects from the built resources for eight seconds and checks that those marked "loops"
 * still run and the others have ended. The constructor starts the Runtime that loads and moves
 * them.
 */
using Vantor.Engine;
using Vantor.Game;
using static Vantor.Engine.Runtime;

namespace Vantor.ContentBuilder.Tests;

public sealed class EffectTests : IDisposable
{
    readonly string data = Directory.CreateTempSubdirectory("vantor-effects-").FullName;
    readonly Runtime runtime;

    public EffectTests() => runtime = new(new()
    {
        DataFolder = data, ResourceFile = Repository.BuiltResources, LayoutAssemblies = [typeof(EffectDestroy).Assembly],
    });

    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void Effects_end_or_go_on_as_their_lists_say()
    {
        const float longest = 8;
        // Effects with the same content are shown once. ToList has to stand here: without it the
        // copies would be made only after the frames have run.
        var shown = Layouts.Effects(Repository.Folder).Where(static effect => effect.Plays is not null)
            .DistinctBy(static effect => effect.Root!.ToString())
            .Select(static effect => (effect, Shown: Resources.Load<SceneObject>($"{effect.Bundle}/{effect.File}")!.Copy())).ToList();

        for (var time = 0f; time < longest; time += 1 / 30f) runtime.Frame(1 / 30.0);

        Assert.NotEmpty(shown);
        // One running particle system is enough for a loop; the rest need all of theirs to be
        // over.
        Assert.All(shown, static shown => Assert.Equal(shown.effect.Plays == "loops",
            shown.Shown.GetAllBelow<ParticleSystem>().Any(static system => !system.IsOver)));
    }
}
