using System.Text;

namespace Vantor.Game;

/// <summary>Asks for the name alone, and says which ones there can be. The looks are settled by then.</summary>
public sealed class CharNickName : Component
{
    const int LongestName = 12;                      // bytes

    public TextInput? InputUserNickName;

    int createdAvatarTribeIndex, createdAvatarGenderIndex;                                    // from 0
    int createdAvatarHairIndex, createdAvatarFaceIndex, createdAvatarWeaponIndex;             // from 1

    static CHARCREATEPanelUI? Creation => UIController.Screen<CHARCREATEPanelUI>();

    public void Initialize() => InputUserNickName?.Value = "";

    public void SetActive(bool isActive)
    {
        Object.IsActive = isActive;
        if (isActive) InputUserNickName?.Invite();
    }

    public void SetCharacterAvatarData(int tribeIndex, int genderIndex, int hairIndex, int faceIndex, int weaponIndex)
    {
        (createdAvatarTribeIndex, createdAvatarGenderIndex) = (tribeIndex, genderIndex);
        (createdAvatarHairIndex, createdAvatarFaceIndex, createdAvatarWeaponIndex) = (hairIndex, faceIndex, weaponIndex);
    }

    /// <summary>Asks for the name. The server knows which ones are taken or forbidden.</summary>
    public void OnClickInputOk()
    {
        var name = InputUserNickName?.Value ?? "";
        if (name == "") TitleController.Refuse(100109);                                       // "too short"
        else if (Encoding.UTF8.GetByteCount(name) > LongestName) TitleController.Refuse(100110);      // "too long"
        else
            Creation?.CreateAvatar(
                createdAvatarTribeIndex, createdAvatarGenderIndex, createdAvatarHairIndex, createdAvatarFaceIndex, createdAvatarWeaponIndex, name);
    }

    public void OnClickInputCancel() => Creation?.ChangeStep(2);
}
