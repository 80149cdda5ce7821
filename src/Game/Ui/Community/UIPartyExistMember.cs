namespace Vantor.Game;

/// <summary>What is seen of a member. Only as long as it is seen he is followed.</summary>
public sealed class UIPartyExistMember : Component
{
    UIPartyUserItem? owner;

    public void Initialize(UIPartyUserItem userItem)
    {
        owner = userItem;
        owner.StopSyncMemberInfo();
        Object.Hide();
    }

    protected override void Enabled() => owner?.StartSyncMemberInfo();

    protected override void Disabled() => owner?.StopSyncMemberInfo();
}
