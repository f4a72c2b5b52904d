/** @jest-environment node */
import { existsSync } from 'node:fs';
import { basename, join } from 'node:path';

import { bfsShortestPath } from '../../../../src/features/roads/role-play-world/map/paths';
import { getObstaclesElement } from '../../../../src/features/roads/role-play-world/map/places';
import {
  newStory,
  play,
  type Happening,
  type Story,
  type StoryEvent,
} from '../../../../src/features/roads/role-play-world/quests/story';
import { readWorld, type World } from '../../../../src/features/roads/role-play-world/read-world';
import { lessonMedia } from '../../../course/lesson-media';
import { courseVoice } from '../../../speech/course-voice';
import { realEar } from '../../../speech/real-ear';
import { everyWorld, stagesOf } from './every-world';

const paths = new Set<string>();
const note = (path: string) => (paths.add(path), path);
const worlds = everyWorld({
  ...lessonMedia(note),
  picture: (name) => note(`pictures/${name}.png`),
  filmedTalk: () => '',
  survey: () => '',
}).map(readWorld);
const named = worlds.map((world): [string, World] => [basename(world.scene.url, '.json'), world]);

it('finds every drawing, voice and piece of music that the worlds name', () => {
  const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
  expect([...paths].filter(isMissing)).toEqual([]);
});

/** All events that are possible at this point of a story. */
function eventsIn({ elements }: World, { talk }: Story, freeTalk?: Happening): StoryEvent[] {
  if (freeTalk?.type === 'freeTalk') {
    const verdicts = freeTalk.stage.choices?.map((_, verdict) => verdict) ?? [];
    return verdicts.map((verdict) => ({ type: 'judged', stage: freeTalk.stage, verdict }));
  }
  if (!talk) {
    const people = elements.filter(({ type }) => type === 'character');
    return people.map((character) => ({ type: 'talk', character }));
  }
  const { message = [], choices = [] } = talk.stage!;
  if (talk.line < message.length - 1 || !choices.length) return [{ type: 'goOn' }];
  return choices.map((choice) => ({ type: 'answer', choice }));
}

/**
 * Plays a world in every possible way. Returns everything that has happened, the stages that were shown, and
 * the largest number of people with a quest marker at the same time.
 */
function playAll(world: World) {
  const happenings: Happening[] = [];
  const shown = new Set<unknown>();
  let mostMarkers = 0;
  const seen = new Set<string>();
  const moments: { story: Story; freeTalk?: Happening }[] = [{ story: newStory(world) }];
  for (const { story, freeTalk } of moments) {
    shown.add(story.talk?.stage);
    mostMarkers = Math.max(mostMarkers, new Set(story.characterActive).size);
    for (const event of eventsIn(world, story, freeTalk)) {
      const next = play(world, story, event);
      happenings.push(...next.happenings);
      const moment = {
        story: next.story,
        freeTalk: next.happenings.find(({ type }) => type === 'freeTalk'),
      };
      const key = JSON.stringify({ ...moment, story: { ...next.story, showing: 0 } });
      if (!seen.has(key)) moments.push(moment);
      seen.add(key);
    }
  }
  return { happenings, shown, mostMarkers };
}

describe.each(named)('%s', (_, world) => {
  it('shows every stage and card without an error, and never marks two people at once', () => {
    const { happenings, shown, mostMarkers } = playAll(world);
    expect(happenings.filter(({ type }) => type === 'alert')).toEqual([]);
    // With several markers, the learner wouldn't know whom to visit next.
    expect(mostMarkers).toBe(1);

    const stages = stagesOf(world.dialogues);
    const unseen = stages.filter((stage) => !shown.has(stage) && stage.open_function !== 'quibo');
    expect(unseen).toEqual([]);

    const cards = Object.values(world.quests).flatMap(
      ({ completionPopup }) => completionPopup?.conditions ?? [],
    );
    const given = happenings.flatMap((each) => (each.type === 'finished' ? each.card : []));
    expect(cards.filter((card) => !given.includes(card))).toEqual([]);
    expect(happenings.some(({ type }) => type === 'freeTalk')).toBe(
      stages.some(({ open_function }) => open_function === 'quibo'),
    );
  });

  it('lets the learner walk to every person', () => {
    const start = world.player.layout!.position!;
    const obstacles = getObstaclesElement(world.elements);
    const unreachable = world.elements.filter(({ type, layout }) => {
      const { position, interaction_location: side } = layout!;
      if (type !== 'character') return false;
      const goal = { x: position!.x + side!.x, y: position!.y + side!.y };
      return !bfsShortestPath(start, goal, world.grid, obstacles).length;
    });
    expect(unreachable.map(({ resource_id }) => resource_id)).toEqual([]);
  });
});

const spoken = worlds
  .flatMap(({ dialogues }) => stagesOf(dialogues))
  .flatMap(({ asr_text }) => asr_text ?? []);

it.each(spoken)('gives "%s" a good score, and a different sentence a bad one', async (text) => {
  const hear = async (said: string) => {
    const voice = basename(lessonMedia((path) => path).line(said, 'woman'), '.mp3');
    return (await realEar.score(await courseVoice(voice, 'lines/woman'), text))!.total_score;
  };
  expect(await hear(text)).toBeGreaterThanOrEqual(0.8);
  expect(await hear(spoken.find((other) => other !== text)!)).toBeLessThan(0.5);
});
