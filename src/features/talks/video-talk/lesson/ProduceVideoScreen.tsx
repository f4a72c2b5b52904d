import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { isDebugBuild } from '#/constants/settings';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import type { ProduceVideoScreenParams } from '#/features/study/study-lessons/route-params';
import {
  clearScreenLearning,
  updateScreenLearning,
} from '#/features/study/study-lessons/store/actions';
import { useBlockBack } from '#/hooks/back-press';
import type { AsrResult } from '#/media/speech/types';
import { GlobalVariable } from '#/services/global-variable';
import { CommonColors } from '#/theme/colors';

import { FilmButton } from '../FilmButton';
import { FilmedTalkView } from '../FilmedTalkView';
import { isListening } from '../logic/filmed-talk';
import { dropFilm, useFilm } from '../use-film';
import { useFilmedTalk } from '../use-filmed-talk';
import { endConversation } from './end-conversation';
import { LessonMic } from './LessonMic';

const SCREEN = SCREEN_NAME.PRODUCE_VIDEO_SCREEN;

/** A lesson's talk with a filmed character. */
function ProduceVideo(lesson: ProduceVideoScreenParams) {
  const { video_url } = lesson.data.data as { video_url?: string };
  if (!video_url) return <NextQuestion onNext={() => passStep(lesson)} />;
  return <LessonTalk lesson={lesson} video_url={video_url} />;
}

export default screen(SCREEN, ProduceVideo, ['data']);

/**
 * Continues the lesson without the talk and its summary, because there is no film or the learner can't be
 * heard.
 */
function passStep({ isOnboardFlow, saveData, toNextModule }: ProduceVideoScreenParams) {
  if (isOnboardFlow) saveData();
  toNextModule();
}

interface Props {
  lesson: ProduceVideoScreenParams;
  video_url: string;
}

function LessonTalk({ lesson, video_url }: Props) {
  const { lesson_id, lesson_detail_id } = lesson;
  const dispatch = useDispatch();
  const reportSheet = useRef<GlobalReportHandle>(null);
  const isMarked = useRef(false);
  const [keepsWords] = useState(() => GlobalVariable.asrOffline);
  useBlockBack();

  useEffect(() => {
    dispatch(updateScreenLearning({ data: { screenLearning: SCREEN } }));
    return () => void dispatch(clearScreenLearning());
  }, [dispatch]);

  const [talk, send] = useFilmedTalk({
    lesson_detail_id,
    heedsAutoMic: false,
    endConversation: ({ record }) => endConversation(lesson, record?.content?.conversation_id),
  });
  const { phase, record, isReady, isPaused } = talk;
  const { film, share, discard } = useFilm(video_url, phase === 'opening');

  function markLesson() {
    if (isMarked.current) return;
    isMarked.current = true;
    dispatch(updateLessonLearn({ data: { lesson_id } }));
  }

  function afterUserAnswer({ audio_url, result }: AsrResult) {
    const url = audio_url ?? undefined;
    send({ type: 'answer', text: result.offline, url });
    reportSheet.current?.handleSetDataFromOutside({ user_audio: url });
  }

  async function reload() {
    // If the talk had already opened, only its film can have failed. It then has to be downloaded again.
    if (record) await discard();
    send({ type: 'open' });
  }

  /** Whether the film isn't there yet, or can't be played. The talk can already be skipped then. */
  const isUnopened = !isReady || phase === 'failed';

  function end(way: () => void) {
    if (isUnopened) void dropFilm(video_url);
    way();
  }
  const leave = () => end(lesson.handleCloseWithChat);
  const pass = <PassUnheard onPress={() => end(() => passStep(lesson))} />;

  if (phase === 'failed') {
    return (
      <View style={styles.failure}>
        <ScreenContent isFailed onReload={reload} onLeave={leave} />
        {pass}
      </View>
    );
  }
  const lastTurn = talk.reply ?? talk.turn;
  const lastMessage = lastTurn === record?.content ? null : { content: lastTurn };
  const canLeave = !isReady || isPaused || isListening(talk);
  return (
    <>
      <FilmedTalkView
        talk={talk}
        send={send}
        film={film}
        share={share}
        mic={<LessonMic talk={talk} send={send} onRecord={markLesson} onAnswer={afterUserAnswer} />}
        keepsWords={keepsWords}
        wayOut={canLeave && <FilmButton icon="x" label="Dừng học" onPress={leave} />}
        canReport
        reportAddon={{ data: { ...record, video_url }, lastMessage }}
        reportSheet={reportSheet}
      />
      {(isUnopened || isListening(talk)) && pass}
      {isDebugBuild && (
        <Pressable
          label="Bỏ qua cuộc trò chuyện"
          style={styles.skip}
          onPress={() => endConversation(lesson, record?.content?.conversation_id)}
        >
          <Text style={styles.skipText}>Next</Text>
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1, backgroundColor: CommonColors.white },
  skip: { position: 'absolute', right: 10, bottom: 100 },
  skipText: { color: CommonColors.white },
});
