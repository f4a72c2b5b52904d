import { createNextState } from '@reduxjs/toolkit';

import type { World } from '../read-world';
import type {
  CompletionCondition,
  DialogueChoice,
  DialogueStage,
  DialogueVariant,
  Effects,
  Quest,
  QuestStage,
  WorldElement,
} from '../records';

/** A stage of a quest that a person has for the learner, with the id of the quest. */
type HeldStage = QuestStage & { idQuestActive?: string };

export interface Talk {
  character: WorldElement;
  /** All stages of the current dialogue. */
  stages: DialogueStage[];
  /** The stage on screen. Absent during a free talk, which has a screen of its own. */
  stage?: DialogueStage;
  line: number;
}

/** How far the learner has come in a world. */
export interface Story {
  /**
   * The effects that are on, the latest last. Answers and stages switch them on and off. They decide what
   * people say and which quests start.
   */
  effects: string[];
  /**
   * The id of the quest that the latest talk belongs to. Before any talk, the id of the world's first quest.
   */
  questNow?: string;
  /**
   * The quest stage that each person has for the learner, by the person's `resource_id`. Null once the
   * learner has completed a quest with them.
   */
  held: Record<string, HeldStage | null>;
  /** The index of the current stage of each quest, by the quest's id. */
  progress: Record<string, number>;
  /** The `resource_id`s of the people with a quest marker. */
  characterActive: string[];
  talk?: Talk;
  /**
   * The number of stages shown so far. It tells apart two showings of the same stage, since an answer may
   * lead back to its own stage.
   */
  showing: number;
}

export type StoryEvent =
  | { type: 'talk'; character: WorldElement }
  /** The learner taps to continue. */
  | { type: 'goOn' }
  | { type: 'answer'; choice: DialogueChoice }
  /** A free talk has ended. The verdict is the index of the choice to follow. */
  | { type: 'judged'; stage: DialogueStage; verdict: unknown }
  | { type: 'close' };

/** What the rest of the app has to do after an event. */
export type Happening =
  | { type: 'start_quest' | 'end_quest'; quest?: string }
  | { type: 'alert'; title: string }
  | { type: 'finished'; card: CompletionCondition }
  | { type: 'freeTalk'; stage: DialogueStage }
  | { type: 'closed' };

interface Turn {
  world: World;
  story: Story;
  tell: (happening: Happening) => void;
}

export function newStory({ elements, quests }: World): Story {
  const first = elements.find(({ has_quest }) => has_quest);
  return {
    effects: [],
    questNow: first?.start_quest,
    held: Object.fromEntries(
      elements.map(({ resource_id, start_quest }) => [
        resource_id,
        start_quest ? { ...quests[start_quest]?.stages?.[0], idQuestActive: start_quest } : {},
      ]),
    ),
    progress: Object.fromEntries(Object.keys(quests).map((id) => [id, 0])),
    characterActive: first ? [first.resource_id] : [],
    showing: 0,
  };
}

export const isLastLine = ({ stage, line }: Talk) => line >= (stage?.message?.length ?? 0) - 1;

/** The choice whose score range contains this score. */
export const findBand = ({ choices = [] }: DialogueStage, score: number) =>
  choices.find(({ score: band }) => band && band.start! <= score && score <= band.end!);

const topScoreOf = ({ choices = [] }: DialogueStage) =>
  Math.max(0, ...choices.map((choice) => choice.score?.start ?? 0));

/** Whether a score reaches the highest score range among a stage's choices. */
export const isTopScore = (stage: DialogueStage, score: number) => score >= topScoreOf(stage);

/** The choice for the highest score range. */
export const bestChoice = (stage: DialogueStage) =>
  stage.choices?.find(({ score }) => score?.start === topScoreOf(stage));

/**
 * Returns the entry whose condition is the effect that was set last. Effects without an entry don't count.
 */
function ofEffects<Conditional extends { condition?: string }>(
  { effects }: Story,
  conditions: readonly Conditional[],
) {
  const known = effects.flatMap(
    (effect) => conditions.find(({ condition }) => condition === effect) ?? [],
  );
  return known.at(-1);
}

function variantOf({ world, story }: Turn, dialogue: string): DialogueVariant | undefined {
  const { conditions = [] } = world.dialogues[dialogue] ?? {};
  return (
    ofEffects(story, conditions) ?? conditions.find(({ condition }) => condition === 'default')
  );
}

function applyEffects({ story }: Turn, effects: Effects) {
  for (const [effect, isOn] of Object.entries(effects)) {
    story.effects = story.effects.filter((each) => each !== effect);
    if (isOn) story.effects.push(effect);
  }
}

function hold({ story }: Turn, stage: QuestStage | undefined, idQuestActive?: string) {
  const who = stage?.resource_id;
  if (who === undefined || !(who in story.held)) return;
  story.held[who] = { ...stage, idQuestActive };
}

const mark = ({ story }: Turn, who?: string) => {
  if (who !== undefined) story.characterActive.push(who);
};

function startQuests(turn: Turn, isDue: (quest: Quest) => boolean) {
  const { world, story, tell } = turn;
  for (const [id, quest] of Object.entries(world.quests)) {
    if (!isDue(quest)) continue;
    tell({ type: 'start_quest', quest: id });
    const stage = quest.stages?.[story.progress[id]!];
    hold(turn, stage, id);
    mark(turn, stage?.resource_id);
  }
}

/**
 * Returns the next stage after a choice, or after a stage without choices. If no next stage is named,
 * applies the effects instead.
 */
function follow(turn: Turn, { nextStage, effects }: DialogueChoice | DialogueStage) {
  const { story, tell } = turn;
  const { stages = [] } = story.talk ?? {};
  if (nextStage !== undefined && nextStage !== '') {
    const stage = stages[nextStage];
    if (nextStage >= stages.length) {
      tell({ type: 'alert', title: 'Out of length, please Next' });
    } else if (!stage) tell({ type: 'alert', title: 'k tim thay data' });
    return stage;
  }
  if (effects) {
    applyEffects(turn, effects);
    const last = Object.keys(effects).at(-1);
    startQuests(turn, ({ trigger }) => last !== undefined && trigger?.effectApplied === last);
  }
  return undefined;
}

function close({ story, tell }: Turn) {
  story.talk = undefined;
  tell({ type: 'closed' });
}

function show(turn: Turn, stage: DialogueStage | undefined) {
  const { talk } = turn.story;
  if (!talk || !stage) return close(turn);
  turn.story.talk = { ...talk, stage, line: 0 };
  turn.story.showing += 1;
}

/** Shows a stage, or opens its free talk. */
function lead(turn: Turn, stage: DialogueStage | undefined) {
  const { talk } = turn.story;
  if (!talk || stage?.open_function !== 'quibo') return show(turn, stage);
  talk.stage = undefined;
  turn.tell({ type: 'freeTalk', stage });
}

/** Finishes a stage whose `onComplete` moves the quest on to its next stage, or completes it. */
function complete(turn: Turn, { onComplete, effects = {} }: DialogueStage) {
  const { world, story, tell } = turn;
  const speaker = story.talk!.character.resource_id;
  const id = story.questNow ?? '';
  applyEffects(turn, effects);

  if (onComplete === 'advanceQuest') {
    const place = (story.progress[id] ?? 0) + 1;
    const stage = world.quests[id]?.stages?.[place];
    story.progress[id] = place;
    hold(turn, stage, id);
    story.characterActive = story.characterActive.filter((each) => each !== speaker);
    mark(turn, stage?.resource_id);
  }
  if (onComplete === 'questCompleted') {
    const ended = story.held[speaker];
    if (ended) tell({ type: 'end_quest', quest: ended.idQuestActive });
    story.held[speaker] = null;
    story.characterActive = story.characterActive.filter((each) => each !== speaker);
    startQuests(turn, ({ trigger }) => !!effects[trigger?.effectApplied ?? '']);
    const { conditions = [] } = world.quests[id]?.completionPopup ?? {};
    const card = ofEffects(story, conditions) ?? conditions[0];
    if (card) tell({ type: 'finished', card });
  }
}

function begin(turn: Turn, character: WorldElement) {
  const { story, tell } = turn;
  if (character.type !== 'character') return;
  const { resource_id: who, dialogue } = character;
  const held = story.held[who];
  if (held) story.questNow = held.idQuestActive;

  const isOfQuest = held && story.characterActive.includes(who);
  if (isOfQuest && !held.dialogue) {
    const title = `Not found the quest with id ${JSON.stringify(held)}`;
    return tell({ type: 'alert', title });
  }
  const id = isOfQuest ? held.dialogue : dialogue;
  if (!id) return;
  const { stages = [] } = variantOf(turn, id) ?? {};
  if (!stages[0]) {
    const what = isOfQuest ? 'Dialogue_QUEST' : 'Dialogue';
    return tell({ type: 'alert', title: `Not found the ${what} with id ${id}` });
  }
  story.talk = { character, stages, line: 0 };
  show(turn, stages[0]);
}

function goOn(turn: Turn, talk: Talk) {
  const { stage } = talk;
  if (!stage) return;
  if (!isLastLine(talk)) talk.line += 1;
  else if (stage.onComplete) {
    complete(turn, stage);
    close(turn);
  } else lead(turn, follow(turn, stage));
}

function take(turn: Turn, event: StoryEvent) {
  const { talk } = turn.story;
  if (event.type === 'talk') return begin(turn, event.character);
  // The talk has already ended, so late events are ignored.
  if (!talk) return;
  switch (event.type) {
    case 'goOn':
      return goOn(turn, talk);
    case 'answer':
      return show(turn, follow(turn, event.choice));
    case 'judged': {
      const choice = event.stage.choices?.[Number(event.verdict)];
      return lead(turn, choice && follow(turn, choice));
    }
    case 'close':
      return close(turn);
  }
}

/** Applies an event to the story. Returns the new story, and what the app has to do. */
export const play = (world: World, before: Story, event: StoryEvent) =>
  createNextState({ story: before, happenings: [] as Happening[] }, ({ story, happenings }) => {
    take({ world, story, tell: (happening) => happenings.push(happening) }, event);
  });
