namespace Platform.SignIn;

/// <summary>Proves that the player owns an account at another provider, one of <see cref="ProviderIds"/>.</summary>
public sealed record SignInCredential(string ProviderId, string UserId)
{
    /// <summary>What the provider was given the hash of, where it asks for one.</summary>
    public string? RawNonce { internal get; init; }

    public bool IsValid => UserId.Length > 0;
}
