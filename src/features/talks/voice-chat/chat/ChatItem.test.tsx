import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';

import { parseMarkup } from '#/components/markup/parse-markup';
import { ggTranslate } from '#/components/markup/requests';
import { popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';
import { showError } from '#/components/toasts/toast-facade';
import type { SavedSentences } from '#/features/gym/lesson-sets/popup-handles';
import { oneVoice } from '#/platform/playback/one-voice';
import { transmit } from '#/services/http/transport';
import type { RequestPayload } from '#/store/answer';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import type { ChatBubble } from '../chat-bubble';
import type { PopupImproveSentencesHandle } from '../improve/PopupImproveSentences';
import { requestGrammar, requestGrammarUser } from '../requests';
import { ChatItem, type ChatItemProps } from './ChatItem';

jest.mock('#/components/toasts/toast-facade');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/markup/parse-markup', () => {
  const real = jest.requireActual('#/components/markup/parse-markup');
  return { ...real, parseMarkup: jest.fn(real.parseMarkup) };
});

/** Opens the sheet for saving a sentence. By default, it reports at once that it is open. */
const onShow = jest.fn().mockImplementation((...sheet) => sheet.at(-1)());
const handleShow = jest.fn();
popupAddWordRef({ onShow, onReload: jest.fn() });
popupChoosePhraseRef({ handleShow });
const improveRef = createRef<PopupImproveSentencesHandle>();
improveRef.current = { handleShow: jest.fn() };

let asked: { type: string; payload: RequestPayload<unknown, never> }[];
const askedFor = ({ type }: { type: string }) => asked.filter((action) => action.type === type);

const MESSAGE: ChatBubble = { idNow: 2, title: 'hello', isUser: false, audio: '/a.mp3' };
const TURN: ChatBubble = {
  idNow: 3,
  title: 'i like tea',
  isUser: true,
  message_id: 7,
  conversation_id: 1,
  ai_lumora_topic_id: 5,
};

function open(data: ChatBubble, props?: Partial<ChatItemProps>) {
  asked = [];
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      asked.push(action as never);
      return state;
    },
    middleware: () => new Tuple(),
  });
  const item = (row: ChatBubble, more?: Partial<ChatItemProps>) => (
    <Provider store={store}>
      <ChatItem data={row} improveRef={improveRef} {...props} {...more} />
    </Provider>
  );
  const { rerender } = render(item(data));
  return (row: ChatBubble, more?: Partial<ChatItemProps>) => rerender(item(row, more));
}

const control = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => fireEvent.press(control(name));
const answer = (kind: { type: string }, result: unknown) =>
  act(() =>
    askedFor(kind)
      .at(-1)
      ?.payload.onSuccess?.(result as never),
  );
const isSaved = () => control('Lưu câu').props.accessibilityState?.selected;

beforeEach(() => jest.clearAllMocks());

describe('a translation', () => {
  const sentences = (...parts: string[]) => ({ sentences: parts.map((trans) => ({ trans })) });

  it.each([
    ['with its percent sign', sentences('Giảm 50%. ', 'Mua đi!', 'Nhé'), 'Giảm 50%. Mua đi! Nhé'],
    ['unescaped', sentences('Xin%20chào'), 'Xin chào'],
  ])('is requested once, and shown %s', (_, reply, text) => {
    open({ ...MESSAGE, title: 'say <blue>xin</blue><b>hello</b> <b>again</b>' });
    press('Dịch');
    expect(askedFor(ggTranslate)[0]?.payload.data).toEqual({ word: 'say hello <b>again</b>' });
    answer(ggTranslate, reply);
    expect(screen.getByText(text)).toBeOnTheScreen();

    press('Dịch');
    expect(screen.queryByText(text)).toBeNull();
    press('Dịch');
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(askedFor(ggTranslate)).toHaveLength(1);
  });

  it.each([
    ['fails', () => askedFor(ggTranslate)[0]?.payload.onFail?.({ message: 'quota' })],
    ['is empty', () => askedFor(ggTranslate)[0]?.payload.onSuccess?.({} as never)],
  ])('can be requested again if it %s', (_, end) => {
    open(MESSAGE);
    press('Dịch');
    expect(control('Dịch')).toBeDisabled();
    act(end);
    expect(showError).toHaveBeenCalledTimes(1);
    press('Dịch');
    expect(askedFor(ggTranslate)).toHaveLength(2);
  });
});

describe('saving', () => {
  const done = (reply?: SavedSentences) => act(() => onShow.mock.lastCall[5](reply));

  it('marks a sentence until no lesson set contains it any more', () => {
    const onSaved = jest.fn();
    open({ ...MESSAGE, title: '<b>hello</b>' }, { onSaved });
    press('Lưu câu');
    expect(onShow.mock.lastCall.slice(0, 5)).toEqual([
      'hello',
      'ADD_SENTENCE',
      '',
      '/a.mp3',
      'QUIBO_SUMMARY',
    ]);
    done([]);
    // A second call changes nothing.
    done([]);
    expect(isSaved()).toBe(true);

    press('Lưu câu');
    expect(onShow.mock.lastCall[1]).toBe('REMOVE_SENTENCE');
    done({ is_sentence_remained: true });
    expect(isSaved()).toBe(true);
    done({});
    expect(isSaved()).toBe(false);
    expect(onSaved).toHaveBeenLastCalledWith('<b>hello</b>', false);
  });

  it('asks which parts of a sentence to save, and then leaves the whole sentence unmarked', () => {
    open({ ...MESSAGE, separated_sentences: ['Hi.', 'You?'] });
    press('Lưu câu');
    expect(onShow).not.toHaveBeenCalled();
    handleShow.mock.lastCall[0].handleNext(['You?']);
    expect(onShow.mock.lastCall[6]).toEqual(['You?']);
    done([]);
    expect(isSaved()).toBe(false);
  });
});

it.each<[string, ChatBubble, string[]]>([
  ['buttons to translate and save a turn of the learner', TURN, ['Dịch', 'Lưu câu']],
  ['no buttons if a turn was only partly understood', { ...TURN, title: 'I live in …' }, []],
  [
    'all buttons if “…” is a pause in a message of the tutor',
    { ...MESSAGE, title: 'Well … yes.' },
    ['Nghe lại', 'Dịch', 'Lưu câu'],
  ],
])('has %s', (_, row, names) => {
  open(row);
  const buttons = screen.queryAllByRole('button');
  expect(buttons.map((button) => button.props.accessibilityLabel)).toEqual(names);
});

it('opens no sheet during a take, and shows a busy button until a sheet opens', () => {
  open(TURN, { checkGrammar: true });
  answer(requestGrammar, { status: 200, data: { fixed_sentence: 'I like tea' } });
  let endListening = () => {};
  act(() => void (endListening = oneVoice.listen()));
  for (const name of ['Lưu câu', 'Cải thiện']) expect(control(name)).toBeDisabled();
  act(() => endListening());
  expect(control('Cải thiện')).toBeEnabled();

  onShow.mockImplementationOnce(() => {});
  press('Lưu câu');
  expect(control('Lưu câu')).toBeBusy();
  act(() => onShow.mock.lastCall.at(-1)());
  expect(control('Lưu câu')).toBeEnabled();
});

describe('an improvement', () => {
  const correction = { fixed_sentence: 'I like tea a lot', user_audio: '/me.wav' };

  it('is requested once, and opens in its sheet', () => {
    const handleImprove = jest.fn();
    const draw = open(TURN, { checkGrammar: true, handleImprove });
    draw({ ...TURN });
    expect(askedFor(requestGrammar).map(({ payload }) => payload.data)).toEqual([
      { message_id: 7, conversation_id: 1, ai_lumora_topic_id: 5 },
    ]);

    answer(requestGrammar, { status: 200, data: correction });
    press('Cải thiện');
    expect(improveRef.current?.handleShow).toHaveBeenCalledWith({
      text_user: 'I like tea',
      audio_user: '/me.wav',
      grammar: correction,
    });
    expect(handleImprove).toHaveBeenCalledTimes(1);
  });

  it("is requested with the situation's topic if the learner has made up the situation", () => {
    const own = { fromCreateSituation: true, topicId: null, isDefaultTopic: true };
    open(TURN, { checkGrammar: true, ...own });
    expect(askedFor(requestGrammarUser)[0]?.payload.data).toEqual({
      message_id: 7,
      conversation_id: 1,
      topic_id: null,
      is_default_topic: true,
    });
    answer(requestGrammarUser, { status: 200, data: { fixed_sentence: '' } });
    expect(screen.queryByRole('button', { name: 'Cải thiện' })).toBeNull();
  });

  it.each<[string, ChatBubble, boolean]>([
    ['a hint', { ...TURN, isSuggest: true, message_id: undefined }, true],
    ['a message of the tutor', { ...TURN, isUser: false }, true],
    ['a turn that is still being heard', { ...TURN, isTyping: true }, true],
    ['a topic without corrections', TURN, false],
  ])('is not requested for %s', (_, row, checkGrammar) => {
    open(row, { checkGrammar });
    expect(asked.filter(({ type }) => type.startsWith('GET_GRAMMAR'))).toEqual([]);
  });
});

it("replays its voice with the newest callback, and doesn't render again for a new callback", () => {
  const [older, newer] = [jest.fn(), jest.fn()];
  const draw = open(MESSAGE, { onPressSound: older });
  const draws = jest.mocked(parseMarkup).mock.calls.length;
  draw(MESSAGE, { onPressSound: newer });
  expect(parseMarkup).toHaveBeenCalledTimes(draws);

  press('Nghe lại');
  expect(older).not.toHaveBeenCalled();
  expect(newer).toHaveBeenCalledWith('/a.mp3');
  draw(MESSAGE, { disableHint: true });
  expect(control('Nghe lại')).toBeDisabled();
});

it('gets its correction and translation, even if another bubble asks at the same time', async () => {
  await startStore([{ slices: flagSlices }]);
  jest.mocked(transmit).mockImplementation(async ({ body }) => ({
    status: 200,
    headers: {},
    data: body
      ? { status: 200, data: { fixed_sentence: 'Tea!' } }
      : { sentences: [{ trans: 'Tôi thích trà' }] },
  }));
  render(
    <Provider store={store}>
      <ChatItem checkGrammar data={TURN} />
      <ChatItem checkGrammar data={TURN} />
    </Provider>,
  );
  for (const button of screen.getAllByRole('button', { name: 'Dịch' })) fireEvent.press(button);

  expect(await screen.findAllByRole('button', { name: 'Cải thiện' })).toHaveLength(2);
  expect(screen.getAllByText('Tôi thích trà')).toHaveLength(2);
});
