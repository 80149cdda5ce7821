namespace Vantor.Engine;

/// <summary>
/// Many small pictures that are born, fly and vanish: sparks, petals, smoke. It plays anew each time it is shown. The
/// object's scale scales the effect with everything in it.
/// </summary>
public sealed partial class ParticleSystem : QuadRenderer
{
    /// <summary>Seconds in which particles are born; a looping system then begins its next round.</summary>
    public float Duration = 5;

    public bool IsLooping = true;

    /// <summary>Seconds before the first particle.</summary>
    public float Delay;

    /// <summary>Particles that are born each second.</summary>
    public float Rate = 10;

    /// <summary>Particles that are born at once when a round begins.</summary>
    public int Burst;

    public int MostParticles = 500;

    /// <summary>A looping system begins as if it had played for long: mist and petals that are always there.</summary>
    public bool StartsFull;

    /// <summary>Particles stay where they were born when the object moves on.</summary>
    public bool StaysBehind;

    public ParticleShape Shape = ParticleShape.Cone;

    /// <summary>Radius of the cone's foot, the ball or the ring, in metres.</summary>
    public float Radius = 0.2f;

    /// <summary>Degrees between the cone's axis and its side.</summary>
    public float Angle = 20;

    public Vector3 BoxSize = Vector3.One;

    /// <summary>Lowest and highest seconds that a particle lives.</summary>
    public Vector2 Life = new(1, 1);

    /// <summary>Lowest and highest metres per second at birth.</summary>
    public Vector2 Speed = new(1, 1);

    /// <summary>Smallest and largest width in metres.</summary>
    public Vector2 Size = new(0.2f, 0.2f);

    /// <summary>Lowest and highest degrees that the picture is turned by at birth.</summary>
    public Vector2 Turn;

    /// <summary>Lowest and highest degrees per second that it goes on turning by.</summary>
    public Vector2 Spin;

    /// <summary>How strongly particles fall: 1 as stones do, below 0 they rise.</summary>
    public float Gravity;

    /// <summary>Share of its speed that a particle loses in a second.</summary>
    public float Drag;

    /// <summary>Metres ahead at which whatever flies gets stuck, as arrows do in a wall; 0 if nothing is there.</summary>
    public float Wall;

    /// <summary>Metres per second that a particle is blown about by.</summary>
    public float Unrest;

    /// <summary>Pictures that stand side by side on the texture; each particle shows one of them.</summary>
    public int Pictures = 1;

    public ParticleFacing Facing = ParticleFacing.Camera;

    /// <summary>Length of a picture that faces its flight, in seconds of its way; it is never shorter than wide.</summary>
    public float Stretch = 0.05f;

    /// <summary>
    /// Metres by which a picture is drawn behind its place, seen from the camera, without looking different: so it stands behind whoever is there.
    /// Below 0 it is drawn before its place, and nobody who stands there hides it.
    /// </summary>
    public float Setback;

    public List<ColorKey> ColorOverLife = [];

    public List<SizeKey> SizeOverLife = [];

    [Saved] Color startColor = Color.White;

    /// <summary>The colour at birth, in steps of a byte. Particles that already fly take it on as well.</summary>
    public Color StartColor
    {
        get => startColor;
        set => startColor = value.Rounded;
    }
}
