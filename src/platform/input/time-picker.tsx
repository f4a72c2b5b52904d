import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { CommonColors } from '#/theme/colors';

export interface TimePickerProps {
  /** Where it stands at first. */
  initial: Date;
  /** Gets each time of day that the learner comes to. */
  onChange: (time: Date) => void;
}

export function TimePicker({ initial, onChange }: TimePickerProps) {
  const [time, setTime] = useState(initial);
  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      locale="vi-VN"
      // Of a dark system the wheel would take the white letters.
      themeVariant="light"
      textColor={CommonColors.text6}
      value={time}
      onValueChange={(_, next) => {
        setTime(next);
        onChange(next);
      }}
    />
  );
}
