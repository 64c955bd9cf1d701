using System.Collections;
using Veltrane;

namespace Vuxo.Utils;

/// <summary>Makes an object below its own from a template that may have to be downloaded.</summary>
public class AddressablePrefab : AddressableAsset<Template>
{
    private SceneObject? _instance;

    /// <summary>The object is there.</summary>
    public event Action? OnLoadComplete;

    /// <summary>Makes this one when the component is next enabled. To change one that is visible, call <see cref="LoadAsset"/> as well.</summary>
    public void SetReference(Named<Template> reference) => Refer(reference);

    /// <summary>What enabling does: makes the object unless it is there.</summary>
    public void LoadAsset() => LoadIfNeeded();

    protected override IEnumerator Show(Template template)
    {
        _instance = template.Create(Node);
        HideLoadingObject();
        OnLoadComplete?.Invoke();
        yield break;
    }

    protected override void Clear()
    {
        _instance?.Destroy();
        _instance = null;
    }
}
