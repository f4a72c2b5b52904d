import type {
  Asset,
  CompletionCondition,
  Quest,
  RolePlayWorld,
  WorldObject,
} from '../../../../src/features/roads/role-play-world/records';
import type { CourseMedia } from '../../../course/media-for';
import { dialogueOf } from './build-talk';
import { cells, standing } from './layout';
import type { Card, Thing, WrittenQuest, WrittenWorld } from './written-world';

/** The maps of both worlds are drawn for this grid. */
const GRID = { x: 10, y: 18 };
const MARGIN = { left: 1, right: 1, top: 2, bottom: 2 };
const ASPECT_RATIO = 12 / 22;

const PERSON: [number, number] = [1.6, 2.7];
/** How many columns apart the learner and a person stand when they talk. */
const APART = 2;

const PLAYER = 'player';

/** Anything with a place on the map, and the name of its figure. Closed areas have no figure. */
interface Placed {
  object: WorldObject;
  figure?: string;
}

const playerOf = ({ start }: WrittenWorld): Placed => ({
  figure: PLAYER,
  object: {
    resource_id: PLAYER,
    type: 'character',
    is_turning: true,
    layout: standing(start, PERSON),
  },
});

/** Gives the world's first quest to the person with whom it begins. */
function firstQuestOf(id: string, { quests }: WrittenWorld) {
  const [start_quest, { stages }] = Object.entries(quests)[0]!;
  return stages[0]?.who === id ? { has_quest: true, start_quest } : {};
}

const peopleOf = (world: WrittenWorld): Placed[] =>
  Object.entries(world.people).map(([id, { at, name, side }]) => ({
    figure: id,
    object: {
      resource_id: id,
      type: 'character',
      char_name: name,
      is_turning: true,
      dialogue: id,
      ...firstQuestOf(id, world),
      layout: {
        ...standing(at, PERSON),
        interaction_location: { x: side === 'right' ? APART : -APART, y: 0 },
      },
    },
  }));

const thingsOf = ({ figure, size, at, reacts, isFlat }: Thing): Placed[] =>
  at.map((place, index) => ({
    figure,
    object: {
      resource_id: `${figure}-${index + 1}`,
      type: 'prop',
      tap_input_name: reacts && 'tap',
      tapInputName: isFlat && 'tap',
      layout: standing(place, size),
    },
  }));

const closedOf = ({ closed }: WrittenWorld): Placed[] =>
  closed.map(({ at: [x, y], size }, index) => ({
    object: {
      resource_id: `closed-${index + 1}`,
      layout: { position: { x, y }, path_collision_points: cells(...size) },
    },
  }));

const buttonsOf = ({ buttons }: Card) =>
  Object.entries(buttons).map(([action, text]) => ({ action, text }));

const cardOf = ([condition, card]: [string, Card]): CompletionCondition => ({
  condition,
  title: card.title,
  content: card.content,
  choices: buttonsOf(card),
});

const dialogueId = (quest: string, stage: number) => `${quest}-${stage + 1}`;

const questOf = (id: string, { after, stages, cards }: WrittenQuest): Quest => ({
  trigger: { effectApplied: after },
  stages: stages.map(({ who }, at) => ({ resource_id: who, dialogue: dialogueId(id, at) })),
  completionPopup: { conditions: Object.entries(cards ?? {}).map(cardOf) },
});

function dialoguesOf({ people, quests }: WrittenWorld, media: CourseMedia) {
  const own = Object.entries(people).map(([id, { says }]) => ({ id, who: id, says }));
  const ofQuests = Object.entries(quests).flatMap(([quest, { stages }]) =>
    stages.map((stage, at) => ({ id: dialogueId(quest, at), ...stage })),
  );
  return Object.fromEntries(
    [...own, ...ofQuests].map(({ id, who, says }) => [
      id,
      dialogueOf(says, people[who]!.voice, media),
    ]),
  );
}

function assetsOf({ object: { resource_id, type }, figure }: Placed, media: CourseMedia): Asset[] {
  if (!figure) return [];
  const machine = type === 'character' ? 'person' : 'thing';
  // The app reads `state_machine` for the learner's own figure on the map, and `stateMachine` for all
  // others.
  const machines = { state_machine: machine, stateMachine: machine };
  return [{ resource_id, url: media.figure(figure), type, ...machines }];
}

export function buildWorld(world: WrittenWorld, media: CourseMedia): RolePlayWorld {
  const { name, color, things, quests, welcome } = world;
  const placed = [
    playerOf(world),
    ...peopleOf(world),
    ...things.flatMap(thingsOf),
    ...closedOf(world),
  ];

  return {
    environment: {
      resource_id: 'map',
      grid: GRID,
      grid_margin: MARGIN,
      color,
      background_music: {
        conditions: [{ condition: 'default', audio: media.worldMusic(name), is_loop: true }],
      },
      beep: media.worldClick(),
    },
    playable_character: PLAYER,
    assets: [
      { resource_id: 'map', url: media.figure(`map-${name}`), aspect_ratio: ASPECT_RATIO },
      ...placed.flatMap((each) => assetsOf(each, media)),
    ],
    objects: placed.map(({ object }) => object),
    input: [
      { name: 'run', type: 'boolean' },
      { name: 'direction', type: 'number' },
    ],
    character_config: {
      run: 'run',
      downState: { name: 'direction', value: 0 },
      rightState: { name: 'direction', value: 1 },
      leftState: { name: 'direction', value: 2 },
      upState: { name: 'direction', value: 3 },
    },
    quests: {
      quests: Object.fromEntries(
        Object.entries(quests).map(([id, quest]) => [id, questOf(id, quest)]),
      ),
    },
    dialogues: { dialogues: dialoguesOf(world, media) },
    config: welcome && {
      image_url: media.picture(welcome.picture),
      popup: {
        title: welcome.title,
        content: welcome.content,
        choices: buttonsOf(welcome).map(({ action, text }) => ({ action, choice: text })),
      },
    },
  };
}
