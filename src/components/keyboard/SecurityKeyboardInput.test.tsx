import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Keyboard } from 'react-native';

import { listen } from '#/utils/event-bus';

import { SecurityKeyboardInput, type KeyboardHandle } from './SecurityKeyboardInput';

const keyboard = createRef<KeyboardHandle>();
const onChangeText = jest.fn();
const texts = () => onChangeText.mock.calls.map(([text]) => text);

const down = (name: string) => fireEvent(screen.getByRole('button', { name }), 'touchStart');
const up = (name: string) => fireEvent(screen.getByRole('button', { name }), 'touchEnd');
const tap = (...names: string[]) =>
  names.forEach((name) => {
    down(name);
    if (screen.queryByRole('button', { name })) up(name);
  });
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

const show = (props = {}) =>
  render(
    <SecurityKeyboardInput
      ref={keyboard}
      keyboardType="string"
      onChangeText={onChangeText}
      {...props}
    />,
  );

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('types with overlapping touches, and sends an event at every change', () => {
  const heard: unknown[] = [];
  const stop = listen('keyboardListener', (characters) => heard.push(characters));
  show();
  down('t');
  down('e');
  up('t');
  down('a');
  up('e');
  up('a');
  stop();
  expect(texts()).toEqual(['t', 'te', 'tea']);
  expect(heard).toEqual([['t'], ['t', 'e'], ['t', 'e', 'a']]);
});

it('deletes the last letter at a touch and everything when held', () => {
  show({ value: ['t', 'e', 'a'] });
  down('Xoá');
  expect(texts()).toEqual(['te']);
  wait(500);
  expect(texts()).toEqual(['te', '']);
  up('Xoá');
  down('Xoá');
  wait(500);
  expect(texts()).toHaveLength(2);
});

it('returns from digits and symbols to upper or lower case letters, whichever the learner chose last', () => {
  show();
  tap('Viết hoa', 'Chữ số', '7', 'Chữ cái', 'B');
  expect(texts()).toEqual(['7', '7B']);
  act(() => keyboard.current!.blur());
  tap('b', 'Ký hiệu', '?', 'Chữ cái', 'C');
  expect(texts().at(-1)).toBe('7Bb?C');
});

it('filters the whole text with `regs` after each key that types', () => {
  show({ regs: (text: string) => text.replace(/\d/g, '') });
  tap('a', 'Chữ số', '4');
  expect(texts()).toEqual(['a', 'a']);
});

it('shuffles the digits, but not the function keys, if `random` is set', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  show({ random: true, keyboardType: 'number' });
  const names = screen.getAllByRole('button').map((key) => key.props.accessibilityLabel);
  jest.restoreAllMocks();
  expect(names.join('')).not.toContain('123');
  expect([names[9], names[11]]).toEqual(['Chữ cái', 'Xoá']);
  expect(names.toSorted()).toEqual([...'0123456789', 'Chữ cái', 'Xoá']);
});

it('takes focus only after the system keyboard has gone', () => {
  const system: Record<string, (event: unknown) => void> = {};
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    system[name] = listener as (event: unknown) => void;
    return { remove: () => {} } as ReturnType<typeof Keyboard.addListener>;
  });
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => {});
  const shown = jest.fn();
  const stop = listen('_keyboardDidShow', shown);
  show();

  act(() => system.keyboardDidShow!({ endCoordinates: { height: 300 } }));
  act(() => keyboard.current!.focus());
  expect(dismiss).toHaveBeenCalled();
  expect(keyboard.current!.isFocused()).toBe(false);

  act(() => system.keyboardDidHide!({}));
  act(() => keyboard.current!.focus());
  expect(keyboard.current!.isFocused()).toBe(true);
  wait(50);
  expect(shown).toHaveBeenCalledTimes(1);
  stop();
});
