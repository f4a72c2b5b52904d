import type { RefObject } from 'react';
import type { View } from 'react-native';

import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';
import type { Id } from '#/utils/id';

/** The two places of a situation's picture: its card on the tutor's home, and the top of its outline. */
export type Stand = 'card' | 'header';

/**
 * Which part of a picture stays visible if it is too wide for its frame. The people in the pictures are left
 * of the middle, because the outline shows the character's card on the right.
 */
export const VIEW = { left: '30%', top: '50%' } as const;

interface Frame {
  view: RefObject<View | null>;
  uri?: string;
  /** The border radius of the frame. */
  corner: number;
}

export interface Flight {
  id: Id;
  uri: string;
  places: Record<Stand, ScreenPlace & Pick<Frame, 'corner'>>;
  to: Stand;
  /**
   * The state of the copy of the picture, which moves between the two places. "waiting": it hasn't started.
   * "up": it is visible and moving. "over": it has arrived, or was too late to start.
   */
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

/**
 * Whether a frame hides its own picture, so that only the moving copy is seen. The frame to which the copy
 * moves is hidden from the start, the other one only once the copy is visible.
 */
export const isAway = (stand: Stand, id?: Id) =>
  !!flight &&
  flight.id === id &&
  (flight.phase === 'up' || (flight.phase === 'waiting' && flight.to === stand));

export function subscribeToFlight(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Registers the frame of a picture. Returns a function that removes it. */
export function addFrame(stand: Stand, id: Id, frame: Frame) {
  frames[stand].set(id, frame);
  return () => {
    if (frames[stand].get(id) === frame) frames[stand].delete(id);
  };
}

/**
 * Moves a copy of the picture from its card to the outline. Does nothing if it is there already, as after a
 * swipe back that the learner has cancelled, or if one of the two frames is missing.
 */
export function flyIn(id: Id) {
  if (flight?.id === id && flight.to === 'header') return;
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

/**
 * The maximum number of animation frames to wait until the home screen is visible again and can be measured.
 */
const HOME_FRAMES = 5;

/** Moves the copy back to the card, which may have changed its position. */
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

/**
 * Called when the transition between the screens has ended. If the copy still hasn't loaded, it is too late
 * to move it.
 */
export function missFlight() {
  if (flight?.phase === 'waiting') setPhase('over');
}

export const forgetFlight = () => setFlight();
