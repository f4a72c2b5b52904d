import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatList } from '#/components/chat/ChatList';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { InputGpt } from '#/features/talks/voice-chat/typing/InputGpt';
import { MicComponent2 } from '#/features/talks/voice-chat/voice/MicComponent2';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useVoices } from '#/media/use-voices';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { isIphoneX, ratioW } from '#/theme/scale';

import { sayNothingHeard } from '../spoken-answer';
import { ItemChat } from './ItemChat';
import type { StoryQuestion } from './records';
import { understandAnswer, type GivenAnswer } from './requests';

interface Props {
  data: StoryQuestion;
  /** Called with the learner's last answer, in English. */
  onNext: (answer: string) => void;
}

/**
 * One question of the tutor. The learner can answer it again until they continue, and the last answer
 * counts.
 */
export function QuestionComponent({ data, onNext }: Props) {
  const [understand, isWaiting] = useRequest(understandAnswer);
  const [answer, setAnswer] = useState('');
  const [isTyping, setTyping] = useState(false);
  /**
   * A typed answer that couldn't be translated. The input shows it again, so that the learner can reword it.
   */
  const [refused, setRefused] = useState('');
  const [isRecording, setRecording] = useState(false);
  const goOn = useLeaveOnce(() => onNext(answer));

  const voices = useVoices();
  const ask = useEffectEvent(() => voices.playByItself(data.audio));
  useEffect(() => ask(), []);

  function handleSend(given: GivenAnswer) {
    setTyping(false);
    setRefused('');
    understand({
      data: given,
      onSuccess(text) {
        if (text?.trim()) setAnswer(text);
        else sayNothingHeard();
      },
      onFail(failure) {
        showFailure(failure);
        if ('typed' in given) setRefused(given.typed);
      },
    });
  }

  function type() {
    setTyping(true);
    trackPress(SCREEN_TRACKING.DELI_PRACTICE_STORY_EXERCISE, 'type_practice_story_exercise');
  }

  return (
    <KeyboardRoom style={styles.room}>
      <ChatList contentStyle={styles.rows}>
        <ItemChat
          data={{ title: data.question, avatar: data.image, audio: data.audio }}
          handleSound={voices.stop}
        />
        {!!answer && <ItemChat data={{ title: answer, isUser: true }} />}
        {isWaiting && <ItemChat data={{ isUser: true, isTyping: true }} />}
      </ChatList>
      <Text size={12} style={styles.guide}>
        Bạn có thể trả lời bằng tiếng Anh hoặc tiếng Việt
      </Text>
      {isTyping ? (
        <InputGpt
          isFocus
          initialText={refused}
          handleMicPress={() => setTyping(false)}
          handleSubmit={(typed) => handleSend({ typed })}
        />
      ) : (
        <View style={styles.footer}>
          <KeyboardSwitch isDisabled={isRecording || isWaiting} onPress={type} />
          <MicComponent2
            hasEndSound
            bgToast={TOAST}
            colorTextToast={CommonColors.orange4}
            onStatusRecordingChange={setRecording}
            onRecordFinish={(recording) => handleSend({ recording })}
          />
          {/* Disabled while the learner gives another answer, because that one will replace the answer
              shown. */}
          {!!answer && <NextTab isDisabled={isRecording || isWaiting} onPress={goOn} />}
        </View>
      )}
    </KeyboardRoom>
  );
}

interface ButtonProps {
  isDisabled: boolean;
  onPress: () => void;
}

const KeyboardSwitch = ({ isDisabled, onPress }: ButtonProps) => (
  <Pressable
    label="Trả lời bằng bàn phím"
    disabled={isDisabled}
    style={[styles.keyboard, isDisabled && styles.faded]}
    onPress={onPress}
  >
    <Icon name="keyboard" size={ratioW(24)} color={CommonColors.text7} />
  </Pressable>
);

const NextTab = ({ isDisabled, onPress }: ButtonProps) => (
  <Pressable
    disabled={isDisabled}
    style={[styles.next, isDisabled && styles.faded]}
    onPress={onPress}
  >
    <Text size={12} weight="semibold" style={styles.nextText}>
      TIẾP TỤC
    </Text>
    <Icon name="arrow-right" size={ratioW(16)} color={CommonColors.white} />
  </Pressable>
);

const TOAST = [CommonColors.orange5, CommonColors.orange5];

const styles = StyleSheet.create({
  room: { flex: 1 },
  rows: { gap: ratioW(16) },
  guide: {
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    textAlign: 'center',
    color: '#546E7A',
  },
  footer: {
    // Room for the toast above the record button.
    marginTop: ratioW(16),
    height: ratioW(isIphoneX() ? 120 : 110),
    alignItems: 'center',
    justifyContent: 'center',
  },
  keyboard: {
    position: 'absolute',
    left: ratioW(32),
    width: ratioW(48),
    height: ratioW(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.bg1,
  },
  faded: { opacity: 0.5 },
  next: {
    position: 'absolute',
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    height: ratioW(44),
    paddingHorizontal: ratioW(10),
    borderTopLeftRadius: ratioW(22),
    borderBottomLeftRadius: ratioW(22),
    backgroundColor: CommonColors.jade_green,
  },
  nextText: { color: CommonColors.white },
});
