import { act, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';

import { LatePopups } from './LatePopups';

jest.mock('#/components/toasts/toast-facade');
jest.mock('#/services/problems');

let open: (names: string[]) => void;

function Popups() {
  const [names, setNames] = useState<string[]>();
  useEffect(() => {
    open = setNames;
  }, []);
  return <Text>{names ? names.join() : 'closed'}</Text>;
}

it('keeps the app running when popups fail to render, and lets them open again', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  renderInHost(
    <>
      <Text>Bài học</Text>
      <LatePopups load={async () => ({ default: Popups })} />
    </>,
  );
  await act(() => jest.advanceTimersByTimeAsync(300));
  screen.getByText('closed');

  act(() => open({} as string[]));
  expect(showError).toHaveBeenCalledTimes(1);
  screen.getByText('Bài học');

  pass(5000);
  screen.getByText('closed');
  act(() => open(['Đi chợ']));
  screen.getByText('Đi chợ');
});
