/*
 * Builds the English help texts: questions, answers and short descriptions about care plans,
 * check-ins, reports, symptoms, the care team and the account. The default export is a function,
 * and calling it returns one flat object of finished strings. Wherever an answer sends the reader
 * to a button or tab, it mostly takes the wording from the shared translations object, so help and
 * screen show the same label. For example, careans6 joins the labels `more`, `myreminder` and
 * `inActive` into its sentences. The texts hold no markup, and a question is tied to its answer
 * only by the similar key.
 */
import { flavourConstants } from '@/config/flavourConstants';
import t from '../translations';

/**
 * Read once, when the module loads, unlike the labels from `t`, which are read each time the
 * exported function runs. A later change to the constants object would therefore not reach the
 * texts. The name is used only in careteam_request_answer, where it appears three times: for the
 * notification permission, for the path through the iPhone settings and for the account address.
 * If it were undefined, the sentence would still be built, with the word "undefined" in it.
 */
const { APP_NAME } = flavourConstants;

/**
 * It is a function, not a plain object, so no label is looked up during import, and each call
 * fills the sentences with the labels as they are then. A result that is kept doesn't follow later
 * label changes; call again for that. Placeholders need backticks: in single quotes `${t.more}`
 * would appear literally. Numbers in keys are names, not positions: checkinques11 is followed by
 * checkinques13, so don't count through them. Limits such as two months or one hour are plain text
 * here and must be edited by hand, as must the order of taps when a screen changes.
 */
export default () => ({
  // Care plans
  careplantitle: 'Care plans',
  careplandes: 'A care plan keeps everything for one goal together.',
  careques1: 'What is a care plan?',
  careans1:
    'It holds what you do for one part of your health: medication, symptoms, measurements, meals, drinks, activities and therapies, each with its own reminders. Your check-in and your reports are built on it.',
  careques2: 'How do I make a care plan?',
  careans2: `Open the “${t.careplantab}” tab, tap “${t.careplan}” at the top, then “${t.addCarePlan}”. Tell us what it’s for, and we’ll suggest what to track. You can change everything later.`,
  careques3: 'Can I have more than one?',
  careans3: `Yes. Keep, for example, your back pain and your sleep apart. Your current plan is the one you see in the “${t.careplantab}” tab and in your check-in. To change it, open another plan, tap “${t.edit_care_plan}” at the top and turn on “${t.current_default}”.`,
  careques4: 'How do I add medication or symptoms?',
  careans4: `Open the “${t.careplantab}” tab and tap “${t.add_treatment}” below the list. Choose “${t.add_treatment_medicine_supplements}” or “${t.symptoms}”, then search for what you need. If it isn’t on the list, type its name and add it.`,
  careques5: 'How do I get reminders?',
  careans5: `Tap an item in your plan, then “${t.addreminder}”. You can choose certain weekdays, every few days, or a cycle with days off. If nothing arrives, check that notifications are allowed in your phone’s settings.`,
  careques6: 'How do I pause my reminders?',
  careans6: `Open “${t.more}”, then “${t.myreminder}”. The switch beside a care plan turns all its reminders off. They wait under “${t.inActive}” until you turn them on again. To stop a single one, tap its time and delete it.`,
  careques7: 'How do I change or delete something in my plan?',
  careans7:
    'Tap it in your plan. There you can change its details and reminders, or delete it. What you’ve already logged stays in your reports.',
  careques8: 'Are there ready-made plans?',
  careans8: `Yes, in the plan store. Open the “${t.careplantab}” tab, tap “${t.careplan}” at the top, then “${t.Store_Beta}”. Some have a short lesson for each day. When you start one, you get a copy that you can change as you like.`,
  careques9: 'Can I put things in my own order?',
  careans9: `Yes. Tap ··· beside a heading in your plan, then “${t.sort}”, and drag the items to where you want them. You can also sort from A to Z or by newest.`,
  careques10: 'What happens when I delete a plan?',
  careans10: `Everything in it goes, too: its reminders and what you have logged in it. This can’t be undone. If you may need the entries, export them first: open “${t.reports}”, tap ··· at the top, then “${t.export_logs}”.`,
  // The check-in
  Checkins: 'Check-ins',
  checkintitle: 'Your daily check-in',
  checkindes: 'A minute a day is enough to see what does you good.',
  checkinques1: 'What is a check-in?',
  checkinans1:
    'A short look at your day: how you feel, what you took, what you ate, how you slept. You decide what belongs to it.',
  checkinques2: 'How do I check in?',
  checkinans2: `Open the “${t.checkintab}” tab and tap a tracker. Enter what you like, then go on to the next one. When you’re done, tap “${t.post_checkin_bnt}” to keep it all in one go.`,
  checkinques3: 'How often should I do it?',
  checkinans3:
    'Once a day works well for most people. If something changes during the day, such as a headache, add another one.',
  checkinques4: 'Can I turn trackers on or off?',
  checkinans4: `Yes. Open the “${t.checkintab}” tab and tap “${t.edit_tracker}” below the list. A tracker that is off keeps everything you’ve logged.`,
  checkinques5: 'Can I change the order of the trackers?',
  checkinans5: `Yes. Open the “${t.checkintab}” tab, tap “${t.edit_tracker}” below the list, then “${t.custom_order}” at the top, and drag them to where you want them. The order also holds for your care plans and reports.`,
  checkinques6: 'I left before I was done. Is it all gone?',
  checkinans6: `No. We keep an unfinished check-in on your phone. Open the “${t.checkintab}” tab again, and you can pick up where you left off.`,
  checkinques7: 'Does it work offline, without the internet?',
  checkinans7:
    'Yes. Everything you enter is saved on your phone at once. When you’re online again, it’s sent by itself.',
  checkinques8: 'How do I change or delete an entry?',
  checkinans8: `Open “${t.reports}”, then “${t.timeline}”, and tap the entry. There you find “${t.editlog}” and “${t.deletelog}”.`,
  checkinques9: 'What’s the quickest way to log a dose?',
  checkinans9: `Tap the circle beside it on “${t.today}”, or answer its notification. You don’t need a check-in for that.`,
  checkinques10: 'Can I write more than a few words?',
  checkinans10: `Yes, under “${t.diaryentry}” in your check-in. Give your entry a title, format the text and add a photo. If you don’t know how to begin, tap “${t.diary_prompt}”.`,
  checkinques11: 'Can my watch or phone fill things in for me?',
  checkinans11: `Yes. Open “${t.more}”, then “${t.infopop_integrations_title}”, and choose where your steps, sleep or measurements come from. Each kind of data has one source, so nothing is counted twice.`,
  checkinques13: 'What do the days in a row mean?',
  checkinans13:
    'They show on how many days without a break you’ve logged something. If you miss a day, don’t worry: the next one counts just as much.',
  checkinques14: 'Can I add something for an earlier day?',
  checkinans14: 'Yes. Change the date and time at the top of your check-in, then fill it in as usual.',
  checkinques15: 'How do I log my water?',
  checkinans15: `Open “${t.jfluid}” in your check-in and tap + until the glasses show what you’ve had. Other drinks stand below.`,
  // Reports
  reportsandlogs: 'Reports',
  reportque1: 'Where do I find what I’ve logged?',
  reportans1: `Open “${t.reports}”. “${t.timeline}” shows your entries day by day, “${t.charts}” shows how they develop.`,
  reportque2: 'How do I see another time period?',
  reportans2:
    'Tap the dates at the top and choose a start and an end, or use the arrows beside them. You can look at up to two months at a time.',
  reportque3: 'Why is a chart missing or empty?',
  reportans3:
    'A chart needs an entry of its kind in the chosen time period, in the chosen care plan. Try a longer period, or all plans.',
  reportque4: 'Why don’t I see the entries of one of my plans?',
  reportans4: `Reports can show one care plan or all of them. Tap the name below “${t.reports}” and choose the plan, or “${t.reports_all_plans}”.`,
  reportque5: 'How do I see only one kind of entry?',
  reportans5: `Tap a filter above your timeline, for example “${t.symptoms}”. “${t.all}” brings everything back.`,
  reportque6: 'How do I compare two things?',
  reportans6: `Open “${t.charts}”, choose a chart, tap “${t.reports_compare}” below it and choose a second one. You’ll see both over the same days, and whether they go up and down together.`,
  reportque7: 'What are trends?',
  reportans7:
    'We look for things that often change together, such as sleep and headaches. That’s a hint, not proof: talk to your doctor before you change your treatment.',
  reportque8: 'How do I take my entries to my doctor?',
  reportans8: `Choose the time period in “${t.reports}”, tap ··· at the top, then “${t.export_logs}”. You get a table that you can print or send. Earlier ones are in the same menu, under “${t.infopop_download_title}”.`,
  reportque9: 'Can I share a chart?',
  reportans9: `Yes. Tap “${t.share_picture}” below the chart.`,
  // Symptoms and conditions
  symptomsandconditions: 'Symptoms and conditions',
  symptomque1: 'How do I rate a symptom?',
  symptomans1:
    'From 0 to 10: the higher, the stronger. If you haven’t felt it at all, say so too. That shows you what your good days look like.',
  symptomque2: 'How do I add a condition?',
  symptomans2: `Open “${t.more}”, then “${t.my_conditions}”, and add it. Choose the care plan it belongs to, and we’ll suggest what to track.`,
  symptomque3: 'How do I find out what triggers my symptoms?',
  symptomans3:
    'Log your symptoms together with factors, meals and sleep for two or three weeks. Then compare the charts, or look at your trends.',
  // The care team
  careteamque1: 'What is the care team?',
  careteamans1:
    'The people who look after you, and the people you look after. It’s also a place for the phone numbers of your doctors.',
  careteamque2: 'How do I add someone?',
  careteamans2: `Open “${t.more}”, then “${t.careteam}”, and tap “${t.addcaregiver}”. Enter their username or email address. They get a request and have to accept it.`,
  careteamque3: 'What can my caregivers see?',
  careteamans3:
    'You decide when you add them: whether they may see your care plans, and whether they may see your reports. You can change that later: tap them in your care team.',
  careteamque4: 'Can I add someone who doesn’t use the app?',
  careteamans4:
    'Yes. Leave the username and email address empty. The person is then saved as a contact and sees none of your data.',
  careteamque5: 'How do I remove someone?',
  careteamans5: `Tap the person in your care team, then “${t.caregiver_remove}”. They see nothing of yours from then on.`,
  careteamque6: 'How do I look after someone else?',
  careteamans6: `Ask them to add you to their care team. When you’ve accepted the request, you’ll find them under “${t.dependents}”, with what they share.`,
  careteamque7: 'I don’t see their latest entries. What can I do?',
  careteamans7: `Tap “${t.careteam_sync}” beside their name to ask their phone for new data. It has to be on and connected to the internet.`,
  careteam_request_question:
    'Why don’t I get requests, although my dependents have tried my email and username?',
  careteam_request_answer: `Please check these things:\n• Did they type your username and email address correctly?\n• Are notifications allowed for ${APP_NAME}? On an iPhone, open Settings, ${APP_NAME}, Notifications.\n• Log out and sign in again, then have them send the request once more.\n• If they invited you by email, make sure it’s the address of your ${APP_NAME} account, above all if you signed in with a social account.`,
  // The rest
  immunizationdes: `Keep the immunizations of your whole family under “${t.more}”, “${t.immunizations}”. Add each dose with its date, and set a reminder for the next one.`,
  appointmentdes: `Your appointments are under “${t.more}”, “${t.appointments}”, and on “${t.today}” when they’re due.`,
  appointmentque1: 'Can I add an appointment for someone I look after?',
  appointmentans1:
    'Yes. Choose who it’s for when you add it. You can also say who goes along, and add it to your phone’s calendar.',
  goals: 'Goals',
  goalsdes: `Tap + on “${t.today}”, then “${t.mygoals}”, and set a target for each measurement. You’ll see it whenever you measure.`,
  factorsque1: 'What are factors?',
  factorsans1: `Anything that may change how you feel, such as stress, a late night or a party. Tap them under “${t.jfactor}” in your check-in. You can add your own, and hide the categories you don’t need.`,
  // The account
  accountques1: 'How do I change my password?',
  accountans1: `Open “${t.more}”, tap your name, then “${t.account_page}”. There you can have a link for a new password sent to your email address. You need an internet connection for that.`,
  accountques2: 'I forgot my password. What now?',
  accountans2: `Tap “${t.forgot_password_link}” when you sign in. We’ll send you an email with a link. It works for an hour. Your entries stay as they are.`,
  accountques3: 'I have a new phone. How do I get my entries there?',
  accountans3: `Sign in there with the same account. Before that, open “${t.more}” and “${t.settings}” on the old phone, and tap “${t.sync_app_server}”: it says when everything is saved.`,
  accountques4: 'How do I change the language?',
  accountans4: `Open “${t.more}”, then “${t.settings}”, and tap “${t.language}”.`,
  accountques5: 'How do I delete my account?',
  accountans5: `Open “${t.more}”, tap your name, then “${t.deactivateaccount}”. Everything in it is deleted for good.`,
});
