import { createContext, use, useEffect, useRef, useState, type ReactNode } from 'react';
import type { View } from 'react-native';

import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';

interface DropPlace {
  view: View | null;
  setHovered: (isHovered: boolean) => void;
  onDrop: (word: string) => void;
}

/** A finger hides what it aims at: so many points beside a place still count. */
const REACH = 20;

/** Zero inside the box. */
const distance = ({ px, py, width, height }: ScreenPlace, x: number, y: number) =>
  Math.hypot(Math.max(px - x, 0, x - px - width), Math.max(py - y, 0, y - py - height));

function makeDragArea() {
  const places = new Set<DropPlace>();
  // As they lay when the drag began. A place that widens pushes the others about, and can wrap itself
  // away from under the finger: judged by where it is then, it would open and close without end.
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
    /** The finger's place, from the card's corner. */
    moveTo(x: number, y: number) {
      const held = hovered;
      if (held) measureOnScreen(held.place.view, (box) => (held.now = box));
      hover(placeAt(corner.px + x, corner.py + y));
    },
    /** Without a word the drag was called off. True when a place took it. */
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

/** Goes around a word card and the places that it can be dragged to. */
export function DragArea({ children }: { children: ReactNode }) {
  const [area] = useState(makeDragArea);
  return <Area value={area}>{children}</Area>;
}

/** Makes the view that gets `ref` the card from which a word is dragged. */
export function useDragSource() {
  const area = use(Area);
  const ref = useRef<View>(null);
  useEffect(() => area?.setCard(ref.current), [area]);
  return [ref, area] as const;
}

/** Makes the view that gets `ref` take a dragged word. */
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
