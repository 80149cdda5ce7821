using SkiaSharp;

namespace Vantor.ContentArt.People;

sealed partial record FaceLook
{
    /// <summary>Three tempers for each people, which brows, lids and the corners of the mouth tell at once.</summary>
    static readonly FaceLook[] men =
    [
        // resolute
        new() { Roundness = 1.6f, Jaw = -0.03f, ChinWidth = 0, Chin = 4, Ridge = 1, Nose = 2, Hook = 0.3f, Cheeks = 2.5f, Slant = 7,
            Openness = 12.4f, EyeWidth = 1.08f, Brow = 8, Frown = 4.5f, Arch = 3, Smile = 2, Smirk = 2.4f, Fullness = 0.12f, Tan = 0.02f,
            Lips = new(0xFFB86A5E), Iris = new(0xFF2C78C8) },
        // proud and cold
        new() { Raised = 2.4f, Jaw = -0.13f, ChinWidth = -0.12f, Chin = 3.5f, Nose = 3, NoseWidth = -0.04f, Hook = 1.2f, Cheeks = 3.5f, Slant = 12,
            Openness = 10.8f, EyeWidth = 1.10f, Brow = 5.6f, Frown = 4.5f, Arch = 6.5f, Smile = -0.9f, Tan = -0.34f, Lips = new(0xFFA85E5A),
            Iris = new(0xFF6CA4C8), Shadow = new(0xFF6C4A54), Mark = Mark.Blossom },
        // kind, with a beard
        new() { Jaw = 0.08f, ChinWidth = 0.12f, Chin = 2, Ridge = 1, Nose = 1.5f, NoseWidth = 0.08f, Cheeks = 2, Slant = 3,
            Openness = 12.8f, EyeWidth = 1.04f, Brow = 8.2f, Frown = -1, Arch = 4, Smile = 2.4f, Age = 0.16f, Tan = 0.24f,
            Lips = new(0xFFA8645A), Iris = new(0xFF8A5428), Beard = Beard.Full, HasScar = true },

        // mischievous
        new() { Raised = 4.4f, Jaw = -0.10f, ChinWidth = -0.10f, Chin = 4, Nose = 2.5f, NoseWidth = -0.03f, Hook = 0.6f, Cheeks = 3,
            Slant = 10, Openness = 12.6f, EyeWidth = 1.10f, Brow = 6.6f, Frown = 3.5f, Arch = 7, Smile = 0.8f, Smirk = 3.2f, Fullness = 0.12f,
            Tan = -0.30f, Lips = new(0xFFA45C66), Iris = new(0xFF9A54E0), Hair = new(0xFF241D28), Shadow = new(0xFF6C2E62),
            HasMole = true },
        // dangerous: he looks from under his lids
        new() { Raised = 1.2f, Roundness = 1.8f, Jaw = -0.02f, ChinWidth = 0.04f, Chin = 3, Nose = 3, Hook = 1.4f, Cheeks = 3, Slant = 11,
            Openness = 10.6f, EyeWidth = 1.10f, Brow = 7.4f, Frown = 7.5f, Arch = 3, Smile = -0.6f, Tan = -0.26f,
            Lips = new(0xFF985058), Iris = new(0xFFD89A20), Shadow = new(0xFF5A2E56), Mark = Mark.Moon },
        // open and bold
        new() { Roundness = 1.8f, Jaw = 0.07f, ChinWidth = 0.10f, Chin = 2.5f, Ridge = 1, Nose = 1.5f, NoseWidth = 0.06f, Cheeks = 1.5f, Slant = 4,
            Openness = 13.4f, EyeWidth = 1.04f, Brow = 8, Frown = 1, Arch = 4, Smile = 1.8f, Smirk = 1, Age = 0.06f, Tan = 0.16f,
            Lips = new(0xFFA4665E), Iris = new(0xFF56A04A), Beard = Beard.Stubble, HasScar = true },

        // fierce
        new() { Roundness = 1.7f, Jaw = 0.02f, ChinWidth = 0.08f, Chin = 4, Ridge = 1.6f, Nose = 2, NoseWidth = 0.03f, Hook = 0.8f,
            Cheeks = 3, Slant = 10, Openness = 11.8f, EyeWidth = 1.10f, Brow = 9.4f, Frown = 8.5f, Arch = 3, Smile = -0.3f, Smirk = 1.2f,
            Tan = 0.26f, Lips = new(0xFFA4604C), Iris = new(0xFFD07814), Hair = new(0xFF2A1914), HasScar = true },
        // haughty
        new() { Raised = 3.4f, Jaw = -0.09f, ChinWidth = -0.05f, Chin = 3, Nose = 3, Hook = 1.2f, Cheeks = 3.5f, Slant = 11,
            Openness = 11.2f, EyeWidth = 1.10f, Brow = 6.4f, Frown = 5, Arch = 7, Smile = -0.8f, Smirk = 1.4f, Tan = 0.08f, Lips = new(0xFFA85A4A),
            Iris = new(0xFFC84A1C), Hair = new(0xFF2A1812), Mark = Mark.Flame },
        // good-humoured, with a beard
        new() { Roundness = 1.9f, Jaw = 0.13f, ChinWidth = 0.18f, Chin = 2, Ridge = 1, Nose = 2, NoseWidth = 0.12f, Cheeks = 2, Slant = 3,
            Openness = 12.6f, EyeWidth = 1.03f, Brow = 9, Frown = -1.5f, Arch = 5, Smile = 3, Age = 0.20f, Tan = 0.32f,
            Lips = new(0xFFA06050), Iris = new(0xFF9A6428), Hair = new(0xFF2E1C14), Beard = Beard.Full, HasScar = true },
    ];

    static readonly FaceLook[] women =
    [
        // gentle and sure of herself
        new() { Roundness = 1.4f, Jaw = -0.02f, ChinWidth = -0.05f, Nose = 0.5f, NoseWidth = -0.05f, Cheeks = 2, Slant = 8, Openness = 13.8f,
            EyeWidth = 1.06f, Raised = 2, Brow = 5.4f, Frown = 1.5f, Sweep = 2, Arch = 5, Smile = 3.6f, Smirk = 1.2f,
            MouthWidth = 0.07f, Fullness = 0.5f, Tan = -0.04f,
            Lips = new(0xFFDC4460), Iris = new(0xFF3488DC), Shadow = new(0xFFD87078) },
        // proud
        new() { Raised = 2.6f, Jaw = -0.12f, ChinWidth = -0.1f, Chin = 1, Nose = 1.6f, Hook = 0.5f, Cheeks = 4, Slant = 12, Openness = 11.8f,
            EyeWidth = 1.08f, Brow = 5, Frown = 4, Arch = 7, Smile = -0.4f, Smirk = 0.8f, MouthWidth = 0.04f, Fullness = 0.36f, Tan = -0.22f,
            Lips = new(0xFFCC2C38), Iris = new(0xFF2A70C0), Shadow = new(0xFFB4283C), Mark = Mark.Blossom, HasMole = true },
        // merry
        new() { Raised = 2.4f, Roundness = 1.4f, Jaw = -0.01f, ChinWidth = -0.1f, NoseWidth = -0.03f, Cheeks = 3, Slant = 4, Openness = 13.8f,
            EyeWidth = 1.04f, Brow = 4.8f, Frown = -1, Arch = 6.5f, Smile = 4.2f, Smirk = 1, MouthWidth = 0.16f, Fullness = 0.5f, Tan = 0.06f,
            Freckles = 0.7f, Lips = new(0xFFE04A44), Iris = new(0xFF54B040), Hair = new(0xFF3E281C), Shadow = new(0xFFC0683C) },

        // mischievous
        new() { Raised = 4.2f, Jaw = -0.02f, ChinWidth = -0.14f, NoseWidth = -0.1f, Cheeks = 2.8f, Slant = 9, Openness = 12.8f,
            EyeWidth = 1.05f, Brow = 4.4f, Frown = 2.5f, Arch = 8, Smile = 1.4f, Smirk = 2.4f, Fullness = 0.5f, Tan = -0.30f,
            Lips = new(0xFF9C2450), Iris = new(0xFF9450E0), Hair = new(0xFF241D28), Shadow = new(0xFF7A2C7A), HasMole = true },
        // cold
        new() { Raised = 1.4f, Jaw = -0.12f, ChinWidth = -0.02f, Chin = 1.5f, Nose = 2, Hook = 1.2f, Cheeks = 4, Slant = 13, Openness = 11.2f,
            EyeWidth = 1.1f, Brow = 5.4f, Frown = 6.5f, Arch = 4, Smile = -1.4f, MouthWidth = 0.05f, Fullness = 0.3f, Tan = -0.40f,
            Lips = new(0xFF6E1C44), Iris = new(0xFFD49A24), Shadow = new(0xFF5A2C8A), Mark = Mark.Moon },
        // resolute
        new() { Roundness = 1.4f, Jaw = -0.02f, ChinWidth = -0.08f, Nose = 0.5f, NoseWidth = -0.04f, Cheeks = 3.4f, Slant = 8,
            Openness = 12.8f, EyeWidth = 1.07f, Brow = 5.6f, Frown = 4.5f, Arch = 4, Smile = 1.2f, Smirk = 0.8f, MouthWidth = 0.08f, Fullness = 0.45f,
            Tan = -0.12f, Lips = new(0xFFD03860), Iris = new(0xFF2CB4D0), Shadow = new(0xFF8C3C7A), HasScar = true },

        // fierce
        new() { Roundness = 1.6f, Jaw = 0.03f, ChinWidth = 0.02f, Ridge = 1, Nose = 0.5f, Cheeks = 3, Slant = 10,
            Openness = 12.4f, EyeWidth = 1.06f, Brow = 6.4f, Frown = 7, Arch = 4, Smile = -0.2f, Smirk = 1.8f, MouthWidth = 0.08f, Fullness = 0.45f,
            Tan = 0.26f, Freckles = 0.5f, Lips = new(0xFFB83A2C), Iris = new(0xFFE08A1C), Hair = new(0xFF3E1C12),
            Shadow = new(0xFFA8481C) },
        // haughty
        new() { Raised = 3.4f, Jaw = -0.12f, ChinWidth = -0.12f, Chin = 1, Nose = 1.6f, Hook = 1, Cheeks = 4, Slant = 12, Openness = 11.6f,
            EyeWidth = 1.08f, Brow = 5.6f, Frown = 4, Arch = 8, Smile = -0.8f, MouthWidth = 0.06f, Fullness = 0.36f, Tan = 0.02f,
            Lips = new(0xFFCE2C20), Iris = new(0xFFC84A1C), Hair = new(0xFF241410), Shadow = new(0xFFC4301C), Mark = Mark.Flame },
        // cheerful
        new() { Roundness = 1.4f, Jaw = 0, ChinWidth = -0.08f, NoseWidth = -0.03f, Cheeks = 3.6f, Slant = 5, Openness = 13.4f,
            EyeWidth = 1.05f, Brow = 5.4f, Frown = -1, Arch = 6, Smile = 4, MouthWidth = 0.16f, Fullness = 0.55f, Tan = 0.34f,
            Lips = new(0xFFC8342A), Iris = new(0xFF98B424), Hair = new(0xFF2C1A16), Shadow = new(0xFFA04820), HasScar = true },
    ];

    /// <summary>Hands go with any of a people's faces: they have seen as much sun as these have on average.</summary>
    public static FaceLook Body(int tribe, bool isWoman) => new() { Tan = Enumerable.Range(1, 3).Average(face => Of(tribe, isWoman, face).Tan) };

    public static FaceLook Of(int tribe, bool isWoman, int face) => (isWoman ? women : men)[(tribe - 1) * 3 + face - 1] with { IsWoman = isWoman };
}
