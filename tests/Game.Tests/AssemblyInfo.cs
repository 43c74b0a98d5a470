[assembly: TestFramework("Quorvel.Pelliwick.Tests.AtHome", "Game.Tests")]
[assembly: CollectionBehavior(DisableTestParallelization = true)]
