import { act, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { retention } from '#/features/course/retention/feature';
import { feedback } from '#/features/feedback/reports-and-surveys/feature';
import { listeningLessons } from '#/features/listening/listening-lessons/feature';
import StudyScreen from '#/features/study/study-lessons/player/StudyScreen';
import type { LessonData } from '#/features/study/study-lessons/records';
import type {
  ProduceVideoScreenParams,
  StudyScreenParams,
} from '#/features/study/study-lessons/route-params';
import { GlobalVariable } from '#/services/global-variable';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigationRef } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import type { VideoSummaryParams } from '../route-params';
import { endConversation } from './end-conversation';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const { BOTTOM_TAB: TABS } = STACK_NAME;
const {
  STUDY_SCREEN: STUDY,
  OUTLINE_SCREEN: OUTLINE,
  PRODUCE_VIDEO_SCREEN: TALK,
  PRODUCE_VIDEO_SUMMARY_SCREEN: SUMMARY,
  USER_RANKING_ADD_EXP_SCREEN: POINTS,
} = SCREEN_NAME;

const saves = () => sent().filter(({ what }) => what.includes('save_lesson')).length;

/** Opens a lesson with the talk as its last step, or with another step after it, and then ends the talk. */
async function talkIn(
  place: 'last' | 'middle',
  params: StudyScreenParams = {},
  record?: LessonData,
) {
  const types = place === 'last' ? ['CONVERSATION'] : ['CONVERSATION', 'NEW_KIND'];
  const lesson_details = types.map((type, index) => ({
    lesson_detail_id: index + 1,
    type,
    data: {},
  }));
  const data = { lesson_id: 101, lesson_turn_play: 7, lesson_details, ...record };
  jest
    .mocked(transmit)
    .mockResolvedValue({ status: 200, headers: {}, data: { status: 200, data } });

  renderRoute(STUDY, StudyScreen);
  const lesson = { name: STUDY, params: { lesson_id: 101, ...params } };
  act(() => navigationRef.reset({ index: 2, routes: [{ name: TABS }, { name: OUTLINE }, lesson] }));
  // The lesson's screen opens first, and then that of the talk.
  await wait(300);
  expect(stack()).toEqual([TABS, OUTLINE, STUDY, TALK]);
  act(() => endConversation(frontParams() as ProduceVideoScreenParams, 5));
  await wait(1000);
}

const nextStep = () => screen.queryByRole('button', { name: 'Câu tiếp theo' });
const pressOn = () => act((frontParams() as { handleNext: () => void }).handleNext);

beforeAll(async () => {
  const slices: object = { ...flagSlices, user: (user = {}) => user, level: () => ({}) };
  await startStore([listeningLessons, retention, feedback, { slices }]);
});
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(logoutUser());
});
afterEach(() => jest.useRealTimers());

describe.each([
  ['a guest', undefined],
  ['a learner with league points', 'token'],
])('the talk of %s', (_, token) => {
  beforeEach(() => {
    GlobalVariable.accessToken = token;
  });

  it.each([
    // After the lesson's last step, only the tabs are below the summary, so that it leads home and not back
    // to the outline.
    ['last', [TABS]],
    ['middle', [TABS, OUTLINE]],
  ] as const)(
    'is followed by its summary if it is the %s step of a lesson',
    async (place, beneath) => {
      await talkIn(place, { fromLearningChoice: true });
      if (token) {
        expect(stack()).toEqual([...beneath, POINTS]);
        pressOn();
      }
      expect(stack()).toEqual([...beneath, SUMMARY]);
      expect(frontParams()).toMatchObject({
        lesson_id: 101,
        lesson_detail_id: 1,
        conversation_id: 5,
        fromLearningChoice: true,
      });
      expect(saves()).toBe(1);
    },
  );

  it('leads to the next step of a mission, or home after the last step', async () => {
    const mission = { data: { level_mission_user_id: 9 } };
    await talkIn('middle', mission);
    expect(stack()).toEqual([TABS, OUTLINE, STUDY]);
    expect(nextStep()).toBeTruthy();

    await talkIn('last', mission);
    if (token) pressOn();
    expect(stack()).toEqual([TABS]);
  });

  it.each([
    ['last', undefined, [TABS]],
    ['last', { lesson_id: 102, has_outline: true }, [TABS, OUTLINE, OUTLINE]],
    ['middle', undefined, [TABS, OUTLINE, STUDY]],
  ] as const)(
    'opens its summary above an onboarding lesson, and then leads on (%s step, next lesson: %j)',
    async (place, next_lesson, routes) => {
      await talkIn(place, {}, { is_onboard_lesson: true, next_lesson });
      expect(stack()).toEqual([TABS, OUTLINE, STUDY, SUMMARY]);
      const { isOnboardFlow, handleNext } = frontParams() as VideoSummaryParams;
      expect(isOnboardFlow).toBe(true);
      act(() => (goBack(), handleNext?.()));
      await wait(1000);
      expect(stack()).toEqual(routes);
      expect(!!nextStep()).toBe(place === 'middle');
      if (next_lesson) expect(frontParams()).toEqual({ lesson_id: 102 });
      expect(saves()).toBe(1);
    },
  );
});
