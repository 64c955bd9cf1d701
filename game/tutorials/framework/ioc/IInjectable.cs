namespace Quarn.IoC;

/// <summary>Takes what it needs from the container that hands it out.</summary>
public interface IInjectable
{
    void Inject(IResolver resolver);
}
