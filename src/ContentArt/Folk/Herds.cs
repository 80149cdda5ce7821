/*
 * Makes two grazing animals for each land and puts a model, a grazing clip and a watching clip of
 * both into that land's bundle. The table of herds pairs each bundle with two breeds, which small
 * helpers derive from a few base breeds by changing coat and size. Make first builds each distinct
 * pair of breed and pace once, in parallel, then hands the shared results out land by land. Grazer
 * does the building and picks the finish of the skin: glowing, roughened or plain.
 */
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The animals that graze beside the roads of open country, in a coat of its own in each land: the assets "Grazer 1" and "Grazer 2", which the clips
/// "Watcher" let look up. The lands themselves say where they stand.
/// </summary>
public sealed class Herds : Recipe
{
    static readonly Breed stag = Breeds.Stag with { Height = 1.42f, Chest = 0.35f, Neck = 0.52f, NeckRise = 62, NeckEnd = 0.070f,
        Limb = 0.76f, Head = 0.33f, Long = 0.70f, Face = Breeds.Stag.Face with { Bow = 36 }, Ear = new(0.50f, 0.22f, 58, 16),
        Coat = Breeds.Stag.Coat with { Back = Hex("55402F"), Side = Hex("8A6C50"), Belly = Hex("DCCDB6"),
            Feet = Hex("473629"), Mark = Hex("CDB898") } },
        horse = Breeds.Horse with { Height = 1.5f };

    /// <summary>
    /// Static fields are set in the order they are written, and the table of herds reads these
    /// colours and the snowy coat through its helpers, so they must stay above it. The first colour
    /// also marks a spirit, see Grazer.
    /// </summary>
    static readonly Color light = Hex("F4FFFF"), pale = Hex("E0FFFF"), deep = Hex("2C48A8");

    static readonly Coat snow = Breeds.Stag.Coat with
        { Back = Hex("B9C2CE"), Side = Hex("DDE4EC"), Belly = Hex("FFFFFF"), Feet = Hex("8A94A4"), Hair = Hex("F4F8FC"),
            Tip = Hex("FFFFFF"), Mark = Hex("FFFFFF") };

    /// <summary>
    /// Rows may repeat a breed freely, since Make builds equal ones once. Both breeds of a row come
    /// from the same base breed.
    /// </summary>
    static readonly (string Bundle, Breed First, Breed Second)[] herds =
    [
        ("z008", stag, Doe(stag)), ("z020", stag, Doe(stag)), ("z025", stag, Doe(stag)),
        ("z017", stag with { Coat = snow }, Doe(stag with { Coat = snow })),
        ("z028", stag with { Coat = snow }, Doe(stag with { Coat = snow })), ("z029", Shining(stag), Doe(Shining(stag))),
        ("z018", Shining(stag), Doe(Shining(stag))), ("z030", stag, Doe(stag)), ("z031", Dark(stag), Doe(Dark(stag))),
        ("z019", Dark(stag), Doe(Dark(stag))), ("z032", Dark(stag), Doe(Dark(stag))), ("z033", Dark(stag), Doe(Dark(stag))),
        ("z026", Dark(stag), Doe(Dark(stag))),
        ("z027", horse, horse with { Coat = Horsehair("3A2A24", "5A4034", "1F1917") }),
        ("z009", Breeds.Fox with { Height = 0.62f }, Breeds.Fox with { Height = 0.5f }),
        ("z010", horse, horse with { Coat = Horsehair("A08468", "C8B094", "4A3A2E") }),
        ("z034", horse, horse with { Coat = Horsehair("A08468", "C8B094", "4A3A2E") }),
        ("z022", horse with { Coat = Horsehair("B07A48", "D2A06A", "F0E0C0") }, horse with { Coat = Horsehair("5A2E1C", "7A4428", "1F1917") }),
        ("z021", horse with { Coat = Horsehair("26242C", "3A3844", "B8A8C8") }, horse with { Coat = Horsehair("8C8698", "B4AEBE", "E8E4F0") }),
    ];

    /// <summary>
    /// Takes the size from the breed it is given, so it goes outermost: a shining stag is 1.42 *
    /// 1.16 = 1.65 high, and its doe 1.65 * 0.86 = 1.42.
    /// </summary>
    static Breed Doe(Breed breed) => breed with { Growth = Growth.None, Height = breed.Height * 0.86f };

    /// <summary>
    /// The Mark set here is what Grazer later recognises a spirit by; with another colour the deer
    /// would be roughened like a wild one.
    /// </summary>
    static Breed Shining(Breed breed) => breed with
    {
        Height = 1.16f * breed.Height, Crown = 1.75f,
        Coat = breed.Coat with
        {
            Marks = Marks.None, Back = Hex("E4F8FF"), Side = Hex("B4DCFF"), Belly = Hex("88B8FF"), Feet = Hex("5C88E0"), Hair = Hex("E4FFFA"),
            Tip = Hex("FFFFFF"), Mark = light, Claw = Hex("B8FFF0"), Horn = Hex("9CE8FF"), HornTip = Hex("FFFFFF"),
            Nose = Hex("3C4A90"), Eye = Hex("20285C"),
        },
    };

    /// <summary>Lets a spirit deer shine: moonlight on its back, dark below, and antlers of light.</summary>
    static MeshSketch Shine(MeshSketch spirit, float shoulder) => spirit.Paint(corner =>
        {
            // The light is painted in, as the surface is unlit. A face that looks up gets 0.16 +
            // 0.70 = 0.86, one that looks sideways 0.50, and one that looks down is clamped to 0.
            var lit = Math.Clamp(0.16f + 0.70f * corner.Normal.Y + 0.34f * MathF.Abs(corner.Normal.X), 0, 1);
            // Height alone tells antlers from the body: the blend starts at 1.45 times the breed's
            // height and is complete at 1.75 times.
            var isAntler = Ease.Step(1.45f, 1.75f, corner.Position.Y / shoulder);
            return Color.Lerp(corner.Color * Color.Lerp(deep, pale, lit), light, isAntler).WithAlpha(1);
        })
        .Cover(HidePainter.SurfaceOf(Hide.Sleek) with { Name = "Spirit", Shader = "Unlit" });

    /// <summary>Makes the coat of a wild deer uneven, as rain and thorns do.</summary>
    static MeshSketch Roughen(MeshSketch deer) => deer.Paint(static corner =>
    {
        var (at, color) = (corner.Position, corner.Color);
        // Mixing x into the coordinates keeps the two flanks from getting the same blotches. This
        // local hides the colour of the same name.
        var light = 1 + 0.26f * coat.Cloud(at.Z * 5 + at.X * 3, at.Y * 6, 3) + 0.12f * coat.At(at.Z * 21, at.Y * 17 + at.X * 15);
        // Only middling opacities are evened out: 0.5 becomes 0.77, while 0.2 and 0.95 stay as
        // they are.
        return new(color.R * light, color.G * light, color.B * light, color.A is > 0.3f and < 0.9f ? Matt : color.A);
    });

    /// <summary>
    /// Read from several threads at once, since Make runs Grazer in parallel.
    /// </summary>
    static readonly Noise coat = new(31);

    /// <summary>The opacity of colours that hardly gleam.</summary>
    const float Matt = 0.77f;

    static Breed Dark(Breed breed) =>
        breed with { Coat = breed.Coat with
            { Back = Hex("2C2828"), Side = Hex("4A4240"), Belly = Hex("8C7464"), Feet = Hex("1E1A1A"), Hair = Hex("6A5A52"),
                Tip = Hex("C86A3C"), Mark = Hex("C87848") } };

    /// <summary>
    /// The belly takes the colour of the sides, and the tips that of the mane; all else stays as in
    /// the base horse.
    /// </summary>
    static Coat Horsehair(string back, string side, string mane) =>
        Breeds.Horse.Coat with { Back = Hex(back), Side = Hex(side), Belly = Hex(side), Hair = Hex(mane), Tip = Hex(mane) };

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        // Several lands share a breed. No two of a herd keep step.
        var grazers = herds.SelectMany(static herd => new[] { (Breed: herd.First, Pace: 1f), (Breed: herd.Second, Pace: 1.27f) }).Distinct()
            .AsParallel().ToDictionary(static one => one, static one => Grazer(one.Breed, one.Pace));
        // The paces must equal those used above to the last digit, since they are part of the key;
        // a mismatch would throw here.
        foreach (var (bundle, first, second) in herds)
        {
            foreach (var (i, (model, graze, watch)) in new[] { grazers[(first, 1)], grazers[(second, 1.27f)] }.Index())
            {
                output.Add(bundle, $"Grazer {i + 1}.prefab.glb", model);
                output.Add(bundle, $"Grazer {i + 1}.anim.glb", graze);
                output.Add(bundle, $"Watcher {i + 1}.anim.glb", watch);
            }
            // Called once for each land, with the first breed only.
            HidePainter.Add(output, bundle, first);
        }
    }

    /// <summary>
    /// The pace slows only the clips; the model does not depend on it.
    /// </summary>
    static (byte[] Model, byte[] Graze, byte[] Watch) Grazer(Breed breed, float pace)
    {
        var beast = new Beast(breed);
        var isSpirit = breed.Coat.Mark == light;
        var model = beast.Model(isSpirit ? 2400 : 1500);
        var (acts, drawer) = (new BeastActs(beast), new BeastDrawer(beast));
        // The spirit finish is chosen first, horses stay as modelled, and all others, foxes too,
        // are roughened.
        return (beast.File(isSpirit ? Shine(model, breed.Height) : beast.IsHorse ? model : Roughen(model)),
            drawer.Draw("Graze", acts.Graze.Slower(pace)), drawer.Draw("Watch", acts.Watch.Slower(pace)));
    }
}
