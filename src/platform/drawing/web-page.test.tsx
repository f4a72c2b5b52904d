import { render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';

import { WebPage } from './web-page';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('Nothing opens it.'));
beforeEach(() => openURL.mockClear());

const openPage = (url: string) => {
  render(<WebPage url={url} onLoaded={() => {}} onFailed={() => {}} />);
  return screen.UNSAFE_getByType(WebView).props;
};

it.each([
  ['https://help.example/a', 'https://other.example', true],
  ['http://10.0.2.2:8080/a', 'http://10.0.2.2:8080/b', true],
  ['https://help.example/a', 'http://other.example', false],
  ['https://help.example/a', 'tel:19001234', false],
])('on the page %s, opens %s inside the app: %s', (page, url, isInside) => {
  expect(openPage(page).onShouldStartLoadWithRequest({ url })).toBe(isInside);
  expect(openURL.mock.calls).toEqual(isInside ? [] : [[url]]);
});

it('opens a link outside the app if it asks for a new browser window', () => {
  const targetUrl = 'https://other.example';
  openPage('https://help.example').onOpenWindow({ nativeEvent: { targetUrl } });
  expect(openURL).toHaveBeenCalledWith(targetUrl);
});
