[assembly: TestFramework("Quorvel.Pelliwick.Tests.AtHome", "Game.Tests")]
