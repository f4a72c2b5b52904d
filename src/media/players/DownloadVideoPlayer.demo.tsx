import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { CommonSize } from '#/theme/sizes';

import { deleteFileFromLink } from '../files';
import { demoMedia } from './demo-media';
import { DownloadVideoPlayer } from './DownloadVideoPlayer';

type Visit = 'lesson' | 'onboarding';

export default function DownloadVideoPlayerDemo() {
  const [visit, setVisit] = useState<Visit>();
  const [paused, setPaused] = useState(false);
  const [state, setState] = useState('');

  if (!visit) {
    const open = (next: Visit) => () => {
      setVisit(next);
      setPaused(false);
      setState('');
    };
    return (
      <>
        <GlobalButton isLinear text="Xem trong bài học" onPress={open('lesson')} />
        <GlobalButton isLinear text="Xem khi làm quen" onPress={open('onboarding')} />
        <GlobalButton
          isLinear
          text="Xoá video khỏi máy"
          onPress={async () => {
            await deleteFileFromLink(demoMedia.talkVideo);
            setState('Đã xoá');
          }}
        />
        <Text>{state}</Text>
      </>
    );
  }
  return (
    <>
      <View style={styles.frame}>
        <View style={styles.small}>
          <DownloadVideoPlayer
            audioUrl={demoMedia.talkVideo}
            fromOnBoard={visit === 'onboarding'}
            paused={paused}
            onReadyForDisplay={() => setState('Đang phát')}
            onEnd={() => setState('Đã xem hết')}
          />
        </View>
      </View>
      <Text>{state}</Text>
      <GlobalButton isLinear text={paused ? 'Phát' : 'Dừng'} onPress={() => setPaused(!paused)} />
      <GlobalButton isLinear text="Rời video" onPress={() => setVisit(undefined)} />
    </>
  );
}

/** The player is as large as the screen. Here it is scaled down, to leave room for the rest of the page. */
const SCALE = 0.72;

const styles = StyleSheet.create({
  frame: {
    width: CommonSize.srcWidth * SCALE,
    height: CommonSize.srcHeight * SCALE,
    alignSelf: 'center',
    overflow: 'hidden',
  },
  small: { transform: [{ scale: SCALE }], transformOrigin: 'top left' },
});
