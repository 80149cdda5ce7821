namespace Vantor.Game;

/// <summary>The lands before which characters are chosen and made. They are hidden until a character calls for one.</summary>
public sealed class UICharacterSelectBG_Obj : Component
{
    /// <summary>The lands, one for each tribe.</summary>
    public SceneObject?[] Tribe_Objs = [];

    public SceneObject? CharacterRoot;

    protected override void Created()
    {
        foreach (var land in Tribe_Objs) land?.Hide();
    }
}
