namespace Vantor.Engine;

/// <summary>
/// A component that must know when its object, or one above it, was moved. It is told once and then not again until
/// the object's world placement has been read.
/// </summary>
interface IFollowsPlacement
{
    void PlacementChanged();
}
