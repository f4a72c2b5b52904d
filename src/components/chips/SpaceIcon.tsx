import { StyleSheet, View } from 'react-native';

import { ratioW } from '#/theme/scale';

/** The sign for a space on keys and chips: a line with raised ends. */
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
