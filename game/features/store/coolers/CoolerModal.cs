using System.Collections;
using System.Numerics;
using Core;
using Core.Analytics;
using Features.Cards;
using Localization;
using Veltrane;
using Vuxo.Audio;

namespace UI.Modals;

/// <summary>
/// The opening of every crate: it is knocked open, its cards come out one by one, and at last all lie side by side. The rewards
/// have been granted before, so that ending the game in here loses nothing.
/// </summary>
public partial class CoolerModal : Modal, ISoundTriggerMediator
{
    private const string FreeCrate = "free_cooler", BattleCrate = "boss_battle";
    private const int FirstStageToRevealAll = 4;

    /// <summary>How long a card that has just started lets taps pass: the second of a double click would skip it unseen.</summary>
    private const float RestSecondsPerCard = 0.35f;

    /// <summary>Whoever taps through the cards taps where the button to collect appears, and is to see them all first.</summary>
    private const float RestSecondsForAll = 0.75f;

    [Authored]
    private LayoutRect overlayCanvas = null!;

    /// <summary>A tap brings the next card.</summary>
    [Authored]
    private Button _skipButton = null!;

    [Authored]
    private Button _collectRewardsButton = null!;

    [Authored]
    private SceneObject tapNextButton = null!;

    /// <summary>Reveals everything at once.</summary>
    [Authored]
    private Button _autoCompleteButton = null!;

    [Authored]
    private CardSpread _rewardCardParent = null!;

    [Authored]
    private Template _rewardCardTemplate = null!;

    [Authored]
    private Animator soloCardAnimator = null!;

    [Authored]
    private Node soloCardContainer = null!;

    [Authored]
    private CardFlourish _flourish = null!;

    [Authored]
    private Node _coolerParent = null!;

    [Authored(Optional = true)]
    private float _coolerScaleOffset = 1;

    /// <summary>How many cards are still in the crate.</summary>
    [Authored]
    private Label _cardCount = null!;

    [Authored]
    private SceneObject _cardCountDisplay = null!;

    [Authored]
    private Picture _backgroundRenderer = null!;

    [Authored]
    private Sprite _dayBackground = null!;

    [Authored]
    private Sprite _nightBackground = null!;

    /// <summary>The town behind the background. The battle has its own, after dark.</summary>
    [Authored]
    private SceneObject _dayScenery = null!;

    [Authored]
    private string soundHockeyStickSwish = null!;

    [Authored]
    private string soundHockeyStickSlap = null!;

    [Authored]
    private string soundCardReveal = null!;

    [Authored]
    private string soundNewCardReveal = null!;

    [Authored]
    private CardRevealSequence _cardRevealSequence = null!;

    [Authored]
    private Label _cardRevealSubHeadingText = null!;

    /// <summary>In front of all cards, so that none covers its neighbour's sparkles.</summary>
    [Authored]
    private Node _cardsSparklesContainer = null!;

    [Authored(Optional = true)]
    private float _sparklesEmissionRateSolo = 0.5f;

    [Authored(Optional = true)]
    private float _sparklesEmissionRateMultiple = 0.5f;

    private string _type = "";
    private string _currentCardRevealSound = "";
    private CoolerController? _spawnedCooler;
    private CoolerModalCard? _soloCard;
    private bool _coolerOpened, _overviewBegun;

    /// <summary>Until the battle lets the player collect.</summary>
    private bool _keepHidden = true;

    /// <summary>The player has collected; the dialog closes next.</summary>
    public event Action? OnCoolerCollect;

    /// <summary>All cards lie side by side.</summary>
    public event Action? OnCoolerCollectReady;

    public override bool AllowBackButtonClosing => false;

    public override Button? PositiveButton => _collectRewardsButton;

    /// <summary>The whole screen, until the cards lie side by side.</summary>
    public Button TapArea => _skipButton;

    public string hockeyStickSound => soundHockeyStickSwish;

    /// <param name="rewards">Granted already. Only the friends' bonus on the free crate is added here.</param>
    /// <param name="type">Where the crate comes from, such as "goal_complete".</param>
    public void Initialize(IList<CurrencyAmount> rewards, ICoolerVisualData? coolerVisualData, string type, string subType)
    {
        base.Initialize();
        _entityStats = DependencyContainer.Resolve<EntityStats>();
        _currencyManager = DependencyContainer.Resolve<ICurrencyManager>();
        _type = type;
        _skipButton.Object.SetActive(true);
        _autoCompleteButton.Object.SetActive(false);
        _autoCompleteButton.Clicked.Add(OnAutoCompleteButton);
        _collectRewardsButton.Object.SetActive(false);
        CloseAfter(_collectRewardsButton, () => OnCoolerCollect?.Invoke());
        tapNextButton.SetActive(false);
        CurrencyAmount[] allRewards = [.. rewards];
        AnalyticsMediator.Report(platform => platform.OnOpenGacha(type, subType, allRewards));

        _cardCountDisplay.SetActive(false);
        _cardCount.Text = $"{rewards.Count}";
        _cardRevealSubHeadingText.Text = Translator.PhraseVar("coolercard_reveal_subheading", rewards.Count);
        _backgroundRenderer.Sprite = type == BattleCrate ? _nightBackground : _dayBackground;
        _dayScenery.SetActive(type != BattleCrate);
        QueueRewards(rewards);
        UnopenedCrates.Instance.Add(this, [.. _rewardQueue.Select(card => new CurrencyAmount(card.currencyId, card.targetAmount + card.bonusAmount))]);
        SpawnCooler(coolerVisualData);
    }

    /// <summary>The oar has hit the crate.</summary>
    public void OpenCooler()
    {
        _coolerOpened = true;
        Sounds.PlaySound(soundHockeyStickSlap);
        _cardRevealSequence.StartDimmerRevealSequence(_spawnedCooler?.Object.Name ?? "");
        if (_spawnedCooler is null) StartReveal();
        else _spawnedCooler.Open();
    }

    public void ShowCollectButtonForBossBattle()
    {
        _keepHidden = false;
        OfferToCollect();
    }

    public void OnSoundTrigger(AnimationSoundSlot slot)
    {
        if (slot.Name == "CardReveal") slot.SoundKey = _currentCardRevealSound;
    }

    protected override void OnStarted() => overlayCanvas.Fill();

    protected override void OnAppPaused(bool paused)
    {
        if (paused && _coolerOpened) ShowOverview();
    }

    protected override void OnAppFocused(bool focused)
    {
        if (focused && _coolerOpened) ShowOverview();
    }

    private void SpawnCooler(ICoolerVisualData? visualData)
    {
        _spawnedCooler = visualData?.CoolerController?.Create<CoolerController>(_coolerParent);
        if (_spawnedCooler is null) return;
        _spawnedCooler.Node.LocalPosition = Vector3.Zero;
        _spawnedCooler.Node.LocalScale = new Vector3(_coolerScaleOffset);
        _spawnedCooler.onOpen += StartReveal;
        // The contest's crate has dropped before the contest.
        if (_type == BattleCrate) _spawnedCooler.Stand();
    }

    private void StartReveal()
    {
        if (_overviewBegun) return;
        tapNextButton.SetActive(true);
        // In the evening the day has ended, and no stage is the current one.
        bool knowsCrates = DependencyContainer.Resolve<IStage>().StageIndex() >= FirstStageToRevealAll || _entityStats.IsInEvent;
        _autoCompleteButton.Object.SetActive(knowsCrates && _soloRewardQueue.Count >= 2);
        _skipButton.Clicked.Add(OnTap);
        _cardCountDisplay.SetActive(_soloRewardQueue.Count > 0);
        if (_soloRewardQueue.Count > 0) ShowNextCard();
    }

    private void OnTap()
    {
        if (_soloRewardQueue.Count > 0) ShowNextCard();
        else ShowOverview();
    }

    private void ShowNextCard()
    {
        _skipButton.Rest(RestSecondsPerCard);
        _soloCard?.Object.Destroy();
        DisplayCurrencyAmount entry = _soloRewardQueue.Dequeue();
        soloCardAnimator.Object.SetActive(true);
        soloCardAnimator.Play("Reveal");
        _flourish.Prepare(entry.currency!);
        bool isNew = entry.displayNew || entry.currency is IUpgradeableCurrency { obtained: false };
        _currentCardRevealSound = isNew ? soundNewCardReveal : soundCardReveal;
        _cardCount.Text = $"{_soloRewardQueue.Count}";

        _soloCard = CreateCard(soloCardContainer, _sparklesEmissionRateSolo);
        _soloCard.Rect.SetPivotAndAnchors(new Vector2(0.5f));
        _soloCard.Node.LocalPosition = Vector3.Zero;
        _soloCard.Initialize(entry, countUp: true, animateCountDisplay: true);
    }

    private CoolerModalCard CreateCard(Node parent, float sparklesPerSecond)
    {
        CoolerModalCard card = _rewardCardTemplate.Create<CoolerModalCard>(parent);
        card.SparkleParticleSystem.EmissionRate = sparklesPerSecond;
        return card;
    }

    private void OnAutoCompleteButton()
    {
        if (PexilRemoteConfig.Instance.SendSkipGachaAnalytics)
            AnalyticsMediator.Report(platform => platform.OnSkipGacha(_type));
        ShowOverview();
    }

    /// <summary>Only the first call counts: every change of window asks for it again.</summary>
    private void ShowOverview()
    {
        if (_overviewBegun) return;
        _overviewBegun = true;
        _skipButton.Clicked.Clear();
        _soloCard?.Object.Destroy();
        soloCardAnimator.Object.SetActive(false);
        _cardCountDisplay.SetActive(false);
        _autoCompleteButton.Object.SetActive(false);
        tapNextButton.SetActive(false);
        if (_spawnedCooler?.DoesCloseTriggerExist() == true) _spawnedCooler.CloseCrate(LayOutCards);
        else LayOutCards();
    }

    private void LayOutCards()
    {
        var cards = new List<CoolerModalCard>();
        while (_rewardQueue.TryDequeue(out DisplayCurrencyAmount? entry))
        {
            CoolerModalCard card = CreateCard(_rewardCardParent.Node, _sparklesEmissionRateMultiple);
            card.SparkleParticleSystem.Object.SetActive(false);
            card.Initialize(entry, countUp: false, animateCountDisplay: false);
            cards.Add(card);
        }
        _rewardCardParent.Arrange(cards);
        _skipButton.Object.SetActive(false);
        OnCoolerCollectReady?.Invoke();
        _cardRevealSequence.StartCardRevealSequence();
        if (_type != BattleCrate || !_keepHidden) OfferToCollect();
        if (Object.ActiveInTree) StartRoutine(BringSparklesForward(cards));
    }

    private void OfferToCollect()
    {
        _collectRewardsButton.Object.SetActive(true);
        _collectRewardsButton.Rest(RestSecondsForAll);
    }

    private IEnumerator BringSparklesForward(List<CoolerModalCard> cards)
    {
        yield return null;
        foreach (CoolerModalCard card in cards)
        {
            card.SparkleParticleSystem.Node.SetParent(_cardsSparklesContainer);
            card.SparkleParticleSystem.Object.SetActive(true);
        }
    }
}
