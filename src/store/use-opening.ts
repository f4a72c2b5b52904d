import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';

import { useStepRequest, type Callbacks } from './use-request';

/**
 * For a press whose reply opens something: `const [askForFilm, isOpening] = useOpening(getFilm)`. Whoever goes
 * elsewhere meanwhile has chosen anew: nothing comes of it any more, also when they are back by then.
 */
export function useOpening<Payload extends Callbacks>(
  creator: (payload: Payload) => UnknownAction,
) {
  const [send, isBusy] = useStepRequest(creator);
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  /** Absent once the learner has left. */
  const press = useRef<object>(undefined);
  const [isAwaited, setAwaited] = useState(false);

  useEffect(
    () => () => {
      press.current = undefined;
      setAwaited(false);
    },
    [isFocused],
  );

  const ask = (payload?: Payload) => {
    const own = {};
    press.current = own;
    setAwaited(true);
    const ifStayed =
      <Value>(callback?: (value: Value) => void) =>
      (value: Value) => {
        if (press.current === own && navigation.isFocused()) callback?.(value);
      };
    send({
      ...payload,
      onSuccess: ifStayed(payload?.onSuccess),
      onFail: ifStayed(payload?.onFail),
    } as unknown as Payload);
  };
  return [ask, isBusy && isAwaited] as const;
}
