import { StyleSheet, View } from 'react-native';

import { looping } from '#/platform/drawing/looping';

const BALLS = 8;
const ROUND_MS = 1000;

const Pulsing = looping(
  { opacity: 1, transform: [{ scale: 1 }] },
  { opacity: 0.25, transform: [{ scale: 0.55 }] },
);

/** A ring of small balls that pulse one after another. */
export function BallRing({ size, color }: { size: number; color: string }) {
  const ball = size * 0.2;
  const radius = (size - ball) / 2;
  const look = { width: ball, height: ball, borderRadius: ball / 2, backgroundColor: color };

  return (
    <View style={{ width: size, height: size }}>
      {Array.from({ length: BALLS }, (_, index) => {
        const turn = index / BALLS;
        const left = radius * (1 + Math.sin(turn * 2 * Math.PI));
        const top = radius * (1 - Math.cos(turn * 2 * Math.PI));
        return (
          <Pulsing
            key={index}
            ms={ROUND_MS}
            startAt={1 - turn}
            style={[styles.ball, look, { left, top }]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ ball: { position: 'absolute' } });
