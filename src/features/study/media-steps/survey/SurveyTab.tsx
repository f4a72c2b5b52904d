import { popupSurveyRef } from '#/components/overlay-refs';
import { leaveScreen } from '#/components/ScreenContent';
import { HostedForm } from '#/features/feedback/reports-and-surveys/hosted-form/HostedForm';
import { endStudyView, useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { isSafeAddress } from '#/services/safe-address';

/** The step's name in monitoring. */
const VIEW = 'survey';

export interface Survey {
  link?: string;
}

type Props = Pick<
  StudyStepProps<Survey>,
  'data' | 'lesson_id' | 'lesson_detail_id' | 'turnPlay'
> & {
  toNextModule?: () => void;
};

/** A survey from a form service. The lesson continues once the learner has sent it. */
export function SurveyTab({ data, lesson_id, lesson_detail_id, turnPlay, toNextModule }: Props) {
  const { link = '' } = data.data;
  if (!isSafeAddress(link)) return <NoSurvey onNext={toNextModule} />;
  return (
    <HostedForm
      isStep
      link={link}
      about={{ lesson_detail_id, lesson_id, lesson_turn_play: turnPlay }}
      onShown={() => endStudyView(VIEW)}
      onClose={askToStay}
      onNext={toNextModule}
    />
  );
}

function NoSurvey({ onNext }: { onNext?: () => void }) {
  useEndStudyView(VIEW);
  return <NextQuestion onNext={onNext} />;
}

function askToStay() {
  popupSurveyRef.current?.setData({
    title: 'Bạn muốn thoát?',
    content: 'Khảo sát chưa kết thúc',
    right: { content: 'Tiếp tục khảo sát' },
    wrong: { content: 'Thoát ra bài học', callBack: leaveScreen },
    timer: null,
  });
  popupSurveyRef.current?.onShow();
}
