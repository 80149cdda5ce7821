namespace Vantor.Engine;

/// <summary>Orders objects by their names; those of one name keep their order.</summary>
static class NameOrder
{
    public static void SortByName(this List<SceneObject> objects)
    {
        for (var i = 1; i < objects.Count; i++)
        {
            var (moved, place) = (objects[i], i);
            for (; place > 0 && string.CompareOrdinal(objects[place - 1].Name, moved.Name) > 0; place--)
                objects[place] = objects[place - 1];
            objects[place] = moved;
        }
    }
}
