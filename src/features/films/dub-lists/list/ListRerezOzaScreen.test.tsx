/*
 * Renders the screen of films to dub against a fake server whose reply has no data, and expects
 * the header and the empty message rather than a crash.
 */
import { screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { SCREEN_NAME } from '#/constants/route-names';
import { serve } from '#/services/http/fake-server';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import ListRerezOzaScreen from './ListRerezOzaScreen';

// Jest hoists this above the imports, so the HTTP client gets the mocked transport when it loads.
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('shows its header and an empty list if the reply has no data', async () => {
  serve();
  renderRoute(SCREEN_NAME.LIST_VOICE_OVER_SCREEN, ListRerezOzaScreen);
  await wait(1000);
  screen.getByText('Video lồng tiếng');
  screen.getByText('Chưa có gì ở đây cả.');
});
