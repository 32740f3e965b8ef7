export default `
😰 Anxiety Level | /10 | Nervousness_Worry
👀 Attention | scale | Focus_Concentration
🤒 Basal Body Temperature | Celcius | BBT_Waking temperature
🔥 Basal Metabolic Rate (BMR) | cal | Metabolism
🩸 Blood Glucose | mg/dL, mmol/L GB, g/L FR | Blood sugar_Sugar_Fasting glucose_Sugar level
🩸 Blood Ketones | mmol/L | Ketosis
💓 Blood pressure | mmhg | BP
💪 Body Fat | % | Fat percentage_Fat
🤒 Body Temperature | Celcius | Fever_Temp
🤒 Body Temperature (Fahrenheit) | Fahrenheit | Fever
🦴 Bone Density | T-score | Osteoporosis_DXA_DEXA
🔥 Calories Burned | kcal
🍎 Calories Consumed | kcal
⚡ Energy | scale
👓 Eye Pressure | mmhg | Intraocular pressure_IOP_Glaucoma
💪 Grip Strength | kg | Hand strength
💓 Heart Rate | bpm | Pulse
💓 Heart Rate Variability | ms | HRV
📏 Height | cm
📏 Hip Circumference | cm | Hips_Hip size
💉 Insulin Dose | Unit(s) | Insulin units
🦵 Joint Range of Motion | Range | Flexibility_Mobility
🧠 Memory | scale
💪 Muscle Mass | kg | Lean mass
🥚 Ovulation Test | Yes/No | LH test_OPK
🫁 Oxygen Flow Rate | L/min | O2 flow
🫁 Oxygen Saturation | % | Oxygen_SpO2_Blood oxygen_Pulse oximeter_O2 sats_Oxygen level_Sats
😣 Pain | scale
💨 Peak expiratory flow rate (PEFR) | L/min | Peak flow_Asthma
🫁 Respiratory Rate | RPM | Breathing rate_Breaths per minute
😴 Respiratory Rate During Sleep | breaths/min | Breathing rate at night
💓 Resting Heart Rate | bpm | Resting pulse
🚶 Six-Minute Walk Distance | m | 6-minute walk_6 minute walk_Walk test
💨 Spirometer Volume | ml | Lung volume_Lung capacity
😰 Stress Level | /10
🦶 Swollen Ankles | Yes/No | Edema_Oedema_Swollen feet_Water retention
🚽 Urine Color |  | Urine colour_Pee
🚽 Urine Output | ml | Urine volume_Pee_Amount of pee
📏 Waist Circumference | cm | Waistline_Belly_Belly size_Waist size
😌 Well Being | /10 | Wellbeing_Well-being
🥚 Albumin | g/dL, g/L GB DE AT FR
🧪 Alkaline Phosphatase (ALP) | U/L, µkat/L SE | Alk phos_Liver enzyme
🧪 ALT (Liver Enzyme) | U/L, µkat/L SE | ALAT_SGPT_GPT_Alanine aminotransferase
🧪 AST (Liver Enzyme) | U/L, µkat/L SE | ASAT_SGOT_GOT_Aspartate aminotransferase
🦠 Basophils | % RU, ×10³/µL, ×10⁹/L GB
🧪 Bicarbonate | mmol/L | Total carbon dioxide_CO2_HCO3
🧪 Bilirubin | mg/dL, µmol/L GB FR | Total bilirubin_Jaundice
🧪 Blood Urea Nitrogen (BUN) | mg/dL | Urea nitrogen_Kidney function
💓 BNP (Heart Failure Marker) | ng/L, pg/mL US
🧪 C-Reactive Protein (CRP) | mg/L, mg/dL AT JP KR | hs-CRP_Inflammation
🥛 Calcium | mmol/L, mg/dL US
🦠 CD4 Cell Count | cells/µL | T cells_HIV
🧂 Chloride | mmol/L, mEq/L
🧪 Creatine Kinase (CK) | U/L, µkat/L SE | CPK_Muscle enzyme
🧪 Creatinine | mg/dL, µmol/L GB FR, mg/L | Kidney function
🩸 D-Dimer | mg/L, µg/L, ng/mL US GB | Blood clot_Thrombosis
🦠 Eosinophils | % RU, ×10³/µL, ×10⁹/L GB | Allergy
🧪 Estimated GFR (Kidney Function) | mL/min | eGFR_Glomerular filtration rate_GFR calculated (CKD-EPI, MDRD)
🥩 Ferritin | µg/L, ng/mL US | Iron stores
🥬 Folate | µg/L, ng/mL US, nmol/L AU NZ CA DK NO SE FI NL CH | Folic acid_Vitamin B9
🦋 Free T3 | pg/mL, pmol/L GB FR, ng/L | FT3_T3, free_Triiodothyronine_Thyroid
🦋 Free T4 | ng/dL, pmol/L GB FR, ng/L | FT4_T4, free_Thyroxine_Thyroid
🧪 GGT (Liver Enzyme) | U/L, µkat/L SE | Gamma-GT_GGTP_Gamma-glutamyl transferase
🍬 HbA1c | % CH CA RU, mmol/mol GB | Glycated hemoglobin_Hemoglobin A1c_Haemoglobin A1c_A1c_HbA1c (IFCC standardized)_HbA1c (DCCT aligned)
🧈 HDL Cholesterol | mg/dL, mmol/L GB, g/L FR | Good cholesterol_High-density lipoprotein cholesterol
🩸 Hematocrit | % RU, L/L GB | Haematocrit_Hct_PCV_Packed cell volume
🩸 Hemoglobin | g/dL NO, g/L GB, mmol/L DK NL | Haemoglobin_Hb_Hgb_Anemia_Anaemia
🩸 INR (Blood Clotting) | INR value | Blood thinner_International normalized ratio
🥩 Iron | µg/dL, µmol/L GB FR | Serum iron
🧪 LDH | U/L, µkat/L SE | Lactate dehydrogenase
🧈 LDL Cholesterol | mg/dL, mmol/L GB, g/L FR | Bad cholesterol_Low-density lipoprotein cholesterol_LDL Chol Calc (NIH)
🦠 Lymphocytes | % RU, ×10³/µL, ×10⁹/L GB | Lymphs
🥜 Magnesium | mmol/L, mg/dL US
🩸 MCH | pg | Mean corpuscular hemoglobin_Red blood cells
🩸 MCHC | g/dL, g/L GB | Red blood cells
🩸 MCV | fL | Mean corpuscular volume_Red blood cells
🦠 Monocytes | % RU, ×10³/µL, ×10⁹/L GB
🦠 Neutrophils | % RU, ×10³/µL, ×10⁹/L GB
🧈 Non-HDL Cholesterol | mg/dL, mmol/L GB, g/L FR | Non-high-density lipoprotein cholesterol
💓 NT-proBNP | ng/L, pg/mL US | Heart failure
🦴 Phosphate | mmol/L, mg/dL US | Phosphorus
🩸 Platelets | ×10³/µL, ×10⁹/L GB FR, ×10⁴/µL JP, cells/µL | Thrombocytes_PLT
🍌 Potassium Levels | mmol/L, mEq/L
🩸 Prothrombin Time (PT) | s, % DE AT CH FR | Quick_Blood clotting
🩸 Partial Thromboplastin Time (PTT) | s | aPTT_Blood clotting
🧪 PSA (Prostate) | µg/L, ng/mL US DE | Prostate-specific antigen_Total PSA
🩸 RDW | % | Red blood cells_Distribution width
🩸 Red Blood Cells | ×10⁶/µL, ×10¹²/L GB FR, ×10⁴/µL JP | RBC_Erythrocytes
🧪 Rheumatoid Factor | IU/mL | Rheumatism_Arthritis
🧪 Sedimentation Rate (ESR) | mm/h | Sed rate_Inflammation_Erythrocyte sedimentation rate
🧂 Sodium | mmol/L, mEq/L
🧈 Total Cholesterol | mg/dL, mmol/L GB, g/L FR | Cholesterol
🥚 Total Protein | g/dL, g/L GB DE AT FR
🥩 Transferrin | mg/dL, g/L GB FR | Iron transport
🥩 Transferrin Saturation | % | TSAT_Iron saturation
🧈 Triglycerides | mg/dL, mmol/L GB, g/L FR | Blood fats_TG
💓 Troponin | ng/L, ng/mL | Heart attack
🦋 TSH (Thyroid) | mU/L, µIU/mL US | Thyrotropin
🧪 Urea | mg/dL, mmol/L GB FR, g/L | Kidney function
🦶 Uric Acid | mg/dL, µmol/L GB FR, mg/L | Urate_Gout
🚽 Urine Ketones
🚽 Urine Protein
💊 Valproate Level | µg/mL, mg/L GB DE | Valproic acid
🥩 Vitamin B12 | ng/L, pg/mL US, pmol/L AU NZ CA DK NO SE FI NL CH | Vit B12_Cobalamin
🌞 Vitamin D | µg/L, ng/mL US RU, nmol/L GB FR | Vit D_25-OH vitamin D_25-hydroxyvitamin D3
🦠 White Blood Cells | ×10³/µL, ×10⁹/L GB FR, cells/µL | WBC_WCC_Total white cell count_Leukocytes_Leucocytes
⚖ Weight | kg
`;
