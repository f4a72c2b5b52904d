import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import type { RerezOzaDetail } from '#/features/films/videos/records';
import { useMicrophoneAhead } from '#/media/microphone/ask-ahead';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

import { HintCard } from './cards/HintCard';
import { DubbedFilm } from './DubbedFilm';
import { useFirstDub } from './first-dub';

export interface RerezOzabingProps {
  videoData: RerezOzaDetail;
  /** The location of the film on this device. */
  uri: string;
  /** The location of the same film without its voices. Empty if there is none. */
  backgroundUri: string;
  /**
   * Called with true when a line has been scored, and with false when the dub has been saved. In between,
   * the learner would lose the dub by leaving.
   */
  setRecorded: (isRecorded: boolean) => void;
}

/** The learner dubs a film line by line. Before their first dub, a card explains how that works. @public */
export function RerezOzabing(props: RerezOzabingProps) {
  const [isFirst, begin] = useFirstDub();
  const [isPointedOut, setPointedOut] = useState(false);
  useMicrophoneAhead();

  if (!props.videoData.video.scripts?.length) {
    const emptyText = 'Video này chưa có câu nào để lồng tiếng.';
    return <ScreenContent isEmpty hasWayOut={false} emptyText={emptyText} />;
  }
  if (isFirst === false) return <DubbedFilm {...props} hasTip={isPointedOut} />;
  return (
    <>
      <View style={styles.noFilm} />
      {isFirst && (
        <HintCard
          onBegin={() => {
            setPointedOut(true);
            begin();
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  noFilm: { height: ratioH(233), backgroundColor: CommonColors.black },
});
