namespace Vantor.Game;

/// <summary>What an identity token of a sign-in with Apple says.</summary>
public sealed class JWTApple
{
    public string iss = "", aud = "";
    public int exp, iat;                         // seconds since 1970
    public string sub = "";                      // who it is
    public string c_hash = "", email = "", email_verified = "";
    public int auth_time;
}
