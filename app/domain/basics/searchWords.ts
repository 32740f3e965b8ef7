/** Say nothing of what is looked for: "I have a pain in my ears" is looked for by "pain" and "ears". */
export const beside = new Set(
  (
    "a about after all always am an and any are at bad because been being bit can cannot can't constant constantly day do " +
    "doesn't don't feel feeling feels for from get gets getting got had has have having i i'm i've in is it it's keep keeps " +
    'kind lot lots me my myself no not of off on or out problem problems really so some something still stop such the thing things time to ' +
    "too trouble up very when while with without won't your " +
    // Whatever the medication comes as, and whatever is done with a vaccine
    'capsule capsules drug drugs meds medication medications medicine medicines pill pills syrup tablet tablets ' +
    'booster injection jab jabs shot shots test vaccination vaccine ' +
    'aber am bei beim bin das dem den der die ein eine es habe hat ich im immer in ist kann mein meine mich mir mit nicht ' +
    'sehr sind tun tut und viel vom von zu zum zur'
  ).split(' '),
);

/** What people say, and what lists call it. "ache" is in "headache", too. */
const called = `
ache aches achey achy aching hurt hurting hurts sore tender = ache pain sore tender
belly stomach tummy = abdom belly stomach
backside bottom bum butt = anal anus
bleed bleeding bleeds = bleed blood
boob boobs = breast
bug bugs infected infection = bug infect virus
drained knackered shattered sleepy tired weary = exhaust fatigue sleepi tired
forget forgetting memory remember = forget memor
giddy lightheaded woozy = dizz light-head
jittery quivering shakes shaking shaky trembling = shak tremor
pee peeing wee weeing = urinat urine pee
poo pooing poop pooping = bowel poo stool
puffy swelling swollen = puffy swell swoll
sick = nausea sick vomit
weh schmerzen schmerzt = schmerz weh
`;

const listed = new Map(
  called
    .trim()
    .split('\n')
    .flatMap((line) => {
      const [said, names] = line.split(' = ');
      return said.split(' ').map((word) => [word, names.split(' ')] as const);
    }),
);

/** How lists begin the word for what somebody calls so; nothing where they call it the same. */
export const listedAs = (word: string): readonly string[] | undefined => listed.get(word);
