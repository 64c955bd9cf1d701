using System.Collections;
using System.Numerics;
using Core;
using Localization;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>Slides in above the footer when the bank has grown, counts its total up, and slides out. A tap on it leads to the bank.</summary>
public class FooterBankDisplay : Component
{
    private static readonly int Fill = Animator.Id("fill");

    [Authored]
    private Button button = null!;

    [Authored]
    private LayoutRect containerTransform = null!;

    /// <summary>Has the states SlideIn, SlideOut and Hidden.</summary>
    [Authored]
    private Animator containerAnimator = null!;

    [Authored]
    private Animator coolerAnimator = null!;

    [Authored(Optional = true)]
    private SceneObject? bestDealBadge;

    [Authored]
    private Label bankAmountDisplay = null!;

    [Authored]
    private Label bankAmountAddedDisplay = null!;

    /// <summary>How much larger than usual the added amount is, over the seconds of its pulse.</summary>
    [Authored]
    private Curve addedAmountPulseCurve = null!;

    [Authored]
    private CurrencySprayDisplay _quispBankSprayDisplay = null!;

    [Authored]
    private Curve _sprayPulseCurve = null!;

    [Authored(Optional = true)]
    private float countUpDelay;

    [Authored(Optional = true)]
    private float countUpTime = 1.5f;

    [Authored(Optional = true)]
    private float hideDelay = 0.5f;

    [Authored]
    private StoreScreen.StoreAnchors anchor;

    private BankService _bankService = null!;
    private ScreenManager _screenManager = null!;
    private EntityStats _entityStats = null!;
    private Canvas? _canvas;
    private Routine? _show, _pending;

    /// <summary>The award that waits for its show: the total before it, and the sum of what came since.</summary>
    private (int Start, int Added)? _waiting;

    private int _shownTotal = -1;

    /// <summary>Whether it shows an award now.</summary>
    public bool IsActive => _show is { IsDone: false };

    /// <summary>Announces an award as soon as nothing is in the way. Those that come until then are added to it.</summary>
    public void AddAmount(double startingAmount, double deltaAmount)
    {
        int added = (int)deltaAmount is var whole and not 0 ? whole : 1;
        _waiting = _waiting is var (start, sum) ? (start, sum + added) : ((int)startingAmount, added);
        ShowWhenClear();
    }

    /// <summary>Ends a show with the bank's true total.</summary>
    public void Complete()
    {
        bankAmountAddedDisplay.Node.LocalScale = bankAmountDisplay.Node.LocalScale = Vector3.One;
        ShowTotal((int)_bankService.Amount);
        containerAnimator.Play("SlideOut");
        StopRoutine(_show);
    }

    public void JumpToStore()
    {
        StopRoutine(_show);
        containerAnimator.Play("Hidden");
        _screenManager.JumpToStoreAnchor(anchor);
    }

    protected override void OnCreated()
    {
        DependencyContainer container = PexilLoader.Instance.DependencyContainer!;
        _bankService = container.Resolve<BankService>();
        _screenManager = container.Resolve<ScreenManager>();
        _entityStats = container.Resolve<EntityStats>();
        _canvas = GetInParents<Canvas>();
        button.Clicked.Add(JumpToStore);
        _quispBankSprayDisplay.Initialize(_sprayPulseCurve);
    }

    /// <summary>A dialog that hides the game ends all routines here; an award that waited goes on waiting.</summary>
    protected override void OnEnabled() => ShowWhenClear();

    private void ShowWhenClear()
    {
        if (_waiting is not null && ActiveAndEnabled && _pending is not { IsDone: false }) _pending = StartRoutine(WaitUntilClear());
    }

    private IEnumerator WaitUntilClear()
    {
        // The dialog that a purchase opens comes after the spending, in the same frame.
        do yield return null;
        while (_screenManager.ActiveModal is not null || _canvas is { Enabled: false } || IsActive);
        (int start, int added) = _waiting!.Value;
        _waiting = null;
        _show = StartRoutine(Show(start, added));
    }

    private IEnumerator Show(int start, int added)
    {
        bestDealBadge?.SetActive(_bankService.Amount >= BankService.BestDealAmount);
        bankAmountAddedDisplay.Text = "+" + Translator.AbbreviateNumberShort(added);
        ShowTotal(start);
        containerTransform.Object.SetActive(true);
        containerAnimator.Play("SlideIn");
        coolerAnimator.SetTrigger(Fill);
        yield return new WaitSeconds(countUpDelay);
        _quispBankSprayDisplay.SprayCurrency(_entityStats.SoftCurrency!, Vector2.Zero, added, ParticleCount.RelativeToBalance);
        for (float time = 0; time < countUpTime + hideDelay; time += GameTime.Delta)
        {
            CountUp(start, time);
            yield return null;
        }
        Complete();
    }

    private void CountUp(int start, float time)
    {
        _quispBankSprayDisplay.Update();
        bankAmountAddedDisplay.Node.LocalScale = new Vector3(1 + addedAmountPulseCurve.Evaluate(time));
        float step = Math.Min(time / countUpTime, 1);
        ShowTotal((int)float.Lerp(start, (int)_bankService.Amount, step * step * (3 - 2 * step)));
    }

    private void ShowTotal(int total)
    {
        if (total == _shownTotal) return;
        _shownTotal = total;
        bankAmountDisplay.Text = $"{SpriteTag.Of("Icon_Quisp")}x{Translator.AbbreviateNumberShort(total)}";
    }
}
