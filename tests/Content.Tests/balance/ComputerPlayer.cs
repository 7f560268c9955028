using Simulation;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;

namespace Content.Tests.Balance;

/// <summary>
/// Plays like a sensible beginner: answers attacks with what can hit them, throws spells where they pay, and
/// builds its own attacks around something sturdy. It must give every card a fair chance, not win.
/// </summary>
internal sealed class ComputerPlayer
{
    private const int Width = 3200;
    private const int Height = 1800;
    private const int Bridge = 1400;
    private const int Everything = 10;

    private static readonly Lazy<Dictionary<int, CardFacts>> facts =
        new(() => CardData.List.ToDictionary(card => card.Type, card => new CardFacts(card)));

    // What one unit of a type is worth; what is spawned later counts little.
    private static readonly Lazy<Dictionary<int, CardFacts>> byUnit =
        new(() => facts.Value.Values.Where(card => card.Unit != null).ToDictionary(card => card.Unit!.Type));

    private readonly Simulator simulator;
    private readonly PlayerInfo player;
    private readonly Random random;
    private int inputId;
    private int nextLook = 30;

    public ComputerPlayer(Simulator simulator, PlayerInfo player, int seed)
    {
        this.simulator = simulator;
        this.player = player;
        random = new Random(seed);
    }

    public int Team => player.Team;

    public PlayerInput? Decide(SimulationStepState state)
    {
        if (state.step < nextLook || state.playerStepState is not { } players)
            return null;

        nextLook = state.step + 8 + random.Next(8);
        var me = players[player.Team];
        var hand = me.cards.currentCards.Where(card => card != 0).Select(card => facts.Value[card])
            .Where(card => card.Card.ElixirCost <= me.elixir).ToList();
        if (hand.Count == 0)
            return null;

        var mine = Seen(state, player.Team);
        var theirs = Seen(state, 1 - player.Team);
        var weakest = WeakestTower(state);
        return Cast(hand, mine, theirs, me.elixir)
            ?? Defend(hand, mine, theirs)
            ?? Attack(hand, mine, weakest, me.elixir);
    }

    /// <summary>The units of a team but its towers, from this player's side of the board.</summary>
    private List<Body> Seen(SimulationStepState state, int team)
    {
        var bodies = new List<Body>();
        foreach (var unit in state.units)
        {
            if (unit.team != team || unit.type == UnitData.MainTowerId || unit.type == UnitData.SecondaryTowerId)
                continue;
            var place = Seen(unit.position);
            var card = byUnit.Value.GetValueOrDefault(unit.type);
            bodies.Add(new Body(place, unit.hpCurrent, (card?.Worth ?? 0.5f) * unit.hpCurrent / unit.hpMax, card,
                (UnitData.Data[unit.type].Categories & (int)UnitCategories.Fly) != 0));
        }

        return bodies;
    }

    private Vector2i Seen(Vector2i place) => player.Team == 0 ? place : new Vector2i(Width - 1 - place.x, Height - 1 - place.y);

    private Vector2i WeakestTower(SimulationStepState state)
    {
        var towers = state.units.Where(unit => unit.team != player.Team && unit.type == UnitData.SecondaryTowerId).ToList();
        return towers.Count == 0
            ? new Vector2i(Width - 300, random.Next(2) == 0 ? 350 : 1450)
            : Seen(towers.MinBy(tower => tower.hpCurrent * 10 + random.Next(10))!.position);
    }

    private PlayerInput? Cast(List<CardFacts> hand, List<Body> mine, List<Body> theirs, int elixir)
    {
        var (best, where, gain) = (default(CardFacts), default(Vector2i), 0f);
        foreach (var spell in hand.Where(card => card.Unit == null))
        {
            foreach (var centre in theirs)
            {
                // A rolling thing starts on our side, a little before whom it shall meet.
                var place = spell.Rolls == 0 ? centre.Place : new Vector2i(Math.Min(centre.Place.x - 100, Bridge), centre.Place.y);
                var worth = theirs.Where(body => Hits(spell, place, body)).Sum(body => body.Worth * Share(spell, body, mine));
                if (worth - spell.Card.ElixirCost > gain - (best?.Card.ElixirCost ?? 0) || best == null)
                    (best, where, gain) = (spell, place, worth);
            }
        }

        // With elixir to spare a poor trade is better than none.
        var wanted = best == null ? 0 : best.Card.ElixirCost * (elixir >= Everything ? 0.5f : 0.85f);
        return best != null && gain >= wanted ? Play(best, where) : null;
    }

    private static bool Hits(CardFacts spell, Vector2i place, Body body)
    {
        if (spell.Rolls == 0)
            return Vector2i.DistanceSquared(place, body.Place) <= spell.Radius * spell.Radius;
        return !body.Flies && Math.Abs(place.y - body.Place.y) <= spell.Radius
            && body.Place.x >= place.x - spell.Radius && body.Place.x <= place.x + spell.Rolls;
    }

    /// <summary>How much of an enemy a spell takes out.</summary>
    private float Share(CardFacts spell, Body body, List<Body> mine)
    {
        var level = player.Deck.First(card => card.Type == spell.Card.Type).Level;
        var share = spell.Damage.Length == 0 ? 0 : Math.Min(1, (float)spell.Damage[level - 1] / Math.Max(1, body.Health));
        if (spell.Freezes && (body.Place.x < Bridge || mine.Any(friend => Vector2i.DistanceSquared(friend.Place, body.Place) < 400 * 400)))
            share = Math.Min(1, share + 0.55f);
        return share;
    }

    private PlayerInput? Defend(List<CardFacts> hand, List<Body> mine, List<Body> theirs)
    {
        var (worst, danger) = (default(Body), 1.4f);
        foreach (var lane in new[] { false, true })
        {
            var attackers = theirs.Where(body => body.Place.x < 1750 && IsRight(body.Place) == lane).ToList();
            var need = attackers.Sum(body => body.Worth)
                - 0.9f * mine.Where(body => body.Place.x < 1600 && IsRight(body.Place) == lane).Sum(body => body.Worth);
            if (need <= danger || attackers.Count == 0)
                continue;
            danger = need;
            worst = attackers.MaxBy(body => body.Worth);
        }

        if (worst == null)
            return null;

        var crowd = theirs.Count(body => Vector2i.DistanceSquared(body.Place, worst.Place) < 300 * 300);
        var answer = hand.Where(card => card.Unit != null).Select(card => (Card: card, Score: Answer(card, worst, crowd)))
            .Where(choice => choice.Score > 0).OrderByDescending(choice => choice.Score + random.NextSingle()).FirstOrDefault().Card;
        if (answer == null)
            return null;

        if (answer.IsBuilding)
            return Play(answer, new Vector2i(1050, IsRight(worst.Place) ? 1150 : 650));

        // Blades meet the enemy, bows stay behind the blades.
        var x = Math.Clamp(worst.Place.x - (answer.IsRanged ? 450 : 120), 450, Bridge);
        return Play(answer, new Vector2i(x, worst.Place.y));
    }

    private static float Answer(CardFacts card, Body enemy, int crowd)
    {
        if (card.IsPeaceful)
            return card.Heals ? 0 : 0.5f;
        if (enemy.Flies ? !card.HitsAir : !card.HitsGround)
            return 0;

        var score = 2f;
        if (crowd >= 3)
            score += card.HitsMany ? 1.5f : card.Count > 1 ? 0.5f : 0;
        else if (enemy.Health > 500)
            score += card.Count > 1 || card.IsRanged ? 1 : 0;
        if (card.IsBuilding && enemy.Card is { HitsGround: false })
            score += 1.5f;
        if (card.Flies && enemy.Card is { HitsAir: false })
            score += 1;
        return score - 0.2f * Math.Abs(card.Card.ElixirCost - enemy.Worth * crowd);
    }

    private PlayerInput? Attack(List<CardFacts> hand, List<Body> mine, Vector2i weakest, int elixir)
    {
        var leader = mine.Where(body => body.Card is { IsBuilding: false } && body.Place.x > 700).MaxBy(body => body.Worth);
        if (elixir < (leader == null ? 7 : 3))
            return null;

        // Cannons wait for somebody to shoot at and healers for somebody to heal, unless elixir would go to waste.
        var wounded = leader == null ? 0 : mine.Where(body => Vector2i.DistanceSquared(body.Place, leader.Place) < 500 * 500).Sum(body => body.Worth);
        var troops = hand.Where(card => card.Unit != null
            && (elixir >= Everything || (card.Heals ? wounded > 4 : !card.IsBuilding || card.IsPeaceful))).ToList();
        if (troops.Count == 0)
            return null;

        if (leader is { Worth: > 1.5f })
        {
            var support = troops.OrderByDescending(card => (card.IsRanged ? 1.5f : 0) + (card.IsPeaceful ? -0.5f : 0) + random.NextSingle() * 2).First();
            var gap = support.IsRanged || support.IsPeaceful ? 250 : 0;
            return Play(support, new Vector2i(Math.Clamp(leader.Place.x - gap, 400, Bridge), leader.Place.y));
        }

        // Nothing to follow: begin with something sturdy, against the tower that has suffered most.
        var first = troops.OrderByDescending(card => (card.IsSturdy ? 1.5f : 0) + (card.IsBuilding ? -0.5f : 0) + random.NextSingle() * 2).First();
        var start = first.IsBuilding ? 900 : first.IsSturdy && first.Card.ElixirCost > 4 ? 500 : 1200;
        return Play(first, new Vector2i(start, weakest.y));
    }

    private PlayerInput? Play(CardFacts card, Vector2i place)
    {
        var position = new Position { X = place.x, Y = place.y };
        var size = card is { IsBuilding: true, Count: 1 } ? (card.Unit!.MovementDefinition.MovementParameters.Radius + 50) / 100 : 0;
        simulator.GetValidPosition(position, size, player.Team, card.Card.Restricted, card.Unit == null);
        var input = new PlayerInput { PlayerId = player.PlayerId, Value = card.Card.Type, Position = position, InputId = inputId };
        if (!simulator.ValidateInput(input, 0))
            return null;
        inputId++;
        return input;
    }

    private static bool IsRight(Vector2i place) => place.y >= Height / 2;

    private sealed record Body(Vector2i Place, int Health, float Worth, CardFacts? Card, bool Flies);
}
