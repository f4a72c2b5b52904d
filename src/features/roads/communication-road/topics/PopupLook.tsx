import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { popupLookRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { Image } from '#/platform/drawing/image';
import { markVisit } from '#/services/in-front';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { requestLockState, type LockState } from './lock-state';

type LockedLesson = Pick<TopicLesson, 'lesson_id' | 'thumbnail'>;

interface PopupLookHandle {
  onShow: (lesson: LockedLesson) => void;
}

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupLookRef: PopupLookHandle;
  }
}

interface Content {
  thumbnail?: string;
  remaining?: number;
  next?: LockState['suggest_lesson'];
}

/**
 * A popup that says how many lessons are left before a locked review opens, and offers the next of these
 * lessons.
 */
export function PopupLook() {
  const [isVisible, setVisible] = useState(false);
  const [{ thumbnail, remaining, next }, setContent] = useState<Content>({});
  const [request] = useRequest(requestLockState);
  const isLearning = useRef(false);
  const hide = () => setVisible(false);

  useImperativeHandle(popupLookRef, () => ({
    onShow(lesson) {
      const isStillHere = markVisit();
      request({
        data: { lesson_id: lesson.lesson_id },
        onSuccess({ number_of_remaining_lesson, suggest_lesson }) {
          if (!isStillHere()) return;
          isLearning.current = false;
          setContent({
            thumbnail: lesson.thumbnail,
            remaining: number_of_remaining_lesson,
            next: suggest_lesson,
          });
          setVisible(true);
        },
        onFail(failure) {
          if (isStillHere()) showFailure(failure);
        },
      });
    },
  }));

  const learn = () => {
    isLearning.current = true;
    hide();
  };
  const openNext = () => {
    if (isLearning.current && next) openLesson(next);
  };

  const hasNext = next?.lesson_id !== undefined;

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={hide} onHidden={openNext}>
      <View style={[styles.card, hasNext && styles.tall]}>
        <Image source={thumbnail} style={styles.picture} contentFit="cover" />
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
          Vẫn còn{' '}
          <Text style={styles.remaining}>
            {remaining !== undefined && `${remaining} `}
            bài học
          </Text>{' '}
          phải hoàn thành để mở khoá bài ôn tập
        </Text>
        {hasNext && (
          <>
            <Text size={20} weight="bold" style={[styles.title, styles.lower]}>
              Học bài dưới đây
            </Text>
            <View style={styles.lesson}>
              <Image source={next.thumbnail} style={styles.picture} contentFit="cover" />
              <View style={styles.names}>
                <Text numberOfLines={2} size={16} weight="bold" style={styles.english}>
                  {next.name_en}
                </Text>
                <Text numberOfLines={2} size={14} style={styles.vietnamese}>
                  {next.name_vi}
                </Text>
              </View>
            </View>
            <View style={styles.rest} />
            <GlobalButton isLinear text="Học ngay" containerStyle={styles.button} onPress={learn} />
          </>
        )}
        <Pressable label="Đóng" hitSlop={hitSlop} style={styles.close} onPress={hide}>
          <Icon name="x" size={ratioW(24)} color={CommonColors.text8} />
        </Pressable>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: ratioW(329),
    padding: ratioW(24),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  tall: { height: ratioW(445) },
  picture: {
    width: ratioW(60),
    height: ratioW(60),
    borderRadius: ratioW(30),
    backgroundColor: CommonColors.bg_tertiary,
  },
  title: {
    marginTop: ratioW(16),
    lineHeight: ratioW(28),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  remaining: { color: CommonColors.orange4 },
  lower: { marginTop: ratioW(24) },
  lesson: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: ratioW(16),
    gap: ratioW(12),
  },
  names: { flex: 1 },
  english: { color: CommonColors.text1 },
  vietnamese: { color: CommonColors.gray4 },
  rest: { flex: 1 },
  button: { width: '100%', height: ratioW(50) },
  close: { position: 'absolute', top: ratioW(24), right: ratioW(24) },
});
