namespace Vantor.Engine;

/// <summary>
/// Components that take part in one kind of frame step, the oldest first. One that is born during a frame joins in the
/// next; hidden and disabled ones are passed over.
/// </summary>
sealed class StepList(Action<Component> step)
{
    readonly List<Component> members = [];
    readonly List<Component> arrivals = [];

    public void Add(Component component) => arrivals.Add(component);

    public void Run() => RunEach(step);

    public void RunEach(Action<Component> action)
    {
        Admit();
        var isAnyGone = false;
        for (var i = 0; i < members.Count; i++)
        {
            var component = members[i];
            isAnyGone |= component.IsDestroyed;
            if (component.IsRunning && component.BirthFrame < Clock.Frame) Runtime.Current.Guard(component, action);
        }
        if (isAnyGone) Forget(static component => component.IsDestroyed);
    }

    public void Forget(Predicate<Component> isOver) => members.RemoveAll(isOver);

    void Admit()
    {
        foreach (var component in arrivals)
        {
            var place = members.Count;
            while (place > 0 && members[place - 1].Age > component.Age) place--;
            members.Insert(place, component);
        }
        arrivals.Clear();
    }
}
