import { GlobalButton } from '#/components/buttons/GlobalButton';
import { MascotSheet } from '#/components/mascot/MascotSheet';
import { TopicCard } from '#/components/mascot/TopicCard';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { Id } from '#/utils/id';

import { useOnboardStepEvent } from '../step-event';
import { useStepScreen, type StepScreenParams } from '../step-screen';
import { Pictures } from './pictures';

export interface TopicIntro {
  topic_thumbnail?: string;
  topic_title?: string;
  topic_name?: string;
  groups?: { thumbnail?: string; title?: string; name?: string }[];
  /** The picture of the character who speaks. */
  image?: string;
  sentence?: string;
}

interface Props {
  data: TopicIntro;
  isOnboardFlow?: boolean;
  lessonDetailId?: Id;
  onNext: () => void;
}

/** A character introduces the topic of the lesson. */
export function StartOnboardScreen({ data, isOnboardFlow, lessonDetailId, onNext }: Props) {
  useOnboardStepEvent(isOnboardFlow, lessonDetailId);
  useEndStudyView('start_onboard');

  return (
    <MascotSheet background={Pictures.img_bg_splash} speaker={data.image} speech={data.sentence}>
      <TopicCard
        thumbnail={data.topic_thumbnail}
        subTitle={data.topic_title}
        title={data.topic_name}
        groups={data.groups?.map(({ thumbnail, title, name }) => ({
          icon: thumbnail,
          caption: title,
          name,
        }))}
      >
        <GlobalButton isLinear text="Bắt đầu" containerStyle={{ width: '100%' }} onPress={onNext} />
      </TopicCard>
    </MascotSheet>
  );
}

/**
 * `StartOnboardScreen` as a route of its own, outside a lesson. A campaign can open it without parameters.
 */
function StartOnboardRoute(step: StepScreenParams<TopicIntro>) {
  const { content, goOn } = useStepScreen(step);
  return <StartOnboardScreen data={content} onNext={goOn} />;
}

export default screen(SCREEN_NAME.START_ONBOARD_SCREEN, StartOnboardRoute);
