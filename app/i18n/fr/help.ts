/*
 * Builds the French help texts as one flat object of question, answer, title and description
 * strings, grouped by topic from care plans through to the account. The default export is a
 * function, so the strings are put together on each call rather than at import. Button, tab and
 * page names inside the answers are mostly read from the shared translations object, which ties
 * the instructions to the labels stored there. The application name comes from the flavour
 * configuration instead and is read once, when the module loads. Nothing is cached or changed
 * here, and the only inputs are those two imports.
 */
import { flavourConstants } from '@/config/flavourConstants';
import type { HelpTexts } from '../help';
import t from '../translations';

/**
 * Read at module load, outside the function below, so every call reuses this same value, whereas
 * the `t` labels are read anew each time. It is used only in `careteam_request_answer`, three
 * times: for the notification permission, for the step through the iPhone settings, and for the
 * account address. Take the name from here in new texts too, since a name typed into a sentence
 * would not follow the flavour configuration.
 */
const { APP_NAME } = flavourConstants;

/**
 * Labels are read from `t` during the call, so a result that was kept still holds the old wording
 * if `t` changes later; call again to refresh it. With `t.more` as 'Plus', `accountans4` would
 * begin "Ouvrez « Plus »". Answers with `${...}` need backticks, as single quotes would print the
 * placeholder literally. The curly ’ lets French elisions sit inside single-quoted strings without
 * ending them. Key numbers are names, not positions: check-in questions go from 11 to 13. Limits
 * such as two months, 14 days or one hour are plain text, so they must be edited by hand if the
 * behaviour changes.
 */
export default (): HelpTexts => ({
  // Care plans
  careplantitle: 'Plans',
  careplandes: 'Un plan rassemble tout ce qui sert un même but.',
  careques1: 'Qu’est-ce qu’un plan ?',
  careans1:
    'Il contient ce que vous faites pour une partie de votre santé : médicaments, symptômes, mesures, repas, boissons, activités et thérapies, chacun avec ses rappels. Votre bilan et vos rapports s’appuient dessus.',
  careques2: 'Comment créer un plan ?',
  careans2: `Ouvrez l’onglet « ${t.careplantab} », touchez la liste en haut (« ${t.careplan} »), puis « ${t.addCarePlan} ». Dites-nous à quoi il sert, et nous vous proposerons quoi suivre. Vous pourrez tout changer plus tard.`,
  careques3: 'Puis-je en avoir plusieurs ?',
  careans3: `Oui. Séparez par exemple votre mal de dos et votre sommeil. Le plan actuel est celui que vous voyez dans l’onglet « ${t.careplantab} » et dans votre bilan. Pour en changer, touchez la liste en haut de l’onglet « ${t.careplantab} », ouvrez un autre plan, touchez les curseurs en haut (« ${t.edit_care_plan} ») et activez « ${t.current_default} ».`,
  careques4: 'Comment ajouter des médicaments ou des symptômes ?',
  careans4: `Ouvrez l’onglet « ${t.careplantab} » et touchez « ${t.add_treatment} » sous la liste. Choisissez « ${t.add_treatment_medicine_supplements} » ou « ${t.symptoms} », puis cherchez ce qu’il vous faut. S’il n’est pas dans la liste, tapez son nom et ajoutez-le.`,
  careques5: 'Comment recevoir des rappels ?',
  careans5: `Touchez un élément de votre plan, puis « ${t.addreminder} ». Vous pouvez choisir certains jours de la semaine ou tous les quelques jours, et pour les médicaments aussi un cycle avec des pauses. Si rien n’arrive, vérifiez que les notifications sont autorisées dans les réglages de votre téléphone.`,
  careques6: 'Comment mettre mes rappels en pause ?',
  careans6: `Ouvrez « ${t.more} », puis « ${t.myreminder} ». L’interrupteur à côté d’un plan désactive tous ses rappels. Ils attendent sous « ${t.inActive} » jusqu’à ce que vous les réactiviez. Pour arrêter un seul rappel, touchez son heure et supprimez-le.`,
  careques7: 'Comment modifier ou supprimer un élément de mon plan ?',
  careans7: `Touchez-le dans votre plan. Vous pouvez y changer ses détails et ses rappels, ou le supprimer. Ce que vous avez déjà noté reste dans vos rapports. Si vous ne prenez plus un médicament, choisissez « ${t.medication_end_today} » quand nous le demandons : les doses manquées restent alors aussi.`,
  careques8: 'Y a-t-il des plans tout prêts ?',
  careans8: `Oui, dans le catalogue de plans. Ouvrez l’onglet « ${t.careplantab} », touchez la liste en haut (« ${t.careplan} »), puis la boussole (« ${t.Store_Beta} »). Certains ont une courte leçon pour chaque jour. Quand vous en commencez un, vous recevez une copie que vous pouvez changer à votre goût.`,
  careques9: 'Puis-je ranger les éléments dans mon ordre ?',
  careans9: `Oui. Dans votre plan, touchez ··· à côté d’un titre, puis « ${t.sort} », et faites glisser les éléments à leur place. Vous pouvez aussi trier de A à Z ou par les plus récents.`,
  careques10: 'Que se passe-t-il si je supprime un plan ?',
  careans10: `Tout ce qu’il contient disparaît aussi : ses rappels et ce que vous y avez noté. On ne peut pas revenir en arrière. Si ces entrées peuvent vous servir, exportez-les avant : choisissez une période de deux mois au plus dans « ${t.reports} », touchez ··· en haut, puis « ${t.export_logs} ». Faites-le pour chaque période qu’il vous faut.`,
  // The check-in
  Checkins: 'Bilans',
  checkintitle: 'Votre bilan du jour',
  checkindes: 'Une minute par jour suffit pour voir ce qui vous fait du bien.',
  checkinques1: 'Qu’est-ce qu’un bilan ?',
  checkinans1:
    'Un court regard sur votre journée : comment vous allez, ce que vous avez pris et mangé, comment vous avez dormi. C’est vous qui décidez de ce qui en fait partie.',
  checkinques2: 'Comment faire mon bilan ?',
  checkinans2: `Ouvrez l’onglet « ${t.checkintab} » et touchez un suivi. Notez ce que vous voulez, puis passez au suivant. À la fin, touchez « ${t.post_checkin_bnt} » pour tout enregistrer d’un coup.`,
  checkinques3: 'À quelle fréquence le faire ?',
  checkinans3:
    'Une fois par jour convient à la plupart des gens. Si quelque chose change dans la journée, comme un mal de tête, faites-en un autre.',
  checkinques4: 'Puis-je activer ou désactiver des suivis ?',
  checkinans4: `Oui. Ouvrez l’onglet « ${t.checkintab} » et touchez « ${t.edit_tracker} » sous la liste. Un suivi désactivé garde tout ce que vous avez noté, et ses rappels continuent.`,
  checkinques5: 'Puis-je changer l’ordre des suivis ?',
  checkinans5: `Oui. Ouvrez l’onglet « ${t.checkintab} », touchez « ${t.edit_tracker} » sous la liste, puis les flèches en haut (« ${t.custom_order} »), et faites glisser chaque suivi à sa place. Cet ordre vaut aussi pour vos plans et vos rapports.`,
  checkinques6: 'Je n’avais pas fini. Tout est perdu ?',
  checkinans6: `Non. Un bilan inachevé reste sur votre téléphone. Rouvrez l’onglet « ${t.checkintab} » et reprenez là où vous en étiez.`,
  checkinques7: 'Cela marche-t-il hors ligne, sans internet ?',
  checkinans7:
    'Oui. Tout ce que vous notez est enregistré aussitôt sur votre téléphone. Dès que la connexion revient, l’envoi se fait tout seul.',
  checkinques8: 'Comment modifier ou supprimer une entrée ?',
  checkinans8: `Ouvrez « ${t.reports} », puis « ${t.timeline} », et touchez l’entrée. Vous y trouverez « ${t.editlog} » et « ${t.deletelog} ».`,
  checkinques9: 'Quel est le moyen le plus rapide de noter une dose ?',
  checkinans9: `Touchez le cercle à côté d’elle sous « ${t.today} », ou répondez à sa notification. Il n’y a pas besoin d’un bilan pour cela.`,
  checkinques10: 'Puis-je écrire plus que quelques mots ?',
  checkinans10: `Oui, sous « ${t.diaryentry} » dans votre bilan. Donnez un titre à votre texte, mettez-le en forme et ajoutez une photo. Si vous ne savez pas par où commencer, touchez « ${t.diary_prompt} ».`,
  checkinques11: 'Ma montre ou mon téléphone peuvent-ils noter des choses pour moi ?',
  checkinans11: `Oui. Ouvrez « ${t.more} », puis « ${t.infopop_integrations_title} », et choisissez d’où viennent vos pas, votre sommeil ou vos mesures. Chaque type de données a une seule source, et rien n’est compté deux fois.`,
  checkinques13: 'Que veulent dire les jours d’affilée ?',
  checkinans13:
    'Ils montrent pendant combien de jours sans interruption vous avez noté quelque chose. Un jour manqué n’est pas grave : le suivant compte tout autant.',
  checkinques14: 'Puis-je ajouter quelque chose pour un jour passé ?',
  checkinans14:
    'Oui. Changez la date et l’heure en haut de votre bilan, puis remplissez-le comme d’habitude.',
  checkinques15: 'Comment noter l’eau que je bois ?',
  checkinans15: `Ouvrez « ${t.jfluid} » dans votre bilan et touchez + jusqu’à ce que les verres montrent ce que vous avez bu. Les autres boissons sont en dessous. Touchez ensuite « ${t.post_checkin_bnt} ».`,
  // Reports
  reportsandlogs: 'Rapports',
  reportque1: 'Où trouver ce que j’ai noté ?',
  reportans1: `Ouvrez « ${t.reports} ». « ${t.timeline} » montre vos entrées jour par jour, « ${t.charts} » montre comment elles évoluent.`,
  reportque2: 'Comment voir une autre période ?',
  reportans2:
    'Touchez les dates en haut et choisissez un début et une fin, ou servez-vous des flèches à côté. Vous pouvez voir jusqu’à deux mois à la fois.',
  reportque3: 'Pourquoi un graphique manque-t-il ou est-il vide ?',
  reportans3:
    'Un graphique a besoin d’une entrée de son type, dans la période choisie et dans le plan choisi. Essayez une période plus longue, ou tous les plans.',
  reportque4: 'Pourquoi est-ce que je ne vois pas les entrées d’un de mes plans ?',
  reportans4: `Les rapports montrent un plan ou tous les plans. Touchez le nom sous « ${t.reports} » et choisissez le plan, ou « ${t.show_all} ».`,
  reportque5: 'Comment voir un seul type d’entrée ?',
  reportans5: `Touchez un filtre au-dessus de l’historique, par exemple « ${t.symptoms} ». « ${t.all} » fait tout revenir.`,
  reportque6: 'Comment comparer deux choses ?',
  reportans6: `Ouvrez « ${t.charts} », choisissez un graphique, touchez « ${t.reports_compare} » en dessous et choisissez-en un deuxième. Vous verrez les deux sur les mêmes jours. Dès que les deux ont des entrées sur 14 jours, vous verrez aussi s’ils montent et descendent ensemble.`,
  reportque7: 'Que sont les tendances ?',
  reportans7: `Des choses qui changent souvent ensemble, comme le sommeil et les maux de tête. Vous les trouvez sous un graphique, dans « ${t.trends1} ». C’est un indice, pas une preuve : parlez à votre médecin avant de changer votre traitement.`,
  reportque8: 'Comment apporter mes entrées à mon médecin ?',
  reportans8: `Ouvrez « ${t.reports} », puis « ${t.timeline} », et choisissez la période. Touchez ··· en haut, puis « ${t.export_logs} ». Vous recevez un tableau à imprimer ou à envoyer. Les précédents sont dans le même menu, sous « ${t.infopop_download_title} ».`,
  reportque9: 'Puis-je partager un graphique ?',
  reportans9: `Oui. Touchez la flèche dans la boîte sous le graphique (« ${t.share_picture} »).`,
  // Symptoms and conditions
  symptomsandconditions: 'Symptômes et maladies',
  symptomque1: 'Comment évaluer un symptôme ?',
  symptomans1:
    'De 0 à 10 : plus le chiffre est élevé, plus c’est fort. Si vous ne l’avez pas ressenti du tout, notez-le aussi. Vous verrez ainsi à quoi ressemblent vos bons jours.',
  symptomque2: 'Comment ajouter une maladie ?',
  symptomans2: `Ouvrez « ${t.more} », puis « ${t.my_conditions} », et ajoutez-la. Si « ${t.my_conditions} » n’y est pas, activez cette page sous « ${t.trackers_and_modules} », « ${t.modules} ». Choisissez le plan auquel elle appartient. Quand vous y ajouterez des symptômes, nous vous en proposerons qui vont avec.`,
  symptomque3: 'Comment découvrir ce qui déclenche mes symptômes ?',
  symptomans3: `Notez vos symptômes avec les facteurs, les repas et le sommeil pendant deux ou trois semaines. Comparez ensuite les graphiques, ou regardez « ${t.trends1} » en dessous.`,
  // The care team
  careteamque1: 'Qu’est-ce que l’équipe de soins ?',
  careteamans1:
    'Les personnes qui prennent soin de vous, et celles dont vous prenez soin. C’est aussi un endroit pour les numéros de vos médecins.',
  careteamque2: 'Comment ajouter quelqu’un ?',
  careteamans2: `Ouvrez « ${t.more} », puis « ${t.careteam} », et touchez « ${t.addcaregiver} », puis « ${t.careteam_enter} ». Entrez le nom de la personne, et son adresse électronique ou son nom d’utilisateur. Elle reçoit une demande et doit l’accepter.`,
  careteamque3: 'Que peuvent voir mes aidants ?',
  careteamans3:
    'C’est vous qui décidez en les ajoutant : s’ils peuvent voir vos plans, avec vos maladies, vos médicaments favoris et vos rendez-vous, et s’ils peuvent voir vos rapports, avec tout ce que vous notez. Vous pouvez le changer plus tard : touchez la personne dans votre équipe de soins.',
  careteamque4: 'Puis-je ajouter quelqu’un qui n’a pas l’application ?',
  careteamans4: `Oui. Laissez vide le champ « ${t.email_placeholder} ». La personne est alors enregistrée comme contact et ne voit aucune de vos données.`,
  careteamque5: 'Comment retirer quelqu’un ?',
  careteamans5: `Touchez la personne dans votre équipe de soins, puis « ${t.caregiver_remove} ». À partir de là, elle ne voit plus rien de vous.`,
  careteamque6: 'Comment prendre soin de quelqu’un d’autre ?',
  careteamans6: `Demandez à la personne de vous ajouter à son équipe de soins. Une fois la demande acceptée, vous la trouverez sous « ${t.dependents} », avec ce qu’elle partage.`,
  careteamque7: 'Je ne vois pas ses dernières entrées. Que faire ?',
  careteamans7: `Touchez « ${t.careteam_sync} » à côté de son nom pour demander de nouvelles données à son téléphone. Il doit être allumé et connecté à internet.`,
  careteam_request_question:
    'Pourquoi est-ce que je ne reçois pas de demandes, alors que mes proches ont essayé mon adresse électronique et mon nom d’utilisateur ?',
  careteam_request_answer: `Les demandes attendent dans votre équipe de soins sous « ${t.dependents} », même sans notification. S’il n’y en a pas, vérifiez ces points :\n• Ont-ils bien écrit votre nom d’utilisateur et votre adresse électronique ?\n• Les notifications sont-elles autorisées pour ${APP_NAME} ? Sur un iPhone, ouvrez Réglages, ${APP_NAME}, Notifications.\n• Déconnectez-vous, reconnectez-vous, puis demandez un nouvel envoi.\n• Si l’invitation est venue par message électronique, vérifiez que c’est bien l’adresse de votre compte ${APP_NAME}, surtout si vous utilisez un réseau social pour vous connecter.`,
  // The rest
  immunizationdes: `Gardez vos vaccins, et ceux des personnes dont vous prenez soin, sous « ${t.more} », « ${t.immunizations} ». Si vous ne voyez pas cette page, activez-la sous « ${t.trackers_and_modules} », « ${t.modules} ». Ajoutez chaque dose avec sa date, et un rappel pour la suivante.`,
  appointmentdes: `Vos rendez-vous sont sous « ${t.more} », « ${t.appointments} », et le jour venu sous « ${t.today} ».`,
  appointmentque1: 'Puis-je ajouter un rendez-vous pour quelqu’un dont je prends soin ?',
  appointmentans1:
    'Oui. Choisissez pour qui il est en l’ajoutant. Vous pouvez aussi dire qui accompagne, et l’ajouter au calendrier de votre téléphone.',
  goals: 'Objectifs',
  goalsdes: `Touchez + en haut de « ${t.today} », puis « ${t.mygoals} », et fixez une valeur à atteindre pour chaque mesure. Vous la verrez à chaque mesure.`,
  factorsque1: 'Que sont les facteurs ?',
  factorsans1: `Tout ce qui peut changer votre état, comme le stress, une nuit courte ou une fête. Touchez-les sous « ${t.jfactor} » dans votre bilan. Vous pouvez ajouter les vôtres. Pour choisir les catégories affichées, touchez ··· en haut, puis « ${t.factor_categories1} ».`,
  // The account
  accountques1: 'Comment changer mon mot de passe ?',
  accountans1: `Ouvrez « ${t.more} », touchez votre nom, puis « ${t.account_page} ». Vous pouvez y demander un lien pour un nouveau mot de passe, envoyé à votre adresse électronique. Il faut une connexion internet.`,
  accountques2: 'J’ai oublié mon mot de passe. Que faire ?',
  accountans2: `Touchez « ${t.forgot_password_link} » en vous connectant. Nous vous enverrons un message avec un lien. Il est valable une heure. Vos entrées restent comme elles sont.`,
  accountques3: 'J’ai un nouveau téléphone. Comment y retrouver mes entrées ?',
  accountans3: `Connectez-vous-y avec le même compte. Avant cela, ouvrez « ${t.more} » et « ${t.settings} » sur l’ancien téléphone, et touchez « ${t.sync_app_server} » : il indique quand tout est enregistré. Un bilan inachevé et vos exports restent sur l’ancien.`,
  accountques4: 'Comment changer la langue ?',
  accountans4: `Ouvrez « ${t.more} », puis « ${t.settings} », et touchez « ${t.language} ».`,
  accountques5: 'Comment supprimer mon compte ?',
  accountans5: `Ouvrez « ${t.more} », touchez votre nom, puis « ${t.deactivateaccount} ». Tout ce qu’il contient est supprimé pour de bon. Il faut une connexion internet.`,
});
