/*
 * Shows the raid boss of the current floor and lets the guild's master summon it. ActivateUI calls
 * reset before the page appears; reset finds the boss by the zone number and fills lights, texts,
 * model and reward. OnClick_Summon relies on the monsterIndex that reset left behind. The page
 * owns the model it has made and destroys it before making the next.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Where the master of a guild calls its boss to the floor on which he stands.</summary>
public sealed class UIGuildRaidSummoner : UIObj
{
    const int Reward = 2032, Unaffordable = 999_999;

    public Label? panelTitleLabel, bossNameLabel, bossDescriptionLabel, summonCostLabel, obtainItemLabel;
    public Sprite? rewardBoxSpr;

    /// <summary>The light in which each boss stands, the weakest first.</summary>
    public SceneObject?[] bossObjs = [];

    /// <summary>The object on which the boss's model stands.</summary>
    public SceneObject? Stand;

    int monsterIndex = -1;
    SceneObject? model;

    public override void ActivateUI()
    {
        reset();
        Object.Show();
    }

    public override void DeActivateUI() => Object.Hide();

    /// <summary>Shows the boss of the floor. Where there is none, the page stays as it was.</summary>
    public void reset()
    {
        monsterIndex = GuildHunt.BossOf(Global.mZONE_NUMBER);
        // Below zero there is no table row to read. The field keeps that value, and OnClick_Summon
        // then compares with Unaffordable instead of the price.
        if (monsterIndex < 0) return;
        // Counted from FirstBoss, boss picks both the light and the description: FirstBoss + 1
        // gives 1, thus bossObjs[1] and text 10704.
        var (tables, boss) = (S03_DATA_OBJECT.Instance, monsterIndex - GuildHunt.FirstBoss);
        for (var i = 0; i < bossObjs.Length; i++) bossObjs[i]?.IsActive = i == boss;
        ShowModel(tables.mMONSTER_INFO[monsterIndex].m3DDataNumber);
        var name = tables.GetMonsterName(monsterIndex);
        SET_LABEL_FIXCOLOR(panelTitleLabel, VynStringTable.Get(10702, name));
        SET_LABEL_FIXCOLOR(bossNameLabel, name);
        SET_LABEL_FIXCOLOR(bossDescriptionLabel, VynStringTable.Get(boss switch { 0 => 10703, 1 => 10704, _ => 10705 }));
        SET_LABEL_FIXCOLOR(summonCostLabel, Format.Text("{0:n0}", GuildHunt.Price));
        SET_LABEL_FIXCOLOR(obtainItemLabel, tables.GET_NAME_WITH_ITEM_DATA(Reward));
        if (rewardBoxSpr.Exists()) ItemLook.ShowIcon(rewardBoxSpr, tables.GetItemAtlas(Reward), tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(Reward));
    }

    void ShowModel(int look)
    {
        const int stands = 2;
        model?.Destroy();
        model = Stand is null ? null : AssetLoad.CreateMonsterSkinLoad(look, monsterIndex);
        if (model is null) return;
        VynGlue.AttachChild(model, Stand, Vector3.Zero, Quaternion.Identity, Vector3.One);
        model.Get<VynAutomaticLOD>()?.IsEnabled = false;
        model.SetLayer(SceneLayer.Interface);
        // The model is attached by now, so a missing clip leaves it on the stand without
        // animation.
        if (AssetLoad.MonsterAnimationLoad(look, stands, monsterIndex) is not { } calm) return;
        var player = model.GetOrAdd<ClipPlayer>();
        player.Add(calm, "Stands");
        player.DefaultClip = calm.Named("Stands");
    }

    public void OnClick_Summon()
    {
        // Role, money and a running raid are checked in this order, and the first obstacle alone
        // gives its message. The panel closes only if T_GUILD_RAID_START returns true; otherwise
        // it stays open.
        if (CurrentAvatar.mGuildMemberRole != GuildRole.Master) Global.Refuse(10226);
        else if (Global.mG_GUILD_INFO.mMoneySafe[1] < (monsterIndex < 0 ? Unaffordable : GuildHunt.Price)) Global.Refuse(10706);
        else if (Global.IsGuildRaidPlaying) Global.SHOW_MESSAGE_2(VynStringTable.Get(10191), Color.White);
        else if (S02_NETWORK_OBJECT.Instance.T_GUILD_RAID_START()) OnClick_ClosePanel();
    }

    public void OnClick_ClosePanel()
    {
        Global.Click();
        DeActivateUI();
        UIController.Screen<UIMainMenu>()?.SetMenuClose();
    }
}
