/*
 * Plays hundreds of random deeds in one running game and compares, after each, the server's
 * records of the player with those of his program. A deed may well be refused; what counts is that
 * both sides then hold the same. Disagreement gathers the records of the avatar, his look, his
 * guild and his party, Compare goes through their fields, and Text turns each value into words
 * that can be compared. The random numbers have a fixed seed, so a failure can be repeated.
 */
using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>The server tells the player's program all that it has to know: whatever the player does, both say the same of him afterwards.</summary>
public sealed class AgreementTests : IDisposable
{
    /// <summary>
    /// Item numbers from which gifts are drawn. They include 1019, 1048, 1052 and 40101, which the
    /// deeds of improving, levelling and melting look for in the bag.
    /// </summary>
    static readonly int[] things = [22, 506, 1019, 1025, 1030, 1048, 1052, 1145, 1151, 1160, 1519, 1553, 2001, 2078, 2601, 5002, 13001, 14001, 40101];

    /// <summary>
    /// The player starts rich and strong, so that many deeds succeed and change something instead
    /// of being turned down.
    /// </summary>
    readonly TestGame game = TestGame.InTown(says: "//level 120; //silver 900000000; //gold 100000; //skills; //merits 5000; //animal 3 2");
    readonly Random random = new(2);

    public void Dispose() => game.Dispose();

    Player Player => game.Server.Player;

    /// <summary>
    /// A reference to the live record, so that each use sees what the server holds at that moment.
    /// </summary>
    ref G_AVATAR_INFO Info => ref Player.Info;

    [Fact]
    public void Whatever_the_player_does_his_program_knows_what_has_changed()
    {
        // Each deed draws its numbers when it is called, not when the list is made. The position
        // in this list is the number a failure reports, and a deed added or moved changes the
        // whole course of the run. When a thing is put on, the slot is drawn once in the first
        // argument and used again in the second, which works because arguments are evaluated from
        // left to right.
        Action[] deeds =
        [
            () => Player.Give(Items.New(Any(things), random.Next(1, 9))),
            () => Player.SetLevel(random.Next(100, 130)),
            () => Network.T_USE_INVENTORY_ITEM(Held(), -1, -1),
            () => Network.T_INVENTORY_TO_EQUIP(Held() is var slot ? slot : 0,
                UtilitySetting.GetItemEquipmentSlotIndex(Info.mInventoryInfo[slot].mIndex)),
            () => Network.T_EQUIP_TO_INVENTORY(Any([0, 2, EquipSlot.Weapon, EquipSlot.Animal, EquipSlot.Mask]), random.Next(20, 60)),
            () => Network.T_EQUIP_TO_INVENTORY(EquipSlot.Weapon, 300),
            () => Network.T_INVENTORY_TO_TRADE(Held(), 1, random.Next(5)),
            () => Network.T_INVENTORY_TO_TRADE(-1, 100, -1),
            () => Network.T_TRADE_TO_INVENTORY(random.Next(5), 1, random.Next(60)),
            () => Network.T_INVENTORY_TO_SHOP(Held(), 1),
            () => Network.T_SHOP_TO_INVENTORY(random.Next(1, 3), 22, 3, 10),
            () => Network.T_MARKET_REGISTER(Held(), 1, 10, 0),
            () => Network.T_ITEM_IMPROVE(EquipSlot.Weapon, -1, Held(1019), 0, 0, 0, 0, 0, 0, 0, 0, 0),
            () => Network.T_ITEM_LEVEL_UP(-1, Held(40101), Held(1052), 0, 0, 0),
            () => Network.T_ITEM_MELT(EquipSlot.Weapon, -1, Held(Any([1048, 40101]))),
            () => Network.T_SOCKET_EXTRACT(EquipSlot.Weapon, -1, random.Next(3)),
            () => Network.T_USE_STAT_POINT(1, 0, random.Next(2), 0),
            () => Network.T_SET_ITEM_HOTKEY(random.Next(1, 3), 22),
            () => Network.T_USE_ITEM_HOTKEY(1),
            () => Network.T_SET_COMMUNITY_OPTION_INFO(random.Next(7), random.Next(2)),
            () => Network.T_SET_AUTO_HUNT_INFO(random.Next(12), random.Next(2)),
            () => Network.T_COSTUME_VIEW_STATE(random.Next(2)),
            () => Network.T_CASTLE_COSTUME_STATE(random.Next(2)),
            () => Network.T_ANIMAL_SUMMON_STATE(random.Next(2)),
            () => Network.T_OUTLAW_STATE(random.Next(2)),
            () => Network.T_GUILD_CREATE("Wolves", 3, 5),
            () => Network.T_GUILD_SAFE_MONEY(2, random.Next(1, 3), 0),
            () => Network.T_GUILD_WAR_ASK("Nightfern"),
            () => Network.T_GUILD_WAR_YIELD("Nightfern"),
            () => Network.T_GUILD_ALLIANCE_ASK("Ironlotus"),
            () => Network.T_GUILD_ALLIANCE_BREAK("Ironlotus"),
            () => Network.T_GUILD_MEMBER_CALLNAME("Baram", Any(["Moon", "Sun"])),
            () => Network.T_PARTY_CREATE(4, 1, 1),
            () => Network.T_PARTY_LEAVE(),
        ];
        for (var i = 0; i < 400; i++)
        {
            var deed = random.Next(deeds.Length);
            deeds[deed]();
            game.Step(3);
            // The pattern does two things: it ends the loop when nothing differs, and otherwise
            // keeps the text for the message. A difference may last 30 frames beyond the first
            // three; after that the test fails.
            for (var frames = 0; Disagreement() is not "" and var difference; frames++)
            {
                Assert.True(frames < 30, $"After deed {deed}, {difference}");           // the last word may be on its way
                game.Step();
            }
        }
    }

    /// <summary>
    /// The array must not be empty, or the index would lie outside it. For that reason the search
    /// for a filled slot puts slot 0 in front of what it finds.
    /// </summary>
    T Any<T>(T[] some) => some[random.Next(some.Length)];

    /// <summary>A slot of the bag with something in it.</summary>
    int Held() => Any([0, .. Enumerable.Range(0, 60).Where(slot => Info.mInventoryInfo[slot].mIndex != 0)]);

    int Held(int item) => Items.Find(ref Info, item);

    /// <summary>What the two know differently, besides where he was last and what he does just now.</summary>
    string Disagreement()
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        // Guild and party are compared only while the server has one for the player; otherwise
        // they add nothing to the list.
        string[] found =
        [
            .. Compare(Info, UtilitySetting.CurrentAvatar), .. Compare(Player.Self.Look, TestGame.Player.AvatarInfo),
            .. Player.Guild is { } guild ? Compare(guild.Info, global.mG_GUILD_INFO) : [], .. Player.Party is { } party
                ? Compare(party.Info, global.mG_PARTY_INFO) : [],
        ];
        // Each difference begins with the name of its field, so these are matched by their
        // beginning. A new field whose name starts with one of them would be passed over as well.
        string[] apart = [nameof(G_AVATAR_INFO.mLogoutInfo), nameof(G_OBJECT_FOR_AVATAR.mG_ACTION_INFO),
            nameof(G_OBJECT_FOR_AVATAR.mMaskDecoState), nameof(G_GUILD_INFO.mNoticeUnicode)];
        // An empty text means that both agree, and the loop above waits for it.
        return found.FirstOrDefault(one => !Array.Exists(apart, one.StartsWith), "");
    }

    /// <summary>
    /// Both values are compared as text, because arrays would otherwise be compared by reference
    /// and always differ. A result reads like "mLevel is 120 and not 119".
    /// </summary>
    static IEnumerable<string> Compare<T>(T server, T program) where T : struct =>
        from field in typeof(T).GetFields()
        let known = (Text(field.GetValue(server)), Text(field.GetValue(program)))
        where known.Item1 != known.Item2
        select $"{field.Name} is {known.Item1} and not {known.Item2}";

    /// <summary>
    /// Arrays of any rank are laid out in one row, and records are opened field by field, down to
    /// plain values. A null becomes an empty text, so it equals an empty string.
    /// </summary>
    static string Text(object? value) => value switch
    {
        Array array => string.Join(' ', array.Cast<object?>().Select(Text)),
        IRecord => string.Join(' ', value.GetType().GetFields().Select(field => Text(field.GetValue(value)))),
        _ => $"{value}",
    };
}
