import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate } from '#/services/navigation';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { lessonSets } from '../feature';
import { ModalRemove } from '../popups/ModalRemove';
import { addSentence, removeSentence } from '../popups/requests';
import { updatePhrases } from '../slice';
import AddItemTopicScreen from './AddItemTopicScreen';
import DetailMyLessonSetScreen from './DetailMyLessonSetScreen';
import MyLessonSetScreen from './MyLessonSetScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

const { MY_LESSON_SET_SCREEN, DETAIL_MY_LESSON_SET_SCREEN, ADD_ITEM_TOPIC_SCREEN } = SCREEN_NAME;

const market = { bucket_id: 1, name: 'Đi chợ', quantity: 2 };
const data = { bucket_id: 1, name: 'Đi chợ' };
const hello = { id: 11, type: 'NEW', sentence_en: 'Hello.' };
const bye = { id: 12, type: 'NEW', sentence_en: 'Bye.' };

const has = (text: string) => screen.queryByText(text) !== null;
const posts = (path: string) =>
  sent().flatMap(({ what, body }) => (what.endsWith(path) ? [body] : []));

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait();
}

/** Presses the button that removes a set or phrase, then confirms. */
async function remove(name: string) {
  await press(`Xoá ${name}`);
  await wait(350);
  await press('Xoá');
  await wait(500);
}

async function open(name: string, Screen: ComponentType, params?: object) {
  const WithPopup = () => (
    <>
      <Screen />
      <ModalRemove />
    </>
  );
  renderRoute(name as never, WithPopup, params);
  await wait();
}

beforeAll(() => startStore([{ slices: flagSlices }, lessonSets]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest
    .mocked(transmit)
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
});
afterEach(() => jest.useRealTimers());

it("puts a set back into the list if it can't be removed, and keeps the list's title when the learner returns", async () => {
  serve([market]);
  await open(MY_LESSON_SET_SCREEN, MyLessonSetScreen, { item: { name: 'Của tôi' } });
  await press('Sửa');
  serveFailure();
  await remove('Đi chợ');
  expect(posts('remove_bucket')).toMatchObject([{ bucket_id: 1 }]);
  expect(showError).toHaveBeenCalledTimes(1);
  expect(has('2 cụm từ')).toBe(true);

  serve({});
  await remove('Đi chợ');
  expect(has('2 cụm từ')).toBe(false);
  expect(screen.queryByRole('button', { name: 'Xong' })).toBeNull();

  act(() => navigate(ADD_ITEM_TOPIC_SCREEN, { data }));
  serveFailure();
  act(() => navigate(MY_LESSON_SET_SCREEN));
  await wait();
  expect(has('Của tôi')).toBe(true);
  expect(showError).toHaveBeenCalledTimes(1);
});

it.each([
  [2, DETAIL_MY_LESSON_SET_SCREEN],
  [0, ADD_ITEM_TOPIC_SCREEN],
])('opens a set of %i phrases in %s', async (quantity, route) => {
  serveFailure();
  await open(MY_LESSON_SET_SCREEN, MyLessonSetScreen);
  serve([{ ...market, quantity }]);
  await press('Thử lại');
  fireEvent.press(screen.getByText('Đi chợ'));
  expect(stack()).toEqual(['BOTTOM_TAB', MY_LESSON_SET_SCREEN, route]);
});

it('colours the letters of a phrase by their scores, and shows plain text if the phrase has no score', async () => {
  const word = {
    letters: [
      { letter: 'H', score: 49 },
      { letter: 'i', score: 74.5 },
    ],
  };
  serve({
    sentences: [
      { ...hello, type: 'LEARNED', score: 75, score_detail: [word] },
      { ...bye, type: 'LEARNED' },
    ],
  });
  await open(DETAIL_MY_LESSON_SET_SCREEN, DetailMyLessonSetScreen, { data });
  expect(screen.getByText('H')).toHaveStyle({ color: '#FF3A30' });
  expect(screen.getByText('i')).toHaveStyle({ color: '#FF9500' });
  expect(screen.getByText('75%')).toHaveStyle({ color: '#5BB462' });
  expect(has('Bye.')).toBe(true);
  expect(screen.getAllByText(/%$/)).toHaveLength(1);
});

it('shows at once that a phrase has been added or removed elsewhere, without loading again', async () => {
  serve([{ ...market, quantity: 0 }]);
  await open(MY_LESSON_SET_SCREEN, MyLessonSetScreen);
  act(() => void store.dispatch(updatePhrases({ ...data, phrases: [] })));
  const sentence = { sentence_en: 'Hello.', sentence_vi: null, audio: null };
  serve([{ sentence_id: 11 }]);
  await act(() => ask(addSentence, { sentence, bucket_ids: [1], source: 'MYSELF' }));
  expect(has('1 cụm từ')).toBe(true);
  screen.unmount();

  serve({ sentences: [hello, bye] });
  await open(DETAIL_MY_LESSON_SET_SCREEN, DetailMyLessonSetScreen, { data });
  serve({});
  await act(() => ask(removeSentence, { sentence_ids: [11] }));
  expect([has('Hello.'), has('Bye.')]).toEqual([false, true]);
});

describe('the editor of a lesson set', () => {
  const edit = (phrases: object[], params?: object) =>
    open(ADD_ITEM_TOPIC_SCREEN, AddItemTopicScreen, {
      data: { ...data, listDataContent: phrases },
      ...params,
    });
  const field = () => screen.getByLabelText('Thêm cụm từ mới');

  it("keeps the text if it can't be added, and moves a phrase to the top if the set already contains it", async () => {
    await edit([hello, bye]);
    expect(screen.getByRole('button', { name: 'Thêm mới' })).toBeDisabled();
    fireEvent.changeText(field(), 'Bye.\n\nSee you ');
    serveFailure(500, { message: 'Internal' });
    await press('Thêm mới');
    expect(showError).toHaveBeenCalledWith({ title: 'Đã có lỗi xảy ra' });
    expect(field()).toHaveDisplayValue('Bye.\n\nSee you ');
    serve(undefined, { status: 404, message: 'Mình chưa dịch được câu này.' });
    await press('Thêm mới');
    expect(showError).toHaveBeenLastCalledWith({ title: 'Mình chưa dịch được câu này.' });

    const { id, ...known } = bye;
    serve([{ ...known, sentence_id: id }]);
    await press('Thêm mới');
    expect(posts('add_sentence')[2]).toMatchObject({
      sentence: { sentence_en: 'Bye.. See you', sentence_vi: null, audio: null },
      source: 'MYSELF',
      bucket_ids: [1],
    });
    expect(field()).toHaveDisplayValue('');
    const rows = screen.getAllByRole('button', { name: /^Nghe/ });
    expect(rows.map(({ props }) => props.accessibilityLabel)).toEqual(['Nghe Bye.', 'Nghe Hello.']);
  });

  it('removes two phrases at the same time, and leads back to the list of sets once the set is empty', async () => {
    await edit([hello, bye]);
    const answers: (() => void)[] = [];
    jest
      .mocked(transmit)
      .mockImplementation(
        () =>
          new Promise((resolve) =>
            answers.push(() =>
              resolve({ status: 200, data: { status: 200, data: {} }, headers: {} }),
            ),
          ),
      );
    await remove('Hello.');
    await remove('Bye.');
    expect(posts('remove_sentence')).toMatchObject([
      { sentence_ids: [11] },
      { sentence_ids: [12] },
    ]);
    fireEvent.changeText(field(), 'Hi');
    await act(async () => answers[0]!());
    expect(has('Hello.')).toBe(false);
    expect(screen.getByRole('button', { name: 'Thêm mới' })).toBeBusy();
    await act(async () => answers[1]!());
    expect(has('Chưa có cụm từ nào trong chủ đề học này')).toBe(true);
    expect(screen.getByRole('button', { name: 'Thêm mới' })).not.toBeBusy();

    await press('Quay lại');
    expect(stack()).toEqual(['BOTTOM_TAB', MY_LESSON_SET_SCREEN]);
  });

  it('keeps what the learner types while the previous phrase is being saved', async () => {
    await edit([hello]);
    fireEvent.changeText(field(), 'Bye.');
    serve([{ ...bye, sentence_id: bye.id }]);
    fireEvent.press(screen.getByRole('button', { name: 'Thêm mới' }));
    fireEvent.changeText(field(), 'See you');
    await wait();
    expect(screen.getByRole('button', { name: 'Nghe Bye.' })).toBeOnTheScreen();
    expect(field()).toHaveDisplayValue('See you');
  });

  it('adds a phrase once if the button is pressed twice, and reports a failure even if the learner has left', async () => {
    await edit([hello]);
    fireEvent.changeText(field(), 'Bye.');
    let fail: ((reason: object) => void) | undefined;
    jest.mocked(transmit).mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
    const add = screen.getByRole('button', { name: 'Thêm mới' });
    await act(async () => [add, add].forEach((button) => fireEvent.press(button)));
    expect(posts('add_sentence')).toHaveLength(1);
    await press('Xong');
    await act(async () => fail!({}));
    expect(showError).toHaveBeenCalledWith({ title: 'Đã có lỗi xảy ra' });
  });

  it.each([
    [true, ['BOTTOM_TAB', DETAIL_MY_LESSON_SET_SCREEN]],
    [false, ['BOTTOM_TAB']],
  ])(
    'opens the set after "Xong" only if it is new (new: %s, open screens: %j)',
    async (isNew, routes) => {
      await edit([hello], { isNew });
      await press('Xong');
      expect(stack()).toEqual(routes);
    },
  );
});
