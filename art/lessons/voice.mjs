// The course's voice: Festival's HTS voice "slt", tidied with SoX.
import { execFileSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

export const RATE = 24000;

/** Seconds of silence before what is said. */
export const LEAD = 0.06;

/** Where the voice would guess wrong, it reads another spelling. */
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
  // The learner's own name goes here.
  [/ ___/g, ''],
];

/** `more` is told to the synthesiser before it speaks. */
function synthesise(text, pace, more = '') {
  const spelt = SPELLINGS.reduce((result, [word, sound]) => result.replace(word, sound), text);
  const settings = `(begin (voice_cmu_us_slt_arctic_hts)
    (set! hts_engine_params (append hts_engine_params '(("-r" ${pace})))) ${more})`;
  return execFileSync('text2wave', ['-eval', settings, '-otype', 'raw', '-F', `${RATE}`], {
    input: /[.!?]$/.test(spelt) ? spelt : `${spelt}.`,
  });
}

/** Each sound of what `speak` says at this pace, in the synthesiser's letters, and when it ends. */
export function soundTimes(text, pace) {
  const file = join(tmpdir(), `sounds-${process.pid}`);
  const hook = `(lambda (utt) (utt.save.segs utt "${file}") utt)`;
  synthesise(text, pace, `(set! after_synth_hooks (list ${hook}))`);
  const lines = readFileSync(file, 'utf8').trim().split('\n').slice(1);
  rmSync(file);
  const all = lines.map((line) => line.split(' ')).map(([end, , sound]) => ({ sound, end: +end }));
  // What is silent at the start has been cut to this.
  const cut = all[0].end - LEAD;
  return all
    .filter(({ sound }) => sound !== 'pau')
    .map(({ sound, end }) => ({ sound, end: end - cut }));
}

/** Single words are said more slowly. */
export const paceOf = (text) => (text.includes(' ') ? 0.85 : 0.76);

/**
 * 16-bit samples of one channel.
 * @param pace 1 is the voice's own, which is too fast for beginners
 * @param depth below 1 it is a man's
 */
export function speak(text, pace = paceOf(text), depth = 1) {
  const wave = synthesise(text, pace / depth);
  const raw = `-t raw -r ${RATE} -e signed -b 16 -c 1 -`;
  const trim = 'silence 1 0.01 0.1% reverse';
  const deeper = depth < 1 ? `speed ${depth} ` : '';
  const effects = `gain -6 ${deeper}highpass 80 ${trim} ${trim} gain -n -3 pad ${LEAD} 0.12`;
  return execFileSync('sox', `-R ${raw} ${raw} ${effects}`.split(' '), { input: wave });
}

/** How loud each of so many moments a second is, from 0 to 1. */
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

/** The mouth of somebody of the cast who speaks that loud. */
export const mouthAt = (level) => (level < 0.12 ? 'smile' : level < 0.5 ? 'talk' : 'laugh');

export const silence = (seconds) => Buffer.alloc(Math.round(seconds * RATE) * 2);
