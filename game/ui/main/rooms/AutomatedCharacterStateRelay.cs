namespace UI;

/// <summary>Sits on the helper who walks from room to room. The clips of the helper's visit call its methods.</summary>
public class AutomatedCharacterStateRelay : Component
{
    private AutomatedGeneratorIndicators? _automatedGeneratorIndicators;

    public void SetAutomatedGeneratorIndicators(AutomatedGeneratorIndicators indicators) => _automatedGeneratorIndicators = indicators;

    public void SequenceStarted() => _automatedGeneratorIndicators?.OnSequenceStarted();

    public void SequenceEnded() => _automatedGeneratorIndicators?.OnSequenceEnded();
}
