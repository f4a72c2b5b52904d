import { StyleSheet } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { LessonVideoView } from '#/media/players/LessonVideoView';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

/** A picture or film that shows what the sentence is about. */
export const Scene = ({ media }: { media: string }) =>
  media.endsWith('.mp4') ? (
    <LessonVideoView autoPlay source={{ uri: media }} resizeMode="contain" style={styles.film} />
  ) : (
    <GlobalImage source={{ uri: media }} alt="" contentFit="contain" style={styles.picture} />
  );

const styles = StyleSheet.create({
  film: { height: ratioW(200), backgroundColor: CommonColors.white },
  picture: { height: ratioW(ratioBelow189 ? 200 : 250) },
});
