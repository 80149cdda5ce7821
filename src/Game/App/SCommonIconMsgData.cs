namespace Vantor.Game;

/// <summary>A notice with a picture beside its text.</summary>
public struct SCommonIconMsgData
{
    public string sIconAtlas;
    public string sIconSprite;
    public string sName;                         // the title; empty: none
    public string sMessage;
}
