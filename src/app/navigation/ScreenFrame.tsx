import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds in which a second tap still belongs to the first. */
const DOUBLE_TAP = 300;

/**
 * Around every screen. One that is closing or covered takes no press, and neither does one that has
 * just come back: a double tap on Back leaves one screen, not two.
 */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const [isSettled, setSettled] = useState(true);

  useEffect(() => {
    if (!isFocused) return undefined;
    const timer = setTimeout(() => setSettled(true), DOUBLE_TAP);
    return () => {
      clearTimeout(timer);
      setSettled(false);
    };
  }, [isFocused]);

  return (
    <View style={{ flex: 1 }}>
      {children}
      {!(isFocused && isSettled) && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}
