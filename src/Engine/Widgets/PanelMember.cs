namespace Vantor.Engine;

/// <summary>
/// What has a place in the order of a panel: a widget, a collider or a nested panel. Drawing runs through the order
/// from its beginning, touches from its end: what is seen on top is what the finger meets.
/// </summary>
/// <param name="Layer">Nested panels lie over everything else.</param>
/// <param name="Nearness">Grows towards the player, in hundredths of a unit.</param>
/// <param name="Order">The place in the tree, which decides between equals.</param>
readonly record struct PanelMember(Component What, int Layer, int Depth, int Nearness, int Order)
    : IComparable<PanelMember>
{
    public PanelMember(Widget widget, int order) : this(widget, 0, widget.Depth, widget.Nearness, order) { }

    public PanelMember(BoxCollider collider, int depth, int nearness, int order)
        : this(collider, 0, depth, nearness, order) { }

    public PanelMember(Panel nested, int nearness, int order) : this(nested, 1, nested.Depth, nearness, order) { }

    public static int NearnessOf(double z) => -(int)Math.Round(z * 100);

    public int CompareTo(PanelMember other)
    {
        if (Layer != other.Layer) return Layer.CompareTo(other.Layer);
        if (Depth != other.Depth) return Depth.CompareTo(other.Depth);
        return Nearness != other.Nearness ? Nearness.CompareTo(other.Nearness) : Order.CompareTo(other.Order);
    }
}
