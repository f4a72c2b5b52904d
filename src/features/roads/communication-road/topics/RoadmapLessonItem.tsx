import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { twoDigits } from '#/utils/times';

import type { TopicRecord } from '../road';
import { handleDetail } from './handle-detail';
import { GroupTag, LessonPicture, LessonStatus } from './LessonParts';
import { LessonRow } from './LessonRow';
import { StartLearning } from './StartLearning';

interface Props {
  data: TopicLesson;
  topicId: TopicRecord['id'];
  isGuest: boolean;
  /** Whether this is the lesson that the server suggests next. It is shown as a larger card. */
  isSuggested: boolean;
  buttonText?: string;
  /**
   * Whether the road should scroll to this lesson once `isAtRest` is true, that is, once the topic's panel
   * has unfolded and no other screen is above.
   */
  isToShow: boolean;
  isAtRest: boolean;
  disable: boolean;
  handlePressItem: (isOpening: boolean) => void;
  scrollTo: (top: number, foot: number) => void;
}

const NOWHERE = { top: 0, foot: 0 };

/** A lesson of a topic. It can scroll itself into view. */
export function RoadmapLessonItem({
  data,
  topicId,
  isGuest,
  isSuggested,
  buttonText,
  isToShow,
  isAtRest,
  disable,
  handlePressItem,
  scrollTo,
}: Props) {
  const dispatch = useDispatch();
  const place = useRef(NOWHERE);
  /**
   * The lesson's bottom edge when the road last scrolled to the lesson. As long as this edge doesn't move,
   * the road doesn't scroll there again, so that the learner can scroll away.
   */
  const shownFoot = useRef(0);

  const show = () => {
    const { top, foot } = place.current;
    if (!isToShow) shownFoot.current = 0;
    if (!isToShow || !isAtRest || !foot || foot === shownFoot.current) return;
    shownFoot.current = foot;
    scrollTo(top, foot);
  };
  const showAgain = useEffectEvent(show);
  useEffect(() => showAgain(), [isToShow, isAtRest]);

  const drawn = {
    number: data.lesson_number ? twoDigits(data.lesson_number) : '',
    image: <LessonPicture lesson={data} />,
    icon: <LessonStatus lesson={data} isGuest={isGuest} />,
    onPress: () => handleDetail(data, { topicId, disable, handlePressItem, dispatch }),
  };
  const tag = <GroupTag lesson={data} />;

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        // Browsers hide the lesson while another screen is above. Its height is 0 then, and the road can't
        // scroll to it.
        const isOnPage = layout.height > 0;
        place.current = isOnPage ? { top: layout.y, foot: layout.y + layout.height } : NOWHERE;
        show();
      }}
    >
      {isSuggested ? (
        <>
          {tag}
          <StartLearning
            {...drawn}
            title={data.description}
            question={data.name_en}
            subTitle={data.name_vi}
            buttonTitle={buttonText}
          />
        </>
      ) : (
        <LessonRow {...drawn} lesson={data} tag={tag} />
      )}
    </View>
  );
}
