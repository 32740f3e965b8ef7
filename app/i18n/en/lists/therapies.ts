export default `
🧘 Meditation
🫁 Deep breathing
💆 Massage
🪡 Acupuncture
🛀 Warm bath
🧊 Ice pack
🔥 Heat pack
🙆 Stretching
🦵 Physical therapy
💬 Talk therapy
📓 Journaling
😌 Progressive muscle relaxation
🧠 Mindfulness
💨 Box breathing
💨 4-7-8 breathing
👃 Alternate nostril breathing
🎈 Belly breathing
😗 Pursed-lip breathing
🐝 Humming breath
🌊 Coherent breathing
👣 Body scan
🎧 Guided meditation
💗 Loving-kindness meditation
📿 Mantra meditation
🧘 Transcendental meditation
🚶 Walking meditation
🧘 Zen meditation
🌅 Guided imagery
🙏 Gratitude practice
🔔 Sound bath
💤 Yoga nidra
💭 Acceptance and commitment therapy (ACT)
👆 Acupressure
📍 Acupuncture
🧍 Alexander technique
💭 Anger management
🐕 Animal-assisted therapy
🏊 Aquatic therapy
🌸 Aromatherapy
🎨 Art therapy
💤 Autogenic training
🌿 Ayurvedic treatment
🤸 Balance training
📈 Biofeedback
📚 Bibliotherapy
💨 Breathing exercises
🦴 Chiropractic treatment
💭 Cognitive behavioral therapy (CBT)
🧩 Cognitive training
🥶 Cold plunge
🚿 Cold shower
🌗 Contrast bath
💑 Couples therapy
💆 Craniosacral therapy
🥶 Cryotherapy
💆 Cupping
💃 Dance therapy
💨 Deep breathing
💭 Dialectical behavior therapy (DBT)
📵 Digital detox
🎭 Drama therapy
🪥 Dry brushing
🪡 Dry needling
👀 EMDR
🧂 Epsom salt bath
💬 Exposure therapy
👪 Family therapy
🤸 Feldenkrais method
🙆 Foam rolling
🦶 Foot massage
👣 Foot reflexology
🌲 Forest bathing
🌱 Gardening therapy
👥 Group therapy
🙌 Hand massage
💆 Head massage
🐎 Hippotherapy
💆 Hot stone massage
💦 Hydrotherapy
🌀 Hypnotherapy
🚨 Infrared light
🤝 Interpersonal therapy
🦶 Kneipp foot bath
😂 Laughter yoga
💡 Light therapy
💆 Lymphatic drainage
💆 Manual therapy
😌 Meditation
🛀 Mud bath
🎵 Music therapy
📈 Neurofeedback
🧵 Occupational therapy
👐 Osteopathic treatment
🎲 Play therapy
💬 Psychoanalysis
💬 Psychotherapy
🧘 Qigong
🙌 Reiki
🧖 Sauna
🔔 Singing bowls
😴 Sleep hygiene routine
💆 Self-massage
🧖 Steam bath
🤝 Support group
🧘 Tai chi
👆 Tapping (EFT)
🙆 Thai massage
🛀 Thermal bath
🎯 Trigger point therapy
🎥 Virtual reality therapy
🧘 Yoga therapy
🤧 Allergy shots
🦵 Ankle brace
🦴 Back brace
🤸 Back exercises
🛌 Bed rest
🩹 Bandage change
🚽 Bladder training
🫀 Cardiac rehabilitation
🩹 Catheter care
💉 Chemotherapy
🫁 Chest physiotherapy
🧊 Cold compress
🩹 Compression bandage
🧦 Compression stockings
🤧 Controlled coughing
😴 CPAP therapy
🩸 Dialysis
👂 Ear rinse
⚡ Electrical muscle stimulation
🦵 Elevating the legs
👀 Eye exercises
👀 Eyelid hygiene
👓 Eye patch
🦶 Foot care
🚶 Gait training
👄 Gargling with salt water
✋ Hand therapy
👂 Hearing aid
🔥 Heating pad
🔥 Hot water bottle
🤿 Hyperbaric oxygen therapy
💉 Immunotherapy
🎈 Incentive spirometry
💉 Infusion therapy
⏰ Intermittent fasting
🦷 Jaw exercises
🩹 Kinesiology tape
🦵 Knee brace
🦵 Leg compression pump
⚡ Laser therapy
🧲 Magnetic stimulation (rTMS)
🪞 Mirror therapy
🦷 Mouthguard at night
👄 Mouth rinse
👃 Nasal rinse
💨 Nebulizer
🧣 Neck brace
🙆 Neck exercises
🦶 Night splint
🥗 Nutrition counseling
🩹 Ostomy care
💨 Oxygen therapy
✋ Paraffin bath
🚺 Pelvic floor exercises
💡 Phototherapy (UV)
🫁 Postural drainage
🪑 Posture correction
🦵 Prosthesis care
🫁 Pulmonary rehabilitation
⚡ Radiation therapy
🩹 Scar massage
🔊 Shock wave therapy
🪑 Sitz bath
🧴 Skin moisturizing
🚭 Smoking cessation
👄 Speech therapy
🍲 Steam inhalation
👄 Swallowing exercises
⚡ TENS therapy
⚡ Traction therapy
🔊 Ultrasound therapy
⚡ Vagus nerve stimulation
👂 Vestibular rehabilitation
👓 Vision therapy
🔥 Warm compress
🛌 Weighted blanket
🧴 Wet wrap therapy
🩹 Wound care
✋ Wrist splint
`;
