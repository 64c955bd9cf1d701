using Core;
using Core.Loading.StageLoading;
using Core.Utils;
using UI;
using Veltrane;

/// <summary>Ends a day. There is no battle yet: the player says good night, is paid for the day, and the next one begins.</summary>
[Unfinished("the contest, its rewards and the morning")]
public class BossBattleController : Component
{
    [Authored]
    private Label dayDisplay = null!;

    [Authored]
    private Button nextDayButton = null!;

    private DependencyContainer _dependencyContainer = null!;
    private IStage _currentStage = null!;
    private double _power;

    public void Initialize(DependencyContainer container)
    {
        _dependencyContainer = container;
        _currentStage = container.Resolve<IStage>();
        // Asked now: there is none between two days.
        _power = container.Resolve<EntityStats>().GiverPower;
        dayDisplay.Text = $"{_currentStage.StageIndex() + 1}";
        nextDayButton.Clicked.Add(() => StartNextDay().DoNotAwait());
    }

    private async Task StartNextDay()
    {
        // A second tap must not end the next day as well.
        nextDayButton.Clicked.Clear();
        nextDayButton.Interactable = false;
        _dependencyContainer.Resolve<IActionManager>().SubscribeOnce<AscendAction>(_ => PayForDay());
        PexilLoader.Instance.Ascend();
        try
        {
            await new StageBootLoader(Object.Add<CoroutineRunner>(), cancellationTokenSource: null, onlyPlotPoints: false).LoadAsync();
            Object.Destroy();
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
            StaticErrorDisplay.Instance.ShowError("Oops! Something went wrong.", "Exception loading next day");
        }
    }

    private void PayForDay()
    {
        var bus = _dependencyContainer.Resolve<IActionManager>();
        var grant = bus.GetAction<GrantAscendRewardsAction>();
        grant.Load(_currentStage, _power);
        bus.QueueAction(grant, _currentStage);
    }
}
