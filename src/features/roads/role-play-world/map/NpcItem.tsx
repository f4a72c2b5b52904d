import type { Ref } from 'react';
import { View } from 'react-native';

import { Figure, type FigureHandle } from '#/components/figures/Figure';
import { Pressable } from '#/components/Pressable';

import { useMiniGame } from '../mini-game';
import { Pictures } from '../pictures';
import type { WorldElement } from '../records';
import { boxOf } from './places';
import { Priority } from './priority';

interface Props {
  ref?: Ref<FigureHandle>;
  npcInfo: WorldElement;
  /**
   * Called when the person is pressed with the keyboard or a screen reader. Taps go to the ground, an
   * invisible surface above everybody.
   */
  onVisit: () => void;
  isCovered: boolean;
}

/** A person or thing of a world, drawn at its place. */
export function NpcItem({ ref, npcInfo, onVisit, isCovered }: Props) {
  const { world, partHeight } = useMiniGame();
  const { width, height, ...place } = boxOf(npcInfo, world.margin, partHeight);
  const zIndex = npcInfo.tapInputName ? Priority.zIndexNormal : Priority.zIndexCharacter;
  const style = { position: 'absolute', ...place, zIndex } as const;
  const figure = (
    <Figure
      ref={ref}
      width={width}
      height={height}
      url={npcInfo.url}
      artboard={npcInfo.art_board}
      stateMachine={npcInfo.stateMachine}
      standIn={npcInfo.type === 'character' ? Pictures.img_person : Pictures.img_thing}
    />
  );

  if (npcInfo.type !== 'character') return <View style={style}>{figure}</View>;
  return (
    <Pressable
      label={npcInfo.char_name ?? 'Nhân vật'}
      disabled={isCovered}
      style={style}
      onPress={onVisit}
    >
      {figure}
    </Pressable>
  );
}
