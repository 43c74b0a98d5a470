/*
 * Tests the logic behind the map without loading a map scene. `Arrive` stores a progress record,
 * gives the setup states a context whose scene is a do-nothing proxy, and plays until they reach
 * `CarregarMapaState`; world and group are then read from the context. The tests of friends and
 * scenery call their classes directly. The game in the fixture supplies database, services and
 * frames, and xUnit builds a new fixture for each test case, so cases share no game.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Reflection;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.State.Map;
using SkiaSharp;

/// <summary>The map without its screen.</summary>
public sealed class MapStateTests : IDisposable
{
    readonly RunningGame game = new();

    [Fact]
    public void The_map_opens_where_the_player_was_last()
    {
        var worlds = LanguageService.GetNumberOfWorlds();
        // Stored progress counts when nothing else is given; a world in the scene data goes before
        // it and starts at group 0; a puzzle just played decides over both.
        Assert.Equal((2, 7), Arrive(2, 7));
        Assert.Equal((3, 0), Arrive(2, 7, new(3)));
        Assert.Equal((1, 4), Arrive(2, 7, new(3), new PuzzleSceneData(new(), new() { Numero = 1 }, 4, 0, 0)));
        // Progress beyond the last world is held at that world's last group, index 19.
        Assert.Equal((worlds, 19), Arrive(worlds + 1, 0));
    }

    [Fact]
    public void Friends_stand_where_they_are_and_winners_at_the_very_end()
    {
        var worlds = LanguageService.GetNumberOfWorlds();
        var context = new MapStateContext(Screen.Make(), new(), null)
        {
            Friends =
            [
                Friend(1, 0, 0),
                Friend(1, 0, 2),
                Friend(1, 3, 0),
                Friend(1, 3, 4),
                Friend(2, 0, 0),
                Friend(worlds, 5, 0),
                Friend(worlds + 1, 0, 0),
            ],
        };
        // Groups 0 and 3 of world 1 have two friends each, yet group 0 counts one. In world 2 a
        // lone friend with nothing solved does count.
        Assert.Equal("0:1 3:2", GroupsOf(1));
        Assert.Equal("0:1", GroupsOf(2));
        // The friend in world `worlds + 1` is counted at group 19 of the last world.
        Assert.Equal("5:1 19:1", GroupsOf(worlds));

        string GroupsOf(int world) =>
            string.Join(
                ' ',
                context
                    .GetPlayerFriendsByGroup(world)
                    .OrderBy(static group => group.Key)
                    .Select(static group => $"{group.Key}:{group.Value.Count}")
            );

        static PlayerProfile Friend(int world, int group, int solved) =>
            new()
            {
                CurrentProgress = new()
                {
                    Mundo = world,
                    Grupo = group,
                    Fases = solved,
                },
            };
    }

    /// <summary>
    /// The picture starts at 1000 when the screen's right edge gets there (250 + 750) and ends at
    /// 3000 - 400 = 2600 when the left edge is at 3000. Halfway, at 1625, it is at 1800.
    /// </summary>
    [Theory]
    [InlineData(250, 1000), InlineData(1625, 1800), InlineData(3000, 2600)]
    public void Scenery_goes_its_own_way_while_the_map_scrolls(float left, float expected)
    {
        // Small screens get smaller pictures for the same map.
        var width = Quorvel.Pelliwick.Util.Device.ShouldUseLowQualityMaps() ? 200 : 400;
        var image = new ParallaxImage();
        game.Player.Show(
            new Element("Scenery", Place.Corner(0, 0, width, 10))
            {
                new Picture { Sprite = new("scenery", new(width, 10), static () => SKImage.Create(new(1, 1))) },
                image,
            }
        );
        image.Init(new(1000, 0), new(3000, 0));
        image.UpdatePosition(left, screenWidth: 750);
        Assert.Equal(expected, image.Element.LocalPosition.X, 1f);
    }

    public void Dispose() => game.Dispose();

    (int World, int Group) Arrive(int world, int group, MapSceneData? data = null, PuzzleSceneData? played = null)
    {
        // Stored before the states run, because they get the player's progress only from the
        // database.
        Database.Instance.Save(new Progresso(LanguageService.GetLanguage()!.Id) { Mundo = world, GrupoDeFases = group });
        var context = new MapStateContext(Screen.Make(), data ?? new(), played);
        var states = new MapStateManager(new MapSetupState(context));
        game.Player.PlayUntil(() => states.CurrentState() is CarregarMapaState);
        return (context.CurrentWorldNumber, context.CurrentGroupIndice);
    }

    /// <summary>Is there, and does nothing.</summary>
    class Screen : DispatchProxy
    {
        public static IMapScene Make() => Create<IMapScene, Screen>();

        /// <summary>
        /// Only `Exists` is true among the bool members, and each Guid is a new one.
        /// </summary>
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) =>
            targetMethod!.ReturnType == typeof(bool) ? targetMethod.Name == "get_Exists"
            : targetMethod.ReturnType == typeof(Guid) ? Guid.NewGuid()
            : null;
    }
}
