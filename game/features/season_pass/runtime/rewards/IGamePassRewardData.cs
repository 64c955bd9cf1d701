namespace Veltrane;

/// <summary>The template of the season pass's rewards, filled for each tier.</summary>
public interface IGamePassRewardData
{
    int amount { get; set; }

    string currencyID { get; set; }
}
