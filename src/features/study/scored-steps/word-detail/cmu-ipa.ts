// "η", "∫" and the plain colon aren't typos. They are agreed replacements for the IPA signs that they look
// like.
const CONSONANTS = {
  B: 'b',
  CH: 't∫',
  D: 'd',
  DH: 'ð',
  F: 'f',
  G: 'g',
  HH: 'h',
  JH: 'dʒ',
  K: 'k',
  L: 'l',
  M: 'm',
  N: 'n',
  NG: 'η',
  P: 'p',
  R: 'r',
  S: 's',
  SH: '∫',
  T: 't',
  TH: 'θ',
  V: 'v',
  W: 'w',
  Y: 'j',
  Z: 'z',
  ZH: 'ʒ',
};

const VOWELS = {
  AA: 'ɑ:',
  AE: 'æ',
  AH: 'ʌ',
  AO: 'ɔ:',
  EH: 'e',
  ER: 'ɜ:r',
  IH: 'ɪ',
  IY: 'i:',
  UH: 'ʊ',
  UW: 'u:',
  AW: 'aʊ',
  AY: 'aɪ',
  EY: 'eɪ',
  OW: 'əʊ',
  OY: 'ɔɪ',
};

/** Without stress, these two vowels sound different. */
const WEAK_VOWELS = { AH0: 'ə', ER0: 'ər' };

const withStresses = Object.entries(VOWELS).flatMap(([code, ipa]) =>
  [0, 1, 2].map((stress) => [`${code}${stress}`, ipa] as const),
);

/** Maps the scorer's sound codes to IPA. A vowel's code ends with its stress, from 0 to 2. */
export const CMU_IPA_MAPPING: Readonly<Record<string, string | undefined>> = {
  ...CONSONANTS,
  ...Object.fromEntries(withStresses),
  ...WEAK_VOWELS,
};
