namespace Vantor.Game;

/// <summary>The way into a dungeon of the dragon war.</summary>
public sealed partial class UIDragonWarDungeon : Component
{
    public void Init(int type) { }
}
