using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>The particles' life, in the object's own space or, when they stay behind, in the world.</summary>
public sealed partial class ParticleSystem
{
    const float Fall = 9.81f;

    /// <summary>Seconds that are moved through at once: after a long frame a fountain must not become a heap.</summary>
    const float LongestStep = 0.05f;

    /// <summary>Metres in a frame beyond which the object was put somewhere else: nothing flies so far.</summary>
    const float Jump = 10;

    struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Life, Size, Turn, Spin;

        /// <summary>From 0 to 1: a random number that sets one particle apart from the others.</summary>
        public float Character;
    }

    readonly List<Particle> particles = [];
    Bounds bounds = Bounds.Empty;
    double time;                          // since it began to play, which fountains do for days
    float due;
    bool hasBegun;
    Vector3 origin, lastPlace;            // of particles that stay behind

    public int Count => particles.Count;

    /// <summary>Whether nothing is left and nothing will be born any more.</summary>
    public bool IsOver => !IsLooping && time >= Delay + Duration && particles.Count == 0;

    /// <summary>The box around all particles, with their largest size.</summary>
    public override Bounds WorldBounds
    {
        get
        {
            if (particles.Count == 0) return Bounds.Empty;
            if (!StaysBehind) return bounds.Transformed(Object.WorldMatrix);
            return new(bounds.Min + origin, bounds.Max + origin);
        }
    }

    protected override void Enabled()
    {
        base.Enabled();
        Play();
    }

    /// <summary>Begins anew, without any of the particles that flew.</summary>
    public void Play()
    {
        particles.Clear();
        bounds = Bounds.Empty;
        (time, due, hasBegun) = (0, 0, false);
    }

    protected override void Animate()
    {
        if (IsOver) return;
        if (!hasBegun) Begin();
        Pass(Clock.FrameTime);
    }

    /// <summary>Begins a round, once the object stands where whoever showed it wants it.</summary>
    void Begin()
    {
        hasBegun = true;
        lastPlace = origin = Object.Position;
        if (IsLooping && StartsFull) Pass(Delay + Math.Max(Life.Y, Duration));
    }

    void Pass(float seconds)
    {
        var steps = Math.Max(1, (int)MathF.Ceiling(seconds / LongestStep));
        var place = Object.Position;
        if (Vector3.Distance(place, lastPlace) > Jump) lastPlace = place;
        var way = (place - lastPlace) / steps;
        for (var i = 0; i < steps; i++)
        {
            Move(seconds / steps);
            lastPlace += way;
            if (!HasCeased) Bear(seconds / steps, way);
        }
        lastPlace = place;
        Measure();
    }

    void Move(float seconds)
    {
        var pull = new Vector3(0, -Fall * Gravity, 0);
        if (StaysBehind) pull *= EffectScale;
        else if (Gravity != 0) pull = Quaternion.Inverse(Object.Rotation).Rotate(pull);
        var kept = MathF.Pow(1 - Math.Clamp(Drag, 0, 1), seconds);

        var left = 0;
        var span = CollectionsMarshal.AsSpan(particles);
        foreach (ref var particle in span)
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = (particle.Velocity + pull * seconds) * kept;
            particle.Position += particle.Velocity * seconds;
            if (Wall > 0) particle.Position.Z = Math.Min(particle.Position.Z, Wall);
            if (Unrest != 0) particle.Position += Gust(particle) * seconds;
            particle.Turn += particle.Spin * seconds;
            span[left++] = particle;
        }
        CollectionsMarshal.SetCount(particles, left);
    }

    /// <summary>A slow wandering that differs from particle to particle.</summary>
    Vector3 Gust(in Particle particle)
    {
        var phase = particle.Character * 40 + particle.Age;
        return new Vector3(MathF.Sin(phase * 1.7f), MathF.Sin(phase * 2.3f + 1) * 0.5f, MathF.Cos(phase * 1.3f)) * Unrest;
    }

    /// <summary>Births of a step, each at its own moment and at the object's place of that moment.</summary>
    void Bear(float seconds, Vector3 way)
    {
        var before = time;
        time += seconds;
        if (time <= Delay) return;

        var round = Math.Max(Duration, 0.01f);
        var (from, to) = (Math.Max(before - Delay, 0), time - Delay);
        var isFirst = before <= Delay;
        var begins = isFirst || IsLooping && (int)(from / round) != (int)(to / round);
        if (begins)
            for (var i = 0; i < Burst; i++) Add(0, lastPlace);
        if (!IsLooping) to = Math.Min(to, round);
        if (to <= from) return;

        due += (float)(to - from) * Rate;
        var births = (int)due;
        due -= births;
        for (var i = 0; i < births; i++)
        {
            var share = (i + 0.5f) / births;
            Add(seconds * share, lastPlace - way * share);
        }
    }

    /// <param name="age">Seconds since its birth.</param>
    /// <param name="place">Where the object was then.</param>
    void Add(float age, Vector3 place)
    {
        if (particles.Count >= MostParticles) return;
        var (position, direction) = Birthplace();
        var velocity = direction * Between(Speed);
        if (StaysBehind)
        {
            position = place - origin + Object.World.Vector(position);
            velocity = Object.Rotation.Rotate(velocity) * EffectScale;
        }
        particles.Add(new()
        {
            Position = position + velocity * age,
            Velocity = velocity,
            Age = age,
            Life = Math.Max(Between(Life), 0.01f),
            Size = Between(Size),
            Turn = Between(Turn),
            Spin = Between(Spin),
            Character = Chance.Between(0, 1),
        });
    }

    (Vector3 Position, Vector3 Direction) Birthplace()
    {
        switch (Shape)
        {
            case ParticleShape.Ball:
                var inside = Chance.InSphere();
                return (inside * Radius, inside.Normalized());
            case ParticleShape.Ring:
                var (sin, cos) = MathF.SinCos(Chance.Between(0, MathF.Tau));
                return (new Vector3(cos, 0, sin) * Radius, new(cos, 0, sin));
            case ParticleShape.Box:
                return (new Vector3(Chance.Between(-0.5f, 0.5f), Chance.Between(-0.5f, 0.5f), Chance.Between(-0.5f, 0.5f)) * BoxSize, Vector3.UnitZ);
            default:
                var (side, up) = MathF.SinCos(Chance.Between(0, MathF.Tau));
                var foot = new Vector3(side, up, 0) * MathF.Sqrt(Chance.Between(0, 1));
                return (foot * Radius, (foot * MathF.Tan(Angle * MathF.PI / 180) + Vector3.UnitZ).Normalized());
        }
    }

    static float Between(Vector2 range) => Chance.Between(range.X, range.Y);

    float EffectScale => MathF.Abs(Object.Scale.Y);

    void Measure()
    {
        bounds = Bounds.Empty;
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles)) bounds = bounds.With(particle.Position);
        if (bounds.IsEmpty) return;
        var margin = new Vector3(Size.Y * LargestShare * (StaysBehind ? EffectScale : 1));
        bounds = new(bounds.Min - margin, bounds.Max + margin);
    }

    float LargestShare
    {
        get
        {
            var largest = SizeOverLife.Count == 0 ? 1f : 0;
            foreach (var key in SizeOverLife) largest = Math.Max(largest, key.Size);
            return largest;
        }
    }
}
