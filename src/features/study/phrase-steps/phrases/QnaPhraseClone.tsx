/*
 * Plays the sounds of a conversation, shows its messages and has the learner speak the last line.
 * The opening sequence, the voice of a tapped bubble and the sounds of a verdict are separate
 * sources, so the handlers here stop one before another starts. useAttempts marks each answer
 * against listText, and the marks go to the bubble that displays the same list. AttemptBar
 * receives the attempts and the hint, whose state decides what the bubble reveals.
 */
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { ChatBubble } from '#/components/chat/ChatBubble';
import { ChatList } from '#/components/chat/ChatList';
import { Instruction } from '#/components/steps/Instruction';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { useIntro } from '#/features/study/scored-steps/take/use-intro';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';

import { openingAudio, OwnerRow, TextBubble, type ChatMessage } from '../components/messages';
import { useChatVoice } from '../components/use-chat-voice';
import { useHint } from '../components/use-hint';
import {
  makeMaskText,
  markWords,
  takeOutLineBreaks,
  type WordMapping,
} from '../hidden-words/sentence';
import { TextDisplayQNA } from '../hidden-words/TextDisplayQNA';
import { ABOVE_ATTEMPTS, AttemptBar } from './AttemptBar';
import { useAttempts, type FaceToasts, type PhraseStepProps } from './use-attempts';
import { WatchedPicture } from './WatchedPicture';

export interface PhraseQnaData {
  intro_audio?: string;
  messages?: ChatMessage[];
  lumora_avatar?: string;
  description?: string;
  /** The learner's answer. "<xd>" is a line break. */
  sentence_en?: string;
  /** The same answer with underscores in place of the hidden words. It may lack the line breaks. */
  sentence_hide?: string;
  /**
   * Other forms in which a word may be recognised: with { 2: 'two' }, a heard "2" counts as "two".
   */
  word_mapping?: WordMapping;
  /** The recording of the model answer. */
  sentence_audio?: string;
}

/** How long the hint stays, in milliseconds: enough to read the answer once. */
const HINT_TIME = 3000;

/**
 * bandOf picks the entry: below 50 is far, 50 to 79 near, 80 to 99 passed and 100 perfect.
 */
const TOASTS: FaceToasts = {
  far: ['Cố lên nhé', Images.popup_face_1],
  near: ['Cố lên nhé, sắp chính xác rồi', Images.popup_face_2],
  passed: ['Xuất sắc', Images.popup_face_3],
  perfect: ['Thật là xuất sắc', Images.popup_face_3],
};

/** A short conversation that ends with the learner's answer. Some of the answer's words are hidden. */
export function QnaPhraseClone(step: PhraseStepProps<PhraseQnaData>) {
  const { data } = step.dataProp;
  const { messages = [] } = data;
  const { listText, specialWordsObject } = takeOutLineBreaks(data.sentence_en);

  useEndStudyView('qna_phrase');
  const opening = useIntro(openingAudio(data.intro_audio, messages, data.sentence_audio));
  const hint = useHint(HINT_TIME);
  const voice = useChatVoice();

  const attempts = useAttempts(step, {
    toasts: TOASTS,
    mark: (message) => markWords(listText, message, data.word_mapping),
    hush: voice.stop,
    // Runs at the beginning and at the end of a recording. Without it, the opening or a bubble
    // could sound into the learner's answer.
    onStatusRecordingChange() {
      opening.stop();
      voice.stop();
    },
  });
  const { marks, isRecording } = attempts;

  // Plays a tapped bubble in place of whatever sounds now. Taps during a recording are ignored.
  function handleItemTypeQuestion(audio: string) {
    if (isRecording) return;
    attempts.silence();
    // A tap that interrupts the opening would lose the model answer at its end, so that is queued
    // behind the bubble. isPlaying must be read before opening.stop().
    voice.play(audio, opening.isPlaying ? data.sentence_audio : undefined);
    opening.stop();
  }

  // This return has to stay below the hooks, which React needs in the same order on each render.
  if (listText.length === 0) return <NextQuestion onNext={step.toNextModule} />;

  // Messages of other types get no row, although openingAudio has received the full list.
  const shown = messages.filter(({ type }) => type === 'text' || type === 'image');
  return (
    <View style={styles.step}>
      <ChatList contentStyle={styles.chat}>
        <Instruction text={data.description} />
        {shown.map((message, index) => (
          <OwnerRow key={index} owner={message.owner} tutorAvatar={data.lumora_avatar}>
            {message.type === 'image' ? (
              <WatchedPicture uri={message.content} />
            ) : (
              <TextBubble message={message} onPlay={handleItemTypeQuestion} />
            )}
          </OwnerRow>
        ))}
        <OwnerRow>
          <ChatBubble side="learner">
            <TextDisplayQNA
              listText={listText}
              listMask={makeMaskText(takeOutLineBreaks(data.sentence_hide).listText)}
              specialWordsObject={specialWordsObject}
              marks={marks}
              showHint={hint.showHint}
            />
          </ChatBubble>
        </OwnerRow>
      </ChatList>
      <AttemptBar attempts={attempts} hint={hint} />

      {opening.player}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  chat: { paddingBottom: ABOVE_ATTEMPTS },
});
