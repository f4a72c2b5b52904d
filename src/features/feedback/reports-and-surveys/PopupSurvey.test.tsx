import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupSurveyRef } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { goesOn } from '#/components/windows/goes-on';

import PopupSurvey from './PopupSurvey';

const Popup = goesOn(PopupSurvey);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('starts its countdown again whenever it opens, and closes when a button is pressed or the time is up', () => {
  const [onPressed, onTimeUp] = [jest.fn(), jest.fn()];
  renderInHost(<Popup />);
  act(() =>
    popupSurveyRef.current?.setData({
      right: { content: 'Ở lại', callBack: onPressed },
      timer: { content: 3, callBack: onTimeUp },
    }),
  );

  act(() => popupSurveyRef.current?.onShow());
  pass(2000);
  expect(screen.getByText('Tự động thoát sau 1 giây')).toBeTruthy();
  // There is only one button, because the second one has no text.
  fireEvent.press(screen.getByRole('button'));
  expect(onPressed).not.toHaveBeenCalled();
  pass(5000);
  expect(onTimeUp).not.toHaveBeenCalled();

  act(() => popupSurveyRef.current?.onShow());
  expect(screen.getByText('Tự động thoát sau 3 giây')).toBeTruthy();
  pass(3000);
  pass(1000);
  expect(screen.queryByText('Ở lại')).toBeNull();
  expect(onPressed).toHaveBeenCalledTimes(1);
  expect(onTimeUp).toHaveBeenCalledTimes(1);
});
