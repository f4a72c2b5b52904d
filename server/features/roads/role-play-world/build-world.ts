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
import type { Card, Person, Thing, WrittenQuest, WrittenWorld } from './written-world';

/** Both maps are drawn for it. */
const GRID = { x: 10, y: 18 };
const MARGIN = { left: 1, right: 1, top: 2, bottom: 2 };
const ASPECT_RATIO = 12 / 22;

const PERSON: [number, number] = [1.6, 2.7];
/** Columns between two who talk. */
const APART = 2;

const PLAYER = 'player';

/** Something on the map, and the name of its figure. What is only closed has none. */
type Placed = WorldObject & { figure?: string };

const playerOf = ({ start }: WrittenWorld): Placed => ({
  resource_id: PLAYER,
  figure: PLAYER,
  type: 'character',
  is_turning: true,
  layout: standing(start, PERSON),
});

const personOf = ([id, { at, name, side }]: [string, Person]): Placed => ({
  resource_id: id,
  figure: id,
  type: 'character',
  char_name: name,
  is_turning: true,
  dialogue: id,
  layout: {
    ...standing(at, PERSON),
    interaction_location: { x: side === 'right' ? APART : -APART, y: 0 },
  },
});

const thingsOf = ({ figure, size, at, reacts, isFlat }: Thing): Placed[] =>
  at.map((place, index) => ({
    resource_id: `${figure}-${index + 1}`,
    figure,
    type: 'prop',
    tap_input_name: reacts && 'tap',
    tapInputName: isFlat && 'tap',
    layout: standing(place, size),
  }));

const closedOf = ({ closed }: WrittenWorld): Placed[] =>
  closed.map(({ at: [x, y], size }, index) => ({
    resource_id: `closed-${index + 1}`,
    layout: { position: { x, y }, path_collision_points: cells(...size) },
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

/** The quest that begins with the world lies with somebody from the start. */
function withQuest(placed: Placed, { quests }: WrittenWorld): Placed {
  const [start_quest, quest] = Object.entries(quests).find(([, { after }]) => !after)!;
  const has_quest = quest.stages[0]?.who === placed.resource_id;
  return has_quest ? { ...placed, has_quest, start_quest } : placed;
}

export function buildWorld(world: WrittenWorld, media: CourseMedia): RolePlayWorld {
  const { name, color, people, things, quests, welcome } = world;
  const placed = [
    playerOf(world),
    ...Object.entries(people).map((person) => withQuest(personOf(person), world)),
    ...things.flatMap(thingsOf),
    ...closedOf(world),
  ];
  const assetsOf = ({ resource_id, figure, type }: Placed): Asset[] => {
    if (!figure) return [];
    const machine = type === 'character' ? 'person' : 'thing';
    // Two names for the same: the app reads either.
    const machines = { state_machine: machine, stateMachine: machine };
    return [{ resource_id, url: media.figure(figure), type, ...machines }];
  };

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
      ...placed.flatMap(assetsOf),
    ],
    objects: placed.map(({ figure: _, ...object }) => object),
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
