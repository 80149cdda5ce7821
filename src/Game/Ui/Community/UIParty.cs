/*
 * Fills the captions of a party page from the string table and attaches sample rows to its list.
 * Initialize calls setData, then reset, then the base; initialize runs reset alone. The count that
 * reset sets goes into a caption and decides how many rows loadFriendsList adds, so reset must
 * come first.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A page that names what there is to a party, and no more: its numbers are examples. So no button leads here.</summary>
public sealed partial class UIParty : UIObj
{
    public Label? MenuLabel, BtnPartyDeleteLabel, BtnPartyTalkLabel, CurrPartyCntLabel;
    public Label? PartyNickNameLabel, PartyCurrZoneLabel, PartyGuildNameLabel;

    /// <summary>The object in which the rows of members stand.</summary>
    public SceneObject? PartyListRootTransform;

    bool isPartyOwner;
    int tempPartyCnt;

    public override void Initialize(int depth)
    {
        setData(E_SCENE_TYPE.PLAY, Object);
        reset();
        base.Initialize(depth);
    }

    public void initialize() => reset();

    void reset()
    {
        (tempPartyCnt, isPartyOwner) = (3, true);
        SET_LABEL(MenuLabel, VynStringTable.Get(100116), Color.White);
        // The player has just been made the owner above, so text 100162 is taken; 100163 is for
        // one who does not lead.
        SET_LABEL(BtnPartyDeleteLabel, VynStringTable.Get(isPartyOwner ? 100162 : 100163), Color.White);
        SET_LABEL(BtnPartyTalkLabel, VynStringTable.Get(100164), Color.White);
        SET_LABEL(CurrPartyCntLabel, $"{VynStringTable.Get(100116)} {tempPartyCnt}/{LIMIT_PARTY_LIST}", Color.White);
        SET_LABEL(PartyNickNameLabel, VynStringTable.Get(100158), Color.White);
        SET_LABEL(PartyCurrZoneLabel, VynStringTable.Get(100159), Color.White);
        SET_LABEL(PartyGuildNameLabel, VynStringTable.Get(100160), Color.White);
    }

    public override void ActivateUI() => Object.Show();

    public override void DeActivateUI() => Object.Hide();

    public void loadFriendsList()
    {
        // With the count of 3 from reset, three rows are attached; a prefab that does not load is
        // skipped without ending the loop.
        for (var i = 0; i < tempPartyCnt; i++)
            if (AssetLoad.CreateUIPrefabLoad("Party_FriendsItem") is { } row)
                VynGlue.AttachChild(row, PartyListRootTransform, default, Quaternion.Identity, Vector3.One);
    }
}
