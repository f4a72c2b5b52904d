/** @jest-environment node */
import type { LevelInfo, LevelListResponse } from '../../../../src/features/account/way-in/levels';
import type { StructStep } from '../../../../src/features/lessons/structure-lessons/step';
import type { LearnExercise } from '../../../../src/features/lessons/word-lessons/exercise';
import { handleFormatDataLearnFeed } from '../../../../src/utils/word-lesson-order';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openLearners, type Learners } from '../../../core/learners';
import { progressAt } from '../../../core/progress';
import { levels } from '../../../course/levels';
import { allPhrases } from './items';

const DAY = 24 * 60 * 60 * 1000;
const WORDS = 'type_learn=WORD&api_version=v3';
const PHRASES = 'type_learn=PHRASE';
const STRUCTURES = 'type_learn=STRUCTURE';

let learners: Learners;
let learner: Learner;
beforeEach(() => {
  jest.useFakeTimers();
  learners = openLearners();
  learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });
});
afterEach(() => jest.useRealTimers());

const send = async (route: string, body = {}, isGuest = false) => {
  const [method, path] = route.split(' ');
  const address = `/kivo/api/v1${isGuest ? '/kivo-open' : ''}/learnfeed/level${path}`;
  return (await ask(learners, `${method} ${address}`, isGuest ? undefined : 'lan', body)).body;
};
const get = async <Data>(path: string) => (await send(`GET ${path}`)).data as Data;

interface Lesson<Exercise> {
  turn_play: number;
  data_detail: Exercise[][];
}
const lesson = <Exercise = LearnExercise[]>(level: number, kind: string) =>
  get<Lesson<Exercise>>(`/learn-or-practice?level_id=${level}&${kind}`);
const summary = (query: string) =>
  get<{ word_data: { word: string }; interval: number | null }[]>(
    `/learn-or-practice-level-summary?${query}`,
  );

// The app sends mission 1 if it doesn't know the mission, as in a lesson that was opened by a push
// notification.
const learn = (word_id?: unknown) =>
  send('POST /save-learning-deepl', { word_id, level_mission_user_id: 1 });
const practise = (word_id: unknown, is_correct_answer = true, turn_play = 1) =>
  send('PUT /save-practice-deepl', { word_id, is_correct_answer, turn_play });
const mark = (word_id: unknown, practice_status: string) =>
  send('PUT /change-practice-deepl-status', { word_id, practice_status });

const road = async (level: number) =>
  (await get<LevelInfo>(`/${level}`)).mission?.map(({ current_quantity }) => current_quantity);
const dueCount = async () => (await get<LevelListResponse>('')).number_practice_word_and_phrase;

/** The words of a lesson, each with the number of its exercises. */
const outline = ({ data_detail }: Lesson<LearnExercise[]>) =>
  data_detail.map((word) => `${word[0]?.[0]?.data?.word} ${word.length}`);

const [HELLO, NAME, FRIEND] = [10101, 10102, 10103];

/** Sends what the steps of a whole lesson would send, with a wrong answer to every practice. */
async function play(level: number, kind: string) {
  const { data_detail } = await lesson<LearnExercise | LearnExercise[]>(level, kind);
  for (const { type, data } of data_detail.flat(2)) {
    if (/^LEARN_(SPEAKING|CHOOSE_MULTIPLE)/.test(type)) await learn(data?.word_id);
    const isSaved = kind === WORDS ? type.startsWith('PRACTICE') : type === 'PRACTICE_PHRASE';
    if (isSaved) await practise(data?.word_id, false);
  }
}

it('completes the missions of words, phrases and new structures with one lesson of each kind', async () => {
  for (const { id, words, phrases, structures, missions } of levels) {
    if (words) await play(id, WORDS);
    if (phrases) await play(id, PHRASES);
    if (structures) await play(id, STRUCTURES);
    expect(await road(id)).toEqual(
      missions.map(({ type, parts }) => (/^(hoc|on)_/.test(type) ? parts : 0)),
    );
  }
});

it('continues with what is left, and repeats the whole lesson when all is done', async () => {
  const first = await lesson(1, WORDS);
  expect(outline(first)).toEqual(['hello 5', 'name 6', 'friend 5', 'meet 6', 'goodbye 5']);

  // The request that saves "name" is lost, and the learner stops before practising "friend".
  for (const word of [HELLO, HELLO, FRIEND]) await learn(word);
  for (const word of [HELLO, HELLO]) await practise(word);
  expect(await road(1)).toEqual([2, 1]);
  const second = await lesson(1, WORDS);
  expect(outline(second)).toEqual(['name 6', 'friend 1', 'meet 6', 'goodbye 5']);
  expect(second.turn_play).toBe(first.turn_play + 1);

  await play(1, WORDS);
  expect((await lesson(1, WORDS)).data_detail).toEqual(first.data_detail);
  await play(1, WORDS);
  expect(await road(1)).toEqual([5, 5]);
});

it('sends no exercise that the app would leave out of a lesson with words', async () => {
  const { data_detail } = await lesson(1, WORDS);
  expect(handleFormatDataLearnFeed(data_detail).flat(2)).toHaveLength(data_detail.flat().length);
});

it('counts a skipped word as learned, and reviews it only if the learner asks for it', async () => {
  await mark(HELLO, 'MEMORIZED');
  expect(await road(1)).toEqual([1, 1]);
  jest.advanceTimersByTime(100 * DAY);
  expect(await dueCount()).toBe(0);

  await mark(HELLO, 'NEW_LEARN');
  expect(await dueCount()).toBe(1);
  expect(await road(1)).toEqual([1, 1]);
});

it('lists the words of a lesson with the days until their next review', async () => {
  await practise(HELLO);
  await practise(HELLO);
  await practise(NAME, false);
  await mark(FRIEND, 'MEMORIZED');
  await practise(FRIEND);
  const words = await summary(
    'level_id=1&type_learn=WORD&turn_play=1&consecutive_correct_answers=4&leaderboard_activity_learn_type=HOC_LAI',
  );
  expect(words.map(({ interval }) => interval)).toEqual([2, 1, -1, null, null]);
  expect(words[0]?.word_data).toEqual({
    word: 'hello',
    meaning_vi: 'xin chào',
    audio: 'http://server/media/voices/hello.mp3',
  });
  expect(learner.lastRun).toEqual({ turn: 1, longestRun: 4, isRelearn: true });

  expect(await summary(`level_id=2&${STRUCTURES}`)).toEqual([
    { word_vi: 'Giới thiệu một người', word_highlight: '_(g)This is_ + _(b)N_' },
    expect.anything(),
  ]);
});

it('makes the reviews of a word harder and less frequent each time the learner knows it', async () => {
  const review = () => get<Lesson<LearnExercise[]>>('/practice');
  jest.setSystemTime(new Date('2026-03-04T20:00'));
  await learn(HELLO);
  const rounds = [];
  for (const isRight of [true, true, true, false, true]) {
    expect(await dueCount()).toBe(1);
    const { data_detail, turn_play } = await review();
    await practise(HELLO, isRight, turn_play);
    const days = (await summary(`type_learn=WORD&turn_play=${turn_play}`))[0]?.interval ?? 0;
    rounds.push(`${data_detail.flat(2).map(({ type }) => type)} ${days}`);
    jest.advanceTimersByTime((days - 1) * DAY);
    expect((await review()).data_detail).toEqual([]);
    // The learner comes an hour earlier than last time.
    jest.advanceTimersByTime(DAY - DAY / 24);
  }
  expect(rounds).toEqual([
    'PRACTICE_WORD 2',
    'PRACTICE_WORD_LEVEL_2 4',
    'PRACTICE_WORD_LEVEL_3 7',
    'PRACTICE_WORD_LEVEL_4 1',
    'PRACTICE_WORD 2',
  ]);
});

it('lets a guest take all three kinds of lesson, but only on the free levels', async () => {
  const free = levels.slice(0, 2).flatMap(({ missions }) => missions.map(({ type }) => type));
  const untilOther = free.slice(
    0,
    free.findIndex((type) => !/^(hoc|on)_/.test(type)),
  );
  expect(untilOther).toEqual(expect.arrayContaining(['hoc_tu', 'hoc_cum', 'hoc_cau_truc']));

  const status = async (route: string, body = {}) => (await send(route, body, true)).status;
  learners.guestOn('phone').progress = progressAt({ level: 3 });
  expect(await status(`GET /learn-or-practice?level_id=2&${STRUCTURES}`)).toBe(200);
  expect(await status(`GET /learn-or-practice?level_id=1&${STRUCTURES}`)).toBe(100);
  expect(await status(`GET /learn-or-practice?level_id=3&${WORDS}`)).toBe(401);
  expect(await status('POST /save-learning-deepl', { word_id: 30101 })).toBe(401);
});

it('uses every kind of step in a lesson of structures', async () => {
  const { data_detail } = await lesson<StructStep>(2, STRUCTURES);
  expect(new Set(data_detail.flat().map(({ type }) => type)).size).toBe(6);
});

it('reviews first what has waited longest, phrases too, and last what was learned just now', async () => {
  await play(2, PHRASES);
  jest.advanceTimersByTime(DAY);
  await play(1, WORDS);
  jest.advanceTimersByTime(3 * DAY);
  await learn(allPhrases.at(-1)?.id);
  const { data_detail } = await get<Lesson<LearnExercise[]>>('/practice');
  expect(data_detail.flat(2).map(({ learn_type }) => learn_type)).toEqual([
    ...Array(3).fill('PHRASE'),
    ...Array(5).fill('WORD'),
    'PHRASE',
  ]);
});

it('moves a structure on in the book once it has been reviewed', async () => {
  const counts = async () => {
    const { body } = await ask(learners, 'GET /kivo/api/v1/personal/structure_statistic', 'lan');
    return Object.values(body.data as object).map((sections) => sections.length);
  };
  for (const _ of ['first', 'repeated']) await play(2, STRUCTURES);
  expect(await counts()).toEqual([1, 0, 0, 0]);
  jest.advanceTimersByTime(DAY);
  await play(2, STRUCTURES);
  expect(await counts()).toEqual([0, 1, 0, 0]);
});

it('does not count a word as remembered because its lesson is repeated on the same day', async () => {
  for (const turn of [1, 2, 3, 4]) await practise(HELLO, true, turn);
  const [hello] = await summary(`level_id=1&type_learn=WORD&turn_play=4`);
  expect(hello?.interval).toBe(2);
});
