import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { clockTime } from '#/utils/times';

import type { TimePickerProps } from './time-picker';

/** Shows the time. A press opens Android's own time picker. */
export function TimePicker({ initial, onChange }: TimePickerProps) {
  const [time, setTime] = useState(initial);

  const open = () =>
    DateTimePickerAndroid.open({
      mode: 'time',
      is24Hour: true,
      value: time,
      onValueChange(_, next) {
        setTime(next);
        onChange(next);
      },
    });

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityHint="Đổi giờ"
      style={styles.field}
      onPress={open}
    >
      <Text allowFontScaling={false} style={styles.time}>
        {clockTime(time)}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  field: {
    alignSelf: 'center',
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(32),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  time: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(40), color: CommonColors.text6 },
});
