using System.Security.Cryptography;

namespace Vantor.PracticeServer;

/// <summary>Somebody who may sign in, with his characters. Of the password only a salted hash is kept.</summary>
sealed class Account
{
    const int Rounds = 210_000, SaltSize = 16, HashSize = 32;

    public G_MEMBER_INFO Info;

    public Account()
    {
        Info.Initialize();
        Avatars = new Avatar[Slots];
        for (var i = 0; i < Avatars.Length; i++) Avatars[i] = new();
    }

    /// <summary>How many characters an account can have.</summary>
    static int Slots => S01_GLOBAL_OBJECT.Instance.MAX_CHARACTER_SLOT_SIZE;

    public string Name => Info.mID;

    public byte[] Salt { get; init; } = RandomNumberGenerator.GetBytes(SaltSize);

    public byte[] Hash { get; private set; } = [];

    /// <summary>One for each slot; those without a name are free.</summary>
    public Avatar[] Avatars { get; }

    public static Account New(string name, int loginType, string password)
    {
        var account = new Account();
        (account.Info.mID, account.Info.mIDType) = (name, loginType);
        account.Hash = account.HashOf(password);
        return account;
    }

    public static Account Kept(byte[] salt, byte[] hash) => new() { Salt = salt, Hash = hash };

    public bool IsPassword(string password) => CryptographicOperations.FixedTimeEquals(HashOf(password), Hash);

    byte[] HashOf(string password) =>
        Rfc2898DeriveBytes.Pbkdf2(password, Salt, Rounds, HashAlgorithmName.SHA512, HashSize);

    /// <summary>The character of a slot that a client names, from 1; null when there is none.</summary>
    public Avatar? AvatarIn(int slot) => slot >= 1 && slot <= Avatars.Length && Avatars[slot - 1].Exists ? Avatars[slot - 1] : null;
}
