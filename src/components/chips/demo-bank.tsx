import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { ratioW } from '#/theme/scale';

import { GlobalButtonJoint } from './GlobalButtonJoint';
import type { JointTextHandle } from './joint-text-handle';

/** A little longer than a wrong answer stays in the gap. */
const LOCK_MS = 2300;

/** The chips of a demonstration, as a lesson lays them out. */
export function useChipBank(
  pieces: string[],
  getHandle: () => Pick<JointTextHandle, 'handleFill'> | null,
) {
  const [used, setUsed] = useState<number[]>([]);
  const [isLocked, lock] = useState(false);

  const handleAfterFill = (_attempt: number, isRight: boolean) => {
    lock(true);
    if (isRight) return;
    setUsed([]);
    setTimeout(() => lock(false), LOCK_MS);
  };

  const bank = (
    <View style={styles.bank}>
      {pieces.map((piece, index) => (
        <GlobalButtonJoint
          key={index}
          content={piece}
          disable={isLocked || used.includes(index)}
          onPress={(text, type) => {
            getHandle()?.handleFill(text, type);
            setUsed((before) => [...before, index]);
          }}
        />
      ))}
      <GlobalButtonJoint
        type={BUTTON_JOINT_TYPE.REMOVE}
        disable={isLocked || used.length === 0}
        onPress={(text, type) => {
          getHandle()?.handleFill(text, type);
          setUsed((before) => before.slice(0, -1));
        }}
      />
    </View>
  );
  return { bank, handleAfterFill };
}

const styles = StyleSheet.create({
  bank: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignSelf: 'center',
    maxWidth: ratioW(300),
    gap: ratioW(16),
    marginTop: ratioW(24),
  },
});
