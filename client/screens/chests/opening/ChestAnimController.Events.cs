using Look;

namespace OrvClient.UI.Chest;

/// <summary>What the clips ask for on their way.</summary>
public sealed partial class ChestAnimController
{
    /// <summary>How strongly the chest shakes: more with each press.</summary>
    public int ShakeForce => tapsReceived;

    private static SoundManager Player => Singleton.Instance.SoundPlayer;

    public void ShowParticleEntryChest()
    {
        stage.ShowParticleEntryChest();
        Player.PlaySound(Sounds.Landing, duckMusic: true);
    }

    public void ShowParticleOpenChest() => stage.ShowParticleOpenChest();
    public void ShowParticleSpecialOpeningChest() => stage.ShowParticleSpecialOpeningChest();
    public void ShowParticleIdleChest() => stage.ShowParticleIdleChest();
    public void ShowParticleShowCard() => stage.ShowParticleShowCard();
    public void ShowConfetti() => stage.ShowConfetti();

    public void PlayMusicChestOpening() => Player.PlaySound(Sounds.ChestMusic, duckMusic: true);
    public void PlaySoundChestShake() => Player.PlaySound(Sounds.ChestShake, 0.7f + 0.1f * tapsReceived, duckMusic: true);
    public void PlaySoundSpecialChestOpening() => Player.PlaySound(Sounds.ChestSwell, duckMusic: true, oneShot: false);
    public void PlaySoundChestOpen() => Player.PlaySound(Sounds.ChestOpen, duckMusic: true);
    public void PlaySoundCardFlipWind() => Player.PlaySound(Sounds.CardPick, duckMusic: true);
    public void PlaySoundLegendary() => Player.PlaySound(Sounds.Magic, duckMusic: true);

    /// <summary>Once for each card, whether the player waits for it or not.</summary>
    public void PlaySoundCardFlipHit()
    {
        if (reproducedSoundFlipCardHit)
            return;
        reproducedSoundFlipCardHit = true;
        Player.PlaySound(cardState == CardState.PostShowingCardLegendary ? Sounds.RareReward : Sounds.Reward, duckMusic: true);
        PlaySoundSpawnCard();
    }

    public void PlaySoundSpawnCard() => Player.PlaySound(soundCard, duckMusic: true);
}
