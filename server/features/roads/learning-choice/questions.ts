import type { LearningChoiceFeedback } from '../../../../src/features/course/learning-plans/records';

/** The question for a learner who leaves a lesson or the result of a talk. */
export const exitQuestion: LearningChoiceFeedback = {
  title: 'Bạn thấy bài này thế nào?',
  subtitle: 'Kể Quibo nghe nhé',
  options: [
    {
      answer: 'Mình thích, mà cần nghỉ một chút',
      response: 'Nghỉ tay một lát rồi mình học tiếp nhé!',
      redirect_screen: 'LEARNING_CHOICE_PROGRESS_SCREEN',
    },
    {
      answer: 'Hơi khó với mình',
      response: 'Không sao, mỗi lần học lại sẽ dễ hơn một chút!',
      redirect_screen: 'CURRENT_LESSON_SCREEN',
    },
    {
      answer: 'Hôm nay mình học đến đây thôi',
      response: 'Bạn vất vả rồi, hẹn gặp lại nhé!',
      redirect_screen: 'HOME_SCREEN',
    },
  ],
};

/** The question after the first lesson of a plan. */
export const progressQuestion: LearningChoiceFeedback = {
  title: 'Món đầu tiên thế nào, bạn ơi?',
  subtitle: 'Đầu bếp đang hóng',
  options: [
    {
      answer: 'Ngon! Cho mình món tiếp theo',
      response: 'Có ngay! Món thứ hai nóng hổi đây!',
      redirect_screen: 'LEARNING_CHOICE_PROGRESS_SCREEN',
    },
    {
      answer: 'Hơi khó nhằn',
      response: 'Khó là bạn đang tiến bộ đấy. Mình đi tiếp từng chút nhé!',
      redirect_screen: 'CURRENT_LESSON_SCREEN',
    },
    {
      answer: 'Mình no rồi, để mai nhé',
      response: 'Nghỉ ngơi thôi, hẹn gặp lại bạn!',
      redirect_screen: 'HOME_SCREEN',
    },
  ],
};
