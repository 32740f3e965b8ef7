export default `
🧘 Meditation
🫁 Deep Breathing
💆 Massage
🪡 Acupuncture
🛀 Warm Bath
🧊 Ice Pack
🔥 Heat Pack
🙆 Stretching
🦵 Physical Therapy
💬 Talk Therapy
📓 Journaling
😌 Progressive Muscle Relaxation
🧠 Mindfulness
💨 Box Breathing
💨 4-7-8 Breathing
👃 Alternate Nostril Breathing
🎈 Belly Breathing
😗 Pursed-Lip Breathing
🐝 Humming Breath
🌊 Coherent Breathing
👣 Body Scan
🎧 Guided Meditation
💗 Loving-Kindness Meditation
📿 Mantra Meditation
🧘 Transcendental Meditation
🚶 Walking Meditation
🧘 Zen Meditation
🌅 Guided Imagery
🙏 Gratitude Practice
🔔 Sound Bath
💤 Yoga Nidra
💭 Acceptance and Commitment Therapy (ACT)
👆 Acupressure
📍 Acupuncture
🧍 Alexander Technique
💭 Anger Management
🐕 Animal-Assisted Therapy
🏊 Aquatic Therapy
🌸 Aromatherapy
🎨 Art Therapy
💤 Autogenic Training
🌿 Ayurvedic Treatment
🤸 Balance Training
📈 Biofeedback
📚 Bibliotherapy
💨 Breathing Exercises
🦴 Chiropractic Treatment
💭 Cognitive Behavioral Therapy (CBT)
🧩 Cognitive Training
🥶 Cold Plunge
🚿 Cold Shower
🌗 Contrast Bath
💑 Couples Therapy
💆 Craniosacral Therapy
🥶 Cryotherapy
💆 Cupping
💃 Dance Therapy
💨 Deep Breathing
💭 Dialectical Behavior Therapy (DBT)
📵 Digital Detox
🎭 Drama Therapy
🪥 Dry Brushing
🪡 Dry Needling
👀 EMDR
🧂 Epsom Salt Bath
💬 Exposure Therapy
👪 Family Therapy
🤸 Feldenkrais Method
🙆 Foam Rolling
🦶 Foot Massage
👣 Foot Reflexology
🌲 Forest Bathing
🌱 Gardening Therapy
👥 Group Therapy
🙌 Hand Massage
💆 Head Massage
🐎 Hippotherapy
💆 Hot Stone Massage
💦 Hydrotherapy
🌀 Hypnotherapy
🚨 Infrared Light
🤝 Interpersonal Therapy
🦶 Kneipp Foot Bath
😂 Laughter Yoga
💡 Light Therapy
💆 Lymphatic Drainage
💆 Manual Therapy
😌 Meditation
🛀 Mud Bath
🎵 Music Therapy
📈 Neurofeedback
🧵 Occupational Therapy
👐 Osteopathic Treatment
🎲 Play Therapy
💬 Psychoanalysis
💬 Psychotherapy
🧘 Qigong
🙌 Reiki
🧖 Sauna
🔔 Singing Bowls
😴 Sleep Hygiene Routine
💆 Self-Massage
🧖 Steam Bath
🤝 Support Group
🧘 Tai Chi
👆 Tapping (EFT)
🙆 Thai Massage
🛀 Thermal Bath
🎯 Trigger Point Therapy
🎥 Virtual Reality Therapy
🧘 Yoga Therapy
🤧 Allergy Shots
🦵 Ankle Brace
🦴 Back Brace
🤸 Back Exercises
🛌 Bed Rest
🩹 Bandage Change
🚽 Bladder Training
🫀 Cardiac Rehabilitation
🩹 Catheter Care
💉 Chemotherapy
🫁 Chest Physiotherapy
🧊 Cold Compress
🩹 Compression Bandage
🧦 Compression Stockings
🤧 Controlled Coughing
😴 CPAP Therapy
🩸 Dialysis
👂 Ear Rinse
⚡ Electrical Muscle Stimulation
🦵 Elevating the Legs
👀 Eye Exercises
👀 Eyelid Hygiene
👓 Eye Patch
🦶 Foot Care
🚶 Gait Training
👄 Gargling with Salt Water
✋ Hand Therapy
👂 Hearing Aid
🔥 Heating Pad
🔥 Hot Water Bottle
🤿 Hyperbaric Oxygen Therapy
💉 Immunotherapy
🎈 Incentive Spirometry
💉 Infusion Therapy
⏰ Intermittent Fasting
🦷 Jaw Exercises
🩹 Kinesiology Tape
🦵 Knee Brace
🦵 Leg Compression Pump
⚡ Laser Therapy
🧲 Magnetic Stimulation (rTMS)
🪞 Mirror Therapy
🦷 Mouthguard at Night
👄 Mouth Rinse
👃 Nasal Rinse
💨 Nebulizer
🧣 Neck Brace
🙆 Neck Exercises
🦶 Night Splint
🥗 Nutrition Counseling
🩹 Ostomy Care
💨 Oxygen Therapy
✋ Paraffin Bath
🚺 Pelvic Floor Exercises
💡 Phototherapy (UV)
🫁 Postural Drainage
🪑 Posture Correction
🦵 Prosthesis Care
🫁 Pulmonary Rehabilitation
⚡ Radiation Therapy
🩹 Scar Massage
🔊 Shock Wave Therapy
🪑 Sitz Bath
🧴 Skin Moisturizing
🚭 Smoking Cessation
👄 Speech Therapy
🍲 Steam Inhalation
👄 Swallowing Exercises
⚡ TENS Therapy
⚡ Traction Therapy
🔊 Ultrasound Therapy
⚡ Vagus Nerve Stimulation
👂 Vestibular Rehabilitation
👓 Vision Therapy
🔥 Warm Compress
🛌 Weighted Blanket
🧴 Wet Wrap Therapy
🩹 Wound Care
✋ Wrist Splint
`;
