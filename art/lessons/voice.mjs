// The course's voice: Festival's HTS voice "slt", tidied with SoX.
import { execFileSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const { plainText } = createRequire(import.meta.url)('../../src/utils/texts.ts');

export const RATE = 24000;

/** The silence before the speech, in seconds. */
const LEAD = 0.06;

/** Other spellings for words that the voice would mispronounce. */
const SPELLINGS = [
  [/\bread\b/gi, 'reed'],
  [/\blive\b/gi, 'liv'],
  [/\bclose\b/gi, 'cloze'],
  [/\bLan\b/g, 'Lon'],
  [/\bNam\b/g, 'Nom'],
  [/\bHue\b/g, 'Hway'],
  [/\bThanh\b/gi, 'Tahn'],
  [/\bMinh An\b/g, 'Ming Ahn'],
  [/\blatte\b/g, 'lah-tay'],
  [/\bpho\b/g, 'fuh'],
  [/\bWi-Fi\b/g, 'why fye'],
  [/\bAw\b/g, 'Awe'],
  [/\bschool\b/gi, 'skool'],
  [/\bemail\b/gi, 'e-mail'],
  [/\bmaths\b/gi, 'matths'],
  [/^use$/i, 'yooz'],
  [/^a$/i, 'uh'],
  // The gap for the learner's own name isn't spoken.
  [/ ___/g, ''],
];

/** Returns the synthesiser's raw samples. `more` is a command that it runs before it speaks. */
function synthesise(text, pace, more = '') {
  const spelt = SPELLINGS.reduce(
    (result, [word, sound]) => result.replace(word, sound),
    plainText(text),
  );
  const settings = `(begin (voice_cmu_us_slt_arctic_hts)
    (set! hts_engine_params (append hts_engine_params '(("-r" ${pace})))) ${more})`;
  return execFileSync('text2wave', ['-eval', settings, '-otype', 'raw', '-F', `${RATE}`], {
    input: /[.!?]$/.test(spelt) ? spelt : `${spelt}.`,
  });
}

/**
 * The sounds that `speak` makes for a text at this pace. Each has the synthesiser's name for it, and the
 * time when it ends, in seconds.
 */
export function soundTimes(text, pace) {
  const file = join(tmpdir(), `sounds-${process.pid}`);
  const hook = `(lambda (utt) (utt.save.segs utt "${file}") utt)`;
  synthesise(text, pace, `(set! after_synth_hooks (list ${hook}))`);
  const lines = readFileSync(file, 'utf8').trim().split('\n').slice(1);
  rmSync(file);
  const all = lines.map((line) => line.split(' ')).map(([end, , sound]) => ({ sound, end: +end }));
  // `speak` shortens the silence at the start to `LEAD`, so all times move by the difference.
  const cut = all[0].end - LEAD;
  return all
    .filter(({ sound }) => sound !== 'pau')
    .map(({ sound, end }) => ({ sound, end: end - cut }));
}

/** Single words are said more slowly. */
export const paceOf = (text) => (/\s/.test(text) ? 0.85 : 0.76);

/**
 * Speaks a text. Returns 16-bit samples of one channel.
 * @param pace 1 is the voice's own pace, which is too fast for beginners
 * @param depth below 1, the voice is a man's
 */
export function speak(text, pace = paceOf(text), depth = 1) {
  const wave = synthesise(text, pace / depth);
  const raw = `-t raw -r ${RATE} -e signed -b 16 -c 1 -`;
  const trim = 'silence 1 0.01 0.1% reverse';
  const deeper = depth < 1 ? `speed ${depth} ` : '';
  const effects = `gain -6 ${deeper}highpass 80 ${trim} ${trim} gain -n -3 pad ${LEAD} 0.12`;
  return execFileSync('sox', `-R ${raw} ${raw} ${effects}`.split(' '), { input: wave });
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
