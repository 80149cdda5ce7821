namespace Vantor.Game;

/// <summary>A person among the widgets: a finger turns her, buttons dress her.</summary>
public sealed class GalleryHero : Component
{
    const string BundleName = "c_001_002_skin", Prefix = "C_001_002_";
    const float DegreesPerPixel = 0.6f, IdleTurn = 12;

    static readonly int[] clothes = [1, 5, 14, 16, 17, 21, 23, 25, 27];

    /// <summary>The parts of a person by number, with the model each wears at first.</summary>
    static readonly (int Part, int Model)[] parts = [(1, 3), (2, 1), (3, 5), (4, 5), (5, 14)];

    const int Body = 3, Legs = 4;

    public SceneObject? Stand;

    Bundle? bundle;
    SceneObject? person;
    int worn = 3;
    bool isHeld;

    protected override void FirstRun()
    {
        bundle = Resources.OpenBeside(BundleName);
        Dress();
    }

    protected override void Destroyed() => bundle?.Dispose();

    public void NextClothes()
    {
        worn = (worn + 1) % clothes.Length;
        Dress();
    }

    public void PreviousClothes()
    {
        worn = (worn + clothes.Length - 1) % clothes.Length;
        Dress();
    }

    void Dress()
    {
        person?.Destroy();
        person = Load(0, 0)?.Copy(Stand);
        if (person is null) return;
        var skeleton = new Skeleton(person);
        foreach (var (part, model) in parts)
        {
            if (Load(part, part is Body or Legs ? clothes[worn] : model)?.Copy(person) is not { } piece) continue;
            foreach (var renderer in piece.GetAllBelow<SkinnedRenderer>()) skeleton.Bind(renderer);
        }
        person.SetLayer(SceneLayer.Interface);
    }

    SceneObject? Load(int part, int model) => bundle?.Load<SceneObject>($"{Prefix}{part:D3}_{model:D3}.prefab");

    float ITouchable.DragThreshold => 0;

    void ITouchable.Pressed() => isHeld = true;

    void ITouchable.Released() => isHeld = false;

    void ITouchable.Dragged(Vector2 movement) => Turn(-movement.X * DegreesPerPixel);

    protected override void Step()
    {
        if (!isHeld) Turn(IdleTurn * Clock.FrameTime);
    }

    void Turn(float degrees)
    {
        if (Stand is not null) Stand.LocalAngles += new Vector3(0, degrees, 0);
    }
}
