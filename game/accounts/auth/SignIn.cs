using Platform.Credentials;
using Platform.SignIn;
using Services;

namespace Core.Auth;

/// <summary>The game's access to the hosted sign-in service and to the device's protected storage.</summary>
public sealed class SignIn
{
    private readonly LocalCredentialStore _credentials = new(App.DataFolder);
    private ISignInService? _service;

    public static ISignInService Service
    {
        get => Current._service ??= Local;
        internal set => Current._service = value;
    }

    public static ICredentialStore Credentials => Current._credentials;

    /// <summary>The service inside the program, which the game server asks whose token it got.</summary>
    internal static LocalSignIn Local => ProcessState.Of<Accounts>().SignIn;

    private static SignIn Current => ProcessState.Of<SignIn>();

    private sealed class Accounts
    {
        public readonly LocalSignIn SignIn = new(StandIns.Surroundings, Credentials);
    }
}
