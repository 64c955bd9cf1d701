using System.Collections;

namespace UI;

/// <summary>Shows a toggle as a knob that slides from one end to the other.</summary>
public class SlidingSwitch : Component
{
    [Authored] private Toggle toggle = null!;
    [Authored] private Picture backgroundImage = null!;
    [Authored] private SceneObject onLabel = null!;
    [Authored] private SceneObject offLabel = null!;
    [Authored] private Slider slider = null!;
    [Authored] private Color activeBackgroundColor;
    [Authored] private Color disabledBackgroundColor;
    [Authored(Optional = true)] private float sliderMoveSpeed = 0.02f;
    [Authored(Optional = true)] private float sliderRefreshSpeed = 0.01f;

    private Routine? _slide;

    /// <summary>Shows how things stand, and tells of each change by the player.</summary>
    public void Bind(bool isOn, Action<bool> onChange)
    {
        toggle.SetSilently(isOn);
        SetSliderDisplay(isOn, immediate: true);
        toggle.Changed.Add(value =>
        {
            SetSliderDisplay(value, immediate: false);
            onChange(value);
        });
    }

    // A slide ends with the dialog that another has covered.
    protected override void OnEnabled() => slider.Value = toggle.IsOn ? 1 : 0;

    private void SetSliderDisplay(bool value, bool immediate)
    {
        backgroundImage.Color = value ? activeBackgroundColor : disabledBackgroundColor;
        onLabel.SetActive(value);
        offLabel.SetActive(!value);
        StopRoutine(_slide);
        if (immediate) slider.Value = value ? 1 : 0;
        else _slide = StartRoutine(Slide(value));
    }

    private IEnumerator Slide(bool toOn)
    {
        for (float way = 0; way < 1; way += sliderMoveSpeed / sliderRefreshSpeed * GameTime.UnscaledDelta)
        {
            slider.Value = toOn ? way : 1 - way;
            yield return null;
        }
        slider.Value = toOn ? 1 : 0;
    }
}
