/*
 * Turns presses into single or double taps: `countTaps` decides, and an effect calls the matching
 * callback. A single tap is therefore answered only once the time for a second one has run out.
 */
import { useEffect, useEffectEvent, useReducer } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { useDueEvent } from '#/hooks/due-event';

import { countTaps, type Taps } from './taps';

interface Props {
  label: string;
  style?: StyleProp<ViewStyle>;
  onTap: () => void;
  onDoubleTap: () => void;
}

const NONE: Taps = {};

/** An invisible area over a video that detects single and double taps. */
export function TapArea({ label, style, onTap, onDoubleTap }: Props) {
  const [{ due, made }, send] = useReducer(countTaps, NONE);
  useDueEvent(due, send);

  const answer = useEffectEvent(() => (made?.isDouble ? onDoubleTap : onTap)());
  // Depends on the object, not its content, so two double taps in a row are both answered.
  useEffect(() => {
    if (made) answer();
  }, [made]);

  return <Pressable label={label} activeOpacity={1} style={style} onPress={() => send('tap')} />;
}
