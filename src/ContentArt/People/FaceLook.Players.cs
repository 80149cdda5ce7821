using SkiaSharp;

namespace Vantor.ContentArt.People;

sealed partial record FaceLook
{
    /// <summary>Three for each people: one who is young and gentle, one who is proud and cold, one whom weather and fights have marked.</summary>
    static readonly FaceLook[] men =
    [
        new() { Roundness = 1.5f, Jaw = -0.04f, ChinWidth = -0.02f, Chin = 4, Ridge = 1.6f, Nose = 2.5f, NoseWidth = -0.08f,
            Hook = 0.5f, Cheeks = 4, Slant = 6, Openness = 12.4f, EyeWidth = 1.12f, Brow = 7.4f, Frown = 3.5f, Arch = 4, Smile = 2.4f,
            Fullness = 0.10f, Tan = 0.14f, Lips = new(0xFFB06A5C), Iris = new(0xFF2E5E90) },
        new() { Raised = 2.4f, Jaw = -0.17f, ChinWidth = -0.16f, Chin = 3.5f, Nose = 4, NoseWidth = -0.12f, Hook = 2.4f, Cheeks = 5, Slant = 11,
            Openness = 10.8f, EyeWidth = 1.06f, Brow = 5, Frown = 6, Arch = 6.5f, Tan = -0.24f, Lips = new(0xFFA85E5A),
            Iris = new(0xFF3E6490), Shadow = new(0xFF6C4A54), Mark = Mark.Blossom },
        new() { Jaw = 0.12f, ChinWidth = 0.2f, Chin = 2, Ridge = 2, Nose = 1.5f, NoseWidth = 0.16f, Cheeks = 1.5f, Slant = 3,
            Openness = 12, EyeWidth = 1.03f, Brow = 8.4f, Frown = 3, Arch = 3, Smile = 0.6f, Age = 0.5f, Tan = 0.30f,
            Lips = new(0xFF9C5E4C), Iris = new(0xFF5C3C24), Beard = Beard.Full, HasScar = true },

        new() { Jaw = -0.14f, ChinWidth = -0.12f, Chin = 4, Ridge = 1, Nose = 3, NoseWidth = -0.12f, Hook = 1.4f, Cheeks = 4,
            Slant = 10, Openness = 11.6f, EyeWidth = 1.12f, Brow = 6.4f, Frown = 5, Arch = 6.5f, Smile = 2.2f, Fullness = 0.1f,
            Tan = -0.28f, Lips = new(0xFF9C5660), Iris = new(0xFF9A5CD0), Hair = new(0xFF241D28), Shadow = new(0xFF6C2E62),
            HasMole = true },
        new() { Raised = 2.4f, Roundness = 1.9f, Jaw = 0.02f, ChinWidth = 0.1f, Chin = 2, Nose = 3, Hook = 2.4f, Cheeks = 3, Slant = 8,
            Openness = 10.8f, EyeWidth = 1.03f, Brow = 7.8f, Frown = 6.5f, Arch = 2.5f, Smile = 0.4f, Age = 0.15f, Tan = -0.20f,
            Lips = new(0xFF985058), Iris = new(0xFFB07A24), Shadow = new(0xFF5A2E56), Mark = Mark.Moon },
        new() { Roundness = 1.9f, Jaw = 0.12f, ChinWidth = 0.18f, Chin = 2, Nose = 1.5f, NoseWidth = 0.16f, Slant = 3, Openness = 12.4f,
            Brow = 8, Frown = 3, Arch = 3, Smile = 1, Age = 0.35f, Tan = 0.22f, Lips = new(0xFF9A6058), Iris = new(0xFF5C8248),
            Beard = Beard.Stubble, HasScar = true },

        new() { Roundness = 1.8f, Jaw = 0.06f, ChinWidth = 0.18f, Chin = 4, Ridge = 2.5f, Nose = 1.5f, NoseWidth = 0.10f, Hook = 1.4f,
            Cheeks = 3.5f, Slant = 6, Openness = 11.6f, EyeWidth = 1.10f, Brow = 9.2f, Frown = 5.5f, Arch = 3.5f, Smile = 1.4f,
            Age = 0.30f, Tan = 0.40f, Lips = new(0xFF9A5A46), Iris = new(0xFFB0661C), Hair = new(0xFF2A1914), Beard = Beard.Full,
            HasScar = true },
        new() { Raised = 2.4f, Jaw = -0.1f, ChinWidth = -0.04f, Chin = 2.5f, Ridge = 1, Nose = 3.5f, Hook = 2, Cheeks = 4.5f, Slant = 10,
            Openness = 11, EyeWidth = 1.07f, Brow = 6.4f, Frown = 6, Arch = 6, Smile = 0.6f, Tan = 0.16f, Lips = new(0xFFA85A4A),
            Iris = new(0xFF9A3C14), Hair = new(0xFF2A1812), Mark = Mark.Flame },
        new() { Roundness = 2, Jaw = 0.18f, ChinWidth = 0.26f, Chin = 2, Ridge = 2, Nose = 2, NoseWidth = 0.24f, Cheeks = 1, Slant = 3,
            Openness = 11.6f, EyeWidth = 1.02f, Brow = 8.8f, Frown = 3, Arch = 2.5f, Smile = 0.8f, Age = 0.6f, Tan = 0.34f,
            Lips = new(0xFF965A46), Iris = new(0xFF5A3C20), Hair = new(0xFF2E1C14), Beard = Beard.Stubble, HasScar = true },
    ];

    /// <summary>Three for each people: one whom everybody trusts, one proud with a cat's eyes, one whom weather and fights have marked.</summary>
    static readonly FaceLook[] women =
    [
        new() { Roundness = 1.4f, Jaw = -0.01f, ChinWidth = -0.02f, Nose = 0.5f, NoseWidth = -0.04f, Cheeks = 1, Slant = 5, Openness = 12.9f,
            EyeWidth = 1, Brow = 4.6f, Frown = 1, Arch = 6, Smile = 2.8f, MouthWidth = 0, Fullness = 0.32f, Tan = -0.14f,
            Lips = new(0xFFDC5468), Iris = new(0xFF34689C), Shadow = new(0xFFD87078) },
        new() { Raised = 2.4f, Jaw = -0.12f, ChinWidth = -0.1f, Chin = 1, Nose = 1.6f, Hook = 0.5f, Cheeks = 4, Slant = 11, Openness = 12.9f,
            EyeWidth = 1.08f, Brow = 5, Frown = 3.2f, Arch = 7, Smile = 1.9f, MouthWidth = 0.04f, Fullness = 0.3f, Tan = -0.22f,
            Lips = new(0xFFCC2C38), Iris = new(0xFF2460A0), Shadow = new(0xFFB4283C), Mark = Mark.Blossom, HasMole = true },
        new() { Roundness = 1.4f, Jaw = -0.01f, ChinWidth = -0.1f, NoseWidth = -0.03f, Cheeks = 3, Slant = 4, Openness = 13.8f,
            EyeWidth = 1.06f, Brow = 4.8f, Frown = 0.5f, Arch = 6, Smile = 3.6f, MouthWidth = 0.08f, Fullness = 0.5f, Tan = 0.06f,
            Freckles = 0.7f, Lips = new(0xFFE04A44), Iris = new(0xFF4E9A3C), Hair = new(0xFF3E281C), Shadow = new(0xFFC0683C) },

        new() { Roundness = 1.4f, Jaw = -0.02f, ChinWidth = -0.14f, NoseWidth = -0.1f, Cheeks = 2.8f, Slant = 7, Openness = 13.5f,
            EyeWidth = 1.04f, Brow = 4.2f, Frown = 2, Arch = 8, Smile = 1.2f, MouthWidth = -0.06f, Fullness = 0.45f, Tan = -0.60f,
            Lips = new(0xFF9C2450), Iris = new(0xFF8448C4), Hair = new(0xFF241D28), Shadow = new(0xFF7A2C7A), HasMole = true },
        new() { Raised = 2.4f, Jaw = -0.12f, ChinWidth = -0.02f, Chin = 1.5f, Nose = 2, Hook = 1.2f, Cheeks = 4, Slant = 13, Openness = 12.1f,
            EyeWidth = 1.1f, Brow = 5.6f, Frown = 6, Arch = 5, Smile = 0.6f, MouthWidth = 0.05f, Fullness = 0.3f, Tan = -0.40f,
            Lips = new(0xFF6E1C44), Iris = new(0xFFB07A24), Shadow = new(0xFF5A2C8A), Mark = Mark.Moon },
        new() { Roundness = 1.4f, Jaw = -0.02f, ChinWidth = -0.08f, Nose = 0.5f, NoseWidth = -0.04f, Cheeks = 3.4f, Slant = 8,
            Openness = 13.2f, EyeWidth = 1.08f, Brow = 5, Frown = 2.4f, Arch = 6, Smile = 3, MouthWidth = 0.08f, Fullness = 0.5f,
            Tan = -0.12f, Lips = new(0xFFD03860), Iris = new(0xFF2E9CB4), Shadow = new(0xFF8C3C7A), HasScar = true },

        new() { Roundness = 1.6f, Jaw = 0.06f, ChinWidth = 0.06f, Ridge = 1, Nose = 0.5f, NoseWidth = 0.04f, Cheeks = 3, Slant = 8,
            Openness = 12.9f, EyeWidth = 1.04f, Brow = 6, Frown = 3, Arch = 5, Smile = 2.2f, MouthWidth = 0.08f, Fullness = 0.45f,
            Tan = 0.34f, Freckles = 0.5f, Lips = new(0xFFB83A2C), Iris = new(0xFFB86A14), Hair = new(0xFF3E1C12),
            Shadow = new(0xFFA8481C) },
        new() { Raised = 2.4f, Jaw = -0.12f, ChinWidth = -0.12f, Chin = 1, Nose = 1.6f, Hook = 1, Cheeks = 4, Slant = 12, Openness = 12.5f,
            EyeWidth = 1.08f, Brow = 6, Frown = 5, Arch = 7.5f, Smile = 0.9f, MouthWidth = 0.06f, Fullness = 0.32f, Tan = 0.06f,
            Lips = new(0xFFCE2C20), Iris = new(0xFF9A3410), Hair = new(0xFF241410), Shadow = new(0xFFC4301C), Mark = Mark.Flame },
        new() { Roundness = 1.4f, Jaw = 0, ChinWidth = -0.08f, NoseWidth = -0.03f, Cheeks = 3.6f, Slant = 7, Openness = 13.2f,
            EyeWidth = 1.07f, Brow = 5.4f, Frown = 2, Arch = 6, Smile = 3, MouthWidth = 0.1f, Fullness = 0.6f, Tan = 0.38f,
            Lips = new(0xFFC8342A), Iris = new(0xFF8CA022), Hair = new(0xFF2C1A16), Shadow = new(0xFFA04820), HasScar = true },
    ];

    /// <summary>Hands go with any of a people's faces: they have seen as much sun as these have on average.</summary>
    public static FaceLook Body(int tribe, bool isWoman) => new() { Tan = Enumerable.Range(1, 3).Average(face => Of(tribe, isWoman, face).Tan) };

    public static FaceLook Of(int tribe, bool isWoman, int face) => (isWoman ? women : men)[(tribe - 1) * 3 + face - 1] with { IsWoman = isWoman };
}
