import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { ChipBank } from '#/components/sentences/ChipBank';
import { useShuffled } from '#/hooks/shuffled';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ExerciseEvent } from './logic/exercise';
import { countBlanks } from './logic/questions';
import type { FillChoosingData } from './records';

interface Props {
  data: FillChoosingData;
  chosen: readonly string[];
  send: (event: ExerciseEvent) => void;
}

/** The words that the learner puts into the blanks, one after another. */
export function FillChoosingAnswer({ data, chosen, send }: Props) {
  const words = useShuffled(data.words);
  const placed = Array.from({ length: countBlanks(data) }, (_, blank) => chosen[blank] ?? '');
  const isEmpty = !chosen.length;

  return (
    <ChipBank
      isSmall
      words={words}
      placed={placed}
      onFill={(word) => send({ type: 'addWord', word, blank: chosen.length })}
      style={styles.bank}
    >
      <Pressable
        label="Xoá từ cuối"
        disabled={isEmpty}
        style={[styles.remove, isEmpty && styles.faded]}
        onPress={() => send('removeWord')}
      >
        <Icon name="delete" size={ratioW(20)} color={CommonColors.gray1} />
      </Pressable>
    </ChipBank>
  );
}

const styles = StyleSheet.create({
  bank: { justifyContent: 'flex-start', gap: ratioW(8) },
  remove: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ratioW(40),
    height: ratioW(40),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white1,
  },
  faded: { opacity: 0.4 },
});
