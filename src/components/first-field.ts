import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, type RefObject } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { useSettled } from '#/hooks/settled';

import { useIsCovered } from './windows/window-stack';

/**
 * Focuses a text field each time its screen has come to the front and settled, unless the learner has
 * focused a field first. On a screen with several fields, spread the returned props on the view around them,
 * so that the hook notices when the learner focuses one.
 */
export function useFirstField(field?: RefObject<TextInput | null>) {
  const isFocused = useIsFocused();
  // While the window that led here is still closing, browsers can't focus anything on the screen.
  const isCovered = useIsCovered();
  const isSettled = useSettled(isFocused && !isCovered);
  const isDue = useRef(true);

  useEffect(() => {
    if (!isSettled || !isDue.current) return;
    isDue.current = false;
    field?.current?.focus();
  }, [isSettled, field]);

  useEffect(() => {
    if (isFocused) return;
    isDue.current = true;
    Keyboard.dismiss();
  }, [isFocused]);

  return {
    onFocus() {
      isDue.current = false;
    },
  };
}
