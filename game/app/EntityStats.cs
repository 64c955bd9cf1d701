using Veltrane;

namespace Core;

/// <summary>The application's view of the model: what the player holds and earns, by the role it plays.</summary>
public class EntityStats : Component
{
    private ISharedContent? _sharedContent;
    private IContent? _content;
    private ICurrencyManager? _currencyManager;

    /// <summary>Whether a timed event is played.</summary>
    public bool IsInEvent => _content is IEventContent;

    /// <summary>-1 while no stage is loaded.</summary>
    public int CurrentStageIndex => PexilLoader.Instance.CurrentStage is { } stage ? stage.StageIndex() : -1;

    public List<IGenerator> StageGenerators { get; private set; } = [];

    public string? HardCurrencyId => _sharedContent?.SharedContentData.HardCurrencyId;

    public double GameCurrencyAmount => AmountOf(_content?.contentData.GameCurrencyId);

    public double SoftCurrencyAmount => AmountOf(_content?.contentData.SoftCurrencyId);

    public double HardCurrencyAmount => AmountOf(HardCurrencyId);

    public double TimeSkip1HourCurrencyAmount => AmountOf(_sharedContent?.SharedContentData.Timeskip1HourCurrencyId);

    public double TimeSkip4HourCurrencyAmount => AmountOf(_sharedContent?.SharedContentData.Timeskip4HourCurrencyId);

    public double TimeSkip24HourCurrencyAmount => AmountOf(_sharedContent?.SharedContentData.Timeskip24HourCurrencyId);

    /// <summary>Takes the services anew; called each time a stage has loaded.</summary>
    public void Initialize(DependencyContainer container)
    {
        _sharedContent = container.Resolve<ISharedContent>();
        _content = container.Resolve<IContent>();
        _currencyManager = container.Resolve<ICurrencyManager>();
        StageGenerators = [.. PexilLoader.Instance.CurrentStage?.generators ?? []];
    }

    /// <summary>What the automated businesses of the stage pay.</summary>
    public double CalculateEarningsPerSecond() =>
        StageGenerators.Where(generator => generator.generatorSavedData.isAutomated).Sum(generator => generator.payoutCurrencyPerSecond);

    private double AmountOf(string? currencyId) => currencyId is null ? 0 : _currencyManager?.GetCurrencyAmount(currencyId) ?? 0;
}
