/*
 * Shows what an absence earned and offers one bonus on top of it. Initialize wires the buttons and
 * looks up the unlock condition, and has to come before Setup, which fills in the report and lets
 * CanBoost and ShowBoosts decide what is on offer. A video or ticket leads straight to GrantBonus;
 * the 3x button asks in a confirm dialog first and gets there through OnBoost3XConfirm. Whichever
 * comes first hands its reward to a WelcomeBackBonusModal and closes the report, so the other
 * gives nothing.
 */
using Core;
using Localization;
using UI.Buttons;
using UI.Screens;
using Veltrane;

namespace UI.Modals;

/// <summary>The report of an absence. It offers as much again for a video or a ticket, or twice as much again for hard currency.</summary>
public class WelcomeBackModal : VideoOfferModal
{
    private const double LeastAmountToBoost = 100_000;

    [Authored]
    private Picture _headerImage = null!;

    [Authored]
    private Sprite _headerImageNoEarnings = null!;

    [Authored]
    private Sprite _headerImageEarnings = null!;

    [Authored]
    private Button _continueButton = null!;

    [Authored]
    private Label _earningDisplay = null!;

    [Authored]
    private Label _timeDisplay = null!;

    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private SceneObject _rewardedVideoButtonContainer = null!;

    [Authored]
    private RewardedVideoButton _rewardedVideoButton = null!;

    [Authored]
    private SceneObject _boostButton3XContainer = null!;

    [Authored]
    private Button _boostButton3X = null!;

    [Authored]
    private Label _boostButton3XCost = null!;

    [Authored]
    private SceneObject _adTicketsPromo = null!;

    [Authored(Optional = true), Phrase]
    private string _messageNoEarnings = "welcomeback_message_noearnings";

    [Authored(Optional = true), Phrase]
    private string _messageEarnings = "welcomeback_message_earnings";

    /// <summary>
    /// Null when no loaded condition has the id from the shared content; CanBoost is then false.
    /// </summary>
    private ICondition? _unlockCondition;
    private ICurrency? _bonusCurrency;
    /// <summary>
    /// The price last written on the 3x button, kept so that the question names the same number.
    /// </summary>
    private int _bonus3xCost;

    /// <summary>What is reported, before it is abbreviated.</summary>
    public double BonusAmount { get; private set; }

    public override bool EndsWithEvent => true;

    public override bool ComesFirst => true;

    /// <summary>At most two units, written out, as an "M" would also be a million. Without phrases they are letters, such as "3H:20M".</summary>
    public static string FormatTime(TimeSpan time, string delimiter)
    {
        // The first arm that fits wins, and only the unit right below it can be added: 1 day, 0
        // hours and 50 minutes gives the day alone. A time of zero reaches the last arm and reads
        // 00:00:00.
        return time switch
        {
            { Days: > 0 } => Days() + (time.Hours > 0 ? delimiter + Hours() : ""),
            { Hours: > 0 } => Hours() + (time.Minutes > 0 ? delimiter + Minutes() : ""),
            { Minutes: > 0 } => Minutes(),
            { Seconds: > 0 } => Write(time.Seconds, "seconds"),
            _ => time.ToString(),
        };

        string Days() => Write(time.Days, "days");
        string Hours() => Write(time.Hours, "hours");
        string Minutes() => Write(time.Minutes, "minutes");

        static string Write(int count, string unit)
        {
            // Chooses between two keys: 1 hour looks up welcomeback_hours_one, 2 hours look up
            // welcomeback_hours.
            string number = count == 1 ? "_one" : "";
            return count + Translator.PhraseOr($"welcomeback_{unit}{number}", unit[..1].ToUpperInvariant());
        }
    }

    /// <summary>The hard currency for tripling: about the root of the time.</summary>
    public static int CalculatePremiumCost(TimeSpan timeAway) =>
        (int)Math.Round(Math.Pow(timeAway.TotalMinutes * 7.0757643 + 3.6000125, 0.5000271) - 2.0210544);

    public override void Initialize()
    {
        base.Initialize();
        _boostButton3X.Clicked.Add(OnBoost3X);
        // BonusAmount is read when the callback runs, not here, so the bonus follows the latest
        // Setup.
        OnVideoOrTicket(() => GrantBonus(BonusAmount, "welcomeBackBonus"));
        _rewardedVideoButton.SetPlacementId(_entityStats.WelcomeBackBonusVideoPlacementId);
        _rewardedVideoButton.Offer(
            SpriteTag.Of("Icon_BoostActive") + Translator.Phrase("welcomeback_collectx2_label"), RewardedVideoButton.PossibleAdTicketStates.ADTICKETS_USEANDEARN);
        string conditionId = DependencyContainer.Resolve<ISharedContent>().SharedContentData.BoostUnlockConditionId;
        _unlockCondition = DependencyContainer.Resolve<IConditionManager>().GetCondition(conditionId);
        if (_unlockCondition is null) Debug.LogError("Could not link the unlock condition to a loaded condition");
    }

    /// <summary>Can be called again, with the sum of several absences.</summary>
    public void Setup(ICurrency currency, double amount, TimeSpan timeAway)
    {
        _bonusCurrency = currency;
        BonusAmount = amount;
        // Without earnings there is still a report, with its own picture and message and a fixed
        // 0.00.
        bool hasEarned = amount > 0;
        string cash = SpriteTag.Of(currency.GetVisuals()?.SpriteAsset);
        _timeDisplay.Text = FormatTime(timeAway, " ");
        _headerImage.Sprite = hasEarned ? _headerImageEarnings : _headerImageNoEarnings;
        _earningDisplay.Text = hasEarned ? cash + Translator.AbbreviateNumberShort(amount) : $"<size=80%>{cash}</size><color=#FC9800>{Translator.Punctuate("0.00")}";
        _messageDisplay.Text = Translator.Phrase(hasEarned ? _messageEarnings : _messageNoEarnings);
        ShowBoosts(CanBoost(amount, timeAway), timeAway);
    }

    /// <summary>
    /// Both limits are inclusive: 100,000 is enough, 99,999 is not. An unlock condition that is
    /// missing counts as not met.
    /// </summary>
    public bool CanBoost(double amount, TimeSpan timeAway) => amount >= LeastAmountToBoost
        && _unlockCondition is { ConditionMet: true }
        && timeAway.TotalSeconds >= PexilRemoteConfig.Instance.WelcomeBackBoostMinimumSeconds;

    protected override void OnEnabled()
    {
        // Lasts until OnDisabled resumes the playback, so the two calls have to stay a pair.
        PausePlotPointPlayback();
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        ResumePlotPointPlayback();
        base.OnDisabled();
        // That screen stands alone.
        if (_screenManager is { CurrentScreen: GameScreen.Type.GamePassScreen }) _screenManager.SetBarsVisible(false);
    }

    private void ShowBoosts(bool canBoost, TimeSpan timeAway)
    {
        PexilRemoteConfig config = PexilRemoteConfig.Instance;
        bool canTriple = canBoost && config.WelcomeBackBoostPremium3xEnabled;
        _rewardedVideoButtonContainer.SetActive(canBoost);
        _boostButton3XContainer.SetActive(canTriple);
        // The 3x button takes the place of the continue button: one of the two shows, never both.
        _continueButton.Object.SetActive(!canTriple);
        // Beside the 3x button the promo depends on the player lacking tickets; with the video
        // alone, on the config; without a boost it is hidden.
        _adTicketsPromo.SetActive(canTriple ? LacksAdTickets : canBoost && config.EnableAdTickets);
        if (canBoost) ReportAdOffer(_entityStats.WelcomeBackBonusVideoPlacementId);
        // An hour costs 19: 60 * 7.0757643 + 3.6000125 is about 428.1, the root of that about
        // 20.7, and less 2.02 it rounds to 19. Four hours cost 39, so four times the absence costs
        // about twice as much.
        _bonus3xCost = CalculatePremiumCost(timeAway);
        _boostButton3XCost.Text = SpriteTag.HardCurrency + _bonus3xCost;
    }

    private void OnBoost3X()
    {
        // A further absence can change the report behind the question; what was asked holds.
        (double reward, int cost) = (2 * BonusAmount, _bonus3xCost);
        // The report stays open behind the question. The callback comes only if the balance covers
        // the cost when the player agrees.
        _screenManager.ShowModal<WelcomeBackPremiumBonusConfirmModal>(forceToTopOfQueue: true)?.Initialize(
            _entityStats, _screenManager, () => OnBoost3XConfirm(reward, cost), _bonusCurrency?.GetVisuals()?.SpriteAsset, reward, cost);
    }

    private void OnBoost3XConfirm(double reward, int cost)
    {
        // The order matters: the price is taken only once the bonus is given, so agreeing after
        // the report has ended costs nothing.
        if (GrantBonus(reward, "3x_welcome")) _entityStats.RemoveCurrencyAmount(_entityStats.HardCurrencyId!, cost, "buy_3x_welcome");
    }

    /// <summary>False when the report is over: it has one bonus to give.</summary>
    private bool GrantBonus(double amount, string source)
    {
        if (IsClosed || _bonusCurrency is null) return false;
        // It is there before the next dialog has its turn.
        _screenManager.ShowModal<WelcomeBackBonusModal>(forceToTopOfQueue: false)!.SetReward(_bonusCurrency, amount, source);
        Close();
        return true;
    }
}
