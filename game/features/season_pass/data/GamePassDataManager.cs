/*
 * Holds the season pass template that the rest of the feature reads through GetData.
 * InitializeAsync creates the holder and must come first; LoadDataAsync then fills it from the
 * server, or with an empty template after a failure. LoadSecondDataSetAsync instead fills a
 * separate holder from the sheets and makes that one current.
 */
namespace Features.GamePass;

public class GamePassDataManager : IGamePassDataManager
{
    private const string LoadTypePrefKey = "GamePassLoadType";

    private readonly IGamePassDataObject _lastPlayedGamePassDataObject = new GamePassDataObject();
    /// <summary>
    /// Null until InitializeAsync, or a successful load of the second set, has run.
    /// </summary>
    private IGamePassDataObject? _gamePassDataObject;

    public async Task<bool> InitializeAsync()
    {
        _gamePassDataObject = new GamePassDataObject();
        // The result isn't passed on: after a failed load this still returns true, and the
        // template is the empty one.
        await LoadDataAsync();
        return true;
    }

    /// <summary>The pass that the player has begun comes before the one that is scheduled.</summary>
    public async Task<bool> LoadDataAsync()
    {
        try
        {
            // The provider reports failure as null; throwing here sends that case through the same
            // catch as any other error.
            GamePassCompleteDataModelRequestWrapper answer =
                await ServerProvider.GetTemplateDataFromServer() ?? throw new NullReferenceException("The server gave no season pass template");
            // Writes into whichever holder is current, which after LoadSecondDataSetAsync is the
            // one of the second set. No pass in either field is no error: it gives the empty
            // template and true.
            GetData().SetData(answer.GamePassInProgress ?? answer.GamePassCurrentScheduled ?? Empty.GetEmpty(new GamePassCompleteDataModel()));
            return true;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            Debug.LogException(new NullReferenceException("GamePass Data retrieving error. Setting the empty data instead"));
            // Replaces any earlier template, so that readers of the holder find empty data instead
            // of an exception.
            GetData().SetData(Empty.GetEmpty(new GamePassCompleteDataModel()));
            return false;
        }
    }

    public IGamePassDataObject GetData() => _gamePassDataObject ?? throw new NullReferenceException("GamePassDataObject is null");

    public bool IsGamePassFromServer() => true;

    /// <summary>Only remembered: templates always come from the server.</summary>
    public void SetLoadGamePassModelSystem(bool fromServer) => Preferences.SetNumber(LoadTypePrefKey, fromServer ? 1 : 0);

    public Task<bool> LoadCurrentScheduledGamePass() => LoadDataAsync();

    public Task<bool> LoadLastPlayedGamePass() => LoadSecondDataSetAsync();

    /// <summary>Makes the second set of the sheet tables the current template. After a failure the current one stays.</summary>
    public async Task<bool> LoadSecondDataSetAsync()
    {
        try
        {
            _lastPlayedGamePassDataObject.SetData(await GoogleSheetProvider.LoadFromDataSheet(new GamePassCompleteDataModel(), alternativeSet: true));
            // Switched only after the load has succeeded, which is why a failure leaves the
            // current holder in place.
            _gamePassDataObject = _lastPlayedGamePassDataObject;
            return true;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            return false;
        }
    }
}
