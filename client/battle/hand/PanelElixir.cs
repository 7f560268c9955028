using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>How much elixir a player has, and how much of the next point.</summary>
public sealed class PanelElixir : Node
{
    private const int Most = 10;

    private static readonly Sprite wells = new(Bars.Wells, margin: 4);
    private static readonly Sprite lines = new(static (canvas, rect) => Bars.Divisions(canvas, rect, Most), margin: 0);
    private static readonly Sprite whole = new(static (canvas, rect) => Bars.Filling(canvas, rect, 1, Bars.Elixir), margin: 0);
    private static readonly Sprite coming = new(static (canvas, rect) => Bars.Filling(canvas, rect, 1, Bars.ComingElixir), margin: 0);

    private readonly int teamOnScreen;
    private readonly ImageHSBA elixirSlider = new(whole) { Filling = Fillings.FromLeft, FillAmount = 0 };
    private readonly ImageHSBA elixirSliderPercent = new(coming) { Filling = Fillings.FromLeft, FillAmount = 0 };
    private readonly ImageHSBA drop = new(Treasure.Elixir) { Name = "Drop" };
    private readonly Label textElixir;
    private readonly Node trough = new() { Name = "Trough" };
    private Routine? shaking;
    private int shown = -1;

    public PanelElixir(int teamOnScreen, bool isSmall = false)
    {
        this.teamOnScreen = teamOnScreen;
        textElixir = Kit.BrightValue("0", isSmall ? 24 : 32);
        trough.Add(new ImageHSBA(wells), elixirSliderPercent, elixirSlider, new ImageHSBA(lines));
        drop.Add(textElixir);
        if (isSmall)
            Add(trough.Place(30, 18, 380, 20), drop.Place(-2, 0, 44, 44));
        else
            Add(trough.Place(50, 17, 634, 34), drop.Place(1, 0, 62, 62));
        textElixir.Fill(top: isSmall ? 8 : 12);
    }

    /// <summary>Shakes: there isn't enough of it.</summary>
    public void Refuse()
    {
        drop.Refuse();
        shaking?.Stop();
        shaking = trough.Run(Shake());
    }

    protected override void Created() => this.Listen<PlayerStepStateMessage>(MessageTypes.PlayerStepState, OnPlayerStepState);

    private IEnumerator Shake()
    {
        const float seconds = 0.4f;
        var place = trough.AnchoredPosition;
        try
        {
            for (var time = 0f; time < seconds; time += Stage.RealDelta)
            {
                trough.AnchoredPosition = place + new Vector2(9 * MathF.Sin(time * 45) * (1 - time / seconds), 0);
                yield return null;
            }
        }
        finally
        {
            trough.AnchoredPosition = place;
        }
    }

    private void OnPlayerStepState(PlayerStepStateMessage state)
    {
        if (state.teamOnScreen != teamOnScreen)
            return;

        var elixir = state.playerStepState.elixir - state.pendingElixir;
        elixirSlider.FillAmount = (float)elixir / Most;
        elixirSliderPercent.FillAmount = elixir >= Most ? 1 : (elixir + state.playerStepState.elixirPercent) / Most;
        if (elixir == shown)
            return;

        if (elixir == Most && shown >= 0)
        {
            drop.Pop(0.6f);
            if (teamOnScreen == 0)
                Singleton.Instance.SoundPlayer.PlaySound(Sounds.ElixirFull, 0.5f);
        }

        shown = elixir;
        textElixir.Text = elixir.ToString(CultureInfo.InvariantCulture);
    }
}
