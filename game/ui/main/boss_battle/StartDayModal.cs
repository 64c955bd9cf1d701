using Core;
using Core.Loading.StageLoading;
using Core.Utils;
using UI;
using Veltrane;

/// <summary>The morning: names the day that begins, loads it, and takes the battle away. It must be inactive until the stage has ended.</summary>
public class StartDayModal : Component
{
    [Authored]
    private Slider _loadingProgress = null!;

    [Authored]
    private Label _dayNumber = null!;

    [Authored]
    private BossBattleController _bossBattle = null!;

    /// <summary>The seconds before the loading begins.</summary>
    [Authored(Optional = true)]
    private float _extraTimeForIdleAnim = 2;

    private readonly DelayedStep _loading = new();
    private IPlotPointService _plotPointService = null!;

    protected override void OnCreated()
    {
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        _plotPointService = services.Resolve<IPlotPointService>();

        // The container still has the stage that has ended.
        _dayNumber.Text = $"{services.Resolve<IStage>().StageIndex() + 2}";
        _loading.After(_extraTimeForIdleAnim, () => LoadDay().DoNotAwait());
    }

    // The morning's story begins while the day loads, and would be told behind this screen.
    protected override void OnEnabled() => _plotPointService.PausePlayback();

    protected override void OnDisabled() => _plotPointService.ResumePlayback();

    protected override void OnFrame() => _loading.Tick();

    private async Task LoadDay()
    {
        try
        {
            var loader = new StageBootLoader(Object.Add<CoroutineRunner>(), cancellationTokenSource: null, onlyPlotPoints: false);
            loader.OnLoadingStageProgress += (percent, _) => _loadingProgress.Value = percent / 100;
            await loader.LoadAsync();
            _bossBattle.Object.Destroy();
        }
        catch (Exception) when (Scenes.AreLeaving || !this.Exists())
        {
            // The game starts anew, and that start loads the day.
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
            StaticErrorDisplay.Instance.ShowError("Oops! Something went wrong.", "Exception loading next day");
        }
    }
}
