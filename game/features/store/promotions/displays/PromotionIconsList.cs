/*
 * Turns the promotions that PromotionsManager shows on one screen into icons. Refresh drives it:
 * it destroys the old icons, sorts the promotions into groups by type, lets Pick choose from a
 * group, and has Spawn create an icon in the place that belongs to it. It runs when the component
 * is enabled and whenever the manager reports a change. Between refreshes a routine calls
 * UpdateTimer on the spawned icons once a second, and a tap goes through PromoClicked to the
 * manager.
 */
using Core;
using Services.StoreService;
using UI.Screens;
using Veltrane;
using static Veltrane.PromotionData;

namespace UI;

/// <summary>Shows a screen's promotions as icons: two ordinary ones, the global one, and the one for new players.</summary>
public class PromotionIconsList : Component
{
    /// <summary>
    /// Indexes into Locations where a group begins; the index of a pick is added. Two ordinary
    /// picks thus stand at 0 and 1, which is why the global one starts at 2.
    /// </summary>
    private const int OrdinarySlot = 0, GlobalSlot = 2, NewPlayerSlot = 3;

    [Authored]
    private GameScreen.Type location;

    /// <summary>Otherwise a tap takes the offer at once.</summary>
    [Authored(Optional = true)]
    private bool showConfirmation = true;

    /// <summary>Where the icons stand. One with "Location" in its name is hidden while it is empty.</summary>
    [Authored]
    private LayoutRect[] locations = null!;

    /// <summary>The same places, unless it is set.</summary>
    [Authored(Optional = true)]
    private LayoutRect[]? eventLocations;

    private readonly List<PromotionIconDisplay> _spawnedDisplays = [];
    private PromotionsManager? _promotionsManager;
    private bool _inEvent;

    public IReadOnlyList<PromotionIconDisplay> SpawnedDisplays => _spawnedDisplays;

    public LayoutRect[] Locations => _inEvent ? eventLocations ?? locations : locations;

    /// <summary>A template for each type.</summary>
    public static IEnumerable<Template> Icons => GameSettings.Instance.PromoIconTemplates.Select(icon => icon.Asset!);

    /// <summary>The two of a group that get an icon: the foremost of its first two types, or the two foremost of its only type.</summary>
    public static IEnumerable<Promotion> Pick(IEnumerable<Promotion> group)
    {
        // GroupBy keeps the types in the order in which they first occur, so the order of the
        // input decides which two types come first. Within a type the highest stage leads, and
        // among equal stages the latest start.
        var types = group.GroupBy(promotion => promotion.Data.displayIcon)
            .Select(type => type.OrderByDescending(promotion => promotion.StageIndex).ThenByDescending(promotion => promotion.Save.startTime)).ToList();
        // An empty group also ends here, with an empty result, so the code below can count on one
        // type with at least one promotion.
        if (types.Count != 1) return types.Take(2).Select(type => type.First());

        Promotion? first = null, second = null;
        foreach (Promotion promotion in types[0])
        {
            if (Displaces(promotion, first)) first = promotion;
            else if (Displaces(promotion, second)) second = promotion;
        }
        return second is null ? [first!] : [first!, second];

        // A tie on both stage and start displaces nothing, so the promotion that came earlier
        // keeps its place.
        static bool Displaces(Promotion promotion, Promotion? pick) =>
            pick is null || pick.StageIndex < promotion.StageIndex || pick.Save.startTime < promotion.Save.startTime;
    }

    public void Refresh()
    {
        // A change that comes while the list is off is skipped here, and made up for by the
        // Refresh in OnEnabled.
        if (!ActiveAndEnabled || _promotionsManager is null) return;
        ClearIcons();
        // ToLookup reads the manager's promotions to the end before the first icon is spawned, so
        // MarkShown, called while spawning, doesn't run in the middle of that reading.
        var groups = _promotionsManager.ShownOn(location).ToLookup(promotion => promotion.Data.displayIcon switch
        {
            IconOptions.GlobalPromo => GlobalSlot,
            IconOptions.NewPlayerOffer => NewPlayerSlot,
            _ => OrdinarySlot,
        });
        foreach (var group in groups)
        {
            foreach ((int index, Promotion promotion) in Pick(group).Index()) Spawn(promotion, group.Key + index);
        }
    }

    /// <summary>
    /// An icon whose time is up has no CurrentPromotion and so isn't found, though it stays in the
    /// list until the next Refresh.
    /// </summary>
    public PromotionIconDisplay? GetIconDisplay(IconOptions iconType) => _spawnedDisplays.Find(icon => icon.CurrentPromotion?.Data.displayIcon == iconType);

    public void PromoClicked(Promotion? promotion) => _promotionsManager!.OpenOrTake(promotion, showConfirmation).DoNotAwait();

    protected override void OnCreated()
    {
        DependencyContainer? container = PexilLoader.Instance.DependencyContainer;
        _promotionsManager = container?.TryResolveNullable<PromotionsManager>();
        _inEvent = container?.TryResolveNullable<EntityStats>() is { IsInEvent: true };
        _promotionsManager?.OnChange += Refresh;
    }

    protected override void OnEnabled()
    {
        this.EverySecond(UpdateTimers);
        Refresh();
    }

    protected override void OnDestroyed() => _promotionsManager?.OnChange -= Refresh;

    private void UpdateTimers()
    {
        // An icon may open a dialog, and so change the list.
        for (int i = 0; i < _spawnedDisplays.Count; i++) _spawnedDisplays[i].UpdateTimer();
    }

    private void ClearIcons()
    {
        foreach (PromotionIconDisplay icon in _spawnedDisplays)
        {
            if (icon.Node.Parent!.Object is var holder && holder.Name.Contains("Location")) holder.SetActive(false);
            icon.Object.SetActive(false);
            icon.Object.Destroy();
        }
        _spawnedDisplays.Clear();
    }

    private void Spawn(Promotion promotion, int slot)
    {
        IconOptions type = promotion.Data.displayIcon;
        // The template is matched by the IconType it carries, which is what Initialize compares
        // again. A type without a template is logged and skipped, and the other icons still
        // appear.
        if (Icons.FirstOrDefault(icon => icon.Peek<PromotionIconDisplay>()?.IconType == type) is not { } template)
        {
            Debug.LogException(new InvalidOperationException("Could not find promotional Icon " + type));
            return;
        }
        if (slot >= Locations.Length)
        {
            Debug.LogException(new ArgumentOutOfRangeException(nameof(slot), "Trying to spawn a promo in a slot that doesn't exist"));
            return;
        }
        Locations[slot].Object.SetActive(true);
        var display = template.Create<PromotionIconDisplay>(Locations[slot]);
        _spawnedDisplays.Add(display);
        // Initialize must come first, since UpdatePromotion decides from CurrentPromotion whether
        // the icon is visible.
        display.Initialize(PromoClicked, _inEvent, promotion);
        display.UpdatePromotion();
    }
}
