using System.Collections;
using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Cards;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>The small card tile: a picture with a line of text. A click tells about the card.</summary>
public class BasicCardDisplay : UI
{
    private readonly ReboundButton button;
    private readonly CardFace face = new(hasBar: false);
    private Card? card;
    private bool playAnim;
    private float delay;
    private Sound? audioClip;

    public BasicCardDisplay()
    {
        button = new(face, Text);
        button.onClick += OnClick;
        Add(button);
        this.Sized(110, 138);
    }

    public ImageHSBA CardImage => face.Scene;
    public ImageHSBA BorderImage => face.Border;
    public CardFace Face => face;
    public LanguageUpdater Text { get; } = Kit.Title(null, 24);

    /// <param name="word">What stands before the level.</param>
    public void Init(Card shownCard, Words? word)
    {
        if (!CardData.TryGet(shownCard.Type, out var cardData) || !RarityData.TryGet(cardData.RarityType, out var rarityData)
            || !ConfigExtraData.TryGetCard(shownCard.Type, out var cardPrefabData) || !ConfigExtraData.TryGetRarity(cardData.RarityType, out var rarityPrefabData))
        {
            return;
        }

        card = shownCard;
        face.Show(cardPrefabData, rarityPrefabData);
        face.Cost.Active = false;
        Text.Word = word;
        Text.PostText = $" {rarityData.DisplayLevel(shownCard.Level)}";
    }

    public void AlphaZero() => Opacity = 0;

    /// <summary>The next time that the tile is shown, it waits, and then pops up with a sound.</summary>
    public void PlayAnim(float startDelay, Sound? sound) => (playAnim, delay, audioClip) = (true, startDelay, sound);

    protected override void Appeared()
    {
        if (playAnim)
            Run(Pop());
    }

    protected override void Resized()
    {
        Text.Fill(top: Height * 0.74f, bottom: 4);
        Text.FitsBox = true;
    }

    private IEnumerator Pop()
    {
        playAnim = false;
        yield return Wait.Seconds(delay);
        Singleton.Instance.SoundPlayer.PlaySound(audioClip, duckMusic: true);
        Opacity = 1;
        button.Body.Pop();
    }

    private void OnClick()
    {
        if (card != null)
            MessageManager.SendMessage(MessageTypes.ShowCardInfo, new CardDataForInfoMessage(card, canUpgrade: false));
    }
}
