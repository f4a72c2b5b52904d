import { allowOtherOrigins } from './origins';

const mayRead = (origin: string, url = '/user/login', host = 'localhost:3000') => {
  const response = { setHeader: jest.fn() };
  allowOtherOrigins({ method: 'POST', url, headers: { host, origin } } as never, response as never);
  const [, allowed] = response.setHeader.mock.calls[0] ?? [];
  return allowed === origin;
};

it.each<[string, boolean, string, string?, string?]>([
  ['a development build', true, 'http://localhost:8081'],
  ['a development build by its address', true, 'http://127.0.0.1:8081'],
  ['another website', false, 'https://news.example'],
  ['a website with a similar name', false, 'http://localhost.news.example'],
  ['a frame without an origin', false, 'null'],
  ['the frame with a survey', true, 'null', '/survey'],
  ['a build for other devices', true, 'http://192.168.1.5:8081', '/user/login', '192.168.1.5:3000'],
])('%s may read replies: %s', (_, isAllowed, ...request) => {
  expect(mayRead(...request)).toBe(isAllowed);
});
