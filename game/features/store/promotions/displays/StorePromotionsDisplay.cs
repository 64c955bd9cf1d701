/*
 * Keeps the rows of the store in step with PromotionsManager. OnCreated hands the rows their
 * services, subscribes Refresh to the manager's changes and fills the rows for the first time; the
 * rows must be initialised before that, as they use the services to draw rewards. From then on
 * Refresh deals out the promotions, and a routine updates the timers once a second.
 */
using Core;
using Features.Cards;
using Services.StoreService;
using UI.Screens;

namespace UI;

/// <summary>The promotions in the store: the latest ones, a row each.</summary>
public class StorePromotionsDisplay : Component
{
    [Authored]
    private GameScreen.Type location;

    /// <summary>Otherwise a tap takes the offer at once.</summary>
    [Authored(Optional = true)]
    private bool showConfirmation = true;

    [Authored]
    private RewardCardSpawner rewardCardSpawner = null!;

    [Authored]
    private PromotionStoreDisplay[] displays = null!;

    private PromotionsManager? _promotionsManager;

    public void Refresh()
    {
        Promotion[] shown = [.. _promotionsManager!.ShownOn(location).OrderByDescending(promotion => promotion.Save.startTime)];
        // Rows beyond the last promotion get null and so become empty; promotions beyond the last
        // row, the earliest started, aren't shown.
        foreach ((int index, PromotionStoreDisplay row) in displays.Index()) row.UpdatePromotion(shown.ElementAtOrDefault(index));
    }

    public void PromoClicked(Promotion? promotion) => _promotionsManager!.OpenOrTake(promotion, showConfirmation).DoNotAwait();

    protected override void OnCreated()
    {
        var container = PexilLoader.Instance.DependencyContainer!;
        _promotionsManager = container.Resolve<PromotionsManager>();
        foreach (PromotionStoreDisplay row in displays) row.Initialize(PromoClicked, rewardCardSpawner, container.Resolve<EntityStats>(), container.Resolve<Store>());
        _promotionsManager.OnChange += Refresh;
        Refresh();
    }

    protected override void OnEnabled() => this.EverySecond(() => Array.ForEach(displays, row => row.UpdateTimer()));

    protected override void OnDestroyed() => _promotionsManager?.OnChange -= Refresh;
}
