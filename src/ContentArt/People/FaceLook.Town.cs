/*
 * Describes the faces of townspeople, one FaceLook for each TownFace, in the form that FacePainter
 * takes. Of builds a new record whenever it is asked, and each arm names its face, so nothing
 * depends on position as it does in the tables of the peoples. An arm for a woman has to set
 * IsWoman itself, as nothing adds it later. Features left out take the record's defaults, so a
 * zero is written where it is meant: Joker's Slant of 0 tilts his eyes by 4 degrees, where the
 * default of 6 would give 0.7 * 6 + 4 = 8.2.
 */
using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// A new name here also needs an arm in FaceLook.Of. The switch there ends in a throw, so a missing
/// arm still compiles and shows only as an ArgumentOutOfRangeException when that face is asked for.
/// Of does not reckon with the numbers behind the names, so their order does not matter to it.
/// Elder is 0 and is therefore what an unset TownFace means.
/// </summary>
enum TownFace
{
    /// <summary>
    /// The first row holds men and the second women, but the row decides nothing: IsWoman in the
    /// arm does. Without it, Hostess would get a man's mouth, with a half width of 19.4 * 1.096 =
    /// 21.3 millimetres instead of 17.6 * 1.096 = 19.3, and a man's lids, nose and light as well.
    /// </summary>
    Elder, Sage, Smith, Armourer, Fencer, Joker, Trader, Summoner, Soldier,
    Hostess, Seamstress, Grandmother, Seer, Herald, Maid,
}

sealed partial record FaceLook
{
    /// <summary>
    /// Elder has white hair, Sage and Grandmother grey; the other arms write a colour of their own
    /// or keep the record's default. The beard's shade is painted with the same Hair, so a change
    /// here also recolours the skin under the beards of Elder and Sage. Furrows do not follow from
    /// the hair but from Age: the lines on the forehead need at least 0.5, which these three reach
    /// with 1, 0.85 and 0.9.
    /// </summary>
    static readonly SKColor white = new(0xFFD8D4CA), grey = new(0xFF8A847C);

    /// <summary>The faces of people who live in the towns.</summary>
    public static FaceLook Of(TownFace face) => face switch
    {
        TownFace.Elder => new()
        {
            Jaw = -0.03f, Nose = 2, NoseWidth = 0.1f, Cheeks = 2, Slant = 1, Openness = 11, Brow = 6.2f, Frown = -1, Arch = 3, Smile = 1.5f, Age = 1,
            Lips = new(0xFFA86E60), Iris = new(0xFF5A4838), Hair = white, Beard = Beard.Long,
        },
        TownFace.Sage => new()
        {
            Jaw = -0.05f, ChinWidth = -0.1f, Nose = 3, Hook = 1.5f, Cheeks = 3, Slant = 6, Openness = 11, Brow = 4.3f,
            Frown = 1, Arch = 6, Age = 0.85f,
            Lips = new(0xFF9C6A5E), Iris = new(0xFF4A5058), Hair = grey, Beard = Beard.Goatee,
        },
        TownFace.Smith => new()
        {
            Jaw = 0.09f, ChinWidth = 0.15f, Chin = 2, Nose = 1.5f, NoseWidth = 0.25f, Cheeks = 1, Slant = 3, Openness = 12.4f,
            Brow = 7.4f, Frown = 2, Arch = 2.5f,
            Smile = 1, Age = 0.4f, Tan = 0.30f, Lips = new(0xFF9A5C4A), Iris = new(0xFF4A2E1C), Beard = Beard.Full,
        },
        TownFace.Armourer => new()
        {
            Jaw = 0.06f, ChinWidth = 0.15f, Chin = 3, Nose = 1, NoseWidth = 0.12f, Slant = 6, Openness = 12, Brow = 5.9f,
            Frown = 5, Arch = 2, Smile = -1.2f,
            Age = 0.35f, Tan = 0.18f, Lips = new(0xFF9E6252), Iris = new(0xFF3A3028), Beard = Beard.Stubble,
        },
        TownFace.Fencer => new()
        {
            Jaw = -0.02f, Chin = 2, Nose = 4, Hook = 3, Cheeks = 3, Slant = 10, Openness = 11.8f, Brow = 4.7f,
            Frown = 4, Arch = 5, Age = 0.5f, Tan = 0.08f,
            Lips = new(0xFF9A6054), Iris = new(0xFF38404A), Hair = new(0xFF3A3634), Beard = Beard.Goatee,
        },
        TownFace.Joker => new()
        {
            Jaw = 0.02f, ChinWidth = -0.05f, Nose = 3, NoseWidth = 0.3f, Cheeks = 3, Slant = 0, Openness = 13.6f, Brow = 4.3f,
            Frown = -3, Arch = 7, Smile = 4,
            MouthWidth = 0.22f, Age = 0.35f, Tan = 0.12f, Lips = new(0xFFB06C56), Iris = new(0xFF6A4A24), Hair = new(0xFF3A281E),
        },
        TownFace.Trader => new()
        {
            Jaw = 0.14f, ChinWidth = 0.25f, NoseWidth = 0.15f, Cheeks = 2, Slant = 9, Openness = 10.6f, EyeWidth = 0.94f, Brow = 3.6f,
            Frown = 1, Arch = 7, Smile = 2.6f,
            MouthWidth = -0.05f, Age = 0.3f, Lips = new(0xFFB4685C), Iris = new(0xFF38281E), Beard = Beard.Goatee,
        },
        TownFace.Summoner => new()
        {
            Jaw = -0.06f, ChinWidth = -0.1f, Nose = 2, Cheeks = 4, Slant = 11, Openness = 13, Brow = 3.9f, Frown = 5, Arch = 6,
            Age = 0.3f, Tan = -0.20f,
            Lips = new(0xFF8A5A62), Iris = new(0xFF7A8CA8), Hair = new(0xFF2A2630), Shadow = new(0xFF4A3048), Mark = Mark.Flame,
        },
        TownFace.Soldier => new()
        {
            Jaw = 0.03f, ChinWidth = 0.1f, Chin = 2, Nose = 1, Slant = 7, Openness = 13.4f, Brow = 5.8f,
            Frown = 4, Arch = 3, Smile = -0.6f, Tan = 0.15f,
            Lips = new(0xFFA46858), Iris = new(0xFF4A3A2A), Beard = Beard.Stubble,
        },
        TownFace.Hostess => new()
        {
            IsWoman = true, Jaw = 0.10f, ChinWidth = 0.15f, NoseWidth = 0.1f, Cheeks = 2.5f, Slant = 2, Openness = 13.6f, Brow = 4,
            Frown = -1.5f, Arch = 5.5f, Smile = 3.4f,
            MouthWidth = 0.16f, Age = 0.22f, Lips = new(0xFFC8584E), Iris = new(0xFF5E3A22), Hair = new(0xFF38241C),
        },
        TownFace.Seamstress => new()
        {
            IsWoman = true, Jaw = -0.03f, Nose = 0.5f, Cheeks = 1, Slant = 8, Openness = 13.9f, Brow = 3, Frown = 0.5f, Arch = 6,
            Smile = 1.2f, Lips = new(0xFFC04E58),
            Iris = new(0xFF4E3A30), Shadow = new(0xFF9C4A50),
        },
        TownFace.Grandmother => new()
        {
            IsWoman = true, Jaw = 0.07f, Nose = 2, NoseWidth = 0.15f, Cheeks = 3, Slant = 0, Openness = 11.6f, Brow = 3.6f, Frown = -2,
            Arch = 4, Smile = 2.6f, Fullness = -0.25f,
            Age = 0.9f, Lips = new(0xFFB47068), Iris = new(0xFF5A4A3C), Hair = grey,
        },
        TownFace.Seer => new()
        {
            IsWoman = true, Jaw = -0.04f, Cheeks = 1.5f, Slant = 10, Openness = 13.6f, EyeWidth = 1.06f, Brow = 2.8f, Frown = 0.5f,
            Arch = 5, Smile = 0.4f, Tan = -0.15f,
            Lips = new(0xFF9C4A62), Iris = new(0xFF6AA09A), Shadow = new(0xFF5A4A7A), Mark = Mark.Moon,
        },
        TownFace.Herald => new()
        {
            IsWoman = true, Chin = 1, Nose = 1.5f, Cheeks = 2, Slant = 11, Openness = 12.6f, Brow = 3.8f, Frown = 3, Arch = 6.5f,
            Smile = 0.2f, Age = 0.12f, Lips = new(0xFFB02E34),
            Iris = new(0xFF4A3426), Shadow = new(0xFF8E3A3A), Mark = Mark.Blossom,
        },
        TownFace.Maid => new()
        {
            IsWoman = true, Jaw = 0.05f, Nose = -1, NoseWidth = 0.05f, Cheeks = 2, Slant = 1, Openness = 14.6f, Brow = 4.2f, Frown = -2,
            Arch = 4, Smile = 2.6f, MouthWidth = 0.05f,
            Tan = 0.08f, Lips = new(0xFFD47A68), Iris = new(0xFF6E5030), Hair = new(0xFF4A3020),
        },
        _ => throw new ArgumentOutOfRangeException(nameof(face)),
    };
}
