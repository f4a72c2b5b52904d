/*
 * Tests the list of stages and the list of words before a lesson by what the learner sees, where a
 * press leads and what reaches the store. The transport is a stub, and a fake `onShow` stands in
 * for the signup popup. `open` serves the stages and waits until they are drawn, so a stages test
 * can start with a press.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { registerRef } from '#/components/overlay-refs';
import { renderRoute, stack, frontParams, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import StagesScreen from './stages/StagesScreen';
import ListWordScreen from './words/ListWordScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const onShow = jest.fn();
// The popup is reached through a registered ref, so this has to happen before a guest presses
// anything. `onShow` is kept outside to let a test read its calls.
registerRef({ onShow, onShowTitle: jest.fn() });

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Also drops the answer that never comes from the last test, which clearing the mocks would
  // leave in place.
  jest.mocked(transmit).mockReset();
  GlobalVariable.deviceId = 'phone';
  GlobalVariable.accessToken = 'token';
});
afterEach(() => jest.useRealTimers());

/**
 * A button's name may hold more than the situation's name, so tests can pass a pattern that
 * matches a part of it.
 */
const press = (name: RegExp | string) => fireEvent.press(screen.getByRole('button', { name }));

describe('the list of stages', () => {
  const stages = [
    { id: 31, stage_name: 'Một', situations: [{ id: 1, name: 'first' }] },
    {
      id: 32,
      stage_name: 'Hai',
      situations: [
        { id: 2, name: 'open', progress: [true, null] },
        { id: 3, name: 'locked', is_lock: true, is_lock_on_board: true },
        { id: 4, name: 'later', is_lock_on_board: true },
        { id: 5, name: 'member', is_lock_register: true },
      ],
    },
  ];
  // Both indexes count from 0 here: stage 1 is "Hai" and its situation 0 is "open".
  const own = { current_stage_index: 1, current_situation_index: 0 };

  // The fields of `place` are spread last, so a test can replace the stages as well as the current
  // position.
  async function open(place: object = own) {
    serve({ branch_type: 'GIAO_TIEP', data: { stages, ...place } });
    renderRoute('STAGES_SCREEN', StagesScreen);
    await wait(1000);
  }

  it('also shows the names of the vocabulary road’s stages', async () => {
    await open({ stages: [{ id: 5, name: 'Gia đình' }] });
    screen.getByRole('header', { name: 'Gia đình' });
  });

  it.each([
    [true, 'ĐANG HỌC'],
    [false, 'BÀI TIẾP THEO'],
    [undefined, 'BÀI TIẾP THEO'],
    [null, undefined],
  ])(
    'marks the learner’s current situation (is_continue_current_situation: %s, badge: %s)',
    async (isUnderWay, badge) => {
      await open({ ...own, is_continue_current_situation: isUnderWay });
      // With `null` no badge is found, and the optional chain turns that into `undefined`, the
      // expected value of the last row.
      expect(screen.queryByText(/^(ĐANG HỌC|BÀI TIẾP THEO)$/)?.props.children).toBe(badge);
    },
  );

  it.each([
    ['member', 5],
    ['open', 2],
  ])('opens the Learn tab at the situation "%s"', async (name, id) => {
    await open();
    press(new RegExp(name));
    expect(stack()).toEqual(['BOTTOM_TAB']);
    // Stage 32 is the second in the list and is expected as index 2, so the store counts stages
    // from 1. The search id has to end with the id of the pressed situation.
    expect(store.getState()).toMatchObject({
      stage: {
        selectedStageId: 32,
        selectedStageIndex: 2,
        observeData: { situation_id: id, stage_id: 32, device_id: 'phone' },
      },
      search: { idSearch: expect.stringMatching(new RegExp(`_${id}$`)) },
    });
  });

  it('explains why the last pressed situation is locked, and closes the popup after a few seconds', async () => {
    await open();
    press(/later/);
    press(/locked/);
    // The popup comes with a delay: nothing after 250 ms, but it is there after 750 ms. The two
    // presses ask for different headings, and the one for "locked" must win. After 5.5 more
    // seconds it has closed.
    await wait(250);
    expect(screen.queryByText(/bị khoá$/)).toBeNull();
    await wait(500);
    screen.getByText('Chặng học bị khoá');
    await wait(5500);
    expect(screen.queryByText('Chặng học bị khoá')).toBeNull();
  });

  it('offers the first situation of a stage when the learner presses a locked one', async () => {
    await open();
    press(/later/);
    await wait(1000);
    screen.getByText('Tình huống bị khoá');
    press('Học ngay');
    await wait(1000);
    expect(stack()).toEqual(['BOTTOM_TAB']);
    // The pressed situation was 4, but the button leads to 2, the first of the same stage.
    expect(store.getState().stage.observeData?.situation_id).toBe(2);
  });

  it('asks a guest who presses a locked situation to sign up', async () => {
    GlobalVariable.accessToken = '';
    await open();
    press(/later/);
    press(/member/);
    await wait(1000);
    // Both presses ask for an account, even on "member", which opens the Learn tab for a learner
    // with a token. No popup about a lock may appear as well.
    expect(onShow.mock.calls).toEqual([['STAGES_SCREEN'], ['STAGES_SCREEN']]);
    expect(screen.queryByText(/bị khoá$/)).toBeNull();
  });
});

describe('the words before a lesson', () => {
  const transition = {
    title: 'Chào',
    toScreen: 'LEARN_WORD_SCREEN',
    paramsToScreen: { type: 'hoc_tu' },
  };

  it.each([
    ['even if their list fails to load', serveFailure, 'Bắt đầu'],
    ['that was begun before', () => serve({ is_continue: true, vocabs: [{}] }), 'Tiếp tục'],
  ])('lead to the lesson %s', async (_, answer, button) => {
    answer();
    renderRoute('LIST_WORD_SCREEN', ListWordScreen, { data: transition });
    await wait(1000);
    // The transition names no level, and the request is still expected to ask for level 1.
    expect(lastSent().query).toMatchObject({ level_id: '1' });
    press(button);
    // The lesson must receive the whole transition unchanged, even when the list of words failed.
    expect(frontParams()).toEqual(transition);
  });

  it('let the learner start while they are still loading', async () => {
    // This promise never settles, which keeps the list loading for the whole test.
    jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
    renderRoute('LIST_WORD_SCREEN', ListWordScreen, { data: transition });
    await wait(1000);
    press('Bắt đầu');
    expect(frontParams()).toEqual(transition);
  });
});
