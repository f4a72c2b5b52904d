import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Text } from '#/components/Text';
import { STATUS_LEARN } from '#/constants/server-codes';
import type { TopicLesson, TopicRecord } from '#/features/study/store/topics';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { twoDigits } from '#/utils/times';

import { handleDetail } from './handle-detail';
import { GroupTag, LessonPicture, LessonStatus, Separator } from './LessonParts';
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
  const { lesson_number, description = '', name_en = '', name_vi = '', type } = data;
  const dispatch = useDispatch();
  const top = useRef(0);

  const show = () => {
    if (isToShow && top.current) scrollTo(top.current);
  };
  const showAgain = useEffectEvent(show);
  useEffect(() => showAgain(), [isToShow]);

  const press = () => handleDetail(data, { topicId, disable, handlePressItem, dispatch });
  const number = lesson_number ? twoDigits(lesson_number) : '';
  const picture = <LessonPicture lesson={data} />;
  const icon = <LessonStatus lesson={data} isGuest={isGuest} />;

  return (
    <View
      onLayout={({ nativeEvent }) => {
        top.current = nativeEvent.layout.y;
        show();
      }}
    >
      {isSuggested ? (
        <>
          <GroupTag lesson={data} />
          <StartLearning
            number={number}
            title={description}
            question={name_en}
            subTitle={name_vi}
            image={picture}
            icon={icon}
            buttonTitle={buttonText}
            onPress={press}
          />
        </>
      ) : (
        <TouchableOpacity
          accessibilityRole="button"
          style={[styles.block, data.status === STATUS_LEARN.LOCK && styles.locked]}
          onPress={press}
        >
          <GroupTag lesson={data} />
          <View style={styles.row}>
            {picture}
            <View style={styles.texts}>
              {(description || number) && (
                <View style={styles.line}>
                  {number && <Text style={styles.small}>{number}</Text>}
                  <Separator />
                  <Text numberOfLines={1} style={styles.small}>
                    {description}
                  </Text>
                  <View style={styles.icon}>{icon}</View>
                </View>
              )}
              <Text style={[styles.name, isTalk(type) && styles.lower]}>{name_en}</Text>
            </View>
          </View>
        </TouchableOpacity>
      )}
    </View>
  );
}

const isTalk = (type: TopicLesson['type'] = '') =>
  ['PRODUCE', 'GPT_PRODUCE', 'SALE_PRODUCE'].includes(type);

const styles = StyleSheet.create({
  block: { paddingVertical: 8, marginBottom: 20 },
  locked: { opacity: 0.8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, minHeight: ratioW(60), marginLeft: ratioW(12), justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', marginBottom: 2 },
  icon: { marginLeft: 5 },
  small: { fontSize: ratioW(12), color: CommonColors.text8 },
  name: {
    ...Fonts.BeVietnamProSemiBold,
    maxWidth: ratioW(217),
    fontSize: ratioW(14),
    lineHeight: ratioW(20),
    color: CommonColors.text1,
  },
  lower: { marginTop: 2 },
});
