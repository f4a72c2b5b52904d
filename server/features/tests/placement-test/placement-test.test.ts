/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { LearningPathResult } from '../../../../src/features/onboarding/first-questions/records';
import { isAnswerable } from '../../../../src/features/tests/placement-test/questions/answerable';
import {
  SECTIONS,
  type LevelTest,
  type LevelTestQuestion,
} from '../../../../src/features/tests/placement-test/records';
import type { LevelTestSummary } from '../../../../src/features/tests/placement-test/requests';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { progressAt } from '../../../core/progress';
import { lessonMedia } from '../../../course/lesson-media';
import { courseVoice } from '../../../speech/course-voice';
import { realEar } from '../../../speech/real-ear';
import { placementQuestions } from './questions';

const paths = new Set<string>();
const sections = placementQuestions(lessonMedia((path) => (paths.add(path), path)));
const questions = SECTIONS.flatMap((name) => sections[name]);

describe('the content', () => {
  it('has the right number of questions in each section, and all types of questions', () => {
    expect(SECTIONS.map((name) => sections[name].length)).toEqual([7, 7, 6, 2, 2]);
    expect(new Set(questions.map(({ type }) => type)).size).toBe(7);
    expect(new Set(questions.map(({ question_id }) => question_id)).size).toBe(questions.length);
  });

  /** Whether the words in the word bank can form the answer, but aren't in the right order already. */
  function isMixed({
    answer_obfuscate: bank = [],
    answer_right: [sentence = ''] = [],
  }: LevelTestQuestion) {
    const left = [...bank];
    const isThere = (word: string) => left.includes(word) && left.splice(left.indexOf(word), 1);
    return sentence.split(' ').every(isThere) && !bank.join(' ').startsWith(sentence);
  }

  /** Whether exactly one option is right, and no option is repeated. */
  const isChoice = ({
    answer_obfuscate: options = [],
    answer_right: right = [],
  }: LevelTestQuestion) =>
    right.length === 1 && options.includes(right[0]!) && new Set(options).size === options.length;

  it('has only questions that can be answered', () => {
    const isFair = (question: LevelTestQuestion) => {
      if (/knowledge2|listening1/.test(question.type)) return isMixed(question);
      return /knowledge1|speaking1/.test(question.type) || isChoice(question);
    };
    expect(questions.filter((each) => !isAnswerable(each) || !isFair(each))).toEqual([]);
  });

  it('has all its pictures, clips and sounds', () => {
    const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
    expect([...paths].filter(isMissing)).toEqual([]);
  });

  const spoken = sections.pronunciation.map(({ question = '' }) => question);

  it.each(spoken)('asks for "%s", which the ear can tell from other sentences', async (text) => {
    const scoreFor = async (voice: string) =>
      (await realEar.score(await courseVoice(voice), text))?.total_score ?? 0;
    const right = text.toLowerCase().replace('.', '').replaceAll(' ', '-');
    expect(await scoreFor(right)).toBeGreaterThan(0.8);
    for (const other of ['what-time-is-it-now', 'i-go-to-work-by-bus', 'goodbye']) {
      expect(await scoreFor(other)).toBeLessThan(0.5);
    }
  });
});

describe('an attempt', () => {
  let learners: Learners;
  beforeEach(() => {
    learners = openLearners();
    learners.add({
      token: 'lan',
      profile: { username: 'Lan' },
      progress: progressAt({ level: 5 }),
    });
  });

  async function send<Data>(
    method: string,
    path: string,
    body = {},
    token: string | undefined = 'lan',
  ) {
    const reply = await ask(learners, `${method} /kivo/api/v1/${path}`, token, body);
    return reply.body as { status: number; data: Data };
  }
  const open = async () => (await send<LevelTest>('GET', 'aptitude-test')).data;
  const finish = (turn?: number) =>
    send<LevelTestSummary>('GET', `aptitude-test/final-result?turn_play=${turn}`);

  /** Answers the first `count` questions of a section. */
  async function answer(
    { turn_play, ...test }: LevelTest,
    name: (typeof SECTIONS)[number],
    count: number,
    scored = 1,
  ) {
    for (const { question_id, type } of test[name].slice(0, count)) {
      const body = { turn_play, question_id, type, scored };
      await send('POST', 'aptitude-test/save-result', body);
    }
  }

  it.each([
    [[0, 0, 0, 0, 0], 'A1', 'khong_biet_gi'],
    [[7, 3, 3, 1, 0], 'A2', 'biet_mot_chut'],
    [[7, 7, 6, 2, 1], 'A2', 'biet_mot_chut'],
    [[5, 5, 4, 0, 2], 'B1', 'vung_co_ban'],
  ])('with %j right answers in the sections leads to level %s', async (counts, level, symbol) => {
    const test = await open();
    for (const [place, name] of SECTIONS.entries()) await answer(test, name, counts[place]!);
    const { convert_score } = (await finish(test.turn_play)).data;
    expect(convert_score).toMatchObject({ level, level_route_symbol: symbol });
  });

  it('scores each skill by the latest answers, and advises on the two weakest skills', async () => {
    const test = await open();
    await answer(test, 'vocabulary', 7);
    await answer(test, 'vocabulary', 1, 0);
    await answer(test, 'grammar', 7);
    await answer(test, 'pronunciation', 2, 0.84);
    const { data } = await finish(test.turn_play);
    expect(data).toMatchObject({
      vocabulary_score: 86,
      grammar_score: 100,
      listening_score: 0,
      pronunciation_score: 84,
    });
    expect(data.convert_score?.improve_task).toEqual([
      expect.stringContaining('Nghe'),
      expect.stringContaining('Đọc to'),
    ]);
    expect((await finish(test.turn_play)).data).toEqual(data);

    const again = await open();
    expect((await finish(again.turn_play)).data.vocabulary_score).toBe(0);
    expect((await finish(test.turn_play)).status).toBe(100);
  });

  it('leads to the onboarding, which keeps the progress of a learner who has learned before', async () => {
    const before = structuredClone(learners.byToken('lan')!.progress);
    const { level_route_symbol } = (await finish((await open()).turn_play)).data.convert_score!;
    const onboarding_answers = [
      { question_symbol: 'username' },
      { question_symbol: 'level', answer: level_route_symbol },
    ];
    const path = await send<LearningPathResult>('POST', 'onboarding/stage', { onboarding_answers });
    expect(path.data.knowledge?.length).toBeGreaterThan(0);
    expect(learners.byToken('lan')).toMatchObject({
      profile: { username: 'Lan' },
      progress: before,
    });
  });
});
