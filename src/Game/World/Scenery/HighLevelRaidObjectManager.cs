namespace Vantor.Game;

/// <summary>The halls of the high raid: a door opens when a step begins and when it ends, and markers show the patterns of the boss.</summary>
public sealed class HighLevelRaidObjectManager : Component
{
    const int Patterns = 8;

    public ClipPlayer?[] HLRaidDoorAnims = [];

    /// <summary>The markers of each hall.</summary>
    public SceneObject?[] HighRaidMapGimmickObjs = [];

    protected override void Created() => ResetGimmicks();

    protected override void Enabled()
    {
        foreach (var step in (ReadOnlySpan<int>)[BCMsgID.SERVER_R_HIGH_RAID_STEP1_START, BCMsgID.SERVER_R_HIGH_RAID_STEP1_END,
            BCMsgID.SERVER_R_HIGH_RAID_STEP2_START, BCMsgID.SERVER_R_HIGH_RAID_STEP2_END, BCMsgID.SERVER_R_HIGH_RAID_STEP3_START])
            Listen(step, OnServerOpenDoor);
        Listen(BCMsgID.SERVER_R_HIGH_RAID_MAP_GIMMICK_STATE, OnServerHighRaidMapGimmicks);
    }

    public void OnServerOpenDoor(int index) => HLRaidDoorAnims.ElementAtOrDefault(index)?.Play();

    public void OnServerHighRaidMapGimmicks(int[] gimmicks)
    {
        Log.Detail($"Patterns of the high raid: {string.Join(", ", gimmicks.Select(static (state, i) => $"{i + 1}: {state}"))}");
        foreach (var hall in HighRaidMapGimmickObjs)
            for (var i = 0; i < Math.Min(gimmicks.Length, hall?.Children.Count ?? 0); i++)
                if (hall!.Children[i].Children.FirstOrDefault() is { } marker) marker.IsActive = gimmicks[i] != 0;
    }

    public void ResetGimmicks() => OnServerHighRaidMapGimmicks(new int[Patterns]);
}
