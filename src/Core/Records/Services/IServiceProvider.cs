namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>How services reach each other.</summary>
public interface IServiceProvider
{
    T GetService<T>();
}
