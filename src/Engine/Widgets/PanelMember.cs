namespace Vantor.Engine;

/// <summary>
/// What has a place in the order of a panel: a widget, a collider or a nested panel. Drawing runs through the order
/// from its beginning, touches from its end: what is seen on top is what the finger meets.
/// </summary>
/// <param name="Nearness">Grows towards the player, in hundredths of a unit.</param>
/// <param name="Order">The place in the tree, which decides between equals.</param>
readonly record struct PanelMember(Component What, int Depth, int Nearness, int Order) : IComparable<PanelMember>
{
    public static int NearnessOf(double z) => -(int)Math.Round(z * 100);

    public int CompareTo(PanelMember other)
    {
        if (What is Panel != other.What is Panel) return What is Panel ? 1 : -1;
        if (Depth != other.Depth) return Depth.CompareTo(other.Depth);
        return Nearness != other.Nearness ? Nearness.CompareTo(other.Nearness) : Order.CompareTo(other.Order);
    }
}
