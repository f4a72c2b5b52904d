import { settings } from '#/constants/settings';
import { withoutNulls } from '#/utils/nulls';

import { recorder, RecorderOptions } from '../microphone/recorder';
import { noteTake } from '../microphone/unheard';
import type { SpeakingScoreMessage } from './types';
import { wsSpeakingScore } from './ws-speaking-score';

/** Milliseconds. When the server has heard nothing for so long, the learner has not spoken. */
const SILENCE_LIMIT = 10_000;

/** Milliseconds that the server gets for the score once the learner has finished. */
const SCORE_LIMIT = 10_000;

/** Android's complaint about a socket that has closed already: it says nothing about the turn. */
const LATE = 'client is null';

interface Listener {
  onFinalMessage: (message: SpeakingScoreMessage) => void;
  /** Nobody has spoken, or the connection has failed. */
  onSilence: () => void;
  /** The turn is over, whatever it has brought. */
  onClose: (event?: CloseEvent) => void;
}

export interface SpeakingTurn {
  /** Ends the speech after so many milliseconds; the score follows. */
  stop: (after: number) => void;
  /** Ends the turn without a word. */
  leave: () => void;
  /** The same for a learner who is still speaking. Gives false where the score is on its way. */
  drop: () => boolean;
}

/** One attempt at a text, scored while it is being said. */
export function startSpeakingTurn(text: string, listener: Listener): SpeakingTurn {
  const socket = wsSpeakingScore(settings.DOMAIN_SOCKET, text);
  let phase: 'SPEAKING' | 'STOPPING' | 'SCORING' | 'OVER' = 'SPEAKING';
  let isRecording = false;
  /** There was no sound to score. Why, the recorder knows, and has told. */
  let isMute = false;
  let lastMessage: SpeakingScoreMessage | undefined;

  /** What comes next if nothing else happens. */
  let due: ReturnType<typeof setTimeout>;
  const next = (step: () => void, after: number) => {
    clearTimeout(due);
    due = setTimeout(step, after);
  };

  function leave() {
    if (phase === 'OVER') return;
    phase = 'OVER';
    clearTimeout(due);
    endings.forEach((end) => end());
    if (isRecording) recorder.cancel();
    socket.close();
  }

  function finish(event?: CloseEvent) {
    if (phase === 'OVER') return;
    leave();
    if (!isMute) noteTake(!!lastMessage?.result?.words?.length);
    // The score stands in the very last message: earlier ones hold first guesses.
    if (lastMessage?.result) listener.onFinalMessage(lastMessage);
    listener.onClose(event);
  }

  function giveUp() {
    if (phase === 'OVER') return;
    listener.onSilence();
    finish();
  }

  const awaitVoice = () => next(() => !lastMessage && giveUp(), SILENCE_LIMIT);

  /** Learners begin to speak at the press: what they say while the connection is made waits here. */
  const early: Int16Array[] = [];
  const send = (chunk: Int16Array) => {
    if (socket.readyState === WebSocket.CONNECTING) early.push(chunk);
    else socket.send(chunk);
  };

  async function record() {
    isRecording = true;
    try {
      await recorder.start();
    } catch {
      isRecording = false;
      isMute = true;
      // Otherwise the learner has stopped before the microphone was ready.
      if (phase !== 'SCORING') giveUp();
    }
  }

  async function endSpeech() {
    if (phase === 'SCORING' || phase === 'OVER') return;
    if (socket.readyState !== WebSocket.OPEN) {
      isMute = early.length === 0;
      return finish();
    }
    phase = 'SCORING';
    next(finish, SCORE_LIMIT);
    // The last sounds are still on their way.
    await recorder.stopStream().catch(() => {
      isMute = true;
    });
    isRecording = false;
    // The server closes when it has sent the score. Closing here would drop what it still sends.
    if (socket.readyState === WebSocket.OPEN) socket.send('EOS');
  }

  const endings = [
    recorder.onData((chunk) => isRecording && send(chunk)),
    recorder.onLost(() => isRecording && void endSpeech()),
  ];
  socket.onopen = () => {
    // Android opens a socket also after it was closed, and the server would listen on.
    if (phase === 'OVER') {
      socket.close();
      return;
    }
    early.splice(0).forEach(send);
    if (phase === 'SPEAKING') awaitVoice();
  };
  socket.onmessage = ({ data }) => {
    try {
      lastMessage = withoutNulls(JSON.parse(data));
    } catch {
      // Not for the app.
    }
  };
  socket.onerror = (event) => {
    const { message } = event as { message?: string };
    if (message === LATE) finish();
    else giveUp();
  };
  socket.onclose = (event) => {
    // However politely the server goes, it has let down whoever is still speaking.
    if (phase === 'SPEAKING' && !lastMessage?.result) listener.onSilence();
    finish(event);
  };

  recorder.init({ ...RecorderOptions, wavFile: 'test.wav' });
  awaitVoice();
  void record();

  return {
    stop(after) {
      if (phase !== 'SPEAKING' && phase !== 'STOPPING') return;
      phase = 'STOPPING';
      next(endSpeech, after);
    },
    leave,
    drop() {
      if (phase !== 'SPEAKING') return false;
      leave();
      return true;
    },
  };
}
