import { screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import FinishPointScreen from './FinishPointScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

async function open() {
  renderRoute('FINISH_POINT_SCREEN', FinishPointScreen, {
    lesson_detail_id: 1,
    conversation_id: 5,
  });
  await wait();
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

const NOTHING = 'Bạn phải thành công ít nhất một câu';
it.each<[object, ...(string | RegExp)[]]>([
  [{ pronounce_score: 0.746, response_time: 2.99 }, '75%', /^Chuẩn bản xứ/, '2.99s', /^Quá ổn/],
  [{ pronounce_score: 0.744, response_time: 7 }, '74%', /^Không tệ/, '7s', /^Cố thêm/],
  [{ pronounce_score: 0.49, response_time: 7.01 }, '49%', /50% nhé/, '7.01s', /đạt 3 giây/],
  [{ pronounce_score: 0.004 }, '0%', NOTHING, '0s', NOTHING],
])('shows %j as %s (%s) and %s (%s)', async (summary_data, ...texts) => {
  serve({ summary_data });
  await open();
  for (const text of texts) expect(screen.getAllByText(text)).not.toHaveLength(0);
});

it('shows no praise if the result can’t be loaded', async () => {
  serveFailure();
  await open();
  expect(screen.queryByText('Tuyệt vời')).toBeNull();
  expect(screen.getByText(/Bạn ấn thử lại nha/)).toBeTruthy();
});
