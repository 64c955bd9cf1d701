namespace Platform.SignIn;

/// <summary>A credential could not be linked to an account.</summary>
public sealed class AccountLinkException(string message, LinkError error) : Exception(message)
{
    public LinkError Error { get; } = error;

    public bool IsCredentialInUse => Error == LinkError.CredentialAlreadyInUse;

    /// <summary>Takes the place of a credential that the attempt has used up.</summary>
    public SignInCredential? UpdatedCredential { get; init; }
}

public enum LinkError
{
    NoSignedInUser,

    /// <summary>The credential opens another account.</summary>
    CredentialAlreadyInUse,

    /// <summary>The account has an entry of this provider.</summary>
    ProviderAlreadyLinked,
}
