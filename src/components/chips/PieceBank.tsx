import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { ratioW } from '#/theme/scale';

import { GlobalButtonJoint } from './GlobalButtonJoint';

interface Props {
  pieces: readonly string[];
  /** The indexes of the `pieces` that are already in the answer. */
  used: readonly number[];
  isLocked: boolean;
  onAdd: (piece: string, position: number) => void;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The chips with the pieces of an answer, and a chip that takes the last piece back. */
export const PieceBank = ({ pieces, used, isLocked, onAdd, onRemove, style }: Props) => (
  <View style={[styles.rows, style]}>
    {pieces.map((piece, position) => (
      <GlobalButtonJoint
        key={position}
        content={piece}
        disable={isLocked || used.includes(position)}
        onPress={() => onAdd(piece, position)}
      />
    ))}
    <GlobalButtonJoint
      type={BUTTON_JOINT_TYPE.REMOVE}
      disable={isLocked || used.length === 0}
      onPress={onRemove}
    />
  </View>
);

const styles = StyleSheet.create({
  rows: {
    width: '80%',
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: ratioW(16),
    padding: ratioW(8),
  },
});
