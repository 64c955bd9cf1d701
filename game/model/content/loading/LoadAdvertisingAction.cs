/*
 * Carries an app key and a user id from Load to Do, which hands both to the advertising manager's
 * Initialize. Load has to come first, because Do only passes on what Load stored.
 */
using Core.Utils;
using Services.Advertising;

namespace Veltrane;

/// <summary>Starts the advertising service.</summary>
public class LoadAdvertisingAction(IAdvertisingManager advertisingManager) : PooledEvent, IAction
{
    private string _appKey = "";
    private string _userId = "";

    public override Type[] dispatchAs => DispatchAs<LoadAdvertisingAction>.Own;

    public void Load(string appKey, string userId)
    {
        SmartLogger.Log("LoadAdvertisingAction.Load() called", SmartLoggerTags.AD_DEBUGGING);
        _appKey = appKey;
        _userId = userId;
    }

    public void Do()
    {
        SmartLogger.Log("LoadAdvertisingAction.Do() called", SmartLoggerTags.AD_DEBUGGING);
        advertisingManager.Initialize(_appKey, _userId);
    }
}
