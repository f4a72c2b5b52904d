import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { ChatList } from '#/components/chat/ChatList';
import { Continue } from '#/components/steps/Continue';
import { Instruction } from '#/components/steps/Instruction';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { HintPill } from '#/features/study/phrase-steps/components/HintButton';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useDueEvent } from '#/hooks/due-event';
import { tellNotHeard } from '#/media/microphone/failure';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';
import type { ResultBubblesHandle } from '#/media/speak-panel/use-result-bubbles';
import { ratioH, ratioW } from '#/theme/scale';

import type { ReflexData, ReflexMessage } from '../content';
import { MicFoot } from '../mic/MicFoot';
import { StreamingMicComponent } from '../mic/StreamingMicComponent';
import { reflexDrill, startDrill, taskOf, type Drill, type DrillEvent } from './drill';
import { ReflexItem } from './ReflexItem';

/**
 * How long the sound of a message may take to start, in milliseconds, before the conversation continues.
 * The sound may still play after that.
 */
const START_LIMIT = 3000;

/** The comments after the first failed try, the second, and any later one. */
const COMFORT = [
  { text: 'Chưa đúng rồi! Thử lại bạn nhé!', icon: Images.icon8_head, bgType: 2 },
  { text: 'Thử lại lần nữa xem sao!', icon: Images.icon8_head, bgType: 2 },
  { text: 'Học lại sau bạn nhé!', icon: Images.icon2_head, bgType: 2 },
] as const;

/** A conversation that plays message by message. The learner says their own messages from memory. */
export function ClusterReflection(step: StudyStepProps<ReflexData>) {
  useEndStudyView('cluster_reflection');
  const messages = step.data.data.messages?.filter((message) => taskOf(message)) ?? [];
  if (messages.length === 0) return <NextQuestion onNext={step.onNext} />;
  return <Conversation {...step} messages={messages} />;
}

type Props = Pick<
  StudyStepProps<ReflexData>,
  'data' | 'lesson_detail_id' | 'turnPlay' | 'onNext'
> & { messages: ReflexMessage[] };

function Conversation({ data: { data }, messages, lesson_detail_id, turnPlay, onNext }: Props) {
  const script = { ...data, messages };
  const [drill, send] = useReducer(
    (now: Drill, event: DrillEvent) => reflexDrill(now, event, script),
    script,
    startDrill,
  );
  const { at, isSpeaking, verdict } = drill;
  useDueEvent(drill.due, send);

  const voice = useRef<WatchdogAudioPlayerHandle>(null);
  const isPlayingOn = !!messages[at] && taskOf(messages[at]) === 'hear';
  function play(place: number) {
    const { audio } = messages[place] ?? {};
    if (audio) voice.current?.handlePlay(audio, () => send({ type: 'over', at: place }));
    else send({ type: 'over', at: place });
  }
  const begin = useEffectEvent((place: number) => {
    if (isPlayingOn) play(place);
  });
  useEffect(() => begin(at), [at]);

  const mic = useRef<ResultBubblesHandle>(null);
  const isAsked = drill.mic === 'open' && at < messages.length;
  useEffect(() => {
    if (isAsked) mic.current?.handleShowGuide(true);
  }, [isAsked]);
  useEffect(() => {
    if (verdict?.isPassed) mic.current?.handleShowContentRight(true);
    else if (verdict) {
      mic.current?.handleShowCustomContent(COMFORT[verdict.tries - 1] ?? COMFORT[2]);
    }
  }, [verdict]);

  // The index of the message whose answer the learner is peeking at. A boolean could stay true for the next
  // message, because a button that disappears while it is held never reports its release.
  const [peekedAt, setPeekedAt] = useState<number>();

  return (
    <View style={styles.step}>
      <Instruction text={data.title || 'Luyện nghe phản xạ'} style={styles.title} />
      <ChatList>
        {messages.slice(0, at + 1).map((message, place) => (
          <ReflexItem
            key={place}
            data={message}
            take={drill.takes[place]}
            isFinish={place < at}
            isActiveMic={isSpeaking}
            isShowSuggest={place === peekedAt}
            // While the microphone is "shut", the sound of a right answer may be playing.
            isDisablePlay={isSpeaking || drill.mic === 'shut' || (isPlayingOn && place !== at)}
            onPlay={() => play(place)}
            onFinish={() => send({ type: 'over', at: place })}
          />
        ))}
      </ChatList>
      <MicFoot
        isMicHidden={drill.mic === 'hidden'}
        style={styles.foot}
        mic={
          <StreamingMicComponent
            ref={mic}
            speechOffline
            isDisable={drill.mic !== 'open'}
            lessonDetailId={lesson_detail_id}
            turnPlay={turnPlay}
            onMicPressCustom={() => {
              voice.current?.handlePause();
              mic.current?.handleShowGuide(false);
              send({ type: 'speak' });
            }}
            handleSend={({ result: { offline: text } }) => {
              // Without words there is no verdict, so a toast says that nothing was heard.
              if (!text.trim()) tellNotHeard();
              send({ type: 'result', text });
            }}
            onAttemptEnd={() => send({ type: 'silent' })}
          />
        }
      >
        {drill.hasHint && (
          <View style={styles.hint}>
            <HintPill
              text="GỢI Ý"
              isLit={at === peekedAt}
              onPressIn={() => setPeekedAt(at)}
              onPressOut={() => setPeekedAt(undefined)}
            />
          </View>
        )}
        {at >= messages.length - 1 && <Continue disable={isSpeaking} onPress={onNext} />}
      </MicFoot>
      <WatchdogAudioPlayer ref={voice} startLimit={START_LIMIT} playsLate afterError={0} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  title: { marginTop: ratioH(16) },
  // Leaves room for the comments that float above the microphone.
  foot: { marginTop: ratioH(44) },
  hint: { position: 'absolute', left: ratioW(16) },
});
