using SkiaSharp;

namespace Vantor.ContentArt.People;

sealed partial record FaceLook
{
    /// <summary>Three for each people: one who is young, one who is proud, one who has seen the world.</summary>
    static readonly FaceLook[] men =
    [
        new() { Openness = 12.2f, Slant = 6, Brow = 7.9f, Frown = 2.5f, Smile = 0.6f, Lips = new(0xFFB07460), Iris = new(0xFF5A3820) },
        new() { Jaw = 0.02f, ChinWidth = 0.06f, Chin = 2, Nose = 1.5f, Cheeks = 1, Slant = 9, Openness = 10.6f, Brow = 8.3f, Frown = 4.5f, Arch = 4,
            Lips = new(0xFFA66256), Iris = new(0xFF3E2C24), Beard = Beard.Stubble },
        new() { Jaw = 0.02f, Chin = 1, Nose = 1, NoseWidth = 0.05f, Cheeks = 1, Slant = 4, Openness = 11.2f, Brow = 7.3f, Frown = 1, Age = 0.35f,
            Smile = 1, Lips = new(0xFFA66656), Iris = new(0xFF4C3424), Beard = Beard.Goatee },

        new() { Jaw = -0.05f, ChinWidth = -0.12f, Nose = 0.5f, Slant = 9, Openness = 11.8f, EyeWidth = 1.04f, Brow = 6.7f, Frown = 2.5f, Arch = 5.5f,
            Smile = 1.2f, Lips = new(0xFFAC6C66), Iris = new(0xFF5C4470), Shadow = new(0xFF7A3E58) },
        new() { Jaw = -0.02f, Chin = 1, Nose = 2, Hook = 1, Cheeks = 2, Slant = 12, Openness = 9.8f, EyeWidth = 1.06f, Brow = 6.7f, Frown = 4.5f,
            Lips = new(0xFF9C5A5C), Iris = new(0xFF46364E), Shadow = new(0xFF643A5C), Mark = Mark.Moon },
        new() { Jaw = -0.01f, Chin = 2, Nose = 2, Cheeks = 2, Slant = 7, Openness = 10.6f, Brow = 6.3f, Frown = 2.5f, Age = 0.4f,
            Lips = new(0xFF9A6058), Iris = new(0xFF4A4450), Beard = Beard.Goatee },

        new() { Jaw = 0.02f, ChinWidth = 0.04f, NoseWidth = 0.06f, Slant = 5, Openness = 12, Brow = 8.9f, Frown = 1, Smile = 1.6f, MouthWidth = 0.06f,
            Lips = new(0xFFB66E58), Iris = new(0xFF7A4418), Hair = new(0xFF2E1C14) },
        new() { Jaw = 0.05f, ChinWidth = 0.12f, Chin = 3, Nose = 2, NoseWidth = 0.12f, Cheeks = 2, Slant = 8, Openness = 10.4f, Brow = 9.3f, Frown = 5,
            Arch = 3, Lips = new(0xFFA06050), Iris = new(0xFF5C3418), Hair = new(0xFF2A1812), Beard = Beard.Stubble, Mark = Mark.Flame },
        new() { Jaw = 0.04f, ChinWidth = 0.08f, Chin = 2, Nose = 2, NoseWidth = 0.12f, Cheeks = 1, Slant = 4, Openness = 11, Brow = 8.7f, Frown = 2,
            Age = 0.4f, Smile = 1, Lips = new(0xFF9E6250), Iris = new(0xFF5A3C20), Hair = new(0xFF2E1C14), Beard = Beard.Full },
    ];

    static readonly FaceLook[] women =
    [
        new() { Openness = 16.6f, Slant = 5, Brow = 3.6f, Frown = 0, Arch = 4.5f, Smile = 1.2f, Lips = new(0xFFC85C58), Iris = new(0xFF6A4028) },
        new() { Jaw = -0.02f, Nose = 1, Cheeks = 1, Slant = 10, Openness = 14, EyeWidth = 1.05f, Brow = 3.2f, Frown = 2, Arch = 6, Fullness = 0.1f,
            Lips = new(0xFFB8303A), Iris = new(0xFF46302C), Shadow = new(0xFFA8384A), Mark = Mark.Blossom },
        new() { Jaw = 0.04f, Nose = -1, Cheeks = 1.5f, Slant = 2, Openness = 17.6f, Brow = 4, Frown = -1.5f, Arch = 4, Smile = 2, MouthWidth = 0.04f,
            Lips = new(0xFFD67870), Iris = new(0xFF5C5030) },

        new() { Jaw = -0.04f, Slant = 9, Openness = 15.6f, EyeWidth = 1.03f, Brow = 3, Frown = 0.5f, Arch = 5, Smile = 0.8f,
            Lips = new(0xFFB84A64), Iris = new(0xFF7A5690), Shadow = new(0xFF8A4878) },
        new() { Jaw = -0.03f, ChinWidth = -0.05f, Chin = 1, Nose = 1, Cheeks = 1.5f, Slant = 13, Openness = 12.8f, EyeWidth = 1.08f, Brow = 3.4f,
            Frown = 3, Arch = 6, Fullness = 0.1f, Lips = new(0xFF8E2848), Iris = new(0xFF4C3C60), Shadow = new(0xFF6A2E62), Mark = Mark.Moon },
        new() { Jaw = 0.03f, Nose = -1, Cheeks = 1, Slant = 5, Openness = 17, Brow = 3.2f, Frown = -1, Smile = 1.6f,
            Lips = new(0xFFD07284), Iris = new(0xFF62688E), Shadow = new(0xFFA05A78) },

        new() { Jaw = 0.02f, Slant = 6, Openness = 16, Brow = 4.4f, Frown = 0.5f, Smile = 1.6f, MouthWidth = 0.06f, Fullness = 0.1f,
            Lips = new(0xFFCC5844), Iris = new(0xFF8E5020), Hair = new(0xFF34201A) },
        new() { Jaw = 0.01f, Chin = 1, Nose = 1, Cheeks = 1.5f, Slant = 11, Openness = 13.6f, EyeWidth = 1.05f, Brow = 4.4f, Frown = 3, Arch = 6,
            Fullness = 0.2f, Lips = new(0xFFB82E22), Iris = new(0xFF6A3818), Hair = new(0xFF301A14), Shadow = new(0xFFB04020), Mark = Mark.Flame },
        new() { Jaw = 0.06f, ChinWidth = 0.05f, Nose = -1, NoseWidth = 0.05f, Cheeks = 2, Slant = 3, Openness = 17.6f, Brow = 4.6f, Frown = -1.2f,
            Smile = 2.2f, MouthWidth = 0.08f, Lips = new(0xFFD6785E), Iris = new(0xFF6E5A2C), Hair = new(0xFF3A241A) },
    ];

    public static FaceLook Of(int tribe, bool isWoman, int face) => (isWoman ? women : men)[(tribe - 1) * 3 + face - 1] with { IsWoman = isWoman };
}
