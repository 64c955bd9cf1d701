using System.Collections;
using Veltrane;

namespace Vuxo.Utils;

/// <summary>Shows something that may have to be downloaded, from when it is enabled until it is released.</summary>
public abstract class AddressableAsset<T> : Component where T : class
{
    [Authored(Optional = true)]
    private Named<T> _assetReference;

    /// <summary>Seen while it loads.</summary>
    [Authored(Optional = true)]
    private SceneObject? _loadingObject;

    /// <summary>Whether it is released when it is disabled, or only when it is destroyed.</summary>
    [Authored(Optional = true)]
    private bool _releaseOnDisable;

    private AssetHandle<T>? _handle;
    private Routine? _running;
    private bool _loaded, _reload;

    protected virtual bool KeepsWhileDisabled => false;

    /// <summary>The seconds between loading and showing.</summary>
    protected virtual float Delay => 0;

    /// <summary>Lets go of what is shown.</summary>
    public void ReleaseSprite()
    {
        StopRoutine(_running);
        if (_handle is not null) Clear();
        _handle?.Release();
        _handle = null;
        _loaded = false;
        OnReleased();
    }

    public void ShowLoadingObject() => _loadingObject?.SetActive(true);

    public void HideLoadingObject() => _loadingObject?.SetActive(false);

    /// <summary>Takes the reference and enables the component. If that was enabled already, the caller has to start the loading.</summary>
    protected void Refer(Named<T> reference)
    {
        _reload |= reference != _assetReference;
        _assetReference = reference;
        Enabled = true;
    }

    protected void Forget()
    {
        ReleaseSprite();
        _assetReference = default;
    }

    /// <summary>Loads what isn't there or is another by now.</summary>
    protected void LoadIfNeeded()
    {
        if (!_assetReference.Exists || !ActiveAndEnabled) return;
        bool isOnItsWay = !_reload && _running is { IsDone: false };
        if (isOnItsWay) return;
        if (_loaded && !_reload)
        {
            Run(ShowAgain());
            return;
        }
        ReleaseSprite();
        Run(Load());
    }

    protected override void OnEnabled() => LoadIfNeeded();

    protected override void OnDisabled()
    {
        if (_releaseOnDisable && !KeepsWhileDisabled) ReleaseSprite();
    }

    protected override void OnDestroyed()
    {
        if (!_releaseOnDisable) ReleaseSprite();
    }

    protected virtual void OnLoading()
    {
    }

    /// <summary>The steps that put the loaded asset on the screen.</summary>
    protected abstract IEnumerator Show(T asset);

    /// <summary>For when it is enabled with its asset still there.</summary>
    protected virtual IEnumerator ShowAgain()
    {
        yield break;
    }

    /// <summary>Takes from the screen what was loaded.</summary>
    protected abstract void Clear();

    protected virtual void OnReleased()
    {
    }

    private void Run(IEnumerator steps)
    {
        StopRoutine(_running);
        _running = StartRoutine(steps);
    }

    private IEnumerator Load()
    {
        _reload = false;
        AssetHandle<T> handle = _handle = new AssetHandle<T>(_assetReference);
        OnLoading();
        ShowLoadingObject();
        while (!handle.IsDone) yield return null;
        if (handle.Failure is { } failure)
        {
            Debug.LogException(failure, this);
            HideLoadingObject();
            yield break;
        }
        if (Delay > 0) yield return new WaitSeconds(Delay);
        _loaded = true;
        yield return Show(handle.Asset);
    }
}
