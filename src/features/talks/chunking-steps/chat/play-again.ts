import { recorder } from '#/media/microphone/recorder';
import type { WatchdogAudioPlayerHandle } from '#/media/players/WatchdogAudioPlayer';
import { tellUnheard } from '#/media/tell-unheard';

/** Plays a line at a press. While the learner records it stays silent, or it would be heard as well. */
export function playAgain(
  player: Pick<WatchdogAudioPlayerHandle, 'handlePlay'> | null,
  audio: string,
) {
  if (recorder.isBusy()) return;
  player?.handlePlay(audio, tellUnheard);
}
