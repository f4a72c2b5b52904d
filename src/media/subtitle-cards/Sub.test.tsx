import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { ratioW } from '#/theme/scale';

import { Sub } from './Sub';

const STEP = ratioW(325);
const lines = [0, 1, 2, 3].map((place) => ({
  start_time: 1000 + place * 3000,
  end_time: 3500 + place * 3000,
  script_en: `Line ${place}.`,
}));

const timeNow = { current: 0 };
const video = {
  playTo: jest.fn((seconds: number) => {
    timeNow.current = seconds;
  }),
  changePause: jest.fn(),
  playVideo: jest.fn(),
  handleChangeLoading: jest.fn(),
};

const row = () => screen.UNSAFE_getByType(ScrollView);
const scrollTo = (place: number) =>
  fireEvent.scroll(row(), { nativeEvent: { contentOffset: { x: place * STEP } } });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  timeNow.current = 0;
  renderInHost(
    <Sub
      subs={lines}
      videoRef={{ current: video }}
      timeNow={timeNow}
      durationVideo={20}
      typeSub="ENG"
    />,
  );
});
afterEach(() => jest.useRealTimers());

it('seeks in the film when the learner moves the cards, but not when the cards follow the film', () => {
  timeNow.current = 4;
  pass(400);
  scrollTo(0.5);
  scrollTo(1);
  pass(400);
  expect(video.playTo).not.toHaveBeenCalled();

  fireEvent(row(), 'scrollBeginDrag');
  scrollTo(2);
  // The film continues meanwhile, but must not move the cards under the learner's finger.
  timeNow.current = 5;
  pass(1000);
  expect(video.playTo).not.toHaveBeenCalled();
  fireEvent(row(), 'scrollEndDrag');
  pass(100);
  scrollTo(3);
  pass(200);
  expect(video.playTo.mock.calls).toEqual([[10]]);
  expect(video.changePause.mock.calls).toEqual([[false, false]]);
});

it('does not seek when the learner returns to the same card', () => {
  fireEvent(row(), 'scrollBeginDrag');
  scrollTo(0.6);
  scrollTo(0);
  fireEvent(row(), 'scrollEndDrag');
  pass(200);
  expect(video.playTo).not.toHaveBeenCalled();
});

it('has no next button on the last card, and no back button on the first', () => {
  expect(screen.queryByLabelText('Câu trước')).toBeNull();
  for (const start of [4, 7, 10]) {
    fireEvent.press(screen.getByLabelText('Câu sau'));
    expect(video.playTo).toHaveBeenLastCalledWith(start);
    pass(400);
  }
  expect(screen.queryByLabelText('Câu sau')).toBeNull();
});
