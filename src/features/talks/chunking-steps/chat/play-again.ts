import { recorder } from '#/media/microphone/recorder';
import type { WatchdogAudioPlayerHandle } from '#/media/players/WatchdogAudioPlayer';
import { tellUnheard } from '#/media/tell-unheard';

/**
 * Plays a line again when the learner presses for it. Does nothing during a recording, which would pick the
 * line up.
 */
export function playAgain(
  player: Pick<WatchdogAudioPlayerHandle, 'handlePlay'> | null,
  audio: string,
) {
  if (recorder.isBusy()) return;
  player?.handlePlay(audio, tellUnheard);
}
