import type { Ref } from 'react';

// Outside `src/platform`, only this file may import React Native's own `TouchableOpacity`.
// oxlint-disable-next-line no-restricted-imports
import { TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native';

import { spaceKey } from '#/platform/input/space-key';

type TouchProps = Pick<
  TouchableOpacityProps,
  | 'activeOpacity'
  | 'children'
  | 'delayLongPress'
  | 'delayPressIn'
  | 'disabled'
  | 'hitSlop'
  | 'onLayout'
  | 'onLongPress'
  | 'onPress'
  | 'onPressIn'
  | 'onPressOut'
  | 'style'
  | 'testID'
> & { ref?: Ref<View> };

export interface PressableProps extends TouchProps {
  /** There is no "link", because browsers don't let the Enter key press a link without an address. */
  role?: 'button' | 'tab' | 'radio' | 'checkbox' | 'switch';
  /**
   * The name that a screen reader says. The linter requires it unless the control always contains a `Text`.
   * If a widget passes its own `label` on, the linter can't tell whether that may be undefined, so make it a
   * required prop or give it a default.
   */
  label?: string;
  /** Explains what a press does, if the label doesn't. Only phones read it out. */
  hint?: string;
  /** Whether a tab is selected, or a toggle button is on. */
  selected?: boolean;
  /** Whether a radio button, a check box or a switch is on. */
  checked?: boolean;
  expanded?: boolean;
  busy?: boolean;
  /** `false` makes the Tab key skip the control. Use it if the keyboard has a better way to do the same. */
  focusable?: boolean;
}

/**
 * A control that can be pressed. It fades under the finger, unless `activeOpacity` is 1. It must not contain
 * another control, because screen readers wouldn't find the inner one.
 */
export function Pressable({
  role = 'button',
  label,
  hint,
  selected,
  checked,
  expanded,
  busy,
  ...props
}: PressableProps) {
  return (
    <TouchableOpacity
      accessibilityRole={role}
      accessibilityLabel={label}
      accessibilityHint={hint}
      // Phones read `accessibilityState`. In browsers, only tabs may be "selected", and buttons are "pressed".
      accessibilityState={{ selected }}
      aria-selected={role === 'tab' ? selected : undefined}
      aria-pressed={role === 'button' ? selected : undefined}
      aria-checked={checked}
      aria-expanded={expanded}
      aria-busy={busy}
      {...spaceKey}
      {...props}
    />
  );
}

/**
 * An area that takes taps but is no control: a card around its button, the frame of a field, the free space
 * of a screen. The Tab key and screen readers skip it and find only the controls inside, so these must also
 * do whatever a tap on the area does.
 */
export const TapSurface = (props: TouchProps) => (
  <TouchableOpacity accessible={false} focusable={false} activeOpacity={1} {...props} />
);
