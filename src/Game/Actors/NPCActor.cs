namespace Vantor.Game;

/// <summary>Somebody of the town: a merchant, a smith, a guide.</summary>
public sealed partial class NPCActor : WorldActor, IShows<G_OBJECT_FOR_NPC>
{
    public G_OBJECT_FOR_NPC NpcInfo;

    public override int Sort => ObjectSort.Npc;

    public override ref G_ACTION_INFO ActionInfo => ref NpcInfo.mG_ACTION_INFO;

    /// <summary>Makes the actor ready for its first person.</summary>
    public bool Initialize()
    {
        NpcInfo.Initialize();
        Release();
        return true;
    }

    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_NPC tG_OBJECT_FOR_NPC)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        SetNPCInfo(tG_OBJECT_FOR_NPC);
    }

    public void SetNPCInfo(in G_OBJECT_FOR_NPC tG_OBJECT_FOR_NPC) => NpcInfo.Assign(tG_OBJECT_FOR_NPC);

    public void Renew(in G_OBJECT_FOR_NPC record)
    {
        SetNPCInfo(record);
        R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);
    }

    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO) => ActionInfo.Assign(tG_ACTION_INFO);

    public override void Off() => Release();

    protected override void Created() => NpcInfo.Initialize();
}
