import type { Id } from '#/utils/id';

/** In cells: columns to the right, rows up from the bottom row of the grid. */
export interface Cell {
  x: number;
  y: number;
}

export interface Margin {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

export interface Track {
  /** "default" is the one that plays. */
  condition?: string;
  audio?: string;
  is_loop?: boolean;
}

export interface Environment {
  resource_id?: string;
  grid?: Cell;
  grid_margin?: Partial<Margin>;
  color?: string;
  background_music?: { conditions?: Track[] };
  /** The click of the world's buttons. */
  beep?: string;
}

export interface Asset {
  resource_id: string;
  url?: string;
  type?: 'character' | 'prop' | (string & {});
  /** Width to height, of the scene only. */
  aspect_ratio?: number;
  state_machine?: string;
}

export interface Layout {
  /** `z_offset` raises the drawing by so many of its own heights. */
  position?: Cell & { z_offset?: number };
  /** Cells by which the drawing's box lies left of and below its cell. */
  base_offset?: { left?: number; top?: number };
  size?: Cell;
  /** Both from `position`. */
  tap_collision_points?: Cell[];
  path_collision_points?: Cell[];
  /** Where the player stands to talk, from `position`. One cell below when absent. */
  interaction_location?: Cell;
}

/** A placed thing or person. What stands here may also stand on its asset, whose fields win. */
export interface WorldObject {
  resource_id: string;
  layout?: Layout;
  has_quest?: boolean;
  start_quest?: string;
  /** What a person says who holds no stage of a quest. */
  dialogue?: string;
  type?: Asset['type'];
  url?: string;
  art_board?: string;
  stateMachine?: string;
  /** A tap fires this trigger of a thing. */
  tap_input_name?: string;
  /** Set where the thing lies flat, beneath the people. */
  tapInputName?: string;
  char_name?: string;
  /** Turns to its partner, and moves its mouth. */
  is_turning?: boolean;
}

export type WorldElement = WorldObject & Omit<Asset, 'resource_id'>;

/** One input of the player's state machine. */
export interface PlayerInput {
  name: string;
  type?: 'trigger' | 'boolean' | 'number';
}

export type PlayerAction = 'run' | 'rightState' | 'leftState' | 'upState' | 'downState';
/** The input of an action, and what it is set to. */
export type ActionInput = string | { name: string; value?: boolean | number };
export type CharacterConfig = { [Action in PlayerAction]?: ActionInput };

export type Effects = Record<string, boolean>;
/** A place in the same list of stages; an empty text is none. */
type StageIndex = number | '';

export interface DialogueMessage {
  text?: string;
  audio?: string;
  text_translate?: string;
}

export interface DialogueChoice {
  text?: string;
  /** A picture instead of the text, where it is a safe address. */
  image?: string;
  nextStage?: StageIndex;
  effects?: Effects;
  /** The spoken scores, from 0 to 100, that lead here. */
  score?: { start?: number; end?: number };
}

export interface DialogueStage {
  message?: DialogueMessage[];
  choices?: DialogueChoice[];
  nextStage?: StageIndex;
  effects?: Effects;
  onComplete?: 'advanceQuest' | 'questCompleted' | (string & {});
  /** A free talk with the character, or a sentence to say. */
  open_function?: 'quibo' | 'check_speak_asr' | (string & {});
  asr_text?: string;
  /** Of a free talk: its topic, its background and its character. */
  id?: Id;
  rive_quibo_bg?: string;
  rive_quibo_char?: string;
}

export interface DialogueVariant {
  /** "default", or the effect that must be on. */
  condition?: string;
  stages?: DialogueStage[];
}

export interface Dialogue {
  conditions?: DialogueVariant[];
}

/** Who holds it, and what they say then. */
export interface QuestStage {
  resource_id?: string;
  dialogue?: string;
}

export type CardAction = 'closePopup' | 'exitSave' | 'exitNoSave' | 'tryAgain' | (string & {});

interface CardTexts {
  title?: string;
  /** In place of a title. */
  text?: string;
  content?: string;
}

export interface CompletionCondition extends CardTexts {
  condition?: string;
  choices?: { text?: string; action?: CardAction }[];
}

export interface IntroConfig {
  image_url?: string;
  popup?: CardTexts & { choices?: { choice?: string; action?: CardAction }[] };
}

export interface Quest {
  stages?: QuestStage[];
  /** The quest starts with this effect. */
  trigger?: { effectApplied?: string };
  completionPopup?: { conditions?: CompletionCondition[] };
}

/** A world as the server sends it. */
export interface RolePlayWorld {
  environment?: Environment;
  /** The learner's own figure. */
  playable_character?: string;
  assets?: Asset[];
  objects?: WorldObject[];
  quests?: { quests?: Record<string, Quest> };
  dialogues?: { dialogues?: Record<string, Dialogue> };
  input?: PlayerInput[];
  character_config?: CharacterConfig;
  config?: IntroConfig;
}
