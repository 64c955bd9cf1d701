/*
 * Decides whether the new player offer is open, from remote settings and the player's current
 * stage. Load copies the settings into fields and then checks at once, so a setting that changes
 * later counts only after another Load. The check reads the stage from EntityStats and not from
 * CurrentStage, so it still works after SetConditionMet has cleaned up.
 */
using Core;

namespace Veltrane;

/// <summary>The offer for new players is on, and the player is on its stage of the main game.</summary>
public class NewPlayerOfferCondition(NewPlayerOfferConditionData conditionData, ConditionSavedData savedData)
    : Condition(conditionData, savedData)
{
    private const float SecondsPerDay = 86400;

    private readonly NewPlayerOfferConditionData _newPlayerOfferConditionData = conditionData;
    private EntityStats? _entityStats;
    private NewsFeatureService? _newsFeatureService;

    /// <summary>The number of the stage, counted from 1.</summary>
    private int _unlockStage;
    private int _duration;
    private bool _killSwitch;
    private bool _isActive;

    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        _entityStats = dependencyContainer.TryResolveNullable<EntityStats>();
        _newsFeatureService = FindNews();
        _unlockStage = _newPlayerOfferConditionData.NewPlayerOfferLevel;
        _duration = _newPlayerOfferConditionData.NewPlayerOfferDuration;
        _killSwitch = _newPlayerOfferConditionData.NewPlayerOfferKillSwitch;
        _isActive = _newPlayerOfferConditionData.NewPlayerOfferActive;
        // The setting counts stages from 1 and StageIndex from 0, so level 6 becomes index 5. This
        // writes to the condition's data object, not to a copy.
        _newPlayerOfferConditionData.StageIndex = _unlockStage - 1;
        CheckConditions();
    }

    public override void CheckConditions()
    {
        // Nothing is decided in these cases, and SavedData.met keeps the value it had.
        if (_killSwitch || !_isActive || _entityStats is null or { IsInEvent: true }) return;
        if (_entityStats.CurrentStageIndex + 1 != _unlockStage)
        {
            SavedData.met = false;
            return;
        }
        // Tries again when the service wasn't there during Load; without it the condition can
        // still be met.
        _newsFeatureService ??= FindNews();
        // The offer's button takes the place of the news on the map.
        if (_newsFeatureService is { } news) news.HideNewsButtonOnMap = news.IsNewsButtonOnMap;
        SetConditionMet();
    }

    /// <summary>In seconds.</summary>
    public float GetNewPlayerOfferDuration() => _duration * SecondsPerDay;

    public override string ReadableCondition() =>
        $"Condition met if the stage is {_unlockStage}, kill switch is not active and new player offer is active.";

    private static NewsFeatureService? FindNews() =>
        PexilLoader.Instance.DependencyContainer?.TryResolveNullable<NewsFeatureService>();
}
