namespace Veltrane;

public class DifficultyManager : IDifficultyManager
{
    private float _globalModifier;

    public virtual float GlobalModifier => _globalModifier;

    public virtual void UpdateGlobalModifier(float modifier) => _globalModifier = modifier;

    public virtual double Get(float[] increment, double amount, double cap) => amount;

    public virtual int Get(float[] increment, int amount, int cap) => amount;

    public virtual float Get(float[] increment, float amount, float cap) => amount;

    public virtual void Load(Action<IService>? callback = null) => callback?.Invoke(this);

    public virtual void Cleanup()
    {
    }
}
