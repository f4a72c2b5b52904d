import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import OutlineTestScreen from './OutlineTestScreen';

jest.mock('#/services/problems');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const outline = {
  title: 'Bài kiểm tra A1',
  content: [{ name: 'Cách làm', details: ['Nghe câu hỏi'] }],
  background_image: 'https://pictures.test/office.png',
  avatar: 'https://pictures.test/anna.png',
};

async function open(params?: object) {
  renderRoute('OUTLINE_TEST_SCREEN', OutlineTestScreen, params);
  await wait(400);
}

const start = () => screen.getByRole('button', { name: 'Bắt đầu' });

/** Presses the button twice before the next render. */
async function pressTwice() {
  const button = start();
  await act(async () => [button, button].forEach((each) => fireEvent.press(each)));
  await wait(1000);
}

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  jest
    .mocked(transmit)
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
});
afterEach(() => jest.useRealTimers());

it.each([
  [{ data: { test_id: 3 } }, '3', 3],
  [{ data: {} }, '1', 1],
  [undefined, '1', 1],
])('given the parameters %j, starts test %s, and only once', async (params, asked, test_id) => {
  serve(outline);
  await open(params);
  expect(lastSent()).toMatchObject({
    what: 'GET /kivo/api/v1/kivo-open/level_test/outline',
    query: { test_id: asked },
  });
  expect(screen.getByText('Nghe câu hỏi')).toBeTruthy();

  await pressTwice();
  expect(stack()).toEqual(['BOTTOM_TAB', 'OUTLINE_TEST_SCREEN', 'AI_TEST_SCREEN']);
  expect(frontParams()).toEqual({
    test_id,
    imgBackground: outline.background_image,
    character: { avatar: outline.avatar },
  });
  act(goBack);
  expect(sent()).toHaveLength(1);
});

it('explains at every press why a test is locked, and never starts it', async () => {
  serve({
    ...outline,
    popup: { title: 'Nghỉ một chút nhé', description: 'Mai thử lại <b>nha</b>' },
  });
  await open();
  for (const _ of [1, 2]) {
    await pressTwice();
    expect(screen.getByText('Nghỉ một chút nhé')).toBeTruthy();
    fireEvent.press(screen.getByRole('button', { name: 'Mình hiểu rồi' }));
    await wait(1000);
    expect(screen.queryByText('Nghỉ một chút nhé')).toBeNull();
  }
  expect(stack()).toEqual(['BOTTOM_TAB', 'OUTLINE_TEST_SCREEN']);
});

it('doesn’t start the test while the outline is loading, but does if loading fails', async () => {
  await open();
  await pressTwice();
  expect(stack()).toEqual(['BOTTOM_TAB', 'OUTLINE_TEST_SCREEN']);
  screen.unmount();

  jest.spyOn(console, 'warn').mockImplementation();
  serveFailure();
  await open({ data: { test_id: 2 } });
  serve(null);
  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  await wait(400);
  expect(screen.getByRole('button', { name: 'Thử lại' })).toBeTruthy();
  await pressTwice();
  expect(frontParams()).toEqual({ test_id: 2, character: {} });
});
