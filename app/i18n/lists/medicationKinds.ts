import { splitRows } from './parseRows';

/**
 * What medications are for, for users who don't know the name of theirs. Each line has the words that
 * they may type, in all languages, and then the English names of the medications. The search finds a
 * medication by these words, but doesn't treat two medications with the same purpose as the same one.
 */
const purposes = `
Pain_Painkiller_Pain reliever_Schmerzmittel_Schmerztablette_Kopfschmerztablette_Douleur_Antidouleur_Dolor_Analgésico_Dolore_Antidolorifico_Dor_Smerte_Nyeri_Обезболивающее_止痛_痛み止め_진통제_दर्द = Acetylsalicylic acid, Celecoxib, Codeine, Diclofenac, Etoricoxib, Hydrocodone and acetaminophen, Ibuprofen, Meloxicam, Metamizole, Morphine, Naproxen, Oxycodone, Oxycodone and acetaminophen, Paracetamol, Paracetamol and codeine, Tramadol
Blood pressure_Blutdruck_Blutdrucksenker_Blutdrucktablette_Tension_Hipertensión_Pressione_Pressão_Blodtrykk_Blodtryk_Tekanan darah_Давление_血压_血圧_혈압_ब्लड प्रेशर = Amlodipine, Atenolol, Benazepril, Bisoprolol, Candesartan, Carvedilol, Clonidine, Diltiazem, Doxazosin, Enalapril, Felodipine, Hydralazine, Hydrochlorothiazide, Indapamide, Irbesartan, Labetalol, Lercanidipine, Lisinopril, Lisinopril and hydrochlorothiazide, Losartan, Losartan and hydrochlorothiazide, Metoprolol, Nebivolol, Nifedipine, Olmesartan, Ramipril, Telmisartan, Valsartan, Verapamil
Water pill_Diuretic_Entwässerung_Wassertablette_Diurétique_Diurético_Diuretico_Vanndrivende_Vanddrivende_Diuretik_Мочегонное_利尿_이뇨제_मूत्रवर्धक = Bendroflumethiazide, Bumetanide, Chlortalidone, Furosemide, Hydrochlorothiazide, Indapamide, Spironolactone, Torasemide
Blood thinner_Blutverdünner_Anticoagulant_Anticoagulante_Blodfortynnende_Blodfortyndende_Pengencer darah_Разжижает кровь_抗凝_血液サラサラ_항응고제_खून पतला = Acetylsalicylic acid, Apixaban, Clopidogrel, Edoxaban, Phenprocoumon, Rivaroxaban, Ticagrelor, Warfarin
Cholesterol_Cholesterin_Cholesterinsenker_Cholestérol_Colesterol_Colesterolo_Kolesterol_Холестерин_胆固醇_コレステロール_콜레스테롤_कोलेस्ट्रॉल = Atorvastatin, Ezetimibe, Fenofibrate, Lovastatin, Pravastatin, Rosuvastatin, Simvastatin
Statin_Statine_Estatina_Statina_Статин_他汀_スタチン_스타틴_स्टैटिन = Atorvastatin, Lovastatin, Pravastatin, Rosuvastatin, Simvastatin
Diabetes_Blood sugar_Blutzucker_Diabète_Diabete_Диабет_糖尿病_당뇨_मधुमेह = Dapagliflozin, Dulaglutide, Empagliflozin, Glibenclamide, Gliclazide, Glimepiride, Glipizide, Insulin, Linagliptin, Liraglutide, Metformin, Pioglitazone, Semaglutide, Sitagliptin, Tirzepatide
Thyroid_Schilddrüse_Schilddrüsentablette_Thyroïde_Tiroides_Tiroide_Tireoide_Stoffskifte_Stofskifte_Tiroid_Щитовидная железа_甲状腺_갑상선_थायरॉइड = Levothyroxine, Liothyronine
Depression_Antidepressant_Antidepressivum_Dépression_Antidépresseur_Depresión_Antidepresivo_Antidepressivo_Depressão_Antidepresan_Антидепрессант_抗抑郁_抗うつ薬_항우울제_अवसाद = Amitriptyline, Bupropion, Citalopram, Duloxetine, Escitalopram, Fluoxetine, Mirtazapine, Nortriptyline, Paroxetine, Sertraline, Trazodone, Venlafaxine
Anxiety_Beruhigungsmittel_Anxiété_Ansiedad_Ansia_Ansiedade_Angst_Kecemasan_Успокоительное_焦虑_抗不安薬_불안_चिंता = Alprazolam, Buspirone, Clonazepam, Diazepam, Hydroxyzine, Lorazepam
Sleep_Schlafmittel_Schlaftablette_Sommeil_Dormir_Sonno_Sono_Søvn_Tidur_Снотворное_安眠_睡眠薬_수면제_नींद = Diphenhydramine, Doxylamine, Melatonin, Valerian, Zolpidem, Zopiclone
Antibiotic_Antibiotikum_Antibiotique_Antibiótico_Antibiotico_Antibiotika_Antibiotik_Антибиотик_抗生素_抗生物質_항생제_एंटीबायोटिक = Amoxicillin, Amoxicillin and clavulanic acid, Azithromycin, Cefalexin, Cefdinir, Cefuroxime, Ciprofloxacin, Clarithromycin, Clindamycin, Doxycycline, Flucloxacillin, Levofloxacin, Metronidazole, Nitrofurantoin, Penicillin V, Sulfamethoxazole and trimethoprim, Trimethoprim
Allergy_Antihistamine_Hay fever_Allergie_Heuschnupfen_Alergia_Allergia_Allergi_Alergi_Аллергия_过敏_アレルギー_알레르기_एलर्जी = Cetirizine, Chlorphenamine, Diphenhydramine, Fexofenadine, Levocetirizine, Loratadine
Acid reflux_Antacid_Heartburn_Stomach acid_Sodbrennen_Magensäure_Magenschutz_Reflux_Acidité_Acidez_Acidità_Azia_Halsbrann_Halsbrand_Asam lambung_Изжога_胃酸_胃薬_위산_एसिडिटी = Alginic acid, Esomeprazole, Famotidine, Lansoprazole, Omeprazole, Pantoprazole
Laxative_Constipation_Abführmittel_Laxatif_Laxante_Lassativo_Avføringsmiddel_Afføringsmiddel_Pencahar_Слабительное_通便_便秘_변비_कब्ज = Bisacodyl, Docusate, Lactulose, Macrogol, Psyllium, Senna
Diarrhea_Durchfall_Diarrhée_Diarrea_Diarreia_Diaré_Diarré_Diare_Понос_腹泻_下痢_설사_दस्त = Loperamide
Nausea_Motion sickness_Übelkeit_Nausée_Náuseas_Kvalme_Mual_Тошнота_恶心_吐き気_구역질_मतली = Dimenhydrinate, Meclozine, Metoclopramide, Ondansetron, Prochlorperazine, Promethazine
Asthma_Inhaler_Puffer_Asthmaspray_Asthme_Asma_Astma_Астма_哮喘_喘息_천식_दमा = Beclometasone, Beclometasone and formoterol, Budesonide, Budesonide and formoterol, Fluticasone and salmeterol, Fluticasone and vilanterol, Fluticasone inhaler, Formoterol, Ipratropium, Ipratropium and salbutamol, Levosalbutamol, Mometasone inhaler, Salbutamol, Salmeterol, Tiotropium, Umeclidinium and vilanterol
Cough_Husten_Hustensaft_Toux_Tos_Tosse_Hoste_Batuk_Кашель_咳嗽_咳止め_기침_खाँसी = Acetylcysteine, Ambroxol, Benzonatate, Carbocisteine, Dextromethorphan, Guaifenesin
Stuffy nose_Decongestant_Schnupfen_Nez bouché_Nariz tapada_Naso chiuso_Nariz entupido_Tett nese_Stoppet næse_Hidung tersumbat_Заложенный нос_鼻塞_鼻づまり_코막힘_बंद नाक = Oxymetazoline, Xylometazoline
Steroid_Kortison_Cortison_Cortisone_Corticoide_Cortisona_Kortikosteroid_Гормональное_激素_ステロイド_스테로이드_स्टेरॉयड = Dexamethasone, Hydrocortisone, Methylprednisolone, Prednisolone, Prednisone
Muscle relaxant_Muscle relaxer_Muskelentspannung_Relaxant musculaire_Relajante muscular_Miorilassante_Relaxante muscular_Muskelavslappende_Muskelafslappende_Pelemas otot_Миорелаксант_肌肉松弛_筋弛緩_근육이완제_मांसपेशी = Baclofen, Cyclobenzaprine, Methocarbamol, Tizanidine
Birth control_Contraception_Verhütung_Anticonceptivo_Contraccezione_Anticoncepcional_Prevensjon_Prævention_Kontrasepsi_Контрацепция_避孕_避妊_피임_गर्भनिरोधक = Birth control pill, Desogestrel, Levonorgestrel and ethinylestradiol, Medroxyprogesterone, Norethisterone
Erection_Impotence_Potenzmittel_Érection_Erección_Erezione_Ereção_Ereksjon_Erektion_Ereksi_Потенция_勃起_발기_स्तंभन = Sildenafil, Tadalafil
Heart_Herz_Cœur_Corazón_Cuore_Coração_Hjerte_Jantung_Сердце_心脏_心臓_심장_दिल = Amiodarone, Atenolol, Bisoprolol, Carvedilol, Digoxin, Glyceryl trinitrate, Isosorbide mononitrate, Metoprolol
Fungus_Antifungal_Pilz_Antifongique_Hongos_Funghi_Fungos_Sopp_Svamp_Jamur_Грибок_真菌_水虫_곰팡이_फंगल = Clotrimazole, Fluconazole, Nystatin, Terbinafine, Terbinafine cream
Gout_Gicht_Goutte_Gota_Gotta_Urinsyregikt_Asam urat_Подагра_痛风_痛風_통풍_गठिया = Allopurinol, Colchicine
Seizures_Epilepsy_Epilepsie_Épilepsie_Epilepsia_Epilessia_Epilepsi_Эпилепсия_癫痫_てんかん_뇌전증_मिर्गी = Carbamazepine, Divalproex, Lamotrigine, Levetiracetam, Topiramate, Valproic acid
ADHD_ADHS_TDAH_ADD_СДВГ_多动症_주의력 = Amphetamine and dextroamphetamine, Atomoxetine, Dextroamphetamine, Guanfacine, Lisdexamfetamine, Methylphenidate
Cold sore_Herpes_Lippenherpes_Bouton de fièvre_Герпес_疱疹_ヘルペス_헤르페스 = Aciclovir, Aciclovir cream, Valaciclovir
Migraine_Migräne_Migraña_Emicrania_Enxaqueca_Migrene_Migræne_Migrain_Мигрень_偏头痛_片頭痛_편두통_माइग्रेन = Rizatriptan, Sumatriptan, Sumatriptan nasal spray
Stop smoking_Nikotin_Tabac_Dejar de fumar_Smettere di fumare_Parar de fumar_Røykeslutt_Rygestop_Berhenti merokok_Бросить курить_戒烟_禁煙_금연_धूम्रपान छोड़ना = Nicotine gum, Nicotine lozenge, Nicotine patch
`;

/** The words for each medication's purposes, by its English name. */
export const medicationPurposes: ReadonlyMap<string, readonly string[]> = splitRows(purposes).reduce(
  (purposesByName, row) => {
    const [purposeNames, names] = row.split(' = ');
    for (const name of names.split(', '))
      purposesByName.set(name, [...(purposesByName.get(name) ?? []), ...purposeNames.split('_')]);
    return purposesByName;
  },
  new Map<string, string[]>(),
);
