/** @jest-environment node */
import type {
  ProfileStatistic,
  StatisticItem,
} from '../../../../src/features/account/accounts/store/statistic';
import type { RoadReply } from '../../../../src/features/course/learn-feed/requests';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openLearners, type Learners } from '../../../core/learners';
import { isMissionDone, progressAt } from '../../../core/progress';
import { levels } from '../../../course/levels';
import { minhAn } from '../../../demo/minh-an';
import { MEMORY_GROUPS } from '../../lessons/lesson-base/memory';

const DAY = 24 * 60 * 60 * 1000;
const [HELLO, NAME, FRIEND, MEET, GOODBYE] = [10101, 10102, 10103, 10104, 10105];

let learners: Learners;
let learner: Learner;
beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T12:00') });
  learners = openLearners(undefined, { demos: [minhAn] });
  learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });
});
afterEach(() => jest.useRealTimers());

const send = async <Data>(route: string, body = {}, token = 'lan') =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/'), token, body)).body.data as Data;

const statistic = (token?: string) => send<ProfileStatistic>('GET personal/statistic', {}, token);

const countsIn = ({ statistics = [] }: ProfileStatistic, kind: StatisticItem['type']) =>
  statistics.find(({ type }) => type === kind)?.data;

type Book = Record<string, { title: string; data: { word?: string }[] }[]>;

const bookOf = (kind: 'word' | 'structure', token?: string) =>
  send<Book>(`GET personal/${kind}_statistic`, {}, token);

/** The words in each group of the learner's book. */
const words = async () =>
  Object.values(await bookOf('word')).map((sections) =>
    sections.flatMap(({ data }) => data.map(({ word }) => word)),
  );

const mark = (word_id: number, practice_status: string) =>
  send('PUT learnfeed/level/change-practice-deepl-status', { word_id, practice_status });

async function practise(word_id: number, times: number) {
  await send('POST learnfeed/level/save-learning-deepl', { word_id });
  for (let turn_play = 1; turn_play <= times; turn_play += 1) {
    const answer = { word_id, is_correct_answer: true, turn_play };
    await send('PUT learnfeed/level/save-practice-deepl', answer);
    jest.setSystemTime(Date.now() + 30 * DAY);
  }
}

it("counts as many items in the profile's charts as the learner's books contain", async () => {
  for (const kind of ['word', 'structure'] as const) {
    const book = await bookOf(kind, 'demo');
    const type = kind === 'word' ? 'vocab' : 'structure';
    expect(Object.keys(book)).toEqual(MEMORY_GROUPS.map((group) => `${group}_${type}`));

    const sizes = Object.entries(book).map(([group, sections]) => [
      group,
      sections.flatMap(({ data }) => data).length,
    ]);
    expect(Object.fromEntries(sizes)).toEqual(countsIn(await statistic('demo'), type));
    if (kind === 'word') expect(sizes.every(([, size]) => size)).toBe(true);
  }
});

it('moves a word through the groups as it is remembered, and back to the first one when it is learned again', async () => {
  await practise(HELLO, 0);
  await practise(NAME, 1);
  await practise(FRIEND, 3);
  await practise(MEET, 4);
  await mark(GOODBYE, 'MEMORIZED');
  expect(await words()).toEqual([['hello'], ['name'], ['friend'], ['meet', 'goodbye']]);

  await mark(MEET, 'NEW_LEARN');
  await mark(FRIEND, 'NEW_LEARN');
  expect(await words()).toEqual([['hello', 'meet'], ['name'], ['friend'], ['goodbye']]);

  await send('PUT learnfeed/level/reset-deepl-status');
  expect(await words()).toEqual([['hello', 'meet', 'goodbye'], ['name'], ['friend'], []]);
});

it('counts all lessons as done at the end of the communication road, which also announces topics', async () => {
  Object.assign(learner, { road: 'GIAO_TIEP', progress: progressAt({ topic: Infinity }) });
  const { level_progress } = await statistic();
  expect(level_progress?.progress).toBe(100);

  const { branches } = await send<RoadReply>('GET learnfeed/branches');
  const road = branches?.find(({ branch_type }) => branch_type === 'GIAO_TIEP');
  expect(road?.completed_level).toBe(road?.total_level);
});

it('sends empty statistics for a new learner', async () => {
  const { statistics, user_daily_summary, is_show_test_level_entry, ...rest } = await statistic();
  expect(statistics).toEqual([
    { type: 'ipa', data: { average_score: 0, good_ipa: [], bad_ipa: [] } },
    {
      type: 'vocab',
      data: { new_vocab: 0, practice_vocab: 0, close_memorize_vocab: 0, memorize_vocab: 0 },
    },
    {
      type: 'structure',
      data: {
        new_structure: 0,
        practice_structure: 0,
        close_memorize_structure: 0,
        memorize_structure: 0,
      },
    },
  ]);
  expect(is_show_test_level_entry).toBe(false);
  expect(user_daily_summary?.sentence).toBeNull();
  expect(JSON.stringify(rest)).not.toMatch(/NaN|undefined|Infinity/);
  expect(rest).toMatchObject({
    learn_feed_progress: { complete_level: 0, current_level: 0 },
    learn_ipa_data: { data: null, lesson_ipa_data: null },
    summary_speak_count_data: { quantity: '<b>0</b>' },
  });
});

describe('what a learner has said', () => {
  const address = (digit: number) =>
    `http://server/recordings/${String(digit).repeat(8)}-0000-4000-8000-000000000000.wav`;

  const report = (text_refs: string, total_score: number, file: number, sounds = {}) => {
    const phones = Object.entries(sounds).map(([phone_ipa, score]) => ({ phone_ipa, score }));
    const result = text_refs.split(' ').map((letter, index) => ({
      letters: index ? null : [{ letter, phones }],
    }));
    const take = { text_refs, total_score, result, audio_url: address(file) };
    return send('POST pronounce', { response_speech: JSON.stringify(take) });
  };

  it('is compared with the day before, and its best takes can be played again', async () => {
    await report('Thank you', 0.6, 1, { θ: 0.4, æ: 0.9 });
    await report('Thank you very much', 0.8, 2, { θ: 0.5, k: 0.8 });
    await report('Thanks', 0.98, 3);
    jest.advanceTimersByTime(DAY);
    await report('Good morning', 0.9, 4, { θ: 0.6 });
    await send('PUT retention/speak');

    const said = await statistic();
    expect(said.user_daily_summary).toMatchObject({
      pronunciation_point: { score: 90, change_direction: 'up', score_change: 11 },
      word_in_sentence: { word_count: 2, change_direction: 'down', score_change: 4 },
      sentence: {
        yesterday_sentence_text: 'Thank you very much',
        yesterday_sentence_audio: address(2),
        today_sentence_audio: address(4),
      },
    });
    expect(countsIn(said, 'ipa')).toMatchObject({
      bad_ipa: [{ ipa: 'θ', score: 50 }],
      good_ipa: [
        { ipa: 'æ', score: 90 },
        { ipa: 'k', score: 80 },
      ],
    });
    expect(said.learn_ipa_data).toMatchObject({
      data: [{ text: 'θ', score: 60, change_direction: 'up', score_change: 15 }, {}, {}],
      lesson_ipa_data: {
        description: 'Âm /θ/ như trong “three”',
        pronounce: { type_learn: 'HOC_PHAT_AM' },
        pair: { type_learn: 'CAP_TU' },
        practice: { type_learn: 'LUYEN_TAP' },
      },
    });
    expect(said.summary_speak_count_data?.quantity).toBe('<b>1</b>');
  });

  it('counts once, whether it was uploaded or scored live', async () => {
    const save = (result: object) =>
      send('POST communicate/save_learning_card_result', { lesson_detail_id: 1, result });
    await report('Thank you', 0.6, 1);
    await save({ total_score: 0.6, result: [], audio_url: address(1) });
    const live = { text: 'Good morning', total_score: 0.8, words: [] };
    await save({ result: live, audio_url: address(2) });
    expect(Object.values(learner.spokenDays!)).toMatchObject([{ takes: { count: 2, total: 1.4 } }]);
  });

  it.each([
    ['a talk, which reports only presses', () => send('PUT retention/speak')],
    ['a drill, which may report only scores', () => report('Thank you', 0.6, 1)],
  ])('counts after %s', async (_, speak) => {
    await speak();
    expect(await statistic()).toMatchObject({
      title: 'Hôm nay bạn đã mở lời!',
      user_daily_summary: { sub_title_day_summary: 'Hôm nay bạn đã luyện nói 1 lượt' },
    });
  });

  it('is ignored if the report contains no score', async () => {
    for (const response_speech of ['null', '{}', '{"total_score":null}', '{"status":429}']) {
      expect(
        await ask(learners, 'POST /kivo/api/v1/pronounce', 'lan', { response_speech }),
      ).toMatchObject({ httpStatus: 200 });
    }
    expect(learner.spokenDays).toBeUndefined();
  });
});

it('counts a search for the mission "Tra từ" only when that mission comes next', async () => {
  const lookUp = (word: string) =>
    ask(learners, `GET /learnext/api/v1/dictionary/search?word=${word}&page=1`, 'lan');
  const mission = levels[4]!.missions.find(({ type }) => type === 'tra_tu')!;
  const isDone = () => isMissionDone(learner, mission);

  learner.progress = progressAt({ level: 5 });
  await lookUp('hat');
  expect(isDone()).toBe(false);
  Object.assign(learner.progress.missions, { 501: 5, 502: 5 });
  await lookUp('');
  expect(isDone()).toBe(false);
  await lookUp('hat');
  expect(isDone()).toBe(true);
});
