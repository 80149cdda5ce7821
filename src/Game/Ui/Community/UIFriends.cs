namespace Vantor.Game;

/// <summary>Whom the player knows, and who of them is here.</summary>
public sealed partial class UIFriends : UIObj
{
    public void UpdateFriendList(tempFriendItemData item) { }
    public void RemoveFriendData(string nickName) { }
}
