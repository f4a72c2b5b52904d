import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GlobalVariable } from '#/services/global-variable';
import { localLog } from '#/services/local-log';
import { handleCheckPingNetwork, handleCheckPingSocket } from '#/services/ping';

import { GlobalNoInternet } from './GlobalNoInternet';
import { GlobalPing } from './GlobalPing';

jest.mock('#/services/ping', () => ({
  handleCheckPingNetwork: jest.fn(),
  handleCheckPingSocket: jest.fn(),
}));
jest.mock('#/store/store', () => ({
  store: { getState: () => ({ user: { profile: { id: 7 } } }) },
}));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 20, bottom: 0, left: 0, right: 0 }),
}));

const MINUTE = 60_000;
const events = () =>
  localLog.flatMap(({ details }) => (details as { error_type?: string })?.error_type ?? []);

beforeEach(() => {
  localLog.length = 0;
});

describe('the notice of a slow connection', () => {
  const answer = (network: number, socket: number) => {
    jest.mocked(handleCheckPingNetwork).mockResolvedValue(network);
    jest.mocked(handleCheckPingSocket).mockResolvedValue(socket);
  };
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const notice = () => screen.queryByText('Kết nối mạng không ổn định');

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('appears once per check, for five seconds', async () => {
    answer(250, 300);
    render(<GlobalPing />);
    await pass(4999);
    expect(notice()).toBeNull();
    await pass(1);
    expect(notice()).not.toBeNull();
    expect(GlobalVariable).toMatchObject({ maxPingUrl: 250, maxPingSocket: 300 });
    await pass(5000);
    expect(notice()).toBeNull();
    await pass(10 * MINUTE - 10_000);
    expect(notice()).not.toBeNull();
    expect(events().filter((type) => type === 'mang_cham')).toHaveLength(2);
    expect(events().filter((type) => type === 'network_unstable')).toHaveLength(2);
  });

  it('closes when tapped', async () => {
    answer(250, 100);
    render(<GlobalPing />);
    await pass(5000);
    fireEvent.press(notice()!);
    expect(notice()).toBeNull();
  });

  it('does not appear while the connection is good', async () => {
    answer(199, 100);
    render(<GlobalPing />);
    await pass(21 * MINUTE);
    expect(notice()).toBeNull();
    expect(events()).toEqual([]);
  });
});

it('shows the red bar only while the device is known to be offline', () => {
  let report: (info: { isConnected: boolean | null }) => void = () => {};
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    report = listener as typeof report;
    return () => {};
  });
  render(<GlobalNoInternet />);
  const bar = () => screen.queryByText('Không có kết nối internet');

  act(() => report({ isConnected: null }));
  expect(bar()).toBeNull();
  act(() => report({ isConnected: false }));
  expect(bar()).toBeVisible();
  expect(localLog).toMatchObject([{ details: { user: 7, error_type: 'network_fail' } }]);
  act(() => report({ isConnected: true }));
  expect(bar()).toBeNull();
});
