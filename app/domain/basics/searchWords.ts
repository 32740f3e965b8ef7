const wordsOf = (text: string): string[] => text.trim().split(/\s+/);

/** Say nothing of what is looked for: "I have a pain in my ears" is looked for by "pain" and "ears". */
export const beside: ReadonlySet<string> = new Set(
  wordsOf(`
    a about after all always am an and any are at bad because been being bit can cannot can't constant constantly day did do does doing
    doesn't don't done feel feeling feels for from get gets getting go goes going gone got had has have having i i'm i've in is it it's
    keep keeps kind lot lots me much my no not of off on or out play played playing problem problems really reason so some something
    still stop such take taking the thing things time to too took trouble up very went when while with without won't your
    capsule capsules drug drugs meds medication medications medicine medicines pill pills syrup tablet tablets
    booster jab jabs shot shots test vaccination vaccine
    aber am bei beim bin das dem den der die ein eine es habe hat ich im immer in ist kann mein meine mich mir mit nicht probleme sehr
    sind ständig tun tut und viel vom von zu zum zur
  `),
);

/** What people say, and what lists call it. It may stand inside a word: "ache" does so in "headache". */
const called = `
ache aches achey achy aching hurt hurting hurts sore tender = ache pain sore tender
backside bottom bum butt = anal anus
belly stomach tummy = abdom belly stomach
bleed bleeding bleeds = bleed blood
boob boobs = breast
bug bugs infected infection = bug infect virus
drained knackered shattered sleepy tired weary = exhaust fatigue sleepi tired
drank drunk = alcohol drank drink
flew = flight fly
forget forgetting memory remember = forget memor
giddy lightheaded woozy = dizz light-head
jittery quivering shakes shaking shaky trembling = shak tremor
killing = ache pain sore
pee peeing wee weeing = urinat urine pee
poo pooing poop pooping = bowel stool
puffy swelling swollen = puffy swell swoll
ran = run
rode = bik cycl riding
sick = nausea sick vomit
slept = sleep slept
swam = swim
two = 2 two
weh schmerzen schmerzt = schmerz weh
`;

const listed = new Map(
  called
    .trim()
    .split('\n')
    .flatMap((line) => {
      const [said, names] = line.split(' = ').map(wordsOf);
      return said.map((word) => [word, names] as const);
    }),
);

/** How lists begin the word for what somebody calls so; nothing where they call it the same. */
export const listedAs = (word: string): readonly string[] | undefined => listed.get(word);
