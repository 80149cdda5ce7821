using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Makes a new thing by a recipe. It shows what the recipe takes, what the player has of it and how likely it works; then the kettle boils,
/// and he sees what became of it.
/// </summary>
public partial class UIRecipe : UISubPopupBase
{
    /// <summary>The clips in their order.</summary>
    public enum RECIPE_ANI { IDLE, COMBINE, SUCCESS, FAIL }

    const int Success = 2, Failure = 1;                  // what the server says of the work

    public ClipPlayer? AniRecipe;

    /// <summary>The cells of the materials. The seventh is for the piece of equipment that a recipe may take.</summary>
    public UIRecipeMaterialSlot?[] uIRecipeMaterialSlots = [];

    public SceneObject? ObjMaterial, ObjRate, ObjCombineButton, ObjClose;

    /// <summary>The object over everything, once the outcome was seen.</summary>
    public SceneObject? ObjCompleteBlock;

    public SceneObject? Obj_ResultSuccess, Obj_ResultFail;

    /// <summary>Words as pictures, in the player's language.</summary>
    public Sprite?[] localTextSprite = [];

    /// <summary>Pictures of the materials. What they stand in is shown and hidden with them.</summary>
    public Sprite?[] ArrSpMaterialIcon = [], ArrSpMaterialGradeBG = [];

    public Sprite? SpResultItemGradeBG, SpResultItemIcon;
    public Label? ResultName, LbRate;
    public UIRecipe_EquipItemList? equipMaterialItemList;
    public SceneObject? equipMaterialChangeButtonObj;

    protected RECIPE_INFO recipeInfo;
    protected string[] animationName = [];

    /// <summary>Whether a piece of equipment is missing, or the player has not chosen one.</summary>
    protected bool _isImpossibleCombine;

    protected bool _isEnoughmaterial, _isEnoughRecipe;

    /// <summary>Whether the work goes on, from the request until the outcome was seen.</summary>
    protected bool _isCombine;

    /// <summary>Whether the server has said how it went, before its answer.</summary>
    protected bool IsOutcomeKnown;

    Routine? showing;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_RECIPE_COMBINE, Server_RecipeCombine);
        Listen(BCMsgID.UI_USE_INVEN_ITEM, OnAnswered);
        base.Enabled();
    }

    public virtual void Init() => animationName = [.. AniRecipe?.Clips.Select(static clip => clip?.Name ?? "") ?? []];

    public void ActivateUI(int recipeIndex)
    {
        recipeInfo = Tables.GET_RECIPE_INFO(recipeIndex);
        Forget();
        Object.Show();
        ResetUI();
    }

    public void DeActivateUI()
    {
        Object.Hide();
        SET_ACTIVE_GAMEOBJECT(false, equipMaterialChangeButtonObj);
        equipMaterialItemList?.OnClick_ScrollViewClose();
        Forget();
        Close();
    }

    public void OnclickClose()
    {
        Global.Click();
        DeActivateUI();
    }

    /// <summary>Shows anew what the recipe takes.</summary>
    public virtual void ResetUI()
    {
        Play(RECIPE_ANI.IDLE);
        (_isImpossibleCombine, _isEnoughmaterial, _isCombine, _isEnoughRecipe) = (false, true, false, true);
        selectEquipItems.Clear();
        verifiedItems.Clear();
        SET_ACTIVE_GAMEOBJECT(false, equipMaterialChangeButtonObj);
        ShowMaterials(ShowMaterial);
        ShowReady();
        ChooseEquipment();
        ShowRate();
    }

    protected void ShowReady()
    {
        SET_ACTIVE_GAMEOBJECT(false, ObjCompleteBlock);
        foreach (var part in (ReadOnlySpan<SceneObject?>)[ObjMaterial, ObjRate, ObjCombineButton, ObjClose]) SET_ACTIVE_GAMEOBJECT(true, part);
        ShowResult(recipeInfo.mItemIndex);
    }

    void ShowResult(int item)
    {
        ShowIcon(SpResultItemIcon, Tables.GetItemAtlas(item), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(item));
        if (SpResultItemGradeBG.Exists()) SpResultItemGradeBG.SpriteName = GetItemGradeBGName(item);
        SET_LABEL_FIXCOLOR(ResultName, Tables.GET_NAME_WITH_ITEM_DATA(item));
    }

    void ShowRate() => SET_LABEL_FIXCOLOR(LbRate, _isImpossibleCombine || !_isEnoughmaterial
        ? VynStringTable.Get(11117)                                          // something is missing
        : Format.Text(VynStringTable.Get(11127), recipeInfo.mRate * 0.0001f));       // how likely it works

    // ---- the work ----

    public virtual void OnclickCombine()
    {
        if (_isCombine) return;
        var takesEquipment = recipeInfo.Check_IsHundredRecipe() && recipeInfo.CheckHaveEquipMaterial();
        if (GetCurrInventoryCount() >= CurrentAvatar.mInventoryInfoSize) Global.SHOW_MESSAGE_1(11119);       // the bag is full
        else if (takesEquipment && selectEquipItems.Count > 0 && verifiedItems.Count == 0) Global.SHOW_MESSAGE_1(11120);     // not improved enough
        else if (!_isEnoughRecipe) Global.SHOW_MESSAGE_1(11124);             // what it begins with is missing
        else if (_isImpossibleCombine || !_isEnoughmaterial) Global.SHOW_MESSAGE_1(11121);       // something is missing
        else if (takesEquipment && !HoldsChosen())
        {
            Global.SHOW_MESSAGE_1(11121);
            ResetUI();
        }
        else if (takesEquipment && Array.Exists(GET_SELECT_ITEM_FACTOR(selectEquipItem).mSocketInfo, static jewel => jewel != 0))
            Global.SHOW_MESSAGE_1(11123);      // jewels in it
        else StartCombine();
    }

    public void StartCombine()
    {
        var slot = Array.FindLastIndex(CurrentAvatar.mInventoryInfo, item => item.mIndex == recipeInfo.mIndex);
        if (slot < 0)
        {
            Global.SHOW_MESSAGE_1(11124);
            return;
        }
        Global.Click();
        var equipment = recipeInfo.Check_IsHundredRecipe() ? selectEquipItem.itemSlotIndex : -1;
        _isCombine = S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(slot, equipment, -1);
        if (!_isCombine) return;
        IsOutcomeKnown = false;
        foreach (var part in (ReadOnlySpan<SceneObject?>)[ObjRate, ObjCombineButton, ObjClose]) SET_ACTIVE_GAMEOBJECT(false, part);
        SET_ACTIVE_GAMEOBJECT(false, equipMaterialItemList);
        onClick_Cancel();
    }

    public void onClick_Cancel() => UIController.Instance?.ClearPopup();

    /// <summary>Ends the answer. If no outcome came before it, the recipe was refused.</summary>
    void OnAnswered(int result)
    {
        if (_isCombine && !IsOutcomeKnown) ResetUI();
    }

    /// <summary>Takes the new bag, with the result in it.</summary>
    public virtual void Server_RecipeCombine(int workSort, int inventoryslotIndex)
    {
        if (!_isCombine)
        {
            ResetUI();                                                       // it was closed and opened again meanwhile
            return;
        }
        const int soundOfSiege = 428, sound = 412;
        IsOutcomeKnown = workSort is Success or Failure;
        ShowResult(GET_SELECT_ITEM_FACTOR(inventoryslotIndex, isEquip: false).mIndex);
        Play(RECIPE_ANI.COMBINE);
        Global.PLAY_UI_EFFECT_SOUND(Check_SiegeRecipe() ? soundOfSiege : sound);
        SetResultCombine(workSort);
        if (!IsOutcomeKnown) return;
        StopRoutine(showing);
        showing = StartRoutine(workSort == Success ? SuccessAnimation() : FailAnimation());
    }

    public bool Check_SiegeRecipe() => recipeInfo.mIndex is 1531 or 1532;

    public virtual void SetResultCombine(int worksort)
    {
        foreach (var word in localTextSprite)
            if (word.Exists()) word!.Atlas = Tables.GetTextAtlas();
        if (worksort is not (Success or Failure)) return;
        SET_ACTIVE_GAMEOBJECT(worksort == Success, Obj_ResultSuccess);
        SET_ACTIVE_GAMEOBJECT(worksort == Failure, Obj_ResultFail);
    }

    public virtual IEnumerator<Wait> SuccessAnimation() => PlayOutcome(RECIPE_ANI.SUCCESS, sound: 413);

    public IEnumerator<Wait> FailAnimation() => PlayOutcome(RECIPE_ANI.FAIL, sound: 414);

    IEnumerator<Wait> PlayOutcome(RECIPE_ANI outcome, int sound)
    {
        yield return Wait.Seconds(LengthOf(RECIPE_ANI.COMBINE));
        Play(outcome);
        Global.PLAY_UI_EFFECT_SOUND(sound);
        yield return Wait.Seconds(LengthOf(outcome));
        SET_ACTIVE_GAMEOBJECT(true, ObjCompleteBlock);
        _isCombine = false;
    }

    public void OnclickCombineComplete()
    {
        Global.Click();
        SET_ACTIVE_GAMEOBJECT(false, ObjCompleteBlock);
        ResetUI();
    }

    protected string NameOf(RECIPE_ANI clip) => (int)clip < animationName.Length ? animationName[(int)clip] : "";

    protected float LengthOf(RECIPE_ANI clip) => AniRecipe?.LengthOf(NameOf(clip)) ?? 0;

    protected void Play(RECIPE_ANI clip) => AniRecipe?.Play(NameOf(clip));
}
