import { settings } from '#/constants/settings';

import type {
  Cell,
  CharacterConfig,
  Dialogue,
  IntroConfig,
  Margin,
  PlayerInput,
  Quest,
  RolePlayWorld,
  Track,
  WorldElement,
} from './records';

/** A world as the app plays it: with all defaults, and with each element's asset merged into it. */
export interface World {
  scene: { url: string; aspectRatio: number; color: string };
  grid: Cell;
  margin: Margin;
  tracks: Track[];
  beep?: string;
  player: WorldElement;
  /** All people and things except the player, in the server's order. */
  elements: WorldElement[];
  quests: Record<string, Quest>;
  dialogues: Record<string, Dialogue>;
  input: PlayerInput[];
  characterConfig: CharacterConfig;
  config?: IntroConfig;
}

const ASPECT_RATIO = 0.53333;
/** The default size of the grid, in cells. */
const GRID = { x: 10, y: 18 };
const NO_MARGIN = { left: 0, right: 0, top: 0, bottom: 0 };

export function readWorld(record: RolePlayWorld): World {
  const { environment = {}, assets = [], objects = [], playable_character: me = '' } = record;
  const assetOf = (id?: string) => assets.find(({ resource_id }) => resource_id === id);
  const scene = assetOf(environment.resource_id);
  const own = objects.find(({ resource_id }) => resource_id === me);
  return {
    scene: {
      url: scene?.url || settings.WORLD_SCENE_URL,
      aspectRatio: scene?.aspect_ratio || ASPECT_RATIO,
      color: environment.color || '#ffffff',
    },
    grid: environment.grid ?? GRID,
    margin: { ...NO_MARGIN, ...environment.grid_margin },
    tracks: environment.background_music?.conditions ?? [],
    beep: environment.beep,
    player: { ...assetOf(me), ...own, resource_id: me },
    elements: objects
      .filter((each) => each !== own)
      .map((each) => ({ ...each, ...assetOf(each.resource_id) })),
    quests: record.quests?.quests ?? {},
    dialogues: record.dialogues?.dialogues ?? {},
    input: record.input ?? [],
    characterConfig: record.character_config ?? {},
    config: record.config,
  };
}
