/** @jest-environment node */
import { newerSoundLesson, soundLessons, soundWords } from '../features/sounds/sound-lessons/words';
import { courseVoice } from './course-voice';
import type { Ear } from './ear';
import { guessingEar } from './guess';
import { realEar } from './real-ear';
import { soundGuide } from './sound-guide';

const pairs = [...soundLessons.flatMap((lesson) => lesson.pairs), newerSoundLesson.pair];
const words = Object.entries(soundWords);

async function check(word: string, voice = word, ear: Ear = realEar) {
  const { letters } = (await ear.score(await courseVoice(voice), word))!.words[0]!;
  const signs = letters.map(({ letter, phones }) => [letter, ...phones.map((p) => p.phone_ipa)]);
  // The app looks only at the letters whose first sound is the one that the word practises.
  const { sound } = soundWords[word]!;
  const [target] = letters.find(({ phones }) => phones[0]?.phone_ipa === sound)!.phones;
  return { signs, score: target!.score };
}

it("passes every word that the course's own voice says", async () => {
  const failed = [];
  for (const [word, { letters }] of words) {
    const { signs, score } = await check(word);
    expect(signs).toEqual(letters);
    if (score < 0.75) failed.push(word);
  }
  expect(failed).toEqual([]);
}, 90_000);

it('tells the words of a pair apart, but never gives the wrong one less than 0.3', async () => {
  const mixedUp = [];
  for (const [one, other] of pairs as [string, string][]) {
    for (const [word, voice] of [[one, other] as const, [other, one] as const]) {
      const { score } = await check(word, voice);
      expect(score).toBeGreaterThanOrEqual(0.3);
      if (score >= 0.75) mixedUp.push(`${voice} for ${word}`);
    }
  }
  expect(mixedUp).toEqual([]);
}, 90_000);

it.each([
  ['sheep', 'table'],
  ['mother', 'goodbye'],
  ['birthday', 'football'],
])('gives "%s" a low score when the voice says "%s"', async (word, voice) => {
  expect((await check(word, voice)).score).toBeLessThan(0.45);
});

it('splits words into letters and sounds as the course teaches them, even without speech recognition', async () => {
  const tips = new Set(soundGuide.map(({ ipa }) => ipa));
  for (const [word, { letters }] of words) {
    expect((await check(word, 'hello', guessingEar)).signs).toEqual(letters);
    expect(letters.filter(([, ...signs]) => !tips.has(signs.join('')))).toEqual([]);
  }
});
