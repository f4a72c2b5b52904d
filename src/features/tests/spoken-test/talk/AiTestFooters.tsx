import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { FooterFinishTask } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { CommonColors } from '#/theme/colors';
import { isIphoneX, ratioH, ratioW } from '#/theme/scale';

const FINISHED = 'Hoàn thành kiểm tra';

/** Has room for one line more than the others. */
export const wrapHeightError = ratioH(isIphoneX() ? 300 : 330);

interface Props {
  /** Runs from 0, below the screen, to 1, in its place. */
  timingAnimation: SharedValue<number>;
  onFinish: () => void;
}

/** The way to the result of a test that has ended before its last part was passed. */
export const FooterFinish = (props: Props) => <FooterFinishTask {...props} title={FINISHED} />;

interface PartProps extends Props {
  /** The part's place in the test, from 1. */
  order?: number;
  /** It was the last one. */
  isFinish: boolean;
}

/** The way on from a part that the learner has passed. */
export const FooterFinishAPartOfTask = ({ order = 0, isFinish, ...props }: PartProps) => (
  <FooterFinishTask
    {...props}
    title={isFinish && order === 1 ? FINISHED : `Hoàn thành phần ${order}`}
    way={isFinish ? undefined : `Làm tiếp phần ${order + 1}`}
  />
);

/** The way back from a test that couldn't be scored. */
export const FooterError = (props: Props) => (
  <FooterFinishTask
    {...props}
    title="Hệ thống chấm điểm gặp sự cố"
    text="Vui lòng làm lại bài để chúng mình chấm chính xác cho bạn nhé!"
    way="Làm lại"
    height={wrapHeightError}
    hasFireworks={false}
    picture={
      <View style={styles.icon}>
        <Icon name="alert" size={ratioW(34)} color={CommonColors.white} />
      </View>
    }
  />
);

const styles = StyleSheet.create({
  icon: {
    width: ratioW(60),
    height: ratioW(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(30),
    backgroundColor: CommonColors.orange7,
  },
});
