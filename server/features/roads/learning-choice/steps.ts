import type {
  ChoiceAnswer,
  LearningChoiceStep,
} from '../../../../src/features/course/learning-plans/records';
import { pictureOf, type Asker } from '../../../core/media';
import { Refusal } from '../../../core/refusal';

interface Step extends Pick<LearningChoiceStep, 'text' | 'text_option'> {
  /** The options by their codes. `picture` is the name of one of the course's pictures. */
  options: Record<string, { text: string; picture: string }>;
}

/**
 * The questions whose answers make up a plan. In the app, a mascot holds out the options of the first two in
 * its hands, so these have two options each.
 */
const STEPS: Record<ChoiceAnswer['type'], Step> = {
  LEARNING_PACE: {
    text: 'Bạn muốn học thế nào?',
    options: {
      SLOW: { text: 'Chậm mà chắc', picture: 'lesson-coffee' },
      FAST: { text: 'Nhanh và gọn', picture: 'topic-taxi' },
    },
  },
  SPEAKING_INTENSITY: {
    text: 'Bạn muốn nói nhiều hay ít?',
    options: {
      LIGHT: { text: 'Nói vừa phải', picture: 'quibo-wink' },
      STRONG: { text: 'Nói thật nhiều', picture: 'quibo-speaking' },
    },
  },
  SKILL_TO_IMPROVE: {
    text: 'Bạn muốn giỏi hơn ở đâu?',
    text_option: 'Chọn một kỹ năng',
    options: {
      LISTENING: { text: 'Nghe hiểu', picture: 'gym-listening' },
      SOUNDS: { text: 'Phát âm', picture: 'gym-sounds' },
      REFLEXES: { text: 'Phản xạ', picture: 'lesson-chat' },
      TALKING: { text: 'Trò chuyện', picture: 'gym-videos' },
    },
  },
  INTERESTED_TOPIC: {
    text: 'Bạn thích nói chuyện gì?',
    text_option: 'Chọn một chủ đề',
    // The texts must match the categories of the road's topics.
    options: {
      FOOD: { text: 'Ăn uống', picture: 'topic-cafe' },
      TRAVEL: { text: 'Du lịch', picture: 'topic-airport' },
      WORK: { text: 'Công việc', picture: 'topic-office' },
      SHOPPING: { text: 'Mua sắm', picture: 'topic-shop' },
      FRIENDS: { text: 'Bạn bè', picture: 'topic-friends' },
    },
  },
};

const allSteps = Object.entries(STEPS) as [ChoiceAnswer['type'], Step][];

export const stepsFor = (asker: Asker): LearningChoiceStep[] =>
  allSteps.map(([type, { options, ...texts }], place) => ({
    type,
    title: `Nguyên liệu ${place + 1}/${allSteps.length}`,
    ...texts,
    options: Object.entries(options).map(([choice_answer, { text, picture }]) => ({
      choice_answer,
      icon: pictureOf(asker, picture),
      text,
    })),
  }));

/** The code of the chosen option for each question. */
export type Ingredients = Record<ChoiceAnswer['type'], string>;

export function readIngredients(answers: unknown): Ingredients {
  const given = Array.isArray(answers) ? (answers as ChoiceAnswer[]) : [];
  const chosen = Object.fromEntries(given.map((answer) => [answer.type, answer.choice_answer]));
  const isWhole = allSteps.every(([type, { options }]) => chosen[type] && options[chosen[type]]);
  if (!isWhole) throw new Refusal(100, 'Bạn chưa chọn đủ nguyên liệu.');
  return chosen as Ingredients;
}

export const textOf = (type: ChoiceAnswer['type'], { [type]: code }: Ingredients) =>
  STEPS[type].options[code]!.text;
