import type {
  LearnFeedProgress,
  LevelProgress,
} from '../../../../src/features/account/accounts/store/statistic';
import type { Learner } from '../../../core/learner';
import { pictureOf, type Asker } from '../../../core/media';
import { currentLevel, doneLessons, doneParts, isLevelDone } from '../../../core/progress';
import { sum } from '../../../core/sum';
import { levels, stages, type Mission } from '../../../course/levels';
import { openTopicsOf, talkStages, topicsOf, type LessonType } from '../../../course/topics';
import { roadOf } from '../../course/learn-feed/road';
import { nextLesson } from '../../study/study-lessons/next-lesson';

interface RoadProgress {
  learn_feed_progress: LearnFeedProgress;
  level_progress: LevelProgress;
}

const percent = (done: number, all: number) => Math.round((done / (all || 1)) * 100);

/** A row of the profile's card about the learner's level. */
type Row = Pick<
  NonNullable<LevelProgress['elements']>[number],
  'title' | 'description' | 'unit'
> & {
  picture: string;
  done: number;
  all: number;
};

const cardOf = (
  asker: Asker,
  { badge, title, rows }: { badge: string; title: string; rows: Row[] },
): LevelProgress => ({
  badge: pictureOf(asker, `badge-${badge.toLowerCase()}`),
  level_title: title,
  progress: percent(sum(rows.map(({ done }) => done)), sum(rows.map(({ all }) => all))),
  elements: rows
    .filter(({ all }) => all)
    .map(({ picture, done, all, ...texts }) => ({
      ...texts,
      icon: pictureOf(asker, picture),
      current_quantity: done,
      total_quantity: all,
    })),
});

/** The level of English that each stage of the vocabulary road leads to. */
const STAGE_GOALS = ['A1', 'A2', 'B1'];

const WORD_ROWS = [
  {
    type: 'hoc_tu',
    picture: 'lesson-teacher',
    title: 'Từ vựng',
    description: 'Những từ bạn gặp mỗi ngày',
    unit: 'từ',
  },
  {
    type: 'hoc_cum',
    picture: 'lesson-chat',
    title: 'Cụm từ',
    description: 'Nói được ngay, không cần ghép từng từ',
    unit: 'cụm',
  },
  {
    type: 'hoc_cau_truc',
    picture: 'lesson-phone',
    title: 'Mẫu câu',
    description: 'Thay một từ là có câu mới',
    unit: 'mẫu',
  },
];

function wordRoad(asker: Asker): RoadProgress {
  const { learner } = asker;
  const complete = levels.filter((level) => isLevelDone(learner, level)).length;
  const current = currentLevel(learner);
  const stage = stages.find(({ id }) => id === current.stageId)!;
  const missions = stage.levels.flatMap((level) => level.missions);
  const rows = WORD_ROWS.map(({ type, ...texts }): Row => {
    const own = missions.filter((mission) => mission.type === type);
    const done = sum(own.map((mission: Mission) => doneParts(learner, mission)));
    return { ...texts, done, all: sum(own.map(({ parts }) => parts)) };
  });
  return {
    learn_feed_progress: {
      current_level: current.order - 1,
      complete_level: complete,
      not_complete_level: levels.length - complete,
      stage_level: stages.map(({ id, levels: own }) => ({ stage: id, level_quantity: own.length })),
    },
    level_progress: cardOf(asker, {
      badge: STAGE_GOALS[stages.indexOf(stage)]!,
      title: stage.name,
      rows,
    }),
  };
}

/**
 * The level of English that the profile shows as the goal of the communication road. The progress towards it
 * counts only the topics of the stages before this level.
 */
const TALK_GOAL = 'B1';

const TALK_ROWS: (Pick<Row, 'picture' | 'title' | 'description'> & { types: LessonType[] })[] = [
  {
    types: ['LEARN', 'VIDEO'],
    picture: 'lesson-girl',
    title: 'Câu giao tiếp',
    description: 'Mỗi bài một câu dùng được ngay',
  },
  {
    types: ['PRODUCE', 'GPT_PRODUCE', 'SALE_PRODUCE', 'PRACTICE', 'DELIBERATE_PRACTICE'],
    picture: 'lesson-chat',
    title: 'Luyện nói',
    description: 'Ghép những câu đã học thành cuộc trò chuyện',
  },
];

function talkRoad(asker: Asker): RoadProgress {
  const done = doneLessons(asker.learner);
  const isDone = ({ id }: { id: number }) => done.has(id);
  const goal = talkStages.findIndex(({ level }) => level === TALK_GOAL);
  const before = talkStages.slice(0, goal);
  const topics = topicsOf(before);
  const complete = topics.filter(({ lessons }) => lessons.every(isDone)).length;

  const topic = nextLesson(asker.learner)?.topic;
  const stage =
    talkStages.find((each) => topic && each.topics.includes(topic)) ?? talkStages.at(-1)!;
  const ofLevel = openTopicsOf(talkStages.filter(({ level }) => level === stage.level));
  const lessons = ofLevel.flatMap((each) => each.lessons);
  const rows = TALK_ROWS.map(({ types, ...texts }): Row => {
    const own = lessons.filter(({ type }) => types.includes(type));
    return { ...texts, unit: 'bài', done: own.filter(isDone).length, all: own.length };
  });
  return {
    learn_feed_progress: {
      current_level: topic && topics.includes(topic) ? topics.indexOf(topic) : topics.length,
      complete_level: complete,
      not_complete_level: topics.length - complete,
      stage_level: before.map((each, index) => ({
        stage: index + 1,
        level_quantity: each.topics.length,
      })),
    },
    level_progress: cardOf(asker, { badge: stage.level, title: stage.name, rows }),
  };
}

/** How far the learner has come on their current road. */
export const roadProgress = (asker: Asker) =>
  roadOf(asker.learner) === 'GIAO_TIEP' ? talkRoad(asker) : wordRoad(asker);

/** Whether the learner has learned enough to say something in the speaking test. */
export const isReadyForTest = (learner: Learner) =>
  doneLessons(learner).size > 0 || levels.some((level) => isLevelDone(learner, level));
