namespace Vantor.Game;

/// <summary>A row that can be read from its table's file.</summary>
public interface ITableRow
{
    static abstract TableAttribute Table { get; }

    /// <summary>Makes the arrays, empties the texts and sets the numbers to their defaults.</summary>
    void Initialize();

    /// <summary>Fills every field, beginning with the current cell. False: the row is switched off.</summary>
    bool Read(ref CellReader cells);
}
