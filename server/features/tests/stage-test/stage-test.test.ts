/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { STEP_FINISH_TEST } from '../../../../src/constants/stage-codes';
import type {
  ChoiceAnswer,
  QuestionOf,
  TestQuestion,
} from '../../../../src/features/tests/stage-test/records';
import type {
  StageTest,
  StageTestResult,
} from '../../../../src/features/tests/stage-test/requests';
import { isSameText } from '../../../../src/utils/texts';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { isMissionDone } from '../../../core/progress';
import { lessonMedia } from '../../../course/lesson-media';
import { findMission } from '../../../course/levels';
import { courseVoice } from '../../../speech/course-voice';
import { realEar } from '../../../speech/real-ear';
import { everyStageTest } from './tests';

const paths = new Set<string>();
/**
 * The address function notes each path it is asked for and returns it unchanged. Building all the
 * tests here fills `paths`, which the check for missing files reads later.
 */
const tests = everyStageTest(lessonMedia((path) => (paths.add(path), path)));
const questions = tests.flatMap(({ sections }) =>
  Object.values(sections).flatMap((section) => section ?? []),
);

/**
 * A text without "_" gives undefined, not 0, because `match` then returns null. The callers rely
 * on this to fail such a question.
 */
const countBlanks = (text: string | null = '') => text?.match(/_/g)?.length;
/**
 * The first number is compared with -1, so a start at 0 is fine. Equal neighbours fail: [0, 2, 2,
 * 4] isn't rising, so a subtitle must start after the one before has ended.
 */
const isRising = (numbers: number[]) =>
  numbers.every((number, index) => number > (numbers[index - 1] ?? -1));

/** The number of right choices, for the types of question that don't have exactly one. */
const RIGHT: Partial<Record<TestQuestion['subtype'], number>> = {
  make_sentence_choose_multiple: 3,
};

/** Whether a question has everything that it needs, and only one right solution. */
function isAnswerable(question: TestQuestion): boolean {
  const answers = ('answers' in question && question.answers) || [];
  // Answers can be strings or objects. A Set would take two objects with the same content as
  // different, so their JSON is compared.
  const areDistinct = new Set(answers.map((each) => JSON.stringify(each))).size === answers.length;
  switch (question.subtype) {
    case 'speaking_normal':
      return !!question.word && !!question.audio;
    case 'vocabulary_arrange_letter': {
      const word = question.true_answer ?? '';
      // The pieces must spell the word in the order in which they are sent, and the gap needs one
      // "_" for each letter, so seven for "teacher".
      return answers.join('') === word && countBlanks(question.question) === word.length;
    }
    case 'vocabulary_arrange_word':
    case 'make_sentence_arrange_word':
      // A sentence that uses the same word twice fails here, since two of its pieces would be
      // equal.
      return areDistinct && isSameText(answers.join(' '), question.true_answer ?? '');
    case 'listening_3':
      return (
        areDistinct &&
        isRising(question.subtitles!.flatMap(({ start_time, end_time }) => [start_time, end_time]))
      );
    case 'listening_4':
      // At least one word must be left over. Four words for two "_" pass, while a text without any
      // "_" is compared with Infinity and fails.
      return areDistinct && answers.length > (countBlanks(question.question) || Infinity);
    default: {
      const choices = answers as ChoiceAnswer[];
      const right = choices.filter(({ is_correct }) => is_correct).length;
      // At least two choices must be wrong: one right answer needs three choices or more, and
      // three right ones need five. Texts must differ, whether they are marked right or wrong.
      return (
        new Set(choices.map(({ answer }) => answer)).size === choices.length &&
        choices.length > right + 1 &&
        right === (RIGHT[question.subtype] ?? 1)
      );
    }
  }
}

describe('the content', () => {
  it('has every type of question in the first test, and no id twice', () => {
    const [first] = tests;
    const codes = Object.values(first!.sections).flatMap((section) =>
      section!.map(({ subtype }) => subtype),
    );
    // Comparing sets works both ways: the test fails if the first stage lacks a type from the
    // app's constants, and also if it uses one that isn't among them.
    const kinds = Object.entries(STEP_FINISH_TEST).filter(
      ([key]) => key.startsWith('TAB_') && key !== 'TAB_JOINING_WORD',
    );
    expect(new Set(codes)).toEqual(new Set(kinds.map(([, code]) => code)));
    expect(new Set(questions.map((each) => each.question_id)).size).toBe(questions.length);
  });

  it('has only questions that can be answered', () => {
    expect(questions.filter((question) => !isAnswerable(question))).toEqual([]);
  });

  it('has all its pictures and sounds', () => {
    const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
    expect([...paths].filter(isMissing)).toEqual([]);
  });

  const spoken = questions.filter(
    (question): question is QuestionOf<'speaking_normal'> => question.subtype === 'speaking_normal',
  );

  it.each(spoken)('asks for "$word", which the ear can tell from other words', async ({ word }) => {
    // Has the course's voice say `voice` and scores that sound against the word that the question
    // asks for. No score counts as 0. Rounding comes before the limits are applied, so 0.804
    // becomes 80 and is too low for the right word, while 0.512 becomes 51 and is still accepted
    // for another one.
    const scoreFor = async (voice: string) => {
      const take = await courseVoice(voice);
      const { total_score = 0 } = (await realEar.score(take, word!)) ?? {};
      return Math.round(total_score * 100);
    };
    expect(await scoreFor(word!)).toBeGreaterThan(80);
    // None of these can be asked for in a speaking question, because its own sound would then have
    // to score both above 80 and at most 51.
    for (const other of ['goodbye', 'kitchen', 'teacher']) {
      expect(await scoreFor(other)).toBeLessThanOrEqual(51);
    }
  });
});

describe('an attempt', () => {
  const TEST = 'GET /kivo/api/v1/stage_test?stage_id=1';
  const RESULT = 'GET /kivo/api/v1/stage_test/final_result?stage_id=1&level_mission_user_id=605';

  let learners: Learners;
  // Each test gets new learners, so no attempt or finished mission is carried over. The second one
  // is there to show that attempts aren't shared.
  beforeEach(() => {
    learners = openLearners();
    for (const token of ['lan', 'nam']) learners.add({ token, profile: { username: token } });
  });

  async function send<Data>(route: string, body = {}, token = 'lan') {
    const reply = await ask(learners, route, token, body);
    return reply.body as { status: number; data: Data };
  }

  const open = async () => (await send<Required<StageTest>>(TEST)).data;
  const finish = async (turn?: number) =>
    (await send<Required<StageTestResult>>(turn ? `${RESULT}&turn_play=${turn}` : RESULT)).data;
  // Sends the whole question back with a status, as the result later returns this data. Any score
  // but 0 gets the status 'Đúng', so 0.7 does too.
  const answer = (
    { question_id, ...question }: TestQuestion,
    turn_play: number,
    score: number,
    token?: string,
  ) => {
    const data = { question_id, ...question, content_status: score ? 'Đúng' : 'Sai' };
    const body = { stage_id: 1, type: 'any', turn_play, question_id, data, score };
    return send('POST /kivo/api/v1/stage_test/save_result/', body, token);
  };

  it('stays open until its result is requested, which completes the mission', async () => {
    const test = await open();
    const [first, second] = test.vocabulary!;
    const [spoken] = test.speaking!;
    await answer(first!, test.turn_play, 1);
    await answer(second!, test.turn_play, 1);
    // The second question is answered again, now wrongly. The later answer must replace the
    // earlier one, which the status 'Sai' and the scores below confirm.
    await answer(second!, test.turn_play, 0);
    await answer(spoken!, test.turn_play, 0.7);

    const resumed = await open();
    expect(resumed.turn_play).toBe(test.turn_play);
    expect(resumed.vocabulary!.map(({ is_pass }) => is_pass).slice(0, 3)).toEqual([
      true,
      true,
      false,
    ]);
    const learner = learners.byToken('lan')!;
    const { mission } = findMission(605)!;
    expect(isMissionDone(learner, mission)).toBe(false);

    const result = await finish(test.turn_play);
    expect(isMissionDone(learner, mission)).toBe(true);
    // Sections without any answer must be in the result as well, in the order of the test.
    expect(Object.keys(result.module)).toEqual(
      Object.keys(test).filter((name) => name !== 'turn_play'),
    );
    expect(result.module.vocabulary).toEqual([
      { ...first, content_status: 'Đúng' },
      { ...second, content_status: 'Sai' },
    ]);
    // Unanswered questions count as 0. Vocabulary has one right answer of 6, which gives 17, and
    // speaking has 0.7 for 2 questions, which gives 35. The total is taken over all 23 questions,
    // not over the sections: 1.7 / 23 gives 7. Adding a question to the first stage changes these
    // numbers.
    expect(result).toMatchObject({
      total_score: 7,
      vocabulary_score: 17,
      speaking_score: 35,
      listening_score: 0,
    });
    expect(await finish(test.turn_play)).toEqual(result);

    const again = await open();
    expect(again.turn_play).not.toBe(test.turn_play);
    expect(again.vocabulary![0]!.is_pass).toBe(false);
    // The new attempt is still open, so a request without a turn gives the result of the finished
    // one.
    expect(await finish()).toEqual(result);
  });

  it('accepts only answers to its own questions, from its own learner, while it is open', async () => {
    const { turn_play, vocabulary } = await open();
    const [question] = vocabulary!;
    // In order: a turn that isn't open, the id of the second stage's first question, a learner who
    // has no attempt, and a proper answer. Only the last is accepted.
    const statuses = [
      await answer(question!, turn_play + 1, 1),
      await answer({ ...question!, question_id: 201 }, turn_play, 1),
      await answer(question!, turn_play, 1, 'nam'),
      await answer(question!, turn_play, 1),
    ].map(({ status }) => status);
    await finish(turn_play);
    statuses.push((await answer(question!, turn_play, 0)).status);
    expect(statuses).toEqual([100, 100, 100, 200, 100]);
    // Still one right answer of 6, so the refused answer with score 0 has changed nothing.
    expect((await finish()).vocabulary_score).toBe(17);
  });

  it('is refused to guests, and for a stage without a test', async () => {
    expect(await finish()).toEqual({ module: {}, total_score: 0 });
    const guest = TEST.replace('v1/', 'v1/kivo-open/');
    expect((await ask(learners, guest)).body.status).toBe(401);
    // No stage with a test has the id 9, so `stageTestOf` refuses the call before any attempt is
    // opened.
    expect((await send(TEST.replace('id=1', 'id=9'))).status).toBe(100);
  });
});
