import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { ggTranslate } from './requests';

jest.mock('#/constants/settings', () => {
  const { settings } = jest.requireActual('#/constants/settings');
  return { settings: { ...settings, TRANSLATE_URL: 'https://words.test/translate' } };
});

const reply = jest.fn();
beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  globalThis.fetch = reply.mockReset();
});

const answerWith = (text: string) =>
  reply.mockResolvedValue({ status: 200, headers: new Headers(), text: async () => text });

it('asks the outside service and hands over its whole reply', async () => {
  const translation = { sentences: [{ trans: 'xin chào', orig: 'hello' }], src: 'en' };
  answerWith(JSON.stringify(translation));
  await expect(ask(ggTranslate, { word: 'hello' })).resolves.toEqual(translation);
  expect(reply.mock.calls[0][0]).toBe(
    'https://words.test/translate?dt=t&client=gtx&sl=en&tl=vi&dj=1&q=hello',
  );
});

it.each(['{}', ''])('fails by the empty reply "%s"', async (text) => {
  answerWith(text);
  await expect(ask(ggTranslate, { word: 'hello' })).rejects.toBeDefined();
});
