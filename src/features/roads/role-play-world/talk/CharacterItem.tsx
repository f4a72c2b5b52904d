import { Figure } from '#/components/figures/Figure';
import { CommonSize } from '#/theme/sizes';

import { useMiniGame } from '../mini-game';
import { Pictures } from '../pictures';
import type { WorldElement } from '../records';

interface Props {
  character: WorldElement;
  looksTo: 'left' | 'right';
  isTalking?: boolean;
}

/** One of the two figures in a talk. */
export function CharacterItem({ character, looksTo, isTalking = false }: Props) {
  const { characterConfig } = useMiniGame().world;
  const turn = characterConfig[`${looksTo}State`];
  const turned = typeof turn === 'object' && { [turn.name]: turn.value ?? true };

  return (
    <Figure
      url={character.url}
      artboard={character.art_board}
      stateMachine={character.stateMachine ?? character.state_machine}
      inputs={character.is_turning ? { ...turned, talk: isTalking } : undefined}
      width={CommonSize.srcWidth / 2}
      height={CommonSize.srcWidth / 2}
      standIn={Pictures.img_person}
    />
  );
}
