import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A lesson set's own picture, or the one of all sets. */
export const SetPicture = ({ icon }: { icon?: string }) =>
  icon ? (
    <Image source={icon} style={styles.picture} contentFit="cover" />
  ) : (
    <View style={[styles.picture, styles.usual]}>
      <Icon name="book" size={ratioW(24)} color={CommonColors.jade_green} />
    </View>
  );

const SIZE = ratioW(48);

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: ratioW(12) },
  usual: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green3,
  },
});
