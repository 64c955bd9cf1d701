using System.Globalization;

namespace Veltrane;

/// <summary>Lets a stage's businesses take part in the content's modifiers, and brings the currencies that come with the stage.</summary>
public class LoadStageAction(ILoaderService loaderService, IModifierManager modifierManager, ICurrencyManager currencyManager)
    : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<LoadStageAction>.Own;

    public IStage stage { get; private set; } = null!;

    protected ILoaderService LoaderService => loaderService;

    public void Load(IStage stage) => this.stage = stage;

    public void Do()
    {
        modifierManager.RegisterModifiers(Array.ConvertAll(stage.generators, generator => (IModifier)generator));
        int number = StageNumber(stage.stageData.id);
        foreach (ICurrency currency in currencyManager.GetAllCurrenciesWithAvailability(false))
        {
            if (currency.currencyData is CurrencyData data && number >= StageNumber(data.availableStageId))
                currency.unlockableSavedData.Available = true;
        }
    }

    public override void OnReturnToPool() => stage = null!;

    /// <summary>Ids of stages end in their number: the first stage has 001.</summary>
    private static int StageNumber(string? stageId)
    {
        if (stageId?.Length >= 3 && int.TryParse(stageId.AsSpan(stageId.Length - 3), NumberStyles.None, null, out int number))
            return number;
        throw new DataException($"\"{stageId}\" does not end in the number of a stage");
    }
}
