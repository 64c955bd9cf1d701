/*
 * Load starts a background loop that looks for a session or for an answer from one of several
 * hosts and, while neither turns up, shows a dialog and waits until it is closed. CheckSequence
 * drives the loop, HasConnection judges one round and HasConnectionToDomain asks one host. The
 * loop ends with the first success or once Cleanup has cancelled the token, and after that only
 * another Load or CheckSequence begins it anew.
 */
using Server;
using UI.NativeDialogs;
using Veltrane;

namespace Core.Auth;

/// <summary>
/// Asks a player who has neither a session nor the internet to see to the connection, and keeps asking until something answers.
/// </summary>
public class ConnectionChecker : IService
{
    /// <summary>
    /// Waited before the first round, inside each round and after each dialog, so hosts are asked
    /// again two pauses, 10000, after the player closes it.
    /// </summary>
    private const int Pause = 5000;

    /// <summary>Hosts of different houses: one that answers is enough.</summary>
    private static readonly string[] REQUEST_TARGETS = ["www.brindlewick.example", "example.com", "cdn.brindlewick.example", "plain.brindlewick.example"];

    private CancellationTokenSource? _canceler;

    public void Load(Action<IService>? callback = null)
    {
        _canceler = new CancellationTokenSource();
        CheckSequence(_canceler.Token).DoNotAwait();
    }

    public void Cleanup() => _canceler?.Cancel();

    public async Task CheckSequence(CancellationToken cancel)
    {
        await Clock.Delay(Pause);
        // HasConnection also returns false when cancelled, so the token is read again after it, or
        // a cancelled check would still bring up the dialog.
        while (!cancel.IsCancellationRequested && !await HasConnection(cancel) && !cancel.IsCancellationRequested)
        {
            Debug.LogError("Connection check to all domains failed! Showing error dialog...");
            await AskForConnection();
            await Clock.Delay(Pause);
        }
    }

    public async Task<bool> HasConnection(CancellationToken cancel)
    {
        if (UserService.Instance.SessionEstablished) return true;
        await Clock.Delay(Pause);
        if (cancel.IsCancellationRequested) return false;
        // All hosts are asked at once and the slowest is waited for. A session may have begun
        // meanwhile, so it is looked at again.
        bool[] answers = await Task.WhenAll(REQUEST_TARGETS.Select(HasConnectionToDomain));
        return UserService.Instance.SessionEstablished || answers.Contains(true);
    }

    /// <summary>Any answer will do, whatever its status.</summary>
    public async Task<bool> HasConnectionToDomain(string domain)
    {
        try
        {
            using var message = new HttpRequestMessage(HttpMethod.Get, "http://" + domain);
            if (!(await HTTPAnswer.To(message)).IsNetworkError) return true;
            Debug.LogWarning($"Connection check to {domain} failed");
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
        }
        return false;
    }

    private static Task AskForConnection()
    {
        var closed = new TaskCompletionSource();
        NativeDialog dialog = ConnectionRequiredNativeDialog.ToPlay();
        // Subscribed before Show so that no closing is missed. SetResult throws the second time,
        // so Closed may be raised once only.
        dialog.Closed += closed.SetResult;
        dialog.Show();
        return closed.Task;
    }
}
