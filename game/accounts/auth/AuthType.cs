namespace Core.Auth;

public enum AuthType
{
    /// <summary>Keep whoever is signed in. As a wish: decide anew.</summary>
    None = 0,
    Anonymous = 1,
    Facebook = 2,
    GooglePlayGames = 3,
    AppleGameCenter = 4,
    SignInWithApple = 5,
}
