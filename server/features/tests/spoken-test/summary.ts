import type { ExamSummary } from '../../../../src/features/tests/spoken-test/result/requests';
import { isSameText } from '../../../../src/utils/texts';
import type { Call } from '../../../core/call';
import { today } from '../../../core/days';
import { Refusal } from '../../../core/refusal';
import { mean } from '../../../speech/score';
import { wordsOf } from '../../../speech/spelling';
import { forgetGreeting } from '../../course/learn-feed/popups';
import { badWords, percent, type Take } from '../../talks/free-talk/talk-results';
import { findTest, titleOf, type SpokenTest, type TestLevel } from './tests';

export interface TestAnswer extends Take {
  said: string;
  /** Address of the recording. */
  audio: string;
  isUnderstood: boolean;
  /** Seconds until the learner began to speak. */
  reflection: number;
}

const LEVELS: TestLevel[] = ['A1', 'A2', 'B1', 'B2'];
const levelAt = (place: number) => LEVELS[Math.max(0, place)]!;

/** An answer with fewer words than this doesn't count as developing an idea. */
const A_SENTENCE = 3;

const oneDecimal = (number: number) => Math.round(number * 10) / 10;

/** The typical mistakes that the learner has made, each with its correction and an explanation. */
const corrections = ({ parts }: SpokenTest, answers: TestAnswer[]) =>
  parts.flat().flatMap(({ mistake }, place) =>
    mistake && isSameText(answers[place]?.said, mistake.said)
      ? {
          user_sentence: mistake.said,
          fixed_sentence: mistake.fixed,
          explanation: mistake.why,
        }
      : [],
  );

function headline({ level }: SpokenTest, isPassed: boolean) {
  if (!level) {
    return isPassed
      ? { title: 'Bạn nói tốt lắm!', subtitle: 'Mình học tiếp từ đây nhé!' }
      : { title: 'Bạn đã dám nói rồi!', subtitle: 'Đó là điều khó nhất. Mình bắt đầu học nhé!' };
  }
  return isPassed
    ? { title: `Chúc mừng bạn đạt ${level}!`, subtitle: `Chứng chỉ ${level} đã là của bạn.` }
    : { title: 'Suýt nữa là được!', subtitle: 'Ôn lại vài bài rồi thử lần nữa nhé.' };
}

function judge(
  call: Call,
  test: SpokenTest,
  answers: TestAnswer[],
  isPassed: boolean,
): ExamSummary {
  const understood = answers.filter(({ isUnderstood }) => isUnderstood);
  const fixed_sentences = corrections(test, answers);
  // The entrance test has one question for each level, so the number of understood answers gives the level.
  const reached = test.level
    ? LEVELS.indexOf(test.level) - (isPassed ? 0 : 1)
    : understood.length - 1;
  const short = understood.filter(({ said }) => wordsOf(said).length < A_SENTENCE);
  return {
    test_id: test.id,
    level_test_type: test.level ? 'LEVEL_TEST' : 'INPUT_TEST',
    summary_data: {
      ...headline(test, isPassed),
      skills: {
        average: { is_show: !test.level, level: levelAt(reached) },
        // Only understood answers count, because it isn't known what the learner wanted to say in the
        // others.
        pronunciation: {
          is_show: understood.length > 0,
          score: percent(mean(understood.map(({ score }) => score))),
        },
        reflection: { score: oneDecimal(mean(answers.map(({ reflection }) => reflection))) },
        grammar: { level: levelAt(reached - fixed_sentences.length) },
        vocabulary: { level: levelAt(reached) },
        extend_idea: { level: levelAt(reached - short.length) },
      },
      fixed_sentences,
      improve_words: badWords(call, understood).map(({ word }) => word),
    },
  };
}

/** Saves the result of a talk, but only once: the app may request the talk's last message again. */
export function keepResult(
  call: Call,
  test: SpokenTest,
  { id: conversationId, answers }: { id: number; answers: TestAnswer[] },
  isPassed: boolean,
) {
  const results = (call.learner.testResults ??= []);
  if (results.some((result) => result.conversationId === conversationId)) return;
  results.push({
    id: (results.at(-1)?.id ?? 0) + 1,
    testId: test.id,
    conversationId,
    isPassed,
    day: today(),
    summary: judge(call, test, answers, isPassed),
  });
  forgetGreeting(call.learner);
}

export function summaryOf({ learner, query }: Call) {
  const id = Number(query.conversation_id);
  const result = learner.testResults?.find(({ conversationId }) => conversationId === id);
  if (!result) throw new Refusal(201, 'Bạn chưa làm xong bài kiểm tra này.');
  return result.summary;
}

export function earlierSummary({ learner, query }: Call) {
  const result = learner.testResults?.find(({ id }) => id === Number(query.summary_id));
  if (!result) throw new Refusal(100, 'Không tìm thấy kết quả này.');
  return result.summary;
}

/** The tests that the learner has taken, newest first. */
export const earlierTests = ({ learner: { testResults = [] } }: Call) => ({
  tests: testResults.toReversed().map(({ id, testId, day }) => ({
    summary_id: id,
    title: titleOf(findTest(testId)),
    date: day.split('-').reverse().join('/'),
  })),
});
