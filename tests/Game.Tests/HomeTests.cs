/*
 * Guards against state that leaks from one game into the next. Reflection collects the static
 * fields that can change in four assemblies, and the list must equal Shared exactly: a new one
 * fails the test, and so does an entry whose field is gone.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Collections;
using System.Reflection;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;

public sealed class HomeTests
{
    /// <summary>What the process has once, and what is the same for every game as soon as it is known.</summary>
    static readonly string[] Shared =
    [
        "Component.WantsOf",
        "DeviceInfo.Culture",
        "DocumentType.Names",
        "DocumentType.Types",
        "Effect.Compiled",
        "Fonts.Faults",
        "Fonts.Files",
        "Fonts.KnownBlack",
        "Fonts.KnownBold",
        "Home.places",
        "Log.Written",
        "Pictures.Known",
        "Templates.Makers",
        "Web.Clients",
        "Window.Current",
    ];

    [Fact]
    public void What_a_game_remembers_is_kept_in_its_home_alone()
    {
        // Each type stands for its assembly, whose types are then all searched.
        Type[] oneOfEach = [typeof(Home), typeof(Stage), typeof(PlayerService), typeof(GameManager)];

        // Constants are left out, and readonly fields count only when their content can grow. The
        // field behind a property is named like "<Current>k__BackingField"; splitting at the
        // brackets and taking part 1 gives "Current".
        var changing =
            from type in oneOfEach.SelectMany(type => type.Assembly.GetTypes())
            where !type.ContainsGenericParameters
            from field in type.GetFields(
                BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly
            )
            where !field.IsLiteral && (!field.IsInitOnly || CanGrow(field.FieldType)) && !type.Name.StartsWith('<')
            select $"{type.Name}.{field.Name.Split('<', '>')[field.Name[0] == '<' ? 1 : 0]}";

        // The found names are sorted ordinally, so Shared has to be kept in that order.
        Assert.Equal(Shared, changing.Order(StringComparer.Ordinal));
    }

    /// <summary>
    /// Arrays are IList too, but their length is fixed, so they are ruled out first.
    /// </summary>
    static bool CanGrow(Type type) =>
        !type.IsArray && (type.IsAssignableTo(typeof(IDictionary)) || type.IsAssignableTo(typeof(IList)));
}
