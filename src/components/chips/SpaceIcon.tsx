import { StyleSheet, View } from 'react-native';

import { ratioW } from '#/theme/scale';

/** The open tray that stands for a space on keys and chips. */
export function SpaceIcon({ color }: { color: string }) {
  return <View style={[styles.tray, { borderColor: color }]} />;
}

const styles = StyleSheet.create({
  tray: {
    width: ratioW(20),
    height: ratioW(7),
    borderWidth: 2,
    borderTopWidth: 0,
    borderBottomLeftRadius: 2,
    borderBottomRightRadius: 2,
  },
});
