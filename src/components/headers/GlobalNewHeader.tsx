import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { useNavPadding } from '#/theme/sizes';

import { Text } from '../Text';
import type { HeaderProps } from './GlobalHeader';
import { HeaderIcon } from './HeaderIcon';

type Props = HeaderProps & { isRightDisabled?: boolean };

/** A plain top bar. It includes the device's top inset, so the screen must not add it. */
export function GlobalNewHeader({
  iconLeft,
  onPressLeft,
  labelLeft = 'Quay lại',
  title,
  titleStyle,
  // A third line would make the bar too high.
  numberOfLines = 2,
  iconRight,
  onPressRight,
  labelRight = '',
  iconRightStyle,
  containerStyle,
  isShowLine = false,
  isRightDisabled = false,
  ref,
}: Props) {
  const [isBlocked, setBlocked] = useState(false);
  const paddingTop = useNavPadding();

  useImperativeHandle(ref, () => ({ handleChangeDisableButtonRight: setBlocked }), []);

  return (
    <View style={[styles.bar, { paddingTop }, containerStyle]}>
      <View style={styles.row}>
        {!!iconLeft && (
          <HeaderIcon icon={iconLeft} label={labelLeft} style={styles.left} onPress={onPressLeft} />
        )}
        <View style={styles.titleArea}>
          {!!title && (
            <Text
              accessibilityRole="header"
              numberOfLines={numberOfLines}
              weight="bold"
              style={[styles.title, titleStyle]}
            >
              {title}
            </Text>
          )}
        </View>
        {!iconRight && !!iconLeft && <View style={styles.counterweight} />}
        {!!iconRight && (
          <HeaderIcon
            icon={iconRight}
            label={labelRight}
            disabled={isRightDisabled || isBlocked}
            style={[styles.right, iconRightStyle]}
            onPress={onPressRight}
          />
        )}
      </View>
      {isShowLine && <View style={styles.line} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', alignSelf: 'center' },
  row: { minHeight: 44, padding: 8, flexDirection: 'row', alignItems: 'center' },
  left: { marginLeft: 16 },
  right: { marginRight: 16 },
  /** An empty space on the right, which keeps the title centred if there is only a left icon. */
  counterweight: { width: 24 + 16 },
  titleArea: { flex: 1, paddingHorizontal: 8, justifyContent: 'center' },
  title: { fontSize: 16, textAlign: 'center', color: CommonColors.text1 },
  line: { height: 0.5, backgroundColor: 'rgba(0, 0, 0, 0.05)' },
});
