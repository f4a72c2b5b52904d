import { dirname, join, sep } from 'node:path';
import type { Segment } from 'soundswallower';

import { SAMPLE_RATE, voiceLevel } from './hearing';
import { readingsOf } from './readings';
import { withoutSilentR } from './sounds';
import { plain, soundsOf } from './spelling';

/** A stretch of a take, in seconds. */
export interface Stretch {
  start: number;
  seconds: number;
  /** How far it is from what it was taken for: about 3 for the right sound, 10 for a wrong one. */
  misfit: number;
}

export interface PlacedWord extends Stretch {
  /** As `namesOf` gives it. */
  name: string;
  /** Else its sounds were put together, by rule or from its parts. */
  isKnown: boolean;
  sounds: (Stretch & { code: string })[];
}

/** Where in a take its words lie, and what is left between them. */
export interface Placed {
  words: PlacedWord[];
  pauses: Stretch[];
}

export type Recogniser = Awaited<ReturnType<typeof openRecogniser>>;

/** Drops no reading on the way, however unlikely: a wrong text has to be followed to its end too. */
const WIDE_BEAM = 1e-200;

/** The number of a word's reading that the dictionary never takes for one of its own. */
const BRITISH_READING = 9;

/** With it begin the names of words that it lacks. */
const UNKNOWN = '_';

const FRAMES_A_SECOND = 100;

/** Of 32768. The model has never heard a room without any noise. */
const HISS = 30;

/** So loud (of 32768) every voice is made. */
const LEVEL = 9000;

/**
 * What the model takes for a voice's usual sound at that level, as its mean cepstrum: that of the
 * course's long sentences. By itself it takes the mean of each take, which says little for one word.
 */
const USUAL_SOUND = '50.3,5.3,4.3,-1.6,-2.7,-1.1,3.4,3.0,1.3,4.6,-1.0,1.4,0.2';

/** As loud as others, and with a hiss that is always the same: the same take gets the same score. */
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

/** As a term of a grammar. */
const oneOf = (choices: string[], canBeLeftOut: boolean) => {
  const all = choices.join(' | ');
  if (canBeLeftOut) return `[${all}]`;
  return choices.length > 1 ? `(${all})` : all;
};

/**
 * The sentences begin together for as long as they are alike, and words that go on alike stand side by
 * side: thousands that are built alike are searched as fast as a few.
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

/** The English model, which finds given words in a take. Every call holds up its thread. */
export async function openRecogniser() {
  const { default: createModule } = await import('soundswallower');
  const modelBase = join(dirname(require.resolve('soundswallower')), 'model', sep);
  const { Decoder } = await createModule({ modelBase } as object);
  const decoder = new Decoder({
    samprate: SAMPLE_RATE,
    // Measures each sound against all that the model knows, not only against those of the text.
    compallsen: true,
    beam: WIDE_BEAM,
    wbeam: WIDE_BEAM,
    pbeam: WIDE_BEAM,
    loglevel: 'FATAL',
  });
  await decoder.initialize();
  decoder.set_config('cmn', 'live');
  decoder.set_config('cmninit', USUAL_SOUND);

  /** Only plain words: a grammar can't hold every sign that the dictionary's entries have. */
  const lookUp = (word: string) =>
    /^[a-z']+$/.test(word) ? decoder.lookup_word(word)?.split(' ') : undefined;

  function addReading(name: string, sounds: string[]) {
    if (!decoder.lookup_word(name)) decoder.add_words([name, sounds.join(' ')]);
  }

  /** What the decoder calls a word that may be said in these ways. */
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
      return lookUp(plain(word)) ? nameReadings(sounds, plain(word)) : nameSaid(sounds, UNKNOWN);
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
          // A second reading of a word is numbered: "read(2)".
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
    /** Forgets what the voices before this take sounded like. */
    startTake: () => decoder.reinitialize_audio(),

    namesOf,
    soundsOf: (words: readonly string[]) =>
      words.map((word, at) => readingsOf(words, at)?.[0] ?? soundsOf(word, lookUp)),

    /** Finds a place for every word, said or not. Nothing where the take is too short for them. */
    place(samples: Int16Array, words: string[]) {
      decoder.set_align_text(namesOf(words).join(' '));
      const placed = listen(samples);
      return placed?.words.length === words.length ? placed : undefined;
    },

    /** Finds one word of these sounds. An "R" that the British leave out may be missing. */
    placeSounds: (samples: Int16Array, sounds: string[]) => choose(samples, nameSaid([sounds])),

    /**
     * Finds the sentence that fits the take best; with gaps, any of one's words, in their order. Takes
     * their names.
     */
    pick: (samples: Int16Array, sentences: string[][], { withGaps = false }) =>
      choose(samples, grammarOf(sentences, withGaps)),
  };
}
