/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { scoreOf, stressOf, wordsOf } from '../../../../src/features/films/videos/lookup/words';
import { lessonMedia } from '../../../course/lesson-media';
import { courseVoice } from '../../../speech/course-voice';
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

it.each(toDub.map(([first]) => first!))(
  "passes the course's voice for “$en”, and colours its words",
  async ({ en, who }) => {
    const [, folder, name] = /(.+)\/(.+)\.mp3/.exec(voices.line(en, who))!;
    const score = await realEar.score(await courseVoice(name!, folder), en);
    expect(score?.total_score).toBeGreaterThanOrEqual(0.75);
    expect(wordsOf(en).filter((word) => !scoreOf(word, score!.words))).toEqual([]);
  },
);

it('knows all words of the lines to dub but a name, and their sounds', () => {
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

it('shows a line to dub with all signs within it', () => {
  const signs = (text: string) => text.slice(0, -1).replace(/[^,.!?]/g, '');
  for (const { script_en = '', word_stress = [] } of films.flatMap(scriptsOf)) {
    const shown = wordsOf(script_en).map((word) => stressOf(word, word_stress) ?? word);
    expect([script_en, signs(shown.join(' '))]).toEqual([script_en, signs(script_en)]);
  }
});
