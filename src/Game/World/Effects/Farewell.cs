namespace Vantor.Game;

static class Farewell
{
    /// <summary>Takes an effect from its master: it stays where it is and fades, instead of being gone at once.</summary>
    public static void LetGo(this SceneObject? effect)
    {
        if (!effect.Exists()) return;
        effect.SetParent(null);
        foreach (var renderer in effect.GetAllBelow<QuadRenderer>()) renderer.Cease();
        effect.GetOrAdd<EffectDestroy>().Lifttime = QuadRenderer.Farewell;
    }
}
