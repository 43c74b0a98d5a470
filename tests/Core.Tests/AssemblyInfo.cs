[assembly: TestFramework("Quorvel.Pelliwick.Tests.AtHome", "Core.Tests")]
