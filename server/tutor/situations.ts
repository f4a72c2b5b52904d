import { announcedTalks } from '../course/content/talks/announced-talks';
import { firstTalks } from '../course/content/talks/first-talks';
import { foodTalks } from '../course/content/talks/food-talks';
import { friendTalks } from '../course/content/talks/friend-talks';
import { lessonTalks, newcomerTalks } from '../course/content/talks/lesson-talks';
import { opinionTalks } from '../course/content/talks/opinion-talks';
import { ownTalks, suggestedTalks } from '../course/content/talks/own-talks';
import { townTalks } from '../course/content/talks/town-talks';
import { travelTalks } from '../course/content/talks/travel-talks';
import type {
  AnnouncedEntry,
  Dialogue,
  SituationEntry,
  Story,
} from '../course/content/talks/types';
import { workTalks } from '../course/content/talks/work-talks';
import { talkStages, type TalkStage } from '../course/topics';

export type Situation = Story &
  Partial<SituationEntry & Pick<AnnouncedEntry, 'lock'>> & {
    /** Its lesson's, where it belongs to one. */
    id: number;
    title: string;
    /** Its group on the tutor's tab, and how hard it is. */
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

/** The road's lessons that have a talk in one of these lists. */
const ofLessons = (entries: Record<string, SituationEntry>): Situation[] =>
  talkStages.flatMap((stage) =>
    stage.topics
      .flatMap(({ lessons }) => lessons)
      .flatMap(({ id, english, vietnamese: title }) => {
        const entry = entries[english];
        return entry ? { ...entry, id, title, stage } : [];
      }),
  );

/** Lessons have ids below this. */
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

/** One for each partner that a learner can wish for. */
export const ownSituations = apartFrom(APART + 201, firstStage, ownTalks).map((situation) => ({
  ...situation,
  title: 'Tình huống của riêng bạn',
}));

/** On no list: it stands in a newcomer's second lesson. */
export const [newcomerSituation] = apartFrom(APART + 301, firstStage, newcomerTalks) as [Situation];

export const allSituations: Situation[] = [
  ...tabSituations,
  ...ofLessons(lessonTalks),
  ...suggestedSituations,
  ...ownSituations,
  newcomerSituation,
];

/** What the ids of extensions add to those of their situations. */
const EXTENSION = 1_000_000;

const byId = new Map(allSituations.map((situation) => [situation.id, situation]));

export const findSituation = (id: unknown) => byId.get(Number(id));

export const extensionId = ({ id, extension }: Situation) => extension && EXTENSION + id;

/** A dialogue and whose it is, by the id of a situation or an extension. */
export function findDialogue(id: number): { dialogue: Dialogue; situation: Situation } | undefined {
  const situation = findSituation(id % EXTENSION);
  const dialogue = id > EXTENSION ? situation?.extension : situation?.dialogue;
  return situation && dialogue && { dialogue, situation };
}
