/*
 * Refuses each sign-in through Inbox.Post, with an Error that names the service and so is not
 * null.
 */
namespace Vantor.Engine;

/// <summary>A desktop has none of the services.</summary>
sealed class NoSignIn : ISignIn
{
    public bool IsSupported(SignInService service) => false;

    public void SignIn(SignInService service, Action<SignInAnswer> answer) =>
        Inbox.Post(() => answer(new($"{service} is not supported on this device")));

    public void SignOut(SignInService service) { }
}
