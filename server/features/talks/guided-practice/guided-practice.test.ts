/** @jest-environment node */
import type { LessonData } from '../../../../src/features/study/study-lessons/records';
import type { MixListenData } from '../../../../src/features/talks/guided-practice/listening/records';
import type {
  LongSentenceResult,
  StoryData,
} from '../../../../src/features/talks/guided-practice/story/records';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { courseVoice } from '../../../speech/course-voice';
import { SAMPLE_RATE } from '../../../speech/hearing';
import { realEar } from '../../../speech/real-ear';
import { sendTake } from '../../../speech/send-take';
import { translateText } from '../../gym/translator/translate';
import { guidedLines } from './lines';

// Only keepRecording is replaced, so a kept take gets the same fixed address whatever was said.
// The rest of the module stays real. Jest moves this call above the imports, so the modules loaded
// there already get the replacement.
jest.mock('../../../speech/recordings', () => ({
  ...jest.requireActual('../../../speech/recordings'),
  keepRecording: () => 'http://server/take.wav',
}));

const TOKEN = 'lan';
let learners: Learners;
// New learners for each test, so the runs and answers that one test saves can't change what the
// next one sees.
beforeEach(() => {
  learners = openLearners();
  learners.add({ token: TOKEN, profile: { username: 'Lan' } });
});

/**
 * The route is written as method, space, path. Replacing a plain string changes just the first
 * match, so the shared prefix lands between the two. The whole body comes back, because some tests
 * need its status and others its data.
 */
const reply = async (route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/communicate/'), TOKEN, body)).body;

const open = async (id: number) =>
  (await reply(`GET lesson_detail_data?lesson_id=${id}`)).data as Required<LessonData>;

/**
 * Takes the first step of the type. The lesson must have one, or the tests that use the result
 * fail on undefined.
 */
const stepOf = ({ lesson_details }: LessonData, type: string) =>
  lesson_details!.find((step) => step.type === type)!;

/** Saves all steps before the first one of this type. */
async function goTo(lesson: Required<LessonData>, type: string) {
  const { lesson_id, lesson_turn_play, lesson_details } = lesson;
  const step = stepOf(lesson, type);
  // The step was found in this same array, so indexOf matches it by identity, and slice leaves the
  // step itself unsaved. Each save is awaited before the next, which keeps the steps in lesson
  // order.
  for (const { lesson_detail_id } of lesson_details.slice(0, lesson_details.indexOf(step))) {
    const save = { lesson_id, lesson_turn_play, lesson_detail_id };
    await reply('POST save_lesson_detail_complete', save);
  }
  return step;
}

/** Returns what the ear recognises when the course's voice says this line, or when nobody speaks. */
async function say(voice?: string) {
  // A new Int16Array is filled with zeros, so without a voice the take is two seconds of pure
  // silence.
  const { data } = await sendTake(learners, {
    path: 'communicate/practice/speak/text_answer',
    token: TOKEN,
    ear: realEar,
    samples: voice ? await courseVoice(voice, 'lines/woman') : new Int16Array(2 * SAMPLE_RATE),
  });
  return data as string;
}

// Each row has a lesson, then the recordings of a right and a wrong answer to its first spoken
// question.
it.each([
  [2104, 'in-three-days', 'next-week'],
  [2904, 'he-will-call-her', 'he-will-take-the-bus'],
])('tells right answers from wrong ones in lesson %i', async (id, right, wrong) => {
  const lesson = await open(id);
  const { lesson_detail_id, data } = await goTo(lesson, 'MIX_LISTEN');
  const { question } = (data as MixListenData).activity!.find(
    ({ type }) => type === 'MIX_LISTEN_SPEAK',
  )!.data;
  // The server finds the question by its text within the step, so both have to be sent along with
  // the answer.
  const check = async (answer: string) =>
    (await reply('POST practice/listen/check_answer', { lesson_detail_id, question, answer })).data;

  expect(await check(await say(right))).toEqual({ is_correct_answer: true });
  expect(await check(await say(wrong))).toEqual({ is_correct_answer: false });
  // An answer that isn't understood counts as wrong. If it counted as silence, the learner could be stuck.
  const other = await say('what-did-you-buy');
  // The listening step asks to be told about unclear speech, which is why this take gives a
  // visible mark. Silence, checked at the end, gives an empty string, and so the two cases stay
  // apart.
  expect(other).toBe('…');
  expect(await check(other)).toEqual({ is_correct_answer: false });
  expect(await say()).toBe('');
});

describe('a story', () => {
  // Every call opens the lesson anew and keeps the turn it gets. The returned functions hold on to
  // that turn, so an earlier run can still send answers after a later one has begun.
  const begin = async () => {
    const lesson = await open(2104);
    const step = await goTo(lesson, 'PRACTICE_SPEAKING_SENTENCE');
    const answer = (at: number, text: string, turn_play = lesson.lesson_turn_play) =>
      reply('POST save_lesson_detail_history', {
        lesson_detail_id: step.lesson_detail_id,
        turn_play,
        data: { question: (step.data as StoryData).questions![at]!.question, text },
      });
    const tell = async () =>
      (await reply(`GET practice/speak/long_sentence?lesson_detail_id=${step.lesson_detail_id}`))
        .data as LongSentenceResult | undefined;
    return { answer, tell, turn: lesson.lesson_turn_play };
  };

  it('is put together from the recognised answers to its questions', async () => {
    const { answer, tell } = await begin();
    // With no answers saved there is no story yet.
    expect(await tell()).toBeFalsy();
    const voices = [
      'i-bought-a-new-shirt-last-week',
      'but-it-was-too-small-for-me',
      'in-the-end-they-gave-me-my-money-back',
    ];
    for (const [at, voice] of voices.entries()) {
      // A sentence that answers no question isn't recognised, so the app asks the learner again.
      expect(await say('what-did-you-buy')).toBe('');
      await answer(at, await say(voice));
    }
    const sentences = [
      'I bought a new shirt last week.',
      'But it was too small for me.',
      'In the end, they gave me my money back.',
    ];
    // The story is the saved sentences in the order of their questions, joined by single spaces.
    expect(await tell()).toMatchObject({
      text_answer: sentences.join(' '),
      separated_sentences: sentences,
    });
  });

  it('starts again in the next run, and ignores late answers from the one before', async () => {
    const first = await begin();
    await first.answer(0, 'I bought a hat');
    await first.answer(1, 'it was old');
    // Completing this step closes the first run, so the next begin gets a new turn.
    await reply('POST save_lesson_detail_complete', {
      lesson_id: 2104,
      lesson_turn_play: first.turn,
      lesson_detail_id: 210416,
    });
    const second = await begin();
    await second.answer(0, 'i bought a bag');
    // This still carries the turn of the first run. If it were accepted, "They said no." would
    // follow the bag in the story, and the exact text below wouldn't match.
    await first.answer(2, 'They said no.');
    expect(await second.tell()).toMatchObject({ text_answer: 'I bought a bag.' });
  });
});

// The refusal is read from the status inside the body, not from the HTTP status.
it.each([
  ['POST practice/listen/check_answer', { lesson_detail_id: 210412, question: 'Who?' }],
  ['POST practice/listen/check_answer', { lesson_detail_id: 10112 }],
  ['POST save_lesson_detail_history', {}],
  ['GET practice/speak/long_sentence', {}],
])('refuses %s for an unknown step or question', async (route, body) => {
  expect((await reply(route, body)).status).not.toBe(200);
});

it('has a translation for every line of guided practice, in both directions', () => {
  // English must give exactly this Vietnamese, but the way back only has to give something. A line
  // with gaps and its whole form share one translation, so Vietnamese can't lead back to both.
  const isKnown = ([en, vi]: (typeof guidedLines)[number]) =>
    translateText(en, 'en') === vi && !!translateText(vi, 'vi');
  // Comparing the failing lines with an empty list makes a failure print the lines that lack a
  // translation.
  expect(guidedLines.filter((line) => !isKnown(line))).toEqual([]);
});
