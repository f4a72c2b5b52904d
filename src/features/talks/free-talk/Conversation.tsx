import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { Loading } from '#/components/loaders/Loading';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { asksWhy } from '#/features/course/learning-plans/hand-over';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import {
  ModalServey,
  type ModalServeyHandle,
} from '#/features/feedback/reports-and-surveys/ModalServey';
import { ReportIconButton } from '#/features/feedback/reports-and-surveys/ReportIconButton';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { useBackPress } from '#/hooks/back-press';
import {
  audioSequenceRef,
  GlobalAudioSequencePlayer,
} from '#/media/players/GlobalAudioSequencePlayer';
import type { AsrResult } from '#/media/speech/types';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { TalkChat } from './chat/TalkChat';
import type { ConversationRecord } from './conversation';
import { FinishButtons } from './FinishButtons';
import type { FreeTalkProps } from './FreeTalkScreen';
import { needsMic } from './logic/talk';
import { TalkMic } from './TalkMic';
import { useTalk } from './use-talk';

interface Props extends FreeTalkProps {
  record: ConversationRecord;
  /** Called when the learner has chosen to stop, unless a survey first asks them why. */
  onLeave: () => void;
  /** Called instead of `onLeave` if a survey has asked the learner why they stop. */
  onGoHome: () => void;
}

/** A talk that the server has opened, from the bot's first words until the learner leaves. */
export function Conversation({ record, onLeave, onGoHome, ...lesson }: Props) {
  const [talk, send] = useTalk(record, lesson);
  const { paddingBottom } = useSafeAreaPadding();
  const hasSurvey = useShallowEqualSelector(
    ({ level, setting }) => level.is_first_situation && setting.isShowReportFirstLearnSpeak,
  );
  const stopQuestion = useRef<ModalCloseHandle>(null);
  const survey = useRef<ModalServeyHandle>(null);
  const report = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(report);

  const askToStop = () => stopQuestion.current?.onShow();
  useBackPress(askToStop);

  function handleAnswer(answer: AsrResult) {
    report.current?.handleSetDataFromOutside({ user_audio: answer.audio_url ?? undefined });
    send({ type: 'heard', answer });
  }

  return (
    <>
      <View ref={view} collapsable={false} style={[styles.page, { paddingBottom }]}>
        <GlobalHeader
          isShowLine
          iconLeft={<Icon name="arrow-left" size={ratioW(24)} />}
          labelLeft="Dừng học"
          onPressLeft={askToStop}
          renderChangeStatus={() => <ReportIconButton onPress={handleReport} />}
          iconRightStyle={styles.noIcon}
        />
        <TalkChat
          talk={talk}
          send={send}
          botAvatar={record.lesson_thumbnail}
          onPractised={lesson.toNextModule}
        />
        <View style={styles.footer}>
          {needsMic(talk) && <TalkMic phase={talk.phase} send={send} onAnswer={handleAnswer} />}
          {talk.phase === 'finished' && (
            <FinishButtons onAgain={lesson.learnAgain} onFinish={lesson.toNextModule} />
          )}
        </View>
      </View>
      <GlobalAudioSequencePlayer
        fromZenna
        ref={audioSequenceRef}
        audioData={talk.speech.messages.map((message) => message.conversation_audio_url)}
        extraData={talk.speechNumber}
        onChangeIndex={(index) => send({ type: 'voice', index })}
        onEnd={() => send({ type: 'speechEnd' })}
      />
      {isCapturing && <Loading color={CommonColors.jade_green} style={styles.clear} />}
      <ModalClose
        ref={stopQuestion}
        // If the plan itself asks why the learner stops, the survey is skipped.
        handleStop={() => (hasSurvey && !asksWhy(lesson) ? survey.current?.collapse() : onLeave())}
      />
      <ModalServey
        ref={survey}
        screenName="DROP"
        feature="learn_feed_communicate_drop"
        handleCloseModal={onGoHome}
      />
      <GlobalReport
        ref={report}
        screenName="MINI_PRODUCE"
        feature="giao_tiep"
        imageUri={imageUri}
        customAddonText={{ data: record, message: talk.chat }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonColors.white },
  noIcon: { minWidth: 0 },
  // Keeps its height when it is empty, so that the chat doesn't jump with every turn.
  footer: { height: ratioW(96), justifyContent: 'center' },
  clear: { backgroundColor: CommonColors.transparent },
});
