using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A member of the party with a crown for who leads. A layout has of it what its row needs.</summary>
public sealed class UIMapPartyMemberItem : Component
{
    public Sprite? partyMemberIconSpr;
    public Label? partyMemberNameLabel, partyMemberLvLabel;

    public void Initialize(string partyMemberName, int partyMemberLv, bool isPartyKing)
    {
        setPartyMemberIcon(isPartyKing);
        setPartyMemberNameLabel(partyMemberName);
        setPartyMemberLvLabel(partyMemberLv);
    }

    public void setPartyMemberIcon(bool isPartyKing) => partyMemberIconSpr?.SpriteName = isPartyKing ? "UI_ICON_GROUP_KING" : "UI_ICON_GROUP";

    public void setPartyMemberNameLabel(string partyMemberName) => SET_LABEL(partyMemberNameLabel, Label.Escape(partyMemberName), Color.White);

    public void setPartyMemberLvLabel(int partyMemberLv) => SET_LABEL(partyMemberLvLabel, GET_LEVEL_STRING(partyMemberLv), Color.White);
}
