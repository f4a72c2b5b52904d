/** A sound goes by its code in the recogniser's dictionary. Its sign is the course's, a British one. */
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

/** All others are written as their codes, in small letters. */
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

/** The code of a sound that these letters stand for. */
export function codeOf(sign: string, letters: string) {
  if (sign === 'ə') return letters.includes('r') ? 'ER' : 'AH';
  return { i: 'IY', ɒ: 'AA' }[sign] ?? CODES[sign] ?? sign.toUpperCase();
}

/** The course's transcriptions teach "door" and "morning" without their "r". */
export const withoutSilentR = (codes: string[]) =>
  codes.filter(
    (code, at) => code !== 'R' || !isVowel(codes[at - 1] ?? '') || isVowel(codes[at + 1] ?? ''),
  );

/** A sound of a word, and the letters that stand for it there. */
export interface Sound {
  code: string;
  letters: string;
}

/** Words of one syllable that are said in full only where they are stressed. */
const WEAK_WORD = /^(a|an|and|are|as|at|can|for|from|has|of|or|than|that|the|them|to|was|were)$/i;

const WEAK_VOWEL = /^(AH|ER|IH)$/;

/**
 * Which vowels are said in full. The dictionary marks no stress, which is all that tells "ʌ" from
 * "ə" and "ɜː" from "ə": the spelling and the word's other vowels have to tell.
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
  // Americans say "job" with the vowel of "father", and "boss" with that of "saw".
  const isShortO = /^o$/i.test(letters) && next?.code !== 'R';
  if ((code === 'AA' || code === 'AO') && isShortO) return 'ɒ';
  return VOWELS[code] ?? CONSONANTS[code] ?? code.toLowerCase();
}

/** Each sound of a word as the app is told it: its code, with a digit for the stress, and its sign. */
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
