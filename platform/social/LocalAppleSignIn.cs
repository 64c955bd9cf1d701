/*
 * Answers a login with the id of a profile picked on the sheet, and keeps that id in
 * apple_sign_in.json for later quick attempts.
 */
namespace Platform.Social;

/// <summary>Signs in as one of the invented profiles.</summary>
public sealed class LocalAppleSignIn(Surroundings surroundings, bool isSupported) : IAppleSignIn
{
    private readonly KeptState _state = new(surroundings, "apple_sign_in.json");

    public bool IsSupported => isSupported;

    public async Task<AppleSignInResult> LogInAsync(bool quick, string hashedNonce)
    {
        // A quick attempt takes the remembered id without a sheet; with none remembered, it asks
        // too.
        string? user = (quick ? _state["user"] : null) ?? (await new InventedPeople(surroundings).Choose("signin_sheet_apple"))?.UserId;
        if (user is null) return new AppleSignInResult { ErrorCode = "Canceled", ErrorDescription = "The sheet was closed." };
        _state["user"] = user;
        return new AppleSignInResult { UserId = user, IdentityToken = user, AuthorizationCode = hashedNonce };
    }
}
