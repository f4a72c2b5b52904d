import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { WordExampleClip } from '#/features/gym/word-card/records';
import { YoutubeComponent } from '#/features/gym/word-card/YoutubeComponent';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  clips?: WordExampleClip[];
}

/** Clips of people who use the word in real speech, shown one at a time. */
export function ExampleClips({ clips: given = [] }: Props) {
  const clips = given.filter(({ youtube_id }) => youtube_id);
  const [index, setIndex] = useState(0);
  /**
   * The player's key. "Next" creates a new player, which plays at once. "Previous" keeps the current player,
   * which stays paused until the learner presses play.
   */
  const [player, setPlayer] = useState(0);

  const clip = clips[index];
  if (!clip) return null;
  const start = Number(clip.start ?? 0);

  function showNext() {
    if (index + 1 >= clips.length) return;
    setIndex(index + 1);
    setPlayer(player + 1);
  }

  return (
    <View>
      <View style={styles.heading}>
        <Text role="heading" size={14} weight="semibold">
          Cách dùng từ trong thực tế
        </Text>
        <Text size={14} style={styles.count}>
          {`${index + 1}/${clips.length}`}
        </Text>
      </View>
      <YoutubeComponent
        key={player}
        youtubeId={clip.youtube_id ?? ''}
        startTime={start}
        endTime={start + Number(clip.duration ?? 0)}
        subTitle={clip.sentence}
        videoIndex={index}
        onPressNext={showNext}
        onPressPrev={() => setIndex(Math.max(0, index - 1))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: ratioW(16),
    paddingVertical: ratioW(10),
  },
  count: { color: CommonColors.shadowText },
});
