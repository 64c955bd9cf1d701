/*
 * Forwards each value set to the subscribers of that moment; there are no getters, so late
 * subscribers must wait for the next one.
 */
using System.Text.Json.Serialization;
using Veltrane;

namespace Core;

/// <summary>Passes a loading progress on to whoever shows it.</summary>
public class LoadingProgressData : IDataAsset
{
    private float _loadingProgress;
    private string _loadingProgressMessage = "";

    [JsonIgnore]
    public Action<float>? OnProgressUpdated;

    [JsonIgnore]
    public Action<string>? OnLoadingMessageUpdated;

    public float LoadingProgress
    {
        // Without a subscriber the argument isn't evaluated either, and the field keeps its old
        // value.
        set => OnProgressUpdated?.Invoke(_loadingProgress = value);
    }

    public string LoadingProgressMessage
    {
        set => OnLoadingMessageUpdated?.Invoke(_loadingProgressMessage = value);
    }
}
