/** @jest-environment node */
import type { LevelInfo, LevelListResponse } from '../../../../src/features/account/way-in/levels';
import type { StageListResponse } from '../../../../src/features/course/learn-feed/store/road';
import type {
  LearningPathResult,
  OnboardingQuestion,
} from '../../../../src/features/onboarding/first-questions/records';
import type { SituationHomeReply } from '../../../../src/features/roads/communication-road/road';
import type { LessonData } from '../../../../src/features/study/study-lessons/records';
import { toWav } from '../../../../src/media/microphone/wav';
import { ask } from '../../../core/ask';
import { answerCall } from '../../../core/dispatch';
import { openLearners, type Learners } from '../../../core/learners';
import { newcomerIn, type FlowName } from '../../../core/newcomers';
import { guessingEar } from '../../../speech/guess';
import { SAMPLE_RATE } from '../../../speech/hearing';

const PHONE = { app_device_id: 'phone' };

let learners: Learners;
/**
 * Replaces the shared `learners` with a new store whose newcomers get the given flow. A test has
 * to call this before its first request, or it would run on the store that the previous test left
 * behind.
 */
const meet = (flow: FlowName) =>
  (learners = openLearners(undefined, { newcomer: newcomerIn(flow) }));

const send = async <Data>(route: string, body = {}, token?: string) => {
  // A request without a token goes to the open twin of the route. The pattern matches the empty
  // place after the version, so text is inserted and nothing is lost: `GET
  // /kivo/api/v1/learnfeed/level` becomes `GET /kivo/api/v1/kivo-open/learnfeed/level`.
  const path = token ? route : route.replace(/(?<=\/v\d\/)/, 'kivo-open/');
  return (await ask(learners, path, token, body)).body.data as Data;
};
const get = <Data>(path: string, token?: string) =>
  send<Data>(`GET /kivo/api/v1/${path}`, {}, token);

/**
 * One body suits both versions of the route, because the handler looks for the name under `type`
 * as well as under `question_symbol`.
 */
const postAnswers = (version = 'v2/onboarding') =>
  send<LearningPathResult>(`POST /kivo/api/${version}`, {
    onboarding_answers: [{ type: 'USERNAME', answer: 'Nam' }],
  });
const home = () => get<SituationHomeReply>('communicate/topics?is_open_app=false');
const lesson = (id: unknown, token?: string) =>
  get<LessonData>(`communicate/lesson_detail_data?lesson_id=${id}`, token);

// The columns are the flow, its two experiment groups, whether the onboarding counts as completed
// before anything is answered, and the branch of the road. Only `late` starts out as completed.
it.each([
  ['questions', 'B', 'A', false, 'GIAO_TIEP'],
  ['spoken', 'B', 'B', false, 'GIAO_TIEP'],
  ['legacy', 'A', 'A', false, 'TU_VUNG'],
  ['late', 'A', 'A', true, 'TU_VUNG'],
] as const)(
  'sends the experiment groups and the road of the onboarding "%s", and reports it as completed after the answers',
  async (flow, communicate, topic, isOnboarded, road) => {
    meet(flow);
    const level = () => get<LevelListResponse>('learnfeed/level');
    const switches = {
      communicate_onboard_ab_type: communicate,
      flexible_onboard_topic_ab_type: topic,
    };
    expect(await level()).toMatchObject({ ...switches, is_completed_on_board: isOnboarded });
    const path = await postAnswers(flow === 'legacy' ? 'v1/onboarding/stage' : undefined);
    // Posts the answers a second time, to the newer route. The equal reply shows that neither the
    // version of the route nor a repeated submission changes the learning path.
    expect(path).toEqual(await postAnswers());
    expect('screen_situation_intro' in path).toBe(flow === 'spoken');
    expect(await level()).toMatchObject({ ...switches, is_completed_on_board: true });
    // Requests without a token act for the guest on the device `phone`, so the posted name must
    // end up in that guest's profile.
    expect(learners.guestOn('phone').profile.username).toBe('Nam');
    expect(await get<StageListResponse>('learnfeed/stage')).toMatchObject({ branch_type: road });
    // Only learners on the communication road get a first lesson.
    const { onboard_topic } = await get<SituationHomeReply>('communicate/topics');
    expect(!!onboard_topic).toBe(road === 'GIAO_TIEP');
  },
);

// These two flows are the ones with an entry in `FIRST_LESSONS`: 91 for `questions` and 92 for
// `spoken`.
it.each(['questions', 'spoken'] as const)(
  'opens the road after the onboarding "%s" as soon as the learner has been given the first lesson',
  async (flow) => {
    meet(flow);
    const id = (await home()).onboard_topic?.current_lesson?.lesson_id;
    // Lesson 101 is not the first lesson of either flow, so being given it must leave the card in
    // place.
    await lesson(101);
    expect((await home()).onboard_topic?.current_lesson?.lesson_id).toBe(id);
    // This request alone sets `isBegun`. No step is reported as completed before the card is
    // expected to be gone.
    expect(await lesson(id)).toMatchObject({ lesson_id: id, is_onboard_lesson: true });
    expect((await home()).onboard_topic).toBeUndefined();
  },
);

it('opens no popup after the first lesson, but suggests a lesson at the next start', async () => {
  meet('questions');
  await lesson(91);
  const greetings = async () =>
    (await get<SituationHomeReply>('communicate/topics?is_open_app=true')).popups?.map(
      ({ type }) => type,
    );
  // Both expectations send the same request, so their order matters: the first start after the
  // lesson brings no popup, the second brings the suggestion.
  expect(await greetings()).toEqual([]);
  expect(await greetings()).toEqual(['COMMUNICATE_SUGGEST_LESSON']);
});

it('asks the spoken question last, and recognises an answer only if something was said', async () => {
  meet('spoken');
  const items = await send<OnboardingQuestion[]>('GET /kivo/api/v2/onboarding');
  // The spoken question has no `type`, and `join` turns undefined into an empty string. That is
  // why the expected text ends with a comma.
  expect(items.map(({ type }) => type).join()).toBe('START,USERNAME,AGE,SOURCE,MOTIVATION,LEVEL,');
  const { question_en, audio_en, audio_vi } = items.at(-1)?.data ?? {};
  expect([question_en, audio_en, audio_vi].every(Boolean)).toBe(true);

  const say = async (loudness: number, ear = guessingEar) => {
    // One second of a sine wave, whose period is about 31 samples (10π). A loudness of 0 gives a
    // take of the same length that is silent throughout.
    const take = Int16Array.from({ length: SAMPLE_RATE }, (_, at) => loudness * Math.sin(at / 5));
    const file = new File([Buffer.from(toWav([take], SAMPLE_RATE))], 'take.wav');
    const path = '/speech/api/v1/kivo-open/check/asr_en';
    // Calls the dispatcher directly, since `send` has no way to pass on a file or another ear. The
    // questions were fetched first because that request also registers the answers that the server
    // expects to hear.
    const { body } = await answerCall(
      { method: 'POST', path, query: PHONE, headers: {}, body: {}, files: { 'audio-file': file } },
      learners,
      ear,
    );
    return (body.data as { audio_script: string }).audio_script;
  };
  expect(await say(8000)).toMatch(/^I .+\.$/);
  // A loud take that the ear can't make out gives `…`, which keeps it apart from silence, for
  // which the script is empty.
  expect(await say(8000, { ...guessingEar, recognise: async () => undefined })).toBe('…');
  expect(await say(0)).toBe('');
});

it('gives signed-in learners a talk in the last lesson, and leaves it out for guests', async () => {
  meet('spoken');
  learners.add({ token: 'lan', profile: { username: 'Lan' } });
  const types = async (token?: string) =>
    (await lesson(93, token)).lesson_details?.map(({ type }) => type);
  // Has to be checked as well as the next line, which would also pass if nobody were given the
  // talk.
  expect(await types('lan')).toContain('GPT_PRODUCE');
  // Filtering the signed-in learner's list shows that the guest gets the same remaining steps in
  // the same order.
  expect(await types()).toEqual((await types('lan'))?.filter((type) => type !== 'GPT_PRODUCE'));
});

it('does not count the first lessons as progress on the road', async () => {
  meet('questions');
  const { lesson_id, lesson_turn_play, lesson_details = [] } = await lesson(91);
  const { lesson_detail_id } = lesson_details.at(-1) ?? {};
  // Reports the last step of the lesson, the point at which a lesson of the road could count as
  // done.
  await send('POST /kivo/api/v1/communicate/save_lesson_detail_complete', {
    lesson_id,
    lesson_turn_play,
    lesson_detail_id,
  });
  expect(learners.guestOn('phone').progress?.lessons ?? []).toEqual([]);
});

it('ends the first level with the onboarding questions, unless the learner has been asked them before', async () => {
  const missions = async () =>
    (await get<LevelInfo>('learnfeed/level/1')).mission?.map(
      ({ type_learn_symbol, is_done_mission }) => `${type_learn_symbol} ${is_done_mission}`,
    );
  meet('legacy');
  expect(await missions()).toEqual(['hoc_tu false', 'on_tu false']);
  meet('late');
  expect(await missions()).toEqual(['hoc_tu false', 'on_tu false', 'lo_trinh false']);
  // For a `late` learner, posting the answers also finishes the extra mission. It stays at the end
  // of the list and changes from false to true.
  await postAnswers('v1/onboarding/stage');
  expect((await missions())?.at(-1)).toBe('lo_trinh true');
});
