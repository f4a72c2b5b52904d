/** Letters of a word, and the sounds that they stand for there. */
export type SoundedLetters = [letters: string, ...sounds: string[]];

export interface SoundWord {
  /** The sound that it is there for, and that a learner's take of it is judged by. */
  sound: string;
  /** The transcription, between slashes. */
  ipa: string;
  letters: SoundedLetters[];
}

/** The words that a sound is learned with. All of them are said aloud. */
export interface SoundLesson {
  sound: string;
  guide: string[];
  /** The second word has a similar sound in the same place. */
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
      ['seat', 'sit'],
    ],
    practice: ['cheap', 'street'],
  },
  {
    sound: 'ɔː',
    guide: ['football', 'morning', 'story'],
    pairs: [
      ['ball', 'bowl'],
      ['walk', 'work'],
    ],
    practice: ['door', 'water'],
  },
  {
    sound: 'eɪ',
    guide: ['train', 'late', 'name'],
    pairs: [
      ['wait', 'wet'],
      ['lake', 'like'],
    ],
    practice: ['rain', 'day'],
  },
  {
    sound: 'ɪ',
    guide: ['swim', 'bridge', 'fish'],
    pairs: [
      ['fill', 'feel'],
      ['pin', 'pen'],
    ],
    practice: ['drink', 'milk'],
  },
  {
    sound: 'θ',
    guide: ['three', 'think', 'mouth'],
    pairs: [
      ['thick', 'sick'],
      ['thin', 'tin'],
    ],
    practice: ['bath', 'thank'],
  },
];

/** The newer lesson sets two sounds side by side. */
export const newerSoundLesson = {
  sounds: ['iː', 'ɪ'],
  pair: ['eat', 'it'],
  spoken: ['green', 'big', 'sleep', 'six'],
};

/**
 * To add a word, write its letters here, each group with its sounds: "ea:iː". A letter that is its
 * own sign needs none ("t"), "+" joins the sounds of one letter ("x:k+s"), silent letters stand with
 * those before them ("te:t"), and "ˈ" goes before a stressed syllable. Brackets hold the sound that
 * the word is there for. All signs are those of `speech/sound-guide.ts`.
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
  seat: 's [ea:iː] t',
  sit: 's [i:ɪ] t',
  cheap: 'ch:tʃ [ea:iː] p',
  street: 's t r [ee:iː] t',
  eat: '[ea:iː] t',
  it: '[i:ɪ] t',
  green: 'g:ɡ r [ee:iː] n',
  sleep: 's l [ee:iː] p',

  football: 'ˈf oo:ʊ t b [a:ɔː] ll:l',
  morning: 'ˈm [or:ɔː] n i:ɪ ng:ŋ',
  story: 'ˈs t [o:ɔː] r y:i',
  ball: 'b [a:ɔː] ll:l',
  bowl: 'b [ow:əʊ] l',
  walk: 'w [al:ɔː] k',
  work: 'w [or:ɜː] k',
  door: 'd [oor:ɔː]',
  water: 'ˈw [a:ɔː] t er:ə',

  train: 't r [ai:eɪ] n',
  late: 'l [a:eɪ] te:t',
  name: 'n [a:eɪ] me:m',
  wait: 'w [ai:eɪ] t',
  wet: 'w [e] t',
  lake: 'l [a:eɪ] ke:k',
  like: 'l [i:aɪ] ke:k',
  rain: 'r [ai:eɪ] n',
  day: 'd [ay:eɪ]',

  swim: 's w [i:ɪ] m',
  bridge: 'b r [i:ɪ] dge:dʒ',
  fish: 'f [i:ɪ] sh:ʃ',
  fill: 'f [i:ɪ] ll:l',
  feel: 'f [ee:iː] l',
  pin: 'p [i:ɪ] n',
  pen: 'p [e] n',
  drink: 'd r [i:ɪ] n:ŋ k',
  milk: 'm [i:ɪ] l k',
  big: 'b [i:ɪ] g:ɡ',
  six: 's [i:ɪ] x:k+s',

  three: '[th:θ] r ee:iː',
  think: '[th:θ] i:ɪ n:ŋ k',
  mouth: 'm ou:aʊ [th:θ]',
  thick: '[th:θ] i:ɪ ck:k',
  sick: '[s] i:ɪ ck:k',
  thin: '[th:θ] i:ɪ n',
  tin: '[t] i:ɪ n',
  bath: 'b a:ɑː [th:θ]',
  thank: '[th:θ] a:æ n:ŋ k',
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
