/*
 * Starts, runs and ends effects of two kinds. Most requests ask GetAvailableIndexInEffectArray for
 * a slot in the fixed Effects pool and are dropped without notice if it finds none. Party skill
 * effects stay outside the pool: they are loaded when cast, kept in a list and destroyed when
 * over. Update_Effects drives both, and an effect tells that it has ended by clearing mValidState.
 * Sort, server index and unique number together identify the master of an effect.
 */
namespace Vantor.Game;

/// <summary>The world's effects. There is room for a hundred; a more important one takes the place of another.</summary>
public sealed partial class InGameManager
{
    /// <summary>
    /// Families of effects, as they come in tSortValue_1.
    /// </summary>
    const int OfMotion = 1, BloodOfPlayer = 9, BloodOfMonster = 11, OfRaidBoss = 15;
    /// <summary>
    /// An index of an action, compared with mIndex, and not a family.
    /// </summary>
    const int Launching = 51;

    readonly List<PartySkillEffectObject> mPartySkillEffects = [];

    void Update_Effects(float tTime)
    {
        foreach (var effect in Effects)
        {
            if (effect is not { mValidState: true }) continue;
            effect.Logic(tTime);
            // Logic may have ended the effect just now, so the state is read again and Off follows
            // in the same pass.
            if (!effect.mValidState) effect.Off();
        }
        // Runs backwards because RemoveAt moves later entries down; those have already had their
        // turn, so none is skipped.
        for (var i = mPartySkillEffects.Count - 1; i >= 0; i--)
        {
            var effect = mPartySkillEffects[i];
            effect.Logic(tTime);
            if (effect.mValidState) continue;
            effect.DestroySelf();
            mPartySkillEffects.RemoveAt(i);
        }
    }

    /// <summary>The first free place; else that of the oldest among the least important, if none of them matters more.</summary>
    /// <returns>-1 when there is no room.</returns>
    public int GetAvailableIndexInEffectArray(int tPriority)
    {
        var found = -1;
        for (var i = 0; i < Effects.Length; i++)
        {
            if (Effects[i] is not { } effect) continue;
            // A free slot wins at once, even if a running effect was already noted as replaceable.
            if (!effect.mValidState) return i;
            // Only a higher priority protects a running effect; one of equal priority can be
            // replaced.
            if (effect.mPriority > tPriority) continue;
            // Compares priority first and creation time second. For a request of priority 2
            // against running effects (1, 40), (1, 25) and (3, 10), the third is passed over and
            // the second gives way, being older than the first.
            if (found < 0 || (effect.mPriority, effect.mCreateTime).CompareTo((Effects[found]!.mPriority, Effects[found]!.mCreateTime)) < 0)
                found = i;
        }
        return found;
    }

    /// <summary>
    /// A request has to pass three tests before it gets a slot: the player's own must not come
    /// while he is invisible, the option or an exception must allow it, and it must not double a
    /// running one unless duplicates are allowed.
    /// </summary>
    public void CREATE_EFFECT_OBJECT(int tSortValue_1, int tSortValue_2, int tMasterClientIndex, int tMasterObjectSort,
        int tMasterObjectServerIndex, int tMasterObjectUniqueNumber, in G_ACTION_INFO tG_ACTION_INFO, int tPriority, bool tAllowDuplicate)
    {
        if (tMasterClientIndex == 0 && tMasterObjectSort == ObjectSort.Player && Players[0]!.IsRidazEvButIsInvisible()) return;
        if (!OptionData.Instance.OptionSetting.GetEnableEffect()
            && !IsShownAnyway(tSortValue_1, tMasterClientIndex, tMasterObjectServerIndex, tMasterObjectUniqueNumber, tG_ACTION_INFO)) return;
        // The running effect goes on untouched; the request does not start it anew.
        if (!tAllowDuplicate
            && FindEffect(tSortValue_1, tSortValue_2, tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber) is not null)
            return;
        if (GetAvailableIndexInEffectArray(tPriority) is >= 0 and var slot)
            Effects[slot]!.Set(tSortValue_1, tSortValue_2, tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber,
                tG_ACTION_INFO, tPriority);
    }

    /// <summary>Whether an effect is shown although effects are switched off: the player still sees his own, and what his target suffers.</summary>
    bool IsShownAnyway(int family, int masterClientIndex, int masterIndex, int masterNumber, in G_ACTION_INFO action)
    {
        ref readonly var own = ref Players[0]!.ActionInfo;
        // Both numbers must match, so another object that has the same server index does not pass
        // for the target.
        var isTarget = (own.mTargetObjectServerIndex, own.mTargetObjectUniqueNumber) == (masterIndex, masterNumber);
        // Switching effects off thins out only the three families named here; others are still
        // shown. Motion effects of other players remain for launching and for their great attacks.
        return family switch
        {
            BloodOfMonster => isTarget,
            BloodOfPlayer => masterClientIndex == 0 || isTarget,
            OfMotion => masterClientIndex == 0 || action.mIndex == Launching || IsGreatAttack(masterClientIndex, action.mIndex),
            _ => true,
        };
    }

    /// <summary>
    /// Looks up two attack skills by the player's tribe and weapon and compares their motions with
    /// the action. An index outside the pool or an empty slot gives false.
    /// </summary>
    bool IsGreatAttack(int clientIndex, int action)
    {
        if (Players.ElementAtOrDefault(clientIndex) is not { } player) return false;
        var (tribe, weapon) = (player.AvatarInfo.mTribe[0], player.AvatarInfo.mWeapon);
        var tables = S03_DATA_OBJECT.Instance;
        return action == player.GetSkillMotionIndex(tables.GetAttack03SkillIndex(tribe, weapon))
            || action == player.GetSkillMotionIndex(tables.GetAttack08SkillIndex(tribe, weapon));
    }

    /// <summary>
    /// Neither the effects option nor a running duplicate holds this request back; only a lack of
    /// room does.
    /// </summary>
    public void CREATE_NPC_STATE_EFFECT_OBJECT(int tSortValue_1, int tSortValue_2, int tMasterClientIndex, int tMasterObjectSort,
        int tMasterObjectServerIndex, int tMasterObjectUniqueNumber, in G_OBJECT_FOR_NPC tG_NPC_INFO, int tPriority)
    {
        if (GetAvailableIndexInEffectArray(tPriority) is >= 0 and var slot)
            Effects[slot]!.SetNPCEffect(tSortValue_1, tSortValue_2, tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber,
                tG_NPC_INFO, tPriority);
    }

    public void CREATE_EFFECT_OBJECT_FOR_ANIMAL(int tSortValue_1, int tSortValue_2, int tMasterClientIndex, int tMasterObjectSort,
        int tMasterObjectServerIndex, int tMasterObjectUniqueNumber, int tPriority)
    {
        if (GetAvailableIndexInEffectArray(tPriority) is >= 0 and var slot)
            Effects[slot]!.SetAnimalEffect(tSortValue_1, tSortValue_2, tMasterObjectSort, tMasterObjectServerIndex,
                tMasterObjectUniqueNumber, tPriority);
    }

    /// <summary>Ends an effect of a raid boss, who does so himself.</summary>
    public void DELETE_EFFECT_OBJECT_RAIDBOSS_EFFECT(int tSortValue_1, int tSortValue_2, int tMasterObjectSort,
        int tMasterObjectServerIndex, int tMasterObjectUniqueNumber)
    {
        // Requests for other families are ignored, so this cannot end an ordinary effect.
        if (tSortValue_1 != OfRaidBoss) return;
        FindEffect(OfRaidBoss, tSortValue_2, tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber)?.Off();
    }

    /// <summary>The running effect of a kind and master. Raid bosses ask for theirs in each frame.</summary>
    EffectObject? FindEffect(int family, int variant, int masterSort, int masterIndex, int masterNumber)
    {
        foreach (var effect in Effects)
            if (effect is not null && effect.Is(family, variant, masterSort, masterIndex, masterNumber)) return effect;
        return null;
    }

    public void CREATE_PARTY_SKILL_EFFECT_OBJECT(int tSortValue_1, int tSortValue_2, int tMasterClientIndex, int tMasterObjectSort,
        int tMasterObjectServerIndex, int tMasterObjectUniqueNumber, in G_ACTION_INFO tG_ACTION_INFO)
    {
        if (Players.ElementAtOrDefault(tMasterClientIndex) is not { } caster) return;
        // The same effect of the same master is not added twice while the first is still in the
        // list.
        foreach (var known in mPartySkillEffects)
            if ((known.mSortValue_1, known.mSortValue_2, known.mMasterObjectSort) == (tSortValue_1, tSortValue_2, tMasterObjectSort)
                && (known.mMasterObjectServerIndex, known.mMasterObjectUniqueNumber)
                    == (tMasterObjectServerIndex, tMasterObjectUniqueNumber)) return;

        if (LoadPartySkillEffectObject(tSortValue_1, tSortValue_2, caster, tG_ACTION_INFO) is not { } drawn) return;
        var effect = drawn.Add<PartySkillEffectObject>();
        effect.Set(tSortValue_1, tSortValue_2, tMasterClientIndex, tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber);
        mPartySkillEffects.Add(effect);
    }

    /// <summary>
    /// The skill number comes from the caster's current action, while the facing and the place come
    /// from the action handed in.
    /// </summary>
    static SceneObject? LoadPartySkillEffectObject(int family, int kind, PlayerActor caster, in G_ACTION_INFO action)
    {
        var skill = caster.ActionInfo.mSkillIndex;
        // The order of the cases matters: families 1 and 2 are settled before the stance is looked
        // at. With skill 7, family 0 and a kind other than the stance, the name is
        // FORMATION_07_CIRCLE_FX.
        var effect = AssetLoad.CreateCommonNameEffect((family, kind) switch
        {
            (1, _) => $"FORMATION_{skill:D2}_ACT_FX",
            (2, _) => "FORMATION_80_ACT2_FX",
            (_, ActionKind.PartyStance) => "FORMATION_STAND_FX",
            (0, _) => $"FORMATION_{skill:D2}_CIRCLE_FX",
            _ => $"FORMATION_{skill:D2}_1_CIRCLE_FX",
        });
        if (effect is null) return null;
        effect.SetLayer(SceneLayer.Effects);
        var isFormation = family is 0 or 5;
        // A copy, because the lookup below wants a ref and the action came in as read-only.
        var place = action;
        effect.Name = !isFormation ? kind == 1 ? "PARTY_SKILL_BUFF_ACT_EFFECT" : "PARTY_SKILL_LOCK_ACT_EFFECT"
            : kind == ActionKind.PartyStance ? "PARTY_MEMEBER_SKILL_READY_EFFECT" : "PARTY_SKILL_LOCATION_EFFECT";
        var front = Geometry.Rotation(0, action.mFront, 0);
        // A formation's marks are set at the place worked out for each kind; the stance and the
        // other families hang on the caster and move with him.
        if (isFormation && kind != ActionKind.PartyStance)
            effect.SetLocal(S04_UTILITY_OBJECT.Instance.GET_PARTY_SKILL_MEMBER_LOCATION(kind, ref place), front, Vector3.One);
        else VynGlue.AttachChild(effect, caster.Object, Vector3.Zero, front, Vector3.One);
        return effect;
    }
}
