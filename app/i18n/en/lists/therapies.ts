export default `
🧘 Meditation
🫁 Deep breathing
💆 Massage | Back rub_Rubdown
🪡 Acupuncture
🛀 Warm bath | Hot bath_Soak in the tub
🧊 Ice pack | Icing_Frozen peas
🔥 Heat pack | Heat pad_Wheat bag
🙆 Stretching
🦵 Physical therapy | Physio_Physiotherapy_PT
💬 Talk therapy | Counseling_Therapist_Seeing a therapist_Shrink
📓 Journaling | Writing a diary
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
💨 Breathing exercises | Breathwork
🦴 Chiropractic treatment | Chiropractor_Back adjustment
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
💡 Light therapy | Daylight lamp_SAD lamp
💆 Lymphatic drainage
💆 Manual therapy
😌 Meditation
🛀 Mud bath
🎵 Music therapy
📈 Neurofeedback
🧵 Occupational therapy
👐 Osteopathic treatment | Osteopath
🎲 Play therapy
💬 Psychoanalysis
💬 Psychotherapy | Psychologist_Psychiatrist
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
🤧 Allergy shots | Allergy injections
🦵 Ankle brace | Ankle support
🦴 Back brace
🤸 Back exercises
🛌 Bed rest
🩹 Bandage change
🚽 Bladder training
🫀 Cardiac rehabilitation
🩹 Catheter care
💉 Chemotherapy | Chemo
🫁 Chest physiotherapy
🧊 Cold compress
🩹 Compression bandage
🧦 Compression stockings | Support socks_Flight socks
🤧 Controlled coughing
😴 CPAP therapy | Sleep mask_Breathing machine
🩸 Dialysis | Kidney machine
👂 Ear rinse
⚡ Electrical muscle stimulation
🦵 Elevating the legs | Feet up_Legs up
👀 Eye exercises
👀 Eyelid hygiene
👓 Eye patch
🦶 Foot care
🚶 Gait training
👄 Gargling with salt water
✋ Hand therapy
👂 Hearing aid | Hearing aids
🔥 Heating pad
🔥 Hot water bottle
🤿 Hyperbaric oxygen therapy
💉 Immunotherapy
🎈 Incentive spirometry
💉 Infusion therapy
⏰ Intermittent fasting
🦷 Jaw exercises
🩹 Kinesiology tape
🦵 Knee brace | Knee support
🦵 Leg compression pump
⚡ Laser therapy
🧲 Magnetic stimulation (rTMS)
🪞 Mirror therapy
🦷 Mouthguard at night
👄 Mouth rinse
👃 Nasal rinse | Nose rinse_Neti pot_Sinus rinse
💨 Nebulizer
🧣 Neck brace
🙆 Neck exercises
🦶 Night splint
🥗 Nutrition counseling
🩹 Ostomy care
💨 Oxygen therapy
✋ Paraffin bath
🚺 Pelvic floor exercises | Kegels
💡 Phototherapy (UV)
🫁 Postural drainage
🪑 Posture correction
🦵 Prosthesis care
🫁 Pulmonary rehabilitation
⚡ Radiation therapy | Radiotherapy_Radiation
🩹 Scar massage
🔊 Shock wave therapy
🪑 Sitz bath
🧴 Skin moisturizing
🚭 Smoking cessation
👄 Speech therapy
🍲 Steam inhalation | Inhaling steam
👄 Swallowing exercises
⚡ TENS therapy | TENS machine
⚡ Traction therapy
🔊 Ultrasound therapy
⚡ Vagus nerve stimulation
👂 Vestibular rehabilitation
👓 Vision therapy
🔥 Warm compress
🛌 Weighted blanket | Heavy blanket
🧴 Wet wrap therapy
🩹 Wound care
✋ Wrist splint
`;
