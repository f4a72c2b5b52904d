import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ROLE } from '#/features/club/club-base/records';
import type { ClubLearnTopic, RoomLearnData } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CardRow, type CardRowHandle } from '#/media/subtitle-cards/CardRow';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { ItemTopic } from './ItemTopic';

interface Turning {
  /** Tells the room which topic to show. Returns whether the message was sent. */
  onTurn: (place: number) => boolean;
  onChooseTopics: () => void;
}

const SIZE = {
  width: ratioW(327),
  height: ratioW(127),
  gap: 0,
  rowWidth: CommonSize.srcWidth,
};

/**
 * The row of topics in a talk. The first player chooses the topic, and the row moves to it for everybody.
 */
export function ListTopic({ role, cards, ...turning }: Pick<Room, 'role' | 'cards'> & Turning) {
  if (!cards) return null;
  // The row's key, so that a new set of topics resets the row.
  const deck = JSON.stringify(cards.data);
  return <TopicRow key={deck} isFirst={role === ROLE.owner1} cards={cards} {...turning} />;
}

interface RowProps extends Turning {
  isFirst: boolean;
  cards: RoomLearnData;
}

function TopicRow({ isFirst, cards, onTurn, onChooseTopics }: RowProps) {
  const topics = cards.data as ClubLearnTopic[];
  const place = cards.current_learn_index;
  const row = useRef<CardRowHandle>(null);
  /** The topic at which the row has stopped, or to which it is moving. */
  const rest = useRef(place);
  /** The topics that the learner has turned to and that the room has yet to confirm, oldest first. */
  const asked = useRef<number[]>([]);
  /** The topic in the middle, also while a finger moves the row. */
  const [seen, setSeen] = useState(place);
  const [rowsTaken, setRowsTaken] = useState(0);

  function show(next: number) {
    rest.current = next;
    setSeen(next);
    row.current?.show(next);
  }

  function turnTo(next: number) {
    if (next === rest.current) return;
    show(next);
    if (onTurn(next)) asked.current.push(next);
    else show(place);
  }

  const follow = useEffectEvent(() => {
    const answered = asked.current.indexOf(place);
    asked.current = answered < 0 ? [] : asked.current.slice(answered + 1);
    // A late answer doesn't turn the row back if the learner has turned it further since.
    if (asked.current.length || place === rest.current) return;
    // A row can't be moved while a finger holds it, so a new row takes its place.
    if (row.current?.isSwiping()) setRowsTaken(rowsTaken + 1);
    show(place);
  });
  useEffect(() => follow(), [cards]);

  return (
    <CardRow
      key={rowsTaken}
      ref={row}
      cards={topics}
      place={seen}
      size={SIZE}
      otherScale={0.928}
      isLocked={!isFirst}
      onPass={setSeen}
      onLand={turnTo}
      renderCard={(topic, at) => (
        <ItemTopic
          topic={topic}
          isInMiddle={at === seen}
          onChooseTopics={isFirst ? onChooseTopics : undefined}
          onNext={isFirst && at < topics.length - 1 ? () => turnTo(at + 1) : undefined}
        />
      )}
    />
  );
}
