namespace Quarn.Tools;

/// <summary>Has one of a list chosen, which it fills anew whenever it is shown.</summary>
public abstract class ListDialog<T> : BasicDialog
{
    [Authored]
    protected Dropdown _dropdown = null!;

    private T[] _items = [];

    protected abstract T[] Items();

    protected abstract string NameOf(T item);

    protected abstract void Confirm(T item);

    /// <summary>Called when it is shown with nothing to choose.</summary>
    protected virtual void HandleEmptyList()
    {
    }

    protected override void Toggle(bool active)
    {
        base.Toggle(active);
        if (!active) return;
        _items = Items();
        _dropdown.Options = [.. _items.Select(NameOf)];
        _dropdown.Value = Math.Max(0, Math.Min(_dropdown.Value, _items.Length - 1));
        _confirmButton.Interactable = _items.Length > 0;
        if (_items is []) HandleEmptyList();
    }

    protected override void HandleConfirmClick()
    {
        Confirm(_items[_dropdown.Value]);
        CloseDialog();
    }
}
