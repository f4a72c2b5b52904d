/*
 * Builds one WAV upload from a course voice and posts it to a newly started server, one take after
 * another. The first time is reported apart from the median of the others, and a reply that
 * doesn't decrypt to a success ends the measurement with an error.
 */
import { load, median, startServer } from './measuring.mjs';

const TAKES = 7;
const SECONDS = 3;
const TEXT = "Sorry, I can't talk. I am busy.";

/**
 * Measures how long the local server's speech recognition needs for a take, from the upload to the reply.
 * This should stay under 1000 ms.
 */
export async function measure() {
  const { courseVoice } = load('./server/speech/course-voice.ts');
  const { SAMPLE_RATE } = load('./server/speech/hearing.ts');
  const { toWav } = load('./src/media/microphone/wav.ts');
  const { decrypt } = load('./src/utils/decrypt.ts');
  const defaults = load('./src/constants/setting-defaults.json');

  const samples = new Int16Array(SECONDS * SAMPLE_RATE);
  // A longer voice is cut, because `set` throws if its source doesn't fit. After a shorter one,
  // the zeros remain as silence.
  samples.set((await courseVoice('sorry-i-cant-talk-i-am-busy')).subarray(0, samples.length));
  const body = new FormData();
  body.append('text-refs', TEXT);
  body.append('audio-file', new Blob([toWav([samples], SAMPLE_RATE)]), 'take.wav');

  const address = await startServer();
  await fetch(`${address}/test/bench/ear`, { method: 'POST' });
  const times = [];
  // Runs 8 times for 7 takes, because the first is split off below.
  for (let take = 0; take <= TAKES; take++) {
    const start = performance.now();
    const reply = await fetch(`${address}/kivo-open/speech?app_device_id=bench`, {
      method: 'POST',
      body,
    });
    const { data } = await reply.json();
    // Taken before decrypting, so that the check below doesn't count.
    times.push(performance.now() - start);
    const key = process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE;
    if (!decrypt(key, data).success) throw new Error('The take was not scored.');
  }
  const [first, ...later] = times;
  return {
    [`A take of ${SECONDS} s scored, ms`]: median(later),
    'The same while the ear still starts, ms': first,
  };
}
