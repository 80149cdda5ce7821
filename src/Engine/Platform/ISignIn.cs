namespace Vantor.Engine;

public enum SignInService { GooglePlay, Facebook, Apple }

/// <summary>What a sign-in service answered.</summary>
/// <param name="Error">Null when the player is signed in.</param>
public sealed record SignInAnswer(string? Error)
{
    public string UserId { get; init; } = "";
    public string Email { get; init; } = "";

    /// <summary>A signed JSON Web Token, from services that give one. It is a secret.</summary>
    public string IdentityToken { get; init; } = "";

    /// <summary>Leaves the token out of every log.</summary>
    public override string ToString() => Error ?? "signed in";
}

/// <summary>The accounts of other companies that a player can sign in with.</summary>
public interface ISignIn
{
    bool IsSupported(SignInService service);

    /// <param name="answer">Called between frames.</param>
    void SignIn(SignInService service, Action<SignInAnswer> answer);

    void SignOut(SignInService service);
}
