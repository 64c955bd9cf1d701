/*
 * Checks that rewards are paid, shown and announced once and in the right order, whichever way
 * their dialogs are closed. Each test gets a fresh game on day 2, whose constructor subscription
 * notes the currency and amount of every spray in _sprayed. The crate tests start with
 * ClaimCrateGoal and then tap their way through the crate, while the others open a dialog or an
 * effect directly. What the purse holds and what the screen shows are read separately, because the
 * display may lag behind on purpose.
 */
using System.Numerics;
using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main;

public sealed class GoalRewardTests : IDisposable
{
    private const string Lanterns = "mg01_currency_soft", Pearls = "shrd_currency_hard", Hazel = "mg01_hazel_card";

    private readonly WholeGame _game = new(day: 2);
    private readonly List<(string Id, double Amount)> _sprayed = [];

    /// <summary>
    /// Subscribed before any test acts, so a reward that flies twice shows up as a second entry.
    /// </summary>
    public GoalRewardTests() => _game.Get<IActionManager>().SubscribeEventListener<CurrencyManuallySprayedEvent>(
        spray => _sprayed.Add((spray.currency.currencyData.id, spray.difference)));

    /// <summary>The second day's first goal pays a crate.</summary>
    private IGoal CrateGoal => _game.Stats.CurrentStage!.activeGoals[0]!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_goal_s_crate_is_paid_at_once_but_tutorials_hear_of_it_only_when_it_has_been_collected()
    {
        int claims = 0;
        _game.Get<IActionManager>().SubscribeEventListener<GoalClaimedEvent>(_ => claims++);
        double before = _game.Amount(Lanterns);
        ClaimCrateGoal();
        _game.Look(_game.Dialog<GoalCompleteModal>(), "goal_crate");
        double paid = _game.Amount(Lanterns);
        Assert.True(paid > before);
        // The purse is already fuller, but the counter on the screen keeps the old amount until
        // the crate has been collected.
        Assert.Equal($"{before}", _game.Text("Lanterns/Amount"));

        _game.Tap("CoolerOpenButton");
        _game.RevealCrate();
        // Opening and revealing the crate is not enough: no claim has been announced and the
        // counter still stands where it was. Only the button below brings both.
        Assert.Equal((0, $"{before}"), (claims, _game.Text("Lanterns/Amount")));
        _game.Tap("ButtonComplete");
        Assert.Equal((1, paid, $"{paid}"), (claims, _game.Amount(Lanterns), _game.Text("Lanterns/Amount")));
    }

    [Fact]
    public void A_goal_and_its_crate_are_heard_once()
    {
        var heard = new SoundRecorder();
        // The recorder takes over after the game has started, so it hears only what follows from
        // the claim.
        Mixer.Output = heard;
        ClaimCrateGoal();
        _game.Tap("CoolerOpenButton");
        _game.RevealCrate();
        _game.Tap("ButtonComplete");
        Assert.Equal([1, 1, 1, 1], new[] { "goal", "crate_lands", "crate_opens", "crate_closes" }.Select(heard.Count));
    }

    [Fact]
    public void Somebody_new_says_hello_only_after_their_crate_has_been_opened()
    {
        ClaimCrateGoal();
        // ClaimCrateGoal holds back such dialogs. Here they are let through again, so that only
        // the order of the queue keeps the newcomer waiting behind the crate.
        _game.Screens.preventUpgradeableModals = false;
        _game.Give(_game.Stats.AllCharacterCards.First(card => card is { obtained: false, currencyData.CurrencyType: CurrencyType.CardCharacter }).upgradeableId, 1);
        _game.Tap("CoolerOpenButton");
        _game.Dialog<CoolerModal>();
        _game.OpenCrate();
        _game.Dialog<NewCharacterModal>();
    }

    [Fact]
    public void Quitting_in_a_goal_s_crate_keeps_what_was_in_it_and_the_goal_stays_claimed()
    {
        ClaimCrateGoal();
        // The crate is skipped through but not completed, so the restart happens while its dialog
        // still waits.
        _game.Tap("CoolerOpenButton", "SkipButton", "SkipButton", "SkipButton");
        Dictionary<string, double> held = Holdings();
        _game.Restart();
        Assert.Equal(held, Holdings());
        Assert.Equal(1, _game.Stats.ClaimedGoalCount);

        Dictionary<string, double> Holdings() => _game.Get<ICurrencyManager>().GetAllCurrencies().ToDictionary(one => one.currencyData.id, one => one.Get());
    }

    [Fact]
    public void Every_goal_of_the_day_has_a_picture_in_its_dialog()
    {
        // A slot can be empty, and OfType passes over the nulls.
        foreach (IGoal goal in _game.Stats.CurrentStage!.activeGoals.OfType<IGoal>())
        {
            GoalInfoModal dialog = _game.Show<GoalInfoModal>(info => info.Initialize(goal, goal.goalExtendedData.GoalWording, Assets.Load<Sprite>("crate_wooden")));
            Assert.NotNull(dialog.Node.Find("Content/Logo")!.Object.Get<Picture>()!.Sprite);
            _game.Tap("Content/Footer/Button");
        }
        Assert.Equal(0, _game.Stats.ClaimedGoalCount);
    }

    [Fact]
    public void A_general_reward_flies_once_however_its_dialog_is_closed()
    {
        var spray = new SpriteSprayerParameters(_game.Stats.SoftCurrency!, 7, Vector3.Zero, "test");
        GeneralRewardModal dialog = _game.Show<GeneralRewardModal>(
            reward => reward.Show("generalreward_cashreward_header", "generalreward_cashreward_body", "$12.5K", spray, null, multiplier: 3));
        _game.Tap("ContinueButton");
        // The dialog is closed a second time after its button was tapped. One spray of 7 must
        // remain, which also shows that the multiplier of 3 does not change the amount that flies.
        dialog.Close();
        Assert.Equal([(Lanterns, 7)], _sprayed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_reward_effect_lets_each_amount_fly_once_from_the_last_to_the_first_also_when_it_is_cut_short(bool isCutShort)
    {
        var effect = Lantern.Templates.Get("RewardEffect").Create<RewardEffect>(_game.Screens.ModalCanvas.Node);
        effect.AddItems([new CurrencyAmount(Pearls, 1), new CurrencyAmount(Lanterns, 2), new CurrencyAmount(Hazel, 3)], "test");
        _game.Host.Run(0.4);
        // The last item comes first, so after 0.4 seconds the label shows the 3 cards.
        Assert.Equal("x3", effect.GetInChildren<Label>()!.Text);
        // Switching the effect off must let the remaining amounts fly all the same, in the same
        // order, and the effect has to be gone afterwards in both cases.
        if (isCutShort) effect.Object.SetActive(false);
        _game.Host.Run(4);
        Assert.Equal([(Hazel, 3), (Lanterns, 2), (Pearls, 1)], _sprayed);
        Assert.False(effect.Exists());
    }

    private void ClaimCrateGoal()
    {
        // Cards from the crate could bring up dialogs of their own, which would get in the way of
        // the taps that follow.
        _game.Screens.preventUpgradeableModals = true;
        // The largest possible progress reaches the goal whatever its target is. It has to come
        // before the claim.
        CrateGoal.goalSequenceSavedData.Progress(double.MaxValue);
        _game.Stats.CurrentStage!.ClaimGoal(CrateGoal);
        _game.Host.Run(1);
    }
}
