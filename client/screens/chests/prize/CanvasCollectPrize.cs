using System.Collections;
using System.Numerics;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI.Chest;
using Simulation.Cards;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>
/// Hands over a reward, or lets the player choose one of two first. Nothing else is on the screen. Prizes that arrive
/// meanwhile wait for their turn.
/// </summary>
public sealed class CanvasCollectPrize : Window, IPointerDown
{
    /// <summary>Of the time in which a reward shows itself; then a press may put it away.</summary>
    private const float PercentSkipGotten = 0.8f;
    private const float OpacityCurveDuration = 0.3f;
    private const float DisplacementCurveDuration = 0.35f;

    private const float OptionTop = 248;
    private const float OptionStep = 484;

    private readonly TurningRays rays = ChestLights.Rays(360, 610, 640);
    private readonly Ribbon banner = new(Words.ChooseYourReward, Palette.Blue, 50);
    private readonly Node separator = new() { Name = "Or" };
    private readonly PrizeOption?[] options = new PrizeOption?[2];
    private readonly RewardDisplayer gift = new RewardDisplayer { Name = "Gift" }.Place(210, 420, 300, 380);
    private readonly ImageHSBA back = new ImageHSBA { Name = "Back" }.Place(210, 420, 300, 380);
    private readonly LanguageUpdater textName = Kit.Title(null, 54).Place(60, 830, 600, 66);
    private readonly LanguageUpdater textRarity = Kit.Title(null, 32).Place(60, 896, 600, 42);
    private readonly BlockButton buttonUse = Kit.Confirm(Words.Use).Place(210, 972, 300, 104);
    private readonly LanguageUpdater textGoOn = Kit.Title(Words.TapToGoOn, 28).Place(60, 1130, 600, 44);
    private readonly Queue<RewardMessage> waiting = [];
    private readonly Clip rise;
    private readonly ClipPlayer player;

    private State state = State.Closed;
    private int pickedElement = -1;
    private Action<int>? onClaimReward;

    public CanvasCollectPrize()
    {
        closeOnClickOutside = executeAnimation = false;
        imageFogPopUp.Visible = false;
        rays.Color = Palette.Gold.Light;
        rays.Opacity = 0.45f;
        textGoOn.Color = Palette.Paper.Light;
        separator.Add(Line(80), Line(424), Kit.Title(Words.OrThat, 44).Place(300, 660, 120, 60));

        var touch = new Node { Name = "Touch", Touchable = true };
        Add(ChestLights.Room(Palette.Violet, y: 610), rays, ChestLights.Glitter(10).Place(40, 300, 640, 760), touch, separator, gift, back, textName, textRarity, buttonUse, textGoOn, banner);

        var home = gift.AnchoredPosition;
        player = new(this) { UsesRealTime = true };
        rise = new Clip(0.5f)
            .Move((Vector2 way) => gift.AnchoredPosition = back.AnchoredPosition = home + way, (0, new(0, -700)), (0.3f, new(0, 40), Ease.Out), (0.5f, Vector2.Zero, Ease.InOut))
            .Move(Turn, (0, 1.5f), (0.4f, 0, Ease.Out));
    }

    private enum State
    {
        ShowingUp = 0,
        Choosing = 1,
        Getting = 2,
        WaitingTap = 3,
        Closed = 4,
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (state == State.WaitingTap)
            Hide();
    }

    public override void Hide()
    {
        base.Hide();
        if (waiting.TryDequeue(out var next))
            Open(next);
    }

    protected override void Created()
    {
        this.Listen<RewardMessage>(MessageTypes.ShowCollectedPrize, Initialize);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
    }

    protected override void Vanished()
    {
        state = State.Closed;
        Release(this);
        onClaimReward = null;
        for (var i = 0; i < options.Length; i++)
        {
            options[i]?.Destroy();
            options[i] = null;
        }

        gift.Clear();
    }

    /// <summary>A choice that a past season offered can't be made any more, so the window closes. Any other choice stays open.</summary>
    private void OnUpdateData()
    {
        if (state is State.ShowingUp or State.Choosing && pickedElement < 0 && SeasonTurn.HasBegun)
            Hide();
    }

    private void Initialize(RewardMessage message)
    {
        var reward = message.rewardElement;
        // A choice is between what this player would get of each.
        if (reward == null || reward.Content == ContentTypes.Picker
            && (reward.PickerElements.Count != options.Length || reward.PickerElements.Any(static element => element.GetReward() == null)))
        {
            Log.Error($"[Initialize] Reward Element not configured correctly: {reward}");
        }
        else if (state == State.Closed)
        {
            Open(message);
        }
        else
        {
            waiting.Enqueue(message);
        }
    }

    private void Open(RewardMessage message)
    {
        var reward = message.rewardElement!;
        pickedElement = -1;
        onClaimReward = message.onClaimReward;
        Show();
        Block(this);
        gift.Active = back.Active = textName.Active = textRarity.Active = buttonUse.Active = textGoOn.Active = separator.Active = false;
        if (reward.Content == ContentTypes.Picker)
        {
            Run(Choose(reward));
            return;
        }

        Run(Give(reward));
        onClaimReward?.Invoke(pickedElement);
    }

    private IEnumerator Choose(PotentialReward choice)
    {
        state = State.ShowingUp;
        Announce(Words.ChooseYourReward, top: 130);
        separator.Active = true;
        Singleton.Instance.SoundPlayer.PlaySound(Sounds.Magic, duckMusic: true);
        for (var i = 0; i < options.Length; i++)
        {
            // A choice with something that this player can't get was refused before.
            var option = new PrizeOption(choice.PickerElements[i].GetReward()!, isFirst: i == 0).Place(90, OptionTop + i * OptionStep, 540, 388);
            var index = i;
            option.onClick += () => Pick(index);
            options[i] = option;
            Insert(separator.Index, option);
            option.Pop(0.7f);
        }

        foreach (var share in Shares(OpacityCurveDuration))
        {
            options[0]!.Opacity = options[1]!.Opacity = separator.Opacity = share;
            yield return null;
        }

        state = State.Choosing;
        while (pickedElement < 0)
            yield return null;

        state = State.Getting;
        var (picked, other) = (options[pickedElement]!, options[1 - pickedElement]!);
        var from = picked.AnchoredPosition;
        foreach (var share in Shares(DisplacementCurveDuration))
        {
            other.Opacity = separator.Opacity = 1 - share;
            // The lower one takes the upper place.
            picked.AnchoredPosition = from + new Vector2(0, pickedElement * OptionStep * Ease.InOut(share));
            yield return null;
        }

        foreach (var share in Shares(0.15f))
        {
            picked.Opacity = 1 - share;
            picked.Scale = new(1 + 0.15f * share);
            yield return null;
        }

        picked.Active = other.Active = separator.Active = false;
        // A chest is opened in front of this window, which has nothing more to say.
        if (picked.Reward.Content == ContentTypes.Chests)
            Hide();
        else
            yield return Give(picked.Reward);
    }

    private void Pick(int index)
    {
        if (state != State.Choosing || pickedElement >= 0)
            return;
        pickedElement = index;
        onClaimReward?.Invoke(index);
    }

    private IEnumerator Give(PotentialReward reward)
    {
        state = State.Getting;
        Announce(Words.YouGet, top: 250);
        gift.Active = true;
        gift.Initialize(reward);
        Rarity? rarity = reward.Content == ContentTypes.Cards && CardData.TryGet(reward.Type, out var card) ? (Rarity)card.RarityType : null;
        back.Sprite = rarity is { } hidden ? MenuPictures.BackOfCard(hidden) : null;
        player.Play(rise);
        var seconds = gift.PlayAnimation();
        this.Won(reward);
        Singleton.Instance.SoundPlayer.PlaySound(rarity > Rarity.Rare ? Sounds.RareReward : Sounds.Reward, duckMusic: true);
        yield return Wait.RealSeconds(seconds * PercentSkipGotten);

        textName.Word = PrizeOption.NameOf(reward);
        textName.Active = textGoOn.Active = true;
        if (rarity is { } shown && ConfigExtraData.TryGetRarity((int)shown, out var look))
        {
            textRarity.Word = look.rarityName;
            textRarity.Color = CardFrame.Of(shown).Light;
            textRarity.Active = true;
        }
        else if (PrizeOption.KindOf(reward) is { } kind)
        {
            textRarity.Word = kind;
            textRarity.Color = Palette.Gold.Light;
            textRarity.Active = true;
        }

        gift.Act();
        textName.Pop(0.6f);
        buttonUse.Active = PrizeOption.IsWorn(reward);
        buttonUse.onClick = () =>
        {
            PrizeOption.PutOn(reward);
            Hide();
        };
        buttonUse.Pop(0.6f);
        state = State.WaitingTap;
    }

    /// <summary>Cards show their back in between; everything else looks the same from behind.</summary>
    private void Turn(float turns)
    {
        gift.Scale = back.Scale = new(MathF.Max(0.03f, MathF.Abs(MathF.Cos(turns * MathF.Tau))), 1);
        back.Active = back.Sprite != null && turns > 0.25f;
        gift.Visible = !back.Active;
    }

    private void Announce(Words word, float top)
    {
        banner.Label.Word = word;
        banner.AnchoredPosition = new(0, -top);
        banner.Pop(0.6f);
    }

    /// <summary>From 0 to 1 in so many seconds, a frame at a time.</summary>
    private IEnumerable<float> Shares(float seconds)
    {
        for (var time = 0f; time < seconds; time += Stage.RealDelta)
            yield return time / seconds;
        yield return 1;
    }

    private static Picture Line(float x) => new Picture(Palette.Paper.Light.WithAlpha(170)).Place(x, 690, 216, 6);
}
