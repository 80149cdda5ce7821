namespace Vantor.Game;

/// <summary>Who may take a thing that lies about: the numbers of <see cref="G_OBJECT_FOR_ITEM.mOwnerType"/>.</summary>
public static class ItemOwner
{
    public const int Anybody = 0, Character = 1, Party = 2;
}
