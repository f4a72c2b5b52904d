import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, type RefObject } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { useSettled } from '#/hooks/settled';

import { useIsCovered } from './windows/window-stack';

/**
 * The field gets the keyboard once each time the screen has come to rest in front, unless the learner
 * was faster. A screen with more fields gives what is returned to the view around them.
 */
export function useFirstField(field?: RefObject<TextInput | null>) {
  const isFocused = useIsFocused();
  // Until it has gone, a window that led here keeps browsers from giving the focus away.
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
