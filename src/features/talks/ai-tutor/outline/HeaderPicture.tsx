import { StyleSheet, View } from 'react-native';

import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

import { VIEW } from '../shared-picture/flight';
import { SharedPicture } from '../shared-picture/SharedPicture';
import { useOutlineFlight } from '../shared-picture/use-outline-flight';
import type { SituationItem } from '../situations';

/** The situation's picture across the top of its outline. */
export function HeaderPicture({ id, uri }: { id: SituationItem['id']; uri?: string }) {
  useOutlineFlight(id);
  return (
    <View style={styles.place} aria-hidden>
      <SharedPicture id={id} stand="header" uri={uri} style={StyleSheet.absoluteFill}>
        {!!uri && (
          <Image
            source={uri}
            contentFit="cover"
            contentPosition={VIEW}
            transition={150}
            style={StyleSheet.absoluteFill}
          />
        )}
      </SharedPicture>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    height: ratioH(280),
    backgroundColor: CommonColors.blue1,
    // Keeps the mouse from dragging the picture out of the page.
    pointerEvents: 'none',
  },
});
