/*
 * Turns a structure from the course into the five steps of its lesson, and into the short entry
 * that the lesson summary shows. `structureSteps` builds the steps in a fixed order, from an
 * introduction to the exercise that carries the structure's id. Formulas and example sentences get
 * their colour marks from the same helper, so they look alike. Nothing here reads or changes the
 * learner's state.
 */
import type {
  Example,
  IntroductionData,
  LearnedStructure,
  StructStep,
} from '../../../../src/features/lessons/structure-lessons/step';
import type { Sentence } from '../../../course/content/types';
import type { LessonMedia } from '../../../course/lesson-media';
import type { Structure } from '../lesson-base/items';

/**
 * The keys are the possible second parts of a structure's `en`. A new kind of open part needs an
 * entry here, because the introduction's last screen names it in Vietnamese.
 */
const WORD_CLASSES = { N: 'danh từ', V: 'động từ', 'V-ing': 'động từ thêm -ing' };

/**
 * Colours the words of a structure that stay the same green, and the part to fill in blue. The app uses the
 * same colours in the toasts of the exercises.
 */
export function coloured([fixed, open]: [string, string], joint: string, isOpenFirst = false) {
  const parts = [`_(g)${fixed}_`, `_(b)${open}_`];
  return (isOpenFirst ? parts.reverse() : parts).join(joint);
}

export const learnedStructure = ({ name, en }: Structure): LearnedStructure => ({
  word_vi: name,
  word_highlight: coloured(en, ' + '),
});

function introduction(structure: Structure, media: LessonMedia): IntroductionData {
  const { story, examples } = structure;
  const [fixed, open] = structure.en;
  const example = ([en, vi]: Sentence): Example => [
    vi,
    coloured([fixed, en.slice(fixed.length).trim()], ' '),
  ];
  return {
    video: media.clip(story.scene, examples[0][0]),
    text_1_screen_1: story.need,
    emotion_1_screen_1: media.face('thinking'),
    text_2_screen_1: story.rescue,
    emotion_2_screen_1: media.face('cheering'),
    text_screen_2: `${structure.name} bằng cấu trúc:`,
    word_highlight: coloured(structure.en, ' + '),
    word_vi_highlight: coloured(structure.vi, ' + ', structure.isOpenFirst),
    text_1_screen_3: example(examples[0]),
    text_2_screen_3: example(examples[1]),
    text_1_screen_4: structure.tip,
    text_2_screen_4: `${open} là ${WORD_CLASSES[open]}. Giờ đến lượt bạn nhé!`,
  };
}

export function structureSteps(structure: Structure, media: LessonMedia): StructStep[] {
  const { picture, gap, arrange, sort } = structure;
  const formula = structure.en.join(' + ');
  // The order of the scenes matters: the first one must match the sentence, because `pictures[0]`
  // is sent as the right answer. The first of the gap's choices is likewise the right one.
  const pictures = picture.scenes.map((scene) => media.scene(scene));
  return [
    { type: 'LEARN_INSTRUCTION_STRUCTURE', data: introduction(structure, media) },
    {
      type: 'LEARN_CHOOSE_IMAGE_STRUCTURE',
      data: {
        description: 'Chọn bức tranh phù hợp',
        question: picture.sentence,
        question_audio: media.voice(picture.sentence),
        answers: pictures,
        true_answer: pictures[0],
      },
    },
    {
      type: 'LEARN_CHOOSE_WORD_STRUCTURE',
      data: {
        description: 'Chọn từ còn thiếu',
        word: formula,
        thumbnail: media.scene(gap.scene),
        question: gap.question,
        answers: gap.choices,
        true_answer: gap.choices[0],
      },
    },
    {
      type: structure.place % 2 ? 'LEARN_ARRANGE_STRUCTURE_2' : 'LEARN_ARRANGE_STRUCTURE_1',
      data: {
        description: 'Sắp xếp thành câu tiếng Anh',
        sentence_vi: arrange[1],
        answers: arrange[0].split(/\s+/),
      },
    },
    // This step posts the structure as learned, so it comes last.
    {
      type: 'LEARN_CHOOSE_MULTIPLE_STRUCTURE',
      data: {
        word_id: structure.id,
        description: 'Chọn tất cả các câu đúng',
        question: formula,
        answers: [...sort.right, ...sort.wrong],
        true_answers: sort.right,
      },
    },
  ];
}
