import { asTyped } from '../../../../src/utils/texts';
import { wordsOf } from '../../../speech/spelling';
import { listed } from './data';
import { isNamePart, withoutAccents } from './gaps';

const RHYMES =
  `a ac ach ai am an ang anh ao ap at au ay e ec ech em en eng enh eo ep et eu i ia ich iec
  iem ien ieng iep iet ieu im in inh ip it iu o oa oac oach oai oam oan oang oanh oat oay oc oe oen oeo oet
  oi om on ong op ot u ua uan uang uat uay uc ue uech uenh ui um un ung uo uoc uoi uom uon uong uop uot uou
  up ut uu uy uya uych uyen uyet uynh uyt uyu y yem yen yet yeu ynh`.split(/\s+/);

const BEGINNINGS = '(?:ngh|gh|k)(?=[eiy])|(?:ng|g|c)(?![eiy])|gi|qu|[cknpt]h|tr|[bdhlmnprstvx]';

/** Matches a Vietnamese syllable without accents. "I" is left out, because it is nearly always English. */
const SYLLABLE = new RegExp(`^(?!i$)(?:${BEGINNINGS})?(?:${RHYMES.join('|')})$|^gi$`);

/** Other words in Vietnamese texts: foreign words in a Vietnamese spelling, and short forms from chats. */
const OTHER_WORDS = new Set(
  listed('{chat}')
    .flatMap(({ vietnamese }) => vietnamese.map(asTyped))
    .concat('alo', 'balo', 'socola', 'tivi', 'vali'),
);

/** Everyday English words that could also be Vietnamese ones without accents. */
const EITHER = new Set(
  `a am an at ban bang bat bay be bet bin bit boat bum bun but buy by can cap cat chap chat chin chip chop
  coach coat cop cot cue cup cut dam day den diet dim din dip do dot due duo gang gap gay gin go goat gong
  got gum gun gut guy h ha ham hang hat hay he hem hen hi him hip hit hop hot hue hum hung hut in it k kin
  kit lap lay let lip lit loan long lot lung man map mat may me men met min moan moat mom mop mum my nap net
  nip no not nun nut on pan pat pay pen pet pho pin pit poach poet pop pot pun pup put quay quiet quit r ram
  ran rang rap rat ray rich rim rip roam rot rum run sang sat say sec set sim sin sip sit so son song sue
  sum sun sung tan tap tech ten tet than that the them then thin tin tip to toe ton top tram trap tray trim
  trip true try um up van vet via vs yen yet`.split(/\s+/),
);

const couldBeVietnamese = (word: string) =>
  SYLLABLE.test(asTyped(word)) || OTHER_WORDS.has(asTyped(word));

/** Whether a word must be Vietnamese. "Hàng" must be, but "hang" may be English. */
const isVietnamese = (word: string) => couldBeVietnamese(word) && !EITHER.has(word.toLowerCase());

/** English words that never appear in Vietnamese texts, unlike borrowed ones such as "online". */
const NEVER_BORROWED = new Set(
  `i i'm i'd i'll i've my you you're your he he's his she she's her it it's its we we're our they they're
  their is isn't are aren't was were the this these that's and with for of at don't can't let's
  please`.split(/\s+/),
);

/**
 * Whether a word shows that the text is English. "The" doesn't if the text has no accents, because it may be
 * "thế".
 */
const isOnlyEnglish = (word: string, hasAccents: boolean) =>
  NEVER_BORROWED.has(word.toLowerCase()) && (hasAccents || !couldBeVietnamese(word));

/** Vietnamese things that have the same name in English. */
const THINGS =
  'phở|bánh mì|bánh xèo|bún bò|bún chả|cơm tấm|gỏi cuốn|nem rán|chả giò|áo dài|nón lá|tết';

/**
 * Matches the things above, and quotations, because neither makes a text Vietnamese: "What does “cảm ơn”
 * mean?" is English.
 */
const BORROWED = new RegExp(
  `["“][^"“”]*["”]|(?<!\\p{L})(?:${THINGS}|${withoutAccents(THINGS)})(?!\\p{L})`,
  'giu',
);

const isLarge = (word: string) => /^\p{Lu}/u.test(word);

/**
 * Removes names, which have a capital. The first word always has one, so the second word has to decide: "Hà"
 * is a name in "Hà likes coffee", but "Anh" isn't one in "Anh thích cà phê".
 */
function withoutNames([first = '', ...others]: string[]) {
  const [second] = others;
  const isName = second && (isLarge(second) || (isNamePart(first) && !isVietnamese(second)));
  return [...(isLarge(first) && isName ? [] : [first]), ...others.filter((word) => !isLarge(word))];
}

const lettersIn = (text: string) => wordsOf(text).filter((word) => /^\p{L}/u.test(word));

/**
 * Whether a text is English. Names are ignored. It counts as Vietnamese if at least half of its words are
 * Vietnamese, or if one is and all others could be.
 */
export function isEnglish(text: string) {
  const own = lettersIn(text.replace(BORROWED, ' '));
  const all = own.length ? own : lettersIn(text);
  // In "Hoan Kiem Lake", each word has a capital, so capitals don't show which are names.
  const isTitle = all.length > 1 && all.every(isLarge);
  const words = isTitle ? all.filter((word) => !isNamePart(word)) : withoutNames(all);
  const vietnamese = words.filter(isVietnamese).length;
  if (!vietnamese) return true;
  if (words.every(couldBeVietnamese)) return false;
  const hasAccents = text !== withoutAccents(text);
  // One clearly English word raises the limit from half to two thirds: "I want thịt kho tàu" is English.
  const isSentence = all.some((word) => isOnlyEnglish(word, hasAccents));
  return isTitle || vietnamese < words.length * (isSentence ? 2 / 3 : 1 / 2);
}
