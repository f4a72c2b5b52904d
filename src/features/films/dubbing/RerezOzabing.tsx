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
  /** Where the clip lies on this device. */
  uri: string;
  /** A video too: the same film, with music and no voices. */
  backgroundUri: string;
  /** Whether there is something to lose: a line has been scored, and the dub not been saved since. */
  setRecorded: (isRecorded: boolean) => void;
}

/** Has a film dubbed line by line, and says how before the first time. */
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
