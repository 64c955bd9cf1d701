namespace Services.Consent;

/// <summary>Asks for leave to track the player on devices whose system has a prompt for that. This one hasn't.</summary>
public class AppleAppTrackingTransparency
{
    public static AppleAppTrackingTransparency Instance => ProcessState.Of<AppleAppTrackingTransparency>();

    /// <summary>Whether the system's prompt is open.</summary>
    public bool ShowingPrompt { get; private set; }

    public Task RequestConsent(bool evenIfPreviouslyDenied) => Task.CompletedTask;
}
