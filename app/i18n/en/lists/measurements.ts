export default `
😰 Anxiety Level | /10
👀 Attention | scale
🤒 Basal Body Temperature | Celcius
🔥 Basal Metabolic Rate (BMR) | cal
🩸 Blood Glucose | mg/dL | Blood sugar
🩸 Blood Glucose (mmol/L) | mmol/L | Blood sugar
🩸 Blood Ketones | mmol/L
💓 Blood pressure | mmhg
💪 Body Fat | %
🤒 Body Temperature | Celcius
🤒 Body Temperature (Fahrenheit) | Fahrenheit
🦴 Bone Density | T-score
🔥 Calories Burned | kcal
🍎 Calories Consumed | kcal
⚡ Energy | scale
👓 Eye Pressure | mmhg
💪 Grip Strength | kg
💓 Heart Rate | bpm
💓 Heart Rate Variability | ms
📏 Height | cm
📏 Hip Circumference | cm
💉 Insulin Dose | Unit(s)
🦵 Joint Range of Motion | Range
🧠 Memory | scale
💪 Muscle Mass | kg
🥚 Ovulation Test | Yes/No
🫁 Oxygen Flow Rate | L/min
🫁 Oxygen Saturation | %
😣 Pain | scale
💨 Peak expiratory flow rate (PEFR) | L/min
🫁 Respiratory Rate | RPM
😴 Respiratory Rate During Sleep | breaths/min
💓 Resting Heart Rate | bpm
🚶 Six-Minute Walk Distance | m
💨 Spirometer Volume | ml
😰 Stress Level | /10
🦶 Swollen Ankles | Yes/No
🚽 Urine Color
🚽 Urine Output | ml
📏 Waist Circumference | cm
😌 Well Being | /10
🥚 Albumin | g/dl
🧪 ALT (Liver Enzyme) | U/l
🧪 AST (Liver Enzyme) | U/l
🧪 Bilirubin | µmol/l
💓 BNP (Heart Failure Marker) | ng/l
🥛 Calcium | mmol/L
🦠 CD4 Cell Count | cells/µL
🧪 Creatinine | µmol/l
🧪 Estimated GFR (Kidney Function) | mL/min
🥩 Ferritin | ug/l
🥬 Folate | µg/l
🍬 HbA1c | %
🍬 HbA1c (mmol/mol) | mmol/mol
🧈 HDL Cholesterol | mg/dl
🩸 Hematocrit | %
🩸 Hemoglobin | g/dl
🩸 INR (Blood Clotting) | INR value
🧈 LDL Cholesterol | mg/dl
🍌 Potassium Levels | mmol/L
🧪 PSA (Prostate) | µg/l
🧪 Rheumatoid Factor | IU/ml
🧂 Sodium | mmol/L
🧈 Total Cholesterol | mg/dl
🧈 Triglycerides | mg/dl
🦋 TSH (Thyroid) | mU/l
🦶 Uric Acid | mg/dl
🚽 Urine Ketones
🚽 Urine Protein
💊 Valproate Level | µg/ml
🥩 Vitamin B12 | ng/l
🌞 Vitamin D | µg/l
🦠 White Blood Cells | cells/µL
⚖ Weight | kg
`;
