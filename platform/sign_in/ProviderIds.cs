namespace Platform.SignIn;

/// <summary>Where else a player can have an account that opens one of ours.</summary>
public static class ProviderIds
{
    public const string GooglePlayGames = "play_games";
    public const string AppleGameCenter = "game_center";
    public const string SignInWithApple = "apple";
    public const string Facebook = "facebook";
}
