import { useIsFocused } from '@react-navigation/native';
import { BlurTargetView } from 'expo-blur';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PopupExit, type PopupExitHandle } from '#/components/modals/PopupExit';
import { TapSurface } from '#/components/Pressable';
import { useStepExit } from '#/components/steps/step-exit';
import { showError } from '#/components/toasts/toast-facade';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useSingleAction as useQuietSingleAction } from '#/hooks/quiet-single-action';
import { DownloadVideoPlayer } from '#/media/players/DownloadVideoPlayer';
import { usePauseRules } from '#/media/players/pause-rules';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';

import {
  isStill,
  nextFilm,
  OPENING,
  PROGRESS_INTERVAL,
  type Film,
  type FilmEvent,
  type InteractiveVideo,
} from './film';
import {
  InteractiveVideoBackground,
  type InteractiveVideoBackgroundHandle,
} from './InteractiveVideoBackground';
import { QuestionLayer } from './QuestionLayer';

/**
 * How long further taps are ignored after an answer, in milliseconds. Otherwise, after a short reply, a late
 * second tap could answer the next question.
 */
const ANSWER_GUARD = 1000;

type Props = Pick<
  StudyStepProps<InteractiveVideo>,
  'data' | 'lesson_id' | 'isLastLesson' | 'handleCloseWithChat'
> & { toNextModule: () => void };

/**
 * A film that stops to ask questions, and replies to the answer that the learner chooses. No answer is
 * wrong. @public
 */
export function VideoInterative({
  data,
  lesson_id,
  isLastLesson,
  toNextModule,
  handleCloseWithChat,
}: Props) {
  const { video, questions = [] } = data.data;
  const [film, send] = useReducer(
    (before: Film, event: FilmEvent) => nextFilm(before, event, questions),
    OPENING,
  );
  const { phase, jump } = film;
  const question = questions[film.index];

  const player = useRef<MediaPlayerHandle>(null);
  const picture = useRef<View>(null);
  const closeOverlay = useRef<InteractiveVideoBackgroundHandle>(null);
  const videoExitPopupRef = useRef<PopupExitHandle>(null);
  const [hasFailed, setFailed] = useState(false);
  const isHeld = usePauseRules();
  const isFocused = useIsFocused();
  const { singleAction } = useQuietSingleAction(ANSWER_GUARD);
  const { leave } = useStepExit(toNextModule);
  const dispatch = useDispatch();

  useEndStudyView('video_interactive');
  useEffect(() => {
    dispatch(updateLessonLearn({ data: { lesson_id } }));
  }, [dispatch, lesson_id]);

  useEffect(() => {
    if (jump) player.current?.seek(jump.to / 1000);
  }, [jump]);

  // After a failure, the player offers to try again. If the file no longer exists, that doesn't help, so the
  // learner also needs a way to continue.
  const isStuck = hasFailed && !isStill(film);
  const lastText = isLastLesson ? 'Hoàn thành' : 'Tiếp tục';

  if (!video) return <NextQuestion onNext={toNextModule} />;
  return (
    <View style={styles.step}>
      {isFocused && <StatusBar hidden />}
      <TapSurface
        testID="film"
        style={styles.fill}
        onPress={() => closeOverlay.current?.handleShow()}
      >
        <BlurTargetView ref={picture} style={styles.fill}>
          <DownloadVideoPlayer
            ref={player}
            isEmbedded
            audioUrl={video}
            resizeMode="contain"
            progressUpdateInterval={PROGRESS_INTERVAL}
            paused={isStill(film) || isHeld}
            onReadyForDisplay={() => send({ type: 'ready' })}
            onProgress={({ currentTime }) => {
              setFailed(false);
              send({ type: 'progress', position: currentTime * 1000 });
            }}
            onEnd={() => send({ type: 'end' })}
            onError={() => {
              setFailed(true);
              showError({ title: 'Chưa phát được video, bạn thử lại nhé!' });
            }}
          />
        </BlurTargetView>
      </TapSurface>
      <InteractiveVideoBackground
        ref={closeOverlay}
        onClose={() => videoExitPopupRef.current?.onShow()}
      />
      {question && !isStuck && (phase === 'question' || phase === 'reply') && (
        <QuestionLayer
          key={film.index}
          question={question}
          chosen={film.answer}
          blurTarget={picture}
          onPick={(answer) => singleAction(send, { type: 'pick', answer })}
        />
      )}
      {(phase === 'finished' || isStuck) && (
        <GlobalButton
          isLinear
          text={isStuck ? 'Câu tiếp theo' : lastText}
          containerStyle={styles.finish}
          onPress={() => leave({ fade: 0 })}
        />
      )}
      <PopupExit
        ref={videoExitPopupRef}
        // The lesson knows where the learner should go. The popup's default would only go one screen back.
        wayOut={handleCloseWithChat}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch', overflow: 'hidden', backgroundColor: CommonColors.black },
  fill: { flex: 1 },
  finish: { position: 'absolute', bottom: 40, alignSelf: 'center' },
});
