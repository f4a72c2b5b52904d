// The course's voice: Festival's HTS voice "slt", tidied with SoX.
import { execFileSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const { plainText } = createRequire(import.meta.url)('../../src/utils/texts.ts');

export const RATE = 24000;

/** The silence before the speech, and how long its last sound may fade, in seconds. */
const [LEAD, REST] = [0.06, 0.06];

/** Other spellings for words that the voice would mispronounce. */
const SPELLINGS = [
  [/^\.\.\./, ''],
  // The gap for the learner's own name isn't spoken.
  [/ ___/g, ''],
  [/\bYou read that\b/, 'You red that'],
  [/\bread\b/gi, 'reed'],
  [/\blive\b/gi, 'liv'],
  [/\bclose\b/gi, 'cloze'],
  [/\buse\b/gi, 'yooz'],
  [/\bhouses\b/gi, 'howzes'],
  [/\bkilo(?=s?\b)/gi, 'keelo'],
  [/\bpractise\b/gi, 'practice'],
  [/\bsometimes\b/gi, 'some times'],
  [/\bsunscreen\b/gi, 'sun screen'],
  [/\btoothache\b/gi, 'toothayk'],
  [/\bemail\b/gi, 'e-mail'],
  [/\bmaths\b/gi, 'matths'],
  [/\bLan\b/g, 'Lon'],
  [/\bNam\b/g, 'Nom'],
  [/\bHue\b/g, 'Hway'],
  [/\bThanh\b/gi, 'Tonn'],
  [/\bMinh An\b/g, 'Ming Onn'],
  [/\blatte\b/g, 'lah-tay'],
  [/\bpho\b/g, 'fuh'],
  [/\bWi-Fi\b/g, 'why fye'],
  [/\bAw\b/g, 'Awe'],
  [/^a$/i, 'uh'],
  // At the end of a sentence, "to" is stressed.
  [/\bto(?=[.!?]|$)/g, 'too'],
];

/**
 * Scheme commands that teach the voice the sounds of words that no spelling gives it, and to say "the" like
 * "thee" before a vowel.
 */
const PRONUNCIATIONS = `
  (lex.add.entry '("hmm" nil (((hh m m m) 1))))
  (lex.add.entry '("mmm" nil (((m m m m) 1))))
  (lex.add.entry '("shh" nil (((sh sh) 1))))
  (lex.add.entry '("hanoi" nil (((hh ae) 0) ((n oy) 1))))
  (lex.add.entry '("monday" nil (((m ah n) 1) ((d ey) 0))))
  (lex.add.entry '("tuesday" nil (((t uw z) 1) ((d ey) 0))))
  (lex.add.entry '("wednesday" nil (((w eh n z) 1) ((d ey) 0))))
  (lex.add.entry '("thursday" nil (((th er z) 1) ((d ey) 0))))
  (lex.add.entry '("friday" nil (((f r ay) 1) ((d ey) 0))))
  (lex.add.entry '("saturday" nil (((s ae) 1) ((t er) 0) ((d ey) 0))))
  (lex.add.entry '("thirty" nil (((th er) 1) ((t iy) 0))))
  (set! postlex_rules_hooks (cons postlex_the_vs_thee postlex_rules_hooks))`;

/** A Scheme command that makes the synthesiser print each sound of a sentence, and how long it lasts. */
const TELL_SOUNDS = `(set! after_synth_hooks (list (lambda (sentence)
  (mapcar
    (lambda (sound)
      (format t "%s %f\\n" (item.name sound) (item.feat sound "segment_duration")))
    (utt.relation.items sentence 'Segment))
  sentence)))`;

/**
 * What the voice makes of a text at this pace: its raw samples, and the names of the sounds in them with the
 * times when they start and end, in seconds. A pause between two sounds is called "pau". Those before the
 * first and after the last are left out.
 */
function synthesise(text, pace) {
  const spelt = SPELLINGS.reduce(
    (result, [word, sound]) => result.replace(word, sound),
    plainText(text),
  );
  const file = join(tmpdir(), `voice-${process.pid}`);
  const settings = `(begin (voice_cmu_us_slt_arctic_hts) ${PRONUNCIATIONS} ${TELL_SOUNDS}
    (set! hts_engine_params (append hts_engine_params '(("-r" ${pace})))))`;
  const told = execFileSync(
    'text2wave',
    ['-eval', settings, '-otype', 'raw', '-F', `${RATE}`, '-o', file],
    { input: /[.!?]$/.test(spelt) ? spelt : `${spelt}.`, encoding: 'utf8' },
  );
  const wave = readFileSync(file);
  rmSync(file);
  let end = 0;
  const sounds = told
    .trim()
    .split('\n')
    .map((line) => {
      const [sound, length] = line.split(' ');
      const start = end;
      end += +length;
      return { sound, start, end };
    });
  return { wave, sounds: sounds.slice(1, -1) };
}

/**
 * The sounds that `speak` makes for a text at this pace. Each has the synthesiser's name for it, and the
 * time when it ends, in seconds.
 */
export function soundTimes(text, pace) {
  const { sounds } = synthesise(text, pace);
  return sounds.map(({ sound, end }) => ({ sound, end: end - sounds[0].start + LEAD }));
}

/** Single words are said more slowly. */
export const paceOf = (text) => (/\s/.test(text) ? 0.85 : 0.76);

/**
 * The volume of the synthesiser's voice, in decibels. Tones below 400 Hz don't count, because with some
 * sounds they are louder than the voice itself.
 */
function volumeOf(voice) {
  let [low, sum] = [0, 0];
  for (let at = 0; at < voice.length; at += 2) {
    const sample = voice.readInt16LE(at) / 32768;
    low += 0.1 * (sample - low);
    sum += (sample - low) ** 2;
  }
  return 10 * Math.log10((sum * 2) / voice.length);
}

/**
 * Speaks a text. Returns 16-bit samples of one channel.
 * @param pace 1 is the voice's own pace, which is too fast for beginners
 * @param depth below 1, the voice is a man's
 */
export function speak(text, pace = paceOf(text), depth = 1) {
  const { wave, sounds } = synthesise(text, pace / depth);
  const ends = [sounds[0].start - LEAD * depth, sounds.at(-1).end + REST * depth];
  const voice = wave.subarray(...ends.map((time) => Math.round(time * RATE) * 2));
  const raw = `-t raw -r ${RATE} -e signed -b 16 -c 1 -`;
  const deeper = depth < 1 ? `speed ${depth}` : '';
  // All voices get the same volume. A limiter holds back the sounds that are much louder than the rest.
  const effects = `gain ${-33 - volumeOf(voice)} ${deeper} highpass 120
    compand 0,0.01 -15,-15,0,-15 0 -90 0.002 gain 12 pad 0 ${REST}`;
  return execFileSync('sox', `-R ${raw} ${raw} ${effects}`.split(/\s+/), { input: voice });
}

/** The volume of the samples, from 0 to 1, measured `perSecond` times a second. */
export function loudness(samples, perSecond) {
  const length = Math.round(RATE / perSecond);
  const levels = Array.from({ length: Math.floor(samples.length / 2 / length) }, (_, moment) => {
    let sum = 0;
    for (let at = 0; at < length; at += 1)
      sum += samples.readInt16LE((moment * length + at) * 2) ** 2;
    return Math.sqrt(sum);
  });
  const loudest = Math.max(...levels);
  return levels.map((level) => level / loudest);
}

/** The mouth of a person in `CAST` who speaks at this volume (0 to 1). */
export const mouthAt = (level) => (level < 0.12 ? 'smile' : level < 0.5 ? 'talk' : 'laugh');

export const silence = (seconds) => Buffer.alloc(Math.round(seconds * RATE) * 2);
