namespace Lantern;

/// <summary>Shows the chosen one of several texts, and all of them after a press.</summary>
public class Dropdown : Control, IPointerClick, ISelectable
{
    private readonly List<Button> _rows = [];
    private List<string> _options = [];
    private int _value;

    [Authored]
    public Label Caption { get; set; } = null!;

    /// <summary>Lies in this object, inactive until it is needed; the rows are put into it.</summary>
    [Authored]
    public LayoutRect List { get; set; } = null!;

    /// <summary>A row: it has a <see cref="Button"/>, and a <see cref="Label"/> somewhere.</summary>
    [Authored]
    public Template Row { get; set; } = null!;

    /// <summary>Called with the place of the chosen text, whoever changed it.</summary>
    public Signal<int> Changed { get; } = new();

    public List<string> Options
    {
        get => _options;
        set
        {
            _options = value;
            Refresh();
        }
    }

    /// <summary>The place of the chosen text among the options.</summary>
    public int Value
    {
        get => _value;
        set
        {
            bool isNew = value != _value;
            SetSilently(value);
            if (isNew)
                Changed.Invoke(value);
        }
    }

    public bool IsOpen => List.Object.Active;

    public void SetSilently(int value)
    {
        _value = value;
        Refresh();
    }

    /// <summary>Shows the chosen text anew, after the list of options was changed.</summary>
    public void Refresh()
    {
        if (Caption != null)
            Caption.Text = _value >= 0 && _value < _options.Count ? _options[_value] : "";
    }

    public void OnPointerClick(PointerInfo pointer)
    {
        if (IsOpen)
            Close();
        else if (IsInteractable())
            Open();
    }

    public void OnSelected() => SetSelected(true);

    /// <summary>A press elsewhere closes the list.</summary>
    public void OnDeselected()
    {
        SetSelected(false);
        Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        List.Object.SetActive(false);
        Refresh();
    }

    private void Open()
    {
        for (int i = 0; i < _options.Count; i++)
        {
            int value = i;
            Button row = Row.Create<Button>(List);
            row.GetInChildren<Label>(inactive: true)!.Text = _options[i];
            row.Clicked.Add(() => Choose(value));
            _rows.Add(row);
        }
        List.Object.SetActive(true);
    }

    private void Choose(int value)
    {
        Close();
        Value = value;
    }

    private void Close()
    {
        if (!IsOpen)
            return;
        List.Object.SetActive(false);
        foreach (Button row in _rows)
            row.Object.Destroy();
        _rows.Clear();
    }
}
