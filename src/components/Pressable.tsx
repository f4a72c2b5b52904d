import type { Ref } from 'react';

// The one place that takes presses with the toolkit's own touchable.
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
  /** No "link": browsers don't let the Enter key press one that has no address. */
  role?: 'button' | 'tab' | 'radio' | 'checkbox' | 'switch';
  /**
   * What a screen reader calls it. The linter asks for one unless a `Text` is always inside. It
   * knows no types: a widget that hands its own `label` on must require it, or have a default.
   */
  label?: string;
  /** What a press does, where the name doesn't tell. Only phones read it out. */
  hint?: string;
  /** Of a tab, or of a button that stays down. */
  selected?: boolean;
  /** Of a radio button, a check box or a switch. */
  checked?: boolean;
  expanded?: boolean;
  busy?: boolean;
  /** False where the keyboard has a better way: the Tab key then passes it by. */
  focusable?: boolean;
}

/**
 * Every control that is pressed. It fades under the finger, unless `activeOpacity` is 1. No other
 * control may stand inside it: screen readers would not find that one.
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
      aria-selected={selected}
      // Browsers know no selected button, only a pressed one.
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
 * Takes taps but is no control: a card around its button, the frame of a field, the free room of a
 * screen. The Tab key and screen readers pass it by and find what is inside, so nothing may depend
 * on it alone.
 */
export const TapSurface = (props: TouchProps) => (
  <TouchableOpacity accessible={false} focusable={false} activeOpacity={1} {...props} />
);
