namespace Vantor.ContentArt.Places;

/// <summary>What the game has decided about a castle's ground before it is shaped.</summary>
/// <param name="Gates">Those that have a house of their own; the last one belongs to the prison.</param>
/// <param name="Seat">Whoever steps before it and stays takes the castle.</param>
/// <param name="CatapultArea">Where a catapult may stand: x from, z from, x to, z to.</param>
/// <param name="RamAreas">Where rams may stand.</param>
sealed record CastleSite(Vector3[] Gates, Vector3[] Keeps, Vector3 Seat, float[] CatapultArea, float[][] RamAreas);
