/*
 * Fills a WorldStore from an SQLite file, table by table. Accounts come first, because each
 * character is added to an account already in the store. All tables go through ForEachRow, which
 * decides what a failure means, and Fill decodes their records.
 */
using Microsoft.Data.Sqlite;

namespace Vantor.PracticeServer;

/// <summary>Takes over a world as the first versions kept it: records as they are sent, in a table for each sort. They find it unchanged.</summary>
static class FormerWorld
{
    public static void Read(string path, WorldStore world)
    {
        if (!File.Exists(path)) return;
        using var file = WorldFile.Open(path, patience: 5);
        ForEachRow("select name, type, salt, hash, record from accounts", row =>
        {
            var account = new Account { Salt = (byte[])row[2], Hash = (byte[])row[3] };
            Fill(ref account.Info, row[4]);
            // Set before Add, so that the store receives the name from the column and not the one
            // in the record.
            account.Info.mID = row.GetString(0);                             // the record's encoding lacks some letters
            world.Add(account);
        });
        ForEachRow("select account, type, slot, record from characters", row =>
        {
            var avatar = new Avatar();
            Fill(ref avatar.Info, row[3]);
            // A character whose account is not found is dropped without a word.
            world.Find(row.GetString(0), row.GetInt32(1))?.Avatars.Add(row.GetInt32(2), avatar);
        });
        ForEachRow("select record from offers", row =>
        {
            var offer = new MARKET_ITEMINFO();
            offer.Initialize();
            Fill(ref offer, row[0]);
            world.Market.Offers[offer.mMarketInfoIndex] = offer;
            // Keeps the highest number whatever the order of rows: from 0, offers 3, 9 and 5 leave
            // 9.
            world.Market.LastNumber = Math.Max(world.Market.LastNumber, offer.mMarketInfoIndex);
        });
        ForEachRow("select record from guilds", row =>
        {
            var guild = new Guild();
            Fill(ref guild.Info, row[0]);
            world.Guilds.Add(guild);
        });

        void ForEachRow(string question, Action<SqliteDataReader> take)
        {
            // A passing database error leaves Read as an IOException, with the tables before it
            // already in the world. Any other failure, even in take, is logged and ends only this
            // table: its earlier rows stay.
            try
            {
                using var rows = WorldFile.Command(file, question).ExecuteReader();
                while (rows.Read()) take(rows);
            }
            catch (SqliteException e) when (WorldFile.IsPassing(e)) { throw new IOException($"{path} cannot be read now: {e.Message}", e); }
            catch (Exception e) { Runtime.Log.Failure(e, $"Reading {path}"); }
        }
    }

    static void Fill<T>(ref T state, object record) where T : struct, IRecord
    {
        var packet = new PacketReader((byte[])record, Encodings.Korean);
        state.Read(ref packet);
    }
}
