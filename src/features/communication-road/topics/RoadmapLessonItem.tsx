import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import type { TopicLesson, TopicRecord } from '#/features/study/store/topics';
import { twoDigits } from '#/utils/times';

import { handleDetail } from './handle-detail';
import { GroupTag, LessonPicture, LessonStatus } from './LessonParts';
import { LessonRow } from './LessonRow';
import { StartLearning } from './StartLearning';

interface Props {
  data: TopicLesson;
  topicId: TopicRecord['id'];
  isGuest: boolean;
  /** The lesson that the server would have the learner take next stands out. */
  isSuggested: boolean;
  buttonText?: string;
  /** The road comes to this lesson. */
  isToShow: boolean;
  disable: boolean;
  handlePressItem: (isOpening: boolean) => void;
  scrollTo: (top: number) => void;
}

/** A lesson of a topic. */
export function RoadmapLessonItem({
  data,
  topicId,
  isGuest,
  isSuggested,
  buttonText,
  isToShow,
  disable,
  handlePressItem,
  scrollTo,
}: Props) {
  const dispatch = useDispatch();
  const top = useRef(0);

  const show = () => {
    if (isToShow && top.current) scrollTo(top.current);
  };
  const showAgain = useEffectEvent(show);
  useEffect(() => showAgain(), [isToShow]);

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
        // A browser tells the same place again when the learner comes back, who may be elsewhere.
        if (!layout.height || layout.y === top.current) return;
        top.current = layout.y;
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
