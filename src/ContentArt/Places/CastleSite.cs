namespace Vantor.ContentArt.Places;

/// <summary>Places of a castle that the game's rules have fixed before its ground is shaped.</summary>
/// <param name="Gates">The gates that have a house of their own; the last one belongs to the prison.</param>
/// <param name="Seat">The lord's seat: whoever steps before it and stays takes the castle.</param>
/// <param name="CatapultArea">The rectangle for catapults: x from, z from, x to, z to.</param>
/// <param name="RamAreas">The rectangles for rams.</param>
sealed record CastleSite(Vector3[] Gates, Vector3[] Keeps, Vector3 Seat, float[] CatapultArea, float[][] RamAreas);
