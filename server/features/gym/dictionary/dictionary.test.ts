/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import defaults from '../../../../src/constants/setting-defaults.json';
import type { DictionarySearchResult } from '../../../../src/features/gym/dictionary/records';
import type { DictionaryWord } from '../../../../src/features/gym/word-card/records';
import { decrypt } from '../../../../src/utils/decrypt';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { lessonMedia } from '../../../course/lesson-media';
import { minhAn } from '../../../demo/minh-an';
import { courseVoice } from '../../../speech/course-voice';
import { guessingEar } from '../../../speech/guess';
import { realEar } from '../../../speech/real-ear';
import { wordsOf } from '../../../speech/spelling';
import { entries } from './entries';
import { everyAnswer } from './every-answer';

const media = join(__dirname, '../../../course/media');

let learners: Learners;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [minhAn] });
});

async function look<Data>(path: string, token?: string) {
  const { body } = await ask(learners, `GET /learnext/api/v1/kivo-open/dictionary/${path}`, token);
  const data = typeof body.data === 'string' ? body.data : '';
  return { ...body, data: data && decrypt<Data>(defaults.KEY_XOR_ENCODE, data) } as {
    status: number;
    data: Data;
  };
}

const search = (word: string, page = 1, token?: string) =>
  look<Required<DictionarySearchResult>>(`search?word=${word}&page=${page}`, token);

it('lists all entries, 20 to a page, and puts those that begin with the search text first', async () => {
  const first = (await search('')).data;
  const rest = Array.from({ length: first.total_page - 1 }, (_, at) => search('', at + 2));
  const pages = [first, ...(await Promise.all(rest)).map(({ data }) => data)].map(
    ({ list_vocabulary }) => list_vocabulary.map(({ id }) => id),
  );
  expect(pages.slice(0, -1).every(({ length }) => length === 20)).toBe(true);
  expect(pages.flat().sort((a, b) => a - b)).toEqual(entries.map(({ id }) => id));

  const { list_vocabulary: found } = (await search('meet')).data;
  expect(found.slice(0, 2).map(({ word }) => word)).toEqual(['meet', 'meeting']);
  expect(found.at(-1)?.word).toMatch(/.meet/);
});

it('finds a word by its beginning, with its pronunciation', async () => {
  const [found] = (await search('beautif')).data.list_vocabulary;
  expect(found).toMatchObject({ word: 'beautiful', word_vi: 'đẹp' });
  expect((await look(`detail/${found!.id}`)).data).toMatchObject({
    pronunciation: '/ˈbjuːtɪfl/',
    audio: expect.stringMatching(/beautiful\.mp3$/),
  });
  expect((await search('went')).data.list_vocabulary).toEqual([]);
});

it.each([
  ['the real ear', realEar],
  ['the ear for journeys', guessingEar],
])('has a tip for every sound that %s can score', async (_, ear) => {
  const { guide_ipa } = (await look<Required<DictionaryWord>>('detail/1')).data;
  const tips = new Set(guide_ipa.map(({ ipa }) => ipa));
  const words = [...new Set(entries.flatMap(({ word }) => wordsOf(word)))];
  const take = await courseVoice('hello');
  const without = [];
  // In portions, because the ear scores no more than 120 words of a text.
  for (let at = 0; at < words.length; at += 100) {
    const scored = await ear.score(take, words.slice(at, at + 100).join(' '));
    for (const { word, letters } of scored!.words) {
      for (const { letter, phones } of letters) {
        const ipa = phones.map(({ phone_ipa }) => phone_ipa.toLowerCase()).join('');
        if (!tips.has(ipa)) without.push(`${word}: ${letter} /${ipa}/`);
      }
    }
  }
  expect(without).toEqual([]);
});

it('has the file of every clip and every voice', async () => {
  const paths = new Set<string>();
  everyAnswer(lessonMedia((path) => (paths.add(path), path)));
  const details = await Promise.all(
    entries.map(({ id }) => look<Required<DictionaryWord>>(`detail/${id}`, 'demo')),
  );
  const clips = details.flatMap(({ data }) => data.list_videos);
  const isThere = (path: string) => existsSync(join(media, path));
  expect([...paths].filter((path) => !isThere(path))).toEqual([]);
  expect(
    clips.filter(
      ({ youtube_id: id }) => !isThere(`clips/${id}.mp4`) && !isThere(`films/${id}.mp4`),
    ),
  ).toEqual([]);
  expect(details.some(({ data }) => data.list_videos.length >= 3)).toBe(true);
});

it('shows clips from films for a word that is only said there', async () => {
  const { id } = entries.find(({ word }) => word === 'coffee')!;
  const { list_videos } = (await look<Required<DictionaryWord>>(`detail/${id}`)).data;
  expect(list_videos).toMatchObject([
    { youtube_id: 'tea-for-a-long-day', sentence: expect.stringContaining('usual <b>coffee</b>') },
    { youtube_id: 'tea-for-a-long-day', sentence: expect.stringContaining('drink <b>coffee</b>') },
    { youtube_id: 'at-the-coffee-shop', sentence: expect.stringContaining('a <b>coffee</b>') },
  ]);
  const [first, second] = list_videos.map(({ start, duration }) => ({
    from: Number(start),
    to: Number(start) + Number(duration),
  }));
  expect(second!.from).toBeGreaterThan(first!.to);
});

it('looks up a word from a sentence despite its punctuation or grammatical form, and returns nothing for an unknown word', async () => {
  const meaning = (word: string) =>
    ask(learners, `GET /learnext/api/v1/kivo-open/dictionary?word=${encodeURIComponent(word)}`);
  expect((await meaning('Saw,')).body).toMatchObject({
    status: 200,
    data: [
      { word: 'see', audio: 'http://server/media/voices/see.mp3' },
      { word: 'saw', pronunciation: '/sɔː/', info: [{ meaning: ['đã thấy (quá khứ của see)'] }] },
    ],
  });
  expect((await meaning('“Don’t')).body).toMatchObject({ data: [{ word: "don't" }] });
  expect((await meaning('Nam.')).body).toEqual({ status: 200 });
});

it('lets guests open five words a day, and then search only for those', async () => {
  for (const { id } of entries.slice(0, 5)) {
    expect((await search('rice')).status).toBe(200);
    await look(`detail/${id}`);
    await look(`detail/${id}`);
  }
  expect((await search('rice')).status).toBe(4299);
  expect((await search('')).status).toBe(200);
  expect((await search(entries[0]!.word)).status).toBe(200);
  learners.guestOn('phone').lookedUp!.at(-1)!.day = '2024-01-01';
  expect((await search('rice')).status).toBe(200);
});
