/*
 * Draws a pressable marker for each character whose id is in the story's `characterActive`. Each
 * marker has its own timer and draws nothing until that has run out. A person who leaves the list
 * and returns later gets a new marker and a new wait. A press passes the person up to `Npc`, which
 * treats it like a tap on them.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Figure } from '#/components/figures/Figure';
import { Pressable } from '#/components/Pressable';
import { settings } from '#/constants/settings';
import { useTimers } from '#/hooks/timers';
import { ratioW } from '#/theme/scale';

import { useMiniGame } from '../mini-game';
import { Pictures } from '../pictures';
import type { WorldElement } from '../records';
import { boxOf } from './places';
import { Priority } from './priority';
import { CAMERA_AT_REST } from './use-camera';

const SIZE = ratioW(60);
/** How far a marker rises above its person's drawing. */
const RISE = ratioW(35);

interface Props {
  onPress: (person: WorldElement) => void;
  isCovered: boolean;
}

/** The quest markers above the people who have a quest for the learner. */
export function ListQuestActive({ onPress, isCovered }: Props) {
  const { world, conversation } = useMiniGame();
  return world.elements
    .filter(
      ({ type, resource_id }) =>
        type === 'character' && conversation.story.characterActive.includes(resource_id),
    )
    .map((person) => (
      <RiveQuest
        key={person.resource_id}
        person={person}
        isCovered={isCovered}
        onPress={() => onPress(person)}
      />
    ));
}

interface MarkerProps {
  person: WorldElement;
  onPress: () => void;
  isCovered: boolean;
}

function RiveQuest({ person, onPress, isCovered }: MarkerProps) {
  const { world, partHeight } = useMiniGame();
  const { left, bottom, width, height } = boxOf(person, world.margin, partHeight);
  const [isDue, setDue] = useState(false);
  // `after` returns the function that cancels its timer. The effect passes it on as its cleanup,
  // so a marker that is removed early sets no state.
  const after = useTimers();
  // The marker appears once the camera has moved back from the previous talk.
  useEffect(() => after(CAMERA_AT_REST, () => setDue(true)), [after]);

  if (!isDue) return null;
  // The marker hangs down from its upper edge, `RISE` above the drawing. Before scaling, its lower
  // edge is 60 - 35 = 25 below the top of the drawing, so the two overlap.
  return (
    <Pressable
      label={`${person.char_name ?? 'Nhân vật'} có việc cho bạn`}
      disabled={isCovered}
      style={[styles.marker, { left, width, bottom: bottom + height + RISE - SIZE }]}
      onPress={onPress}
    >
      <Figure
        width={SIZE}
        height={SIZE}
        url={settings.QUEST_MARKER_URL}
        stateMachine="Interest_Dialogue_StateMachine"
        inputs={{ Interest: true }}
        standIn={Pictures.img_quest}
      />
    </Pressable>
  );
}

/**
 * The marker lies above the ground, so it takes its own presses and the ground doesn't get them.
 */
const styles = StyleSheet.create({
  marker: { position: 'absolute', alignItems: 'center', zIndex: Priority.questMarker },
});
