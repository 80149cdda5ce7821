/*
 * Keeps nine men's and nine women's faces in two tables and picks one by people, sex and number.
 * Position is the only key: each people has three entries in a row, and Of reckons the place from
 * its arguments. What an entry leaves out keeps the record's default, such as a Slant of 6. Of
 * also sets the sex on a copy, as the tables leave it out. Body asks Of for faces 1 to 3 and keeps
 * only their mean Tan, so 0.02, -0.44 and 0.24 give the first people's men -0.06; all else is
 * default.
 */
using SkiaSharp;

namespace Vantor.ContentArt.People;

sealed partial record FaceLook
{
    /// <summary>
    /// Three tempers for each people, which brows, lids and the corners of the mouth tell from afar: the first smiles and is sure of
    /// himself, the second is proud and raises a brow, the third is grim or up to something.
    /// </summary>
    static readonly FaceLook[] men =
    [
        new() { Roundness = 1.6f, Jaw = -0.03f, Chin = 4, Ridge = 1, Nose = 2, Hook = 0.3f, Cheeks = 2.5f, Slant = 6,
            Openness = 12, EyeWidth = 1.08f, Brow = 7.6f, Frown = 0.5f, Sweep = -0.5f, Arch = 5, Raised = 2, Smile = 2.6f, Smirk = 1.4f,
            MouthWidth = -0.18f, Fullness = 0.28f, Tan = 0.02f, Lips = new(0xFFB86A5E), Iris = new(0xFF2C78C8) },
        new() { Raised = 3.5f, Jaw = -0.15f, ChinWidth = -0.16f, Chin = 3.5f, Nose = 3, NoseWidth = -0.06f, Hook = 2, Cheeks = 3.5f, Slant = 12,
            Openness = 10.2f, EyeWidth = 1.10f, Brow = 5.4f, Frown = 4.5f, Arch = 7, Smile = 0.4f, Smirk = 1, MouthWidth = -0.16f, Fullness = 0.2f,
            Tan = -0.44f, Lips = new(0xFFA85E5A),
            Iris = new(0xFF6CA4C8), Shadow = new(0xFF6C4A54), Mark = Mark.Blossom },
        new() { Jaw = 0.11f, ChinWidth = 0.16f, Chin = 2, Ridge = 2, Nose = 1.5f, NoseWidth = 0.10f, Cheeks = 2, Slant = 4,
            Openness = 10.8f, EyeWidth = 1.04f, Brow = 9.8f, Frown = 7, Arch = 2, Smile = -1.5f, Age = 0.22f, Tan = 0.24f,
            Lips = new(0xFFA8645A), Iris = new(0xFF8A5428), Beard = Beard.Full, HasScar = true },

        new() { Raised = 2.5f, Jaw = -0.08f, ChinWidth = -0.08f, Chin = 4, Nose = 2.5f, NoseWidth = -0.03f, Hook = 0.6f, Cheeks = 3,
            Slant = 8, Openness = 12.3f, EyeWidth = 1.10f, Brow = 6.6f, Frown = 0.5f, Arch = 6, Smile = 2.6f, Smirk = 1.6f, MouthWidth = -0.16f,
            Fullness = 0.26f,
            Tan = -0.30f, Lips = new(0xFFA45C66), Iris = new(0xFF9A54E0), Hair = new(0xFF241D28), Shadow = new(0xFF6C2E62), HasMole = true },
        new() { Raised = 3.2f, Roundness = 1.8f, Jaw = -0.14f, ChinWidth = -0.10f, Chin = 3, Nose = 3, Hook = 2.2f, Cheeks = 4, Slant = 12,
            Openness = 10, EyeWidth = 1.10f, Brow = 6.4f, Frown = 6.5f, Arch = 5, Smile = -1, Tan = -0.26f,
            Lips = new(0xFF985058), Iris = new(0xFFD89A20), Shadow = new(0xFF5A2E56), Mark = Mark.Moon },
        new() { Raised = 2.4f, Roundness = 1.8f, Jaw = 0.10f, ChinWidth = 0.14f, Chin = 2.5f, Ridge = 1, Nose = 1.5f, NoseWidth = 0.08f,
            Cheeks = 1.5f,
            Slant = 4, Openness = 11.8f, EyeWidth = 1.04f, Brow = 9, Frown = 4, Arch = 5, Smile = 2.4f, Smirk = 5, Age = 0.08f, Tan = 0.16f,
            Lips = new(0xFFA4665E), Iris = new(0xFF56A04A), Beard = Beard.Stubble, HasScar = true },

        new() { Roundness = 1.7f, Jaw = 0.02f, ChinWidth = 0.08f, Chin = 4, Ridge = 1.6f, Nose = 2, NoseWidth = 0.03f, Hook = 0.8f,
            Cheeks = 3, Slant = 8, Openness = 12.1f, EyeWidth = 1.10f, Brow = 9, Frown = 2.5f, Arch = 4, Raised = 2, Smile = 2.4f, Smirk = 2,
            MouthWidth = -0.14f, Fullness = 0.22f,
            Tan = 0.26f, Lips = new(0xFFA4604C), Iris = new(0xFFD07814), Hair = new(0xFF2A1914) },
        new() { Raised = 3.5f, Jaw = -0.12f, ChinWidth = -0.10f, Chin = 3, Nose = 3, Hook = 2, Cheeks = 4, Slant = 12,
            Openness = 10.4f, EyeWidth = 1.10f, Brow = 6.2f, Frown = 5, Arch = 7, Smile = -0.6f, Smirk = 1, Tan = 0.08f, Lips = new(0xFFA85A4A),
            Iris = new(0xFFC84A1C), Hair = new(0xFF2A1812), Mark = Mark.Flame },
        new() { Roundness = 1.9f, Jaw = 0.14f, ChinWidth = 0.20f, Chin = 2, Ridge = 2.4f, Nose = 2, NoseWidth = 0.13f, Cheeks = 2, Slant = 4,
            Openness = 11, EyeWidth = 1.03f, Brow = 10.4f, Frown = 8, Arch = 2, Smile = -1, Age = 0.24f, Tan = 0.32f,
            Lips = new(0xFFA06050), Iris = new(0xFF9A6428), Hair = new(0xFF2E1C14), Beard = Beard.Full, Mark = Mark.Stripes },
    ];

    /// <summary>
    /// The order must match that of the men: entry for entry the same people and the same painted
    /// sign, or none. No entry sets IsWoman, Beard or Age, so Of supplies the first, and neither
    /// stubble nor furrows are painted. Numbers do not compare directly with the men's, as the
    /// formulas ask for the sex: a Slant of 15 turns her eye by 15 + 4.5 = 19.5 degrees, while 12
    /// turns his by 0.7 * 12 + 4 = 12.4. A Fullness of 0.5 makes her lower lip 7 * 1.25 = 8.75
    /// millimetres high in the middle.
    /// </summary>
    static readonly FaceLook[] women =
    [
        new() { Roundness = 1.4f, Jaw = -0.09f, ChinWidth = -0.12f, Nose = 0.5f, NoseWidth = -0.09f, Cheeks = 2, Slant = 9, Openness = 12.4f,
            EyeWidth = 1.15f, Raised = 1, Brow = 6.4f, Frown = 1.5f, Sweep = 0.6f, Arch = 6, Smile = 3.0f, Smirk = 0.4f,
            MouthWidth = -0.16f, Fullness = 0.5f, Tan = -0.04f,
            Lips = new(0xFFDC4460), Iris = new(0xFF2C80E0), Shadow = new(0xFFD87078) },
        new() { Raised = 2.4f, Jaw = -0.18f, ChinWidth = -0.18f, Chin = 1, Nose = 1.6f, NoseWidth = -0.07f, Hook = 1, Cheeks = 4.8f, Slant = 15,
            Openness = 10.8f, EyeWidth = 1.16f, Brow = 5.2f, Frown = 5, Arch = 9, Smile = 0.4f, Smirk = 1.2f, MouthWidth = -0.22f, Fullness = 0.5f,
            Tan = -0.38f, Lips = new(0xFFB8142C), Iris = new(0xFF3C50B8), Shadow = new(0xFFB4203C), Mark = Mark.Blossom, HasMole = true },
        new() { Raised = 2, Roundness = 1.6f, Jaw = 0.06f, ChinWidth = 0.04f, NoseWidth = 0.02f, Cheeks = 3, Slant = 2, Openness = 13.4f,
            EyeWidth = 1.05f, Brow = 7.4f, Frown = 2, Arch = 4, Smile = 4, Smirk = 2.6f, MouthWidth = 0.04f, Fullness = 0.5f, Tan = 0.30f,
            Freckles = 1, Lips = new(0xFFD05A48), Iris = new(0xFF3E9A3C), Hair = new(0xFF3E281C), Shadow = new(0xFFB05C30) },

        new() { Raised = 2.4f, Jaw = -0.10f, ChinWidth = -0.15f, NoseWidth = -0.1f, Cheeks = 2.8f, Slant = 11, Openness = 12.2f,
            EyeWidth = 1.15f, Brow = 6, Frown = 2, Sweep = 0.6f, Arch = 7, Smile = 2.8f, Smirk = 1.4f, MouthWidth = -0.18f, Fullness = 0.5f,
            Tan = -0.30f, Lips = new(0xFFB42C58), Iris = new(0xFF9450E0), Hair = new(0xFF241D28), Shadow = new(0xFF7A2C7A), HasMole = true },
        new() { Raised = 3.2f, Jaw = -0.16f, ChinWidth = -0.12f, Chin = 1.5f, Nose = 2, NoseWidth = -0.05f, Hook = 1.4f, Cheeks = 4.8f, Slant = 15,
            Openness = 10.6f, EyeWidth = 1.16f, Brow = 5.4f, Frown = 5.5f, Arch = 7, Smile = -0.4f, MouthWidth = -0.22f, Fullness = 0.45f,
            Tan = -0.50f,
            Lips = new(0xFF6E1C44), Iris = new(0xFFD49A24), Shadow = new(0xFF5A2C8A), Mark = Mark.Moon },
        new() { Roundness = 1.5f, Jaw = 0.06f, ChinWidth = 0.02f, Nose = 0.5f, NoseWidth = -0.02f, Cheeks = 3.4f, Slant = 7,
            Openness = 11.6f, EyeWidth = 1.07f, Brow = 7.6f, Frown = 8.5f, Arch = 2.5f, Smile = -0.4f, MouthWidth = -0.04f, Fullness = 0.5f,
            Tan = 0.16f, Lips = new(0xFFC04460), Iris = new(0xFF2CB4D0), Shadow = new(0xFF8C3C7A), HasScar = true },

        new() { Roundness = 1.5f, Jaw = -0.06f, ChinWidth = -0.10f, Nose = 0.5f, NoseWidth = -0.08f, Cheeks = 3, Slant = 10,
            Openness = 12.4f, EyeWidth = 1.15f, Raised = 2, Brow = 6.8f, Frown = 2, Sweep = 0.6f, Arch = 6, Smile = 3.2f, Smirk = 1.6f,
            MouthWidth = -0.10f, Fullness = 0.5f, Tan = 0.22f, Freckles = 0.5f, Lips = new(0xFFC03E30), Iris = new(0xFFE08A1C),
            Hair = new(0xFF3E1C12), Shadow = new(0xFFA8481C) },
        new() { Raised = 3.5f, Jaw = -0.16f, ChinWidth = -0.16f, Chin = 1, Nose = 1.6f, NoseWidth = -0.05f, Hook = 1.2f, Cheeks = 4.4f, Slant = 13,
            Openness = 10.8f, EyeWidth = 1.16f, Brow = 5.6f, Frown = 5, Arch = 9, Smile = 0.2f, Smirk = 1, MouthWidth = -0.20f, Fullness = 0.5f,
            Tan = -0.16f,
            Lips = new(0xFFCE2C20), Iris = new(0xFFC84A1C), Hair = new(0xFF241410), Shadow = new(0xFFC4301C), Mark = Mark.Flame },
        new() { Roundness = 1.5f, Jaw = 0.07f, ChinWidth = 0.04f, Ridge = 1, Cheeks = 3.6f, Slant = 7, Openness = 11.8f,
            EyeWidth = 1.05f, Brow = 7.2f, Frown = 8, Arch = 3, Smile = 0.4f, Smirk = 1.4f, MouthWidth = 0, Fullness = 0.5f, Tan = 0.44f,
            Lips = new(0xFFB83A2E), Iris = new(0xFF98B424), Hair = new(0xFF2C1A16), Shadow = new(0xFFA04820), Mark = Mark.Stripes },
    ];

    /// <summary>The colour of hands, which go with any of a people's faces: their tan is the faces' mean.</summary>
    public static FaceLook Body(int tribe, bool isWoman) => new() { Tan = Enumerable.Range(1, 3).Average(face => Of(tribe, isWoman, face).Tan) };

    /// <summary>
    /// Both tribe and face count from 1 to 3, so tribe 2 with face 3 gives (2 - 1) * 3 + 3 - 1 = 5,
    /// the sixth entry. Callers must keep to that range, for the array checks only the sum: face 4
    /// of tribe 1 is place 3, the first face of tribe 2, while tribe 4 with face 1 is place 9 and
    /// throws IndexOutOfRangeException. The copy leaves the shared entry as it is. It must carry
    /// the sex, because an entry taken straight from the women's table would be drawn with a man's
    /// measures.
    /// </summary>
    public static FaceLook Of(int tribe, bool isWoman, int face) => (isWoman ? women : men)[(tribe - 1) * 3 + face - 1] with { IsWoman = isWoman };
}
