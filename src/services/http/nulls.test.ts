import { api, apiKeepingNulls } from './client';
import { serve, serveFailure } from './fake-server';

jest.mock('./transport', () => ({ transmit: jest.fn() }));

it.each<[string, string[], unknown, unknown]>([
  ['members, however deep', [], { a: null, b: [{ c: null, d: 0 }] }, { b: [{ d: 0 }] }],
  ['items of lists', [], [[null, ''], null, [false]], [[''], [false]]],
  ["all but the body's own data", [], null, null],
  ['a deeper data too', [], { data: null }, {}],
  [
    'all but a named member',
    ['a'],
    { a: null, b: { a: null, c: null } },
    { a: null, b: { a: null } },
  ],
  ['those inside a named member', ['a'], { a: [null, { b: null }] }, { a: [{}] }],
  ['all but what is kept whole', ['a.*'], [{ a: [null, 1] }, { a: null }], [{ a: [null, 1] }, {}]],
])('removes the nulls from a reply: %s', async (_, kept, sent, read) => {
  serve(sent, { message: null });
  const { url: _url, ...body } = await apiKeepingNulls(...kept).post('/a');
  expect(body).toStrictEqual({ status: 200, data: read });
});

it('removes the nulls from a refusal too', async () => {
  serveFailure(429, { data: { title: null } });
  await expect(api.get('/a')).rejects.toHaveProperty('data', {});
});
