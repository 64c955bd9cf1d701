/*
 * Opens the collections on a click and shows an alert while an obtained reward has no entry in the
 * saved collection data. The alert is worked out anew whenever the component is enabled, which is
 * also when the introduction is requested. Clicks only arrive once Initialize has been called.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The island in the town's lake that leads to the collections. It calls while a prize has no plot yet.</summary>
public class CollectionsButton : Component
{
    private static readonly int AlertActive = Animator.Id("AlertActive");

    [Authored]
    private Button _button = null!;

    [Authored]
    private SceneObject _alert = null!;

    [Authored]
    private Animator _animator = null!;

    public Button Button => _button;

    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    public void Initialize() => _button.Clicked.Add(OnCollectionsButton);

    public void OnCollectionsButton() =>
        Container.Resolve<ContentLoader>().LoadCollections(Container.Resolve<IEventCalendar>().CurrentEventCalendarItem).DoNotAwait();

    public void SetCollectionsAlert()
    {
        // Rewards are matched by currency id, so one stops being news as soon as its id is a key
        // in the saved data.
        bool hasNews = Container.Resolve<ICurrencyManager>().GetAllRewards(true)
            .Any(reward => reward.obtained && !CollectionsMap.Saved.CollectionData.ContainsKey(reward.currencyData.id));
        _alert.SetActive(hasNews);
        _animator.SetBool(AlertActive, hasNews);
    }

    protected override void OnEnabled()
    {
        SetCollectionsAlert();
        // Requested again at each enabling until the saved flag says that the introduction was
        // seen.
        if (Start.Options.Tutorials && !CollectionsMap.Saved.HasSeenCollectionsIntro) this.OnceTownIsClear(Introduce);
    }

    private void Introduce() => Container.Resolve<ScreenManager>().ShowModal<CollectionsIntroModal>(forceToTopOfQueue: false)?.SetCollectionsButton(this);
}
