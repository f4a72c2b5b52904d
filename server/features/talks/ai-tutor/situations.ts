import { talkStages, type TalkStage } from '../../../course/topics';
import { reflexTalks } from '../guided-practice/reflex/content';
import { announcedTalks } from './content/announced-talks';
import { firstTalks } from './content/first-talks';
import { foodTalks } from './content/food-talks';
import { friendTalks } from './content/friend-talks';
import { lessonTalks, newcomerTalks } from './content/lesson-talks';
import { opinionTalks } from './content/opinion-talks';
import { ownTalks, suggestedTalks } from './content/own-talks';
import { townTalks } from './content/town-talks';
import { travelTalks } from './content/travel-talks';
import type { AnnouncedEntry, Dialogue, SituationEntry, Story } from './content/types';
import { workTalks } from './content/work-talks';
import { worldTalks } from './content/world-talks';

export type Situation = Story &
  Partial<SituationEntry & Pick<AnnouncedEntry, 'lock'>> & {
    /** The id of the situation's lesson, or a number above `APART` if it has none. */
    id: number;
    title: string;
    /** Determines the situation's group on the tutor's tab, and how difficult it is. */
    stage: TalkStage;
  };

const roadTalks: Record<string, SituationEntry> = {
  ...firstTalks,
  ...foodTalks,
  ...townTalks,
  ...friendTalks,
  ...travelTalks,
  ...workTalks,
  ...opinionTalks,
};

const [firstStage] = talkStages as [TalkStage];
const lastStage = talkStages.at(-1)!;

/** Turns the entries into situations, with the ids and titles of their lessons on the road. */
const ofLessons = (entries: Record<string, SituationEntry>): Situation[] =>
  talkStages.flatMap((stage) =>
    stage.topics
      .flatMap(({ lessons }) => lessons)
      .flatMap(({ id, english, vietnamese: title }) => {
        const entry = entries[english];
        return entry ? { ...entry, id, title, stage } : [];
      }),
  );

/** Situations without a lesson have ids above this, and all lessons have ids below it. */
const APART = 10_000;

const apartFrom = <Entry extends Story>(
  first: number,
  stage: TalkStage,
  entries: Record<string, Entry>,
) =>
  Object.entries(entries).map(([title, entry], at) => ({ ...entry, id: first + at, title, stage }));

/** The topics of the tutor's tab. */
export const tabSituations = [
  ...ofLessons(roadTalks),
  ...apartFrom(APART + 1, lastStage, announcedTalks),
];

export const suggestedSituations = apartFrom(APART + 101, firstStage, suggestedTalks);

/**
 * Presents a written situation as the learner's own. The description is empty, because the app shows the
 * learner's own words instead.
 */
const asOwn = (situation: Situation): Situation => ({
  ...situation,
  title: 'Tình huống của riêng bạn',
  situation: '',
});

/** The small talk for situations that learners make up, with a woman and with a man. */
export const ownSituations = apartFrom(APART + 201, firstStage, ownTalks).map(asOwn);

/** The talk in the last lesson of the onboarding. It isn't on any list. */
export const [newcomerSituation] = apartFrom(APART + 301, firstStage, newcomerTalks) as [Situation];

/** The talk with the taxi driver in the role-play world "town". It isn't on any list. */
export const [taxiTalk] = apartFrom(APART + 401, firstStage, worldTalks) as [Situation];

export const allSituations: Situation[] = [
  ...tabSituations,
  ...ofLessons(lessonTalks),
  ...ofLessons(reflexTalks),
  ...suggestedSituations,
  ...ownSituations,
  newcomerSituation,
  taxiTalk,
];

/**
 * Added to a situation's id to get the id of its extension, which is a second talk that continues the first
 * one.
 */
const EXTENSION = 1_000_000;

/** Added to the id of a written talk while it is used for a situation that a learner has made up. */
const BORROWED = 2 * APART;

/**
 * Talks that can be used for situations that learners make up. A talk that is used in this way isn't marked
 * as learned.
 */
export const writtenSituations: Situation[] = [...ofLessons(roadTalks), ...suggestedSituations];

/**
 * The dialogue with a single opening line, because the app shows no more in situations that learners make
 * up.
 */
const openedByOne = ({ dialogue, standsIn }: Situation) =>
  dialogue && { ...dialogue, opening: [dialogue.opening[standsIn?.opensWith ?? 0]!] };

export const borrowed = (situation: Situation): Situation => ({
  ...asOwn(situation),
  id: BORROWED + situation.id,
  dialogue: openedByOne(situation),
  extension: undefined,
});

const byId = new Map(
  [...allSituations, ...writtenSituations.map(borrowed)].map((situation) => [
    situation.id,
    situation,
  ]),
);

export const findSituation = (id: unknown) => byId.get(Number(id));

export const extensionId = ({ id, extension }: Situation) => extension && EXTENSION + id;

/** Finds the dialogue of a situation or of an extension by its id, and the situation that it belongs to. */
export function findDialogue(id: number): { dialogue: Dialogue; situation: Situation } | undefined {
  const situation = findSituation(id % EXTENSION);
  const dialogue = id > EXTENSION ? situation?.extension : situation?.dialogue;
  return situation && dialogue && { dialogue, situation };
}
