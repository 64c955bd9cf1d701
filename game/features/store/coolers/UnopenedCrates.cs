using Veltrane;

namespace UI.Modals;

/// <summary>What lies in the crates that are on the screen. It is the player's already, but the header keeps the secret until it has been seen.</summary>
public sealed class UnopenedCrates
{
    private readonly List<(Modal Dialog, CurrencyAmount[] Contents)> _crates = [];

    public event Action? Changed;

    public static UnopenedCrates Instance => ProcessState.Of<UnopenedCrates>();

    /// <param name="dialog">Hides the contents until it closes.</param>
    public void Add(Modal dialog, CurrencyAmount[] contents)
    {
        _crates.RemoveAll(crate => !crate.Dialog.Exists());
        _crates.Add((dialog, contents));
        dialog.OnClose += () =>
        {
            _crates.RemoveAll(crate => crate.Dialog == dialog);
            Changed?.Invoke();
        };
        Changed?.Invoke();
    }

    public double AmountOf(string currencyId) => _crates.Where(crate => crate.Dialog.Exists())
        .Sum(crate => crate.Contents.Where(amount => amount.currencyId == currencyId).Sum(amount => amount.currencyAmount));
}
