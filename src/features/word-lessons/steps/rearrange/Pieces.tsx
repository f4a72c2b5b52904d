/*
 * Lays out the pieces of an answer as wrapping buttons, followed by a key that removes. It keeps
 * no state: the parent owns `used` and changes it in answer to `onAdd` and `onRemove`. Pieces are
 * told apart by position, not text: with "a", "b", "a" and `used` holding 0, the second "a" can
 * still be pressed.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButtonJoint } from '#/components/chips/GlobalButtonJoint';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { ratioW } from '#/theme/scale';

const MARGIN = ratioW(8);

interface Props {
  pieces: readonly string[];
  /** The positions of those that are in the gap. */
  used: readonly number[];
  /**
   * Disables the pieces and the remove key together.
   */
  isLocked: boolean;
  onAdd: (piece: string, position: number) => void;
  onRemove: () => void;
}

/** The pieces of an answer, and the key that takes the last one back. */
export const Pieces = ({ pieces, used, isLocked, onAdd, onRemove }: Props) => (
  <View style={styles.rows}>
    {pieces.map((piece, position) => (
      <GlobalButtonJoint
        key={position}
        content={piece}
        disable={isLocked || used.includes(position)}
        containerStyle={styles.piece}
        onPress={() => onAdd(piece, position)}
      />
    ))}
    <GlobalButtonJoint
      type={BUTTON_JOINT_TYPE.REMOVE}
      disable={isLocked || used.length === 0}
      containerStyle={styles.piece}
      onPress={onRemove}
    />
  </View>
);

/**
 * Each piece already has `MARGIN` below it, so that much is taken off the foot to keep the whole
 * distance at `STEP_FOOT`.
 */
const styles = StyleSheet.create({
  rows: {
    width: '80%',
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    marginBottom: STEP_FOOT - MARGIN,
  },
  piece: { margin: MARGIN },
});
