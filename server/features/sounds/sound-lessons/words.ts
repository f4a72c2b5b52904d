/** A group of letters in a word, and the sounds that it has there. */
type SoundedLetters = [letters: string, ...sounds: string[]];

export interface SoundWord {
  /** The sound that the word teaches. Only this sound decides how a take is judged. */
  sound: string;
  /** The transcription, between slashes. */
  ipa: string;
  letters: SoundedLetters[];
}

/** The words with which a sound is taught. The learner says all of them. */
export interface SoundLesson {
  sound: string;
  guide: string[];
  /**
   * Pairs that differ in one sound. The first word has the lesson's sound, the second one a similar sound in
   * its place.
   */
  pairs: [string, string][];
  practice: string[];
}

export const soundLessons: SoundLesson[] = [
  {
    sound: 'ə',
    guide: ['mother', 'father', 'sister'],
    pairs: [
      ['cooker', 'cookie'],
      ['pillar', 'pillow'],
    ],
    practice: ['teacher', 'brother'],
  },
  {
    sound: 'iː',
    guide: ['evening', 'meet', 'read'],
    pairs: [
      ['sheep', 'ship'],
      ['feel', 'fill'],
    ],
    practice: ['free', 'street'],
  },
  {
    sound: 'ɔː',
    guide: ['football', 'morning', 'story'],
    pairs: [
      ['short', 'shirt'],
      ['pause', 'pose'],
    ],
    practice: ['corner', 'sport'],
  },
  {
    sound: 'eɪ',
    guide: ['train', 'late', 'name'],
    pairs: [
      ['wait', 'wet'],
      ['race', 'rice'],
    ],
    practice: ['rain', 'day'],
  },
  {
    sound: 'ɪ',
    guide: ['swim', 'bridge', 'city'],
    pairs: [
      ['live', 'leave'],
      ['slip', 'sleep'],
    ],
    practice: ['lift', 'milk'],
  },
  {
    sound: 'θ',
    guide: ['three', 'think', 'mouth'],
    pairs: [
      ['thick', 'sick'],
      ['three', 'tree'],
    ],
    practice: ['birthday', 'healthy'],
  },
];

/** The two sounds that the newer lesson compares, and the words that the learner says in it. */
export const newerSoundLesson = {
  sounds: ['iː', 'ɪ'],
  pair: ['reach', 'rich'],
  spoken: ['green', 'list', 'week', 'miss'],
};

/**
 * The pronunciation of all words in the course. To add a word, write each group of its letters with its
 * sound, as in "ea:iː":
 *
 * - A letter that is the same as its phonetic sign needs no sound: "t".
 * - "+" joins several sounds of one letter: "x:k+s".
 * - Silent letters belong to the group before them: "te:t".
 * - "ˈ" precedes a stressed syllable.
 * - Brackets mark the sound that the word teaches.
 *
 * The phonetic signs are those of `speech/sound-guide.ts`. If the word teaches a new sound, list the sounds
 * that learners confuse with it in `speech/one-sound.ts`. Then run the test of that file: it names the words
 * that the recogniser doesn't hear well enough.
 */
const WORDS: Record<string, string> = {
  mother: 'ˈm o:ʌ th:ð [er:ə]',
  father: 'ˈf a:ɑː th:ð [er:ə]',
  sister: 'ˈs i:ɪ s t [er:ə]',
  cooker: 'ˈc:k oo:ʊ k [er:ə]',
  cookie: 'ˈc:k oo:ʊ k [ie:i]',
  pillar: 'ˈp i:ɪ ll:l [ar:ə]',
  pillow: 'ˈp i:ɪ ll:l [ow:əʊ]',
  teacher: 'ˈt ea:iː ch:tʃ [er:ə]',
  brother: 'ˈb r o:ʌ th:ð [er:ə]',

  evening: 'ˈ[e:iː] ve:v n i:ɪ ng:ŋ',
  meet: 'm [ee:iː] t',
  read: 'r [ea:iː] d',
  sheep: 'sh:ʃ [ee:iː] p',
  ship: 'sh:ʃ [i:ɪ] p',
  feel: 'f [ee:iː] l',
  fill: 'f [i:ɪ] ll:l',
  free: 'f r [ee:iː]',
  street: 's t r [ee:iː] t',
  reach: 'r [ea:iː] ch:tʃ',
  rich: 'r [i:ɪ] ch:tʃ',
  green: 'g:ɡ r [ee:iː] n',
  week: 'w [ee:iː] k',

  football: 'ˈf oo:ʊ t b [a:ɔː] ll:l',
  morning: 'ˈm [or:ɔː] n i:ɪ ng:ŋ',
  story: 'ˈs t [o:ɔː] r y:i',
  short: 'sh:ʃ [or:ɔː] t',
  shirt: 'sh:ʃ [ir:ɜː] t',
  pause: 'p [au:ɔː] se:z',
  pose: 'p [o:əʊ] se:z',
  corner: 'ˈc:k [or:ɔː] n er:ə',
  sport: 's p [or:ɔː] t',

  train: 't r [ai:eɪ] n',
  late: 'l [a:eɪ] te:t',
  name: 'n [a:eɪ] me:m',
  wait: 'w [ai:eɪ] t',
  wet: 'w [e] t',
  race: 'r [a:eɪ] ce:s',
  rice: 'r [i:aɪ] ce:s',
  rain: 'r [ai:eɪ] n',
  day: 'd [ay:eɪ]',

  swim: 's w [i:ɪ] m',
  bridge: 'b r [i:ɪ] dge:dʒ',
  city: 'ˈc:s [i:ɪ] t y:i',
  live: 'l [i:ɪ] ve:v',
  leave: 'l [ea:iː] ve:v',
  slip: 's l [i:ɪ] p',
  sleep: 's l [ee:iː] p',
  lift: 'l [i:ɪ] f t',
  milk: 'm [i:ɪ] l k',
  list: 'l [i:ɪ] s t',
  miss: 'm [i:ɪ] ss:s',

  three: '[th:θ] r ee:iː',
  think: '[th:θ] i:ɪ n:ŋ k',
  mouth: 'm ou:aʊ [th:θ]',
  thick: '[th:θ] i:ɪ ck:k',
  sick: '[s] i:ɪ ck:k',
  tree: '[t] r ee:iː',
  birthday: 'ˈb ir:ɜː [th:θ] d ay:eɪ',
  healthy: 'ˈh ea:e l [th:θ] y:i',
};

function toSoundWord(written: string): SoundWord {
  const letters = written
    .replace(/[ˈ[\]]/g, '')
    .split(' ')
    .map((group): SoundedLetters => {
      const [spelt = '', sounds = spelt] = group.split(':');
      return [spelt, ...sounds.split('+')];
    });
  const sounds = written.replace(/\[|\]/g, '').split(' ');
  return {
    sound: /\[(?:[^\]]*:)?([^\]:]+)\]/.exec(written)?.[1] ?? '',
    ipa: `/${sounds.map((group) => group.replace(/[^ˈ:]+:(?=.)/, '').replace('+', '')).join('')}/`,
    letters,
  };
}

export const soundWords: Record<string, SoundWord> = Object.fromEntries(
  Object.entries(WORDS).map(([word, written]) => [word, toSoundWord(written)]),
);
