import NetInfo from '@react-native-community/netinfo';
import { act, screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { serve, serveFailure } from '#/services/http/fake-server';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import ResultIpaScreen from './ResultIpaScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed]));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('loads its text when the app is online again, if it was opened offline', async () => {
  let report: (isConnected: boolean) => void = () => {};
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    report = (isConnected) => listener({ isConnected } as never);
    report(false);
    return () => {};
  });
  serveFailure();
  renderRoute('RESULT_IPA_SCREEN', ResultIpaScreen, { data: { lesson_id: 7 } });
  await wait(1000);
  serve({ title: 'Xong rồi' });
  act(() => report(true));
  await wait(100);
  screen.getByText('Xong rồi');
});
