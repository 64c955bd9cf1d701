namespace Platform.SignIn;

/// <summary>Proves that the player owns an account at another provider, one of <see cref="ProviderIds"/>.</summary>
public sealed record SignInCredential(string ProviderId, string UserId);
