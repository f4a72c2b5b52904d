/*
 * Shows a headed section of recommended films as rows. What happens on a press is left to the
 * parent, which receives the film's id. Without films the component returns `false`, which React
 * doesn't draw, so neither the heading nor the padding remains.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { DubVideoEntry } from '#/features/films/videos/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import { VideoRow } from './VideoRow';

interface Props {
  videos: readonly DubVideoEntry[];
  shade: number;
  onChoose: (id: Id) => void;
}

/** The recommended films at the end of a page. */
export const RecommendedVideos = ({ videos, shade, onChoose }: Props) =>
  videos.length > 0 && (
    <View style={styles.section}>
      <Text accessibilityRole="header" size={16} weight="bold" style={styles.title}>
        Có thể bạn cũng thích
      </Text>
      {videos.map((video) => (
        <VideoRow key={video.id} video={video} shade={shade} onPress={() => onChoose(video.id)} />
      ))}
    </View>
  );

/**
 * The section has no padding at its sides, because each row brings its own. The title repeats that
 * distance to line up with the pictures.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: ratioW(16) },
  title: { paddingHorizontal: ratioW(16), paddingBottom: ratioW(8), color: CommonColors.text1 },
});
