import { isSafeAddress } from './safe-address';

jest.mock('#/constants/settings', () => ({ settings: { API_URL: 'http://localhost:3000/api' } }));

it.each([
  ['https://example.com/policy', true],
  ['HTTPS://example.com', true],
  ['http://localhost:3000/policy', true],
  ['http://localhost:3000@example.com/', false],
  ['http://example.com', false],
  ['javascript:alert(1)', false],
  ['data:text/html,https://example.com', false],
  ['file:///etc/hosts', false],
  ['//example.com', false],
  ['example.com', false],
  ['', false],
])('decides whether "%s" is safe: %s', (address, isSafe) =>
  expect(isSafeAddress(address)).toBe(isSafe),
);
