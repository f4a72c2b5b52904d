import { Icon, type IconName } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

interface Props {
  title?: string;
  icon?: IconName;
  onLeave: () => void;
  /** The text button at the right end. */
  action?: { text: string; onPress: () => void };
}

export function SetHeader({ title, icon = 'arrow-left', onLeave, action }: Props) {
  const right = action
    ? {
        iconRight: (
          <Text size={16} weight="semibold" style={{ color: CommonColors.jade_green }}>
            {action.text}
          </Text>
        ),
        labelRight: action.text,
        onPressRight: action.onPress,
      }
    : {};
  return (
    <GlobalNewHeader
      title={title}
      iconLeft={<Icon name={icon} />}
      labelLeft={icon === 'x' ? 'Đóng' : 'Quay lại'}
      onPressLeft={onLeave}
      {...right}
    />
  );
}
