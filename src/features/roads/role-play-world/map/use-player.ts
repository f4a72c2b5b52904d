import { useRef, useState } from 'react';

import type { FigureHandle, FigureInputs } from '#/components/figures/Figure';
import { useTimers } from '#/hooks/timers';

import { useMiniGame } from '../mini-game';
import type { Cell, PlayerAction, WorldElement } from '../records';
import { bfsShortestPath, mergePaths } from './paths';
import { getObstaclesElement } from './places';
import { inputFor } from './player-input';
import { facingTo } from './route';
import { CAMERA_AT_REST } from './use-camera';
import { useWalk } from './use-walk';

/** The default place of the player in a talk: one cell below the other person. */
const BELOW = { x: 0, y: -1 };
const ORIGIN = { x: 0, y: 0 };

/** The learner's own figure: it walks to cells and to people, and talks to them. */
export function usePlayer() {
  const { world, conversation, handleCamera, sendCameraBack } = useMiniGame();
  const { player, grid, elements } = world;
  const [obstacles] = useState(() => getObstaclesElement(elements));
  const figure = useRef<FigureHandle>(null);
  const [inputs, setInputs] = useState<FigureInputs>({});
  const after = useTimers();
  /** Cancels the timer that starts a walk or a talk once the camera has stopped. */
  const stopWaiting = useRef(() => {});
  /** The person that the player is walking to. */
  const partner = useRef<WorldElement>(undefined);

  function triggerAction(action: PlayerAction, flag?: boolean) {
    const { name, value } = inputFor(world, action, flag) ?? {};
    if (name === undefined) return;
    if (value === undefined) figure.current?.fire(name);
    else setInputs((all) => ({ ...all, [name]: value }));
  }

  const { place, walk } = useWalk(player.layout?.position ?? ORIGIN, (facing, before) => {
    if (!facing || !before) triggerAction('run', !!facing);
    if (facing) triggerAction(facing);
  });

  function talk(person: WorldElement) {
    const facing = facingTo(place.get(), person.layout?.position ?? ORIGIN);
    if (facing) triggerAction(facing);
    handleCamera(true);
    stopWaiting.current = after(CAMERA_AT_REST, () => {
      partner.current = undefined;
      conversation.send({ type: 'talk', character: person });
    });
  }

  function setOut(target: Cell) {
    const { x, y } = place.get();
    const start = { x: Math.round(x), y: Math.round(y) };
    const [, ...corners] = mergePaths(bfsShortestPath(start, target, grid, obstacles));
    // Without a path, the player only walks to the nearest cell, so that they never stop between two cells.
    walk(corners.length ? corners : [start], () => {
      if (partner.current) talk(partner.current);
    });
  }

  function handleMoveToTarget(target: Cell, person?: WorldElement) {
    partner.current = person;
    stopWaiting.current();
    const wait = sendCameraBack();
    if (wait) stopWaiting.current = after(wait, () => setOut(target));
    else setOut(target);
  }

  return {
    figure,
    inputs,
    place,
    walkTo: (cell: Cell) => handleMoveToTarget(cell),
    /** Walks to a person and talks to them. Another tap on the same person meanwhile changes nothing. */
    visit(person: WorldElement) {
      if (person === partner.current) return;
      const { position = ORIGIN, interaction_location = BELOW } = person.layout ?? {};
      const cell = {
        x: position.x + interaction_location.x,
        y: position.y + interaction_location.y,
      };
      handleMoveToTarget(cell, person);
    },
  };
}
