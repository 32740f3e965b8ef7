// The most usual measurements come first, because the search lists equally good matches in this order:
// "pressure" is a blood pressure rather than an eye pressure.
export default `
💓 Blood pressure | mmhg | Pressure_BP_Hypertension_Systolic and diastolic
⚖ Weight | kg
🩸 Blood Glucose | mg/dL, mmol/L GB, g/L FR | Blood sugar_Sugar_Fasting glucose_Sugar level_BG_BS_Diabetes
💓 Heart Rate | bpm | Pulse_HR_Heartbeat_BPM
💓 Resting Heart Rate | bpm | Resting pulse
💓 Heart Rate Variability | ms | HRV
🤒 Body Temperature | Celcius | Temperature_Fever_Temp
🤒 Body Temperature (Fahrenheit) | Fahrenheit | Fever
🤒 Basal Body Temperature | Celcius | BBT_Waking temperature
🫁 Oxygen Saturation | % | Oxygen_SpO2_Blood oxygen_Pulse oximeter_O2 sats_Oxygen level_Sats_O2
🫁 Oxygen Flow Rate | L/min | O2 flow
🫁 Respiratory Rate | RPM | Breathing rate_Breaths per minute_Respiration
😴 Respiratory Rate During Sleep | breaths/min | Breathing rate at night
💨 Peak expiratory flow rate (PEFR) | L/min | Peak flow_Asthma
💨 Spirometer Volume | ml | Lung volume_Lung capacity_Lung function_Spirometry_FEV1
😣 Pain | scale
⚡ Energy | scale
😰 Stress Level | /10
😰 Anxiety Level | /10 | Nervousness_Worry
😌 Well Being | /10 | Wellbeing_Well-being
👀 Attention | scale | Focus_Concentration
🧠 Memory | scale
🍎 Calories Consumed | kcal | Kcal
🔥 Calories Burned | kcal
🔥 Basal Metabolic Rate (BMR) | cal | Metabolism
📏 Height | cm
📏 Waist Circumference | cm | Waistline_Belly_Belly size_Waist size
📏 Hip Circumference | cm | Hips_Hip size
💪 Body Fat | % | Fat percentage_Fat
💪 Muscle Mass | kg | Lean mass
🦴 Bone Density | T-score | Osteoporosis_DXA_DEXA
👓 Eye Pressure | mmhg | Intraocular pressure_IOP_Glaucoma
🩸 Blood Ketones | mmol/L | Ketosis
💉 Insulin Dose | Unit(s) | Insulin units
🥚 Ovulation Test | Yes/No | LH test_OPK
🦶 Swollen Ankles | Yes/No | Edema_Oedema_Swollen feet_Water retention
🚶 Six-Minute Walk Distance | m | 6-minute walk_6 minute walk_Walk test
💪 Grip Strength | kg | Hand strength
🦵 Joint Range of Motion | Range | Flexibility_Mobility
🍬 HbA1c | % CH CA RU, mmol/mol GB | Glycated hemoglobin_Hemoglobin A1c_Haemoglobin A1c_A1c_HbA1c (IFCC standardized)_HbA1c (DCCT aligned)_Long-term sugar_3-month sugar
🧈 Total Cholesterol | mg/dL, mmol/L GB, g/L FR | Cholesterol
🧈 LDL Cholesterol | mg/dL, mmol/L GB, g/L FR | Bad cholesterol_Low-density lipoprotein cholesterol_LDL Chol Calc (NIH)
🧈 HDL Cholesterol | mg/dL, mmol/L GB, g/L FR | Good cholesterol_High-density lipoprotein cholesterol
🧈 Non-HDL Cholesterol | mg/dL, mmol/L GB, g/L FR | Non-high-density lipoprotein cholesterol
🧈 Triglycerides | mg/dL, mmol/L GB, g/L FR | Blood fats_TG
🧪 Creatinine | mg/dL, µmol/L GB FR, mg/L | Kidneys_Kidney function_Renal function
🧪 Estimated GFR (Kidney Function) | mL/min | eGFR_Glomerular filtration rate_GFR calculated (CKD-EPI, MDRD)
🧪 Urea | mg/dL, mmol/L GB FR, g/L | Kidney function
🧪 Blood Urea Nitrogen (BUN) | mg/dL | Urea nitrogen_Kidney function
🦶 Uric Acid | mg/dL, µmol/L GB FR, mg/L | Urate_Gout
🧪 ALT (Liver Enzyme) | U/L, µkat/L SE | ALAT_SGPT_GPT_Alanine aminotransferase_Liver function_Liver enzymes
🧪 AST (Liver Enzyme) | U/L, µkat/L SE | ASAT_SGOT_GOT_Aspartate aminotransferase_Liver function_Liver enzymes
🧪 GGT (Liver Enzyme) | U/L, µkat/L SE | Gamma-GT_GGTP_Gamma-glutamyl transferase
🧪 Alkaline Phosphatase (ALP) | U/L, µkat/L SE | Alk phos_Liver enzyme
🧪 Bilirubin | mg/dL, µmol/L GB FR | Total bilirubin_Jaundice
🦋 TSH (Thyroid) | mU/L, µIU/mL US | Thyrotropin_Thyroid
🦋 Free T4 | ng/dL, pmol/L GB FR, ng/L | FT4_T4, free_Thyroxine_Thyroid
🦋 Free T3 | pg/mL, pmol/L GB FR, ng/L | FT3_T3, free_Triiodothyronine_Thyroid
🩸 INR (Blood Clotting) | INR value | Blood thinner_International normalized ratio_Coagulation_Warfarin
🩸 Prothrombin Time (PT) | s, % DE AT CH FR | Quick_Blood clotting
🩸 Partial Thromboplastin Time (PTT) | s | aPTT_Blood clotting
🩸 D-Dimer | mg/L, µg/L, ng/mL US GB | Blood clot_Thrombosis
🩸 Hemoglobin | g/dL NO, g/L GB, mmol/L DK NL | Haemoglobin_Hb_Hgb_Anemia_Anaemia
🩸 Hematocrit | % RU, L/L GB | Haematocrit_Hct_PCV_Packed cell volume
🩸 Red Blood Cells | ×10⁶/µL, ×10¹²/L GB FR, ×10⁴/µL JP | RBC_Erythrocytes
🦠 White Blood Cells | ×10³/µL, ×10⁹/L GB FR, cells/µL | WBC_WCC_Total white cell count_Leukocytes_Leucocytes
🩸 Platelets | ×10³/µL, ×10⁹/L GB FR, ×10⁴/µL JP, cells/µL | Thrombocytes_PLT
🩸 MCV | fL | Mean corpuscular volume_Red blood cells
🩸 MCH | pg | Mean corpuscular hemoglobin_Red blood cells
🩸 MCHC | g/dL, g/L GB | Red blood cells
🩸 RDW | % | Red blood cells_Distribution width
🦠 Neutrophils | % RU, ×10³/µL, ×10⁹/L GB
🦠 Lymphocytes | % RU, ×10³/µL, ×10⁹/L GB | Lymphs
🦠 Monocytes | % RU, ×10³/µL, ×10⁹/L GB
🦠 Eosinophils | % RU, ×10³/µL, ×10⁹/L GB | Allergy
🦠 Basophils | % RU, ×10³/µL, ×10⁹/L GB
🦠 CD4 Cell Count | cells/µL | T cells_HIV
🥚 Total Protein | g/dL, g/L GB DE AT FR
🥚 Albumin | g/dL, g/L GB DE AT FR
🥩 Iron | µg/dL, µmol/L GB FR | Serum iron
🥩 Ferritin | µg/L, ng/mL US | Iron stores
🥩 Transferrin | mg/dL, g/L GB FR | Iron transport
🥩 Transferrin Saturation | % | TSAT_Iron saturation
🌞 Vitamin D | µg/L, ng/mL US RU, nmol/L GB FR | Vit D_25-OH vitamin D_25-hydroxyvitamin D3
🥩 Vitamin B12 | ng/L, pg/mL US, pmol/L AU NZ CA DK NO SE FI NL CH | Vit B12_Cobalamin
🥬 Folate | µg/L, ng/mL US, nmol/L AU NZ CA DK NO SE FI NL CH | Folic acid_Vitamin B9
🧂 Sodium | mmol/L, mEq/L | Salt
🍌 Potassium Levels | mmol/L, mEq/L
🥛 Calcium | mmol/L, mg/dL US
🥜 Magnesium | mmol/L, mg/dL US
🦴 Phosphate | mmol/L, mg/dL US | Phosphorus
🧂 Chloride | mmol/L, mEq/L
🧪 Bicarbonate | mmol/L | Total carbon dioxide_CO2_HCO3
🚽 Urine Output | ml | Urine volume_Pee_Amount of pee
🚽 Urine Color |  | Urine colour_Pee
🚽 Urine Protein
🚽 Urine Ketones
🧪 C-Reactive Protein (CRP) | mg/L, mg/dL AT JP KR | hs-CRP_Inflammation
🧪 Sedimentation Rate (ESR) | mm/h | Sed rate_Inflammation_Erythrocyte sedimentation rate
🧪 Rheumatoid Factor | IU/mL | Rheumatism_Arthritis
🧪 PSA (Prostate) | µg/L, ng/mL US DE | Prostate-specific antigen_Total PSA
💓 NT-proBNP | ng/L, pg/mL US | Heart failure
💓 BNP (Heart Failure Marker) | ng/L, pg/mL US
💓 Troponin | ng/L, ng/mL | Heart attack
🧪 Creatine Kinase (CK) | U/L, µkat/L SE | CPK_Muscle enzyme
🧪 LDH | U/L, µkat/L SE | Lactate dehydrogenase
💊 Valproate Level | µg/mL, mg/L GB DE | Valproic acid
`;
