namespace Vantor.Engine;

/// <summary>What is due to be destroyed, now or later.</summary>
sealed class Graveyard
{
    readonly List<(IMortal Subject, double Due)> waiting = [];

    public void Add(SceneObject subject, float after)
    {
        if (subject.IsDestroyed) return;
        if (subject.IsTemplate)
        {
            subject.End();
            return;
        }
        if (after <= 0) subject.IsDoomed = true;
        waiting.Add((subject, Clock.Time + after));
    }

    public void Add(Component subject, float after)
    {
        if (subject.IsDestroyed) return;
        if (subject.Object.IsTemplate) subject.End();
        else waiting.Add((subject, Clock.Time + after));
    }

    /// <summary>Destroys what is due, including what the callbacks of the destroyed condemn in turn.</summary>
    public void Bury()
    {
        var isAnyDue = false;
        for (var i = 0; i < waiting.Count; i++)
        {
            var (subject, due) = waiting[i];
            if (!Clock.HasCome(due)) continue;
            isAnyDue = true;
            if (subject is SceneObject sceneObject) sceneObject.End();
            else ((Component)subject).End();
        }
        if (isAnyDue) waiting.RemoveAll(static entry => entry.Subject.IsDestroyed);
    }
}
