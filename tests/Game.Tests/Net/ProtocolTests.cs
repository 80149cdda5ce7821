/*
 * Holds the wire format as tables, so that a changed number, size or lock shows up as a failing
 * row. Requests are found by reflection over the sender methods, called with blank arguments and
 * then again under each lock. Replies and news go the other way: zeroed fields of the listed size
 * must be accepted, and one byte less must end the connection, after which the wire connects anew.
 * Entries are written as number:size, and a reply's size includes its 8 header bytes.
 */
using System.Buffers.Binary;
using System.Reflection;

namespace Vantor.Game.Tests;

/// <summary>The whole protocol as its other side knows it: numbers, sizes and locks.</summary>
public sealed class ProtocolTests : IDisposable
{
    readonly TestWire wire = new();

    public void Dispose() => wire.Dispose();

    /// <summary>What refuses requests, what they lock, and each one's number and bytes.</summary>
    public static TheoryData<Locks, Locks, string> Requests => new()
    {
        { Locks.General, Locks.General,
            "1:319 3:49 4:8 5:16 6:29 7:8 8:20 6:105 38:16 39:16 40:16 41:4 42:4 43:25 44:4 46:4 47:25 48:25 " +
            "49:8 50:20 51:36 52:12 53:12 54:33 55:33 56:25 57:4 58:29 59:4 60:25 61:8 62:4 63:25 64:25 65:25 " +
            "66:25 67:16 68:245 69:29 70:65 71:46 72:25 73:25 74:25 75:29 76:25 78:28 80:4 82:8 83:4 89:4 " +
            "92:8 93:4 94:4 95:4 98:4 108:29 109:52 111:4 112:210 118:17 119:16 122:245 123:17 124:4 125:4" },
        { Locks.Action, Locks.Action, "7:56" },
        { Locks.Action, Locks.None, "8:24 9:16 91:4" },
        { Locks.General, Locks.None, "10:40 36:130 45:4 79:24 90:16 99:4 114:4 121:130" },
        { Locks.General | Locks.Action, Locks.Action, "11:8" },
        { Locks.General | Locks.Item, Locks.Item,
            "12:20 13:12 14:8 15:12 16:8 17:12 18:12 19:12 20:12 21:16 25:16 26:16 27:12 28:20 29:4 30:4 31:4 " +
            "32:52 33:28 34:16 35:16 37:8 81:12 84:8 85:28 86:8 87:8 96:16 97:16 100:8 101:8 102:4 103:12 " +
            "104:4 105:8 106:4 107:4" },
        { Locks.General | Locks.Action | Locks.Item, Locks.Action | Locks.Item, "23:12 24:12" },
        { Locks.Purchase, Locks.Purchase, "77:1110 110:1110 113:9326 116:831 120:4" },
        { Locks.General | Locks.Action | Locks.Item | Locks.Summon, Locks.Action | Locks.Item | Locks.Summon, "88:8" },
        { Locks.Card, Locks.Card, "115:654" },
        { Locks.None, Locks.None, "117:261" },
    };

    [Theory]
    [MemberData(nameof(Requests))]
    public void Requests_have_their_size_and_their_locks(Locks refusing, Locks locking, string requests)
    {
        var expected = requests.Split(' ').Order();
        var sent = new List<string>();
        foreach (var sender in typeof(S02_NETWORK_OBJECT).GetMethods().Where(static method => method.Name.StartsWith("T_", StringComparison.Ordinal)))
        {
            // A first call without locks finds out which request the method makes. Those of other
            // rows are passed over; a wrong number or size is passed over too, and is then missing
            // in the last comparison.
            if (Send(sender, Locks.None) is not { } request || !expected.Contains(request)) continue;
            sent.Add(request);
            // Has to come before the loop, because Send overwrites the held locks.
            Assert.Equal((request, locking), (request, wire.Held));
            // With the request 11:8, holding the item lock must let it through, while general or
            // action must stop it.
            foreach (var held in Enum.GetValues<Locks>().Where(static held => held != Locks.None))
                Assert.Equal((request, held, !refusing.HasFlag(held)), (request, held, Send(sender, held) is not null));
        }
        // Compared as sorted lists and not as sets, so a request that two methods make fails as
        // well as one that none makes.
        Assert.Equal(expected, sent.Order());
    }

    /// <returns>Number and size of what the server got, or null.</returns>
    string? Send(MethodInfo sender, Locks held)
    {
        wire.Held = held;
        var arguments = sender.GetParameters().Select(static parameter => Argument(parameter.ParameterType)).ToArray();
        var wasSent = (bool)sender.Invoke(Network, arguments)!;
        var request = wire.Sent();
        // The sender's return value must agree with the bytes: false with something sent, or true
        // with nothing, is a failure.
        Assert.Equal(wasSent, request.Length > 0);
        return wasSent ? $"{BinaryPrimitives.ReadInt32LittleEndian(request)}:{request.Length}" : null;
    }

    /// <summary>
    /// Text and arrays get values of their own, since a string has no parameterless constructor and
    /// an array needs a length. Other types get their default, such as 0 for numbers.
    /// </summary>
    static object? Argument(Type type) =>
        type == typeof(string) ? "" : type == typeof(int[]) ? new int[10] : Activator.CreateInstance(type);

    /// <summary>What replies free, and each one's number and bytes.</summary>
    public static TheoryData<Locks, string> Replies => new()
    {
        { Locks.None,
            "0:8 1:16 7:1022 8:76 9:113 10:141 11:16 12:16 13:16 14:16 17:28 18:28 19:28 20:32 21:44 22:32 " +
            "23:24 24:28 25:12 26:24 27:12 29:24 31:44 34:64 35:64 36:64 37:16 40:16 45:16 48:72 62:134 64:65 " +
            "66:82 67:33 68:33 69:12 70:179 71:86 78:12 82:12 83:12 84:16 86:8 87:118 91:20 92:7632 102:86 " +
            "117:16 118:16 119:16 120:20 121:2136 124:24 126:36 127:249 130:12 132:14416 133:12 135:16 136:16 " +
            "137:24 139:12 142:108 143:24 146:32 147:16 148:24 150:24 153:12 154:12 155:7212 163:12 164:5992 " +
            "165:24 167:24 169:16 173:24 182:24 185:68 187:68 190:235 192:249 194:68" },
        { Locks.General,
            "2:114927 3:18017 4:16 5:36 65:24 72:12 73:12 74:12 75:12 76:12 77:12 79:12 80:12 81:12 " +
            "85:12 88:8 89:12 90:16 93:12 94:16 95:12 96:12 97:12 98:12 99:12 100:12 101:12 103:12 104:12 " +
            "105:12 106:12 107:12 108:12 109:12 110:12 111:12 112:12 113:12 114:12 115:12 116:12 125:12 " +
            "128:6792 131:12 134:20 140:18017 151:12 152:20 156:12 157:12 158:12 161:12 162:18017 178:12 " +
            "179:72 180:20 181:218 184:25 186:28 191:12 193:25 195:20 196:16" },
        { Locks.General | Locks.Summon, "6:34849" },
        { Locks.Action, "15:8 16:72" },
        { Locks.Item,
            "28:28 30:16 32:16 33:20 38:16 39:20 41:20 43:20 44:20 46:24 51:24 52:24 53:20 54:28 55:44712 " +
            "56:3612 57:130016 58:60 59:36 60:24 61:24 63:36 129:20 138:16 141:36 144:16 145:36 159:12 160:12 " +
            "166:16 168:16 170:8 171:12 172:12 174:16 175:12 176:12 177:60" },
        { Locks.Action | Locks.Item, "49:20 50:20" },
        { Locks.Purchase, "122:121" },
        { Locks.Action | Locks.Item | Locks.Summon, "149:16" },
        { Locks.Card, "183:12" },
    };

    /// <summary>
    /// 63 is binary 111111, the six lock flags together.
    /// </summary>
    const Locks All = (Locks)63;

    [Theory]
    [MemberData(nameof(Replies))]
    public void Replies_have_their_size_and_free_their_locks(Locks freed, string replies)
    {
        foreach (var reply in replies.Split(' '))
        {
            var (opcode, size) = (int.Parse(reply.Split(':')[0]), int.Parse(reply.Split(':')[1]));
            // Set anew for each reply, so that exactly the freed flags are missing afterwards: 15
            // clears the action lock and leaves the other five.
            wire.Held = All;
            var fields = new byte[size - 8];
            // With zeros alone these four would not free their locks, as the game looks into their
            // fields first. One byte is enough to make them count.
            if (opcode is 16 or 38 or 65 or 152) fields[opcode == 16 ? 0 : 4] = 1;     // the player's own action, an answer to his own request, slots
            wire.Receive(opcode, fields);
            Assert.Equal((reply, All & ~freed), (reply, wire.Held));
            Assert.False(Network.mNetworkErrorState);
            // A reply of 8 bytes is only a header, so there is no field to cut short.
            if (size == 8) continue;
            // One byte too few must be noticed as an error instead of being read as something
            // else.
            wire.Receive(opcode, fields[..^1]);
            Assert.Equal((reply, true), (reply, Network.mNetworkErrorState));
            // The error has ended the connection, so the next reply needs a new one.
            wire.Connect();
        }
    }

    /// <summary>
    /// Packet 123 has no single size: the int at the start of its fields is the sort, and that
    /// decides how much must follow. With 16:12 the fields are just the sort, so the shortened
    /// packet cuts into the sort itself.
    /// </summary>
    [Fact]
    public void News_have_a_size_for_each_sort()
    {
        const string sizes = "1:110 2:110 3:110 4:54 5:54 6:54 7:54 8:54 9:96 10:70 11:20 12:33 13:178 14:70 15:70 16:12 17:60 18:12 19:89 20:89 21:89 22:89 23:93 24:89 25:70 26:70 27:70 28:70 29:41 30:49 32:41 33:41 34:41 35:20 36:70 37:70 38:16 39:70 40:62 41:62 42:62 43:12 44:60 46:44 47:24 48:20";
        foreach (var news in sizes.Split(' '))
        {
            var fields = new byte[int.Parse(news.Split(':')[1]) - 8];
            // The sort is written little-endian into the first four bytes, and the other fields
            // stay zero.
            BinaryPrimitives.WriteInt32LittleEndian(fields, int.Parse(news.Split(':')[0]));
            wire.Receive(123, fields);
            Assert.Equal((news, false), (news, Network.mNetworkErrorState));
            wire.Receive(123, fields[..^1]);
            Assert.Equal((news, true), (news, Network.mNetworkErrorState));
            wire.Connect();
        }
        // These four bytes are the sort 45, which is not in the table. The connection must survive
        // it.
        wire.Receive(123, [45, 0, 0, 0]);
        Assert.False(Network.mNetworkErrorState);                                // a sort that nobody knows
    }
}
