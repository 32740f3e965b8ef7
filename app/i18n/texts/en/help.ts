import { flavourConstants } from '@/config/flavourConstants';

const { APP_NAME } = flavourConstants;

export default {
  help_search: 'What can we help you with?',
  // Care plans
  careplantitle: 'Care plans',
  careplandes: 'A care plan keeps everything for one goal together.',
  careques1: 'What is a care plan?',
  careans1:
    'It holds what you do for one part of your health: medication, symptoms, measurements, meals, drinks, activities and therapies, each with its own reminders. Your check-in and your reports are built on it.',
  careques2: 'How do I make a care plan?',
  careans2:
    'Open the Care plan tab and add a new plan. Tell us what it’s for, and we’ll suggest what to track. You can change everything later.',
  careques3: 'Can I have more than one?',
  careans3:
    'Yes. Keep, for example, your back pain and your sleep apart. Your current plan is the one you see on Today and in your check-in. Switch to another one whenever you like.',
  careques4: 'How do I add medication or symptoms?',
  careans4:
    'Open your plan and tap a heading, such as Medication or Symptoms. Search for what you need. If it isn’t on the list, type its name and add it.',
  careques5: 'How do I get reminders?',
  careans5:
    'Tap an item in your plan and add a time. You can choose certain weekdays, every few days, or a cycle with days off. If nothing arrives, check that notifications are allowed in your phone’s settings.',
  careques6: 'How do I pause a reminder?',
  careans6:
    'Open More, then Manage reminders, and turn it off. It stays in the list, so you can turn it on again later.',
  careques7: 'How do I change or delete something in my plan?',
  careans7:
    'Tap it in your plan. There you can change its details and reminders, or delete it. What you’ve already logged stays in your reports.',
  careques8: 'Are there ready-made plans?',
  careans8:
    'Yes, in the plan store. Many come with a short lesson for each day. When you start one, you get a copy that you can change as you like.',
  careques9: 'Can I put things in my own order?',
  careans9:
    'Yes. Choose to sort the list in your plan, then drag the items to where you want them. You can also sort from A to Z or by newest.',
  careques10: 'What happens when I delete a plan?',
  careans10:
    'Its reminders stop, and its entries no longer show in your reports. If you may need them, export your logs first.',
  // The check-in
  Checkins: 'Check-ins',
  checkintitle: 'Your daily check-in',
  checkindes: 'A minute a day is enough to see what does you good.',
  checkinques1: 'What is a check-in?',
  checkinans1:
    'A short look at your day: how you feel, what you took, what you ate, how you slept. You decide what belongs to it.',
  checkinques2: 'How do I check in?',
  checkinans2:
    'Open the Check-in tab and tap a tracker. Enter what you like, then go on to the next one. When you’re done, tap “Save check-in” to keep it all in one go.',
  checkinques3: 'How often should I do it?',
  checkinans3:
    'Once a day works well for most people. If something changes during the day, such as a headache, add another one.',
  checkinques4: 'Can I turn trackers on or off?',
  checkinans4:
    'Yes. Tap Edit trackers on the Check-in tab, or open More, then Modules. A tracker that is off keeps everything you’ve logged.',
  checkinques5: 'Can I change the order of the trackers?',
  checkinans5:
    'Yes. Open Custom Order in the settings and drag them to where you want them. The order also holds for your care plans and reports.',
  checkinques6: 'I left before I was done. Is it all gone?',
  checkinans6:
    'No. We keep an unfinished check-in on your phone. Open the Check-in tab again, and you can pick up where you left off.',
  checkinques7: 'Does it work without the internet?',
  checkinans7:
    'Yes. Everything you enter is saved on your phone at once. When you’re online again, it’s sent by itself.',
  checkinques8: 'How do I change or delete an entry?',
  checkinans8: 'Open Reports, then Timeline, and tap the entry. There you can edit or delete it.',
  checkinques9: 'What’s the quickest way to log a dose?',
  checkinans9:
    'Mark it as taken on Today, or right from its notification. You don’t need a check-in for that.',
  checkinques10: 'Can I write more than a few words?',
  checkinans10:
    'Yes, in the journal. Give your entry a title, format the text and add a photo. If you don’t know how to begin, choose a journal prompt.',
  checkinques11: 'Can my watch or phone fill things in for me?',
  checkinans11:
    'Yes. Open More, then Connected apps, and choose where your steps, sleep or measurements come from. Each kind of data has one source, so nothing is counted twice.',
  checkinques13: 'What do the days in a row mean?',
  checkinans13:
    'They show on how many days without a break you’ve logged something. If you miss a day, don’t worry: the next one counts just as much.',
  checkinques14: 'Can I add something for an earlier day?',
  checkinans14: 'Yes. Change the date and time at the top of your check-in, then fill it in as usual.',
  checkinques15: 'How do I log my water?',
  checkinans15:
    'Open Drinks in your check-in and add what you’ve had. Other drinks have their own entries below.',
  // Reports
  reportsandlogs: 'Reports',
  reportque1: 'Where do I find what I’ve logged?',
  reportans1: 'Open Reports. Timeline shows your entries day by day, Charts shows how they develop.',
  reportque2: 'How do I see another time period?',
  reportans2:
    'Tap the dates at the top and choose a start and an end, or use the arrows beside them. You can look at up to two months at a time.',
  reportque3: 'Why is a chart missing?',
  reportans3:
    'A chart appears when you’ve logged something for it in the chosen time period. Try a longer one.',
  reportque4: 'Why don’t I see the entries of one of my plans?',
  reportans4:
    'Reports can show one care plan or all of them. Choose the plan at the top, or show all care plans.',
  reportque5: 'How do I see only one kind of entry?',
  reportans5: 'Tap the filters above your timeline, for example Symptoms. Tap them again to see everything.',
  reportque6: 'How do I compare two things?',
  reportans6:
    'Open a chart, tap Compare and choose a second one. You’ll see both over the same days, and whether they go up and down together.',
  reportque7: 'What are trends?',
  reportans7:
    'We look for things that often change together, such as sleep and headaches. That’s a hint, not proof: talk to your doctor before you change your treatment.',
  reportque8: 'How do I take my entries to my doctor?',
  reportans8:
    'Choose the time period in Reports and export your logs. You get a table that you can print or send. Earlier exports are under More.',
  reportque9: 'Can I share a chart?',
  reportans9: 'Yes. Tap the share button on the chart, and send it as a picture.',
  // Symptoms and conditions
  symptomsandconditions: 'Symptoms and conditions',
  symptomque1: 'How do I rate a symptom?',
  symptomans1:
    'From 0 to 10: the higher, the stronger. If you haven’t felt it at all, say so too. That shows you what your good days look like.',
  symptomque2: 'How do I add a condition?',
  symptomans2:
    'Open More, then Conditions, and add it. Choose the care plan it belongs to, and we’ll suggest what to track.',
  symptomque3: 'How do I find out what triggers my symptoms?',
  symptomans3:
    'Log your symptoms together with factors, meals and sleep for two or three weeks. Then compare the charts, or look at your trends.',
  // The care team
  careteamque1: 'What is the care team?',
  careteamans1:
    'The people who look after you, and the people you look after. It’s also a place for the phone numbers of your doctors.',
  careteamque2: 'How do I add someone?',
  careteamans2:
    'Open More, then Care team, and add a person with their username or email address. They get a request and have to accept it.',
  careteamque3: 'What can my caregivers see?',
  careteamans3:
    'You decide when you add them: whether they may see your care plans, and whether they get your reports and notifications.',
  careteamque4: 'Can I add someone who doesn’t use the app?',
  careteamans4:
    'Yes. Leave the username and email address empty. The person is then saved as a contact and sees none of your data.',
  careteamque5: 'How do I remove someone?',
  careteamans5: 'Tap the person in your care team and choose Remove. They lose access to your data at once.',
  careteamque6: 'How do I look after someone else?',
  careteamans6:
    'Ask them to add you to their care team. When you’ve accepted the request, you’ll find them under Dependents, with their reports and care plans.',
  careteamque7: 'I don’t see their latest entries. What can I do?',
  careteamans7:
    'Tap Sync beside their name to ask their phone for new data. It has to be on and connected to the internet.',
  careteam_request_question:
    'Why don’t I get requests, although my dependents have tried my email and username?',
  careteam_request_answer: `Please check these things:\n• Did they type your username and email address correctly?\n• Are notifications allowed for ${APP_NAME}? On an iPhone, open Settings, ${APP_NAME}, Notifications.\n• Log out and sign in again, then have them send the request once more.\n• If they invited you by email, make sure it’s the address of your account, above all if you signed in with a social account.`,
  // The rest
  immunizationdes:
    'Keep the immunizations of your whole family under More, then Immunizations. Add each dose with its date, and set a reminder for the next one.',
  appointmentdes: 'Your appointments are under More, then Appointments, and on Today when they’re due.',
  appointmentque1: 'Can I add an appointment for someone I look after?',
  appointmentans1:
    'Yes. Choose who it’s for when you add it. You can also say who goes along, and add it to your phone’s calendar.',
  goals: 'Goals',
  goalsdes:
    'Tap + on Today, then My goals, and set a target for each measurement. You’ll see it whenever you measure.',
  factorsque1: 'What are factors?',
  factorsans1:
    'Anything that may change how you feel, such as stress, a late night or a party. Tap them in your check-in. You can add your own, and hide the categories you don’t need.',
};
