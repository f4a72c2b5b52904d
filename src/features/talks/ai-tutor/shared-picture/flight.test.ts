import type { View } from 'react-native';

import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';

import { addFrame, flyBack, flyIn, getFlight } from './flight';

jest.mock('#/platform/drawing/place-on-screen', () => ({ measureOnScreen: jest.fn() }));

const at = (py: number): ScreenPlace => ({ px: 0, py, width: 169, height: 200 });
const hidden = { px: 0, py: 0, width: 0, height: 0 };

it('moves a picture back to its card, even if the card has moved meanwhile', () => {
  jest.useFakeTimers();
  const card = {} as View;
  const header = {} as View;
  let cardPlaces = [at(416)];
  jest
    .mocked(measureOnScreen)
    .mockImplementation((view, tell) => tell(view === card ? cardPlaces.shift()! : at(0)));
  addFrame('card', 7, { view: { current: card }, uri: 'cafe.png', corner: 12 });
  addFrame('header', 7, { view: { current: header }, corner: 0 });

  flyIn(7);
  const flight = getFlight();
  expect(flight).toMatchObject({ to: 'header', places: { card: at(416) } });

  // On iPhones, a swipe back that is cancelled looks as if the outline opened again.
  flyIn(7);
  expect(getFlight()).toBe(flight);

  // The home screen can only be measured a few frames later.
  cardPlaces = [hidden, hidden, at(666)];
  flyBack();
  jest.advanceTimersByTime(100);
  expect(getFlight()).toMatchObject({ to: 'card', places: { card: { ...at(666), corner: 12 } } });
});
