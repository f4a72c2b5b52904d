/*
 * Lets one shared number drive both the chips and the written translation below them. It goes to 1
 * once the row reports that its chips have entered, and back to 0 once they have left.
 */
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withSpring } from 'react-native-reanimated';

import { ratioW } from '#/theme/scale';

import type { StructureText } from '../step';
import { ChipRow } from './ChipRow';
import { partsOf } from './structure-text';
import { ROW_SPRING, WrittenParts } from './WrittenParts';

interface Props {
  english?: StructureText;
  vietnamese?: StructureText;
  isShow: boolean;
}

/**
 * A structure and its Vietnamese translation. The chips pop in from left to right, then close up while the
 * translation fades in.
 */
export function StructureRows({ english, vietnamese, isShow }: Props) {
  const closeness = useSharedValue(0);
  // Returns a callback, so rendering only prepares the spring. It starts when the row reports.
  const springTo = (value: number) => () => closeness.set(withSpring(value, ROW_SPRING));

  return (
    <View style={styles.rows}>
      <ChipRow
        parts={partsOf(english)}
        isShow={isShow}
        closeness={closeness}
        onEntered={springTo(1)}
        onLeft={springTo(0)}
      />
      <WrittenParts parts={partsOf(vietnamese)} isShow={isShow} opacity={closeness} />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { marginTop: ratioW(24), marginBottom: ratioW(12), gap: ratioW(12) },
});
