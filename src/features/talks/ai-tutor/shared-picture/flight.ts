import type { RefObject } from 'react';
import type { View } from 'react-native';

import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';
import type { Id } from '#/utils/id';

/** Where a situation's picture stands: on its card of the tutor's home, or above its outline. */
export type Stand = 'card' | 'header';

/**
 * What a frame shows of a picture that is too wide for it. Whoever it is about stands left of the
 * middle: on the right the outline has its own card.
 */
export const VIEW = { left: '30%', top: '50%' } as const;

interface Frame {
  view: RefObject<View | null>;
  uri?: string;
  /** The radius of its corners. */
  corner: number;
}

export interface Flight {
  id: Id;
  uri: string;
  places: Record<Stand, ScreenPlace & Pick<Frame, 'corner'>>;
  to: Stand;
  /** While it is "up", the copy is in sight. */
  phase: 'waiting' | 'up' | 'over';
}

const frames: Record<Stand, Map<Id, Frame>> = { card: new Map(), header: new Map() };

let flight: Flight | undefined;
const listeners = new Set<() => void>();

function setFlight(next?: Flight) {
  flight = next;
  listeners.forEach((tell) => tell());
}

export const getFlight = () => flight;

/** Whether a frame is empty: the one ahead at once, the other one when the copy has left it. */
export const isAway = (stand: Stand, id?: Id) =>
  !!flight &&
  flight.id === id &&
  (flight.phase === 'up' || (flight.phase === 'waiting' && flight.to === stand));

export function subscribeToFlight(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Tells where a picture stands for as long as it does. */
export function addFrame(stand: Stand, id: Id, frame: Frame) {
  frames[stand].set(id, frame);
  return () => {
    if (frames[stand].get(id) === frame) frames[stand].delete(id);
  };
}

/** Sends a copy of the picture from its card to the outline. Where one is missing, nothing moves. */
export function flyIn(id: Id) {
  const card = frames.card.get(id);
  const header = frames.header.get(id);
  const uri = card?.uri;
  if (!uri || !header) return;
  measureOnScreen(card.view.current, (start) =>
    measureOnScreen(header.view.current, (end) => {
      const places = {
        card: { ...start, corner: card.corner },
        header: { ...end, corner: header.corner },
      };
      setFlight({ id, uri, places, to: 'header', phase: 'waiting' });
    }),
  );
}

/** Frames in which the home comes into sight again, so that it can be measured. */
const HOME_FRAMES = 5;

/** Back to the card, which may have moved meanwhile. */
export function flyBack(patience = HOME_FRAMES) {
  const card = flight && frames.card.get(flight.id);
  if (!card) return;
  measureOnScreen(card.view.current, (place) => {
    if (!flight) return;
    if (!place.width && patience) {
      requestAnimationFrame(() => flyBack(patience - 1));
      return;
    }
    const { header } = flight.places;
    const to = place.width ? { ...place, corner: card.corner } : flight.places.card;
    setFlight({ ...flight, places: { card: to, header }, to: 'card', phase: 'waiting' });
  });
}

export function setPhase(phase: Flight['phase']) {
  if (flight) setFlight({ ...flight, phase });
}

/** A copy that hasn't loaded by now stays on the ground. */
export function missFlight() {
  if (flight?.phase === 'waiting') setPhase('over');
}

export const forgetFlight = () => setFlight();
