import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Continue } from '#/components/steps/Continue';
import { reaction, type Reaction } from '#/components/steps/reactions';
import { useMicrophoneAhead } from '#/media/microphone/ask-ahead';
import { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import type { SpeechCheckResult } from '#/media/speech/types';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';
import { ERROR_CODES } from '#/utils/reply';

import { Notice, type NoticeHandle } from './Notice';

interface Props {
  /** The word that the learner has to say. */
  word?: string;
  /** Judges a scored recording, and returns what the toast says about it. */
  judge: (result: SpeechCheckResult) => Reaction | undefined;
  onRecordingChange?: (isRecording: boolean) => void;
  onCheckingChange?: (isChecking: boolean) => void;
  /** Called when the learner presses "Tiếp tục" (continue). Without it, there is no such button. */
  onContinue?: () => void;
  continueTitle?: string;
  /** Disables "Tiếp tục". A recording disables it as well. */
  isBusy?: boolean;
  isMarginBottom?: boolean;
  /**
   * An element beside the record button. It must have an absolute position, so that the record button stays
   * in the middle.
   */
  children?: ReactNode;
}

/** The free space under the record button. */
const FOOT = ratioH(46) - CommonSize.heightBottomWithoutIphoneX;
/**
 * The record button stays at least this far above the phone's own bar at the bottom of the screen, in
 * points.
 */
const CLEARANCE = 8;

/**
 * The bottom of a step in which the learner says a word: the record button, and a toast that reacts to each
 * try.
 */
export function RecordBar({
  word,
  judge,
  onRecordingChange,
  onCheckingChange,
  onContinue,
  continueTitle,
  isBusy = false,
  isMarginBottom = true,
  children,
}: Props) {
  const notice = useRef<NoticeHandle>(null);
  const [isRecording, setRecording] = useState(false);
  const foot = Math.max(FOOT, useSafeAreaPadding().paddingBottom + CLEARANCE);

  useMicrophoneAhead();

  const say = (what?: Reaction) => notice.current?.say(what);

  return (
    <View style={[styles.bar, isMarginBottom && { paddingBottom: foot }]}>
      <Notice ref={notice} />
      <View style={styles.row}>
        {children}
        <MicSpeakWithStatusToast
          word={word}
          isSleep={false}
          wrapContainerStyle={styles.mic}
          onStatusRecordingChange={(isOn) => {
            notice.current?.hide();
            setRecording(isOn);
            onRecordingChange?.(isOn);
          }}
          onChangeLoadingSpeak={onCheckingChange}
          onRecordingComplete={(result) => say(judge(result))}
          onRecordingFail={(record) => {
            // Asks for another try, unless the learner has used up the day's speech checks. A popup tells
            // them about that.
            const isUsedUp = Number(record?.status) === ERROR_CODES.CODE_429;
            if (!isUsedUp) say(reaction('Thử lại nhé', 'failure'));
          }}
        />
        {onContinue && (
          <Continue
            title={continueTitle}
            disable={isRecording || isBusy}
            style={continueTitle && styles.ownTitle}
            onPress={onContinue}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the bar at the bottom of the available space, without taking any from the question.
  bar: { alignSelf: 'stretch', marginTop: 'auto' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  mic: { marginBottom: 0 },
  // Less padding than usual, so that a longer title stays clear of the record button.
  ownTitle: { paddingLeft: ratioW(18), paddingRight: ratioW(12) },
});
