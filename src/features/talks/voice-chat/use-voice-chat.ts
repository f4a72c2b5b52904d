/*
 * Connects a chat's reducer to requests, timers and the component that shows the chat. The reducer
 * asks for work by placing an errand in its state: a take, a question, a hint request or a probe.
 * An effect here notices the new errand, does the work and dispatches the outcome as an event,
 * from which the reducer makes the next state. The component receives parts of that state and
 * functions that dispatch further events.
 */
import { useEffect, useEffectEvent, useReducer } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { showError } from '#/components/toasts/toast-facade';
import { useDueEvent } from '#/hooks/due-event';
import { noteTake, noteUnanswered } from '#/media/microphone/unheard';
import type { Failure } from '#/services/http/types';
import { trackingError } from '#/services/tracking';
import { useRequest, useStepRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import type { AIReply } from './ai-request';
import { conversationMessageForm } from './conversation-message-form';
import { findVoice } from './find-voice';
import { newTurns, takeTurns, type Excuse } from './logic/turns';
import type {
  BotMessage,
  BotErrorResponse,
  ChatAudioResult,
  ChatHint,
  ConversationOpening,
  OfMessage,
} from './records';
import type { VoiceChat, VoiceChatOptions } from './types';

export const NOT_HEARD = 'Mình nghe hông kịp, bạn nói chậm lại xíu giúp mình nha 🙁';
const NO_PHRASE = 'Đã có lỗi xảy ra, bạn thử lại sau nha!';

/**
 * Missing phrases, an unknown type, an empty list and an empty text all lead to `NO_PHRASE`. With
 * no texts the index is 0, and `texts[0]` is undefined. With three texts and a random 0.7, the
 * index is 2.
 */
function pickPhrase(phrases: BotErrorResponse | undefined, type: string) {
  const texts = phrases?.find((phrase) => phrase.type === type)?.text ?? [];
  return texts[Math.floor(Math.random() * texts.length)] || NO_PHRASE;
}

/**
 * Whether the tutor's answer contains anything. An empty one is treated as a failure, because the learner
 * would otherwise keep waiting for the tutor.
 */
const saysSomething = (messages: BotMessage[]) =>
  messages.some((message) => {
    // A message without text or sound still counts if it finishes the chat or opens a part.
    const { content, audio, is_finish_message, opens_part } = message;
    return content || audio || is_finish_message || opens_part;
  });

/**
 * `Number` lets a status of '201' match 201. A missing status becomes NaN, which equals no code,
 * so a failure without a status is never taken for a refusal.
 */
const isStatus = (code: number, { status }: Failure) => Number(status) === code;

const ofMessage = (message_id?: Id): OfMessage | undefined =>
  message_id === undefined ? undefined : { message_id };

/** Calls `run` once for each new errand, such as a take that has to be uploaded. */
function useErrand<Errand>(errand: Errand | undefined, run: (errand: Errand) => void) {
  // The effect depends on the errand alone, while `start` sees the props and state of the latest
  // render. Errands are compared by identity: an equal but newly created object would run a second
  // time, so a pending errand has to stay the same object.
  const start = useEffectEvent(run);
  useEffect(() => {
    if (errand !== undefined) start(errand);
  }, [errand]);
}

/** Runs a voice chat: sends the requests and starts the timers that its reducer, `takeTurns`, asks for. */
export function useVoiceChat({
  settings,
  requests,
  opening,
  card,
  phrases,
  topicId,
  turnFields,
  notHeard,
  silence = NOT_HEARD,
  notSent,
  onTurnLost,
  isHintedAtOnce = false,
  onOpeningFailed,
  onRefused,
}: VoiceChatOptions): VoiceChat {
  // `settings` and `card` reach `newTurns` on the first render only. Later values don't rebuild
  // the state.
  const [turns, send] = useReducer(takeTurns, { settings, card }, newTurns);
  const { phase, conversationId, hint, voice } = turns;
  const isRecording = phase === 'recording';
  useDueEvent(turns.due, send);
  useDueEvent(turns.finishDue, send);
  useDueEvent(turns.giveUpDue, send);

  // Some chats have no `open`, `write` or `hint` request. They never try to send the missing one, so `!` is
  // safe.
  const [askOpening] = useStepRequest(requests.open!);
  const [upload] = useStepRequest(requests.upload);
  const [write] = useStepRequest(requests.write!);
  const [askAnswer] = useStepRequest(requests.answer);
  const [askHint, isHintAwaited] = useRequest(requests.hint!);

  const read = ({ conversation_id, history, messages = [], ...ids }: ConversationOpening) => ({
    conversationId: conversation_id,
    history,
    messages,
    hint: isHintedAtOnce ? ofMessage(ids.bot_suggest_message_id) : undefined,
  });

  // Both phrases are drawn anew for each failure, so the same trouble can be worded differently
  // the next time.
  const excuse = (type: string): Excuse => ({
    usual: pickPhrase(phrases, type),
    second: pickPhrase(phrases, 'FINISH'),
  });

  /**
   * Checks whether the server refuses to continue the chat. If so, leaves the chat and returns true, unless
   * the settings keep it open.
   */
  function isRefused(reply: Failure) {
    if (settings.refusedAnswer !== 'leave' || !isStatus(201, reply)) return false;
    onRefused(reply.message);
    return true;
  }

  // The errand is a constant string, so the request is sent once when the phase leaves 'closed',
  // and again only after the phase has been 'closed' in between. If the caller supplies an
  // opening, nothing is requested, and `open` dispatches that one.
  useErrand(phase !== 'closed' && !opening ? 'opening' : undefined, () => {
    const onFail = (reply: Failure) =>
      isStatus(201, reply) ? onRefused(reply.message) : onOpeningFailed();
    askOpening({
      onSuccess(reply) {
        const { data } = reply;
        // A 200 is not enough. Without a conversation id, there must be at least one message,
        // otherwise the opening counts as failed.
        if (isStatus(200, reply) && (data?.conversation_id ?? data?.messages?.length))
          send({ type: 'opened', opening: read(data) });
        else onFail(reply);
      },
      onFail,
    });
  });

  useErrand(turns.take, (take) => {
    // `turnFields` replaces the topic id entirely; the two are never sent together.
    const ids = {
      conversation_id: conversationId,
      ...(turnFields ?? { ai_lumora_topic_id: topicId }),
    };
    // Only spoken takes are noted. Typed text shares the callbacks below but says nothing about
    // the microphone.
    const note = (isHeard: boolean) => take.type === 'take' && noteTake(isHeard);
    function onFail(failure: Failure) {
      note(false);
      trackingError({ error_type: 'chatgpt_fail' });
      // The order matters: a refusal ends the handling, then `notSent` turns the failure into an
      // 'unheard' event, and only without it is the turn reported as lost. The excuse is left out
      // when `onTurnLost` is given.
      if (isRefused(failure)) return;
      if (notSent) {
        send({ type: 'unheard', title: failure.message || notSent, isUser: true });
        return;
      }
      onTurnLost?.();
      send({ type: 'uploadFailed', excuse: onTurnLost ? undefined : excuse('WHISPER') });
    }
    function onSuccess(reply: AIReply<ChatAudioResult>) {
      const turn = reply.data;
      note(!!turn?.content);
      if (isRefused(reply)) return;
      if (!turn?.content) {
        // With `keepsReasons`, the reply's own message is used only at status 201. For example, a
        // 200 with a message but no content falls through to `silence`, unless the data has a
        // message or `notHeard` is set.
        const isHidden = settings.keepsReasons && !isStatus(201, reply);
        const reason = isHidden ? undefined : reply.message;
        const title = turn?.message || notHeard || reason || silence;
        send({ type: 'unheard', title, isUser: !!notHeard });
        return;
      }
      const { content: title, user_message_id: message_id } = turn;
      // `ids` is spread after `turn`, so the ids that were sent win over fields of the same name
      // in the reply.
      send({
        type: 'heard',
        row: { ...turn, ...ids, title, isUser: true, message_id },
        question: { message_id: turn.group_bot_message_id },
        hint: ofMessage(turn.bot_suggest_message_id),
      });
    }

    if (take.type === 'typed') {
      const data = { conversation_id: conversationId, message: take.text };
      write({ data, onSuccess, onFail });
      return;
    }
    // If the form can't be built, `onFail` gets an empty failure: it has no status, so it isn't a
    // refusal, and no message, so `notSent` supplies the title.
    conversationMessageForm(take.uri, ids).then(
      (data) => upload({ data, onSuccess, onFail }),
      () => onFail({}),
    );
  });

  // `isReply` tells the reducer whether the server replied without a usable answer (true) or the
  // request itself failed (false).
  useErrand(turns.question, (data) => {
    function fail(isReply: boolean) {
      if (turns.take?.type === 'take') noteUnanswered();
      send({ type: 'noAnswer', isReply, excuse: excuse('GPT') });
    }
    askAnswer({
      data,
      onSuccess(reply) {
        const { messages = [] } = reply.data ?? {};
        if (isStatus(200, reply) && saysSomething(messages)) send({ type: 'answer', messages });
        else if (!isRefused(reply)) fail(true);
      },
      onFail: () => fail(false),
    });
  });

  useErrand(turns.hintRequest, (of) => {
    // With 'atPress', trouble is shown and the reducer is told that there is no text. Otherwise a
    // failed request stays silent and dispatches nothing.
    const isPressedFor = settings.nextHint === 'atPress';
    const tell = (text?: string) => send({ type: 'hint', of, text });
    function onFail(failure: Failure) {
      if (!isPressedFor) return;
      showFailure(failure);
      tell();
    }
    function onSuccess({ data }: AIReply<ChatHint>) {
      if (isPressedFor && !data?.content) showError({ title: NO_PHRASE });
      tell(data?.content);
    }
    askHint({ data: of, onSuccess, onFail });
  });

  const { probe } = turns;
  useEffect(() => {
    if (!probe) return;
    // The cleanup clears this flag when the probe changes or the component unmounts, so a late
    // search can't report on an earlier voice.
    let isAwaited = true;
    // It rejects if a faulty reply contains something else than an address.
    const search = findVoice(probe.audio).catch(() => ({ isFailed: true }));
    void search.then((found) => {
      if (isAwaited) send({ type: 'probed', ...found });
    });
    return () => {
      isAwaited = false;
    };
  }, [probe]);

  return {
    rows: turns.rows,
    conversationId,
    isBusy: turns.isBusy,
    isRecording,
    isSaid: phase === 'ready',
    isFinished: turns.isFinished && !isRecording,
    isFooterIn: turns.isFooterIn,
    isReplyReceived: turns.isReplyReceived,
    hint:
      hint?.isOffered && !isRecording && phase !== 'uploading'
        ? { text: hint.text, isShown: hint.row !== undefined }
        : undefined,
    isHintAwaited,
    voice,

    // Without a supplied opening, the event carries undefined.
    open: () => send({ type: 'open', opening: opening && read(opening) }),
    setRecording: (isOn) => send({ type: 'recording', isOn }),
    sendTake: (uri) => send({ type: 'take', uri }),
    sendText: (text) => send({ type: 'typed', text }),
    toggleHint: () => send({ type: 'toggleHint' }),
    noteSaved: (text, isSaved) => send({ type: 'saved', text, isSaved }),
    // A missing or empty address is ignored.
    replay: (audio) => audio && send({ type: 'replay', audio }),
    beginPart: () => send({ type: 'beginPart' }),
    endVoice: (play) => send({ type: 'voiceEnd', play }),
    silence: () => send({ type: 'leave' }),
  };
}
