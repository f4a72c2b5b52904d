import { act, render } from '@testing-library/react-native';
import { reloadAppAsync } from 'expo';

import { Root } from './Root';
import { useAppServices as mockUseAppServices } from './services';

/** Asks the phone for the link that the learner has tapped. The phone hands over each link only once. */
const mockTakeLink = jest.fn(() => null);

jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  reloadAppAsync: jest.fn(async () => {}),
  requireNativeModule: () => ({ addListener: () => ({ remove() {} }) }),
}));
jest.mock('expo-linking', () => ({
  getLinkingURL: () => mockTakeLink(),
  clearInitialURL() {},
}));
jest.mock('./mounted', () => ({ features: [] }));
jest.mock('#/services/remote-config', () => ({ fetchConfig: async () => {} }));
// Jest can't follow the lazy import of the app.
jest.mock('#/hooks/loaded-component', () => ({
  useLoadedComponent: () => ({
    Loaded() {
      mockUseAppServices();
      return null;
    },
  }),
}));

const mount = async () => {
  const root = render(<Root />);
  await act(async () => {});
  return root;
};

it('leaves a tapped link to the restarted scripts when Android mounts the app a second time', async () => {
  const first = await mount();
  const second = await mount();
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  expect(mockTakeLink).toHaveBeenCalledTimes(1);
  first.unmount();
  second.unmount();

  // If Android has removed the first one before, the app goes on.
  await mount();
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  expect(mockTakeLink).toHaveBeenCalledTimes(2);
});

it("shows the app a second time if the scripts can't restart", async () => {
  jest.mocked(reloadAppAsync).mockRejectedValueOnce(new Error('broken'));
  await mount();
  mockTakeLink.mockClear();
  await mount();
  expect(mockTakeLink).toHaveBeenCalledTimes(1);
});
