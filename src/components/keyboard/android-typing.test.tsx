import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { SecurityKeyboardInput } from './SecurityKeyboardInput';

jest.mock('#/platform/input/key-touch', () =>
  jest.requireActual('#/platform/input/key-touch.android'),
);

/** The numbers by which the gesture library tells what a finger did. */
const DOWN = 1;
const UP = 3;

const onChangeText = jest.fn();
const key = (name: string) => screen.getByRole('button', { name });

/** Reports a finger to the gesture of the key that it touches, as the gesture library does. */
function tellGesture(name: string, eventType: number) {
  let view = key(name);
  while (view.parent && !view.props.gesture) view = view.parent;
  const handlerTag = view.props.gesture?.handlerTag;
  act(() => DeviceEventEmitter.emit('onGestureHandlerEvent', { handlerTag, eventType }));
}

/** The keys under the fingers, in the order in which they were touched. */
const touched: string[] = [];
/** The key under the first finger. React Native takes it for the target of all fingers until the last is up. */
let target = '';

function down(name: string) {
  if (!touched.length) target = name;
  touched.push(name);
  tellGesture(name, DOWN);
  fireEvent(key(target), 'touchStart');
}
function up(name: string) {
  touched.splice(touched.indexOf(name), 1);
  tellGesture(name, UP);
  fireEvent(key(target), 'touchEnd');
}

beforeEach(() => {
  onChangeText.mockClear();
  render(<SecurityKeyboardInput keyboardType="string" onChangeText={onChangeText} />);
});

it('types the letter under each finger, while the one before is still down', () => {
  down('t');
  down('e');
  up('t');
  down('a');
  up('e');
  up('a');
  down('m');
  up('m');
  expect(onChangeText.mock.calls.flat()).toEqual(['t', 'te', 'tea', 'team']);
});

it('types for a screen reader, which presses a key without a finger', () => {
  fireEvent(key('t'), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  expect(onChangeText.mock.calls).toEqual([['t']]);
});
