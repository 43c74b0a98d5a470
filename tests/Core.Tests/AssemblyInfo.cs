[assembly: TestFramework("Quorvel.Pelliwick.Tests.AtHome", "Core.Tests")]
[assembly: CollectionBehavior(DisableTestParallelization = true)]
