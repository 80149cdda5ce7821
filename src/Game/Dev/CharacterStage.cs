/*
 * Writes up to six made-up characters into the global avatar slots, then loads the login scene and
 * opens character selection, or creation when Characters is 0. FirstRun fills the slots and starts
 * Open, which waits for the title controller, sets a connection in memory and finally destroys the
 * object.
 */
using TitleStep = Vantor.Game.UtilitySetting.E_TITLESCENE_UI_TYPE;

namespace Vantor.Game;

/// <summary>Opens the title's character screens without a server, on an account of made-up people.</summary>
public sealed class CharacterStage : Component
{
    static readonly string[] names = ["Baram", "Hyang", "Cheol", "Nari", "Mok", "Seo"];

    /// <summary>How many characters the account has; without any, one is made.</summary>
    public int Characters;

    protected override void FirstRun()
    {
        S05_PATCH_LOGIC.LoadData();
        for (var i = 0; i < Math.Min(Characters, names.Length); i++) Make(ref S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO[i], i);
        // Open goes on after its change of scene, so the object that runs it must outlast the
        // load.
        Object.KeepAcrossScenes();
        StartRoutine(Open());
    }

    IEnumerator<Wait> Open()
    {
        Scenes.Load("M02_LOGIN");
        yield return Wait.Until(static () => TitleController.Instance is not null);
        S02_NETWORK_OBJECT.Instance.mSocket = MemoryConnection.Pair().Item1;             // the screens close without a connection
        TitleController.Instance!.ChangeTitleStep(Characters > 0 ? TitleStep.CHAR_SELECT : TitleStep.CHAR_CREATE);
        Object.Destroy();
    }

    static void Make(ref G_AVATAR_INFO avatar, int number)
    {
        const int rank = 3;
        var tribe = number % 3 + 1;
        avatar.mAvatarName = names[number];
        avatar.mTribe[0] = tribe;
        avatar.mGender = number % 2 + 1;
        avatar.mHead = number + 1;
        avatar.mFace = avatar.mWeapon = number % 3 + 1;
        avatar.mLevel = 10 + number * 27;
        avatar.mEquipInfo[EquipSlot.Clothes].mIndex = 9000 + (tribe - 1) * 100 + rank;
        avatar.mEquipInfo[EquipSlot.Boots].mIndex = 12000 + (tribe - 1) * 100 + rank;
        // Tribe and weapon both come from number % 3 and are equal here: number 1 gives (9 + 6 +
        // 2) * 1000 + 3 = 17003.
        avatar.mEquipInfo[EquipSlot.Weapon].mIndex = (9 + 3 * tribe + avatar.mWeapon) * 1000 + rank;
    }
}
