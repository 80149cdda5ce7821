/*
 * Runs the recipe screen whose first material is item 1702 and whose other materials are letters.
 * ResetUI counts what the player has and sets the flags that OnclickCombine later checks before it
 * calls StartCombine. Server_RecipeCombine takes the answer and plays the mixing clip; for a
 * finished work it starts SuccessAnimation, which waits for the clip, clears _isCombine and calls
 * ResetUI for the next round.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Makes a thing of letters that were found. It always begins with the same reliquary, and never fails.</summary>
public sealed class UIRecipe_LetterMix : UIRecipe
{
    const int BASE_ITEM = 1702, Done = 2;

    public UIRecipeMaterialSlot? BaseSlot;
    public Sprite? SpBaseMaterialIcon, SpBaseMaterialGradeBG;

    public override void ResetUI()
    {
        (_isCombine, _isImpossibleCombine, _isEnoughmaterial) = (false, false, true);
        SET_ACTIVE_GAMEOBJECT(false, equipMaterialChangeButtonObj);
        SetBaseItem();
        ShowMaterials(ShowLetters);
        ShowReady();
        if (recipeInfo.Check_IsHundredRecipe() && recipeInfo.CheckHaveEquipMaterial()) _isImpossibleCombine = true;
    }

    public void SetBaseItem()
    {
        var amount = Get_inventoryItemTotalAmount(BASE_ITEM);
        _isEnoughRecipe = amount >= 1;
        if (BaseSlot is null) return;
        BaseSlot.Init();
        ShowLook(BaseSlot, SpBaseMaterialGradeBG, BASE_ITEM);
        SET_ACTIVE_GAMEOBJECT(true, BaseSlot);
        SET_ACTIVE_GAMEOBJECT(true, SpBaseMaterialIcon.OrNull()?.Object.Parent);
        Count(BaseSlot, amount, need: 1);
    }

    void ShowLetters(int place, int material, UIRecipeMaterialSlot cell)
    {
        var (amount, need) = (TotalItemAmount(material), recipeInfo.mRecipeResCount[place]);
        // ResetUI has set the flag to true, and here it can only fall: one short material keeps
        // the recipe blocked, whatever the later ones hold.
        _isEnoughmaterial &= amount >= need;
        Count(cell, amount, need);
    }

    static void Count(UIRecipeMaterialSlot cell, int amount, int need)
    {
        // Dimming means too few, red means none: 2 of 3 gives a dimmed white "2/3", 0 of 3 a
        // dimmed red "0/3".
        cell.Set_Dimmed(amount < need);
        cell.Set_StackItemInfo($"{amount}/{need}", amount < 1 ? Color.Red : Color.White);
    }

    public override void OnclickCombine()
    {
        if (_isCombine) return;
        if (GetCurrInventoryCount() >= CurrentAvatar.mInventoryInfoSize) Global.SHOW_MESSAGE_1(11119);       // the bag is full
        else if (!_isEnoughRecipe) Global.SHOW_MESSAGE_1(11124);             // no reliquary
        else if (_isImpossibleCombine || !_isEnoughmaterial) Global.SHOW_MESSAGE_1(11121);
        else StartCombine();
    }

    public override void Server_RecipeCombine(int workSort, int inventoryslotIndex)
    {
        const int sound = 433;
        if (!_isCombine)
        {
            ResetUI();                                                       // it was closed and opened again meanwhile
            return;
        }
        IsOutcomeKnown = workSort == Done;
        // SuccessAnimation leaves the clip at speed -1, so it must be turned forward again before
        // it plays.
        if (AniRecipe?[NameOf(RECIPE_ANI.IDLE)] is { } mixing) mixing.Speed = 1;
        Play(RECIPE_ANI.IDLE);
        Global.PLAY_UI_EFFECT_SOUND(sound);
        if (!IsOutcomeKnown)
        {
            Log.Detail($"Event cant fail! : {workSort}");
            return;
        }
        // An earlier run that still waits would clear _isCombine and reset the screen in the
        // middle of this one.
        StopRoutine(nameof(SuccessAnimation));
        StartRoutine(SuccessAnimation());
    }

    /// <summary>Plays the mixing, the only clip. It goes back to its beginning for the next one.</summary>
    public override IEnumerator<Wait> SuccessAnimation()
    {
        yield return Wait.Seconds(LengthOf(RECIPE_ANI.IDLE));
        if (AniRecipe?[NameOf(RECIPE_ANI.IDLE)] is { } mixing) (mixing.Speed, mixing.Time) = (-1, 0);
        _isCombine = false;
        ResetUI();
    }
}
