import { dirname, join, sep } from 'node:path';
import type { Segment } from 'soundswallower';

import { asTyped } from '../../src/utils/texts';
import { SAMPLE_RATE, voiceLevel } from './hearing';
import { readingsOf } from './readings';
import { withoutSilentR } from './sounds';
import { soundsOf } from './spelling';

/** A stretch of a take, in seconds. */
export interface Stretch {
  start: number;
  seconds: number;
  /**
   * How badly the stretch fits the word or sound that was found there: about 3 for the right one, and 10 for
   * a wrong one.
   */
  misfit: number;
}

export interface PlacedWord extends Stretch {
  /** The decoder's name for the word, as `namesOf` returns it. */
  name: string;
  /**
   * Whether the sounds of the word come from a dictionary. Otherwise they were put together by rule or from
   * the word's parts.
   */
  isKnown: boolean;
  sounds: (Stretch & { code: string })[];
}

/** The places of words in a take, and of the pauses between them. */
export interface Placed {
  words: PlacedWord[];
  pauses: Stretch[];
}

export type Recogniser = Awaited<ReturnType<typeof openRecogniser>>;

/**
 * The search drops guesses that are this much less likely than the best one. The value is so small that it
 * drops none, because even a text that wasn't said has to be scored to its end.
 */
const WIDE_BEAM = 1e-200;

/**
 * The number of a word's British pronunciation, as in "door(9)". The dictionary numbers further
 * pronunciations from 2, and never gets this far.
 */
const BRITISH_READING = 9;

/** The prefix of the decoder's names for words that the dictionary lacks. */
const UNKNOWN = '_';

const FRAMES_A_SECOND = 100;

/**
 * The loudness (out of 32768) of the noise that is added to each take. The model wasn't trained on
 * recordings without any noise.
 */
const HISS = 30;

/** The loudness (out of 32768) to which every voice is brought. */
const LEVEL = 9000;

/**
 * The usual sound of a voice at the loudness `LEVEL`, as its mean cepstrum, measured on the course's long
 * sentences. By default the model would use the mean of each take, which says little if the take is a single
 * word.
 */
const USUAL_SOUND = '50.3,5.3,4.3,-1.6,-2.7,-1.1,3.4,3.0,1.3,4.6,-1.0,1.4,0.2';

/**
 * Brings a take to the usual loudness and adds noise. The noise is always the same, so that the same take
 * always gets the same score.
 */
function prepare(samples: Int16Array) {
  const gain = LEVEL / (voiceLevel(samples) || LEVEL);
  let chance = 1;
  return Float32Array.from(samples, (sample) => {
    chance = (chance * 16807) % 0x7fffffff;
    return (sample * gain + HISS * ((2 * chance) / 0x7fffffff - 1)) / 32768;
  });
}

const toStretch = ({ b, d, p }: Segment): Stretch => ({
  start: b,
  seconds: d,
  misfit: (-1000 * Math.log(p || Number.MIN_VALUE)) / (d * FRAMES_A_SECOND),
});

/** A choice in the syntax of the decoder's grammars. */
const oneOf = (choices: string[], canBeLeftOut: boolean) => {
  const all = choices.join(' | ');
  if (canBeLeftOut) return `[${all}]`;
  return choices.length > 1 ? `(${all})` : all;
};

/**
 * A grammar that accepts any of the sentences. Sentences that begin alike share their beginning, and words
 * with the same continuation share the continuation. So thousands of similar sentences are searched as fast
 * as a few.
 */
function grammarOf(sentences: string[][], withGaps: boolean): string {
  const byStart = new Map<string, string[][]>();
  for (const [name, ...rest] of sentences) {
    if (!name) continue;
    if (!byStart.has(name)) byStart.set(name, []);
    byStart.get(name)!.push(rest);
  }
  const byRest = new Map<string, string[]>();
  for (const [name, rests] of byStart) {
    const rest = grammarOf(rests, withGaps);
    byRest.set(rest, [...(byRest.get(rest) ?? []), name]);
  }
  const ways = [...byRest].map(([rest, names]) => `${oneOf(names, withGaps)} ${rest}`.trim());
  return ways.length
    ? oneOf(
        ways,
        sentences.some(({ length }) => !length),
      )
    : '';
}

const isPause = ({ t }: Segment) => /^[<[(]/.test(t);

/**
 * Opens the English speech model, which finds given words in a take. The thread is blocked while it
 * searches.
 */
export async function openRecogniser() {
  const { default: createModule } = await import('soundswallower');
  const modelBase = join(dirname(require.resolve('soundswallower')), 'model', sep);
  const { Decoder } = await createModule({ modelBase } as object);
  const decoder = new Decoder({
    samprate: SAMPLE_RATE,
    // Compares each sound with all that the model knows. If it were compared only with the text's sounds,
    // the nearest of these would always seem right.
    compallsen: true,
    beam: WIDE_BEAM,
    wbeam: WIDE_BEAM,
    pbeam: WIDE_BEAM,
    loglevel: 'FATAL',
  });
  await decoder.initialize();
  decoder.set_config('cmn', 'live');
  decoder.set_config('cmninit', USUAL_SOUND);

  /**
   * The sounds of a word in the dictionary. Looks up plain words only, because a grammar can't contain every
   * character of the dictionary's entries.
   */
  const lookUp = (word: string) =>
    /^[a-z']+$/.test(word) ? decoder.lookup_word(word)?.split(' ') : undefined;

  function addReading(name: string, sounds: string[]) {
    if (!decoder.lookup_word(name)) decoder.add_words([name, sounds.join(' ')]);
  }

  /** Adds a word's pronunciations to the dictionary, and returns the decoder's name for the word. */
  function nameReadings(readings: string[][], name: string) {
    readings.forEach((sounds, at) => addReading(at ? `${name}(${at + 1})` : name, sounds));
    const [usual = []] = readings;
    const british = withoutSilentR(usual);
    if (british.length < usual.length) addReading(`${name}(${BRITISH_READING})`, british);
    return name;
  }

  const nameSaid = (readings: string[][], mark = 'said_') =>
    nameReadings(readings, mark + readings.map((sounds) => sounds.join('_')).join('__'));

  const namesOf = (words: readonly string[]) =>
    words.map((word, at) => {
      const readings = readingsOf(words, at);
      if (readings) return nameSaid(readings);
      const sounds = [soundsOf(word, lookUp)];
      return lookUp(asTyped(word))
        ? nameReadings(sounds, asTyped(word))
        : nameSaid(sounds, UNKNOWN);
    });

  function listen(samples: Int16Array): Placed | undefined {
    decoder.start();
    decoder.process_audio(prepare(samples), false, true);
    decoder.stop();
    if (!decoder.get_text()) return undefined;
    const segments = decoder.get_alignment({ align_level: 1 }).w ?? [];
    return {
      words: segments
        .filter((segment) => !isPause(segment))
        .map((word) => ({
          ...toStretch(word),
          // Further pronunciations of a word have a number: "read(2)".
          name: word.t.replace(/\(\d+\)$/, ''),
          isKnown: !word.t.startsWith(UNKNOWN),
          sounds: (word.w ?? []).map((sound) => ({ ...toStretch(sound), code: sound.t })),
        })),
      pauses: segments.filter(isPause).map(toStretch),
    };
  }

  function choose(samples: Int16Array, choices: string) {
    decoder.set_grammar(`#JSGF V1.0; grammar said; public <said> = ${choices};`);
    return listen(samples);
  }

  return {
    /** Makes the model forget the voices before this take. */
    startTake: () => decoder.reinitialize_audio(),

    namesOf,
    soundsOf: (words: readonly string[]) =>
      words.map((word, at) => readingsOf(words, at)?.[0] ?? soundsOf(word, lookUp)),

    /**
     * Finds a place for each word, whether it was said or not. Undefined if the take is too short for them.
     */
    place(samples: Int16Array, words: string[]) {
      decoder.set_align_text(namesOf(words).join(' '));
      const placed = listen(samples);
      return placed?.words.length === words.length ? placed : undefined;
    },

    /** Finds a single word with these sounds. An "R" that isn't said in British English may be missing. */
    placeSounds: (samples: Int16Array, sounds: string[]) => choose(samples, nameSaid([sounds])),

    /**
     * Finds the sentence that fits the take best. Each sentence is a list of names from `namesOf`. With
     * gaps, the learner may have left out some of its words.
     */
    pick: (samples: Int16Array, sentences: string[][], { withGaps = false }) =>
      choose(samples, grammarOf(sentences, withGaps)),
  };
}
