/*
 * Lets code that expects a running event work on a bare town. One object plays the content, its
 * data, the stage and the event settings, and mostly answers by returning itself, so the ids of
 * content and stage are the same. Businesses come from the town, and Begin and End pass on to
 * them.
 */
using Veltrane;

namespace Tests.Economy;

/// <summary>An event content with one stage, as far as the economy asks for them.</summary>
internal sealed class TownContent(Town town) : IEventContent, IContentData, IStage, IStageData, IModifiableData, IEventContentManager, IEventSettings
{
    public string Id => "town";
    string IStaticData.id => Id;
    string IModifiableData.modifiableId => Id;
    public bool isContentSpecific => true;
    public IModifiableData modifiableData => this;
    public IContentData contentData => this;
    public string GameCurrencyId => Town.Cash;
    public string SoftCurrencyId => "soft";
    public string[] StageIds => [Id];
    public float TradeCooldownMin => 600;
    public float TradeCooldownMax => 900;
    public double startCurrencyAmount => 0;
    public string startCurrencyId => "";

    /// <summary>
    /// Looked up in the player's save at each call, whereas the event and stage data below belong
    /// to this object and start out new.
    /// </summary>
    public ContentSavedData contentSavedData => PlayerSaveState.Instance.Root.MainSave.ContentSavedData!;
    public EventContentSavedData eventContentSavedData { get; } = new();
    public IMilestone[] milestones { get; set; } = [];
    public IStage? currentStage { get; private set; }

    public IGenerator[] generators => town.Businesses;
    public IGoal?[] activeGoals => [];
    public IStageData stageData => this;
    public StageSavedData stageSavedData { get; } = new();
    public IEventSettingsSavedData eventSettingsSavedData { get; set; } = new EventSettingsSavedData([]);

    public void Begin()
    {
        // Set before the businesses begin, so that whatever they trigger already finds a current
        // stage. Until then it is null.
        currentStage = this;
        foreach (IGenerator generator in generators) generator.Begin();
    }

    public void End()
    {
        foreach (IGenerator generator in generators) generator.End();
    }

    public bool CanAscend() => false;

    /// <summary>
    /// activeGoals is empty, so a claim can only be a mistake in the test and fails loudly.
    /// </summary>
    public void ClaimGoal(IGoal goal) => throw new NotSupportedException();

    /// <summary>
    /// An unknown id gives null, whatever suppressNotFound says.
    /// </summary>
    public IGenerator? GetGenerator(string id, bool suppressNotFound = false) =>
        Array.Find(generators, generator => generator.generatorData.id == id);

    public double GetCurrencyEarned(string currencyId) => 0;

    public IEventSettings GetEventSettings(string eventContentId) => this;

    /// <summary>
    /// Writes to the settings held at that moment, so a test that replaces eventSettingsSavedData
    /// gets later completions in its own object.
    /// </summary>
    public void SetMilestoneCompletionTime(string milestoneId, long timestampInMilliseconds) =>
        eventSettingsSavedData.CompleteMilestone(milestoneId, timestampInMilliseconds);

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
