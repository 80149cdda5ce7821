namespace Vantor.Game;

/// <summary>One frame of the world. It stands still until the player's own character is in it.</summary>
public sealed partial class InGameManager
{
    const float FarSquared = 256, NearSquared = 225;                     // squared metres; between them, models keep their detail
    const float EyeToEyeSquared = 1;                                     // squared metres: the camera is inside the model
    const float ReadableSquared = 900, SightSquared = 10_000;

    /// <summary>Real seconds from the start to the last frame: people walk on by the server's clock, however slow the picture is.</summary>
    double mLastRealTime;

    /// <summary>The brothers of the brotherhood raid, by their places among the monsters; -1 for one who is not there.</summary>
    int raidBossLittleBrotherClinetIndex = -1, raidBossBigBrotherClinetIndex = -1;

    protected override void Step()
    {
        if (Players is not [{ mValidState: true }, ..]) return;
        HandOverPurchase();
        MoveController.Instance?.ReadInput();
        var now = Clock.RealTime;
        var seconds = (float)(now - mLastRealTime);
        mLastRealTime = now;

        CountLongJump();
        findCurrSetTarget();
        MapObject.OrNull()?.Logic(seconds);
        DoPostponed();
        MovePlayers(seconds);
        MainCamObj?.Speaker = UIInGame.Instance?.LeftTopMenu?.questInfo?.Speaker;
        MainCamObj?.IsTargetRiding = Players[0]!.IsRiding;
        MainCamObj?.TargetAside = Players[0]?.LeftBeside ?? default;
        MainCamObj?.Giant = FoughtGiant() is { } giant ? (giant.Object, giant.GetCoord1(), giant.Stature) : null;
        MainCamObj?.UPDATE_FOR_LOGIC();
        var eye = WorldCam?.Object.LocalPosition ?? default;
        ShowPlayers(eye);
        MoveNpcs(seconds, eye);
        MoveMonsters(seconds, eye);
        MoveBullets(seconds);
        LightFighter();
        Update_Effects(seconds);
        if (UtilitySetting.DELTA_CHANNEL_CHANGE_T != 0)
            UtilitySetting.DELTA_CHANNEL_CHANGE_T =
                Math.Max(0, UtilitySetting.DELTA_CHANNEL_CHANGE_T - Clock.FrameTime * UtilitySetting.GLOBAL_DELTA_T);
        if (Global.mZONE_NUMBER == ZoneNumber.ForestOfAnimals) checkSoulAnimalKickOutTime(seconds);
        else checkSoulAnimalZoneTime(seconds);
    }

    /// <summary>Hands over a purchase, or tries again in the next frame until the request goes out.</summary>
    static void HandOverPurchase()
    {
        if (!Global.HasPurchaseToSend) return;
        if (S02_NETWORK_OBJECT.Instance.T_BUY_GOLD_MONEY(Global.mBUY_GOLD_MONEY_SIZE, Global.mBUY_PRODUCT_ID, Global.mBUY_PURCHASE_TOKEN))
            Global.PurchaseSent();
    }

    void MovePlayers(float seconds)
    {
        foreach (var player in Players)
        {
            if (player is not { mValidState: true }) continue;
            if (TargetForActorObjectSort == ObjectSort.Player && TargetForActorObjectClientIndex != -1) MarkTarget(player);
            player.Logic(seconds);
            player.KeepGuard();
            player.Place();
            player.TurnBody(seconds);
            player.LookAround();
        }
    }

    /// <summary>Marks the target, of which there is one at a time. The name of the dead is grey.</summary>
    void MarkTarget(PlayerActor player)
    {
        if (player.ClientIndex != TargetForActorObjectClientIndex)
        {
            if (player.IsActiveLockOnIcon()) player.SetActiveLockOnIcon(false);
        }
        else if (player.AvatarInfo.mLifeInfo[1] <= 0)
            UIInGame.Instance?.UIActorInfo?.SetUpdate_ActorNameInfo(player.AvatarInfo.mAvatarName, Color.FromBytes(128, 128, 128));
    }

    /// <summary>Shows of people what can be seen from the camera, by how far it is from their chest.</summary>
    void ShowPlayers(Vector3 eye)
    {
        foreach (var player in Players)
        {
            if (player is not { mValidState: true }) continue;
            player.updateForOutLawStateForNameLabel();
            player.updateForHeadHudFollowing();

            var distance = Vector3.DistanceSquared(eye, player.Object.LocalPosition + Vector3.UnitY);
            var isNear = distance < UtilitySetting.OBJ_SHADOW_DIST_TH_SQ;
            player.UpdateShadowCastingMode(WorldActor.SHF_DIST, isNear);
            player.ActivateBuffEffects(PlayerActor.BAF_DIST, isNear);
            if (isNear) player.updateForRootEffectFollowing();
            if (distance > FarSquared) player.SetLODLevel(1);
            else if (distance < NearSquared) player.SetLODLevel(0);
            player.ActivatePartsBase(player.IsClothed && distance > EyeToEyeSquared);
        }
    }

    /// <summary>Moves the townspeople. Those far away rest.</summary>
    void MoveNpcs(float seconds, Vector3 eye)
    {
        foreach (var person in Npcs)
        {
            if (person is not { mValidState: true }) continue;
            var distance = Vector3.DistanceSquared(eye, person.GetCoord1());
            var isInSight = distance < SightSquared;
            var isOfSiege = PersonNumber.HiresGuards(person.NpcInfo.mIndex);
            if (isInSight) person.Logic(seconds);
            var isShown = isInSight && (!isOfSiege || person.Check_ShowRenderer());
            if (person.IsRendererActive != isShown) person.ActivateRenderer(isShown);
            person.ShowNpcName(distance < ReadableSquared && !isOfSiege);
            person.UpdateShadowCastingMode(WorldActor.SHF_DIST, distance < UtilitySetting.OBJ_SHADOW_DIST_TH_SQ);
        }
    }

    void MoveMonsters(float seconds, Vector3 eye)
    {
        var isBrotherhood = UtilitySetting.IsBrotherHoodRaidZone(Global.mZONE_NUMBER);
        raidBossBigBrotherClinetIndex = raidBossLittleBrotherClinetIndex = -1;
        for (var slot = 0; slot < Enemys.Length; slot++)
        {
            if (Enemys[slot] is not { mValidState: true } monster) continue;
            monster.Logic(seconds);
            monster.KeepDistance(Players[0]!);
            monster.Place();
            monster.LookAround();
            if (isBrotherhood && MonsterNumber.IsBigBrother(monster.MonsterInfo.mIndex)) raidBossBigBrotherClinetIndex = slot;
            if (isBrotherhood && MonsterNumber.IsLittleBrother(monster.MonsterInfo.mIndex)) raidBossLittleBrotherClinetIndex = slot;
            if (UIInGame.Instance is { } hud && !S03_DATA_OBJECT.Instance.CHECK_GUARD_MONSTER(monster.MonsterInfo.mIndex))
                ShowMonster(monster, slot, eye, hud.UIMiniMap);
        }
        if (!isBrotherhood) return;
        checkRaidBossPhase();
        checkRaidBossBrotherHoodSkillActive();
    }

    static void ShowMonster(EnemyActor monster, int slot, Vector3 eye, UIInGameMiniMap? map)
    {
        var distance = Vector3.DistanceSquared(eye, monster.GetCoord1());
        monster.UpdateShadowCastingMode(WorldActor.SHF_DIST, distance < UtilitySetting.OBJ_SHADOW_DIST_TH_SQ);
        if (map is null) return;
        if (distance >= SightSquared) map.ResetEnemyPoint(slot);             // its marker is for those who are near
        else if (map.GetEmptyEnemyPoint(slot)) map.UpdateEnemyPoint(slot, monster.GetCoord1());
        else map.SetActiveEnemyPoint(slot);
    }

    void MoveBullets(float seconds)
    {
        foreach (var bullet in Bullets)
        {
            if (bullet is not { mValidState: true }) continue;
            bullet.Logic(seconds);
            if (!bullet.mValidState) bullet.Off();
        }
    }

    /// <summary>Called when the player has switched shadows on or off.</summary>
    public void SetShadowState(bool shadowCastState)
    {
        Reset(Players);
        Reset(Enemys);
        Reset(Npcs);
        MapObject.OrNull()?.ResetTreeShadowCastState(shadowCastState);

        static void Reset(ReadOnlySpan<WorldActor?> pool)
        {
            foreach (var actor in pool)
                if (actor is { mValidState: true }) actor.ResetShadowCastingMode();
        }
    }

    /// <summary>Called when the player has switched the weather on or off.</summary>
    public void SetEnviromentState(bool isActive) => MapObject.OrNull()?.ShowWeather(isActive);

    /// <summary>Writes the names of vagabonds anew, as it may have become known who they are, or be unknown again.</summary>
    public void ResetVagabondNicknameLabel()
    {
        foreach (var player in Players.AsSpan(1))
            if (player is { mValidState: true } && player.AvatarInfo.mTribe[1] != 0)
                player.VisibleUIInfo(AVATAR_EXTENSIONS.CanViewVagabondUserInfo(player));
    }

    /// <summary>Notes what a player's pet has learnt.</summary>
    /// <returns>Whether it looks different from now on.</returns>
    public bool IsChangeMysticModel(int clientIndex, int experience)
    {
        if (Players.ElementAtOrDefault(clientIndex) is not { } player) return false;
        ref var pet = ref player.AvatarInfo.mEquipInfo[EquipSlot.Pet];
        var before = LookOf(ref pet);
        pet.mExperience = experience;
        if (LookOf(ref pet) == before) return false;
        player.PetLevelUpFX();
        return true;

        static int LookOf(ref ITEM_FACTOR pet) =>
            UtilitySetting.GetMysticModelName(ref pet, (int)S03_DATA_OBJECT.Instance.GetPetGrowth(pet.mIndex, pet.mExperience));
    }
}
