import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { pass } from '#/components/testing/render-in-host';
import { players, renderStep } from '#/features/study/media-steps/render-step';
import { playSound } from '#/platform/playback/sound';

import steps from './steps';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

type Type = keyof typeof steps;
const onNext = jest.fn();

function show(type: Type, data: object) {
  const Player = steps[type] as ComponentType<object>;
  return renderStep(<Player {...{ data: { type, data }, onNext }} />);
}

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const tap = (name: string | RegExp) => fireEvent.press(button(name));
const shows = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();
const endSound = () => act(() => jest.mocked(playSound).mock.lastCall?.[1]?.onEnd?.(false));

function endsAfter(ms: number) {
  pass(ms - 1);
  expect(onNext).not.toHaveBeenCalled();
  pass(1);
  pass(0);
  expect(onNext).toHaveBeenCalled();
  pass(20_000);
  expect(onNext.mock.calls).toEqual([[]]);
}

const PRAISE = /^(Tuyệt vời!|Chính xác!|Thật không thể tin được!|Quá xuất sắc!)$/;
const LATER = 'Học lại sau bạn nhé!';

const tip = {
  answer_tips: ['Tea là trà.'],
  answer_feedbacks: {
    a: { answer_feedback: 'a', text: 'uống trà', is_true_answer: true },
    b: { answer_feedback: 'uống sữa' },
  },
};
const ANSWERS = { 1: { answer: 'trà', is_true_answer: true }, 2: { answer: 'sữa', tip } };
const IMAGES = [{ image: 'tea.png', is_true_image: true }];

test.each<[Type, object]>([
  ...Object.keys(steps).map((type): [Type, object] => [type as Type, {}]),
  ['CHOOSE_ANSWER_QNA', { answers: [{ answer: 'sữa', tip }] }],
  ['TRANSLATE_VA', { answers: [{ is_true_answer: true }] }],
  ['PICK_IMAGE', { images: [{ image: 'milk.png' }] }],
])('%s with %j has no right answer, and offers the next question', (type, data) => {
  show(type, data);
  tap('Câu tiếp theo');
  expect(onNext.mock.calls).toEqual([[]]);
});

test.each<[Type, object, number]>([
  ['CHOOSE_ANSWER_QNA', { answers: ANSWERS }, 3000],
  ['PICK_IMAGE', { images: IMAGES }, 3000],
  ['CODE_SWITCH_CHOOSE_MEANING', { answers: ANSWERS }, 2250],
])('%s praises a right answer, and ends', (type, data, ms) => {
  show(type, data);
  const right = type === 'PICK_IMAGE' ? 'Tranh 1' : 'trà';
  tap(right);
  expect(button(`${right}: đúng`)).toBeDisabled();
  expect(screen.getByText(PRAISE)).toBeOnTheScreen();
  expect(playSound).toHaveBeenCalledTimes(1);
  endsAfter(ms);
});

test.each<[Type, number, string]>([
  ['CHOOSE_ANSWER_QNA', 3000, LATER],
  ['CODE_SWITCH_CHOOSE_MEANING', 2250, 'Sai rồi!'],
])('%s explains a wrong answer, and asks another question', (type, ms, comment) => {
  show(type, { answers: ANSWERS, tip: { sentence_feedback: 'I drink <b>tea</b>.' } });
  tap('sữa');
  tap('trà: đúng');
  expect(button('sữa: sai')).toBeDisabled();
  shows(comment);
  pass(ms - 1);
  expect(screen.queryByText('Tea là trà.')).toBeNull();
  pass(1);
  shows('Tea là trà.');
  pass(1000);
  tap('uống sữa');
  shows('Sai rồi!');
  expect(button('uống trà: đúng')).toBeDisabled();
  expect(playSound).not.toHaveBeenCalled();
  endsAfter(2250);
});

test('a wrong answer without a follow-up question ends the step', () => {
  const answers = [...Object.values(ANSWERS), { answer: 'cơm', tip: { answer_tips: ['Cơm.'] } }];
  show('CODE_SWITCH_CHOOSE_MEANING', { answers });
  tap('cơm');
  endsAfter(2250);
});

test('a tap plays what the tutor says, and a right answer stops it', () => {
  show('CHOOSE_ANSWER_QNA', {
    answers: ANSWERS,
    messages: [
      { message_owner: 'lumora', content_en: 'Tea?', audio: 'tea.mp3' },
      { message_owner: 'lumora', content_en: 'Or milk?', audio: 'milk.mp3' },
      { message_owner: 'me', content_en: 'Some ___, please.' },
    ],
  });
  const heard = () =>
    players().flatMap(({ paused, source }) => (paused ? [] : [(source as { uri: string }).uri]));
  expect(heard()).toEqual([]);
  tap('Nghe Tea?');
  expect(heard()).toEqual(['tea.mp3']);
  tap('Nghe Or milk?');
  expect(heard()).toEqual(['milk.mp3']);
  tap('trà');
  expect(heard()).toEqual([]);
});

describe('TRANSLATE_VA', () => {
  const audio = 'model.mp3';
  const isHeard = () => players().some(({ paused }) => !paused);
  const endModel = () => act(() => players()[0]?.onEnd?.());

  it('plays the model recording after the sound of a right answer, and ends two seconds after the recording', () => {
    show('TRANSLATE_VA', { answers: ANSWERS, audio });
    tap('trà');
    expect(isHeard()).toBe(false);
    endSound();
    expect(isHeard()).toBe(true);
    pass(3000);
    expect(screen.queryByText(PRAISE)).toBeNull();
    endModel();
    endsAfter(2000);
  });

  it('plays the model recording at once after a wrong answer, and ends after seven seconds at the latest', () => {
    show('TRANSLATE_VA', { answers: ANSWERS, audio });
    tap('sữa');
    shows(LATER);
    expect(isHeard()).toBe(true);
    pass(6000);
    endModel();
    endsAfter(1000);
  });

  it.each([
    ['is blocked by the browser', () => act(() => players()[0]?.onPlaybackRefused?.())],
    ['fails', () => act(() => players()[0]?.onError?.({ message: '' }))],
  ])('counts the model recording as played if it %s', (_, fail) => {
    show('TRANSLATE_VA', { answers: ANSWERS, audio });
    tap('sữa');
    fail();
    pass(0);
    endsAfter(2000);
  });

  it('ends without a model recording, even if the sound of the answer never reports its end', () => {
    show('TRANSLATE_VA', { answers: ANSWERS });
    tap('trà');
    pass(2000);
    endsAfter(2000);
  });

  it('is silent while the learner is asked whether to leave', () => {
    const { hold } = show('TRANSLATE_VA', { answers: ANSWERS, audio });
    tap('sữa');
    hold(true);
    expect(isHeard()).toBe(false);
    hold(false);
    expect(isHeard()).toBe(true);
  });
});
