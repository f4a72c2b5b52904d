import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import type { RouteName } from '#/constants/route-names';
import { accounts } from '#/features/account/accounts/feature';
import { updateLevelInfo } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import { onboarding } from '../feature';
import { saveDataLearningPath } from '../store/actions';
import CircularProgressScreen from './CircularProgressScreen';
import CreateRouteScreen from './CreateRouteScreen';
import KnowledgeAssessmentScreen from './KnowledgeAssessmentScreen';
import RegistrationProposalScreen from './RegistrationProposalScreen';
import RegistrationProposalScreenFlowB from './RegistrationProposalScreenFlowB';
import SuitableTopicScreen from './SuitableTopicScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const HOME = ['BOTTOM_TAB'];
const above = (...routes: string[]) => [...HOME, ...routes];
const LESSON = 'COMMUNICATE_STUDY_SCREEN';
const FIRST = 'REGISTRATION_PROPOSAL_SCREEN';
const SECOND = 'REGISTRATION_PROPOSAL_SCREEN_FLOW_B';
const firstLesson = { stages: [], onboard_topic: { current_lesson: { lesson_id: 7 } } };

const asked = () => sent().filter(({ what }) => what.includes('/communicate/'));

/** Presses a button twice in quick succession, as learners do. Only the first press may count. */
function press(name: string) {
  const control = screen.getByRole('button', { name });
  fireEvent.press(control);
  fireEvent.press(control);
}

beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, onboarding]));
beforeEach(() => {
  jest.useFakeTimers();
  jest
    .mocked(transmit)
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  store.dispatch(logoutUser());
  GlobalVariable.accessToken = undefined;
});
afterEach(() => jest.useRealTimers());

describe('the ring that fills while the learning path is built', () => {
  const RING = 'CIRCULAR_PROGRESS_SCREEN';
  const texts = ['Một', 'Hai', 'Ba'].map((text) => ({ text }));
  const open = (data?: object) => renderRoute(RING, CircularProgressScreen, data && { data });

  it('climbs to 99% in three surges with pauses, and leads on after 8.5 seconds', async () => {
    open({ title: 'Lộ trình', personalized_texts: texts });
    const shown = async (ms: number) => {
      await wait(ms);
      return Number.parseInt(screen.getByText(/^\d+%$/).props.children.join(''), 10);
    };
    expect(await shown(400)).toBe(1);
    const beforePause = await shown(880);
    expect(beforePause).toBeGreaterThan(20);
    expect((await shown(440)) - beforePause).toBeLessThan(3);
    expect(await shown(880)).toBe(43);
    expect(await shown(2630)).toBe(76);
    expect(await shown(1800)).toBe(99);
    await wait(1400);
    expect(stack()).toEqual(above(RING));
    await wait(100);
    expect(stack()).toEqual(above(FIRST));
  });

  it.each([
    ['the plain sign-up proposal for a guest', undefined, {}, above(FIRST)],
    [
      'the proposal with a topic for a guest who has one',
      undefined,
      { screen_situation_intro: [] },
      above(SECOND),
    ],
    [
      'the proposal with a topic for a signed-in learner who has one',
      'token',
      { screen_situation_intro: [] },
      above(SECOND),
    ],
    ['the first lesson for a signed-in learner without a topic', 'token', {}, above(LESSON)],
    [
      'the plain sign-up proposal if a campaign has opened the screen',
      undefined,
      undefined,
      above(FIRST),
    ],
  ])('opens %s', async (_name, token, data, routes) => {
    GlobalVariable.accessToken = token;
    open(data);
    await wait(1850);
    expect(stack()).toEqual(above(RING));
    const [profile] = sent();
    expect(profile?.what).toBe(token && 'GET /usersv/api/v1/user');
    serve(firstLesson);
    await wait(100);
    expect(stack()).toEqual(routes);
  });

  it('opens nothing once the learner has left', async () => {
    open({ personalized_texts: texts });
    await wait(3000);
    act(goBack);
    await wait(10_000);
    expect(stack()).toEqual(HOME);
  });

  it('waits until the learner has closed a screen that has opened above it', async () => {
    open();
    await wait(1000);
    act(() => navigate('WEBVIEW_SCREEN', { url: '' }));
    await wait(3000);
    expect(stack()).toEqual(above(RING, 'WEBVIEW_SCREEN'));
    act(goBack);
    await wait(50);
    expect(stack()).toEqual(above(FIRST));
  });
});

describe('a screen that suggests an account', () => {
  const topic = { button: 'Bắt đầu học', title: 'Ở quán cà phê' };
  const proposals: Record<string, ComponentType> = {
    [FIRST]: RegistrationProposalScreen,
    [SECOND]: RegistrationProposalScreenFlowB,
  };

  async function open(name: string, { token, group }: { token?: string; group?: 'A' | 'B' } = {}) {
    GlobalVariable.accessToken = token;
    store.dispatch(updateLevelInfo({ communicate_onboard_ab_type: group ?? 'A' }));
    renderRoute(name as RouteName, proposals[name]!, { data: [{ data: topic }] });
    await wait(1000);
  }

  it.each([
    ['goes home for learners who get no first lesson', 'A', HOME],
    ['opens the first lesson above the Learn home', 'B', above(LESSON)],
  ] as const)('%s', async (_name, group, routes) => {
    const controls = [
      [FIRST, 'Để sau', undefined],
      [SECOND, topic.button, 'token'],
    ] as const;
    for (const [name, control, token] of controls) {
      await open(name, { token, group });
      serve(firstLesson);
      press(control);
      await wait(100);
      expect(stack()).toEqual(routes);
      screen.unmount();
    }
    expect(asked()).toHaveLength(group === 'A' ? 0 : 2);
  });

  it('shows that the first lesson is loading, and goes home if it fails to load', async () => {
    await open(FIRST, { group: 'B' });
    press('Để sau');
    await wait();
    expect(screen.getByLabelText('Đang tải')).toBeTruthy();
    screen.unmount();

    await open(FIRST, { group: 'B' });
    serveFailure();
    press('Để sau');
    await wait(100);
    expect(stack()).toEqual(HOME);
  });

  it.each([
    [FIRST, 'Tạo tài khoản'],
    [SECOND, topic.button],
  ])('leads a guest from %s to the sign-up, as often as they return', async (name, control) => {
    await open(name, { group: 'B' });
    for (let turn = 0; turn < 2; turn++) {
      press(control);
      await wait(500);
      expect(stack()).toEqual(above(name, 'REGISTER_SCREEN'));
      act(goBack);
      await wait(500);
    }
    expect(asked()).toHaveLength(0);
  });

  it('goes home when the proposal with a topic is closed, even if there is a first lesson', async () => {
    await open(SECOND, { token: 'token', group: 'B' });
    press('Để sau');
    await wait(100);
    expect(stack()).toEqual(HOME);
    expect(asked()).toHaveLength(0);
  });
});

describe('a screen that presents the learning path', () => {
  const KNOWLEDGE = 'KNOWLEDGE_ASSESSMENT_SCREEN';
  const TOPICS = 'SUITABLE_TOPIC_SCREEN';
  const knowledge = [{ detail: 'Từ vựng' }, { detail: 'Phát âm' }];

  it.each([
    ['what the next stage requires', [{ detail: 'Nghe' }], { knowledge }, 1, 'MAPS_SCREEN'],
    ['what the learner needs to know', [], { knowledge }, 2, TOPICS],
    ['nothing at all', undefined, null, 0, 'MAPS_SCREEN'],
  ])('leads on after showing %s', async (_name, forStage, value, cards, next) => {
    store.dispatch(saveDataLearningPath({ value }));
    renderRoute(KNOWLEDGE, KnowledgeAssessmentScreen, { knowledge_next_stage: forStage });
    if (cards) {
      await wait(cards * 1000 - 50);
      expect(stack()).toEqual(above(KNOWLEDGE));
    }
    await wait(100);
    expect(stack()).toEqual(above(next));
  });

  it.each([
    [undefined, 3, 3, above(FIRST)],
    ['token', 5, 4, HOME],
    [undefined, 0, 0, above(FIRST)],
  ])(
    'given the access token %s and %i topics, shows %i of them and then opens %j',
    async (token, count, shown, routes) => {
      GlobalVariable.accessToken = token;
      const topic = Array.from({ length: count }, () => ({ topic: 'Chủ đề' }));
      store.dispatch(saveDataLearningPath({ value: { topic } }));
      renderRoute(TOPICS, SuitableTopicScreen);
      expect(screen.queryAllByText('Chủ đề', { includeHiddenElements: true })).toHaveLength(shown);
      await wait(shown * 1000 + 50);
      expect(stack()).toEqual(routes);
    },
  );

  it.each([
    [{ data: { toScreen: 'NAME_INPUT', id: 3 } }, above('NAME_INPUT')],
    [undefined, HOME],
  ])(
    'leads from the reward screen, opened with the parameters %j, to %j',
    async (params, routes) => {
      renderRoute('CREATE_ROUTE_SCREEN', CreateRouteScreen, params);
      await wait(1400);
      press('Tạo lộ trình ngay');
      await wait(50);
      expect(stack()).toEqual(routes);
      if (params) expect(frontParams()).toEqual(params.data);
    },
  );
});
