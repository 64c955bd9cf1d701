namespace Veltrane;

public interface IGeneratorVisualData : ICurrencyVisualData
{
    /// <summary>The house before the business opens.</summary>
    Sprite? ClosedRoom { get; }

    /// <summary>The room as the business's card level has made it.</summary>
    Named<Sprite> RoomDisplay(int cardLevel);
}
