import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';

import { useStepRequest, type Callbacks } from './use-request';

/**
 * Sends a request whose reply opens something: `const [askForFilm, isOpening] = useOpening(getFilm)`. If the
 * learner leaves the screen before the reply comes, it opens nothing, even if they have come back by then.
 */
export function useOpening<Payload extends Callbacks>(
  creator: (payload: Payload) => UnknownAction,
) {
  const [send, isBusy] = useStepRequest(creator);
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  /** The latest press. Absent once the learner has left the screen. */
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
