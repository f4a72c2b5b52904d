import { createContext, use, useEffect, useRef, useState, type ReactNode } from 'react';
import type { View } from 'react-native';

import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';

interface DropPlace {
  view: View | null;
  setHovered: (isHovered: boolean) => void;
  onDrop: (word: string) => void;
}

/**
 * How far beside a place a word can still be dropped, in points. The finger hides the place, so learners
 * often miss it a little.
 */
const REACH = 20;

/** The distance from a point to a box, or 0 inside the box. */
const distance = ({ px, py, width, height }: ScreenPlace, x: number, y: number) =>
  Math.hypot(Math.max(px - x, 0, x - px - width), Math.max(py - y, 0, y - py - height));

function makeDragArea() {
  const places = new Set<DropPlace>();
  // Where the places were when the drag began. A place widens when it is hovered, and may wrap to the next
  // line, away from the finger. If only its current position counted, it would open and close endlessly.
  const atRest = new Map<DropPlace, ScreenPlace>();
  let card: View | null = null;
  let corner = { px: 0, py: 0 };
  let hovered: { place: DropPlace; now?: ScreenPlace } | undefined;

  function hover(place?: DropPlace) {
    if (place === hovered?.place) return;
    hovered?.place.setHovered(false);
    place?.setHovered(true);
    hovered = place && { place };
  }

  function placeAt(x: number, y: number) {
    if (hovered?.now && distance(hovered.now, x, y) === 0) return hovered.place;
    const [nearest] = [...atRest]
      .map(([place, box]) => ({ place, away: distance(box, x, y) }))
      .sort((one, other) => one.away - other.away);
    return nearest && nearest.away <= REACH ? nearest.place : undefined;
  }

  return {
    add(place: DropPlace) {
      places.add(place);
      return () => void places.delete(place);
    },
    setCard(view: View | null) {
      card = view;
    },
    begin() {
      measureOnScreen(card, (box) => (corner = box));
      atRest.clear();
      places.forEach((place) => measureOnScreen(place.view, (box) => atRest.set(place, box)));
    },
    /** Called with the finger's position, relative to the card's top left corner. */
    moveTo(x: number, y: number) {
      const held = hovered;
      if (held) measureOnScreen(held.place.view, (box) => (held.now = box));
      hover(placeAt(corner.px + x, corner.py + y));
    },
    /**
     * Ends the drag, and returns whether a place has taken the word. If the drag was cancelled, `word` is
     * undefined.
     */
    end(word?: string) {
      const place = hovered?.place;
      hover(undefined);
      if (!place || word === undefined) return false;
      place.onDrop(word);
      return true;
    },
  };
}

const Area = createContext<ReturnType<typeof makeDragArea> | undefined>(undefined);

/** Connects a word card with the places that it can be dragged to. All of them must be inside. */
export function DragArea({ children }: { children: ReactNode }) {
  const [area] = useState(makeDragArea);
  return <Area value={area}>{children}</Area>;
}

/** Returns the ref for the card that the learner drags, and the area that must be notified of the drag. */
export function useDragSource() {
  const area = use(Area);
  const ref = useRef<View>(null);
  useEffect(() => area?.setCard(ref.current), [area]);
  return [ref, area] as const;
}

/** Returns the ref for a view on which a word can be dropped, and whether a word is above it. */
export function useDropPlace(onDrop: (word: string) => void) {
  const area = use(Area);
  const ref = useRef<View>(null);
  const [isHovered, setHovered] = useState(false);

  const take = useRef(onDrop);
  useEffect(() => {
    take.current = onDrop;
  });
  useEffect(
    () => area?.add({ view: ref.current, setHovered, onDrop: (word) => take.current(word) }),
    [area],
  );

  return [ref, isHovered] as const;
}
