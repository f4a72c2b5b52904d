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
  /** What is to be said. */
  word?: string;
  /** Takes a scored recording, and gives what the toast says to it. */
  judge: (result: SpeechCheckResult) => Reaction | undefined;
  onRecordingChange?: (isRecording: boolean) => void;
  onCheckingChange?: (isChecking: boolean) => void;
  /** "Tiếp tục" is on offer while this is given. */
  onContinue?: () => void;
  continueTitle?: string;
  /** "Tiếp tục" waits, as it does during a recording. */
  isBusy?: boolean;
  isMarginBottom?: boolean;
  /** Places itself beside the record button. */
  children?: ReactNode;
}

/** Kept free under the button. */
const FOOT = ratioH(46) - CommonSize.heightBottomWithoutIphoneX;
/** The least that parts it from the system's own buttons, where those take more than that. */
const CLEARANCE = 8;

/** The foot of a step in which a word is said: the record button, and what is made of each try. */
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
            // With the day's checks used up, trying again is no use: their popup says so.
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
  // At the foot of whatever room it is given, and takes none from the question.
  bar: { alignSelf: 'stretch', marginTop: 'auto' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  mic: { marginBottom: 0 },
  // A longer one stays clear of the record button.
  ownTitle: { paddingLeft: ratioW(18), paddingRight: ratioW(12) },
});
