export default `
Pain
🤕 Headache
🤯 Migraine
🦴 Back pain
🧣 Neck pain
💪 Shoulder pain
🦵 Knee pain
🦶 Foot pain
🖐️ Joint pain
🏋️ Muscle pain
🫀 Chest pain
😣 Widespread pain
⚡ Nerve pain
🦷 Toothache

Digestion
😖 Abdominal pain
🔥 Heartburn
🎈 Bloating
💨 Gas
🤢 Nausea
🤮 Vomiting
🚽 Diarrhea
🧱 Constipation
🗯️ Belching
🍽️ Loss of appetite
🍫 Food cravings
🩸 Blood in the stool

Energy and sleep
🥱 Fatigue
🔋 Exhaustion after activity
🌙 Trouble falling asleep
🛏️ Waking up at night
🌅 Waking up too early
😴 Daytime sleepiness
😪 Unrefreshing sleep
👻 Nightmares
💤 Snoring
🦿 Restless legs

Mood
😟 Anxiety
😔 Low mood
😫 Stress
😠 Irritability
🎢 Mood swings
😱 Panic attack
🌀 Restlessness
🥺 Loneliness
🪫 Lack of motivation
💭 Racing thoughts
🤹 Feeling overwhelmed

Head and nerves
💫 Dizziness
🌫️ Brain fog
🎯 Trouble concentrating
📝 Forgetfulness
🪡 Tingling
🧊 Numbness
👋 Tremor
💡 Sensitivity to light
🔊 Sensitivity to noise
🔔 Ringing in the ears (tinnitus)
👓 Blurred vision
👁️ Dry eyes
⚖️ Loss of balance
🌪️ Seizure

Heart and breathing
💓 Palpitations
🏃 Racing heart
💗 Skipped heartbeats
🫁 Shortness of breath
🌬️ Wheezing
🪢 Chest tightness
🧦 Swollen ankles
🧤 Cold hands
🧍 Dizziness on standing up

Colds and allergies
😷 Cough
🗣️ Sore throat
🤧 Sneezing
🧻 Runny nose
👃 Stuffy nose
🤒 Fever
🥶 Chills
👀 Itchy eyes
👂 Earache
🌸 Loss of smell

Skin
🐜 Itching
🔴 Rash
🏜️ Dry skin
😳 Facial flushing
🧴 Acne
🐝 Hives
💇 Hair loss
🟣 Bruises

Muscles and joints
🌄 Morning stiffness
🔩 Joint stiffness
✋ Swollen joints
🪨 Muscle tension
🌩️ Muscle cramps
🪶 Muscle weakness
🐌 Limited movement

Bladder, cycle and hormones
🚻 Frequent urination
🌜 Urinating at night
🔥 Burning when urinating
💧 Leaking urine
📅 Period pain
🩸 Heavy periods
🗓️ Irregular periods
🥵 Hot flashes
🛌 Night sweats
🎀 Breast tenderness
💞 Low sex drive
🥤 Increased thirst
`;
