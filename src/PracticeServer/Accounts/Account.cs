using System.Security.Cryptography;

namespace Vantor.PracticeServer;

/// <summary>Somebody who may sign in, with his characters. Of the password only a salted hash is kept.</summary>
sealed partial class Account : Kept
{
    const int Rounds = 210_000, SaltSize = 16, HashSize = 32;

    public G_MEMBER_INFO Info;

    public byte[] Salt = [], Hash = [];

    /// <summary>The characters by their slots, from 1.</summary>
    public SortedDictionary<int, Avatar> Avatars = [];

    /// <summary>Codes that brought the account a gift.</summary>
    public List<string> Coupons = [];

    public Account() => Info.Initialize();

    public string Name => Info.mID;

    public int Type => Info.mIDType;

    /// <summary>Makes an account. Takes as long as trying out a password should.</summary>
    public static Account New(string name, int type, string password)
    {
        var account = new Account { Salt = RandomNumberGenerator.GetBytes(SaltSize) };
        (account.Info.mID, account.Info.mIDType) = (name, type);
        account.Hash = account.HashOf(password);
        return account;
    }

    /// <inheritdoc cref="New"/>
    public bool IsPassword(string password) => CryptographicOperations.FixedTimeEquals(HashOf(password), Hash);

    byte[] HashOf(string password) => Rfc2898DeriveBytes.Pbkdf2(password, Salt, Rounds, HashAlgorithmName.SHA512, HashSize);

    /// <summary>The character of a slot that a client names; null when there is none.</summary>
    public Avatar? AvatarIn(int slot) => Avatars.GetValueOrDefault(slot);
}
