import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { press } from '#/features/lessons/lesson-base/render-lesson';

import { players, renderStep } from '../render-step';
import type { InteractiveVideo } from './film';
import { VideoInterative } from './VideoInterative';

jest.mock('#/media/players/fetch-video', () => ({
  fetchVideo: async (address: string) => address,
}));

const { seek } = jest.requireMock<{ seek: jest.Mock }>('#/platform/playback/media-player');

const FILM: InteractiveVideo = {
  video: 'cafe.mp4',
  questions: [
    {
      question_en: 'Tea?',
      intro_end_timestamp: 2000,
      answers: [
        { answer_en: 'Yes', answer_start_timestamp: 4000, answer_end_timestamp: 5000 },
        { answer_en: 'No', answer_start_timestamp: 6000, answer_end_timestamp: 7000 },
      ],
    },
  ],
};

async function open(data = FILM, isLastLesson = false) {
  const props = { isLastLesson, toNextModule: jest.fn(), handleCloseWithChat: jest.fn() };
  const step = renderStep(<VideoInterative data={{ data }} {...props} />);
  await act(async () => {});
  return { ...step, ...props };
}

const reach = (currentTime: number) => act(() => players()[0]?.onProgress?.({ currentTime }));
const isPlaying = () => players()[0]?.paused === false;
const tapFilm = () => fireEvent.press(screen.getByTestId('film'));

beforeEach(() => {
  jest.useFakeTimers();
  seek.mockClear();
});
afterEach(() => jest.useRealTimers());

it.each([
  [false, 'Tiếp tục'],
  [true, 'Hoàn thành'],
])(
  'plays the reply to the first answer pressed, and ends only once (last step: %p)',
  async (isLast, way) => {
    const { toNextModule } = await open(FILM, isLast);
    reach(1900);
    expect(isPlaying()).toBe(false);
    press('No');
    press('Yes');
    expect(seek.mock.calls).toEqual([[6]]);
    expect(screen.getByRole('button', { selected: true })).toHaveTextContent('No');
    expect(isPlaying()).toBe(true);

    reach(6.9);
    expect(screen.queryByText('Tea?')).toBeNull();
    press(way);
    press(way);
    expect(toNextModule.mock.calls).toEqual([[]]);
  },
);

it.each([
  ['the lead-in to a question', 1, true],
  ['a question', 1.9, false],
])(
  'asks during %s whether to leave, and then resumes only if the film was playing',
  async (_name, at, resumes) => {
    const { hold } = await open();
    reach(at);
    tapFilm();
    press('Thoát video');
    expect(isPlaying()).toBe(false);
    press('Học tiếp');
    expect(isPlaying()).toBe(resumes);

    hold(true);
    expect(isPlaying()).toBe(false);
    hold(false);
    expect(isPlaying()).toBe(resumes);
  },
);

it('keeps the close icon visible while taps continue, and leaves the lesson when the icon is pressed', async () => {
  const { handleCloseWithChat, toNextModule } = await open();
  tapFilm();
  pass(2000);
  expect(screen.queryByLabelText('Thoát video')).toBeNull();
  tapFilm();
  pass(1500);
  tapFilm();
  pass(900);
  press('Thoát video');
  press('Tạm dừng');
  expect(handleCloseWithChat).toHaveBeenCalledTimes(1);
  expect(toNextModule).not.toHaveBeenCalled();
});

it("offers the next question while the video can't be played", async () => {
  const { toNextModule } = await open();
  const fail = () => act(() => players()[0]?.onError?.({ message: 'gone' }));
  fail();
  expect(screen.getByText('Câu tiếp theo')).toBeTruthy();
  reach(1);
  expect(screen.queryByText('Câu tiếp theo')).toBeNull();
  fail();
  press('Câu tiếp theo');
  expect(toNextModule).toHaveBeenCalledTimes(1);
});

it('offers the next question if there is no video', async () => {
  const { toNextModule } = await open({});
  press('Câu tiếp theo');
  expect(toNextModule).toHaveBeenCalledTimes(1);
});
