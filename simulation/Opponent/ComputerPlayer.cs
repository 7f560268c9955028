using Simulation.Cards;
using Simulation.Messages;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;

namespace Simulation.Opponent;

/// <summary>
/// Plays a battle like a person: sees the board, holds the same cards and pays the same elixir. It answers
/// attacks first, casts spells when they pay, and otherwise saves up for a push of its own.
/// </summary>
public sealed class ComputerPlayer
{
    // No card before this step: people begin calmly, too.
    private const int FirstStep = 60;

    // A play that hasn't shown up after so many steps was refused.
    private const int Lost = 30;

    // Steps that a play takes through the server until it has its effect.
    private const int Way = 10;

    // Units that reach further than this fight from behind others.
    private const int Afar = 200;

    private const int Point = UnitInsight.Point;
    private const int FullElixir = 10;
    private const int Percent = 100;

    private readonly Simulator simulator;
    private readonly Guid playerId;
    private readonly Skill skill;
    private readonly BattleRandom random;
    private readonly Vector2i size;
    private readonly int team;
    private readonly int seat;
    private readonly Dictionary<int, UnitInsight> units = UnitInsight.ReadAll();
    private readonly Dictionary<int, CardInsight> cards = [];

    // What the board looks like from this player's own end, anew at every look.
    private readonly List<Sight> enemies = [];
    private readonly List<Sight> friends = [];

    private int nextLook = FirstStep;
    private int inputId;
    private int pendingCard;
    private int pendingSince;

    public ComputerPlayer(Simulator simulator, Guid playerId, Skill skill, BattleRandom random)
    {
        this.simulator = simulator;
        this.playerId = playerId;
        this.skill = skill;
        this.random = random;

        var config = simulator.battleConfig;
        seat = config.PlayerInfos.ToList().FindIndex(info => info.PlayerId == playerId);
        var player = simulator.playersDictionary[playerId];
        team = player.team;
        size = simulator.Size;
        foreach (var (type, level) in player.deck)
        {
            if (CardData.TryGet(type, out var card))
                cards.Add(type, new CardInsight(card, level, units));
        }
    }

    /// <summary>Looks at the battle as it is after a step.</summary>
    /// <returns>What it plays now, mostly nothing.</returns>
    public PlayerInput? Play(SimulationStepState state)
    {
        if (state.finished || state.playerStepState is not { } players || state.step < nextLook)
            return null;

        var self = players[seat];
        if (IsWaiting(self, state.step))
            return null;

        nextLook = state.step + skill.ThinkingTime + random.Next(skill.ThinkingTime / 2 + 1);
        Look(state);
        var (card, place) = Choose(self);
        if (card == null)
            return null;

        var position = new Position { X = place.x, Y = place.y };
        simulator.GetValidPosition(position, card.ExtraSize, team, card.Restricted, card.IsSpell);
        var input = new PlayerInput
        {
            Type = PlayerInput.Types.PlayerInputTypes.PlayCard,
            PlayerId = playerId,
            Value = card.Type,
            Position = position,
            InputId = inputId,
        };
        if (!simulator.ValidateInput(input, pendingElixir: 0))
            return null;

        inputId++;
        pendingCard = card.Type;
        pendingSince = state.step;
        return input;
    }

    /// <summary>One card at a time: until it has left the hand, its elixir is as good as spent.</summary>
    private bool IsWaiting(PlayerStepState self, int step)
    {
        if (pendingCard != CardData.NONE && (!self.cards.HasCardAvailable(pendingCard) || step > pendingSince + Lost))
            pendingCard = CardData.NONE;
        return pendingCard != CardData.NONE;
    }

    private void Look(SimulationStepState state)
    {
        enemies.Clear();
        friends.Clear();
        foreach (var unit in state.units)
        {
            var position = unit.position;
            if (team == 1)
                simulator.RotatePosition(ref position);
            (unit.team == team ? friends : enemies).Add(new Sight(units[unit.type], position, unit.hpCurrent, unit.hpMax, unit.state == UnitSubStates.Moving));
        }
    }

    private (CardInsight? Card, Vector2i Place) Choose(PlayerStepState self)
    {
        var hand = self.cards.currentCards
            .Where(type => type != CardData.NONE && cards.ContainsKey(type))
            .Select(type => cards[type])
            .Where(card => card.Cost <= self.elixir)
            .ToList();
        if (hand.Count == 0)
            return default;

        if (random.Next(Percent) < skill.Slips)
            return self.elixir >= skill.Patience ? Slip(hand[random.Next(hand.Count)]) : default;

        if (Defend(hand) is { Card: not null } defence)
            return defence;
        if (Cast(hand, self.elixir) is { Card: not null } spell)
            return spell;
        return Attack(hand, self.elixir);
    }

    /// <summary>Plays a card without much thought. Still, nobody throws a spell at an empty field.</summary>
    private (CardInsight? Card, Vector2i Place) Slip(CardInsight card)
    {
        if (!card.IsSpell)
            return (card, new Vector2i(size.x / 4 + random.Next(size.x / 5), random.Next(size.y)));

        var targets = enemies.FindAll(enemy => !enemy.Unit.IsTower);
        if (targets.Count == 0)
            return default;

        var aim = Aim(card, targets[random.Next(targets.Count)]);
        return Gain(card, aim) > 0 ? (card, aim) : default;
    }

    /// <summary>Meets the more dangerous lane with the card that answers it best.</summary>
    private (CardInsight? Card, Vector2i Place) Defend(List<CardInsight> hand)
    {
        var upper = Danger(upper: true);
        var lower = Danger(upper: false);
        var danger = Math.Max(upper, lower);
        if (danger < skill.Calm)
            return default;

        var lane = upper >= lower;
        var attackers = enemies.FindAll(enemy => !enemy.Unit.IsTower && IsUpper(enemy) == lane && IsClose(enemy));
        var first = attackers.MinBy(enemy => enemy.Position.x)!;

        CardInsight? best = null;
        var bestScore = 0;
        foreach (var card in hand)
        {
            if (card.Unit is not { } unit)
                continue;

            var score = Answer(card, unit, attackers, danger);
            if (score > bestScore)
                (best, bestScore) = (card, score);
        }

        if (best == null)
            return default;

        // A card that may be placed anywhere goes right beside an attacker that shoots from afar.
        var shooter = best.Restricted ? null : attackers.Where(attacker => best.Unit!.CanHit(attacker.Unit) && attacker.Unit.Reach > Afar).MaxBy(attacker => attacker.Worth);
        return (best, shooter == null ? Meet(best.Unit!, first) : Beside(shooter, best));
    }

    /// <summary>How well a card answers the attackers, less what it costs beyond what the danger is worth.</summary>
    private static int Answer(CardInsight card, UnitInsight unit, List<Sight> attackers, int danger)
    {
        if (unit.OnlyWantsBuildings)
            return 0;

        var stopped = 0;
        foreach (var attacker in attackers)
        {
            if (unit.CanHit(attacker.Unit) && unit.Reach > 0)
                stopped += attacker.Worth;
            // An attacker that only wants buildings lets a new one lead it anywhere.
            if (unit.IsBuilding && attacker.Unit.OnlyWantsBuildings)
                stopped += attacker.Worth;
        }

        if (stopped == 0)
            return 0;
        if (unit.HitsCrowds && attackers.Count > 2)
            stopped = stopped * 3 / 2;

        // Many small ones surround a single big one.
        if (card.Count > 2 && attackers.Count == 1 && !attackers[0].Unit.HitsCrowds)
            stopped = stopped * 5 / 4;

        var waste = Math.Max(0, card.Cost * Point - danger);
        return Math.Min(stopped, card.Cost * Point * 3 / 2) * 2 - waste + Point;
    }

    /// <summary>Between the attacker and what it wants: shooters further back, buildings towards the middle.</summary>
    private Vector2i Meet(UnitInsight unit, Sight attacker)
    {
        var towers = friends.Where(friend => friend.Unit.IsTower).Select(tower => tower.Position.x).DefaultIfEmpty(size.x / 10).Min();
        var ahead = attacker.IsMoving && skill.Foresight ? attacker.Unit.Speed * Way : 0;
        var middle = size.y / 2;
        if (unit.IsBuilding)
            return new Vector2i(size.x * 3 / 10, middle + (attacker.Position.y - middle) / 3);

        var distance = unit.Reach > Afar ? unit.Reach * 3 / 4 : 50;
        return new Vector2i(Math.Max(towers, attacker.Position.x - ahead - distance), attacker.Position.y);
    }

    /// <summary>Where somebody will be when the card has arrived: friends go up the board, enemies down.</summary>
    private Vector2i Beside(Sight one, CardInsight card)
    {
        var way = one.IsMoving && skill.Foresight ? one.Unit.Speed * (Way + card.Delay) : 0;
        return new Vector2i(one.Position.x + (friends.Contains(one) ? way : -way), one.Position.y);
    }

    /// <summary>Casts where it takes out more than it costs, or ends a tower. Elixir that would run over costs less.</summary>
    private (CardInsight? Card, Vector2i Place) Cast(List<CardInsight> hand, int elixir)
    {
        var price = elixir >= FullElixir ? Point / 4 : Point;
        CardInsight? best = null;
        var place = Vector2i.zero;
        var bestGain = 0;
        foreach (var spell in hand)
        {
            if (!spell.IsSpell || spell.Damage == 0)
                continue;

            foreach (var target in enemies)
            {
                var aim = Aim(spell, target);
                var gain = Gain(spell, aim) - spell.Cost * price;
                if (gain > bestGain && (!spell.Restricted || aim.x < size.x / 2))
                    (best, place, bestGain) = (spell, aim, gain);
            }
        }

        return (best, place);
    }

    private Vector2i Aim(CardInsight spell, Sight target)
    {
        var aim = target.Position;
        if (skill.Foresight && target.IsMoving)
        {
            var flight = spell.Speed == 0 ? 0 : aim.x / spell.Speed;
            aim = new Vector2i(aim.x - target.Unit.Speed * (Way + spell.Delay + flight), aim.y);
        }

        return spell.Path == 0 ? aim : new Vector2i(Math.Min(aim.x - spell.Radius, size.x * 9 / 20), aim.y);
    }

    private int Gain(CardInsight spell, Vector2i aim)
    {
        var gain = 0;
        foreach (var enemy in enemies)
        {
            if (((int)enemy.Unit.Categories & spell.Ignores) != 0 || !IsHit(spell, aim, enemy))
                continue;

            // A frozen unit counts as a third beaten. Damage to a tower counts for more, the closer it is to falling.
            if (!enemy.Unit.IsTower)
                gain += enemy.Unit.Worth * Math.Min(spell.Damage, enemy.Health) / enemy.FullHealth + (spell.Freezes ? enemy.Worth / 3 : 0);
            else if (enemy.Health <= spell.TowerDamage)
                gain += FullElixir * Point;
            else
                gain += 8 * Point * spell.TowerDamage / enemy.Health;
        }

        return gain;
    }

    private static bool IsHit(CardInsight spell, Vector2i aim, Sight enemy)
    {
        var distance = enemy.Position - aim;
        if (spell.Path > 0)
            return distance.x > -spell.Radius && distance.x < spell.Path && Math.Abs(distance.y) <= spell.Radius;
        return distance.SqrMagnitude <= spell.Radius * spell.Radius;
    }

    /// <summary>Joins friends who are on their way; without any it saves up, and begins at the weaker tower.</summary>
    private (CardInsight? Card, Vector2i Place) Attack(List<CardInsight> hand, int elixir)
    {
        if (Help(hand) is { Card: not null } help)
            return help;

        var troops = hand.FindAll(card => card.Unit is { Speed: > 0 });
        if (troops.Count == 0)
            return elixir >= FullElixir ? Build(hand) : default;

        // A unit that has survived a defence is half an attack already. One that is about to die gets no support.
        var leader = friends
            .Where(friend => friend.Unit.Speed > 0 && friend.Worth >= Point && friend.Health > friend.FullHealth / 3 && friend.Position.x > size.x / 4)
            .MaxBy(friend => friend.Worth + friend.Position.x * Point / size.x);
        if (leader != null && elixir >= skill.Support)
        {
            var support = Support(troops, leader);
            return (support, support.Restricted ? new Vector2i(Math.Min(leader.Position.x - 100, size.x * 9 / 20), leader.Position.y) : Beside(leader, support));
        }

        if (elixir < skill.Patience)
            return default;

        // Between equals it chooses anew each time, or every battle would begin on the same bridge.
        var target = enemies.Where(enemy => enemy.Unit.IsTower).OrderBy(tower => tower.Position.x).Take(2)
            .MinBy(tower => (tower.Health, random.Next(Percent)));
        var lane = target?.Position.y ?? size.y / 2;

        // Heavy units start far back: by the time they cross the river, there is elixir for others to join them. So
        // do buildings that send out units.
        var opener = hand.FindAll(card => card.Unit is { Speed: > 0 } or { Reach: 0 } && !card.HelpsFriends).MaxBy(card => card.Cost)!;
        return (opener, new Vector2i(opener.Cost >= 5 || opener.Unit!.Speed < 12 ? size.x / 16 : size.x * 2 / 5, lane));
    }

    /// <summary>Puts a building that mends others where several are hurt.</summary>
    private (CardInsight? Card, Vector2i Place) Help(List<CardInsight> hand)
    {
        if (hand.Find(card => card.HelpsFriends) is not { } helper)
            return default;

        var hurt = friends.FindAll(friend => !friend.Unit.IsBuilding && friend.Health < friend.FullHealth && friend.Position.x < size.x / 2);
        var middle = hurt.MaxBy(Company);
        return middle != null && Company(middle) > 2 * helper.Cost * Point ? (helper, middle.Position) : default;

        int Company(Sight one) => hurt.Where(other => (other.Position - one.Position).SqrMagnitude < 300 * 300).Sum(other => other.Worth);
    }

    /// <summary>Behind a strong unit come shooters; a shooter gets a strong unit before it.</summary>
    private static CardInsight Support(List<CardInsight> troops, Sight leader) => leader.Unit.Reach > Afar
        ? troops.MaxBy(card => card.Cost * Point - card.Unit!.Reach / 4)!
        : troops.MaxBy(card => card.Unit!.Reach + card.Cost * 20)!;

    private (CardInsight? Card, Vector2i Place) Build(List<CardInsight> hand)
    {
        var building = hand.Find(card => card.Unit is { IsBuilding: true });
        return building == null ? default : (building, new Vector2i(size.x * 3 / 10, size.y / 2));
    }

    /// <summary>What attackers in a lane are worth, less the defenders who already see to them.</summary>
    private int Danger(bool upper)
    {
        var danger = 0;
        foreach (var enemy in enemies)
        {
            if (!enemy.Unit.IsTower && IsUpper(enemy) == upper && IsClose(enemy))
                danger += enemy.Worth;
        }

        foreach (var friend in friends)
        {
            if (!friend.Unit.IsTower && IsUpper(friend) == upper && friend.Position.x < size.x * 11 / 20)
                danger -= friend.Worth;
        }

        return danger;
    }

    private bool IsUpper(Sight sight) => sight.Position.y >= size.y / 2;

    /// <summary>Over the river, or about to cross it.</summary>
    private bool IsClose(Sight sight) => sight.Position.x < size.x * 11 / 20;

    private sealed record Sight(UnitInsight Unit, Vector2i Position, int Health, int FullHealth, bool IsMoving)
    {
        /// <summary>Falls with its health.</summary>
        public int Worth => Unit.Worth * (Health + FullHealth) / (2 * FullHealth);
    }
}
