import { settings } from '#/constants/settings';
import { withoutNulls } from '#/utils/nulls';

import { recorder, RecorderOptions } from '../microphone/recorder';
import { noteTake } from '../microphone/unheard';
import type { SpeakingScoreMessage } from './types';
import { wsSpeakingScore } from './ws-speaking-score';

/** How long the server's first message may take before the learner counts as silent, in milliseconds. */
const SILENCE_LIMIT = 10_000;

/**
 * How long the score may take once the learner has finished, in milliseconds. This includes the opening of
 * the connection, if it isn't open by then.
 */
const SCORE_LIMIT = 10_000;

interface Listener {
  onFinalMessage: (message: SpeakingScoreMessage) => void;
  /** Called when the learner hasn't been heard, or the connection has failed. `onClose` follows. */
  onSilence: () => void;
  /** Called when the turn is over, with or without a score. */
  onClose: (event?: CloseEvent) => void;
}

export interface SpeakingTurn {
  /** Ends the recording after this many milliseconds. The score follows. */
  stop: (after: number) => void;
  /** Ends the turn without calling the listener. */
  leave: () => void;
  /**
   * Like `leave`, but only if the learner is still speaking. Returns false, and does nothing, if they have
   * stopped and the score is on its way.
   */
  drop: () => boolean;
}

/** Starts one attempt at a text, which is scored while the learner says it. */
export function startSpeakingTurn(text: string, listener: Listener): SpeakingTurn {
  const socket = wsSpeakingScore(settings.DOMAIN_SOCKET, text);
  let phase: 'SPEAKING' | 'STOPPING' | 'SCORING' | 'OVER' = 'SPEAKING';
  let isRecording = false;
  /**
   * True if there was no sound to score. The turn then isn't counted as unheard: either the microphone
   * failed, and the recorder has already counted it, or the learner stopped too early.
   */
  let isMute = false;
  let lastMessage: SpeakingScoreMessage | undefined;

  /** The time limit of the current phase. Setting a new one cancels the one before. */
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
    // Only the very last message contains the final score. Earlier ones contain first guesses.
    if (lastMessage?.result) listener.onFinalMessage(lastMessage);
    listener.onClose(event);
  }

  function giveUp() {
    if (phase === 'OVER') return;
    listener.onSilence();
    finish();
  }

  const awaitVoice = () => next(() => !lastMessage && giveUp(), SILENCE_LIMIT);

  /**
   * What is sent as soon as the connection is open. Learners begin to speak when they press, and may even
   * have finished by then.
   */
  const early: (Int16Array | 'EOS')[] = [];
  const send = (part: Int16Array | 'EOS') => {
    if (socket.readyState === WebSocket.CONNECTING) early.push(part);
    else if (socket.readyState === WebSocket.OPEN) socket.send(part);
  };

  async function record() {
    isRecording = true;
    try {
      await recorder.start();
    } catch {
      isRecording = false;
      isMute = true;
      giveUp();
    }
  }

  async function endSpeech() {
    if (phase === 'SCORING' || phase === 'OVER') return;
    phase = 'SCORING';
    next(finish, SCORE_LIMIT);
    // Waits for the last sounds, which are still on their way.
    await recorder.stopStream().catch(() => {
      isMute = true;
    });
    isRecording = false;
    if (isMute) return finish();
    // The server closes the connection when it has sent the score. Closing it here would lose the score.
    send('EOS');
  }

  const endings = [
    recorder.onData((chunk) => isRecording && send(chunk)),
    recorder.onLost(() => isRecording && void endSpeech()),
  ];
  socket.onopen = () => {
    // On Android, a socket that was closed while it was connecting still opens. If it stayed open, the
    // server would keep listening.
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
      // Messages that aren't JSON are ignored.
    }
  };
  // On Android, a socket that the server closes without a code ends with an error, too.
  socket.onerror = () => (lastMessage?.result ? finish() : giveUp());
  socket.onclose = (event) => {
    // A connection that closes while the learner is still speaking has failed, even if it closed without an
    // error.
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
      // On Android, no timer runs in the background.
      if (after > 0) next(endSpeech, after);
      else void endSpeech();
    },
    leave,
    drop() {
      if (phase !== 'SPEAKING') return false;
      leave();
      return true;
    },
  };
}
