namespace Vantor.Engine;

/// <summary>Arranges its object's children in rows and columns, from the upper left on.</summary>
public sealed class Grid : Component
{
    public float CellWidth = 100, CellHeight = 100;

    /// <summary>Cells of a row, or of a column when the grid fills downwards; 0 for a single line.</summary>
    public int LineLength;

    /// <summary>Whether the grid fills columns from top to bottom instead of rows.</summary>
    public bool FillsDownwards;

    public bool IncludesHidden;

    /// <summary>Whether the children are ordered by name instead of their place in the tree.</summary>
    public bool IsOrderedByName;

    /// <summary>
    /// The point of the whole that stands on the object: (0, 1) puts the first cell there, (0.5, 0.5) the middle.
    /// </summary>
    public Vector2 Pivot = new(0, 1);

    readonly List<SceneObject> cells = [];
    bool isDue = true, isNew;

    /// <summary>Arranges in this frame, after everyone had the time to change something.</summary>
    public void ArrangeSoon()
    {
        if (isNew) Arrange();
        isDue = true;
    }

    /// <summary>
    /// Arranges the cells of a grid that has just appeared: it is drawn before its first step, and until then all would lie on each other.
    /// </summary>
    protected override void Enabled()
    {
        isNew = true;
        if (!isDue) return;
        Arrange();
        isDue = true;
    }

    protected override void LateStep()
    {
        isNew = false;
        if (isDue) Arrange();
    }

    public void Arrange()
    {
        isDue = false;
        cells.Clear();
        foreach (var child in Object.Children)
            if (!child.IsDoomed && (IncludesHidden || child.IsActive)) cells.Add(child);
        if (IsOrderedByName) cells.SortByName();

        var length = Math.Min(LineLength > 0 ? LineLength : int.MaxValue, Math.Max(cells.Count, 1));
        var lines = (cells.Count + length - 1) / length;
        var (columns, rows) = FillsDownwards ? (lines, length) : (length, lines);
        var start = new Vector2(-Pivot.X * (columns - 1) * CellWidth, (1 - Pivot.Y) * (rows - 1) * CellHeight);
        for (var i = 0; i < cells.Count; i++)
        {
            var (line, place) = Math.DivRem(i, length);
            var (column, row) = FillsDownwards ? (line, place) : (place, line);
            cells[i].LocalPosition = new(start.X + column * CellWidth, start.Y - row * CellHeight, cells[i].LocalPosition.Z);
        }
    }
}
