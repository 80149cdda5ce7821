/*
 * Describes townspeople as data and turns each into a model file and motion clips. Settle writes a
 * land's shared picture, then takes Model and Motions of each person. Models picks dyes and robe
 * with DyesIn and RobeIn, has Dressed put together head, clothes, hair or hat and tool, lets a
 * Form finish and recolour the mesh, and has FileOf write it with bones and attributes. The tool
 * makers build for the grown Figure, and Dressed reshapes the whole for a child. Sketch calls such
 * as Add, Cover and Line change the sketch itself, so their order matters.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Folk;

/// <summary>Somebody who works in a town: clothes for the trade, a tool, and the motion that goes with it.</summary>
/// <param name="Hat">The number of a <see cref="People.Hat"/>; 0 shows the hair.</param>
sealed partial record Villager(string Name, Figure Figure, int Face, int Hair, int Hat, Robe Robe, Legwear Legwear,
    Func<Villager, Dyes, MeshSketch>? Tool, Motion Act)
{
    /// <summary>The size in which the game shows the model, against somebody grown up. Children are below 0.8.</summary>
    public float Size { get; init; } = 1;

    /// <summary>
    /// Size alone decides this, with 0.8 itself counting as grown up. It picks the body for motions
    /// and bones, the shaping at the end of Dressed, the robes of a girl's Neighbour, and whether
    /// the forge may change the cut.
    /// </summary>
    bool IsChild => Size < 0.8f;

    /// <summary>The body whose motions are made: clothes are cut for grown people, and shortened with it.</summary>
    public Figure Build => IsChild ? Child.Of(Figure) : Figure;

    /// <summary>How he greets the player out of his own motion. Whoever has no hand free for it only glances.</summary>
    public Func<Motion, Motion>? Greets { get; init; }

    /// <summary>Whether he keeps his eyes on his work when the player comes by.</summary>
    public bool IsAbsorbed { get; init; }

    /// <summary>Whether the skirt has to fall over bent knees.</summary>
    public bool IsSeated { get; init; }

    /// <summary>The dyes of the clothes, if they are not those of the people.</summary>
    public Dyes? Colors { get; init; }

    /// <summary>What becomes of each people's colours on clothes that are worn in the field.</summary>
    public Func<Dyes, Dyes>? Fades { get; init; }

    /// <summary>Dyes for crowds, in which each people's own colour would be lost.</summary>
    static readonly Dyes
        rose = new(Dyes.Hex("B5697C"), Dyes.Hex("7A3E54"), Dyes.Hex("DDE6F0"), Dyes.Hex("E6BC62")),
        amber = new(Dyes.Hex("BE8A48"), Dyes.Hex("7C4E32"), Dyes.Hex("F1EFDF"), Dyes.Hex("5F8C84")),
        leaf = new(Dyes.Hex("71886A"), Dyes.Hex("3E5446"), Dyes.Hex("D3DFBE"), Dyes.Hex("D99A4A")),
        plum = new(Dyes.Hex("766487"), Dyes.Hex("483C58"), Dyes.Hex("DDD0E4"), Dyes.Hex("E0A85A")),
        teal = new(Dyes.Hex("4C8288"), Dyes.Hex("2B505A"), Dyes.Hex("CDE4DC"), Dyes.Hex("E89A6A")),
        scarlet = new(Dyes.Hex("C8412E"), Dyes.Hex("7E2626"), Dyes.Hex("F5EFE2"), Dyes.Hex("EDB64A")),
        clay = new(Dyes.Hex("C97A70"), Dyes.Hex("7A4258"), Dyes.Hex("F6E4D6"), Dyes.Hex("D9B06A")),
        meadow = new(Dyes.Hex("7FAE9A"), Dyes.Hex("C06A4E"), Dyes.Hex("FBF0DC"), Dyes.Hex("E3B45E")),
        golden = new(Dyes.Hex("F0A92E"), Dyes.Hex("B0601E"), Dyes.Hex("FFF0C8"), Dyes.Hex("E2402C"));

    /// <summary>
    /// The dyes that replace those of crowds in two other towns: glowing at the harbour, where lanterns light them; ember, leather and soot before
    /// the great forge. The troupes of the feasts look the same everywhere.
    /// </summary>
    static readonly Dictionary<Dyes, (Dyes Harbour, Dyes Forge)> abroad = new()
    {
        [rose] = (Dyed("D4568A", "6E2A62", "F8D6E4", "F2C05A"), Dyed("C2452C", "56241E", "F0CFA0", "E8A23C")),
        [amber] = (Dyed("E88E62", "7A3A70", "FBE4CC", "58BCB4"), Dyed("DE8426", "5E3018", "F4DDB0", "7E2E22")),
        [leaf] = (Dyed("3FAE9C", "1E5068", "D4F4E6", "F29CB0"), Dyed("B08A44", "5A3E28", "F0DCAC", "E0622A")),
        [plum] = (Dyed("9158C2", "4A2C80", "E9D4FA", "F6C060"), Dyed("74605C", "403636", "E6D0B0", "F47A2C")),
        [teal] = (Dyed("2C9CB4", "24467E", "CDEFF6", "F48C96"), Dyed("B8623A", "4A3A3C", "ECDCBE", "F6B048")),
        [clay] = (Dyed("E58CA4", "80387A", "FDE8E2", "EFC068"), Dyed("B25A38", "4C2620", "F2DABA", "ECB44C")),
        [meadow] = (Dyed("64C0BC", "A4488E", "F4F4E4", "F0BC5C"), Dyed("D09A48", "8A3624", "F8E8C6", "E06A2C")),
    };

    static Dyes Dyed(string main, string deep, string light, string accent) => new(Dyes.Hex(main), Dyes.Hex(deep), Dyes.Hex(light), Dyes.Hex(accent));

    /// <summary>The dyes of people whose trade has no clothes of its own.</summary>
    static readonly Dyes[] everyday = [rose, amber, leaf, plum, teal, clay, meadow];

    /// <summary>The name of the asset with his motion.</summary>
    public string Plays { get; init; } = Name;

    /// <summary>
    /// Somebody with the same trade but another face, other hair and other clothes. Null for those who are dressed for a feast or carry the colours
    /// of the people.
    /// </summary>
    public Villager? Neighbour
    {
        get
        {
            // IndexOf gives -1 for null Colors as well as for dyes outside the everyday list, such
            // as scarlet and golden, and both end here with null.
            if (Array.IndexOf(everyday, Colors) is var dyes && dyes < 0) return null;
            // Girls share the women's hair but take their robes from the children's list. The
            // men's lists are used whatever the size.
            var (hairs, robes) = Figure.IsWoman ? (womensHair, IsChild ? ChildrensRobes : WomensRobes) : (mensHair, MensRobes);
            // The copy takes over what is not named here, Plays among it, so the neighbour asks
            // for the clips of the original. The dyes move on by three of seven: teal, number 4,
            // becomes (4 + 3) % 7 = 0, rose. Faces go round 1, 2, 3. The shoulder piece is taken
            // off before the search, so that brocade with a mantle is found as brocade and leads
            // to the robe after it. A seated person keeps the robe.
            return this with
            {
                Name = Name + "'s neighbour", Colors = everyday[(dyes + 3) % everyday.Length], Face = Face % 3 + 1,
                Hair = Next(hairs, Hair), Robe = IsSeated ? Robe : Next(robes, Robe with { Shoulder = default }), Hat = 0,
            };

            // What is not in the list has index -1 and so gets entry 0: a man in the smock goes on
            // to brocade. The last entry is followed by the first.
            static T Next<T>(T[] all, T one) => all[(Array.IndexOf(all, one) + 1) % all.Length];
        }
    }

    /// <summary>
    /// Numbers of hair styles as Dressed uses them, counted from 1. Their order is the order in
    /// which Neighbour steps through them: a woman's 3 is followed by 5, and her 1 by 3.
    /// </summary>
    static readonly int[] womensHair = [3, 5, 4, 6, 1], mensHair = [4, 7, 2, 5, 6];

    /// <summary>
    /// The three robe lists are properties, not fields, because the robes are declared further
    /// down: static fields are set from top to bottom, so a field here would have read them before
    /// they had values.
    /// </summary>
    static Robe[] WomensRobes => [silk, smock with { Shoulder = Shoulder.Mantle }, brocade, gala, festive];

    static Robe[] ChildrensRobes => [tunic, frock];

    static Robe[] MensRobes => [brocade, coat, tunic with { Hem = 0.30f }, waistcoat];

    /// <summary>The dyes that he wears in a people's land.</summary>
    Dyes DyesIn(int tribe) =>
        Colors is null ? Fades?.Invoke(Dyes.Of(tribe)) ?? Dyes.Of(tribe) : !abroad.TryGetValue(Colors, out var other) ? Colors : tribe switch
    {
        2 => other.Harbour,
        3 => other.Forge,
        _ => Colors,
    };

    /// <summary>The cut that he wears in a people's land: before the forge clothes are short, of leather and fur.</summary>
    Robe RobeIn(int tribe) => tribe == 3 && Colors is not null && abroad.ContainsKey(Colors) && !IsChild ? Robe.Of(tribe) : Robe;

    /// <summary>
    /// The cuts name dyes by their role, and Make turns the names into colours only when somebody
    /// is dressed, so one cut serves each people. Frock is made from silk and smock from waistcoat,
    /// so each must stay below the robe it copies.
    /// </summary>
    static readonly Robe
        plain = new(0, Hemp, White, Tribe, Deep, Hemp, Sleeve.Wrapped, 0.74f),
        bare = new(0, Hemp, Hemp, Deep, Leather, Hemp, Sleeve.None, 0.90f),
        dark = new(0, Tribe, White, Deep, Hemp, Deep, Sleeve.Wrapped, 0.66f),
        wide = new(0, White, Light, Accent, Tribe, Tribe, Sleeve.Wide, 0.26f),
        festive = new(0, Tribe, Light, White, Deep, Accent, Sleeve.Wide, 0.26f),
        apron = new(0, Tribe, White, Deep, Deep, Tribe, Sleeve.Wrapped, 0.40f, Over: Over.Apron, Second: White),
        silk = new(0, Light, White, Accent, Tribe, Accent, Sleeve.Wide, 0.10f, Pattern.Brocade, Over: Over.Coat | Over.Bands, Second: Tribe),
        brocade = new(0, Tribe, White, Accent, Deep, Accent, Sleeve.Straight, 0.12f, Pattern.Brocade, Over: Over.Apron, Second: Deep),
        waistcoat = new(0, Light, White, Deep, Deep, Accent, Sleeve.Wrapped, 0.50f, Chest: Chest.Vest, Over: Over.Apron, Second: Tribe),
        gala = new(0, White, Light, Tribe, Deep, Accent, Sleeve.Straight, 0.085f, Pattern.Brocade, Over: Over.Apron | Over.Bands | Over.Jerkin,
            Second: Tribe),
        tunic = new(0, Light, White, Deep, Leather, Accent, Sleeve.Wrapped, 0.56f, Over: Over.Jerkin, Second: Tribe),
        frock = silk with { Hem = 0.22f, Sleeve = Sleeve.Straight, Over = Over.Apron | Over.Jerkin },
        smock = waistcoat with { Hem = 0.12f, Chest = Chest.Plain, Over = Over.Apron | Over.Jerkin },
        coat = new(0, Light, White, White, Leather, Accent, Sleeve.Straight, 0.22f, Pattern.Brocade, Over: Over.Coat | Over.Jerkin, Second: Tribe),
        troupe = new(0, Tribe, White, Gold, Gold, Gold, Sleeve.Wrapped, 0.62f, Pattern.Brocade, Over: Over.Apron, Second: Light),
        strong = new(0, Tribe, White, Red, Red, Red, Sleeve.None, 0.70f, Over: Over.Apron, Second: Deep);

    static readonly Legwear
        sandals = new(0, Hemp, 1.2f, Footwear.Sandals, Straw, Straw), wraps = new(0, Deep, 1.3f, Footwear.Wraps, Black, Leather),
        shoes = new(0, Light, 1.1f, Footwear.Shoes, Black, White), boots = new(0, Deep, 1.2f, Footwear.Boots, Black, Leather);

    /// <summary>
    /// The dyes, robes and legwear have to be set before this list is built, so it must stay below
    /// them. Name is the key to a person: it names the model and the clip, so no two in a bundle
    /// may share it, and Vagabonds finds its people by these exact texts, so somebody renamed drops
    /// out there without an error. A child's Size is Child.Size, often times a factor, and the
    /// product has to stay under 0.8 or IsChild turns false.
    /// </summary>
    public static readonly Villager[] All =
    [
        new("Sweeper", Figure.Woman, 2, 3, 0, smock, shoes, Broom, Trades.Sweep) { Colors = teal, Greets = Trades.WaveLeft },
        new("Hammerer", Figure.Man, 2, 5, 2, bare, wraps, Hammer, Trades.Hammer),
        new("Tea drinker", Figure.Man, 3, 7, 3, brocade, shoes, Cup, Trades.DrinkTea) { Greets = Trades.Toast },
        new("Teller", Figure.Woman, 3, 4, 0, brocade, shoes, null, Trades.Tell) { Colors = leaf, IsSeated = true, Greets = Trades.WaveTo },
        new("Talker", Figure.Man, 1, 2, 3, brocade, shoes, Fan, Trades.Talk) { Colors = teal, Greets = Trades.WaveLeft },
        new("Hawker", Figure.Woman, 1, 6, 1, smock, shoes, null, Trades.Hawk) { Colors = amber, Greets = Trades.ShowGoods },
        new("Pupil", Figure.Man, 1, 4, 0, plain, wraps, WoodenSword, Trades.Practise(1)),
        new("Elder pupil", Figure.Woman, 2, 5, 0, dark, wraps, WoodenSword, Trades.Practise(3)),
        new("Porter", Figure.Man, 2, 1, 1, bare, sandals, Yoke, Trades.Carry(new Puppet(Figure.Man).Stride)),
        new("Cook", Figure.Man, 3, 5, 2, apron, wraps, Bowl, Trades.Cook) { Colors = rose },
        new("Guest", Figure.Woman, 1, 5, 0, silk, shoes, Bowl, Trades.Dine) { Colors = meadow },
        new("Lady", Figure.Woman, 2, 4, 0, silk, shoes, Parasol, Trades.Promenade(new Puppet(Figure.Woman).Stride)) { Colors = rose },
        new("Gardener", Figure.Woman, 3, 3, 1, smock, sandals, Pannier, Trades.Haul(new Puppet(Figure.Woman).Stride)) { Colors = leaf },
        new("Confectioner", Figure.Man, 1, 5, 2, apron, wraps, Sweets, Trades.Promenade(new Puppet(Figure.Man).Stride)) { Colors = amber },
        new("Boy", Figure.Woman, 1, 3, 0, tunic, wraps, Pinwheel, Trades.Romp(Child.Of(Figure.Woman))) { Size = Child.Size },
        new("Girl", Figure.Woman, 1, 6, 0, frock, shoes, Pinwheel, Trades.Romp(Child.Of(Figure.Woman))) { Size = Child.Size * 1.04f,
            Colors = rose },
        new("Lantern bearer", Figure.Woman, 3, 5, 0, silk, shoes, Lantern, Trades.Light(new Puppet(Figure.Woman).Stride)) { Colors = plum },
        new("Lantern page", Figure.Man, 2, 4, 0, waistcoat, wraps, Lantern, Trades.Light(new Puppet(Figure.Man).Stride))
            { Colors = teal, Size = 1.05f },
        new("Lantern maid", Figure.Woman, 1, 3, 0, smock, shoes, Lantern, Trades.Light(new Puppet(Figure.Woman).Stride))
            { Colors = amber, Size = 0.93f },
        new("Musician", Figure.Woman, 2, 5, 0, silk, shoes, Zither, Trades.PlayZither) { Colors = plum },
        new("Flutist", Figure.Woman, 3, 4, 0, silk, shoes, Flute, Trades.Flute) { Colors = teal, IsAbsorbed = true },
        new("Dancer", Figure.Woman, 1, 6, 0, silk, shoes, Fan, Trades.Dance) { Colors = scarlet },
        new("Listener", Figure.Woman, 1, 3, 0, tunic, wraps, null, Trades.Listen) { Size = Child.Size, Colors = leaf, Greets = Trades.WaveTo },
        new("Small listener", Figure.Woman, 1, 6, 0, frock, shoes, null, Trades.Listen)
            { Size = Child.Size * 0.9f, Colors = amber, Greets = Trades.WaveTo },
        new("Player", Figure.Man, 3, 7, 3, silk, shoes, null, Trades.PlayGame(0)) { Colors = leaf },
        new("Other player", Figure.Man, 2, 5, 1, brocade, wraps, null, Trades.PlayGame(110)) { Colors = amber },
        new("Onlooker", Figure.Man, 1, 4, 1, tunic, boots, null, Trades.Laugh) { Colors = plum, Greets = Trades.Salute },
        new("Greeter", Figure.Woman, 2, 3, 0, festive with { Shoulder = Shoulder.CloudCollar }, shoes, null, Trades.Welcome)
            { Colors = amber, Greets = Trades.Salute },
        new("Drummer", Figure.Man, 2, 4, 2, troupe, wraps, Drumsticks, Trades.Drum) { Colors = scarlet },
        new("Dragon dancer", Figure.Man, 1, 4, 2, troupe, wraps, Pole, Trades.HoldUp(new Puppet(Figure.Man).Stride)),
        new("Strong dancer", Figure.Man, 3, 6, 0, strong, wraps, Pole, Trades.HoldUp(new Puppet(Figure.Man).Stride))
            { Colors = golden, Size = 1.07f },
        new("Quick dancer", Figure.Woman, 3, 3, 0, troupe, wraps, Pole, Trades.HoldUp(new Puppet(Figure.Woman).Stride)) { Size = 0.98f },
        new("Old dancer", Figure.Man, 3, 7, 1, troupe, sandals, Pole, Trades.HoldUp(new Puppet(Figure.Man).Stride)) { Colors = golden, Size = 0.96f },
        new("Pearl dancer", Figure.Woman, 2, 5, 0, troupe, wraps, Pearl, Trades.HoldUp(new Puppet(Figure.Woman).Stride)) { Colors = scarlet },
        new("Red lion", Figure.Man, 1, 4, 0, troupe, wraps, DanceLion.Front, Trades.LeadLion)
            { Colors = scarlet, Size = DanceLion.Size },
        new("Red lion's back", Figure.Man, 2, 4, 0, troupe, wraps, DanceLion.Back, Trades.FollowLion) { Colors = scarlet,
            Size = DanceLion.Size },
        new("Golden lion", Figure.Man, 1, 4, 0, troupe, wraps, DanceLion.Front, Trades.LeadLion)
            { Colors = golden, Size = DanceLion.Size },
        new("Golden lion's back", Figure.Man, 2, 4, 0, troupe, wraps, DanceLion.Back, Trades.FollowLion) { Colors = golden,
            Size = DanceLion.Size },
        new("Cymbalist", Figure.Woman, 3, 5, 0, troupe, wraps, Cymbals, Trades.Clash) { Colors = scarlet },
        new("Ribbon dancer", Figure.Woman, 1, 6, 0, silk, shoes, Ribbons, Trades.WhirlRibbons) { Colors = scarlet },
        new("Standard bearer", Figure.Man, 1, 4, 2, troupe, wraps, Standard,
            Trades.Parade(new Puppet(Figure.Man).Stride)) { Colors = scarlet },
        new("Maid", Figure.Woman, 1, 4, 0, apron, shoes, Tray, Trades.Serve(new Puppet(Figure.Woman).Stride)) { Colors = rose },
        new("Giggler", Figure.Woman, 2, 6, 0, gala, shoes, null, Trades.Giggle) { Colors = rose, Greets = Trades.WaveTo },
        new("Whisperer", Figure.Woman, 3, 4, 0, silk, shoes, null, Trades.Whisper) { Colors = plum, Greets = Trades.TouchHeart },
        new("Gossip", Figure.Woman, 3, 1, 0, brocade with { Shoulder = Shoulder.CloudCollar }, shoes, null, Trades.Giggle)
            { Colors = teal, Size = 1.05f, Greets = Trades.WaveTo },
        new("Cheerer", Figure.Woman, 1, 3, 12, festive, shoes, null, Trades.Cheer) { Colors = amber, Size = 0.97f, Greets = Trades.Hop },
        new("Waver", Figure.Man, 2, 4, 0, coat, boots, null, Trades.Wave) { Colors = teal, Size = 1.04f, Greets = Trades.WaveTo },
        new("Small cheerer", Figure.Woman, 1, 3, 0, tunic, wraps, Pinwheel, Trades.Cheer)
            { Colors = scarlet, Size = Child.Size * 1.05f, Greets = Trades.Hop },
        new("Guide", Figure.Man, 3, 5, 3, brocade with { Shoulder = Shoulder.Mantle }, shoes, null, Trades.Point)
            { Colors = amber, Greets = Trades.Salute },
        new("Gazer", Figure.Woman, 1, 3, 0, smock with { Shoulder = Shoulder.Mantle }, shoes, null, Trades.Gaze)
            { Colors = leaf, Greets = Trades.WaveTo },
        new("Haggler", Figure.Man, 2, 7, 3, brocade, wraps, null, Trades.Haggle) { Colors = plum, Greets = Trades.Salute },
        new("Father", Figure.Man, 1, 4, 0, waistcoat, boots, null, Trades.Shoulder) { Colors = leaf },
        new("Hostess", Figure.Woman, 2, 4, 0, gala, shoes, null, Trades.Delight) { Colors = clay, IsAbsorbed = true },
        new("Flower girl", Figure.Woman, 1, 1, 0, frock, shoes, Posy, Trades.Offer) { Size = Child.Size * 1.06f, Colors = meadow, IsAbsorbed = true },
        new("Suitor", Figure.Man, 1, 2, 0, brocade with { Shoulder = Shoulder.Mantle }, boots, null, Trades.Court) { Colors = teal, Size = 1.05f,
            IsAbsorbed = true },
        new("Sweetheart", Figure.Woman, 1, 6, 0, gala, shoes, null, Trades.Cuddle) { Colors = clay, Size = 0.97f, IsAbsorbed = true },
        new("Reveller", Figure.Man, 3, 6, 0, tunic, boots, Jug, Trades.Reel) { Colors = amber, IsAbsorbed = true },
        new("Companion", Figure.Man, 2, 4, 2, smock with { Hem = 0.44f }, wraps, null, Trades.Prop) { Colors = teal, Size = 1.03f,
            IsAbsorbed = true },
        new("Tugging child", Figure.Woman, 1, 3, 0, tunic, wraps, null, Trades.Tug) { Size = Child.Size, Colors = scarlet, IsAbsorbed = true },
        new("Aunt", Figure.Woman, 2, 5, 0, brocade with { Shoulder = Shoulder.CloudCollar }, shoes, null, Trades.Follow) { Colors = rose,
            IsAbsorbed = true },
        new("Grandfather", Figure.Man, 3, 7, 3, wide, shoes, Stick, Trades.Grumble) { Colors = leaf, Size = 0.95f, Greets = Trades.WaveLeft },
        new("Gentleman", Figure.Man, 1, 7, 3, coat, boots, Fan, Trades.Amble(new Puppet(Figure.Man).Stride)) { Colors = teal, Size = 1.04f },
        new("Shopper", Figure.Woman, 2, 5, 1, smock with { Shoulder = Shoulder.Mantle }, shoes, Basket,
            Trades.Shop(new Puppet(Figure.Woman).Stride)) { Colors = meadow },
        new("Toddler", Figure.Woman, 1, 1, 0, frock, shoes, null, Trades.Toddle(Child.Of(Figure.Woman))) { Size = Child.Size * 0.92f,
            Colors = amber },
        new("Rider", Figure.Woman, 1, 6, 0, tunic with { Hem = 0.90f }, wraps, Pinwheel, Trades.RideShoulders)
            { Size = Child.Size * 0.9f, Colors = rose, Greets = Trades.WaveLeft },
        new("Sleeper", Figure.Man, 3, 5, 1, tunic, sandals, null, Trades.Doze) { Colors = amber, IsAbsorbed = true },
        new("Fruit seller", Figure.Woman, 3, 3, 1, smock, shoes, null, Trades.PraiseFruit) { Colors = leaf, Greets = Trades.ShowGoods },
        new("Chooser", Figure.Woman, 1, 4, 0, brocade, shoes, null, Trades.Choose) { Colors = plum, IsAbsorbed = true },
        new("Toper", Figure.Man, 3, 6, 2, tunic, boots, Jug, Trades.Sip) { Colors = clay, Size = 1.02f, Greets = Trades.Toast },
        new("Scholar", Figure.Man, 1, 2, 3, silk, shoes, Fan, Trades.Muse) { Colors = meadow, Size = 1.06f, Greets = Trades.Salute },
        new("Wayfarer", Figure.Man, 3, 5, 1, coat, wraps, Staff, Trades.Lean) { Colors = plum, Size = 1.03f, Greets = Trades.TouchHeart },
        new("Housewife", Figure.Woman, 3, 5, 0, smock with { Shoulder = Shoulder.Mantle }, shoes, Basket, Trades.Rest)
            { Colors = amber, Size = 0.96f, Greets = Trades.WaveLeft },
        new("Day labourer", Figure.Man, 2, 4, 2, tunic, sandals, Bundle, Trades.Halt) { Colors = leaf, Size = 1.06f, Greets = Trades.WaveLeft },
        new("Fine lady", Figure.Woman, 1, 6, 0, gala, shoes, Fan, Trades.Amble(new Puppet(Figure.Woman).Stride)) { Colors = clay },
        new("Sack bearer", Figure.Man, 1, 5, 0, bare, wraps, Load, Trades.Shoulders(new Puppet(Figure.Man).Stride)) { Size = 1.05f },
    ];

    /// <summary>Gives a land its people: how they look, and what they do.</summary>
    /// <param name="tribe">The people whose signs are sewn on silk. Dyes and cuts are those of travellers.</param>
    public static void Settle(ContentOutput output, string bundle, int tribe, IEnumerable<Villager> people)
    {
        // One picture serves the whole bundle, and painting it is the only use of this method's
        // tribe. A second call for the same bundle would add the same path again.
        output.Add(bundle, PeopleModels.Picture, FolkFaces.Paint(tribe));
        Parallel.ForEach(people, who =>
        {
            // Runs on several threads at once, so Add must bear concurrent calls, and the files
            // arrive in no fixed order. The fixed 1 keeps people in their own Colors and Robe in
            // each land, since DyesIn changes dyes only for 2 and 3 and RobeIn the cut only for 3.
            // Those without Colors wear the dyes of people 1, faded if Fades is set.
            output.Add(bundle, who.Name + ".prefab.glb", who.Model(tribe: 1));
            foreach (var (name, clip) in who.Motions()) output.Add(bundle, name + ".anim.glb", clip);
        });
    }

    /// <summary>The clips of his motion and of his greeting.</summary>
    public IEnumerable<(string Name, byte[] Clip)> Motions()
    {
        // The clip goes by Name, whereas models ask for Plays; the two are equal unless Plays was
        // set or a with expression carried it over to another name. It is drawn for Build, so a
        // child's clip fits the child's body.
        yield return (Name, new MotionDrawer(Build).Draw(Name, Moods.OfFolk(Act, Name)));
        if (Greets is not null) yield return (Greeting, new MotionDrawer(Build).Draw(Greeting, Moods.OfFolk(Greets(Act), Greeting)));
    }

    /// <summary>
    /// Built on Plays so that a copy under another name still points to the same greeting. Motions
    /// and FileOf must both use it: for the sweeper the clip is written as Sweeper greets.anim.glb
    /// and asked for as Sweeper greets.anim.
    /// </summary>
    string Greeting => Plays + " greets";

    /// <summary>Whether he sits, on a bench or on somebody's neck.</summary>
    bool StaysPut => Act.At(0) is var pose && (pose.Hips.Y < -0.2f || pose.LeftLeg.Foot.Y > 0.2f);

    /// <summary>The surface that marks the head, which must not be simplified. On clothes nobody sees a millimetre.</summary>
    static readonly Surface untouched = new("Untouched");

    public byte[] Model(int tribe) => Models([tribe]).Single().File;

    /// <summary>The person as several peoples know him: dressed in the colours of each, and in its cut if that has one.</summary>
    public IEnumerable<(int Tribe, byte[] File)> Models(IEnumerable<int> tribes)
    {
        Form? form = null;
        var files = new Dictionary<(Dyes, Robe), byte[]>();                        // troupes look the same everywhere
        foreach (var tribe in tribes)
        {
            // The key is what is really worn. Scarlet is not in abroad, so peoples 1, 2 and 3 lead
            // to one file, handed out three times. Teal gives three keys: its own dyes, the
            // harbour's, and the forge's, the last with another robe for a grown wearer.
            if (!files.TryGetValue((DyesIn(tribe), RobeIn(tribe)), out var file))
            {
                var body = Dressed(tribe);
                // The left side is null when there is no form yet, or when the form at hand does
                // not serve this body. Then a new form is made of the body itself, with Finish as
                // its treatment, and replaces the old one; the exclamation mark asserts that a
                // form takes the body it was made of.
                if (form?.Dyed(body) is not { } mesh) mesh = (form = new(body, Finish)).Dyed(body)!;
                files[(DyesIn(tribe), RobeIn(tribe))] = file = FileOf(mesh, DyesIn(tribe));
            }
            yield return (tribe, file);
        }

        static MeshSketch Finish(MeshSketch body)
        {
            body.Shade();
            // The head, known by its surface, passes by Coarse, and only the rest goes through it,
            // with 1 mm as the measure. Cover comes after the split because it wipes out the mark,
            // which has no picture and must not reach the file.
            return body.Where(static surface => surface == untouched).Add(body.Where(static surface => surface != untouched).Coarse(0.0010f))
                .Cover(PeopleModels.surface).Simplify();
        }
    }

    MeshSketch Dressed(int tribe)
    {
        // Everything is cut for the grown Figure, for children too; the last step reshapes it. The
        // dyes follow the people, but the face is looked up for people 1 whatever the argument.
        var (tailor, head, dyes, shape) = (new Tailor(Figure), new Head(Figure), DyesIn(tribe),
            FolkFaces.Fitted(FaceLook.Of(1, Figure.IsWoman, Face)));
        var face = FolkFaces.Of(shape);
        var skin = FolkFaces.Skin(face);
        var body = head.Bare(shape, face, skin);
        // The mark must be set now, while the body holds only the bare head and its beard: clothes
        // added later get the ordinary surface and may be coarsened. The colours are indexed from
        // 0 and Hair counts from 1, so Hair must be at least 1 even under a hat.
        body.Add(head.Beard(body, shape, People.Hair.Colors(head.Tribe)[Hair - 1])).Cover(untouched);
        var worn = RobeIn(tribe).Make(tailor, dyes, skin).Add(Legwear.Make(tailor, dyes, skin));
        // With a hat, both the hair that still shows and the hat follow the Hat number; Hair then
        // matters only for the beard's colour.
        if (Hat == 0) worn.Add(new Hair(Figure, head) { IsHumble = true }.Make(Hair, dyes));
        else worn.Add(new Hat(Figure, head).Hair(Hat, dyes)).Add(new Hat(Figure, head).Make(Hat, dyes));
        if (Tool is not null) worn.Add(Tool(this, dyes));
        body.Add(worn.Cover(PeopleModels.surface));
        // Has to be last: it reshapes what is in the mesh by now, tool and hat included, from the
        // grown body to the child's.
        if (IsChild) Child.Shape(body, Figure, head);
        return body;
    }

    byte[] FileOf(MeshSketch mesh, Dyes dyes)
    {
        // The mesh was bound to bones of Figure.Rig, but for a child the bones written are those
        // of the child's build, so the two rigs have to number their bones alike.
        var bones = Build.Rig.Build();
        var root = new ModelNode(Name).Add([bones[0]]);
        // With lists the components, and the other keys join a component's name to one of its
        // properties. Attention is left out for the absorbed, and so are its settings below.
        // Somebody who is not absorbed but has no Greets keeps Attention without a greeting.
        root.Attributes["With"] = IsAbsorbed ? "ClipPlayer" : "ClipPlayer Attention";
        root.Attributes["ClipPlayer.Clips"] = Plays + ".anim";                     // this clip plays if a land's layout names none
        root.Attributes["ClipPlayer.PlaysWhenShown"] = root.Attributes["ClipPlayer.PosesOnlyWhenSeen"] = "True";
        if (Greets is not null && !IsAbsorbed)
        {
            root.Attributes["Attention.Greeting"] = Greeting + ".anim";
            // StaysPut judges only the pose at time 0: hips lower than -0.2, or a left foot higher
            // than 0.2, count as sitting.
            root.Attributes["Attention.StaysPut"] = StaysPut.ToString();
        }
        // Delegates made from the same static method are equal, so this finds each villager whose
        // Tool is Lantern itself. A lambda around Lantern would not match, and the lantern would
        // lack its paper.
        if (Tool == Lantern) root.Add("Flame", Globe(dyes), bones);
        return GltfFile.Write(root.Add("Mesh", mesh, bones));
    }

    /// <summary>Moves a tool that stands upright around the fist to the right hand at rest.</summary>
    public MeshSketch InHand(MeshSketch tool) =>
        tool.Transform(new Weapon(Figure, tribe: 1, kind: 1).InHand("R")).Bind(Figure.Rig["R Weapon"]);

    /// <summary>A zither across the knees of somebody who sits on the ground.</summary>
    static MeshSketch Zither(Villager who, Dyes dyes)
    {
        const float Half = 0.62f;
        var zither = MeshSketch.Loft([Cut(-Half, 0.8f), Cut(-Half * 0.8f, 1), Cut(Half * 0.8f, 1), Cut(Half, 0.8f)]).Smooth(30)
            .Wear(Pattern.Wood, dyes[Wood]);
        // The five strings lie 0.032 apart around the middle. Each is 2 * 0.62 - 0.14 = 1.10 long
        // and so ends at 0.55, on the bridges, which stand at 0.9 * 0.62 = 0.558 and are 0.03
        // wide.
        for (var thread = 0; thread < 5; thread++)
            zither.Add(MeshSketch.Box(2 * Half - 0.14f, 0.004f, 0.005f).Move(0, 0.052f, (thread - 2) * 0.032f).Wear(Pattern.Plain, dyes[White]));
        foreach (var x in new[] { -0.9f, 0.9f })
            zither.Add(MeshSketch.Box(0.03f, 0.025f, 0.2f).Move(x * Half, 0.045f, 0).Wear(Pattern.Plain, dyes.Accent));
        return zither.Move(who.Figure.Rig.Joint("Pelvis") + new Vector3(0, 0.17f, 0.36f)).Bind(who.Figure.Rig["Pelvis"]);

        // The profile runs from the lower back edge over the top to the lower front edge. Its
        // middle point is 11 mm higher than the two beside it, which arches the top under the
        // strings.
        static Vector3[] Cut(float x, float wide) =>
            [new(x, -0.03f, -0.11f * wide), new(x, 0.035f, -0.11f * wide), new(x, 0.046f, 0), new(x, 0.035f, 0.11f * wide),
                new(x, -0.03f, 0.11f * wide)];
    }

    /// <summary>
    /// Tools for InHand are modelled upright with the fist at y = 0, and a lathe's points are
    /// radius and height. The stick reaches from -0.80 to 0.40 and the bristles end at -0.70, so
    /// the two overlap by 10 cm and no gap shows.
    /// </summary>
    static MeshSketch Broom(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Cylinder(0.014f, 1.2f, 6).Move(0, -0.80f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Lathe([new(0.13f, -1.16f), new(0.09f, -0.95f), new(0.03f, -0.74f), new(0.014f, -0.70f)], 8)
                .Wear(Pattern.Straw, dyes[Straw])));

    static MeshSketch Hammer(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Cylinder(0.015f, 0.48f, 6).Move(0, -0.10f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Box(0.08f, 0.075f, 0.17f, 0.012f).Move(0, 0.36f, 0.01f).Wear(Pattern.Metal, dyes[Iron])));

    /// <summary>
    /// The last point turns inwards and 2 mm down, which gives the rim a visible thickness. The
    /// bowl, the pannier and the yoke's baskets end with the same kind of turn.
    /// </summary>
    static MeshSketch Cup(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Lathe([new(0.022f, -0.01f), new(0.036f, 0.04f), new(0.030f, 0.038f)], 8).Move(0, 0.03f, 0)
            .Wear(Pattern.Plain, dyes[White]));

    /// <summary>
    /// The filling is a disc of radius 0.074 at height 0.056, where the wall is about 0.078 wide,
    /// so it stays inside the bowl and below the rim at 0.070. The closing Move shifts bowl and
    /// filling together.
    /// </summary>
    static MeshSketch Bowl(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Lathe([new(0.034f, 0), new(0.074f, 0.045f), new(0.084f, 0.070f), new(0.076f, 0.068f)], 10).Wear(Pattern.Plain, Dyes.Hex("3F78A8"))
            .Add(MeshSketch.Cylinder(0.074f, 0.008f, 10).Move(0, 0.056f, 0).Wear(Pattern.Plain, Dyes.Hex("F3E2B4"))).Move(0.02f, 0.03f, 0.04f));

    /// <summary>A gourd full of wine.</summary>
    static MeshSketch Jug(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Lathe([new(0.02f, -0.24f), new(0.095f, -0.19f), new(0.100f, -0.11f), new(0.035f, -0.03f), new(0.058f, 0.045f),
            new(0.022f, 0.100f), new(0.024f, 0.150f)], 9).Smooth(70)
            .Wear(Pattern.Plain, Dyes.Hex("B8742E")).Add(MeshSketch.Cylinder(0.048f, 0.030f, 8).Move(0, -0.045f, 0).Wear(Pattern.Weave, dyes[Red])));

    /// <summary>A staff with a knob, as high as the hands that rest on it.</summary>
    static MeshSketch Stick(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Tube([new(0, -0.82f, 0), new(0.012f, -0.4f, 0), new(0, 0.12f, 0)], static _ => new(0.020f), 6).Wear(Pattern.Wood, dyes[Straw])
            .Add(MeshSketch.Sphere(0.042f, 7, 5).Move(0, 0.14f, 0).Wear(Pattern.Wood, dyes[Leather])));

    /// <summary>A traveller's staff, as high as his chin.</summary>
    static MeshSketch Staff(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Tube([new(0, -1.10f, 0), new(0.014f, -0.4f, 0), new(-0.008f, 0.2f, 0), new(0.010f, 0.52f, 0)], static _ => new(0.019f), 6)
            .Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Lathe([new(0.012f, 0.16f), new(0.062f, 0.20f), new(0.058f, 0.27f), new(0.026f, 0.32f), new(0.036f, 0.37f),
                new(0.010f, 0.41f)], 8).Smooth(70).Move(0.055f, 0, 0).Wear(Pattern.Plain, Dyes.Hex("C98A3A")))
            .Add(MeshSketch.Box(0.008f, 0.20f, 0.07f).Move(0.030f, 0.36f, 0).Wear(Pattern.Weave, dyes[Red])));

    static MeshSketch Bundle(Villager who, Dyes dyes)
    {
        const float half = 0.36f, thick = 0.100f;
        var roll = MeshSketch.Tube([new(0, 0, -half), new(0, 0.02f, 0), new(0, -0.02f, half)], static _ => new(thick), 9).Smooth(70)
            .Wear(Pattern.Weave, dyes.Accent);
        foreach (var z in new[] { -0.18f, 0.18f })
            roll.Add(MeshSketch.Tube([new(0, 0.010f, z - 0.02f), new(0, 0.010f, z + 0.02f)], static _ => new(thick + 0.008f), 9)
                .Wear(Pattern.Straw, dyes[Hemp]));
        // Placed by the joint of the right arm but bound to the chest, so that the bundle rests on
        // the shoulder and does not swing with the arm.
        return roll.Move(who.Figure.Rig.Joint("R UpperArm") + new Vector3(-0.070f, 0.150f, -0.10f)).Bind(who.Figure.Rig["Chest"]);
    }

    static MeshSketch Basket(Villager who, Dyes dyes)
    {
        // The handle passes through default, the point (0, 0, 0), which is the fist, and comes
        // down to the rim at z = -0.17 and 0.17. The basket thus hangs below the hand.
        const float rim = -0.17f, wide = 0.17f;
        var basket = MeshSketch.Lathe([new(0.11f, rim - 0.15f), new(wide, rim), new(wide + 0.014f, rim + 0.015f), new(wide - 0.02f, rim)],
            11).Wear(Pattern.Straw, dyes[Straw])
            .Add(MeshSketch.Tube([new(0, rim, -wide), new(0, -0.04f, -0.12f), default, new(0, -0.04f, 0.12f), new(0, rim, wide)],
                static _ => new(0.012f), 5)
                .Wear(Pattern.Straw, dyes[Hemp]));
        Engine.Color[] fruit = [Dyes.Hex("E8722A"), Dyes.Hex("D23C34"), Dyes.Hex("F2C040"), Dyes.Hex("7CA844")];
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The fruits wind outwards on a spiral and sink with the square of the distance. The
            // last, i = 7, lies 0.106 out and 0.022 lower than the first; with its radius of 0.05
            // it still stays within the rim's 0.17.
            var away = 0.040f * MathF.Sqrt(i);
            basket.Add(MeshSketch.Sphere(0.050f, 7, 4).Move(sin * away, rim + 0.035f - 2 * away * away, cos * away)
                .Wear(Pattern.Plain, fruit[i % 4]));
        }
        return who.InHand(basket);
    }

    static MeshSketch WoodenSword(Villager who, Dyes dyes) => who.InHand(
        MeshSketch.Tube([new(0, -0.14f, 0), new(0, 0.4f, 0), new(0, 0.82f, -0.03f)],
            static share => new(0.011f, 0.020f - 0.006f * share), 6)
            .Wear(Pattern.Wood, dyes[Wood]));

    /// <summary>Metres from the fist to the lantern's middle: it hangs low, so that its bearer's face is seen.</summary>
    const float LanternHeight = -0.34f;

    public static readonly Surface Paper = new("Lantern paper") { Texture = PeopleModels.Picture, Shader = "Unlit" };

    static MeshSketch Lantern(Villager who, Dyes dyes)
    {
        const float High = LanternHeight;
        var lantern = MeshSketch.Cylinder(0.011f, 0.26f, 5).Move(0, -0.16f, 0).Wear(Pattern.Wood, dyes[Wood]);
        // Only the frame is made here; FileOf adds the paper as the node Flame. The caps reach
        // from High - 0.19 to High - 0.16 and from High + 0.15 to High + 0.18, so they cover the
        // paper's ends at High - 0.17 and High + 0.17. Whoever changes half or end in Globe has to
        // change these numbers too.
        foreach (var (y, radius) in new[] { (High - 0.19f, 0.065f), (High + 0.15f, 0.065f) })
            lantern.Add(MeshSketch.Cylinder(radius, 0.03f, 9).Move(0, y, 0).Wear(Pattern.Wood, dyes[Red]));
        lantern.Add(MeshSketch.Tube([new(0, High - 0.17f, 0), new(0, High - 0.36f, 0)], static share => new(0.006f + 0.010f * share), 4)
            .Wear(Pattern.Hair, dyes[Red]));
        return who.InHand(lantern);
    }

    /// <summary>The lantern's paper, which is a mesh of its own because no shade may darken it.</summary>
    MeshSketch Globe(Dyes dyes)
    {
        const int pleats = 6;
        const float half = 0.17f, end = 0.065f, bulge = 0.112f, fold = half / pleats;
        // Thirteen rings, i = 0 to 12, stand one fold apart, and those with even i are drawn in by
        // 8 percent. The middle one, i = 6, has radius (0.065 + 0.112) * 0.92 = 0.163 and its
        // neighbour i = 5 about 0.175, which makes the pleats.
        var globe = MeshSketch.Lathe([.. Enumerable.Range(0, 2 * pleats + 1).Select(static i => (Y: i * fold - half, IsFold: i % 2 == 0))
            .Select(static cut => new Vector2(end + bulge * MathF.Pow(1 - cut.Y * cut.Y / (half * half), 0.7f) * (cut.IsFold ? 0.92f : 1), cut.Y))],
            14).Smooth(90).Wear(Pattern.Plain, Figure.IsWoman ? Dyes.Hex("FFC46A") : Dyes.Hex("FF9C64"));
        foreach (ref var corner in globe.Corners)
        {
            // The ring's number is won back from its height, so this must run before the mesh is
            // moved to the hand: y = 0 gives 0.17 / 0.0283 = 6, an even number and so a fold. Only
            // the two end rings lie above 0.9 and get the accent; the next ones are at 0.83.
            var (height, isFold) = (MathF.Abs(corner.Position.Y) / half, (int)MathF.Round((corner.Position.Y + half) / fold) % 2 == 0);
            if (height > 0.9f) corner.Color = dyes.Accent;
            else corner.Color *= Engine.Color.Lerp(new(1.06f, 1.04f, 1), new(0.96f, 0.70f, 0.58f), height)
                * (isFold ? new(0.88f, 0.62f, 0.46f) : Engine.Color.White);
        }
        return InHand(globe.Move(0, LanternHeight, 0)).Cover(Paper);
    }

    static MeshSketch Drumsticks(Villager who, Dyes dyes)
    {
        var weapon = new Weapon(who.Figure, tribe: 1, kind: 1);
        // The ribbon spans -0.24 to -0.08, just below the stick's butt, and goes through the same
        // hand matrix as the stick. Each side is bound here to its own hand, because InHand serves
        // only the right one.
        return MeshSketch.Of(new[] { "L", "R" }.Select(side => MeshSketch.Cylinder(0.014f, 0.44f, 6).Move(0, -0.08f, 0)
            .Wear(Pattern.Wood, dyes[Wood]).Add(MeshSketch.Box(0.035f, 0.16f, 0.004f).Move(0, -0.16f, 0).Wear(Pattern.Weave, dyes[Red]))
            .Transform(weapon.InHand(side)).Bind(who.Figure.Rig[side + " Weapon"])));
    }

    /// <summary>A pole for the silk dragon, so long that it ends within the part that it carries.</summary>
    static MeshSketch Pole(Villager who, Dyes dyes) =>
        who.InHand(MeshSketch.Cylinder(0.019f, 1.8f, 6).Move(0, -0.62f, 0).Wear(Pattern.Wood, dyes[Red]));

    /// <summary>The pearl that the silk dragon runs after: a golden ball in flames.</summary>
    static MeshSketch Pearl(Villager who, Dyes dyes)
    {
        const float High = 1.32f;
        var pearl = MeshSketch.Cylinder(0.017f, High + 0.6f, 6).Move(0, -0.6f, 0).Wear(Pattern.Wood, dyes[Red])
            .Add(MeshSketch.Sphere(0.17f, 12, 8).Move(0, High, 0).Wear(Pattern.Metal, dyes[Gold]));
        for (var flame = 0; flame < 9; flame++)
        {
            var (sin, cos) = MathF.SinCos(flame * MathF.Tau / 9);
            // Each flame starts about 0.155 from the ball's middle, inside its radius of 0.17, so
            // that no gap shows at the root. The 1.02 leaves a thickness of 0.001 at the tip
            // rather than none.
            pearl.Add(MeshSketch.Tube([new(sin * 0.15f, High - 0.04f, cos * 0.15f), new(sin * 0.25f, High + 0.06f, cos * 0.25f),
                new(sin * 0.24f, High + 0.30f, cos * 0.24f)],
                static share => new(0.05f * (1.02f - share)), 5).Wear(Pattern.Fur, flame % 2 == 0 ? dyes[Red] : dyes.Accent));
        }
        return who.InHand(pearl);
    }

    static MeshSketch Fan(Villager who, Dyes dyes)
    {
        const int Pleats = 12;
        var fan = new MeshSketch();
        for (var pleat = 0; pleat < Pleats; pleat++)
        {
            fan.Add(Strip(0.05f, 0.25f).Wear(Pattern.Plain, dyes[White])).Add(Strip(0.25f, 0.31f).Wear(Pattern.Plain, dyes.Accent));

            MeshSketch Strip(float from, float to) =>
                new MeshSketch().Quad(At(pleat, from), At(pleat + 1, from), At(pleat + 1, to), At(pleat, to)).Flat().Line();
        }
        return who.InHand(fan.Move(0, 0.02f, 0));

        static Vector3 At(int pleat, float away)
        {
            // The fan opens from -1.35 to 1.35 radians, about 155 degrees in all. Odd ribs stand
            // out of the plane in proportion to their distance from the grip, 0.004 at 0.05 and
            // 0.023 at 0.31, so the pleats deepen towards the hem.
            var (sin, cos) = MathF.SinCos((pleat / (float)Pleats - 0.5f) * 2.7f);
            return new(pleat % 2 * 0.022f * away / 0.3f, cos * away, sin * away);
        }
    }

    static MeshSketch Pinwheel(Villager who, Dyes dyes)
    {
        const float High = 0.50f, Blade = 0.19f;
        var wheel = MeshSketch.Cylinder(0.011f, High + 0.16f, 5).Move(0, -0.14f, 0).Wear(Pattern.Wood, dyes[Straw]);
        Engine.Color[] papers = [Dyes.Hex("E8503C"), Dyes.Hex("F4C24C"), Dyes.Hex("4FA6C8"), Dyes.Hex("F4F0E2")];
        // The two triangles of a blade share the edge from the hub to the outer corner, and the
        // turn sets the blades at 20, 110, 200 and 290 degrees. Starting at x = 0.02 keeps them
        // clear of the stick, whose radius is 0.011. Each blade indexes papers, so a fifth blade
        // would need a fifth colour.
        for (var blade = 0; blade < 4; blade++)
            wheel.Add(new MeshSketch().Triangle(new(new(0.02f, 0, 0)), new(new(0.02f, Blade, 0)), new(new(0.07f, Blade * 0.6f, Blade * 0.62f)))
                .Triangle(new(new(0.02f, 0, 0)), new(new(0.07f, Blade * 0.6f, Blade * 0.62f)), new(new(0.03f, 0.02f, Blade * 0.5f))).Flat().Line()
                .Turn(Vector3.UnitX, blade * 90 + 20).Move(0, High, 0).Wear(Pattern.Plain, papers[blade]));
        return who.InHand(wheel);
    }

    static MeshSketch Sweets(Villager who, Dyes dyes)
    {
        var sweets = MeshSketch.Cylinder(0.016f, 1.5f, 5).Move(0, -0.5f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Lathe([new(0.06f, 0.62f), new(0.11f, 0.70f), new(0.11f, 1.06f), new(0.05f, 1.14f)], 8).Wear(Pattern.Straw, dyes[Straw]));
        for (var skewer = 0; skewer < 18; skewer++)
        {
            // Each skewer stands 2.4 radians further round and 0.019 higher than the last, so
            // their lowest fruits climb in a spiral from 0.72 to 1.043. The three fruits sit 0.15,
            // 0.195 and 0.24 from the axis, outside the straw's 0.11.
            var (sin, cos) = MathF.SinCos(skewer * 2.4f);
            for (var fruit = 0; fruit < 3; fruit++)
                sweets.Add(MeshSketch.Sphere(0.032f, 5, 3)
                    .Move(sin * (0.15f + 0.045f * fruit), 0.72f + 0.019f * skewer + 0.035f * fruit, cos * (0.15f + 0.045f * fruit))
                    .Wear(Pattern.Jade, Dyes.Hex("D8322A")));
        }
        return who.InHand(sweets);
    }

    /// <summary>A flute at the lips, out to the right.</summary>
    static MeshSketch Flute(Villager who, Dyes dyes)
    {
        // These are coordinates of the body, not of a hand, and the flute is bound to the head: it
        // stays at the lips when the head moves, and the motion has to bring the hands to it.
        var lips = new Head(who.Figure).Chin + new Vector3(0, 0.045f, 0.030f);
        return MeshSketch.Tube([lips + new Vector3(0.10f, 0, 0), lips + new Vector3(-0.50f, -0.05f, 0.02f)], static _ => new(0.012f), 6)
            .Wear(Pattern.Wood, dyes[Jade])
            .Add(MeshSketch.Tube([lips + new Vector3(-0.48f, -0.05f, 0.02f), lips + new Vector3(-0.50f, -0.26f, 0.02f)],
                static share => new(0.006f + 0.008f * share), 4).Wear(Pattern.Hair, dyes[Red]))
            .Bind(who.Figure.Rig["Head"]);
    }

    static MeshSketch Parasol(Villager who, Dyes dyes)
    {
        const int ribs = 14;
        const float foot = 0.90f, rim = 0.78f, reach = 0.56f;
        var parasol = MeshSketch.Cylinder(0.012f, 1.5f, 5).Move(0, -0.36f, 0).Wear(Pattern.Wood, dyes[Wood]);
        var crown = new MeshSketch();
        for (var rib = 0; rib < ribs; rib++)
        {
            var (a, b) = (MathF.SinCos(rib * MathF.Tau / ribs), MathF.SinCos((rib + 1) * MathF.Tau / ribs));
            // The canopy falls with the square of the distance: it is 1.02 high at the pole, about
            // 0.89 at share 0.74 and 0.78 at the rim. Neighbouring bands meet at the shares 0.74
            // and 0.3, so a change to one of these must be made in both bands or a gap opens.
            Vector3 At((float Sin, float Cos) way, float share) =>
                new(way.Sin * reach * share, foot + 0.12f - (foot + 0.12f - rim) * share * share, way.Cos * reach * share);
            parasol.Add(new MeshSketch().Quad(At(a, 1), At(b, 1), At(b, 0.74f), At(a, 0.74f)).Flat().Line().Wear(Pattern.Plain, dyes.Accent));
            parasol.Add(new MeshSketch().Quad(At(a, 0.74f), At(b, 0.74f), At(b, 0.3f), At(a, 0.3f)).Flat().Line()
                .Wear(Pattern.Plain, rib % 2 == 0 ? dyes[Light] : dyes.Tribe));
            crown.Triangle(new(At(a, 0.3f)), new(At(b, 0.3f)), new(At(a, 0)));
        }
        return who.InHand(parasol.Add(crown.Flat().Line().Wear(Pattern.Plain, dyes.Deep)));
    }

    static MeshSketch Pannier(Villager who, Dyes dyes)
    {
        var basket = MeshSketch.Lathe([new(0.13f, -0.34f), new(0.21f, 0.18f), new(0.23f, 0.20f), new(0.19f, 0.17f)], 9)
            .Wear(Pattern.Straw, dyes[Straw]);
        for (var twig = 0; twig < 9; twig++)
        {
            var (sin, cos) = MathF.SinCos(twig * 2.4f);
            var tip = new Vector3(sin * 0.24f, 0.44f + 0.09f * (twig % 3), cos * 0.2f);
            basket.Add(MeshSketch.Tube([new(sin * 0.08f, 0.1f, cos * 0.08f), tip], 0.008f, 3).Wear(Pattern.Wood, dyes[Wood]))
                .Add(MeshSketch.Sphere(0.085f, 5, 3).Move(tip).Wear(Pattern.Fur, twig % 3 == 0 ? dyes[Jade] : dyes.Accent))
                .Add(MeshSketch.Sphere(0.07f, 5, 3).Move(tip * 0.8f + new Vector3(0.05f, 0.02f, 0.04f)).Wear(Pattern.Fur, dyes[White]));
        }
        return basket.Move(who.Figure.Rig.Joint("Chest") + new Vector3(0, 0.06f, -0.33f)).Bind(who.Figure.Rig["Chest"]);
    }

    static MeshSketch Load(Villager who, Dyes dyes)
    {
        const float Half = 0.44f;
        // The spine sags by 0.05 at both ends. The sine runs over 0.05 to 0.95 of a half turn and
        // so never reaches zero; raised to 0.42 it is about 0.46 at the ends and 1 in the middle,
        // which keeps the sack plump almost to its ends.
        var sack = MeshSketch.Tube([.. Enumerable.Range(0, 8).Select(static i => i / 7f * 2 - 1)
            .Select(static x => new Vector3(x * Half, -0.05f * x * x, 0))],
            static share =>
                new Vector2(0.165f, 0.135f + 0.012f * MathF.Sin(share * 17)) * MathF.Pow(MathF.Sin(MathF.PI * (0.05f + 0.90f * share)), 0.42f), 11)
            .Smooth(80)
            .Wear(Pattern.Weave, dyes[Hemp]);
        foreach (var end in new[] { -1, 1 })
            sack.Add(MeshSketch.Tube([new(end * Half, -0.05f, 0), new(end * (Half + 0.03f), -0.06f, 0), new(end * (Half + 0.08f), -0.09f, 0)],
                static share => new(0.032f + 0.045f * share * share), 9).Wear(Pattern.Weave, dyes[Straw]));
        return sack.Move(who.Figure.Rig.Joint("Chest") + new Vector3(0, 0.27f, -0.17f)).Bind(who.Figure.Rig["Chest"]);
    }

    static MeshSketch Yoke(Villager who, Dyes dyes)
    {
        const float Half = 0.95f, Drop = 0.85f;
        // The bar rests on the right shoulder and runs along z, with one basket in front and one
        // behind.
        var shoulder = who.Figure.Rig.Joint("R UpperArm") + new Vector3(0.03f, 0.075f, 0.02f);
        var yoke = MeshSketch.Tube([new(0, -0.09f, -Half), new(0, 0.02f, -Half * 0.4f), new(0, 0.02f, Half * 0.4f),
            new(0, -0.09f, Half)],
            static _ => new(0.022f, 0.014f), 6).Wear(Pattern.Wood, dyes[Wood]);
        foreach (var end in new[] { -Half, Half })
        {
            // Three ropes per basket end at -Drop + 0.14 = -0.71, the height of the rim, about 0.2
            // from its middle, where the rim spans 0.20 to 0.23. Drop is in the ropes, the baskets
            // and their contents, so changing it moves them together.
            foreach (var (x, z) in new[] { (0.2f, 0f), (-0.1f, 0.17f), (-0.1f, -0.17f) })
                yoke.Add(MeshSketch.Tube([new(0, -0.09f, end), new(x, -Drop + 0.14f, end + z)], 0.006f, 3)
                    .Wear(Pattern.Straw, dyes[Hemp]));
            yoke.Add(MeshSketch.Lathe([new(0.16f, -Drop - 0.08f), new(0.23f, -Drop + 0.14f), new(0.20f, -Drop + 0.13f)], 9)
                .Move(0, 0, end).Wear(Pattern.Straw, dyes[Straw]))
                .Add(MeshSketch.Sphere(0.2f, 8, 4).Scale(1, 0.5f, 1).Move(0, -Drop + 0.13f, end)
                    .Wear(Pattern.Fur, end > 0 ? dyes[Jade] : dyes.Accent));
        }
        return yoke.Move(shoulder).Bind(who.Figure.Rig["Chest"]);
    }
}
