import { useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatList } from '#/components/chat/ChatList';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { StepRecord } from '#/features/study/study-lessons/records';
import { useDueEvent } from '#/hooks/due-event';
import { useTimers } from '#/hooks/timers';
import { usePauseRules } from '#/media/players/pause-rules';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';
import { useUpload } from '#/media/record-buttons/use-upload';
import { packRecording } from '#/media/speech/recording-form';
import { speechToText } from '#/media/speech/requests';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { AnswerWithPictureData } from '../../content';
import { GuessChatMessage } from './GuessChatMessage';
import { GuessChatUser } from './GuessChatUser';
import { guessing, openGuessing, type Guessing, type GuessingEvent } from './guessing';
import { GuessingPictureFooter } from './GuessingPictureFooter';
import { LMChatImage } from './LMChatImage';

/** How long a hint is shown, in milliseconds. */
const HINT_TIME = 2000;

interface Props {
  dataLesson: StepRecord<AnswerWithPictureData>;
  onNext: () => void;
}

/** A character asks about a picture, and the learner says the one sentence that answers it. */
export function GuessingPictureComponent({ dataLesson: { data }, onNext }: Props) {
  const { icon, title, full_sentence = '' } = data;
  const [state, send] = useReducer(
    (before: Guessing, event: GuessingEvent) => guessing(before, event, data),
    data,
    openGuessing,
  );
  const { rows, stage, isOver, voice, due } = state;
  const isHeld = usePauseRules();
  useDueEvent(isHeld ? undefined : due, send);

  useEndStudyView('guessing_image');
  useEffect(() => void trackingScreen('guessing_image'), []);

  const audioRef = useRef<WatchdogAudioPlayerHandle>(null);
  useEffect(() => {
    if (!voice) return;
    const onEnd = () => voice.isReply && send({ type: 'ask' });
    audioRef.current?.handlePlay(voice.audio, onEnd, voice.isReply);
  }, [voice]);

  const [isShowSuggest, setShowSuggest] = useState(false);
  const after = useTimers();
  useEffect(
    () => (isShowSuggest ? after(HINT_TIME, () => setShowSuggest(false)) : undefined),
    [isShowSuggest, after],
  );

  const [upload, isWaiting] = useUpload(speechToText, {
    onSuccess: ({ audio_script: text, audio_url: audio }) =>
      send({ type: 'hear', text, audio, luck: Math.random() }),
  });

  const isFinished = isOver && stage === 'replied';
  const isAsking = stage === 'asking' && !isWaiting;

  return (
    <View style={styles.step}>
      <ChatList contentStyle={styles.rows}>
        {!!title && (
          <Text size={12} weight="semibold" style={styles.title}>
            {title}
          </Text>
        )}
        {rows.map((row, index) => {
          if (row.type === 'picture') {
            return <LMChatImage key={index} avatarUrl={icon} arrImages={[row.image]} />;
          }
          if (row.type === 'slot') {
            const slot = { text: full_sentence, isShowSuggest, isWaiting };
            return <GuessChatUser key={index} {...slot} />;
          }
          const { isUser, text, audio } = row;
          const line = { isUser, text, audio, audioRef, avatarUrl: icon };
          return <GuessChatMessage key={index} {...line} />;
        })}
      </ChatList>
      {(isAsking || isFinished) && (
        <GuessingPictureFooter
          isFinished={isFinished}
          onNext={onNext}
          handleSuggest={() => setShowSuggest(!isShowSuggest)}
          onRecordFinish={(uri) => upload(() => packRecording(uri, 'audio-file', 'test.wav'))}
        />
      )}
      <WatchdogAudioPlayer ref={audioRef} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, backgroundColor: CommonColors.white },
  // Keeps the newest row clear of the footer.
  rows: { gap: ratioW(8), paddingTop: ratioW(24), paddingBottom: CommonSize.srcHeight / 4.5 },
  title: { lineHeight: ratioW(24), color: CommonColors.gray4, textAlign: 'center' },
});
