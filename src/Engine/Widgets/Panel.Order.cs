namespace Vantor.Engine;

/// <summary>What belongs to the panel, and in which order it lies.</summary>
public sealed partial class Panel
{
    List<PanelMember> members = [], formerMembers = [];
    readonly List<SceneObject> moved = [];
    bool isReordered;                    // the tree or a depth changed: the members are to be found anew

    /// <summary>The members of the panel, the undermost first.</summary>
    internal List<PanelMember> Members => members;

    /// <summary>To be called when something below the panel came, went or changed its place in the order.</summary>
    internal void Reorder()
    {
        isReordered = true;
        Panels.Take(this);
    }

    /// <summary>Notes that an object in it was moved.</summary>
    internal void Take(SceneObject movedObject)
    {
        if (!IsRunning) return;
        moved.Add(movedObject);
        Panels.Take(this);
    }

    void FindMembers()
    {
        (members, formerMembers) = (formerMembers, members);
        foreach (var member in formerMembers)
            if (member.What is Widget widget) widget.IsMember = false;
        AddMembers(Object, Placement.Origin, surroundingDepth: 0);
        foreach (var member in formerMembers)
            if (member.What is Widget { IsMember: false } widget && widget.Panel == this) widget.Panel = null;
        formerMembers.Clear();
        members.Sort();
    }

    /// <param name="place">Where the object stands in the panel.</param>
    /// <param name="surroundingDepth">Depth of the nearest widget above the object.</param>
    void AddMembers(SceneObject branch, in Placement place, int surroundingDepth)
    {
        BoxCollider? collider = null;
        var hasWidget = false;
        foreach (var component in branch.ComponentSpan)
        {
            if (component is Widget { IsRunning: true } widget)
            {
                hasWidget = true;
                surroundingDepth = widget.Depth;
                widget.Panel = this;
                widget.IsMember = true;
                widget.MoveTo(InPixels(place), PanelMember.NearnessOf(place.PositionZ));
                members.Add(new(widget, members.Count));
            }
            else if (component is BoxCollider box) collider = box;
        }

        var colliderPlace = members.Count;
        if (collider is not null) members.Add(default);
        foreach (var child in branch.ChildSpan)
        {
            if (!child.IsActiveInTree) continue;
            var (before, childPlace) = (members.Count, place.Child(child.LocalPosition, child.LocalRotation, child.LocalScale));
            if (PanelOn(child) is not { } nested) AddMembers(child, childPlace, surroundingDepth);
            else if (nested.IsRunning) AddNested(nested, childPlace);

            // The bones of a model move in every frame, and the panel need not know.
            child.Panel = members.Count > before ? this : null;
        }
        if (collider is null) return;

        // A collider without a widget of its own lies where the undermost widget below it does.
        var depth = hasWidget ? surroundingDepth : LowestDepth(colliderPlace + 1) ?? surroundingDepth;
        var nearness = PanelMember.NearnessOf(place.PositionZ + collider.Center.Z);
        members[colliderPlace] = new(collider, depth, nearness, colliderPlace);
    }

    static Panel? PanelOn(SceneObject branch)
    {
        foreach (var component in branch.ComponentSpan)
            if (component is Panel panel) return panel;
        return null;
    }

    void AddNested(Panel nested, in Placement place)
    {
        nested.Outer = this;
        nested.nearness = PanelMember.NearnessOf(place.PositionZ);
        members.Add(new(nested, nested.nearness, members.Count));
    }

    int? LowestDepth(int from)
    {
        int? lowest = null;
        for (var i = from; i < members.Count; i++)
            if (members[i].What is Widget && !(members[i].Depth >= lowest)) lowest = members[i].Depth;
        return lowest;
    }

    void MoveMembers()
    {
        foreach (var branch in moved)
        {
            if (isReordered) return;                           // then all members are placed anew
            if (branch.IsActiveInTree && branch.Panel == this && PlaceOf(branch) is { } place) MoveMembers(branch, place);
        }
    }

    void MoveMembers(SceneObject branch, in Placement place)
    {
        var nearness = PanelMember.NearnessOf(place.PositionZ);
        if (PanelOn(branch) is { } nested)
        {
            isReordered |= nested.nearness != nearness;
            return;
        }
        foreach (var component in branch.ComponentSpan)
        {
            if (component is not Widget { IsRunning: true } widget) continue;
            isReordered |= widget.Nearness != nearness;
            widget.MoveTo(InPixels(place), nearness);
        }
        foreach (var child in branch.ChildSpan)
            if (child.IsActiveInTree)
                MoveMembers(child, place.Child(child.LocalPosition, child.LocalRotation, child.LocalScale));
    }

    /// <summary>Where an object stands in the panel; none when it is not below it.</summary>
    internal Placement? PlaceOf(SceneObject inside)
    {
        if (inside == Object) return Placement.Origin;
        return inside.Parent is { } parent && PlaceOf(parent) is { } place
            ? place.Child(inside.LocalPosition, inside.LocalRotation, inside.LocalScale)
            : null;
    }

    /// <summary>
    /// The place of a widget in the panel's units. What is neither turned nor scaled stands on whole pixels, or letters would blur.
    /// </summary>
    static Matrix3x2 InPixels(in Placement place)
    {
        var (flat, scale) = (place.Flat, Glyphs.Scale);
        if (flat is { M11: 1, M22: 1 })
            (flat.M31, flat.M32) = (MathF.Round(flat.M31 * scale) / scale, MathF.Round(flat.M32 * scale) / scale);
        return flat;
    }
}
