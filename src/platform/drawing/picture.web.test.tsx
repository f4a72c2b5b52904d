import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { onReconnected } from '../start-up/reconnected';
import { Picture } from './picture.web';

jest.mock('../start-up/reconnected', () => ({ onReconnected: jest.fn() }));

const image = () => screen.root;

it('leaves an empty space where a picture fails to load, and reports the failure once', () => {
  const heard = { onLoad: jest.fn(), onError: jest.fn(), onLoadEnd: jest.fn() };
  const { rerender } = render(<Picture source="/gone.png" alt="Quán cà phê" {...heard} />);
  expect(image().props).toMatchObject({ src: '/gone.png', alt: 'Quán cà phê' });

  fireEvent(image(), 'error');
  // Neither the browser's icon for a broken image nor the alternative text is shown.
  expect(image().props).toMatchObject({ src: expect.stringMatching(/^data:/), alt: '' });
  const size = { naturalWidth: 1, naturalHeight: 1 };
  fireEvent(image(), 'load', { currentTarget: size });
  expect(heard.onLoad).not.toHaveBeenCalled();
  expect(heard.onError).toHaveBeenCalledTimes(1);
  expect(heard.onLoadEnd).toHaveBeenCalledTimes(1);

  rerender(<Picture source={{ uri: '/there.png' }} alt="Quán cà phê" {...heard} />);
  expect(image().props).toMatchObject({ src: '/there.png', alt: 'Quán cà phê' });
  fireEvent(image(), 'load', { currentTarget: size });
  expect(heard.onLoad.mock.lastCall).toMatchObject([{ source: { url: '/there.png', width: 1 } }]);
});

it('loads a failed picture again once the browser is back online', () => {
  render(<Picture source="/cafe.png" />);
  fireEvent(image(), 'error');
  const [reconnect] = jest.mocked(onReconnected).mock.lastCall!;
  act(reconnect);
  expect(image().props.src).toBe('/cafe.png');
});
