/*
 * Makes the scene object of an effect, or gives null where a combination has none. Load goes first
 * by the kind of master, then by mSortValue_1, and in places by mSortValue_2 or the action in
 * mG_ACTION_INFO. The object comes from AssetLoad and mostly passes through On, which ties it to
 * its master, or At, which leaves it at a place in the world. These helpers hand null on, so
 * callers need not check between the steps. Loading can also play a sound or turn on a player's
 * CombatMode.
 */
namespace Vantor.Game;

/// <summary>What an effect looks like and where it is.</summary>
public sealed partial class EffectObject
{
    const int CombatZone = 6;                                    // of the common effects

    SceneObject? Load(WorldActor master) => master switch
    {
        PlayerActor player => Load(player),
        EnemyActor monster => Load(monster),
        NPCActor person => mSortValue_1 switch
        {
            2 when mState != -1 => On(person,
                AssetLoad.CreateNPCEffectLoad(Tables.GET_3D_DATA_NUMBER_WITH_NPC_DATA(person.NpcInfo.mIndex), 0, mState), isWholeSize: false),
            10 => Blood(person, "NPC_BLOOD_EFFECT"),
            _ => null,
        },
        _ => null,
    };

    /// <summary>
    /// A kind whose guard fails falls through to null: 14 with a second value other than 1, 30
    /// without an animal, 41 outside 1 to 3. The guard of 41 also means that its last name stands
    /// for 3 alone.
    /// </summary>
    SceneObject? Load(PlayerActor player) => mSortValue_1 switch
    {
        1 => OnCharacter(player, OfMotion(player)),
        5 => On(player, OfTribe(player, 2), "CHARACTER_EFFECT"),
        6 or 7 => OnCharacter(player, OfTribe(player, 3)),
        9 => Blood(player, "CHARACTER_BLOOD_EFFECT"),
        13 => Common(player),
        14 when mSortValue_2 == 1 => Invincible(player),
        30 when player.GetAnimal() is { } animal => Beside(animal, OfTribe(player, 2)),
        40 => OnCharacter(player, AssetLoad.CreateRidingCharSkillEffectLoad(
            mG_ACTION_INFO.mIndex, player.AvatarInfo.GetTribe0(), player.AvatarInfo.mWeapon, mG_ACTION_INFO.mSkillIndex)),
        41 when mSortValue_2 is >= 1 and <= 3 => Layered(On(player, AssetLoad.CreateCommonEffect(
            mSortValue_2 switch { 1 => "Ride_Alight", 2 => "Teleport", _ => "teleport_FX" }), "CHARACTER_RIDE_EFFECT")),
        _ => null,
    };

    static SceneObject? OfTribe(PlayerActor player, int effect, bool isVagabond = false) =>
        AssetLoad.CreateCharacterEffectLoad(player.AvatarInfo.GetTribe0(), 1, effect, isVagabond);

    static SceneObject? Invincible(PlayerActor player)
    {
        var effect = On(player, AssetLoad.CreateCommonNameEffect("invincibility_fx_10"), "COMMON");
        effect?.Layer = SceneLayer.Unlit;
        return effect;
    }

    /// <summary>The effect of a character's motion. A mask changes three of them, and vagabonds have their own of these.</summary>
    SceneObject? OfMotion(PlayerActor player)
    {
        const int maskOfSpirits = 1553, returning = 107;
        var effect = MotionEffects.GET_CHARACTER_MOTION_EFFECT(mG_ACTION_INFO.mIndex, mG_ACTION_INFO.mSkillIndex);
        if (effect == 0) return null;
        if (effect == returning) return AssetLoad.CreateCommonEffect("Return");
        if (effect is not (88 or 89 or 90)) return OfTribe(player, effect);
        // Moves the number by 27, so 88, 89 and 90 become 115, 116 and 117. This comes before the
        // check for vagabonds, so a masked vagabond asks for his own form of the moved number.
        if (player.AvatarInfo.mEquipInfo[EquipSlot.Mask].mIndex == maskOfSpirits) effect += 115 - 88;
        return OfTribe(player, effect, player.AvatarInfo.CheckVagabond());
    }

    SceneObject? Common(PlayerActor player)
    {
        var name = mSortValue_2 switch { 2 => "FallWater", 3 => "Swim", 4 or 5 => "Landing", CombatZone => "bimuzonFX",
            7 => "Skill_Landing", _ => null };
        if (name is null) return null;
        // These stay where the player stood when they were loaded and do not follow him.
        if (mSortValue_2 != CombatZone) return At(player.GetCoord1(), AssetLoad.CreateCommonNameEffect(name), "COMMON");
        // Must be set here: Lasts ends the zone at its next check if CombatMode is off. The zone
        // lies at the place kept in the player's AvatarInfo, not where he stands.
        player.CombatMode = true;
        var place = player.AvatarInfo.mCommunityCoordInfo;
        return At(new(place[0], place[1], place[2]), AssetLoad.CreateCommonNameEffect(name), "COMMON");
    }

    SceneObject? Load(EnemyActor monster)
    {
        var kind = mSortValue_1;
        var model = Tables.GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(monster.MonsterInfo.mIndex);
        switch (kind)
        {
            // The number comes from the monster's motion, not from the kind, so OfMotion decides
            // whether there is anything to show.
            case 3: return On(monster, model == EnemyActor.Lords ? monster.InOwnFire(OfMotion(monster, model)) : OfMotion(monster, model),
                "MONSTER_EFFECT", isWholeSize: false);
            case 11: return Blood(monster, "MONSTER_BLOOD_EFFECT");
            // Here the second value is the number of the effect, and OfBoss places it by that same
            // value.
            case 15: return OfBoss(monster, Own(mSortValue_2));
            case 17: return On(monster, AssetLoad.CreateCommonNameEffect("N_Boos_potal_fx"));
            // No name is given, so the object keeps the one it was loaded with.
            case (>= 542 and <= 550) or 902: return On(monster, Own(kind), isWholeSize: false);
            case >= 552 and <= 555:
                // 552 to 554 share one sound, and 555 plays none here. All four lie at a place
                // that the monster gives for the second value, so they do not move along with it.
                if (kind != 555) Sound(553);
                return At(monster.GetRaidBossMultiAtkAREA_EFFECT(mSortValue_2), Own(kind), kind == 555 ? "MONSTER_EFFECT_BOMB" : "MONSTER_EFFECT");
            case 556:
                Sound(551);
                return On(monster, Own(kind), "MONSTER_EFFECT", isWholeSize: false);
            case 562: return On(monster, Own(kind), "MONSTER_EFFECT", isWholeSize: false);
            case >= 564 and <= 566: return On(monster, Own(kind), "MONSTER_CHARGING_EFFECT", isWholeSize: false);
            case 567:
                var path = At(monster.GetRaidBossChargingPATH_EFFECT(mSortValue_2), Own(kind), "MONSTER_CHARGING_PATH_EFFECT");
                // A zero way has no direction to look in, so the path then keeps the rotation that
                // it was loaded with.
                if (monster.GetPathAngle() is var way && way != default) path?.Rotation = Geometry.Look(way);
                return path;
            default: return null;
        }

        SceneObject? Own(int effect)
        {
            var shown = AssetLoad.CreateMonsterEffectLoad(model, effect);
            // warnings are red, whoever strikes
            return model == EnemyActor.Lords && effect is not (552 or 553 or 554 or 567 or 902) ? monster.InOwnFire(shown) : shown;
        }

        // Heard from where the monster stands, even when the effect itself lies elsewhere.
        void Sound(int sound) => S01_GLOBAL_OBJECT.Instance.PLAY_3D_MONSTER_MOTION_SOUND(monster.GetCoord1(), model, sound);
    }

    SceneObject? OfBoss(EnemyActor boss, SceneObject? effect)
    {
        if (mSortValue_2 == 902) return At(boss.GetRaidBossJumpAttackDestinationPos(), effect, "MONSTER_EFFECT");
        // Other values are not attached here: they only get their name and stay where loading put
        // them.
        if (mSortValue_2 is 4 or 304 or 901 or 903) On(boss, effect, "MONSTER_EFFECT", isWholeSize: false);
        // Must follow On, which sets the local position to zero. It lifts the effect 6 above the
        // boss's origin.
        if (mSortValue_2 == 901) effect?.LocalPosition = new(0, 6, 0);
        effect?.Name = "MONSTER_EFFECT";
        return effect;
    }

    SceneObject? OfMotion(EnemyActor monster, int model)
    {
        const int catapult = 371, secondBodyOfNineArts = 319;
        var (index, action) = (monster.MonsterInfo.mIndex, mG_ACTION_INFO.mIndex);
        if (index == catapult) return null;
        if (Tables.CHECK_GUARD_MONSTER(index))
        {
            var isStone = Tables.CHECK_HOLY_STONE_MONSTER(index);
            // Guards do not use the table of motion effects. Action 7 shows for all of them;
            // besides that, a holy stone shows action 2 if the second value is not 0, and the
            // others show action 5.
            var isShown = action == 7 || (isStone ? action == 2 && mSortValue_2 != 0 : action == 5);
            return isShown ? AssetLoad.CreateMonsterBlowLoad(model, action, monster.ObjectIndex) : null;
        }
        // The table's number picks the loader. 701 to 725 pass the skill on, with 0 counting as 1;
        // 742, 745 and 772 load by the action's number instead of their own; 746 to 749 are taken
        // from model 319 whatever the monster's model is. A number not listed loads as a blow, so
        // one that should show nothing must stand in the first arm.
        return MotionEffects.GET_MONSTER_MOTION_EFFECT(index, action) switch
        {
            0 or 753 or 758 or 763 => null,
            203 => index == MonsterNumber.LordOfWhispers ? AssetLoad.CreateMonsterEffectLoad(model, 203) : null,
            >= 701 and <= 725 and var effect =>
                AssetLoad.CreateMonsterEffectLoad(model, effect, mG_ACTION_INFO.mSkillIndex is 0 ? 1 : mG_ACTION_INFO.mSkillIndex),
            742 or 745 or 772 => AssetLoad.CreateMonsterEffectLoad(model, action, 1),
            >= 746 and <= 749 and var effect => AssetLoad.CreateMonsterEffectLoad(secondBodyOfNineArts, effect),
            var effect => AssetLoad.CreateMonsterBlowLoad(model, effect, monster.ObjectIndex),
        };
    }

    /// <summary>Blood somewhere on the front of whoever was hit.</summary>
    SceneObject? Blood(WorldActor struck, string name)
    {
        var effect = On(struck, AssetLoad.CreateCommonEffect(mSortValue_2 switch { 1 => "bloodhit_small", 2 => "bloodhit_medium",
            _ => "bloodhit_large" }), name);
        var (radius, height) = (struck.ObjectRadius, struck.ObjectHeight);
        // Replaces the zero position from On. The last part keeps the blood 0.1 in front of the
        // body's radius. With radius 0.6, height 2 and draws of 50 and -50 it lies 0.15 aside,
        // 1.25 high and 0.7 to the front.
        effect?.LocalPosition = new(Off(), 0.7f * height + Off(), radius + 0.1f);
        return Layered(effect);

        // Up to half the radius either way, drawn anew at each call, so side and height differ.
        // Inside Blood this hides the class's own Off, which clears mValidState.
        float Off() => 0.5f * radius * Chance.Whole(-100, 101) * 0.01f;
    }

    static SceneObject? OnCharacter(PlayerActor player, SceneObject? effect) => Layered(On(player, effect, "CHARACTER_EFFECT"));

    /// <summary>Lets the effect go where its master goes.</summary>
    /// <param name="isWholeSize">The effect takes the master's size, and not the one that it was made with.</param>
    static SceneObject? On(WorldActor master, SceneObject? effect, string? name = null, bool isWholeSize = true)
    {
        if (effect is null) return null;
        // An effect made at scale 0.5 gets local scale 1 if isWholeSize is true, and so is as
        // large as its master makes it; otherwise it keeps 0.5.
        VynGlue.AttachChild(effect, master.Object, Vector3.Zero, Quaternion.Identity, isWholeSize ? Vector3.One : effect.LocalScale);
        if (name is not null) effect.Name = name;
        return effect;
    }

    /// <summary>
    /// Sets a place in the world and attaches the effect to nothing, so it stays when its master
    /// walks on.
    /// </summary>
    static SceneObject? At(Vector3 place, SceneObject? effect, string name)
    {
        if (effect is null) return null;
        effect.Position = place;
        effect.Name = name;
        return effect;
    }

    /// <summary>Puts an effect where a soul animal stands. It stays there when the animal has vanished.</summary>
    static SceneObject? Beside(AnimalActor animal, SceneObject? effect)
    {
        if (effect is null) return null;
        // The animal's parent becomes the effect's parent too, so the animal's local position
        // means the same place for both, and the effect does not hang on the animal itself. It is
        // shown at half size.
        VynGlue.AttachChild(effect, animal.Object.Parent, animal.Object.LocalPosition, Quaternion.Identity, new(0.5f));
        effect.Name = "SOUL_ANIMAL_EFFECT";
        return effect;
    }

    /// <summary>
    /// Used for blood and for most effects on players; other effects of monsters keep the layer
    /// that they were loaded with.
    /// </summary>
    static SceneObject? Layered(SceneObject? effect)
    {
        effect?.SetLayer(SceneLayer.Effects);
        return effect;
    }
}
