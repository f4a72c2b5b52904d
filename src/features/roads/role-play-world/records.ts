import type { Id } from '#/utils/id';

/** A position or size on the world's grid, in cells. `x` counts from the left, `y` from the bottom. */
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
  /** Only the track with the condition "default" is played. */
  condition?: string;
  audio?: string;
  is_loop?: boolean;
}

interface Environment {
  resource_id?: string;
  grid?: Cell;
  grid_margin?: Partial<Margin>;
  color?: string;
  background_music?: { conditions?: Track[] };
  /** The address of the sound that the world's buttons make. */
  beep?: string;
}

export interface Asset {
  resource_id: string;
  url?: string;
  type?: 'character' | 'prop' | (string & {});
  /** The width of the world's background picture divided by its height. Other assets have none. */
  aspect_ratio?: number;
  state_machine?: string;
}

export interface Layout {
  /** The drawing is raised by `z_offset` times its own height. */
  position?: Cell & { z_offset?: number };
  /** How far the drawing extends to the left of its cell and below it, in cells. */
  base_offset?: { left?: number; top?: number };
  size?: Cell;
  /**
   * The cells that take taps, and those that block the player's way. `map/places.ts` decides from which
   * corner they are counted.
   */
  tap_collision_points?: Cell[];
  path_collision_points?: Cell[];
  /** Where the player stands to talk, relative to `position`. By default one cell below. */
  interaction_location?: Cell;
}

/**
 * A person or thing with its place on the map. If the asset with the same `resource_id` has the same field,
 * the asset's value is used. For the player, the value here is used.
 */
export interface WorldObject {
  resource_id: string;
  layout?: Layout;
  has_quest?: boolean;
  start_quest?: string;
  /** The id of the dialogue that a person speaks while they have no quest marker. */
  dialogue?: string;
  type?: Asset['type'];
  url?: string;
  art_board?: string;
  stateMachine?: string;
  /** The animation trigger that a tap on the thing fires. */
  tap_input_name?: string;
  /** If this is set, the thing is drawn beneath all people. The value itself isn't used. */
  tapInputName?: string;
  char_name?: string;
  /** Whether the figure turns to its partner in a talk, and moves its mouth. */
  is_turning?: boolean;
}

export type WorldElement = WorldObject & Omit<Asset, 'resource_id'>;

/** One input of the player's state machine. */
export interface PlayerInput {
  name: string;
  type?: 'trigger' | 'boolean' | 'number';
}

export type PlayerAction = 'run' | 'rightState' | 'leftState' | 'upState' | 'downState';
/** The name of the input that an action sets, with or without the input's new value. */
type ActionInput = string | { name: string; value?: boolean | number };
export type CharacterConfig = { [Action in PlayerAction]?: ActionInput };

export type Effects = Record<string, boolean>;
/** The index of a stage in the same list. An empty string means none. */
type StageIndex = number | '';

export interface DialogueMessage {
  text?: string;
  audio?: string;
  text_translate?: string;
}

export interface DialogueChoice {
  text?: string;
  /** The address of a picture that is shown instead of the text. An unsafe address is ignored. */
  image?: string;
  nextStage?: StageIndex;
  effects?: Effects;
  /** The range of speech scores, from 0 to 100, that leads to this choice. */
  score?: { start?: number; end?: number };
}

export interface DialogueStage {
  message?: DialogueMessage[];
  choices?: DialogueChoice[];
  nextStage?: StageIndex;
  effects?: Effects;
  onComplete?: 'advanceQuest' | 'questCompleted' | (string & {});
  /** "quibo" opens a free talk with the character. "check_speak_asr" asks for a sentence to say. */
  open_function?: 'quibo' | 'check_speak_asr' | (string & {});
  asr_text?: string;
  /** The topic, background and character of a free talk. */
  id?: Id;
  rive_quibo_bg?: string;
  rive_quibo_char?: string;
}

export interface DialogueVariant {
  /** "default", or the effect that must be on for this variant. */
  condition?: string;
  stages?: DialogueStage[];
}

export interface Dialogue {
  conditions?: DialogueVariant[];
}

/** One stage of a quest: the person to talk to, and the id of their dialogue during this stage. */
export interface QuestStage {
  resource_id?: string;
  dialogue?: string;
}

export type CardAction = 'closePopup' | 'exitSave' | 'exitNoSave' | 'tryAgain' | (string & {});

interface CardTexts {
  title?: string;
  /** Shown if there is no title. */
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
  /** The effect that starts the quest. */
  trigger?: { effectApplied?: string };
  completionPopup?: { conditions?: CompletionCondition[] };
}

/** A world as the server sends it. */
export interface RolePlayWorld {
  environment?: Environment;
  /** The `resource_id` of the learner's own figure. */
  playable_character?: string;
  assets?: Asset[];
  objects?: WorldObject[];
  quests?: { quests?: Record<string, Quest> };
  dialogues?: { dialogues?: Record<string, Dialogue> };
  input?: PlayerInput[];
  character_config?: CharacterConfig;
  config?: IntroConfig;
}
