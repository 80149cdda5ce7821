namespace Vantor.Engine;

/// <summary>Where particles are born, in the object's own space, and where they fly.</summary>
public enum ParticleShape
{
    /// <summary>Along the object's forward axis, from a disc and widening by an angle.</summary>
    Cone,
    /// <summary>Inside a ball, outwards.</summary>
    Ball,
    /// <summary>On the edge of a level disc, outwards.</summary>
    Ring,
    /// <summary>Inside a box, along the object's forward axis.</summary>
    Box,
}

/// <summary>How the picture of a particle stands in the world.</summary>
public enum ParticleFacing
{
    Camera,
    /// <summary>Drawn out along the particle's way, as sparks and rain are.</summary>
    Flight,
    /// <summary>Flat on the object's own ground, as rings and cracks are.</summary>
    Ground,
    /// <summary>Turns over and over while it flies, as petals and leaves do.</summary>
    Tumbling,
    /// <summary>Upright on the particle's place instead of around it, as flames burn on the ground.</summary>
    Standing,
}

/// <summary>A colour that particles have at some point of their life, from 0 to 1; it multiplies the start colour.</summary>
[LayoutData]
public sealed class ColorKey
{
    public float At;
    public Color Color = Color.White;
}

/// <summary>A share of the start size that particles have at some point of their life, from 0 to 1.</summary>
[LayoutData]
public sealed class SizeKey
{
    public float At;
    public float Size = 1;
}
