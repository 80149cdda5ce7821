using SkiaSharp;

namespace Vantor.ContentArt.People;

sealed partial record FaceLook
{
    /// <summary>Three for each people: one who is young and gentle, one who is proud, one whom weather and fights have marked.</summary>
    static readonly FaceLook[] men =
    [
        new() { Jaw = -0.02f, ChinWidth = -0.05f, Nose = -0.5f, Slant = 5, Openness = 15.4f, EyeWidth = 1.04f, Brow = 6.6f, Frown = 0.5f, Arch = 5, Smile = 1.2f,
            Fullness = 0.2f, Tan = -0.07f, Lips = new(0xFFBE7466), Iris = new(0xFF6E4424) },
        new() { Jaw = -0.07f, ChinWidth = -0.06f, Chin = 3, Nose = 3, Hook = 1.5f, Cheeks = 3, Slant = 12, Openness = 12.3f, EyeWidth = 1.10f, Brow = 7.6f, Frown = 4,
            Arch = 5, Smile = 0.6f, Tan = -0.03f, Lips = new(0xFF9E5C54), Iris = new(0xFF38465C), Shadow = new(0xFF5C4048), Beard = Beard.Moustache },
        new() { Jaw = 0.07f, ChinWidth = 0.14f, Chin = 2, Nose = 1.5f, NoseWidth = 0.18f, Cheeks = 1, Slant = 3, Openness = 13.1f, EyeWidth = 0.96f, Brow = 9.4f, Frown = 2.5f,
            Arch = 3, Age = 0.55f, Tan = 0.09f, Smile = 0.6f, Lips = new(0xFF9C5E4C), Iris = new(0xFF4C3424), Beard = Beard.Full, HasScar = true },

        new() { Jaw = -0.06f, ChinWidth = -0.14f, Nose = -0.5f, Slant = 8, Openness = 14.9f, EyeWidth = 1.07f, Brow = 5.2f, Frown = 1, Arch = 6, Smile = 1.4f, Fullness = 0.3f,
            Tan = -0.15f, Lips = new(0xFFB4646A), Iris = new(0xFF7A5A9C), Shadow = new(0xFF8A3E62), HasMole = true },
        new() { Jaw = -0.04f, Chin = 2, Nose = 3.5f, Hook = 2.5f, Cheeks = 3.5f, Slant = 13, Openness = 11.8f, EyeWidth = 1.10f, Brow = 6.4f, Frown = 4, Age = 0.25f,
            Smile = 0.6f, Tan = -0.07f, Lips = new(0xFF925058), Iris = new(0xFF5A6A86), Shadow = new(0xFF5A2E56), Mark = Mark.Moon, Beard = Beard.Goatee },
        new() { Jaw = 0.05f, ChinWidth = 0.08f, Chin = 2, Nose = 2, NoseWidth = 0.10f, Slant = 5, Openness = 13.3f, Brow = 8.4f, Frown = 3, Arch = 3, Age = 0.35f, Tan = 0.06f,
            Lips = new(0xFF9A6058), Iris = new(0xFF6A7A4A), Beard = Beard.Stubble, HasScar = true },

        new() { Jaw = 0.02f, ChinWidth = 0.02f, NoseWidth = 0.06f, Slant = 4, Openness = 15.6f, EyeWidth = 1.02f, Brow = 8, Frown = 0, Smile = 2, MouthWidth = 0.10f, Fullness = 0.2f,
            Freckles = 0.8f, Lips = new(0xFFBC7058), Iris = new(0xFF9A5A1C), Hair = new(0xFF3A2016) },
        new() { Jaw = 0.02f, ChinWidth = 0.06f, Chin = 3.5f, Nose = 2.5f, Hook = 1, Cheeks = 3, Slant = 10, Openness = 12.8f, EyeWidth = 1.07f, Brow = 9, Frown = 4, Arch = 4,
            Smile = 0.6f, Tan = 0.03f, Lips = new(0xFF9E5A4A), Iris = new(0xFF8A4A14), Hair = new(0xFF2A1812), Mark = Mark.Flame, Beard = Beard.Moustache },
        new() { Jaw = 0.09f, ChinWidth = 0.16f, Chin = 2, Nose = 2, NoseWidth = 0.22f, Cheeks = 1, Slant = 3, Openness = 13.3f, EyeWidth = 0.95f, Brow = 9.8f, Frown = 3, Arch = 2.5f,
            Age = 0.6f, Tan = 0.11f, Smile = 0.8f, Lips = new(0xFF965A46), Iris = new(0xFF5A3C20), Hair = new(0xFF2E1C14), Beard = Beard.Full, HasScar = true },
    ];

    /// <summary>Three for each people: one sweet with round eyes, one proud with a cat's, one merry whom the sun has kissed.</summary>
    static readonly FaceLook[] women =
    [
        new() { Jaw = 0.04f, ChinWidth = -0.02f, Nose = -1.5f, NoseWidth = -0.08f, Slant = 3, Openness = 17.1f, EyeWidth = 1.06f, Brow = 4.8f, Frown = -0.5f, Arch = 3, Smile = 3,
            MouthWidth = -0.02f, Fullness = 0.2f, Tan = -0.08f, Lips = new(0xFFDC6468), Iris = new(0xFF6A3A1E), Shadow = new(0xFFD87A70) },
        new() { Jaw = -0.05f, ChinWidth = -0.04f, Chin = 1, Nose = 1, Cheeks = 2.5f, Slant = 12, Openness = 15.1f, EyeWidth = 1.17f, Brow = 5, Frown = 1, Arch = 7, Smile = 1.8f,
            MouthWidth = 0.04f, Fullness = 0.2f, Tan = -0.14f, Lips = new(0xFFD63A40), Iris = new(0xFF24507E), Shadow = new(0xFFC04050), Mark = Mark.Blossom, HasMole = true },
        new() { Jaw = 0.07f, ChinWidth = -0.01f, NoseWidth = 0.06f, Cheeks = 2, Slant = 5, Openness = 15.6f, EyeWidth = 1.04f, Brow = 6.4f, Frown = 0, Arch = 4, Smile = 4.2f,
            MouthWidth = 0.18f, Fullness = 0.1f, Tan = 0.11f, Freckles = 1, Lips = new(0xFFCE6E58), Iris = new(0xFF4A6A24), Shadow = new(0xFFB06A48), Hair = new(0xFF3E281C) },

        new() { Jaw = 0.03f, ChinWidth = -0.05f, Nose = -1.5f, NoseWidth = -0.08f, Slant = 5, Openness = 16.7f, EyeWidth = 1.08f, Brow = 4.4f, Frown = 0, Arch = 4, Smile = 2.6f,
            MouthWidth = -0.02f, Fullness = 0.22f, Tan = -0.12f, Lips = new(0xFFDA5C7C), Iris = new(0xFF6A3E92), Shadow = new(0xFFC87098) },
        new() { Jaw = -0.05f, ChinWidth = -0.04f, Chin = 1, Nose = 1, Cheeks = 3, Slant = 13, Openness = 14.9f, EyeWidth = 1.18f, Brow = 5, Frown = 1, Arch = 7, Smile = 1.8f,
            MouthWidth = 0.05f, Fullness = 0.2f, Tan = -0.15f, Lips = new(0xFFCC3A60), Iris = new(0xFF8A5410), Shadow = new(0xFF9C3C7C), Mark = Mark.Moon },
        new() { Jaw = 0.06f, ChinWidth = -0.02f, NoseWidth = 0.04f, Cheeks = 1.5f, Slant = 6, Openness = 15.5f, EyeWidth = 1.03f, Brow = 6.2f, Frown = 0.5f, Arch = 4, Smile = 3.8f,
            MouthWidth = 0.15f, Fullness = 0.1f, Tan = 0.10f, Freckles = 0.5f, Lips = new(0xFFC66668), Iris = new(0xFF2E5E80), Shadow = new(0xFFA86478), HasScar = true },

        new() { Jaw = 0.06f, ChinWidth = 0, Nose = -1, Slant = 4, Openness = 16.9f, EyeWidth = 1.06f, Brow = 5.4f, Frown = -0.5f, Arch = 3.5f, Smile = 3.2f, MouthWidth = 0.04f,
            Fullness = 0.25f, Freckles = 0.4f, Lips = new(0xFFDE6450), Iris = new(0xFF8A4210), Hair = new(0xFF42261C), Shadow = new(0xFFD88058) },
        new() { Jaw = -0.03f, ChinWidth = -0.02f, Chin = 1, Nose = 1, Cheeks = 2.5f, Slant = 12, Openness = 15.1f, EyeWidth = 1.16f, Brow = 5.6f, Frown = 1, Arch = 7, Smile = 1.8f,
            MouthWidth = 0.06f, Fullness = 0.24f, Tan = -0.08f, Lips = new(0xFFD84432), Iris = new(0xFF6A2C0E), Hair = new(0xFF241410), Shadow = new(0xFFCC5030), Mark = Mark.Flame },
        new() { Jaw = 0.09f, ChinWidth = 0.01f, NoseWidth = 0.08f, Cheeks = 2, Slant = 5, Openness = 15.5f, EyeWidth = 1.03f, Brow = 6.6f, Frown = 0.5f, Arch = 3.5f, Smile = 4.2f,
            MouthWidth = 0.18f, Fullness = 0.1f, Tan = 0.14f, Lips = new(0xFFC46850), Iris = new(0xFF5E6A1C), Hair = new(0xFF34201A), Shadow = new(0xFFA05C3C), HasScar = true },
    ];

    public static FaceLook Of(int tribe, bool isWoman, int face) => (isWoman ? women : men)[(tribe - 1) * 3 + face - 1] with { IsWoman = isWoman };
}
