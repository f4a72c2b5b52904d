import { useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { SPEED } from '#/constants/media';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import type { GlobalVideoHandle } from '#/media/players/GlobalVideoComponent/video-props';
import { ratioH } from '#/theme/scale';

/** The speeds that the learner can choose: slow and normal. */
export const SPEEDS = [SPEED.speed75, SPEED.speed100];

interface Props {
  ref: Ref<GlobalVideoHandle>;
  uri?: string;
  /** Milliseconds before the clip plays by itself. */
  startAfter?: number;
}

/** The clip that a question is about. Once it has ended, the learner can slow it down. */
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
  // The clip shrinks on a small phone, to leave room for the question.
  place: { width: '100%', height: ratioH(233), minHeight: ratioH(190), flexShrink: 100 },
});
