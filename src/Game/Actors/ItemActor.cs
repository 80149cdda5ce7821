namespace Vantor.Game;

/// <summary>A thing that lies on the ground.</summary>
public sealed partial class ItemActor : WorldActor, IShows<G_OBJECT_FOR_ITEM>
{
    public G_OBJECT_FOR_ITEM ItemInfo;

    public override int Sort => ObjectSort.Item;

    public override ref G_ACTION_INFO ActionInfo => ref ItemInfo.mG_ACTION_INFO;

    protected override float HeightAboveGround => 0.1f;

    /// <summary>Makes the actor ready for its first thing.</summary>
    public bool Initialize()
    {
        ItemInfo.Initialize();
        Release();
        return true;
    }

    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_ITEM tG_OBJECT_FOR_ITEM)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        ItemInfo.Assign(tG_OBJECT_FOR_ITEM);
    }

    public void Renew(in G_OBJECT_FOR_ITEM record)
    {
        ItemInfo.Assign(record);
        R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);
    }

    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO) => ActionInfo.Assign(tG_ACTION_INFO);

    public override void Off() => Release();

    protected override void Created() => ItemInfo.Initialize();
}
