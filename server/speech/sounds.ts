/**
 * The phonetic sign of each vowel, by its code in the recogniser's dictionary. The signs are British, like
 * those of the course.
 */
const VOWELS: Record<string, string> = {
  AA: 'ɑː',
  AE: 'æ',
  AH: 'ʌ',
  AO: 'ɔː',
  AW: 'aʊ',
  AY: 'aɪ',
  EH: 'e',
  ER: 'ɜː',
  EY: 'eɪ',
  IH: 'ɪ',
  IY: 'iː',
  OW: 'əʊ',
  OY: 'ɔɪ',
  UH: 'ʊ',
  UW: 'uː',
};

/**
 * The phonetic sign of each consonant, by its code. If a consonant isn't listed, its sign is the code in
 * lower case.
 */
const CONSONANTS: Record<string, string> = {
  CH: 'tʃ',
  DH: 'ð',
  G: 'ɡ',
  HH: 'h',
  JH: 'dʒ',
  NG: 'ŋ',
  SH: 'ʃ',
  TH: 'θ',
  Y: 'j',
  ZH: 'ʒ',
};

export const isVowel = (code: string) => code in VOWELS;

const CODES = Object.fromEntries(
  Object.entries({ ...CONSONANTS, ...VOWELS }).map(([code, sign]) => [sign, code]),
);

/** The code of a sound, from its phonetic sign and the letters that stand for it. */
export function codeOf(sign: string, letters: string) {
  if (sign === 'ə') return letters.includes('r') ? 'ER' : 'AH';
  return { i: 'IY', ɒ: 'AA' }[sign] ?? CODES[sign] ?? sign.toUpperCase();
}

/**
 * Leaves out every "r" that isn't said in British English. The course teaches "door" and "morning" without
 * it.
 */
export const withoutSilentR = (codes: string[]) =>
  codes.filter(
    (code, at) => code !== 'R' || !isVowel(codes[at - 1] ?? '') || isVowel(codes[at + 1] ?? ''),
  );

/** A sound of a word, and the letters that stand for it there. */
export interface Sound {
  code: string;
  letters: string;
}

/** Words of one syllable that have their full vowel only when they are stressed. */
const WEAK_WORD = /^(a|an|and|are|as|at|can|for|from|has|of|or|than|that|the|them|to|was|were)$/i;

const WEAK_VOWEL = /^(AH|ER|IH)$/;

/**
 * Finds the vowels that are said in full. Only stress tells "ʌ" and "ɜː" from "ə", and the dictionary
 * doesn't mark it. So the spelling and the word's other vowels decide.
 */
function fullVowels(word: string, sounds: Sound[]) {
  const vowels = sounds.filter(({ code }) => isVowel(code));
  if (vowels.length === 1) {
    const isWeak = WEAK_WORD.test(word) && WEAK_VOWEL.test(vowels[0]!.code);
    return isWeak ? [] : vowels;
  }

  const isClosed = (sound: Sound) => {
    const next = sounds.slice(sounds.indexOf(sound) + 1).slice(0, 2);
    return next.length === 2 && !next.some(({ code }) => isVowel(code));
  };
  const full = vowels.filter((sound, index) => {
    const { code, letters } = sound;
    if (code === 'AH') return index === 0 && /^u/i.test(letters) && isClosed(sound);
    if (code === 'ER') return /^(ir|ur|ear)/i.test(letters) && index < vowels.length - 1;
    return code !== 'IH' && code !== 'IY';
  });
  if (full.length) return full;
  const stressed = vowels.find(({ code, letters }) => code !== 'AH' || /^[ou]/i.test(letters));
  return stressed ? [stressed] : vowels.slice(0, 1);
}

function signOf({ code, letters }: Sound, isFull: boolean, next?: Sound) {
  if ((code === 'AH' || code === 'ER') && !isFull) return 'ə';
  if (code === 'IH' && !isFull && /^o$/i.test(letters)) return 'ə';
  if (code === 'IY' && !isFull && !next && /y$/i.test(letters)) return 'i';
  // This is the short "o" of British English. Americans say "job" with the vowel of "father", and "boss"
  // with that of "saw".
  const isShortO = /^o$/i.test(letters) && next?.code !== 'R';
  if ((code === 'AA' || code === 'AO') && isShortO) return 'ɒ';
  return VOWELS[code] ?? CONSONANTS[code] ?? code.toLowerCase();
}

/**
 * Names each sound of a word for the app: by its code, with a digit for the stress of vowels, and by its
 * phonetic sign.
 */
export function nameSounds(word: string, sounds: Sound[]) {
  const full = fullVowels(word, sounds);
  return sounds.map((sound, index) => {
    const isFull = full.includes(sound);
    return {
      phone: isVowel(sound.code) ? `${sound.code}${Number(isFull)}` : sound.code,
      phone_ipa: signOf(sound, isFull, sounds[index + 1]),
    };
  });
}
