import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { FooterFinishTask } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { CommonColors } from '#/theme/colors';
import { isIphoneX, ratioH, ratioW } from '#/theme/scale';

const FINISHED = 'Hoàn thành kiểm tra';

/** The height of `FooterError`, which has more text than the other footers. */
export const wrapHeightError = ratioH(isIphoneX() ? 300 : 330);

interface Props {
  /** The footer's position: 0 is below the screen, 1 is in place. */
  timingAnimation: SharedValue<number>;
  onFinish: () => void;
}

/** The footer of a test that ends without the learner having passed its last part. Leads to the result. */
export const FooterFinish = (props: Props) => <FooterFinishTask {...props} title={FINISHED} />;

interface PartProps extends Props {
  /** The number of the part, counted from 1. */
  order?: number;
  /** Whether it was the last part. */
  isFinish: boolean;
}

/** The footer after a part that the learner has passed. Leads to the next part, or to the result. */
export const FooterFinishAPartOfTask = ({ order = 0, isFinish, ...props }: PartProps) => (
  <FooterFinishTask
    {...props}
    title={isFinish && order === 1 ? FINISHED : `Hoàn thành phần ${order}`}
    way={isFinish ? undefined : `Làm tiếp phần ${order + 1}`}
  />
);

/** The footer of a test that couldn't be scored. Leads back, so that the learner can take it again. */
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
