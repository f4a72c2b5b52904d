/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { PASS_SCORE } from '../../../../src/components/score/score-band';
import { scoreOf, stressOf, wordsOf } from '../../../../src/features/films/videos/lookup/words';
import { lessonMedia } from '../../../course/lesson-media';
import { courseVoice } from '../../../speech/course-voice';
import { SAMPLE_RATE } from '../../../speech/hearing';
import { realEar } from '../../../speech/real-ear';
import { lookUp } from '../../gym/dictionary/lookup';
import { everyFilm, films, scriptsOf } from './films';

const toDub = films.filter(({ dub }) => dub).map((film) => film.lines);
const voices = lessonMedia((path) => path);

it('has the files of all films', () => {
  const missing: string[] = [];
  everyFilm(
    lessonMedia((path) => {
      if (!existsSync(join(__dirname, '../../../course/media', path))) missing.push(path);
      return path;
    }),
  );
  expect(missing).toEqual([]);
});

/** Adds silence before and after a voice, as in a learner's recording. */
function asRecorded(voice: Int16Array) {
  const silence = SAMPLE_RATE / 2;
  const take = new Int16Array(voice.length + 2 * silence);
  take.set(voice, silence);
  return take;
}

it.each(toDub.flat())(
  "shows all words of “$en” in green when the course's voice says them",
  async ({ en, who }) => {
    const [, folder, name] = /(.+)\/(.+)\.mp3/.exec(voices.line(en, who))!;
    const score = await realEar.score(asRecorded(await courseVoice(name!, folder)), en);
    const isGreen = (word: string) => Number(scoreOf(word, score!.words)) >= PASS_SCORE;
    expect(wordsOf(en).filter(isGreen)).toEqual(wordsOf(en));
  },
);

it('knows the meaning and the sounds of all words to dub, except for the meaning of one name', () => {
  const lines = toDub.flat();
  const words = lines.flatMap(({ en }) => wordsOf(en));
  expect(words.filter((word) => !lookUp(word).length)).toEqual(['Nam.']);
  for (const { en, ipa, stress = [] } of lines) {
    expect(ipa?.split(' ')).toHaveLength(wordsOf(en).length);
    expect(stress.filter((each) => !wordsOf(en).some((word) => stressOf(word, [each])))).toEqual(
      [],
    );
  }
});

it('keeps the punctuation inside a line whose stressed words are shown in capitals', () => {
  const signs = (text: string) => text.slice(0, -1).replace(/[^,.!?]/g, '');
  for (const { script_en = '', word_stress = [] } of films.flatMap(scriptsOf)) {
    const shown = wordsOf(script_en).map((word) => stressOf(word, word_stress) ?? word);
    expect([script_en, signs(shown.join(' '))]).toEqual([script_en, signs(script_en)]);
  }
});
