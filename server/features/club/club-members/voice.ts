import { randomInt } from 'node:crypto';
import { parse } from 'node:path';

import { voicePath } from '../../../course/media-for';
import { memberIds } from '../club-base/members';
import type { Room } from '../club-game/rooms';
import { letIn } from '../club-meeting/meetings';
import { openListener, type Listener } from './listening';
import { openMouth } from './speaking';

/**
 * The pitch for men, who are every second member. Their lines are recorded in a woman's voice, which this
 * makes deeper.
 */
const DEEP = 0.85;

/**
 * Joins the meeting of a room as a member. `onSaid` is called with each sentence of a learner, and the
 * learner's id.
 */
export function openVoice(
  room: Room,
  id: number,
  onSaid: (samples: Int16Array, from: number) => void,
) {
  const ssrc = randomInt(1, 2 ** 32);
  const listeners = new Map<number, Listener | undefined>();
  let isGone = false;

  async function listenTo(from: number) {
    listeners.set(from, undefined);
    const listener = await openListener((samples) => onSaid(samples, from));
    if (isGone) listener.close();
    else listeners.set(from, listener);
  }

  const { speak, isHeard, leave } = letIn(room, {
    id,
    ssrc,
    hear(packet, _, from) {
      // Members get each other's sentences as text, so they don't need to listen.
      if (memberIds.includes(from)) return;
      if (!listeners.has(from)) void listenTo(from);
      listeners.get(from)?.hear(packet);
    },
  });
  const say = openMouth(ssrc, speak, memberIds.indexOf(id) % 2 ? DEEP : 1);

  return {
    isHeard,
    isSpeaking: (from: number) => !!listeners.get(from)?.isSpeaking(),
    async say(text: string, signal: AbortSignal) {
      const { name, dir } = parse(voicePath(text) ?? '');
      if (name) await say(name, dir, signal);
    },
    leave() {
      isGone = true;
      leave();
      for (const listener of listeners.values()) listener?.close();
    },
  };
}

export type Voice = ReturnType<typeof openVoice>;
export type OpenVoice = typeof openVoice;
