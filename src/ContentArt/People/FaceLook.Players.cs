using SkiaSharp;

namespace Vantor.ContentArt.People;

sealed partial record FaceLook
{
    /// <summary>Three for each people: one who is young and gentle, one who is proud, one whom weather and fights have marked.</summary>
    static readonly FaceLook[] men =
    [
        new() { Jaw = -0.02f, ChinWidth = -0.05f, Nose = -0.5f, Slant = 5, Openness = 12.6f, EyeWidth = 1.04f, Brow = 6.6f, Frown = 0.5f, Arch = 5, Smile = 1.2f,
            Fullness = 0.2f, Tan = -0.07f, Lips = new(0xFFBE7466), Iris = new(0xFF6E4424) },
        new() { Jaw = -0.07f, ChinWidth = -0.06f, Chin = 3, Nose = 3, Hook = 1.5f, Cheeks = 3, Slant = 12, Openness = 9.6f, EyeWidth = 1.10f, Brow = 7.6f, Frown = 5.5f,
            Arch = 5, Smile = -0.6f, Tan = -0.03f, Lips = new(0xFF9E5C54), Iris = new(0xFF38465C), Shadow = new(0xFF5C4048), Beard = Beard.Moustache },
        new() { Jaw = 0.07f, ChinWidth = 0.14f, Chin = 2, Nose = 1.5f, NoseWidth = 0.18f, Cheeks = 1, Slant = 3, Openness = 10.2f, EyeWidth = 0.96f, Brow = 9.4f, Frown = 2.5f,
            Arch = 3, Age = 0.55f, Tan = 0.09f, Smile = 0.6f, Lips = new(0xFF9C5E4C), Iris = new(0xFF4C3424), Beard = Beard.Full, HasScar = true },

        new() { Jaw = -0.06f, ChinWidth = -0.14f, Nose = -0.5f, Slant = 8, Openness = 12.2f, EyeWidth = 1.07f, Brow = 5.2f, Frown = 1, Arch = 6, Smile = 1.4f, Fullness = 0.3f,
            Tan = -0.15f, Lips = new(0xFFB4646A), Iris = new(0xFF7A5A9C), Shadow = new(0xFF8A3E62), HasMole = true },
        new() { Jaw = -0.04f, Chin = 2, Nose = 3.5f, Hook = 2.5f, Cheeks = 3.5f, Slant = 13, Openness = 9.2f, EyeWidth = 1.10f, Brow = 6.4f, Frown = 5.5f, Age = 0.25f,
            Smile = -0.8f, Tan = -0.07f, Lips = new(0xFF925058), Iris = new(0xFF5A6A86), Shadow = new(0xFF5A2E56), Mark = Mark.Moon, Beard = Beard.Goatee },
        new() { Jaw = 0.05f, ChinWidth = 0.08f, Chin = 2, Nose = 2, NoseWidth = 0.10f, Slant = 5, Openness = 10.4f, Brow = 8.4f, Frown = 3, Arch = 3, Age = 0.35f, Tan = 0.06f,
            Lips = new(0xFF9A6058), Iris = new(0xFF6A7A4A), Beard = Beard.Stubble, HasScar = true },

        new() { Jaw = 0.02f, ChinWidth = 0.02f, NoseWidth = 0.06f, Slant = 4, Openness = 12.8f, EyeWidth = 1.02f, Brow = 8, Frown = 0, Smile = 2, MouthWidth = 0.10f, Fullness = 0.2f,
            Freckles = 0.8f, Lips = new(0xFFBC7058), Iris = new(0xFF9A5A1C), Hair = new(0xFF3A2016) },
        new() { Jaw = 0.02f, ChinWidth = 0.06f, Chin = 3.5f, Nose = 2.5f, Hook = 1, Cheeks = 3, Slant = 10, Openness = 10f, EyeWidth = 1.07f, Brow = 9, Frown = 6, Arch = 4,
            Smile = -0.8f, Tan = 0.03f, Lips = new(0xFF9E5A4A), Iris = new(0xFF8A4A14), Hair = new(0xFF2A1812), Mark = Mark.Flame, Beard = Beard.Moustache },
        new() { Jaw = 0.09f, ChinWidth = 0.16f, Chin = 2, Nose = 2, NoseWidth = 0.22f, Cheeks = 1, Slant = 3, Openness = 10.4f, EyeWidth = 0.95f, Brow = 9.8f, Frown = 3, Arch = 2.5f,
            Age = 0.6f, Tan = 0.11f, Smile = 0.8f, Lips = new(0xFF965A46), Iris = new(0xFF5A3C20), Hair = new(0xFF2E1C14), Beard = Beard.Full, HasScar = true },
    ];

    static readonly FaceLook[] women =
    [
        new() { Jaw = 0.02f, ChinWidth = -0.04f, Nose = -1.5f, NoseWidth = -0.08f, Slant = 4, Openness = 16.4f, EyeWidth = 1.08f, Brow = 3.8f, Frown = -0.5f, Arch = 4, Smile = 1.4f,
            MouthWidth = -0.06f, Fullness = 0.1f, Tan = -0.08f, Lips = new(0xFFD0646A), Iris = new(0xFF7A4A2C), Shadow = new(0xFFC06A64) },
        new() { Jaw = -0.05f, ChinWidth = -0.03f, Chin = 1, Nose = 1.5f, Cheeks = 2.5f, Slant = 13, Openness = 12.8f, EyeWidth = 1.16f, Brow = 3.4f, Frown = 1.5f, Arch = 6,
            Fullness = 0.08f, Tan = -0.14f, Lips = new(0xFFC23640), Iris = new(0xFF34506E), Shadow = new(0xFFA8304A), Mark = Mark.Blossom, HasMole = true },
        new() { Jaw = 0.08f, ChinWidth = 0.08f, NoseWidth = 0.12f, Cheeks = 2, Slant = 3, Openness = 14.4f, EyeWidth = 1.02f, Brow = 5.4f, Frown = 0, Arch = 3.5f, Smile = 2.4f,
            MouthWidth = 0.14f, Tan = 0.08f, Freckles = 1, Lips = new(0xFFC46E5C), Iris = new(0xFF6E7A34), Shadow = new(0xFF9A5A40), Hair = new(0xFF3E281C) },

        new() { Jaw = -0.02f, ChinWidth = -0.08f, Nose = -1.5f, NoseWidth = -0.08f, Slant = 7, Openness = 16f, EyeWidth = 1.08f, Brow = 3.2f, Frown = 0, Arch = 5, Smile = 0.8f,
            MouthWidth = -0.08f, Fullness = 0.15f, Tan = -0.15f, Lips = new(0xFFC24E70), Iris = new(0xFF8A62A8), Shadow = new(0xFFA0588C) },
        new() { Jaw = -0.05f, ChinWidth = -0.03f, Chin = 1, Nose = 2, Hook = 0.8f, Cheeks = 3, Slant = 15, Openness = 12.2f, EyeWidth = 1.18f, Brow = 3.4f, Frown = 1.8f, Arch = 6,
            Smile = -0.4f, Fullness = 0.05f, Tan = -0.17f, Lips = new(0xFF9A3056), Iris = new(0xFFA08A34), Shadow = new(0xFF5E2460), Mark = Mark.Moon },
        new() { Jaw = 0.05f, ChinWidth = 0.04f, NoseWidth = 0.06f, Cheeks = 1.5f, Slant = 5, Openness = 14f, Brow = 4.8f, Frown = 1.5f, Arch = 4, Smile = 1.4f, MouthWidth = 0.08f,
            Tan = 0.06f, Lips = new(0xFFB4606A), Iris = new(0xFF56708E), Shadow = new(0xFF86506A), HasScar = true },

        new() { Jaw = 0.04f, ChinWidth = -0.02f, Nose = -1, Slant = 5, Openness = 16f, EyeWidth = 1.07f, Brow = 4.8f, Frown = -0.5f, Smile = 2, MouthWidth = 0.02f, Fullness = 0.2f,
            Freckles = 0.6f, Lips = new(0xFFD2604C), Iris = new(0xFFA05C20), Hair = new(0xFF42261C), Shadow = new(0xFFC07050) },
        new() { Jaw = -0.03f, ChinWidth = -0.01f, Chin = 1, Nose = 1.5f, Cheeks = 2.5f, Slant = 13, Openness = 12.6f, EyeWidth = 1.15f, Brow = 4.4f, Frown = 1.8f, Arch = 6,
            Fullness = 0.12f, Tan = -0.06f, Lips = new(0xFFC23C30), Iris = new(0xFF7A3A14), Hair = new(0xFF241410), Shadow = new(0xFFB83C1C), Mark = Mark.Flame },
        new() { Jaw = 0.10f, ChinWidth = 0.10f, NoseWidth = 0.14f, Cheeks = 2, Slant = 3, Openness = 13.8f, Brow = 5.8f, Frown = 1, Arch = 3, Smile = 2.2f, MouthWidth = 0.14f,
            Tan = 0.12f, Lips = new(0xFFB8644C), Iris = new(0xFF8A7A2C), Hair = new(0xFF34201A), Shadow = new(0xFF8E4C34), HasScar = true },
    ];

    public static FaceLook Of(int tribe, bool isWoman, int face) => (isWoman ? women : men)[(tribe - 1) * 3 + face - 1] with { IsWoman = isWoman };
}
