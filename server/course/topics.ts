import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { AccessType } from '../../src/features/course/learn-feed/topics';

/**
 * "LEARN" teaches a sentence, "VIDEO" is a film that asks questions, and "PRACTICE" reviews the topic. The
 * "PRODUCE" types are role plays, and "DELIBERATE_PRACTICE" is guided practice.
 */
export type LessonType =
  | 'LEARN'
  | 'VIDEO'
  | 'PRODUCE'
  | 'PRACTICE'
  | 'GPT_PRODUCE'
  | 'SALE_PRODUCE'
  | 'DELIBERATE_PRACTICE';

export interface Lesson {
  id: number;
  type: LessonType;
  access: AccessType;
  picture: string;
  english: string;
  vietnamese: string;
}

export interface Topic {
  id: number;
  name: string;
  picture: string;
  category: string;
  status?: 'NEW' | 'UPCOMING';
  lessons: Lesson[];
}

export interface TalkStage {
  /** The level of English, such as "A1". */
  level: string;
  name: string;
  topics: Topic[];
}

/** The Vietnamese names of the levels. */
export const LEVEL_NAMES: Partial<Record<string, string>> = {
  A1: 'Mới bắt đầu',
  A2: 'Sơ cấp',
  B1: 'Trung cấp',
  B2: 'Trung cấp trên',
};

/**
 * Who can open a lesson: everybody in the first stage, and only learners with an account in later ones.
 * "USER" and "PRO" both need an account.
 */
function accessOf(stageOrder: number, type: LessonType): AccessType {
  if (stageOrder === 1) return 'DEVICE';
  return type === 'GPT_PRODUCE' ? 'PRO' : 'USER';
}

/**
 * Reads the course's own notation: "# level name" opens a stage, "## id name | picture | category |
 * status" a topic, and each line below it is a lesson: "type picture | English | Vietnamese".
 */
function readStages(text: string): TalkStage[] {
  const stages: TalkStage[] = [];
  for (const line of text.split('\n').filter(Boolean)) {
    const [, mark, key = '', rest = ''] = /^(#*) ?(\S+) (.*)$/.exec(line) ?? [];
    const [first = '', second = '', third = '', fourth] = rest.split(' | ');
    const topics = stages.at(-1)?.topics;
    const topic = topics?.at(-1);
    if (mark === '#') {
      stages.push({ level: key, name: first, topics: [] });
    } else if (mark === '##') {
      const status = fourth as Topic['status'];
      const about = { id: Number(key), name: first, picture: second, category: third, status };
      topics?.push({ ...about, lessons: [] });
    } else if (topic) {
      const type = key as LessonType;
      const texts = { picture: first, english: second, vietnamese: third };
      topic.lessons.push({
        ...texts,
        type,
        id: topic.id * 100 + topic.lessons.length + 1,
        access: accessOf(stages.length, type),
      });
    }
  }
  return stages;
}

/** The communication road. */
export const talkStages = readStages(
  readFileSync(join(__dirname, 'communication-road.txt'), 'utf8'),
);

export const topicsOf = (stages: TalkStage[]) => stages.flatMap(({ topics }) => topics);

/** The topics without those that are only announced. */
export const openTopicsOf = (stages: TalkStage[]) =>
  topicsOf(stages).filter(({ status }) => status !== 'UPCOMING');

export function findLesson(id: number) {
  const topic = topicsOf(talkStages).find(({ lessons }) => lessons.some((each) => each.id === id));
  const lesson = topic?.lessons.find((each) => each.id === id);
  return topic && lesson && { topic, lesson };
}

/** The last lesson of a topic. Guided practice doesn't count: it comes afterwards as an extra. */
export const lastLessonOf = ({ lessons }: Topic) =>
  lessons.findLast(({ type }) => type !== 'DELIBERATE_PRACTICE');

const ROLE_PLAYS: LessonType[] = ['PRODUCE', 'SALE_PRODUCE', 'GPT_PRODUCE'];

/**
 * The topic's last role play, in which the learner uses what the lessons before it have taught. Some topics
 * have none.
 */
export const situationOf = ({ lessons }: Topic) =>
  lessons.findLast(({ type }) => ROLE_PLAYS.includes(type));

/** A road with this many topics, for tests. It repeats the real topics under new ids. */
export function longRoad(length: number): TalkStage[] {
  const open = topicsOf(talkStages).filter(({ status }) => !status);
  const topics = Array.from({ length }, (_, index): Topic => {
    const id = index + 1;
    const { name, lessons, ...topic } = open[index % open.length] as Topic;
    const own = lessons.map((lesson, place) => ({ ...lesson, id: id * 100 + place + 1 }));
    return { ...topic, id, name: `${id}. ${name}`, lessons: own };
  });
  const PER_STAGE = 20;
  return Array.from({ length: Math.ceil(length / PER_STAGE) }, (_, index) => ({
    level: 'A1',
    name: `Chặng ${index + 1}`,
    topics: topics.slice(index * PER_STAGE, (index + 1) * PER_STAGE),
  }));
}
