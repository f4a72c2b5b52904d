import { revealing, type Reveal } from '#/components/steps/revealing';

/** The stages, each named after the part that it reveals. */
export const STAGE = { nothing: 1, firstItem: 2, secondItem: 3, linkWord: 4, button: 5 } as const;

export const NOTHING_REVEALED: Reveal = { stage: STAGE.nothing, heard: 0 };

const ITEM_OF_STAGE: Record<number, number> = { [STAGE.firstItem]: 0, [STAGE.secondItem]: 1 };

export const reveal = revealing(STAGE.button, (stage) => ITEM_OF_STAGE[stage]);
