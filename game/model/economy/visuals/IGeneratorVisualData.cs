namespace Veltrane;

public interface IGeneratorVisualData : ICurrencyVisualData
{
    /// <summary>The room as the business's card level has made it.</summary>
    Named<Sprite> RoomDisplay(int cardLevel);
}
