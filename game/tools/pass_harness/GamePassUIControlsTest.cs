namespace Features.GamePass;

/// <summary>Shows the pass's state as it is, with none of the real screen's looks.</summary>
public class GamePassUIControlsTest : Component
{
    [Authored]
    private GamePassTasksViewTest _tasksViewTest = null!;

    [Authored]
    private GamePassRewardsViewTest _freeTrackRewardsView = null!, _paidTrackRewardsView = null!;

    [Authored]
    private Label _gainedPointsText = null!, _statusText = null!;

    [Authored]
    private Button _finalizeButton = null!;

    [Authored]
    private Toggle _saveToServerToggle = null!, _gamePassFromServerToggle = null!;

    private GamePassUIMediatorBase? _uIMediator;
    private IGamePassFacade _gamePassFacade = null!;

    public void OnGamePassStateChanged(IGamePassState? state)
    {
        if (state is not GamePassState pass)
        {
            Debug.LogError("GamePassState is null");
            return;
        }
        _tasksViewTest.UpdateTasksView(pass.TasksSlots);
        _freeTrackRewardsView.UpdateRewards(pass.Tracks.Find(track => track.TrackType == TrackType.Free));
        _paidTrackRewardsView.UpdateRewards(pass.Tracks.Find(track => track.TrackType == TrackType.Premium));
        _gainedPointsText.Text = pass.Tracks is [TrackState first, ..] ? $"{first.GainedPoints}/{first.TotalPoints}" : "";
        _statusText.Text = $"Status: {pass.Status}";
        _finalizeButton.Object.SetActive(pass.Status == GamePassStatus.EndedNotClaimed);
        _saveToServerToggle.SetSilently(_gamePassFacade.IsServerSaveSystemEnabled());
        _gamePassFromServerToggle.SetSilently(_gamePassFacade.IsGamePassFromServer());
    }

    public void OnReset() => Running.Facade.ResetUserSaveCheat().DoNotAwait();

    public void OnFTUEReset() => Running.Facade.ResetFTUECheat();

    protected override void OnStarted()
    {
        _gamePassFacade = Running.Services.Resolve<IGamePassFacade>();
        _uIMediator = _gamePassFacade.UIMediator as GamePassUIMediatorBase;
        if (_uIMediator is null) Debug.LogError("GamePassUIControllerBase is null");
        else _uIMediator.GamePassStateChanged += OnGamePassStateChanged;
        _finalizeButton.Object.SetActive(false);
        OnGamePassStateChanged(_gamePassFacade.GetCurrentState());
        _saveToServerToggle.Changed.Add(_gamePassFacade.SetSaveSystem);
        _gamePassFromServerToggle.Changed.Add(_gamePassFacade.SetLoadGamePassModelSystem);
    }

    protected override void OnDestroyed() => _uIMediator?.GamePassStateChanged -= OnGamePassStateChanged;
}
