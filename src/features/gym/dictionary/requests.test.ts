import { settings } from '#/constants/settings';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { logoutUser, startStore, store } from '#/store/store';

import { scramble } from '../../../../server/core/scramble';
import { dictionary } from './feature';
import { loadMore, searchText, translateText } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([dictionary]));
beforeEach(() => {
  jest.mocked(transmit).mockReset();
  GlobalVariable.accessToken = 'tok';
  store.dispatch(logoutUser());
});

const entries = (...words: string[]) => words.map((word, id) => ({ id, word }));
const record = (list_vocabulary?: object[], total_page = 3) => ({
  success: true,
  total_page,
  list_vocabulary,
});
const serveScrambled = (content: object) => serve(scramble(settings.KEY_XOR_ENCODE, content));
const serveOutside = (result: string) => serve(undefined, { result });

const held = () => store.getState().dic.searchText;
const heldWords = () => held()?.list_vocabulary?.map(({ id, word }) => `${id} ${word}`);
const search = (word: string) => ask(searchText, { word, page: 1 });

it.each([
  ['a signed-in learner', 'tok', '', { word: 'run', page: '1', encrypt: 'true' }],
  ['a guest', undefined, 'kivo-open/', { word: 'run' }],
])('sends a search by %s to the right path', async (_, accessToken, path, query) => {
  GlobalVariable.accessToken = accessToken;
  serveScrambled(record(entries('running')));
  await search('run');
  expect(lastSent().what).toBe(`GET /learnext/api/v1/${path}dictionary/search`);
  expect(lastSent().query).toMatchObject(query);
  expect('page' in lastSent().query).toBe('page' in query);
});

it.each([
  ['run', entries('running', 'runner'), undefined, ['0 running', '1 runner'], 3],
  ['thank  you ', entries('Thank\u00a0you'), undefined, ['0 Thank\u00a0you'], 3],
  ['ban', entries('bạn'), 'cấm', ['0 bạn', '-1 ban'], 1],
  ['ran', entries('running'), 'đã chạy', ['0 running', '-1 ran'], 1],
  ['xyz', undefined, 'gì đó', ['-1 xyz'], 1],
  ['xyz', [], '', undefined, undefined],
])(
  "asks the translation service only if the word (%s) appears in none of the server's results (%j)",
  async (word, list, outside, words, pages) => {
    serveScrambled(record(list));
    if (outside !== undefined) serveOutside(outside);
    const found = await search(word);
    expect(found.success ?? found.total_page).toBeTruthy();
    expect(heldWords()).toEqual(words);
    expect(held()?.total_page).toBe(pages);
    expect(sent()).toHaveLength(outside === undefined ? 1 : 2);
  },
);

it.each([
  ['null', null],
  ['a scrambled null', scramble(settings.KEY_XOR_ENCODE, null)],
])('translates the word if the server says with %s that it has found nothing', async (_, data) => {
  serve(data);
  serveOutside('gì đó');
  await search('xyz');
  expect(heldWords()).toEqual(['-1 xyz']);

  serve(data);
  serveOutside('');
  expect(await search('zyx')).toEqual({});
});

describe('a failed search', () => {
  it("asks the translation service, and reports the server's failure if the service fails, too", async () => {
    serveFailure(500, { message: 'Máy chủ đang bận' });
    serveOutside('chạy');
    await search('run');
    expect(held()).toMatchObject({ total_page: 1, list_vocabulary: [{ id: -1, word_vi: 'chạy' }] });

    store.dispatch(logoutUser());
    serveFailure(500, { message: 'Máy chủ đang bận' });
    serveFailure(404, { message: 'Not found' });
    await expect(search('run')).rejects.toMatchObject({ message: 'Máy chủ đang bận' });
    expect(held()).toBeNull();
  });

  it('reports a refusal without asking the translation service', async () => {
    serve(undefined, { status: 4299, message: 'Hết lượt' });
    await expect(search('run')).rejects.toMatchObject({ status: 4299, message: 'Hết lượt' });
    expect(sent()).toHaveLength(1);
  });
});

describe('a further page of results', () => {
  const next = (word: string, page: number, list: object[]) => {
    serveScrambled(record(list));
    return ask(loadMore, { word, page });
  };

  beforeEach(async () => {
    serveScrambled(record(entries('run', 'running')));
    await search('run');
  });

  it('is added to the results of its own word only, without duplicates', async () => {
    await next('runner', 2, [{ id: 9, word: 'runner' }]);
    expect(held()?.page).toBe(1);
    await next('run', 2, [...entries('run'), { id: 9, word: 'runner' }]);
    expect(heldWords()).toEqual(['0 run', '1 running', '9 runner']);
    expect(held()).toMatchObject({ page: 2, total_page: 3 });
  });

  it('counts as the last one if it repeats the first, as it does for guests', async () => {
    await next('run', 2, entries('run', 'running'));
    expect(held()).toMatchObject({ page: 2, total_page: 2 });
  });

  it('does not count as loaded if its request fails', async () => {
    serveFailure();
    await expect(ask(loadMore, { word: 'run', page: 2 })).rejects.toBeDefined();
    expect(held()?.page).toBe(1);
  });
});

it('returns a full entry even if the server marks it as unsuccessful', async () => {
  serveScrambled({ id: 7, word: 'run', success: false });
  expect(await ask(translateText, { id: 7 })).toMatchObject({ word: 'run' });
  expect(lastSent().what).toBe('GET /learnext/api/v1/dictionary/detail/7');
});
