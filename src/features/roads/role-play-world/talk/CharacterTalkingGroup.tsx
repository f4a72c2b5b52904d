import { StyleSheet, View } from 'react-native';

import { CommonSize } from '#/theme/sizes';

import { useMiniGame } from '../mini-game';
import type { DialogueMessage, WorldElement } from '../records';
import { CharacterItem } from './CharacterItem';
import { WrapChat } from './WrapChat';

interface Props {
  message?: DialogueMessage;
  character: WorldElement;
  isTalking: boolean;
  /** Plays the line again. Absent while the learner speaks. */
  say?: () => void;
}

/** The character with their current line, and the learner's figure opposite them. */
export function CharacterTalkingGroup({ message, character, isTalking, say }: Props) {
  const { world } = useMiniGame();
  return (
    <>
      {!!message?.text && <WrapChat message={message} name={character.char_name} say={say} />}
      <View style={styles.pair}>
        <CharacterItem character={character} looksTo="right" isTalking={isTalking} />
        <CharacterItem character={world.player} looksTo="left" />
      </View>
    </>
  );
}

const SIDE = CommonSize.srcWidth / 2;

const styles = StyleSheet.create({
  // On a short screen the pair shrinks, and the answers hide the figures' legs.
  pair: {
    flexDirection: 'row',
    flexShrink: 1000,
    height: SIDE,
    minHeight: SIDE / 2,
    overflow: 'hidden',
  },
});
