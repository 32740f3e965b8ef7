export default `
24-hour blood pressure
24-hour urine
Abdominal ultrasound
ACTH
Albumin
Aldosterone
Alkaline phosphatase (ALP)
Allergy blood test (IgE)
Allergy skin test
Alpha-fetoprotein (AFP)
ALT (liver enzyme)
Ammonia
Amniocentesis
Amylase
ANA (antinuclear antibodies)
ANCA (vasculitis antibodies)
Angiography
Anti-CCP (rheumatoid arthritis)
Anti-Müllerian hormone (AMH)
Arterial blood gas
AST (liver enzyme)
Audiogram (hearing test)
Basic metabolic panel | Blood test_Blood work
Bilirubin
Biopsy
Blood alcohol
Blood count (CBC) | Blood test_Full blood count_Blood work
Blood culture
Blood glucose | Sugar test
Blood glucose, fasting
Blood group and Rh factor
BNP (heart failure marker)
Bone density scan (DXA) | DEXA scan
Bone marrow biopsy
Bone scan
Breath test (H. pylori)
Breath test (lactose, fructose)
C-peptide
C-reactive protein (CRP)
CA 125
CA 15-3
CA 19-9
Calcium
Calprotectin in stool
Cardiac catheterization
CEA (tumor marker)
Celiac disease antibodies
Ceruloplasmin
Chest X-ray
Chlamydia and gonorrhea test
Cholesterol, HDL
Cholesterol, LDL
Cholesterol, total
Colonoscopy | Bowel scope
Comprehensive metabolic panel
Copper
Cortisol
COVID-19 test
Creatine kinase (CK)
Creatinine
CT scan of the abdomen | CAT scan
CT scan of the chest | CAT scan
CT scan of the head | CAT scan
Cystoscopy
D-dimer
Dental X-ray
DHEA-S
Drug screening
ECG (electrocardiogram) | EKG_Heart tracing
Echocardiogram | Heart ultrasound_Echo
EEG (brain waves)
Electrolytes
EMG (muscles)
Endoscopy of the stomach
Estradiol
Exercise stress test
Eye examination | Eye test
Eye pressure
Ferritin
Fibrinogen
Folate
FSH
Genetic test
GFR (kidney function)
GGT (liver enzyme)
Glucose tolerance test
Growth hormone
HbA1c (long-term blood sugar)
Hemoglobin
Hepatitis A antibodies
Hepatitis B test
Hepatitis C test
Histology report
HIV test
Holter monitor (24-hour ECG)
Homocysteine
HPV test
Immunoglobulins
INR (blood thinner check)
Insulin
Iron
Kidney function panel
Kidney ultrasound
Lactate
LDH
Lead
LH
Lipase
Lipid panel
Lipoprotein(a)
Liver elastography
Liver function panel
Lumbar puncture
Lung function test (spirometry) | Breathing test
Lyme disease antibodies
Magnesium
Mammogram | Breast X-ray
MRI scan of a joint | MRI of the knee_MRI of the shoulder
MRI scan of the abdomen
MRI scan of the brain
MRI scan of the spine
Nerve conduction study
Newborn screening
Pap smear | Smear test_Cervical screening
Parathyroid hormone (PTH)
Partial thromboplastin time (PTT)
PET scan
Phosphate
Platelets
Potassium
Pregnancy test (hCG)
Pregnancy ultrasound
Progesterone
Prolactin
Prostate-specific antigen (PSA)
Protein electrophoresis
Protein, total
Prothrombin time (PT)
Reticulocytes
Rheumatoid factor
Sedimentation rate (ESR)
Selenium
Semen analysis
Sleep study
Sodium
Stool culture
Stool test for hidden blood | Poop test
Stool test for parasites
Strep test
Syphilis test
T3, free
T4, free
Testosterone
Throat swab
Thyroid antibodies
Thyroid panel
Thyroid ultrasound
Transferrin saturation
Triglycerides
Troponin
TSH
Tuberculosis test
Ultrasound of the neck arteries
Urea (BUN)
Uric acid
Urinalysis | Urine test_Pee test
Urine albumin
Urine culture
Vitamin A
Vitamin B1
Vitamin B12
Vitamin B6
Vitamin D
Vitamin E
Vitamin K
White blood cells
X-ray of a bone
Zinc
`;
