import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learningPlans } from '#/features/course/learning-plans/feature';
import { study } from '#/features/study/study-lessons/feature';
import { MediaPlayer } from '#/platform/playback/media-player';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { newEventLog } from '#/services/tracking';
import { flagSlices } from '#/store/flags';
import { sendUnsent } from '#/store/saves/sending';
import { logoutUser, startStore, store } from '#/store/store';

import type { ResultParams } from '../situations';
import type { ConversationSummary } from './requests';
import ResultScreen from './ResultScreen';

jest.mock('#/components/toasts/toast-facade');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/tracking');

const PRAISE = 'Thật tuyệt vời!';
const talk = { conversation_id: 5, id: 7 };

/** Makes the request for the summary fail, and its automatic retry too. */
function failTwice() {
  serveFailure();
  serveFailure();
}

async function open(params: ResultParams = {}) {
  renderRoute('RESULT_SCREEN', ResultScreen, { ...talk, ...params });
  await wait(3000);
}

function openWith(summary: ConversationSummary, params?: ResultParams) {
  serve(summary);
  return open(params);
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait();
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, learningPlans, study]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Each test has a talk of its own, because a result that comes late is kept for the talk's next request.
  talk.conversation_id += 1;
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  // Answers all requests for which a test doesn't set a reply.
  jest.mocked(transmit).mockResolvedValue({ status: 200, data: { status: 200 }, headers: {} });
  store.dispatch(logoutUser());
});
afterEach(async () => {
  // Sends what this test has left unsent. Otherwise the next test would send it.
  await sendUnsent();
  jest.useRealTimers();
});

describe('the result', () => {
  const refusal = { status: 201, message: 'Chưa đủ câu' };

  it.each([
    ['HTTP status 200', () => serve(undefined, refusal)],
    ['HTTP status 400', () => serveFailure(400, refusal)],
  ])(
    'closes and shows the reason if the server refuses to judge the talk, with %s',
    async (_, refuse) => {
      refuse();
      await open();
      expect(jest.mocked(showError).mock.calls).toEqual([[{ title: 'Chưa đủ câu' }]]);
      expect(stack()).toEqual(['BOTTOM_TAB']);
    },
  );

  it.each([
    ['a reply with an error', () => serve({ heading: 'Giỏi' }, { status: 400 })],
    ['two failed requests', failTwice],
  ])('after %s, shows an error and a button that leads home', async (_, fail) => {
    fail();
    await open({ isFromLearnfeed: true });
    const title = 'Hệ thống quá tải, bạn thử lại sau nha.';
    expect(jest.mocked(showError).mock.calls).toEqual([[{ title }]]);
    expect(screen.getByText(title)).toBeTruthy();
    expect(screen.queryByText(/Giỏi|Thật tuyệt vời/)).toBeNull();
    await press('Về màn chính');
    expect(stack()).toEqual(['BOTTOM_TAB']);
    expect(store.getState().render.isRenderLearnFeed).toBe(true);
  });

  it('can be requested again after a failure, without repeating the talk', async () => {
    failTwice();
    await open();
    serve({ heading: 'Giỏi' });
    await press('Thử lại');
    await wait(2000);
    expect(screen.getByText('Giỏi')).toBeTruthy();
    await press('Thử lại');
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });

  it('is shown even if the summary is empty, and is requested with the ids of the talk', async () => {
    serve(null);
    await open({ fromCreateSituation: true, is_active_ending: true, lessonId: 3 });
    expect(screen.getByText(PRAISE)).toBeTruthy();
    expect(showError).not.toHaveBeenCalled();
    const { what, body } = sent()[0]!;
    expect(what).toBe('POST /kivo/api/v1/kivo-open/gpt_personalization/summary');
    const { conversation_id } = talk;
    expect(body).toMatchObject({ conversation_id, ai_lumora_topic_id: 7, topic_id: 7 });
    expect(body).not.toHaveProperty('onboard_lesson_id');
  });
});

it('requests the result of an onboarding talk again on "Thử lại", and retries later if that fails too', async () => {
  const asked = () => sent().filter(({ what }) => what.endsWith('/summary'));
  failTwice();
  await open({ isOnboardFlow: true, lessonId: 3 });
  jest.mocked(transmit).mockResolvedValue({ headers: {}, data: null, problem: 'NETWORK_ERROR' });
  await press('Thử lại');
  await wait(2000);
  await press('Tiếp tục');
  expect(stack()).toEqual(['BOTTOM_TAB']);
  const lost = asked().length;
  serve({});
  await sendUnsent();
  await sendUnsent();
  expect(asked().slice(lost)).toEqual([asked()[0]]);
});

it.each([
  ['dismissed', () => (frontParams() as { onBack: () => void }).onBack()],
  ['finished', goBack],
])('does not offer a survey again after it was %s', async (how, leave) => {
  const data = { survey_url: 'https://form.test' };
  await openWith({ popup: { type: 'QUIBO_LUCKY_NUMBER_TOPIC_SURVEY', data } });

  await press('Về màn chính');
  expect(stack()).toEqual(['BOTTOM_TAB', 'RESULT_SCREEN', 'SURVEY_LEARN_SCREEN']);
  expect(frontParams()).toMatchObject({ link: 'https://form.test' });
  act(leave);
  if (how === 'finished') await press('Về màn chính');
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(sent().filter(({ what }) => what.endsWith('save_popup'))).toHaveLength(1);
});

describe('a correction', () => {
  const SAVE = { name: 'Lưu câu' };
  const onShow = jest.fn();
  const handleShow = jest.fn();
  beforeAll(() => {
    popupAddWordRef({ onShow, onReload: jest.fn() });
    popupChoosePhraseRef({ handleShow });
  });
  const answerSets = (reply: unknown) => act(() => onShow.mock.lastCall[5](reply));
  const isMarked = () => !!screen.queryByRole('button', { ...SAVE, selected: true });

  async function openCorrection(more: object, params?: ResultParams) {
    const skills_detail = { grammar: { level: 'A1' } };
    await openWith({ skills_detail, fix_sentences: [{ fixed_sentence: 'Tea!', ...more }] }, params);
    await press(params?.isOnboardFlow ? 'Xem nhận xét chi tiết' : 'Xem nhận xét');
  }

  it('is bookmarked while a lesson set contains it', async () => {
    await openCorrection({ is_saved: false });
    await press(SAVE.name);
    const asked = ['Tea!', 'ADD_SENTENCE', '', undefined, 'QUIBO_SUMMARY'];
    expect(onShow.mock.lastCall.slice(0, 5)).toEqual(asked);
    answerSets([]);
    // A second reply changes nothing.
    answerSets([]);
    expect(isMarked()).toBe(true);

    await press(SAVE.name);
    expect(onShow.mock.lastCall[1]).toBe('REMOVE_SENTENCE');
    answerSets({ is_sentence_remained: true });
    expect(isMarked()).toBe(true);
    answerSets({ is_sentence_remained: false });
    expect(isMarked()).toBe(false);
  });

  it.each([
    [false, 0],
    [true, 1],
  ])(
    'with isOnboardFlow %s, shows %i bookmark buttons after parts of it were saved',
    async (isOnboardFlow, marks) => {
      await openCorrection({ is_saved: false, separated_sentences: ['A', 'B'] }, { isOnboardFlow });
      await press(SAVE.name);
      handleShow.mock.lastCall[0].handleNext(['B']);
      expect([onShow.mock.lastCall[1], onShow.mock.lastCall[6]]).toEqual(['ADD_SENTENCE', ['B']]);
      answerSets([]);
      expect(screen.queryAllByRole('button', SAVE)).toHaveLength(marks);
    },
  );
});

it("plays the server's audio of a word, and only of the last word pressed", async () => {
  const improve_words = ['tea', 'milk'];
  await openWith({ skills_detail: {}, improve_words });
  await press('Xem nhận xét');
  const heard = () => {
    const players = screen.UNSAFE_queryAllByType(MediaPlayer).map(({ props }) => props);
    return players.filter(({ paused }) => !paused).map(({ source }) => source.uri);
  };

  serve({ audio_url: 'tea.mp3' });
  await press('Tea');
  expect(lastSent().body).toMatchObject({ text: 'tea', source: 'Quibo_summary' });
  expect(heard()).toEqual(['tea.mp3']);

  serveFailure();
  await press('Milk');
  expect(heard()).toEqual([]);
  expect(showError).toHaveBeenCalledTimes(1);
  const asked = sent().length;
  await press('Tea');
  expect(heard()).toEqual(['tea.mp3']);
  expect(sent()).toHaveLength(asked);
});

describe('in an onboarding lesson', () => {
  it.each([
    ['first_talk', [['first_talk']]],
    [12, []],
  ])(
    'with the step id %j, logs the events %j, and continues the lesson once',
    async (lesson_detail_id, events) => {
      const onNext = jest.fn();
      const skills_detail = { pronunciation: { score: 0 }, vocabulary: { level: 'A1' } };
      await openWith(
        { skills_detail },
        { isOnboardFlow: true, lesson_detail_id, onNext, lessonId: 3 },
      );
      expect(jest.mocked(newEventLog).mock.calls).toEqual(events);
      expect(sent()[0]?.body).toMatchObject({ onboard_lesson_id: 3 });
      expect([screen.queryByText('PHÁT ÂM'), screen.getByText('A1')]).toEqual([
        null,
        expect.anything(),
      ]);

      const next = screen.getByRole('button', { name: 'Tiếp tục' });
      fireEvent.press(next);
      fireEvent.press(next);
      expect(onNext.mock.calls).toEqual([[]]);
      expect(stack()).toEqual(['BOTTOM_TAB']);
    },
  );
});
