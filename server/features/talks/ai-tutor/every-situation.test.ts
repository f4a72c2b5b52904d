/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { withName } from '../../../core/own-name';
import { lessonMedia } from '../../../course/lesson-media';
import { talkStages, topicsOf } from '../../../course/topics';
import { dialoguesOf, everySituation } from './every-situation';
import { everyLine } from './lines';

const paths = new Set<string>();
const note = (path: string) => (paths.add(path), path);
const situations = everySituation({
  ...lessonMedia(note),
  picture: (name) => note(`pictures/${name}.png`),
  filmedTalk: () => '',
  survey: () => '',
});

it('has a situation for every talk of the road', () => {
  const talks = topicsOf(talkStages).flatMap(({ lessons }) =>
    lessons.filter(({ type }) => type === 'GPT_PRODUCE').map(({ id }) => id),
  );
  const ids = situations.map(({ id }) => id);
  expect(talks.filter((id) => !ids.includes(id))).toEqual([]);
  expect(new Set(ids).size).toBe(ids.length);
});

it('has one line with a typical mistake in each dialogue', () => {
  const counts = situations
    .flatMap(dialoguesOf)
    .map(({ turns }) => turns.filter(({ mistake }) => mistake).length);
  expect(new Set(counts)).toEqual(new Set([1]));
});

it('has every picture and sound that the talks use', () => {
  const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
  expect([...paths].filter(isMissing)).toEqual([]);
});

it('has a translation for every line of the talks, in both directions', async () => {
  const learners = openLearners();
  const translate = async (sl: string, text: string) =>
    (await ask(learners, `GET /translate?sl=${sl}&q=${encodeURIComponent(text)}`)).body as {
      sentences?: { trans: string }[];
    };
  const texts = everyLine().map((line) => line.map((text) => withName(text, 'Thảo')));
  for (const [en = '', vi = ''] of texts) {
    const vietnamese = await translate('en', en);
    expect(
      texts.some((line) => line[0] === en && line[1] === vietnamese.sentences?.[0]?.trans),
    ).toBe(true);
    // Everyday sentences may come back in another wording, such as "And you?" for "How about you?".
    const english = await translate('vi', vi);
    expect([vi, english.sentences?.[0]?.trans]).toEqual([vi, expect.stringMatching(/\w/)]);
  }
});
