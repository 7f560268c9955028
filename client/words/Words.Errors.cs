namespace Language;

/// <summary>Why something that the player asked for didn't happen.</summary>
public partial class Words
{
    public static readonly Words ClanCreateInvalid = new("This clan couldn't be founded.", "No se ha podido fundar este clan.");
    public static readonly Words ClanUpdateNotAllowed = new("Your rank can't change the clan.", "Tu rango no puede cambiar el clan.");
    public static readonly Words ClanRequestJoinBlacklisted = new("This clan has sent you away. Try another one.", "Este clan te ha expulsado. Prueba con otro.");
    public static readonly Words ClanIsFull = new("This clan is full.", "Este clan está lleno.");
    public static readonly Words ClanRequestJoinReqsNotMet = new("You need more trophies for this clan.", "Necesitas más trofeos para este clan.");
    public static readonly Words ClanRequestJoinNotAllowed = new("This clan only takes players it has invited.", "Este clan solo admite a quien invita.");
    public static readonly Words ClanRequestInvalidOperation = new("You have asked this clan already.", "Ya se lo has pedido a este clan.");
    public static readonly Words ClanAcceptInvalidOp = new("This request has been answered already.", "Esta petición ya tiene respuesta.");
    public static readonly Words ClanAcceptNotAllowed = new("Your rank can't let players in.", "Tu rango no puede admitir jugadores.");
    public static readonly Words ClanAcceptFull = new("Your clan is full.", "Tu clan está lleno.");
    public static readonly Words ClanLeaveInvalid = new("You can't leave the clan now.", "Ahora no puedes dejar el clan.");
    public static readonly Words ClanPromoteInvalid = new("This player is no longer in your clan.", "Ese jugador ya no está en tu clan.");
    public static readonly Words ClanPromoteNotAllowed = new("Your rank can't do that.", "Tu rango no puede hacer eso.");
    public static readonly Words ClanChatInvalid = new("The message couldn't be sent.", "No se ha podido enviar el mensaje.");
    public static readonly Words ClanCardRequestInvalid = new("You can't ask for this card now.", "Ahora no puedes pedir esta carta.");
    public static readonly Words ClanCardDonationInvalid = new("You can't give this card.", "No puedes dar esta carta.");
    public static readonly Words ClanCardDonationFull = new("This wish has been fulfilled already.", "Esta petición ya está completa.");
    public static readonly Words ClanGiftInvalid = new("This gift is no longer there.", "Este regalo ya no está.");
    public static readonly Words ClanDoesNotExist = new("This clan is no more.", "Este clan ya no existe.");
    public static readonly Words ClanCardDonationLimitExceeded = new("You have given all you can here. Thank you!", "Ya has dado todo lo que puedes aquí. ¡Gracias!");
    public static readonly Words ClanAcceptPlayerHasClan = new("This player has found another clan.", "Este jugador ha encontrado otro clan.");
    public static readonly Words PlayerDoesNotExist = new("There is no such player.", "Ese jugador no existe.");
    public static readonly Words ClanDonationCoolDown = new("You have only just joined. You can give in a few minutes.", "Acabas de entrar. Podrás dar cartas en unos minutos.");
    public static readonly Words ClanChatMaxCharacters = new("The message is too long.", "El mensaje es demasiado largo.");
    public static readonly Words ClanRequestJoinIsFull = new("Too many want to join this clan. Try later.", "Demasiados quieren entrar en este clan. Prueba más tarde.");
    public static readonly Words BroadcastCooldown = new("You can write to everybody again later.", "Podrás volver a escribir a todos más tarde.");
    public static readonly Words TitleExceeded = new("The title is too long.", "El título es demasiado largo.");
    public static readonly Words PlayerAlreadyInClan = new("This player is in your clan already.", "Este jugador ya está en tu clan.");
    public static readonly Words InvitesFull = new("Your clan has too many open invitations.", "Tu clan tiene demasiadas invitaciones abiertas.");
    public static readonly Words PlayerAlreadyInvited = new("This player has been invited already.", "Este jugador ya tiene invitación.");
    public static readonly Words PlayerHasClan = new("This player has a clan.", "Este jugador tiene clan.");
    public static readonly Words NotSaved = new("This can't be saved. Is your disk full?", "Esto no se puede guardar. ¿Está lleno el disco?");
    public static readonly Words SignInRefused = new("You can't sign in with this now.", "Ahora no puedes iniciar sesión con esto.");
    public static readonly Words SignUpRefused = new("Your player couldn't be saved. Is the disk full?", "No se ha podido guardar tu jugador. ¿Está lleno el disco?");
    public static readonly Words RankCoolDown = new("This rank has only just changed. Wait a little.", "Este rango acaba de cambiar. Espera un poco.");
}
