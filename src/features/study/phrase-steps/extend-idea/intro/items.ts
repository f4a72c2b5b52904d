type Part = 'title' | 'question' | 'answer_en' | 'answer_vi';
type Field = `${Part}_${1 | 2}`;

export type ExtendIdeaIntroData = Partial<Record<Field | `audio_${Field}` | 'link_word', string>>;

/** One sentence of the example answer. */
export interface IdeaItem {
  /** What the sentence does in the answer, such as "Mô tả vấn đề" ("Describe the problem"). */
  title: string;
  question: string;
  answer: string;
  translate: string;
  /** The recordings of the four texts above, in their order. */
  audio: (string | undefined)[];
}

const PARTS: readonly Part[] = ['title', 'question', 'answer_en', 'answer_vi'];

const FALLBACKS: Record<Field, string> = {
  title_1: 'Mô tả vấn đề',
  question_1: "What's your problem?",
  answer_en_1: 'I have a problem with ...',
  answer_vi_1: 'Mình gặp vấn đề với việc ...',
  title_2: 'Mô tả hệ quả',
  question_2: 'How does it affect you?',
  answer_en_2: 'It makes me ...',
  answer_vi_2: 'Nó khiến mình ....',
};

function itemOf(data: ExtendIdeaIntroData, number: 1 | 2): IdeaItem {
  const text = (part: Part) => data[`${part}_${number}`] || FALLBACKS[`${part}_${number}`];
  return {
    title: text('title'),
    question: text('question'),
    answer: text('answer_en'),
    translate: text('answer_vi'),
    audio: PARTS.map((part) => data[`audio_${part}_${number}`]),
  };
}

export const handInitData = (data: ExtendIdeaIntroData) =>
  [itemOf(data, 1), itemOf(data, 2)] as const;
