import { api, apiKeepingNulls } from './client';
import { serve, serveFailure } from './fake-server';

jest.mock('./transport', () => ({ transmit: jest.fn() }));

it.each<[string, string[], unknown, unknown]>([
  ['in members, however deep', [], { a: null, b: [{ c: null, d: 0 }] }, { b: [{ d: 0 }] }],
  ['in lists', [], [[null, ''], null, [false]], [[''], [false]]],
  ["but not the body's own data", [], null, null],
  ['in members called data further down', [], { data: null }, {}],
  [
    'but not members with a kept name',
    ['a'],
    { a: null, b: { a: null, c: null } },
    { a: null, b: { a: null } },
  ],
  ['inside members with a kept name', ['a'], { a: [null, { b: null }] }, { a: [{}] }],
  [
    'but not inside members whose kept name ends in ".*"',
    ['a.*'],
    [{ a: [null, 1] }, { a: null }],
    [{ a: [null, 1] }, {}],
  ],
])('removes nulls from a reply: %s', async (_, kept, sent, read) => {
  serve(sent, { message: null });
  const { url: _url, ...body } = await apiKeepingNulls(...kept).post('/a');
  expect(body).toStrictEqual({ status: 200, data: read });
});

it('removes the nulls from a refusal too', async () => {
  serveFailure(429, { data: { title: null } });
  await expect(api.get('/a')).rejects.toHaveProperty('data', {});
});
