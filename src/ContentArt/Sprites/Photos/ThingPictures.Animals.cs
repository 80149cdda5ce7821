namespace Vantor.ContentArt;

/// <summary>Pets and soul animals.</summary>
sealed partial class ThingPictures
{
    /// <summary>A pet. The number is that of the item; the detail tells how far it has grown.</summary>
    public void Pet(Sketch sketch, SpriteRow row) =>
        Take(sketch, Faces(row, "spiritualbeing", $"P_{row.Number % 100 - 1:D3}_G_{int.Parse(row.Detail):D3}.prefab"), Turned(-42, 10));

    public void YoungAnimal(Sketch sketch, SpriteRow row) =>
        Take(sketch, Faces(row, $"b{row.Position + 1:D2}", $"B_{row.Position + 1:D3}_G_001.prefab"), Turned(-42, 10));

    /// <summary>A soul animal with its saddle.</summary>
    public void GrownAnimal(Sketch sketch, SpriteRow row) =>
        Take(sketch, Faces(row, $"b{row.Position + 11:D2}", "Animal.prefab", $"B_{row.Position + 1:D3}_G_002_02.prefab"), Turned(-36, 8));
}
