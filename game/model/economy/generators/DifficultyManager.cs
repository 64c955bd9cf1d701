/*
 * Answers each difficulty query with the amount it was given, so requirements stay as authored.
 * The increments, the cap and the stored global modifier have no influence: an amount of 50 with a
 * cap of 10 gives 50.
 */
namespace Veltrane;

public class DifficultyManager : IDifficultyManager
{
    private float _globalModifier;

    public float GlobalModifier => _globalModifier;

    public void UpdateGlobalModifier(float modifier) => _globalModifier = modifier;

    public double Get(float[] increment, double amount, double cap) => amount;

    public int Get(float[] increment, int amount, int cap) => amount;

    public float Get(float[] increment, float amount, float cap) => amount;

    public void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    public void Cleanup()
    {
    }
}
