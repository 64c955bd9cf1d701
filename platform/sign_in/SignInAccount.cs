namespace Platform.SignIn;

/// <summary>An account of the sign-in service. One object stands for it as long as the program runs.</summary>
public abstract class SignInAccount
{
    public abstract string UserId { get; }

    public abstract string DisplayName { get; }

    /// <summary>Whether it is the one that is signed in.</summary>
    public abstract bool IsValid { get; }

    /// <summary>The accounts elsewhere that open this one.</summary>
    public abstract IReadOnlyList<ProviderEntry> Providers { get; }

    /// <summary>The token by which other services know this account.</summary>
    public abstract Task<string> GetTokenAsync(bool forceRefresh);
}

/// <summary>An account at another provider, one of <see cref="ProviderIds"/>.</summary>
public readonly record struct ProviderEntry(string ProviderId, string UserId);
