namespace Veltrane;

public interface ITimerListener
{
    /// <summary>The share of the current period that has passed; negative while its start lies ahead.</summary>
    void UpdateProgression(float progression);

    /// <summary>A period has ended; a looping timer tells how many whole ones have passed since the last call.</summary>
    void OnTimerEnded(int count);

    /// <summary>Part of the contract, but the timer service removes its timers silently.</summary>
    void OnUnsubscribe();
}
