import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useBlockBack } from '#/hooks/back-press';
import type { AsrResult } from '#/media/speech/types';
import { replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';

import { FilmButton } from '../FilmButton';
import { FilmedTalkView } from '../FilmedTalkView';
import { isListening } from '../logic/filmed-talk';
import type { FirstTalkParams } from '../route-params';
import { dropFilm } from '../use-film';
import { useFilmedTalk } from '../use-filmed-talk';
import { OnboardMic } from './OnboardMic';

const SCREEN = 'first_video';

/** A newcomer's first talk, with a filmed character. */
function FirstTalk({ data, video, suggest_lesson, fromOnBroad = false }: FirstTalkParams) {
  const reportSheet = useRef<GlobalReportHandle>(null);
  const isSignedIn = useShallowEqualSelector(({ user }) => !!user.access_token);
  useBlockBack();
  useEffect(() => trackingScreen(SCREEN), []);

  const [talk, send] = useFilmedTalk({
    lesson_detail_id: data?.communicate_lesson_detail_id,
    heedsAutoMic: fromOnBroad,
    endConversation: () =>
      replace(SCREEN_NAME.LOADING_ONBOARD_SCREEN, {
        title: data?.loading_screen_title,
        description: data?.loading_screen_description,
        suggest_lesson,
      }),
  });
  const { phase, isReady, isPaused } = talk;

  function afterUserAnswer({ audio_url, result }: AsrResult) {
    const url = audio_url ?? undefined;
    send({ type: 'answer', text: result.offline, url });
    reportSheet.current?.handleSetDataFromOutside({ user_audio: url });
  }

  function leave() {
    leaveScreen();
    if (isReady) trackPress(SCREEN, 'back');
    else void dropFilm(data?.data?.video_url);
  }

  if (phase === 'failed') {
    return (
      <View style={styles.failure}>
        <ScreenContent isFailed onReload={() => send({ type: 'open' })} onLeave={leave} />
      </View>
    );
  }
  // The learner can always leave during their own turn. Without a microphone, they would otherwise be stuck.
  const isStuck = phase === 'learnersTurn';
  const canLeave = isStuck || (!fromOnBroad && (isPaused || !isReady));
  return (
    <FilmedTalkView
      talk={talk}
      send={send}
      film={video}
      mic={
        (talk.isAuto || isListening(talk)) && (
          <OnboardMic talk={talk} send={send} onAnswer={afterUserAnswer} />
        )
      }
      wayOut={canLeave && <FilmButton icon="left" label="Quay lại" onPress={leave} />}
      canReport={!fromOnBroad && isSignedIn}
      reportSheet={reportSheet}
    />
  );
}

export default screen(SCREEN_NAME.VIDEO_ONBOARD_SCREEN, FirstTalk, ['video']);

const styles = StyleSheet.create({ failure: { flex: 1, backgroundColor: CommonColors.white } });
