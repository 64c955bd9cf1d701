/*
 * Checks that ads start only after consent was gathered without a failure, and which stored answer
 * decides about mediation. The nested Service reports a fixed status and can fail at one named
 * step; it has to be in AdPrivacy.Service before the handler is initialized.
 */
using Platform.Consent;
using Services.Consent;

namespace Tests.Services;

public class ConsentTests
{
    /// <summary>
    /// The failure names the step that throws. A failed update must yield a no even when the status
    /// says Obtained, and no error is expected in the log for it.
    /// </summary>
    [Theory]
    [InlineData(ConsentStatus.NotRequired, null, null, true)]
    [InlineData(ConsentStatus.Obtained, null, null, true)]
    [InlineData(ConsentStatus.Required, null, null, false)]
    [InlineData(ConsentStatus.Obtained, "update", null, false)]
    [InlineData(ConsentStatus.Obtained, "form", "CONSENT ERROR: 7 form", false)]
    [InlineData(ConsentStatus.Obtained, "crash", "Load consent form Exception", false)]
    public void Only_a_clear_yes_counts_and_starts_the_ads(ConsentStatus status, string? failure, string? error, bool expected)
    {
        using var host = new GameHost();
        AdPrivacy.Service = new Service(status, failure);
        if (error != null) host.Expect(error);
        List<bool> told = [];
        var handler = new SceneObject("ConsentFormHandler").Add<GoogleUserConsentPolicyHandler>();
        handler.OnConsentGathered += told.Add;
        // The same list listens to the event and to the callback, so one run adds two answers.
        // Neither may come during the call itself, only in the steps that follow.
        handler.Initialize(told.Add);
        Assert.Empty(told);

        host.Step(3);
        Assert.Equal([expected, expected], told);
        Assert.Equal(expected, AdPrivacy.Ads.IsStarted);
    }

    /// <summary>
    /// With NotRequired the tracking number decides and the text is ignored; with Obtained it is
    /// the other way round. The second and third rows set the ignored value to the opposite answer.
    /// </summary>
    [Theory]
    [InlineData(ConsentStatus.NotRequired, 1, "", true)]
    [InlineData(ConsentStatus.NotRequired, 0, "2~2878", false)]
    [InlineData(ConsentStatus.Obtained, 1, "", false)]
    [InlineData(ConsentStatus.Obtained, 0, "2~2878", true)]
    public void Where_consent_is_asked_for_only_that_answer_counts_for_the_ads(ConsentStatus status, int tracking, string additional, bool expected)
    {
        using var host = new GameHost();
        AdPrivacy.Service = new Service(status, null);
        Preferences.SetNumber("AdTracking", tracking);
        Preferences.SetText("IABTCF_AddtlConsent", additional);
        Assert.Equal(expected, AdPrivacy.HasMediationConsent());
    }

    private sealed class Service(ConsentStatus status, string? failure) : IConsentService
    {
        public ConsentStatus Status => status;

        public bool CanRequestAds => status is ConsentStatus.NotRequired or ConsentStatus.Obtained;

        public bool IsPrivacyOptionsFormRequired => false;

        public Task UpdateAsync(bool isUnderAge) => Do("update");

        public Task LoadFormAsync() => Do("load");

        /// <summary>
        /// This failure is not a ConsentException, so it takes the handler's path for unexpected
        /// errors.
        /// </summary>
        public Task ShowFormIfRequiredAsync() => failure == "crash" ? throw new InvalidOperationException("crash") : Do("form");

        public Task ShowPrivacyOptionsFormAsync() => Do("options");

        /// <summary>
        /// Throws during the call instead of returning a failed task. For the form step the code
        /// and the name make up the "7 form" of the expected log line.
        /// </summary>
        private Task Do(string step) => failure == step ? throw new ConsentException(7, step) : Task.CompletedTask;
    }
}
