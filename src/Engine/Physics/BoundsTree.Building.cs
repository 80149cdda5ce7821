namespace Vantor.Engine;

/// <summary>Growing the tree: boxes are halved by where they stand until few enough are left for a leaf.</summary>
sealed partial class BoundsTree
{
    struct Item
    {
        public Vector3 Center;
        public int Number;
    }

    readonly int leafSize;

    /// <param name="leafSize">How many boxes share a leaf. All leaves but the last are full.</param>
    /// <param name="order">The boxes' numbers as the leaves hold them, one leaf after the other.</param>
    public BoundsTree(ReadOnlySpan<Bounds> boxes, int leafSize, out int[] order)
    {
        this.leafSize = leafSize;
        var items = new Item[boxes.Length];
        for (var i = 0; i < items.Length; i++) items[i] = new() { Center = boxes[i].IsEmpty ? Vector3.Zero : boxes[i].Center, Number = i };

        leaves = new (int, int)[LeavesOf(boxes.Length)];
        nodes = new Node[leaves.Length / 2 + 1];
        if (boxes.Length > 0) Grow(items, boxes, firstLeaf: 0, parent: 0, placeInParent: 0);
        Array.Resize(ref nodes, count);
        order = Array.ConvertAll(items, static item => item.Number);
    }

    int LeavesOf(int items) => (items + leafSize - 1) / leafSize;

    /// <returns>The box around all items.</returns>
    Bounds Grow(Span<Item> items, ReadOnlySpan<Bounds> boxes, int firstLeaf, int parent, int placeInParent)
    {
        if (count == nodes.Length) Array.Resize(ref nodes, count * 2);
        var node = count++;
        (nodes[node].Parent, nodes[node].PlaceInParent) = (parent, placeInParent);

        var middle = Halve(items);
        Span<int> ends = [Halve(items[..middle]), middle, middle + Halve(items[middle..]), items.Length];
        var (start, around) = (0, Bounds.Empty);
        for (var place = 0; place < 4; place++)
        {
            var part = items[start..ends[place]];
            var bounds = Bounds.Empty;
            if (part.Length > leafSize)
            {
                nodes[node].Branches[place] = count;
                bounds = Grow(part, boxes, firstLeaf + start / leafSize, node, place);
            }
            else if (part.Length > 0)
            {
                var leaf = firstLeaf + start / leafSize;
                leaves[leaf] = (node, place);
                nodes[node].Branches[place] = ~leaf;
                foreach (var item in part) bounds = bounds.With(boxes[item.Number]);
                bounds = WithMargin(bounds);
            }
            Put(ref nodes[node], place, bounds);
            around = around.With(bounds);
            start = ends[place];
        }
        return around;
    }

    /// <summary>Orders the items so that two groups stand apart along the axis on which they spread most.</summary>
    /// <returns>Where the second group begins: full leaves lie before it.</returns>
    int Halve(Span<Item> items)
    {
        if (items.Length <= leafSize) return items.Length;
        var spread = Bounds.Empty;
        foreach (var item in items) spread = spread.With(item.Center);
        var size = spread.Size;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;

        var middle = (LeavesOf(items.Length) + 1) / 2 * leafSize;
        Part(items, middle, axis);
        return middle;
    }

    /// <summary>Brings the lowest ones before a place and the others behind it, each group in any order.</summary>
    static void Part(Span<Item> items, int place, int axis)
    {
        var (low, high) = (0, items.Length - 1);
        while (low < high)
        {
            var pivot = items[(low + high) / 2].Center[axis];
            var (i, j) = (low, high);
            while (i <= j)
            {
                while (items[i].Center[axis] < pivot) i++;
                while (items[j].Center[axis] > pivot) j--;
                if (i > j) break;
                (items[i], items[j]) = (items[j], items[i]);
                i++;
                j--;
            }
            if (place <= j) high = j;
            else if (place >= i) low = i;
            else return;
        }
    }
}
