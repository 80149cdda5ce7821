/*
 * Applies changes of costume, cape, castle costume and summoned animal to the players in view. The
 * OBJECT handlers look up the actor, return if there is none, store the state in CurrentAvatar if
 * the actor is the local one, then in the actor's AvatarInfo, and only then refresh its
 * appearance. The OK handlers answer the player's own request and bring his screens up to date.
 */
using static Vantor.Game.ObjectSort;

namespace Vantor.Game;

/// <summary>
/// What people show of their clothes, and who accompanies them. The server tells everybody who sees it, and the player himself in
/// the same words: only then does his own character change.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_OBJECT_COSTUME_VIEW_STATE(in ObjectCostumeViewStateMessage message)
    {
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mCostumeViewState = message.State;
        player.AvatarInfo.mCostumeViewState = message.State;
        // Comes last, so that the equipment is reset with the new state already in AvatarInfo.
        player.ResetForceEquipment(EquipSlot.Costume);
    }

    partial void R_OBJECT_CAPE_VIEW_STATE(in ObjectCapeViewStateMessage message)
    {
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mCapeViewState = message.State;
        player.AvatarInfo.mCapeViewState = message.State;
        player.ResetForceEquipment(EquipSlot.Cloak);
    }

    partial void R_OBJECT_CASTLE_COSTUME_STATE(in ObjectCastleCostumeStateMessage message)
    {
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mCastleCostumeState = message.State;
        player.AvatarInfo.mCastleCostumeState = message.State;
        player.ResetForceEquipment(CastleCostume);
    }

    partial void R_OBJECT_CASTLE_COSTUME_VIEW_STATE(in ObjectCastleCostumeViewStateMessage message)
    {
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mCastleCostumeViewState = message.State;
        player.AvatarInfo.mCastleCostumeViewState = message.State;
        // The state and the view state are separate fields, but a change of either resets the same
        // place.
        player.ResetForceEquipment(CastleCostume);
    }

    const int CastleCostume = 16;                                        // no place of the equipment, but what actors call it

    partial void R_CASTLE_COSTUME_STATE_OK(in CastleCostumeStateAnswer message)
    {
        if (message.Result != 0) return;
        // Stored here as well as in the OBJECT handler, so that the castle screen finds the new
        // state when the broadcast reaches it. True marks the state, false below the view state.
        UtilitySetting.CurrentAvatar.mCastleCostumeState = message.State;
        Announce(BCMsgID.UI_CASTLE_UPDATE_BY_TOGGLE, true);
    }

    partial void R_CASTLE_COSTUME_VIEW_STATE_OK(in CastleCostumeViewStateAnswer message)
    {
        // Stores nothing: the view state itself arrives with R_OBJECT_CASTLE_COSTUME_VIEW_STATE.
        if (message.Result == 0) Announce(BCMsgID.UI_CASTLE_UPDATE_BY_TOGGLE, false);
    }

    partial void R_OBJECT_ANIMAL_SUMMON_STATE(in ObjectAnimalSummonStateMessage message)
    {
        const int called = 1;
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mAnimalSummonState = message.State;
        player.AvatarInfo.mAnimalSummonState = message.State;
        // A state other than 1 sends the animal away.
        if (message.State == called) player.ConditionalSummonAnimal();
        else player.VanishAnimal();
    }

    partial void R_ANIMAL_SUMMON_STATE_OK(in AnimalSummonStateAnswer message)
    {
        // The summon state is not written here but comes with R_OBJECT_ANIMAL_SUMMON_STATE.
        // Without an own character, neither the position nor the broadcasts go out.
        if (message.Result != 0 || Own is not { } own) return;
        var place = own.GetCoord1();
        T_COORD(place.X, place.Y, place.Z);                      // he went on until the answer came, and stands now
        Announce(BCMsgID.UI_TOGGLE_SPAWN_SOUL_ANIMAL);
        Announce(BCMsgID.UI_SOUL_ANIMAL_CHANGED_OK);
    }
}
