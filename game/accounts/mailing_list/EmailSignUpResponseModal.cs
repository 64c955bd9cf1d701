/*
 * Shows one of three panels according to the status of the address, and marks the mailing list's
 * free offer as complete when that status is rewarded. A caller hands over the status with
 * SetEmailStatus and, if something was paid, the amount with SetReward. OnStarted then chooses the
 * panel, so the status must be set before it runs. Close sprays the currency from SetReward before
 * it closes the dialog.
 */
using Core;
using Server;
using Veltrane;
using static Core.Utils.Constants.EmailCollectionStatusConstants;

namespace UI.Modals;

/// <summary>Tells what has become of the player's address: it waits to be confirmed, it is, or it has just paid.</summary>
public class EmailSignUpResponseModal : Modal
{
    [Authored] private SceneObject _signUpPending = null!;
    [Authored] private Button _signUpPendingContinueBtn = null!;
    [Authored] private Button _openLetterButton = null!;
    [Authored] private SceneObject _signUpConfirmed = null!;
    [Authored] private Button _signUpConfirmedContinueBtn = null!;
    [Authored] private SceneObject _signUpRewarded = null!;
    [Authored] private Button _signUpRewardedContinueBtn = null!;
    [Authored] private Label _rewardAmount = null!;

    private string? _emailStatus;
    private ICurrency? _currency;
    private double _currencyAmount;
    private string _source = "";

    public override void Initialize()
    {
        base.Initialize();
        CloseAfter(_openLetterButton, OpenLetter);
        foreach (Button button in new[] { _signUpPendingContinueBtn, _signUpConfirmedContinueBtn, _signUpRewardedContinueBtn }) button.Clicked.Add(Close);
    }

    public void SetEmailStatus(string? status)
    {
        _emailStatus = status;
        // MailingListStanding reads the status from the session, so it is written there too;
        // without a session only this dialog knows it.
        if (UserService.Instance.CurrentSession is { } session) session.PlayerData.emailStatus = status;
    }

    /// <summary>What has been paid already, and flies into the header when the dialog goes.</summary>
    public void SetReward(string currencyId, double amount, string source)
    {
        (_currency, _currencyAmount, _source) = (DependencyContainer.Resolve<EntityStats>().GetCurrency(currencyId), amount, source);
        _rewardAmount.Text = $"+{amount}";
    }

    public override void Close()
    {
        // Without SetReward the currency is null and nothing flies. The test of IsClosed keeps a
        // call on a closed dialog from spraying again.
        if (!IsClosed && _currency != null)
            DependencyContainer.Resolve<IActionManager>().Spray(_currency, _currencyAmount, _source, _signUpRewardedContinueBtn.Node.Center());
        base.Close();
    }

    protected override void OnStarted()
    {
        // The choice has a side effect: SetOfferAsComplete runs for a rewarded status alone. If it
        // gives null, the next arm shows the confirmed panel instead. A null or unknown status
        // ends at the pending one.
        SceneObject panel = _emailStatus switch
        {
            EMAIL_STATUS_REWARDED when DependencyContainer.Resolve<FreeOffers>().SetOfferAsComplete(FreeOffers.MailingList, SprayVisuals.Disabled, award: false) != null
                => _signUpRewarded,
            EMAIL_STATUS_REWARDED or EMAIL_STATUS_CONFIRMED => _signUpConfirmed,
            _ => _signUpPending,
        };
        foreach (SceneObject each in new[] { _signUpPending, _signUpConfirmed, _signUpRewarded }) each.SetActive(each == panel);
    }

    /// <summary>No mail leaves this computer, so the letter is a page of our own.</summary>
    private static void OpenLetter() =>
        App.OpenAddress($"{GameSettings.Instance.AddressMailingList}?uid={UserService.Instance.GetEscapedUserId()}");
}
