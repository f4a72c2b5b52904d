import { act, fireEvent, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import SurveyWebScreen from './SurveyWebScreen';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

const onBack = jest.fn();

beforeAll(() => startStore([{ slices: flagSlices }, accounts]));
beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  renderRoute('SURVEY_WEB_SCREEN', SurveyWebScreen, { link: 'https://forms.example/a', onBack });
  await wait();
});
afterEach(() => jest.useRealTimers());

it.each(['Thoát khảo sát', 'Quay lại'])('after a failure, leaves the form with "%s"', (name) => {
  act(() => screen.UNSAFE_getByType(WebView).props.onError());
  const button = screen.getByRole('button', { name });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onBack).toHaveBeenCalledTimes(1);
  expect(stack()).toEqual(['BOTTOM_TAB', 'SURVEY_WEB_SCREEN']);
});

it('goes one screen back once the form has been sent', async () => {
  act(() => {
    screen.UNSAFE_getByType(WebView).props.onMessage({ nativeEvent: { data: '{"success":true}' } });
  });
  await wait(5100);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(onBack).not.toHaveBeenCalled();
});
