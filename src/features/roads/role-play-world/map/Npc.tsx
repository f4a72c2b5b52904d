/*
 * Decides what a tap on the map leads to. Taps on the ground arrive as places and are first
 * matched with an element, while quest markers and pressed people already name theirs. Both ways
 * meet in `handleTouch`, which visits a character or fires the input of a prop. A tap that hits no
 * element becomes a walk.
 */
import { useRef } from 'react';

import type { FigureHandle } from '#/components/figures/Figure';

import { useMiniGame } from '../mini-game';
import type { Cell, WorldElement } from '../records';
import { Ground } from './Ground';
import { ListQuestActive } from './ListQuestActive';
import { NpcItem } from './NpcItem';
import { checkClickInElement } from './places';

interface Props {
  walkTo: (cell: Cell) => void;
  visit: (person: WorldElement) => void;
}

/** The people and things of a world, and what a tap on them does. */
export function Npc({ walkTo, visit }: Props) {
  const { world, guide, conversation, finish } = useMiniGame();
  const figures = useRef(new Map<WorldElement, FigureHandle | null>());
  // Things come first, so that people are drawn over them where their z-indexes are equal.
  const things = world.elements.filter(({ type }) => type !== 'character');
  const people = world.elements.filter(({ type }) => type === 'character');

  /** Whether a talk or a card covers the map. The people and quest markers can't be pressed then. */
  const isCovered = !!conversation.story.talk?.stage || !!finish.card;

  function handleTouch(element: WorldElement) {
    guide.hide();
    const { type, tap_input_name, stateMachine } = element;
    if (type === 'character') visit(element);
    else if (type === 'prop' && tap_input_name && stateMachine) {
      figures.current.get(element)?.fire(tap_input_name);
    }
  }

  function handleClickButton(place: Cell) {
    const element = checkClickInElement(place, world.elements);
    if (element) return handleTouch(element);
    guide.hide();
    // The path search compares exact coordinates, so it needs a whole cell: (2.7, 3.2) becomes (2,
    // 3).
    walkTo({ x: Math.floor(place.x), y: Math.floor(place.y) });
  }

  return (
    <>
      {[...things, ...people].map((element) => (
        <NpcItem
          key={element.resource_id}
          ref={(handle) => {
            // React passes null when it detaches a figure, so an entry may hold no handle.
            figures.current.set(element, handle);
          }}
          npcInfo={element}
          onVisit={() => handleTouch(element)}
          isCovered={isCovered}
        />
      ))}
      <Ground onTap={handleClickButton} />
      <ListQuestActive onPress={handleTouch} isCovered={isCovered} />
    </>
  );
}
