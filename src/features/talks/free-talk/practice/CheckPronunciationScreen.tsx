import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { GlobalLookup } from '#/components/steps/GlobalLookup';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { sayTryAgain } from '#/features/lessons/lesson-base/lesson-run';
import { Notice, type NoticeHandle } from '#/features/lessons/word-lessons/steps/speak/Notice';
import { useLeaveOnce } from '#/hooks/leave-once';
import { LessonVideoView, type VideoViewHandle } from '#/media/players/LessonVideoView';
import { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import type { SpeechCheckResult } from '#/media/speech/types';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { PracticeItem } from '../conversation';
import { judge, NO_ATTEMPTS } from './attempts';

interface Props {
  data: PracticeItem;
  onConfirm?: () => void;
}

/**
 * Shows how a word or sentence is pronounced. The learner repeats it until their score is high enough to go
 * on.
 */
function CheckPronunciation({ data: item, onConfirm }: Props) {
  const video = item.video || item.link_video;
  const text = item.word || item.sentence_en;
  const [attempts, setAttempts] = useState(NO_ATTEMPTS);
  const [isRecording, setRecording] = useState(false);
  const player = useRef<VideoViewHandle>(null);
  const notice = useRef<NoticeHandle>(null);
  const { paddingBottom } = useSafeAreaPadding();

  const close = useLeaveOnce(leaveScreen);
  const goOn = useLeaveOnce(() => {
    goBack();
    // Waits until the screen beneath is in front, because `onConfirm` leads on from there.
    setTimeout(() => onConfirm?.());
  });

  function onRecordingChange(isOn: boolean) {
    setRecording(isOn);
    if (!isOn) return;
    notice.current?.hide();
    player.current?.handleChangePause(true);
  }

  function take(result: SpeechCheckResult) {
    const outcome = judge(attempts, result);
    if (!outcome) return sayTryAgain();
    setAttempts(outcome.attempts);
    notice.current?.say(outcome.notice);
  }

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <GlobalNewHeader iconLeft={<Icon name="x" />} labelLeft="Đóng" onPressLeft={close} />
      {!!video && (
        <LessonVideoView
          ref={player}
          key={video}
          autoPlay
          isDisablePlay={isRecording}
          source={{ uri: video }}
          style={styles.video}
        />
      )}
      <ScrollView contentContainerStyle={styles.question}>
        {attempts.count > 0 ? (
          <>
            <GlobalCircularProgress fill={attempts.score} size={RING} strokeWidth={ratioH(6)} />
            <GlobalLookup letters={attempts.words} style={styles.text} />
          </>
        ) : (
          <>
            <Text size={13} weight="bold" style={styles.mark}>
              {'Đạt 75 điểm phát âm để học tiếp'.toUpperCase()}
            </Text>
            <Text style={[styles.text, styles.unsaid]}>{text}</Text>
          </>
        )}
        <Text size={16} style={styles.ipa}>
          {item.ipa}
        </Text>
        <Text size={16} style={styles.meaning}>
          {item.meaning_vi || item.sentence_vi}
        </Text>
      </ScrollView>
      <Notice ref={notice} />
      <MicSpeakWithStatusToast
        isFullWidth
        word={text}
        // If there is nothing to say, the learner can go on at once.
        isLocked={!text}
        showRightComponent={attempts.hasPassed || !text}
        nextPress={goOn}
        onStatusRecordingChange={onRecordingChange}
        onRecordingComplete={take}
        onRecordingFail={(record) => {
          // If the server has replied, `checkSpeak` shows the error message.
          if (!record) sayTryAgain();
        }}
      />
    </View>
  );
}

export default screen(SCREEN_NAME.CHECK_PRONUNCIATION_SCREEN, CheckPronunciation, ['data']);

const RING = ratioH(132);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  video: { width: '100%', aspectRatio: 16 / 9 },
  question: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(6),
    paddingVertical: ratioH(12),
    paddingHorizontal: ratioW(24),
  },
  mark: { textAlign: 'center', color: CommonColors.orange3 },
  text: {
    ...Fonts.BeVietnamProBold,
    fontSize: ratioW(28),
    lineHeight: ratioW(38),
    textAlign: 'center',
  },
  unsaid: { color: CommonColors.gray4 },
  ipa: { textAlign: 'center', color: CommonColors.gray4 },
  meaning: { textAlign: 'center', color: CommonColors.text8 },
});
