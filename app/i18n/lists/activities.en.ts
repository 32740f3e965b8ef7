export default `
🚶 Walking
🏃 Running
🚴 Bicycling
🏊 Swimming
🧍 Standing Time
⏱️ Active Zone Minutes
💪 Ab Wheel Rollouts
🤸 Acrobatics
🧗 Adventure Park
🤸 Aerobics
🏊 Aqua Aerobics
🏃 Aqua Jogging
🏹 Archery
💪 Arm Circles
🪑 Armchair Exercises
🏋️ Arnold Press
🧘 Ashtanga Yoga
🏃 Athletics
👶 Babysitting
🏸 Badminton
🍞 Baking
🤸 Balance Board
🧍 Balance Exercises
💃 Ballet
💃 Ballroom Dancing
🏋️ Barbell Curls
🏋️ Barbell Rows
💃 Barre Workout
⚾ Baseball
🏀 Basketball
🪢 Battle Ropes
🏐 Beach Volleyball
💃 Belly Dancing
🪑 Bench Dips
🏋️ Bench Press
🏋️ Bent-Over Rows
💪 Bicep Curls
🎱 Billiards
🤸 Bird Dog
🐦 Birdwatching
🚴 BMX
🎳 Bocce
🏄 Bodyboarding
💪 Bodyweight Workout
🧗 Bouldering
🎳 Bowling
🤸 Box Jumps
🥊 Boxing
🥋 Brazilian Jiu-Jitsu
💃 Breakdancing
🚶 Brisk Walking
🏋️ Bulgarian Split Squats
🤸 Burpees
🏋️ Cable Crossovers
🏋️ Cable Rows
🦵 Calf Raises
🤸 Calisthenics
🏕️ Camping
🛶 Canoeing
🥋 Capoeira
🚗 Car Washing
🔨 Carpentry
📦 Carrying Boxes
🛍️ Carrying Groceries
🪑 Chair Yoga
📣 Cheerleading
🏋️ Chest Flyes
🏋️ Chest Press
👶 Childcare
💪 Chin-Ups
🪵 Chopping Wood
🤸 Circuit Training
🤸 Clamshells
🧹 Cleaning
🚿 Cleaning the Bathroom
🪟 Cleaning Windows
🧗 Climbing
🧘 Cobra Stretch
🍳 Cooking
🤸 Core Training
🏏 Cricket
🏋️ Cross Training
🏃 Cross-Country Running
🎿 Cross-Country Skiing
🤸 Crunches
🥌 Curling
🚴 Cycling to Work
🚴 Cyclocross
💃 Dancing
🎯 Darts
🤸 Dead Bug
🏋️ Deadlifts
🪨 Digging
💪 Dips
🥏 Disc Golf
🍽️ Dishwashing
🐕 Dog Training
🐕 Dog Walking
⛷️ Downhill Skiing
🐉 Dragon Boat Racing
🥁 Drumming
🏋️ Dumbbell Press
🏋️ Dumbbell Rows
🧹 Dusting
🚴 E-Bike Riding
🏃 Elliptical Trainer
🏇 Equestrian Vaulting
🏐 Exercise Ball
🎮 Exergaming
🏋️ Face Pulls
💪 Farmer's Walk
🤺 Fencing
🏑 Field Hockey
🎣 Fishing
💃 Flamenco
🤸 Flexibility Training
🧹 Floor Sweeping
🏑 Floorball
🦵 Flutter Kicks
💃 Folk Dancing
⚽ Foosball
🏈 Football
🤿 Free Diving
🥏 Frisbee
🏋️ Front Squats
⚽ Futsal
🌱 Gardening
🥾 Geocaching
🤸 Glute Bridges
🏋️ Goblet Squats
🏌️ Golf
🛒 Grocery Shopping
🤸 Gymnastics
🦵 Hamstring Stretch
🤾 Handball
🚴 Handcycling
🤸 Handstand
🪂 Hang Gliding
🧘 Hatha Yoga
🏋️ Heavy Lifting
🦵 Heel Raises
🤸 High Knees
🏃 High-Intensity Interval Training (HIIT)
🥾 Hiking
🦵 Hip Abductions
🧘 Hip Opener Stretch
🏋️ Hip Thrusts
💃 Hip-Hop Dancing
🏒 Hockey
🤸 Hollow Body Hold
🔨 Home Repairs
🐎 Horse Care
🏇 Horseback Riding
🧺 Housework
⭕ Hula Hoop
🏃 Hurdles
🏊 Ice Bathing
⛸️ Ice Skating
🚴 Indoor Cycling
🚣 Indoor Rowing
⛸️ Inline Skating
🏃 Interval Running
🧺 Ironing
🧘 Isometric Exercises
💃 Jazz Dance
🏃 Jogging
🥋 Judo
🤹 Juggling
🪢 Jump Rope
🤸 Jump Squats
🤸 Jumping Jacks
🥋 Karate
🏎️ Karting
🛶 Kayaking
🏋️ Kettlebell Swings
🏋️ Kettlebell Training
🛴 Kick Scooter
🥊 Kickboxing
🪁 Kite Flying
🏄 Kitesurfing
🦵 Knee Extensions
🧘 Kundalini Yoga
🥍 Lacrosse
🏋️ Lat Pulldowns
🏋️ Lateral Raises
💃 Latin Dance
🧺 Laundry
🌱 Lawn Mowing
🍂 Leaf Raking
🦵 Leg Curls
🦵 Leg Extensions
🦵 Leg Press
🦵 Leg Raises
🦵 Leg Swings
💃 Line Dance
🏃 Long Jump
🏃 Long-Distance Running
🦵 Lunges
🛏️ Making the Bed
🏃 Marathon
🥁 Marching Band
🚶 Marching in Place
🥋 Martial Arts
🏋️ Medicine Ball Exercises
⛳ Minigolf
🥊 Mixed Martial Arts
🤸 Mobility Training
🧹 Mopping
🏍️ Motorcycling
🚵 Mountain Biking
🤸 Mountain Climbers
🧗 Mountaineering
📦 Moving House
🥊 Muay Thai
💪 Muscle-Ups
🙆 Neck Stretches
🏐 Netball
🎳 Ninepin Bowling
🚶 Nordic Walking
🏊 Open Water Swimming
🧭 Orienteering
🚣 Outrigger Canoeing
🏋️ Overhead Press
🎾 Padel
🎨 Painting
🖌️ Painting Walls
🪂 Paragliding
🏃 Parkour
🏋️ Pec Deck
🚣 Pedal Boating
🧘 Pelvic Tilts
🎹 Piano Playing
🏓 Pickleball
🎣 Pier Fishing
🤸 Pilates
🚶 Pilgrimage Walk
🤸 Planks
🌳 Planting Trees
🏊 Platform Diving
🧸 Playing with Children
🐕 Playing with Pets
🏃 Plogging
🤸 Plyometrics
💃 Pole Dance
🏇 Polo
🧘 Power Yoga
🏋️ Powerlifting
🏋️ Preacher Curls
🤰 Prenatal Exercise
🧘 Prenatal Yoga
💪 Pull-Ups
🥊 Punching Bag
💪 Push-Ups
👶 Pushing a Stroller
🦽 Pushing a Wheelchair
🦵 Quad Stretch
🎾 Racquetball
🚣 Rafting
👐 Range of Motion Exercises
🛋️ Rearranging Furniture
🚲 Recumbent Bike
🏋️ Resistance Band Training
🤸 Rhythmic Gymnastics
🚴 Road Cycling
🧗 Rock Climbing
🛼 Roller Skating
🛼 Roller Skiing
🏋️ Romanian Deadlifts
🪢 Rope Climbing
🚣 Rowing
🎒 Rucking
🏉 Rugby
🤸 Russian Twists
⛵ Sailing
💃 Salsa
🏃 Sandbag Training
🤿 Scuba Diving
🦵 Seated Marching
🏋️ Seated Rows
💪 Shadow Boxing
🏋️ Shoulder Press
🙆 Shoulder Rolls
🏋️ Shoulder Shrugs
❄️ Shoveling Snow
🤸 Side Planks
🎤 Singing
🧘 Sit-to-Stand Exercise
🤸 Sit-Ups
🛹 Skateboarding
🎿 Ski Jumping
🎿 Ski Touring
⛷️ Skiing
🪂 Skydiving
🧍 Slacklining
🛷 Sledding
🤿 Snorkeling
🏂 Snowboarding
🥾 Snowshoeing
⚽ Soccer
🥎 Softball
🏃 Sprinting
🎾 Squash
🏋️ Squats
🪜 Stair Climbing
🪜 Stair Stepper
🏄 Stand-Up Paddleboarding
🚲 Stationary Bike
🤸 Step Aerobics
🦵 Step-Ups
🏋️ Strength Training
🙆 Stretching
🚶 Strolling
🧘 Sun Salutations
🤸 Superman Hold
🏄 Surfing
🏋️ Suspension Training
💃 Swing Dancing
🏊 Synchronized Swimming
🏓 Table Tennis
🥋 Taekwondo
🧘 Tai Chi
💃 Tango
💃 Tap Dance
🎾 Tennis
🏋️ Tire Flips
🦶 Toe Raises
🏃 Trail Running
🤸 Trampoline
🏊 Treading Water
🏃 Treadmill Running
🚶 Treadmill Walking
🥾 Trekking
🏅 Triathlon
💪 Tricep Dips
💪 Tricep Extensions
🥏 Ultimate Frisbee
🚴 Unicycling
🧹 Vacuuming
🏋️ Vibration Plate
🧘 Vinyasa Yoga
🏐 Volleyball
🤝 Volunteering
🏄 Wakeboarding
🚶 Walking with a Walker
🧱 Wall Push-Ups
🧱 Wall Sit
💃 Waltz
🤽 Water Polo
🎿 Water Skiing
🌱 Watering Plants
🌿 Weeding
🏋️ Weightlifting
🦽 Wheelchair Basketball
🦽 Wheelchair Exercise
🛍️ Window Shopping
🏄 Windsurfing
🪚 Woodworking
🤼 Wrestling
🍂 Yard Work
🧘 Yin Yoga
🧘 Yoga
💃 Zouk Dancing
`;
