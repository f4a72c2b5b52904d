import type { ChatAudioRef } from '../chat/ChatText';
import { ChunkingChat } from '../chat/ChunkingChat';
import type { DialogueLine } from '../content';

/**
 * Converts a line of a written dialogue into the props of its chat row. The second character speaks on the
 * right.
 */
export const rowOf = ({ character_1, character_2, audio, icon }: DialogueLine) => ({
  isUser: !character_1,
  text: character_1 || character_2 || '',
  audio,
  avatar: icon,
});

interface Props {
  line: DialogueLine;
  audioRef: ChatAudioRef;
}

export const DialogueRow = ({ line, audioRef }: Props) => (
  <ChunkingChat {...rowOf(line)} isAlwaysShowButtonAudio audioRef={audioRef} />
);
