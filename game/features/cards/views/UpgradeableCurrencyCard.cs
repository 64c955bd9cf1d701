using Core;
using UI;
using Veltrane;

namespace Features.Cards;

/// <summary>A card that follows its currency: it holds one view, which it replaces as the player comes nearer to owning it.</summary>
public abstract class UpgradeableCurrencyCard : Component
{
    /// <summary>While this object is active, the portrait stays loaded.</summary>
    [Authored(Optional = true)]
    protected SceneObject? rootContainer;

    protected IUpgradeableCurrency _upgradeableCurrency = null!;
    protected IActionManager _actionManager = null!;
    protected bool _initialized;
    private SceneObject? _stateView;

    /// <summary>What a list scrolls to; made by the list that needs it.</summary>
    public Anchor? Anchor { get; set; }

    protected static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    /// <summary>Shows that card, also in place of another. Options of another kind of card count as none.</summary>
    public abstract void Initialize(IUpgradeableCurrency currency, UpgradeableCurrencyCardOptions? options);

    public void SetRootContainer(SceneObject? cardRootContainer) => rootContainer = cardRootContainer;

    /// <summary>Until the card is disabled.</summary>
    protected void Follow<T>(object? instance, Action refresh) where T : IEvent => this.ListenWhileEnabled<T>(_actionManager, _ => refresh(), instance);

    protected void FollowCurrency(Action refresh)
    {
        Follow<CurrencyChangedEvent>(_upgradeableCurrency, refresh);
        Follow<CurrencyObtainedEvent>(_upgradeableCurrency, refresh);
        Follow<CurrencyUnlockedEvent>(_upgradeableCurrency, refresh);
    }

    protected void RemoveView()
    {
        // It would be found, and follow its currency, until the end of the frame.
        _stateView?.SetActive(false);
        _stateView?.Destroy();
        _stateView = null;
    }

    protected T CreateView<T>(Template template) where T : Component
    {
        T view = template.Create<T>(Node);
        view.Node.SetAsFirstSibling();
        _stateView = view.Object;
        return view;
    }
}
