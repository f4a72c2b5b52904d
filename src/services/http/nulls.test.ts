import { api, apiKeepingNulls } from './client';
import { serve, serveFailure } from './fake-server';

jest.mock('./transport', () => ({ transmit: jest.fn() }));

it.each<[string, string[], unknown, unknown]>([
  [
    'removes nulls from members, however deep',
    [],
    { a: null, b: [{ c: null, d: 0 }] },
    { b: [{ d: 0 }] },
  ],
  ['removes nulls from lists', [], [[null, ''], null, [false]], [[''], [false]]],
  ["removes the null of the body's own data", [], null, undefined],
  ['removes the null of a data member further down', [], { data: null }, {}],
  [
    'keeps nulls that have a given name',
    ['a'],
    { a: null, b: { a: null, c: null } },
    { a: null, b: { a: null } },
  ],
  [
    'removes nulls from the contents of a member with a given name',
    ['a'],
    { a: [null, { b: null }] },
    { a: [{}] },
  ],
  [
    'keeps only the nulls inside a member if its given name ends in ".*"',
    ['a.*'],
    [{ a: [null, 1] }, { a: null }],
    [{ a: [null, 1] }, {}],
  ],
])('%s', async (_, kept, sent, read) => {
  serve(sent, { message: null });
  const { url: _url, data, ...others } = await apiKeepingNulls(...kept).post('/a');
  expect(data).toStrictEqual(read);
  expect(others).toStrictEqual({ status: 200 });
});

it('removes the nulls from a refusal too', async () => {
  serveFailure(429, { data: { title: null } });
  await expect(api.get('/a')).rejects.toHaveProperty('data', {});
});
