/*
 * Measures loading sequences and reports each step with its duration, the running total and the
 * attempt number. StartFirstStep opens a sequence, CompleteStep reports within it, and
 * CompleteLastStep closes it; steps outside that span are only warned about. Errors are reported
 * under the latest sequence, even after it has closed.
 */
using System.Diagnostics;

namespace Core.Analytics;

/// <summary>Times the steps of each loading sequence.</summary>
public class LoadingAnalytics
{
    private readonly Dictionary<string, int> _attempts = [];
    private readonly List<string> _completedLoads = [];
    private readonly Stopwatch _step = new();
    private readonly Stopwatch _total = new();
    private string _currentLoadingSequenceName = "";
    /// <summary>
    /// Goes out with an error to tell which step was the last one reached.
    /// </summary>
    private string? _previousStep;
    private bool _currentlyLoading;
    private bool _started;

    public static LoadingAnalytics Instance => ProcessState.Of<LoadingAnalytics>();

    public void StartFirstStep(string loadingSequenceName)
    {
        _currentLoadingSequenceName = loadingSequenceName;
        _currentlyLoading = true;
        _attempts[loadingSequenceName] = _attempts.GetValueOrDefault(loadingSequenceName) + 1;
        // Lets the new sequence report step names that an earlier one has used, "start" among
        // them.
        _completedLoads.Clear();
        CompleteStep("start");
    }

    /// <summary>Reports the step, once in each sequence.</summary>
    public void CompleteStep(string step, bool suppressDuplicateStepWarning = false)
    {
        if (!_currentlyLoading)
        {
            Debug.LogWarning($"Tried to complete loading step {step} but we're not currently doing any loading! Ignoring");
            return;
        }

        if (_completedLoads.Contains(step))
            return;
        _completedLoads.Add(step);
        // Both clocks begin at the first step of this instance. The total runs on from there
        // through later sequences, while the step clock restarts after each report.
        if (!_started)
        {
            _started = true;
            _step.Restart();
            _total.Restart();
        }

        _previousStep = step;
        // Read into locals because the call may wait in a queue, by which time the clocks and the
        // sequence name would have moved on.
        double stepSeconds = _step.Elapsed.TotalSeconds, totalSeconds = _total.Elapsed.TotalSeconds;
        int attempt = _attempts[_currentLoadingSequenceName];
        string sequence = _currentLoadingSequenceName;
        AnalyticsMediator.Instance.FireEvent(
            platform => platform.OnLoadingStep(step, stepSeconds, totalSeconds, attempt, sequence), true);
        _step.Restart();
    }

    public void CompleteLastStep()
    {
        CompleteStep("complete");
        _currentlyLoading = false;
    }

    public void LogErrorEvent(Exception error) => LogErrorEvent($"{error.GetType().FullName}: {error.Message}");

    /// <summary>Reports an error of the current sequence; before the first one there is nothing to report it for.</summary>
    public void LogErrorEvent(string message)
    {
        if (!_attempts.TryGetValue(_currentLoadingSequenceName, out int attempt))
            return;
        string sequence = _currentLoadingSequenceName;
        AnalyticsMediator.Report(platform => platform.OnLoadingError(message, attempt, sequence, _previousStep));
    }
}
