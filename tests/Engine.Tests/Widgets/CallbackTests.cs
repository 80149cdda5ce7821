namespace Vantor.Engine.Tests;

public sealed class CallbackTests : IDisposable
{
    sealed class Hero(List<string> done) : Component
    {
        public Hero() : this([]) { }
        public List<string> Done { get; } = done;
        public void Jump() => Done.Add("jump");
        public void LongJump() => Done.Add("long jump");
        public void Fall() => throw new InvalidOperationException("no ground");
    }

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>Each letter stands for a method that is to be called; small ones are for a single call.</summary>
    [Theory]
    [InlineData("jLJ", "Jump", "jump", "jLJ")]                       // the first that fits runs and stays
    [InlineData("jLJ", "Long", "long jump", "LJ")]                   // a one-shot before it leaves without running
    [InlineData("fFL", "", "long jump", "FL")]                       // what fails makes room for the next
    [InlineData("jlF", "Drink", "", "F")]
    public void One_method_is_called_by_a_part_of_its_name(string entries, string name, string done, string left)
    {
        var hero = new SceneObject("Hero").Add<Hero>();
        var list = new CallbackList();
        foreach (var entry in entries)
        {
            Action method = char.ToUpperInvariant(entry) switch { 'J' => hero.Jump, 'L' => hero.LongJump, _ => hero.Fall };
            list.Entries.Add(new(method) { IsOneShot = char.IsLower(entry) });
        }
        list.ExecuteOneShot(name);
        Assert.Equal(done, string.Join(", ", hero.Done));
        Assert.Equal(left, string.Concat(list.Entries.Select(static entry => entry.IsOneShot
            ? char.ToLowerInvariant(entry.Method[0]) : entry.Method[0])));
    }
}
