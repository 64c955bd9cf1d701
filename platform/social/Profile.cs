namespace Platform.Social;

/// <summary>Somebody at a social service.</summary>
public sealed record Profile(string UserId, string FirstName, string LastName, string? PictureUrl)
{
    public string Name => $"{FirstName} {LastName}";

    public string Email => $"{UserId}@people.example";

    /// <summary>Has played elsewhere, so that linking meets a conflict.</summary>
    public bool HasCloudSave { get; init; }
}
