namespace Vantor.Game;

/// <summary>An actor that shows objects of one sort, one after the other.</summary>
/// <typeparam name="TRecord">How the server describes them.</typeparam>
interface IShows<TRecord> where TRecord : struct
{
    /// <summary>Begins to show an object.</summary>
    void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in TRecord record);

    /// <summary>Brings the object that it shows up to date: first what it is, then what it does.</summary>
    void Renew(in TRecord record);
}
