/*
 * Draws one reward of a track and carries out its claim. SetReward stores the reward and the
 * container that Claim and OnInfoButton read later, so it has to run before either button is
 * pressed. Claim hands the reward to the runner and starts PlayClaim. When SetReward is called
 * again during that animation, it redraws everything around it but leaves the animator on.
 */
using System.Collections;
using Core;
using Localization;
using UI.Modals;
using Veltrane;
using Vuxo.Audio;
using Vuxo.Utils;

namespace Features.GamePass;

/// <summary>One reward of a track: what it is, and whether it is locked, waits or has been collected.</summary>
public class GamePassRewardView : Component
{
    /// <summary>
    /// PlayClaim turns the animator off after this time, so a longer clip would be cut.
    /// </summary>
    private const float ClaimSeconds = 1;

    [Authored]
    private Button _claimButton = null!;
    [Authored]
    private Label _claimText = null!;
    [Authored]
    private Label _payoutText = null!;
    [Authored]
    private Label _nameText = null!;
    [Authored]
    private SceneObject _claimableGlow = null!;
    [Authored]
    private SceneObject _claimedCheck = null!;
    [Authored]
    private SceneObject? _lock;
    [Authored]
    private Picture _rewardImage = null!;
    [Authored]
    private Button _infoButton = null!;
    [Authored]
    private Animator _animator = null!;

    /// <summary>Shows a person in place of the icon.</summary>
    [Authored]
    private AddressableImage? _addressableImage;

    private ITrackRewardState _reward = null!;
    private DependencyContainer _dependencyContainer = null!;
    /// <summary>
    /// Null until the first claim. While it isn't done, SetReward keeps the animator on.
    /// </summary>
    private Routine? _claimAnimation;

    public Button ClaimButton => _claimButton;

    public Button InfoButton => _infoButton;

    public string RewardName { get; private set; } = "";

    /// <summary>
    /// Both casts are soft: a state or reward object of another type gives null, which ShowContents
    /// shows as "Error" and OnInfoButton ignores.
    /// </summary>
    private RewardObject? RewardObject => (_reward as TrackRewardState)?.RewardObject as RewardObject;

    private ScreenManager Screens => _dependencyContainer.Resolve<ScreenManager>();

    public void SetReward(ITrackRewardState rewardState, TrackStatus trackStatus, DependencyContainer container)
    {
        (_reward, _dependencyContainer) = (rewardState, container);
        bool isInEvent = container.Resolve<EntityStats>().IsInEvent;
        // Both have to hold: a reward that is ready on a locked track shows its name and no claim
        // button.
        bool canClaim = trackStatus == TrackStatus.Active && rewardState.Status == TrackRewardStatus.ReadyToClaim;
        // The claim's own change comes back a frame later, and shouldn't cut its animation short.
        _animator.Enabled = _claimAnimation is { IsDone: false };
        _claimButton.Object.SetActive(canClaim);
        // In an event the button stays visible, with a text of its own, but takes no press.
        _claimButton.Interactable = !isInEvent;
        _claimText.Text = Translator.Phrase(isInEvent ? "gamepass_reward_claimInMain" : "gamepass_reward_claim");
        _claimableGlow.SetActive(canClaim);
        _nameText.Object.SetActive(!canClaim);
        _claimedCheck.SetActive(rewardState.Status == TrackRewardStatus.Claimed);
        _lock?.SetActive(trackStatus == TrackStatus.Locked);
        ShowContents(RewardObject);
    }

    public void Claim()
    {
        // Turned off before the runner is called, so that a second press can't claim again. The
        // next SetReward decides anew whether it is shown and usable.
        _claimButton.Interactable = false;
        Running.Runner.ClaimReward(_reward);
        Sounds.PlaySound("coins");
        // A card that is new may have brought up a dialog in the screen's place.
        if (Object.ActiveInTree) _claimAnimation = StartRoutine(PlayClaim());
    }

    /// <summary>Tells about a person or a collector. Other rewards have nothing to tell, and in an event none has.</summary>
    public void OnInfoButton()
    {
        if (_dependencyContainer.Resolve<EntityStats>().IsInEvent || RewardObject?.Currency is not { } currency) return;
        if (currency is IUpgradeableCurrency { currencyData.CurrencyType: CurrencyType.CardCharacter } character)
        {
            if (character.obtained) Screens.ShowModal<CharacterInfoModal>(forceToTopOfQueue: false)?.Initialize(character);
            else Screens.ShowModal<CharacterInfoLockedModal>(forceToTopOfQueue: false)?.Initialize(character);
        }
        else if (currency.ContainsTagOrRarity("shrd_collector_token_tag"))
        {
            Screens.ShowModal<CollectorInfoModal>(forceToTopOfQueue: false)?.Initialize(currency);
        }
    }

    // Once, and never cleared: the introduction listens to the same button.
    protected override void OnCreated()
    {
        _claimButton.Clicked.Add(Claim);
        _infoButton.Clicked.Add(OnInfoButton);
    }

    private void ShowContents(RewardObject? reward)
    {
        // Visuals exist only with a reward, which is why the code below may use the reward without
        // a check wherever visuals is not null.
        ICurrencyVisualData? visuals = reward?.RewardVisuals;
        _payoutText.Text = reward is null ? "Error" : $"{reward.CurrencyAmount.currencyAmount}";
        _nameText.Text = RewardName = visuals?.NameAfter(reward!.CurrencyAmount.currencyAmount) ?? "";
        // The first icon that exists wins: medium, small, then reward. With none, the picture is
        // hidden below.
        _rewardImage.Sprite = visuals?.IconMedium ?? visuals?.IconSmall ?? visuals?.IconReward;

        // The large portrait needs the optional image, visuals and a character card. It and the
        // icon are never on together, and both stay off when there is neither portrait nor icon.
        bool isLarge = _addressableImage is not null && visuals is not null && reward!.Currency?.currencyData.CurrencyType == CurrencyType.CardCharacter;
        _rewardImage.Object.SetActive(!isLarge && _rewardImage.Sprite is not null);
        _addressableImage?.Object.SetActive(isLarge);
        if (isLarge) _addressableImage!.ShowSprite(visuals!.IconLarge);
    }

    private IEnumerator PlayClaim()
    {
        _animator.Enabled = true;
        _animator.SetTrigger("Claim");
        yield return new WaitSeconds(ClaimSeconds);
        _animator.Enabled = false;
        _claimedCheck.SetActive(true);
    }
}
