/*
 * Leads from the end of the contest to the start of the next day, as a chain in which each step
 * sets off the next. ShowRewards waits for the collect button, Ascend ends the stage, and
 * GrantRewards answers the resulting action by queueing the payment. The granted event then opens
 * the crate in ShowCooler, and its collection leads through the new characters to the party's end
 * and the start-day modal. Event subscriptions are made before the call that triggers them, and
 * that order must stay, or the chain would stall.
 */
using Core;
using Localization;
using UI;
using UI.Modals;
using Veltrane;

// After the contest: the stage ends and is paid for, the crate is opened, new people say hello, and the night falls.
public partial class BossBattleController
{
    private const float NewCharacterCheckSeconds = 0.2f;

    [Authored]
    private SceneObject rewardsScene = null!;

    [Authored]
    private Label rewardCountDisplay = null!;

    [Authored(Optional = true)]
    private string countRewardTextPrefix = "";

    [Authored]
    private Button collectRewardsButton = null!;

    /// <summary>The slot of the crate's looks.</summary>
    [Authored]
    private int visualDataSlot;

    [Authored]
    private Template coolerModalTemplate = null!;

    [Authored]
    private Node coolerModalParent = null!;

    [Authored]
    private SceneObject newCharacterBackground = null!;

    [Authored]
    private Template newCharacterModalTemplate = null!;

    [Authored]
    private Node newCharacterModalParent = null!;

    [Authored]
    private SceneObject battleEndScene = null!;

    [Authored]
    private Label battleEndMessageDisplay = null!;

    [Authored]
    private Button battleEndButton = null!;

    [Authored]
    private StartDayModal startDayModal = null!;

    private ScreenManager _screenManager = null!;
    private ICoolerVisualData? _coolerVisualData;
    /// <summary>
    /// Both start empty, so a crate that is skipped leaves ShowNewCharacters with nobody to
    /// introduce.
    /// </summary>
    private CurrencyAmount[] _coolerRewards = [], _lastGoalRewards = [];

    private void ShowRewards()
    {
        coolerDrop.SetActive(false);
        _state = BattleState.Rewards;
        rewardCountDisplay.Text = countRewardTextPrefix + _completedLevels;
        timesUpModal.SetActive(false);
        battleScene.SetActive(false);
        rewardsScene.SetActive(true);
        collectRewardsButton.Clicked.Add(Ascend);
    }

    private void Ascend()
    {
        // A second tap must not end the next day as well.
        collectRewardsButton.Clicked.Clear();
        // Has to come before the ascension, while the stage can still be asked for its finished
        // goals.
        ClaimLastGoals();
        _actionManager.SubscribeOnce<AscendAction>(_ => GrantRewards());
        PexilLoader.Instance.Ascend();
    }

    /// <summary>The shops have worked on during the contest. What that was worth lies in the evening's crate.</summary>
    private void ClaimLastGoals()
    {
        // Listens just while ClaimReadyGoals runs. Results are appended, so several claimed goals
        // add up in one list.
        Action unsubscribe = _actionManager.SubscribeEventListener<ClaimGoalAction>(claimed => _lastGoalRewards = [.. _lastGoalRewards, .. claimed.rewardResults]);
        _currentStage.ClaimReadyGoals();
        unsubscribe();
    }

    /// <summary>In the same step as the stage's end, so that no save has the one without the other.</summary>
    private void GrantRewards()
    {
        rewardsScene.SetActive(false);
        // A grant without currency amounts counts as empty, and the goals' rewards are added
        // behind it. The payment itself is worked out from the total power gained, not from the
        // number of completed levels.
        _actionManager.SubscribeOnce<AscensionRewardsGrantedEvent>(granted => ShowCooler([.. granted.currencyRewardAmounts ?? [], .. _lastGoalRewards]));
        var grant = _actionManager.GetAction<GrantAscendRewardsAction>();
        grant.Load(_currentStage, _totalPowerGained);
        _actionManager.QueueAction(grant, _currentStage);
    }

    private void ShowCooler(CurrencyAmount[] rewards)
    {
        _screenManager.HideAllScreens();
        coolerParent.SetActive(false);
        // Without rewards there is no crate to collect, so the next step is called directly
        // instead of through OnCoolerCollect.
        if (rewards.Length == 0)
        {
            ShowNewCharacters();
            return;
        }
        _coolerRewards = rewards;
        var cooler = coolerModalTemplate.Create<CoolerModal>(coolerModalParent);
        cooler.Initialize(rewards, _coolerVisualData, "boss_battle", "");
        cooler.OnCoolerCollect += ShowNewCharacters;
        cooler.OnCoolerCollectReady += () =>
        {
            _actionManager.DispatchEventImmediate(new AscensionRewardsCollected { stage = _currentStage });
            this.AfterTutorial(cooler.ShowCollectButtonForBossBattle);
        };
    }

    private void ShowNewCharacters()
    {
        _screenManager.ModalCanvas.Camera = Camera.Main;
        // A card counts as a newcomer if it is new and the amount held equals what this crate
        // gave. Holding 3 after receiving 3 means that there were none before; holding 5 after
        // receiving 3 means that 2 were there already, and the card is left out.
        IEnumerable<IUpgradeableCurrency> newcomers =
            from reward in _coolerRewards.CombineAmounts()
            let card = _entityStats.GetCurrency(reward.currencyId) as IUpgradeableCurrency
            where card is { currencyData.CurrencyType: CurrencyType.CardCharacter, isNew: true } && card.Get() == reward.currencyAmount
            select card;
        Introduce(new Queue<IUpgradeableCurrency>(newcomers), shown: null);
    }

    /// <summary>
    /// Polls instead of waiting for an event: while a modal exists, it calls itself again after
    /// NewCharacterCheckSeconds. Once the modal is gone, the next card is dequeued in the same
    /// call, so the background stays on between two newcomers. With two cards, the first modal's
    /// end opens the second, and the second's end finds the queue empty and moves on to
    /// ShowPartyOver.
    /// </summary>
    private void Introduce(Queue<IUpgradeableCurrency> newcomers, NewCharacterModal? shown)
    {
        if (!shown.Exists() && newcomers.TryDequeue(out IUpgradeableCurrency? card))
        {
            shown = newCharacterModalTemplate.Create<NewCharacterModal>(newCharacterModalParent);
            shown.Initialize(card);
        }
        newCharacterBackground.SetActive(shown.Exists());
        if (shown.Exists()) _nextScene.After(NewCharacterCheckSeconds, () => Introduce(newcomers, shown));
        else ShowPartyOver();
    }

    private void ShowPartyOver()
    {
        _state = BattleState.PartyOver;
        // The stage index counts from zero, hence the conversion before it is shown to the player.
        battleEndMessageDisplay.Text = Translator.PhraseVar("bossbattle_battleendmessage", _currentStage.StageIndex().ToStringFromZeroIndexed());
        battleEndScene.SetActive(true);
        battleEndButton.Clicked.Add(ShowStartDayModal);
    }

    private void ShowStartDayModal()
    {
        _state = BattleState.StartDay;
        startDayModal.Object.SetActive(true);
    }
}
