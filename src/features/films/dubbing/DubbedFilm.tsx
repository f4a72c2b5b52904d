import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { useIsInFront } from '#/hooks/in-front';
import { useSettled } from '#/hooks/settled';
import { handleCheckPermission } from '#/media/microphone/check-permission';
import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import { osName } from '#/platform/device';
import { micPermission } from '#/platform/microphone/mic-permission';
import { navigate } from '#/services/navigation';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { AudioUserButton } from './buttons/AudioUserButton';
import { MicButton } from './buttons/MicButton';
import { RepeatButton } from './buttons/RepeatButton';
import { stateOf } from './buttons/state-record';
import { DubCards } from './cards/DubCards';
import { LinePlayers } from './LinePlayers';
import { totalOf, windowOf } from './logic/lines';
import type { RerezOzabingProps } from './RerezOzabing';
import { useDub } from './use-dub';
import { useLinePlayer } from './use-line-player';
import { useSave } from './use-save';

/**
 * How long the microphone or the score may take before a notice asks the learner to wait, in milliseconds.
 */
const LONG_WAIT = 750;
/** The ring around the microphone is full this many milliseconds before a take ends. */
const RING_LEAD = 50;

interface Props extends RerezOzabingProps {
  /** Whether a tip points out the first sentence, and explains that its words can be looked up. */
  hasTip: boolean;
}

export function DubbedFilm({ videoData, uri, backgroundUri, setRecorded, hasTip }: Props) {
  const { dub, send } = useDub(videoData, {
    losesColours: true,
    onScore: () => setRecorded(true),
  });
  const { lines, place, rate, take, hasFailed } = dub;
  const line = lines[place];
  const player = useLinePlayer(line, rate);
  const [saveResult, isSaving, isSaved] = useSave(videoData, dub, {
    onSaved: (scripts) =>
      navigate(SCREEN_NAME.DUBBING_RESULT, {
        scripts,
        backgroundUri,
        currentData: videoData,
        totalScore: totalOf(scripts),
      }),
  });
  const tellSaved = useEffectEvent(() => setRecorded(false));
  useEffect(() => {
    if (isSaved) tellSaved();
  }, [isSaved]);
  const { paddingBottom } = useSafeAreaPadding();

  const stateRecord = stateOf(take);
  const isRecording = stateRecord === 'RECORDING';
  const isWaitLong = useSettled(stateRecord === 'LOADING', LONG_WAIT);

  // Plays the line when the learner moves to its card, changes the speed, or comes back to this screen.
  const isHere = useIsInFront();
  const enter = useEffectEvent(() => {
    if (isHere && !take) player.play();
    else player.stop();
  });
  useEffect(() => enter(), [isHere, place, rate]);

  // Plays the film without sound while the learner speaks. On iOS, the film stays paused, because starting
  // it would end the recording. It also stays paused on old phones, which couldn't rewind it afterwards.
  const speakTo = useEffectEvent(() => {
    if (isHere && canSeek && osName !== 'ios') player.playMuted();
  });
  // If the take was dropped, stops the film, which would otherwise keep playing without sound.
  const endWithTake = useEffectEvent(() => {
    if (!take && player.playing.isMuted && !player.playing.voice) player.stop();
  });
  useEffect(() => {
    if (isRecording) speakTo();
    else endWithTake();
  }, [isRecording]);

  async function micPress() {
    const isAllowed = (await micPermission.read().catch(() => undefined)) === 'granted';
    player.stop();
    if (isAllowed) return send({ type: 'record' });
    // Even if the learner has just allowed the microphone, recording doesn't start by itself. They have to
    // press the button again.
    await handleCheckPermission(micPermission);
    send({ type: 'fail' });
  }

  return (
    <View style={styles.tab}>
      <LinePlayers
        player={player}
        uri={uri}
        backgroundUri={backgroundUri}
        line={line}
        rate={rate}
      />
      <DubCards dub={dub} send={send} hasTip={hasTip} isSaving={isSaving} onFinish={saveResult} />
      {line && (
        <View style={[styles.buttons, { marginBottom: paddingBottom }]}>
          <RepeatButton
            stateRecord={stateRecord}
            onPress={() => {
              if (!player.playing.clip || player.playing.isMuted) player.play();
            }}
          />
          <MicButton
            stateRecord={stateRecord}
            duration={windowOf(line, take?.timeMultiply ?? 1) - RING_LEAD}
            showError={hasFailed}
            isShowWait={isWaitLong}
            isDisableMic={!canSeek && !!player.playing.clip}
            onPress={micPress}
          />
          <AudioUserButton
            stateRecord={stateRecord}
            script={line}
            onPress={() => {
              if (!player.playing.voice) player.playDubbed();
            }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  buttons: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(40),
    paddingTop: ratioW(24),
  },
});
