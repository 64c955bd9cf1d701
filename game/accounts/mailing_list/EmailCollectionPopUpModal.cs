/*
 * A sign-up dialog that pays a reward and reports each stage to analytics. It ends in one of two
 * ways: OnCloseModal notes the dismissal, saves the user to the server and reports when the dialog
 * may return, while UpdateSignUpStatus takes the server's response, pays and then hands over to
 * the base class.
 */
using Core;
using Core.Analytics;
using Core.Utils.Constants;
using Server;
using Veltrane;

namespace UI.Modals;

/// <summary>Offers the mailing list unasked, and pays for an address at once. The server hears when it is sent away, and lets it rest.</summary>
public class EmailCollectionPopUpModal : EmailSignUpModal
{
    /// <summary>
    /// Server time is reckoned in milliseconds, so a snooze of 7 days adds 604,800,000.
    /// </summary>
    private const long MillisecondsADay = 86_400_000;

    [Authored] private Label rewardText = null!;

    protected override string PlaceHolderDefaultLocKey => "email_signup_enter_email";

    public override void Initialize()
    {
        base.Initialize();
        rewardText.Text = $"+{PexilRemoteConfig.Instance.EmailColModalRewardValue}";
        AnalyticsMediator.Report(platform => platform.OnEmailCollectionModalShown());
    }

    public override void OnCloseModal()
    {
        if (IsClosed) return;
        // Written before the save starts, so that the mark is in place by then.
        Preferences.SetNumber(EmailCollectionModalUpdateConstants.EMAIL_COLLECTION_MODAL_DISMISSED_KEY, 1);
        UserService.Instance.SaveUserToServer().DoNotAwait();

        EmailCollectionModalSessionData? known = UserService.Instance.CurrentSession?.PlayerData.EmailCollectionModalSessionData;
        // Without a session or a readable timestamp this stays 0. The count below includes this
        // dismissal, so 2 is reported as 3, and -1 stands for no known data.
        long next = long.TryParse(known?.ServerUTCTimeStampNow, out long now) ? now + (PexilRemoteConfig.Instance.EmailColModalReshowSnoozeInDays * MillisecondsADay) : 0;
        AnalyticsMediator.Report(platform => platform.OnEmailCollectionModalDismissed($"{next}", known?.DismissedCount + 1 ?? -1));
        // The server's next session says when it may come again.
        known?.ServerReportsTimeoutCleared = false;
        Close();
    }

    protected override void UpdateSignUpStatus(EmailSignUpResponseData response)
    {
        AnalyticsMediator.Report(platform => platform.OnEmailCollectionModalSubmit());
        // Comes before the base class handles the response, because the payment needs the cancel
        // button's position.
        RewardUserForEmailModalSignup();
        base.UpdateSignUpStatus(response);
    }

    private void RewardUserForEmailModalSignup()
    {
        try
        {
            DependencyContainer.Resolve<EntityStats>().AddCurrencyAmount(
                "shrd_currency_hard", PexilRemoteConfig.Instance.EmailColModalRewardValue, "email_collection_modal_reward",
                cancelButton.Node.Center(), SprayVisuals.Enabled, ParticleCount.Default);
            // The server has the address, and takes none a second time.
            UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true).DoNotAwait();
            AnalyticsMediator.Report(platform => platform.OnEmailCollectionModalRewardGranted());
        }
        catch (Exception failure)
        {
            // A failed payment is logged and goes no further, so the sign-up status is still
            // updated afterwards.
            Debug.LogError("There was an exception when trying to reward from the Email Modal Collection Popup: " + failure.Message);
        }
    }
}
