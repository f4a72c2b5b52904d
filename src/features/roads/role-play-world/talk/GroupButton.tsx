import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useTimers } from '#/hooks/timers';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { isSafeAddress } from '#/services/safe-address';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useMiniGame } from '../mini-game';
import type { DialogueChoice } from '../records';
import { ButtonChoose } from './ButtonChoose';

/** How long the chosen answer stays highlighted before the talk continues, in milliseconds. */
const CHOSEN_FOR = 350;

const pictureOf = ({ image }: DialogueChoice) =>
  image && isSafeAddress(image) ? image : undefined;

/** The answers of a stage. If there are none, the learner taps to continue. */
export function GroupButton({ choices = [] }: { choices?: DialogueChoice[] }) {
  const { conversation, handlePlayBeep } = useMiniGame();
  const after = useTimers();
  const isDone = useRef(false);
  const [chosen, setChosen] = useState<DialogueChoice>();

  /** Only the first press counts. A second one may come before the next render. */
  function once(lead: () => void) {
    if (isDone.current) return;
    isDone.current = true;
    handlePlayBeep();
    lead();
  }

  function choose(choice: DialogueChoice) {
    setChosen(choice);
    after(CHOSEN_FOR, () => conversation.send({ type: 'answer', choice }));
  }

  if (!choices.length) {
    return (
      <Pressable
        style={styles.goOn}
        onPress={() => once(() => conversation.send({ type: 'goOn' }))}
      >
        <AnimationPlayer source={AnimationRegistry.tap_tap} style={styles.hand} />
        <Text size={16} weight="semibold" style={styles.hint}>
          Nhấn để tiếp tục
        </Text>
      </Pressable>
    );
  }

  const arePictures = choices.some(pictureOf);
  return (
    <ScrollView contentContainerStyle={[styles.choices, arePictures && styles.pictures]}>
      {choices.map((choice, index) => (
        <ButtonChoose
          key={index}
          title={choice.text}
          image={pictureOf(choice)}
          isCard={arePictures}
          isChosen={choice === chosen}
          isLocked={!!chosen}
          onPress={() => once(() => choose(choice))}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  goOn: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(4) },
  hand: { width: ratioW(72), height: ratioW(72) },
  hint: { color: CommonColors.text8 },
  choices: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(16),
  },
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    gap: ratioW(8),
    paddingHorizontal: ratioW(16),
  },
});
