import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider, type ProviderProps } from 'react-redux';

import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';
import { useRequest } from '#/store/use-request';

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

it('asks the outside translation service and returns its whole reply', async () => {
  const translation = { sentences: [{ trans: 'xin chào', orig: 'hello' }], src: 'en' };
  answerWith(JSON.stringify(translation));
  await expect(ask(ggTranslate, { word: 'hello' })).resolves.toEqual(translation);
  expect(reply.mock.calls[0][0]).toBe(
    'https://words.test/translate?dt=t&client=gtx&sl=en&tl=vi&dj=1&q=hello',
  );
});

it.each(['{}', ''])(
  'fails with a message for the learner if the reply is empty: "%s"',
  async (text) => {
    answerWith(text);
    await expect(ask(ggTranslate, { word: 'hello' })).rejects.toMatchObject({
      result: 'Mình chưa dịch được',
    });
  },
);

it('gives each of two bubbles its own translation if both ask at the same time', async () => {
  const told: string[] = [];
  reply.mockImplementation(async (address: string) => {
    const trans = `${new URL(address).searchParams.get('q')} dịch`;
    return {
      status: 200,
      headers: new Headers(),
      text: async () => `{"sentences":[{"trans":"${trans}"}]}`,
    };
  });
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(Provider, { store } as ProviderProps, children);
  const bubbles = ['one', 'two'].map((word) => {
    const { result } = renderHook(() => useRequest(ggTranslate), { wrapper });
    return () =>
      result.current[0]({
        data: { word },
        onSuccess: ({ sentences }) => told.push(sentences?.[0]?.trans ?? ''),
      });
  });
  await act(async () => bubbles.forEach((press) => press()));
  expect(told).toEqual(['one dịch', 'two dịch']);
});
