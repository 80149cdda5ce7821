namespace Vantor.ContentBuilder.Places;

/// <summary>Which land one sees from where: whatever lies within sight, as long as there is land on the straight way to it.</summary>
sealed class Outlook
{
    readonly (int X, int Z) low;
    readonly int wide;
    readonly int[]?[] spots, views;
    readonly (int There, int[] Between)[] around;

    /// <param name="spotsIn">The spots of the land in each field that has some.</param>
    /// <param name="sight">How many fields one looks around.</param>
    public Outlook(ILookup<(int X, int Z), int> spotsIn, int sight)
    {
        low = (spotsIn.Min(static field => field.Key.X) - sight, spotsIn.Min(static field => field.Key.Z) - sight);
        wide = spotsIn.Max(static field => field.Key.X) + sight - low.X + 1;
        spots = new int[]?[wide * (spotsIn.Max(static field => field.Key.Z) + sight - low.Z + 1)];
        views = new int[]?[spots.Length];
        foreach (var field in spotsIn) spots[NumberOf(field.Key)] = [.. field];
        around = Around(wide, sight);
    }

    public int Fields => spots.Length;

    public int NumberOf((int X, int Z) field) => (field.Z - low.Z) * wide + field.X - low.X;

    public int[] SpotsIn(int field) => spots[field] ?? [];

    /// <summary>The numbers of the fields that are seen from one.</summary>
    public int[] From(int field) => views[field] ??=
    [
        .. around.Where(way => spots[field + way.There] is not null && Array.TrueForAll(way.Between, step => spots[field + step] is not null))
            .Select(way => field + way.There),
    ];

    /// <summary>The fields within sight and those on the straight way to each, as steps in a list of rows.</summary>
    static (int There, int[] Between)[] Around(int wide, int sight) =>
    [
        .. from x in Enumerable.Range(-sight, 2 * sight + 1)
           from z in Enumerable.Range(-sight, 2 * sight + 1)
           where x * x + z * z <= sight * sight
           let steps = Math.Max(Math.Abs(x), Math.Abs(z))
           select (z * wide + x, Enumerable.Range(1, Math.Max(steps - 1, 0))
               .Select(step => (int)MathF.Round((float)z * step / steps) * wide + (int)MathF.Round((float)x * step / steps)).ToArray()),
    ];
}
