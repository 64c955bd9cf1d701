/*
 * Queues requests and shows them in order, one at a time. Ask posts to the main thread, where
 * ShowNext takes the next entry once no sheet is up; the callback of each answered sheet calls
 * ShowNext again.
 */
using Platform.Sheets;

namespace Services;

/// <summary>Shows the stand-ins' sheets, one after another.</summary>
internal sealed class Sheets : ISheet
{
    private readonly Queue<(Sheet Sheet, CancellationToken Withdrawal, TaskCompletionSource<SheetAnswer> Answer)> _waiting = [];

    public bool IsUp { get; private set; }

    public Task<SheetAnswer> Ask(Sheet sheet, CancellationToken withdrawal = default)
    {
        var answer = new TaskCompletionSource<SheetAnswer>();
        MainThread.Post(() =>
        {
            _waiting.Enqueue((sheet, withdrawal, answer));
            ShowNext();
        });
        return answer.Task;
    }

    private void ShowNext()
    {
        while (!IsUp && _waiting.TryDequeue(out var next))
        {
            // Withdrawn while still waiting: it gets the default answer and never appears.
            if (next.Withdrawal.IsCancellationRequested)
            {
                next.Answer.SetResult(default);
                continue;
            }
            IsUp = true;
            Templates.Get(next.Sheet.IsFilm ? "FilmView" : nameof(SheetView)).Create<SheetView>().Show(next.Sheet, next.Withdrawal, answer =>
            {
                // Lowered before the result is set, because code awaiting the answer may run
                // inside SetResult.
                IsUp = false;
                next.Answer.SetResult(answer);
                ShowNext();
            });
        }
    }
}
