import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** The name of the exercise. */
  title: string;
  onClose: () => void;
  onReport: () => void;
}

/** The header of an exercise, with buttons that leave the lesson and report a problem. */
export const PracticeHeader = ({ title, onClose, onReport }: Props) => (
  <GlobalHeader
    title={title}
    iconLeft={CLOSE}
    labelLeft="Dừng học"
    onPressLeft={onClose}
    iconRight={REPORT}
    labelRight="Báo lỗi"
    onPressRight={onReport}
  />
);

const CLOSE = <Icon name="x" size={ratioW(24)} />;
const REPORT = <Icon name="flag" size={ratioW(24)} color={CommonColors.gray4} />;
