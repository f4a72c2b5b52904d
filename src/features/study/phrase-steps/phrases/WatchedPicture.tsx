/*
 * Draws a chat picture from its address and spreads the props of the load monitor over it.
 */
import { StyleSheet } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { usePictureWatch } from '#/components/loaders/use-picture-watch';
import { studyName } from '#/features/study/study-lessons/watching';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/** A picture in the chat. Monitoring measures how long it takes to load. */
export const WatchedPicture = ({ uri }: { uri?: string }) => (
  <GlobalImage
    source={{ uri }}
    alt=""
    contentFit="contain"
    style={styles.picture}
    {...usePictureWatch(studyName('_loading_image_content'))}
  />
);

/**
 * The box has its full size before the picture arrives, so loading doesn't move the chat.
 * "contain" fits the picture inside without cropping.
 */
const styles = StyleSheet.create({
  picture: {
    width: CommonSize.srcWidth - ratioW(88),
    height: ratioW(171),
    borderRadius: ratioW(16),
  },
});
