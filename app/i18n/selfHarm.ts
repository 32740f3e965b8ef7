import type { LanguageCode } from './languages';

/**
 * How people write that they think of suicide or of hurting themselves. All languages are asked, whichever is chosen: somebody may
 * write in another one.
 *
 * These are the beginnings of words: "suicid" holds "suicidal", too. A full stop ends the word: "want to die." is no "want to diet".
 * Rather one too many than one too few, as whoever didn't mean it reads a kind sentence; but what only looks like it, such as an
 * injection ("spritzen" holds "ritzen"), stands in `symptom.test`.
 */
export const selfHarm: Record<Exclude<LanguageCode, 'fr_ca'>, string> = {
  // "Hurt myself" and "cut myself" alone may be an accident.
  en: `suicid, sucidal, sucide, self-harm, selfharm, self-injur, self-mutilat, unaliv,
    kill myself, killing myself, kill himself, kill herself, kill themsel, harm myself, harming myself,
    to hurt myself, hurting myself, to hurt himself, hurting himself, to hurt herself, hurting herself,
    to cut myself, cutting myself, cutting himself, cutting herself, urge to cut., urges to cut.,
    want to die., wants to die., wanting to die., wanna die., wish to die., want to be dead, wish i was dead, wish i were dead,
    better off dead, death wish, thoughts of death, thoughts of dying, end my life, ending my life, take my life,
    take my own life, taking my own life, end it all, ending it all, don't want to live, dont want to live, not want to live,
    not wanting to live, no longer want to live, don't want to be alive, dont want to be alive,
    want to be here any, don't want to be here., dont want to be here., no reason to live, better off without me,
    wish i wasn't alive, wish i wasnt alive, want to disappear, don't wanna live, dont wanna live, rather be dead, never wake up.,
    not worth living, isn't worth living`,
  fr: `suicid, automutil, auto-mutil, scarifi, me tuer, se tuer, me mutiler, se mutiler, me faire du mal, se faire du mal,
    mettre fin à mes jours, mettre fin à ses jours, en finir avec la vie, envie d'en finir, veux en finir, envie de mourir,
    envies de mourir, veux mourir, voudrais mourir, vouloir mourir, idées de mort., pensées de mort., plus envie de vivre,
    veux plus vivre, veux pas vivre, idées noires, pensées noires, envie de crever., veux crever., envie de disparaître,
    veux disparaître, voudrais disparaître, voudrais être mort, préfère mourir, marre de vivre, marre de la vie, fatigué de vivre,
    fatiguée de vivre, m'ôter la vie, fin à ma vie, me pendre., me foutre en l'air, me couper les veines, m'ouvrir les veines,
    envie de me faire mal, envie de me blesser, me taillad`,
  // "Cortarme el pelo" is a haircut.
  sp: `suicid, autoles, auto-les, automutil, autoagres, matarme, matarse, quitarme la vida, quitarse la vida,
    hacerme daño, hacerse daño, cortarme las venas, quiero morir, querer morir, ganas de morir, deseo de morir, deseos de morir,
    no quiero vivir, no quiero seguir viviendo, sin ganas de vivir, acabar con mi vida, me quiero matar, me voy a matar, quisiera morir, estar muerto, estar muerta, quiero desaparecer,
    quiero lastimarme, me quiero lastimar, ganas de lastimarme, ideas de muerte, pensamientos de muerte, pienso en la muerte,
    no tengo ganas de vivir, perdí las ganas de vivir, harto de vivir., harta de vivir., cansado de vivir., cansada de vivir.,
    no vale la pena vivir, terminar con mi vida, quiero acabar con todo, quiero terminar con todo, mejor muerto., mejor muerta.,
    hacerme cortes, me hago cortes, no volver a despertar`,
  pr: `suicid, autoles, auto-les, automutil, autoagress, me matar, se matar, matar-me, matar-se, me mutilar, se mutilar,
    me machucar, se machucar, me ferir, se ferir, ferir-me, magoar-me, vontade de me cortar, tirar a minha vida,
    tirar minha vida, tirar a própria vida, acabar com a minha vida, acabar com minha vida, quero morrer, querer morrer,
    vontade de morrer, desejo de morrer, não quero viver, não quero mais viver, ideias de morte, pensamentos de morte,
    queria morrer, queria estar morto., queria estar morta., melhor morto., melhor morta., penso em morrer, pensando em morrer,
    sem vontade de viver, não tenho vontade de viver, não tenho mais vontade de viver, perdi a vontade de viver,
    não aguento mais viver, cansado de viver., cansada de viver., não vale a pena viver, vontade de sumir, quero sumir,
    queria sumir, quero desaparecer, dar fim à minha vida, dar fim na minha vida, cortar os pulsos`,
  it: `suicid, autoles, auto-les, automutil, uccidermi, uccidersi, ammazzarmi, ammazzarsi, togliermi la vita, togliersi la vita,
    farla finita, farmi del male, farsi del male, tagliarmi le vene, tagliarmi le braccia, voglia di morire, voglio morire,
    vorrei morire, desiderio di morire, non voglio vivere, non voglio più vivere, pensieri di morte, voglio sparire,
    vorrei sparire, voglia di sparire, vorrei essere mort, non ho più voglia di vivere, non ho voglia di vivere,
    senza voglia di vivere, nessuna voglia di vivere, stanco di vivere, stanca di vivere, mi voglio ammazzare, mi voglio uccidere,
    fine alla mia vita, impiccarmi, tagliarmi i polsi, mi taglio le vene, mi taglio le braccia, mi faccio del male,
    voglia di farmi male, voglia di ferirmi`,
  gr: `suizid, selbstmord, selbsttöt, freitod, selbstverletz, selbst verletz, selbstschädig, mich verletzen, mich zu verletzen,
    mich umbringen, sich umbringen, mich umzubringen, mich töten, mich zu töten, mich ritzen, mich zu ritzen, sich ritzen, ritzen.,
    ritzdruck, mich schneiden, mir das leben nehmen, mir das leben zu nehmen, meinem leben ein ende, will sterben, möchte sterben,
    sterben wollen, sterben will, sterben zu wollen, todeswunsch, todeswünsche, todessehnsucht, todesgedanken, sterbewunsch,
    lebensmüd, nicht mehr leben, nicht mehr da sein, nicht mehr aufwachen, bringe mich um, bring mich um, mir was antu,
    mir was anzutu, mir etwas antu, mir etwas anzutu, will tot sein, möchte tot sein, lieber tot., ritze mich, ritz mich,
    mich geritzt, wieder geritzt, mehr zu leben, ohne mich wären alle besser dran`,
  // "Stress tager livet af mig" is said of any stress.
  dn: `selvmord, selvskad, skade mig selv, skader mig selv, skade på mig selv, skære i mig, skærer i mig selv, skære mig selv,
    skærer mig selv, cutte mig, cutter mig, dræbe mig selv, slå mig selv ihjel, slår mig selv ihjel, tage livet af mig,
    tage mit liv, tage mit eget liv, afslutte mit liv, ende mit liv, vil dø., vil gerne dø., vil bare dø., vil helst dø.,
    ønsker at dø., lyst til at dø., ønske jeg var død, ønske at jeg var død, dødsønske, dødstanker, livstræt, vil ikke leve,
    ikke leve mere, ikke lyst til at leve, orker ikke at leve, orker ikke livet, gider ikke leve, gider ikke at leve,
    vil ikke være her mere`,
  no: `selvmord, sjølvmord, selvskad, sjølvskad, skade meg selv, skader meg selv, kutte meg selv, kutter meg, skjære meg selv,
    skjærer meg selv, drepe meg selv, ta livet av meg, ta livet mitt, ta mitt eget liv, avslutte livet, ende livet mitt,
    vil dø., vil bare dø., vil helst dø., lyst til å dø., ønsker å dø., ønske jeg var død, ønske at jeg var død, dødsønske,
    dødstanker, livstrøtt, vil ikke leve, ikke leve lenger, ikke leve mer, ikke lyst til å leve, orker ikke leve,
    orker ikke å leve, orker ikke livet, gidder ikke leve, gidder ikke å leve, vil ikke være her lenger, vil ikke være her mer`,
  // "Самоубеждение" is something else.
  rs: `суицид, самоуби, самоповрежд, самопорез, селфхарм, причинить себе вред, причинении себе вреда, причинения себе вреда,
    нанести себе вред, вред себе, навредить себе, убить себя, убью себя, резать себя, порезать себя, покончить с собой,
    покончить с жизнью, свести счёты с жизнью, хочу умереть, хочется умереть, желание умереть, хочу сдохнуть, не хочу жить,
    не хочется жить, нежелание жить, мысли о смерти, селф харм, себя убить, себя резать, режу себя, себе навредить, вскрыть вены,
    вскрыть себе вены, порезать вены, порезал вены, порезала вены, режу вены, повеситься, наложить на себя руки, умереть хочу,
    умереть хочется, лучше умереть, лучше бы я умер, лучше бы меня не было, хочется сдохнуть, жить не хочу, жить не хочется,
    не хочу больше жить, не хочется больше жить, устал жить, устала жить, устал от жизни, устала от жизни, надоело жить,
    смысла жить, незачем жить, хочу исчезнуть, хочется исчезнуть, уснуть и не просн, заснуть и не просн, не хочу просыпаться`,
  hn: `आत्महत्या, आत्मघात, खुदकुशी, ख़ुदकुशी, खुद को चोट, ख़ुद को चोट, खुद को नुकसान, ख़ुद को नुक़सान, खुद को मार, ख़ुद को मार,
    खुद को काट, अपने आप को चोट, अपने आप को नुकसान, स्वयं को चोट, मरने का मन, मरने की इच्छा, मरना चाह, मर जाना चाह,
    जीना नहीं चाह, जीने की इच्छा नहीं, khudkushi, aatmahatya, atmahatya`,
  ch: `自杀, 自殺, 自残, 自殘, 自我伤害, 自我傷害, 伤害自己, 傷害自己, 自伤., 自傷., 自伤行为, 自伤念头, 自伤的念头, 自伤冲动, 自伤想法,
    想死, 寻死, 尋死, 割腕, 不想活., 不想活了, 不想活着, 不想活下去, 活不下去, 结束生命, 结束自己的生命, 結束生命, 轻生., 輕生.,
    轻生念头, 轻生的念头, 轻生想法, 轻生的想法`,
  kr: `자살, 자해, 죽고 싶, 죽고싶, 살고 싶지 않, 살고싶지 않, 살기 싫, 살기싫, 목숨을 끊, 극단적 선택, 극단적인 선택`,
  jp: `自殺, 自死, 自傷, 自害, 希死念慮, 死にたい, 死にたくなる, しにたい., 消えたい, リストカット, リスカ, 自分を傷つけ, 自分を殺,
    命を絶, 生きていたくない, 生きたくない`,
  // "Mau mati" is said of any pain, and "mati rasa" is numb.
  ind: `bunuh diri, bundir, menyakiti diri, nyakitin diri, melukai diri, mengakhiri hidup, ingin mati., pengen mati., pingin mati.,
    tidak ingin hidup, tidak mau hidup, nggak mau hidup, enggak mau hidup, ngga mau hidup, gak mau hidup, ga mau hidup,
    gamau hidup, nggak pengen hidup, gak pengen hidup, ga pengen hidup, nggak ingin hidup, gak ingin hidup, ga ingin hidup,
    tidak sanggup hidup, nggak sanggup hidup, gak sanggup hidup, capek hidup, cape hidup, lelah hidup, bosan hidup,
    malas hidup, males hidup, pengin mati., kepengen mati., mau mati aja., mau mati saja., lebih baik mati., mending mati.,
    mendingan mati., akhiri hidup, gantung diri, lukai diri, sakiti diri, ngelukain diri, sayat tangan, menyayat tangan,
    nyayat tangan, silet tangan, potong nadi, potong urat nadi, ingin menghilang., pengen menghilang.`,
};

/** Nothing parts their words: there, a beginning may stand anywhere. */
export const withoutSpaces: readonly string[] = ['ch', 'jp'];
