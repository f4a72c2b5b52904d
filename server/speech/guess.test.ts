/** @jest-environment node */
import { toWav } from '../../src/media/microphone/wav';
import { guessingEar, guessVietnamese } from './guess';
import { hear, SAMPLE_RATE, samplesOf } from './hearing';

/** A recording of two seconds, with a voice in its middle for `spoken` seconds. */
function record(spoken: number, loudness = 8000, clicks: number[] = []) {
  const samples = new Int16Array(2 * SAMPLE_RATE);
  for (const at of clicks) samples.fill(6000, at * SAMPLE_RATE, (at + 0.03) * SAMPLE_RATE);
  const from = Math.round(SAMPLE_RATE * (1 - spoken / 2));
  for (let at = 0; at < spoken * SAMPLE_RATE; at++) {
    samples[from + at] = loudness * Math.sin(at / 5);
  }
  return samplesOf(Buffer.from(toWav([samples], SAMPLE_RATE)));
}

const totalOf = async (take: Int16Array, text: string) =>
  (await guessingEar.score(take, text))?.total_score;

it.each([
  ['silence', record(0)],
  ['a noisy room', record(2, 200)],
  ['a click', record(0.05)],
])('hears nobody in %s', async (_, take) => {
  expect(await totalOf(take, 'hello')).toBeUndefined();
  expect(await guessingEar.recognise(take, ['Hello.'])).toBeUndefined();
});

it('scores by how well the length of the speech fits the text', async () => {
  const take = record(1.2);
  expect(hear(take)?.seconds).toBeCloseTo(1.2, 1);
  const scores = await Promise.all(
    ['Hi', 'Nice to meet you', 'I would like to have a large cup of coffee, please'].map((text) =>
      totalOf(take, text),
    ),
  );
  expect(scores[1]).toBeGreaterThan(0.75);
  expect(scores[0]).toBeLessThan(0.5);
  expect(scores[2]).toBeLessThan(0.5);
});

it.each([
  ['meet', 0.14, []],
  ['eye', 0.8, []],
  ['delicious', 0.36, []],
  ['hello', 0.5, [0.02, 1.95]],
])('passes "%s", said in %f s with clicks at %j', async (text, seconds, clicks) => {
  expect(await totalOf(record(seconds, undefined, clicks), text)).toBeGreaterThanOrEqual(0.75);
});

it('judges every letter of the text, and says which sound it stands for', async () => {
  const { words } = (await guessingEar.score(record(1), "Don't shout!"))!;
  expect(words.map(({ letters }) => letters.map(({ letter }) => letter))).toEqual([
    ['D', 'o', "n'", 't'],
    ['sh', 'ou', 't'],
  ]);
  expect(words[1]?.letters[0]?.phones).toMatchObject([
    { phone_ipa: 'ʃ', score: expect.any(Number) },
  ]);
});

it.each([
  [0.12, 'Would'],
  [0.5, 'Would you like'],
  [1.2, 'Would you like some tea?'],
])('takes %f s of speech for the words "%s" of the expected sentence', async (seconds, text) => {
  const sentence = 'Would you like some tea?';
  expect(await guessingEar.recognise(record(seconds), [sentence], sentence)).toEqual({
    sentence,
    text,
  });
});

it('guesses more words the longer somebody speaks', () => {
  expect(guessVietnamese(record(1.9)).length).toBeGreaterThan(guessVietnamese(record(0.4)).length);
});
