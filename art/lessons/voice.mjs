// The course's voice: Festival's HTS voice "slt", tidied with SoX.
import { execFileSync } from 'node:child_process';

export const RATE = 24000;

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
  [/^a$/i, 'uh'],
];

/**
 * 16-bit samples of one channel.
 * @param pace 1 is the voice's own, which is too fast for beginners
 * @param depth below 1 it is a man's
 */
export function speak(text, pace = text.includes(' ') ? 0.85 : 0.76, depth = 1) {
  const spelt = SPELLINGS.reduce((result, [word, sound]) => result.replace(word, sound), text);
  const settings = `(begin (voice_cmu_us_slt_arctic_hts)
    (set! hts_engine_params (append hts_engine_params '(("-r" ${pace / depth})))))`;
  const wave = execFileSync('text2wave', ['-eval', settings, '-otype', 'raw', '-F', `${RATE}`], {
    input: /[.!?]$/.test(spelt) ? spelt : `${spelt}.`,
  });
  const raw = `-t raw -r ${RATE} -e signed -b 16 -c 1 -`;
  const trim = 'silence 1 0.01 0.1% reverse';
  const deeper = depth < 1 ? `speed ${depth} ` : '';
  const effects = `gain -6 ${deeper}highpass 80 ${trim} ${trim} gain -n -3 pad 0.06 0.12`;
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

export const silence = (seconds) => Buffer.alloc(Math.round(seconds * RATE) * 2);
