namespace Quorvel.Pelliwick.Domain.Interface;

/// <summary>Reads stored records of one kind; the factory makes the class that bears its interface's name.</summary>
public interface IDomainRepository;
