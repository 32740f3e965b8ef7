import type { Texts } from '../en/texts';

/** What people in Canada say otherwise. */
export default {
  // Email is "courriel"
  your_email: 'Courriel',
  signup_hint: 'Inscrivez-vous avec votre courriel ou l’un des boutons',
  username_and_password_are_required: 'Entrez votre courriel et votre mot de passe.',
  invalid_username_or_password: 'Ce courriel et ce mot de passe ne vont pas ensemble. Réessayez.',
  invalid_email_provided:
    'Nous n’avons pas reçu d’adresse courriel valide. Connectez-vous d’une autre façon.',
  email_is_invalid: 'Cela ne ressemble pas à une adresse courriel.',
  enter_valid_email: 'Entrez votre adresse courriel.',
  email_already_exist_try_again:
    'Il existe déjà un compte avec ce courriel. Connectez-vous, ou utilisez une autre adresse.',
  please_enable_sharing_your_email:
    'Autorisez le partage de votre adresse courriel, pour que nous puissions créer votre compte.',
  unknown_email: 'Il n’y a pas de compte avec ce courriel. Vérifiez l’adresse ou créez un compte.',
  wrong_password: 'Ce n’est pas le bon mot de passe pour ce courriel. Réessayez, ou changez-le ci-dessous.',
  provider_refused:
    'Ce courriel appartient à un compte qui n’a pas été créé avec {provider}. Connectez-vous avec votre mot de passe, ou changez-le.',
  email_notice: 'Cela peut prendre quelques minutes. Regardez aussi dans vos pourriels.',
  reset_password_note:
    'Cela ne marche que si votre compte a été créé avec votre courriel. Pour plus d’aide, consultez notre communauté ici.',
  reset_password_email_only: 'Cela marche pour les comptes créés avec un courriel et un mot de passe.',
  please_check_your_email_for_instructions:
    'Nous vous avons envoyé un courriel avec un lien pour choisir un nouveau mot de passe.',
  provider_email_title: 'Votre courriel',
  provider_email_message: 'Entrez votre adresse courriel pour finir de créer votre compte.',
  provider_email_invalid: 'Entrez une adresse courriel valide pour continuer.',
  fill_user_field: 'Entrez une adresse courriel valide ou un nom d’utilisateur.',
  invite_unproven:
    'Cette adresse n’est pas confirmée. Entrez plutôt le nom d’utilisateur : c’est le nom tout en haut de « {more} » dans l’application de la personne. Ou bien la personne demande un nouveau mot de passe : le courriel reçu confirme l’adresse.',
  invite_several: 'Plusieurs personnes s’appellent {name}. Entrez plutôt l’adresse courriel.',
  pharmacy_email_to: 'adresse courriel de la pharmacie',
  no_mail_app: 'Nous n’avons trouvé aucune application de courriel sur cet appareil.',
  // Meals: "déjeuner" is the first of the day
  breakfast: 'Déjeuner',
  lunch: 'Dîner',
  dinner: 'Souper',
  snack: 'Collation',
  // Medication
  pill_form_1: 'Capsule',
  pill_form_15: 'Timbre',
  pill_form_5: 'Onguent',
  count_capsules: '{count} capsule | {count} capsules',
  count_patches: '{count} timbre | {count} timbres',
  count_ointment: '{count} × onguent',
  pill_form_11: 'Vaporisateur',
  count_sprays: '{count} vaporisation | {count} vaporisations',
  // A small spoon is one for tea, not for coffee
  count_tablespoons: '{count} c. à soupe',
  count_teaspoons: '{count} c. à thé',
  library_supplement: 'Supplément',
  medicine_help_text: 'N’oubliez aucune dose, aucun supplément',
  checkIn_medicine_description: 'Notez une dose ou un supplément',
  checkIn_medicine_keyword_4: 'supplément',
  medicine_library_sp_description: 'Consultez les médicaments et les suppléments',
  Side_Effects: 'Effets secondaires',
  factor_patch: 'Timbre changé',
  factor_condom: 'Condom',
  // The body
  vital_settings: 'Signes vitaux',
  checkIn_measurements_keyword_5: 'signes vitaux',
  checkin_ask_stool: 'Un passage à la toilette ?',
  factor_mucus: 'Mucus',
  stool_color_1: 'Brun',
  pill_brown: 'Brun',
  // Phones, work and days
  mobile_space: 'Cellulaire',
  share_contact_mobile: 'Cellulaire : {number}',
  factor_sick_leave: 'Congé de maladie',
  factor_business_trip: 'Voyage d’affaires',
  factor_transport: 'Autobus ou train',
  factor_practice: 'Hôpital ou clinique',
  factor_midnight_snack: 'Collation de minuit',
  assessment_iadl_about: 'Épicerie, cuisine, organisation',
  factor_hangover: 'Lendemain de veille',
  factor_pets: 'Animaux de compagnie',
  factor_gym: 'Centre d’entraînement',
} satisfies Partial<Texts>;
