/*
 * Checks the records exchanged with the server: their size in bytes, how they are copied, and what
 * survives a packet. Made creates an initialized record, and Packet lets a record write itself and
 * returns a reader on those bytes, which tests pass to Read or examine directly. The records are
 * structs that hold arrays, so plain copies and Assign behave differently, and several tests fix
 * exactly that difference.
 */
using System.Text;

namespace Vantor.Game.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// The writer and the reader must use the same code page, or names would not survive. It is
    /// taken straight from the provider, since .NET does not offer 949 without one.
    /// </summary>
    static readonly Encoding korean = CodePagesEncodingProvider.Instance.GetEncoding(949)!;

    [Fact]
    public void Every_record_takes_the_bytes_that_the_server_sends()
    {
        // The sizes are those of the packet, not of the struct in memory: fields follow each other
        // without padding, which allows odd numbers such as 129.
        Assert.Equal(48, ITEM_FACTOR.WireSize);
        Assert.Equal(52, G_ACTION_INFO.WireSize);
        Assert.Equal(129, MAILBOX_FACTOR.WireSize);
        Assert.Equal(6780, G_MEMBER_INFO.WireSize);
        Assert.Equal(18001, G_AVATAR_INFO.WireSize);
        Assert.Equal(1006, G_OBJECT_FOR_AVATAR.WireSize);
        Assert.Equal(60, G_OBJECT_FOR_NPC.WireSize);
        Assert.Equal(97, G_OBJECT_FOR_MONSTER.WireSize);
        Assert.Equal(125, G_OBJECT_FOR_ITEM.WireSize);
        Assert.Equal(159, G_PARTY_INFO.WireSize);
        Assert.Equal(130004, G_RANK_INFO.WireSize);
        Assert.Equal(7571, G_GUILD_INFO.WireSize);
        Assert.Equal(2104, G_WORLD_INFO.WireSize);
        Assert.Equal(5972, G_CASTLE_INFO.WireSize);
        Assert.Equal(44700, G_SHOP_GOLD_INFO.WireSize);
        Assert.Equal(3600, G_SHOP_SILVER_INFO.WireSize);
        Assert.Equal(110, MARKET_ITEMINFO.WireSize);
        Assert.Equal(36, LOCATE_INFO.WireSize);
    }

    [Fact]
    public void A_plain_copy_shares_arrays_and_an_assigned_one_does_not()
    {
        var held = Made<G_AVATAR_INFO>(static (ref record) => record.Initialize());
        (held.mLevel, held.mInventoryInfo[7].mIndex, held.mFriendInfo[3]) = (10, 501, "Baram");

        // Copies the number but only the reference to the array, so the index set through copy
        // appears in held, while its level stays 10.
        var copy = held;
        copy.mLevel = 11;
        copy.mInventoryInfo[7].mIndex = 502;
        Assert.Equal((10, 502), (held.mLevel, held.mInventoryInfo[7].mIndex));

        var assigned = Made<G_AVATAR_INFO>(static (ref record) => record.Initialize());
        // Kept to prove that Assign fills the existing array and does not put a new one in its
        // place.
        var slots = assigned.mInventoryInfo;
        assigned.Assign(in held);
        held.mInventoryInfo[7].mIndex = 503;
        // Assign must go down to the sockets inside each item, or this 9 would show up in
        // assigned.
        held.mInventoryInfo[7].mSocketInfo[0] = 9;
        Assert.Same(slots, assigned.mInventoryInfo);
        Assert.Equal((10, 502, 0, "Baram"),
            (assigned.mLevel, assigned.mInventoryInfo[7].mIndex, assigned.mInventoryInfo[7].mSocketInfo[0], assigned.mFriendInfo[3]));
    }

    [Fact]
    public void Initialize_leaves_numbers_that_it_does_not_name()
    {
        var item = new ITEM_FACTOR { mIndex = 5, mDuplication = 3, mSocketInfo = [1, 2, 3, 4, 5] };
        item.Initialize();
        // mDuplication keeps its 3, so a record that is used again still carries such values after
        // Initialize.
        Assert.Equal((0, 3), (item.mIndex, item.mDuplication));
        Assert.Equal(new int[5], item.mSocketInfo);
    }

    [Fact]
    public void Buffs_that_only_the_client_knows_survive_an_assignment_and_a_packet()
    {
        var seen = Made<G_OBJECT_FOR_AVATAR>(static (ref record) => record.Initialize());
        // Rows above 10 belong to the client. Assign and Read must leave them alone while row 10
        // is taken over.
        seen.mSkillBuffInfo[12, 1] = 7;
        seen.mEquipInfo[13].mDuplication = 2;
        var sent = Made<G_OBJECT_FOR_AVATAR>(static (ref record) => record.Initialize());
        (sent.mSkillBuffInfo[10, 1], sent.mMaskDecoState, sent.mEquipInfo[11].mIndex) = (3, 1553, 600);

        seen.Assign(in sent);
        Assert.Equal((3, 7), (seen.mSkillBuffInfo[10, 1], seen.mSkillBuffInfo[12, 1]));

        // Set once more, because the assignment has just overwritten the equipment with that of
        // sent.
        seen.mEquipInfo[13].mDuplication = 2;
        var packet = Packet(sent.Write);
        seen.Read(ref packet);
        // The decoration 1553 travels as mMaskDecoState and becomes the index of slot 13. The
        // other numbers of that slot are not reset, so the 2 remains.
        Assert.Equal((7, 1553, 2, 600),
            (seen.mSkillBuffInfo[12, 1], seen.mEquipInfo[13].mIndex, seen.mEquipInfo[13].mDuplication, seen.mEquipInfo[11].mIndex));
        // Read must take exactly the bytes that Write produced; otherwise the next record in a
        // packet would start at the wrong place.
        Assert.Equal(0, packet.Remaining);
    }

    [Fact]
    public void A_character_arrives_with_its_decorations_as_worn_items()
    {
        var sent = Made<G_AVATAR_INFO>(static (ref record) => record.Initialize());
        (sent.mAvatarName, sent.mOtherDecoState, sent.mWeaponInfo.mIndex, sent.mLogoutInfo[6]) = ("바람검객", 4028, 77, 1.5f);
        sent.mBuyCashItemInfo[29, 2] = 8;
        var received = Made<G_AVATAR_INFO>(static (ref record) => record.Initialize());
        // A leftover in the slot that the decoration will fill. Read has to clear it, or the new
        // decoration would appear with an old jewel.
        received.mEquipInfo[14].mSocketInfo[0] = 4;

        var packet = Packet(sent.Write);
        received.Read(ref packet);

        Assert.Equal(("바람검객", 77, 1.5f, 8),
            (received.mAvatarName, received.mWeaponInfo.mIndex, received.mLogoutInfo[6], received.mBuyCashItemInfo[29, 2]));
        // mOtherDecoState arrives as slot 14. Slot 12 stays empty because no decoration was set
        // for it.
        Assert.Equal((4028, 0, 0), (received.mEquipInfo[14].mIndex, received.mEquipInfo[14].mSocketInfo[0], received.mEquipInfo[12].mIndex));
    }

    [Fact]
    public void The_new_mark_of_a_shop_entry_stands_elsewhere_in_the_packet()
    {
        var entry = Made<SHOP_GOLD_FACTOR>(static (ref record) => record.Initialize());
        (entry.mNewSymbol, entry.mDiscountRate) = (1, 20);
        var packet = Packet(entry.Write);
        // Skips what comes before the mark, which is followed directly by the discount rate. Both
        // sides must keep this position.
        packet.Take(117);
        Assert.Equal((1, 20), (packet.Int(), packet.Int()));
    }

    [Fact]
    public void A_text_may_fill_its_field_and_ends_at_the_first_zero()
    {
        var party = Made<G_PARTY_INFO>(static (ref record) => record.Initialize());
        (party.mPartyName, party.mUniteName) = (new string('a', 30), "u");
        var packet = Packet(party.Write);
        party.Read(ref packet);
        // The field has 21 bytes: of 30 letters 21 are kept, with no closing zero needed, and the
        // short name ends where its zeros begin.
        Assert.Equal((new string('a', 21), "u", ""), (party.mPartyName, party.mUniteName, party.mMemberName[4]));
    }

    [Fact]
    public void An_assigned_market_offer_shares_the_sockets_of_its_item()
    {
        var offer = Made<MARKET_ITEMINFO>(static (ref record) => record.Initialize());
        var row = Made<MARKET_ITEMINFO>(static (ref record) => record.Initialize());
        // Unlike the records above, this one copies the item plainly, so both offers refer to one
        // socket array and the later change shows in row. Code that needs separate sockets has to
        // copy them itself.
        row.Assign(in offer);
        offer.mItemFactor.mSocketInfo[0] = 3;
        Assert.Equal(3, row.mItemFactor.mSocketInfo[0]);
    }

    /// <summary>
    /// Action cannot pass its argument by reference, and Initialize would then work on a copy of
    /// the struct.
    /// </summary>
    delegate void Preparation<T>(ref T record);

    static T Made<T>(Preparation<T> initialize) where T : struct
    {
        var record = new T();
        initialize(ref record);
        return record;
    }

    /// <summary>
    /// The reader starts at the first byte of what was written, so Remaining tells how much of the
    /// record is still unread.
    /// </summary>
    static PacketReader Packet(Action<PacketWriter> write)
    {
        var writer = new PacketWriter(korean);
        write(writer);
        return new(writer.Written, korean);
    }
}
