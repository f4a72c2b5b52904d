/*
 * Shows the closed score ring without a score and with scores from 0 to 100, which cover the weak,
 * middle and good colours.
 */
import { View } from 'react-native';

import { GlobalCircularProgressV2 } from './GlobalCircularProgressV2';

export default function GlobalCircularProgressV2Demo() {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      {[undefined, 0, 32, 60, 88, 100].map((score, index) => (
        <GlobalCircularProgressV2 key={index} progress={score} />
      ))}
    </View>
  );
}
