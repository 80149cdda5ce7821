namespace Vantor.Game;

/// <summary>A book with a cell for each day.</summary>
public sealed class UIAttendanceBook : Component
{
    public Label? LBTitle;
    public Grid? Grid;
}
