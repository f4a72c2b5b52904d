import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';

import { ListenWord } from './ListenWord';

jest.mock('#/media/global-audio', () => ({ playAudio: jest.fn() }));
jest.mock('#/media/SpeedVoice', () => ({ SpeedVoice: () => null }));
jest.useFakeTimers();

it('takes two words for one blank, whatever space is between them', () => {
  const toNextModule = jest.fn();
  const data = {
    sentence: 'Make yourself at home!',
    question: 'Make yourself _ !',
    words: ['at\u00a0home', 'at'],
  };
  renderInHost(<ListenWord data={{ type: 'LISTENING', data }} toNextModule={toNextModule} />);
  for (const name of [/^at\shome/, 'Kiểm tra', 'Tiếp tục']) {
    fireEvent.press(screen.getByRole('button', { name }));
    pass(1000);
  }
  expect(toNextModule).toHaveBeenCalledTimes(1);
});
