/*
 * Shows the score ring with different scores, sizes and settings. A button steps one large ring
 * through a fixed list of scores, and the rings in the row below keep theirs.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { GlobalCircularProgress } from './GlobalCircularProgress';

/**
 * The text is rounded but the colour isn't: 74.6 reads "75" in the colour of a score below 75, and
 * 49.5 reads "50" in the weak colour.
 */
const SCORES = [100, 74.6, 49.5, 0, undefined];

export default function GlobalCircularProgressDemo() {
  const [turn, setTurn] = useState(0);
  // `turn` only grows, and the remainder wraps it: after five presses, 5 % 5 = 0 shows 100 again.
  const score = SCORES[turn % SCORES.length];
  return (
    <>
      <GlobalCircularProgress fill={score} size={ratioW(150)} strokeWidth={ratioW(6)} />
      <GlobalButton
        isLinear
        text="Điểm khác"
        onPress={() => setTurn(turn + 1)}
        containerStyle={{ alignSelf: 'center' }}
      />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' }}>
        <GlobalCircularProgress fill={80} size={ratioW(120)} strokeWidth={ratioW(4)} />
        <GlobalCircularProgress fill={62} size={ratioW(85)} strokeWidth={ratioW(4)} />
        <GlobalCircularProgress fill={31} size={ratioW(80)} strokeWidth={ratioW(4)} />
        <GlobalCircularProgress fill={100} size={ratioW(48)} strokeWidth={ratioW(3)} />
        <GlobalCircularProgress fill={90} isDisable size={ratioW(85)} strokeWidth={ratioW(4)} />
        <GlobalCircularProgress
          fill={7}
          isAlwayShowScore
          size={ratioW(85)}
          strokeWidth={ratioW(4)}
        />
      </View>
    </>
  );
}
