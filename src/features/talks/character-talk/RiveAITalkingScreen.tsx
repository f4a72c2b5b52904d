/*
 * Shows a voice talk with an animated character, from the opening request to the verdict.
 * `useVoiceChat` holds the rows and the state of the talk; from them come the text of the speech
 * bubble, the character's gestures and lip movements, and the learner's bubbles and buttons. At
 * first a loading screen lies over the talk while the opening request is already running, and the
 * voice is held back until it goes. After the goodbye, `useVerdict` fetches the result, and the
 * screen closes before it hands that result to `onNext`.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Figure } from '#/components/figures/Figure';
import { screen, type ScreenProps } from '#/components/screen';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import {
  requestDetailTopicFreeTalk,
  sendChatAudio,
  sendChatFreeTalk,
  sendChatSuggest,
} from '#/features/talks/ai-tutor/talks/requests';
import { FilmButton } from '#/features/talks/video-talk/FilmButton';
import { latestTurn } from '#/features/talks/voice-chat/chat-bubble';
import { ChatVoice } from '#/features/talks/voice-chat/ChatVoice';
import type { VoiceChatSettings } from '#/features/talks/voice-chat/types';
import { tellFailure, useLeaving } from '#/features/talks/voice-chat/use-leaving';
import { useVoiceChat } from '#/features/talks/voice-chat/use-voice-chat';
import { useLeadOn } from '#/hooks/lead-on';
import { StandsStill } from '#/hooks/timers';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { LoadingRive } from './LoadingRive';
import { Pictures } from './pictures';
import { SpeechBox } from './SpeechBox';
import { latestAnswer } from './spoken-answer';
import { TalkControls } from './TalkControls';
import { useCharacter } from './use-character';
import { useVerdict } from './use-verdict';

const SETTINGS: VoiceChatSettings = {
  freesMicAt: 'firstMessage',
  finishesAfter: 'voice',
  nextHint: 'atPress',
  refusedAnswer: 'row',
  isTextFirst: true,
  forgivesErrors: true,
  keepsReasons: true,
};

/** How long the loading screen covers the talk while the figures load, in milliseconds. */
const LOADING_TIME = 3000;

/** The verdict on a talk that the learner has skipped because they can't be heard. */
const FIRST_CHOICE = 0;

type Props = ScreenProps<typeof SCREEN_NAME.RIVE_AI_TALKING, ['data']>;

/** A talk by voice with a character of a role-play world, who fills the screen. */
function NewRiveAITalking({ data, onNext, onBack }: Props) {
  const { id, rive_quibo_bg, rive_quibo_char } = data;
  // Starts with the sizes from `CommonSize`; the first layout replaces them with the measured
  // ones, which both figures share.
  const [size, setSize] = useState({ width: CommonSize.srcWidth, height: CommonSize.srcHeight });
  const [isLoading, setLoading] = useState(true);
  const { leave, goBack, giveUp, refuse } = useLeaving();
  const chat = useVoiceChat({
    settings: SETTINGS,
    requests: {
      open: (payload) => requestDetailTopicFreeTalk({ ...payload, data: { id } }),
      upload: sendChatAudio,
      answer: sendChatFreeTalk,
      hint: sendChatSuggest,
    },
    topicId: id,
    isHintedAtOnce: true,
    onTurnLost: tellFailure,
    onOpeningFailed: giveUp,
    onRefused: refuse,
  });
  const { rows, voice, isBusy, isReplyReceived, isSaid } = chat;
  const answer = latestAnswer(rows);
  // The rows run from newest to oldest, so the messages are reversed for reading: 'Bye!' and 'Hi!'
  // become 'Hi! Bye!'. `map` has already made a new array, so `reverse` leaves `answer[0]` as the
  // newest message.
  const text = answer
    .map(({ title }) => title)
    .reverse()
    .join(' ');
  // During a busy phase, only an `isReplyReceived` of exactly false ends the waiting text;
  // undefined still counts as waiting.
  const isWaiting = isBusy && isReplyReceived !== false;
  // The character begins to speak only when the loading screen has gone.
  const isHeld = use(StandsStill) || isLoading;
  // Gestures and lip movements come from the newest message alone. Before the first answer, the
  // empty object serves as a message without any.
  const { figure, followVoice } = useCharacter(voice, answer[0] ?? {}, isHeld);

  const open = useEffectEvent(chat.open);
  useEffect(() => open(), []);

  const excuse = rows.find(({ isError }) => isError);
  // Depends on the row itself, so a render with the same error row doesn't show the toast again.
  useEffect(() => {
    if (excuse) showError({ title: excuse.title });
  }, [excuse]);

  // Waits for the loading screen to go; otherwise the time for reading the goodbye would run while
  // it is still covered.
  const isGoodbye = !isLoading && chat.isFinished;
  const { verdict, askAgain } = useVerdict({ isGoodbye, isSaid }, chat.conversationId);
  // Goes back before `tell` runs, so a callback that navigates acts on the stack without this
  // screen.
  const close = (tell?: () => void) =>
    leave(chat, () => {
      goBack();
      tell?.();
    });
  // The verdict is an object around the choice, so a choice of 0 or a missing one still leads on.
  useLeadOn(!!verdict, () => close(() => onNext?.(verdict?.choice)));

  // Later children lie on top. The figures are mounted from the start, so that they can load
  // behind the loading screen, while the speech bubble and the controls are mounted only once it
  // has gone.
  return (
    <View
      style={styles.screen}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize({ width: layout.width, height: layout.height })
      }
    >
      <Figure
        {...size}
        url={rive_quibo_bg}
        fit="cover"
        alignment="topCenter"
        style={styles.layer}
      />
      <Figure
        {...size}
        ref={figure}
        url={rive_quibo_char}
        stateMachine="sm_01"
        fit="cover"
        alignment="bottomCenter"
        standIn={Pictures.img_person}
        style={[styles.layer, ratioBelow189 && styles.lower]}
      />
      <StandsStill value={isHeld}>
        <ChatVoice chat={chat} onPosition={followVoice} />
      </StandsStill>
      {isLoading ? (
        <LoadingRive duration={LOADING_TIME} onFinish={() => setLoading(false)} />
      ) : (
        <>
          <View style={styles.top}>
            <FilmButton icon="x" label="Đóng" onPress={() => close(onBack)} />
            {(isWaiting || !!text) && (
              <SpeechBox
                text={text}
                isWaiting={isWaiting}
                isSaid={isSaid}
                // The learner should hear the first answer before they can translate it.
                isTranslatable={isSaid || !!latestTurn(rows)}
              />
            )}
          </View>
          <TalkControls chat={chat} onPass={() => close(() => onNext?.(FIRST_CHOICE))} />
          {askAgain && (
            <GlobalButton
              isLinear
              text="Thử lại"
              containerStyle={styles.again}
              onPress={askAgain}
            />
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.jade_green6 },
  layer: { position: 'absolute' },
  // Moves the character down on short screens, where the speech bubble would otherwise cover the face.
  lower: { top: 100 },
  top: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: ratioW(10),
    paddingTop: CommonSize.paddingTopHeader,
    paddingHorizontal: ratioW(16),
  },
  again: { position: 'absolute', bottom: ratioW(40), alignSelf: 'center' },
});

export default screen(SCREEN_NAME.RIVE_AI_TALKING, NewRiveAITalking, ['data']);
