import type { LearnType } from '../../src/constants/server-codes';
import road from './vocabulary-road.json';

/** A level as it is written in `vocabulary-road.json`. */
interface LevelEntry {
  id: number;
  name: string;
  picture: string;
  /** A text that the learner reads before the level's lessons. */
  intro?: { title: string; text: string; picture: string };
  /** The words that the level teaches, in English. Their meanings are in the dictionary. */
  words?: string[];
  /** The level's phrases and structures, by their keys in `content/`. */
  phrases?: string[];
  structures?: string[];
  /** The phonetic sign of the sound that the level teaches, from the pronunciation course. */
  sound?: string;
  /** The film that the learner watches or dubs in the level's mission. If there is none, they choose one. */
  video?: number;
  /**
   * The types of the level's missions, which are numbered in this order. A mission that was added later has
   * its own id, so that the others keep theirs.
   */
  missions: (string | LaterMission)[];
}

interface LaterMission {
  id: number;
  type: string;
  /** The mission stays hidden until this other one is done. */
  opensAfter?: number;
  /** The talk of the communication road that the mission opens. */
  lesson?: number;
}

export interface Mission {
  id: number;
  type: LearnType;
  label: string;
  /** The number of words, phrases or structures in the mission. Any other mission has a single part. */
  parts: number;
  /** Whether the mission was added when some learners had already finished its level. */
  isLater: boolean;
  opensAfter?: number;
  lesson?: number;
}

export interface Level extends Omit<LevelEntry, 'missions'> {
  /** The level's place on the whole road, counted from 1. */
  order: number;
  stageId: number;
  missions: Mission[];
}

export interface Stage {
  id: number;
  name: string;
  description: string;
  levels: Level[];
}

const LABELS: Partial<Record<string, string>> = {
  hoc_tu: 'Học từ mới',
  on_tu: 'Ôn từ',
  hoc_cum: 'Học cụm từ',
  on_cum: 'Ôn cụm từ',
  hoc_cau_truc: 'Học cấu trúc',
  ON_CAU_TRUC: 'Ôn cấu trúc',
  giao_tiep: 'Học giao tiếp',
  ipa_learn_pair: 'Học phát âm',
  ipa_div_pair: 'Phân biệt cặp âm',
  ipa_practice: 'Luyện phát âm',
  nghe_hieu: 'Nghe hiểu',
  xem_video: 'Xem video',
  long_tieng: 'Lồng tiếng',
  tra_tu: 'Tra từ',
  ai_lumora: 'Trò chuyện với Quibo',
  test_cuoi_chang: 'Kiểm tra cuối chặng',
  danh_gia_chang: 'Đánh giá chặng',
  chung_chi_hoan_thanh: 'Chứng chỉ hoàn thành',
};

function partsOf({ words, phrases, structures }: LevelEntry, type: string) {
  const content = {
    hoc_tu: words,
    on_tu: words,
    hoc_cum: phrases,
    on_cum: phrases,
    hoc_cau_truc: structures,
    ON_CAU_TRUC: structures,
  }[type];
  return content?.length ?? 1;
}

function missionsOf(level: LevelEntry): Mission[] {
  let lastId = level.id * 100;
  return level.missions.map((entry) => {
    const isLater = typeof entry !== 'string';
    const mission: LaterMission = isLater ? entry : { id: (lastId += 1), type: entry };
    const type = mission.type as LearnType;
    return { ...mission, type, label: LABELS[type] ?? type, parts: partsOf(level, type), isLater };
  });
}

let order = 0;

/** The vocabulary road. */
export const stages: Stage[] = road.map((stage) => ({
  ...stage,
  levels: stage.levels.map((level: LevelEntry) => ({
    ...level,
    order: (order += 1),
    stageId: stage.id,
    missions: missionsOf(level),
  })),
}));

export const levels = stages.flatMap((stage) => stage.levels);

export function findMission(id?: number) {
  const level = levels.find(({ missions }) => missions.some((mission) => mission.id === id));
  const mission = level?.missions.find((each) => each.id === id);
  return level && mission && { level, mission };
}
