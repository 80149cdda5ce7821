/*
 * Keeps one long-lived record per kind of large message and fills it from a packet, so that
 * messages reuse the same storage. PrepareRecords has to run before the first packet is read, as
 * it initializes the single records; the avatar records are instead created and initialized when
 * their property is first used. The PACKET_TO_ methods choose the record and hand it by reference
 * to Read, which overwrites it and returns a shallow copy. What is read from a record therefore
 * holds only until the next message of its kind.
 */
namespace Vantor.Game;

/// <summary>
/// The large records that messages bring. There is one of each kind, read in place: whoever wants to keep what stands in
/// it assigns it to a record of his own.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    public G_MEMBER_INFO mG_MEMBER_INFO_FOR_PACKET;
    public G_SHOP_GOLD_INFO mG_SHOP_GOLD_INFO_FOR_PACKET;
    public G_SHOP_SILVER_INFO mG_SHOP_SILVER_INFO_FOR_PACKET;
    public G_WORLD_INFO mG_WORLD_INFO_FOR_PACKET;
    public G_CASTLE_INFO mG_CASTLE_INFO_FOR_PACKET;
    public G_PARTY_INFO mG_PARTY_INFO_FOR_PACKET;
    public G_GUILD_INFO mG_GUILD_INFO_FOR_PACKET;
    public G_RANK_INFO mG_RANK_INFO_FOR_PACKET;
    public G_OBJECT_FOR_AVATAR mG_OBJECT_FOR_AVATAR_FOR_PACKET;
    public G_OBJECT_FOR_NPC mG_OBJECT_FOR_NPC_FOR_PACKET;
    public G_OBJECT_FOR_MONSTER mG_OBJECT_FOR_MONSTER_FOR_PACKET;
    public G_OBJECT_FOR_ITEM mG_OBJECT_FOR_ITEM_FOR_PACKET;
    /// <summary>
    /// Starts empty, so the first use of the property below makes the records. Go through the
    /// property, as this field may still have the old length.
    /// </summary>
    G_AVATAR_INFO[] avatars = [];

    /// <summary>A record for each character slot of the account. Tables that come late can change their number.</summary>
    public G_AVATAR_INFO[] mG_AVATAR_INFO_FOR_PACKET
    {
        get
        {
            // The slot count is compared at each access. A change replaces the array, so a
            // reference taken earlier goes on pointing to the old one.
            var slots = S01_GLOBAL_OBJECT.Instance.MAX_CHARACTER_SLOT_SIZE;
            if (avatars.Length != slots) Resize(slots);
            return avatars;
        }
    }

    void Resize(int slots)
    {
        // Array.Resize keeps the records that fit, and only added places need Initialize. From 3
        // to 5 slots, places 3 and 4 are initialized; from 5 to 3, the last two are dropped and
        // the loop does not run.
        var old = avatars.Length;
        Array.Resize(ref avatars, slots);
        for (var i = old; i < slots; i++) avatars[i].Initialize();
    }

    void PrepareRecords()
    {
        mG_MEMBER_INFO_FOR_PACKET.Initialize();
        mG_SHOP_GOLD_INFO_FOR_PACKET.Initialize();
        mG_SHOP_SILVER_INFO_FOR_PACKET.Initialize();
        mG_WORLD_INFO_FOR_PACKET.Initialize();
        mG_CASTLE_INFO_FOR_PACKET.Initialize();
        mG_PARTY_INFO_FOR_PACKET.Initialize();
        mG_GUILD_INFO_FOR_PACKET.Initialize();
        mG_RANK_INFO_FOR_PACKET.Initialize();
        mG_OBJECT_FOR_AVATAR_FOR_PACKET.Initialize();
        mG_OBJECT_FOR_NPC_FOR_PACKET.Initialize();
        mG_OBJECT_FOR_MONSTER_FOR_PACKET.Initialize();
        mG_OBJECT_FOR_ITEM_FOR_PACKET.Initialize();
    }

    /// <summary>
    /// The index counts from 0 and is not checked here: one outside the slots throws
    /// IndexOutOfRangeException, which Handle turns into the end of the connection.
    /// </summary>
    G_AVATAR_INFO PACKET_TO_G_AVATAR_INFO(ref PacketReader packet, int tAvatarInfoIndex = 0) =>
        Read(ref mG_AVATAR_INFO_FOR_PACKET[tAvatarInfoIndex], ref packet);

    G_MEMBER_INFO PACKET_TO_G_MEMBER_INFO(ref PacketReader packet) => Read(ref mG_MEMBER_INFO_FOR_PACKET, ref packet);

    G_SHOP_GOLD_INFO PACKET_TO_G_SHOP_GOLD_INFO(ref PacketReader packet) => Read(ref mG_SHOP_GOLD_INFO_FOR_PACKET, ref packet);

    G_SHOP_SILVER_INFO PACKET_TO_G_SHOP_SILVER_INFO(ref PacketReader packet) => Read(ref mG_SHOP_SILVER_INFO_FOR_PACKET, ref packet);

    G_WORLD_INFO PACKET_TO_G_WORLD_INFO(ref PacketReader packet) => Read(ref mG_WORLD_INFO_FOR_PACKET, ref packet);

    G_CASTLE_INFO PACKET_TO_G_CASTLE_INFO(ref PacketReader packet) => Read(ref mG_CASTLE_INFO_FOR_PACKET, ref packet);

    G_PARTY_INFO PACKET_TO_G_PARTY_INFO(ref PacketReader packet) => Read(ref mG_PARTY_INFO_FOR_PACKET, ref packet);

    G_GUILD_INFO PACKET_TO_G_GUILD_INFO(ref PacketReader packet) => Read(ref mG_GUILD_INFO_FOR_PACKET, ref packet);

    G_RANK_INFO PACKET_TO_G_RANK_INFO(ref PacketReader packet) => Read(ref mG_RANK_INFO_FOR_PACKET, ref packet);

    G_OBJECT_FOR_AVATAR PACKET_TO_G_OBJECT_FOR_AVATAR(ref PacketReader packet) => Read(ref mG_OBJECT_FOR_AVATAR_FOR_PACKET, ref packet);

    G_OBJECT_FOR_NPC PACKET_TO_G_OBJECT_FOR_NPC(ref PacketReader packet) => Read(ref mG_OBJECT_FOR_NPC_FOR_PACKET, ref packet);

    G_OBJECT_FOR_MONSTER PACKET_TO_G_OBJECT_FOR_MONSTER(ref PacketReader packet) => Read(ref mG_OBJECT_FOR_MONSTER_FOR_PACKET, ref packet);

    G_OBJECT_FOR_ITEM PACKET_TO_G_OBJECT_FOR_ITEM(ref PacketReader packet) => Read(ref mG_OBJECT_FOR_ITEM_FOR_PACKET, ref packet);

    /// <returns>The record, which shares its arrays with the one that stays here.</returns>
    static T Read<T>(ref T record, ref PacketReader packet) where T : struct, IRecord
    {
        // Works on the caller's field itself through the reference, so a read that throws midway
        // can leave the record partly new.
        record.Read(ref packet);
        return record;
    }
}
