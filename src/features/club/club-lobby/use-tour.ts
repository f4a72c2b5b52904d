import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useClub } from '#/features/club/club-base/club';
import { useRequest } from '#/store/use-request';

import { getStatusWatchDemo } from './requests';

/** Shows a newcomer around: first a welcome, then a hint that points to the sample room. */
export function useTour() {
  const { isShowGuide, setShowGuide } = useClub();
  const [isWelcomed, setWelcomed] = useState(false);
  const [ask] = useRequest(getStatusWatchDemo);
  const isKnown = useRef(false);
  const isFocused = useIsFocused();

  return {
    /** Asks the server whether the learner is new. Once it has answered, it isn't asked again. */
    begin() {
      if (isKnown.current) return;
      ask({
        onSuccess(status) {
          isKnown.current = true;
          setShowGuide(!status?.is_watch_instruction_video);
        },
      });
    },
    isWelcome: isFocused && isShowGuide && !isWelcomed,
    isHint: isShowGuide && isWelcomed,
    goOn: () => setWelcomed(true),
    end() {
      setShowGuide(false);
      setWelcomed(false);
    },
  };
}
