/*
 * Checks that a key or a tap makes a running show finish its steps at once instead of breaking
 * them off, and that the clock runs normally afterwards. Party is such a show: a tween of 5
 * seconds starts a routine that waits 5 more, so hurrying has to reach work that does not exist
 * yet when the key is pressed.
 */
namespace Quorvel.Engine.Tests;

public sealed class ShowTests
{
    /// <summary>Two steps, of which the second begins when the first has ended.</summary>
    sealed class Party : Component, IShow
    {
        public List<string> Done { get; } = [];

        /// <summary>
        /// Turns false with the second entry, which ends the hurry.
        /// </summary>
        public bool Plays => Done.Count < 2;

        protected override void Started() =>
            new Sequence()
                .Append(Element.MoveXTo(100, 5))
                .Then(() =>
                {
                    Done.Add("moved");
                    Run(Rest());
                });

        IEnumerator<Wait> Rest()
        {
            yield return Wait.Seconds(5);
            Done.Add("rested");
        }
    }

    [Fact]
    public void A_key_or_a_tap_lets_a_show_run_out_at_once()
    {
        foreach (
            var act in (Action<Stage>[])[static stage => stage.Press(Key.Enter), static stage => stage.Pointers.Down(0, new(9))]
        )
        {
            using var player = new Player();
            var party = new Party();
            player.Show(new Element("Party", Place.Centre(10, 10)) { party });
            player.Play(1);
            Assert.Empty(party.Done);

            act(player.Stage);
            // About 9 seconds of the show are left and must fit into this half second.
            player.Play(0.5);
            Assert.Equal(["moved", "rested"], party.Done);
            // The tween went to its goal and was not just dropped.
            Assert.Equal(100, party.Element.X, 0.01f);
            // From here on time passes as always.
            var now = player.Stage.Time.Now;
            // With no show playing, a key must not speed up time: one second played is one second
            // passed.
            player.Press(Key.Enter);
            player.Play(1);
            Assert.Equal(now + 1, player.Stage.Time.Now, 0.05);
        }
    }
}
