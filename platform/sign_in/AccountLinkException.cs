namespace Platform.SignIn;

/// <summary>A credential could not be linked to an account.</summary>
public sealed class AccountLinkException(string message, bool isCredentialInUse) : Exception(message)
{
    /// <summary>The credential opens another account.</summary>
    public bool IsCredentialInUse { get; } = isCredentialInUse;
}
