import { asTyped } from '../../src/utils/texts';

/**
 * How to say words that the recogniser's dictionary lacks, confuses with others that are written alike
 * ("nice" with the French city, "Hue" with a colour), or lists in a slurred form ("good" as "gid", "next" as
 * "nex"). Commas separate several ways to say a word.
 */
const READINGS = new Map(
  `am AE M | close K L OW Z | don't D OW N T | dr D AA K T ER | enjoy IH N JH OY | excuse IH K S K Y UW Z
  for F AO R,F ER | fried F R AY D | get G EH T | good G UH D | has HH AE Z | hue HH W EY | job JH AA B
  kilo K IY L OW,K IH L OW | lan L AA N,L AE N | last L AE S T | live L IH V | lives L IH V Z
  minute M IH N AH T | most M OW S T | nam N AA M,N AE M | next N EH K S T | nice N AY S | pho F AH,F OW
  question K W EH S CH AH N | read R IY D | reading R IY D IH NG | saturday S AE T ER D EY,S AE T ER D IY
  smoothie S M UW DH IY | smoothies S M UW DH IY Z | stomachache S T AH M AH K EY K | thanh T AA N,T AE N
  thirty TH ER T IY | to T UW,T AH,T IH | toothache T UW TH EY K | us AH S | use Y UW Z
  we're W IY R,W IH R | what W AH T | what's W AH T S | when W EH N | where W EH R | which W IH CH
  white W AY T | why W AY | wi-fi W AY F AY | will W IH L | wind W IH N D | your Y AO R,Y UH R`
    .split(/[|\n]/)
    .map((entry) => {
      const [, word = '', readings = ''] = /(\S+) (.*\S)/.exec(entry) ?? [];
      return [word, readings.split(',').map((reading) => reading.split(' '))];
    }),
);

const TIME_PAST = /\b(yesterday|ago|last (night|week|weekend|month|year|summer|time))\b/;

/**
 * Words that can separate a word from the one that decides how it is read, such as "you ever" in "have you
 * ever read".
 */
const BETWEEN =
  '( (i|you|we|they|he|she|it|me|him|her|us|them|not|also|just|only|ever|never|always|already))*';

/** After these words a verb has its basic form, as in "did you read". */
const HELPED = new RegExp(
  `\\b(to|let|let's|please|(do|does|did|can|could|will|would|should|must|may|might)(n't)?|can't|won't)${BETWEEN} _`,
);

const HAS_DONE = new RegExp(`(\\b(have|has|had|was|were|been)|'ve)${BETWEEN} _`);

/** After "he" or "she", "read" must be in the past tense. In the present tense it would be "reads". */
const SOMEBODY_ELSE = new RegExp(`\\b(he|she)('s)?${BETWEEN} _`);

const isPast = (text: string) =>
  HAS_DONE.test(text) || (!HELPED.test(text) && (TIME_PAST.test(text) || SOMEBODY_ELSE.test(text)));

const fits = (place: RegExp) => (text: string) => place.test(text);

/** Words that are read differently in some texts. `where` gets the text with "_" in place of the word. */
const ELSEWHERE: Record<string, { sounds: string; where: (text: string) => boolean }> = {
  close: {
    sounds: 'K L OW S',
    where: fits(
      /(\b(am|is|are|was|were|be|been|a|my|very|too|really|quite|get|come|stay)|'s|'m|'re) _|_ (to|friends?|by|enough)\b/,
    ),
  },
  excuse: { sounds: 'IH K S K Y UW S', where: fits(/\b(an|any|no|the|my|your|good|bad) _/) },
  live: { sounds: 'L AY V', where: fits(/_ (music|shows?|concerts?|bands?|streams?|on tv)\b/) },
  lives: { sounds: 'L AY V Z', where: fits(/\b(our|your|their|people's|many|save|saved) _/) },
  read: { sounds: 'R EH D', where: isPast },
  use: { sounds: 'Y UW S', where: fits(/\b(a|any|good|in|much|no|of|the) _/) },
};

/**
 * The ways to say the word at this place of a text, the usual one first. Undefined if the word isn't listed
 * above.
 */
export function readingsOf(words: readonly string[], at: number) {
  const word = asTyped(words[at] ?? '');
  const other = ELSEWHERE[word];
  if (other?.where(words.map(asTyped).with(at, '_').join(' '))) return [other.sounds.split(' ')];
  return READINGS.get(word);
}
