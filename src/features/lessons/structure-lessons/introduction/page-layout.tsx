import { Children, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Stacks its children in the same place. The caller shows only one of them at a time. The place is as tall
 * as the tallest child, so that nothing below it jumps.
 */
export const OnePlace = ({ children }: { children: ReactNode }) => (
  <View style={styles.place}>
    {Children.map(children, (child) => (
      <View style={styles.turn}>{child}</View>
    ))}
  </View>
);

/** Shrinks a page that is too high for its space. The page can't scroll, because the tap zones cover it. */
export function Fitted({ children }: { children: ReactNode }) {
  const [room, setRoom] = useState(0);
  const [need, setNeed] = useState(0);
  const scale = room > 0 && need > room ? room / need : 1;

  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
      <View
        style={[styles.page, { transform: [{ scale }] }]}
        onLayout={({ nativeEvent }) => setNeed(nativeEvent.layout.height)}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row' },
  turn: { width: '100%', marginRight: '-100%' },
  room: { flex: 1 },
  page: { position: 'absolute', top: 0, left: 0, right: 0, transformOrigin: 'top' },
});
