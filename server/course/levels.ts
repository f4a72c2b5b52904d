import type { LearnType } from '../../src/constants/server-codes';
import road from './vocabulary-road.json';

/** A level as the course's file has it. */
interface LevelEntry {
  id: number;
  name: string;
  picture: string;
  /** What the learner reads before its lessons. */
  intro?: { title: string; text: string; picture: string };
  /** In English; what they mean stands in the dictionary. */
  words?: string[];
  /** These, like the words, name entries of `content/`. */
  phrases?: string[];
  structures?: string[];
  /** Of the pronunciation course, by its sign. */
  sound?: string;
  /** In the video library. Without one the learner chooses there. */
  video?: number;
  /** By their types. One that was put in later brings its id, so that the others keep theirs. */
  missions: (string | LaterMission)[];
}

interface LaterMission {
  id: number;
  type: string;
  /** Nothing is seen of it until this other mission is done. */
  opensAfter?: number;
  /** Of the communication road: the talk that it leads to. */
  lesson?: number;
}

export interface Mission {
  id: number;
  type: LearnType;
  label: string;
  /** How many words, phrases, structures or questions it has. */
  parts: number;
  /** It was put in when learners had finished its level already. */
  isLater: boolean;
  opensAfter?: number;
  lesson?: number;
}

export interface Level extends Omit<LevelEntry, 'missions'> {
  /** Its place on the road, from 1. */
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
