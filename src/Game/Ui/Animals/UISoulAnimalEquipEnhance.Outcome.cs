/*
 * Plays an attempt in two steps and fills the views for its end. OnEnhanceResult starts the
 * opening clip with the success or failure method as what follows; that method fills its view and
 * plays a second clip, which leads to OnEnhanceEnd. AnimRoutine and RoutineCallback hold the step
 * that runs, and SkipAnim moves on from it, whether the clip has ended or the player has clicked.
 * The labels are written from the pair in shown, which must still describe the piece as it was
 * before the attempt.
 */
using static Vantor.Game.UISoulAnimalEquipPanel;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The hammering, and what came of it. The player may go on before it has ended.</summary>
public sealed partial class UISoulAnimalEquipEnhance
{
    const string ANIM_OPEN = "UI_Pet_Upgrade", ANIM_SUCC = "UI_Pet_Upgrade_success", ANIM_FAIL = "UI_Pet_fail";
    const string SPR_DESTROY = "UI_IMG_fail", SPR_FAIL_SAVE = "UI_IMG_FAIL_2";

    /// <summary>The three views: before, and how it may end.</summary>
    public ClipPlayer? EffectNormal, EffectSuccess, EffectFail;

    public Sprite? Succ_SpriteLabel, Succ_ItemIcon, Succ_ItemSlot;
    public Label? Succ_ItemName, Succ_ItemLvOrigin, Succ_ItemLvNew, Succ_StatName, Succ_StatOrigin, Succ_StatNew, Succ_EnhanceLabel;
    public Sprite? Fail_Title, Fail_ItemIcon, Fail_ItemSlot;
    public Label? Fail_ItemName, Fail_Descript, Fail_EnhanceLabel, Fail_ItemLvOrigin, Fail_ItemLvNew;

    Routine? AnimRoutine;

    /// <summary>What is done when the clip ends that plays.</summary>
    Action? RoutineCallback;

    void PlayAnimAndWait(ClipPlayer? view, string clip, Action onEnd)
    {
        RoutineCallback = onEnd;
        ShowView(view);
        AnimRoutine = StartRoutine(Play(view, clip));
    }

    IEnumerator<Wait> Play(ClipPlayer? view, string clip)
    {
        view?.Play(clip);
        // Without a view the wait is zero seconds, and the attempt still goes on to its outcome.
        yield return Wait.Seconds(view?.LengthOf(clip) ?? 0);
        SkipAnim();
    }

    /// <summary>Ends the clip. What follows may begin the next one, so this one is forgotten first.</summary>
    void SkipAnim()
    {
        // At the end of the opening clip, what follows calls PlayAnimAndWait, which sets both
        // fields anew. Clearing them after the call would lose the second step.
        var (routine, next) = (AnimRoutine, RoutineCallback);
        (AnimRoutine, RoutineCallback) = (null, null);
        // After a click the old routine is still waiting. Left alone, it would later call SkipAnim
        // itself and cut the next clip short.
        StopRoutine(routine);
        next?.Invoke();
    }

    void ShowView(ClipPlayer? shownView)
    {
        foreach (var view in (ReadOnlySpan<ClipPlayer?>)[EffectNormal, EffectSuccess, EffectFail]) SET_ACTIVE_GAMEOBJECT(view == shownView, view);
    }

    void ResetEffects()
    {
        foreach (var (view, clip) in (ReadOnlySpan<(ClipPlayer?, string)>)[(EffectSuccess, ANIM_SUCC), (EffectFail, ANIM_FAIL),
            (EffectNormal, ANIM_OPEN)])
        {
            if (!view.Exists()) continue;
            // Each view is shown, played, sampled and stopped to set it to the start of its clip,
            // so no pose remains from the last attempt. ShowView then hides the two for the
            // outcome.
            view!.Object.Show();
            view.Play(clip);
            view.Sample();
            view.Stop();
        }
        ShowView(EffectNormal);
    }

    void OnEnhanceResult_Success()
    {
        const int sound = 431, best = 15;
        // EquipIndex already holds the better piece here, as OnEnhanceResult has written it before
        // the first clip.
        if (GetSoulAnimalEquipImprove(EquipIndex) == best) S02_NETWORK_OBJECT.Instance.T_NEWS(1, EquipIndex, best, 0, 0);
        Global.PLAY_UI_EFFECT_SOUND(sound);
        // Must come before Refreash, which moves shown on by one. For a piece that went from 4 to
        // 5 the view needs 4 and 5; afterwards shown describes 5 and what follows it.
        SetEffectElements_Success();
        Refreash();
        PlayAnimAndWait(EffectSuccess, ANIM_SUCC, OnEnhanceEnd);
    }

    void SetEffectElements_Success()
    {
        var (former, better) = (GetSoulAnimalEquipImprove(shown.Item), GetSoulAnimalEquipImprove(shown.Next));
        SET_LABEL_FIXCOLOR(Succ_ItemName, Tables.GET_NAME_WITH_ITEM_DATA(shown.Next));
        ShowPiece(shown.Next, Succ_ItemIcon, Succ_ItemSlot);
        SET_LABEL_FIXCOLOR(Succ_ItemLvOrigin, $"{former}");
        SET_LABEL_FIXCOLOR(Succ_ItemLvNew, $"{better}");
        ItemLook.ShowImprovement(Succ_EnhanceLabel, better);
        foreach (var (kind, origin, enhanced) in GetOptionValues(shown.Item, shown.Next))                        // there is one line; the last stays
        {
            SET_LABEL_FIXCOLOR(Succ_StatName, GetStatLabel(kind));
            SET_LABEL_FIXCOLOR(Succ_StatOrigin, Format.Text("{0:N0}", origin));
            SET_LABEL_FIXCOLOR(Succ_StatNew, Format.Text("{0:N0}", enhanced));
        }
    }

    void OnEnhanceResult_Fail()
    {
        const int sound = 432;
        Global.PLAY_UI_EFFECT_SOUND(sound);
        SetEffectElements_Fail();
        // Only the list of awls is renewed now. The full Refreash waits for OnEnhanceEnd, so shown
        // still holds the former piece for this view.
        MaterialGrid?.OnChangeTab(ANIMAL_EQUIP_TYPE.ENHANCE);
        PlayAnimAndWait(EffectFail, ANIM_FAIL, OnEnhanceEnd);
    }

    void SetEffectElements_Fail()
    {
        // A guarding awl leaves EquipIndex as it was. Otherwise the server's number has replaced
        // it, and a number that is no valid piece means that it broke. Name and level come from
        // shown, which still knows the lost piece.
        var (isKept, level) = (IsValidSoulAnimalEquip(EquipIndex), GetSoulAnimalEquipImprove(shown.Item));
        SET_LABEL_FIXCOLOR(Fail_ItemName, Tables.GET_NAME_WITH_ITEM_DATA(shown.Item));
        if (isKept) ShowPiece(shown.Item, Fail_ItemIcon, Fail_ItemSlot);
        SET_ACTIVE_GAMEOBJECT(isKept, Fail_ItemIcon);
        SET_ACTIVE_GAMEOBJECT(isKept, Fail_ItemSlot);
        SET_LABEL_FIXCOLOR(Fail_Descript, VynStringTable.Get(isKept ? 12102 : 12098));
        if (Fail_Title.Exists()) Fail_Title.SpriteName = isKept ? SPR_FAIL_SAVE : SPR_DESTROY;
        SET_LABEL_FIXCOLOR(Fail_ItemLvOrigin, $"{level}");
        // A kept piece at 7 shows 7 on both sides; a broken one shows 7 and then a text in place
        // of the level.
        SET_LABEL_FIXCOLOR(Fail_ItemLvNew, isKept ? $"{level}" : VynStringTable.Get(12103));
        ItemLook.ShowImprovement(Fail_EnhanceLabel, level);
    }

    /// <summary>Goes on once everything has been shown. A loose piece is followed to where the better one lies.</summary>
    void OnEnhanceEnd()
    {
        OnEnhance = false;
        StopRoutine(AnimRoutine);
        (AnimRoutine, RoutineCallback) = (null, null);
        AnimalEquipPanel?.Refreash();
        Window?.Equipment?.OnAniamlEuqipEnhanceEnd();
        // With the piece at 5 and the better one at 9, this leaves 9 and -1. The -1 keeps a second
        // run from moving it again, which matters because a skip can lead here twice.
        if (NextEquipInvenIndex >= 0 && EquipInvenIndex != None) (EquipInvenIndex, NextEquipInvenIndex) = (NextEquipInvenIndex, None);
        Refreash();
    }

    public void OnClickButton_EffectBack()
    {
        if (isAwaiting) return;
        var wasWhole = IsValidSoulAnimalEquip(EquipIndex);
        // During the opening clip this starts the outcome, and OnEnhanceEnd below stops that at
        // once, so one click ends both steps.
        if (AnimRoutine is not null) SkipAnim();
        OnEnhanceEnd();
        // Another attempt is offered only if the piece is whole, can still get better and the
        // window below is open. Otherwise the screen closes.
        if (!ForceCloseFlag && wasWhole && IsEnhanceableAnimalEquip(EquipIndex)) ResetEffects();
        else Close();
    }
}
