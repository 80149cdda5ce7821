namespace Vantor.Game;

/// <summary>Whom a tap meets, and what follows from it.</summary>
public sealed partial class InGameManager
{
    /// <summary>
    /// Townspeople go before players, those before monsters, and things come last, whoever stands nearer. Walls hide what
    /// is behind them, but people do not hide each other: one ray finds the wall, the rest is arithmetic. Stalls, trees and lanterns hide
    /// no townspeople: their boxes are broader than what one sees of them.
    /// </summary>
    internal WorldActor? FindTapped(Ray ray)
    {
        if (Own is not { IsAlive: true } own) return null;
        const int seenThrough = 1 << SceneLayer.World | 1 << SceneLayer.Canopy | 1 << SceneLayer.Fence;
        var free = FindWall(seenThrough | 1 << SceneLayer.Obstacle);
        foreach (var person in Npcs)
            if (person is { mValidState: true } && CanTap(own, person)
                && IsMet(person, new(person.ObjectRadius, person.ObjectHeight, person.ObjectRadius))) return person;
        free = FindWall(seenThrough);
        if (FindPlayer() is { } player) return player;
        foreach (var monster in Enemys)
            if (monster is { mValidState: true } && monster.CheckDoorCanInteract() && IsMet(monster, BodyOf(monster))) return monster;
        foreach (var thing in Items)
            if (thing is { mValidState: true } && IsNear(own, thing, SightReachSquared)
                && ray.Meet(new(1, 3, 1), thing.Object.LocalPosition) < free)
                return thing;
        return null;

        float FindWall(int ignored) => Physics.CastRay(ray, out var wall, layers: ~ignored) ? wall.Distance : float.PositiveInfinity;

        bool IsMet(WorldActor actor, Vector3 size) => DistanceTo(actor, size) < free;

        float DistanceTo(WorldActor actor, Vector3 size, float ahead = 0) =>
            ray.Meet(size, actor.Object.LocalPosition + new Vector3(0, actor.ObjectHeight / 2, ahead));

        // The player who is meant in the throng of a siege: the foremost.
        PlayerActor? FindPlayer()
        {
            var (found, least, isSiege) = ((PlayerActor?)null, free, UtilitySetting.Check_SiegeZone());
            foreach (var player in Players)
            {
                if (player is not { mValidState: true }) continue;
                var distance = DistanceTo(player, BodyOf(player), isSiege && ActionKind.IsBeforeSeat(player.ActionInfo.mIndex) ? 0.7f : 0);
                if (distance >= least) continue;
                if (!isSiege) return player;
                (found, least) = (player, distance);
            }
            return found;
        }

        static Vector3 BodyOf(WorldActor actor) => new(actor.ObjectRadius * 2, actor.ObjectHeight, actor.ObjectRadius * 2);
    }

    /// <summary>Whose name of the townspeople a tap meets. In a throng it is often all that is seen of somebody.</summary>
    internal NPCActor? FindNamed(Vector2 screenPoint)
    {
        const float read = 0.5f;                                                   // opacity; a fainter name is about to vanish
        if (Own is not { IsAlive: true } own) return null;
        foreach (var person in Npcs)
            if (person is { mValidState: true, mUIInfo: { Object.IsActive: true, NameLabel: { FinalAlpha: > read } name } } && CanTap(own, person)
                && PointerState.PointIn(name.Object, screenPoint) is var point
                && point.X > name.Area.X && point.Y > name.Area.Y && point.X < name.Area.Z && point.Y < name.Area.W) return person;
        return null;
    }

    static bool CanTap(PlayerActor own, NPCActor person) => IsNear(own, person, SightReachSquared) && CheckNPCInteraction(person);

    /// <summary>Whether a townsman has time to talk: the people of a castle's gates do so only in some states of the war.</summary>
    static bool CheckNPCInteraction(NPCActor npcActor)
    {
        var (isFree, war) = (npcActor.NpcInfo.mState != 1, UtilitySetting.Get_SiegeWarState());
        return npcActor.IsRendererActive && npcActor.NpcInfo.mIndex switch
        {
            >= PersonNumber.SpeaksForSeat and < PersonNumber.HiresGateGuards => war is 6 or 7 ? UtilitySetting.Check_SiegeAttackMaster() : isFree,
            466 or 467 => war == 4 && isFree,
            _ => true,
        };
    }

    /// <summary>Makes somebody or something the target, and turns the camera and the character that way.</summary>
    /// <param name="type">One of <see cref="ObjectSort"/>.</param>
    public void SetPickingTarget(int type, SceneObject? pickingObj)
    {
        if (Own is not { } own || pickingObj?.Get<WorldActor>() is not { } picked || picked.Sort != type || !CanChoose(own, picked)) return;
        Mark(0);
        if (picked == own || picked is NPCActor { IsForceRendererActive: false } || !CanMean(own, picked)) return;
        Mean(picked);
        if (picked is NPCActor or ItemActor) ForgetPostponed();                    // whoever talks or picks up fights no more
        var angle = LookTowards(own, picked);
        if (CHECK_CHANGE_ANGLE()) own.ActionInfo.mFront = angle;
        if (picked is not NPCActor person || UIInGame.Instance?.UIActorInfo is null) return;
        MoveController.Instance?.Reset();
        Serve(own, person);
    }

    /// <summary>Whether somebody can be chosen. Whoever taps somebody of the town wants to talk, and no longer to fight.</summary>
    bool CanChoose(PlayerActor own, WorldActor picked)
    {
        if (!own.IsAlive) return Refuse(10184);
        if (mAUTO_COMBAT_STATE && picked is not NPCActor) return Refuse(10185);
        if (mAUTO_COMBAT_STATE) UIInGame.Instance?.OnClickAutoCombat();
        return !own.IsInDuel || Refuse(10186);
    }

    static bool CanMean(PlayerActor own, WorldActor picked) => picked switch
    {
        PlayerActor { IsAlive: false } or EnemyActor { IsAlive: false } => Refuse(10187),
        ItemActor thing when !thing.CHECK_PICK_POSSIBLE() => Refuse(10189),
        ItemActor thing when !own.CHECK_INVENTORY_SPACE(thing.ItemInfo.mITEM_FACTOR) => Refuse(10190),
        _ => IsNear(own, picked, picked is NPCActor or ItemActor ? TalkReachSquared : SightReachSquared) || Refuse(10188),
    };

    static bool Refuse([TextId] int reason)
    {
        Global.SHOW_MESSAGE_1(reason);
        return false;
    }
}
