namespace Veltrane;

/// <summary>Where a difficulty curve would scale targets, costs and required levels. So far every value comes back unchanged.</summary>
public interface IDifficultyManager : IService
{
    float GlobalModifier { get; }
    void UpdateGlobalModifier(float modifier);
    double Get(float[] increment, double amount, double cap);
    int Get(float[] increment, int amount, int cap);
    float Get(float[] increment, float amount, float cap);
}
