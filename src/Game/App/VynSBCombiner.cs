namespace Vantor.Game;

/// <summary>Gathers things that never move, and has them drawn as one as soon as all stand in their places.</summary>
public sealed class VynSBCombiner : Component
{
    public List<SceneObject> StaticObjList = [];

    public void AddStaticObj(SceneObject go)
    {
        if (go.IsStatic) StaticObjList.Add(go);
    }

    protected override void FirstRun() => StartRoutine(Combine());

    IEnumerator<Wait> Combine()
    {
        yield return Wait.EndOfFrame;
        if (S00_APP_DEF.ASSET_BUNDLE_MODE) StaticBatch.Combine(StaticObjList, Object);
    }
}
