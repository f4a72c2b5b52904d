import { useEffect, useEffectEvent, useRef } from 'react';

import type { FigureHandle } from '#/components/figures/Figure';
import type { BotVoice } from '#/features/talks/voice-chat/types';

import { handleFormatData, type LipSyncUnit, type Movements } from './spoken-answer';

/** Animates a figure that speaks: it makes the gestures of each message, and moves its lips to the voice. */
export function useCharacter(
  { audio, play }: BotVoice,
  { action, words }: Movements,
  isHeld: boolean,
) {
  const figure = useRef<FigureHandle>(null);
  const mouth = useRef<LipSyncUnit>(undefined);
  const lips = handleFormatData(words);
  const isHeard = !!audio && !isHeld;

  function move(unit: LipSyncUnit | undefined) {
    if (!unit || unit === mouth.current) return;
    mouth.current = unit;
    figure.current?.fire(String(unit.animation));
  }

  const begin = useEffectEvent(() => action?.forEach((gesture) => figure.current?.fire(gesture)));
  // Makes the message's last movement, which closes the mouth, even if the voice was interrupted.
  const end = useEffectEvent(() => move(lips.at(-1)));
  useEffect(() => {
    if (isHeard) begin();
    else end();
  }, [isHeard, play]);

  return {
    figure,
    followVoice: (seconds: number) => move(lips.find(({ start }) => start >= seconds)),
  };
}
