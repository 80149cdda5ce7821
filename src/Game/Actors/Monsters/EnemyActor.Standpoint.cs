namespace Vantor.Game;

public sealed partial class EnemyActor
{
    const float Man = 2.2f, Ogre = 2.6f;                                 // metres up to the top of the head

    Standpoint Seen => field ??= new(this);

    public override Vector3 Aside => Seen.Aside;

    protected override float SeenFront => ActionInfo.mFront + Seen.Round;

    /// <summary>Degrees by which the monster is seen farther round the player than it stands by the rules.</summary>
    public float Round => Seen.Round;

    /// <summary>Metres up to the top of a giant's head while he stands, however he stoops and leaps in between.</summary>
    public float Stature => Seen.Stature;

    /// <summary>Whether the monster is so tall that its head is above the picture which shows its feet.</summary>
    public bool IsTowering => ObjectHeight > Ogre && !IsImmovable;

    bool IsImmovable => IsBuilding || Tables.CHECK_HOLY_STONE_MONSTER(MonsterInfo.mIndex);

    /// <summary>To be called in each frame.</summary>
    public void KeepDistance(PlayerActor player) => Seen.Follow(player);

    /// <summary>
    /// Where a monster is seen, which is not where it stands by the rules: there it comes so near that its blow meets who steps back. It is seen a
    /// little farther off, so that one can tell the two who fight from each other, and to the side, so that the eye has a free way to the player.
    /// Walls and stones are seen where they stand. Only this class writes any of it.
    /// </summary>
    sealed class Standpoint(EnemyActor monster)
    {
        const float ArmsLength = 2.2f, GiantsArm = 2.7f;                     // metres
        const float FarthestAside = 1, FarthestGiant = 8;                    // metres
        const float StepsAside = 9, GiantSteps = 12, Reeled = 18;            // how much of the way they go in a second, and are thrown
        const float Near = 5, Thrown = 12, Haunted = 12;                     // metres from the player, for whom he has thrown, and for ghosts
        const float Bodies = 1.55f;                                          // metres from the middle of one to that of the other
        const float Steepest = 3;                                            // metres by which the ground beside him may lie higher or lower

        /// <summary>The bones of the model that is worn, found once, as each frame asks for them.</summary>
        (ClipPlayer? Body, SceneObject? Hips, SceneObject? Head, SceneObject? Left, SceneObject? Right) bones;

        /// <summary>
        /// Metres by which the monster is seen beside its place, over level ground, and how much higher or lower the ground lies there.
        /// </summary>
        Vector3 aside;
        float rise;

        /// <summary>Degrees to which <see cref="Round"/> is on its way.</summary>
        float roundTo;

        /// <summary>The side of the player on which the monster is seen: 1 is the left of the picture, -1 its right.</summary>
        int flank;

        public Vector3 Aside => aside with { Y = rise };

        public float Round { get; private set; }

        public float Stature { get; private set; }

        /// <summary>Where the monster lies while it already does something else by the rules; null when it is on its feet.</summary>
        public Vector3? LiesAt { get; private set; }

        /// <summary>Lets the monster stay on the ground where it is seen now.</summary>
        public void StayDown() => LiesAt ??= monster.GetCoord1() + aside;

        public void GetUp() => LiesAt = null;

        /// <summary>Forgets everything, as another monster takes the actor.</summary>
        public void Forget() => (aside, rise, Round, roundTo, flank, Stature, LiesAt) = (default, 0, 0, 0, 0, 0, null);

        /// <summary>To be called in each frame.</summary>
        public void Follow(PlayerActor player)
        {
            Measure();
            StepAside(player);
            rise = aside == default ? 0 : GroundAt(monster.GetCoord1() + aside) - GroundAt(monster.GetCoord1());
            if (MathF.Abs(rise) > Steepest) rise = 0;                        // a wall or an abyss, which is nobody's ground
        }

        void Measure()
        {
            const float crown = 1.17f;                                       // the height of the crown, as a share of the neck's
            if (!monster.IsTowering) return;
            Stature = Math.Max(Stature, monster.ObjectHeight);
            if (monster.ActionInfo.mIndex is Resting or Walking && Bones.Head is { } head)
                Stature = Math.Max(Stature, crown * (head.Position.Y - monster.Object.Position.Y));
        }

        static float GroundAt(Vector3 place) => S04_UTILITY_OBJECT.Instance.GET_Y_COORD_FOR_ANIMAL(place.X, place.Y, place.Z);

        void StepAside(PlayerActor player)
        {
            if (monster.IsImmovable) return;
            if (monster.IsTowering)
            {
                StayBefore(player);
                return;
            }
            if (monster.IsFlying) FlyWithinPicture(player);
            if (monster.ActionInfo.mIndex == Dying) return;
            if (monster.IsDown && LiesAt is { } lying)
            {
                aside = lying - monster.GetCoord1();
                return;
            }
            if (monster.IsDown && monster.IsLying) return;
            var isGiant = monster.ObjectHeight > Man;
            var way = (monster.GetCoord1() - player.GetCoord1()) with { Y = 0 };
            GoRound(player, way);
            var stands = way;
            way = Geometry.Rotation(0, Round, 0).Rotate(way);
            var ahead = isGiant ? MathF.Max(0, -Vector3.Dot(StepOfMotion, way.Normalized())) : 0;
            var missing = player.IsRiding ? 0
                : Math.Clamp((isGiant ? GiantsArm : ArmsLength) + monster.ObjectRadius + ahead - way.Length(), 0,
                    isGiant ? FarthestGiant : FarthestAside);
            var wanted = way.Normalized() * missing;
            wanted += way - stands;
            if (IsInMelee) wanted += OutOfFellows();
            if (IsInMelee && !isGiant) wanted += Framing.Inwards(monster.GetCoord1() + wanted + StepOfMotion, player.GetCoord1());
            if (!isGiant && !player.IsRiding) wanted += OutOfBody(player, monster.GetCoord1() + wanted);
            if (wanted == default && aside == default) return;
            aside = Vector3.Lerp(aside, wanted, Math.Min(1, (isGiant ? GiantSteps : monster.reeling > 0 ? Reeled : StepsAside) * Clock.FrameTime));
            if (wanted == default && aside.Length() < 0.01f) aside = default;
        }

        /// <summary>
        /// A lord is seen where he stands, within reach of a sword. His blows would lead him many steps ahead, over whom he strikes: he makes
        /// them on the spot. When he falls, he needs room for all of his length.
        /// </summary>
        void StayBefore(PlayerActor player)
        {
            const float fallen = 1.6f, staggering = 3;                       // seconds; how much of the way back he goes in one
            const float besideFoot = 1.5f;                                   // metres
            var isFalling = monster.ActionInfo.mIndex == Dying;
            if (isFalling && monster.mTimeForMotion > fallen) return;
            var way = (monster.GetCoord1() - (player.Hips ?? player.Object).Position) with { Y = 0 };
            var foot = Math.Max(Ahead(Bones.Left), Ahead(Bones.Right));
            var near = Math.Max(Math.Max(0, Ahead(Bones.Hips)) + monster.ObjectRadius + (isFalling ? Stature / 2 : 0), foot + besideFoot);
            var missing = player.IsRiding ? 0 : Math.Clamp(near - way.Length(), 0, FarthestGiant);
            if (missing == 0 && aside == default) return;
            aside = Vector3.Lerp(aside, way.Normalized() * missing, Math.Min(1, (isFalling ? staggering : GiantSteps) * Clock.FrameTime));
            if (missing == 0 && aside.Length() < 0.01f) aside = default;

            float Ahead(SceneObject? bone) => bone is null ? 0 : Vector3.Dot(monster.Object.Position - bone.Position, way.Normalized());
        }

        /// <summary>Leads a monster that is thrown towards the edge of the picture down within it.</summary>
        void FlyWithinPicture(PlayerActor player)
        {
            const float turning = 14;                                        // how much of the way back he makes up for in a second
            if (monster.DistanceToPlayerSquared > Thrown * Thrown || InGameManager.Instance is not { IsFighting: true }) return;
            var inwards = Framing.Inwards(monster.Object.Position + StepOfMotion, player.GetCoord1()) * Math.Min(1, turning * Clock.FrameTime);
            (aside, LiesAt) = (aside + inwards, LiesAt + inwards);
        }

        /// <summary>
        /// Whether it stands in the way of a fight. Guards of gates do not. Ghosts do, also from afar: they float right behind the player's name.
        /// </summary>
        bool IsInMelee => (monster.IsFightingNear ? IsWithin(Near) : monster.ModelNumber == Ghost && IsWithin(Haunted))
            && InGameManager.Instance is { IsFighting: true } && !Tables.CHECK_GUARD_MONSTER(monster.MonsterInfo.mIndex);

        bool IsWithin(float metres) => monster.DistanceToPlayerSquared < metres * metres;

        /// <summary>
        /// Leads a monster that stands before the player, or right behind him, round to his side, where one sees both of them strike. There it stays
        /// until it is in the way again, or too many others are there.
        /// </summary>
        void GoRound(PlayerActor player, Vector3 way)
        {
            const float pace = 150;                                          // degrees in a second
            const float nearest = 98, slack = 12;                            // degrees from the line between player and eye
            // his target is seen beside him, not behind
            var farthest = !IsWithin(Near) ? 150f : InGameManager.Instance?.Target == monster ? 122 : 142;
            if (!IsInMelee || player.IsRiding || InGameManager.Instance?.WorldCam is not { IsDestroyed: false } eye) roundTo = 0;
            else
            {
                var stands = Geometry.Aside(eye.Object.Position - player.GetCoord1(), way);
                var goal = Geometry.Aside(stands + roundTo);
                var crowd = Crowd;
                var isCrowded = crowd * MathF.Sign(goal) > 1 && InGameManager.Instance.Target != monster;
                if (MathF.Abs(goal) < nearest - slack || MathF.Abs(goal) > farthest + slack || isCrowded)
                {
                    var side = isCrowded || roundTo == 0 && crowd != 0 ? -crowd : Geometry.Aside(stands + Round);
                    roundTo = Geometry.Aside(MathF.CopySign(nearest + MathF.Abs(stands) * (farthest - nearest) / 180, side) - stands);
                }
                flank = MathF.Sign(Geometry.Aside(stands + roundTo));
            }
            var step = pace * Clock.FrameTime;
            Round = Geometry.Aside(Round + Math.Clamp(Geometry.Aside(roundTo - Round), -step, step));
        }

        /// <summary>
        /// The way out of the player's body: blows lead both ahead, and an art leads a player right among those who surround him. Nobody is seen
        /// standing in another one.
        /// </summary>
        Vector3 OutOfBody(PlayerActor player, Vector3 place)
        {
            if (player.Hips is not { } middle) return default;
            var way = (place + StepOfMotion - middle.Position) with { Y = 0 };
            return way.Normalized() * MathF.Max(0, Bodies - way.Length());
        }

        /// <summary>How many more of the others fight on the left of the picture than on its right.</summary>
        int Crowd
        {
            get
            {
                var more = 0;
                foreach (var fellow in InGameManager.Instance!.Enemys)
                    if (fellow is { mValidState: true, IsAlive: true, Seen.IsInMelee: true } && fellow != monster) more += fellow.Seen.flank;
                return more;
            }
        }

        /// <summary>The way out of the other monsters' bodies: a crowd around one man leaves each of its own room to strike.</summary>
        Vector3 OutOfFellows()
        {
            const float room = 1.5f, share = 0.6f;                           // metres; what each of two gives way of that
            var away = Vector3.Zero;
            foreach (var fellow in InGameManager.Instance!.Enemys)
            {
                if (fellow is not { mValidState: true } || fellow == monster || !fellow.IsAlive) continue;
                var way = (monster.Object.Position - fellow.Object.Position) with { Y = 0 };
                if (way.LengthSquared() < room * room) away += way.Normalized() * (share * (room - way.Length()));
            }
            return away;
        }

        /// <summary>Metres by which the motion has led the body from its place.</summary>
        Vector3 StepOfMotion => Bones.Hips is { } hips ? (hips.Position - monster.Object.Position) with { Y = 0 } : default;

        (ClipPlayer? Body, SceneObject? Hips, SceneObject? Head, SceneObject? Left, SceneObject? Right) Bones
        {
            get
            {
                if (!monster.mAnim.Exists()) return default;
                if (bones.Body == monster.mAnim) return bones;
                var top = monster.mAnim.Object;
                return bones = (monster.mAnim, top.Find("Bip01"), top.Find("Head"), top.Find("L Foot"), top.Find("R Foot"));
            }
        }
    }
}
