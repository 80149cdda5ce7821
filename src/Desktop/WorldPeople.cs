namespace Vantor.Desktop;

/// <summary>
/// Joins what each person wears, as far as it is painted alike: one call to the graphics card in place of six. Whoever
/// changes, or comes so near that he is drawn more finely, is drawn in parts until he has stayed the same for a while.
/// </summary>
sealed class WorldPeople(WorldMeshes meshes)
{
    /// <summary>Views for which somebody must look the same before his parts are joined, and after which he is forgotten.</summary>
    const int Patience = 10, Memory = 300;

    /// <summary>How many outfits are made for one view at most.</summary>
    const int MostJoins = 4;

    sealed class Person
    {
        public readonly List<WorldItem> Parts = [];
        public readonly List<SceneObject?> Bones = [];
        public Outfit? Outfit;
        public float Grain;                      // metres that nobody can tell apart on him
        public long Look, NewLook;               // tell apart what is worn
        public int Unchanged, LastSeen;
    }

    readonly Dictionary<(SceneObject, WorldMaterial), Person> people = [];
    readonly Dictionary<long, Outfit> outfits = [];
    readonly List<Person> present = [];
    (SceneObject, WorldMaterial) latest;
    Person? latestPerson;
    int view;

    /// <param name="pixel">How many metres a pixel covers where he stands; 0 for the sun's view.</param>
    public void Add(in WorldItem item, SceneObject skeleton, float pixel = 0)
    {
        if (latestPerson is null || latest != (skeleton, item.Material))
        {
            latest = (skeleton, item.Material);
            if (!people.TryGetValue(latest, out latestPerson)) people.Add(latest, latestPerson = new());
        }
        if (latestPerson.Parts.Count == 0)
        {
            present.Add(latestPerson);
            latestPerson.Grain = Outfit.GrainAt(pixel);
            latestPerson.NewLook = BitConverter.SingleToInt32Bits(latestPerson.Grain);
        }
        latestPerson.Parts.Add(item);
        latestPerson.NewLook += item.Mesh!.Mark;
    }

    /// <summary>Hands on everybody who was added, to be drawn.</summary>
    public void MoveTo(WorldItems items)
    {
        view++;
        var joins = 0;
        foreach (var person in present)
        {
            var outfit = OutfitOf(person, ref joins);
            outfit?.LastSeen = view;
            if (outfit is not null && meshes.Find(outfit.Mesh, canWait: true) is { } joined)
            {
                foreach (var piece in joined)
                    items.Add(person.Parts[0] with { Mesh = piece, Bones = person.Bones }, distance: 0, farthest: 0);
            }
            else
            {
                foreach (var part in person.Parts) items.Add(part, distance: 0, farthest: 0);
            }
            person.LastSeen = view;
            person.Parts.Clear();
        }
        present.Clear();
        latestPerson = null;
        if (view % Memory == 0) Forget();
    }

    Outfit? OutfitOf(Person person, ref int joins)
    {
        var parts = person.Parts;
        if (parts.Count == 1) return null;
        if (person.Look != person.NewLook)
        {
            (person.Look, person.Unchanged) = (person.NewLook, 0);
            person.Outfit = outfits.GetValueOrDefault(person.Look);
            person.Outfit?.FillBones(person.Bones, parts);
        }
        else if (person.Outfit is null && ++person.Unchanged > Patience && joins < MostJoins)
        {
            joins++;
            if (!outfits.TryGetValue(person.Look, out person.Outfit)) outfits[person.Look] = person.Outfit = new(parts, person.Grain);
            person.Outfit.FillBones(person.Bones, parts);
        }
        for (var i = 1; i < parts.Count; i++)
            if (!parts[i].IsPaintedLike(parts[0])) return null;
        return person.Outfit;
    }

    void Forget()
    {
        foreach (var (key, person) in people)
            if (person.LastSeen < view - Memory) people.Remove(key);
        foreach (var (look, outfit) in outfits)
            if (outfit.LastSeen < view - Memory) outfits.Remove(look);
    }
}
