/*
 * Draws one message as a chat bubble and chooses the words in it. `taskOf` tells whether the
 * message is heard or said, while the side depends on `owner` alone. The bubble shows `content_en`
 * until there are marks to show or the learner peeks, and then `true_answer`. It keeps no state:
 * the take, the peeking and the playing all belong to the conversation above it.
 */
import { StyleSheet, View } from 'react-native';

import { ChatBubble } from '#/components/chat/ChatBubble';
import { Text } from '#/components/Text';
import { wordsOf } from '#/features/study/phrase-steps/hidden-words/sentence';
import { RightSound } from '#/media/RightSound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ReflexMessage } from '../content';
import { taskOf, type Take } from './drill';
import { TextDisplayCustom } from './TextDisplayCustom';

export interface SpokenLine {
  data: ReflexMessage;
  take?: Take;
  /** Whether the conversation has moved on from this message. */
  isFinish: boolean;
  /**
   * Whether the learner is speaking. Meanwhile, an unfinished message doesn't show the marks of an
   * earlier try.
   */
  isActiveMic: boolean;
  /** Whether the learner is peeking at the answer. */
  isShowSuggest: boolean;
  isDisablePlay: boolean;
  onPlay: () => void;
}

/** A message of the conversation: one that the learner hears, or one that they have to say. */
export function ItemConversation({
  data,
  take,
  isFinish,
  isActiveMic,
  isShowSuggest,
  isDisablePlay,
  onPlay,
}: SpokenLine) {
  // `audio` only decides whether the text gets a label for its sound. The playing itself is left
  // to `onPlay`.
  const { owner, content_en, content_vi, tip, true_answer, audio } = data;
  const isOnRight = owner === 'user';
  const isSaid = taskOf(data) === 'say';
  // A finished message keeps its marks. An unfinished one drops them while the learner speaks,
  // because marks bring `true_answer` with them and a new try would otherwise begin with the
  // answer in view.
  const marks = isFinish || !isActiveMic ? take?.marks : undefined;
  // Marks take precedence over peeking: once they are shown, the answer is already visible, and it
  // isn't styled as a hint.
  const isHint = isSaid && !marks && isShowSuggest;

  return (
    <View style={[styles.row, isOnRight && styles.right]}>
      {isSaid && !isFinish && (
        <Text size={12} weight="semibold" style={[styles.tip, isOnRight && styles.tipOnRight]}>
          {tip?.toUpperCase()}
        </Text>
      )}
      <ChatBubble side={isOnRight ? 'learner' : 'tutor'} style={take?.isPassed && styles.passed}>
        <TextDisplayCustom
          words={wordsOf(marks || isHint ? true_answer : content_en)}
          marks={marks}
          isHint={isHint}
          speaker={audio && (isSaid ? 'Nghe mẫu' : `Nghe: ${content_en}`)}
          isDisablePlay={isDisablePlay}
          onPressVolume={onPlay}
        />
        {!isSaid && !!content_vi && (
          <Text size={14} style={styles.translation}>
            {content_vi}
          </Text>
        )}
      </ChatBubble>
      {take?.isPassed && <RightSound />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: ratioW(6) },
  right: { alignItems: 'flex-end' },
  tip: { lineHeight: ratioW(18), color: CommonColors.orange },
  tipOnRight: { textAlign: 'right' },
  passed: { backgroundColor: '#EBF9EE' },
  translation: { marginTop: ratioW(4), lineHeight: ratioW(20), color: CommonColors.text8 },
});
