using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using static Simulation.Messages.ClanData.Types;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Store.StoreProduct.Types;

namespace OrvClient.UI;

/// <summary>Founds a clan, for gold.</summary>
public sealed class CanvasCreateClan : TabPanel
{
    private readonly ClanEditor clanEditor = new(isNew: true);
    private readonly PriceButton buttonCreate = Kit.Price(Words.CreateTheClan, Look.Buttons.Main);
    private readonly ClanErrand founding;

    public CanvasCreateClan()
    {
        founding = new(this, ClanMessageTypes.ClanInfo, Refresh);
        var paper = new Node();
        paper.Add(new ImageHSBA(Sprites.Window), clanEditor.Fill(left: 32, top: 34, right: 32, bottom: 150), buttonCreate.Place(136, 770, 420, 122));
        Add(paper.Place(14, 28, 692, 930));
        buttonCreate.onClick += OnCreateClan;
        buttonCreate.onClickDisabled += () =>
        {
            if (IsFounding)
                buttonCreate.Refuse();
            else
                buttonCreate.Refuse(clanEditor.Validate() ? Words.NotEnoughGold : Words.ClanNeedsName);
        };
    }

    /// <summary>The clan that comes next is the one that was paid for here.</summary>
    public bool IsFounding => founding.IsOpen;

    private static bool CanPay => ServiceProvider.gameService.PlayerData.Gold >= ConfigData.config.CreateClanCost;

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    /// <summary>Checks again what the player has written and can pay.</summary>
    public void Refresh()
    {
        buttonCreate.Show(CurrencyTypes.Gold, ConfigData.config.CreateClanCost);
        OnRefreshClanEditor(clanEditor.Validate());
    }

    public void EndFounding() => founding.End();

    protected override void Created()
    {
        clanEditor.Show(new ClanData { CountryCode = ServiceProvider.gameService.ProfileData.CountryCode, AccessType = AccessTypes.Public }, OnRefreshClanEditor);
        this.Listen(MessageTypes.UpdateData, Refresh);
    }

    private void OnRefreshClanEditor(bool isValid) => buttonCreate.Interactable = isValid && CanPay && !IsFounding;

    private void OnCreateClan()
    {
        founding.Begin();
        ServiceProvider.gameService.CreateClan(clanEditor.Save());
    }
}
