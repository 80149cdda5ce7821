namespace Vantor.Game;

/// <summary>The name over a monster: that of the player who summoned it. Wild monsters have none.</summary>
public sealed partial class EnemyActor
{
    /// <summary>The names that the plate's text was made of.</summary>
    (string Summoner, int Monster) written;

    protected override void LateStep()
    {
        if (mUIInfo is not null) ShowMonsterName(MonsterInfo.mItemSummonAvatarName != "");
    }

    public void ShowMonsterName(bool val)
    {
        if (mUIInfo.OrNull() is not { } plate) return;
        plate.IsNeeded = IsAlive && (!UtilitySetting.AVATAR_IS_BATTLE_STATE || InGameManager.Instance?.Target == this);
        plate.Object.IsActive = val && HoldOver(GetCoord1() + Aside + Vector3.UnitY * ObjectHeight, plate);
        var names = (MonsterInfo.mItemSummonAvatarName, MonsterInfo.mIndex);
        if (!val || names == written) return;
        written = names;
        Object.Name = Format.Text(VynStringTable.Get(12243), names.mItemSummonAvatarName, Tables.GetMonsterName(names.mIndex));
        plate.NameLabel?.Text = Label.Escape(Object.Name);
    }
}
