namespace Quorvel.Pelliwick.Tests;

/// <summary>For tests that change or measure what the whole process shares: they run one by one, after all others.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;
