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

/** What a learner has thought of is told in their own words. */
const asOwn = (situation: Situation): Situation => ({
  ...situation,
  title: 'Tình huống của riêng bạn',
  situation: '',
});

/** One for each partner that a learner can wish for. */
export const ownSituations = apartFrom(APART + 201, firstStage, ownTalks).map(asOwn);

/** On no list: it stands in a newcomer's second lesson. */
export const [newcomerSituation] = apartFrom(APART + 301, firstStage, newcomerTalks) as [Situation];

/** On no list: the driver of the little town talks while the learner is in his taxi. */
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

/** What the ids of extensions add to those of their situations. */
const EXTENSION = 1_000_000;

/** What the ids of written talks get where a learner's own situation is played by one. */
const BORROWED = 2 * APART;

/** Talks that may stand in for what a learner has thought of. They don't count as learned by it. */
export const writtenSituations: Situation[] = [...ofLessons(roadTalks), ...suggestedSituations];

/** In a situation of their own, learners see and hear only the first line of an opening. */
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

/** A dialogue and whose it is, by the id of a situation or an extension. */
export function findDialogue(id: number): { dialogue: Dialogue; situation: Situation } | undefined {
  const situation = findSituation(id % EXTENSION);
  const dialogue = id > EXTENSION ? situation?.extension : situation?.dialogue;
  return situation && dialogue && { dialogue, situation };
}
