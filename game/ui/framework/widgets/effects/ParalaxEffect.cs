using System.Numerics;

namespace UI;

/// <summary>Moves the picture on its object with a scroll view, at a speed of its own, as if it were farther away.</summary>
public class ParalaxEffect : Component
{
    [Authored(Optional = true)]
    private float ParalaxSpeed = 1;

    [Authored(Optional = true)]
    private Material? ParalaxMaterial;

    [Authored]
    private ScrollView _scrollRect = null!;

    private Material? _materialInstance;
    private float _inputValue, _appliedValue;

    /// <summary>How far the view has scrolled, from 0 to 1; shown from the next frame on.</summary>
    public void SetInputValue(float value) => _inputValue = value;

    protected override void OnCreated()
    {
        if (ParalaxMaterial is null) Debug.LogError("Paralax Material is not assigned.");
        else Get<Picture>()!.Material = _materialInstance = new Material(ParalaxMaterial);
        _scrollRect.Changed.Add(TakePosition);
        SetInputValue(_scrollRect.VerticalPosition);
        Apply();
    }

    protected override void OnFrame()
    {
        if (_inputValue != _appliedValue) Apply();
    }

    protected override void OnDestroyed() => _scrollRect.Changed.Remove(TakePosition);

    private void TakePosition(Vector2 position) => SetInputValue(position.Y);

    private void Apply()
    {
        _appliedValue = _inputValue;
        if (_materialInstance is null)
        {
            Debug.LogError("Material instance is null.");
            return;
        }
        _materialInstance[Material.InputValue] = _inputValue;
        _materialInstance[Material.ScrollSpeed] = ParalaxSpeed;
    }
}
