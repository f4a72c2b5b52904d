/*
 * Tests the translation panel with its recording, the box for Vietnamese text and the bar for
 * typed turns, through what a learner can press and read. For the panel, the store's dispatch is a
 * mock that collects the requests, and the tests answer them by calling the callbacks in their
 * payloads. That lets a test choose whether a reply comes before or after a press. Sound and
 * tracking are mocked too, so their calls can be checked.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { playSound } from '#/platform/playback/sound';
import { trackingData } from '#/services/tracking';
import type { RequestPayload } from '#/store/answer';

import { FooterTransalte, type FooterTransalteHandle } from './FooterTransalte';
import { InputGpt } from './InputGpt';
import { InputTyping } from './InputTyping';

/**
 * The prefix `mock` is needed: Jest moves `jest.mock` calls above the other code, and lets their
 * factories use only outer variables with such names.
 */
const mockDispatch = jest.fn<void, [UnknownAction]>();
jest.mock('react-redux', () => ({ useDispatch: () => mockDispatch }));
jest.mock('#/store/selectors', () => ({ useSelector: () => false }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('#/components/toasts/show-failure');
jest.mock('#/platform/playback/sound');
jest.mock('#/services/tracking');

beforeEach(() => {
  jest.clearAllMocks();
  // Set before each test, with a new `stop` per sound, so that a test can tell which sound was
  // stopped.
  jest.mocked(playSound).mockImplementation(() => ({ stop: jest.fn() }));
});

describe('the recording of a translation', () => {
  const panel = createRef<FooterTransalteHandle>();
  const show = (...english: string[]) =>
    act(() =>
      panel.current?.handleShow({
        sentences: english.map((trans) => ({ trans, orig: 'Trà' })),
        conversationId: 7,
      }),
    );
  const pressSpeaker = () => fireEvent.press(screen.getByLabelText('Nghe câu tiếng Anh'));
  // Takes each dispatched action for a request. The index therefore counts requests over the whole
  // test: after two calls of `show`, the second sentence has index 1.
  const requests = () =>
    mockDispatch.mock.calls.map(([{ payload }]) => payload as Required<RequestPayload>);
  // Without `data`, this is a successful reply that lacks the recording's address.
  const answer = (index: number, data?: string) =>
    act(() => requests()[index]!.onSuccess({ status: 200, data }));
  const played = () => jest.mocked(playSound).mock.calls.map(([source]) => source);

  // `void` drops the result of `render`, because a hook in Jest should return nothing or a
  // promise.
  beforeEach(() => void render(<FooterTransalte ref={panel}>{null}</FooterTransalte>));

  it('plays as soon as it arrives if the speaker button was pressed before', () => {
    show('I like tea.', 'And you?');
    // The sentence ends with a space because `translationText` puts one after each part, including
    // the last.
    expect(requests()[0]).toMatchObject({
      data: { sentence: 'I like tea. And you? ', conversation_id: 7, feature: 'QUIBO_GPT' },
    });
    pressSpeaker();
    answer(0, 'tea');
    expect(played()).toEqual([{ uri: 'tea' }]);
    // The address has been kept, so this press plays it without waiting for another reply.
    pressSpeaker();
    expect(played()).toHaveLength(2);
  });

  it('never plays for the next translation', () => {
    show('Tea');
    answer(0, 'tea');
    show('Coffee');
    // The first recording has arrived, but this press belongs to the second sentence, so it has to
    // wait for reply 1.
    pressSpeaker();
    expect(played()).toEqual([]);
    answer(1, 'coffee');
    expect(played()).toEqual([{ uri: 'coffee' }]);
  });

  it("stops when a take begins, and doesn't start before the take has ended", () => {
    show('Tea');
    pressSpeaker();
    act(() => panel.current?.setDisableAudioPlay(true));
    // The wait was cancelled when the take began, so the arriving recording is only stored. The
    // next press does nothing, because the button is disabled.
    answer(0, 'tea');
    pressSpeaker();
    expect(played()).toEqual([]);

    act(() => panel.current?.setDisableAudioPlay(false));
    // Plays at once, from the address that arrived during the take.
    pressSpeaker();
    act(() => panel.current?.setDisableAudioPlay(true));
    expect(jest.mocked(playSound).mock.results[0]!.value.stop).toHaveBeenCalled();
  });

  it('is requested again when the speaker button is pressed, if the first reply lacked it', () => {
    show('Tea');
    answer(0);
    // Nobody had pressed the button yet, so the failure stays silent. The next one is shown,
    // because a press is waiting for it.
    expect(showFailure).not.toHaveBeenCalled();
    pressSpeaker();
    answer(1);
    expect(showFailure).toHaveBeenCalledTimes(1);
    pressSpeaker();
    answer(2, 'tea');
    expect(played()).toEqual([{ uri: 'tea' }]);
  });
});

it('sends a Vietnamese text for translation only once, and keeps it in the field', () => {
  const handleSubmit = jest.fn();
  const draw = (isTranslating: boolean) => (
    <InputTyping isTranslating={isTranslating} handleSubmit={handleSubmit} handleClose={() => {}} />
  );
  render(draw(false));
  const field = screen.getByLabelText('Nhập câu tiếng Việt');
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'DỊCH' }));

  // Neither an empty text nor a single space may be sent.
  press();
  fireEvent.changeText(field, ' ');
  press();
  expect(handleSubmit).not.toHaveBeenCalled();
  fireEvent.changeText(field, 'Trà');
  press();
  screen.rerender(draw(true));
  // This press comes while the translation is under way, so it mustn't add a second call.
  press();
  screen.rerender(draw(false));
  expect(handleSubmit.mock.calls).toEqual([['Trà']]);
  expect(field.props.value).toBe('Trà');

  const typed = jest.mocked(trackingData).mock.calls.flat();
  expect(typed.filter(({ gesture }) => gesture === 'TYPE')).toHaveLength(1);
});

it('trims a typed turn before sending it, and sends nothing while the learner has to wait', () => {
  const handleSubmit = jest.fn();
  const draw = (isDisable: boolean) => (
    <InputGpt isDisable={isDisable} handleMicPress={jest.fn()} handleSubmit={handleSubmit} />
  );
  render(draw(true));
  const field = screen.getByLabelText('Câu trả lời');
  // Returns what is left in the field after the press: the text if sending was disabled, otherwise
  // an empty string.
  const send = (text: string) => {
    fireEvent.changeText(field, text);
    fireEvent.press(screen.getByRole('button', { name: 'Gửi' }));
    return field.props.value as string;
  };

  expect(field.props.placeholder).toBe('Vui lòng chờ');
  expect(send('Too early')).toBe('Too early');
  screen.rerender(draw(false));
  // Both texts are cleared from the field, but only the second has anything left after trimming,
  // so `handleSubmit` is called once.
  expect([send(' \n'), send(' I like tea\n')]).toEqual(['', '']);
  expect(handleSubmit.mock.calls).toEqual([['I like tea']]);
});
