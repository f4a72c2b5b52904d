import { useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { SPEED } from '#/constants/media';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import type { GlobalVideoHandle } from '#/media/players/GlobalVideoComponent/video-props';
import { ratioH } from '#/theme/scale';

/** Slow, and at first its own speed. */
export const SPEEDS = [SPEED.speed75, SPEED.speed100];

interface Props {
  ref: Ref<GlobalVideoHandle>;
  uri?: string;
  /** Milliseconds. */
  startAfter?: number;
}

/** The film that a question is about. It can be slowed down once it has ended. */
export function Clip({ ref, uri, startAfter }: Props) {
  const [hasEnded, setEnded] = useState(false);
  return (
    <GlobalVideoComponent
      ref={ref}
      uri={uri}
      startAfter={startAfter}
      speeds={SPEEDS}
      isShowSubTitle={false}
      isShowIconLeftRight={false}
      isShowSliderTimer={false}
      isShowSpeed={hasEnded}
      onEnded={() => setEnded(true)}
      style={styles.place}
    />
  );
}

const styles = StyleSheet.create({
  // On a small phone it gives way to the question.
  place: { width: '100%', height: ratioH(233), minHeight: ratioH(190), flexShrink: 100 },
});
