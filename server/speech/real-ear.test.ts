/** @jest-environment node */
import { basename } from 'node:path';

import defaults from '../../src/constants/setting-defaults.json';
import { toWav } from '../../src/media/microphone/wav';
import { decrypt } from '../../src/utils/decrypt';
import { today } from '../core/days';
import { answerCall } from '../core/dispatch';
import { openLearners } from '../core/learners';
import { firstSentences } from '../course/content/first-sentences';
import { voicePath } from '../course/media-for';
import { minhAn } from '../demo/minh-an';
import { allPhrases, allWords } from '../features/lessons/lesson-base/items';
import { courseVoice } from './course-voice';
import { expectToHear } from './expected';
import { guessingEar } from './guess';
import { SAMPLE_RATE } from './hearing';
import { realEar } from './real-ear';
import { spokenOn } from './spoken';

// Replaces only `keepRecording`, which would write each take to the disk and clear old recordings.
// The rest of the module stays real.
jest.mock('./recordings', () => ({
  ...jest.requireActual('./recordings'),
  keepRecording: () => 'http://server/take.wav',
}));

/**
 * `at` gets the number of the sample, not a time. `Int16Array.from` drops fractions and wraps
 * values beyond 16 bits, so a loudness has to stay below 32768.
 */
const sound = (seconds: number, at: (index: number) => number) =>
  Int16Array.from({ length: seconds * SAMPLE_RATE }, (_, index) => at(index));

/**
 * The remainder keeps the sign of the sine, so the values lie between -1 and 1. They come from a
 * formula instead of `Math.random`, so that each run hears the same noise and gets the same
 * scores. The table is filled once and then repeated, which keeps a whole minute of noise cheap.
 */
const hiss = Array.from({ length: 20_011 }, (_, at) => (Math.sin(at * 12.9898) * 43758.5453) % 1);
const noise = (index: number) => hiss[index % hiss.length]!;

/** Adds background noise to a voice, and a second of it before and after. */
const inRoom = (voice: Int16Array) =>
  sound(
    voice.length / SAMPLE_RATE + 2,
    (index) => (voice[index - SAMPLE_RATE] ?? 0) + 150 * noise(index),
  );

const take = async (name: string) => inRoom(await courseVoice(name));

it.each([
  ['hello', 'Hello!', 'goodbye'],
  ['goodbye', 'goodbye', 'hello'],
  ['rice', 'rice', 'room'],
  ['mother', 'mother', 'sister'],
  ['close-the-door', 'Close the door.', 'Nice to meet you.'],
  ['i-can-play-the-guitar', 'I can play the guitar.', 'eye'],
  ['ten-times-ten-is-one-hundred', '10 times 10 is 100.', 'I like to listen to music.'],
])('passes the voice "%s" for "%s", and fails it for "%s"', async (name, right, wrong) => {
  const samples = await take(name);
  // The two limits leave a gap, so that a small drift in the model can't turn a right text into a
  // wrong one. On the scale of `scoreOf`, 0.75 stands for a misfit of 7.4, and 0.6 for one of 7.9.
  expect((await realEar.score(samples, right))?.total_score).toBeGreaterThanOrEqual(0.75);
  // The wrong text needs a score too: `toBeLessThan` fails for undefined, so a take in which
  // nobody was heard doesn't count as a low score.
  expect((await realEar.score(samples, wrong))?.total_score).toBeLessThan(0.6);
});

describe('the words and phrases of the lessons', () => {
  const keyWords = Object.values(firstSentences).map(({ word }) => word[0]);
  // The set drops texts that occur twice. Otherwise a text could become its own neighbour in the
  // pairs below, and would rightly pass.
  const texts = [
    ...new Set([...[...allWords, ...allPhrases].map(({ text }) => text), ...keyWords]),
  ];

  // `voice` is the text that is spoken, not a file name as in `take`. A text without a recording
  // makes this throw instead of counting as failed.
  async function passes(voice: string, text: string) {
    const samples = await take(basename(voicePath(voice)!, '.mp3'));
    return (await realEar.score(samples, text))!.total_score >= 0.75;
  }

  it("pass when the course's own voice says them", async () => {
    const failed = [];
    // Collects the failures instead of stopping at the first, so that the report names each text
    // that needs attention.
    for (const text of texts) if (!(await passes(text, text))) failed.push(text);
    expect(failed).toEqual([]);
  }, 90_000);

  it('rarely pass when the voice says another text of similar length', async () => {
    // Sorts a copy, because `sort` changes its array. Each voice is then judged by the next text
    // in length, since a much shorter or longer one would be too easy to tell apart.
    const byLength = [...texts].sort((a, b) => a.length - b.length);
    const pairs = byLength.map((text, at) => [text, byLength[at + 1] ?? 'hello'] as const);
    const some = pairs.filter((_, at) => at % 4 === 0);
    const mixedUp = [];
    for (const [voice, text] of some) if (await passes(voice, text)) mixedUp.push([voice, text]);
    // Some neighbours may sound alike, so a few passes are allowed: of 80 pairs, at most 9.
    expect(mixedUp.length).toBeLessThan(some.length / 8);
  }, 90_000);
});

it('hears a quiet voice up to the soft end of the sentence', async () => {
  const voice = await courseVoice('close-the-door');
  // Uses the bare voice, because the noise that `take` adds would not become quieter with it.
  const quiet = voice.map((sample) => sample / 10);
  const score = await realEar.score(quiet, 'Close the door.');
  expect(score?.words.every((word) => word.score >= 0.75)).toBe(true);
});

it.each([
  ['close-the-door', 'Close the door.'],
  ['i-walk-to-school', 'I walk to school.'],
  ['winter-is-very-cold', 'Winter is very cold.'],
])('marks no letter of the voice "%s" as wrong', async (name, text) => {
  const { words } = (await realEar.score(await courseVoice(name), text))!;
  // The score of a letter group is the mean of its sounds. A group without sounds would show up
  // here as well, because its mean of 0 is raised to 0.05.
  const weak = words.flatMap(({ letters }) => letters).filter(({ score }) => score < 0.75);
  expect(weak).toEqual([]);
});

it.each([
  ['Nice to meet you.', 'naɪs tə miːt juː'],
  ["Close it! We're close to a lion.", 'kləʊz ɪt wɪr kləʊs tə ə laɪən'],
  ['I read it, and he read it too.', 'aɪ riːd ɪt ənd hiː red ɪt tuː'],
  ['Did you read it yesterday? I have read it.', 'dɪd juː riːd ɪt jestədeɪ aɪ hæv red ɪt'],
  ['Use it! It is of no use.', 'juːz ɪt ɪt ɪz əv nəʊ juːs'],
  ['They live for live music.', 'ðeɪ lɪv fə laɪv mjuːzɪk'],
  ['What a good job! I am next.', 'wɒt ə ɡʊd dʒɒb aɪ æm nekst'],
])('shows the sounds of "%s" as each word is read in that text', async (text, signs) => {
  // This take is of another sentence, so that its sounds fit none of the readings.
  const { words } = (await realEar.score(await take('ten-times-ten-is-one-hundred'), text))!;
  // The sounds of a word are joined without spaces, so each space in the expected signs is a
  // border between words. "Close", for example, ends in z as a verb, but in s before "to".
  const shown = words.map(({ phones }) => phones.map(({ phone_ipa }) => phone_ipa).join(''));
  expect(shown.join(' ')).toBe(signs);
});

describe("the speaker's own name", () => {
  const voice = () => take('my-name-is-lan');

  // "Đức Huy" checks a name of two words, and "My" one that also occurs elsewhere in the sentence.
  it.each(['Thảo', 'Đức Huy', 'My'])(
    'counts as right in "My name is %s.", although the voice says another name',
    async (name) => {
      const text = `My name is ${name}.`;
      const score = (await realEar.score(await voice(), text, name))!;
      expect(score.words.map(({ word }) => word).join(' ')).toBe(text.toLowerCase().slice(0, -1));
      expect(score.words.every((word) => word.score >= 0.75)).toBe(true);
      // The third argument is ignored by the real ear. The name comes fourth.
      const said = await realEar.recognise(await voice(), ["I'm tired.", text], undefined, name);
      expect(said?.text).toBe(text);
    },
  );

  // The name counts as right whatever is said, so the other words alone must pull the total down.
  it('does not make another sentence pass', async () => {
    const text = 'My name is Thảo.';
    const other = await take('these-are-very-cheap');
    expect((await realEar.score(other, text, 'Thảo'))?.total_score).toBeLessThan(0.6);
    expect(await realEar.recognise(other, [text], undefined, 'Thảo')).toBeUndefined();
  });
});

it('gives a low score only to the word that was not said', async () => {
  const score = await realEar.score(await take('i-eat-rice-every-day'), 'I eat soup every day.');
  const weak = score?.words.filter((word) => word.score < 0.5);
  // `toMatchObject` also compares the length of an array, so "soup" has to be the only weak word.
  expect(weak).toMatchObject([{ word: 'soup' }]);
  expect(score?.words.at(-1)?.score).toBeGreaterThan(0.75);
});

it('finds when a word was said, its sounds, and which letters stand for them', async () => {
  const [word] = (await realEar.score(await take('mother'), 'Mother'))!.words;
  // `take` puts a second of noise before the voice. With 0 digits, `toBeCloseTo` accepts any
  // difference below 0.5, so a start between 0.6 and 1.6 passes.
  expect(word!.start_time).toBeCloseTo(1.1, 0);
  expect(word!.end_time - word!.start_time).toBeCloseTo(0.4, 0);
  expect(word!.phones.map(({ phone }) => phone)).toEqual(['M', 'AH1', 'DH', 'ER0']);
  // The letters keep the capital of the text, although `word` itself is returned in lower case.
  expect(word!.letters.map(({ letter, phones }) => [letter, phones[0]?.phone_ipa])).toEqual([
    ['M', 'm'],
    ['o', 'ʌ'],
    ['th', 'ð'],
    ['er', 'ə'],
  ]);
});

// The second text holds signs with a meaning for the decoder: `<sil>` looks like a pause,
// `read(2)` like a second pronunciation, and `|` separates choices in a grammar. They must arrive
// as plain words or vanish.
it.each([
  ['names and numbers', 'Đức’s 2nd T-shirt, Nguyễn', ["đức's", '2nd', 't-shirt', 'nguyễn']],
  ['odd signs', '<sil> read(2) | 汉字; 👋', ['sil', 'read', '2', '汉字']],
  ['more words than the take has room for', 'umbrella '.repeat(30), Array(30).fill('umbrella')],
])('scores a text of %s', async (_, text, words) => {
  const score = await realEar.score(await take('hello'), text);
  expect(score?.words.map(({ word }) => word)).toEqual(words);
  expect(score?.total_score).toBeLessThan(0.75);
});

// The tone and the noise are loud, so loudness alone must not count as a voice. The texts are
// short, because those fit by chance most easily.
it.each([
  ['silence', sound(2, () => 0)],
  ['an empty take', sound(0, () => 0)],
  ['a tone', inRoom(sound(0.6, (index) => 8000 * Math.sin(index / 6)))],
  ['a minute of noise', sound(60, (index) => 8000 * noise(index))],
])('hears nobody in %s', async (_, samples) => {
  expect(await realEar.score(samples, 'eye')).toBeUndefined();
  expect(await realEar.recognise(samples, ['Yes.', 'No.'])).toBeUndefined();
});

it.each([
  ['close-the-door', { sentence: 'Close the door!', text: 'Close the door!' }],
  ['i-remember-you', { sentence: 'I remember you, Quibo Smith.', text: 'I remember you' }],
  ['here-comes-the-bus', undefined],
  ['umbrella', undefined],
])('hears which sentence the voice "%s" says, and how much of it', async (name, said) => {
  // The last sentence has no words, and must not disturb the search for the others.
  const sentences = ['Open the door.', 'Close the door!', 'I remember you, Quibo Smith.', '…'];
  expect(await realEar.recognise(await take(name), sentences)).toEqual(said);
});

describe('the speech routes', () => {
  // The tests below share these learners, so what one of them stores is still there for the next.
  const learners = openLearners(undefined, { demos: [minhAn] });

  async function post(path: string, file: Uint8Array, body = {}, ear = guessingEar) {
    const files = { 'audio-file': new File([Buffer.from(file)], 'take.wav') };
    const received = { method: 'POST', path, query: {}, headers: { authorization: 'demo' } };
    return (await answerCall({ ...received, body, files }, learners, ear)).body.data;
  }

  // `/speech` scrambles its reply, so it is read with the key from the app's own settings.
  const check = async (file: Uint8Array, text: string, ear = guessingEar) =>
    decrypt(
      defaults.KEY_XOR_ENCODE,
      (await post('/speech', file, { 'text-refs': text }, ear)) as string,
    );

  const wavOf = async (name: string) => toWav([await take(name)], SAMPLE_RATE);

  it('reply in the same shape, whichever ear listens', async () => {
    // Replaces each plain value by the name of its type, so `{"score":0.9}` becomes
    // `{"score":"number"}`. Keys, their order and the lengths of lists are still compared.
    const shapeOf = (reply: unknown) =>
      JSON.stringify(reply, (_, value) => (typeof value === 'object' ? value : typeof value));
    const file = await wavOf('hello');
    const real = await check(file, 'hello', realEar);
    expect(real).toMatchObject({ success: true, result: [{ word: 'hello' }] });
    expect(shapeOf(await check(file, 'hello'))).toBe(shapeOf(real));
  });

  it('give no score for a broken file, or a text without words', async () => {
    const file = await wavOf('hello');
    for (const reply of [
      await check(file.subarray(0, 0), 'hello', realEar),
      await check(file.subarray(0, 42), 'hello', realEar),
      await check(file, '?! …', realEar),
    ]) {
      expect(reply).toMatchObject({ success: false });
    }
  });

  it("listen for the sentences of the learner's step, or for everyday ones if it has none", async () => {
    const hear = async (name: string) =>
      post('/speech/api/v1/check/asr_en', await wavOf(name), {}, realEar);
    expect(await hear('thank-you')).toMatchObject({ audio_script: 'Thank you.' });
    expect(await hear('these-are-very-cheap')).toMatchObject({ audio_script: '' });
    // Has to come after the two calls above, which need a learner without expected sentences.
    expectToHear(learners.byToken('demo')!, ['These are very cheap.']);
    expect(await hear('these-are-very-cheap')).toMatchObject({
      audio_script: 'These are very cheap.',
    });
  });

  it('keep the scores that the app reports', async () => {
    const response_speech = JSON.stringify({ total_score: 0.8 });
    await post('/kivo/api/v1/pronounce', new Uint8Array(), { response_speech });
    const { takes } = spokenOn(learners.byToken('demo')!, today());
    // The count is 1 although other tests posted takes for the same learner, because `/speech`
    // only scores a take, and `keepScore` is what counts it.
    expect(takes).toEqual({ count: 1, total: 0.8 });
  });
});
